import type { BattleReport } from "#declarations/BattleReport.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { type Callback, fight, oneAtATime, question, record } from "./forms.ts";
import type { Drop } from "./rewards.ts";

// Tasks for which heroes are sent out

const finished = question(record(code.TASK_VOYAGE_LIST_FINISH_C));
const ready = question(record(code.TASK_VOYAGE_LIST_READY_C));
const started = question(record(code.TASK_VOYAGE_LIST_START_C));

/** Requests all tasks. They are sent with the event "GETEXPEDITIONINFO_DATA", the finished ones first. */
export function getExpeditionInfo(): void {
  finished((done) => {
    classIfLoaded("RedMgr")?.updateValue("V_TAVERNTASK", done.item.length > 0);
    ready((waiting) =>
      started((running) =>
        EventMgr.dispatch("GETEXPEDITIONINFO_DATA", [...done.item, ...waiting.item, ...running.item]),
      ),
    );
  });
}

export const DispatchExpeditionTask = record(code.TASK_VOYAGE_DISPATCH_C, ["TaskId", "CardId"], {}, () =>
  getExpeditionInfo(),
);
export const SpeedUpExpeditionTask = record(code.TASK_VOYAGE_SPEED_C, ["taskId"]);
export const GetExpeditionTaskReward = record(code.TASK_VOYAGE_GET_REWARD_C, ["TaskId"]);
export const GetExpeditionTaskRewardAll = record(code.TASK_VOYAGE_GET_REWARD_ALL_C);

/** Replaces the tasks that were not started: free, for a ticket, or for gold bars. */
export const refreshExpeditions = {
  free: record(code.TASK_VOYAGE_REFRESH_FREE_C),
  ticket: record(code.TASK_VOYAGE_REFRESH_PROP_C),
  goldBars: record(code.TASK_VOYAGE_REFRESH_DIAMONDS_C),
};

// The expedition from planet to planet

export const PlaneGetInfo = question(record(code.PLANES_GET_INFO_C));
/** While the request for one card is under way, no second card is requested. */
export const PlaneChoseSkill = oneAtATime(record(code.PLANES_CHOOSE_SKILL_C, ["index"]));
export const PlaneRecover = record(code.PLANES_RECOVER_C);

/** The place of a planet in its row, and the hero for its event ("0" for none). */
const chooseEvent = fight(code.PLANES_GET_EVENT_C, ["index", "objId"]);

export function PlaneGetEvent(
  index: number,
  objId: string,
  callback?: Callback<[report: BattleReport, drop: Drop | null]>,
  owner?: unknown,
  refused?: () => void,
): void {
  const tell = (report: BattleReport, drop: Drop | null) => {
    PlaneGetInfo();
    callback?.call(owner, report, drop);
  };
  chooseEvent(index, objId, tell, null, refused);
}
