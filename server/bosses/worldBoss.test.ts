/*
 * Tests the world boss on a running server, with one client and the people of the town as the
 * other attackers. The tests share the player, the bosses and the clock, so their order matters:
 * the first one raises the player's level and sets the lineup that later challenges need. Days and
 * weeks pass by moving the clock forward, which also sets off what is planned for midnight.
 */
import { beforeAll, expect, test } from "vitest";
import { assaultChallenge } from "#assets/tables/assaultChallenge.ts";
import { assaultLottery } from "#assets/tables/assaultLottery.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, midnight } from "#declarations/days.ts";
import { RankType } from "#declarations/social.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act, playerOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { rankedPlayers, scoreIn } from "#server/rankings/rankings.ts";
import { amountOf, give } from "#server/services/goods.ts";

const { code } = HP_proto;
const { WORLD_BOSS, HOOK_BATTLE } = FightTypeEnum;
const { RANK_TYPE_ASSAULT_HURT } = RankType;
const [ticket, experience] = [2068, 1014];

const server = useServer();
let client: TestClient;
let player: Player;

// The clock goes to one minute after the next midnight: at 10:00 that is 86400 + 60 - 36000 =
// 50460 seconds ahead. The new day also clears the damage that the townspeople did at the start,
// and brings a boss with full life.
beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
  player = accountOf("anna")!;
  // It is the morning, so there is enough time for a whole event.
  moveClock(midnight(now()) + day + 60 - now());
});

const boss = async () => (await client.ask(code.WORLD_BOSS_DATA_C, {})).bossInfo!;
/**
 * Uses the lineup of the ordinary fights for the world boss too. Without a lineup, a challenge is
 * refused before any ticket is taken.
 */
const arrange = (one: Player) =>
  (one.json.clientSetting[`1000_${WORLD_BOSS}`] = one.json.clientSetting[`1000_${HOOK_BATTLE}`]);
const challenge = (times: number) => client.ask(code.WORLD_BOSS_CHALLENGE_C, { times, show: 0 });

/** The total life of all levels below the present one. */
const lost = ({ bossLv, currHp }: { bossLv: number; currHp: unknown }) =>
  assaultChallenge.rows.slice(0, bossLv).reduce((sum, { hp }) => sum + hp, 0) - Number(currHp);

test("The world boss loses exactly the ranked damage of all players, and places are paid at midnight", async () => {
  const before = await boss();
  expect(before.currHp).toEqual(before.maxHp);
  // The three refusals follow the order of the server's checks: the level, the lineup, then the
  // ticket. Each step in between removes just one obstacle.
  expect(await outcome(challenge(1))).toBe(ReturnCode.notYet);
  player.info.level = 60;
  expect(await outcome(challenge(1))).toBe(ReturnCode.failed);
  arrange(player);
  expect(await outcome(challenge(1))).toBe(ReturnCode.notEnough);
  give(player, `30000_${ticket}_5`);
  // The highest levels are chosen because the challenge must be open to these fighters.
  const fighters = [...inhabitants()].sort((a, b) => b.info.level - a.info.level).slice(0, 50);
  for (const fighter of fighters) {
    arrange(fighter);
    give(fighter, `30000_${ticket}_2`);
    act(fighter, code.WORLD_BOSS_CHALLENGE_C, { times: 2, show: 0 });
  }
  const { rewardInfo } = await challenge(5);
  expect(rewardInfo.ShowItems).toContainEqual(expect.objectContaining({ ItemId: experience }));
  expect(amountOf(player, ticket)).toBe(0);
  const ranked = rankedPlayers(RANK_TYPE_ASSAULT_HURT);
  // The 50 fighters and the player.
  expect(ranked).toHaveLength(51);
  const sum = ranked.reduce((sum, one) => sum + scoreIn(RANK_TYPE_ASSAULT_HURT, one), 0);
  // Holds exactly because a blow counts only up to the life that is left. If levels have 100 and
  // 200 life and the second has 150 left, then 300 - 150 = 150 is lost.
  expect(sum).toBe(lost(await boss()) - lost(before));
  const { SelfRank, selfScore } = await client.ask(code.PROF_RANK_LIST_C, {
    ProfType: RANK_TYPE_ASSAULT_HURT,
  });
  expect([SelfRank, selfScore]).toEqual([
    ranked.indexOf(player) + 1,
    scoreIn(RANK_TYPE_ASSAULT_HURT, player),
  ]);
  // SelfRank had to be read before this, as midnight empties the ranking. The mail must name the
  // same place.
  moveClock(day);
  expect(rankedPlayers(RANK_TYPE_ASSAULT_HURT)).toEqual([]);
  const { Mails } = await client.ask(code.MAIL_INFO_C, { Version: 0 });
  expect(Mails).toContainEqual(expect.objectContaining({ MailId: 24, Params: [String(SelfRank)] }));
  expect((await boss()).bossId).not.toBe(before.bossId);
});

