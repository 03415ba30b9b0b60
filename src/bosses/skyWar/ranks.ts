/*
 * Shows the damage of players and guilds, once in a window with a page for each and once in the
 * settlement between two bosses. Both places use askForPlayers and askForGuilds, whose answers end
 * with a line about the player; apart splits it off, and the others fill the cells. The answers
 * come later, so each callback first checks that its page or window is still on the stage. The
 * window for the rewards of a boss needs no request, because it reads a config table.
 */
import type {
  SkyBossRewardItem as rewardLayout,
  SkySettlementItem as lineLayout,
  SkyWarBossRewardView as rewardsLayout,
  SkyWarRankGuildListItem as guildLayout,
  SkyWarRankGuildPage as guildsLayout,
  SkyWarRankPlayerItem as playerLayout,
  SkyWarRankPlayerPage as playersLayout,
  SkyWarRankView as layout,
  SkyWarSettlementView as settlementLayout,
  SkyWarStarView as starLayout,
} from "#assets/ui/SkyWar/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { overLength, parseServerID } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { askForGuilds, askForPlayers, type GuildLine, type PlayerLine } from "./requests.ts";

/** The rankings by damage to the bosses of the sky war, and their rewards. */

const medals = ["other", "first", "second", "third"] as const;
/**
 * Used for places and for bounds of damage, so both are shortened in the same way.
 */
const short = (value: number) => overLength(value).toLowerCase();

/** Separates the last line, which is about the player. */
function apart<Line>(lines: readonly Line[]): [others: Line[], own: Line | undefined] {
  // Four lines give three others and the own one. An empty answer gives no others and undefined,
  // so callers must allow for a missing own line.
  return [lines.slice(0, -1), lines.at(-1)];
}

/**
 * One of the first three places. It has a reward even if nobody holds it, so only the player is
 * optional.
 */
interface Place {
  data?: PlayerLine;
  drop: number;
}

class SkyWarRankPlayerItem extends cellOf<typeof playerLayout, Place, "uiDB" | "item">() {
  uiDB = onChild(HeroGraphRender);
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { data: player, drop } = this.data;
    // Set before the check for a player, so that an empty place still shows its reward.
    this.item.data = ItemMgr.getItemDataListByDrop(drop)[0]!;
    this.pages.isEmpty = player ? "no" : "yes";
    if (!player) return;
    this.lblName.setVar("server", parseServerID(player.sid)).setVar("name", player.nickname);
    this.lblScore.setVar("value", overLength(player.score));
    this.uiDB.load(R.getDBUrlByModelId(player.appearance));
    this.uiDB.setScale(0.7);
  }
}

class SkyWarRankPlayerPage extends renderOf<typeof playersLayout, "rank1" | "rank2" | "rank3">() {
  rank1 = onChild(SkyWarRankPlayerItem);
  rank2 = onChild(SkyWarRankPlayerItem);
  rank3 = onChild(SkyWarRankPlayerItem);

  override onShow(): void {
    this.lblDesc.text = lang(27021);
    // Shows the rewards with empty places until the answer comes, and takes away the players of an
    // earlier visit.
    this.showPlaces([]);
    askForPlayers((lines) => {
      if (!this.ui.stage) return;
      const [others, own] = apart(lines);
      this.showPlaces(others);
      this.lblSelfScore.setVar("value", overLength(own?.score ?? 0));
    });
  }

  private showPlaces(players: readonly PlayerLine[]): void {
    const drops: readonly number[] = CommonConfig.getData(Enumcommon.ID_190106);
    // Players after the third have no cell here. With only two players, players[2] is undefined
    // and the third cell shows an empty place. The drops have to be in the order of the places.
    for (const [place, cell] of [this.rank1, this.rank2, this.rank3].entries())
      cell.data = { data: players[place], drop: drops[place]! };
  }
}

class SkyWarRankGuildListItem extends cellOf<typeof guildLayout, GuildLine>() {
  protected override dataChanged(): void {
    // A missing rank follows from the place in the list: index 0 gives 1. A rank of 0 stays 0,
    // because the default replaces only undefined.
    const { rank = this.index + 1, unionName, unionLevel, unionFlag, score } = this.data;
    // Ranks 1 to 3 get their own page. Rank 0 finds "other" in the list; rank 4 finds nothing, and
    // "11-20" becomes NaN, so these two use the fallback.
    this.pages.c1 = medals[Number(rank)] ?? "other";
    // A range is split so that each bound can be shortened as a number: "11-20" gives "11" and
    // "20", which are joined again. A plain 7 gives one bound and no dash.
    const bounds = String(rank).split("-");
    // The player's own guild may have no place yet.
    this.rankText.text = rank ? bounds.map((bound) => short(Number(bound))).join("-") : "--";
    this.nameText.setVar("name", unionName).setVar("lv", unionLevel);
    this.scoreText.setVar("value", overLength(score));
    this.icon.url = R.getGuildIcon(unionFlag);
  }
}

class SkyWarRankGuildPage extends renderOf<typeof guildsLayout, "selfRank">() {
  selfRank = onChild(SkyWarRankGuildListItem);

  protected override createChildren(): void {
    this.listRank.itemRenderer = SkyWarRankGuildListItem;
  }

