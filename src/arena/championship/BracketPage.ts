/*
 * Draws the championship's knockout bracket as a board of three rounds, filled either with one of
 * four groups or with the last eight. The page decides which group is shown and hands it to the
 * board as `data`. The board then picks its matches by index from `Round32` and keeps only their
 * report ids, so that a tap can replay a fight. Nothing here listens for news: `show` has to be
 * called again after the championship data changes.
 */
import type {
  BracketPage as layout,
  PKlist as listLayout,
  PlayerCampionItem as playerLayout,
} from "#assets/ui/ArenaView/championBracket.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { type AFUnit, FightGroup } from "#schema/Champion_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ArenaService } from "../ArenaService.ts";
import { championship } from "./sides.ts";

/** The number of the view with the last eight players. Other numbers mean the four groups. */
const lastEight = -1;
const groups = ["A组", "B组", "C组", "D组"];

/** The columns of the bracket, with the indexes of their matches in the data. */
const columns = [
  { name: 16, matches: 4, first: (group: number) => (group === lastEight ? 24 : 4 * group) },
  { name: 8, matches: 2, first: (group: number) => (group === lastEight ? 28 : 16 + 2 * group) },
  { name: 4, matches: 1, first: (group: number) => (group === lastEight ? 31 : 24 + group) },
] as const;

interface BracketView {
  stage: FightGroup;
  group: number;
}

/** A part of the bracket with three rounds. */
class PKlist extends cellOf<typeof listLayout, BracketView>() {
  /**
   * Keyed by button name, such as `report16_1_2`. The buttons stay while the matches behind them
   * change, so the id is looked up at the tap.
   */
  private readonly reports = new Map<string, string>();

  protected override createChildren(): void {
    for (const { name, matches } of columns) {
      for (let match = 0; match < matches; match++) {
        // The second match of the first column gives `report16_3_4`. `showMatch` must build the
        // same name, or the lookup in `replay` finds nothing.
        const button = `report${name}_${2 * match + 1}_${2 * match + 2}`;
        this.ui.child(button)!.on("touchTap", () => this.replay(button), this);
      }
    }
  }

  private replay(button: string): void {
    const report = this.reports.get(button);
    if (report) ArenaService.ins.sendChampionFightReport(report);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Round32 = [] } = championship() ?? {};
    // Group 1 reads matches 4 to 7, then 18 and 19, then 25. The last eight read 24 to 27, 28 and
    // 29, then 31, which skips the match for third place at 30. An index past the end gives
    // undefined, which `showMatch` accepts.
    for (const { name, matches, first } of columns)
      for (let match = 0; match < matches; match++)
        this.showMatch(name, 2 * match + 1, Round32[first(this.data.group) + match]);
  }

  /** Shows a match. Players that are not known yet are shown as question marks. */
  private showMatch(column: number, plate: number, match: AFUnit | undefined): void {
    const pair = `${column}_${plate}_${plate + 1}`;
    // The defaults also wipe what the previous group left in the same cells: without a match there
    // are no names, no winner and no report.
    const { LeftId = 0, RightId = 0, LeftName, RightName, WinId = 0, reportID = "" } = match ?? {};
    const players = [
      { id: LeftId, name: LeftName },
      { id: RightId, name: RightName },
    ];
    for (const [index, { id, name }] of players.entries()) {
      const item = this.ui.child(`player${column}_${plate + index}`) as View<typeof playerLayout>;
      item.nameTxt.text = name || "???";
      item.pages.self = id && id === MyData.user.id ? "own" : "other";
      item.pages.out = WinId && WinId !== id ? "yes" : "no";
      // An unknown player and an undecided match both have id 0, so equality alone would light the
      // line of an empty slot.
      this.ui.child(`xian${column}_${plate + index}`)!.visible = WinId > 0 && WinId === id;
    }
    // Unlike the cells and buttons, this line may be missing from the layout for some pairs.
    const joint = this.ui.child(`xian${pair}`);
    if (joint) joint.visible = WinId > 0;
    this.ui.child(`report${pair}`)!.visible = WinId > 0;
    this.reports.set(`report${pair}`, reportID);
  }
}

/** The page with the bracket. It shows one group, or the last eight when they are known. */
export class BracketPage extends renderOf<typeof layout, "pklist">() {
  pklist = onChild(PKlist);
  private group = 0;

  protected override createChildren(): void {
    this.fight32Btn.on("touchTap", () => this.showGroup(0), this);
    this.fight4Btn.on("touchTap", () => this.showGroup(lastEight), this);
    this.btnPrev.on("touchTap", () => this.showGroup(this.group - 1), this);
    this.btnNext.on("touchTap", () => this.showGroup(this.group + 1), this);
  }

  /** Returns whether there is something to show. */
  show(keepsGroup: boolean): boolean {
    const { Round32 = [], Group: stage = FightGroup.GROUP_32 } = championship() ?? {};
    this.pages.stage = stage >= FightGroup.GROUP_8 ? "late" : "early";
    // News keeps the chosen group, while opening the page goes back to group 0. The last eight are
    // kept only while the stage has reached `GROUP_8`.
    const isKept = keepsGroup && (this.group !== lastEight || stage >= FightGroup.GROUP_8);
    this.showGroup(isKept ? this.group : 0);
    return Round32.length > 0;
  }

  private showGroup(group: number): void {
    this.group = group;
    const isLast = group === lastEight;
    this.pages.view = isLast ? "last" : "group";
    this.fight32Btn.selected = !isLast;
    this.fight4Btn.selected = isLast;
    // `showGroup` does not check its range. Hiding this button at group 0 and the next one at
    // group 3 keeps the steps within the four groups.
    this.btnPrev.visible = group > 0;
    this.btnNext.visible = group < groups.length - 1;
    this.groupTxt.text = groups[group] ?? "";
    this.pklist.data = { stage: championship()?.Group ?? FightGroup.GROUP_32, group };
  }
}
