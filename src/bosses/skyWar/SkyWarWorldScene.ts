import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { Container } from "#engine/Container.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import { RenderLayer } from "#engine/pixi.ts";
import { TextField } from "#engine/text/TextField.ts";
import type { Touch } from "#engine/touch.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import type { Component } from "#kit/Component.ts";
import { packages } from "#kit/packages.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { parseServerID } from "#shell/util/numberTexts.ts";
import type { BehaviorAction } from "#world/engine/behaviors/BehaviorList.ts";
import { Behavior } from "#world/engine/behaviors/Behavior.ts";
import type { Entity } from "#world/engine/Entity.ts";
import { HPBar } from "#world/engine/looks/HPBar.ts";
import { ImageComponent } from "#world/engine/looks/ImageComponent.ts";
import { TitleGroup } from "#world/engine/looks/TitleGroup.ts";
import { Toucher } from "#world/engine/looks/Toucher.ts";
import { CameraVisibleSystem } from "#world/engine/systems/CameraVisibleSystem.ts";
import { PopTextSystem } from "#world/engine/systems/PopTextSystem.ts";
import { Actor } from "#world/engine/units/Actor.ts";
import { Animation } from "#world/engine/units/Animation.ts";
import { isOverlap } from "#world/engine/units/boxes.ts";
import { Mover } from "#world/engine/units/Mover.ts";
import { Warer } from "#world/engine/units/Warer.ts";
import { World } from "#world/engine/World.ts";
import { RectangleWorldMap, WorldMap } from "#world/engine/WorldMap.ts";
import type { CopyPlayer } from "../sharedCopy/CopyBattleView.ts";

const viewWidth = 640;
const map = { x: 0, y: 0, width: 1299, height: 1330 };
/** Below the sky. */
const ground = { x: 0, y: 360, width: map.width, height: map.height - 360 };
const bossPlace = { x: 640, y: 424 };
/** Where players come in, and how far from there. */
const [entrance, spread] = [{ x: map.width / 2, y: map.height / 2 }, 500];
const most = 51;
const speed = 10;
/** So far the view goes down: the life of the boss stays in sight. */
const descent = 100;
const drainTime = 5000;
const [guildColor, ownColor] = [0x7fb6ff, 0x00dc46];
/** How clearly the names of strangers are seen beside those of the player and his guild. */
const paleness = 0.7;
/** Whose name is seen where several would cover each other. */
enum Nearness {
  stranger,
  comrade,
  self,
}

const near = (middle: number) => middle + spread * (Math.random() - 0.5);

/** Walks somewhere else after some seconds. */
class Wander implements BehaviorAction {
  private runs = 0;

  execute(unit: Entity, _input: unknown, done: (answer?: unknown) => void): void {
    if (this.runs++ > 5 + 5 * Math.random()) {
      this.runs = 0;
      const goal = { x: map.width * Math.random(), y: 1070 * Math.random() };
      if (goal.y > ground.y) unit.getComponent(Mover)!.moveTo(goal.x, goal.y);
    }
    done(true);
  }
}

interface Avatar {
  player: CopyPlayer;
  nearness: Nearness;
  unit: Entity;
  titles: TitleGroup;
}

/** Among strangers, whoever stands lower. */
const isBefore = (one: Avatar, other: Avatar) =>
  one.nearness === other.nearness ? one.unit.y > other.unit.y : one.nearness > other.nearness;

/** The world of the sky war: the boss, the player who walks where he taps, and everybody else. It shows what it is told. */
export class SkyWarWorldScene extends Container {
  private readonly world = this.addChild(new World());
  private readonly texts = this.world.addSystem(PopTextSystem);
  /** Over all figures, whoever stands before whom. */
  private readonly names = new RenderLayer();
  private avatars: Avatar[] = [];
  private myPlayer: Entity | undefined;
  private boss: Entity | undefined;
  /** What the world knows of the player himself; the window of another player reads from it. */
  copyPlayerInfo: object = {};

  constructor() {
    super();
    const { world } = this;
    world.addSystem(CameraVisibleSystem);
    world.addComponent(RectangleWorldMap, WorldMap).setup(ground);
    world.camera.state.x = (map.width - viewWidth) / 2;
    this.layMap();
    this.view.addChild(this.names);
    this.on("addedToStage", () => frames.tick(this.step, this));
    this.on("removedFromStage", () => frames.untick(this.step, this));
  }

  /** Fills a screen of this height. */
  fit(height: number): void {
    const { camera } = this.world;
    const view = { x: 0, y: 0, width: viewWidth, height };
    camera.viewport = view;
    camera.range = { ...map, height: Math.max(height, Math.min(map.height, height + descent)) };
    this.clipTo(view);
  }

  private layMap(): void {
    const land = this.world.createEntity();
    land.srcZindex = 10_000;
    land.addComponent(ImageComponent).resource = "map_skywar_jpg";
    const toucher = land.addComponent(Toucher);
    toucher.onTouch = ({ data }: EngineEvent<Touch>) => {
      const { x, y } = this.world.entityContainer.fromStage(data.x, data.y);
      this.myPlayer?.getComponent(Mover)!.moveTo(x, y);
    };
  }

  private step(): void {
    const { world } = this;
    world.tick();
    world.entityContainer.setPosition(-world.camera.state.x, -world.camera.state.y);
    // Whose figure is left out in the crowd has no name there either.
    for (const { unit } of this.avatars) unit.visible = unit.getComponent(Animation)!.visible;
    this.sortNames();
  }

