import { FightTypeEnum } from "#declarations/battle.ts";
import { classNamed } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import type { ScrollPane } from "#kit/ScrollPane.ts";
import type { HomeView } from "#home/city/HomeView.ts";
import { net } from "#net/net.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ShakeUtils } from "#shell/ui/ShakeUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI, type OpenTarget } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { GuideDates } from "./GuideDates.ts";

/**
 * From this step on, commands about fights mean those of the main stages. Before, they mean the tutorial's own fight.
 */
const ownFights = 1000;
const openDelay = 500;
const resumeDelay = 300;
const nameDelay = 500;
const shakeTime = 1000;
const shakeStrength = 10;
/** Short distances are scrolled in less time than long ones. */
const [nearWay, nearTime, farTime] = [300, 300, 800];

const fights = () => serviceNamed("FightService");
const comments = () => classNamed("BarrageMgr").inst;

function scene() {
  const { GUIDE_BATTLE, HOOK_BATTLE } = FightTypeEnum;
  const type = GuideDates.doneId < ownFights ? GUIDE_BATTLE : HOOK_BATTLE;
  return serviceNamed("BattleService").getBattle(type)?.scene;
}

/** A new function for each call, because several may wait at the same time. */
const later = (delay: number, call: () => void) => TimerManager.ins().doTimer(delay, 1, () => call());

const windowsOf = (names: string) => names.split(",").flatMap((name) => FairyGUI.getOpenUI(name).slice(0, 1));

/**
 * The commands of steps, by their keys in the column `cmd`. If a command never calls `done`, an event ends the step.
 */
const commands: Readonly<Record<string, (value: any, done: () => void, window: string) => void>> = {
  open(target: OpenTarget, done) {
    FairyGUI.open(target);
    done();
  },
  openUI(target: OpenTarget, done) {
    later(openDelay, () => {
      FairyGUI.open(target);
      done();
    });
  },
  closeUI(name: string, done) {
    FairyGUI.close(name);
    done();
  },
  showUI(names: string, done) {
    for (const window of windowsOf(names)) window.visible = true;
    done();
  },
  hideUI(names: string, done) {
    for (const window of windowsOf(names)) window.visible = false;
    done();
  },
  home(page: number, done) {
    later(openDelay, () => {
      Commander.home(page);
      FairyGUI.close("NewDailyTaskView");
      done();
    });
  },
  scroll,

  autoBattle(_value, done) {
    fights().hookBattle();
    done();
  },
  showBattle() {
    fights().guideBattle();
  },
  pauseBattle(_value, done) {
    scene()?.pause();
    done();
  },
  startBattle(_value, done) {
    later(resumeDelay, () => scene()?.resume());
    done();
  },

  createRole(_value, done) {
    if (!MyData.isNewPlayer || MyData.user) return done();
    // If the answer to the request was lost, the new role arrives with the next login.
    EventMgr.once(GameEvent.ENTER_GAME, () => done(), commands);
    createRole();
  },
  shake(_value, done) {
    const { guideLayer } = MyGame.inst;
    ShakeUtils.shake(guideLayer, shakeStrength);
    later(shakeTime, done);
  },
  startDanmu(_value, done) {
    comments().startBarrage();
    done();
  },
  stopDanmu(_value, done) {
    comments().stopBarrage();
    done();
  },
  video(name: string, done) {
    FairyGUI.open(["VideoView", { url: `resource/video/${name}.mp4`, onFinish: done }]);
  },
  switchHero: (_value, done) => done(),
  autoComplete: (_value, done) => done(),
  systemOpen: () => {},
  list: () => {},
};

export function runCommands(window: string, all: Readonly<Record<string, unknown>>, done: () => void): void {
  for (const [name, value] of Object.entries(all)) commands[name]?.(value, done, window);
}

/**
 * Scrolls the map of a window until a place is in the middle. At the sides it could be covered by icons, and elsewhere
 * by an open menu.
 */
function scroll(name: string, done: () => void, window: string): void {
  const [view] = FairyGUI.getOpenUI(window) as unknown as (Partial<HomeView> | undefined)[];
  view?.foldMenus?.();
  const map = FairyGUI.control(window, "map") as Component | undefined;
  const [land] = map?.children ?? [];
  const place = land instanceof Container ? land.child(name) : undefined;
  const pane = map?.scrollPane;
  if (!place || !pane) return done();
  const wanted = pane.posX + middleOf(place) - middleOf(map);
  const goal = Math.floor(Math.max(0, Math.min(wanted, pane.maxX)));
  const way = Math.abs(pane.posX - goal);
  if (!way) return done();
  tween<ScrollPane>(pane)
    .to({ posX: goal }, way < nearWay ? nearTime : farTime)
    .call(done);
}

const middleOf = (control: DisplayObject) => control.toStage(control.width / 2, 0).x;

/** Creates a role with a random name. The player can change it later. If the name is taken, another one is tried. */
function createRole(): void {
  net.register(CommonConfig.randomName(), null, null, () => later(nameDelay, createRole));
}
