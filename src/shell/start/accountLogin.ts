import { classNamed } from "#declarations/classes.ts";
import { runtime } from "#engine/device.ts";
import { error, log } from "#shell/util/log.ts";
import { settings } from "#declarations/settings.ts";
import { MyConfig } from "./MyConfig.ts";
import { MyData } from "./MyData.ts";

/** The answer to a channel login: the account's record, or the number of a refusal. */
type LoginAnswer = Awaited<ReturnType<Bridge["channelLogin"]>>;
type Bridge = ReturnType<typeof bridge>;

const bridge = () => classNamed("platform");

/** The request did not reach the operator's server. */
const unreached = -1;
/** Refusals after which a second login may succeed. */
const refusals: readonly LoginAnswer[] = [1, 3];

/** Logs the account in, in the way that the present environment requires. If this fails, the start stops here. */
export async function logInAccount(): Promise<boolean> {
  if (runtime() === "native") return logInByApp();
  if (runtime() === "qqgame") return logInByMiniGame();
  if (runtime() === "web" && MyData.webType === "uc") return logInByWebChannel();
  log("进入游戏");
  return true;
}

async function logInByApp(): Promise<boolean> {
  MyData.serverDomain = settings.gameServer.host;
  const logIn = async () => {
    await bridge().initSdk();
    return bridge().channelLogin();
  };
  let answer = await logIn();
  if (refusals.includes(answer)) answer = await logIn();
  return take(answer, 109);
}

async function logInByWebChannel(): Promise<boolean> {
  log("登录uc");
  await bridge().initSdk();
  const answer = await bridge().channelLogin3!(await bridge().ucLogin!());
  MyConfig.resDir = settings.channelResources;
  return take(answer, 110);
}

async function take(answer: LoginAnswer, platformID: number): Promise<boolean> {
  if (typeof answer === "number") {
    const isUnreached = answer === unreached;
    bridge().alert(
      isUnreached ? "网络中断，请检查网络重启游戏或者联系客服!" : "登录失败，请重启游戏或者联系客服!",
    );
    return false;
  }
  await bridge().sdkLogin3(answer);
  const { pid = 0, pkId = 0 } = bridge().getPlayInfo();
  Object.assign(MyData, { pid, pkId, cid: 2, platformID });
  return true;
}

async function logInByMiniGame(): Promise<boolean> {
  const success = await new Promise<boolean>((resolve) => void bridge().initSdk(resolve));
  if (!success) {
    error("SDK初始化失败");
    return false;
  }
  const platform = bridge();
  platform.MiniGamePlayServerList = undefined;
  platform.loginData = await platform.sdkLogin();
  platform.qqVersionConfig = readVersionConfig();
  platform.enterMiniGameData = await platform.enterMiniGame!(platform.qqVersionConfig.version);
  MyConfig.resDir = platform.enterMiniGameData.cdn_url;
  return true;
}

/** The file is part of the mini-game's own package. */
function readVersionConfig(): { version?: string } {
  const { qq } = globalThis as {
    qq?: { getFileSystemManager(): { readFileSync(path: string, encoding: string): string } };
  };
  return JSON.parse(qq?.getFileSystemManager().readFileSync("versionConfig.json", "utf-8") || "{}");
}
