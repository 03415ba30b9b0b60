/*
 * Draws the thrones of the hall, each with its look, holder, power and time of protection. The
 * hall item hands each received seat to the child with the same number, which keeps it and fills
 * its texts, face and model. Players and monster guards are first turned into the same kind of
 * holder, so one path draws both. The kept seat later supplies the arguments when a tap opens the
 * window for a challenge.
 */
import type { KingSet as layout, ThoneListItem as hallLayout } from "#assets/ui/Throne/Thoneview.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { HPPushSealKingInfo, HPSealKingInfo } from "#schema/SealKing_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { countDown } from "#shell/util/countDown.ts";
import { guardOf, holderOf, secondsUntil, showHolder } from "./thrones.ts";

/** A throne. A tap opens the window about its holder. */
export class KingSet extends renderOf<typeof layout, "face" | "heroGraph">() {
  face = onChild(FacePanel);
  heroGraph = onChild(HeroGraphRender);
  private seat?: HPSealKingInfo;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  init(seat: HPSealKingInfo): void {
    this.seat = seat;
    const { sealKingId, isRobot, robotId, player, protectTime } = seat;
    const throne = JsonTableMgr.getByKey(ConfigType.ThroneRank, sealKingId);
    this.throne.url = `ui://Throne/throne${throne?.Quality ?? 1}`;
    this.title.text = throne?.ThroneName ?? "";
    // Only the first entry of `player` counts. With an empty list the seat is drawn with a guard,
    // even if `isRobot` is not set.
    const [king] = player;
    const holder = isRobot || !king ? guardOf(robotId ?? 0) : holderOf(king);
    this.nameTxt.text = holder.name;
    this.fightTxt.text = holder.power;
    showHolder(this.face, this.heroGraph, holder);
    this.showProtection(secondsUntil(protectTime));
  }

  private showProtection(seconds: number): void {
    this.pages.protect = seconds > 0 ? "protected" : "free";
    // The page returns to "free" by itself when the countdown ends, without new data. For zero or
    // fewer seconds no countdown starts.
    const onEnd = () => (this.pages.protect = "free");
    if (seconds > 0) countDown(this.protectTxt, { seconds, text: "王位保护中：${0}", format: "days", onEnd });
  }

  private open(): void {
    if (!this.seat) return;
    const { sealKingId, isRobot, robotId, player } = this.seat;
    const [king] = player;
    // The order matches the parameters of `setWinData` in `ThoneChallenge`: guard or not, holder,
    // seat, king.
    openScreen("ThoneChallenge", isRobot, isRobot ? robotId : king?.PlayerId, sealKingId, king);
  }
}

type Seats =
  | ("kingset1" | "kingset2" | "kingset3" | "kingset4" | "kingset5")
  | ("kingset6" | "kingset7" | "kingset8" | "kingset9" | "kingset10");

/** All thrones. */
export class ThoneListItem extends renderOf<typeof hallLayout, Seats>() {
  kingset1 = onChild(KingSet);
  kingset2 = onChild(KingSet);
  kingset3 = onChild(KingSet);
  kingset4 = onChild(KingSet);
  kingset5 = onChild(KingSet);
  kingset6 = onChild(KingSet);
  kingset7 = onChild(KingSet);
  kingset8 = onChild(KingSet);
  kingset9 = onChild(KingSet);
  kingset10 = onChild(KingSet);

  init({ info }: HPPushSealKingInfo): void {
    // Seat 3 goes to `kingset3`. An id without such a child is skipped, and a child without a seat
    // in `info` keeps what it showed.
    for (const seat of info) this[`kingset${seat.sealKingId}` as Seats]?.init(seat);
  }
}
