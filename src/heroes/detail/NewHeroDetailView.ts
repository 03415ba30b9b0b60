import type { NewHeroDetailView as layout, SideButton } from "#assets/ui/HeroCultivate/NewHeroDetailView.ts";
import { findClass, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { net } from "#net/net.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { CardRow, StarRow, StepRow } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { findService } from "#shell/start/services.ts";
import { PageWindow } from "#shell/windows/PageWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { HeroYokeService } from "../bonds/HeroYokeService.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { BlankPage } from "./BlankPage.ts";
import { completeRecord, type HeroDetailArgs, type HeroPageArgs, type ShownHero } from "./detailRecords.ts";
import { HeroDetailTrainPage } from "./HeroDetailTrainPage.ts";
import { HeroDetailUpstarPage } from "./HeroDetailUpstarPage.ts";
import { HeroHead } from "./HeroHead.ts";
import { HeroEquipSlotRender } from "./HeroEquipSlotRender.ts";
import { MedalSlot } from "./MedalSlot.ts";
import { NewHeroDetailCultivatePage } from "./NewHeroDetailCultivatePage.ts";
import { showResources, showResourcesAgain } from "./resources.ts";
import { WornThings } from "./WornThings.ts";

enum Tab {
  level,
  star,
  blood,
  training,
}

interface BloodWeapons {
  selectedCard: unknown;
  getUnLockPlayerLevel(): number;
  getUnLoackCardStarLevel(): number;
}
const bloodWeapons = () => findService<BloodWeapons>("BloodWeaponService");

type Wrapped =
  | "equip1"
  | "equip2"
  | "equip3"
  | "equip4"
  | "rune1"
  | "rune2"
  | "graphHero"
  | "viewStack"
  | "bloodWeapon"
  | "frame";
export interface NewHeroDetailView extends Omit<Children<typeof layout>, Wrapped> {}

/** One hero: the player's own with all that lets it grow, or any other to look at. */
export class NewHeroDetailView extends PageWindow {
  override destoryType = 1;
  equip1 = onChild(HeroEquipSlotRender);
  equip2 = onChild(HeroEquipSlotRender);
  equip3 = onChild(HeroEquipSlotRender);
  equip4 = onChild(HeroEquipSlotRender);
  rune1 = onChild(MedalSlot);
  rune2 = onChild(MedalSlot);
  graphHero = onChild(HeroGraphRender);
  viewStack = onChild(GPageList);
  bloodWeapon = onChild(GPageList);

  private readonly head = new HeroHead(this);
  private readonly worn = new WornThings(this);
  private heroes: ShownHero[] = [];
  private heroIndex = -1;
  private shown: ShownHero | undefined;
  private card: CardRow | undefined;
  private star: StarRow | undefined;
  private step: StepRow | undefined;
  private isBloodShown = false;

  constructor() {
    super(WindowType.NewHeroDetailView, ["HeroCultivate", "BloodWeaponUI"], WindowOptionType.FULL);
  }

  private get args(): HeroDetailArgs {
    return this.data;
  }

  // Showing

  override onInit(): void {
    super.onInit();
    this.viewStack.itemRenderers = [
      NewHeroDetailCultivatePage,
      HeroDetailUpstarPage,
      BlankPage,
      HeroDetailTrainPage,
    ];
    this.viewStack.itemURLs = [
      "ui://HeroCultivate/NewHeroDetailCultivatePage",
      "ui://HeroCultivate/HeroDetailUpstarPage",
      "ui://HeroCultivate/BlankPage",
      "ui://HeroCultivate/HeroDetailTrainPage",
    ];
    this.bloodWeapon.itemURLs = ["", "ui://BloodWeaponUI/BloodWeaponView"];
  }

  override onLoad(): void {
    const { btnPrev, btnNext } = this.btnCom;
    this.addClickListener(btnPrev, () => this.selectCardByIndex(this.heroIndex - 1));
    this.addClickListener(btnNext, () => this.selectCardByIndex(this.heroIndex + 1));
    this.addClickListener(this.heroYokeBtn, this.onHeroYoke);
    this.addClickListener(this.btnShare, () => TipsViewSystem.show(lang(20167)));
    this.addClickListener(this.btnReset, this.onReset);
    this.addClickListener(this.heroTouch, this.onMCHeroTap);
    this.worn.listen();
    this.head.listen();
    this.hear();
    PopupLabelService.instance.setEnabledCardEvent(true);
  }

  private hear(): void {
    const { CARD_UP_STAR, HERO_EQUIP_SELECT, HERO_YOKE_LIGHT } = GameEvent;
    this.on(CARD_UP_STAR, () => this.selectTab(Tab.star));
    this.on("GoCultivate", () => this.selectTab(Tab.level));
    this.on(code.CARD_INFO_SYNC_S, ({ params }: Event<{ CardInfos: CardInfo[] }>) => {
      if (params.CardInfos.some(({ Id }) => Id === this.args.id)) this.onCardUpdate();
    });
    this.on(code.HERO_YOKE_INFO, () => this.onCardUpdate());
    this.on(code.BLOOD_EQUIP_ADD_S, () => HeroCultivateData.checkBloodRed(this.heroId));
    this.on(HERO_EQUIP_SELECT, ({ params }: Event<{ data: number[] }>) => {
      const [item] = params.data;
      if (item) net.cardWearEqu(item, this.heroId);
    });
    this.on(HERO_YOKE_LIGHT, () => this.updateHeroYokeBtn());
    this.on(GameEvent.windowListChanged, showResourcesAgain);
  }

  override addRed(): void {
    const dots = ["V_HERO_CULTIVATE", "V_HERO_STAR", "V_HERO_BLOOD", "V_HERO_TRAIN"];
    for (const [tab, redot] of dots.entries()) this.setTabData(tab, { redot });
  }

  override onShow(): void {
    const { id, colId, cards, defId, isBag } = this.args;
    const single: ShownHero = { defId, id: id ?? "", camp: 0, star: 0, level: 100 };
    this.heroes = cards ? cards.filter(({ type }) => type !== 0) : [single];
    if (!this.heroes.length) this.heroes = [single];
    this.heroIndex = -1;
    this.pageIndex = Tab.level;
    this.selectTab(Tab.level);
    this.upTabShow(!!isBag);
    const index = this.heroes.findIndex((hero) => (isBag ? hero.id === id : hero.colId === colId));
    this.head.hideTips();
    this.selectCardByIndex(Math.max(0, index));
  }

  override onHide(): void {
    PopupLabelService.instance.setEnabledCardEvent(false);
    const service = bloodWeapons();
    if (service) service.selectedCard = null;
    this.labelFight.text = "0";
    this.graphHero.unload();
    HeroCultivateData.upHero = null;
    EventMgr.dispatch(GameEvent.HERO_DETAIL_CLOSE);
  }

  private get heroId(): string {
    return this.args.id ?? "";
  }

  // Choosing the hero

  private selectCardByIndex(wanted: number): void {
    const index = this.presentFrom(wanted, wanted < this.heroIndex ? -1 : 1);
    const hero = this.heroes[index];
    if (!hero) return;
    this.labelFight.text = "0";
    const isOther = index !== this.heroIndex;
    this.heroIndex = index;
    this.btnCom.btnPrev.visible = this.presentFrom(index - 1, -1) >= 0;
    this.btnCom.btnNext.visible = this.presentFrom(index + 1, 1) >= 0;
    Object.assign(this.args, { id: hero.id, defId: hero.defId, colId: hero.colId });
    this.updateHeroCfg();
    this.updateTabs();
    this.updateCard();
    if (isOther) this.onMCHeroTap();
  }

  /** The next entry that still exists: heroes may have been given up since the window opened. −1 for none. */
  private presentFrom(index: number, direction: 1 | -1): number {
    const isGone = ({ id }: ShownHero) => this.args.isBag && !NewCardService.instance.isBagById(id!);
    while (this.heroes[index] && isGone(this.heroes[index]!)) index += direction;
    return this.heroes[index] ? index : -1;
  }

  private updateHeroCfg(): void {
    const { defId, id, colId, cards, isBag, showType } = this.args;
    const service = NewCardService.instance;
    this.card = service.getConfigByDefId(defId);
    const entry = colId ? JsonTableMgr.getByKey(ConfigType.cardCollection, colId) : undefined;
    const own = isBag ? service.getCardDataById(id!) : showType === completeRecord ? cards?.[0] : undefined;
    this.star = service.getStarConfigByStarId(own?.starId ?? entry?.starId ?? this.card?.starBaseDefId ?? 0);
    this.step = service.getStepsConfigByStepId(own?.stepId ?? entry?.stepId ?? this.card?.stepsDefId ?? 0);
  }

  private updateTabs(): void {
    if (!this.args.isBag) return;
    const service = bloodWeapons();
    const hero = NewCardService.instance.getCardDataById(this.heroId);
    const hasBlood =
      !!service &&
      !!findClass("BloodWeaponView") &&
      MyData.user.level >= service.getUnLockPlayerLevel() &&
      (hero?.star ?? 0) >= service.getUnLoackCardStarLevel();
    const hasTraining = !!hero && (hero.level > 0 || hero.resonancelevel > 0);
    this.frame.setTableVisible(Tab.star, !!this.star?.nextId);
    this.frame.setTableVisible(Tab.blood, hasBlood);
    this.frame.setTableVisible(Tab.training, hasTraining);
    const isGone = { [Tab.blood]: !hasBlood, [Tab.training]: !hasTraining }[this.pageIndex] ?? false;
    if (isGone) this.selectTab(Tab.level);
  }

  private onCardUpdate(): void {
    if (this.args.isBag && !NewCardService.instance.isBagById(this.heroId)) return;
    this.updateHeroCfg();
    this.updateTabs();
    this.updateCard();
  }

  // The hero

  private updateCard(): void {
    const { card } = this;
    if (!card) return;
    const hero = (this.shown = this.args.isBag ? this.ownHero() : this.otherHero());
    if (!hero) return;
    if (hero.targetHeroID) hero.constractType = 2;
    this.head.show(card, hero);
    this.graphHero.loadByData2(hero as never);
    this.graphHero.setAction("wait");
    this.showPower(hero.power ?? 0);
    this.updateView();
    this.updateHeroYokeBtn();
    this.worn.show(this.args.isBag ? NewCardService.instance.getCardDataById(this.heroId) : undefined);
  }

  private ownHero(): ShownHero | undefined {
    const hero = NewCardService.instance.getCardDataById(this.heroId);
    if (!hero) return undefined;
    HeroCultivateData.heroEquipRed(hero.id, true);
    HeroCultivateData.checkStarUpRed(hero.id);
    HeroCultivateData.checkTrainRed(hero.id);
    HeroCultivateData.checkMedalRed(hero.id);
    HeroCultivateData.checkBloodRed(hero.id);
    const service = bloodWeapons();
    if (service) service.selectedCard = hero;
    this.btnReset.visible = true;
    return hero;
  }

  private otherHero(): ShownHero {
    const hero: ShownHero = { ...this.heroes[this.heroIndex]!, id: "" };
    this.btnReset.visible = false;
    if (this.args.showType === completeRecord) return hero;
    hero.colId ??= NewCardService.instance.getCardColIdByDefId(hero.defId);
    const entry = JsonTableMgr.getByKey(ConfigType.cardCollection, hero.colId);
    const level = Math.max(this.star?.maxLv ?? 0, this.step?.maxLv ?? 0);
    if (entry)
      hero.power = HeroCultivateData.calcPowerToView(entry.cardId, entry.stepId, entry.starId, level);
    hero.star ||= this.star?.star;
    return hero;
  }

  private showPower(power: number): void {
    const before = Number(this.labelFight.text);
    const isTold = this.args.isBag && !HeroCultivateData.hasInMainStory(this.heroId);
    if (isTold && before && before !== power) TipsViewSystem.power(power, before);
    this.labelFight.text = String(power);
  }

  // Pages

  override onPageSelected(): void {
    if (this.shown) this.updateView();
  }

  private updateView(): void {
    const { id, isBag, showType, isBlood } = this.args;
    const isBloodPage = this.pageIndex === Tab.blood;
    const wasBlood = this.isBloodShown;
    this.isBloodShown = isBloodPage;
    if (isBloodPage) {
      showResources([]);
      this.bloodWeapon.itemRenderers = [BlankPage, findClass("BloodWeaponView") as typeof BlankPage];
      this.viewStack.switchPage(Tab.blood, null);
      this.bloodWeapon.switchPage(1, id);
      return;
    }
    if (wasBlood) this.bloodWeapon.switchPage(0, null);
    const args: HeroPageArgs = {
      id: isBag ? this.heroId : null,
      card: this.shown!,
      isBag,
      showType,
      isBlood,
    };
    this.viewStack.switchPage(this.pageIndex, args);
  }

  // What else can be tapped

  /** The hero shows what it can do, and says something. */
  private onMCHeroTap(): void {
    this.graphHero.setAction(Math.random() < 0.5 ? "attack_1" : "attack_2", 1);
    SoundMgr.inst.stopAllSound();
    const voice = this.card?.as;
    if (voice && voice !== "0") SoundMgr.inst.playSound(`${voice}_mp3`);
  }

  private onHeroYoke(): void {
    const service = HeroYokeService.instance;
    if (this.args.showType !== completeRecord) {
      service.curSelectPlayerID = MyData.user.id;
      service.curSelectCard = NewCardService.instance.getCardDataById(this.heroId) ?? null;
    }
    openScreen(WindowType.HeroYokeView);
  }

  private onReset(): void {
    if ((this.shown?.level ?? 0) > 1)
      openScreen(WindowType.HeroManagementRebirthTips, { cardId: this.heroId, reBirthType: 0 });
    else TipsViewSystem.show("当前英雄无需重生");
  }

  private updateHeroYokeBtn(): void {
    const { heroYokeBtn, card } = this;
    const service = HeroYokeService.instance;
    heroYokeBtn.visible = !!this.args.isHeroYoke && !!card && !!service.getConfigById(card.base_hero);
    const { redCom } = heroYokeBtn as View<typeof SideButton>;
    redCom.visible = heroYokeBtn.visible && service.heroYokeIsLightByCard(card!.id);
  }
}

register("NewHeroDetailView", NewHeroDetailView);
