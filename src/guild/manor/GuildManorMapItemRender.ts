/*
 * Draws a territory on the map from the server's data and its configuration row. The row decides
 * whether the place counts as known, and isContested and isCrowded turn it into the pages of the
 * cell. The cell needs new data to be drawn again.
 */
import type { GuildManorMapItemRender as layout } from "#assets/ui/Guild/GuildManorView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { MineFightInfo } from "#schema/MineFight_proto.ts";
import { SkyWarService } from "./SkyWarService.ts";
import { isContested, isCrowded } from "./territories.ts";

/** A territory on the map. */
export class GuildManorMapItemRender extends cellOf<typeof layout, MineFightInfo | undefined>() {
  protected override dataChanged(): void {
    const { pages, data } = this;
    // Undefined both for a place without data and for an id without configuration. Either way the
    // icon is hidden and the rest is left as it was.
    const row = data && SkyWarService.instance.getConfig(data.id);
    pages.known = row ? "yes" : "no";
    this.icon.visible = Boolean(row);
    if (!row) return;
    const { belongGuildName, monopolizeGuildName, playerSize, id } = data;
    pages.type = isContested(row) ? "contested" : "quiet";
    pages.size = isCrowded(row, playerSize) ? "crowded" : "free";
    pages.joined = SkyWarService.instance.userData?.ingMineId === id ? "yes" : "no";
    this.picture.url = `GuildManor/territory${id}`;
    this.icon.url = `${row.icon}_png`;
    this.nameTxt.text = row.name;
    // Prefers the guild with the monopoly, then the occupier. Empty names fall through to "无".
    this.holderTxt.text = `归属：${monopolizeGuildName || belongGuildName || "无"}`;
    this.countTxt.text = `人数：${playerSize}`;
  }
}
