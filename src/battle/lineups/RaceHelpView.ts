import type { BonusCard, BonusLevelRow, RaceHelpView as layout } from "#assets/ui/FightReady/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { lang } from "#shell/start/lang.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { type BonusGroup, type BonusLevel, RaceHelpUtils } from "./RaceHelpUtils.ts";

const { text_pass, text_sub, text_pass_s, text_unpass_s } = Color.dark;

export interface RaceHelpView extends Children<typeof layout> {}

/** What heroes of the same camp or of different camps give to a lineup. It opens with the heroes' ids. */
export class RaceHelpView extends GameWindow {
  constructor() {
    super(WindowType.RaceHelpView, "FightReady", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    const groups = Object.values(RaceHelpUtils.getRaceObjs(this.data ?? []));
    this.txt_currAttr.text = lang(614) + (currentEffect(groups) || lang(615));
    this.list_race.itemRenderer = BonusGroupItem;
    this.list_race.data = groups;
  }
}

/** The sum of the earned bonuses by attribute. */
export function currentEffect(groups: readonly BonusGroup[]): string {
  const sums = new Map<number, Bonus>();
  const levels = groups.flatMap(({ raceChilds }) => Object.values(raceChilds));
  for (const bonus of levels.filter(({ isActive }) => isActive).flatMap(({ attrs }) => bonusesIn(attrs))) {
    const { attrType, attrValue } = bonus;
    sums.set(attrType, { ...bonus, attrValue: attrValue + (sums.get(attrType)?.attrValue ?? 0) });
  }
  const ordered = [...sums.values()].sort((one, other) => one.attrType - other.attrType);
  return ordered.map(bonusText).join("   ");
}

function bonusText({ attrType, attrAbs, attrValue }: Bonus): string {
  const value = attrAbs === 1 ? attrValue : `${attrValue / 10}%`;
  return `${AttributeIdType.getAttrNameById2(attrType)}+${value}`;
}

class BonusGroupItem extends GListItemRender<BonusGroup | null> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { isActive, name, icon, raceChilds } = this.data;
    const view = this.ui as View<typeof BonusCard>;
    view.getController("active_flag").page = isActive ? "yes" : "no";
    view.ld_icon.url = icon;
    view.txt_name.text = name;
    view.txt_name.color = isActive ? text_pass : Color.light.text;
    view.list_raceAttr.itemRenderer = BonusLevelItem;
    view.list_raceAttr.data = Object.values(raceChilds);
  }
}

class BonusLevelItem extends GListItemRender<BonusLevel | null> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { isActive, desc, attrs } = this.data;
    const { txt_attrName, txt_attrValue } = this.ui as View<typeof BonusLevelRow>;
    txt_attrName.text = desc;
    txt_attrName.color = isActive ? text_pass : text_sub;
    txt_attrValue.text = bonusesIn(attrs).map(bonusText).join(" ");
    txt_attrValue.color = isActive ? text_pass_s : text_unpass_s;
  }
}

register(WindowType.RaceHelpView, RaceHelpView);
