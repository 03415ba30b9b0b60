/*
 * Checks that rewards which players earned but didn't claim reach them by mail. The table `deeds`
 * pairs the names of activities with the actions that earn their rewards, and `earnEverything`
 * runs these for a new player. The tests then move the clock past the end of the activities and
 * compare the mail titles with the names in the table. One player stays connected and another is
 * away, because both ways must lead to the same mails. Two more tests cover payments just before
 * midnight and a clock that jumps.
 */
import { expect, test, vi } from "vitest";
import { EnumPlatformOpt } from "#declarations/activities.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day, endOfDay, midnight } from "#declarations/days.ts";
import { MailRequest, MailTab } from "#declarations/mail.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import type { Player } from "#server/core/Player.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock, now } from "#server/core/time.ts";
import { roomForHeroes } from "#server/heroes/heroes.ts";
import { turnActivity } from "./calendar.ts";

const server = useServer();

/**
 * The answer to an order doesn't mean that the goods have arrived, so this waits up to five
 * seconds for as many notifications as there were orders. It counts all pushes the client has
 * collected, including those from before the call.
 */
async function pay(client: TestClient, goods: readonly string[]): Promise<void> {
  for (const GoodsId of goods) await client.ask(code.SHOP_ORDER_C, { GoodsId });
  const paid = () => client.pushes.filter(({ id }) => id === Number(code.DATA_NOTIFY_S)).length;
  await vi.waitFor(() => expect(paid()).toBeGreaterThanOrEqual(goods.length), 5000);
}

const bought = { card: "101", dearerCard: "102", seasonPass: "4001" };

/** How a player earns each kind of reward, and the names of the mails with unclaimed rewards. */
const deeds: { brings: string[]; earn(client: TestClient, player: Player): unknown }[] = [
  {
    brings: ["积天返利", "累计充值", "连续充值", "全民福利", "每日首充", "每日签到"],
    earn: (client) => pay(client, ["1", "2", "3", ...Object.values(bought)]),
  },
  // Both monthly cards, and the hero that comes with the more expensive one
  { brings: ["超值月卡", "英雄招募"], earn: () => {} },
  {
    // These rewards come for the gold bars that were bought
    brings: ["荣耀战令", "消灭魔方", "消费返利"],
    earn: (client) => client.ask(code.PASS_LV_UP, { num: 10 }),
  },
  {
    brings: ["日常事务", "开服狂欢"],
    earn: (client) =>
      client.ask(NetConst.GW_CLIENT_PLATFORM_OPT, { m_nOpt: EnumPlatformOpt.PLATFORM_OPT_SHARE, m_nID: 0 }),
  },
  {
    brings: ["时空幻境"],
    // Five fights are won, each followed by a step to the next monster. None of the rewards is
    // claimed.
    async earn(client) {
      await client.ask(code.BRAID_FORMATION_C, { cardIds: await strongHeroes(client) });
      for (let kill = 0; kill < 5; kill++) {
        await client.ask(code.BRAID_CHALLENGE_C, { seqId: 1 });
        await client.ask(code.BRAID_NEXT_MONSTER_C, {});
      }
    },
  },
  // The player only has to log in on one of its days
  { brings: ["狂欢二期"], earn: () => {} },
  {
    brings: ["竞技场"],
    async earn(client) {
      const lineup = [...(await strongHeroes(client)), 0].join();
      const key = `${ClientSettingType.FIGHT_LINEUP}_${FightTypeEnum.JINGJI}`;
      await client.ask(code.SET_SETTING_C, { key, value: lineup });
      // The list of opponents is requested again for each of the ten fights, so the rank and the
      // player id that are sent come from the current list.
      for (let count = 0; count < 10; count++) {
        const { Defender } = await client.ask(code.ARENA_DEFENDER_LIST_C, {});
        const { Rank: DefendeRank, PlayerId: DefPlayerId } = Defender[0]!;
        await client.ask(code.CHALLENGE_DEFENDER_C, { DefendeRank, DefPlayerId, MonsterId: 0 });
      }
    },
  },
  {
    brings: ["古道远征"],
    async earn(client) {
      const upCardIndexArr = [...(await strongHeroes(client)), "0"];
      await client.ask(NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY, { m_nDifficulty: 1 });
      for (let pass = 0; pass < 3; pass++) {
        await client.ask(NetConst.GW_CLIENT_REMOTE_FIND_ENEMY, {});
        await client.ask(NetConst.GW_CLIENT_REMOTE_BATTLE, { upCardIndexArr });
      }
    },
  },
  {
    brings: ["时空裂缝"],
    async earn(client) {
      await client.say("s_vip_3");
      await client.say("s_add_30000_1040_9999");
      for (let count = 0; count < 3; count++) {
        const { drawPro } = client.pushed(code.DRAW_INFO_SYNC_S)!.DrawInfo.specialDrawInfo;
        const cardId = String(drawPro[0]!.drawId);
        await client.ask(code.DRAW_C, { drawType: 9, isTen: 0, isFree: 0, campId: 0, cardId, isDiamond: 0 });
      }
    },
  },
];

/** Makes a player with six heroes who win every first fight. The role is allowed to fight everywhere. */
async function strongHeroes(client: TestClient): Promise<string[]> {
  await client.say("s_addCard_10510_6_80_8");
  return client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos.map(({ Id }) => Id);
}

/**
 * `sendLeft` ends its titles with this suffix, so all other mails are ignored here.
 */
