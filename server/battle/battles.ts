import type { BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import { Battle_proto, Reward_proto } from "#schema/schema.ts";
import { refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, type Goods } from "#server/services/goods.ts";
import { type Side, simulate } from "./Fight.ts";
import { sideOfPlayer } from "./sides.ts";

/** A fight with the lineup that the player has stored for its type. A win earns the reward. */
export function fight(player: Player, type: FightTypeEnum, enemies: Side, reward?: Goods) {
  const report = duel(sideOfPlayer(player, type), enemies);
  const isWon = report.winTeamID === 1;
  const ShowItems = isWon && reward ? give(player, reward) : [];
  return { isWon, report, battleInfo: battleInfo(report, ShowItems) };
}

/** Two sides against each other. Nobody fights without heroes. */
export function duel(own: Side, enemies: Side): BattleReport {
  if (!own.combatants.length) refuse(ReturnCode.failed);
  return simulate([own, enemies], Math.floor(Math.random() * 2 ** 32));
}

/** A fight as it travels. */
export function battleInfo(
  report: BattleReport,
  ShowItems: Reward_proto.RewardItem[] = [],
): Battle_proto.BattleInfoNew {
  const RewardInfo = { ...Reward_proto.RewardInfo(), ShowItems };
  return { ...Battle_proto.BattleInfoNew(), infos: JSON.stringify(report), RewardInfo };
}
