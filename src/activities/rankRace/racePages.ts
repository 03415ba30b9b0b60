/*
 * Shows a race as a list of its rankings, each with the player or guild on its first place.
 * racePage builds a page class from a layout name, a race and the request that fetches its data.
 * The answer reaches draw, which joins the boards of the local table with the first places, and
 * the cells draw the result. Both pages are registered when the module loads.
 */
import type {
  ChallengeRankActivityItem as itemLayout,
  ChallengeRankActivityView as layout,
} from "#assets/ui/ActivityTimeView/rankRaces.ts";
import { register } from "#declarations/classes.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { R } from "#shell/ui/R.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { type Board, boardsOf, guilds, leaderOf, Race } from "./races.ts";

interface Led {
  race: Race;
  board: Board;
  /** The player or guild on the first place, if there is one. */
  leader?: RankItemInfo;
}

/** The pictures of the rankings, by their places on the page. */
const grounds = [1, 2, 5, 2, 1, 3, 5, 4];

/** A ranking with its first place. A tap opens the whole ranking; a tap on the head opens the player's page. */
class ChallengeRankActivityItem extends cellOf<typeof itemLayout, Led | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    // The handler reads index and data at the tap, so a cell that was given another ranking in the
    // meantime opens the one it shows now. The ranking is passed on as its position in the list,
    // so the list must keep the order of boardsOf.
    this.ui.on("touchTap", () => openScreen("ChallengeRankView", this.index, this.data!.race), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { race, board, leader } = this.data;
    const isOfGuilds = board.type === guilds;
    // The pictures repeat: a ninth ranking has index 8, and 8 % 8 starts again at the first entry.
    const ground = grounds[this.index % grounds.length];
    this.bg.url = `ui://RankView/rankitemback_${ground}`;
    this.titlebg.url = `ui://RankView/rankItemtitlebg_${ground}`;
    this.title.text = board.name;
    this.pages.type = race === Race.growth ? "growth" : "deeds";
    // The guild page needs a leader. A guild ranking with nobody on it falls back to the player
    // page, where the unknown mark stands for the missing leader.
    this.pages.c1 = leader && isOfGuilds ? "guild" : "player";
    this.unknown.visible = !leader;
    this.power.visible = Boolean(leader);
    this.powerText.text = String(leader?.FightValue ?? "");
    this.nameText.text = leader?.Name ?? "";
    if (isOfGuilds) this.flag.url = R.getGuildIcon(leader?.head ?? 1);
    this.face.setLevel(leader?.Level ?? "");
    this.face.setFaceKuang(leader?.picframe);
    this.face.setHead(leader?.head ?? -1, Boolean(leader), leader?.PlayerId ?? 0, leader?.Name);
  }
}

function racePage(name: string, race: Race, question: typeof net.getActivity109info) {
  return class extends activityPageOf<typeof layout, { RankItemInfo: RankItemInfo[] }>(
    `ActivityTimeView/${name}`,
  ) {
    protected override readonly question = question;

    protected override createChildren(): void {
      this.itemList.itemRenderer = ChallengeRankActivityItem;
    }

    protected override draw({ RankItemInfo: firsts }: { RankItemInfo: RankItemInfo[] }): void {
      // The list follows the boards and not the answer, so a ranking without a first place still
      // gets its row, with leader undefined.
      this.itemList.data = boardsOf(race).map((board): Led => ({
        race,
        board,
        leader: leaderOf(board, firsts),
      }));
    }
  };
}

register(
  "ChallengeRankActivityView",
  racePage("ChallengeRankActivityView", Race.growth, net.getActivity109info),
);
register(
  "ChallengeRankActivityView2",
  racePage("ChallengeRankActivityView2", Race.deeds, net.getActivity112info),
);
