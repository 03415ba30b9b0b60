/*
 * Checks when the tabs of guardians get a red dot and how equal bonuses add up. A spy writes the
 * dots into a map instead of RedMgr, and the bag is replaced by one that holds the same amount of
 * every item. The player and the guild are set up again before each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GuildMemberInfo } from "#schema/Guild_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { GuildService } from "../GuildService.ts";
import { giftOf } from "./guardians.ts";
import { guardianSums } from "./GuildGuard.ts";

await useGame();
const service = new GuildService();
const lit = new Map<string, unknown>();
vi.spyOn(RedMgr, "updateValue").mockImplementation((key, value) => void lit.set(key, value));

let power = 0;
beforeEach(() => {
  vi.spyOn(BagService, "instance", "get").mockReturnValue({ getItemCount: () => power } as never);
  MyData.user = { unionID: 1 } as never;
  MyData.NewGuildPlayerInfo = GuildMemberInfo();
  // The activity is one short of the 200 that the guardian needs, so the first step of the test
  // can cross the limit exactly.
  MyData.myUnionInfo = partly({ level: 1, active: 199, guildAttrUpInfo: [{ id: 1000, type: 1, exp: 0 }] });
});

const dots = () => {
  service.checkGuardRed();
  return [1, 2, 3].map((page) => lit.get(`V_GUILD_GUARD_${page}`));
};

test("A guardian has a red dot if the guild is active enough and the member can give something", () => {
  expect(dots()).toEqual([false, false, false]);
  MyData.myUnionInfo!.active = 200;
  expect(dots()).toEqual([true, false, false]);
  // The one daily gift is now used up. From here the dot depends on the items for the third gift,
  // which costs 100: 99 are too few.
  MyData.NewGuildPlayerInfo.guildArrtUpNums = [{ type: 0, num: 1 }];
  expect([dots()[0], giftOf(0).left, giftOf(1).left]).toEqual([false, 0, Infinity]);
  power = 99;
  expect(dots()[0]).toBe(false);
  power = 100;
  expect(dots()[0]).toBe(true);
  // The items would still be enough, so it is the missing guild that puts the dot out.
  MyData.user.unionID = 0;
  expect(dots()).toEqual([false, false, false]);
});

test("Equal bonuses of guardians are added up, with fixed values and percentages kept apart", () => {
  const guardians = [1420, 1020, 3220, 3200].map((id) => ({ id, type: 1, exp: 0 }));
  const sums = guardianSums(guardians).map(({ attrType, attrAbs, attrValue }) => [
    attrType,
    attrAbs,
    attrValue,
  ]);
  // Four guardians give three sums, in the order in which their keys first appear. Attribute 202
  // is there twice because its two kinds stay apart.
  expect(sums).toEqual([
    [202, 1, 50_000],
    [211, 2, 300],
    [202, 2, 500],
  ]);
});
