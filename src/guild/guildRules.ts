import { readDropText } from "#services/lookups/dropTexts.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** A constant of the guild as its table has it: a number, or goods. */
export const guildRule = (id: number): string => JsonTableMgr.getByKey(ConfigType.guildBase, id)?.value ?? "";

/** The amount of a price among them. */
export const priceIn = (id: number): number => readDropText(guildRule(id))[0]?.count ?? 0;
