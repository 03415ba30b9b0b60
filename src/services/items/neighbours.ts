import { findClass } from "#declarations/classes.ts";
import { findService } from "#shell/start/services.ts";

interface RedDots {
  updateValue(key: string, value: boolean): void;
  getTips(key: string): boolean;
}

/** What the items ask of other features, each only in a game that has it. */
export const neighbours = {
  get redDots() {
    return findClass("RedMgr") as unknown as RedDots | undefined;
  },

  /** Looks again at the red dots that depend on an item. */
  itemChanged(item: number, removed = false): void {
    const checks = findClass("RedData") as unknown as
      { itemUpdate(item: number, removed: boolean): void } | undefined;
    checks?.itemUpdate(item, removed);
  },

  get heroBag() {
    return findService<{ updateItemRedByUseType(item: number): void }>("HeroBagService");
  },

  get money() {
    return findService<{ isEnough(currency: number, amount: number): boolean | undefined }>("MoneyService");
  },

  get activities() {
    return findService<{ openFirstRechargeView(): void }>("ActivityService");
  },
};
