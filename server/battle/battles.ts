import type { BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import { Battle_proto, Reward_proto } from "#schema/schema.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, type Goods } from "#server/services/goods.ts";
import { type Outcome, play, type Rules, type Side } from "./Fight.ts";
import { sideOfPlayer } from "./sides.ts";

interface FightRules extends Rules {
  /** The player's side, if it is not the lineup that is stored for the type. */
  own?: Side;
}

/**
 * A fight with the lineup that the player has stored for its type. A win earns the reward. `left` is the life that both
 * sides have at the end, for whoever keeps their wounds, and `energy` that of the player's heroes.
 */
export function fight(
  player: Player,
  type: FightTypeEnum,
  enemies: Side,
  reward?: Goods,
  { own = sideOfPlayer(player, type), ...rules }: FightRules = {},
) {
  const { report, left, energy } = meet(own, enemies, rules);
  const isWon = report.winTeamID === 1;
  const earned = isWon && reward ? give(player, reward) : [];
  return { isWon, report, left, energy, battleInfo: battleInfo(report, earned) };
}

/** Two sides against each other. */
export const duel = (own: Side, enemies: Side): BattleReport => meet(own, enemies).report;

/** Nobody fights without heroes. */
function meet(own: Side, enemies: Side, rules?: Rules): Outcome {
  if (!own.combatants.length) refuse(ReturnCode.failed);
  return play([own, enemies], Math.floor(Math.random() * 2 ** 32), rules);
}

/** A fight as it travels. Without a reward it has no record of one. */
export function battleInfo(
  report: BattleReport,
  earned: Reward_proto.RewardItem[] = [],
): Battle_proto.BattleInfoNew {
  const RewardInfo = earned.length ? { ...Reward_proto.RewardInfo(), ShowItems: earned } : null;
  return { ...Battle_proto.BattleInfoNew(), infos: JSON.stringify(report), RewardInfo };
}
