/*
 * Shows one ranking of a race in a dialog, with the holders of the places in one list and the
 * rewards in another. `setWinData` has to choose the board before `onLoad` reads it. `onLoad`
 * clears the old contents and starts the request. Players and guilds come from different requests,
 * but are brought into the same form of holder before `updateView` fills the rows.
 */
import type { ChallengeRankView as layout } from "#assets/ui/ActivityTimeView/rankRaces.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { net } from "#net/net.ts";
import type { GuildInfo } from "#schema/Guild_proto.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ChallengeAwardRankItem, ChallengeRankItem, type Place } from "./cells.ts";
import { activityOf, type Board, boardsOf, guilds, Race } from "./races.ts";

/** At least this many places are shown. */
const places = 20;

/** The players on consecutive places. After a gap comes only the player's own row. */
function inOrder(ranked: readonly RankItemInfo[]): RankItemInfo[] {
  // An empty ranking stays empty. Otherwise the first row is kept whatever its rank, so the loop
  // has a last row to compare with.
  const kept = ranked.slice(0, 1);
  // The rows must come in ascending order. Of the ranks 1, 2, 3 and 57, the last is dropped,
  // because 57 is not 3 + 1; as the fourth entry it would otherwise appear on place 4.
  for (const row of ranked.slice(1)) if (row.Rank === kept.at(-1)!.Rank + 1) kept.push(row);
  return kept;
}

const ofPlayer = ({ Name, FightValue, Level, head, picframe, PlayerId }: RankItemInfo): Place["holder"] => ({
  name: Name,
  value: FightValue,
  level: Level,
  head: head!,
  frame: picframe!,
  player: PlayerId,
});
/**
 * Guilds have no frame and no player, and their flag takes the place of the head.
 */
const ofGuild = ({ name, totalCombat, level, flag }: GuildInfo): Place["holder"] => ({
  name,
  value: Number(totalCombat),
  level,
  head: flag,
});

/** One ranking of a race. It is opened with its place on the page and with the race. */
export class ChallengeRankView extends windowOf<typeof layout>(
  "ActivityTimeView/ChallengeRankView",
  "DIALOG",
  { packages: ["RankView"] },
) {
  private race = Race.growth;
  private board!: Board;

  override setWinData(index: number, race = Race.growth): void {
    this.race = race;
    // The index must be a valid position in the list of this race, since `onLoad` reads the board
    // without a check.
    this.board = boardsOf(race)[index]!;
  }

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = ChallengeRankItem;
    this.rankList2.itemRenderer = ChallengeAwardRankItem;
  }

  override onLoad(): void {
    const { name, awardBaseType } = this.board;
    this.frame.title.text = name;
    const bands = JsonTableMgr.getList(ConfigType.awardBase) ?? [];
    this.rankList2.data = bands.filter(({ type }) => type === awardBaseType);
    this.rankList.data = [];
    // While the answer is awaited, the list page is shown, so that the notice for an empty ranking
    // does not appear too early.
    this.pages.c2 = "list";
    this.myRankText.text = this.noText.text = "";
    this.on(GameEvent.NON_RECHARGE_CLOSE, () => this.close());
    this.showTime();
    // Comes last, because the lines above would wipe out an answer that arrived at once.
    this.fetch();
  }

  private showTime(): void {
    const end = MyData.limitActivity[activityOf(this.race)]?.LeftTime ?? 0;
    // A negative end means that there is none. A missing entry counts as 0, so the text stays
    // blank, as it does after the end.
    const left = end - MyData.serverTime;
    this.lasttime.text = end < 0 ? "剩余时间：永久" : "";
    if (left > 0) countDown(this.lasttime, { seconds: left, text: lang(10_412), format: "days" });
  }

  private fetch(): void {
    const { board, race } = this;
    /** The window may be showing another ranking by now. */
    const isShown = () => Boolean(this.stage) && this.board === board;
    const showPlayers = ({ RankInfo, SelfRank }: { RankInfo: RankItemInfo[]; SelfRank: number | null }) => {
      if (isShown()) this.updateView(inOrder(RankInfo).map(ofPlayer), SelfRank ?? 0);
    };
    if (race === Race.deeds) net.getActivity112ranklist(board.type, showPlayers);
    else if (board.type !== guilds) net.getRank(board.type, ({ params }) => showPlayers(params));
    else
      net.unionList(({ params: { guildInfo } }) => {
        // Searched in the whole list before it is cut: a guild at index 24 is told its place 25,
        // though only 20 are shown. If it is not found, −1 + 1 gives 0, which means unranked.
        const own = guildInfo.findIndex(({ id }) => id === MyData.user.unionID);
        if (isShown()) this.updateView(guildInfo.slice(0, places).map(ofGuild), own + 1);
      });
  }

  private updateView(holders: readonly Place["holder"][], own: number): void {
    const counts = this.race === Race.deeds ? "次数" : "战力";
    const isOfGuild = this.board.type === guilds;
    this.pages.c2 = holders.length ? "list" : "empty";
    // The list has 20 rows whatever the answer: with three holders, places 4 to 20 have an
    // undefined holder.
    this.rankList.data = Array.from({ length: places }, (_, index): Place => ({
      rank: index + 1,
      counts,
      isOfGuild,
      holder: holders[index],
    }));
    this.myRankText.text = own > 0 ? String(own) : "";
    this.noText.text = own > 0 ? "" : "未上榜";
  }
}
// ActivityPage closes this window by the same name when the activity ends.
register("ChallengeRankView", ChallengeRankView);
