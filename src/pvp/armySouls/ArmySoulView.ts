import type { ArmySoulView as layout } from "#assets/ui/ArmySoul/ArmySoulView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { Container } from "#engine/Container.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { Img } from "#shell/resources/Img.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { lang } from "#shell/start/lang.ts";
import { viewOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { ArmyCardItemRender } from "./ArmyCardItemRender.ts";
import { ArmyConfig } from "./ArmyConfig.ts";
import { ArmyData } from "./ArmyData.ts";
import { ArmyHeroItemRender } from "./ArmyHeroItemRender.ts";
import { defendersOf } from "./defenders.ts";
import { SoulRewardItem } from "./SoulRewardItem.ts";
import { showGifts } from "./soulTexts.ts";
import { allSouls, ownSouls, soulNumbered } from "./souls.ts";

const qualities = [6, 5, 4, 3, 2] as const;
const modules = {
  seats: ModuleId.ARMY_SOUL_PLAYER,
  souls: 0,
  rewards: ModuleId.ARMY_SOUL_REWARD,
  own: ModuleId.ARMY_SOUL_MINE,
} as const;
type Page = keyof typeof modules;

/** All levels of souls cost this item. */
const soulCrystal = 5000;
const { ArmyView: army } = WindowType;
const resourceBar = () => MyGame.inst.resourceBarLayer as ResourceBarLayer;

/** The position of the light behind the highest seat. */
const light = [315, 120] as const;

/** The page with the hall of the army souls. */
export class ArmySoulView extends viewOf<typeof layout, "myCard">("ArmySoul/ArmySoulView") {
  myCard = onChild(ArmyHeroItemRender);
  private page: Page = "souls";
  /** The ground below the seats. It scrolls with them. */
  private readonly ground = new Container();
  private animation: Dragonbones | null = null;
  /** The last displayed power of all souls. */
  private power = 0;

  override onInit(): void {
    super.onInit();
    this.playerList.itemRenderer = ArmyHeroItemRender;
    this.heroList.itemRenderer = ArmyCardItemRender;
    this.rewardList.itemRenderer = SoulRewardItem;
    this.myHeroList.itemRenderer = CardItemRender2;
    this.ground.touchable = false;
    this.ground.addChild(new Img(false)).url = "ui_1_junhun_colourdi_png";
    this.playerList.on("scroll", this.lowerGround, this);
    this.ui.getController("page").on("changed", this.onPage, this);
  }

  override onLoad(): void {
    for (const quality of qualities) {
      this.addClickListener(this[`btnQuality${quality}`], () => this.scrollTo(quality));
      RedMgr.register(`V_ARMY_SOUL_LV_${quality}`, this[`red${quality}`], this);
    }
    RedMgr.register("V_ARMY_SOUL_LV", this.btnSouls, this);
    RedMgr.register("V_ARMY_SOUL_REWARD", this.btnRewards, this);
    this.addClickListener(this.changeBtn, () => openScreen(WindowType.ArmySoulChangeView));
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.ArmyDetailView));
    this.on(GameEvent.ARMY_SOUL_PLAYER_LIST_UP, () => this.invalidateProperties());
    this.on(GameEvent.ARMY_SOUL_OCCUPY_UP, this.onSeat);
    this.on(GameEvent.ARMY_SOUL_LVUP, this.onLevel);
    this.on(GameEvent.ARMY_SOUL_REWARD_UP, this.onReward);
    for (const event of [GameEvent.updateItem, GameEvent.updateItems])
      this.on(event, () => this.invalidateProperties());
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, () => ArmyData.openArmySoul(false));
    this.page = OpenService.instance.checkOpen(modules.seats) ? "seats" : "souls";
    this.pages.page = this.page;
    this.invalidateProperties();
  }

  override onShow(): void {
    resourceBar().showResources(army, [soulCrystal]);
  }

  // Pages

  private onPage(): void {
    const { page } = this.pages;
    if (page === this.page) return;
    if (this.mayTurnTo(page)) {
      this.page = page;
      this.invalidateProperties();
    } else this.pages.page = this.page;
  }

  private mayTurnTo(page: Page): boolean {
    const module = modules[page];
    if (module && !OpenService.instance.checkOpen(module, true)) return false;
    if (page !== "own" || ownSouls().soul) return true;
    TipsViewSystem.show(lang(15006));
    return false;
  }

  private scrollTo(quality: number): void {
    const isSeats = this.page === "seats";
    const souls = isSeats ? ArmyConfig.getSoulList() : allSouls();
    const first = souls.findIndex((soul) => soul?.quality === quality);
    (isSeats ? this.playerList : this.heroList).scrollToItem(first, true, true);
  }

  protected override commitProperties(): void {
    if (this.page === "own" && !ownSouls().soul) this.pages.page = "seats";
    this.showPage[this.page]();
    for (const quality of qualities) this[`red${quality}`].alpha = Number(this.page === "souls");
  }

  private readonly showPage: Readonly<Record<Page, () => void>> = {
    seats: () => {
      this.playerList.data = ArmyConfig.getSoulList();
      this.lightUp();
      this.lowerGround();
    },
    souls: () => {
      this.heroList.data = allSouls();
      this.showPower();
    },
    rewards: () => {
      this.rewardList.data = ArmyData.getRewardList();
    },
    own: () => this.showOwn(),
  };

  // Seats

  private lightUp(): void {
    if (this.animation) return;
    const [skeleton, atlas, sheet] = filesOf("ui_jhbj") as [string, string, string];
    this.animation = this.ground.addChild(new Dragonbones(skeleton, atlas, sheet));
    this.animation.setPosition(...light);
    this.animation.setAction("caise", 0);
  }

  /** New cells are added at the lowest position, so the ground has to be moved below them again. */
  private lowerGround(): void {
    if (this.playerList.children[0] !== this.ground) this.playerList.addChildAt(this.ground, 0);
  }

  // The player's souls

  private showPower(): void {
    const power = ArmyData.getSoulPower();
    this.powerTxt.text = lang(15000, power);
    if (this.power && power > this.power) PopupLabelService.instance.showScoreChange(this.power, power);
    this.power = power;
  }

  /** If the player has lost the seat, opens the window of its new holder, where the player can take it back. */
  private onSeat(): void {
    if (!ownSouls().soul) ArmyData.openArmySoul(false);
    this.invalidateProperties();
  }

  private onLevel(): void {
    ArmyData.checkRed();
    this.invalidateProperties();
  }

  private onReward(): void {
    ArmyData.checkRewardRed();
    this.invalidateProperties();
  }

  private showOwn(): void {
    const soul = soulNumbered(ownSouls().soul);
    if (!soul) return;
    this.myCard.data = soul;
    this.soulTxt.text = soul.name;
    showGifts(this, soul);
    this.descTxt.text = `    ${soul.des}`;
    const record = ArmyData.getSoulData(soul.code);
    const heroes = record ? defendersOf(record) : ArmyData.getSoulDefaultList();
    this.myHeroList.data = heroes;
    this.noLineupTxt.visible = !heroes.length;
  }

  override onHide(): void {
    resourceBar().hideResources(army);
    this.rewardList.data = [];
    this.animation?.removeFromParent();
    this.animation?.clear();
    this.animation = null;
  }
}
register("ArmySoulView", ArmySoulView as never);
