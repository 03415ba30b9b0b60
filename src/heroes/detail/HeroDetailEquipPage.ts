/*
 * Shows what one of the player's heroes wears and handles taps on it. The five equipment places,
 * the core among them, are handed to EquipPlaces, which fills them and answers their taps. The
 * chip in the sixth place is handled here, because it is opened by level and has its own dialog.
 * Each redraw takes the hero's current data and passes it to the places, the core text and the
 * chip text in turn.
 */
import type { HeroDetailEquipPage as layout } from "#assets/ui/HeroCultivate/HeroDetailView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { EquipType } from "#declarations/items.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { EquipService } from "#services/heroes/EquipService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { gainLines, gemOf } from "./chips.ts";
import { EquipPlaces } from "./EquipPlaces.ts";
import { HeroEquipSlotRender } from "./HeroEquipSlotRender.ts";
import { heroPageOf } from "./HeroPage.ts";

type Wrapped = "equip1" | "equip2" | "equip3" | "equip4" | "equip5" | "equip6";

/** Everything that a hero wears: its equipment, its core and its chip. */
export class HeroDetailEquipPage extends heroPageOf<typeof layout, Wrapped>(
  "HeroCultivate/HeroDetailEquipPage",
) {
  equip1 = onChild(HeroEquipSlotRender);
  equip2 = onChild(HeroEquipSlotRender);
  equip3 = onChild(HeroEquipSlotRender);
  equip4 = onChild(HeroEquipSlotRender);
  equip5 = onChild(HeroEquipSlotRender);
  equip6 = onChild(HeroEquipSlotRender);
  /**
   * Created in createChildren, which must have run before the first commitProperties.
   */
  private equipment!: EquipPlaces;

  protected override createChildren(): void {
    // The layout's numbers don't follow the order of the parts elsewhere, so this line alone
    // decides which place shows which part.
    const { equip1: weapons, equip2: shoes, equip3: looking, equip4: head, equip5: clothes } = this;
    const { btnEquipAll, btnUnequipAll } = this;
    const slots = { weapons, shoes, looking, head, clothes };
    this.equipment = new EquipPlaces({ slots, btnEquipAll, btnUnequipAll });
    this.equip6.ui.on("touchTap", this.onGemTap, this);
    // The words beside a place belong to it.
    this.corePlate.on("touchTap", () => this.equipment.onTap("looking"), this);
    this.chipPlate.on("touchTap", this.onGemTap, this);
  }

  override onShow(): void {
    this.showResources([]);
  }

  protected override commitProperties(): void {
    const { own: hero } = this;
    if (!hero) return;
    HeroCultivateData.heroEquipRed(hero.id, true);
    this.equipment.show(hero);
    this.showCore(hero);
    this.showChip(hero);
  }

  private showCore({ looking }: NewCardData): void {
    // The same id finds the core's name in the item table and its attributes in this one. Without
    // a row, the text invites the player to equip a core.
    const row = JsonTableMgr.getByKey(ConfigType.itemShipin, looking);
    this.coreName.text = getItemConfig(looking)?.name ?? lang(685);
    this.coreGains.text = row ? gainLines(Attribute.list(row.attr1)) : "点击装备核芯";
  }

  private showChip(hero: NewCardData): void {
    const chip = gemOf(hero);
    this.equip6.data = EquipService.instance.createEquip(EquipType.gem, hero.gemLevel);
    this.chipName.text = chip?.name ?? lang(686);
    // Used only while there is no chip. With an opening level of 40, a hero at 39 is told the
    // level, and one at 40 is told to tap. Without a config row the level is 0, so every hero may
    // open it.
    const opening = hero.level < openingLevel() ? `英雄${openingLevel()}级可激活` : "点击激活";
    this.chipGains.text = chip ? gainLines(chip.attrs) : opening;
  }

  /**
   * An opened chip shows its details. Without one, a hero below the opening level gets a message,
   * and any other hero sends the request to open it. The limit is the same one that showChip uses
   * for its text.
   */
  private onGemTap(): void {
    const { own: card } = this;
    if (!card) return;
    if (card.gemLevel) openScreen(WindowType.HeroDetailGemTips, { equip: this.equip6.data, card });
    else if (card.level < openingLevel()) TipsViewSystem.show(lang(140));
    else net.cardGemStart(card.id, this.onGemOpen, this);
  }

  private onGemOpen(): void {
    TipsViewSystem.show(lang(138));
    HeroCultivateData.checkEquipRed();
  }
}
register("HeroDetailEquipPage", HeroDetailEquipPage);

/** The level from which the player can open a hero's chip. */
const openingLevel = () => JsonTableMgr.getList(ConfigType.heroConfig)?.[0]?.stoneOpenLevel ?? 0;
