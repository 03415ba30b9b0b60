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
/** The ground, which starts below the sky. */
const ground = { x: 0, y: 360, width: map.width, height: map.height - 360 };
const bossPlace = { x: 640, y: 424 };
/** Where new players appear, and how far around that point. */
const [entrance, spread] = [{ x: map.width / 2, y: map.height / 2 }, 500];
const most = 51;
const speed = 10;
/** How far the view can move down. The boss's health must stay visible. */
const descent = 100;
const drainTime = 5000;
const [guildColor, ownColor] = [0x7fb6ff, 0x00dc46];
/** How visible the names of strangers are, compared to those of the player and the guild. */
const paleness = 0.7;
/** Decides whose name is shown if several would cover each other. Higher values win. */
enum Nearness {
  stranger,
  comrade,
  self,
}

const near = (middle: number) => middle + spread * (Math.random() - 0.5);

/** Walks to a random place after some seconds. */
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

/** Whether the first name has priority. Among equal ones, the figure that stands lower wins. */
const isBefore = (one: Avatar, other: Avatar) =>
  one.nearness === other.nearness ? one.unit.y > other.unit.y : one.nearness > other.nearness;

/**
 * The world of the sky war with the boss and all players. The player walks to where a tap is. The scene only shows
 * what the server reports.
 */
export class SkyWarWorldScene extends Container {
  private readonly world = this.addChild(new World());
  private readonly texts = this.world.addSystem(PopTextSystem);
  /** Above all figures. */
  private readonly names = new RenderLayer();
  private avatars: Avatar[] = [];
  private myPlayer: Entity | undefined;
  private boss: Entity | undefined;
  /** The world's data about the player of this client. The window of another player uses it. */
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

  /** Fits the scene to a screen of this height. */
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
    // If a figure is hidden because of the crowd, its name is hidden too.
    for (const { unit } of this.avatars) unit.visible = unit.getComponent(Animation)!.visible;
    this.sortNames();
  }

  /** Hides a name while it would cover one with priority. Each step checks one name. */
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

  /** Adds a boss with this health, and removes the last one. */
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

  /** Reduces the boss's health slowly, because the fights take some time too. */
  drainTo(hp: number): void {
    const { boss } = this;
    if (!boss) return;
    const warer = boss.getComponent(Warer)!;
    if (hp >= warer.hp) return;
    stopTweens(warer);
    tween<Warer>(warer)
      .to({ hp: Math.max(0, hp) }, drainTime)
      .call(() => hp <= 0 && this.fell());
    // The text rises and ends below the number above the boss's head.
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
      unit.srcZindex = -map.height; // in front of all others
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

/** Writes the player's name, the guild, and a valuable title. */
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
