/*
 * Checks placesOf and drawsUntilCertain with plain values, then drives an ActivityService through
 * a limited draw. In that last test spies stand in for sending, for the window and for the tip, so
 * taps and the server's message are judged by the calls they cause.
 */
import { expect, test, vi } from "vitest";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { ActivityService } from "../ActivityService.ts";
import { drawsUntilCertain, placesOf, type RankedPlayer } from "./limitedRecruitment.ts";

const player = (m_nPlayerID: number, m_nScore: number) => ({ m_nPlayerID, m_nScore }) as RankedPlayer;

test("Places go to the best players who have enough score for them", () => {
  // Both ends of a rank range count, so these three tiers make four places.
  const tiers = [
    { rank: [1, 1] as [number, number], score: 5000, prize: [] },
    { rank: [2, 3] as [number, number], score: 3000, prize: [] },
    { rank: [4, 4] as [number, number], score: 1000, prize: [] },
  ];
  const holders = (...players: RankedPlayer[]) =>
    placesOf(tiers, players).map((place) => place.player?.m_nPlayerID);
  // Player 8 has 2000, too little for the 3000 of places 2 and 3. Those stay empty, and the player
  // gets place 4, which needs 1000.
  expect(holders(player(7, 6000), player(8, 2000))).toEqual([7, undefined, undefined, 8]);
  expect(holders(player(7, 4000), player(8, 3500), player(9, 3400))).toEqual([undefined, 7, 8, 9]);
  expect(holders()).toHaveLength(4);
});

test("The countdown to the certain hero starts again with each round", () => {
  // The eighth draw of a round is the certain one, hence 0 after 7 draws. After 8 draws 7 − 8 = −1
  // wraps to −1 + 10 = 9.
  expect([0, 6, 7, 8, 9, 10].map((draws) => drawsUntilCertain(draws, 10))).toEqual([7, 1, 0, 9, 8, 7]);
});

test("A second tap does not draw again, and drawn cards are shown even after a lost connection", () => {
  const sent = vi.spyOn(MyClient.inst, "sendMsg").mockReturnValue(undefined as never);
  vi.spyOn(MyClient.inst, "rpc").mockReturnValue(undefined as never);
  const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
  const told = vi.spyOn(TipsViewSystem, "show").mockReturnValue(undefined as never);
  const service = new ActivityService();
  service.onStart();
  service.sendRecruitLimitActivity(2);
  // One request under way makes the second tap show a tip instead of sending.
  const underWay = vi.spyOn(MyClient.inst, "underWay").mockReturnValue([{}]);
  service.sendRecruitLimitActivity(2);
  underWay.mockRestore();
  expect([sent.mock.calls.length, told.mock.calls.length]).toEqual([1, 1]);

  const cards = [{ ItemType: 60_000, ItemId: 40_511, ItemCount: 1 }];
  const draw = Number(NetConst.GW_CLIENT_ACTIVITY_LIMITED_RECRUIT);
  // The message comes without a pending request, so the cards must be shown from its content
  // alone.
  EventMgr.dispatchEvent(new ServerMessageEvent(draw, 0, { jsonCard: cards }));
  expect(opened).toHaveBeenCalledExactlyOnceWith([WindowType.SummonIngView, cards, SUMMON_TYPE.LIMIT_10]);
});
