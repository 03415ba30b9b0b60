import { heroicRules as rules } from "#assets/tables/heroicConfig.ts";
import { heroicRankingReward } from "#assets/tables/heroicRankingReward.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { serverDay } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPeriod } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { onRanking, rankedPlayers } from "#server/rankings/rankings.ts";
import { goodsIn } from "#server/services/goods.ts";
import { opened } from "#server/services/player.ts";
import { sendMail } from "#server/social/mail.ts";

/** The ranking by damage to the spirit of the day, with the recorded fights and the rewards. */

const damageRanking = 51;
/** The highest damage that the ranking can show. */
const most = 2 ** 31 - 1;
const [rankMail, luckyMail] = [100, 101];
/** One of this many places gets the lucky reward. */
const luck = 10;

const perServerDay = perPeriod((seconds) => serverDay(seconds, opened));
const deedsOf = perServerDay(() => ({ damage: 0, best: 0, report: null as BattleReport | null }));

/** The damage of all attacks on a day is added up. Only the best attack can be watched. */
export function noteAttack(player: Player, damage: number, report: BattleReport): void {
  const deeds = deedsOf(player);
  deeds.damage = Math.min(most, deeds.damage + damage);
  if (damage > deeds.best) Object.assign(deeds, { best: damage, report });
}

onRanking(damageRanking, (player) => deedsOf(player).damage);

answer(NetConst.GW_CLIENT_HEROIC_REPORT, (_, { m_nReqPlayerId }) => ({
  jsonInfo: deedsOf(playerOf(m_nReqPlayerId)).report ?? refuse(ReturnCode.hasLeft),
}));

/** Sends the rewards of the day when the battlefield closes. */
export function rewardDay(): void {
  const lucky = Math.floor(Math.random() * luck);
  for (const [index, player] of rankedPlayers(damageRanking).entries()) {
    const place = index + 1;
    const values = [place];
    const band = heroicRankingReward.rows.find(({ rankMax }) => place <= rankMax);
    if (band) sendMail(player, { template: rankMail, values, goods: goodsIn(band.drop) });
    if (place % luck === lucky)
      sendMail(player, { template: luckyMail, values, goods: goodsIn(rules.luckyDrop) });
  }
}
