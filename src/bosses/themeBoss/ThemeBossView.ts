/*
 * Combines the ranking, which the server sends as the answer to a question, with the rules and
 * progress kept by `ThemeBossData`. The boss itself is set up in `onShow`, since it doesn't depend
 * on the ranking. Everything else is filled in by `draw`, which gets the answer and also refreshes
 * the red dots. The buttons start the fight or open the dialogs for achievements, drops and help.
 */
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import type { ThemeBossView as layout } from "#assets/ui/ThemeBoss/ThemeBossView.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { type Prized, PrizedPlace } from "#home/cells/PrizedPlace.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { question, record } from "#net/requests/forms.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPProfRankingListRet } from "#schema/ProfRank_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { ThemeBossData } from "./ThemeBossData.ts";

const askForRanking = question(record(code.PROF_RANK_LIST_C, ["ProfType"]));
const help = 58;
const size = 1.1;

/** The window of the present theme's boss. Players can challenge it a few times a day. */
export class ThemeBossView extends activityPageOf<typeof layout, HPProfRankingListRet, "mc">(
  "ThemeBoss/ThemeBossView",
) {
  mc = onChild(HeroGraphRender);
  protected override readonly question = askForRanking;
  /**
   * The remaining challenges and the red dots come from the dynamic data of the activity and not
   * from the ranking, so the page also has to hear of changes there.
   */
  protected override readonly news = [GameEvent.ACTIVITY_DYNAMIC_UPDATE];

  protected override get asked(): readonly unknown[] {
    // The value for `ProfType`, the only field of the request. Values and field names are matched
    // by their order.
    return [RankType.RANK_TYPE_27];
  }

  protected override createChildren(): void {
    this.list.itemRenderer = PrizedPlace;
    // The service is looked up by its name at the moment of the tap, so this module doesn't have
    // to import it.
    const fight = () => serviceNamed("FightService").themeBossFight();
    this.btnFaight.on("touchTap", fight, this);
    this.btnAchieve.on("touchTap", () => openScreen(WindowType.ThemeBossAchieveView), this);
    this.btnDrop.on("touchTap", () => openScreen(WindowType.ThemeBossPreviewView), this);
    this.btnHelp.on("touchTap", () => openScreen("HelpTipsView", help), this);
  }

  override onShow(): void {
    super.onShow();
    // The name has to be the one that `ThemeBossData` updates, or the dot on the button would not
    // follow the achievements.
    RedMgr.register("V_THMEM_311_ACHIEVE", this.btnAchieve, this);
    const boss = JsonTableMgr.getByKey(ConfigType.monster, ThemeBossData.getBossInfo()?.monsterID ?? 0);
    const hero = getConfigByDefId(boss?.heroID ?? 0);
    // Without an activity or a boss in the last monster group, the ids above fall back to 0. If no
    // hero is found, name and figure are left as they are, and the rest of the page still works.
    if (!hero) return;
    this.heroName.text = hero.name;
    this.heroName.color = Color.heroColor[hero.star]!;
    this.mc.load(hero.dragonBones);
    this.mc.setScale(size);
    // The boss faces the hero of the theme in front of it.
    this.mc.setDirection(1);
    this.mc.setAction("attack_1", 1);
  }

  protected override draw({ RankInfo, SelfRank, selfScore }: HPProfRankingListRet): void {
    // Both dots are computed from the stored progress, so they are brought up to date together
    // with the texts below.
    ThemeBossData.checkAchieveRed();
    ThemeBossData.checkTimesRed();
    // Each row gets the reward of its place. Places after the last range share the reward of that
    // range, and without any ranges the reward list is empty.
    this.list.data = RankInfo.map((player): Prized => ({
      player,
      value: overLength(Number(player.FightValue)),
      prize: ItemMgr.getItemDataListByDropList(ThemeBossData.getRankCfg(player.Rank)?.prize ?? []),
    }));
    this.pages.isEmp = RankInfo.length ? "no" : "yes";
    // A rank of 0 means that the player has no place yet.
    this.myRank.text = SelfRank ? `我的排名：${SelfRank}` : "我的排名：未上榜";
    this.damage.setVar("count", overLength(Number(selfScore)));
    // The difference can fall below zero if more challenges were counted than the day allows: 3 -
    // 4 = -1 is shown as 0.
    const left = Math.max(0, ThemeBossData.challengesLeft);
    const color = left ? Color.dark.text_quality_green : Color.dark.text_unpass;
    const perDay = CommonConfig.getData(Enumcommon.ID_90402);
    // The colour tags are FairyGUI markup within the text, so that only the remaining number is
    // coloured: green while challenges are left.
    this.countDesc.text = lang(29002, `[color=${color}]${left}[/color]`, perDay);
    this.btnFaight.enabled = left > 0;
  }
}
register("ThemeBossView", ThemeBossView);
