import { open as openModules } from "#assets/tables/open.ts";
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import type { ChatShareData, HPChatMsg } from "#schema/Chat_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { onEnter } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { act, playerOf } from "#server/core/players.ts";
import { shuffled } from "#server/core/shuffled.ts";
import { later } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { inhabitants, often } from "#server/inhabitants/inhabitants.ts";
import { bagOf } from "#server/services/goods.ts";
import { onLine } from "./chat.ts";
import { circleOf } from "./friends.ts";

/** The messages of the town's people in the chat, on their own and as answers to players. */

/** "${0}" is replaced by a hero or an item of the speaker. */
const ownTalk = [
  "周一三五军团联赛，中午集合别迟到！",
  "求一位会喊加油的队友",
  "刚抽到橙色英雄，手都在抖",
  "新人报到，请多关照",
  "探索奖励记得领，满了就白跑了",
  "竞技场那位，请轻一点",
  "有人一起打世界首领吗？",
  "城里的夜景真好看",
  "十连全是蓝的，我去洗个手再来",
  "酒馆老板说今天情报特别多",
  "谁知道神秘基地三十层怎么过？",
  "先升主力，再养替补，别学我",
  "钻石副本打完了，收工",
  "我的小队又在街上迷路了",
  "征服阵营的英雄真能扛",
  "昨天差一点就进前一百了",
  "改造中心排队的人好多",
  "好友礼物都送了，记得回礼呀",
  "这城墙什么时候能修好？",
  "挂机真香，一觉醒来全是奖励",
  "有没有活跃的军团收留我？",
  "训练营的教官今天心情不错",
  "终于凑齐一套紫装！",
  "首领最后一丝血，我掉线了",
  "谁把后勤商店的碎片买光了？",
  "同阵营多上几位，差好多",
  "勋章重铸了二十次，还是原来那条",
  "今天运气好，大家快去招募",
  "北门那家包子铺开张了",
  "推图卡关的，试试换个站位",
  "先下线了，英雄们，明天见",
  "上线第一件事，先把免费的都领了",
  "我家英雄终于会放大招了",
  "别问，问就是再来一发",
  "大佬们，带带萌新吧",
  "一个人守城，风有点大",
];
const showing = [
  "看看我的新队长 ${0}",
  "${0} 终于升星了！",
  "大家觉得 ${0} 值得养吗？",
  "今天全靠 ${0}",
  "${0} 还差一点就毕业了",
  "有人也在用 ${0} 吗？",
];
const showingItems = ["${0} 攒着还是现在用？", "原来 ${0} 这么有用", "求问 ${0} 在哪里多刷一点？"];

/** The answers for different messages. The last ones fit any message. */
const answers: readonly [question: RegExp, ...replies: string[]][] = [
  [/你好|大家好|报到|新人|hello|hi/i, "欢迎欢迎！", "你好呀，多来城里转转", "新朋友！缺好友可以加我"],
  [/军团|公会/, "我们军团还有位置", "周一三五军团联赛，别忘了", "挑个活跃的军团很重要"],
  [/抽|招募|十连/, "欧气分我一点！", "我昨天也抽了，全是蓝的", "攒够十连再抽，信我"],
  [/首领|副本|塔|卡关|过不去/, "换个站位试试", "先把主力升一升", "带个治疗就稳了"],
  [/谢/, "客气啦", "都是一座城的，别见外"],
  [/晚安|睡/, "晚安，做个十连出金的梦", "明天见！"],
  [/[？?吗]/, "这个我也想知道", "问问改造中心的老板？", "应该可以，你试试看"],
  [/^/, "说得好！", "哈哈，同感", "有道理", "我也是这么想的", "加油，一起变强！"],
];
const letters: readonly string[] = [
  "在呢，刚打完一场",
  "好呀，等我领完奖励",
  "今天的礼物记得收",
  "下次一起打首领！",
];

const oneOf = <Entry>(entries: readonly Entry[]) => entries[Math.floor(Math.random() * entries.length)]!;

// Messages on their own

const { world, private: alone } = ChatChannelType;

