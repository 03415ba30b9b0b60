import "virtual:start";
import { platform, type VersionConfig } from "#bridge/platform.ts";
import { loadFeatures } from "#bridge/start/features.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Stage } from "#engine/Stage.ts";
import { GView } from "#kit/GView.ts";
import { List } from "#kit/List.ts";
import * as ak from "#shell/ak.ts";
import { Fonts } from "#shell/resources/Fonts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { Main } from "#shell/start/Main.ts";
import { Utils } from "#shell/util/Utils.ts";

declare global {
  /** What the page tells about the build. The page has chosen this script by it. */
  var versionConfig: VersionConfig | undefined;
}

// Bridges of other environments use these names to open and close screens.
const shell = Object.defineProperty({ ...ak }, "debug", { get: () => ak.debug, set: ak.setDebug });
Object.assign(globalThis, { platform, ak: shell, Fonts, Utils, fairyguiplus: { GListPlus: List, GView } });

async function start(): Promise<void> {
  const { versionConfig = {} } = globalThis;
  const { codeVersion, resVersion } = versionConfig;
  platform.versionConfig = versionConfig;
  Object.assign(platform.option, { codeVersion, resVersion });
  const stage = new Stage();
  await stage.show(document.getElementById("game")!);
  stage.canvas!.style.visibility = "hidden";
  EventMgr.once(GameEvent.openUI, () => uncover(stage.canvas!), stage);
  stage.addChild(new Main());
}

/** Shows the first screen instead of the page's own picture. The features are loaded meanwhile. */
function uncover(canvas: HTMLCanvasElement): void {
  canvas.style.visibility = "";
  loadFeatures().catch((reason) => ak.log("The features did not come at once:", reason));
  setTimeout(() => document.getElementById("firstLoading")?.remove(), 2000);
}

// All scripts are loaded, so only the graphics can fail.
start().catch((reason) => {
  ak.error("The game cannot run here:", reason);
  document.getElementById("gameComes")!.hidden = true;
  const textContent = "当前浏览器不支持 WebGL，无法显示游戏，请更新或更换浏览器";
  Object.assign(document.getElementById("noGame")!, { textContent, hidden: false });
});
