/*
 * Shows the targets of a ranking, who reached each one first, and the rewards for them. The window
 * takes the records from the first element of its data, sorts them by award and gives one to each
 * row. The row looks up the award, works out one state and hands it to all its reward cells. A
 * claim goes through claimFirst, whose callback redraws just that row.
 */
import type {
  KingRankRewardView as layout,
  KingRewardItem as rowLayout,
  rewardItem as rewardLayout,
} from "#assets/ui/KingRank/KingRankRewardView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { GetFirstRankFirstDataRet_PlayerData as First } from "#schema/Player_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { claimFirst, isTaken } from "./firstAwards.ts";
import { vacant } from "./showRanking.ts";

/**
 * A reward is closed until some player has reached the target, then open for this player until he
 * has taken it.
 */
type State = "closed" | "open" | "taken";

class rewardItem extends cellOf<typeof rewardLayout, { data: ShowItem; state: State } | null, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    // Without data the cell keeps what it showed before.
    if (!this.data) return;
    this.pages.state = this.data.state;
    this.item.data = this.data.data;
  }
}

/**
 * Returns a function, so the language text is looked up when a row is drawn and not while the
 * module loads.
 */
const camp = (text: number) => () => `${lang(text)}英雄战力`;

/** The texts about what the targets measure, by the type of the reward. */
const categories: Readonly<Record<number, () => string>> = {
  // Types 12 to 16 follow from the index: 1 gives type 12 with text 661, and 5 gives type 16 with
  // text 665. Type 19 stands apart, as it does in campOf. A type without an entry leaves the
  // category empty in the target's text.
  9: () => "总战力",
  10: () => "主线关卡",
  11: () => "神秘基地关卡",
  ...Object.fromEntries([1, 2, 3, 4, 5].map((index) => [11 + index, camp(660 + index)])),
  19: camp(666),
};

/** A target: the player who has reached it first, and the reward for everyone. */
export class KingRewardItem extends cellOf<typeof rowLayout, First | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = rewardItem;
    this.getBtn.on("touchTap", this.claim, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    // A row without a record, or with an award that is not in the table, is left as it was.
    const award = data && JsonTableMgr.getByKey(ConfigType.awardBase, data.awardId);
    if (!award) return;
    const { PlayerId, PlayerInfo } = data;
    const category = categories[award.type]?.() ?? "";
    this.targetTxt.text = `本服任意玩家，${category}达到[color=#00aa0f]${award.params}[/color]`;
    this.wenhao.visible = !PlayerId;
    this.nameText.text = PlayerInfo?.name ?? vacant();
    this.face.setData({
      level: PlayerInfo?.level,
      head: PlayerInfo?.head ?? "",
      picframeID: PlayerInfo?.picframe,
    });
    if (PlayerInfo) this.face.setHead(PlayerInfo.head, true, PlayerId, PlayerInfo.name);
    // Whether the reward is taken has to be asked first, because a target with a taken reward also
    // has a first player and would otherwise show as open.
    const state = isTaken(data.awardId) ? "taken" : PlayerId ? "open" : "closed";
    this.pages.state = state;
    // The first player gets twice as much.
    const times = PlayerId === MyData.user.id ? 2 : 1;
    // For the first player a count of 50 is shown as 100. The items are copied, so the list from
    // readDropText keeps its own counts.
    this.rewardList.data = readDropText(award.awards).map((item) => ({
      data: { ...item, count: item.count * times },
      state,
    }));
  }

  private claim(): void {
    // The record itself does not tell whether the reward is taken, so the row is redrawn by hand
    // to ask isTaken again.
    claimFirst(this.data!.awardId, () => this.dataChanged());
  }
}

/** Lists the targets of a ranking. When a player has reached one, all players of the server can take its reward. */
export class KingRankRewardView extends windowOf<typeof layout>("KingRank/KingRankRewardView", "DIALOG", {
  packages: ["RankView"],
}) {
  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = KingRewardItem;
  }

  override onLoad(): void {
    this.on(GameEvent.KING_RANK_REWARD_UP, this.showTargets);
    // The rows have to be in the list before it can scroll to one of them.
    this.showTargets();
    // Scrolls to the first reward that can be taken.
    const next = this.targets.findIndex(({ awardId, PlayerId }) => PlayerId && !isTaken(awardId));
    // If nothing can be taken, findIndex gives -1 and the list starts at the top. The index fits
    // the rows because both come from the same sorted targets.
    this.rankList.scrollToItem(Math.max(0, next));
  }

  private get targets(): First[] {
    const firsts: readonly First[] = this.data?.[0] ?? [];
    // The records are copied because sort works in place and would reorder the opener's array.
    return [...firsts].sort((a, b) => a.awardId - b.awardId);
  }

  private showTargets(): void {
    this.rankList.data = this.targets;
  }
}
register("KingRankRewardView", KingRankRewardView);
