import { fromLayout } from "#kit/renders/fromLayout.ts";
import type {
  FightSettlementScoreView as scoreLayout,
  FightSettlementVSCopyView as layout,
} from "#assets/ui/FightSettlement/results.ts";
import { register } from "#declarations/classes.ts";
import type { BattleReport, ReportTeam } from "#declarations/BattleReport.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { RewardMap } from "#services/items/rewards.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { FightSettlementView } from "./FightSettlementView.ts";
import { itemsOf, showItems } from "./rewardItems.ts";

/** The result with both players. They and the title are filled in last. */
abstract class DuelSettlement extends fromLayout<
  typeof layout,
  FightSettlementView,
  "face1" | "face2" | "descTxt"
>(FightSettlementView) {
  face1 = onChild(FacePanel);
  face2 = onChild(FacePanel);

  protected override onData(): void {
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const { team1, team2 } = this.params.report;
    this.frame.labelTitle.text = "";
    this.showPlayer(this.face1, this.lblName1, team1);
    this.showPlayer(this.face2, this.lblName2, team2);
  }

  protected showPlayer(face: FacePanel, name: { text: string }, team: ReportTeam | undefined): void {
    name.text = team?.nickname ?? "";
    face.setHead(team?.head ?? 0);
    face.setLevel(team?.level);
  }
}

/** The height of the panel down to both players, and without a reward. */
const heights = { players: 352, empty: 420 };

/** The result of a duel with a friend or a fight in the guild's league, with stars, points and goods. */
export class FightSettlementVSCopyView extends fromLayout<typeof layout, DuelSettlement>(DuelSettlement) {
  constructor() {
    super("FightSettlementVSCopyView");
  }

  protected override commitProperties(): void {
    super.commitProperties();
    const { userScore, enemyScore } = this.params.info ?? {};
    const green = (value: unknown) => `[color=#33CC00]${value}[/color]`;
    this.descTxt.text =
      userScore && enemyScore ? `星数 + ${green(userScore)}\n积分 + ${green(enemyScore)}` : "";
    this.showGoods(this.descTxt.text ? this.descTxt.height : 0);
  }

  /** The rewards are below the scores, or in their place. */
  private showGoods(scores: number): void {
    const items = itemsOf(this.params.dropMap);
    this.listItem.y = this.descTxt.y + scores;
    const rows = showItems(this.listItem, items);
    this.setPanelHeight(items.length ? heights.players + scores + rows : heights.empty);
  }
}

/** The result of a match in the championship: who has reached the next round. */
export class FightSettlementChampionFightView extends fromLayout<typeof layout, DuelSettlement>(
  DuelSettlement,
) {
  constructor() {
    super("FightSettlementChampionFightView");
  }

  protected override commitProperties(): void {
    super.commitProperties();
    const { team1, team2, winTeamID } = this.params.report;
    const winner = winTeamID === 1 ? team1 : team2;
    this.frame.labelTitle.text = lang(20236);
    this.descTxt.text = `恭喜${escapeMarkup(winner?.nickname ?? "")}进入下一轮`;
  }
}

/** The reason for the defeat, as far as the powers of both sides show it. */
function reasonOf({ winTeamID, team1, team2 }: BattleReport): string {
  if (winTeamID === 1 || !team1 || !team2) return "";
  const missing = team2.battlePower - team1.battlePower;
  if (missing <= 0) return "战力不输对手，换个阵容试试";
  // The player's best heroes may not have been in the lineup.
  return MyData.user.battlePower > team2.battlePower
    ? "最强的英雄没有上阵，换上他们再来"
    : `对手的战力高出${missing}，提升英雄后再来`;
}

/** The result of a fight that changes both scores: in the arena, or for a mine. */
export class FightSettlementScoreView extends fromLayout<typeof scoreLayout, DuelSettlement>(DuelSettlement) {
  constructor() {
    super("FightSettlementScoreView");
  }

  protected override commitProperties(): void {
    super.commitProperties();
    const { userScore = "", userID = 0, enemyScore = "", enemyUserID = 0 } = this.params.info ?? {};
    const change = (sign: string, color: string, value: number) =>
      value > 0 ? `[color=${color}](${sign}${value})[/color]` : "";
    this.selfScore.text = userScore + change("+", "#00DC46", userID);
    this.otherScore.text = enemyScore + change("-", "#F11919", enemyUserID);
    this.reasonTxt.text = reasonOf(this.params.report);
    this.showReward();
  }

  protected override showPlayer(face: FacePanel, name: { text: string }, team: ReportTeam | undefined): void {
    super.showPlayer(face, name, team);
    face.setFaceKuang(team?.picframeID);
  }

  /** Such fights give at most one reward. */
  private showReward(): void {
    const [counts] = Object.values((this.params.dropMap ?? {}) as RewardMap);
    const [id, count] = Object.entries(counts ?? {})[0] ?? [];
    this.icon.visible = this.title.visible = id !== undefined;
    if (id === undefined) return;
    this.icon.url = R.getMoneyIcon(Number(id)) ?? "";
    this.title.text = String(count);
  }
}

register("FightSettlementVSCopyView", FightSettlementVSCopyView);
register("FightSettlementChampionFightView", FightSettlementChampionFightView);
register("FightSettlementScoreView", FightSettlementScoreView);
