import { afterAll, beforeAll, expect, test } from "vitest";
import { RankType } from "#declarations/social.ts";
import { code } from "#schema/HP_proto.ts";
import { playerOf } from "#server/core/players.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { start } from "#server/main.ts";

let server: Awaited<ReturnType<typeof start>>;
beforeAll(async () => void (server = await start()));
afterAll(() => server.end());

test("every ranking has the first twenty and the player himself, and knows all of them alike", async () => {
  const client = await TestClient.join(server.port, "climber");
  const types = [RankType.RANK_TYPE_BATTLEPOWER, RankType.RANK_TYPE_BARRIER, RankType.RANK_TYPE_TOWER];
  const seen = new Map<number, string>();
  for (const ProfType of [...types, 12, 13, 14, 15, 16, 17, 19]) {
    const { RankInfo, SelfRank } = await client.ask(code.PROF_RANK_LIST_C, { ProfType });
    const own = SelfRank! > 0 ? [SelfRank] : [];
    expect(RankInfo.map(({ Rank }) => Rank)).toEqual([
      ...Array.from({ length: 20 }, (_, index) => index + 1),
      ...own,
    ]);
    const scores = RankInfo.map(({ FightValue }) => FightValue);
    expect(scores).toEqual([...scores].sort((a, b) => b - a));
    for (const { PlayerId, Name, Level, head, picframe } of RankInfo) {
      const look = [Name, Level, head, picframe].join();
      expect(look).toBe(seen.get(PlayerId) ?? look);
      seen.set(PlayerId, look);
      expect(playerOf(PlayerId).info.name).toBe(Name);
    }
  }
});
