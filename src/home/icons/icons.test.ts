import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { activity } from "#assets/tables/activity.ts";
import { iconInfo } from "#assets/tables/iconInfo.ts";
import { open } from "#assets/tables/open.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { pretend } from "#engine/device.ts";
import { code } from "#schema/HP_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { RedConsts } from "#services/redDots/RedConsts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import { IconService } from "./IconService.ts";
import { NewIconService } from "./NewIconService.ts";

standIn(
  "GuildWarData",
  class {
    static getGuildActiveId = () => 0;
  },
);

function play(level: number): void {
  MyData.beginTime = MyData.serverTime;
  MyData.user = Object.assign(new UserData(), { level, vip: 0, barrierID: 0, onlineSeconds: 0 });
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
}

beforeAll(() => {
  useTables(open, activity, iconInfo);
  services.setup();
  RedConsts.init();
});
beforeEach(() => {
  MyData.limitActivity = {};
  pretend({ runtime: "web", system: "Android" });
  play(6);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
});
afterAll(() => void (MyData.user = null!));

const running = (...ids: number[]) => {
  MyData.limitActivity = partly(
    Object.fromEntries(ids.map((id) => [id, { ActivityId: id, LeftTime: 100 + id }])),
  );
  NewIconService.instance.sort();
};
const home = (list: number) => NewIconService.instance.getIconListCollection(list).map(({ id }) => id);
const listed = (list: number) => IconService.instance.getIconListCollection(list).source.map(({ id }) => id);

test("The home screen shows its permanent icons, and those of activities while the server runs them", () => {
  expect([home(0), home(1), home(4)]).toEqual([[8, 7], [3, 1, 5, 41], []]);
  running(101, 102, 103, 314, 402);
  expect([home(0), home(4)]).toEqual([[31, 10, 11, 8, 7], [12]]);
  expect(home(400)).toEqual([46, 45, 44].toReversed());
  play(5);
  expect([home(0), home(1)]).toEqual([[11], [41]]);
});

test("On iOS, no icons are shown that sell something", () => {
  pretend({ system: "iOS" });
  running(110, 101);
  expect([home(0), home(1), home(2)]).toEqual([[11, 8], [], []]);
});

test("Icons appear and disappear with their modules, and keep their order", () => {
  expect(listed(5)).toEqual([504, 506]);
  play(18);
  expect(listed(5)).toEqual([504, 505, 506]);
  EventMgr.dispatch(GameEvent.UPDATEINFO_FUNCTION_CLOSED, [180]);
  expect(listed(5)).toEqual([504, 506]);
  EventMgr.dispatch(GameEvent.UPDATEINFO_FUNCTION_CLOSED, []);
  expect(listed(5)).toEqual([504, 505, 506]);
});

test("An activity's icon disappears when it ends, and the guild war has only one icon at a time", () => {
  play(50);
  const { instance } = IconService;
  EventMgr.dispatch(GameEvent.ACTIVITY_BEGIN, { id: 209 });
  expect(listed(6)).toEqual([209, 25, 16]);
  EventMgr.dispatch(GameEvent.ACTIVITY_END, { id: 209, position: 6 });
  expect(listed(6)).toEqual([25, 16]);
  const phases = () => listed(4).filter((id) => id > 600);
  for (const id of [601, 602, 603]) instance.showIcon({ ...instance.hasIcon(11)!, id }, 4);
  expect(phases()).toEqual([603]);
  // After the last phase, the activity goes on without an icon.
  EventMgr.dispatch(GameEvent.ACTIVITY_BEGIN, { id: 601 });
  expect(phases()).toEqual([]);
});

test("Red dots of the second icon list also light its fold button", () => {
  RedMgr.updateValue("M_ACTIVE_6", true);
  expect(RedMgr.getTips("M_ICON_LIST1")).toBe(true);
  RedMgr.updateValue("M_ACTIVE_6", false);
  expect(RedMgr.getTips("M_ICON_LIST1")).toBe(false);
});
