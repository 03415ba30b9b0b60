/*
 * Builds the requests for arena fights, remote battles, fights with friends and the throne. Most
 * only pair a message with its fields. The arena fight has its own form, which turns the reply
 * into a report, a drop and the scores for the callback.
 */
import type { BattleReport } from "#declarations/BattleReport.ts";
import type { HPChallengeDefenderRet } from "#schema/Arena_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { NetConst } from "../older/NetConst.ts";
import { event, form, members, question, record } from "./forms.ts";
import { type Drop, outcomeOf } from "./rewards.ts";

// Arena

/** The scores after a fight. The two ids contain the changes of the scores. */
interface ArenaScores {
  userScore: number;
  userID: number;
  enemyScore: number;
  enemyUserID: number;
}

/**
 * The names on the left mislead: with attackScore 1020 and addScore 20, userScore is 1020 and
 * userID is 20, the change and not an id. The enemy's pair works alike.
 */
const scoresOf = (reply: HPChallengeDefenderRet): ArenaScores => ({
  userScore: reply.attackScore,
  userID: reply.addScore,
  enemyScore: reply.defScore,
  enemyUserID: reply.deScore,
});

/**
 * If outcomeOf finds no outcome, that empty result is returned as it is and no scores are read.
 * Otherwise the scores follow the report and the drop as the third argument.
 */
const duel = form<[report: BattleReport, drop: Drop | null, scores: ArenaScores]>(({ params }) => {
  const outcome = outcomeOf(params.battleInfo);
  return outcome && [...outcome, scoresOf(params)];
});
export const stageBatter = duel(code.CHALLENGE_DEFENDER_C, ["DefendeRank", "MonsterId", "DefPlayerId?"]);
export const getAreanRoleCardInfo = question(record(code.GET_ARENA_CARD_INFO, ["playerId"]));
export const getBattleCountReward = event(code.GET_ARENA_NUM_AWARD_C, ["awardId"]);

// Remote battle

export const selectDifficulty = event(NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY, ["m_nDifficulty"]);
export const findEnemy = event(NetConst.GW_CLIENT_REMOTE_FIND_ENEMY);
export const findEnemyBattle = event(NetConst.GW_CLIENT_REMOTE_BATTLE, ["upCardIndexArr"]);
export const getPassReward = event(NetConst.GW_CLIENT_REMOTE_GET_PASS_REWARD, ["battleIndex"]);

// Friends and their bosses

export const bossBattle = event(NetConst.GW_CLIENT_FRIEND_BOSS_BATTLE, [
  "friendUserID",
  "stamina",
  "upCardIndexArr",
  "type",
]);
/** The remaining health of monsters, by the kind of fight and the owner of the monsters. */
export const queryHpArr = question(event(NetConst.GW_CLIENT_QUERY_HPARR, ["vecData"]));
export const friendPK = members("jsonReport")(NetConst.GW_CLIENT_FRIEND_PK, [
  "friendUserID",
  "upCardIndexArr",
]);

// Throne

export const GetSealKingInfo = question(record(code.PUSH_SEALKINGINFO));
export const FightSealKing = record(code.SEAL_KING_CHALLENGE, ["sealKingId"]);
