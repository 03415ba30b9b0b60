/*
 * Builds the window of one hero from four tabs, four equipment cells and two medal cells. The
 * cells are grouped into EquipPlaces and MedalPlaces in onInit, and showMore later gives both
 * groups the player's own record, or undefined if there is none. A card message from the server
 * leads to onCardUpdate when it names the shown hero.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { NewHeroDetailView as layout } from "#assets/ui/HeroCultivate/NewHeroDetailView.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import type { ShownHero } from "./detailRecords.ts";
import { EquipPlaces } from "./EquipPlaces.ts";
import { equipmentPage } from "./HeroDetailView.ts";
import { HeroEquipSlotRender } from "./HeroEquipSlotRender.ts";
import { bloodTab, starTab, trainingTab } from "./heroTabs.ts";
import { HeroWindow } from "./HeroWindow.ts";
import { MedalPlaces } from "./MedalPlaces.ts";
import { MedalSlot } from "./MedalSlot.ts";
import { NewHeroDetailCultivatePage } from "./NewHeroDetailCultivatePage.ts";

const levelTab = {
  view: "NewHeroDetailCultivatePage",
  page: NewHeroDetailCultivatePage,
  redot: "V_HERO_CULTIVATE",
};

type Worn = "equip1" | "equip2" | "equip3" | "equip4" | "rune1" | "rune2";

/** The window of one hero, with its equipment beside the figure. */
export class NewHeroDetailView extends fromLayout<typeof layout, HeroWindow, Worn>(HeroWindow) {
  equip1 = onChild(HeroEquipSlotRender);
  equip2 = onChild(HeroEquipSlotRender);
  equip3 = onChild(HeroEquipSlotRender);
  equip4 = onChild(HeroEquipSlotRender);
  rune1 = onChild(MedalSlot);
  rune2 = onChild(MedalSlot);
  private equipment!: EquipPlaces;
  private medals!: MedalPlaces;

  constructor() {
    super(WindowType.NewHeroDetailView, [levelTab, starTab, bloodTab, trainingTab]);
  }

  override onInit(): void {
    super.onInit();
    // The numbered cells get their meaning here: equip1 takes weapons, equip2 shoes, equip3
    // clothes and equip4 the head part. A swapped name would put items into the wrong cell.
    const { equip1: weapons, equip2: shoes, equip3: clothes, equip4: head } = this;
    const { btnEquipAll, btnUnequipAll } = this;
    const slots = { weapons, shoes, clothes, head };
    this.equipment = new EquipPlaces({ slots, btnEquipAll, btnUnequipAll });
    // The order matters, since MedalPlaces derives the part number from the index: rune1 becomes
    // part 1 and rune2 part 2.
    this.medals = new MedalPlaces([this.rune1, this.rune2]);
  }

  override onLoad(): void {
    super.onLoad();
    // The arguments are read at the tap, not when the listener is added, so the other window opens
    // with the current ones and just the page index replaced.
    this.addClickListener(this.btnMore, () =>
      openScreen(WindowType.HeroDetailView, { ...this.args, pageIndex: equipmentPage }),
    );
  }

  protected override hear(): void {
    super.hear();
    // One message can carry several cards. The window updates once if the shown hero is among them
    // and ignores the message otherwise.
    this.on(code.CARD_INFO_SYNC_S, ({ params }: Event<{ CardInfos: CardInfo[] }>) => {
      if (params.CardInfos.some(({ Id }) => Id === this.heroId)) this.onCardUpdate();
    });
  }

  protected override showMore(_hero: ShownHero, own?: NewCardData): void {
    // Without an own record the medal cells and the button for more are hidden.
    this.equipment.show(own);
    this.medals.show(own);
    this.btnMore.visible = !!own;
  }
}

register("NewHeroDetailView", NewHeroDetailView);
