import type { GuildCard as layout } from "#assets/ui/Guild/guilds.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";

/** The player's guild with its emblem and its progress to the next level. */
export class GuildCard extends renderOf<typeof layout>() {
  protected override commitProperties(): void {
    if (!MyData.myUnionInfo) return;
    const { flag, name, level, memberNum, memberMax, active, exp } = MyData.myUnionInfo;
    this.iconTypeLoader.url = R.getGuildIcon(flag);
    this.guild_name.text = name;
    this.lv.text = `Lv.${level}`;
    this.guild_people.text = `${memberNum}/${memberMax}`;
    this.guild_hy.text = String(active);
    const row = JsonTableMgr.getByKey(ConfigType.guildLv, level);
    if (row?.nextId) Object.assign(this.progressBar, { max: row.exp, value: exp });
    else fill(this.progressBar, "已满级");
  }
}

/** Shows the bar as full, with a text instead of the numbers. */
export function fill(bar: { max: number; value: number; title: string }, title: string): void {
  Object.assign(bar, { max: 100, value: 100, title });
}
