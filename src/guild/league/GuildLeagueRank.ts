/*
 * Shows the league's ranking and, in a separate row, the place of the player's own guild. The
 * window draws itself empty, asks for the ranking and fills the list once it arrives. The same
 * renderer serves the list and the own row, so it also copes with a guild that is missing from the
 * ranking and has only a name and an emblem.
 */
import type {
  GuildFightRankItem as itemLayout,
  GuildLeagueRank as layout,
} from "#assets/ui/Guild/GuildLeagueRank.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { register } from "#declarations/classes.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type {
  HPGetGuildIntegralRankRet,
  HPGetGuildIntegralRankRet_GuildIntegralRankInfo as RankedGuild,
} from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";

/** A guild in the ranking. The player's own guild may have no place. */
class GuildFightRankItem extends cellOf<typeof itemLayout, Partial<RankedGuild>>() {
  protected override dataChanged(): void {
    const { rankId = 0, name, flag, integral = 0 } = this.data;
    // Places count from 1 and the pages from 0, so place 1 takes `rankPages[0]`. Places beyond the
    // array use "other", and a guild without a place uses "none".
    this.pages.rank = rankId ? (rankPages[rankId - 1] ?? "other") : "none";
    this.rankText.text = String(rankId);
    // Emblem 1 stands in if no flag is known.
    this.flagPic.url = R.getGuildIcon(flag ?? 1);
    this.nameTxt.text = `公会:${name ?? ""}`;
    this.scoreTxt.text = `积分:${integral}`;
  }
}

/** The ranking of the league. */
export class GuildLeagueRank extends windowOf<typeof layout, "ownItem">("Guild/GuildLeagueRank", "DIALOG") {
  ownItem = onChild(GuildFightRankItem);

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = GuildFightRankItem;
  }

  override onLoad(): void {
    this.on(code.GUILD_INTEGRAL_RANK_C, ({ params }: Event<HPGetGuildIntegralRankRet>) =>
      this.list(params.rankInfo),
    );
    // Clears what an earlier visit left in the list while the new ranking is on its way.
    this.list([]);
    GuildService.instance.sendGetGuildJiFenRank();
  }

  private list(guilds: readonly RankedGuild[]): void {
    const { flag, name } = MyData.myUnionInfo ?? {};
    // `toSorted` returns a new array and leaves the one in the message in its order.
    this.rankList.data = guilds.toSorted((a, b) => a.rankId - b.rankId);
    this.pages.empty = guilds.length ? "no" : "yes";
    // The player's guild id is converted because `===` would not match a text with a number. If
    // the guild is not found, the object without `rankId` and `integral` is drawn as no place and
    // 0 points.
    this.ownItem.data = guilds.find(({ guildId }) => guildId === Number(MyData.user.unionID)) ?? {
      flag,
      name,
    };
  }
}
register("GuildLeagueRank", GuildLeagueRank);
