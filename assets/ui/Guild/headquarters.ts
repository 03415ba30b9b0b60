/*
 * Builds the headquarters pages: home, settings, the log and the list of other guilds, together
 * with the rows that the member and log lists repeat. The pages share one size, and their lists
 * and bottom buttons are computed from it, so a change of height moves them together. `members`,
 * `foot`, `edit` and `nothing` produce the pieces that occur more than once. Lists and parts find
 * their components by path strings, which must stay equal to the exported names.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  image,
  input,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import type { GuildCard } from "./guilds.ts";
import { strong } from "../common/looks.ts";

/** The pages of the headquarters except for the one about the player's activity. */

const quiet = "#9fb4d6";
/**
 * The rows take their width from here as well, so they fill the lists exactly. `ManagePage` and
 * `HomePage` both rely on `height` for the place of the list's end and of the buttons below it.
 */
const [width, height] = [604, 874];
/**
 * Spread into the bottom buttons so that they keep to the lower edge together when the page is
 * given another height.
 */
const low = { stick: "bottom" } as const;
/**
 * Shared by the notice on the home page and the one in the settings, so the same text looks alike
 * in both.
 */
const notice = { size: "label", color: "#cfe0ff", lineSpacing: 4, valign: "middle" } as const;

// Members

export const GuildMemberItemRender = component({
  size: [width, 108],
  controllers: { state: ["plain", "managed"] },
  children: {
    card: image("common/card", [0, 0, width, 108]),
    face: part<typeof FacePanel>("common/FacePanel", [14, 10, 92, 92], { scale: 0.9 }),
    role_name: text([118, 12, 200, 40], { ...strong, size: "heading", fit: "shrink" }),
    time: text([118, 56, 180, 32], { size: "label", color: quiet, valign: "middle" }),
    post: text([322, 12, 100, 40], { ...strong, size: "name", color: "#8fc2ff" }),
    contributeTxt: text([322, 56, 50, 32], { text: "贡献", size: "label", color: quiet, valign: "middle" }),
    contribute: text([372, 56, 110, 32], { ...strong, size: "label" }),
    btnManage: button("common/BlueButton", [476, 20, 114, 64], {
      title: "管理",
      inside: { title: { size: "heading" } },
    }),
  },
  show: { btnManage: { state: ["managed"] } },
});

/**
 * The list starts at `top` and ends 84 above the page's lower edge. `members(226)` is 874 - 226 -
 * 84 = 564 high and `members(248)` is 542 high; both end at 790, which is 8 above the buttons from
 * `foot`.
 */
const members = (top: number) =>
  list([0, top, width, height - top - 84], {
    item: "Guild/GuildMemberItemRender",
    free: "common/freeCell",
    gap: [0, 6],
    select: "none",
    stick: "height",
  });

/**
 * Gives one box for each entry of `widths`, from left to right. The strip reaches from 874 - 76 =
 * 798 to 870.
 */
const foot = (widths: readonly (number | "*")[]) => row([0, height - 76, width, 72], widths, 14);

/**
 * The names follow the order of the widths: the fixed 60 belongs to the help button, which is 60
 * wide.
 */
const [recruitBox, leaveBox, helpBox] = foot(["*", "*", 60]);

/**
 * The help button is 62 high in a strip of 72, so it moves down by 5 to stand in the middle. The
 * `!` is needed because the type of a destructured box allows undefined; three widths went into
 * `foot`, so three boxes are expected.
 */
export const HomePage = component({
  size: [width, height],
  passive: true,
  children: {
    guild: part<typeof GuildCard>("Guild/GuildCard", [0, 0, width, 128]),
    noticePlate: image("common/hollow", [0, 134, width, 84]),
    guild_text: text([22, 138, width - 44, 76], notice),
    guild_memberList: members(226),
    btnRecruit: button("common/BlueButton", recruitBox!, { title: "招募成员", ...low }),
    btnOutGuild: button("common/SteelButton", leaveBox!, { title: "退出军团", ...low }),
    btnHelp: button("common/HelpButton", [helpBox![0], helpBox![1] + 5, 60, 62], low),
  },
});

// Settings

