/*
 * Runs the older checks against real tables and shared player state. Each entry in `cases` brings
 * `MyData`, the user's `json` or a service into a state in which nothing is waiting, then changes
 * it until something is, and the check is asked after both steps. The user is new for each test,
 * but the rest of `MyData`, the bag and `finishedWeapon` carry over, so a case has to set whatever
 * its check reads.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { onlinePrize } from "#assets/tables/activity103.ts";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { friend } from "#assets/tables/friend.ts";
import { item } from "#assets/tables/item.ts";
import { mainFbReachReward } from "#assets/tables/mainFbReachReward.ts";
import { fristRechargeDaily } from "#assets/tables/rechargeGoals.ts";
import { TaskState } from "#declarations/tasks.ts";
import { frames } from "#engine/frames.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import { useTables } from "../../heroes/useTables.ts";
import { BagService } from "../../items/BagService.ts";
import { RedDotMgr } from "./RedDotMgr.ts";

/** The player has one weapon, and a task of the next one is finished. */
class NewGodWeaponService extends BaseService {
  /**
   * With one weapon unlocked, the check of all weapons looks at the first 1 + 1 = 2 rows, so a
   * finished task of the third must not count.
   */
  getUnLockGodWeaponsCount = () => 1;
  /**
   * Reads `finishedWeapon` at the time of the call, so a case can choose another weapon after the
   * services were set up.
   */
  getUnlockTaskByGodWeaponId = (weapon: number) => [
    { sData: { state: weapon === finishedWeapon ? TaskState.finished : TaskState.running } },
  ];
}
standIn("NewGodWeaponService", NewGodWeaponService);
let finishedWeapon = 0;

beforeAll(() => {
  useTables(artifactUnLock, friend, fristRechargeDaily, item, mainFbReachReward, onlinePrize);
  services.setup();
});
afterAll(() => void (MyData.user = null!));

let user: UserData;
beforeEach(() => {
  // Signing in is due while `loginDays` is above the number of sign-ins: 3 > 3 is false, 3 > 2 is
  // true. The empty `json` stands for a player without any records.
  MyData.user = user = Object.assign(new UserData(), { barrierID: 1, loginDays: 3, json: {} });
  // Takes off the seconds that the frame clock has already run, so that the online case counts
  // from zero: 350 seconds are too few, and 10 more make the six minutes.
  user.onlineSeconds = -Math.trunc(frames.now / 1000);
});

const [first, second, third] = artifactUnLock.rows;
/**
 * `containInfo` is text that starts with the number of pieces needed. One piece fewer must leave
 * the check at 0, and exactly that number must give 1.
 */
const piece = item.rows.find(({ bagtype }) => bagtype === 3)!;
/**
 * The search for a boss is tested on both sides of its limit: after 28,799 seconds it is too
 * early, after 28,800 it is allowed.
 */
const ago = (seconds: number) => MyData.serverTime - seconds;
const hold = (count: number) =>
  BagService.instance.updateItems({ value: 0, itemInfos: [{ itemID: piece.id, count }] });

/** For each question, the state without anything to do and with something to do. */
const cases: [name: keyof typeof RedDotMgr, without: () => unknown, waiting: () => unknown][] = [
  ["getChatRedDot", () => RedDotMgr.setChatRedDot(0), () => RedDotMgr.setChatRedDot(2)],
  [
    "getFriendRedDot",
    () => (MyData.friendMap = partly([{ recv: 0 }])),
    () => (MyData.friendMap = partly([{ recv: 1 }])),
  ],
  [
    "getFriendRedDot",
    () => (MyData.friendMap = partly([{ ReceiveGift: false }])),
    () => (MyData.friendMap = partly([{ ReceiveGift: true }])),
  ],
  [
    "getFriendTreasureRedDot",
    () => (user.json.friendSys = { searchTreasureTime: ago(28_799) }),
    () => (user.json.friendSys = { searchTreasureTime: ago(28_800) }),
  ],
  [
    "getWorshipRedDot",
    () => (user.json.worship = { barrierRank: 1, battlePowerRank: 1, stageRank: 1, unionRank: 1 }),
    () => (user.json.worship = { barrierRank: 1, battlePowerRank: 1, stageRank: 0, unionRank: 1 }),
  ],
  [
    "getTaskRedDot",
    () => (MyData.taskDataInfo = partly({ 1: { taskType: TaskType.ACHIEVEMENT, state: TaskState.running } })),
    () =>
      (MyData.taskDataInfo = partly({ 1: { taskType: TaskType.ACHIEVEMENT, state: TaskState.finished } })),
  ],
  ["allGodWeaponTaskCompleteRedDot", () => (finishedWeapon = third!.id), () => (finishedWeapon = second!.id)],
  ["bagPieceRedDot", () => hold(parseInt(piece.containInfo) - 1), () => hold(parseInt(piece.containInfo))],
  [
    "rechargeRedDot",
    () => Object.assign(user.json, { welfarePackage: { buyMap: { 1: 1 } }, dailyShop: { buyMap: { 1: 1 } } }),
    () => (user.json.dailyShop = { buyMap: { 2: 1 } }),
  ],
  [
    "everydayRechargeRedDot",
    () => (user.json.recharge = partly({ dailyPay: 3000, dailyPayReward: 1 })),
    () => (user.json.recharge = partly({ dailyPay: 3000, dailyPayReward: 0 })),
  ],
  [
    "fristRechargeRedDot",
    () => (user.json.recharge = partly({ loginMap: [null, { loginDays: 2, rewardMap: [1, 1] }] })),
    () => (user.json.recharge = partly({ loginMap: [null, { loginDays: 2, rewardMap: [1] }] })),
  ],
  [
    "sginRedDot",
    () => (user.json.signIn = { signInCount: 3 }),
    () => (user.json.signIn = { signInCount: 2 }),
  ],
  [
    "explorationBossAwardRedDot",
    () => ((MyData.mainFBInfo = partly({ ingAwardId: 5 })), (user.barrierID = 10)),
    () => (user.barrierID = 11),
  ],
  // The second reward is available after six minutes.
  [
    "onlineRedDot",
    () => ((user.json.onlineReward = { idMap: { 1: 1 } }), (user.onlineSeconds += 350)),
    () => (user.onlineSeconds += 10),
  ],
];

// Both states belong in one test because the second often builds on the first. For recharging, the
// first step marks both gifts as bought and the second replaces only `dailyShop`, whose map then
// lacks entry 1. For the first payment, two days with two rewards leave nothing, and with one
// reward 1 < 2 holds.
test.each(cases)("The older check %s is true only while something is waiting", (name, without, waiting) => {
  // Taking the method off the class loses its `this`, which checks such as `getWorshipRedDot` need
  // to call others; `ask.call` gives it back.
  const ask = RedDotMgr[name] as () => unknown;
  without();
  expect(Boolean(ask.call(RedDotMgr))).toBe(false);
  waiting();
  expect(Boolean(ask.call(RedDotMgr))).toBe(true);
});

test("The red dot of a weapon depends only on its own tasks", () => {
  finishedWeapon = first!.id;
  expect([first!, second!].map(({ id }) => RedDotMgr.singGodWeaponTaskCompleteRedDot(id))).toEqual([
    true,
    false,
  ]);
});
