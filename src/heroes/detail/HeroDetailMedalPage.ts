/*
 * Draws the two medal places of a hero with a name and a list of attributes for each. MedalPlaces
 * handles the slots and the taps; it is made once along with the page's children and receives the
 * hero at each redraw. The page fills in the texts and borrows a hint from MedalPlaces where a
 * place has no attributes to list.
 */
import type { HeroDetailMedalPage as layout } from "#assets/ui/HeroCultivate/HeroDetailView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { WornMedal } from "#declarations/NewCardData.ts";
import { onChild } from "#kit/renders/binding.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { heroPageOf } from "./HeroPage.ts";
import { MedalPlaces } from "./MedalPlaces.ts";
import { MedalSlot } from "./MedalSlot.ts";

/** The two medals of a hero and their attributes. */
export class HeroDetailMedalPage extends heroPageOf<typeof layout, "rune1" | "rune2">(
  "HeroCultivate/HeroDetailMedalPage",
) {
  rune1 = onChild(MedalSlot);
  rune2 = onChild(MedalSlot);
  /**
   * Set in createChildren, which has to run before the first redraw uses it.
   */
  private medals!: MedalPlaces;

  protected override createChildren(): void {
    this.medals = new MedalPlaces([this.rune1, this.rune2]);
    // The words below a medal belong to it.
    for (const [index, area] of [this.area1, this.area2].entries())
      area.on("touchTap", () => this.medals.onTap(index), this);
  }

  override onShow(): void {
    this.showResources([]);
  }

  protected override commitProperties(): void {
    const { own: hero } = this;
    if (!hero) return;
    this.medals.show(hero);
    this.name1.text = nameOf(hero.rune1);
    // gainsOf returns an empty text both for an empty place and for a medal without attributes, so
    // `||` brings in the hint in either case.
    this.gains1.text = gainsOf(hero.rune1) || this.medals.hintOf(0);
    this.name2.text = nameOf(hero.rune2);
    this.gains2.text = gainsOf(hero.rune2) || this.medals.hintOf(1);
  }
}
register("HeroDetailMedalPage", HeroDetailMedalPage);

/**
 * An empty place gets the general word for a medal, while a medal without a row in the table gets
 * an empty name.
 */
const nameOf = (medal?: WornMedal) =>
  medal ? (JsonTableMgr.getByKey(ConfigType.rune, medal.defId)?.name ?? "") : "勋章";

const gainsOf = (medal?: WornMedal) =>
  (medal?.AttributeData ?? [])
    .map(({ id, type, value }) => {
      // Type 1 is a plain amount. Other types are stored in tenths of a percent, so 125 is shown
      // as 12.5%.
      const amount = type === 1 ? value : `${(value ?? 0) / 10}%`;
      return `${AttributeIdType.getAttrNameById2(id ?? 0)}+${amount}`;
    })
    .join("\n");
