/*
 * Checks the wait after leaving a guild, the order of the members and when the heroes are updated.
 * Notices are collected in a list instead of being shown, and the list is emptied before each
 * test. The tests share one service, so what it remembers carries over between calls.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GuildMemberInfo } from "#schema/Guild_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { GuildData } from "./GuildData.ts";
import { GuildService } from "./GuildService.ts";

await useGame("Guild");
const service = new GuildService();
const told: string[] = [];
vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void told.push(text));

beforeEach(() => {
  told.length = 0;
  MyData.user = { id: 1, level: 20, unionID: 0, json: {} } as never;
  MyData.NewGuildPlayerInfo = { ...GuildMemberInfo(), isGetDayAward: 1 };
});

test("A player who has left a guild is told how long he must wait before joining another", () => {
  const left = (seconds: number) => {
    MyData.NewGuildPlayerInfo.lastExitTime = MyData.serverTime - seconds;
    return service.checkIsApplpUnion();
  };
  // The wait lasts 1800 seconds and is over at exactly 1800. After 1799 seconds one is left, and
  // after one second the remaining 1799 are told as 29 full minutes.
  expect([left(1800), left(1799), left(1)]).toEqual([true, false, false]);
  expect(told).toEqual(["1秒后可重新加入军团", "29分后可重新加入军团"]);
});

test("Guild members are sorted by rank, and then by their contributions", () => {
  const member = (id: number, pos: number, guildContribute: number) => ({
    ...GuildMemberInfo(),
    id,
    pos,
    guildContribute,
  });
  const members = [member(1, 0, 5), member(2, 3, 0), member(3, 0, 9), member(4, 2, 1)];
  // A higher pos comes first, so 3 and 2 lead. The two members with pos 0 are then ordered by
  // contributions, 9 before 5.
  expect(GuildData.inst.sortMemberMap(members).map(({ id }) => id)).toEqual([2, 4, 3, 1]);
});

test("Heroes are updated only if the player's guild or its guardians have changed", () => {
  const described = vi.fn();
  EventMgr.addEventListener(GameEvent.Update_All_Card_Data, described, {});
  const after = (unionID: number, id: number) => {
    MyData.user.unionID = unionID;
    MyData.myUnionInfo = partly({ guildAttrUpInfo: [{ id, type: 1, exp: 0 }] });
    service.onUpdateUnion();
    return described.mock.calls.length;
  };
  // The numbers are running totals. Entering guild 3 updates the heroes, the same state again does
  // not, and a new guardian id and leaving the guild add one update each.
  expect([after(3, 1000), after(3, 1000), after(3, 1001), after(0, 1001)]).toEqual([1, 1, 2, 3]);
});
