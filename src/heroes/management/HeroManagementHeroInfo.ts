/*
 * Shows a hero's name, power, attributes, stars and skills, from one of two sources. ownHero reads
 * the values of a hero the player has, while otherHero works them out from the tables for a hero
 * at a given star. Both give the same Shown record, which showHero draws without knowing where it
 * came from, and both set the arguments for the window of all attributes. onLoad then picks one of
 * three pages, which sets the height and decides whether equipment and medals are filled in.
 */
import type { HeroManagementHeroInfo as layout } from "#assets/ui/HeroManagement/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { EquipType, ShowItemType } from "#declarations/items.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { Attribute } from "#services/attributes/Attribute.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { EquipService } from "#services/heroes/EquipService.ts";
import type { CardRow } from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroInfoSkillListRender } from "../detail/skillCells.ts";
import { shownSkills } from "../detail/heroSkills.ts";
import { HeroEquipSlotRender } from "../detail/HeroEquipSlotRender.ts";
import { MedalSlot } from "../detail/MedalSlot.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";
import { medalPlacesOf } from "../rules/medalPlaces.ts";

interface Subject {
  /** The id of the player's hero. Without it, the hero of `defId` is shown. */
  id?: string | number | null;
  /**
   * Used when no hero of the player is found. If it is missing too, the id is read as the number
   * instead.
   */
  defId?: number;
  /**
   * Without a star, or with 0, the hero is shown with its base star and step rows.
   */
  star?: number;
  isHideEquip?: boolean | number;
}

/** A hero with the values that the dialog shows. */
interface Shown {
  row: CardRow;
  power: number;
  star: number;
  starId: number;
  stepId: number;
  step: number;
  stepMax: number;
  /** Attack, defence, life and speed. */
  values: readonly number[];
}

const { ATK, DEF, HP, SPEED } = AttributeIdType;
/**
 * showHero pairs these with the values by index, so both must keep the same order.
 */
const shownAttributes = [ATK, DEF, HP, SPEED];

/** The kinds of equipment in the order of their places. */
const parts = [
  ["equip1", EquipType.weapons, "weapons"],
  ["equip2", EquipType.head, "head"],
  ["equip4", EquipType.shoes, "shoes"],
  ["equip5", EquipType.clothes, "clothes"],
] as const;

/** A place for equipment. It has no red dot, because nothing can be changed here. */
class HeroInfoEquipRender extends HeroEquipSlotRender {
  protected override dataChanged(): void {
    // The base class runs first, so that whatever it does to the red dot is overridden by the next
    // line.
    super.dataChanged();
    this.imgRed.visible = false;
  }
}
register("HeroInfoEquipRender", HeroInfoEquipRender);

/** The player's heroes show their equipment. Spirits have neither attributes nor skills. */
const heights = { own: 706, plain: 480, spirit: 240 };

