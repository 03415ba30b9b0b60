import { guarded } from "#engine/errors.ts";
import { HP_proto } from "#schema/schema.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { act, residents } from "#server/core/players.ts";
import { every } from "#server/core/time.ts";
import { inhabitants, often } from "#server/inhabitants/inhabitants.ts";
import { freeChallenges } from "./arena.ts";
import { ladder, mayFight } from "./ladder.ts";
import { opponentsOf } from "./opponents.ts";

/** The fights of the town's people in the arena. They fight each other, and also players, who may be offline. */

const { code } = HP_proto;

function challenge(inhabitant: Player, { info }: Player): void {
  act(inhabitant, code.CHALLENGE_DEFENDER_C, { DefendeRank: 1, MonsterId: 0, DefPlayerId: info.PlayerId });
}

often(20, (inhabitant) => {
  if (!mayFight(inhabitant) || !freeChallenges(inhabitant)) return;
  const opponents = opponentsOf(inhabitant).filter((one) => inhabitants().includes(one));
  if (opponents.length) challenge(inhabitant, opponents[Math.floor(Math.random() * opponents.length)]!);
});

/** The limit for attacks on players who are offline, so that they don't lose too much. */
const mostAttacks = 4;
const attacksOn = perDay(() => ({ count: 0 }));

/** How many places below a player the attacker may be. */
const behind = 40;
const patience = 30;

/** Lets someone below a player attack the player, after finding the player among the offered opponents. */
export function provoke(player: Player): void {
  const all = ladder();
  const place = all.indexOf(player);
  const near = all.slice(Math.max(0, place - 5), place + behind);
  const rivals = near.filter((one) => inhabitants().includes(one) && freeChallenges(one));
  const rival = rivals[Math.floor(Math.random() * rivals.length)];
  if (place < 0 || !rival) return;
  for (let look = 0; look < patience && !opponentsOf(rival).includes(player); look++)
    act(rival, code.REPLACE_DEFENDER_LIST_C, { PlayerId: rival.info.PlayerId });
  if (opponentsOf(rival).includes(player)) challenge(rival, player);
}

function lookForPlayers(): void {
  const players = residents().filter((one) => mayFight(one) && !inhabitants().includes(one));
  for (const player of players) {
    if (attacksOn(player).count++ < mostAttacks)
      guarded(`An attack on ${player.info.name}`, () => provoke(player));
  }
}
every(600, lookForPlayers);
