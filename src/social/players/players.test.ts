/*
 * Tests the two player pages against a fake server that replaces MyClient.rpc. A search by name is
 * held in the answers table until the test releases it, while the other requests are answered at
 * once within the call. That lets a test choose the order of replies, for example to deliver one
 * after the window has moved on to another player. The fake gives a player found by name the
 * length of that name as his id, so the ids in the expectations follow from the names. Requests
 * are checked through the records passed to rpc, and notices through a spy on TipsViewSystem.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { FRIEND_OPT } from "#declarations/social.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { CardInfo } from "#schema/Card_proto.ts";
import { FriendItem } from "#schema/Friend_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { ChatService } from "../chat/ChatService.ts";
import { FriendService } from "../friends/FriendService.ts";
import "../userInfo/UserInfoService.ts";
import type { PlayerInfoView } from "./PlayerInfoView.ts";
import "./PlayerInfoView.ts";
import type { PlayerLookInfoView } from "./PlayerLookInfoView.ts";
import "./PlayerLookInfoView.ts";

const told = vi.spyOn(TipsViewSystem, "show");
const request = vi.spyOn(MyClient.inst, "rpc");
type Answer = (reply: object) => void;
/** The answers that the server has not sent yet, by the name of the player. */
let answers: Record<string, () => void>;

/**
 * The hero of each player that the fake server returns. The first test expects its Id, 8_1, in the
 * request for the hero's details and as the index of the detail window.
 */
const equipped = { Id: "8_1", DefId: 10_510, LvDefId: 23, StarDefId: 0, EquipInfo: [], RuneInfo: [] };
/**
 * Names that the fake server reports as friends. The list is read when an answer is sent, so a
 * test must fill it before that.
 */
let friends: string[];

beforeAll(async () => {
  // No resources are loaded, since each load resolves to undefined.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  vi.spyOn(logger, "error").mockImplementation(() => {});
  await useGame("LookupInfoView");
});
beforeEach(() => {
  // Drops the calls of earlier tests and keeps notices from being shown; they are only recorded.
  told.mockReset().mockReturnValue();
  answers = {};
  friends = [];
  // The fake server. It calls back with retCode 0, so a refusal has to be played by the test
  // itself.
  request.mockReset().mockImplementation((id, record, callback) => {
    const reply = (params: object) => (callback as Answer | undefined)?.({ retCode: 0, params });
    // Answers with a player of the given id and name. His guild name is empty, and his lineup
    // holds one hero.
    const find = (PlayerId: number, name: string) => {
      const info = { PlayerId, name, level: 9, combat: 10_477, guildName: "", head: 10_510 };
      const heroes = [{ ...CardInfo(), ...equipped }];
      reply({ PlayerInfo: { PlayerInfo: info, CardInfo: heroes }, IsFriend: friends.includes(name) });
    };
    if (id === code.SEARCH_PLAYER_INFO_C) {
      const { PlayerName: name } = record as { PlayerName: string };
      // A search by name gets the length of the name as id: "夜航星" is player 3 and "老友" is player
      // 2. The reply waits until the test calls this function.
      answers[name] = () => find(name.length, name);
    } else if (id === code.SEE_OTHER_PLAYER_INFO_C) find((record as { PlayerId: number }).PlayerId, "新名");
    else reply({ jsonInfo: { heroID: 10_510, id: "8_1", race: 1 } });
    return 0 as never;
  });
  // The player's own id is 7, which differs from the ids of the players visited in these tests.
  MyData.user = Object.assign(new UserData(), { id: 7, level: 30, json: {} });
  FriendService.ins.blackList = [];
});
afterEach(closeWindows);

/** Opens a player's page and lets the server answer. */
async function visit(name: string, type?: number): Promise<PlayerInfoView> {
  // The id equals the one the fake server will return, so findPlayer accepts the first answer and
  // sends no second request by id.
  FairyGUI.open(["PlayerInfoView", [name.length, name], type]);
  // The entry in answers exists only once the page has sent its search, so time must pass before
  // the answer is released.
  await passTime();
  answers[name]!();
  await passTime(50);
  return FairyGUI.getOpenUI("PlayerInfoView")[0] as PlayerInfoView;
}
/**
 * The records of the requests sent with this id, in the order of sending.
 */
