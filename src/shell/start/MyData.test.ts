/*
 * Checks the parts of `MyData` that calculate something, and the reading of address parameters.
 * `MyData` is static, so each test starts with a new user, and the fields that tests fill are
 * reset at the end. Messages to the server are only recorded in `sent`; a test plays the server's
 * reply by calling `answer`.
 */
import { afterAll, beforeEach, expect, test } from "vitest";
import { frames } from "#engine/frames.ts";
import { getUrlData, get_html_url_var } from "#shell/util/pageAddress.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import { JsonTableMgr } from "./JsonTableMgr.ts";
import { MyData } from "./MyData.ts";
import { UserData } from "./UserData.ts";

let sent: unknown[][];
let answer: () => void;

standIn(
  "MyClient",
  class {
    static inst = {
      // With nothing under way, `saveSetting` settles a value as soon as its answer comes.
      underWay: () => [],
      rpc(id: number, values: object, callback: () => void) {
        sent.push([id, values]);
        answer = callback;
      },
    };
  },
);

/**
 * `setDailyFBData` writes `state` into these very objects, so the test can read the result here.
 */
const copies = [1, 2, 3, 4].map((id) => ({ id, type: 2, state: 0 }));
standIn(
  "TrialConfig",
  class {
    static getTrialCopyList = (type: number) => (type === 2 ? copies : []);
  },
);

beforeEach(() => {
  sent = [];
  // `json` has to exist, or `saveSetting` returns before it stores or sends anything.
  MyData.user = Object.assign(new UserData(), { json: {}, money: 500 });
});
afterAll(() => {
  MyData.user = null!;
  Object.assign(MyData, {
    curServerTime: 0,
    loginServerTime: 0,
    endLessTowerInfo: undefined,
    DailyFbInfo: [],
  });
});

test("Costs and drops are read as items with kinds, counts and chances", () => {
  expect(MyData.getItemArrFromCostOrDrop("30000_2065_25,2065_25,30000_10001_1_50")).toEqual([
    { itemType: 30000, itemId: 2065, itemCount: 25 },
    { itemType: 30000, itemId: 2065, itemCount: 25 },
    { itemType: 30000, itemId: 10001, itemCount: 1, itemRate: 50 },
  ]);
  for (const nothing of ["0", "", null]) expect(MyData.getItemArrFromCostOrDrop(nothing)).toEqual([]);
  expect(MyData.getAttrArr2("1_2_30")).toEqual([{ attrType: 1, attrAbs: 2, attrValue: 30 }]);
});

test("The server's time continues with the engine's clock from the latest known time", () => {
  frames.step(0);
  Object.assign(MyData, { loginServerTime: 1000, loginClientTime: frames.now, curServerTime: 0 });
  expect(MyData.serverTime).toBe(1000);
  frames.step(1500);
  // 1500 ms after second 1000 is 1001.5, which is rounded up.
  expect(MyData.serverTime).toBe(1002);
  // Once `curServerTime` is not 0, it takes precedence over the time of the login.
  Object.assign(MyData, { curServerTime: 5000, curClientTime: frames.now });
  expect(MyData.serverTime).toBe(5000);
});

test("Settings are stored and sent to the server, except for the finished tutorial", () => {
  let done: unknown = "waiting";
  MyData.saveSetting(1000, "5,6", (nothing) => (done = nothing));
  expect(sent).toEqual([[1011, { key: "1000", value: "5,6" }]]);
  expect(done).toBe("waiting");
  answer();
  expect(done).toBeNull();
  // This pair of key and value is kept locally but not sent, so the count of messages stays at 1.
  MyData.saveSetting(6, "100|100");
  expect([MyData.getSetting("6"), MyData.getSetting(7), sent.length]).toEqual(["100|100", undefined, 1]);
  MyData.user = null!;
  MyData.saveSetting(1, "lost");
  expect([MyData.getSetting(1), sent.length]).toEqual(["", 1]);
});

test("Copies and tower floors are marked according to the player's progress", () => {
  MyData.DailyFbInfo = [{ dailyFbType: 2, highFbId: 1, dailyFbId: 3 }];
  MyData.setDailyFBData();
  // Copies 1 and 2 lie below `dailyFbId` 3 and are done, 3 itself is open, and 4 is still closed.
  expect(copies.map((copy) => copy.state)).toEqual([2, 2, 1, 3]);

  const floors = [1, 2, 3].map((id) => [id, id * 10]);
  JsonTableMgr.setJson("endlessTowerReachReward", { head: ["id", "floor"], keys: ["id"], data: floors });
  MyData.endLessTowerInfo = partly({ dayHighTowerId: 20, ingAwardId: 10 });
  MyData.setEndlessTowerRewardData();
  // Floor 10 is within `ingAwardId` and taken, 20 is reached but not taken, and 30 is above
  // today's 20.
  expect(MyData.endlessState).toEqual({ 1: 1, 2: 0, 3: 2 });
});

test("Parameters of the page's address are read, even if they are badly encoded", () => {
  // The name is percent-encoded twice and its parameter is written with a capital, while "100%" is
  // no valid encoding and comes back unchanged.
  const page = { location: { search: "?Name=%25E6%2597%25A5&sale=100%&port=8080&next=a=b&flag" } };
  expect(getUrlData("name", page)).toBe("日");
  expect(getUrlData("sale", page)).toBe("100%");
  expect(getUrlData("flag", page)).toBeNull();
  expect(get_html_url_var("port", page)).toBe("8080");
  expect(get_html_url_var("next", page)).toBe("a=b");
  expect(get_html_url_var("wss", page)).toBe("");
});
