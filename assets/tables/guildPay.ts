import { table } from "#declarations/tables.ts";
import { guildLv } from "./guildLv.ts";
import { guildMemberActive } from "./guildMemberActive.ts";

/** The daily pay of a member. It depends on the guild's level and on the member's activity level. */
export interface GuildPayRow {
  /** 1000 times the guild's level, plus the activity level. */
  id: number;
  award: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildPay: GuildPayRow;
  }
}

const wage = (guild: number, activity: number) => (activity ? 85 + 10 * guild + 5 * activity : 20);

export const guildPay = table(
  "guildPay",
  ["id"],
  guildLv.rows.flatMap(({ id: guild }) =>
    guildMemberActive.rows.map(({ lv }) => ({
      id: 1000 * guild + lv,
      award: `10000_1001_${wage(guild, lv)}`,
    })),
  ),
);
