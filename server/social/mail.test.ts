/*
 * Checks the life of a mail: its gifts are taken, then it is deleted or it expires. Mails are put
 * straight into a player's mailbox on the server and then read, taken and removed through the
 * client, so both sides have to refer to the same account. A new account before each test keeps
 * the mails and goods of one test out of the next.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { card } from "#assets/tables/card.ts";
import { day } from "#declarations/days.ts";
import { keptFor, MailRequest, MailTab } from "#declarations/mail.ts";
import { faults } from "#engine/errors.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import type { Player } from "#server/core/Player.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { roomForHeroes } from "#server/heroes/heroes.ts";
import { amountOf } from "#server/services/goods.ts";
import { sendMail } from "./mail.ts";

const { MAIL_INFO_C, MAIL_GET_C, MAIL_READ_C, MAIL_DEL_C, SHOW_ITEM_S } = HP_proto.code;

const server = useServer();
// The last test moves the clock, which must not leak into other tests.
afterEach(() => void vi.useRealTimers());

let client: TestClient;
let player: Player;
let joined = 0;
beforeEach(async () => {
  const account = `mail${++joined}`;
  client = await TestClient.join(server.port, account);
  player = accountOf(account)!;
});

const mails = async () => (await client.ask(MAIL_INFO_C, { Version: 0 })).Mails;
const titles = async () => (await mails()).map(({ Title }) => Title);
const takeAll = () =>
  client.ask(MAIL_GET_C, { Id: 0, Type: MailRequest.takeAll, MailClassify: MailTab.system });
const removeRead = () =>
  client.ask(MAIL_GET_C, { Id: 0, Type: MailRequest.removeRead, MailClassify: MailTab.system });
const refused = (request: Promise<unknown>, code: number) =>
  expect(request).rejects.toThrow(new Refusal(code));

test("A mail's gifts can be taken once, and only then can the mail be deleted", async () => {
  sendMail(player, { title: "茶", goods: "30000_20003_2" });
  // The latest mail comes first, ahead of the letters that a new player finds.
  const [{ Id }] = await mails();
  const take = () => client.ask(MAIL_GET_C, { Id, Type: MailRequest.takeOne, MailClassify: MailTab.system });
  await client.ask(MAIL_READ_C, { MailId: Id });
  await refused(client.ask(MAIL_DEL_C, { MailId: Id }), ReturnCode.failed);
  // The mail has been read, but its gift is still waiting, so this must leave it alone.
  await removeRead();
  expect((await titles())[0]).toBe("茶");
  await take();
  await refused(take(), ReturnCode.alreadyTaken);
  expect([amountOf(player, 20003), client.pushed(SHOW_ITEM_S)!.Items!.ShowItems.length]).toEqual([2, 1]);
  const stranger = await TestClient.join(server.port, "thief");
  await refused(stranger.ask(MAIL_DEL_C, { MailId: Id }), ReturnCode.failed);
  await client.ask(MAIL_DEL_C, { MailId: Id });
  expect(await titles()).not.toContain("茶");
});

test("Taking all mails takes as many gifts as there is room for and keeps the rest", async () => {
  // Clears away the gifts of the first letters, which would otherwise add to the counts below.
  await takeAll();
  await removeRead();
  const heroes = "50000_10511_5,50000_10511_5";
  // Leaves exactly 3 free places: with room for 50, the maximum drops by 47. A mail with two
  // heroes fits once and leaves 1 place, too few for the second such mail.
  player.info.cardMaxCount -= roomForHeroes(player) - 3;
  for (const goods of [heroes, "40000_1_301", "30000_20003_2", heroes]) sendMail(player, { goods });
  expect((await takeAll()).readId).toHaveLength(2);
  const presents = async () => (await mails()).filter(({ Content }) => Content);
  expect((await presents()).map(({ Content, readed }) => [Content, readed])).toEqual([
    [heroes, 1],
    ["30000_20003_2", 1],
    ["40000_1_301", 0],
    [heroes, 0],
  ]);
  expect(roomForHeroes(player)).toBe(1);
  // Nothing that is left fits. The code names the weapons, which are listed before the remaining
  // heroes.
  await refused(takeAll(), ReturnCode.noRoomForWeapons);
  await removeRead();
  expect(await presents()).toHaveLength(2);
});

test("An invalid gift does not block other gifts, and material heroes need no room", async () => {
  vi.spyOn(faults, "report").mockReturnValue();
  await takeAll();
  // No room at all is left, so a hero that needed a place could not be taken.
  player.info.cardMaxCount -= roomForHeroes(player);
  const spirit = card.rows.find(({ type }) => !type)!.id;
  // Three of these can be taken: the first, the material hero and the mixed one, whose valid part
  // still counts. That makes 2 + 1 = 3 pieces of 20003, and the mail with nothing but an invalid
  // gift stays unread.
  for (const goods of ["30000_20003_2", "50000_99999_1", `60000_${spirit}_1`, "30000_20003_1,50000_99999_1"])
    sendMail(player, { goods });
  expect((await takeAll()).readId).toHaveLength(3);
  expect(amountOf(player, 20003)).toBe(3);
  expect((await mails()).filter(({ Content, readed }) => Content && !readed)).toMatchObject([
    { Content: "50000_99999_1" },
  ]);
  await refused(takeAll(), ReturnCode.failed);
});

test("A mail is kept for fifteen days, but gifts wait for players who are offline, under their old date", async () => {
  client.socket.close();
  await client.closed;
  sendMail(player, { template: 1, values: [7] });
  sendMail(player, { template: 2, goods: "30000_20003_2" });
  client = await TestClient.join(server.port, player.account);
  expect((await mails())[1]).toMatchObject({ MailId: 1, Params: ["7"], MailClassify: MailTab.system });
  const [gift] = await mails();
  client.socket.close();
  await client.closed;
  // Replaces the date alone, so the timers behind the connection keep running. Calls add up,
  // because Date.now() already returns the moved time on the next call.
  const pass = (seconds: number) => vi.useFakeTimers({ now: Date.now() + 1000 * seconds, toFake: ["Date"] });
  // The whole period passes while the player is offline. The mail without a gift is gone at the
  // next login, but the gift stays for one more day: it is still there 60 seconds before that day
  // ends, and gone when it is over.
  pass(keptFor);
  client = await TestClient.join(server.port, player.account);
  const left = async () => (await mails()).filter(({ MailId }) => [1, 2].includes(MailId));
  expect(await left()).toEqual([gift]);
  pass(day - 60);
  expect(await left()).toEqual([gift]);
  pass(60);
  expect(await left()).toEqual([]);
});
