/*
 * Shows one stage at one difficulty: its conditions, rewards, boss and remaining attempts, with a
 * button that either fights or sweeps. The window data holds the stage id and a difficulty counted
 * from 0. Each redraw first publishes the map and stage in SuperBossData, because the reward cells
 * here and the window for resetting attempts read them from there. Events about the stage, the
 * whole boss record or a new day cause a redraw, and attack checks the current numbers again
 * before it sends anything.
 */
import type { StarCondition, StageReward, SuperCopyInfoView as layout } from "#assets/ui/SuperBoss/stage.ts";
import type { SuperBossLevelRow } from "#assets/tables/superBossLevel.ts";
import { FightService } from "#battle/fights/FightService.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { strFormat } from "#shell/util/texts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { oddsOf } from "../odds.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { SuperBossServices } from "../SuperBossServices.ts";

const certain = 0xd9e6f6;
/**
 * The colours of the two kinds of reward: one is certain once its star is earned, the other is a
 * matter of chance.
 */
const possible = 0x00dc46;

/** A condition for a star, with its number. */
const SuperConditionItem = plainCell<typeof StarCondition>()(
  ([task, value]: readonly [task: number, value: number]) => ({
    condTxt: strFormat(JsonTableMgr.getByKey(ConfigType.superBossStarTask, task)?.text ?? "", value),
  }),
);

/** A reward for a star, or a possible reward for a win with its chance. */
class SuperCopyRewardItem extends cellOf<typeof StageReward, ShowItem | null, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    if (!this.data) return;
    // Only the possible rewards of a win have a rate. Its absence marks a reward for a star, so
    // one cell class serves both lists.
    const { rate } = this.data;
    const star = this.index + 1;
    // The stars are read for the stage last published in SuperBossData, not from the cell's own
    // data.
    const { star: stars = 0 } = SuperBossData.getCopyInfo(SuperBossData.copyId) ?? {};
    this.item.data = this.data;
    // The place in the list is the star that the reward belongs to. With 2 stars earned, the first
    // two rewards are taken and the third is open.
    this.pages.c1 = rate === undefined && stars >= star ? "taken" : "open";
    this.typeTxt.text = rate === undefined ? `${star}星奖励` : `${percentOf(rate)}%`;
    this.typeTxt.color = rate === undefined ? certain : possible;
  }
}

/**
 * The odds are in ten-thousandths, so dividing by 100 gives percent. With a factor of 2 and a
 * threshold of 500, a rate of 300 becomes 600 and shows as 6%, while a rate of 500 is not raised
 * and shows as 5%.
 */
const percentOf = (rate: number) => oddsOf(rate, CommonConfig.getData(Enumcommon.ID_3111)) / 100;

