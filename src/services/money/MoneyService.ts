import { register } from "#declarations/classes.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";
import { amountOf, isCurrency, register as registerAccount } from "./accounts.ts";
import * as draws from "./drawCosts.ts";

/** How much the player has of each currency, and whether it is enough. */
export class MoneyService extends BaseService {
  static get instance(): MoneyService {
    return services.get(this);
  }

  register = registerAccount;
  getMoneyValue = amountOf;
  CanDraw = draws.canDraw;
  CanDrawTimeAndSpaceRift = draws.canDrawFromRift;
  CanDraw404 = draws.canDrawChosenHero;

  /** Undefined if `type` is not a currency. */
  isEnough(type: number, amount: number): boolean | undefined {
    return isCurrency(type) ? Number(amountOf(type)) >= amount : undefined;
  }
}

register("MoneyService", MoneyService);
declare module "#declarations/classes.ts" {
  interface Classes {
    MoneyService: typeof MoneyService;
  }
}
