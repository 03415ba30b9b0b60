import { FightTypeEnum } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { Champion_proto } from "#schema/schema.ts";
import { defendersOf, lineupFor } from "#server/arena/lineups.ts";
import { duel } from "#server/battle/battles.ts";
import { sideOfPlayer } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";

/** A knockout of 32 players: every round sends half of those home who are still in it. */

const { CHAMPIONFIGHT } = FightTypeEnum;
const { FightGroup } = Champion_proto;

export const entrants = 32;

/** A round's matches by their places in the bracket, and the place that a defeat or a win gives; 0 lets somebody go on. */
const rounds = [
  { group: FightGroup.GROUP_32, first: 0, last: 15, lost: 32, won: 0 },
  { group: FightGroup.GROUP_16, first: 16, last: 23, lost: 16, won: 0 },
  { group: FightGroup.GROUP_8, first: 24, last: 27, lost: 8, won: 0 },
  { group: FightGroup.GROUP_4, first: 28, last: 29, lost: 0, won: 0 },
  { group: FightGroup.GROUP_3, first: 30, last: 30, lost: 4, won: 3 },
  { group: FightGroup.GROUP_2, first: 31, last: 31, lost: 2, won: 1 },
] as const;
const [thirdPlace, final] = [30, 31];

/** The strongest ones meet as late as they can. */
function seats(): number[] {
  let order = [0];
  while (order.length < entrants) order = order.flatMap((seed) => [seed, 2 * order.length - 1 - seed]);
  return order;
}

export const isTown = (player: Player): boolean => inhabitants().includes(player);

const sideOf = (player: Player) => sideOfPlayer(player, lineupFor(player, CHAMPIONFIGHT));

/** Somebody with those whom he sends into a match. */
const lineUp = (player: Player) => ({
  player,
  power: sideOf(player).team.battlePower,
  cards: defendersOf(player, CHAMPIONFIGHT),
});
export type Fighter = ReturnType<typeof lineUp>;

export class Match {
  winner?: Player;
  report?: BattleReport;
  /** As they fought: afterwards they may arrange their heroes anew. */
  private fought?: readonly Fighter[];

  constructor(
    readonly index: number,
    readonly players: readonly [left: Player, right: Player],
  ) {}

  get fighters(): readonly Fighter[] {
    return this.fought ?? this.players.map(lineUp);
  }

  get loser(): Player | undefined {
    return this.winner && this.players.find((player) => player !== this.winner);
  }

  fight(): void {
    const [left, right] = this.players;
    // Whoever watches his own fight stands on the left, as in every other.
    const [first, second] = isTown(left) && !isTown(right) ? [right, left] : [left, right];
    const [own, enemies] = [sideOf(first), sideOf(second)];
    this.fought = this.fighters;
    // Whoever has nobody left to send stays away.
    if (own.combatants.length && enemies.combatants.length) this.report = duel(own, enemies);
    const isWon = this.report ? this.report.winTeamID === 1 : own.combatants.length > 0;
    this.winner = isWon ? first : second;
  }
}

interface Place {
  player: Player;
  place: number;
}

export class Cup {
  /** By their places in the bracket, as far as it is known who meets there. */
  readonly matches: (Match | undefined)[] = [];
  /** The match of the next round on which players guess: the one that is the most open. */
  offered?: Match;
  private round = 0;

  constructor(readonly id: number) {}

  /** Seats the players; the strongest one comes first. */
  draw(players: readonly Player[]): void {
    const order = seats().map((seed) => players[seed]!);
    for (let index = 0; index < entrants / 2; index++)
      this.matches[index] = new Match(index, [order[2 * index]!, order[2 * index + 1]!]);
    this.offer();
  }

  private offer(): void {
    const leadOf = ({ fighters: [left, right] }: Match) =>
      Math.abs(Math.log(left!.power || 1) - Math.log(right!.power || 1));
    const byLead = this.next.map((match) => ({ match, lead: leadOf(match) })).sort((a, b) => a.lead - b.lead);
    this.offered = byLead[0]?.match;
  }

  get isDrawn(): boolean {
    return this.matches.length > 0;
  }
  get isOver(): boolean {
    return this.round === rounds.length;
  }

  /** The stage that has been reached. */
  get group(): Champion_proto.FightGroup {
    return rounds[Math.min(this.round, rounds.length - 1)]!.group;
  }

  /** The matches that are fought next. */
  get next(): Match[] {
    const round = rounds[this.round];
    return round ? (this.matches.slice(round.first, round.last + 1) as Match[]) : [];
  }

  /** The latest match of a player. */
  matchOf(player: Player): Match | undefined {
    return this.matches.findLast((match) => match?.players.includes(player));
  }

  fightRound(): void {
    for (const match of this.next) match.fight();
    this.round++;
    for (let index = entrants / 2; index < final; index++) this.seat(index, 2 * (index - entrants / 2));
    this.seat(final, thirdPlace - 2);
    this.offer();
  }

  /** Those who come from two matches meet in another one: the winners, or for the third place the losers. */
  private seat(index: number, from: number): void {
    const [one, other] = [this.matches[from], this.matches[from + 1]];
    if (this.matches[index] || !one?.winner || !other?.winner) return;
    const [left, right] = index === thirdPlace ? [one.loser!, other.loser!] : [one.winner, other.winner];
    this.matches[index] = new Match(index, [left, right]);
  }

  /** Who has his place by now, the first one first. */
  get places(): Place[] {
    const places = rounds.flatMap(({ first, last, lost, won }) => {
      const fought = this.matches.slice(first, last + 1).filter((match) => match?.winner);
      return fought.flatMap((match) => [
        { player: match!.winner!, place: won },
        { player: match!.loser!, place: lost },
      ]);
    });
    return places.filter(({ place }) => place).sort((a, b) => a.place - b.place);
  }
}
