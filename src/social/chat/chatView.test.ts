/*
 * Drives the opened chat window as a player would, by switching pages, typing and tapping, and
 * then examines rows, requests and tips. The rpc is replaced, so request records what would go to
 * the server and told records the tips. Each test starts with a user without a guild and with
 * every module unlocked, and its windows are closed afterwards.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { platform } from "#bridge/platform.ts";
import { ChatChannelType } from "#declarations/social.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import "#home/dialogs/ConfirmView.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { FriendItem } from "#schema/Friend_proto.ts";
import { Chat_proto } from "#schema/schema.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import { FriendService } from "../friends/FriendService.ts";
import { ChatService } from "./ChatService.ts";
import "./ChatView.ts";
import type { ChatView } from "./ChatView.ts";

const { world, union, system } = ChatChannelType;
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
const closed = new Set<unknown>();

beforeAll(() => useGame("ChatView").then(() => {}));
beforeEach(() => {
  closed.clear();
  // Looks into closed at the time of the call, so a test can lock a module while the window is
  // already open.
  vi.spyOn(OpenService.instance, "checkOpen").mockImplementation((id) => !closed.has(id));
  told.mockReset().mockReturnValue();
  request.mockReset().mockReturnValue(0 as never);
  MyData.user = Object.assign(new UserData(), { id: 1, level: 20, unionID: 0, json: {}, jsonExt: {} });
  for (const list of ["chatAllArray", "worldChatArray", "unionChatArray"] as const)
    ChatService.ins[list] = [];
});
afterEach(closeWindows);

const line = (m_strMsg: string, values: Partial<Chat_proto.HPChatMsg> = {}): Chat_proto.HPChatMsg => ({
  ...Chat_proto.HPChatMsg(),
  m_nPlayerID: 2,
  m_strMsg,
  m_nChannle: world,
  m_sShareData: [],
  ...values,
});

const open = (tab = 1) => openWindow<ChatView>("ChatView", tab);

/**
 * Reads each recorded request as a chat line and returns its channel, text and number of shares. A
 * request without m_sShareData would make this throw.
 */
const sent = () =>
  request.mock.calls.map(([, values]) => {
    const { m_strMsg, m_nChannle, m_sShareData } = values as Chat_proto.HPSendChat;
    return [m_nChannle, m_strMsg, m_sShareData.length];
  });

test("A chat tab that is not available leaves the previous tab selected", async () => {
  const view = await open();
  view.pages.type = "union";
  // The user has no guild yet, so the view returns to the world page on which it was opened and
  // shows the reason.
  expect([view.pages.type, told.mock.lastCall]).toEqual(["world", ["请先加入军团"]]);
  // Locks the module that the private tab depends on.
  closed.add(235);
  view.pages.type = "private";
  expect(view.pages.type).toBe("world");
  MyData.user.unionID = 7;
  view.pages.type = "union";
  expect(view.pages.type).toBe("union");
});

test("A line goes to the channel where it was written, even if the player switches during the check", async () => {
  MyData.user.unionID = 7;
  const view = await open();
  let accept!: (answer: { code: number; content: string }) => void;
  // The check stays pending until accept is called, which leaves time for a second tap and a
  // change of the tab.
  vi.spyOn(platform, "checkMsg").mockReturnValueOnce(new Promise((resolve) => (accept = resolve)));
  const item = { m_nType: 2, m_nId: "20004", extraJson: "", extraJson2: "" };
  view.textInput.text = `看${ChatService.ins.addShare(item)}`;
  view.btnSend.emit("touchTap");
  view.btnSend.emit("touchTap");
  view.pages.type = "union";
  accept({ code: 1, content: "看${0}" });
  await passTime(50);
  // The second tap sent nothing, and the line went to the world channel although the guild tab is
  // now open. The text and the pending shares are cleared only after that.
  expect(sent()).toEqual([[world, "看${0}", 1]]);
  expect([view.textInput.text, ChatService.ins.shareDataList]).toEqual(["", []]);
  vi.spyOn(platform, "checkMsg").mockRejectedValueOnce(new Error("offline"));
  view.textInput.text = "hello";
  view.btnSend.emit("touchTap");
  await passTime(50);
  // A failed check sends nothing and keeps the text, so the player can simply tap again. That
  // attempt goes to the guild, whose tab is open by then.
  expect([view.textInput.text, sent().length]).toEqual(["hello", 1]);
  view.btnSend.emit("touchTap");
  await passTime(50);
  expect(sent().at(-1)).toEqual([union, "hello", 0]);
});

test("The colour in which a king writes is selected in the list", async () => {
  const view = await open();
  for (const camp of [1, 6, 0]) {
    MyData.user.jsonExt.chatColour = camp;
    // Leaving the page first makes each round open the colours anew, with the value just set. A
    // camp of 0 gives -1, which means that no colour is selected.
    view.pages.shareType = "none";
    view.pages.shareType = "colors";
    expect(view.colorList.selectedIndex).toBe(camp - 1);
  }
});

