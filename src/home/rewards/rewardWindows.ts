import { WindowType } from "#declarations/WindowType.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

const windows = [WindowType.GainitemView, WindowType.HookGainitemView];

/** Whether the player looks at what he has gained. */
export const showsRewards = () => windows.some((name) => FairyGUI.isOpenUI(name));
