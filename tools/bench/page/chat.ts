/** The page in which a long talk is measured beside a short one. */
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import { frames } from "#engine/frames.ts";
import { resources } from "#engine/resources/resources.ts";
import { List } from "#kit/List.ts";
import { Chat_proto } from "#schema/schema.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";
import { ChatBaseItem } from "#social/chat/ChatBaseItem.ts";
import { least, measure, stage, start } from "./measuring.ts";

const [hero, item] = [10302, 20_004];
const me = 1;
/** Pixels in a frame, frames in a run, and runs. */
const [speed, length, runs] = [7, 240, 5];

async function open(): Promise<void> {
  await start();
  await resources.loadGroup("ChatView");
  addPackage("ChatView");
  services.setup();
  MyData.user = { id: me, json: {}, jsonExt: {} } as typeof MyData.user;
}

const shares = [
  { m_nType: ChatShareType.hero, m_nId: "7", extraJson: JSON.stringify({ heroID: hero }), extraJson2: "" },
  { m_nType: ChatShareType.equip, m_nId: String(item), extraJson: "", extraJson2: "" },
];

/** Of a few speakers with heads, frames, titles and bubbles. Each line has words of its own, some show a hero and an item. */
const line = (index: number): Chat_proto.HPChatMsg => ({
  ...Chat_proto.HPChatMsg(),
  m_nChannle: ChatChannelType.world,
  m_nPlayerID: me + (index % 7),
  m_strNickname: `夜航星${index % 7}`,
  m_nHead: hero,
  m_nLevel: 10 + (index % 90),
  m_nVip: index % 4,
  m_nTitle: index % 3 ? 0 : 401,
  m_nPicframe: 1 + (index % 5),
  chatbox: 100 + (index % 2),
  m_strMsg: index % 4 ? `第${index}句：今晚军团战集合，八点别迟到！` : `第${index}句：\${0}配\${1}怎么样？`,
  m_sShareData: index % 4 ? [] : shares,
});

/** What a frame of the scrolling talk takes, in milliseconds of script. */
async function scrolling(count: number): Promise<number> {
  const lines = new List().setUp({ select: "none" });
  lines.setSize(584, 800);
  lines.itemRenderer = ChatBaseItem;
  lines.itemProvider = (index) => `ChatView/${index % 7 ? "OtherChatItem" : "MyChatItem"}`;
  lines.data = Array.from({ length: count }, (_, index) => line(index));
  stage.addChild(lines);
  const pane = lines.scrollPane!;
  let way = 0;
  // Up from the latest line, as a reader goes, and back from the first one.
  const scroll = () => {
    way += speed;
    pane.scrollTo(0, Math.abs((way % (2 * pane.maxY)) - pane.maxY));
  };
  frames.tick(scroll);
  const all: number[][] = [];
  while (all.length < runs) {
    way = 0;
    all.push((await measure(length)).taken);
  }
  frames.untick(scroll);
  lines.dispose();
  const taken = least(all);
  return taken.reduce((sum, time) => sum + time, 0) / taken.length;
}

/** With 300 lines, and with 20. */
async function talk(): Promise<[ours: number, theirs: number]> {
  // The first run pays for what both share.
  await scrolling(20);
  return [await scrolling(300), await scrolling(20)];
}

Object.assign(window, { bench: { talk }, ready: open() });
