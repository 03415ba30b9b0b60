import { classNamed } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SdkStep } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { native, runtime } from "#engine/device.ts";
import { resources } from "#engine/resources/resources.ts";
import type { Stage } from "#engine/Stage.ts";
import { pictureSource } from "#kit/Loader.ts";
import { loadPicture } from "#shell/resources/loaderPictures.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { get_html_url_var } from "#shell/util/pageAddress.ts";
import { setDebug } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";
import { CommonConfig } from "./CommonConfig.ts";
import { Event, EventMgr } from "./EventMgr.ts";
import { watchFailures } from "./failures.ts";
import { loadFirstManifests } from "./manifests.ts";
import { MyConfig } from "./MyConfig.ts";
import { takeGameServer } from "./gameServer.ts";
import { MyData } from "./MyData.ts";
import { services } from "./services.ts";
import { followStage } from "./stageLayout.ts";

/** Puts the game on the stage and joins its parts. Runs once. */
export function start(stage: Stage): void {
  resources.stage = UIUtils.gameStage = stage;
  pictureSource.load = loadPicture;
  FairyGUI.start();
  watchFailures(stage);
  setDebug(String(get_html_url_var("debug")) === "1");
  ResMgr.start(MyConfig.ver);
  EventMgr.start();
  followStage(stage);
  takeGameServer(classNamed("platform").getOption());
  classNamed("net").regDataUpdateEvent();
  EventMgr.addEventListener(Event.KEY_PRESS, openCommands, MyGame.inst);
  EventMgr.once(GameEvent.ENTER_GAME, awaitHome, MyGame.inst);
  EventMgr.once(GameEvent.ENTER_HOME, () => FairyGUI.close("PreloadScreen"), MyGame.inst);
}

/** Game masters open the command window with the key left of the 1. */
function openCommands({ params: key }: Event<KeyboardEvent>): void {
  if (key.key === "`" && MyData.user?.jsonExt?.gmtype === 1) FairyGUI.open(WindowType.NewGMorderView);
}

/** Reports that the home screen was entered, when it is open and the player's data are complete. */
function awaitHome(): void {
  const enter = () => {
    MyData.wasHome = true;
    EventMgr.dispatch(GameEvent.ENTER_HOME);
  };
  const [home] = FairyGUI.getOpenUI(WindowType.HomeView);
  if (home?.showed) enter();
  else EventMgr.once(`${GameEvent.showUI}${WindowType.HomeView}`, enter, MyGame.inst);
}

/** Called when the account is known: loads the title's resources and shows the title, or first an update. */
export async function enterGame(): Promise<void> {
  await loadFirstManifests();
  if (runtime() === "qqgame") {
    await ResMgr.loadGroup("Preload");
    addPackage("Preload");
  }
  classNamed("SdkUtils").submitData(SdkStep.STEP_INIT_GAME);
  FairyGUI.close("BackLoadingUI");
  native.call("sendToCloseImage", "1111");
  const showTitle = () => FairyGUI.open("PreloadScreen");
  if (runtime() !== "native") return showTitle();
  const updater = classNamed("HotLoadingUI");
  updater.appVer = await askVersion();
  if (await updater.findUpdate()) FairyGUI.open(["HotLoadingUI", { goOn: showTitle }]);
  else showTitle();
}

/** Asks the phone app for its version. */
export function askVersion(): Promise<string> {
  return new Promise((resolve) => {
    native.on("sendToVersion", resolve);
    classNamed("HotLoadingUI").jsCallNative({ type: "check_update3" });
  });
}

/** Called when features and tables are loaded: creates the services and prepares data from the tables. */
export function setup(): void {
  MyGame.inst.takeOwnLayers();
  const { inst: client } = classNamed("MyClient");
  client.addProtocol(ResMgr.getRes("netProtoConfig_json")!);
  client.addError(ResMgr.getRes("ErrorCode_json")!);
  client.addRestrict(ResMgr.getRes("pingbizi_json")!);
  services.setup();
  classNamed("RedConsts").init();
  switchTutorial();
}

/** The tables decide whether new players get the tutorial. */
export function switchTutorial(): void {
  if (!MyConfig.isTest) MyConfig.openGuide = Number(CommonConfig.getData(Enumcommon.ID_170001)) === 1;
}
