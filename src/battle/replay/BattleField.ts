import type { HurtEntry } from "#declarations/BattleReport.ts";
import { airOver } from "#declarations/lands.ts";
import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Point, Rect } from "#engine/geometry.ts";
import { Shape } from "#engine/Shape.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { Loader } from "#kit/Loader.ts";
import { Img } from "#shell/resources/Img.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { BattleEffectDisplay } from "./BattleEffectDisplay.ts";
import { BulleTextContainer } from "./numbers/BulleTextContainer.ts";
import { damageText, healText, type NumberLook } from "./numbers/damageText.ts";
import { placeSides } from "./placement.ts";
import { playScreenMovie, showSkillBanner } from "./skills/screenEffects.ts";
import type { Hero } from "./units/Hero.ts";

const fadeTime = 200;
/** How far the dark layer extends above and below the ground, for tall phones. */
const beyond = 300;
/** Moves fighters behind the dark layer of a great skill. */
const behindMask = 5000;

interface Sortable extends DisplayObject {
  srcZindex?: number;
}

/**
 * The field on which a fight is shown: the fighters, missiles and effects, the numbers, and the dark layer for great
 * skills. It also works while nobody is watching.
 */
export class BattleField extends Container {
  readonly roleLayer = new Container();
  /** Whether the bar of a boss is at the place where the names of skills are usually shown. */
  hasBossBar = false;
  readonly heroArr1: (Hero | undefined)[] = [];
  readonly heroArr2: (Hero | undefined)[] = [];
  private readonly background = new Img(false);
  private readonly air = new Loader();
  private readonly shadowLayer = new Container();
  private readonly numbers = new BulleTextContainer();
  private readonly mask = new Shape();
  private places = placeSides();
  private speed = 1;
  private built = false;

  constructor() {
    super();
    this.setSize(640, 1136);
    this.on("addedToStage", this.onAdded, this);
    this.on("removedFromStage", this.onRemoved, this);
  }

  /** Builds the layers, once. */
  onInit(): void {
    if (this.built) return;
    this.built = true;
    this.background.anchorX = this.background.anchorY = 0.5;
    this.background.touchable = this.air.touchable = false;
    this.roleLayer.sorted = true;
    this.mask.visible = false;
    this.mask.touchable = false;
    this.roleLayer.addChild(this.mask);
    for (const layer of [this.background, this.air, this.shadowLayer, this.roleLayer, this.numbers])
      this.addChild(layer);
  }

  private onAdded(): void {
    this.onInit();
    this.onSize();
    this.numbers.start();
    frames.tick(this.sortRoles, this);
  }

  private onRemoved(): void {
    this.numbers.stop();
    frames.untick(this.sortRoles, this);
  }

  protected override onSize(): void {
    const { width, height, background, air, mask, numbers } = this;
    background.setPosition(width / 2, height / 2);
    air.setPosition(0, (height - 1330) / 2);
    mask.setPosition(0, 0);
    mask.anchorY = beyond;
    mask.setSize(width, height + 2 * beyond);
    numbers.setSize(width, height);
    mask.draw({ color: 0, colorAlpha: 0.6 });
  }

  protected set backgroundPicture(name: string) {
    this.background.url = name;
    this.air.url = airOver(name);
  }

  /** Calls back after some milliseconds, unless the fight has ended by then. */
  after(time: number, callback: () => void): void {
    tween<BattleField>(this).wait(time).call(callback);
  }

  // Fighters and places

  get timeScale(): number {
    return this.speed;
  }
  /** The speed of fighters and effects. Pauses, fades and numbers are not affected. */
  set timeScale(value: number) {
    this.speed = value;
    for (const hero of this.heroes()) hero.timeScale = value;
  }

  protected placeAnew(): void {
    this.places = placeSides();
  }

  sideOf(side: number): (Hero | undefined)[] {
    return side === 2 ? this.heroArr2 : this.heroArr1;
  }

  heroes(): Hero[] {
    return [...this.heroArr1, ...this.heroArr2].filter((hero) => hero !== undefined);
  }

  getHero(side: number, pos: number): Hero | undefined {
    return this.sideOf(side)[pos];
  }

  getPointByPos(side: number, pos: number): Point {
    return this.places[side === 2 ? 1 : 0].points[pos] ?? { x: 0, y: 0 };
  }

