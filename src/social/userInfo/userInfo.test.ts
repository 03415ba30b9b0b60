/*
 * Checks the profile windows and their service against a simulated server that answers each
 * request at once with success. `beforeEach` builds the same player and resets the clock, the
 * requests and the messages; `open` and `tap` then act like a player and let time pass, so that
 * windows and lists can update. The results are read from three places: the recorded requests, the
 * messages shown and the state of cells or `MyData`.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { equipment } from "#assets/tables/equipment.ts";
import { platform } from "#bridge/platform.ts";
import { FrameClip } from "#engine/FrameClip.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { packages } from "#kit/packages.ts";
import type { Slider } from "#kit/Slider.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import "#services/opening/OpenService.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { experienceAfter, experienceOf } from "./experience.ts";
import type { NameChangeView } from "./NameChangeView.ts";
import type { UserChengHaoView } from "./UserChengHaoView.ts";
import type { UserFaceView } from "./UserFaceView.ts";
import type { UserInfoMainView } from "./UserInfoMainView.ts";
import { UserInfoService } from "./UserInfoService.ts";
import "./NameChangeView.ts";
import "./UserChengHaoView.ts";
import "./UserFaceView.ts";
import "./UserInfoMainView.ts";

interface Windows {
  NameChangeView: NameChangeView;
  UserChengHaoView: UserChengHaoView;
  UserFaceView: UserFaceView;
  UserInfoMainView: UserInfoMainView;
}

const own = 7;
const told = vi.spyOn(TipsViewSystem, "show");
/** All requests succeed at once. */
const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * Leaves out the callbacks, so that requests can be compared as plain values.
 */
const sent = () => request.mock.calls.map(([id, record]) => [id, record]);

beforeAll(async () => {
  // Resources are not loaded and clips are empty, so the windows open without real effects.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  vi.spyOn(packages, "createClip").mockImplementation(() => new FrameClip());
  await useGame("UserInfo");
});
beforeEach(() => {
  told.mockReset().mockReturnValue();
  // `mockReset` also removes the implementation, so the answer must be set again before each test.
  request.mockReset().mockImplementation((_id, _record, callback) => {
    (callback as (reply: object) => void)?.({ retCode: 0, params: {} });
    return 0 as never;
  });
  // Server time starts at 1000 and advances with the frames' clock, so a time of 1002 below is two
  // seconds away.
  MyData.loginServerTime = 1000;
  MyData.loginClientTime = frames.now;
  // Frame 10 and bubble 101 are about to end, frame 3 ended at 900, and an end of 0 lasts forever.
  // Head 404 has no row in the table. The second currency is one short of the 500 that a new name
  // costs.
  MyData.user = Object.assign(new UserData(), {
    id: own,
    nickname: "夜航星",
    level: 12,
    exp: 5,
    head: 10302,
    picframeID: 10,
    picframeTime: 1002,
    diamond: new Uint64(0),
    diamond2: new Uint64(499),
    json: {
      clientSetting: {},
      headIDMap: [10302, 404, 20302],
      picframe: { 1: 0, 10: 1002, 3: 900 },
      chatBubble: { currBubble: 101, bubbleMap: { 100: 0, 101: 1002 } },
      titleInfo: { current_title: 1, get_titles: [1, 2, 301] },
      modifNicknameCount: 1,
    },
  });
});
afterEach(async () => {
  await closeWindows();
});

async function open<Name extends keyof Windows>(name: Name, data?: unknown): Promise<Windows[Name]> {
  FairyGUI.open([name, data]);
  await passTime();
  return FairyGUI.getOpenUI(name)[0] as unknown as Windows[Name];
}

async function tap(target: object): Promise<void> {
  FairyGUI.click(target as never);
  await passTime(40);
}

test("Experience carries over into the next level, and the highest level takes no more", () => {
  const levels = [
    { level: 1, exp: 100, expTotal: 100 },
    { level: 2, exp: 200, expTotal: 300 },
  ];
  const after = (gain: number, level: number, exp: number) => experienceAfter(gain, { level, exp }, levels);
  // With 50 of 100 in level 1, a gain of 50 exactly fills the level and stays in it. A gain of 100
  // makes a total of 150, which is 50 within level 2.
  expect([after(20, 1, 50), after(50, 1, 50), after(100, 1, 50)]).toEqual([70, 100, 50]);
  // Level 2 starts at a total of 100. A gain of 200 reaches exactly 300, the last total; 201 goes
  // beyond the table, so the experience stays 0.
  expect([after(200, 2, 0), after(201, 2, 0)]).toEqual([200, 0]);
  // Level 9 has no row and takes the value of the highest level.
  expect([1, 2, 9].map((level) => experienceOf(level, levels))).toEqual([100, 200, 200]);
});

