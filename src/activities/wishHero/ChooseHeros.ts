/*
 * Runs a draw page around one hero picked by the player. The reply gives the draws so far, the
 * free draws and the id of the pick; tables turn that pick into a hero with stars, model and
 * skills. Prices and remaining bars come from local means, so changes of items or resources
 * invalidate the page as well. The buttons lead to other windows or into `drawHeroes`, which lets
 * a draw start only when none is running and a hero has been picked.
 */
import type { ChooseHeros as layout, WishSkill } from "#assets/ui/ActivityGroup/wishHero.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { chosenPrice, wishMeans } from "#recruitment/result/chosenHero.ts";
import { drawAgain } from "#recruitment/result/drawAgain.ts";
import { isDrawing, RecruitmentService } from "#recruitment/RecruitmentService.ts";
import type { HPGetActivity404InfoRet } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";

const { CHOSE_1, CHOSE_10 } = SUMMON_TYPE;
const help = 404;
const freeDot = "V_ACTIVE_404_1";
/**
 * Ids of two rows in the base table: the first holds the number of draws behind the promise in
 * `certainTxt`, the second the drop text for the reward list.
 */
const [certainRow, shownRow] = [1004, 1005];
const rule = (row: number) => JsonTableMgr.getByKey(ConfigType.activity404Base, row)?.value ?? "";

/**
 * Shared by the two wish buttons and by the dialog that appears when someone draws without a wish.
 */
const wish = () => openScreen(WindowType.Activity404HeroView);

/** The initial skills of a hero, the active one first, in the form for `SkillTipsView`. */
const skillsOf = ({ id: defId, skills, initStar: star }: TableRow<"card">) =>
  skills
    .split(",")
    .slice(1)
    .filter((skill) => skill !== "0")
    .map((skill, place) => {
      // The type follows from the place after the filter. "7,11,0,12" loses its first part and the
      // 0, so skill 11 gets type 1 and skill 12 gets type 2.
      return { skillID: Number(skill), defId, star, type: place + 1, skillLv: levelOf(Number(skill)) };
    });
const levelOf = (skill: number) => Number(SkillConfig.getSkill(skill)?.skillLv);

/**
 * Its rows are those of `skillsOf`, so a tap can pass the row on to `SkillTipsView` as it is.
 */
const skillItem = plainCell<typeof WishSkill>()(
  ({ skillID, skillLv }: ReturnType<typeof skillsOf>[number]) => ({
    "icon.url": R.getSkillIconURL(SkillConfig.getSkill(skillID)?.icon ?? ""),
    title: `${skillLv}级`,
  }),
);

/** Lets the player wish for a hero, who will then come with one of the next draws. */
export class ChooseHeros extends activityPageOf<
  typeof layout,
  HPGetActivity404InfoRet,
  "heroModel" | "light"
