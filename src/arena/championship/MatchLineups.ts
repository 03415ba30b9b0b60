/*
 * Presents one match: both players' faces and names, the round, the side the player guessed on,
 * both lineups and their strengths. `show` gets the two sides from `sidesOf` and gives the first
 * the `HERO` half of the board and the second the `ENEMY` half. It can be called often, since the
 * heroes are replaced only when a player or the cards differ from the last call. `clear` empties
 * the board and forgets that comparison.
 */
import type { FightHead as headLayout, MatchLineups as layout } from "#assets/ui/ArenaView/championMatch.ts";
import { sideOfCards } from "#battle/fights/enemies.ts";
import { SlotBoard } from "#battle/lineups/SlotBoard.ts";
import { Strength } from "#battle/lineups/Strength.ts";
import { FightReadyTeamType } from "#declarations/battle.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { AFJCUnit, AFUnit } from "#schema/Champion_proto.ts";
import { Common } from "#shell/util/Common.ts";
import { championship, sidesOf } from "./sides.ts";

const { HERO, ENEMY } = FightReadyTeamType;

/** The names of the rounds. `end` is the index after the last match of the round. */
const rounds = [
  { end: 16, name: "32强赛" },
  { end: 24, name: "16强赛" },
  { end: 28, name: "8强赛" },
  { end: 30, name: "半决赛" },
  { end: 31, name: "季军赛" },
  { end: 32, name: "决赛" },
];

function roundOf(match: AFJCUnit): string {
  const { Round32 = [] } = championship() ?? {};
  // Both ids must agree, on the same sides, because a player appears in one match for each round
  // reached.
  const isSame = ({ LeftId, RightId }: AFUnit) => LeftId === match.LeftId && RightId === match.RightId;
  const place = Round32.findIndex(isSame);
  // The first `end` above the index wins, so the rounds must stay in ascending order. Index 15 is
  // still "32强赛", 16 is already "16强赛", and 30 is "季军赛".
  return rounds.find(({ end }) => place < end)?.name ?? "";
}

/** Shows the names of the two players. */
class FightHead extends cellOf<typeof headLayout, AFJCUnit, "face1" | "face2">() {
  face1 = onChild(FacePanel);
  face2 = onChild(FacePanel);

  protected override dataChanged(): void {
    if (!this.data) return;
    const sides = sidesOf(this.data);
    const faces = [this.face1, this.face2];
    for (const [index, { level, head, frame, id, name }] of sides.entries()) {
      faces[index]!.setLevel(level);
      faces[index]!.setHead(head, true, id, name);
      faces[index]!.setFaceKuang(frame);
    }
    [this.name1.text, this.name2.text] = sides.map(({ name }) => name) as [string, string];
    this.roundTxt.text = roundOf(this.data);
    const { Type } = this.data;
    // `Type` is the player's guess, and 0 means none. Any value other than the first side's type
    // counts as the right side.
    this.pages.pick = !Type ? "none" : Type === sides[0].type ? "left" : "right";
  }
}

/** Shows both lineups of a match. */
export class MatchLineups extends renderOf<typeof layout, "board" | "strength" | "fightHead">() {
  board = onChild(SlotBoard);
  strength = onChild(Strength);
  fightHead = onChild(FightHead);
  private shown = "";

  protected override createChildren(): void {
    this.board.isFixed = this.board.isCalm = true;
  }

  show(match: AFJCUnit, result: "none" | "won" | "lost" = "none"): void {
    this.fightHead.data = match;
    this.fightHead.pages.result = result;
    const sides = sidesOf(match);
    // Only replaces the heroes if they have changed, because each must be loaded.
    const wanted = JSON.stringify(sides.map(({ id, cards }) => [id, cards]));
    if (wanted !== this.shown) {
      this.shown = wanted;
      for (const [index, { cards }] of sides.entries())
        this.board.showSide([HERO, ENEMY][index]!, sideOfCards(cards).enemyMap);
    }
    // This stays outside the check above, so a changed power is shown even if the cards are the
    // same.
    const [own, other] = sides.map(({ power }) => Common.parseBattle(power));
    this.strength.forget();
    // The heroes are read from the board, so the sides must have been placed before this.
    this.strength.showOwn(this.board.heroesOf(HERO), () => own!);
    this.strength.showEnemy(this.board.heroesOf(ENEMY), other!);
  }

  clear(): void {
    // Without this, showing the same match again would find an equal string and leave the emptied
    // board without heroes.
    this.shown = "";
    this.board.clear();
  }
}