type Wrapped = "heroItem" | "equip1" | "equip2" | "equip4" | "equip5" | "slot0" | "slot1";
/** A short description of a hero: one of the player's, or any hero at a star. */
export class HeroManagementHeroInfo extends windowOf<typeof layout, Wrapped>(
  "HeroManagement/HeroManagementHeroInfo",
  "DIALOG",
) {
  heroItem = onChild(ShowItemRender);
  equip1 = onChild(HeroInfoEquipRender);
  equip2 = onChild(HeroInfoEquipRender);
  equip4 = onChild(HeroInfoEquipRender);
  equip5 = onChild(HeroInfoEquipRender);
  slot0 = onChild(MedalSlot);
  slot1 = onChild(MedalSlot);
  /** The arguments for the window of all attributes. */
  private attributesOf: object = {};

  override onLoad(): void {
    for (const list of [this.listAttr, this.listStar, this.listStarBg]) list.itemRenderer = GListLabelRender;
    this.skillList.itemRenderer = HeroInfoSkillListRender;
    this.onDisplayEvent(this.skillList, "itemTap", this.onSkillListItemClick);
    this.addClickListener(this.btnTip, () => openScreen(WindowType.HeroAttView, this.attributesOf));
    const { id, star, isHideEquip } = this.data as Subject;
    // An id that belongs to none of the player's heroes gives undefined here, and the dialog goes
    // on with otherHero.
    const own = id ? NewCardService.instance.getCardDataById(String(id)) : undefined;
    const shown = own ? this.ownHero(own) : this.otherHero(this.data);
    // Some callers pass heroes that do not exist.
    if (!shown) return this.close();
    // The star of the player's hero goes before the one in the arguments. If neither is there, the
    // icon gets no star.
    this.showHero(shown, own?.star ?? star);
    // The type is checked first, so a spirit gets the spirit page even if the player has it.
    const page = !shown.row.type ? "spirit" : own && !isHideEquip ? "own" : "plain";
    this.pages.c1 = page;
    this.ui.height = heights[page];
    // Has to follow the change of height, so that it works with the new size.
    this.onResize();
    // Equipment and medals are filled in only on the page that shows them.
    if (own && page === "own") this.dress(own);
  }

  private ownHero(hero: NewCardData): Shown | undefined {
    const row = NewCardService.instance.getConfigByDefId(hero.defId);
    if (!row) return undefined;
    this.attributesOf = { cardId: hero.id };
    const { attr201 = 0, attr202 = 0, attr203 = 0, attr204 = 0 } = hero;
    const { power, star, starId, stepId, step, stepMax } = hero;
    // attr203 stands before attr202, because the values hold defence before life.
    return { row, power, star, starId, stepId, step, stepMax, values: [attr201, attr203, attr202, attr204] };
  }

  /**
   * An id that is not a number becomes 0.
   */
  private otherHero({ id, defId = Number(id) || 0, star }: Subject): Shown | undefined {
    const service = NewCardService.instance;
    const row = service.getConfigByDefId(defId);
    // With a star, the rows for exactly that star are used. Without one, the hero's own row names
    // its base rows, and 0 is looked up if the hero is unknown.
    const starRow = star
      ? service.getCardStarCfgByStar(defId, star)
      : service.getStarConfigByStarId(row?.starBaseDefId ?? 0);
    const stepRow = star
      ? service.getMinStepIdByStar(defId, star)
      : service.getStepsConfigByStepId(row?.stepsDefId ?? 0);
    // A missing step row is tolerated and counts as step id 0 and level 0, but without a hero or
    // star row there is nothing to show.
    if (!row || !starRow) return undefined;
    // The hero is shown at the highest level that either row allows. If the star row allows 100
    // and the step row 80, the level is 100.
    const level = Math.max(starRow.maxLv, stepRow?.maxLv ?? 0);
    this.attributesOf = { defId, star: star ?? row.initStar, level };
    const stepId = stepRow?.id ?? 0;
    // The results come with life before defence, so they are put in the order of Shown when they
    // are returned below.
    const [atk = 0, hp = 0, def = 0, speed = 0] = HeroCultivateData.caclAttrs(
      defId,
      stepId,
      starRow.id,
      level,
    );
    return {
      row,
      star: starRow.star,
      starId: starRow.id,
      stepId,
      step: 1,
      power: HeroCultivateData.calcPowerToView(defId, stepId, starRow.id, level),
      stepMax: service.getCardMaxStepByDefId(defId),
      values: [atk, def, hp, speed],
    };
  }

  private showHero(
    { row, power, star, starId, stepId, step, stepMax, values }: Shown,
    cardStar?: number,
  ): void {
    const digits = String(row.id);
    // Ids that end in 00 or start with 9 get no button for the window of all attributes: 1200 and
    // 9015 hide it, 1201 shows it.
    this.btnTip.visible = !digits.endsWith("00") && !digits.startsWith("9");
    this.nameTxt.text = row.name;
    // Colours are counted from 0, so a hero with 1 star asks for colour 0.
    this.nameTxt.color = R.getHeroNameColor(star - 1);
    // A missing power is shown as 0.
    this.powerText.text = String(power || 0);
    this.heroItem.data = {
      type: ShowItemType.ItemType_3,
      itemID: row.id,
      count: 1,
      hideTips: 1,
      cardStar,
    } as never;
    // Only the number of entries matters. A step of 3 out of 5 gives three stars over a background
    // of five.
    this.listStar.data = Array(step).fill({});
    this.listStarBg.data = Array(stepMax).fill({});
    this.listAttr.data = shownAttributes.map((id, index) => ({
      icon: R.getAttrIconURL(id),
      title: Attribute.create(id, values[index]).toValueString(),
    }));
    // The cells get isOpen under two more names, so a skill that is not open yet is still listed
    // but not enabled.
    this.skillList.data = shownSkills(starId, stepId).map((skill) => ({
      ...skill,
      enabled: skill.isOpen,
      state: skill.isOpen,
    }));
  }

  private dress(hero: NewCardData): void {
    // Each entry of parts ties a slot of the dialog to a kind of equipment and to the field of the
    // hero that holds it. A new slot needs all three.
    for (const [slot, part, field] of parts)
      this[slot].data = EquipService.instance.createEquip(part, hero[field]);
    // The first two medal places fill the two slots in order.
    [this.slot0.data, this.slot1.data] = medalPlacesOf(hero);
  }

  private onSkillListItemClick({ data }: EngineEvent<ItemTap>): void {
    // A cell without a skill opens the tips with id 0.
    openScreen(WindowType.SkillTipsView, { skillID: data.data?.id ?? 0 });
  }
}
register("HeroManagementHeroInfo", HeroManagementHeroInfo);
