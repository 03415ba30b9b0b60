import { HP_proto } from "#schema/schema.ts";
import { Chance } from "#server/battle/Chance.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { act, attempt, residents } from "#server/core/players.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { guildOf } from "./guilds.ts";
import { areRivals, canLose, mayEnter, territoryOf } from "./manor.ts";
import { territories, type Territory } from "./territories.ts";
// Imported first, because the guilds must exist.
import "./townGuilds.ts";

/** The people of the town in the manor. Most settle near members of their own guild. */

const { code } = HP_proto;
const chance = new Chance(57);
const settled = 0.6;

const isOfTown = (player: Player) => inhabitants().includes(player);
const settlers = () => inhabitants().filter(mayEnter);

const fightAt = (player: Player, { row }: Territory, playerId = 0) =>
  attempt(() => act(player, code.MINE_FIGHT_FIGHT_C, { mineId: row.id, playerId }));

/** Guilds meet in the contested territories. People without a guild and some others prefer the quiet ones. */
function settle(player: Player): void {
  const guild = guildOf(player);
  const wantsPeace = !guild || chance.happens(0.2);
  const choice = territories.filter(({ isContested }) => isContested !== wantsPeace);
  const home =
    guild && !wantsPeace ? guild.id - 1 + (chance.happens(0.7) ? 0 : 2) : Math.floor(100 * chance.next());
  fightAt(player, choice[home % choice.length]!);
}

onSettled(() => {
  for (const player of settlers()) if (chance.happens(settled)) settle(player);
});

function attackSomebody(player: Player, territory: Territory): void {
  const rivals = [...territory.settlers].filter((one) => isOfTown(one) && areRivals(player, one));
  const [rival] = chance.some(rivals, 1);
  if (rival) fightAt(player, territory, rival.info.PlayerId);
}

often(8, () => {
  const [player] = chance.some(settlers(), 1);
  const territory = player && territoryOf(player);
  if (!player) return;
  if (!territory) settle(player);
  else if (chance.happens(0.25)) act(player, code.MINE_FIGHT_EXIT_C, {});
  else attackSomebody(player, territory);
});

// Attacks by people of similar strength. Their number per day is limited for players who are offline.

const mostAttacks = 4;
const attacksOn = perDay(() => ({ count: 0 }));

/** Lets someone in the same territory attack a player. The player always keeps enough troops to stay. */
export function provoke(player: Player): void {
  const territory = territoryOf(player);
  if (!territory || !canLose(player)) return;
  const distance = ({ info }: Player) => Math.abs(Number(info.combat) - Number(player.info.combat));
  const rivals = [...territory.settlers].filter((one) => isOfTown(one) && areRivals(one, player));
  const near = rivals.sort((a, b) => distance(a) - distance(b)).slice(0, 3);
  const [rival] = chance.some(near, 1);
  if (rival) fightAt(rival, territory, player.info.PlayerId);
}

often(180, () => {
  for (const player of residents())
    if (!isOfTown(player) && territoryOf(player)?.isContested && attacksOn(player).count++ < mostAttacks)
      provoke(player);
});
