import { armysoul, type ArmySoulRow } from "#assets/tables/armysoul.ts";
import { armysoulchange } from "#assets/tables/armysoulchange.ts";
import { armysoulupgrade } from "#assets/tables/armysoulupgrade.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { skyWarAdd } from "#assets/tables/skyWarAdd.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { lineupFor } from "#server/arena/lineups.ts";
import { fight } from "#server/battle/battles.ts";
import { addTraining, sideOfIds, sideOfMonsters, sideOfPlayer, storedLineup } from "#server/battle/sides.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { amountOf, contentsOf, give, show, take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { giveTitle, takeTitle } from "#server/social/userInfo.ts";
import { did } from "#server/tasks/deeds.ts";
import { constant } from "#server/services/constants.ts";

/**
 * The army souls. Each player raises souls of their own. Each soul is also a seat that players take from each other.
 */

const { UpdatePlayerAttrType: Change } = Const_proto;
const type = FightTypeEnum.ARMY_SOUL_PK;

/**
 * In seconds: how long a player must wait after taking a seat before the next challenge, and how long the new holder
 * can't be challenged.
 */
const [rest, peace] = [60 * constant(21_001), 60 * constant(21_002)];

interface Souls {
  /** The levels by the souls' codes. */
  souls: Record<number, number>;
  /** The player's seat, and since when. */
  soul?: number;
  dtLastPk?: number;
  /** 1 for a reward that can be taken, 2 for one that was taken. */
  soulsReward: Record<number, number>;
}

const soulsOf = ({ json }: Player): Souls => json.armySoul;
const soulOf = (code: number): ArmySoulRow =>
  armysoul.rows.find((row) => row.code === code) ?? refuse(ReturnCode.failed);

/** Pushes with a soul and a value. */
const together = (code: number, value: number) => code * 65_536 + value;

// Levels

const levelRow = (quality: number, level: number) =>
  armysoulupgrade.rows.find((row) => row.quality === quality && row.level === level);

answer(NetConst.GW_CLIENT_SOUL_PK_UPLELVL, (player, { nSoulID }) => {
  if (!isOpen(player, ModuleId.ARMY_SOUL_LVUP)) refuse(ReturnCode.notYet);
  const { souls } = soulsOf(player);
  const { quality, up_cost } = soulOf(nSoulID);
  const next = levelRow(quality, (souls[nSoulID] ?? 0) + 1) ?? refuse(ReturnCode.failed);
  const card = amountOf(player, up_cost) || !next.cost_debris ? up_cost : next.cost_debris;
  const goods = next.cost_money.map(([, item, count]) => `30000_${item}_${count}`);
  take(player, (next.broke ? goods : [...goods, `30000_${card}_${next.cost}`]).join());
  souls[nSoulID] = next.level;
  did(player, "soulLevels");
  tell(player, Change.UPDATE_ARMYSOUL_LEVEL_UPDATE, together(nSoulID, next.level));
});

answer(NetConst.GW_CLIENT_ARMYSOUL_ITEM_EXCHANGE, (player, { mainItem, count }) => {
  const row = armysoulchange.rows.find((one) => one.mainItem === mainItem) ?? refuse(ReturnCode.failed);
  take(player, `30000_${mainItem}_${row.changeNum}`, count);
  show(player, give(player, `30000_${row.changeResult}_${row.resultNum}`, count));
});

/** All souls strengthen the player's heroes in fights. So does the player's seat, mostly the heroes of its camps. */
addTraining((player, hero) => {
  const { souls, soul } = soulsOf(player) ?? { souls: {} };
  const bonuses = Object.entries(souls).flatMap(([code, level]) => {
    const { 1: attack, 2: life } = levelRow(soulOf(Number(code)).quality, level)!.attr;
    return [
      { attrType: 201, attrAbs: 1, attrValue: attack! },
      { attrType: 202, attrAbs: 1, attrValue: life! },
    ];
  });
  if (!soul) return bonuses;
  const { race, attr, all_race } = soulOf(soul);
  for (const attrType of [201, 202]) bonuses.push({ attrType, attrAbs: 2, attrValue: 10 * all_race });
  if (!race.includes(getConfigByDefId(hero.DefId)!.camp)) return bonuses;
  return [
    ...bonuses,
    { attrType: 217, attrAbs: 2, attrValue: attr[15]! / 10 },
    { attrType: 218, attrAbs: 2, attrValue: attr[16]! / 10 },
  ];
});

/** In the sky war, the power of the player's souls raises the damage of all heroes. */
addTraining((player, _hero, fightType) => {
  if (fightType !== FightTypeEnum.SKY_WAR) return [];
  const grades = Object.entries(soulsOf(player)?.souls ?? {}).map(
    ([code, level]) => levelRow(soulOf(Number(code)).quality, level)!.grade,
  );
  const power = grades.reduce((sum, grade) => sum + grade, 0);
  const { hurt } = skyWarAdd.rows.findLast(({ score: [from] }) => power >= from)!;
  return bonusesIn(skillPassive.rows.find(({ id }) => id === hurt)!.attr);
});

// Seats

interface Holder {
  player: Player;
  since: number;
}
const holders = new Map<number, Holder>();

/** The heroes that defend a seat, by their places in the lineup. */
function defenders(player: Player) {
  const { byId } = heroesOf(player);
  return storedLineup(player, lineupFor(player, type))
    .slice(0, 6)
    .map((id) => byId.get(id))
    .map((hero) => (hero ? { heroID: hero.DefId, level: hero.LvDefId, star: hero.StarDefId } : {}));
}

