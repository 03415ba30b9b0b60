/*
 * Shows the player's standing, the reward boxes with their progress, and the opponents. `refresh`
 * draws what is already known and sends two requests. Their replies reach `showStanding` and
 * `showOpponents` through the events of ArmyFightView. The standing is shared through MyData and
 * ArenaService, where the price of a challenge and the reward for the player's place are worked
 * out from it.
 */
import type { ChallengePage as layout } from "#assets/ui/ArenaView/challenge.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { ArenaItemInfo } from "#schema/Arena_proto.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ArenaChallengeListItem } from "./ArenaChallengeListItem.ts";
import { ArenaRewardBoxItem } from "./ArenaRewardBoxItem.ts";
import { ArenaService } from "./ArenaService.ts";
import { challengeData } from "./challengeData.ts";

const help = 7;
const rowHeight = 96;
const notYetText = 13_016;

/** The page with the player's place, the boxes of the round, and the opponents. */
export class ChallengePage extends renderOf<typeof layout>() {
  /**
   * 0 until the first standing arrives.
   */
  private firstPlace = 0;

  protected override createChildren(): void {
    this.boxList.itemRenderer = ArenaRewardBoxItem;
    this.enemyList.itemRenderer = ArenaChallengeListItem;
    this.helpBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
    this.defenceBtn.on("touchTap", () => serviceNamed("FightService").jingjiDefense(), this);
    this.recordBtn.on("touchTap", () => openScreen("ArmyRecordView"), this);
    this.shopBtn.on("touchTap", () => openScreen(WindowType.ShopMainView, ShopType.ARENA_SHOP), this);
    this.refreshBtn.on("touchTap", () => ArenaService.ins.sendRefreshArenaEnemy(), this);
    this.skipBtn.on("touchTap", this.switchSkipping, this);
    // A new page starts without skipping, whatever was chosen on an earlier one.
    ArenaService.ins.Jump = 0;
  }

  /** Shows the known data and requests what may have changed. */
  refresh(): void {
    this.powerTxt.setVar("value", MyData.user.battlePower);
    // Before the first standing arrives, the service counts 0 challenges and no opened boxes.
    this.boxList.data = ArenaService.ins.getChallengeBoxList();
    ArenaService.ins.sendGetArenaEnemy();
    ArenaService.ins.sendGetMyArenaData();
    ArenaService.ins.checkArmyFightRed();
  }

  showStanding(): void {
    // `MyData.ArenaInfo` must be set before this is called.
    const { Self, times } = MyData.ArenaInfo!;
    const service = ArenaService.ins;
    // The rewards for the player's own place are looked up by this value.
    service.myRank = Self.Rank;
    // Keeps the other count of free challenges in step, which the service uses when there is no
    // standing.
    if (MyData.redInfo) MyData.redInfo.arenaCount = Self.SurplusChallengeTimes;
    this.rankTxt.setVar("value", Self.Rank);
    this.showMove(Self.Rank);
    this.scoreTxt.setVar("value", Self.score);
    this.timesTxt.setVar("value", times);
    // Must come before `scoreList` is read below, because the first call of `getChallengeBoxList`
    // fills that list.
    this.boxList.data = service.getChallengeBoxList();
    // The price of a challenge depends on this data.
    this.enemyList.invalidateData();
    // The last number belongs to the last box. From there on the bar stays at 100, however many
    // challenges follow.
    const isFull = times >= service.scoreList.at(-1)!;
    this.progressBar.value = isFull ? 100 : 100 * GameUtils.getBoxProgressPercent(service.scoreList, times);
  }

  /** Shows how many places the player has gained or lost since the page was first shown. */
  private showMove(place: number): void {
    // Only the first place that is not 0 is kept. From 50 to 47, `gained` is 3 and the text is
    // "↑3". From 50 to 53 it is -3 and the text is "↓3".
    this.firstPlace ||= place;
    const gained = this.firstPlace - place;
    this.pages.move = gained > 0 ? "up" : gained < 0 ? "down" : "none";
    this.moveTxt.setVar("value", `${gained > 0 ? "↑" : "↓"}${Math.abs(gained)}`);
  }

  showOpponents(opponents: ArenaItemInfo[]): void {
    // On a tall screen, the rows have more space between them.
    const free = this.enemyList.height - opponents.length * rowHeight;
    // The free height is shared among the rows, but the gap is at least 5. With a height of 400
    // and three rows, 400 - 288 leaves 112, and 112 / 3 gives a gap of 37.
    this.enemyList.gap = [0, Math.max(5, Math.floor(free / opponents.length))];
    // Sorting puts the best place first and reorders the received array itself.
    this.enemyList.data = ArenaService.ins.getArenaRankList(opponents).map(challengeData);
  }

  /** The player can only skip fights after some fights in this round. */
  private switchSkipping(): void {
    const needed = Number(CommonConfig.getData(Enumcommon.ID_90001));
    const maySkip = (MyData.ArenaInfo?.times ?? 0) >= needed;
    // The tap has already switched the button when this runs. Too early in the round, it is
    // switched back here, and `Jump` then follows the button.
    this.skipBtn.selected = maySkip && this.skipBtn.selected;
    ArenaService.ins.Jump = this.skipBtn.selected ? 1 : 0;
    // Without a standing, the number of challenges is unknown, so the button goes back without a
    // message.
    if (MyData.ArenaInfo && !maySkip) TipsViewSystem.show(lang(notYetText, needed));
  }
}
