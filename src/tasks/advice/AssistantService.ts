/*
 * Decides whether the daily chest is waiting from a single flag, secretaryReward in the player's
 * data. A new day rechecks the red dot, and a successful opening sets the flag, updates the dot
 * and then informs the caller.
 */
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

/** The kind of the request that opens the chest. */
const chest = 6;

/** The assistant's daily chest. It turns on the red dot of the assistant's icon. */
export class AssistantService extends BaseService {
  static get instance(): AssistantService {
    return services.get(this);
  }

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.CLIENT_NEW_DAY_UPDATE, this.checkRed, this);
  }

  /**
   * Only the number 0 counts as waiting. Without jsonExt or without the flag the result is false,
   * so no dot is lit and openChest does nothing.
   */
  get isChestWaiting(): boolean {
    return MyData.user.jsonExt?.secretaryReward === 0;
  }

  checkRed(): void {
    RedMgr.updateValue("M_ASSISTANT", this.isChestWaiting);
  }

  openChest(onOpen: () => void): void {
    if (!this.isChestWaiting) return;
    net.extraClientSend(chest, 0, () => {
      // This comes before checkRed, which reads the flag again.
      MyData.user.jsonExt.secretaryReward = 1;
      this.checkRed();
      onOpen();
    });
  }
}
register("AssistantService", AssistantService);
declare module "#declarations/classes.ts" {
  interface Classes {
    AssistantService: typeof AssistantService;
  }
}
