/*
 * Checks `promoteGivers` on a guild of the town's people, once before and once after a new member
 * has contributed enough. The first run must change nothing, which shows that the second change
 * comes from the contribution.
 */
import { afterAll, expect, test } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { start } from "#server/main.ts";
import { give } from "#server/services/goods.ts";
import { everyGuild, membershipOf } from "./guilds.ts";
import { promoteGivers } from "./townGuilds.ts";

const server = await start();
afterAll(() => server.end());

test("A player who contributes more than a town guild's least generous deputy replaces him", async () => {
  const client = await TestClient.join(server.port, "giver");
  const player = accountOf("giver")!;
  player.info.level = 20;
  const guild = everyGuild().find(({ takesEverybody, isFull }) => takesEverybody && !isFull)!;
  await client.ask(HP_proto.code.GUILD_APPLY_C, { guildId: guild.id });
  const [least, other] = guild.deputies.sort(
    (a, b) => membershipOf(a).totalContribute - membershipOf(b).totalContribute,
  );
  promoteGivers();
  expect(guild.deputies).toHaveLength(2);
  expect(guild.deputies).toContain(least);
  // One more than the least generous deputy, because an equal amount is not enough.
  give(player, `10000_1042_${membershipOf(least!).totalContribute + 1}`);
  promoteGivers();
  // Compared as sets, since the order of the deputies does not matter.
  expect(new Set(guild.deputies)).toEqual(new Set([player, other]));
});
