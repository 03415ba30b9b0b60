import { friend } from "#assets/tables/friend.ts";
import { open } from "#assets/tables/open.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import type { FriendItem } from "#schema/Friend_proto.ts";
import type { FriendRecommendItem } from "#schema/FriendRecommend_proto.ts";
import type { Values } from "#schema/message.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { answer, inform, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { playerOf, residents } from "#server/core/players.ts";
import { give } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did, onProgress } from "#server/tasks/deeds.ts";
import { blockedBy } from "./blocked.ts";

const limits = friend.rows[0]!;

/** The player's friends, in the order in which they were added. */
export const circleOf = perPlayer(() => ({
  friends: new Set<Player>(),
  /** The players who have applied for a friendship. */
  applicants: new Set<Player>(),
  /** How many gifts of each friend the player can accept. A friend can give one per day. */
  givers: new Map<Player, number>(),
}));

export const hasBlocked = (player: Player, other: Player): boolean =>
  blockedBy(player).has(other.info.PlayerId);

export const hasRoomForFriends = (player: Player): boolean =>
  circleOf(player).friends.size < limits.friendMax;

/** The friends who got a gift from the player today, and how many gifts the player has accepted today. */
const giftsOf = perDay(() => ({ given: new Set<Player>(), accepted: 0 }));

// The lists

function entryOf({ info, session }: Player): Values<FriendItem> {
  const { PlayerId, level: Level, name: Name, VipLevel, head, picframeID: picframe } = info;
  const FightValue = Number(info.combat);
  return {
    PlayerId,
    Level,
    Name,
    VipLevel,
    head,
    picframe,
    FightValue,
    RoleId: PlayerId,
    ArenaRank: 0,
    cfgItemID: [],
    isOnline: Boolean(session),
  };
}

const listOf = (players: Iterable<Player>) => ({ value: 0, FriendItem: [...players].map(entryOf) });

onProgress("friends", (player) => circleOf(player).friends.size);
onChances("gifts", (player) => {
  const { given } = giftsOf(player);
  return [...circleOf(player).friends].filter((one) => !given.has(one)).length;
});

inform(HP_proto.code.FRIEND_LIST_C, (player) => {
  const { friends, givers } = circleOf(player);
  const { given } = giftsOf(player);
  const FriendItem = [...friends].map((one) => ({
    ...entryOf(one),
    SendGift: given.has(one),
    ReceiveGift: givers.has(one),
  }));
  return { value: 0, FriendItem };
});
inform(HP_proto.code.FRIEND_APPLY_LIST_C_VALUE, (player) => listOf(circleOf(player).applicants));
inform(HP_proto.code.FRIEND_BLACK_LIST_C_VALUE, (player) => listOf([...blockedBy(player)].map(playerOf)));

// Recommendations

/** The player's level that unlocks friendships. */
export const firstLevel = open.rows.find(({ id }) => id === ModuleId.FRIEND)!.level;

/** Whether two players have no connection yet, and the other one could become a friend. */
function couldMeet(player: Player, other: Player): boolean {
  const [own, theirs] = [circleOf(player), circleOf(other)];
  return (
    other !== player &&
    other.info.level >= firstLevel &&
    ![own.friends, own.applicants].some((players) => players.has(other)) &&
    !theirs.applicants.has(player) &&
    !hasBlocked(player, other) &&
    !hasBlocked(other, player) &&
    theirs.applicants.size < limits.applyMax &&
    hasRoomForFriends(other)
  );
}

/** The recommendations are chosen at random from this many times as many players. */
const choice = 4;

/** Players of a similar level whom the player doesn't know. */
export function strangersNear(player: Player, count: number): Player[] {
  const distance = ({ info }: Player) => Math.abs(info.level - player.info.level);
  const near = residents()
    .filter((other) => couldMeet(player, other))
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, choice * count);
  while (near.length > count) near.splice(Math.floor(Math.random() * near.length), 1);
  return near;
}

inform(HP_proto.code.RECOMMEND_FRIEND_LIST_C, (player) => ({
  FriendRecommendItem: strangersNear(player, limits.recommend).map((one): Values<FriendRecommendItem> => {
    const { picframe: picFrame = 0, head = 0, VipLevel: vipLv = 0, ...entry } = entryOf(one);
    return { ...entry, head, picFrame, vipLv };
  }),
}));

// Applications

answer(HP_proto.code.FRIEND_APPLY_C, (player, { TargetId }) => {
  const other = playerOf(TargetId);
  const { friends, applicants } = circleOf(other);
  if (other === player) refuse(ReturnCode.failed);
  if (hasBlocked(player, other)) refuse(ReturnCode.isBlocked);
  // A blocked player must not notice it, so the answer is always the same.
  if (hasBlocked(other, player) || applicants.has(player) || friends.has(player)) return { TargetId };
  if (!hasRoomForFriends(player)) refuse(ReturnCode.friendsFull);
  if (applicants.size >= limits.applyMax) refuse(ReturnCode.applicationsFull);
  applicants.add(player);
  return { TargetId };
});