test("Portrait frames last forever or for their time, and the player's own ones come first", async () => {
  const service = UserInfoService.ins;
  const left = () => [1, 10, 3, 4].map((frame) => service.getPicframeActiveRemainTime(frame));
  // Frame 1 has no end, frame 10 has 1002 − 1000 = 2 seconds left, frame 3 is over and frame 4 was
  // never owned.
  expect([left(), service.picframeID]).toEqual([[0, 2, -1, -1], 10]);
  expect(service.getPicframeConfigSort().map(({ id }) => id)).toEqual([1, 10, 2, 3, 4, 5, 6, 7, 8, 9]);
  expect(service.getFaceList().map(({ id }) => id)).toEqual([10302, 20302]);
  // At 1002 the end is reached, and a frame ending at that very second already counts as over. The
  // default frame 1 takes its place.
  await passTime(2000);
  expect([left(), service.picframeID]).toEqual([[0, -1, -1, -1], 1]);
});

test("A frame or chat bubble that expires while it is viewed is replaced by the default one", async () => {
  const view = await open("UserFaceView", 1);
  // The first two cells are frames 1 and 10, because owned frames come first.
  const states = () =>
    [0, 1].map((index) => view.kuangList.cellAt(index)!.getController("type")!.page).join();
  expect(states()).toBe("owned,owned");
  await tap(view.bubbleBtn);
  await passTime(3000);
  // Only the bubble leads to a request. For the frame, `picframeID` falls back to the default
  // without one.
  expect(sent()).toEqual([[code.CHANGE_CHAT_BOX, { chatBox: 100 }]]);
  expect(states()).toBe("owned,unowned");
});

test("The last tapped portrait is saved when the window closes, unless it is already in use", async () => {
  const choose = async (index: number) => {
    const { facePage } = await open("UserFaceView");
    // The other head is tapped first, to show that only the last tap counts.
    await tap(facePage.faceList.cellAt(1 - index)!);
    await tap(facePage.faceList.cellAt(index)!);
    FairyGUI.close("UserFaceView");
    await passTime();
  };
  MyData.recordNewCard = [20302];
  // The first head is already worn, so nothing is sent, but the list of new heads is still
  // emptied.
  await choose(0);
  expect([sent(), MyData.recordNewCard]).toEqual([[], []]);
  await choose(1);
  expect([sent(), MyData.user.head]).toEqual([[[code.CHANGE_HEAD_C, { newHead: 20302 }]], 20302]);
});

test("A new title stays marked until its tab is left or the title is lost, even after a restart", async () => {
  const service = UserInfoService.ins;
  const lost = 401;
  // Title 2 is added twice and 401 is not among the player's titles. After loading, only 2 and 301
  // remain.
  for (const id of [2, 2, 301, lost]) service.saveNewTitleCache(id);
  service.loadNewTitleCache();
  service.checkTitleRed();
  const dots = () => [1, 2, 3, 4].map((type) => RedMgr.getTips(`V_TITLE_${type}`));
  expect([service.newTitleList, dots()]).toEqual([
    [2, 301],
    [true, true, false, false],
  ]);
  const view = await open("UserChengHaoView");
  const second = view.titleList.cellAt(1)!;
  expect([second.child("newMark")!.visible, second.getController("lock")!.page]).toEqual([true, "open"]);
  await tap(second.child("wearBtn")!);
  expect([sent(), second.getController("selected")!.page]).toEqual([
    [[code.GAME_TITLE_USE_C, { id: 2 }]],
    "yes",
  ]);
  // Leaving the first tab removes title 2 from the new ones. Title 301 belongs to the second type
  // and keeps its dot.
  await tap(view.typeList.cellAt(3)!);
  expect([service.newTitleList, dots()]).toEqual([[301], [false, true, false, false]]);
});

