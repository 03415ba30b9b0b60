/** The page for measuring a long chat and a short one. */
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
/** Pixels per frame, frames per run, and the number of runs. */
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

/**
 * A line by one of a few speakers with heads, frames, titles and bubbles. Every line has its own words; some lines
 * show a hero and an item.
 */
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

/** How many milliseconds of script a frame takes while the chat scrolls. */
async function scrolling(count: number): Promise<number> {
  const lines = new List().setUp({ select: "none" });
  lines.setSize(584, 800);
  lines.itemRenderer = ChatBaseItem;
  lines.itemProvider = (index) => `ChatView/${index % 7 ? "OtherChatItem" : "MyChatItem"}`;
  lines.data = Array.from({ length: count }, (_, index) => line(index));
  stage.addChild(lines);
  const pane = lines.scrollPane!;
  let way = 0;
  // Scrolls up from the latest line, like a reader, and back down after reaching the first one.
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

const rounds = 5;

/** Measures 300 lines and 20 lines, alternately, so that other load affects both equally. */
async function talk(): Promise<[ours: number, theirs: number]> {
  // The first run also includes the preparation that both need, so it does not count.
  await scrolling(20);
  let [long, short] = [Infinity, Infinity];
  for (let round = 0; round < rounds; round++) {
    long = Math.min(long, await scrolling(300));
    short = Math.min(short, await scrolling(20));
  }
  return [long, short];
}

Object.assign(window, { bench: { talk }, ready: open() });
