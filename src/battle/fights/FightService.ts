import { register } from "#declarations/classes.ts";
import { services } from "#shell/start/services.ts";
import { FightDriver } from "./FightDriver.ts";

/** Every fight of the game begins here. */
export class FightService extends FightDriver {
  static get instance(): FightService {
    return services.get(this);
  }
}

register("FightService", FightService);
declare module "#declarations/classes.ts" {
  interface Classes {
    FightService: typeof FightService;
  }
}
