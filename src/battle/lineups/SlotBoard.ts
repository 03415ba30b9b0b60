import { feet, type SlotBoard as layout, type SlotMark } from "#assets/ui/FightReady/slots.ts";
import { FightReadyPosType, FightReadyTeamType } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Container } from "#engine/Container.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import { makeDraggable } from "#kit/gestures.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { getLookConfig } from "#shell/util/tableLookups.ts";
import { FightReadyHeroDownRender } from "./FightReadyHeroDownRender.ts";
import { FightReadyHeroRender } from "./FightReadyHeroRender.ts";
import { isLed } from "./lessons.ts";
import { lineupCard } from "./lineupPower.ts";
import type { LineupCard, LineupSlot, SlotMap } from "./records.ts";

const { HERO, ENEMY } = FightReadyTeamType;
const { POS0, POS5, POS6 } = FightReadyPosType;

type Side = FightReadyTeamType;
type Mark = View<typeof SlotMark>;

/** A place of a side. The place of the super weapon is not on the field. */
export interface Slot {
  readonly id: FightReadyPosType;
  readonly pos: Mark | null;
  card: LineupSlot | null;
  render: FightReadyHeroRender | null;
  renderDown: FightReadyHeroDownRender | null;
}

/** A hero is put on a place if he is dropped closer than this, on both axes. */
const reach = 100;
const moveTime = 200;
const inFront = 10_000;
const bossEffect = 101;
/** The animations of a place when a hero is added or removed. */
const [coming, going] = ["newAnimation", "newAnimation_1"];

/**
 * The field of a lineup, where the player adds, removes and drags heroes. It sends "changed" when a hero was added,
 * removed or moved, and "dragged" with the two places.
 */
export class SlotBoard extends renderOf<typeof layout>() {
  readonly posSlotMap: Record<Side, Slot[]> = { [HERO]: [], [ENEMY]: [] };
  /** Whether the lineup is only shown: heroes can neither be dragged nor removed by a tap. */
  isFixed = false;
  /** Whether heroes appear at once, without an animation. */
  isCalm = false;
  private readonly heroes = new Container();
  /** Contains camps and levels, so that they are drawn in front of all figures. */
  private readonly signs = new Container();
  private readonly effects = new Container();
  private readonly upDownAnimList = new Map<FightReadyPosType, Dragonbones>();
  /** The place below the dragged hero. */
  private below: Slot | null = null;

  protected override createChildren(): void {
    for (const side of [HERO, ENEMY]) {
      for (let id = POS0; id <= POS5; id++) {
        const pos = this.ui.child(`pos${side}${id + 1}`) as Mark;
        [pos.anchorX, pos.anchorY] = feet.mark;
        this.posSlotMap[side].push({ id, pos, card: null, render: null, renderDown: null });
      }
    }
    this.posSlotMap[HERO].push({ id: POS6, pos: null, card: null, render: null, renderDown: null });
    this.heroes.sorted = true;
    this.effects.touchable = false;
    this.signs.touchable = false;
    for (const layer of [this.heroes, this.signs, this.effects]) this.ui.addChild(layer);
    this.updatePosList();
  }

  /** Puts the places where the table says. Without a row, they are not changed. */
  private updatePosList(): void {
    for (const side of [HERO, ENEMY]) {
      for (const { id, pos } of this.posSlotMap[side]) {
        const row = JsonTableMgr.getByKey(ConfigType.position, (side - 1) * (POS6 + 1) + id + 1);
        if (row) pos?.setPosition(row.x2, row.y2);
      }
    }
  }

  // Heroes and places

  /** The heroes of a side by slot. */
  entriesOf(side: Side): SlotMap {
    const filled = this.posSlotMap[side].filter(({ card }) => card);
    return Object.fromEntries(filled.map(({ id, card }) => [id, card]));
  }