  /** A name that would cover a nearer one waits until there is room. One of them is looked at in each step. */
  private sortNames(): void {
    const seen = this.avatars.filter(({ unit }) => unit.visible);
    const one = seen[this.world.ticks % seen.length];
    if (!one) return;
    const { area } = one.titles;
    one.titles.visible = !seen.some(
      (other) => isBefore(other, one) && other.titles.visible && isOverlap(other.titles.area, area),
    );
  }

  // The boss

  /** Puts up a boss with so much life, in place of the one before. */
  createBoss(hero: number, hp: number, maxhp: number): void {
    this.clearBoss();
    const resource = getConfigByDefId(hero)?.dragonBones;
    if (!resource) return;
    const boss = this.world.createUnit({ resource }, bossPlace);
    boss.getComponent(Actor)!.scale = 0.9;
    boss.getComponent(Mover)!.speed = speed;
    boss.getComponent(Animation)!.enableCameraVisible = false;
    boss.addComponent(HPBar).skinName = { package: "SkyWar", resource: "SkyWarWorldHPBar" };
    Object.assign(boss.getComponent(Warer)!, { hp, maxhp });
    this.boss = boss;
    if (hp <= 0) this.fell();
  }

  /** Its life drains slowly, as the fights that cost it go on. */
  drainTo(hp: number): void {
    const { boss } = this;
    if (!boss) return;
    const warer = boss.getComponent(Warer)!;
    if (hp >= warer.hp) return;
    stopTweens(warer);
    tween<Warer>(warer)
      .to({ hp: Math.max(0, hp) }, drainTime)
      .call(() => hp <= 0 && this.fell());
    // It rises, and ends below the number over the head.
    this.texts.popupText("血量扣除", boss.x, boss.y - 130, 0xff6a5e);
  }

  private fell(): void {
    const { boss } = this;
    if (!boss) return;
    boss.getComponent(Animation)!.visible = false;
    const stone = boss.addComponent(ImageComponent);
    Object.assign(stone, { offsetX: -0.5, offsetY: -1, resource: "ui_mbtb_png" });
  }

  clearBoss(): void {
    if (!this.boss) return;
    stopTweens(this.boss.getComponent(Warer)!);
    this.world.removeEntity(this.boss);
    this.boss = undefined;
  }

  // The players

  getPlayerByID(id: number): CopyPlayer | undefined {
    return this.avatars.find(({ player }) => player.m_nPlayerID === id)?.player;
  }

  createPlayer(player: CopyPlayer, isOther: boolean): void {
    if (this.avatars.length >= most) return;
    const place = { x: near(entrance.x), y: near(entrance.y) };
    const resource = R.getDBUrlByModelId(player.m_nAppearance) || "hero_sd";
    const unit = this.world.createUnit({ resource }, place);
    unit.getComponent(Actor)!.scale = 0.5;
    unit.getComponent(Mover)!.speed = speed;
    const titles = unit.addComponent(TitleGroup);
    const nearness = isOther ? nearnessOf(player) : Nearness.self;
    titles.layer = this.names;
    writeTitles(titles, player, nearness === Nearness.stranger ? paleness : 1);
    this.avatars.push({ player, nearness, unit, titles });
    if (!isOther) {
      this.myPlayer = unit;
      unit.srcZindex = -map.height; // before everybody else
      unit.getComponent(Animation)!.enableCameraVisible = false;
      this.world.camera.followTarget(unit);
      return;
    }
    unit.getComponent(Behavior)!.setBehavior([new Wander()]);
    unit.addComponent(Toucher).onTouch = () =>
      openScreen(WindowType.SkyWarPlayerInfoView, {
        playerInfo: player,
        copyPlayerInfo: this.copyPlayerInfo,
      });
  }

  removePlayer(id: number): void {
    const gone = this.avatars.filter(({ player }) => player.m_nPlayerID === id);
    for (const { unit } of gone) this.world.removeEntity(unit);
    this.avatars = this.avatars.filter((avatar) => !gone.includes(avatar));
  }

  updatePlayerModel(id: number, appearance: number): void {
    const avatar = this.avatars.find(({ player }) => player.m_nPlayerID === id);
    if (avatar) avatar.unit.getComponent(Actor)!.resource = R.getDBUrlByModelId(appearance);
  }

  override dispose(): void {
    if (this.disposed) return;
    frames.untick(this.step, this);
    this.clearBoss();
    this.world.dispose();
    super.dispose();
  }
}

const nearnessOf = ({ m_strUnionName: guild }: CopyPlayer) =>
  guild && guild === MyData.user.unionName ? Nearness.comrade : Nearness.stranger;

const written = { width: 200, align: "center", fontSize: 18, bold: true, outlineWidth: 2 } as const;

/** His name, his guild, and a title worth showing. */
function writeTitles(titles: TitleGroup, player: CopyPlayer, alpha: number): void {
  const { m_nServerID, m_strNickname, m_strUnionName, m_nTitle } = player;
  const name = Object.assign(new TextField(`S${parseServerID(m_nServerID)}.${m_strNickname}`), written, {
    alpha,
  });
  if (player.m_nPlayerID === MyData.user.id) name.color = ownColor;
  titles.append({ display: name, zIndex: 1, offsetY: 30 });
  if (m_strUnionName) {
    const guild = Object.assign(new TextField(`[${m_strUnionName}]`), written, {
      color: guildColor,
      alpha,
    });
    titles.append({ display: guild, zIndex: 2, offsetY: 30 });
  }
  if (!m_nTitle || !JsonTableMgr.getByKey(ConfigType.title, m_nTitle)?.skyWarOpen) return;
  const badge = new UserTitleItem();
  badge.skinName = packages.create("ui://common/TitleBadge") as Component;
  badge.id = m_nTitle;
  titles.append({ display: badge.ui, zIndex: 3, offsetY: 10 });
}
