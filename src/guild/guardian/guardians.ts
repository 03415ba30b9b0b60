import type { GuildGuardianRow } from "#assets/tables/GuildGuardskills.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { GuildInfo_GuildAttrUpInfo as Entry } from "#schema/Guild_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { type ShowItem, readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { guildRule } from "../guildRules.ts";

/** A guardian of the guild. Members raise it with gifts. */
export type Guardian = Entry;

export const rowOf = ({ id }: { id: number | string }): GuildGuardianRow =>
  JsonTableMgr.getByKey(ConfigType.GuildGuardskills, id)!;

export const isLast = ({ nextid }: GuildGuardianRow) => nextid === "0";

/** Whether the guild has the level and the activity needed for the guardian's next level. */
export function needsMet({ condition1, condition2 }: GuildGuardianRow): [level: boolean, activity: boolean] {
  const { level = 0, active = 0 } = MyData.myUnionInfo ?? {};
  return [level >= Number(condition1), active >= Number(condition2)];
}

/** One of the three kinds of gifts. */
export interface Gift {
  kind: number;
  cost: ShowItem;
  coins: number;
  exp: number;
  /** How many can still be given today. Infinity if there is no limit. */
  left: number;
  isLimited: boolean;
}

const part = (rule: number, kind: number, separator = ";") => guildRule(rule).split(separator)[kind] ?? "";

export function giftOf(kind: number): Gift {
  const given: readonly { type: number; num: number }[] = MyData.NewGuildPlayerInfo.guildArrtUpNums ?? [];
  const limit = Number(part(47, kind, ","));
  const done = given.find(({ type }) => type === kind)?.num ?? 0;
  return {
    kind,
    cost: readDropText(part(42, kind))[0]!,
    coins: readDropText(part(43, kind))[0]!.count,
    exp: Number(part(44, kind)),
    left: limit > 0 ? limit - done : Infinity,
    isLimited: limit > 0,
  };
}

const [daily, , power] = [0, 1, 2];

/** Whether the player has a gift at hand: the daily one, or the items for the one that costs items. */
export function hasGift(): boolean {
  const { cost } = giftOf(power);
  return giftOf(daily).left > 0 || BagService.instance.getItemCount(cost.itemID) >= cost.count;
}

export const canRise = (guardian: Guardian): boolean => {
  const row = rowOf(guardian);
  return !isLast(row) && needsMet(row).every(Boolean);
};
