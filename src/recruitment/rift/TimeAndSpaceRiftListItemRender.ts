import type { RiftHero as layout } from "#assets/ui/RecruitmentView/rift.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { chanceText } from "./points.ts";

export interface RiftHeroEntry {
  /** The id of the row in the table `draw`. */
  heroID: number;
  /** The position of the hero among the offered ones. */
  posID: number;
  num: number;
  /** The chance in hundredths of a percent. */
  per: number;
  /** The position that was selected when the list was made. */
  nID: number;
}

const light = "ui_sklh";

/** The hero in a row of the table `draw`. */
export function heroOfDraw(row: number) {
  const [award] = readDropText(JsonTableMgr.getByKey(ConfigType.Draw, row)?.awards);
  return award && JsonTableMgr.getByKey(ConfigType.card, award.itemID);
}

/** A hero of the rift. A tap selects it, and the small button shows its description. */
export class TimeAndSpaceRiftListItemRender extends cellOf<
  typeof layout,
  RiftHeroEntry | null,
  "mcGraph" | "effGraph1" | "effGraph2"
>() {
  mcGraph = onChild(HeroGraphRender);
  effGraph1 = onChild(DBGraphRender);
  effGraph2 = onChild(DBGraphRender);
  /** The tap on the small button also reaches the cell, which has to ignore it. */
  private asksForTips = false;

  protected override createChildren(): void {
    this.listConfigStar.itemRenderer = HeroStarRender;
    this.tipsBtn.on("touchTap", this.onTips, this);
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    const hero = this.data && heroOfDraw(this.data.heroID);
    this.ui.getController("type").selectedIndex = hero ? 0 : 1;
    if (!this.data || !hero) return;
    this.mcGraph.load(JsonTableMgr.getByKey(ConfigType.cardStar, hero.starBaseDefId)?.dragonBones ?? "");
    this.mcGraph.setAction("wait");
    this.mcGraph.setScale(0.5);
    for (const [place, action] of [
      [this.effGraph1, "guangzhu"],
      [this.effGraph2, "lizi"],
    ] as const) {
      place.load(light);
      place.setAction(action);
    }
    this.campIcon.url = R.getCardRaceBigIconURL(hero.race);
    this.listConfigStar.data = GameUtils.parseStarList(hero.star) ?? [];
    this.nameTxt.text = hero.name;
    this.nameTxt.color = Color.getColoryByType(hero.color);
    this.numTxt.text = chanceText(this.data.per);
  }

  private onTips(): void {
    const hero = this.data && heroOfDraw(this.data.heroID);
    this.asksForTips = true;
    if (hero)
      openScreen(WindowType.HeroManagementHeroInfo, {
        id: null,
        index: hero.id,
        defId: hero.id,
        isHideEquip: true,
      });
  }

  private onTap(): void {
    const { data, asksForTips } = this;
    this.asksForTips = false;
    if (data && !asksForTips) EventMgr.dispatch(GameEvent.TIME_SPACE_SELECT, data.posID);
  }
}
