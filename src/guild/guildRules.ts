import { readDropText } from "#services/lookups/dropTexts.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** A constant from the guild's table: a number, or items. */
export const guildRule = (id: number): string => JsonTableMgr.getByKey(ConfigType.guildBase, id)?.value ?? "";

/** The amount of a constant that is a price. */
export const priceIn = (id: number): number => readDropText(guildRule(id))[0]?.count ?? 0;