function befriend(player: Player, other: Player): void {
  if (!hasRoomForFriends(player)) refuse(ReturnCode.friendsFull);
  if (!hasRoomForFriends(other)) refuse(ReturnCode.otherFriendsFull);
  circleOf(player).friends.add(other);
  circleOf(other).friends.add(player);
  // The other player may have applied too.
  circleOf(other).applicants.delete(player);
}

const accept = 1;

answer(HP_proto.code.FRIEND_ADD_C, (player, { TargetId, Option }) => {
  const other = playerOf(TargetId);
  const { applicants } = circleOf(player);
  if (applicants.has(other) && Option === accept) befriend(player, other);
  applicants.delete(other);
  return { TargetId };
});

// Ending friendships

/** Ends the friendship of two players and deletes their applications and gifts. */
function part(player: Player, other: Player): void {
  for (const [one, another] of [
    [player, other],
    [other, player],
  ] as const) {
    for (const players of Object.values(circleOf(one))) players.delete(another);
  }
}

answer(HP_proto.code.FRIEND_DELETE_C, (player, { TargetId }) => part(player, playerOf(TargetId)));

const block = 1;

answer(HP_proto.code.FRIEND_BLACK_C, (player, { TargetId, Option }) => {
  const other = playerOf(TargetId);
  const blocked = blockedBy(player);
  if (other === player) refuse(ReturnCode.failed);
  if (Option !== block) blocked.delete(TargetId);
  else if (!blocked.has(TargetId)) {
    if (blocked.size >= limits.blackMax) refuse(ReturnCode.blackListFull);
    blocked.add(TargetId);
    part(player, other);
    tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_CHAT_FILTER, TargetId);
  }
  return { TargetId, oprType: Option };
});

// Gifts

/** Ten of these pay for a draw with friendship points. */
const gift = "10000_1019_10";

function sendGifts(player: Player, friends: readonly Player[]): number[] {
  const { given } = giftsOf(player);
  const receivers = friends.filter((one) => !given.has(one));
  if (receivers.length && given.size >= limits.giftMax) refuse(ReturnCode.noMoreToday);
  const served = receivers.slice(0, limits.giftMax - given.size);
  for (const one of served) {
    given.add(one);
    const { givers } = circleOf(one);
    givers.set(player, (givers.get(player) ?? 0) + 1);
  }
  did(player, "friendGifts", served.length);
  return served.map(({ info }) => info.PlayerId);
}

function acceptGifts(player: Player, from: readonly Player[]): number[] {
  const { givers } = circleOf(player);
  const gifts = giftsOf(player);
  const waiting = from.filter((one) => givers.has(one));
  if (waiting.length && gifts.accepted >= limits.acceptMax) refuse(ReturnCode.noMoreToday);
  const before = gifts.accepted;
  const accepted = waiting.filter((one) => {
    const waits = givers.get(one)!;
    const count = Math.min(waits, limits.acceptMax - gifts.accepted);
    gifts.accepted += count;
    if (count === waits) givers.delete(one);
    else givers.set(one, waits - count);
    return count > 0;
  });
  if (accepted.length) give(player, gift, gifts.accepted - before);
  return accepted.map(({ info }) => info.PlayerId);
}

/** Returns the friend with this id. Refuses the request if there is none. */
function friendOf(player: Player, id: number): Player {
  const one = playerOf(id);
  return circleOf(player).friends.has(one) ? one : refuse(ReturnCode.failed);
}

answer(HP_proto.code.FRIEND_SEND_GIFT_C, (player, { PlayerId }) => {
  sendGifts(player, [friendOf(player, PlayerId)]);
  return { PlayerId };
});
answer(HP_proto.code.FRIEND_RECEIVE_GIFT_C, (player, { PlayerId }) => {
  acceptGifts(player, [friendOf(player, PlayerId)]);
  return { PlayerId };
});
answer(HP_proto.code.FRIEND_SEND_GIFT_ALL_C, (player) => ({
  PlayerId: sendGifts(player, [...circleOf(player).friends]),
}));
answer(HP_proto.code.FRIEND_RECEIVE_GIFT_ALL_C, (player) => ({
  PlayerId: acceptGifts(player, [...circleOf(player).givers.keys()]),
}));

// The action points for friends' bosses grow from the first login on.
onEnter(({ info, json }) => {
  json.friendSys ??= { actionPowerTime: info.genTime, searchTreasureTime: 0 };
}, Moment.server);
