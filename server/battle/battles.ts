import type { BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import { Battle_proto, Reward_proto } from "#schema/schema.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, type Goods } from "#server/services/goods.ts";
import { type Outcome, play, type Rules, type Side } from "./Fight.ts";
import { sideOfPlayer } from "./sides.ts";

interface FightRules extends Rules {
  /** The player's side. By default it is the lineup stored for the type. */
  own?: Side;
}

/**
 * Runs a fight with the lineup that the player has stored for the type. If the player wins, the reward is given.
 * `left` is the remaining life on both sides, for features that keep the wounds. `energy` is that of the player's
 * heroes.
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

/** Runs a fight between two sides. */
export const duel = (own: Side, enemies: Side): BattleReport => meet(own, enemies).report;

/** Refuses a fight without heroes. */
function meet(own: Side, enemies: Side, rules?: Rules): Outcome {
  if (!own.combatants.length) refuse(ReturnCode.failed);
  return play([own, enemies], Math.floor(Math.random() * 2 ** 32), rules);
}

/** Makes the message about a fight. Without a reward, it contains no field for it. */
export function battleInfo(
  report: BattleReport,
  earned: Reward_proto.RewardItem[] = [],
): Battle_proto.BattleInfoNew {
  const RewardInfo = earned.length ? { ...Reward_proto.RewardInfo(), ShowItems: earned } : null;
  return { ...Battle_proto.BattleInfoNew(), infos: JSON.stringify(report), RewardInfo };
}