const sent = (wanted: number | string) =>
  request.mock.calls.filter(([id]) => id === wanted).map(([, record]) => record);

test("A player's page shows his heroes, and offers friendship or a private chat", async () => {
  const opened = vi.spyOn(FairyGUI, "open");
  const stranger = await visit("夜航星");
  const { nameText, fightValueText, heroList, addBtn, blackBtn } = stranger;
  expect([nameText.text, fightValueText.text, addBtn.title, blackBtn.title]).toEqual([
    "夜航星",
    "10477",
    "加为好友",
    "屏蔽",
  ]);

  // Tapping a hero asks for his details under the owner's id, 3, and then opens the detail window.
  FairyGUI.click(heroList.cellAt(0)!);
  expect(sent(NetConst.GW_CLIENT_GET_SHARE_DATA)).toMatchObject([{ m_nId: "8_1", m_nPlayerId: 3 }]);
  expect(opened).toHaveBeenLastCalledWith(["NewHeroDetailView", expect.objectContaining({ index: "8_1" })]);

  FairyGUI.click(addBtn);
  expect([addBtn.visible, sent(code.FRIEND_APPLY_C)]).toEqual([false, [{ TargetId: 3 }]]);
  // After a refusal the player can apply again.
  const refused = request.mock.calls.findLast(([id]) => id === code.FRIEND_APPLY_C)![3] as Answer;
  // The fake server has already reported success, so the test calls the fourth argument of rpc,
  // the handler for a refusal, directly.
  refused({ retCode: 19 });
  expect(addBtn.visible).toBe(true);

  // The window now shows someone else. A late answer must not bring back the first player.
  const late = answers["夜航星"]!;
  // The page decides by this flag between the offer of friendship and a private chat.
  friends = ["老友"];
  // Another friend is selected beforehand, so the later check proves that the tap changed the
  // selection.
  ChatService.ins.selectedFirend = { PlayerId: 99 };
  await visit("老友");
  // Sends the answer for player 3 again while the window shows player 2. The name and the button
  // must stay those of player 2.
  late();
  expect([nameText.text, addBtn.visible, addBtn.title]).toEqual(["老友", true, "私聊"]);
  // The chat counts as opened, whatever the level and progress of the test player.
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  FairyGUI.click(addBtn);
  expect(ChatService.ins.personHeadIdArray).toEqual([2]);
  expect(ChatService.ins.selectedFirend).toEqual({ PlayerId: 2, Name: "老友" });
  expect(opened).toHaveBeenLastCalledWith(["ChatView", 4]);
});

// The first half searches "夜航星" for id 99. The fake server finds player 3 under that name, so
// findPlayer asks again by id and gets player 99 with the name "新名". The second half passes a bare
// number, which leads straight to the request by id.
test("A player is found after a change of name, and also by his number alone", async () => {
  const operate = vi.spyOn(FriendService.ins, "sendFriendOperating").mockReturnValue();
  FairyGUI.open(["PlayerInfoView", [99, "夜航星"]]);
  await passTime();
  answers["夜航星"]!();
  await passTime(50);
  const [page] = FairyGUI.getOpenUI("PlayerInfoView") as [PlayerInfoView];
  FairyGUI.click(page.blackBtn);
  // Blocking must use id 99 and not 3, the id of the player who now has the old name.
  expect([page.nameText.text, operate.mock.lastCall]).toEqual(["新名", [FRIEND_OPT.FRIEND_OPT_BLACK, 99]]);
  operate.mockRestore();
  FairyGUI.open(["PlayerInfoView", 98]);
  await passTime(50);
  expect(sent(code.SEE_OTHER_PLAYER_INFO_C)).toEqual([{ PlayerId: 99 }, { PlayerId: 98 }]);
});

