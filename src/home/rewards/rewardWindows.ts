import { WindowType } from "#declarations/WindowType.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

const windows = [WindowType.GainitemView, WindowType.HookGainitemView];

/** Whether a window with gained things is open. */
export const showsRewards = () => windows.some((name) => FairyGUI.isOpenUI(name));
