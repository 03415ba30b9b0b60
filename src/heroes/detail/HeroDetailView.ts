/*
 * Builds the window of a hero from six tabs and adds the skills, the lock and the skin button.
 * HeroWindow receives the tabs, and the methods here extend its own: onInit creates the skill row
 * that showMore later fills, hear adds events, and updateHeroYokeBtn adds a light to the button of
 * the bonds. The lock and skin buttons depend on `own`, the player's record of the hero, which can
 * be missing.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { HeroDetailView as layout } from "#assets/ui/HeroCultivate/HeroDetailView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { Effect } from "#home/widgets/Effect.ts";
import { net } from "#net/net.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { medalLevel, medalStar } from "../rules/medalPlaces.ts";
import { HeroSkinService } from "../skins/HeroSkinService.ts";
import type { ShownHero } from "./detailRecords.ts";
import { HeroDetailCultivatePage } from "./HeroDetailCultivatePage.ts";
import { HeroDetailEquipPage } from "./HeroDetailEquipPage.ts";
import { HeroDetailMedalPage } from "./HeroDetailMedalPage.ts";
import { bloodTab, type HeroTab, starTab, trainingTab } from "./heroTabs.ts";
import { HeroWindow } from "./HeroWindow.ts";
import { SkillRow } from "./SkillRow.ts";

const levelTab: HeroTab = {
  view: "HeroDetailCultivatePage",
  page: HeroDetailCultivatePage,
  redot: "V_HERO_CULTIVATE",
};
const equipmentTab: HeroTab = {
  view: "HeroDetailEquipPage",
  page: HeroDetailEquipPage,
  redot: "V_HERO_EQUIP_ITEM",
};
const medalTab: HeroTab = {
  view: "HeroDetailMedalPage",
  page: HeroDetailMedalPage,
  redot: "V_HERO_MEDAL",
  // Any one of the three conditions is enough. Resonance is held to the same threshold as the
  // hero's own level, so it can open the page for a hero that is still below it.
  isOpen: ({ level, star, resonancelevel }) =>
    level >= medalLevel || star >= medalStar || resonancelevel >= medalLevel,
};
/** The position of a side button. */
const middleOfSign = [42, 24] as const;

/**
 * The order gives each tab its index, on which equipmentPage depends.
 */
const tabs = [levelTab, equipmentTab, starTab, medalTab, bloodTab, trainingTab];
/**
 * Derived from the list, so it stays right if the tabs are moved. Equipment comes second, which
 * makes it 1.
 */
export const equipmentPage = tabs.indexOf(equipmentTab);

/**
 * The window of one hero, with its skills beside the figure. It also leads to the hero's core, chip and skins, and
 * locks the hero.
 */
export class HeroDetailView extends fromLayout<typeof layout, HeroWindow>(HeroWindow) {
  /**
   * Created in onInit from the four skill cells, and needed by showMore from then on.
   */
  private skills!: SkillRow;
  /** Plays around the button of the bonds while one can be activated. */
  private readonly bondLight = new Effect("ui_jiban", -1);

  constructor() {
    super(WindowType.HeroDetailView, tabs);
  }

  override onInit(): void {
    super.onInit();
    this.skills = new SkillRow([this.skillItem0, this.skillItem1, this.skillItem2, this.skillItem3]);
  }

  override onLoad(): void {
    super.onLoad();
    this.addClickListener(this.btnLock, this.onLock);
    // The player may tap before the hero is shown, and the hero may belong to someone else.
    this.addClickListener(this.btnSkin, () => this.own && openScreen(WindowType.HeroSkinWearView, this.own));
  }

  protected override hear(): void {
    super.hear();
    this.on(GameEvent.updateCardArr, this.updateCardArr);
    // The event names the hero that changed, and updates of other heroes are ignored. An event
    // without params is ignored as well, since undefined doesn't match the id.
    this.on(GameEvent.CARD_UPDATE, ({ params }: Event<{ id: string }>) => {
      if (params?.id === this.heroId) this.onCardUpdate();
    });
  }

  /**
   * Runs with or without `own`. The skills are drawn in both cases, but without the player's
   * record the lock and skin buttons are hidden.
   */
  protected override showMore(hero: ShownHero, own?: NewCardData): void {
    this.skills.show(hero, this.star?.id ?? 0, this.step?.id ?? 0);
    this.btnLock.visible = !!own;
    this.btnLock.icon = `ui://HeroCultivate/${own?.lock ? "lock" : "unlock"}`;
    this.btnLock.title = own?.lock ? "已锁定" : "锁定";
    const service = HeroSkinService.instance;
    const group = this.card?.shin_id ?? 0;
    // Three things are needed: the player's own hero, a skin group other than 0, and an entry for
    // that group in the skin service.
    this.btnSkin.visible = !!own && !!group && !!service.heroShin_ids[group];
    this.btnSkin.child("imgRed")!.visible = !!own && service.getHeroSkinIsCanWear(own);
  }

  protected override updateHeroYokeBtn(): boolean {
    // The base method decides whether a bond can be activated; this one adds the light and passes
    // the answer on.
    const canLight = super.updateHeroYokeBtn();
    // The same effect is attached and removed again and again, so it has to be taken off when the
    // answer turns to no.
    if (canLight) this.bondLight.addToParent(this.heroYokeBtn).setPosition(...middleOfSign);
    else this.bondLight.remove();
    return canLight;
  }

  /**
   * Relies on showMore hiding the button when there is no own hero, since `own` is read without a
   * check.
   */
  private onLock(): void {
    // The wanted state is fixed before the request. The callback thus names the change that was
    // asked for, even if the hero's record has been updated by then.
    const isLocking = !this.own!.lock;
    ignoreSecondTap();
    net.cardLock(this.heroId, isLocking ? 1 : 0, () =>
      TipsViewSystem.show(isLocking ? "英雄已锁定" : "英雄已解锁"),
    );
  }
}

register("HeroDetailView", HeroDetailView);
