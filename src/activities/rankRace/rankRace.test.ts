/*
 * Opens the ranking window against a faked server and reads back the texts and controller pages it
 * shows. The spy on rpc replies at once with the entry of answers for that message, so a test must
 * fill answers before it calls open. Before each test the windows are closed and the answers, the
 * clock and the player are set anew.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { frames } from "#engine/frames.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./ChallengeRankView.ts";

const start = 1_700_000_000;
const window = "ChallengeRankView";
const request = vi.spyOn(MyClient.inst, "rpc");
/** The server's answers by message. */
let answers: Record<number, object>;

const player = (Rank: number) => ({
  Rank,
  Name: `第${Rank}`,
  FightValue: 100 * Rank,
  Level: 9,
  head: 1,
  picframe: 1,
  PlayerId: Rank,
});
const guild = (id: number) => ({ id, name: `军团${id}`, level: 3, flag: 1, totalCombat: Uint64.Create(900) });

beforeAll(async () => void (await useGame("ActivityTimeView", "RankView")));
beforeEach(async () => {
  await closeWindows();
  answers = {};
  // A message without an entry in answers still succeeds with retCode 0, but its params are
  // undefined.
  request.mockReset().mockImplementation((id, _values, reply) => {
    (reply as (event: object) => void)?.({ retCode: 0, params: answers[Number(id)] });
    return 0 as never;
  });
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now });
  // unionID 12 makes the last guild of the second test the player's own.
  MyData.user = Object.assign(new UserData(), { level: 55, unionID: 12, json: {} });
  // LeftTime -1 is what the window shows as time without end. Activity 112 has no entry, so the
  // second race is expected to show no time at all.
  MyData.limitActivity = partly({ 109: { ActivityId: 109, LeftTime: -1 } });
});

const textOf = (path: string) => (FairyGUI.control(window, path) as unknown as { text: string }).text;
const rankOf = (path: string) =>
  (FairyGUI.control(window, path) as Component).getController("rank")!.page ?? "";

async function open(index: number, race: number): Promise<string[]> {
  FairyGUI.open([window, index, race]);
  await passTime(600);
  return ["myRankText", "noText", "lasttime"].map(textOf);
}
const names = (...rows: number[]) => rows.map((row) => textOf(`rankList/${row}/nameText`));

test("A board shows ranked players in order, free places, and the player's own place", async () => {
  answers[code.PROF_RANK_LIST_C] = { RankInfo: [1, 2, 3, 57].map(player), SelfRank: 57 };
  expect(await open(2, 0)).toEqual(["57", "", "剩余时间：永久"]);
  // Row 3 is the fourth place. The answer jumps from rank 3 to 57, so that row must stay free and
  // not move the next player up.
  expect(names(0, 2, 3)).toEqual(["第1", "第3", "虚位以待"]);
  const bands = [0, 2, 3, 5].map((row) => rankOf(`rankList2/${row}`));
  expect(bands).toEqual(["first", "third", "other", "other"]);
  // Row 3 rewards the single rank 4, and row 5 the whole range from 6 to 10.
  expect([3, 5].map((row) => textOf(`rankList2/${row}/rankText`))).toEqual(["4", "6-10"]);
});

test("Guilds have their own board, and the second race shows an empty page until somebody is ranked", async () => {
  answers[code.GUILD_GET_LIST_C] = { guildInfo: [10, 11, 12].map(guild) };
  // This answer carries no place of the player's own guild; the 3 comes from the position of guild
  // 12 in the list.
  expect(await open(1, 0)).toEqual(["3", "", "剩余时间：永久"]);
  expect(names(2, 3)).toEqual(["军团12", "虚位以待"]);
  await closeWindows();
  answers[code.ACTIVITY_112_RANK_DATA] = { RankInfo: [], SelfRank: 0 };
  expect(await open(0, 1)).toEqual(["", "未上榜", ""]);
  const view = FairyGUI.control(window, "emptyPage")!.parent as Component;
  expect(view.getController("c2")!.page).toBe("empty");
});
