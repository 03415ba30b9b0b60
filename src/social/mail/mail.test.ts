/*
 * Tests the mail service, the texts of mails and both mail windows against a faked server. The
 * mock of `rpc` answers at once, and a request for the mails first puts `kept` into the service.
 * So a test fills `kept`, triggers a fetch by a call or by opening a window, and then looks at the
 * lists, the display or the recorded requests. The mocks and the clock are set anew before each
 * test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { MailIdConfig } from "#assets/tables/MailIdConfig.ts";
import { day } from "#declarations/days.ts";
import { MailTab } from "#declarations/mail.ts";
import { frames } from "#engine/frames.ts";
import { parseMarkup } from "#engine/text/markup.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { type MailInfo, MailType } from "#schema/Mail_proto.ts";
import { Mail_proto } from "#schema/schema.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, tap } from "#tests/useLayouts.ts";
import { BloodWeaponData } from "#bloodWeapons/weapons/BloodWeaponData.ts";
import type { MailDetailView } from "./MailDetailView.ts";
import type { MailMainView } from "./MailMainView.ts";
import "./MailDetailView.ts";
import "./MailMainView.ts";
import { textOf, titleOf } from "./mails.ts";
import { MailService } from "./MailService.ts";

/**
 * 100 days leave room for the ages below without a time before zero.
 */
const now = 100 * day;
const told = vi.spyOn(TipsViewSystem, "show");

/**
 * A higher Id makes an older mail: mail 1 is one second old and mail 3 three seconds. `values`
 * come last, so they override everything else.
 */
const mail = (Id: number, values: Partial<MailInfo> = {}): MailInfo => ({
  ...Mail_proto.MailInfo(),
  Id,
  MailClassify: MailTab.system,
  CreateTime: now - Id,
  readed: 0,
  isRead: 0,
  Title: `第${Id}封`,
  ...values,
});

/** The mails on the server. It answers at once and never deletes any. */
let kept: MailInfo[] = [];
const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * The requests without the fetches of the list, which would otherwise turn up between the actions.
 * The reply functions are dropped, so the rest can be compared.
 */
const asked = () =>
  request.mock.calls.filter(([id]) => id !== code.MAIL_INFO_C).map(([id, values]) => [id, values]);

beforeAll(() => useGame("MailView"));
beforeEach(() => {
  told.mockReset().mockReturnValue();
  request.mockReset().mockImplementation((id, _values, reply) => {
    // The list is set before the reply runs, because the service's callback already reads it.
    if (id === code.MAIL_INFO_C) MailService.ins.mailList = kept;
    // Each answer says that mail 1 alone was taken, whatever was asked. The test about claiming
    // all mails builds on this.
    (reply as (event: object) => void)?.({ retCode: 0, params: { readId: [1] } });
    return 0 as never;
  });
  // Both login times are set together, so that the server's time starts from `now`.
  MyData.loginServerTime = now;
  MyData.loginClientTime = frames.now;
  MyData.user = Object.assign(new UserData(), { id: 7, nickname: "夜航星" });
});
afterEach(closeWindows);

test("Mails are sorted into their tabs, and the red dot stays on while one of them is new", async () => {
  const arena = { Type: MailType.ARENA_ALL };
  const done = { readed: 1, isRead: 1 };
  // Mail 4 is an arena report. Mail 6 has the same type but belongs to the news, and it is the one
  // unread mail that counts for the red dot.
  kept = [
    mail(3, done),
    mail(2, done),
    mail(4, arena),
    mail(6, { MailClassify: 2, ...arena }),
    mail(5, done),
  ];
  const { ins } = MailService;
  // The timers only know the time after the first frame.
  await passTime(20);
  request.mockClear();
  for (let push = 0; push < 3; push++) ins.sendGetMailLstDelay();
  // After 900 ms the timer of 1000 ms is still running. Another 400 ms take it past its end, and
  // the three pushes have led to one request.
  await passTime(900);
  expect(request).not.toHaveBeenCalled();
  await passTime(400);
  expect(request).toHaveBeenCalledTimes(1);
  const ids = [ins.systemlist, ins.noticelist, MyData.AranaMailArr].map((list) => list.map(({ Id }) => Id));
  expect(ids).toEqual([[2, 3, 5], [6], [4]]);
  expect(RedMgr.getTips("M_MAIL_BTN")).toBe(true);
  // Index 3 is mail 6. Mail 4 is still unread, but the dot goes off because arena reports don't
  // count.
  Object.assign(kept[3]!, done);
  ins.sendGetMailLst();
  expect(RedMgr.getTips("M_MAIL_BTN")).toBe(false);
  // With 15 days of storage, the first mail has nothing left, the second 23 hours, which round
  // down to 0 days, and the third 14.5 days, which round down to 14.
  const left = [15 * day, 14 * day + 3600, day / 2].map((age) => ins.getMailRemainTime(now - age));
  expect(left).toEqual(["还有0天", "还有0天", "还有14天"]);
});