export const EditButton = buttonComponent({
  size: [60, 62],
  children: {
    plate: image("common/roundBlue", [0, 0, 60, 62]),
    sign: image("Guild/edit", [15, 14, 30, 30]),
  },
});
/**
 * The size repeats that of `EditButton`, so callers give only the position.
 */
const edit = (x: number, y: number) => button("Guild/EditButton", [x, y, 60, 62]);

const [applicationsBox, dissolveBox] = foot(["*", "*"]);

/**
 * Each edit button stands beside what it changes: the one at 92, 78 overlaps the lower right
 * corner of the guild's icon, and the other two are centred on the name and the notice to within
 * one unit. The level's input lies 6 inside its plate at the left and right, and three characters
 * limit it to 999.
 */
export const ManagePage = component({
  size: [width, height],
  passive: true,
  children: {
    card: image("common/card", [0, 0, width, 240]),
    iconTypeLoader_mge: loader([18, 14, 110, 110]),
    btnflag: edit(92, 78),
    guild_name_mge: text([176, 16, 340, 56], { ...strong, size: "button", fit: "shrink" }),
    btnSetName: edit(528, 12),
    guild_text_mge: text([176, 76, 340, 76], notice),
    btnSetNotice: edit(528, 82),
    btnAutoJoin: button("common/CheckButton", [22, 168, 290, 50], { title: "自动接受申请" }),
    levelTxt: text([322, 168, 130, 50], {
      text: "加入所需等级",
      size: "label",
      align: "right",
      valign: "middle",
    }),
    levelPlate: image("common/hollow", [464, 163, 122, 60]),
    guild_level: input([470, 163, 110, 58], {
      ...strong,
      size: "button",
      color: "#ffd36a",
      align: "center",
      numeric: true,
      maxLength: 3,
    }),
    guild_memberList_mge: members(248),
    btnApplyList: button("common/BlueButton", applicationsBox!, { title: "入团申请", ...low }),
    btnDissolve: button("common/SteelButton", dissolveBox!, { title: "解散军团", ...low }),
  },
});

// The log, and the other guilds

export const GuildLogItemRender = component({
  size: [width, 60],
  passive: true,
  children: {
    plate: image("common/paper", [0, 0, width, 60], { stick: "height" }),
    logContent: text([20, 15, 384, 30], {
      rich: true,
      size: "label",
      color: "#4a3818",
      lineSpacing: 6,
      fit: "height",
    }),
    dayTime: text([410, 16, 176, 30], { size: "note", color: "#8a7148", align: "right" }),
  },
});

/**
 * Starts hidden, and no controller of these pages shows it, so it stays hidden until `visible` is
 * set on it. The box is centred: 22 remain on either side of its 560.
 */
const nothing = (title: string, icon: string) =>
  part<typeof EmptyPage>("common/EmptyPage", [22, 200, 560, 400], {
    icon,
    title,
    visible: false,
    on: { way: "none" },
    stick: "middle",
  });
/**
 * For a page whose list has neither a header nor buttons below it.
 */
const whole: Box = [0, 0, width, height];

/**
 * Log rows can differ in height: the text of `GuildLogItemRender` fits its height to the words,
 * and its plate sticks to the height of the row.
 */
export const LogPage = component({
  size: [width, height],
  passive: true,
  children: {
    logList: list(whole, { item: "Guild/GuildLogItemRender", gap: [0, 6], select: "none", stick: "height" }),
    imgNullTip: nothing("军团里还没有发生什么事", "Guild/noLog"),
  },
});

/**
 * The checkbox ends at 50 and the list starts at 58. With no buttons below, the list takes the
 * remaining 874 - 58 = 816 down to the page's edge.
 */
export const GuildsPage = component({
  size: [width, height],
  passive: true,
  children: {
    btnLook: button("common/CheckButton", [10, 0, 300, 50], { title: "只看有空位的军团" }),
    guildList: list([0, 58, width, height - 58], {
      item: "Guild/GuildListItemRender2",
      gap: [0, 6],
      select: "none",
      stick: "height",
    }),
    imgNullTip: nothing("没有这样的军团", "Guild/noGuild"),
  },
});