  /** The heroes on the field, without the super weapon. */
  heroesOf(side: Side): LineupCard[] {
    return this.posSlotMap[side].flatMap(({ pos, card }) => (pos && card ? [card.card] : []));
  }

  get weapon(): LineupSlot | null {
    return this.posSlotMap[HERO][POS6].card;
  }
  set weapon(entry: LineupSlot | null) {
    this.posSlotMap[HERO][POS6].card = entry;
    this.emit("changed");
  }

  /** The place of one of the player's cards. */
  slotOf(id: LineupCard["id"]): Slot | undefined {
    return this.posSlotMap[HERO].find(({ pos, card }) => pos && card && String(card.card.id) === String(id));
  }

  getEmptyPosList(): Slot[] {
    return this.posSlotMap[HERO].filter(({ pos, card }) => pos && !card);
  }

  // Adding and removing

  upHero(side: Side, entry: LineupSlot, id: FightReadyPosType): void {
    const slot = this.posSlotMap[side][id];
    if (!slot?.pos) return;
    this.downHero(side, id, false);
    slot.card = { ...entry, card: lineupCard(entry.card) };
    slot.pos.getController("held").page = "taken";
    this.createHeroRender(side, slot, slot.card.card);
    if (side === HERO && !this.isCalm) this.playerUpDownAnim(coming, slot);
    this.emit("changed");
  }

  /** Replaces a whole lineup. */
  showSide(side: Side, lineup: SlotMap, animate = false): void {
    this.clearHeros(side, animate);
    if (side === HERO) this.weapon = lineup[POS6] ?? null;
    for (const { id, pos } of this.posSlotMap[side]) {
      const entry = lineup[id];
      if (pos && entry) this.upHero(side, entry, id);
    }
  }

  downHero(side: Side, id: FightReadyPosType, animate = true): void {
    const slot = this.posSlotMap[side][id];
    if (!slot?.card) return;
    slot.card = null;
    this.emit("changed");
    if (!slot.pos) return;
    slot.pos.getController("held").page = "free";
    for (const render of [slot.render, slot.renderDown]) {
      render?.dispose();
      render?.ui.dispose();
    }
    slot.render = slot.renderDown = null;
    if (side === HERO && animate) this.playerUpDownAnim(going, slot);
  }

  /** Removes all heroes of a side. The super weapon stays. */
  clearHeros(side: Side, animate = false): void {
    for (const { id, pos } of this.posSlotMap[side]) if (pos) this.downHero(side, id, animate);
  }

  private createHeroRender(side: Side, slot: Slot, card: LineupCard): void {
    const { x, y } = slot.pos!;
    const figure = this.heroes.addChild(packages.create("FightReady/UI_FightReadyHeroLeft"));
    [figure.anchorX, figure.anchorY] = feet.hero;
    figure.setPosition(x, y);
    figure.order = y;
    const render = (slot.render = bound(FightReadyHeroRender, figure));
    const look = card.look ? getLookConfig(card.look) : undefined;
    render.large = look?.large ?? 1;
    render.setModelEffects(look?.isBoss ? [bossEffect] : []);
    render.setCard(card);
    render.setDir(side === HERO ? 6 : 4);

    const sign = this.signs.addChild(packages.create("FightReady/UI_FightReadyHeroLeftDown"));
    [sign.anchorX, sign.anchorY] = feet.down;
    sign.setPosition(x, y);
    slot.renderDown = bound(FightReadyHeroDownRender, sign);
    slot.renderDown.setCard(card);
    figure.on("moved", () => sign.setPosition(figure.x, figure.y));
    if (side === HERO && !this.isFixed) this.letMove(figure, card);
  }

  private playerUpDownAnim(action: string, { id, pos }: Slot): void {
    let animation = this.upDownAnimList.get(id);
    if (!animation) {
      const [skeleton, atlas, sheet] = filesOf("ui_shangxiazhen");
      animation = this.effects.addChild(new Dragonbones(skeleton, atlas, sheet));
      animation.setScale(0.7);
      this.upDownAnimList.set(id, animation);
    }
    animation.setPosition(pos!.x, pos!.y);
    animation.setAction(action, 1);
  }

