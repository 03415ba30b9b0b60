import type { BattleEvent } from "#declarations/BattleReport.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { BattleScene } from "./BattleScene.ts";

/** How the replay continues after an event. */
export enum Flow {
  /** With the next event at once. */
  chain,
  /** With the next event, after the time that this one has set. */
  wait,
  /** Whatever the event has started will start the next event itself. */
  halt,
}

const bubbleTime = 1500;
const skinTime = 2000;

/** Executes an event of a report. */
export function applyEvent(scene: BattleScene, event: BattleEvent): Flow {
  switch (event[0]) {
    case "atk":
    case "skill":
      scene.act(event);
      return Flow.halt;
    case "bubble":
      scene.getHero(event[1], event[2])?.showBubble(event[3]);
      scene._waitTime = bubbleTime;
      return Flow.wait;
    case "changeSkin":
      changeSkin(scene, event);
      return Flow.wait;
    case "halfchat":
      if (showGuide(event[1])) return Flow.halt;
      // Without the tutorial, nothing would ever continue the fight.
      scene.pauseSign = false;
      return Flow.chain;
    case "pauseBattle":
      scene.pause();
      break;
    case "startBattle":
      scene.pauseSign = false;
      break;
    case "round":
      scene.numRound = event[1];
      scene.emit(GameEvent.fightRoundupdate, event[1]);
      break;
    case "role1HP":
    case "role2HP":
      setHealth(scene, event);
      break;
    default:
      changeUnit(scene, event);
  }
  return Flow.chain;
}

type EventOf<Kind> = Extract<BattleEvent, [Kind, ...unknown[]]>;

function changeSkin(scene: BattleScene, [, , side, pos, , skinID]: EventOf<"changeSkin">): void {
  scene._waitTime = skinTime;
  const skeleton = JsonTableMgr.getByKey(ConfigType.Skin, skinID)?.skeleton;
  if (skeleton) scene.getHero(side, pos)?.changeSkin(skeleton);
}

function setHealth(scene: BattleScene, [kind, units]: Extract<BattleEvent, [unknown, unknown[]]>): void {
  for (const { pos, hp } of units) {
    const hero = scene.getHero(kind === "role1HP" ? 1 : 2, pos);
    if (hero) hero.hp = hp;
  }
}

/** The events that change a single fighter. They are skipped if the fighter does not exist. */
function changeUnit(scene: BattleScene, event: BattleEvent): void {
  const hero = scene.getHero(event[1] as number, event[2] as number);
  if (!hero) return;
  switch (event[0]) {
    case "buffAddHP":
      hero.hp += event[4];
      scene.showAddHPAni(hero, event[3]);
      break;
    case "buffSubHP": {
      const [, , pos, delta, type, shown] = event;
      hero.hp -= delta;
      scene.showSubHPAniByHurtData(hero, shown || delta, [pos, shown || delta], type);
      break;
    }
    case "addBuff":
      hero.addBuff(event[3], 1, scene.numRound);
      hero.addBuffTips(event[3]);
      scene.emit("hero_add_buff");
      break;
    case "removeBuff":
      hero.addBuff(event[3], -1, scene.numRound);
      scene.emit("hero_del_buff");
      break;
    case "cleanAllBuff":
      hero.cleanAllBuff();
      scene.emit("hero_del_buff");
      break;
    case "buffAddShield":
      hero.showProtecte(true, event[3]);
      break;
    case "buffDisappearShield":
      hero.showProtecte(false, 0);
      break;
    case "reborn":
      hero.reborn(event[3]);
      scene.showAddHPAni(hero, event[3]);
      break;
    case "addPower":
      hero.addPower(event[3]);
      break;
    case "godWeaponPower":
      hero.setPower(event[3]);
      scene.emit(GameEvent.godWeaponPower, [event[1], event[3]]);
      break;
  }
}

/** Opens a step of the tutorial. Returns whether a step is now running that will continue the fight. */
function showGuide(id: number): boolean {
  const tutorial = classIfLoaded("GuideMgr")?.inst;
  tutorial?.showGuide(id);
  return tutorial?.isInGuide ?? false;
}
