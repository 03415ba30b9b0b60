/*
 * Builds one line of coloured markup from an attack record. The type decides the wording and the
 * colours: blue marks the player's side and orange the rival's, whoever attacked. Names from the
 * record are escaped before they are placed between the colour tags.
 */
import { escapeMarkup } from "#engine/text/markup.ts";
import type { HPGetGuildFightRecordRet_GuildFightRecordInfo as MatchRecord } from "#schema/Guild_proto.ts";

export type { MatchRecord };

/** The guild that attacked. */
export enum Attacker {
  own = 1,
  rival,
}

const blue = "#3333ff";
const orange = "#ff6633";
const green = "#009900";
const purple = "#9900cc";
const colored = (color: string, text: string) => `[color=${color}]${text}[/color]`;

/** Makes a text with markup about an attack. The text for the attacker is different. */
export function recordLine(record: MatchRecord, isToAttacker: boolean): string {
  const { type, attackName, defName, winStar, winIntegral, guildName, guildStar, isWin } = record;
  const isOwn = type === Attacker.own;
  // A type other than 1 or 2 gives an empty text.
  if (!isOwn && type !== Attacker.rival) return "";
  const [attacker, defender] = isOwn ? [blue, orange] : [orange, blue];
  const name = isOwn && isToAttacker ? "我" : escapeMarkup(attackName);
  // Stars are named from 1 to 3: 2 gives "(★★)和" with the stars in purple. With 0 or a number
  // above 3 the line goes straight on to the points.
  const stars = winStar >= 1 && winStar <= 3 ? `(${colored(purple, "★".repeat(winStar))})和` : "";
  return [
    isOwn ? "" : "敌方军团成员",
    `${colored(attacker, name)}挑战${colored(defender, escapeMarkup(defName))}`,
    isWin === 1 ? "据点成功，获得" : "据点失败，获得",
    `${stars}${colored(green, `积分${winIntegral}点`)}`,
    `，${isOwn ? "己方" : "敌方"}军团${colored(isOwn ? green : orange, escapeMarkup(guildName))}`,
    `当前星数为${colored(purple, `★${guildStar}`)}`,
  ].join("");
}