inform(NetConst.GW_CLIENT_QUERY_SOUL_PK_INFO, (_player, { vecSoulID }) => ({
  m_vecSoulPkInfo: [...holders]
    .filter(([code]) => !vecSoulID.length || vecSoulID.includes(code))
    .map(([nSoulID, { player, since }]) => ({
      nSoulID,
      nPlayerID: player.info.PlayerId,
      strNickname: player.info.name,
      nCreateTime: since,
      nBattleEffect: sideOfPlayer(player, lineupFor(player, type)).team.battlePower,
      jsonRole: defenders(player),
    })),
}));

/** The holder of a higher seat has a title. */
function sit(player: Player, soul: number): void {
  const [left, taken] = [soulsOf(player).soul, soul].map((code) => code && soulOf(code).title);
  if (left) takeTitle(player, left);
  if (taken) giveTitle(player, taken);
  Object.assign(soulsOf(player), { soul, dtLastPk: soul && now() });
  tell(player, Change.UPDATE_ARMYSOUL_CURR_SOUL, soul);
}

/** From this quality on, all players get an announcement when someone takes a seat. */
const announced = 5;

/** Gives a seat to a player, who leaves the last one. */
function seize(player: Player, code: number): void {
  const { soul, soulsReward } = soulsOf(player);
  const before = holders.get(code)?.player;
  if (soul) holders.delete(soul);
  if (before) sit(before, 0);
  holders.set(code, { player, since: now() });
  sit(player, code);
  did(player, "seats");
  const news = JSON.stringify({ nickname: player.info.name, soul: code });
  const hearers = soulOf(code).quality >= announced ? everybody() : [before];
  // The player sees the result of the fight anyway.
  for (const one of hearers) if (one && one !== player) tell(one, Change.UPDATE_ARMY_SOUL_TAKE, news);
  if (soulsReward[code]) return;
  soulsReward[code] = 1;
  tell(player, Change.UPDATE_ARMYSOUL_SOUL_REWARD, together(code, 1));
}

answer(NetConst.GW_CLIENT_SOUL_PK_BATTLE, (player, { nSoulID, nPlayerID, upCardIndexArr }) => {
  const row = soulOf(nSoulID);
  const { souls, soul, dtLastPk = 0 } = soulsOf(player);
  if (!isOpen(player, ModuleId.ARMY_SOUL_PLAYER) || !souls[nSoulID]) refuse(ReturnCode.notYet);
  if (soul === nSoulID) refuse(ReturnCode.failed);
  notBefore(dtLastPk + rest);
  const holder = holders.get(nSoulID);
  // Someone else has taken the seat in the meantime.
  if ((holder?.player.info.PlayerId ?? 0) !== nPlayerID) refuse(ReturnCode.seatTaken);
  if (holder) notBefore(holder.since + peace);
  const enemies = holder
    ? sideOfPlayer(holder.player, lineupFor(holder.player, type))
    : sideOfMonsters(row.fight);
  const own = sideOfIds(player, upCardIndexArr, type);
  const { isWon, report } = fight(player, type, enemies, undefined, { own });
  if (isWon) seize(player, nSoulID);
  return { jsonReport: report, jsonDrop: {} };
});

answer(NetConst.GW_CLIENT_SOUL_REWARD, (player, { nSoulID }) => {
  const { soulsReward } = soulsOf(player);
  if (soulsReward[nSoulID] !== 1) refuse(ReturnCode.alreadyTaken);
  soulsReward[nSoulID] = 2;
  show(player, give(player, contentsOf(soulOf(nSoulID).drop)));
  tell(player, Change.UPDATE_ARMYSOUL_SOUL_REWARD, together(nSoulID, 2));
});

// The people of the town

/** The lowest seats stay free for new players. */
const townSeats = armysoul.rows.slice(0, -6);
/** In seconds: how long the people of the town don't challenge a new holder. */
const patience = 2 * 3600;

const wake = (inhabitant: Player, code: number) =>
  (soulsOf(inhabitant).souls[code] ??= 1 + Math.floor(inhabitant.info.level / 10));

/** The people already hold seats when the first player comes. The stronger ones have the higher seats. */
onSettled(() => {
  const able = inhabitants()
    .filter((one) => isOpen(one, ModuleId.ARMY_SOUL_PLAYER))
    .sort((a, b) => b.info.level - a.info.level);
  for (const [index, { code }] of townSeats.entries()) {
    const player = able[Math.floor((index * able.length) / townSeats.length)];
    if (!player || soulsOf(player).soul) continue;
    wake(player, code);
    Object.assign(soulsOf(player), { soul: code, dtLastPk: now() });
    holders.set(code, { player, since: now() });
  }
});

const powerOf = (player: Player) => sideOfPlayer(player, lineupFor(player, type)).team.battlePower;

/**
 * From time to time, one of them challenges the holder of a suitable seat, if the fight can be won but is not too
 * easy.
 */
often(30, (inhabitant) => {
  if (!isOpen(inhabitant, ModuleId.ARMY_SOUL_PLAYER) || soulsOf(inhabitant).soul) return;
  const power = powerOf(inhabitant);
  const suits = (strength: number) => strength < power && strength > power / 2;
  const aims = armysoul.rows.filter((row) => {
    const holder = holders.get(row.code);
    if (holder) return now() > holder.since + patience && suits(powerOf(holder.player));
    return townSeats.includes(row) && suits(sideOfMonsters(row.fight).team.battlePower);
  });
  const aim = aims[Math.floor(Math.random() * aims.length)];
  if (!aim) return;
  wake(inhabitant, aim.code);
  act(inhabitant, NetConst.GW_CLIENT_SOUL_PK_BATTLE, {
    nSoulID: aim.code,
    nPlayerID: holders.get(aim.code)?.player.info.PlayerId ?? 0,
    upCardIndexArr: storedLineup(inhabitant, lineupFor(inhabitant, type)),
  });
});