  // Dragging

  private letMove(figure: Component, { id }: LineupCard): void {
    makeDraggable(figure);
    // While the tutorial teaches dragging, a tap must not remove the hero.
    figure.on("touchTap", () => isLed() || this.downHero(HERO, this.slotOf(id)!.id), this);
    figure.on("dragStart", () => this.onHeroDragStart(figure), this);
    figure.on("dragMove", () => this.onHeorDragMove(this.slotOf(id)!, figure), this);
    figure.on("dragEnd", () => this.onHeroDragEnd(this.slotOf(id)!), this);
  }

  private onHeroDragStart(figure: Component): void {
    stopTweens(figure);
    figure.order = inFront;
    tween(figure).to({ scaleX: 1.12, scaleY: 1.12 }, 100, ease.quadOut);
    this.showPlaces("yes");
  }

  private onHeorDragMove(own: Slot, { x, y }: Component): void {
    const below = this.getPosByLocation(x, y);
    if (below === this.below) return;
    const left = this.below;
    this.below = below;
    for (const slot of this.posSlotMap[HERO]) {
      if (slot.pos) slot.pos.getController("cover").page = slot === below ? "on" : "off";
    }
    // The hero on that place moves at once, to show the result of the exchange.
    if (left && left !== own) moveTo(left, left.pos!);
    if (below && below !== own) moveTo(below, own.pos!);
  }

  private onHeroDragEnd(own: Slot): void {
    const target = this.below ?? own;
    this.below = null;
    this.showPlaces("no");
    this.switchHero(own.id, target.id);
    this.emit("dragged", [own.id, target.id]);
  }

  private showPlaces(open: "no" | "yes"): void {
    for (const { pos } of this.posSlotMap[HERO]) {
      if (!pos) continue;
      pos.getController("open").page = open;
      pos.getController("cover").page = "off";
    }
  }

  /** The first of the player's places that is close to a point. */
  private getPosByLocation(x: number, y: number): Slot | null {
    const isNear = ({ pos }: Slot) => pos && Math.abs(pos.x - x) < reach && Math.abs(pos.y - y) < reach;
    return this.posSlotMap[HERO].find(isNear) ?? null;
  }

  /** Exchanges the heroes on two of the player's places. */
  switchHero(from: FightReadyPosType, to: FightReadyPosType): void {
    const [one, other] = [this.posSlotMap[HERO][from], this.posSlotMap[HERO][to]];
    const { card, render, renderDown } = one;
    Object.assign(one, { card: other.card, render: other.render, renderDown: other.renderDown });
    Object.assign(other, { card, render, renderDown });
    for (const slot of new Set([one, other])) {
      slot.pos!.getController("held").page = slot.card ? "taken" : "free";
      if (slot.render) slot.render.ui.order = slot.pos!.y;
      moveTo(slot, slot.pos!);
    }
    this.emit("changed");
  }

  /** Removes everybody and frees the animations. */
  clear(): void {
    this.below = null;
    this.showPlaces("no");
    for (const side of [HERO, ENEMY]) this.clearHeros(side);
    this.posSlotMap[HERO][POS6].card = null;
    for (const animation of this.upDownAnimList.values()) animation.dispose();
    this.upDownAnimList.clear();
  }
}

function moveTo({ render }: Slot, { x, y }: { x: number; y: number }): void {
  if (!render) return;
  stopTweens(render.ui);
  tween(render.ui).to({ x, y, scaleX: 1, scaleY: 1 }, moveTime, ease.quadOut);
}

function bound<Render extends FairyRender>(type: new () => Render, component: Component): Render {
  const render = new type();
  render.skinName = component;
  return render;
}
