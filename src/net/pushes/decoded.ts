/*
 * Registers hooks that copy each decoded record, or the useful part of it, into MyData, the user
 * or a loaded service. Some records are sorted, filtered or indexed by id on the way, so readers
 * can rely on that form. Some tables are replaced as a whole by each record and others are merged
 * entry by entry, which decides whether old entries survive. Events go out after the state is
 * written.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { firstPlanet } from "#declarations/planets.ts";
import { system } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { code, sys } from "#schema/HP_proto.ts";
import type { HPTaskDataInfoSync } from "#schema/Task_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { decodeHooks } from "../codec/decodeHooks.ts";
import { removeUsedUp } from "./usedUp.ts";

/** Stores decoded records in the player's state, before any listener hears of them. */
export function keepDecoded(): void {
  // The function is called without its object from here on, so it must not depend on this.
  const { add } = decodeHooks;

  // Login
  add(sys.HEART_BEAT, ({ TimeStamp }) => {
    // Both clocks are set in the same step, so frames.now minus curClientTime tells how much local
    // time has passed since this server time.
    MyData.curServerTime = TimeStamp;
    MyData.curClientTime = frames.now;
  });
  // Added ahead of the hook that dispatches assemblefinish. Keep that order, as its listeners may
  // read the state that is tidied here.
  add(code.ASSEMBLE_FINISH_S, removeUsedUp);
  add(code.ASSEMBLE_FINISH_S, () => EventMgr.dispatch(GameEvent.assemblefinish));
  add(code.STATE_INFO_SYNC_S, (record) => (MyData.Stateinfo = record));
  add(code.PUSH_RED_INFO_S, (record) => (MyData.myredDataInfo = record));
  add(code.RED_DATA_INFO, (record) => {
    MyData.redInfo = record;
    classIfLoaded("RankServices")?.checkRankRed();
  });

  // Chapters, dungeons and expeditions
  add(code.MAIN_FB_SYNC_S, ({ MainFbInfo }) => {
    MyData.mainFBInfo = MainFbInfo;
    // Both fields receive the same id. The user must already exist, or this line throws.
    MyData.user.barrierID = MyData.user.getResBarrierID = MainFbInfo.ingFbId;
    EventMgr.dispatch(GameEvent.barrierDataResult);
  });
  add(code.DAILY_FB_SYNC_S, ({ DailyFbInfo }) => {
    MyData.DailyFbInfo = DailyFbInfo;
    // If there is no list of copies, there is nothing to mark.
    if (classIfLoaded("TrialConfig")) MyData.setDailyFBData();
  });
  add(code.TRIAL_TOWER_SYNC_S, ({ TrialTowerInfo }) => (MyData.trailTowerInfo = TrialTowerInfo));
  add(code.ENDLESS_TOWER_SYNC_S, ({ EndlessTowerInfo }) => {
    MyData.endLessTowerInfo = EndlessTowerInfo;
    MyData.setEndlessTowerRewardData();
    EventMgr.dispatch(GameEvent.INITENDLESSTOWER);
  });
  add(code.PLANES_GET_INFO_C, ({ planesInfo }) => {
    // Sorts in place with the highest planesId first: 1, 3, 2 becomes 3, 2, 1.
    planesInfo.PlanesEvent.sort((a, b) => b.planesId - a.planesId);
    MyData.PlaneInfo = planesInfo;
    // After a new route was offered, the red dot stays until the player sets out.
    classIfLoaded("RedMgr")?.updateValue("V_COPY_3", planesInfo.ingPlanesId === firstPlanet);
    EventMgr.dispatch("ExpeditionBattleEvent", [planesInfo.index, planesInfo.ingPlanesId]);
    EventMgr.dispatch("REFRESHSTARBATTLE");
  });
  add(code.BLOOD_DUNGEON_DATA_C, (record) => {
    MyData.BloodDungeonData = record;
    // Nodes are merged by dupCid, so those missing from this record stay. A record without
    // playerInfo changes none.
    for (const node of record.playerInfo?.nodes ?? []) MyData.BloodDungeonNodes[node.dupCid] = node;
  });

  // Heroes and draws
  add(code.CARD_INFO_SYNC_S, ({ CardInfos, isDel }) => {
    const heroes = serviceIfLoaded("NewCardService");
    if (!heroes) return;
    for (const card of CardInfos) {
      // The flag applies to the whole message: either all its cards are removed or all are stored.
      // A removal has to clear both maps, which share the card's Id as key.
      if (isDel) {
        heroes.cardServerDatas.delete(card.Id);
        heroes.cards.delete(card.Id);
      } else {
        heroes.cardServerDatas.set(card.Id, card);
        heroes.getServerCardInfo(card);
      }
    }
  });
  add(code.DRAW_INFO_SYNC_S, ({ DrawInfo }) => {
    MyData.DrawInfo = DrawInfo;
    // Unlike the planes, both draw lists are sorted upwards by drawId. The sorting must be done
    // before the event below.
    DrawInfo.specialDrawInfo.drawPro.sort((a, b) => a.drawId - b.drawId);
    DrawInfo.specialDrawInfo.drawNum.sort((a, b) => a.drawId - b.drawId);
    EventMgr.dispatch("REFRESH_DRAWINFO");
  });
  add(code.RUNE_COMPOUND_C, ({ runeId }) => {
    // Only a failure is reported: a runeId of 0 or none shows the tip, and success does nothing
    // here.
    if (!runeId) classIfLoaded("TipsViewSystem")?.show("合成失败");
  });
  add(code.STRONG_LINE_UP_INFO, ({ StrongLineUp }) => (MyData.BeStrongLineUpData = StrongLineUp));

  // Tasks and stories
  add(code.TASK_BASE_SYNC_S, ({ TaskBaseInfo }) => {
    // Replaces the list of each task type in the record and keeps the other types.
    for (const list of TaskBaseInfo) MyData.taskBaseInfo[list.taskType] = list;
    EventMgr.dispatch("REFRESH_TASKLIST");
  });
  add(code.TASK_INFO_SYNC_S, keepTasks);
  add(code.ACTIVITY210_TASK_INFO_SYNC, keepTasks);
  add(code.PUSH_ALL_MILESTONE_DATA, ({ milestoneDatas }) => {
    // The whole table is replaced, so a milestone that the push leaves out is gone afterwards. The
    // chapter tasks below work the same way.
    MyData.MilestoneData = byId(milestoneDatas);
  });
  add(code.PUSH_ALL_CHAPTER_TASK_DATA, ({ chapterTaskData }) => {
    MyData.StoryData = byId(chapterTaskData);
  });

  // Arena and championship
  add(code.SEE_ARENA_INFO_C, (record) => (MyData.ArenaInfo = record));
  // This reply and the next one both carry the full list, so either simply overwrites it.
  add(code.ARENA_DEFENDER_LIST_C, ({ Defender }) => (MyData.ArenaDefender = Defender));
  add(code.REPLACE_DEFENDER_LIST_C, ({ Defender }) => (MyData.ArenaDefender = Defender));
  add(code.ChampionFight_INFO_C, (record) => (MyData.championData = record));
  add(code.ChampionFight_INFO_S, (record) => (MyData.championData = record));
  add(code.ChampionFight_INFO_GUESS_C, ({ Type }) => {
    // Changes the type inside the stored championship record. Without a record or a guess there is
    // nothing to update.
    const guess = MyData.championData?.myJingCaiUnit;
    if (guess) guess.Type = Type;
  });
  add(code.Championfight_Notify_Guess_S, ({ guessEndTime }) => {
    // A time of 0, "0" or undefined fails the test and keeps the earlier one. Number serves only
    // for the test; the value is stored as it came.
    if (Number(guessEndTime)) MyData.championJCTime = guessEndTime;
  });
  add(code.Championfight_Notify_Formation_S, ({ formationEndTime }) => {
    if (Number(formationEndTime)) MyData.championJCKSTime = formationEndTime;
  });

  // Guild
  add(code.GUILD_MEMBER_SYNC_S, ({ guildMemberInfo }) => (MyData.NewGuildPlayerInfo = guildMemberInfo));
  add(code.GUILD_MEMBER_LIST_C, ({ guildMemberInfo }) => (MyData.myUnionMemberList = guildMemberInfo));
  add(code.GUILD_RECORD_LIST_C, ({ guildRecordInfo }) => (MyData.myUnionLogList = guildRecordInfo));
  add(code.GUILD_GET_FB_INFO_C, ({ guildFbInfo }) => (MyData.myUnionFBInfo = guildFbInfo));
  add(code.GUILD_APPLY_LIST_C, ({ guildMemberInfo }) => (MyData.myUnionApplyList = guildMemberInfo));
  add(code.GUILD_FIGHT_DATA_C, (record) => (MyData.NewGuildGraInfo = record));
  add(code.GUILD_FIGHT_PLAYER_INFO_C, ({ playerInfo }) => {
    // Two requests at the same time would otherwise add everybody twice.
    const news = new Set(playerInfo.map(({ playerId }) => playerId));
    // Players in the reply replace their old entries. With 1 and 2 stored and a reply of 2 and 3,
    // others is [1] and the result is 1, 2, 3, with the new record for 2.
    const others = MyData.NewGuildGraPlayerInfo.filter(({ playerId }) => !news.has(playerId));
    MyData.NewGuildGraPlayerInfo = [...others, ...playerInfo];
  });
  add(code.GUILD_FIGHT_PUSH_PLAYER_INFO_S, (record) => MyData.setGuildGraPlayerInfo(record));

  // Activities
  add(code.GET_ACTIVITY_LIST_C, ({ Activity }) => {
    // On Apple's phones, nothing may be sold outside Apple's own shop.
    const hidden = (system() === "iOS" && serviceIfLoaded("ActivityService")?.activityWithRecharge) || [];
    // Hidden is an empty list on other systems or without the service, so everything is then
    // shown.
    const shown = Activity.filter(({ ActivityId }) => !hidden.includes(ActivityId));
    // Activities are indexed by id in a fresh object, so one that is missing from the reply
    // disappears. The icons are sorted after that, when the new set is in place.
    MyData.limitActivity = Object.fromEntries(shown.map((activity) => [activity.ActivityId, activity]));
    serviceIfLoaded("NewIconService")?.sort();
  });
  add(code.ACTIVITY_102_INFO_C, (record) => (MyData.Activity102info = record));
  add(code.ACTIVITY_102_INFO_C, () => EventMgr.dispatch("REFRESH_TASKLIST"));
  // The reply to a claim overwrites the same field as the info reply, but only the info reply
  // refreshes the task list here. Activity 210 below also shares one field between both replies.
  add(code.ACTIVITY_102_GET_AWARD_C, (record) => (MyData.Activity102info = record));
  add(code.ACTIVITY_SEVEN_DAYS_INFO, (record) => (MyData.Activity210info = record));
  add(code.ACTIVITY_SEVEN_DAYS_AWARD, (record) => (MyData.Activity210info = record));
  add(code.ACTIVITY_111_INFO, (record) => (MyData.Activity111info = record));
  add(code.ACTIVITY_211_INFO, (record) => (MyData.Activity211info = record));
  add(code.ACTIVITY_404_INFO, (record) => (MyData.Activity404info = record));
  add(code.ACTIVITY_212_INFO, (record) => (MyData.Activity212info = record));
  add(code.ACTIVITY_316_INFO, (record) => (MyData.Activity316info = record));
  add(code.ACTIVITY_402_INFO, (record) => (MyData.Activity402Info = record));
  add(code.ACTIVITY_203_INFO_C, (record) => (MyData.Activity203info = record));
  add(code.ACTIVITY202_SIGNIN_INFO_C, (record) => (MyData.Activity202info = record));
  add(code.ACTIVITY202_SIGNIN_INFO_C, () => EventMgr.dispatch("REFRESH_SIGN"));
}

/**
 * If an id occurs twice, the later entry wins.
 */
const byId = <Entry extends { id: number }>(entries: readonly Entry[]) =>
  Object.fromEntries(entries.map((entry) => [entry.id, entry]));

/**
 * These two numbers belong together in keepTasks: a task type and the state in which its reward
 * has been claimed.
 */
const achievement = 3;
const taken = 2;

/** A claimed achievement is removed. Other tasks stay in their list. */
function keepTasks({ TaskData }: HPTaskDataInfoSync): void {
  for (const task of TaskData) {
    // Combines both numbers in one key: task 12 of type 3 gets 1203. Keys stay distinct as long as
    // types are below 100.
    const key = 100 * task.taskId + task.taskType;
    // Deleting a key that does not exist is harmless, so a repeated push of a claimed achievement
    // changes nothing.
    if (task.taskType === achievement && task.oprState === taken) delete MyData.taskDataInfo[key];
    else MyData.taskDataInfo[key] = task;
  }
  // Sent once after the whole batch, so listeners never see it half stored.
  EventMgr.dispatch("SORTTASKLIST_ALL");
}