  getTeamArea(side: number): Rect {
    return this.places[side === 2 ? 1 : 0].area;
  }

  getTeamAreaCenter(side: number): Point {
    const { x, y, width, height } = this.getTeamArea(side);
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** The point between the two sides. */
  getSceneAreaCenter(): Point {
    const left = this.getTeamArea(1);
    return { x: (left.x + left.width + this.getTeamArea(2).x) / 2, y: left.y + left.height / 2 };
  }

  /** Fighters who stand lower are drawn above the others. */
  protected sortRoles(): void {
    for (const child of this.roleLayer.children as Sortable[]) {
      child.order = child.y + 100_000 - (child.srcZindex ?? 0);
    }
  }

  // Effects and sounds

  /** Plays an effect once, between the fighters. */
  playEffect(name: string, { x, y }: Point, rotation = 0, done?: () => void, owner?: unknown): void {
    const effect = new BattleEffectDisplay(name, true);
    effect.setPosition(x, y);
    effect.rotation = rotation;
    if (done) effect.once("complete", () => done.call(owner));
    this.roleLayer.addChild(effect);
  }

  /** Announces a skill with the hero's head and the skill's name. The action does not wait for this. */
  playSkillpose(
    picture: string,
    side: number,
    hero: number,
    skin: number,
    fast: number,
    next: () => void,
    name = "",
  ): void {
    if (this.stage) showSkillBanner(this, { picture, side, hero, skin, name }, this.speed * (fast ? 1.3 : 1));
    next();
  }

  /** Plays an effect on the whole screen. */
  playMovie(name: string, next: () => void): void {
    playScreenMovie(this, name, next);
  }

  shake(): void {
    this.swing(6, 20);
  }

  shake2(): void {
    this.swing(8, 40);
  }

  shake3(): void {
    this.swing(16, 60);
  }

  private swing(reach: number, time: number): void {
    stopTweens(this.shaking);
    const swinging = tween<{ y: number }>(this.shaking);
    for (const way of [-1, 1, -1, 1, -1, 1]) swinging.to({ y: way * reach }, time);
    swinging.to({ y: 0 }, 10);
  }

  /** The shaking object has tweens of its own, so that they do not interfere with the pauses of the scene. */
  private readonly shaking = shaker(this);

  playSound(name: string): void {
    if (this.stage) SoundMgr.inst.playSound(name);
  }

  /** Darkens everything except these fighters. */
  fadeinBlackMap(seen: readonly Hero[]): void {
    for (const hero of this.heroes()) hero.srcZindex = seen.includes(hero) ? 0 : behindMask;
    stopTweens(this.mask);
    this.mask.visible = true;
    this.mask.alpha = 0;
    tween<Shape>(this.mask).to({ alpha: 1 }, fadeTime);
  }

  fadeoutBlackMap(): void {
    if (!this.mask.visible) return;
    for (const hero of this.heroes()) hero.srcZindex = 0;
    stopTweens(this.mask);
    tween<Shape>(this.mask).to({ alpha: 0 }, fadeTime).set({ visible: false });
  }

  /** Shows a loss of health as a number above a fighter. */
  showSubHPAniByHurtData(
    hero: Hero,
    value: number,
    entry: HurtEntry | null,
    buffType = -1,
    fromHero: Hero | null = null,
  ): void {
    this.float(hero, damageText(value, entry ?? [], buffType));
    this.emit("hurt", { hero, value, fromHero });
  }

  showAddHPAni(hero: Hero, value: number): void {
    this.float(hero, healText(value));
  }

  /** The parts of the field that are covered by something else, where numbers could not be read. */
  set covered(places: readonly Rect[]) {
    this.numbers.covered = places;
  }

  private float(hero: Hero, { text, font }: NumberLook): void {
    this.numbers.push(text, hero.x, hero.y, hero.teamID === 1 ? -1 : 1, font);
  }

  override dispose(): void {
    stopTweens(this);
    stopTweens(this.mask);
    stopTweens(this.shaking);
    super.dispose();
  }
}

function shaker(field: BattleField): { y: number } {
  return {
    get y() {
      return field.y;
    },
    set y(value) {
      field.y = value;
    },
  };
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    hurt: { hero: Hero; value: number; fromHero: Hero | null };
  }
}
