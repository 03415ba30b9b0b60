/**
 * What a condition compares its value with. Kinds without a comment have no value yet, so their conditions never hold.
 */
export enum TriggerConditionType {
  EFUNCTION = 1,
  PALYER_LEVEL, // at least this level
  MONEY,
  VIP_LEVEL, // at least this VIP level
  HOOK_LEVEL, // at least this stage of the main line
  ITEM_THAN, // at least this many of the item `key`
  ITEM_LESS, // fewer of the item `key`
  ITEM_WHEN, // a change of an item with a smaller id
  VIEW_OPEND,
  VIEW_CLOSED,
  TASK_OPEN,
  TASK_CLOSE,
  TASK_FINISH,
  ACTIVITY,
  ICON,
  GUIDE,
  OPEN_SERVER_DAY_THEN, // at least this many days since the server opened
  OPEN_SERVER_DAY_LESS,
  USER_ONLINE_SECONDS, // at least so long online
}

/** A condition of a trigger. Conditions with the same type and key are linked, from the newest to the oldest. */
export interface TriggerCondition {
  type: TriggerConditionType;
  /** The item, for conditions on items; otherwise 0. */
  key: number;
  value: number;
  /** Its place among the conditions of the trigger. */
  index: number;
  trigger?: Trigger;
  prev?: TriggerCondition;
  next?: TriggerCondition;
}

/** The code of a trigger whose conditions all hold. */
export const passCode = 0xffffff;

let created = 0;

/** Watches up to 22 conditions on the player's state, for the trigger service. */
export class Trigger {
  readonly hashCode = ++created;
  readonly $condition: TriggerCondition[] = [];
  /** The condition at index i sets bit i + 1 while it holds. All unused bits are always set. */
  $conditionCode: number;
  isTrigger = false;

  constructor(
    conditionCount: number,
    public onChange?: (passes: boolean) => void,
  ) {
    this.$conditionCode = passCode & ~(((1 << conditionCount) - 1) << 1);
  }

  /** For each condition in order, whether it holds. */
  getCondtionStatus(): boolean[] {
    return this.$condition.map((condition) => (this.$conditionCode & (1 << (condition.index + 1))) !== 0);
  }
}
