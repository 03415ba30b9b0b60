import { register } from "#declarations/classes.ts";
import type { FogTowerType } from "#declarations/boards.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";

/** The way into the fog tower, whose module is closed for as long as the server takes no moves in it. */
export class FogTowerServices extends BaseService {
  static ins(): FogTowerServices {
    return services.get(this);
  }

  openView(): void {
    if (OpenService.instance.checkOpen(ModuleId.FOG_TOWER, true)) openScreen(WindowType.FogTowerMainView);
  }

  /** No server takes a move yet: nothing is sent, and the callback is never called. */
  mazeOpt(
    operation: FogTowerType,
    data: unknown,
    index: number,
    callback?: () => void,
    owner?: unknown,
  ): void {}

  /** The same holds for what a place hides. */
  queryEvent(event: string, callback?: (reply: { strData?: string }) => void, owner?: unknown): void {}
}

register("FogTowerServices", FogTowerServices);
