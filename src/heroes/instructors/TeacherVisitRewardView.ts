/*
 * Lets the player turn one of several face-down cards, and the item that was won turns up under
 * whichever card is tapped. The cards are first dealt without any item, and only a tap makes
 * turned put the items in place for the tapped index. The tap also locks the list for a moment,
 * after which a timer lets the window be closed by a tap elsewhere. Hiding the window reports back
 * to its opener through onChoose, and the cell at the end draws a card from its status.
 */
import type { TeacherVisitRewardView as layout } from "#assets/ui/Teacher/dialogs.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { SelectGiftItem } from "#home/dialogs/SelectGiftItem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Reward {
  title: string;
  talk: string;
  /** The animation of the instructor. */
  actor: string;
  items: readonly ShowItem[];
  color: number;
  /** The index of the item that was won, and its multiplier. */
  choose: { index: number; params: number };
  onChoose?(): void;
}

interface Card {
  index: number;
  /** 1 if the card is face up. */
  status: 0 | 1;
  color: number;
  item?: ShowItem;
  reward?: boolean;
  param?: number;
}

/** Puts the item that was won under the card that the player has chosen. */
export function turned({ items, choose, color }: Omit<Reward, "title" | "talk" | "actor">, chosen: number) {
  // The swap below works in place, so it is done on a copy and the items in the window's data keep
  // their order.
  const dealt = [...items];
  // With choose.index 0 and chosen 2, items a, b, c become c, b, a. If both indexes are equal,
  // nothing moves.
  [dealt[choose.index], dealt[chosen]] = [dealt[chosen]!, dealt[choose.index]!];
  return dealt.map((item, index): Card => {
    const won = index === chosen ? { reward: true, param: choose.params } : {};
    return { index, status: 1, color, item, ...won };
  });
}

/** In milliseconds. */
const doubleTap = 400;

/** Shows the reward of a visit. The player turns one of the cards. */
export class TeacherVisitRewardView extends windowOf<typeof layout, "actor">(
  "Teacher/TeacherVisitRewardView",
  "DIALOG",
  { modalClose: false },
) {
  actor = onChild(DBGraphRender);
  private isTurned = false;

  override onLoad(): void {
    const { title, talk, actor, items, color } = this.data as Reward;
    // Both flags are set again on each load, because turnAll and letGo change them.
    this.isTurned = this.option.modalClose = false;
    this.list.touchable = true;
    this.pages.cType = "choosing";
    this.lblTitle.text = title;
    this.lblTalk.text = talk;
    this.actor.load(actor);
    this.actor.setAction("wait");
    this.list.itemRenderer = TeacherVisitRewarRender;
    this.list.data = items.map((_, index): Card => ({ index, status: 0, color }));
    this.onDisplayEvent(this.list, "itemTap", this.onListClick);
  }

  private onListClick({ data: { index } }: EngineEvent<ItemTap>): void {
    if (!this.isTurned) this.turnAll(index);
  }

  private turnAll(index: number): void {
    this.isTurned = true;
    this.list.data = turned(this.data as Reward, index);
    this.pages.cType = "chosen";
    // A quick second tap must not choose another card.
    this.list.touchable = false;
    TimerManager.ins().doTimer(doubleTap, 1, this.letGo, this);
  }

  private letGo(): void {
    this.list.touchable = this.option.modalClose = true;
    this.onDisplayEvent(this, "touchTap", this.onTap);
  }

  private onTap({ target }: EngineEvent): void {
    // Taps inside the list keep the window open, so the turned cards can still be touched.
    if (!this.list.contains(target as never)) this.close();
  }

  override onHide(): void {
    // If the window is hidden before the timer fires, letGo would otherwise still run on it.
    TimerManager.ins().remove(this.letGo, this);
    (this.data as Reward).onChoose?.();
  }
}
register("TeacherVisitRewardView", TeacherVisitRewardView);

export class TeacherVisitRewarRender extends SelectGiftItem<Card> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { status, color, item, reward, param = 1 } = this.data;
    this.ui.getController("cColor")!.selectedIndex = color;
    this.ui.getController("type")!.selectedIndex = status;
    this.ui.getController("cM5")!.selectedIndex = param > 1 ? 1 : 0;
    // A face-down card carries no item, so its frame is left as it is.
    if (!status) return;
    this.frame.data = item as never;
    if (reward) this.playAnim();
  }
}
register("TeacherVisitRewarRender", TeacherVisitRewarRender);
