import type { GuildFbRow } from "#assets/tables/guildFb.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { NumDataType } from "#declarations/player.ts";
import type { GuildFbInfo } from "#schema/Guild_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The bosses that the whole guild fights one after the other, five to a chapter. */

export const perChapter = 5;
export const allBosses = (): readonly GuildFbRow[] => JsonTableMgr.getList(ConfigType.guildFb) ?? [];
export const bossNumbered = (id: number): GuildFbRow => JsonTableMgr.getByKey(ConfigType.guildFb, id)!;

export const presentFight = (): GuildFbInfo | undefined => MyData.myUnionFBInfo;

export function isDead(boss: number): boolean {
  const present = presentFight();
  return present !== undefined && (boss < present.fbId || (boss === present.fbId && Number(present.hp) <= 0));
}

// Attempts

const [freeRight, paidRight, priceRow] = [111, 112, 534];

/** The player's attacks of today: how many are left, and what the next one costs. */
export function attempts() {
  const rights: Record<number, number> = MyData.user.json.privilegeData ?? {};
  const [free, paid] = [rights[freeRight] ?? 0, rights[paidRight] ?? 0];
  const [used, bought] = [NumDataType.GUILD_FB, NumDataType.GUILD_FB_BUY].map((type) =>
    MyData.getNumCount(type),
  );
  const all = used! + bought!;
  return {
    isFree: all < free,
    isOver: all >= free + paid,
    freeLeft: free - used!,
    paidLeft: paid - bought!,
    hasFree: free > used!,
    price: priceOf(all - free),
  };
}

/** The last price holds for all that follow. */
function priceOf(index: number): number {
  const prices = readDropText(JsonTableMgr.getByKey(ConfigType.vipRight, priceRow)?.price);
  return (prices[Math.max(0, index)] ?? prices.at(-1))?.count ?? 0;
}

// Rewards

export interface Band {
  first: number;
  last: number;
  items: ShowItem[];
}

export const bandsOf = ({ rankAward }: GuildFbRow): Band[] =>
  rankAward.split(";").map((text) => {
    const [places, goods] = text.split("|") as [string, string];
    const [first, last] = places.split(",").map(Number) as [number, number];
    return { first, last, items: readDropText(goods) };
  });

export const bandFor = (boss: GuildFbRow, place: number): Band | undefined =>
  bandsOf(boss).findLast(({ first, last }) => first <= place && place <= last);
