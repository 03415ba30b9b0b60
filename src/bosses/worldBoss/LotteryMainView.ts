/*
 * Shows the winners of the latest draw, the player's own numbers and the time until the next draw.
 * `ask` sends two independent requests, and each answer fills its own part of the window in
 * whatever order they arrive. It runs on loading, on a new day and at the end of the countdown, so
 * an open window moves on to the next draw by itself. The countdown is started by the answer with
 * the tickets and stopped by a newer answer or by hiding the window.
 */
import type {
  LotteryLuckyListItem as winnerLayout,
  LotteryMainView as layout,
  TicketRow as rowLayout,
} from "#assets/ui/Lottery/LotteryMainView.ts";
import { places } from "#assets/ui/Lottery/LotteryMainView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { question, record } from "#net/requests/forms.ts";
import { code } from "#schema/HP_proto.ts";
import type {
  HPWorldBossLastLotteryLogItem,
  HPWorldBossLuckyTicketsInfoRes,
} from "#schema/WorldBoss_proto.ts";
import { R } from "#shell/ui/R.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

export const askForWinners = question(record(code.WORLD_BOSS_LAST_LOTTERY_WINNER_LIST_C));
const askForTickets = question(record(code.WORLD_BOSS_LUCKY_TICKETS_INFO_C));

const perRow = 5;
const helpOfLottery = 51;
/** The number of the time format with hours, minutes and seconds. */
const clock = 1;

/** For a place without a winner, only its number is set. */
type Winner = Pick<HPWorldBossLastLotteryLogItem, "rank"> & Partial<HPWorldBossLastLotteryLogItem>;

class LotteryLuckyListItem extends cellOf<typeof winnerLayout, Winner, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    const { rank, playerId, playerInfo, luckyTicketNum } = this.data;
    this.pages.c1 = places[rank] ?? "none";
    this.rankText.text = String(rank);
    this.pages.cEmpty = playerInfo ? "no" : "yes";
    // For a place without a winner, the defaults overwrite name, face and level. Otherwise a
    // reused cell would still show the player it held before.
    const { name = "", head = 0, level = 0, picframe = 0 } = playerInfo ?? {};
    this.face.setHead(head, true, playerId ?? 0, name);
    this.face.setFaceKuang(picframe);
    this.face.setLevel(level);
    this.lblName.text = name;
    this.n6.url = playerInfo ? R.getLotteryItemIcon() : "";
    // A missing number becomes an empty text and not the word "undefined".
    this.lblCode.text = String(luckyTicketNum ?? "");
  }
}

class TicketRow extends cellOf<typeof rowLayout, number[]>() {
  protected override createChildren(): void {
    this.listCode.itemRenderer = GListLabelRender;
  }

  protected override dataChanged(): void {
    this.listCode.data = this.data.map((number) => ({ title: String(number), icon: R.getLotteryItemIcon() }));
  }
}

/** The lottery of the world boss, with the winning numbers of each evening and the player's own numbers. */
export class LotteryMainView extends windowOf<typeof layout>("Lottery/LotteryMainView", "DIALOG") {
  /**
   * The handle of the running countdown, needed to stop it. It is 0 until the first one starts.
   */
  private countdown = 0;

  override onInit(): void {
    super.onInit();
    this.listLucky.itemRenderer = LotteryLuckyListItem;
    this.listCode.itemRenderer = TicketRow;
    this.btnReward.on("touchTap", () => openScreen("LotteryRewardView"), this);
    this.btnHelp.on("touchTap", () => openScreen("HelpTipsView", helpOfLottery), this);
  }

  override onLoad(): void {
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.ask);
    // Shows the three places without winners until the answer arrives.
    this.showWinners([]);
    this.ask();
  }

  private ask(): void {
    askForTickets(this.showTickets, this);
    // The window may be closed before the answer arrives. `showTickets` makes the same check
    // itself.
    askForWinners(({ items }) => this.stage && this.showWinners(items));
  }

  private showWinners(winners: readonly Winner[]): void {
    // Builds exactly three rows in the order of the ranks, whatever the server sends. If only
    // ranks 3 and 1 were won, the second row is just { rank: 2 }. Within this method, the name
    // hides the imported `places` that the cell uses.
    const places = [1, 2, 3].map((rank) => winners.find((winner) => winner.rank === rank) ?? { rank });
    this.listLucky.data = places;
  }

  private showTickets({ ticketNums, lotteryDrawRemainSec }: HPWorldBossLuckyTicketsInfoRes): void {
    if (!this.stage) return;
    // Cuts the numbers into rows of five, the last of which may be shorter: 12 numbers give rows
    // of 5, 5 and 2. Without numbers there are no rows, and the page for an empty list is shown.
    const rows = Array.from({ length: Math.ceil(ticketNums.length / perRow) }, (_, row) =>
      ticketNums.slice(perRow * row, perRow * (row + 1)),
    );
    this.listCode.data = rows;
    this.pages.empty = rows.length ? "no" : "yes";
    // The old countdown has to stop first. Otherwise two would run after a repeated request, and
    // both would write the text and ask again at their end.
    TimerManager.ins().clearCountdown(this.countdown);
    // No countdown is started for 0 seconds, because its end would lead straight to the next
    // request.
    if (lotteryDrawRemainSec > 0)
      this.countdown = TimerManager.ins().setCountdown(lotteryDrawRemainSec, this.count, this);
  }

  /**
   * Called by the countdown with the seconds that are left. At the end it requests winners and
   * tickets again, and the new answer starts the next countdown.
   */
  private count(left: number): void {
    if (left > 0) this.lblCountdown.text = DateFormats.getFormatBySecond(left, clock);
    // The numbers have just been drawn.
    else this.ask();
  }

  /**
   * Without this, the countdown would go on after the window is hidden and send requests at its
   * end.
   */
  override onHide(): void {
    TimerManager.ins().clearCountdown(this.countdown);
  }
}
register("LotteryMainView", LotteryMainView);
