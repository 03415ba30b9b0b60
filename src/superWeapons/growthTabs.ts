/*
 * Defines what the three tabs of the weapon window show, cost and request. The window calls show
 * and priceOf each time it draws a tab, and raise after it has checked the price. As the tabs
 * share one button, each show has to set both its title and whether it is enabled. Prices come
 * from the row of the present level, and the requests return nothing, since new levels arrive as
 * pushes.
 */
import { Color } from "#declarations/Color.ts";
import { PropertyType } from "#declarations/heroes.ts";
import { SkillItemRenderData } from "#declarations/SkillItemRenderData.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import type { PropertyItem } from "./cells.ts";
import { NewGodWeaponService } from "./NewGodWeaponService.ts";
import type { NewGodWeaponView } from "./NewGodWeaponView.ts";
import type { Weapon } from "./Weapon.ts";

/** One of the ways to raise a super weapon. */
export interface GrowthTab {
  show(view: NewGodWeaponView, weapon: Weapon): void;
  /** The material and the money. Empty if the weapon can't be raised further. */
  priceOf(weapon: Weapon): ShowItem[];
  /**
   * Takes the weapon's id, not its number.
   */
  raise(id: number): void;
}

const { power, hp } = PropertyType.Type;
const [upgrade, atTheEnd] = [759, 212];
const reached = "ui_1_ryzq_jindutiao_dian_001_png";
const missed = "ui_1_ryzq_jindutiao_dian_002_png";

const service = () => NewGodWeaponService.instance;

/** Makes a text like "攻击+10%". */
const giftText = ({ attrType, attrAbs, attrValue }: Bonus) =>
  `${AttributeIdType.getAttrNameById2(attrType)}+${attrAbs === 2 ? `${attrValue / 10}%` : attrValue}`;

function showProperty(item: PropertyItem, icon: number, desc: string, value: number): void {
  item.setIcon(icon);
  item.setDescText(desc, `+${value}`);
}

function press({ levelUpBtn }: NewGodWeaponView, title: string, enabled = true): void {
  levelUpBtn.title = title;
  levelUpBtn.enabled = enabled;
}

const level: GrowthTab = {
  show(view, weapon) {
    const { atk, hp: life } = service().getGodWeaponAttrByLevel(weapon.number, weapon.level);
    showProperty(view.powerInfoText, power, lang(755), atk);
    showProperty(view.hpInfoText, hp, lang(756), life);
    showGifts(view, weapon);
    const need = service().getGodWeaponLevelNeedExp(weapon.levelRow!.id);
    view.progressLevel.max = need || 1;
    // With 50 of 200 points the bar shows 50 of 200. At the last level no points are needed, and 1
    // of 1 makes a full bar.
    view.progressLevel.value = need ? (weapon.record?.levelExp ?? 0) : 1;
    if (!need) view.progressLevel.title = lang(atTheEnd);
    // The button stays enabled at the last level. A tap then finds an empty price, and the window
    // shows a message instead of sending a request.
    press(view, lang(upgrade));
  },
  priceOf: ({ levelRow }) => readDropText(levelRow?.cost),
  raise: (id) => service().onGodWeaponUpgrade(id, 0),
};

/** The attributes that the levels of the skill add to all heroes. */
function showGifts(view: NewGodWeaponView, { number, skillLevel }: Weapon): void {
  // The rows are matched to these lines by position, so the table must list a weapon's rows in
  // rising order and have no more than three with attributes.
  const lines = [
    [view.progress8, view.buffLevelText8],
    [view.progress16, view.buffLevelText16],
    [view.progress24, view.buffLevelText24],
  ] as const;
  service()
    .getGodWeaponSkillAttrById(number)
    .forEach(({ id, extraAttrAdd }, index) => {
      const [dot, text] = lines[index]!;
      // Row 3016 of weapon 3 belongs to skill level 16, which is reached from exactly that level
      // on.
      const at = id - 1000 * number;
      const isReached = skillLevel >= at;
      text.text = `技能${at}级：${bonusesIn(extraAttrAdd).map(giftText).join(" ")}`;
      text.color = isReached ? Color.light.text_quality_green : Color.light.text_quality_white;
      dot.url = isReached ? reached : missed;
    });
}

const skill: GrowthTab = {
  show(view, { row, skillRow, skillLevel, level: weaponLevel }) {
    const id = Number(skillRow!.relevanceSkillIds);
    const config = SkillConfig.getSkillInfoConfigById(id);
    view.skillItem.data = new SkillItemRenderData(id, skillLevel, row!.skillIcon);
    view.skillNameText.text = config?.name ?? "";
    view.skillDescText.text = config?.desc ?? "";
    // The weapon's own level limits its skill. Below the limit the button is disabled and names
    // the level that is needed. The service uses the same limit for the red dot.
    const isOpen = weaponLevel >= skillRow!.limitLv;
    press(view, isOpen ? lang(upgrade) : lang(757, skillRow!.limitLv), isOpen);
  },
  priceOf: ({ skillRow }) => readDropText(skillRow?.cost),
  raise: (id) => service().onGodWeaponSkillUpgrade(id),
};

const damage = "技能伤害增加";

const refine: GrowthTab = {
  show(view, { refineRow, refineLevel }) {
    view.labCurRefLv.setVar("level", refineLevel);
    showProperty(view.refineInfoItem1, power, damage, refineRow!.addValue);
    // Refinements are linked by nextId. If it leads to no row, this is the last one: the fields
    // for the next refinement are hidden and the button is disabled.
    const next = service().getRefineConfigById(refineRow!.nextId);
    view.g_next_ref.visible = !!next;
    view.refineInfoItem2.ui.visible = !!next;
    press(view, lang(next ? upgrade : atTheEnd), !!next);
    if (!next) return;
    // Shown as one higher, so nextId has to lead to the following level.
    view.labNextRefLv.setVar("level", refineLevel + 1);
    showProperty(view.refineInfoItem2, power, damage, next.addValue);
  },
  priceOf: ({ refineRow }) => readDropText(refineRow?.cost),
  raise: (id) => service().onGodWeaponRefineUpgrade(id),
};

/** In the order of the tabs. */
export const growthTabs: readonly GrowthTab[] = [level, skill, refine];
