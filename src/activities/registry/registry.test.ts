/*
 * Runs the activity registry against the real tables `open` and `iconInfo`, with a server clock
 * that the tests move. goTo jumps to a day without letting time pass for the timers, while wait
 * steps the frames so that they fire. announce plays the server's message about a configured
 * activity, and the listeners set up once collect the registry's events in a shared array. Before
 * each test the player, the clock and the map of activities are set anew.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { iconInfo } from "#assets/tables/iconInfo.ts";
import { open } from "#assets/tables/open.ts";
import { ActivityType } from "#declarations/activities.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { strtotime } from "#shell/util/dates.ts";
import { ActivityService } from "../ActivityService.ts";

const day = 86_400;
/** A Thursday. */
const opening = "2021-03-04 00:00:00";
const start = strtotime(opening);

/** Sets the server's time to this many days after its opening. */
function goTo(days: number): void {
  frames.step(0);
  // The server's time is given together with the present frame time as its starting point, so it
  // goes on from the new day when wait steps the frames.
  Object.assign(MyData, {
    loginServerTime: start + day * days,
    loginClientTime: frames.now,
    curServerTime: 0,
  });
}
/** Runs the timers for this many seconds. */
function wait(seconds: number): void {
  for (let left = 1000 * seconds; left > 0; left -= 100) frames.step(100);
}
const service = () => ActivityService.instance;
const ids = (list: number) =>
  service()
    .getActivityListByType(list)
    .map(({ id }) => id);
/** The configuration of a limited recruitment. */
const conf108 = { common: { freetimes: 1 } };
/**
 * The configuration is text within text, because getDynamicActivity parses the record first and
 * then its `conf`. An empty string stays empty and announces the end of the activity.
 */
const announce = (id: number, record: object | "") => {
  const text = record && JSON.stringify({ id, conf: JSON.stringify(conf108), ...record });
  const id108 = NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST;
  EventMgr.dispatchEvent(new ServerMessageEvent(id108, 0, { jsonActivity: { [id]: text } }));
};

const events: [name: string, id: number][] = [];
beforeAll(() => {
  useTables(open, iconInfo);
  services.setup();
  for (const name of [GameEvent.ACTIVITY_BEGIN, GameEvent.ACTIVITY_END, GameEvent.ACTIVITY_ICON_END])
    EventMgr.addEventListener(name, ({ params }) => void events.push([name, params.id]), events);
});
beforeEach(() => {
  Object.assign(MyData, { beginDate: opening, beginTime: start, joinDate: opening });
  // The player is created 500 seconds after midnight of day 10. Days are counted from that
  // midnight, so these seconds must not shift the window of an activity.
  MyData.user = Object.assign(new UserData(), {
    genTime: start + 10 * day + 500,
    level: 100,
    vip: 15,
    json: {},
  });
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  // Without this, onCreate would return at once and leave the new map empty.
  service().created = false;
  service().activityMap = {};
  goTo(0);
});
afterAll(() => void (MyData.user = null!));

// The rounds of activity 102 end on days 7, 35 and 63, so day 62 leaves one day. The 1 for
// activity 210 is the value for "no end", not one second.
test.each([
  [4, 0, 7 * day],
  [4, 6.5, day / 2],
  [4, 7, 0],
  [9, 9, 0],
  [9, 10.5, 2.5 * day],
  [9, 13, 0],
  [102, 6, day],
  [102, 7, 0],
  [102, 28, 7 * day],
  [102, 62, day],
  [210, 900, 1],
])("Activity %i has the right time left on day %f", (id, days, left) => {
  goTo(days);
  service().onCreate();
  // An activity that is not running gives −1, which becomes 0 here; NaN would still fail.
  expect(Math.max(0, service().getActivityLeftTime(id))).toBe(left);
});

test("One of four activities runs each week, from Monday to Sunday", () => {
  service().onCreate();
  const running = (days: number) => {
    goTo(days);
    return [111, 112, 113, 114].filter((id) => service().getActivityLeftTime(id) > 0);
  };
  // Day 0 is a Thursday, so days 3 and 10 are Sundays and days 4 and 11 Mondays. The contest
  // changes between 3 and 4, stays until 10, and the first one returns on day 25.
  expect([3, 4, 10, 11, 18, 25].map(running)).toEqual([[111], [112], [112], [113], [114], [111]]);
});

test("An ended activity disappears within seconds, and returns on the day of its next round", () => {
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  expect(
    service()
      .getActivitysDatasByParent(135)
      .map(({ id }) => id),
  ).toEqual([102, 103]);
  goTo(7);
  // The jump alone removes nothing. The check that runs every second has to fire.
  wait(2);
  expect(service().getActivityById(102)).toBeUndefined();
  expect(service().getActivitysDatasByParent(135)).toEqual([]);
  goTo(28);
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  // Long enough for the read on the next frame, but not for the repeated one after 2 seconds.
  wait(0.2);
  expect(
    service()
      .getActivitysDatasByParent(135)
      .map(({ id }) => id),
  ).toEqual([102, 103]);
});

test("Activities configured by the server keep their end time when their module closes and opens again", () => {
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  // Emptied in place, since the listeners keep pushing to this same array.
  events.length = 0;
  announce(108, { beginTime: start, endTime: start + 100 });
  expect([service().getDynamicActivityConfigById(108), ids(3).includes(108)]).toEqual([conf108, true]);
  expect(events).toContainEqual([GameEvent.ACTIVITY_BEGIN, 108]);

  const { openid } = iconInfo.rows.find(({ id }) => id === 108)!;
  const change = (isOpen: boolean) => OpenService.instance.emit("change", [openid, isOpen]);
  // Opening a module whose activity already runs must not change its end.
  change(true);
  expect(service().getActivityLeftTime(108)).toBe(100);
  change(false);
  expect(service().getActivityById(108)).toBeUndefined();
  // The record comes back from the announced activities, as closing removed it only from the map.
  change(true);
  expect(service().getActivityLeftTime(108)).toBe(100);

  announce(108, "");
  // The empty announcement also dropped the kept record, so opening the module finds nothing to
  // add.
  change(true);
  expect(service().getActivityById(108)).toBeUndefined();
  announce(108, { beginTime: start, endTime: start + 1 });
  wait(3);
  expect(service().getActivityById(108)).toBeUndefined();
});

test("An activity whose time can't be read counts as ended, and the others go on", () => {
  goTo(1);
  const report = vi.spyOn(faults, "report").mockReturnValue();
  const running = () =>
    [ActivityType.DAILY_FIRSTRECHARGE, 108].map((id) => service().getActivityLeftTime(id));
  announce(108, { beginTime: MyData.serverTime, endTime: MyData.serverTime + 100 });
  // Reading the recharge data of the daily activity now throws. The error is caught and reported,
  // and the time left keeps its initial −1, while 108 uses only its own dates.
  Object.assign(MyData.user, { json: undefined });
  expect(running()).toEqual([-1, 100]);
  expect(report).toHaveBeenCalled();
  report.mockRestore();
});
