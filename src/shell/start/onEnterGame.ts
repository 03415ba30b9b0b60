import { classIfLoaded, classNamed } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { CommonConfig } from "./CommonConfig.ts";
import { Commander } from "./Commander.ts";
import { EventMgr } from "./EventMgr.ts";
import { freeMemoryAtTimes } from "./memory.ts";
import { MyConfig } from "./MyConfig.ts";
import { mayOpen } from "./openChecker.ts";
import { MyData } from "./MyData.ts";
import { serviceIfLoaded } from "./services.ts";
import { soundTaps } from "./tapSounds.ts";

/** The message with the player's record. */
const PLAYER_INFO_SYNC_S = 102;

let isFirst = true;

/** Called when the server has let the player in: at the start, and each time the player has reconnected by hand. */
export async function onEnterGame(): Promise<void> {
  if (isFirst) {
    isFirst = false;
    FairyGUI.setOpenChecker(mayOpen);
    freeMemoryAtTimes();
    soundTaps();
  }
  await playerRecord();
  setVolumes();
  // Only game masters may use the editor, just like the command window.
  if (MyConfig.editor && MyData.user.jsonExt?.gmtype === 1) return openEditor();
  await takeSwitches();
  FairyGUI.open(WindowType.TopView);
  FairyGUI.open([WindowType.DownView], [goHome, null]);
  classIfLoaded("RedData")?.checkAll();
}

/** Sets the default volumes and then the player's own, so that the city's music begins with the right volume. */
function setVolumes(): void {
  const [music = 50, sound = 50]: number[] = CommonConfig.getData(Enumcommon.ID_150001) ?? [];
  SoundMgr.inst.musicVolume = music / 100;
  SoundMgr.inst.soundVolume = sound / 100;
  serviceIfLoaded("UserInfoService")?.loadSoundSetting();
}

/** Waits for the player's record. A new player has none until the role has a name; the title is shown until then. */
async function playerRecord(): Promise<void> {
  if (!MyData.user) await new Promise((resolve) => EventMgr.once(PLAYER_INFO_SYNC_S, resolve, MyGame.inst));
}

/** Takes the list of modules that the operator has switched on or off. */
async function takeSwitches(): Promise<void> {
  const { defaults = {} } = serviceIfLoaded("OpenService") ?? {};
  try {
    for (const { id, value } of await classNamed("platform").getFunctionOpenList()) defaults[id] = { value };
  } catch (reason) {
    log("The operator's switches could not be had:", reason);
  }
}

function goHome(): void {
  const navigation = serviceIfLoaded("NavigationService");
  navigation?.show();
  // After reconnecting, a fight that was requested earlier may already be open.
  if (!FairyGUI.isOpenUI(WindowType.FightView)) navigation?.goto(0);
}

function openEditor(): void {
  classNamed("PreloadSystem").inst.showBigLoading(false);
  Commander.battlePreview();
  classNamed("MyClient").inst.stopHearBeat();
}