>("ActivityGroup/ChooseHeros") {
  heroModel = onChild(HeroGraphRender);
  light = onChild(DBGraphRender);
  protected override readonly question = net.GetActivity404Info;
  /**
   * Both a new pick and a draw change what the reply says: the first `chooseId`, the second the
   * numbers of draws.
   */
  protected override readonly news = [GameEvent.REFRESHCHOSEHEROS, code.ACTIVITY_404_DRAW];
  /**
   * The hero whose model is loaded, or 0 before the first one. It keeps `draw` from loading the
   * same model again.
   */
  private shownHero = 0;

  /**
   * Shows the two items that a draw can be paid with, as `wishMeans` names them.
   */
  override get money(): number[] {
    const { token, bar } = wishMeans();
    return [token.itemID, bar.itemID];
  }

  protected override createChildren(): void {
    this.starList.itemRenderer = HeroStarRender;
    this.skillList.itemRenderer = skillItem;
    this.skillList.on("itemTap", ({ data }) => openScreen(WindowType.SkillTipsView, data.data), this);
    this.rewardList.itemRenderer = ShowItemRender;
    // These rewards come from a fixed table row and not from the reply, so they are set once here
    // and not in `draw`.
    this.rewardList.data = readDropText(rule(shownRow));
    this.light.load("ui_1_zm_dizuo_003");
    this.light.setAction("wait");
    for (const button of [this.wishBtn, this.btnChange]) button.on("touchTap", wish, this);
    this.btnPreview.on("touchTap", () => openScreen(WindowType.Activity404RewardView), this);
    this.btnHelp.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
    this.oneBtn.on("touchTap", () => this.drawHeroes(CHOSE_1), this);
    this.tenBtn.on("touchTap", () => this.drawHeroes(CHOSE_10), this);
  }

  override onShow(): void {
    super.onShow();
    RedMgr.register(freeDot, this.oneBtn, this);
    // Prices, their colour and the remaining bars depend on what the player owns, which can change
    // without any news about the activity.
    for (const event of [GameEvent.updateItem, GameEvent.resourceResult])
      EventMgr.addEventListener(event, this.invalidateProperties, this);
  }

  protected override draw({ drawNum, freeNum, chooseId }: HPGetActivity404InfoRet): void {
    const { left, limit } = wishMeans();
    // The dot was registered on `oneBtn` in `onShow`; here it only gets its value, and it is lit
    // when exactly one free draw is left.
    RedMgr.updateValue(freeDot, freeNum === 1);
    // Counts down from the number in the table: with 30 in the row and 12 draws made, the text
    // promises the hero within 18.
    this.certainTxt.text = `剩余[color=#33ff00]${Number(rule(certainRow)) - drawNum}[/color]次必出心愿英雄`;
    this.barsTxt.text = `剩余金条次数:${left}/${limit}`;
    this.showPrice(this.oneBtn, 1);
    this.showPrice(this.tenBtn, 10);
    // `chooseId` is the id of a row in the pick table, not of a hero; the hero is that row's
    // `cardId`. Without a matching row the page turns to "none".
    const hero = JsonTableMgr.getByKey(ConfigType.activity404Pick, chooseId)?.cardId;
    this.pages.wish = hero ? "chosen" : "none";
    // `draw` also runs after mere item updates, and the check spares the model and the lists a
    // reload when the hero is the same.
    if (hero && hero !== this.shownHero) this.showHero(hero);
  }

  private showPrice(button: this["oneBtn"], draws: 1 | 10): void {
    // The means of payment may differ between one and ten draws, so icon, amount and colour are
    // all taken from the same answer. The amount turns red when the player has too little.
    const { id, count, isEnough } = chosenPrice(draws);
    button.icon = R.getMoneyIcon(id) ?? "";
    button.title = String(count);
    button.titleColor = isEnough ? 0xffffff : 0xff0000;
  }

  private showHero(hero: number): void {
    const row = getConfigByDefId(hero);
    if (!row) return;
    // Set only once the row is found, so that a hero without one is not taken for shown and is
    // tried again at the next `draw`.
    this.shownHero = hero;
    this.campIcon.url = R.getCardRaceBigIconURL(row.camp);
    this.nameTxt.text = row.name;
    // The stars and the skills are those the hero starts with, since the page presents the hero
    // from the table and not one that the player owns.
    this.starList.data = GameUtils.parseStarList(row.initStar) ?? [];
    this.heroModel.load(row.dragonBones);
    this.heroModel.setScale(1.35);
    this.heroModel.setAction("wait");
    this.skillList.data = skillsOf(row);
  }

  /**
   * Both draw buttons end here and differ only in the kind of summon. The checks come before any
   * request: a running draw gives just a notice, and a missing wish leads to the window for
   * choosing one.
   */
  private drawHeroes(kind: SUMMON_TYPE): void {
    if (isDrawing()) return TipsViewSystem.show(lang(3003));
    // The wish is read from the stored info, because the reply given to `draw` is not kept by this
    // class.
    if (!MyData.Activity404info?.chooseId)
      return openScreen(WindowType.ConfirmView, {
        title: lang(842),
        content: "还未选择心愿英雄",
        onConfirm: wish,
      });
    drawAgain(kind, (ask) => {
      // The kind has to be in the service before the request leaves, so it is set inside the
      // callback, right before `ask`.
      RecruitmentService.instance.careerType = kind;
      ask();
    });
  }
}
register("ChooseHeros", ChooseHeros);
