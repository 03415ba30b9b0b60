import { perPlayer, type Player } from "#server/core/Player.ts";
import { ladder } from "./ladder.ts";

/** Whom a player may challenge: a few at a time, most of them ahead of him. */

const offered = 5;
/** Up to so many places ahead, as a share of the player's own, and so many behind. */
const reach = { share: 0.2, least: 10, behind: 5 };

const choiceOf = perPlayer(() => ({ opponents: [] as Player[], before: [] as Player[] }));

/** One from each stretch of the places within reach, so that easy and hard ones are among them. */
function choose(player: Player): Player[] {
  const all = ladder();
  const place = all.indexOf(player);
  const { before } = choiceOf(player);
  const others = all.filter((one) => one !== player && !before.includes(one));
  const ahead = Math.max(reach.least, Math.ceil(place * reach.share));
  const from = Math.max(0, place - ahead);
  const near = others.slice(from, Math.max(place + reach.behind, from + 2 * offered));
  return Array.from({ length: Math.min(offered, near.length) }, (_, stretch) => {
    const [begin, end] = [stretch, stretch + 1].map((part) => Math.floor((part * near.length) / offered));
    return near[begin! + Math.floor(Math.random() * (end! - begin!))]!;
  });
}

/** They stay until one of them is beaten or the player wants to see others. */
export function opponentsOf(player: Player): readonly Player[] {
  const choice = choiceOf(player);
  if (!choice.opponents.length) choice.opponents = choose(player);
  return choice.opponents;
}

export function lookForOthers(player: Player): void {
  const choice = choiceOf(player);
  Object.assign(choice, { before: choice.opponents, opponents: [] });
}
