/*
 * Lets the player choose how many levels to buy and sends the purchase. Everything shown follows
 * from `goal`: the step buttons call `choose`, which stores the new goal, sets the limits of both
 * buttons and redraws price and gifts from `levelsUpTo`. A refresh of the pass starts again at the
 * next level. `buy` closes the dialog right after the request, and WarBreakMainView reacts to the
 * answer.
 */
import type {
  WarBreakBuyLevelItem as itemLayout,
  WarBreakBuyLevelView as layout,
} from "#assets/ui/WarBreakView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Button } from "#kit/Button.ts";
import { onLongPress } from "#kit/gestures.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { lastLevel, levelsUpTo, passOf } from "./levels.ts";
import { WarBreakService } from "./WarBreakService.ts";

const canPay = (price: number) => Boolean(MoneyService.instance.isEnough(MoneyType.DIADOM, price));

class WarBreakBuyLevelItem extends renderOf<typeof itemLayout>() {
  protected override createChildren(): void {
    this.basicList.itemRenderer = this.goldList.itemRenderer = ShowItemRender;
    this.basicTxt.text = lang(14_012);
  }

  show({ basic, paid }: ReturnType<typeof levelsUpTo>): void {
    const { isBuyGold = 0, isBuyRmb = 0 } = passOf() ?? {};
    this.basicList.data = basic;
    this.goldList.data = paid;
    // Counts the paid tracks that are still locked and uses the count as the index of the hint: 0
    // gives no hint, 1 the partly unlocked text and 2 the locked text. A pass that has not arrived
    // counts as two locked tracks.
    const locked = [isBuyGold, isBuyRmb].filter((isBought) => !isBought).length;
    this.goldTxt.text = lang(14_013) + ["", "（部分解锁后可领）", "（解锁后可领）"][locked];
  }
}

/** Sells levels of the season pass for gold bars. */
export class WarBreakBuyLevelView extends windowOf<typeof layout, "levels">(
  "WarBreakView/WarBreakBuyLevelView",
  "DIALOG",
) {
  levels = onChild(WarBreakBuyLevelItem);
  /** The level that the player would have after the purchase. */
  private goal = 0;

  override onInit(): void {
    super.onInit();
    this.frame.title.text = lang(14_009);
    this.buyBtn.title = lang(106);
    this.buyBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.makeStep(this.cutBtn, -1);
    this.makeStep(this.addBtn, 1);
  }

  /** Holding the button repeats the step. */
  private makeStep(button: Button, step: number): void {
    // `choose` does not check its argument, so this test of `enabled` keeps the goal in range,
    // also while a held button goes on repeating at the limit.
    const move = () => button.enabled && this.choose(this.goal + step);
    button.on("touchTap", move, this);
    onLongPress(button, move, { every: 80 });
  }

  override onLoad(): void {
    this.addClickListener(this.buyBtn, this.buy);
    this.on(GameEvent.UPDATEWARBREAKREFRESH, this.begin);
    this.begin();
  }

  private begin(): void {
    this.choose(this.present + 1);
  }

  private get present(): number {
    return passOf()?.lv ?? 0;
  }

  private choose(goal: number): void {
    const { present } = this;
    this.goal = goal;
    this.cutBtn.enabled = goal > present + 1;
    this.addBtn.enabled = goal < lastLevel();
    // From level 5 to goal 8, the gifts are those of levels 6, 7 and 8, but the price adds `buyLv`
    // of rows 5, 6 and 7, because a row holds the cost of leaving its level.
    const levels = levelsUpTo(goal, present);
    this.countTxt.setVar("count", goal - present);
    this.goalTxt.setVar("lv", goal);
    this.buyBtn.cost.text = Common.overLength(levels.price);
    this.buyBtn.cost.color = canPay(levels.price) ? 0xffffff : 0xff5a4e;
    this.levels.show(levels);
  }

  private buy(): void {
    const { goal, present } = this;
    // The price is tested again here because the money may have changed since `choose` coloured
    // it.
    if (!canPay(levelsUpTo(goal, present).price)) return TipsViewSystem.show(lang(103));
    WarBreakService.instance.buyExp(goal - present);
    this.close();
  }
}
register("WarBreakBuyLevelView", WarBreakBuyLevelView);
