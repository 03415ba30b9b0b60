import { ChatChannelType, ChatShareType, longestLine } from "#declarations/social.ts";
import type { ChatShareData, HPChatMsg } from "#schema/Chat_proto.ts";
import { Chat_proto, HP_proto } from "#schema/schema.ts";
import { accountIn, answer, answerAnyone, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { heroesOf, heroOf } from "#server/heroes/heroes.ts";
import { obey } from "#server/home/commands.ts";
import { bagOf } from "#server/services/goods.ts";
import { did } from "#server/tasks/deeds.ts";
import { isBlank } from "#shell/util/texts.ts";
import { shareOfHero } from "#social/chat/sharedHeroes.ts";
import { circleOf, hasBlocked } from "./friends.ts";
import { recordOf } from "./otherHeroes.ts";

const { cross, province, recruit, union, world } = ChatChannelType;

/** How many messages the server keeps for each channel, and how many private ones for each player. */
const most = 100;

function keep(talk: HPChatMsg[], message: HPChatMsg): void {
  talk.push(message);
  if (talk.length > most) talk.shift();
}

/** By channel. The messages of guilds are kept by guild. */
const talks = new Map<string, HPChatMsg[]>();

function talkOf(channel: number, guild = 0): HPChatMsg[] {
  const key = channel === union ? `${channel}_${guild}` : String(channel);
  const talk = talks.get(key) ?? [];
  talks.set(key, talk);
  return talk;
}

/** The private messages that each player has written or received. */
const lettersOf = perPlayer((): { all: HPChatMsg[] } => ({ all: [] }));

inform(HP_proto.code.GET_CHAT_MSG_C, (player) => {
  const { guildID } = player.info;
  const heard = (channel: number) =>
    talkOf(channel, guildID).filter(({ m_nPlayerID }) => !hasBlocked(player, playerOf(m_nPlayerID)));
  return {
    m_vecWorld: heard(world),
    m_vecPrivate: lettersOf(player).all,
    m_vecRecruit: heard(recruit),
    m_vecUnion: guildID ? heard(union) : [],
    m_vecCross: heard(cross),
    m_vecSite: heard(province),
    type: 0,
  };
});

// What players may send

const mostShares = 3;
const longestShare = 200;
/** The longest text for a share. It is long enough for the whole record of a hero. */
const longestHero = 6000;

type Words = Pick<HPChatMsg, "m_strMsg" | "m_sShareData">;

const saysSomething = ({ m_strMsg, m_sShareData }: Words) => !isBlank(m_strMsg) || m_sShareData.length > 0;

/** A call for help in the guild war also contains its share as URL-encoded text. */
const longestCall = 600;

const isShort = ({ m_strMsg, m_sShareData }: Words) =>
  m_strMsg.length <=
    (m_sShareData.some(({ m_nType }) => m_nType === ChatShareType.guildWar) ? longestCall : longestLine) &&
  m_sShareData.length <= mostShares &&
  m_sShareData.every(
    (share) =>
      JSON.stringify(share).length <= (share.m_nType === ChatShareType.hero ? longestHero : longestShare),
  );

/** Players can share their own heroes and items, and invite others to their own guild. */
function mayShare(player: Player, { m_nType, m_nId, extraJson }: ChatShareData): boolean {
  switch (m_nType) {
    case ChatShareType.hero: {
      const hero = heroesOf(player).byId.get(m_nId);
      return hero !== undefined && numberIn(extraJson, "heroID") === hero.DefId;
    }
    case ChatShareType.equip:
      return Boolean(bagOf(player).get(Number(m_nId)));
    case ChatShareType.guildWar:
      return player.info.guildID > 0;
    case ChatShareType.guildRecuit:
      return player.info.guildID > 0 && numberIn(extraJson, "id") === player.info.guildID;
    default:
      return false;
  }
}

/** The server describes shared heroes itself, because the data from the client could be wrong. */
const truthOf = (player: Player, share: ChatShareData): ChatShareData =>
  share.m_nType === ChatShareType.hero ? shareOfHero(recordOf(player, heroOf(player, share.m_nId))) : share;

function numberIn(json: string | null, name: string): number {
  try {
    return Number(JSON.parse(json || "{}")[name]);
  } catch {
    return Number.NaN;
  }
}

/** In messages of the system, markup is allowed. So players can't send anything on its channels. */
const maySpeak = ({ info }: Player, channel: number) =>
  [world, recruit, cross, province].includes(channel) || (channel === union && info.guildID > 0);

// Sending

type Hearer = (speaker: Player, message: HPChatMsg) => void;
const hearers: Hearer[] = [];

/** Calls a function after each message. */
export function onLine(hear: Hearer): void {
  hearers.push(hear);
}

/** Makes a message with the data about its sender that others see. */
function lineOf({ info, json, jsonExt }: Player, more: Partial<HPChatMsg>): HPChatMsg {
  return {
    ...Chat_proto.HPChatMsg(),
    m_nPlayerID: info.PlayerId,
    m_strNickname: info.name,
    m_nHead: info.head,
    m_nLevel: info.level,
    m_nVip: info.VipLevel,
    m_nTitle: json.titleInfo?.current_title ?? 0,
    m_nPicframe: info.picframeID,
    m_nArmySoul: json.armySoul?.soul ?? 0,
    m_nServerID: info.serverID,
    m_nChatColour: jsonExt.chatColour ?? 0,
    chatbox: json.chatBubble?.currBubble ?? 0,
    m_dtTime: now(),
    ...more,
  };
}

/** Sends a message to all online players who can read the channel. */
function say(speaker: Player, message: HPChatMsg): void {
  const { guildID } = speaker.info;
  keep(talkOf(message.m_nChannle, guildID), message);
  for (const player of everybody()) {
    if (message.m_nChannle === union && player.info.guildID !== guildID) continue;
    if (hasBlocked(player, speaker)) continue;
    player.push(HP_proto.code.PUSH_CHAT_S, { ChatMsg: message });
  }
}

/**
 * Private messages are only delivered to friends. The sender gets the message with the answer; a push would show it
 * twice.
 */
function write(writer: Player, message: HPChatMsg): void {
  const reader = playerOf(message.m_nChatObjID);
  if (!circleOf(reader).friends.has(writer)) refuse(ReturnCode.failed);
  for (const player of [writer, reader]) keep(lettersOf(player).all, message);
  reader.push(HP_proto.code.PUSH_CHAT_S, { ChatMsg: message });
}

answerAnyone(HP_proto.code.SEND_CHAT_C, (session, asked) => {
  const player = accountIn(session);
  const { m_strMsg, m_nChannle, m_nType, m_nChatObjId } = asked;
  if (obey(player, m_strMsg)) {
    return { ChatMsg: lineOf(player, { m_strMsg, m_nChannle, m_nType, m_sShareData: [], m_nChatObjID: 0 }) };
  }
  const isPrivate = m_nChannle === ChatChannelType.private;
  const isAllowed = isPrivate || maySpeak(player, m_nChannle);
  if (
    !player.hasRole ||
    !saysSomething(asked) ||
    !isShort(asked) ||
    !isAllowed ||
    !asked.m_sShareData.every((share) => mayShare(player, share))
  )
    refuse(ReturnCode.failed);
  const m_sShareData = asked.m_sShareData.map((share) => truthOf(player, share));
  const m_nChatObjID = isPrivate ? m_nChatObjId : 0;
  const ChatMsg = lineOf(player, { m_strMsg, m_nChannle, m_nType, m_sShareData, m_nChatObjID });
  (isPrivate ? write : say)(player, ChatMsg);
  if (!isPrivate) did(player, "chats");
  for (const hear of hearers) hear(player, ChatMsg);
  return { ChatMsg };
});

answer(HP_proto.code.REMOVE_CHAT_MSG_C, (player, { objId }) => {
  const letters = lettersOf(player);
  letters.all = letters.all.filter(
    ({ m_nPlayerID, m_nChatObjID }) => m_nPlayerID !== objId && m_nChatObjID !== objId,
  );
});
