/*
 * Checks the texts players choose for a guild. Each check returns the text unchanged or refuses
 * the request, so a caller can store the result directly.
 */
import { unfitName } from "#bridge/start/nameRule.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import { constant } from "#server/services/constants.ts";
import { everyGuild } from "./guilds.ts";

const longestName = constant(Enumcommon.ID_5101);
const longestNotice = 36;

/** Refuses a name that is already in use or against the rules. */
export function checkGuildName(name: string): string {
  if (!name || name.length > longestName || unfitName.test(name)) refuse(ReturnCode.failed);
  // The comparison is exact, and a guild's own present name also counts as taken.
  if (everyGuild().some((guild) => guild.name === name)) refuse(ReturnCode.guildNameTaken);
  return name;
}

export const checkNotice = (text: string): string =>
  text.length > longestNotice ? refuse(ReturnCode.failed) : text;
