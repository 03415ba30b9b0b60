import { perPlayer, type Player } from "#server/core/Player.ts";
import { ladder } from "./ladder.ts";

/** Chooses the opponents that a player can challenge. There are a few at a time, most of them in higher places. */

const offered = 5;
/** How far above the player the opponents may be, as a share of the player's own place, and how many places below. */
const reach = { share: 0.2, least: 10, behind: 5 };

const choiceOf = perPlayer(() => ({ opponents: [] as Player[], before: [] as Player[] }));

/** Chooses one opponent from each part of this range, so that there are easy and hard ones. */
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

/** The opponents stay until the player beats one of them or asks for others. */
export function opponentsOf(player: Player): readonly Player[] {
  const choice = choiceOf(player);
  if (!choice.opponents.length) choice.opponents = choose(player);
  return choice.opponents;
}

export function lookForOthers(player: Player): void {
  const choice = choiceOf(player);
  Object.assign(choice, { before: choice.opponents, opponents: [] });
}
