/*
 * Shows how the championship ended: a podium for the first three places and a list of rewards by
 * place. The show method turns the ranking in MyData into rows, and championRewardItem draws a row
 * either as one player or as a tier of several. The podium is drawn at once from the worship state
 * kept in this module, and drawn again when the server has answered. Without a ranking, show
 * returns false and changes nothing.
 */
import type {
  championRewardItem as itemLayout,
  PlacesPage as layout,
} from "#assets/ui/ArenaView/championPlaces.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { redNewType } from "#declarations/activities.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { Podium } from "#home/worship/Podium.ts";
import { Worship, WorshipRanking } from "#home/worship/Worship.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { AFRank } from "#schema/Champion_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ArenaService } from "../ArenaService.ts";
import { championship } from "./sides.ts";

/** The first places belong to one player each. The later ones are shared. */
const single = [1, 2, 3, 4];
/**
 * The last place of each tier. The first place comes from the reward table, where num is the place
 * before the tier: num 4 with Rank 8 reads "5-8".
 */
const shared = [8, 16, 32];
const rowHeight = 104;

interface RewardRow {
  Rank: number;
  players: readonly AFRank[];
}

/** A place with its players and the reward. */
class championRewardItem extends cellOf<typeof itemLayout, RewardRow, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const row = this.data && JsonTableMgr.getByKey(ConfigType.pvpChampionLocalReward, this.data.Rank);
    if (!row) return;
    const { Rank, players } = this.data!;
    this.rewardList.data = readDropText(row.reward);
    // The first player can be read without a check, because show drops the rows of single places
    // that have no player. Tiers may be empty.
    if (single.includes(Rank)) this.showPlayer(players[0]!);
    else this.showTier(`${row.num + 1}-${Rank}`, players);
  }

  private showPlayer({ Rank, PlayerId, Name, Level, head, picfram }: AFRank): void {
    this.pages.rank = rankPages[Rank - 1]!;
    this.rankText.text = String(Rank);
    this.nameTxt.text = Name;
    this.face.setLevel(Level);
    this.face.setFaceKuang(picfram);
    this.face.setHead(head, true, PlayerId, Name);
    this.ui.height = rowHeight;
  }

  private showTier(places: string, players: readonly AFRank[]): void {
    this.pages.rank = "tier";
    this.tierTxt.text = places;
    this.desc.text = players.map(({ Name }) => Name).join("\n");
    // The names stand one to a line, so a long tier outgrows the usual row. Adding the top offset
    // twice leaves the same margin below the text as above it.
    this.ui.height = Math.max(rowHeight, this.desc.height + 2 * this.desc.y);
  }
}

/** Kept when the page closes, so that the buttons are right at once when it opens again. */
const worship = new Worship(WorshipRanking.championship);

/** The page with the winners and the rewards for places. The player can worship the first three. */
export class PlacesPage extends renderOf<typeof layout, "podium">() {
  podium = onChild(Podium);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = championRewardItem;
    this.podium.onWorship = (player) => worship.give(player, () => this.askForWorship());
  }

  /** Returns whether there are any winners yet. */
  show(): boolean {
    const places = championship()?.rankList ?? [];
    if (!places.length) return false;
    const rowOf = (Rank: number): RewardRow => ({
      Rank,
      players: places.filter((player) => player.Rank === Rank),
    });
    // With players at places 1, 4, 8 and 8 the list has five rows: 1, 4, 5-8, 9-16 and 17-32.
    // Empty tiers stay, so that their rewards can still be seen.
    this.rewardList.data = [
      ...single.map(rowOf).filter(({ players }) => players.length),
      ...shared.map(rowOf),
    ];
    this.showPodium();
    this.askForWorship();
    return true;
  }

  private askForWorship(): void {
    worship.ask(() => {
      this.showPodium();
      // The red mark stays as long as there is worship left to give. Its old entry is deleted
      // before the service is called.
      if (worship.left) return;
      delete MyData.redInfoNew[redNewType.championFightDianZan];
      ArenaService.ins.getChampionDianZanRed();
    });
  }

  private showPodium(): void {
    const places = championship()?.rankList ?? [];
    // A place without a winner stays in the array as undefined, so the others keep their position
    // on the podium.
    const winners = [1, 2, 3].map((place) => places.findLast(({ Rank }) => Rank === place));
    this.podium.show(
      winners.map((winner) => winner && { id: winner.PlayerId, name: winner.Name }),
      worship,
    );
  }
}
