import { ConfigType } from "#declarations/ConfigType.ts";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import type { Point } from "#engine/geometry.ts";
import { TextField } from "#engine/text/TextField.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import type { Entity } from "#world/engine/Entity.ts";
import { MCEffectComponent } from "#world/engine/looks/MCEffectComponent.ts";
import { TitleGroup } from "#world/engine/looks/TitleGroup.ts";
import { PopTextSystem } from "#world/engine/systems/PopTextSystem.ts";
import { Actor } from "#world/engine/units/Actor.ts";
import { Mover } from "#world/engine/units/Mover.ts";
import { Transformer } from "#world/engine/units/Transformer.ts";
import { Warer } from "#world/engine/units/Warer.ts";
import { levelOf } from "#world/idle/levels.ts";
import { addLayers, showGrounds } from "#world/landscape/layers.ts";
import { HookSkillControl } from "#world/skills/HookSkillControl.ts";
import { HookWorld } from "#world/skills/HookWorld.ts";

/** The data about a player that the server sends to all others. */
interface FieldPlayer {
  m_nPlayerID: number;
  /** The player's figure, as an id of the table `image`. */
  m_nAppearance: number;
  m_nServerID: number;
  m_strNickname: string;
}

interface Fighter {
  unit: Entity;
  place: Point;
}

/** The visible part of the world, and the height of the view during the battle and before it. */
const view = { x: 0, y: 0, width: 640, height: 1136 };
const [inBattle, before] = [590, 740];
const land = 8;
const bossPlace = { x: 1080, y: 718 };
/** The size of the boss during the battle, and before it, when the boss is alone. */
const [largeInBattle, largeBefore] = [1.4, 1.9];
/** The lowest height of the page before the battle. */
const lowest = 946;
/** Where dead players come back to life. */
const camp = { x: 120, y: 768 };
const places: readonly Point[] = [690, 840].flatMap((x) => [550, 700, 850].map((y) => ({ x, y })));
const [right, left] = [180, -180];
/** The distance between the players and the boss. */
const reach = 130;
const speed = 10;
const strong = 999_999_999;
const stunned = "buff_xuanyun";
const shape = 0x0b1220;
const [own, others] = [0x00dc46, 0xffffff];

/** The field where players of all servers fight one boss. It only shows what the server reports. */
export class BossField extends Container {
  private readonly world = this.addChild(new HookWorld());
  private readonly numbers = this.world.addSystem(PopTextSystem);
  private readonly fighters = new Map<number, Fighter>();
  private boss: Entity | undefined;
  private bossHero = 0;
  private isShape = false;
  /** Whether the player's figure is walking back to the battle. */
  isReviving = false;

  constructor() {
    super();
    const { bgs } = levelOf(land);
    showGrounds(addLayers(this.world, bgs), bgs, view.width);
    // The view only moves sideways, because there is no ground above and below.
    const widest = Math.max(...bgs.map(([, , , width]) => width));
    Object.assign(this.world.camera, { viewport: view, range: { ...view, width: view.width + widest } });
    this.addUnit("ui_kffh", camp, right).getComponent(Actor)!.scale = 0.8;
    this.on("addedToStage", () => frames.tick(this.world.step, this.world));
    this.on("removedFromStage", () => frames.untick(this.world.step, this.world));
  }

  /** Shows the field during the battle or before it, for a page of this height. */
  look(isBattle: boolean, height: number): void {
    this.clipTo({ x: 0, y: 0, width: view.width, height });
    if (!this.isReviving) this.world.camera.state.x = isBattle ? inBattle : before;
    if (!this.boss) return;
    this.boss.getComponent(Actor)!.scale = isBattle ? largeInBattle : largeBefore;
    // On tall pages, the boss stands in the middle of the free space.
    const lower = isBattle ? 0 : (height - lowest) / 2;
    this.boss.getComponent(Transformer)!.copyPosition({ ...bossPlace, y: bossPlace.y + lower });
  }

  private addUnit(resource: string, place: Point, face: number): Entity {
    const unit = this.world.createUnit({ resource }, place);
    unit.getComponent(Actor)!.face = face;
    return unit;
  }