test("A full line accepts no share that would be cut off", async () => {
  const view = await open();
  const share = (itemID: number) => view.shareList.emit("itemTap", { index: 0, data: { itemID } });
  // 27 characters take 54 of the 59 units in a line. One share still fits, the second does not: it
  // changes neither the text nor the pending shares and causes the only tip.
  view.textInput.text = "好".repeat(27);
  share(20_004);
  const full = view.textInput.text;
  share(20_004);
  expect([view.textInput.text, ChatService.ins.shareDataList.length]).toEqual([full, 1]);
  expect(ChatService.ins.getSendShareText(full)).toContain("${0}");
  expect(told).toHaveBeenCalledOnce();
});

test("New lines of the open channel are shown at once, and other channels do not move the list", async () => {
  const view = await open();
  const push = (message: Chat_proto.HPChatMsg) => {
    const { ins } = ChatService;
    // The line is stored before the event goes out, so a view that reacts to the event already
    // finds it in the list.
    if (message.m_nChannle === union) ins.updateUnionChatArray(message);
    else ins.updateWorldChatArray(message);
    EventMgr.dispatch(code.PUSH_CHAT_S, { ChatMsg: message });
  };
  for (let index = 0; index < 40; index++) push(line(`line ${index}`));
  // The last of the 40 rows has a cell, so the list has followed the new lines to its end.
  expect(view.chatList.cellAt(39)).toBeDefined();
  // After scrolling to the top, a guild line must not pull the world list down again.
  view.chatList.scrollToItem(0);
  push(line("elsewhere", { m_nChannle: union }));
  expect(view.chatList.cellAt(0)).toBeDefined();
});

test("A private chat ends with the friendship, and the unfinished line is deleted", async () => {
  const friends = [2, 3].map((PlayerId) => ({ ...FriendItem(), PlayerId, Name: `friend ${PlayerId}` }));
  FriendService.ins.friendList = friends as never;
  const { ins } = ChatService;
  Object.assign(ins, { personHeadIdArray: [2, 3], selectedFirend: { PlayerId: 3 } });
  const view = await open(4);
  EventMgr.dispatch(code.FRIEND_LIST_C);
  expect(view.textInput.hint).toBe("对friend 3说…");
  // This message is what makes the delete button ask first. Without it, the tap below would delete
  // the chat at once and no ConfirmView would open.
  ins.personChatArray = [line("hello", { m_nPlayerID: 3 })];
  FairyGUI.click(view.personHeadList.cellAt(1)!.child("deleteBtn")!);
  expect([ins.personHeadIdArray, FairyGUI.getOpenUI("ConfirmView").length]).toEqual([[2, 3], 1]);
  view.textInput.text = "only for you";
  FriendService.ins.delFriendList(3);
  EventMgr.dispatch(GameEvent.UPDATE_FRIENDLIST);
  // The selection moves to the remaining friend. The text must go with the old one, or it could be
  // sent to the wrong person.
  expect([ins.selectedFirend!.PlayerId, view.textInput.text]).toEqual([2, ""]);
});

test("Chat lines with invalid data do not disturb the others", async () => {
  // Each share has an id that is no number and JSON that can't be parsed. The type 99 has no
  // handler at all.
  const shares = [1, 2, 4, 5, 6, 99].map((m_nType) => ({
    m_nType,
    m_nId: "x",
    extraJson: "{",
    extraJson2: "[",
  }));
  const strange = {
    m_nPicframe: -1,
    chatbox: 999,
    m_nTitle: 1e9,
    m_nHead: -5,
    m_nArmySoul: 77,
    m_nChatColour: 99,
  };
  ChatService.ins.worldChatArray = [
    line("[b]${0}${9}", { m_sShareData: shares, ...strange }),
    line('<a href=event:{"type":1,"config":{"cards":[{}]}}>x', { m_nChannle: system }),
    line("\n".repeat(100), { m_nPlayerID: 1 }),
    line("hello"),
  ];
  const fault = vi.spyOn(faults, "report");
  const view = await open();
  const [first, notice, empty, last] = [0, 1, 2, 3].map((index) => view.chatList.cellAt(index)!);
  expect([first, notice, last].every(Boolean)).toBe(true);
  // A hundred line breaks must not stretch the row.
  expect(empty!.height).toBeLessThan(160);
  // In turn, a share with broken data, the share of the unknown type, an index beyond the list and
  // a text that is no index.
  for (const link of ["0", "5", "99", "{"]) first!.child("messageText")!.emit("link", link);
  // The hero in this link is an empty object, which is refused, so no hero window may open.
  notice!.child("systemText")!.emit("link", '{"type":1,"config":{"cards":[{}]}}');
  expect(FairyGUI.getOpenUI("NewHeroDetailView")).toEqual([]);
  expect(fault).not.toHaveBeenCalled();
});
