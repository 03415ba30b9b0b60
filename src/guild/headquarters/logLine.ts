import { escapeMarkup } from "#engine/text/markup.ts";
import type { GuildRecordInfo } from "#schema/Guild_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { MyData } from "#shell/start/MyData.ts";
import { guildRule } from "../guildRules.ts";

/** The texts about what a member has done, by the type of the record. */
const deeds: Readonly<Record<number, (params: readonly string[]) => string>> = {
  1: () => "加入了军团",
  2: () => "退出了军团",
  3: ([isRaised, rank]) =>
    (isRaised === "0" ? "降为了" : "升为了") + (MyData.guildposStr[Number(rank)] ?? ""),
  4([donation = ""]) {
    const [price] = readDropText(guildRule(Number(donation)));
    return `捐献了${price ? price.count + (donation === "1" ? "钻石" : "金条") : ""}`;
  },
  5: ([notice = ""]) => `修改了公告:${escapeMarkup(notice)}`,
  6: () => "发起了弹劾",
  7: () => "弹劾成功",
  8: () => "弹劾失败",
};

/** Makes a text with markup from a record of the guild's log. */
export function logLine({
  type,
  playerName,
  params,
}: Pick<GuildRecordInfo, "type" | "playerName" | "params">) {
  const deed = deeds[type]?.(params);
  return deed ? `[color=#009900]${escapeMarkup(playerName)}[/color]${deed}` : "";
}
