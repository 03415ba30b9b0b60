/*
 * These tests check which adverts are available, when they expire, when they pop up and how the
 * dialog reacts to double taps. Open modules, saved settings and the server time are replaced by
 * values that each test controls, and popups are recorded rather than opened. The spies read the
 * shared variables at each call, so a test can change them midway; the settings are reset before
 * each test, while every test sets its own open modules.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { day, monday } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { pretend } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import type { Button } from "#kit/Button.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import * as ways from "#shell/windows/stillToCome.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { AdvertisingService } from "./AdvertisingService.ts";
import "#home/icons/IconService.ts";
import "./AdvertisingView.ts";

const window = "AdvertisingView";
/**
 * Late on a Monday, so that counting from the next midnight differs visibly from counting from the
 * moment of showing.
 */
const evening = monday(1_700_000_000) + 20 * 3600;
const popup = vi.spyOn(NoticeService.prototype, "popup").mockReturnValue(1);
// Every command counts as leading somewhere, so only modules, activities, icons and expiry decide
// what is shown.
vi.spyOn(ways, "leadsSomewhere").mockReturnValue(true);
/** The modules that are open. */
let open: number[];
let settings: Record<string, string>;

beforeAll(async () => {
  await useGame("AdvertisingView");
  vi.spyOn(OpenService.instance, "checkOpen").mockImplementation((id) => open.includes(Number(id)));
});
beforeEach(async () => {
  await closeWindows();
  pretend({ runtime: "web", system: "Android" });
  settings = {};
  vi.spyOn(MyData, "getSetting").mockImplementation((key) => settings[key]);
  vi.spyOn(MyData, "saveSetting").mockImplementation((key, value) => void (settings[key] = value));
  popup.mockClear();
  setTime(evening);
  Object.assign(MyData, { beginDate: "2023-10-02", joinDate: "2023-10-02" });
  // Activity 314 runs unless a test says otherwise.
  MyData.limitActivity = partly({ 314: {} });
  // The third login day is what the saved value "3" is compared with in the tests below.
  MyData.user = Object.assign(new UserData(), { level: 40, vip: 0, loginDays: 3, json: {} });
});

const setTime = (loginServerTime: number) =>
  void Object.assign(MyData, { loginServerTime, loginClientTime: frames.now, curServerTime: 0 });
const service = () => AdvertisingService.instance;
const shown = () =>
  service()
    .getShowCfgs()
    .map(({ id }) => id);
/**
 * The service listens for a single ENTER_GAME, so each entry has to start it again.
 */
const enter = () => {
  service().onStart();
  EventMgr.dispatch(GameEvent.ENTER_GAME);
};
/**
 * The id of the first advert in each recorded popup, in the order of the calls.
 */
const offered = () => popup.mock.calls.map(([, data]) => (data as { cfgs: { id: number }[] }).cfgs[0]!.id);

// The optional fifth column replaces the running activities. With module 701 open, a player
// without VIP level gets advert 40, while at level 9 that one is over and the search goes on to
// 42. Without 701 the search stops at the closed advert, although 702 and 703 are open.
test.each([
  ["what is open", [709, 711], {}, [1, 20]],
  ["the next honour in place of a closed offer", [701, 702, 703], { vip: 9 }, [42]],
  ["an honour in place of an offer that is over", [701, 711], {}, [40], {}],
  ["no honour behind a closed one", [702, 703], { vip: 9 }, []],
  ["no season pass to who has it", [712, 508], { json: { honorWarFlag: { isAdvanced: true } } }, [30]],
])("Adverts show %s", (_, modules, player, expected, running = { 314: {} }) => {
  open = modules;
  MyData.limitActivity = running;
  Object.assign(MyData.user, player);
  expect(shown()).toEqual(expected);
});

test("An advert for a few days ends at a fixed midnight, even if it is shown again", async () => {
  open = [709];
  const [advert] = service().getShowCfgs();
  // The second showing, a day later, must keep the end that the first one has saved.
  for (const time of [evening, evening + day]) {
    setTime(time);
    service().saveAdvertisingsTime([advert!]);
  }
  // Counting begins at the midnight after Monday evening, which is Tuesday's; the two days of this
  // advert then end as Thursday begins.
  const thursday = monday(evening) + 3 * day;
  setTime(thursday - 60);
  expect(shown()).toEqual([1]);
  setTime(thursday);
  expect(shown()).toEqual([]);
});

test("Adverts open at login and with new modules, unless the player has turned them off for the day", () => {
  open = [700, 709];
  enter();
  expect(offered()).toEqual([1]);
  // The module must be open before the event is sent, because the service asks for the available
  // adverts again when it hears of it.
  open.push(508);
  OpenService.instance.emit("508", true);
  expect(offered()).toEqual([1, 30]);
  // Equal to the player's login day, so neither the new module nor another login may add a popup.
  settings.AdvertisingView = "3";
  open.push(712);
  OpenService.instance.emit("712", true);
  enter();
  expect(popup).toHaveBeenCalledTimes(2);
  // With the settings emptied, only the system can still hold the adverts back.
  settings = {};
  pretend({ system: "iOS" });
  enter();
  expect(popup).toHaveBeenCalledTimes(2);
});

test("Double taps open an advert's target once, and do not undo the choice to silence adverts", async () => {
  open = [709, 711];
  const go = vi.spyOn(UIUtils, "openView").mockReturnValue();
  FairyGUI.open([window, { index: 0, cfgs: service().getShowCfgs() }]);
  await passTime(600);
  const [toggle, way] = ["warnBtn", "goBtn"].map((name) => FairyGUI.control(window, name) as Button);
  // The second tap must leave the button selected rather than toggle it back.
  for (const button of [toggle!, toggle!]) FairyGUI.click(button);
  expect([settings.AdvertisingView, toggle!.selected]).toEqual(["3", true]);
  // No time passes between these taps, so the second falls within the pause and is ignored.
  for (const button of [way!, way!]) FairyGUI.click(button);
  expect(go).toHaveBeenCalledExactlyOnceWith(143);
  await passTime(600);
  expect(FairyGUI.isOpenUI(window)).toBe(false);
});