test("Each fallen level of the world boss rewards every player once", async () => {
  const claim = (bossLv: number) => outcome(client.ask(code.WORLD_BOSS_FIRST_KILL_DRAW_C, { bossLv }));
  const { items } = await client.ask(code.WORLD_BOSS_FIRST_KILL_C, {});
  expect(items.length).toBe((await boss()).bossLv! - 1);
  // The claims run one after the other, so the second finds the first already made. The last one
  // asks for the level that nobody has beaten yet.
  expect([await claim(1), await claim(1), await claim(items.length + 1)]).toEqual([
    0,
    ReturnCode.alreadyTaken,
    ReturnCode.notYet,
  ]);
});

test("The whole town takes part in the daily lottery, so there are others who win, and better prizes", async () => {
  // One request runs at most 500 fights, so 100 of the 600 tickets remain.
  give(player, `30000_${ticket}_600`);
  await challenge(600);
  // Tickets for more fights than the server runs at once are not taken.
  expect(amountOf(player, ticket)).toBe(100);
  const lottery = () => client.ask(code.WORLD_BOSS_LUCKY_TICKETS_INFO_C, {});
  const { ticketNums } = await lottery();
  expect(new Set(ticketNums).size).toBeGreaterThan(3);
  const winners = new Set<number>();
  for (let evening = 0; evening < 3; evening++) {
    // Asked again in each round, so that the clock moves just to the next draw.
    moveClock((await lottery()).lotteryDrawRemainSec);
    const { items, fightAmountTimes } = await client.ask(code.WORLD_BOSS_LAST_LOTTERY_WINNER_LIST_C, {});
    expect([items.map(({ rank }) => rank), fightAmountTimes]).toEqual([[1, 2, 3], 0]);
    for (const [index, { playerId, luckyTicketNum }] of items.entries()) {
      winners.add(playerId);
      // The winners may be townspeople without a client, so their mail is read by a direct call.
      expect(act(playerOf(playerId), code.MAIL_INFO_C, { Version: 0 }).Mails).toContainEqual(
        expect.objectContaining({
          Params: [String(luckyTicketNum)],
          Content: assaultLottery.rows[index]!.drop2,
        }),
      );
    }
    // A second may have passed in the meantime.
    const { ticketNums, lotteryDrawRemainSec } = await lottery();
    expect([ticketNums, lotteryDrawRemainSec > day - 60]).toEqual([[], true]);
  }
  // Three evenings have nine prizes, and at least six different players must share them.
  expect(winners.size).toBeGreaterThan(5);
});

test("After its last level, the world boss cannot be attacked until it starts again next week", async () => {
  // The strongest fighter needs the fewest rounds to get through all levels.
  const strongest = [...inhabitants()].sort((a, b) => Number(b.info.combat) - Number(a.info.combat))[0]!;
  arrange(strongest);
  give(strongest, `30000_${ticket}_9000`);
  // The life reads 0 only after the last level, because the fall of any other level brings the
  // next one with full life in the same step.
  while (Number((await boss()).currHp) > 0)
    act(strongest, code.WORLD_BOSS_CHALLENGE_C, { times: 100, show: 0 });
  expect(await outcome(challenge(1))).toBe(ReturnCode.bossFallen);
  // Bosses go by the day of the week, so the same one returns after seven days, and its fall sets
  // it back to level 1.
  moveClock(7 * day);
  expect(await boss()).toMatchObject({ bossLv: 1 });
});
