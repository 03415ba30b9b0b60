import { card } from "#assets/tables/card.ts";
import { image } from "#assets/tables/image.ts";
import { armory } from "#assets/tables/items/armory.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { day } from "#declarations/days.ts";
import { enter } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { addAccount, setName } from "#server/core/players.ts";
import { every, now } from "#server/core/time.ts";
import { towerOf } from "#server/dungeons/tower.ts";
import { addHeroes, heroesOf, withAllHeroes } from "#server/heroes/heroes.ts";
import { startingBlocks } from "#server/login/blocks.ts";
import { countPower } from "#server/services/player.ts";
import { unlockWeapons, weaponsOf } from "#server/superWeapons/superWeapons.ts";
import { chaptersOf } from "#server/world/world.ts";
import { makePlans, type Plan } from "./plans.ts";

/**
 * The people of the town, whom players meet everywhere. They are players like all others, but the server controls
 * them.
 */

const seed = 20;
/** Their ids are lower than those of players who come later. */
const firstId = 10_001;
const hour = 3600;
const places = 6;

/** They get a better set of equipment after this many levels. */
const levelsPerSuit = 8;
const bestSuit = Math.max(...armory.map(({ level }) => level));

const people: Player[] = [];

export const inhabitants = (): readonly Player[] => people;

/** Creates the people. At this time all features are loaded, so they get everything that players get. */
export function settle(): void {
  for (const [index, plan] of makePlans(seed).entries()) people.push(moveIn(plan, firstId + index));
  for (const call of settled) call();
  // Their guilds have added attributes.
  for (const one of people) countPower(one);
}

const settled: (() => void)[] = [];

/** Calls a function when all people exist, for what happens between them. */
export function onSettled(call: () => void): void {
  settled.push(call);
}

/** Calls a function for one of them from time to time, while a player is online. */
export function often(seconds: number, action: (inhabitant: Player) => void): void {
  every(seconds, () => {
    if (!everybody().length) return;
    const one = people[Math.floor(Math.random() * people.length)]!;
    // Lists of players show when somebody was last online. 0 means that he is online now.
    if (one.info.logoutTime) one.info.logoutTime = now();
    action(one);
  });
}

function moveIn(plan: Plan, id: number): Player {
  const player = addAccount(`inhabitant ${id}`, id);
  const { info, json } = player;
  const { level, vip: VipLevel } = plan;
  setName(player, plan.name);
  Object.assign(json, startingBlocks());
  Object.assign(info, { level, VipLevel });
  info.genTime = now() - plan.age * day;
  chaptersOf(player).ingFbId = plan.stage;
  towerOf(player).ingId = plan.floor;
  giveHeroes(player, plan);
  enter(player);
  json.titleInfo.current_title = json.titleInfo.get_titles.at(-1);
  json.picframe[plan.frame] = 0;
  info.picframeID = plan.frame;
  const wear = image.rows[id % image.rows.length]!.id;
  json.appearance = { wear, activations: [1, wear] };
  info.loginTime = now() - (plan.away + 1) * hour;
  info.logoutTime = plan.away ? now() - plan.away * hour : 0;
  return player;
}

function giveHeroes(player: Player, { heroes, level }: Plan): void {
  const { byId } = heroesOf(player);
  byId.clear();
  const suit = Math.min(bestSuit, Math.ceil(level / levelsPerSuit));
  const pieces = armory.filter((piece) => piece.level === suit);
  withAllHeroes(player, () => {
    for (const hero of heroes) addHeroes(player, hero.id, 1, hero);
    const team = [...byId.values()].slice(0, places);
    for (const hero of team) hero.EquipInfo = pieces.map(({ id, part }) => ({ part, equipId: id }));
    unlockWeapons(player, Math.min(5, Math.floor(level / 20)));
    player.info.head = team[0]!.DefId;
    // Heroes for close combat are in the front row.
    const rowOf = new Map(card.rows.map(({ id, location }) => [id, location]));
    team.sort((a, b) => rowOf.get(a.DefId)! - rowOf.get(b.DefId)!);
    const lineup = [...team.map(({ Id }) => Id), ...weaponsOf(player).keys()].slice(0, places + 1).join();
    for (const type of [FightTypeEnum.HOOK_BATTLE, FightTypeEnum.JINGJI_DEFENSE])
      player.json.clientSetting[`${ClientSettingType.FIGHT_LINEUP}_${type}`] = lineup;
  });
}
