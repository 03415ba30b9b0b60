/*
 * Answers which guild bosses are beaten, what attacks the player has left and what a place in the
 * ranking earns. It keeps no state of its own: the functions read the tables and MyData at each
 * call, so callers must ask again after news from the server.
 */
import type { GuildFbRow } from "#assets/tables/guildFb.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { guildBossAttack } from "#declarations/dailyDeeds.ts";
import type { GuildFbInfo } from "#schema/Guild_proto.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The bosses that the whole guild fights one after the other. A chapter has five of them. */

export const perChapter = 5;
export const allBosses = (): readonly GuildFbRow[] => JsonTableMgr.getList(ConfigType.guildFb) ?? [];
export const bossNumbered = (id: number): GuildFbRow => JsonTableMgr.getByKey(ConfigType.guildFb, id)!;

export const presentFight = (): GuildFbInfo | undefined => MyData.myUnionFBInfo;

export function isDead(boss: number): boolean {
  const present = presentFight();
  // Health matters for the present boss alone. Until the fight is known, no boss counts as dead.
  return present !== undefined && (boss < present.fbId || (boss === present.fbId && Number(present.hp) <= 0));
}

/** How many attacks the player has left today, and their price. */
export const attempts = () => attemptsOf(guildBossAttack);

// Rewards

export interface Band {
  first: number;
  last: number;
  items: ShowItem[];
}

export const bandsOf = ({ rankAward }: GuildFbRow): Band[] =>
  rankAward.split(";").map((text) => {
    // A text like "1,1|A;2,5|B" gives two bands: A for place 1, and B for places 2 to 5.
    const [places, goods] = text.split("|") as [string, string];
    const [first, last] = places.split(",").map(Number) as [number, number];
    return { first, last, items: readDropText(goods) };
  });

/**
 * Both ends belong to a band. If bands overlap, the later one in the text wins.
 */
export const bandFor = (boss: GuildFbRow, place: number): Band | undefined =>
  bandsOf(boss).findLast(({ first, last }) => first <= place && place <= last);
