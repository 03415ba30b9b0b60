/*
 * Holds the dialog in which a player rolls the dice and the one that names the winners. A tap on
 * btnRoll asks the server for the faces, and the answer starts a tween that lets the dice land in
 * turn and then shows their sum. The list of results is filled separately, by EVENT_ROLL_RANK
 * events. The second dialog gets the results as its data and finds the highest sum itself.
 */
import type {
  SkyDie,
  SkyResultItem as resultLayout,
  SkyWarRollSettementView as settlementLayout,
  SkyWarRollView as layout,
} from "#assets/ui/SkyWar/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { COPY_EVENT } from "#declarations/sharedWorlds.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { parseServerID } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { CopyNews } from "../sharedCopy/CopyBattleView.ts";
import { rollDice } from "./requests.ts";

/** At some times, each player can roll five dice. The highest sum wins. */

interface Result {
  sid: number;
  nickname: string;
  score: number;
}

/**
 * The place in this list is the rolled number: 3 gives "three". Place 0 is for a die that still
 * turns, so a rolled number has to be from 1 to 6.
 */
const faces = ["rolling", "one", "two", "three", "four", "five", "six"] as const;
const rolling = { first: 1000, each: 50 };

/**
 * Takes only the first item of the drop, so the drop must hold at least one.
 */
const reward = () => ItemMgr.getItemDataListByDrop(CommonConfig.getData(Enumcommon.ID_190103))[0]!;

class SkyResultItem extends cellOf<typeof resultLayout, Result>() {
  protected override dataChanged(): void {
    const { sid, nickname, score } = this.data;
    this.title.setVar("server", parseServerID(sid)).setVar("name", nickname);
    this.score.text = String(score);
  }
}

export class SkyWarRollView extends windowOf<typeof layout, "itemReward">("SkyWar/SkyWarRollView", "DIALOG") {
  itemReward = onChild(ShowItemRender);
  private countdown = 0;

  override onInit(): void {
    super.onInit();
    this.listHistory.itemRenderer = SkyResultItem;
    // The answer can come after the dialog has closed. Without the check of the stage, it would
    // start a tween after onHide has already stopped them.
    this.btnRoll.on("touchTap", () => rollDice((dice) => this.stage && this.roll(dice)), this);
  }

  private get dice(): View<typeof SkyDie>[] {
    return [this.roll1, this.roll2, this.roll3, this.roll4, this.roll5];
  }

  override onLoad(): void {
    this.on(GameEvent.COPY_EVENT, ({ params: { event, info } }: { params: CopyNews }) => {
      if (event === COPY_EVENT.EVENT_ROLL_RANK) this.listHistory.data = info;
    });
    this.itemReward.data = reward();
    this.listHistory.data = [];
    this.pages.status = "before";
    for (const die of this.dice) die.pages.roll = "six";
    const time = CommonConfig.getData(Enumcommon.ID_190119);
    const count = (left: number) => this.lblCountdown.setVar("value", left);
    this.countdown = TimerManager.ins().setCountdown(time, count, this);
  }

  /** The dice stop one after the other. */
  private roll(rolled: readonly number[]): void {
    // Ends a landing that still runs, or its calls would show faces of the old roll during the new
    // one.
    stopTweens(this);
    this.pages.status = "after";
    this.lblRoll.text = "";
    for (const die of this.dice) die.pages.roll = "rolling";
    // The dice land at 1000, 1050, 1100, 1150 and 1200, and the sum follows at 1250, because a
    // wait comes after the last die too.
    const landing = tween<SkyWarRollView>(this).wait(rolling.first);
    for (const [place, die] of this.dice.entries())
      landing.call(() => (die.pages.roll = faces[rolled[place]!]!)).wait(rolling.each);
    landing.call(() => (this.lblRoll.text = String(rolled.reduce((sum, face) => sum + face, 0))));
  }

  override onHide(): void {
    TimerManager.ins().clearCountdown(this.countdown);
    stopTweens(this);
  }
}
register("SkyWarRollView", SkyWarRollView);

/** Shows the players with the highest sums. */
export class SkyWarRollSettementView extends windowOf<typeof settlementLayout, "itemReward">(
  "SkyWar/SkyWarRollSettementView",
  "DIALOG",
) {
  itemReward = onChild(ShowItemRender);

  override onInit(): void {
    super.onInit();
    this.listPlayer.itemRenderer = SkyResultItem;
    this.btnConfirm.on("touchTap", () => this.close(), this);
  }

  override onLoad(): void {
    const results: readonly Result[] = this.data ?? [];
    // The 0 covers an empty list, for which Math.max alone would give -Infinity.
    const highest = Math.max(0, ...results.map(({ score }) => score));
    this.lblDesc.text = lang(27023, highest);
    this.itemReward.data = reward();
    // Players can share the win: sums of 12, 20 and 20 give two lines.
    this.listPlayer.data = results.filter(({ score }) => score === highest);
  }
}
register("SkyWarRollSettementView", SkyWarRollSettementView);
