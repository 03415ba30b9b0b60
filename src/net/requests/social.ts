import { classIfLoaded } from "#declarations/classes.ts";
import { FRIEND_OPT } from "#declarations/social.ts";
import type { FriendItem, HPFriendListRet } from "#schema/Friend_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { NetConst } from "../older/NetConst.ts";
import { type Callback, done, event, question, record } from "./forms.ts";

// Mail and other players

export const ReadMail = record(code.MAIL_READ_C, ["MailId"]);
export const DeleteMail = event(code.MAIL_DEL_C, ["MailId"]);
export const getRoleBaseInfo = question(record(code.SEE_OTHER_PLAYER_INFO_C, ["PlayerId"]));
export const getPlayerbaseInfo = question(record(code.SEARCH_PLAYER_INFO_C, ["PlayerName"]));

// Friends

export const getFriend = question(
  event(code.FRIEND_LIST_C, [], {}, ({ FriendItem: friends }: HPFriendListRet) => {
    MyData.friendMap = friends.filter(
      ({ PlayerId }, index) => friends.findIndex((friend) => friend.PlayerId === PlayerId) === index,
    );
    MyData.friendIdArr = MyData.friendMap.map(({ PlayerId }) => PlayerId);
  }),
);

const mostFriends = 100;

const operate = (m_nOpt: FRIEND_OPT) => done(NetConst.GW_CLIENT_FRIEND_OPT, ["m_nTargetID"], { m_nOpt });
const request = operate(FRIEND_OPT.FRIEND_OPT_REQUEST);

/** Sends a friend request, unless that is impossible. */
export function reqFirend(player: number, callback?: Callback, owner?: unknown): void {
  if (MyData.friendIdArr.length >= mostFriends) classIfLoaded("TipsViewSystem")?.show(lang(324));
  else if (MyData.friendIdArr.includes(player)) classIfLoaded("TipsViewSystem")?.show(lang(321));
  else request(player, callback, owner);
}

export const ApplyFriend = done(code.FRIEND_APPLY_C, ["TargetId"]);
export const removeFriend = operate(FRIEND_OPT.FRIEND_OPT_REMOVE);
export const addBlackFriend = operate(FRIEND_OPT.FRIEND_OPT_BLACK);
export const recvHeart = operate(FRIEND_OPT.FRIEND_OPT_RECV);
export const giveHeart = event(NetConst.GW_CLIENT_FRIEND_OPT, ["m_nTargetID"], {
  m_nOpt: FRIEND_OPT.FRIEND_OPT_GIVE,
});

/** This id means all friends at once. */
const everybody = 0;
const receive = event(NetConst.GW_CLIENT_FRIEND_OPT, ["m_nTargetID"], { m_nOpt: FRIEND_OPT.FRIEND_OPT_RECV });

export function oneKeyFriendHeart(
  callback?: Callback<[received: ServerMessageEvent, given: ServerMessageEvent]>,
  owner?: unknown,
): void {
  receive(everybody, (received) => giveHeart(everybody, (given) => callback?.call(owner, received, given)));
}

export const handleAllReqFriend = event(NetConst.GW_CLIENT_HANDLE_ALL_REQ_FRIEND, [
  "m_bAccept",
  "m_vecPlayerID",
]);

export function agreeReqFriend(player: number, accept: boolean, callback?: Callback, owner?: unknown): void {
  handleAllReqFriend(accept, [player], () => callback?.call(owner));
}

export const onKeySendFriend = event(NetConst.GW_CLIENT_FRIEND_APPLY_EX, ["m_vecApplyID"], {}, (record) => {
  MyData.friendArr = record;
});
export const searchTreasure = event(NetConst.GW_CLIENT_SEARCH_TREASURE);

/** A friend. In the older message set, `recv` is 1 if there is a gift from him. */
type Friend = FriendItem & { recv?: number };

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    friendMap: Friend[];
  }
}
