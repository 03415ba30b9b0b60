import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EasyUI } from "#shell/windows/EasyUI.ts";

const steps = [-10, -1, 1, 10];

/** The buttons of a window that take ten or one away from a count, and add one or ten. */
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
