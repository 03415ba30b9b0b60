/*
 * Shows the guild ranking on one tab and a table of rewards on the other. Opening the page selects
 * the ranking and requests it; the reply fills the separate row of the player's own guild and then
 * the list, where rows for places still free follow the ranked guilds. The cells of both lists
 * turn a place into a medal page and a drop into a list of items. A flag keeps a second request
 * from starting while one is running.
 */
import { rankPages } from "#assets/ui/common/ranks.ts";
import type {
  GuildWarRankItem as itemLayout,
  GuildWarRankPage as layout,
  GuildWarRewardItem as rewardLayout,
} from "#assets/ui/GuildWar/results.ts";
import { register } from "#declarations/classes.ts";
import { RankType } from "#declarations/social.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { RankServices } from "#rankings/RankServices.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { GuildWarConfig } from "./GuildWarConfig.ts";
import { GuildWarData } from "./GuildWarData.ts";
import { GuildWarServices, type WarRanking } from "./GuildWarServices.ts";

type Reward = TableRow<"legionWarHeadRanking">;

interface RankedGuild {
  m_strNickname: string;
  m_nLevel: number;
  /** The number of the guild's flag. */
  m_nHead: number;
  m_nScore: number;
  /** The place of the guild, or 0. Only set for the player's own guild. */
  my_rank?: number;
}

/** A guild with the reward for its place, or some free places with the same reward. */
interface Place {
  rank?: RankedGuild;
  /** The first of the places, or 0 for a guild without a place. */
  place: number;
  reward: Reward;
}

/**
 * Places 1 to 3 use the pages at indexes 0 to 2 of `rankPages`, and index 3 serves all later
 * places. Place 7 gives min(6, 3) = 3.
 */
const medals = 3;
const green = "#00DC46";

/**
 * Places 4 to 10 give "4-10", and a range from 5 to 5 gives "5".
 */
const rangeOf = ({ rankMin, rankMax }: { rankMin: number; rankMax: number }) =>
  rankMin === rankMax ? String(rankMin) : `${rankMin}-${rankMax}`;

class GuildWarRankItem extends cellOf<typeof itemLayout, Place | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, place, reward } = this.data;
    // Compared with undefined because the own guild's `my_rank` may be 0. A plain truth test would
    // send a guild without a place to the lookup below with index -1.
    const isOwn = rank?.my_rank !== undefined;
    this.pages.rankVal = rank ? "guild" : "empty";
    this.pages.rank = isOwn ? "other" : rankPages[Math.min(place - 1, medals)]!;
    // Place 0 is shown as "-". A free row starts at its own `place`, which can lie after the
    // reward's `rankMin`.
    this.rankText.text = rank ? String(place || "-") : rangeOf({ rankMin: place, rankMax: reward.rankMax });
    if (rank) this.showGuild(rank);
    this.rewardList.data = ItemMgr.getItemDataListByDrop(reward.drop);
  }

  private showGuild({ m_strNickname, m_nLevel, m_nHead, m_nScore }: RankedGuild): void {
    this.pages.score = m_nScore ? "some" : "none";
    this.flag.url = R.getGuildIcon(m_nHead);
    this.guildTxt.text = lang(4153, m_strNickname, m_nLevel);
    // `getGuildWarRank` sets `showType` before it hands over the ranking, so the label fits the
    // scores being drawn.
    const label = RankServices.getRankNameType(RankServices.showType);
    this.scoreTxt.text = `${lang(20075, escapeMarkup(label), green)}${m_nScore}[/color]`;
  }
}

class GuildWarRewardItem extends cellOf<typeof rewardLayout, TableRow<"legionWarDayRanking"> | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { mainPlace, drop } = this.data;
    this.pages.rank = rankPages[Math.min(mainPlace - 1, medals)]!;
    this.rankText.text = rangeOf(this.data);
    this.rewardList.data = ItemMgr.getItemDataListByDrop(drop);
  }
}

/** The free places after the last guild, grouped by reward. */
const freePlaces = (rewards: readonly Reward[], taken: number): Place[] =>
  rewards
    .filter(({ rankMax }) => rankMax > taken)
    .map((reward) => ({ reward, place: Math.max(reward.rankMin, taken + 1) }));

/** The ranking of the guilds by points, with the rewards for the places. */
export class GuildWarRankPage extends renderOf<typeof layout, "own">() {
  own = onChild(GuildWarRankItem);
  /**
   * True from the request until the reply or the refusal. Switching tabs quickly therefore sends
   * one request, not several.
   */
  private isAsking = false;

  protected override createChildren(): void {
    this.rankList.itemRenderer = GuildWarRankItem;
    this.rewardList.itemRenderer = GuildWarRewardItem;
    this.ui.getController("page").on("changed", this.onTab, this);
  }

  override onShow(): void {
    // The request below doesn't depend on the tab's "changed" event. If that event fires too,
    // `isAsking` drops the second call.
    this.pages.page = "total";
    this.ask();
  }

  private onTab(): void {
    if (this.pages.page === "total") this.ask();
    else this.rewardList.data = GuildWarConfig.getRankList(1);
  }

  private ask(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    const free = () => (this.isAsking = false);
    // Frees the page for the next request first, then draws only if the page is still on the
    // stage, since the reply can arrive after it was left.
    const show = (ranking: WarRanking) => (free(), this.ui.stage && this.showRanking(ranking));
    GuildWarServices.ins.getGuildWarRank(RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL, show, this, free);
  }

  private showRanking({ m_vecRank, m_nMyScore, m_nMyRank }: WarRanking): void {
    const { level = 0, flag = 1 } = MyData.myUnionInfo ?? {};
    this.own.data = {
      rank: {
        m_strNickname: MyData.user.unionName,
        m_nLevel: level,
        m_nHead: flag,
        m_nScore: m_nMyScore,
        my_rank: m_nMyRank,
      },
      place: m_nMyRank,
      reward: GuildWarData.getRankReward(m_nMyRank),
    };
    // The place comes from the position in the reply, so the server has to send the guilds in
    // ranking order.
    const guilds = m_vecRank.map((rank, index): Place => {
      return { rank, place: index + 1, reward: GuildWarData.getRankReward(index + 1) };
    });
    const rewards = GuildWarConfig.getRankList() as readonly Reward[];
    // With 5 guilds, a reward for places 4 to 10 also gets a free row from max(4, 6) = 6, shown as
    // "6-10". Rewards that end at place 5 or earlier get none.
    this.rankList.data = [...guilds, ...freePlaces(rewards, guilds.length)];
  }
}

register("GuildWarRankPage", GuildWarRankPage);