/** A stage at one of its difficulties. The player can fight it, or sweep it after beating it. */
export class SuperCopyInfoView extends windowOf<typeof layout, "heroGraph">(
  "SuperBoss/SuperCopyInfoView",
  "DIALOG",
) {
  override destoryType = 1;
  heroGraph = onChild(HeroGraphRender);

  override onInit(): void {
    super.onInit();
    this.conditionList.itemRenderer = SuperConditionItem;
    this.starList.itemRenderer = this.winList.itemRenderer = SuperCopyRewardItem;
    this.battleBtn.icon = R.getMoneyIcon(MoneyType.SUPER_BOSS_ACTION) ?? "";
  }

  override onLoad(): void {
    this.addClickListener(this.rankBtn, () => openScreen(WindowType.SuperBossRankView, this.data.id));
    // No stage is passed on. The other window takes the one that the last redraw stored in
    // SuperBossData.
    this.addClickListener(this.resetBtn, () => openScreen(WindowType.SuperBossResetCopyView));
    this.addClickListener(this.battleBtn, this.attack);
    // The player gets new attempts with a new day. This event also arrives after a reconnection.
    const { SUPER_BOSS_COPY_UPDATE, SUPER_BOSS_UPDATE, CLIENT_NEW_DAY_UPDATE } = GameEvent;
    for (const event of [SUPER_BOSS_COPY_UPDATE, SUPER_BOSS_UPDATE, CLIENT_NEW_DAY_UPDATE])
      this.on(event, () => this.invalidateProperties());
  }

  override onHide(): void {
    // Unloads the boss figure when the window hides. The next redraw loads it again.
    this.heroGraph.unload();
  }

  private get row(): SuperBossLevelRow | undefined {
    return JsonTableMgr.getByKey(ConfigType.superBossLevel, this.data?.id);
  }

  private get attemptsLeft(): number {
    // A stage that was never attacked has no record and counts as 0 attacks. With 3 attempts
    // allowed and 1 used, 2 are left.
    return (this.row?.challenge ?? 0) - (SuperBossData.getCopyInfo(this.data.id)?.challengeCount ?? 0);
  }

  private get isDone(): boolean {
    // The stars count the beaten difficulties, while the difficulty counts from 0. One star means
    // that difficulty 0 is done and difficulty 1 is not.
    return (SuperBossData.getCopyInfo(this.data.id)?.star ?? 0) > this.data.diff;
  }

  protected override commitProperties(): void {
    const { row, data } = this;
    // Without a row for the stage nothing is drawn, and the ids in SuperBossData stay as they
    // were.
    if (!row) return;
    const map = JsonTableMgr.getByKey(ConfigType.superBossMap, row.nap);
    // This must come before the lists are filled, since the reward cells look up the stars through
    // copyId.
    Object.assign(SuperBossData, { mapId: row.nap, copyId: row.ID });
    this.frame.title.text = `${map?.name ?? ""}${row.name}`;
    this.descTxt.text = row.text;
    this.powerTxt.text = String(row.power);
    // Higher difficulties add conditions to the lower ones: difficulty 0 shows the first
    // condition, difficulty 2 the first three.
    this.conditionList.data = row.conditions.slice(0, data.diff + 1);
    this.starList.data = SuperBossData.getStarDropList(row.starDrop);
    this.winList.data = ItemMgr.getItemDataListByDrop(row.viaDrop[data.diff]!, false, [], true);
    this.showAttempts(row);
    this.showBoss(row.Bossld);
  }

  private showAttempts({ expense }: SuperBossLevelRow): void {
    const { attemptsLeft, battleBtn } = this;
    this.countTxt.text = `剩余次数：${attemptsLeft}`;
    this.pages.isReset = attemptsLeft > 0 ? "no" : "yes";
    // The button only looks disabled here. A tap that still arrives is answered by attack with the
    // reason.
    battleBtn.grayed = attemptsLeft <= 0;
    battleBtn.title = this.isDone ? "扫荡" : "挑战";
    battleBtn.cost.text = `x${expense}`;
  }

  private showBoss(heroID: number): void {
    // A boss without a row in the hero table leaves the figure untouched.
    if (!JsonTableMgr.getByKey(ConfigType.hero, heroID)) return;
    this.heroGraph.loadByData({ heroID });
    this.heroGraph.setScale(0.6);
    this.heroGraph.setAction("wait");
  }

  private attack(): void {
    const { row, data } = this;
    if (!row) return;
    // The order decides which message the player sees: missing attempts come before missing action
    // points. Both checks apply to sweeping as well as to fighting.
    if (this.attemptsLeft <= 0) return TipsViewSystem.show("次数不足");
    if ((MyData.user.json.superBossMapInfo?.actionPower ?? 0) < row.expense)
      return TipsViewSystem.show("体力不足");
    // The services count difficulties from 1, while the arrays of the row are read with the index
    // from 0.
    const [map, difficulty] = [row.nap, data.diff + 1];
    // A sweep needs no battle, so the window stays open and the update events refresh its numbers.
    if (this.isDone) return SuperBossServices.ins().sweepCopy(1, map, row.ID, difficulty);
    // The last argument is the final entry in the monster list of this difficulty, which must not
    // be empty.
    FightService.instance.superBossBattle(
      null,
      null,
      map,
      row.ID,
      difficulty,
      row.monster[data.diff]!.at(-1)!,
    );
    this.close();
  }
}
register(WindowType.SuperCopyInfoView, SuperCopyInfoView);
