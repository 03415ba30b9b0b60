/*
 * Turns a list of hero ids into one line with their total effect and a list of bonus groups, in
 * which each group cell fills a nested list with its levels. The window computes the groups once
 * per load; the cells only draw the flags and texts they are handed. Colours and controller pages
 * both follow `isActive`, so a reached bonus looks different at both depths.
 */
import type { BonusCard, BonusLevelRow, RaceHelpView as layout } from "#assets/ui/FightReady/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import {
  type BonusGroup,
  type BonusLevel,
  bonusText,
  currentEffect,
  RaceHelpUtils,
} from "./RaceHelpUtils.ts";

const { text_pass, text_sub, text_pass_s, text_unpass_s } = Color.dark;

/** Shows the bonuses for heroes of the same or of different camps. It is opened with the heroes' ids. */
export class RaceHelpView extends windowOf<typeof layout>("FightReady/RaceHelpView", "DIALOG") {
  override onLoad(): void {
    // Opened without data, the window shows every bonus as not reached.
    const heroes: readonly number[] = this.data ?? [];
    this.txt_currAttr.text = currentEffect(heroes);
    this.list_race.itemRenderer = BonusGroupItem;
    const groups = Object.values(RaceHelpUtils.getRaceObjs(heroes));
    this.list_race.data = groups;
    // Brings the first reached group into view. If the third is the first active one, the index is
    // 2; if none is, findIndex gives -1, which becomes 0, the top of the list.
    this.list_race.scrollToItem(
      Math.max(
        0,
        groups.findIndex(({ isActive }) => isActive),
      ),
    );
  }
}

class BonusGroupItem extends cellOf<typeof BonusCard, BonusGroup | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { isActive, name, icon, raceChilds } = this.data;
    const view = this.ui;
    view.getController("active_flag").page = isActive ? "yes" : "no";
    view.ld_icon.url = icon;
    view.txt_name.text = name;
    view.txt_name.color = isActive ? text_pass : Color.light.text;
    view.list_raceAttr.itemRenderer = BonusLevelItem;
    // The keys are numeric ids, so the levels come in ascending order of id.
    view.list_raceAttr.data = Object.values(raceChilds);
  }
}

class BonusLevelItem extends cellOf<typeof BonusLevelRow, BonusLevel | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { isActive, desc, attrs } = this.data;
    const { txt_attrName, txt_attrValue } = this.ui;
    this.pages.active = isActive ? "yes" : "no";
    txt_attrName.text = desc;
    txt_attrName.color = isActive ? text_pass : text_sub;
    // A value that is not absolute is in tenths of a percent: 150 is shown as +15%.
    txt_attrValue.text = bonusesIn(attrs).map(bonusText).join(" ");
    txt_attrValue.color = isActive ? text_pass_s : text_unpass_s;
  }
}

register(WindowType.RaceHelpView, RaceHelpView);
