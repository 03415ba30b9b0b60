import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Step } from "./GuideDates.ts";
import type { Pointer } from "./Pointer.ts";
import { isOnPage } from "./whereabouts.ts";

const pace = 1000;
/** After this many checks without a change, the player is asked to tap again. This is repeated `mostRepeats` times. */
const [quietLooks, mostRepeats] = [4, 2];
/** After this many checks without a change, the step can't be continued. */
const lostLooks = 8;

/** While one of these windows is open, something is still happening. */
const busyWindows = ["SmallLoadingUI", "NetReconnectUI", WindowType.FightView, WindowType.ConfirmView];
const isBusy = () =>
  FairyGUI.getLoadingUIList().length > 0 || busyWindows.some((name) => FairyGUI.isOpenUI(name));

/**
 * Watches a step that waits for its event. The event may have been sent too early, and the player's request may have
 * been refused or lost. Then the tutorial has to react.
 */
export class Waiting {
  /** Called when the player has to tap the target again. */
  onOverdue = () => {};
  /** Called when the step can't be continued. */
  onLost = () => {};

  private step: Step | null = null;
  private quiet = 0;
  private repeats = new Map<number, number>();

  constructor(private readonly pointer: Pointer) {}

  begin(step: Step): void {
    this.step = step;
    this.quiet = 0;
    TimerManager.ins().doTimer(pace, 0, this.look, this);
    this.tellOfWindow(step);
  }

  end(): void {
    this.step = null;
    TimerManager.ins().remove(this.look, this);
  }

  private look(): void {
    const step = this.step!;
    if (this.tellOfWindow(step)) return;
    this.quiet = isBusy() || isAtWork(step) ? 0 : this.quiet + 1;
    const repeats = this.repeats.get(step.id) ?? 0;
    if (this.quiet >= quietLooks && repeats < mostRepeats && this.pointer.canTap(step)) {
      this.repeats.set(step.id, repeats + 1);
      this.end();
      this.onOverdue();
    } else if (this.quiet >= lostLooks && isOnPage()) {
      this.end();
      this.onLost();
    }
  }

  /** If the step waits for a window that is already open, sends its event again. Returns whether it did. */
  private tellOfWindow({ nextCondition }: Step): boolean {
    if (!nextCondition) return false;
    const [event] = nextCondition;
    const prefix = [GameEvent.openUI, GameEvent.showUI].find((one) => event.startsWith(one));
    const hasCome = prefix !== undefined && FairyGUI.getOpenUI(event.slice(prefix.length))[0]?.showed;
    if (hasCome) EventMgr.dispatch(event);
    return Boolean(hasCome);
  }
}

/** Whether the player can continue: the window to close is open, or the one in which to drag. */
function isAtWork({ ui, extra, nextCondition }: Step): boolean {
  const [event = ""] = nextCondition || [];
  const { closeUI } = GameEvent;
  const window = extra && extra.location1 ? ui : event.startsWith(closeUI) ? event.slice(closeUI.length) : "";
  return FairyGUI.isOpenUI(window);
}
