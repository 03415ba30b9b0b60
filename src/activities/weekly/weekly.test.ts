/*
 * Checks the rank and reward windows with a faked server reply, from the request in the service to
 * the texts on the screen. Each test picks the player's own place, while the score and the two
 * ranked players stay the same. The windows read the service when they load, so `show` opens them
 * from the callback of the request.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { MyClient } from "#net/MyClient.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { ActivityNonRechargeService } from "./ActivityNonRechargeService.ts";
import "./ActivityNonRechargeRankView.ts";
import "./ActivityNonRechargeRewardView.ts";

// `void` drops the result of `useGame`, since Vitest would run a function returned from
// `beforeAll` as a teardown.
beforeAll(async () => void (await useGame("ActivityNonRechargeView")));
beforeEach(closeWindows);

/**
 * Only the id and the score vary; the name follows from the id, so id 2 is "player 2".
 */
const entry = (m_nPlayerID: number, m_nScore: number) => ({
  m_nPlayerID,
  m_nScore,
  m_strNickname: `player ${m_nPlayerID}`,
  m_nLevel: 9,
  m_nHead: 10_505,
  m_nPicframeID: 1,
  m_nBattlePower: 5000,
});

async function show(window: string, m_nMyRank: number) {
  const params = { m_nMyRank, m_nMyScore: 7, m_vecRank: [entry(1, 30), entry(2, 20)] };
  // Each request gets the same successful reply at once, before `rpc` returns, so the window is
  // opened within the call of `getRankOf`.
  vi.spyOn(MyClient.inst, "rpc").mockImplementation((_id, _values, reply) => {
    (reply as (event: object) => void)({ retCode: 0, params });
    return 0 as never;
  });
  // A fresh user with an empty `json` keeps progress from other tests out.
  MyData.user = Object.assign(new UserData(), { id: 5, nickname: "me", head: 10_505, json: {} });
  ActivityNonRechargeService.instance.getRankOf(112, () => FairyGUI.open(window));
  // The controls are looked up only after the window has had time to open.
  await passTime(600);
  return (path: string) => FairyGUI.control(window, path) as unknown as { text: string; visible: boolean };
}

test.each([
  [0, "", false],
  [150, "150", true],
  [250, "250", true],
])(
  "The reward window shows the reward for the player's place %i, unless that is 0",
  async (rank, text, isSeen) => {
    const control = await show("ActivityNonRechargeRewardView", rank);
    expect(control("myRewardItem").visible).toBe(isSeen);
    // The band of a hidden reward is not checked, as it is given no data for place 0.
    if (isSeen) expect(control("myRewardItem/bandTxt").text).toBe(text);
    // The list does not depend on the player's place: its fourth row is the same in all three
    // cases.
    expect(control("rankRewardList/3/bandTxt").text).toBe("4-10");
  },
);

test("The ranking shows the player's own score and what it counts, even if he has no place", async () => {
  const control = await show("ActivityNonRechargeRankView", 0);
  expect([control("rankList/1/nameTxt").text, control("rankList/1/scoreTxt").text]).toEqual([
    "player 2",
    "20",
  ]);
  expect([control("myRankItem/labelTxt").text, control("myRankItem/scoreTxt").text]).toEqual([
    "胜利次数",
    "7",
  ]);
  // The own line stays on the screen without a place and says so, next to the score of 7.
  expect(control("myRankItem/noRankTxt").visible).toBe(true);
});