  override onShow(): void {
    // Hidden until the answer shows whether there is a guild, so the line of an earlier visit does
    // not appear.
    this.selfRank.ui.visible = false;
    askForGuilds((lines) => {
      if (!this.ui.stage) return;
      const [others, own] = apart(lines);
      this.listRank.data = others;
      this.pages.empty = others.length ? "no" : "yes";
      // The last line may exist without a guild name. Then its cell still gets the data but stays
      // hidden.
      this.selfRank.ui.visible = Boolean(own?.unionName);
      if (own) this.selfRank.data = own;
    });
  }
}

export class SkyWarRankView extends windowOf<typeof layout, "page">("SkyWar/SkyWarRankView", "DIALOG") {
  page = onChild(GPageList);

  override onInit(): void {
    super.onInit();
    this.page.itemRenderers = [SkyWarRankPlayerPage, SkyWarRankGuildPage];
    // Renderers, layouts and tab titles belong together by index: 0 for players, 1 for guilds. A
    // further page needs an entry in all three lists.
    this.page.itemURLs = ["ui://SkyWar/SkyWarRankPlayerPage", "ui://SkyWar/SkyWarRankGuildPage"];
    this.tab.itemRenderer = GListLabelRender;
    this.tab.data = [{ title: "勇士" }, { title: "军团" }];
    this.tab.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.page.switchPage(data.index), this);
  }

  override onLoad(): void {
    // In this class only itemTap links the tab to the page, so both are set to start with the
    // players.
    this.tab.selectedIndex = 0;
    this.page.switchPage(0);
  }

  override onHide(): void {
    this.page.clear();
  }
}
register("SkyWarRankView", SkyWarRankView);

/**
 * The common form of players and guilds, which lets one cell class serve both lists of the
 * settlement.
 */
interface Line {
  name: string;
  score: number;
}

class SkySettlementItem extends cellOf<typeof lineLayout, Line>() {
  protected override dataChanged(): void {
    const { name, score } = this.data;
    // The index starts at 0, while place 0 of medals is "other", hence the + 1: index 0 gives
    // "first", and index 3 finds nothing and gives "other".
    this.pages.cIndex = medals[this.index + 1] ?? "other";
    this.placeTxt.text = String(this.index + 1);
    this.lblName.text = name;
    this.lblScore.setVar("value", overLength(score));
  }
}

/** Shown between two bosses. */
export class SkyWarSettlementView extends windowOf<typeof settlementLayout>(
  "SkyWar/SkyWarSettlementView",
  "DIALOG",
) {
  private countdown = 0;

  override onInit(): void {
    super.onInit();
    this.listPlayer.itemRenderer = this.listGuild.itemRenderer = SkySettlementItem;
  }

  override onLoad(): void {
    // Gets the time left. The label stops at 0 even if the value is negative, and the window then
    // closes itself.
    const count = (left: number) => {
      this.lblCountdown.setVar("value", Math.max(0, left));
      if (left <= 0) this.close();
    };
    this.countdown = TimerManager.ins().setCountdown(this.data.fsmLeftTime, count, this);
    // Removes the lines of an earlier settlement, since the two answers come on their own and in
    // no fixed order.
    this.listPlayer.data = this.listGuild.data = [];
    askForPlayers((lines) => {
      if (!this.stage) return;
      const [others, own] = apart(lines);
      this.listPlayer.data = others.map(({ nickname: name, score }): Line => ({ name, score }));
      this.lblSelfScore.setVar("value", overLength(own?.score ?? 0));
    });
    askForGuilds((lines) => {
      if (!this.stage) return;
      const [others, own] = apart(lines);
      this.listGuild.data = others.map(({ unionName: name, score }): Line => ({ name, score }));
      // A missing own line, a missing rank and a rank of 0 all leave the text empty.
      this.lblSelfGuild.text = own?.rank ? lang(27020, own.rank) : "";
    });
  }

  override onHide(): void {
    // The window can close before the time is up, and count must not run for it afterwards.
    TimerManager.ins().clearCountdown(this.countdown);
  }
}
register("SkyWarSettlementView", SkyWarSettlementView);

type Tier = readonly [bounds: readonly number[], drops: readonly number[]];

class SkyBossRewardItem extends cellOf<typeof rewardLayout, Tier>() {
  protected override createChildren(): void {
    this.listItem.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const [bounds, drops] = this.data;
    // Two bounds read as a range, while a single one has no dash.
    this.title.text = bounds.map(short).join("-");
    // One drop can give several items, so the lists of all drops are joined into one.
    this.listItem.data = drops.flatMap((drop) => ItemMgr.getItemDataListByDrop(drop));
  }
}

/** Lists the rewards for damage to the boss. */
export class SkyWarBossRewardView extends windowOf<typeof rewardsLayout>(
  "SkyWar/SkyWarBossRewardView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = SkyBossRewardItem;
  }

  override onLoad(): void {
    // A boss without a row in the table gives an empty list.
    const row = JsonTableMgr.getByKey(ConfigType.skyWar, this.data.bossID);
    this.list.data = Object.values(row?.scoreAndDrop ?? {});
  }
}
register("SkyWarBossRewardView", SkyWarBossRewardView);

/** This window has no content yet. */
export class SkyWarStarView extends windowOf<typeof starLayout>("SkyWar/SkyWarStarView", "DIALOG") {}
register("SkyWarStarView", SkyWarStarView);
