import { godWeaponCore } from "#assets/tables/godWeaponCore.ts";
import { ShowItemType } from "#declarations/items.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { Bonuses } from "#services/attributes/bonuses.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { take } from "#server/services/goods.ts";
import { changeWeaponState } from "./weaponState.ts";

type Price = (typeof godWeaponCore.rows)[number]["cost1"];

const cores = [1, 2, 3];
/** The kinds of the request that moves cores to the next stage. */
const [allThree, beta] = [1, 2];

/** The levels of each player's cores by type, and that of the beta core. */
export const coresOf = perPlayer(() => ({
  alpha: { second: { 1: 0, 2: 0, 3: 0 } as Record<number, number> },
  beta: { level: 0 },
}));

const rowsOf = (player: Player) =>
  cores.map((core) => godWeaponCore.rows[coresOf(player).alpha.second[core]!]!);

const pay = (player: Player, price: Price) =>
  take(
    player,
    price.map(([, itemID, count]) => ({ type: ShowItemType.ItemType_2, itemID, count })),
  );

answer(NetConst.GW_CLIENT_GODWEAPON_CORE_UP, (player, { m_nSecCoreId: core }) => {
  const { second } = coresOf(player).alpha;
  const row = godWeaponCore.rows[second[core] ?? -1];
  if (!row || row.breakSign) refuse(ReturnCode.failed);
  pay(player, row.cost1);
  second[core]!++;
  changeWeaponState(player, { weaponCore: coresOf(player) });
});

answer(NetConst.Gw_CLIENT_GODWEAPON_CORE_BREAK, (player, { m_nCoreType }) => {
  if (m_nCoreType === allThree) breakCores(player);
  else if (m_nCoreType === beta) raiseBeta(player);
  else refuse(ReturnCode.failed);
  changeWeaponState(player, { weaponCore: coresOf(player) });
});

/** All three cores move to the next stage together, for a single price. */
function breakCores(player: Player): void {
  const rows = rowsOf(player);
  if (!rows.every(({ breakSign, cost1 }) => breakSign && cost1.length)) refuse(ReturnCode.failed);
  pay(player, rows[0]!.cost1);
  for (const core of cores) coresOf(player).alpha.second[core]!++;
}

function raiseBeta(player: Player): void {
  const { beta } = coresOf(player);
  const price = godWeaponCore.rows.find(({ order, breakSign }) => order === beta.level && breakSign)!.cost2;
  if (!price.length || rowsOf(player).some(({ order }) => order <= beta.level)) refuse(ReturnCode.failed);
  pay(player, price);
  beta.level++;
}

/**
 * Converts the attributes of cores for fights. The table has rates in hundredths of a percent, fights need
 * thousandths.
 */
const inFights: Readonly<Record<number, readonly number[]>> = {
  1: [201],
  2: [202],
  3: [203],
  4: [204],
  15: [217],
  16: [218],
  17: [221, 222],
};
const firstRate = 15;

const bonusesOf = (attributes: Readonly<Record<number, number>>): Bonuses =>
  Object.entries(attributes).flatMap(([id, value]) => {
    const isRate = Number(id) >= firstRate;
    const strength = isRate ? { attrAbs: 2, attrValue: value / 10 } : { attrAbs: 1, attrValue: value };
    return inFights[Number(id)]!.map((attrType) => ({ attrType, ...strength }));
  });

/** The attributes that the cores add to all heroes beside a super weapon. */
export function coreBonuses(player: Player): Bonuses {
  const stage = godWeaponCore.rows.find(({ order }) => order === coresOf(player).beta.level)!;
  const given = rowsOf(player).map(({ level, attr1 }, index) => (level ? attr1[index + 1]! : {}));
  return [...given, stage.attr2].flatMap(bonusesOf);
}