test("Mail templates insert the mail's values, and markup in names stays plain text", () => {
  // Gives what the player would read: the text is parsed as markup and the runs are joined without
  // their tags.
  const shown = (MailId: number, Params: string[], text = "") =>
    parseMarkup(textOf(mail(1, { MailId, Params, text })))
      .map((run) => run.text)
      .join("");
  // A brace left over would be a place without a value, and a bracket a tag that wasn't
  // understood.
  for (const { ID } of MailIdConfig.rows.slice(1))
    expect(shown(ID, ["1", "2", "3"]), `template ${ID}`).not.toMatch(/[{}[\]]/);
  expect([shown(110, ["3", "5", "8"]), shown(111, ["3", "5", "8"])]).toEqual([
    expect.stringContaining("号码是358"),
    expect.stringContaining("号码是3,5,8"),
  ]);
  // Template 10 leaves out the player's own name, so the first parameter fills place 0. Its tags
  // are escaped, and its {1} stays because inserted values aren't searched for places again.
  expect(shown(10, ["[color=#ff0000]{1}[/color]", "+12"])).toContain("[color=#ff0000]{1}[/color]前来挑战");
  // A mail's own text wins over the template and is returned as it is, with its braces.
  expect(shown(10, [], "{0}，停服公告")).toBe("{0}，停服公告");
  expect([titleOf(mail(1, { MailId: 10, Title: "" })), titleOf(mail(1, { MailId: 10 }))]).toEqual([
    "竞技场-防守成功",
    "第1封",
  ]);
});

test("Mails are done when read, and gifts when claimed; gifts that do not fit into the bag stay", async () => {
  kept = [mail(1), mail(2, { Content: "40000_1_2,30000_20004_3" })];
  const view = await openWindow<MailMainView>("MailMainView");
  const rows = () => [0, 1].map((index) => view.listMailList.cellAt(index)!);
  expect(rows().map((row) => row.getController("type")!.page)).toEqual(["plain", "waiting"]);
  // Mail 2 has gifts to take. Neither mail has been read, so none can be deleted.
  expect([view.btnReciveAll.enabled, view.btnDelete.enabled]).toEqual([true, false]);
  await tap(rows()[0]!);
  // Mail 1 has no gifts, so opening it claims it and marks it as read.
  expect(asked()).toEqual([
    [code.MAIL_GET_C, { Id: 1, Type: 0, MailClassify: 1 }],
    [code.MAIL_READ_C, { MailId: 1 }],
  ]);
  FairyGUI.close("MailDetailView");
  await passTime();
  request.mockClear();
  await tap(rows()[1]!);
  const letter = FairyGUI.getOpenUI("MailDetailView")[0] as unknown as MailDetailView;
  // With a bag of size 1 the weapons don't fit, so the tap sends nothing and the request from
  // opening the mail remains the only one.
  const room = vi.spyOn(BloodWeaponData, "maxBagCount", "get").mockReturnValue(1);
  await tap(letter.btnRecive);
  expect(asked()).toEqual([[code.MAIL_READ_C, { MailId: 2 }]]);
  expect(told.mock.lastCall![0]).toContain("血脉背包剩余容量");
  room.mockRestore();
  await tap(letter.btnRecive);
  expect(asked().at(-1)).toEqual([code.MAIL_GET_C, { Id: 2, Type: 0, MailClassify: 1 }]);
  // Plays the server's state after the claim: mail 1 is gone, and the open window has to pick up
  // the new copy of mail 2.
  kept = [mail(2, { ...kept[1], readed: 1, isRead: 1 })];
  MailService.ins.sendGetMailLst();
  await passTime();
  expect([letter.pages.type, letter.btnDelete.visible]).toEqual(["received", true]);
  expect([view.btnReciveAll.enabled, view.btnDelete.enabled]).toEqual([false, true]);
});

test("Claiming all mails tells the player if something did not fit into the bag", async () => {
  kept = [mail(1, { Content: "30000_20004_3" }), mail(2, { Content: "60000_10511_1" })];
  const view = await openWindow<MailMainView>("MailMainView");
  await tap(view.btnReciveAll);
  // The faked answer names mail 1 only, so mail 2 counts as left over.
  expect(told.mock.calls).toEqual([["背包放不下了，剩下的礼物还在信里"]]);
  // Both mails belong to the system tab, so the news are empty.
  await tap(view.noticeBtn);
  expect([view.pages.type, view.btnReciveAll.enabled]).toEqual(["empty", false]);
});