test("Names are checked before they are sent, and cost gold bars from the third change on", async () => {
  const change = async (name: string) => {
    const view = await open("NameChangeView");
    view.nametxt.text = name;
    // The price must be read before the tap, since a successful change may alter it.
    const cost = view.btnConfirm.title;
    await tap(view.btnConfirm);
    return [cost, told.mock.lastCall?.[0], MyData.user.nickname];
  };
  // In turn: too short, too long, an underscore at the start, a space and two dots. Each is
  // refused and the nickname stays.
  for (const [name, fault] of [
    ["一", "名字需要2-6个字符"],
    ["一二三四五六七", "名字需要2-6个字符"],
    ["_ab", "不可输入特殊字符"],
    ["a b", "不可输入特殊字符"],
    ["a..b", "不可输入特殊字符"],
  ])
    expect(await change(name)).toEqual(["0", fault, "夜航星"]);
  // One change is already counted, so this second one is still free, and an underscore inside a
  // name is allowed.
  expect(await change("a_b")).toEqual(["0", "设置成功", "a_b"]);
  expect(await change("cd")).toEqual(["500", "金条不足", "a_b"]);
  // One more makes 1 + 499 = 500, just enough for the third change.
  MyData.user.diamond = new Uint64(1);
  // If the check of the words fails, the name is refused as if it were forbidden. The failure
  // happens once, so the same name passes on the next try.
  vi.spyOn(platform, "checkMsg").mockRejectedValueOnce(new Error("offline"));
  expect(await change("cd")).toEqual(["500", "含有不可使用的词语，请换个说法", "a_b"]);
  expect(await change("cd")).toEqual(["500", "设置成功", "cd"]);
  expect(sent()).toEqual(["a_b", "cd"].map((newName) => [code.RENAME_C, { newName }]));
});

test("The player is told whether his number was really copied to the clipboard", async () => {
  const { profile } = await open("UserInfoMainView");
  const copy = vi.spyOn(platform, "copyToClipboard");
  // A refusal and an error must look the same to the player.
  for (const [outcome, word] of [
    [() => Promise.resolve(true), "编号已复制"],
    [() => Promise.resolve(false), "ID复制失败"],
    [() => Promise.reject(new Error("denied")), "ID复制失败"],
  ] as const) {
    copy.mockImplementationOnce(outcome);
    await tap(profile.copyIdBtn);
    expect(told.mock.lastCall).toEqual([word]);
  }
  expect(copy.mock.calls).toEqual([["7"], ["7"], ["7"]]);
});

test("Slider changes within one frame are saved once, and an empty gift code is not sent", async () => {
  const view = await open("UserInfoMainView");
  const { settings, code: gift } = view;
  // Index 2 is the settings tab. Selecting it gives the sliders the present volumes before one is
  // moved.
  view.selectTab(2);
  await passTime(40);
  const slide = (slider: Slider, value: number) => {
    slider.value = value;
    slider.emit("changed", value);
  };
  // Three moves without a frame between them: only the last value, 29, may be sent. It also checks
  // the rounding, since 0.29 × 100 falls slightly below 29.
  for (const value of [80, 50, 29]) slide(settings.musicSlider, value);
  await passTime(60);
  // The effect volume is sent too, because both sliders are stored together and the player has no
  // saved settings yet.
  expect(sent()).toEqual([
    [code.SET_SETTING_C, { key: "GameLocalStorage://usermusicvalue_1", value: "29" }],
    [code.SET_SETTING_C, { key: "GameLocalStorage://usermusicvalue_2", value: "50" }],
  ]);
  request.mockClear();
  // The field is still empty here, so this tap must not add a request to the list checked below.
  await tap(gift.goExchangeBtn);
  gift.exchangeText.text = " HERO666 ";
  await tap(gift.goExchangeBtn);
  expect([sent(), gift.exchangeText.text]).toEqual([[[code.USE_CDK_C, { cdkey: "HERO666" }]], ""]);
});

test("The equipment of another player's hero fills four cells, without unknown items", () => {
  const [known] = equipment.rows;
  const cells = UserInfoService.ins.getHeroEquipLastFour([{ equipId: known!.id }, { equipId: -1 }]);
  // The unknown item takes no cell of its own; the three empty ones come from filling up to four.
  expect(cells).toEqual([{ type: 30000, itemID: known!.id, count: 1 }, null, null, null]);
});
