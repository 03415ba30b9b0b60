import { playerLv } from "#assets/tables/playerLv.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { PlayerInfo } from "#schema/Player_proto.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import type { Player } from "#server/core/Player.ts";

/** Where a currency is stored. */
interface Purse {
  amount(player: Player): number;
  /** Adds an amount, or takes a negative one away. */
  change(player: Player, by: number): void;
}

const purses = new Map<number, Purse>();

export const purseOf = (currency: number) => purses.get(currency);

/** Adds a currency that is neither an item nor a field of the player's record, such as the contribution to a guild. */
export function addPurse(currency: MoneyType, purse: Purse): void {
  purses.set(currency, purse);
}

type Spender = (player: Player, count: number) => void;
const spenders = new Map<Purse, Spender[]>();

/** Adds a function that is called when a currency is spent: `onSpent(MoneyType.DIADOM, (player, count) => …)`. */
export function onSpent(currency: MoneyType, hear: Spender): void {
  const purse = purses.get(currency)!;
  spenders.set(purse, [...(spenders.get(purse) ?? []), hear]);
}

export function tellSpent(player: Player, currency: number, count: number): void {
  for (const hear of spenders.get(purses.get(currency)!) ?? []) hear(player, count);
}

type Change = Const_proto.UpdatePlayerAttrType;
const { UpdatePlayerAttrType: Change } = Const_proto;

type Hearer = (player: Player) => void;
const hearers = new Map<Change, Hearer[]>();

/**
 * Adds a function that is called when a value in a player's record changes: `onChange(Change.UPDATE_VIP_LEVEL_UPDATE,
 * award)`.
 */
export function onChange(change: Change, hearer: Hearer): void {
  hearers.set(change, [...(hearers.get(change) ?? []), hearer]);
}

/** Tells the client about a changed value in the player's record. */
export function tell(player: Player, change: Change, value: number | string): void {
  player.push(HP_proto.code.PUSH_PLAYER_ATTR_CHANGE, {
    attrUpdateInfo: [{ attrType: change, value: String(value) }],
  });
  for (const hear of hearers.get(change) ?? []) hear(player);
}

/** Limits a count to what its field in a message can hold. With a higher one the player could not log in again. */
export const fitting = (count: number): number => Math.min(count, 2 ** 31 - 1);

/** A field of the player's record. */
function fieldPurse(field: keyof PlayerInfo, change: Change): Purse {
  const amount = ({ info }: Player) => Number(info[field] ?? 0);
  return {
    amount,
    change(player, by) {
      const info: Record<string, unknown> = player.info;
      const isLong = info[field] instanceof Uint64;
      const sum = amount(player) + by;
      const value = isLong ? sum : fitting(sum);
      info[field] = isLong ? Uint64.Create(value) : value;
      tell(player, change, value);
    },
  };
}

addPurse(MoneyType.GOLD, fieldPurse("Coin", Change.UPDATE_COIN_UPDATE));
addPurse(MoneyType.CARD_EXP, fieldPurse("cardExp", Change.UPDATE_CARD_EXP_UPDATE));
addPurse(MoneyType.XUANSHANGJIFEN, fieldPurse("voyage", Change.UPDATE_OFFER_SCORE_UPDATE));
addPurse(MoneyType.friendvalue, fieldPurse("friendValue", Change.UPDATE_FRIEND_VALUE));
addPurse(MoneyType.BLACK_MARKET_HB, fieldPurse("treasure_integral", Change.UPDATE_TREASURE_INTEGRAL));
addPurse(MoneyType.StarCoin, fieldPurse("expedition_badge", Change.UPDATE_EXPEDITION_BADGE));
addPurse(MoneyType.zhangling, fieldPurse("warBreak_value", Change.UPDATE_WAR_BREAK_VALUE));

const given = fieldPurse("diamond2", Change.UPDATE_DIAMOND2_UPDATE);
const bought = fieldPurse("Gold", Change.UPDATE_DIAMOND_UPDATE);

/** Free gold bars are spent before bought ones. */
const goldBars: Purse = {
  amount: (player) => given.amount(player) + bought.amount(player),
  change(player, by) {
    const fromGiven = Math.max(by, -given.amount(player));
    given.change(player, fromGiven);
    if (fromGiven !== by) bought.change(player, by - fromGiven);
  },
};
addPurse(MoneyType.DIADOM, goldBars);
addPurse(MoneyType.BIND_DIAMON, goldBars);

const experience = fieldPurse("exp", Change.UPDATE_PLAYER_EXP_IPDATE);

/** Experience raises the player's level. The rest counts for the next level. At the highest level, it is lost. */
addPurse(MoneyType.EXP, {
  amount: experience.amount,
  change(player, by) {
    const { info } = player;
    const [first, levels] = [info.level, playerLv.rows];
    let left = experience.amount(player) + by;
    while (info.level < levels.length && left >= levels[info.level - 1]!.exp) {
      left -= levels[info.level - 1]!.exp;
      info.level++;
      goldBars.change(player, levels[info.level - 1]!.zs);
    }
    if (info.level === levels.length) left = 0;
    experience.change(player, left - experience.amount(player));
    if (info.level > first) tell(player, Change.UPDATE_PALYER_LEVEL_UPDATE, info.level);
  },
});
