/*
 * Draws one skill cell from a table step and the state that its owner has worked out. Each change
 * of `data` redraws the cell, and the arrow's tween is stopped when the cell leaves the screen.
 */
import type { GuildSkillRow } from "#assets/tables/guildSkill.ts";
import type { GuildSkillItem as layout } from "#assets/ui/Guild/GuildSkillView.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { R } from "#shell/ui/R.ts";
import { canPay, lastLevel } from "./research.ts";
import { firstBonus } from "../bonusTexts.ts";

/**
 * The numeric values pick the page name in `dataChanged`, so both orders must match.
 */
export enum SkillState {
  done,
  next,
  locked,
}

interface Skill {
  step: GuildSkillRow;
  state: SkillState;
}

const arrowTop = 40;

/** One of the six skills of a level. An arrow appears on the next one if the player can pay for it. */
export class GuildSkillItemRender extends cellOf<typeof layout, Skill>() {
  protected override dataChanged(): void {
    const { step, state } = this.data;
    this.pages.state = (["done", "next", "locked"] as const)[state];
    this.icon.url = R.getGuildSkillIcon(step.pic);
    this.frame.url = R.getGuildSkillKuang(step.type);
    this.level.text = `${step.lv}/${lastLevel}`;
    this.attribute.text = `${step.desc2}   ${firstBonus(step.attr)}`;
    this.showArrow(state === SkillState.next && step.lv < lastLevel && canPay(step));
  }

  private showArrow(isShown: boolean): void {
    const { arrow } = this;
    // A moving arrow is left alone, or each redraw would restart its motion.
    if (arrow.visible === isShown && isShown) return;
    arrow.visible = isShown;
    stopTweens(arrow);
    // A stopped tween can leave the arrow anywhere between 30 and 40.
    arrow.y = arrowTop;
    if (isShown)
      tween(arrow, 0)
        .to({ y: arrowTop - 10 }, 800, ease.sineInOut)
        .to({ y: arrowTop }, 800, ease.sineInOut);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    stopTweens(this.arrow);
    // Hidden, so that the next `showArrow(true)` starts the tween again.
    this.arrow.visible = false;
  }
}
