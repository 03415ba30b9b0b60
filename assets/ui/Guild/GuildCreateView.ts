/*
 * Lays out one dialog with two tabs, whose children lie in the same area and take turns. The tab
 * controller decides which set is seen: the tab buttons at the foot each name one of its pages,
 * and the show table ties each child to a page. A child added to one tab needs an entry in that
 * table, or it stays visible on both. The frame, the bar and the tab buttons have no entry because
 * they belong to both.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, input, list, loader, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

const [width, height] = [600, 960];
/**
 * The top of the steel bar, 960 - 42 = 918. The tabs and the guild list are measured from it, so
 * they move with it when the height changes: the list is 918 - 66 - 138 = 714 high and ends at
 * 852, which leaves 10 above the tabs.
 */
const line = height - 42;
/**
 * Two equal shares of 300 with a gap of 6 give tabs 147 wide. They start at 862 and end at 920, so
 * they reach 2 into the bar, which is drawn before them.
 */
const [listTab, foundingTab] = row([27, line - 56, 300, 58], ["*", "*"], 6);
/**
 * Makes the heading above an input plate. Each plate starts 38 below its caption, as with 290 and
 * 328, or 416 and 454. The own size and colour come after the spread of strong, so they win over
 * any that it holds.
 */
const caption = (y: number, title: string) =>
  text([36, y, 300, 34], { ...strong, text: title, size: "name", color: "#b9cbe8" });

/** For players without a guild: a list of guilds that they can apply to, and a form to found one. */
export const GuildCreateView = component({
  size: [width, height],
  controllers: { tab: ["list", "founding"] },
  children: {
    frame: dialogFrame([width, height], "军团"),

    btnLook: button("common/CheckButton", [36, 88, 300, 50], { title: "只看有空位的军团" }),
    guildList: list([20, 138, 560, line - 66 - 138], {
      item: "Guild/GuildListItemRender",
      gap: [0, 6],
      margin: [8, 8, 8, 8],
      select: "none",
    }),
    imgNullTip: part<typeof EmptyPage>("common/EmptyPage", [20, 260, 560, 400], {
      icon: "Guild/noGuild",
      title: "暂时没有可以加入的军团",
      visible: false,
      on: { way: "none" },
    }),

    flagCard: image("common/card", [28, 92, 544, 176]),
    iconTypeLoader: loader([52, 106, 144, 144]),
    flagTxt: text([224, 116, 320, 40], { ...strong, text: "军团的旗帜", size: "heading" }),
    btnSelect: button("common/BlueButton", [222, 172, 190, 66], {
      title: "更换旗帜",
      inside: { title: { size: "heading" } },
    }),
    nameTitle: caption(290, "军团名字"),
    namePlate: image("common/hollow", [28, 328, 544, 66]),
    inputGuildName: input([46, 328, 508, 64], { ...strong, size: "button", hint: "给军团起个响亮的名字" }),
    noticeTitle: caption(416, "军团公告"),
    noticePlate: image("common/hollow", [28, 454, 544, 128]),
    labelNotice: text([46, 464, 508, 108], {
      size: "label",
      color: "#cfe0ff",
      lineSpacing: 6,
      fit: "height",
    }),
    btnAutoAppl: button("common/CheckButton", [36, 600, 400, 50], {
      title: "有人申请时自动接受",
      selected: true,
    }),
    btnCreate: button("common/PaidDeedButton", [160, 742, 280, 76], { inside: { name: { text: "创建" } } }),

    line: image("common/barSteel", [24, line, width - 48, 6]),
    listTab: button("common/TabButton", listTab!, { title: "军团列表", tab: ["tab", "list"] }),
    foundingTab: button("common/TabButton", foundingTab!, { title: "创建军团", tab: ["tab", "founding"] }),
  },
  show: {
    btnLook: { tab: ["list"] },
    guildList: { tab: ["list"] },
    imgNullTip: { tab: ["list"] },
    flagCard: { tab: ["founding"] },
    iconTypeLoader: { tab: ["founding"] },
    flagTxt: { tab: ["founding"] },
    btnSelect: { tab: ["founding"] },
    nameTitle: { tab: ["founding"] },
    namePlate: { tab: ["founding"] },
    inputGuildName: { tab: ["founding"] },
    noticeTitle: { tab: ["founding"] },
    noticePlate: { tab: ["founding"] },
    labelNotice: { tab: ["founding"] },
    btnAutoAppl: { tab: ["founding"] },
    btnCreate: { tab: ["founding"] },
  },
});
