import { FightTypeEnum } from "#declarations/battle.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { Champion_proto } from "#schema/schema.ts";
import { defendersOf, lineupFor } from "#server/arena/lineups.ts";
import { duel } from "#server/battle/battles.ts";
import { sideOfPlayer } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";

/** A knockout tournament of 32 players. In each round, the losers are out. */

const { CHAMPIONFIGHT } = FightTypeEnum;
const { FightGroup } = Champion_proto;

export const entrants = 32;

/**
 * For each round: the indexes of its matches in the bracket, and the places of its losers and winners. 0 means that
 * the player continues.
 */
const rounds = [
  { group: FightGroup.GROUP_32, first: 0, last: 15, lost: 32, won: 0 },
  { group: FightGroup.GROUP_16, first: 16, last: 23, lost: 16, won: 0 },
  { group: FightGroup.GROUP_8, first: 24, last: 27, lost: 8, won: 0 },
  { group: FightGroup.GROUP_4, first: 28, last: 29, lost: 0, won: 0 },
  { group: FightGroup.GROUP_3, first: 30, last: 30, lost: 4, won: 3 },
  { group: FightGroup.GROUP_2, first: 31, last: 31, lost: 2, won: 1 },
] as const;
const [thirdPlace, final] = [30, 31];

/** The order of the seeds, with which the strongest players meet as late as possible. */
function seats(): number[] {
  let order = [0];
  while (order.length < entrants) order = order.flatMap((seed) => [seed, 2 * order.length - 1 - seed]);
  return order;
}

export const isTown = (player: Player): boolean => inhabitants().includes(player);

const sideOf = (player: Player) => sideOfPlayer(player, lineupFor(player, CHAMPIONFIGHT));

/** A player with the lineup for a match. */
const lineUp = (player: Player) => ({
  player,
  power: sideOf(player).team.battlePower,
  cards: defendersOf(player, CHAMPIONFIGHT),
});
export type Fighter = ReturnType<typeof lineUp>;

export class Match {
  winner?: Player;
  report?: BattleReport;
  /** Stored as they were in the match, because players may change their heroes afterwards. */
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
    // Returns the report. A player who watches an own match is always on the left.
    const [first, second] = isTown(left) && !isTown(right) ? [right, left] : [left, right];
    const [own, enemies] = [sideOf(first), sideOf(second)];
    this.fought = this.fighters;
    // A player without heroes loses.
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
  /** The matches by their indexes in the bracket. Matches whose players are not known yet are missing. */
  readonly matches: (Match | undefined)[] = [];
  /** The match of the next round about which players can guess. It is the one with the most similar players. */
  offered?: Match;
  private round = 0;

  constructor(readonly id: number) {}

  /** Puts the players into the bracket. The list starts with the strongest. */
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

  /** The present stage of the tournament. */
  get group(): Champion_proto.FightGroup {
    return rounds[Math.min(this.round, rounds.length - 1)]!.group;
  }

  /** The matches of the next round. */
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

  /** Makes a match between the winners of two matches, or between their losers for the third place. */
  private seat(index: number, from: number): void {
    const [one, other] = [this.matches[from], this.matches[from + 1]];
    if (this.matches[index] || !one?.winner || !other?.winner) return;
    const [left, right] = index === thirdPlace ? [one.loser!, other.loser!] : [one.winner, other.winner];
    this.matches[index] = new Match(index, [left, right]);
  }

  /** The players whose places are final, starting with the first place. */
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
