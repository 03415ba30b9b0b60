import { expect, test } from "vitest";
import { drawsUntilCertain, placesOf, type RankedPlayer } from "./limitedRecruitment.ts";

const player = (m_nPlayerID: number, m_nScore: number) => ({ m_nPlayerID, m_nScore }) as RankedPlayer;

test("places go to the best players whose score is enough for them", () => {
  const tiers = [
    { rank: [1, 1] as [number, number], score: 5000, prize: [] },
    { rank: [2, 3] as [number, number], score: 3000, prize: [] },
    { rank: [4, 4] as [number, number], score: 1000, prize: [] },
  ];
  const holders = (...players: RankedPlayer[]) =>
    placesOf(tiers, players).map((place) => place.player?.m_nPlayerID);
  expect(holders(player(7, 6000), player(8, 2000))).toEqual([7, undefined, undefined, 8]);
  expect(holders(player(7, 4000), player(8, 3500), player(9, 3400))).toEqual([undefined, 7, 8, 9]);
  expect(holders()).toHaveLength(4);
});

test("in each round one draw brings the hero for certain", () => {
  expect([0, 6, 7, 8, 9, 10].map((draws) => drawsUntilCertain(draws, 10))).toEqual([7, 1, 0, 9, 8, 7]);
});
