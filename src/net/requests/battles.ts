/*
 * Builds the requests for fights, sweeps and their rewards, from the chapters to the bosses. The
 * form chosen for a message decides what the callback gets, so changing a form changes what every
 * caller has to accept. Two requests are wrapped in functions of their own, because something has
 * to happen on the screen before the caller is told: a window with the gains opens, or the holders
 * of the souls are shown.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { code } from "#schema/HP_proto.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { NetConst } from "../older/NetConst.ts";
import {
  always,
  type Callback,
  done,
  drop,
  event,
  fight,
  members,
  olderFight,
  oneAtATime,
  question,
  retCode,
  retCodeAndDrop,
} from "./forms.ts";

// Chapters and idle income

export const hookBattle = fight(code.MAIN_FB_FIGHT_C);
/**
 * A second tap while the income is being collected sends nothing more.
 */
export const hookGetRes = oneAtATime(drop(code.MAIN_FB_ON_HOOK_C));
export const getResQuick = oneAtATime(drop(code.MAIN_FB_QUICK_C));

/**
 * The lock covers the message and not a single award: while one awardId is under way, another is
 * not requested either.
 */
const reachAward = oneAtATime(drop(code.MAIN_FB_REACH_AWARD_C, ["awardId", "type"]));

export function getResFromHookAchievement(
  awardId: number,
  type: number,
  callback?: Callback,
  owner?: unknown,
): void {
  reachAward(awardId, type, (drop) => {
    // A hero without other gains is already shown after a push.
    if (Object.keys(drop).length) FairyGUI.open([WindowType.GainitemView, drop]);
    // Called without the drop, which the window has already received, and also when there was
    // nothing to show.
    callback?.call(owner);
  });
}

// Trial tower and daily copies

export const towerBattle = fight(code.TRIAL_TOWER_FIGHT_C);
export const towerMop = retCodeAndDrop(code.TRIAL_TOWER_MOP_C, ["towerId"]);
export const towerGetReward = retCodeAndDrop(code.TRIAL_TOWER_REACH_AWARD_C, ["awardId"]);
export const dailyBattle = fight(code.DAILY_FB_FIGHT_C, ["fbType"]);
export const dailySweep = retCodeAndDrop(code.DAILY_FB_MOP_C, ["fbId"]);

// Space copy

export const spaceBuyItem = retCode(NetConst.GW_CLIENT_MIRAGE_BUY_DISCOUNT_ITEM, ["m_nGoodsId", "m_nCount"]);
/**
 * This purchase goes by an index and the one above by a goods id, so the two numbers cannot be
 * exchanged.
 */
export const spaceBuyUseItem = retCode(NetConst.GW_CLIENT_MIRAGE_BUY_INNER_ITEM, [
  "m_nItemIndex",
  "m_nCount",
]);

// Bosses and other fights

const soulBattle = olderFight(NetConst.GW_CLIENT_SOUL_PK_BATTLE, ["nSoulID", "nPlayerID", "upCardIndexArr"]);

/** If the request is refused, the player sees who holds the souls now. */
export function armySoulBattle(
  soulId: number,
  playerId: number,
  cards: string[],
  callback?: Callback<any[]>,
  owner?: unknown,
  refused?: () => void,
): void {
  soulBattle(soulId, playerId, cards, callback, owner, () => {
    // Runs before the caller's own handler. If ArmyData is not loaded, this step is skipped and
    // the handler still runs.
    classIfLoaded("ArmyData")?.openArmySoul(false);
    refused?.();
  });
}

export const guildWarBattle = olderFight(NetConst.GW_CLIENT_LEGION_WAR_BATTLE, [
  "nHoldID",
  "nPlayerID",
  "upCardIndexArr",
]);

// Fog tower

export const mazeBattle = olderFight(NetConst.GW_CLIENT_MAZE_BATTLE, ["m_strPos", "upCardIndexArr"]);
export const mazeOpt = done(NetConst.GW_CLIENT_MAZE_OPT, ["m_nOpt", "m_strPos", "m_nData"]);
export const queryMazeEvent = question(members("strData")(NetConst.GW_CLIENT_QUERY_POS_EVENT, ["m_strPos"]));

export const skyBattle = olderFight(NetConst.GW_CLIENT_SKY_BATTLE, ["enemyUserID", "upCardIndexArr"]);
/** Sets the heroes that fight in a copy while the player is away. */
export const setCopyOffline = always(
  done(NetConst.GW_CLIENT_SET_COPY_OFFLINE, ["nCopyID", "upCardIndexArr"]),
);

/**
 * Called in two steps: the first names the members taken from the reply, the second the message
 * and the fields to send.
 */
const bossFight = members("jsonReport", "jsonDrop", "buff", "taskFinish");
export const superBossBattle = bossFight(NetConst.GW_CLIENT_SUPERBOSS_STAGE_BATTLE, [
  "m_nMapId",
  "m_nStageId",
  "m_nDifficulty",
  "m_nUpHeroId",
]);

const harmFight = members("jsonReport", "jsonDrop", "harmArr");
export const themeBossBattle = harmFight(NetConst.GW_CLIENT_TOPIC_BOSS_BATTLE, ["upCardIndexArr"]);

/**
 * The name ends in DATA_C, so repeatable.ts counts it as a question and two screens may ask at
 * once.
 */
export const getYingLinData = question(event(code.HEROIC_BOSS_DATA_C));
