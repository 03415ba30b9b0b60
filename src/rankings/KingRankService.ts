import { register } from "#declarations/classes.ts";
import { always, done } from "#net/requests/forms.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";

const chooseColor = always(done(code.SET_CHAT_COLOR_C, ["m_nColourID"]));

/** Lets the king of a camp write in the chat with the camp's colour. */
export class KingRankService extends BaseService {
  static get ins(): KingRankService {
    return services.get(KingRankService);
  }

  /** Chooses the colour of a camp, or the usual one with 0. */
  chooseColor(id: number, callback?: () => void, owner?: unknown): void {
    chooseColor(id, callback, owner);
  }
}
register("KingRankService", KingRankService);
declare module "#declarations/classes.ts" {
  interface Classes {
    KingRankService: typeof KingRankService;
  }
}
