/*
 * Gives typed access to the two services that hold and begin fights.
 */
import { serviceNamed } from "#shell/start/services.ts";
import type { FightService } from "../fights/FightService.ts";
import type { FightStartInfo, SceneConfig } from "../fights/records.ts";
import type { BattleScene } from "../replay/BattleScene.ts";

/**
 * getBattle gives undefined when no fight of the type is running, so check before reading scene.
 */
interface Battles {
  getBattle(type: number): { scene: BattleScene } | undefined;
  create(info: FightStartInfo, scene?: SceneConfig): { scene: BattleScene };
  start(type: number, callback: () => void, owner: object): void;
  startLoop(type: number): void;
}

/** Where the fights live. */
export const battles = () => serviceNamed<Battles>("BattleService");

/** Where they begin. */
export const fights = () => serviceNamed<FightService>("FightService");