test("Up to thirty players can be blocked, and a blocked player can be unblocked", async () => {
  const blocked = (PlayerId: number) => ({ ...FriendItem(), PlayerId }) as never;
  // Thirty entries with the ids 100 to 129. Player 3 is not among them, so the tap tries to block
  // him and meets the full list.
  FriendService.ins.blackList = Array.from({ length: 30 }, (_, index) => blocked(100 + index));
  const operate = vi.spyOn(FriendService.ins, "sendFriendOperating").mockReturnValue();
  const { blackBtn } = await visit("夜航星");
  FairyGUI.click(blackBtn);
  expect([told.mock.calls, operate.mock.calls]).toEqual([[["黑名单已满"]], []]);
  // The same page stays open, so the tap must read the list anew to find that player 3 is now
  // blocked.
  FriendService.ins.blackList = [blocked(3)];
  FairyGUI.click(blackBtn);
  expect(operate).toHaveBeenLastCalledWith(FRIEND_OPT.FRIEND_OPT_REMOVE, 3);
});

const [lead, promote, demote, kick] = [
  "btnAppointCommander",
  "btnUpgradeOfficer",
  "btnDropMember",
  "btnKickGuild",
] as const;

// Ranks are 0 for a member, 2 for an officer and 3 for the leader. The last case repeats the first
// with type 0, which hides the buttons even from the leader. The names in each case must keep the
// order used by the filter below.
test.each([
  { own: 3, other: 0, type: 1, buttons: [lead, promote, kick] },
  { own: 3, other: 2, type: 1, buttons: [lead, demote, kick] },
  { own: 2, other: 0, type: 1, buttons: [kick] },
  { own: 0, other: 0, type: 1, buttons: [] },
  { own: 3, other: 0, type: 0, buttons: [] },
])(
  "A guild member of rank $own sees for rank $other the buttons $buttons (type $type)",
  async ({ own, other, type, buttons }) => {
    // An empty object is enough, because actionsOn only checks that the guild's data exists.
    MyData.myUnionInfo = partly({});
    MyData.NewGuildPlayerInfo = partly({ pos: own });
    // The id is 3 because the visited name has three characters. Without a matching entry
    // actionsOn would return no buttons.
    MyData.myUnionMemberList = partly([{ id: 3, pos: other }]);
    const page = await visit("夜航星", type);
    expect([lead, promote, demote, kick].filter((button) => page[button].visible)).toEqual(buttons);
    // In the first two cases the second button is the one that changes the rank. The other cases
    // have fewer than two buttons and end here.
    const button = buttons[1];
    if (!button) return;
    FairyGUI.click(page[button]);
    // The opType is the new rank: 2 after a promotion, 0 after a demotion.
    expect(sent(code.GUILD_MEMBER_OPR_C)).toEqual([{ playerId: 3, opType: button === promote ? 2 : 0 }]);
    expect(told).toHaveBeenCalledWith(button === promote ? "夜航星晋升为新营长" : "夜航星已降为成员");
    await passTime();
    // A successful change of rank closes the page.
    expect(FairyGUI.getOpenUI("PlayerInfoView")).toEqual([]);
  },
);

test("The page of a member in a guild fight shows only places with heroes", async () => {
  // Two of the four places have the id 0, so two cells remain.
  const heroes = [0, 10_510, 0, 20_509].map((cardId) => ({ cardId, cardStar: 5, cardLv: 9 }));
  const member = {
    playerId: 8,
    name: "小满",
    combat: 5,
    playerLv: 9,
    head: 10_510,
    picfram: 1,
    guildName: "甲",
  };
  FairyGUI.open(["PlayerLookInfoView", { ...member, cardInfo: heroes }]);
  await passTime();
  const [{ nameText, heroList }] = FairyGUI.getOpenUI("PlayerLookInfoView") as [PlayerLookInfoView];
  expect([nameText.text, heroList.numItems]).toEqual(["小满", 2]);
});
