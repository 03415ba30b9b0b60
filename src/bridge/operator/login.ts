import { native } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { MyData } from "#shell/start/MyData.ts";
import { error } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { account, getPlayInfo, type PlayParameters } from "./account.ts";
import { build, channel, type NativeLogin } from "./channels.ts";
import { ask, Refusal, type Reply, report } from "./requests.ts";

/** The first and last dates of an account's activities. Every entry of the event log has to contain them. */
export const accountMarks = (play: PlayParameters) => ({
  flogintime: play.flogintime,
  flogindate: play.flogindate,
  llogintime: play.llogintime,
  llogindate: play.llogindate,
  fpaytime: play.fpaytime,
  fpaydate: play.fpaydate,
  lpaytime: play.lpaytime,
  lpaydate: play.lpaydate,
});

export const deviceTime = () => Math.trunc(Date.now() / 1000);

/** The phone app's login. If the player cancels it, a screen offers it again. */
export function initSdk(): Promise<Pick<Reply, "data">> {
  native.call("zarvo_login", "1");
  native.on("zarvo_loginCanel", () => {
    native.call("sendToCloseImage", "1111");
    FairyGUI.open("AndroidLoginUI");
  });
  return new Promise((resolve) => {
    native.on("zarvo_loginResult", (text) => {
      FairyGUI.close("AndroidLoginUI");
      takeNativeLogin(text);
      void reportNativeLogin().then(({ data }) => resolve({ data }));
    });
  });
}

function takeNativeLogin(text: string): void {
  if (!text) return;
  try {
    account.native = JSON.parse(text) as NativeLogin;
    account.deviceId = account.native.deviceId ?? "";
  } catch (reason) {
    error("The phone app's login record cannot be read:", reason);
  }
}

function reportNativeLogin(): Promise<Reply> {
  const mtime = channel.ownTime ? account.native.time : deviceTime();
  return report({
    log_type: "sdk_init",
    pid: channel.pid,
    pkid: build.pkid,
    mtime,
    did: account.deviceId,
    cid: 2,
  });
}

/** Confirms the login with the operator. Returns the account's record, or the code of a refusal. */
export async function channelLogin(): Promise<PlayParameters | number> {
  const { code, data } = await ask<PlayParameters>("channelLogin", channel.login(account.native));
  return code === 0 ? (data ?? {}) : code;
}

/** Uses the operator's record from now on, and reports the login to the event log. */
export async function sdkLogin3(play: PlayParameters): Promise<Pick<Reply, "data">> {
  account.play = play;
  const { data } = await report({
    log_type: play.is_new === true ? "sdk_register" : "sdk_login",
    pid: play.pid,
    puid: play.puid,
    uid: play.uid,
    pkid: build.pkid,
    ...accountMarks(play),
    mtime: play.time,
    did: account.deviceId,
    cid: 2,
    usetime: Math.floor((frames.now - MyData.curUseTime) / 1000),
  });
  return { data };
}

/** The operator's answer if the token is too old. */
export const tokenIsOld = 91;

/** Throws if the operator refuses a new token. */
export async function refreshToken(): Promise<void> {
  if (!channel.refreshes) return;
  const play = getPlayInfo();
  const { token, refresh_token } = play;
  const { code, data } = await ask("refresh", { channel: "morleksdk_zarvo_and", token, refresh_token });
  if (code !== 0) throw new Refusal(tokenIsOld);
  Object.assign(play, { token: data?.token ?? token, refresh_token: data?.refresh_token ?? refresh_token });
}

export async function sdkLogin(): Promise<void> {
  const play = await channelLogin();
  if (typeof play === "object") void sdkLogin3(play);
}

export async function getCertificate(): Promise<unknown> {
  const { token, time, sessid } = account.native;
  const fields = { gametoken: token, time, sessid, channel: "morleksdk_zarvo_and" };
  return (await ask("getCertificate", fields)).data;
}
