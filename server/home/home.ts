import { ChatChannelType, longestLine } from "#declarations/social.ts";
import type { HPChatMsg } from "#schema/Chat_proto.ts";
import { Chat_proto, HP_proto } from "#schema/schema.ts";
import { obey } from "./commands.ts";
import { answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { everybody } from "#server/core/everybody.ts";
import { now } from "#server/core/time.ts";

// Chat

const { cross, province, recruit, union, world } = ChatChannelType;

/** How much of the talk of each channel the server remembers. */
const most = 100;
/** By channel, and that of guilds by guild. */
const talks = new Map<string, HPChatMsg[]>();

function talkOf(channel: number, guild = 0): HPChatMsg[] {
  const key = channel === union ? `${channel}_${guild}` : String(channel);
  const talk = talks.get(key) ?? [];
  talks.set(key, talk);
  return talk;
}

answer(HP_proto.code.GET_CHAT_MSG_C, ({ info }) => ({
  m_vecWorld: talkOf(world),
  m_vecRecruit: talkOf(recruit),
  m_vecUnion: info.guildID ? talkOf(union, info.guildID) : [],
  m_vecCross: talkOf(cross),
  m_vecSite: talkOf(province),
  type: 0,
}));

/** Tells everybody who is there, or who is there of a guild. */
function say(message: HPChatMsg, guild = 0): void {
  const talk = talkOf(message.m_nChannle, guild);
  talk.push(message);
  if (talk.length > most) talk.shift();
  for (const player of everybody()) {
    if (message.m_nChannle === union && player.info.guildID !== guild) continue;
    player.push(HP_proto.code.PUSH_CHAT_S, { ChatMsg: message });
  }
}

function messageOf(name: string, text: string, more: Partial<HPChatMsg> = {}): HPChatMsg {
  return {
    ...Chat_proto.HPChatMsg(),
    m_nChannle: world,
    m_strNickname: name,
    m_strMsg: text,
    m_dtTime: now(),
    ...more,
  };
}

const mostShares = 3;
/** Room for the whole record of a hero, which is the longest that players share. */
const longestShare = 4000;

const isShort = ({ m_strMsg, m_sShareData }: Pick<HPChatMsg, "m_strMsg" | "m_sShareData">) =>
  m_strMsg.length <= longestLine &&
  m_sShareData.length <= mostShares &&
  m_sShareData.every((share) => JSON.stringify(share).length <= longestShare);

/** The system speaks where its words may be marked up: there nobody else does. */
const maySpeak = ({ info }: Player, channel: number) =>
  [world, recruit, cross, province].includes(channel) || (channel === union && info.guildID > 0);

answer(HP_proto.code.SEND_CHAT_C, (player, { m_strMsg, m_nChannle, m_nType, m_sShareData }) => {
  if (!isShort({ m_strMsg, m_sShareData }) || !maySpeak(player, m_nChannle)) refuse(ReturnCode.failed);
  const { name, PlayerId: m_nPlayerID, head: m_nHead, level: m_nLevel, VipLevel: m_nVip } = player.info;
  const speaker = { m_nPlayerID, m_nHead, m_nLevel, m_nVip };
  const ChatMsg = messageOf(name, m_strMsg, { ...speaker, m_nChannle, m_nType, m_sShareData });
  if (!obey(player, m_strMsg)) say(ChatMsg, player.info.guildID);
  return { ChatMsg };
});

// Others in the city

const names = ["夜航星", "铁壁老张", "小满", "风起洛阳", "阿布", "北极兔"];
const words = [
  "今晚军团战集合！",
  "求一位会喊加油的队友",
  "刚抽到橙色英雄，手都在抖",
  "新人报到，请多关照",
  "探索奖励记得领，满了就白跑了",
  "竞技场那位，请轻一点",
  "有人一起打世界首领吗",
  "城里的夜景真好看",
];
const oneOf = <Entry>(list: readonly Entry[]) => list[Math.floor(Math.random() * list.length)]!;

const sayAnything = () => say(messageOf(oneOf(names), oneOf(words)));
sayAnything();
// Whoever arrives finds the city awake.
onEnter(({ session }) => void (session && setTimeout(sayAnything, 4000).unref()));
setInterval(() => everybody().length && sayAnything(), 20_000).unref();
