/*
 * Defines requests for rankings, first places and worship. Those that only read are in `question`;
 * those that collect an award are not.
 */
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { event, question, record } from "./forms.ts";

export const getRank = question(event(code.PROF_RANK_LIST_C, ["ProfType"]));

// First places

const firstData = question(event(code.GET_RANK_FIRST_DATA_C));

export function getRankFirstData(callback?: Parameters<typeof firstData>[0], owner?: unknown): void {
  // This inner callback is there even if the caller passes none, so the event is sent after every
  // accepted reply, and after the caller's callback.
  firstData((reply) => {
    callback?.call(owner, reply);
    EventMgr.dispatch("initRankData", reply.params.RankItemInfo);
  });
}

/**
 * Asks for the same data as `getRankFirstData`, but passes on the bare record and sends no event.
 */
export const getActivity109info = question(record(code.GET_RANK_FIRST_DATA_C));
export const getActivity112info = question(record(code.ACTIVITY_112_FRIST_DATA));
export const getActivity112ranklist = question(record(code.ACTIVITY_112_RANK_DATA, ["rankType"]));
export const GetFirstRankFirstData = question(record(code.GET_FIRST_RANK_FIRST_DATA_C, ["rankType"]));
export const GetFirstRankFirstAward = record(code.GET_FIRST_RANK_FIRST_AWARD_C, ["rankType", "awardId"]);
export const GetplayerCardInfo = question(record(code.SEARCH_PLAYER_CARD_INFO, ["playerId", "lineUp"]));

// Worship

export const WorShipInfo = question(record(code.PUSH_WORSHIP, ["RankId"]));
export const WorShipGetAwrad = record(code.WORSHIP_RANK_AND_GET_AWARD, ["beWorshipPlayerId", "RankId"]);