  /** Shows the boss as this hero. Before its day, only its dark shape is visible. */
  showBoss(hero: number, isShape: boolean): void {
    if (hero === this.bossHero && isShape === this.isShape) return;
    this.bossHero = hero;
    this.isShape = isShape;
    if (this.boss) this.world.removeEntity(this.boss);
    this.boss = undefined;
    if (!hero) return;
    this.boss = this.addUnit(getConfigByDefId(hero)?.dragonBones ?? "", bossPlace, left);
    if (isShape) this.boss.view.tint = shape;
    // Gives the boss so much health that the skills shown here can't kill it.
    Object.assign(this.boss.getComponent(Warer)!, { hp: strong, maxhp: strong });
  }

  /** Adds a player. There are only six places; further players are not shown. */
  addPlayer(player: FieldPlayer): void {
    const place = places[this.fighters.size];
    if (!place || this.fighters.has(player.m_nPlayerID)) return;
    const unit = this.addUnit(R.getDBUrlByModelId(player.m_nAppearance), place, right);
    unit.srcZindex = -1_000_000;
    unit.getComponent(Actor)!.scale = 0.5;
    unit.addComponent(MCEffectComponent);
    unit.addComponent(HookSkillControl);
    unit.addComponent(TitleGroup).append({ display: nameOf(player), zIndex: 0, offsetY: 30 });
    this.fighters.set(player.m_nPlayerID, { unit, place });
  }

  clearPlayers(): void {
    for (const { unit } of this.fighters.values()) this.world.removeEntity(unit);
    this.fighters.clear();
    this.isReviving = false;
  }

  /** The player runs to the boss and strikes, then lies stunned in the old place. */
  attack(player: number, hurt: number): void {
    const fighter = this.fighters.get(player);
    if (!fighter || !this.boss) return;
    const { unit, place } = fighter;
    const [mover, actor] = [unit.getComponent(Mover)!, unit.getComponent(Actor)!];
    unit.getComponent(MCEffectComponent)!.remove();
    mover.speed = speed;
    mover.moveTo(bossPlace.x - reach, bossPlace.y).then(() => {
      actor.face = right;
      actor.action("attack_1", 1, 1).then(() => {
        this.numbers.popupBitmapText(String(hurt), unit.x, unit.y - 120);
        mover.moveTo(place.x, place.y).then(() => {
          actor.face = right;
          const { x, y } = actor.getKeyPoint("headtop");
          unit.getComponent(MCEffectComponent)!.play(stunned, { x, y: y - 30 });
        });
      });
    });
  }

  /** The player comes back from the camp. If it is the player of this client, the view follows. */
  revive(player: number): void {
    const fighter = this.fighters.get(player);
    if (!fighter) return;
    const { unit, place } = fighter;
    const [mover, actor] = [unit.getComponent(Mover)!, unit.getComponent(Actor)!];
    const { camera } = this.world;
    const isOwn = player === MyData.user.id;
    unit.getComponent(MCEffectComponent)!.remove();
    actor.stopAction();
    unit.getComponent(Transformer)!.copyPosition(camp);
    mover.speed = speed;
    if (isOwn) {
      this.isReviving = true;
      camera.followTarget(unit, 0.5);
    }
    mover.moveTo(place.x, place.y).then(() => {
      actor.face = right;
      if (!isOwn) return;
      camera.translationToMotion(inBattle, 0, 0, 8);
      this.isReviving = false;
    });
  }

  /** Shows a command of the player that hits the boss. */
  command(skill: number): void {
    const fighter = this.fighters.get(MyData.user.id);
    const movie = JsonTableMgr.getByKey(ConfigType.crossBossCommandSkill, skill)?.movie;
    if (!fighter || !this.boss || !movie || this.isReviving) return;
    const control = fighter.unit.getComponent(HookSkillControl)!;
    control.createSkill(movie);
    if (control.skill) control.skill.hurtPoint = 1;
    control.kill([this.boss]);
  }

  override dispose(): void {
    if (this.disposed) return;
    frames.untick(this.world.step, this.world);
    this.world.dispose();
    super.dispose();
  }
}

function nameOf({ m_nPlayerID, m_nServerID, m_strNickname }: FieldPlayer): TextField {
  const name = new TextField(`S${m_nServerID % 10_000} ${m_strNickname}`);
  const color = m_nPlayerID === MyData.user.id ? own : others;
  return Object.assign(name, {
    width: 200,
    align: "center",
    fontSize: 18,
    bold: true,
    outlineWidth: 2,
    color,
  });
}
