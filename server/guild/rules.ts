import { guildBase } from "#assets/tables/guildBase.ts";

const values = new Map(guildBase.rows.map(({ id, value }) => [id, value]));

/** A constant from the guild's table. */
export const ruleText = (id: number): string => values.get(id)!;
export const rule = (id: number): number => Number(ruleText(id));
