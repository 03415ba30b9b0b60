import { FairyGUI } from "./FairyGUI.ts";
import type { Window } from "./Window.ts";

/**
 * For an answer that opens a window: returns a function that only calls it if the player is still where he has asked.
 * On a slow line, the window would otherwise open over a screen to which he has gone on. Not for windows that the
 * request has paid for: he would never see them.
 *
 *     net.getRank(type, ifStillHere(({ params }) => openScreen("NewRankView", params)));
 */
export function ifStillHere<Args extends unknown[]>(
  answer: (...args: Args) => void,
): (...args: Args) => void {
  let asker: Window | undefined;
  // Some dialogs close with the tap that asks.
  queueMicrotask(() => (asker = topWindow()));
  return (...args) => {
    if (!asker || isInFront(asker)) answer(...args);
  };
}

const topWindow = () =>
  FairyGUI.getOpenUIList().findLast(({ option }) => !option.isTips && !option.disWindow);

/** Whether a window is open and not covered by another screen. */
function isInFront(window: Window): boolean {
  const windows = FairyGUI.getOpenUIList();
  const place = windows.indexOf(window);
  return place >= 0 && !windows.slice(place + 1).some(({ option }) => option.screen);
}