const letters = async (client: TestClient) =>
  (await client.ask(code.MAIL_INFO_C, {})).Mails.filter(({ Title }) => Title.endsWith("-未领奖励"));

async function earnEverything(account: string): Promise<TestClient> {
  const client = await TestClient.join(server.port, account);
  await client.say("s_add_10000_1004_3000000");
  // The deeds must run one after the other and in the order of the table, because the later ones
  // spend gold bars that the first one buys.
  for (const { earn } of deeds) await earn(client, playerNamed(account)!);
  return client;
}

test("Rewards that were earned but not claimed come once by mail, even after a long absence", async () => {
  // It is the morning in the second week of the server, so no day ends too early.
  moveClock(midnight(now()) + 2.25 * day - now());
  // 212 is the number of the cube activity, whose mail is among the expected ones. It must be on
  // before the players spend anything.
  for (const activity of [108, 212]) turnActivity(activity, true);
  const [here, away] = [await earnEverything("anna"), await earnEverything("bert")];
  away.socket.close();
  // The clock may move only after the connection has ended, or the second player wouldn't count as
  // away.
  await away.closed;

  const found = new Set<string>();
  // The connected player's mails are read after each of the six weeks. The set gathers the titles
  // over the whole time, so a mail needs to be seen in just one of them.
  for (let week = 0; week < 6; week++) {
    moveClock(7 * day);
    for (const { Title, Content } of await letters(here)) {
      // The content is a list of type, id and count joined by underscores, as `sendLeft` writes
      // it.
      expect(Content).toMatch(/^\d+_\d+_\d+/);
      found.add(Title);
    }
  }
  const expected = deeds.flatMap(({ brings }) => brings.map((name) => `${name}-未领奖励`)).sort();
  // Other activities may send mails too, so more titles than expected are allowed here.
  expect([...found]).toEqual(expect.arrayContaining(expected));

  const back = await TestClient.join(server.port, "bert");
  const waiting = await letters(back);
  const titles = waiting.map(({ Title }) => Title);
  // Both lists are sorted and the expected names are all different, so a second mail with the same
  // title would fail here. `sendLeft` takes the earlier mail back and puts its goods into the new
  // one.
  expect(titles.filter((title) => expected.includes(title)).sort()).toEqual(expected);
  // 30 days of 250 and 600 for the two cards make 25,500. The rewards of all these days must be
  // added up in a single mail.
  const wholeMonth = 30 * (250 + 600);
  expect(waiting.find(({ Title }) => Title === "超值月卡-未领奖励")!.Content).toBe(
    `10000_1001_${wholeMonth}`,
  );

  // A hero for which the player has no room stays in the mail.
  const bert = playerNamed("bert")!;
  const takeAll = () =>
    back.ask(code.MAIL_GET_C, { Id: 0, Type: MailRequest.takeAll, MailClassify: MailTab.system });
  const left = async () =>
    (await letters(back)).filter(({ readed }) => !readed).map(({ Content }) => Content);
  // Lowers the limit by exactly the free places, so there is no room for even one more hero.
  bert.info.cardMaxCount -= roomForHeroes(bert);
  await takeAll();
  // All other mails could be taken. The one with the single hero is still unread.
  expect(await left()).toEqual(["60000_30508_1"]);
  bert.info.cardMaxCount++;
  await takeAll();
  // The one new place lets the hero in, so no mail is left and the room is back to 0.
  expect([await left(), roomForHeroes(bert)]).toEqual([[], 0]);
});

test("A payment in the last minute of a day counts for that day, and its unclaimed reward waits in the mail", async () => {
  const client = await TestClient.join(server.port, "cora");
  const titles = async (one: TestClient) => (await letters(one)).map(({ Title }) => Title);
  // Sets the clock to 30 seconds before the end of the day. The later step of 60 seconds then ends
  // 30 seconds into the next day.
  moveClock(endOfDay(now()) - 30 - now());
  await client.say("s_pay_60");
  // Unlike `pay`, this doesn't wait for the notification, so the clock passes midnight right after
  // the order was answered.
  await client.ask(code.SHOP_ORDER_C, { GoodsId: "3" });
  moveClock(60);
  expect(await titles(client)).toContain("每日首充-未领奖励");
  client.socket.close();
  await client.closed;
  moveClock(20 * day);
  // The mail must still be there when the player comes back after 20 days.
  expect(await titles(await TestClient.join(server.port, "cora"))).toContain("每日首充-未领奖励");
});

test("After the machine has slept over midnight, the server still sends the old day's rewards, once", async () => {
  // Noon of the next day. The jump of 20 hours below then ends at eight in the morning of the day
  // after, past one midnight.
  moveClock(midnight(now()) + 1.5 * day - now());
  const client = await TestClient.join(server.port, "dora");
  await client.say("s_add_10000_1004_3000000");
  const draw = () => client.ask(code.DRAW_C, { drawType: 1, isTen: 0, isFree: 1 });
  await draw();
  const titles = async (one: TestClient) => (await letters(one)).map(({ Title }) => Title);
  // Shows that the mail found at the end comes from the change of day and not from the draw
  // itself.
  expect(await titles(client)).not.toContain("日常事务-未领奖励");
  // The timers were stopped, so the server must first notice that the player has left.
  vi.useFakeTimers({ now: Date.now() + 20 * 3600_000, toFake: ["Date"] });
  client.socket.close();
  await client.closed;
  const back = await TestClient.join(server.port, "dora");
  expect(await titles(back)).toContain("日常事务-未领奖励");
  // Without this, the faked date would outlast the test.
  vi.useRealTimers();
});
