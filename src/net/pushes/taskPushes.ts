/*
 * Copies pushed task data into the player's state and then dispatches the event that announces it.
 * The state comes first, because a listener may read it during the dispatch. Records are merged by
 * id, while the pass is replaced as a whole.
 */
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { listen } from "./listen.ts";

/** Milestones, chapter tasks and the season pass. */
export function listenToTasks(): void {
  listen(code.PUSH_MILESTONE_DATA, ({ milestoneData }) => {
    for (const milestone of milestoneData) MyData.MilestoneData[milestone.id] = milestone;
    EventMgr.dispatch(GameEvent.MILESTONE_UPDATE);
  });
  listen(code.PUSH_MILESTONE_AWARD, ({ awardIds }) => {
    // An empty list keeps the earlier ids, but the event goes out all the same.
    if (awardIds.length) MyData.MileAwardData = awardIds;
    EventMgr.dispatch(GameEvent.MILESTONE_UPDATE);
  });
  listen(code.PUSH_CHAPTER_TASK_DATA, ({ chapterTaskData }) => {
    for (const task of chapterTaskData) MyData.StoryData[task.id] = task;
    EventMgr.dispatch(GameEvent.STORYMISSION_UPDATE);
  });
  listen(code.PUSH_CHAPTER_TASK_AWARD, ({ dropIds, awardIds }) => {
    // Ids are only added here, so marks from earlier pushes stay.
    for (const id of dropIds) MyData.StoryAwardData[id] = true;
    for (const id of awardIds) MyData.StoryBIGAwardData[id] = true;
    EventMgr.dispatch(GameEvent.STORYMISSION_RECEIVE);
  });
  listen(code.GET_PASS_DATA, (pass) => {
    MyData.hornerData = pass;
    // For example, levels 1 and 2 become { 1: level, 2: level }.
    MyData.hornerAwardData = Object.fromEntries(pass.info.map((level) => [level.lv, level]));
    EventMgr.dispatch(GameEvent.UPDATEWARBREAKREFRESH);
    serviceIfLoaded("WarBreakService")?.updateWarBreakRed();
  });
}
