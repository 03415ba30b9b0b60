import { guildBase } from "#assets/tables/guildBase.ts";

const values = new Map(guildBase.rows.map(({ id, value }) => [id, value]));

/** A constant of the guild, as its table has it. */
export const ruleText = (id: number): string => values.get(id)!;
export const rule = (id: number): number => Number(ruleText(id));
