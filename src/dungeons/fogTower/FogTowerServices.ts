import type { FogTowerType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { FogTowerData } from "./FogTowerData.ts";

/** Opens the fog tower and sends its requests. */
export class FogTowerServices extends BaseService {
  static ins(): FogTowerServices {
    return services.get(this);
  }

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.MAZE_UPDATE, () => FogTowerData.checkRed(), this);
  }

  openView(): void {
    if (OpenService.instance.checkOpen(ModuleId.FOG_TOWER, true)) openScreen(WindowType.FogTowerMainView);
  }

  /**
   * Does something at a cell, mine or task, or claims the rewards with the given keys. The result arrives as a push;
   * the callback only means that the request succeeded.
   */
  mazeOpt(
    operation: FogTowerType,
    position: string,
    value: number,
    callback?: (() => void) | null,
    owner?: unknown,
    refused?: () => void,
  ): void {
    net.mazeOpt(operation, position, value, callback, owner, refused);
  }

  /** Asks for the event on a cell, or for the state of a mine. */
  queryEvent(
    position: string,
    callback?: ((reply: { strData: any }) => void) | null,
    owner?: unknown,
    refused?: () => void,
  ): void {
    net.queryMazeEvent(position, (strData) => callback?.call(owner, { strData }), null, refused);
  }
}

register("FogTowerServices", FogTowerServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    FogTowerServices: typeof FogTowerServices;
  }
}
