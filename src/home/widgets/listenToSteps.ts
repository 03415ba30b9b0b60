import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EasyUI } from "#shell/windows/EasyUI.ts";

const steps = [-10, -1, 1, 10];

/** Connects the buttons of a window that change a count by ten or by one. */
export function listenToSteps(
  window: EasyUI,
  buttons: readonly [
    cutTen: DisplayObject,
    cutOne: DisplayObject,
    addOne: DisplayObject,
    addTen: DisplayObject,
  ],
  change: (step: number) => void,
): void {
  for (const [index, button] of buttons.entries())
    window.addClickListener(button, () => change(steps[index]!));
}