const speak = (speaker: Player, m_strMsg: string, m_nChannle: number, shares: ChatShareData[] = [], to = 0) =>
  act(speaker, HP_proto.code.SEND_CHAT_C, {
    m_strMsg,
    m_nType: 0,
    m_nChannle,
    m_nChatObjId: to,
    m_sShareData: shares,
  });

/** The people whose level is high enough for the chat. */
const firstLevel = openModules.rows.find(({ id }) => id === 230)!.level;
const talkers = () => inhabitants().filter(({ info }) => info.level >= firstLevel);

let deck: string[] = [];

/** Chooses a text. None is repeated before all were used. */
export function sayAnything(speaker: Player): void {
  if (Math.random() < 0.2) return show(speaker);
  if (!deck.length) deck = shuffled(ownTalk);
  speak(speaker, deck.pop()!, world);
}

const shareOf = (m_nType: ChatShareType, m_nId: string, extraJson = ""): ChatShareData => ({
  m_nType,
  m_nId,
  extraJson,
  extraJson2: "",
});

function show(speaker: Player): void {
  const items = [...bagOf(speaker).keys()];
  if (items.length && Math.random() < 0.3) {
    speak(speaker, oneOf(showingItems), world, [shareOf(ChatShareType.equip, String(oneOf(items)))]);
    return;
  }
  const [best] = heroesOf(speaker).byId.values();
  if (!best) return;
  const extraJson = JSON.stringify({ heroID: best.DefId });
  speak(speaker, oneOf(showing), world, [shareOf(ChatShareType.hero, best.Id, extraJson)]);
}

often(16, () => sayAnything(oneOf(talkers())));

/** Before the first player logs in, some messages are already added. */
let isAwake = false;
onEnter(({ session }) => {
  if (isAwake || !session) return;
  isAwake = true;
  for (const speaker of shuffled(talkers()).slice(0, 6)) sayAnything(speaker);
});

// Answers

const repliesTo = (text: string) => answers.find(([question]) => question.test(text))?.slice(1) as string[];

/** The shortest time for an answer, in seconds. */
const [quickest, slowest] = [2.5, 7];
/**
 * The players to whom someone is writing an answer, in public or private. Several messages get one answer together.
 */
const underWay = new Set<string>();

function write(to: string, reply: () => void): void {
  if (underWay.has(to)) return;
  underWay.add(to);
  later(quickest + Math.random() * (slowest - quickest), () => {
    underWay.delete(to);
    reply();
  });
}

/** The players who have already got a public answer, and the chance of another one. */
const welcomed = new WeakSet<Player>();
const isTalkative = () => Math.random() < 0.85;

/**
 * Friends always answer private messages. In public, the first message of a player always gets an answer, later ones
 * often.
 */
function hear(speaker: Player, { m_nChannle, m_nChatObjID, m_strMsg }: HPChatMsg): void {
  if (!speaker.session) return;
  const { guildID, name, PlayerId } = speaker.info;
  if (m_nChannle === alone) {
    const friend = playerOf(m_nChatObjID);
    const isFriend = () => circleOf(friend).friends.has(speaker);
    if (!inhabitants().includes(friend) || !isFriend()) return;
    const reply = oneOf([...repliesTo(m_strMsg), ...letters]);
    write(`${PlayerId} ${m_nChatObjID}`, () => isFriend() && speak(friend, reply, alone, [], PlayerId));
  } else if (!welcomed.has(speaker) || isTalkative()) {
    const isOfGuild = m_nChannle === ChatChannelType.union;
    const around = talkers().filter(({ info }) => !isOfGuild || info.guildID === guildID);
    if (!around.length) return;
    welcomed.add(speaker);
    write(`${PlayerId}`, () => speak(oneOf(around), `${name}，${oneOf(repliesTo(m_strMsg))}`, m_nChannle));
  }
}
onLine(hear);

export const everythingSaid = [
  ...ownTalk,
  ...showing,
  ...showingItems,
  ...letters,
  ...answers.flatMap((entry) => entry.slice(1) as string[]),
];
