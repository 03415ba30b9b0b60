/*
 * Lays out the friends' window, with four tabs that share one frame: friends, search, applications
 * and blocked players. The `type` controller holds the open tab and `show` lists the parts that
 * belong to it, so lists and buttons of different tabs may overlap in the same place. A second
 * controller, `delFriend`, switches the friends' tab between normal use and choosing whom to
 * delete. The boxes are derived from the height of the window, with the tabs at the bottom, the
 * action buttons above them and the lists in between.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  component,
  image,
  input,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, EmptyPage } from "../common/frames.ts";

const middle = { valign: "middle" } as const;

/** Shown when the list is empty. The button is blue, because it is not the main action of the page. */
export const Nobody = labelComponent({
  size: [560, 400],
  controllers: { way: ["shown", "none"] },
  children: { ...EmptyPage.children, btnGoto: button("common/BlueButton", [160, 308, 240, 72]) },
  show: { btnGoto: { way: ["shown"] } },
});

const [width, height] = [600, 960];
/**
 * Four tabs of 132 and three gaps of 6 make exactly 546. They start at 960 − 98 = 862.
 */
const tabs = row([27, height - 98, 546, 58], [132, 132, 132, 132], 6);
/**
 * Ties the button to a page of the `type` controller, so `name` must be one of the pages declared
 * there.
 */
const tab = (index: number, title: string, name: string) =>
  button("common/TabButton", tabs[index]!, { title, tab: ["type", name] });

const top = 172;
/**
 * Top of the action buttons, 960 − 192 = 768. They end at 840, above the tabs.
 */
const foot = height - 192;
/**
 * Halves for a pair of buttons, (544 − 24) / 2 = 260 wide. Several tabs use the same two boxes, so
 * `show` must keep their buttons apart.
 */
const actions = row([28, foot, 544, 72], ["*", "*"], 24);
/**
 * A single button, centred in the window: 150 + 300 / 2 = 300.
 */
const whole: Box = [150, foot, 300, 72];
/**
 * The margins and the gap leave room for the frame of a chosen friend, which reaches 6 beyond its
 * row. Smaller values would cut it off or let it touch the next row.
 */
const rows = { gap: [0, 7], margin: [8, 7, 8, 7], free: "common/freeCell", select: "none" } as const;
/**
 * Takes the top and bottom edge and returns a box. By default a list ends 8 above the buttons, so
 * the friends span 172 to 760. The search tab starts 76 lower to make room for the input, and the
 * blocked players, who have no buttons below, reach down to 854.
 */
const listBox = (from: number, to = foot - 8): Box => [20, from, 560, to - from];

/**
 * An entry in `show` with two controllers needs both to match: the delete button appears for
 * `friends` with `plain`, and cancel and confirm replace the gift button with `choice`. `nullImg`
 * starts hidden and has no entry, so no controller reveals it.
 */
export const NewFriendView = component({
  size: [width, height],
  controllers: { type: ["friends", "find", "applications", "blocked"], delFriend: ["plain", "choice"] },
  children: {
    frame: dialogFrame([width, height], "好友"),
    band: image("FriendView/band", [28, 92, 544, 72]),
    loveIcon: loader([40, 104, 48, 48]),
    heartCountText: text([96, 92, 160, 70], { size: "button", bold: true, ...middle }),
    friendCount: text([256, 92, 160, 70], {
      text: "好友 {count=0}/{max=0}",
      variables: true,
      size: "name",
      align: "center",
      ...middle,
    }),
    delBtn: button("common/SteelButton", [432, 98, 128, 60], {
      title: "删除",
      inside: { title: { size: "heading" } },
    }),
    blackHint: text([48, 92, 500, 70], {
      text: "他们不能申请成为好友，说的话你也听不见",
      size: "label",
      ...middle,
    }),

    friendList: list(listBox(top), { item: "FriendView/FriendItem", ...rows }),
    findFriendList: list(listBox(top + 76), { item: "FriendView/FindFriendItem", ...rows }),
    addFriendList: list(listBox(top), { item: "FriendView/AddFriendItem", ...rows }),
    blackList: list(listBox(top, height - 106), { item: "FriendView/BlackFriendItem", ...rows }),
    nullImg: part<typeof Nobody>("FriendView/Nobody", [20, 270, 560, 400], {
      icon: "FriendView/nobody",
      visible: false,
    }),

    inputPlate: image("common/hollow", [28, top + 4, 400, 64]),
    textInput: input([46, top + 4, 366, 62], {
      size: "name",
      hint: "输入玩家名字",
      maxLength: 12,
      ...middle,
    }),
    searchBtn: button("common/BlueButton", [440, top + 4, 132, 66], {
      title: "搜索",
      inside: { title: { size: "heading" } },
    }),

    reciveBtn: button("common/GoldButton", whole, { title: "一键收赠" }),
    delCancelBtn: button("common/BlueButton", actions[0]!, { title: "取消" }),
    delConfirmBtn: button("common/RedButton", actions[1]!, { title: "删除" }),
    changeBtn: button("common/BlueButton", actions[0]!),
    applyBtn: button("common/GoldButton", actions[1]!, { title: "全部申请" }),
    allRefuseBtn: button("common/BlueButton", actions[0]!, { title: "全部拒绝" }),
    allAgreeBtn: button("common/GoldButton", actions[1]!, { title: "全部同意" }),

    line: image("common/barSteel", [24, height - 42, 552, 6]),
    friendBtn: tab(0, "好友", "friends"),
    findFriendBtn: tab(1, "找好友", "find"),
    addFriendBtn: tab(2, "申请", "applications"),
    blackListBtn: tab(3, "黑名单", "blocked"),
  },
  show: {
    loveIcon: { type: ["friends", "find", "applications"] },
    heartCountText: { type: ["friends", "find", "applications"] },
    friendCount: { type: ["friends", "find", "applications"] },
    delBtn: { type: ["friends"], delFriend: ["plain"] },
    blackHint: { type: ["blocked"] },
    friendList: { type: ["friends"] },
    findFriendList: { type: ["find"] },
    addFriendList: { type: ["applications"] },
    blackList: { type: ["blocked"] },
    inputPlate: { type: ["find"] },
    textInput: { type: ["find"] },
    searchBtn: { type: ["find"] },
    reciveBtn: { type: ["friends"], delFriend: ["plain"] },
    delCancelBtn: { type: ["friends"], delFriend: ["choice"] },
    delConfirmBtn: { type: ["friends"], delFriend: ["choice"] },
    changeBtn: { type: ["find"] },
    applyBtn: { type: ["find"] },
    allRefuseBtn: { type: ["applications"] },
    allAgreeBtn: { type: ["applications"] },
  },
});
