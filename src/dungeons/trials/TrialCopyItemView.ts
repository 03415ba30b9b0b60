/*
 * Draws one difficulty in the list of a daily copy and passes taps on to `TrialService.fight`.
 * What it shows is worked out anew from the cell's data, the player's level and power, and the
 * price of the next attempt. `TrialConfig.recommId` has to be current before the cell is drawn, so
 * `TrialCopyView` calls `getEnableIdx` before it fills the list.
 */
import type { TrialCopyItemView as layout } from "#assets/ui/TrialView/TrialCopyView.ts";
import { dailyCopies } from "#declarations/dailyDeeds.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { attemptsOf, colorOfBars } from "#services/lookups/attempts.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { Common } from "#shell/util/Common.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { CopyState, type DailyCopy, TrialConfig } from "./TrialConfig.ts";
import { isMatched, TrialService } from "./TrialService.ts";

const stateNames = {
  [CopyState.next]: "next",
  [CopyState.cleared]: "cleared",
  [CopyState.closed]: "closed",
} as const;

const [enough, missing] = [0xf6dfb4, 0xff8a7a];

/** A difficulty of a daily copy, to fight or to sweep. */
export class TrialCopyItemView extends cellOf<typeof layout, DailyCopy>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    for (const button of [this.fightBtn, this.buyBtn])
      button.on("touchTap", () => !button.grayed && TrialService.fight(this.data), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, type, limitLv, power, award, titleNmae, difficulty, state } = this.data;
    const { isFree, price } = attemptsOf(dailyCopies[type]!);
    const isYoung = MyData.user.level < limitLv;
    const isClosed = state === CopyState.closed;
    this.pages.state = stateNames[state];
    this.recommImg.visible = id === TrialConfig.recommId;
    this.diffImg.url = `ui_text_skzy_diff_${difficulty}_png`;
    this.diffTxt.text = titleNmae;
    this.powerTxt.text = Common.overLength(power);
    this.rewardList.data = readDropText(award);

    // If the player is too weak, the required power is red.
    const isShut = state !== CopyState.cleared && (isClosed || !isMatched(this.data));
    // With 6000 power, a next difficulty that needs 7000 turns red, but a cleared one does not,
    // since it can still be swept. If only the level is too low, the colour stays normal.
    this.powerTxt.color = isShut && power > MyData.user.battlePower ? missing : enough;

    // A closed difficulty keeps the plain button even when attempts cost something, because only
    // that button's title tells why it is shut.
    this.fightBtn.visible = isFree || isClosed;
    this.buyBtn.visible = !this.fightBtn.visible;
    this.fightBtn.enabled = this.buyBtn.enabled = !isShut;
    this.fightBtn.pages.deed = state === CopyState.cleared ? "sweep" : "fight";
    this.buyBtn.title = state === CopyState.cleared ? lang(20_172) : lang(202);
    this.buyBtn.cost.text = String(price);
    this.buyBtn.cost.color = colorOfBars(price);
    // The level comes before the closed state: at level 20, a closed difficulty for level 30 reads
    // "Lv30".
    if (state === CopyState.cleared) this.fightBtn.title = lang(20_172);
    else if (isYoung) this.fightBtn.title = `Lv${limitLv}`;
    else this.fightBtn.title = isClosed ? "未开启" : lang(202);
  }
}
