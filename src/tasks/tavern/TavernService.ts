/*
 * Asks the server for the intelligence tasks after login, when a task is reported as finished, and
 * when the module opens. All three triggers end in the same guarded request.
 */
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";

/** Requests the intelligence tasks whenever one may be finished, so that their red dot is right on all screens. */
export class TavernService extends BaseService {
  override onStart(): void {
    for (const event of [GameEvent.LOGINED, code.TASK_VOYAGE_FINISH_NOTICE_S])
      EventMgr.addEventListener(event, this.fetch, this);
    OpenService.instance.listenOpen(ModuleId.TAVERN, this.fetch, this);
  }

  private fetch(): void {
    // Login and the notice can come before the player has unlocked the module. Nothing is
    // requested then; the listener for the opening catches up later.
    if (OpenService.instance.checkOpen(ModuleId.TAVERN)) net.getExpeditionInfo();
  }
}
register("TavernService", TavernService);
declare module "#declarations/classes.ts" {
  interface Classes {
    TavernService: typeof TavernService;
  }
}
