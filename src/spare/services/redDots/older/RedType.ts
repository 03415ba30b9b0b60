import { RedType as Kind } from "#schema/Const_proto.ts";

/** The kinds of the older red dots: the server's kinds, some under other names, and the rankings. */
export const RedType = {
  ...Kind,
  RED_DAILYTASK: Kind.RED_TASK_DAILY,
  RED_WEEKLYTASK: Kind.RED_TASK_WEEK,
  RED_ACHIEVETASK: Kind.RED_TASK_ACHIEVEMENT,
  RED_CARD_FIRST_AWARD: Kind.RED_CARD_AWARD,
  RED_CARD_HAS_RED: 999,
  RED_RANK_TYPE_8: 57,
  RED_RANK_TYPE_9: 58,
  RED_RANK_TYPE_10: 59,
  RED_RANK_TYPE_12: 60,
  RED_RANK_TYPE_13: 61,
  RED_RANK_TYPE_14: 62,
  RED_RANK_TYPE_15: 63,
  RED_RANK_TYPE_16: 64,
} as const;
