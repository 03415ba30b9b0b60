import type { UI_FightReadyHeroLeft as layout } from "#assets/ui/FightReady/slots.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import type { ModelRecord } from "#home/widgets/heroModels.ts";
import { BuffTips } from "../replay/units/BuffTips.ts";
import type { LineupCard } from "./records.ts";

/** The direction for the enemy's side: to the left. */
const left = 4;
/** A point above the feet. The signs of bonuses appear halfway up to it, just above the face. */
const aboveHead = { x: 0, y: -210 };

/** A hero at its place in a lineup, with the permanent effects of its model. Signs for bonuses rise from it. */
export class FightReadyHeroRender extends cellOf<typeof layout, any>() {
  scale = 0.35;
  /** The size of a monster, as a multiple of the usual one. */
  large = 1;
  dir = 6;
  card: LineupCard | null = null;
  hero: CardUIModel | null = null;
  /** Rows of `modelEffect`. */
  private modelEffects: readonly number[] = [];
  private readonly moduleEffectDisplays = new Map<number, Dragonbones>();
  private readonly buffs = new Set<number>();
  private tips!: BuffTips;

  protected override createChildren(): void {
    this.tips = new BuffTips(this.graphHero, () => aboveHead);
    this.shadow.url = "battle_hero_shadow_png";
  }

  setCard(card: LineupCard): void {
    this.card = card;
    if (!this.hero) {
      this.hero = new CardUIModel(false);
      this.hero.touchable = false;
      this.graphHero.addChild(this.hero);
    }
    this.hero.loadByData2(card as ModelRecord);
    this.hero.setAction("wait");
    this.updateScale();
    this.updateEffects();
  }

  setDir(direction: number): void {
    this.dir = direction;
    this.updateScale();
  }

  /** The effects appear when the next card is set. */
  setModelEffects(effects: readonly number[]): void {
    this.modelEffects = effects;
  }

  /** Shows a rising sign for a bonus, but only once for each bonus. */
  addBuff(buff: number): void {
    if (this.buffs.has(buff)) return;
    this.buffs.add(buff);
    const type = JsonTableMgr.getByKey(ConfigType.skillBuff, buff)?.type;
    // Bonuses for a whole fight show no sign there, because the signs would cover all fighters at once.
    const { texticon, icon } = JsonTableMgr.getByKey(ConfigType.skillBuffType, type) ?? {};
    if (texticon || icon) this.tips.push(texticon || icon!);
  }

  private updateScale(): void {
    const scale = this.scale * this.large;
    this.hero?.setScale(this.dir === left ? -scale : scale, scale);
  }

  private updateEffects(): void {
    const { hero } = this;
    for (const effect of this.modelEffects) {
      const row = JsonTableMgr.getByKey(ConfigType.modelEffect, effect);
      if (!hero || !row || row.pos !== 0 || this.moduleEffectDisplays.has(effect)) continue;
      const [skeleton, atlas, sheet] = filesOf(row.resource);
      const display = new Dragonbones(skeleton, atlas, sheet);
      display.touchable = false;
      display.setPosition(hero.x, hero.y);
      display.setScale(hero.scaleX, hero.scaleY);
      display.setAction("", 0);
      this.graphHero.addChild(display);
      this.moduleEffectDisplays.set(effect, display);
    }
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    for (const display of this.moduleEffectDisplays.values()) display.dispose();
    this.moduleEffectDisplays.clear();
    this.tips.dispose();
  }

  override dispose(): void {
    super.dispose();
    this.hero?.dispose();
    this.hero = null;
  }
}
