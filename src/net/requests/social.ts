import type { FriendItem, HPFriendListRet } from "#schema/Friend_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { event, question, record } from "./forms.ts";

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

/** A friend. In the older message set, `recv` is 1 if there is a gift from him. */
type Friend = FriendItem & { recv?: number };

declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    friendMap: Friend[];
  }
}
