/*
 * A cell shows the face and name of a boss and marks whether he is the chosen one. It does not
 * change the choice itself: a tap sends an event with the boss's row, and the page that listens
 * calls setData on the cells again.
 */
import type { ActiveBossItem as layout } from "#assets/ui/ActivityGroup/bossChallenge.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";

export const bossTapped = "CLICKACTIVITY402BOSS";

export interface BossTap {
  /** The row of the boss at its first difficulty. */
  info: TableRow<"activity402">;
  /** Its place, counted from 1. */
  index: number;
}

/** One of the bosses of a stage. */
export class ActiveBossItem extends renderOf<typeof layout, "face">() {
  face = onChild(FacePanel);
  private tap?: BossTap;

  protected override createChildren(): void {
    // The tap data is read when the player taps, so one listener serves whatever boss was set
    // last.
    this.ui.on("touchTap", () => EventMgr.dispatch(bossTapped, this.tap), this);
  }

  setData(info: TableRow<"activity402">, chosen: number, index: number): void {
    this.tap = { info, index };
    this.face.setLevel("");
    // The part before the underscore is the card: "12_5" gives "12".
    this.face.setHeadIcon(info.model.split("_")[0]!);
    this.nameTxt.text = info.name;
    this.pages.c1 = info.id === chosen ? "chosen" : "other";
  }
}
