/*
 * Builds the window about the player, with pages for his profile, gift codes, settings and notices
 * in one shared box. The page controller of UserInfoMainView decides which of them is shown. The
 * tab strip and that controller agree by position and not by name, so both must keep the same
 * order. Parts that repeat, such as the facts of the profile and the two volume rows, come from
 * small functions that return layout pieces. Texts with names in braces are templates, and those
 * names are the keys under which their values are set.
 */
import type { FacePanel, TitleBadge } from "#assets/ui/common/heads.ts";
import { tabbedDialog, tabStrip } from "#assets/ui/common/tabs.ts";
import type { GoldBar, Slider } from "#assets/ui/common/values.ts";
import { column } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  input,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { redDot } from "../common/dots.ts";

const quiet = "#9fb4d6";
/**
 * "as const" keeps the literal type, which would otherwise widen to string on spreading.
 */
const middle = { valign: "middle" } as const;

// The player

/** The title that the player wears. A tap leads to his other titles. */
export const TitleButton = buttonComponent({
  size: [236, 68],
  controllers: { worn: ["no", "yes"], lock: ["open", "locked"] },
  children: {
    plate: image("common/hollow", [0, 0, 236, 68]),
    none: text([20, 0, 170, 66], { text: "佩戴称号", size: "label", color: quiet, ...middle }),
    badge: part<typeof TitleBadge>("common/TitleBadge", [8, 2, 188, 64]),
    more: image("common/next", [200, 20, 28, 28]),
    lockSign: image("common/lock", [200, 20, 28, 28]),
    imgRed: redDot(236),
  },
  show: {
    none: { worn: ["no"] },
    badge: { worn: ["yes"] },
    more: { lock: ["open"] },
    lockSign: { lock: ["locked"] },
  },
});

/** The free VIP level. Light runs around its plate. */
export const FreeVipButton = buttonComponent({
  size: [90, 68],
  controllers: { lock: ["open", "locked"] },
  children: {
    plate: image("UserInfo/vipPlate", [4, 17, 82, 36]),
    name: text([14, 17, 40, 32], { text: "★", size: "label", bold: true, color: "#3a1c00", ...middle }),
    title: text([50, 17, 32, 32], {
      size: "label",
      bold: true,
      color: "#3a1c00",
      align: "center",
      ...middle,
    }),
    glow: holder([0, 16, 0, 0], { touchable: false }),
    lockSign: image("common/lock", [66, 36, 26, 26]),
    imgRed: image("common/redDot", [70, 2, 26, 28], { visible: false }),
  },
  show: { glow: { lock: ["open"] }, lockSign: { lock: ["locked"] } },
  pages: { lock: { locked: { plate: { color: "#8e9ab8" } } } },
});

/**
 * The profile's resource list is cut to this size: 2 * 262 + 20 = 544 across and 3 * 50 + 2 * 10 =
 * 170 down. That makes room for six items, and since the list does not scroll, a seventh would
 * find no place.
 */
export const UserResourceItem = labelComponent({
  size: [262, 50],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 262, 50]),
    icon: loader([10, 5, 40, 40]),
    title: text([60, 0, 194, 49], { size: "label", ...middle }),
  },
});

/**
 * Each fact is 30 high and the profile places them at y 162, 192 and 222, so they touch without
 * overlapping. The label holds both the fixed words and the braces, so changing a name in braces
 * also changes the key for its value.
 */
const fact = (y: number, label: string) =>
  text([198, y, 236, 30], { text: label, variables: true, size: "label", color: quiet, ...middle });

/**
 * The columns clear each other by a few pixels. The title button ends at 196 + 236 = 432 and the
 * facts at 198 + 236 = 434, just before the VIP and copy buttons at x 440. Widening either would
 * run it under its neighbour.
 */
export const ProfilePage = component({
  size: [544, 520],
  passive: true,
  children: {
    card: image("common/card", [0, 0, 544, 324]),
    head: part<typeof FacePanel>("common/FacePanel", [34, 34, 92, 92], { scale: 1.3 }),
    changeFaceBtn: button("common/BlueButton", [16, 184, 156, 64], {
      title: "更换形象",
      inside: { title: { size: "name" } },
    }),
    nameTxt: text([198, 12, 262, 60], { size: "button", bold: true, ...middle }),
    modifyNameBtn: button("UserInfo/EditButton", [470, 12, 60, 62]),
    titleBtn: part<typeof TitleButton>("UserInfo/TitleButton", [196, 82, 236, 68]),
    btnVip: part<typeof FreeVipButton>("UserInfo/FreeVipButton", [440, 82, 90, 68]),
    idTxt: fact(162, "编号：{id}"),
    guildTxt: fact(192, "军团：{name}"),
    honourTxt: fact(222, "荣耀等级：{level}"),
    copyIdBtn: button("common/BlueButton", [440, 162, 90, 62], {
      title: "复制",
      inside: { title: { size: "name" } },
    }),
    levelTxt: text([20, 266, 96, 36], { size: "heading", bold: true, color: "#ffd36a", ...middle }),
    expBar: part<typeof GoldBar>("common/GoldBar", [118, 272, 408, 26]),
    resourceList: list([0, 340, 544, 170], {
      item: "UserInfo/UserResourceItem",
      flow: "grid",
      columns: 2,
      gap: [20, 10],
      scroll: "none",
      select: "none",
    }),
  },
});

// Settings

const [musicBox, soundBox] = column([0, 0, 544, 208], ["*", "*"], 12);

/**
 * Returns loose pieces and not a component, so the settings page can list them as children under
 * its own names. Positions count from the corner of the box, which lets one function serve both
 * rows. The sign has its middle at y + 22 + 24 = y + 46, as has the label with its height of 92.
 * The sign argument is completed to a picture path under "UserInfo/", so it must be a key of that
 * folder's pictures.
 */
const volume = ([x, y, width, height]: Box, sign: string, label: string) => ({
  plate: image("common/card", [x, y, width, height]),
  sign: image(`UserInfo/${sign}`, [x + 22, y + 22, 48, 48]),
  label: text([x + 86, y, 90, 92], { text: label, size: "heading", bold: true, ...middle }),
});
/**
 * The stars of column share 208 - 12, so this box is [0, 0, 544, 98].
 */
const music = volume(musicBox, "music", "音乐");
/**
 * This box starts at 98 + 12 = 110, which puts the sign at y 132.
 */
const sound = volume(soundBox, "sound", "音效");
/**
 * Needs only the corner of the box. The label ends at x + 176, so 190 leaves a gap of 14, and 190
 * + 320 = 510 stays inside the card.
 */
const slider = ([x, y]: Box) => part<typeof Slider>("common/Slider", [x + 190, y + 24, 320, 46]);
/**
 * Spans the whole page and is centred, so the line stays in the middle however long its values
 * are.
 */
const version = (y: number, label: string) =>
  text([0, y, 544, 28], { text: label, variables: true, size: "note", color: "#7f93b5", align: "center" });

/**
 * musicEffectSlider belongs to the sound row, as its box shows, and musicSlider to the music row.
 * loginOutBtn carries the title for switching servers.
 */
export const SettingsPage = component({
  size: [544, 520],
  passive: true,
  children: {
    musicPlate: music.plate,
    musicSign: music.sign,
    musicLabel: music.label,
    musicSlider: slider(musicBox),
    soundPlate: sound.plate,
    soundSign: sound.sign,
    soundLabel: sound.label,
    musicEffectSlider: slider(soundBox),
    loginOutBtn: button("common/BlueButton", [162, 262, 220, 72], { title: "切换服务器" }),
    lblVersion: version(444, "版本 {value}"),
    lblVersion2: version(474, "程序 {code}　资源 {res}"),
  },
});

// Gift codes

export const GiftCodePage = component({
  size: [544, 520],
  passive: true,
  children: {
    gift: image("UserInfo/gift", [182, 30, 180, 180]),
    hint: text([0, 222, 544, 34], {
      text: "输入礼包码，奖励马上到手",
      size: "name",
      color: quiet,
      align: "center",
    }),
    plate: image("common/hollow", [42, 276, 460, 66]),
    exchangeText: input([62, 276, 420, 64], {
      size: "button",
      hint: "点这里输入",
      maxLength: 32,
      align: "center",
      valign: "middle",
    }),
    goExchangeBtn: button("common/GoldButton", [162, 372, 220, 72], { title: "兑换" }),
  },
});

// Notices

const notice = (title: string, body: string) => ({ title: { text: title }, body: { text: body } });

/** One of the four notices. A tap on its heading unfolds its text. */
export const UserNoticeItem = component({
  size: [544, 60],
  passive: true,
  clipped: true,
  controllers: { expanded: ["no", "yes"], entry: ["health", "account", "manners", "fairness"] },
  children: {
    paper: image("common/hollow", [0, 0, 544, 250]),
    body: text([22, 70, 500, 170], { size: "label", color: "#b9cbe8", lineSpacing: 8, fit: "height" }),
    bgBtn: button("UserInfo/NoticeHead", [0, 0, 544, 60]),
    title: text([22, 0, 440, 56], { size: "name", bold: true, ...middle }),
    fold: image("common/down", [496, 14, 30, 30], { pivot: [0.5, 0.5] }),
  },
  show: { paper: { expanded: ["yes"] }, body: { expanded: ["yes"] } },
  pages: {
    expanded: { yes: { fold: { rotation: 180 }, title: { color: "#ffd36a" } } },
    entry: {
      health: notice(
        "健康游戏",
        "抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。",
      ),
      account: notice(
        "账号安全",
        "账号的钥匙只有一把，请收好。\n工作人员不会向您索要密码或验证码。\n请勿买卖、出借账号，由此丢失的物品无法找回。",
      ),
      manners: notice(
        "文明交流",
        "城里住着形形色色的人，说话请留三分暖意。\n辱骂、广告和虚假消息会被禁言，情节严重的将被请出城。",
      ),
      fairness: notice(
        "公平竞技",
        "外挂、脚本和恶意利用漏洞都会让荣耀失色。\n一经查实，扣除所得并封停账号。\n发现漏洞请告诉我们，英雄之城谢谢您。",
      ),
    },
  },
});

/**
 * The heading inside UserNoticeItem. That item is clipped at its own height of 60 while its paper
 * is 250 high, so unfolding takes a greater height as well as the expanded page.
 */
export const NoticeHead = buttonComponent({
  size: [544, 60],
  button: { press: "none" },
  children: { plate: image("common/card", [0, 0, 544, 62]) },
});

// The window

const [width, height] = [600, 736];
/**
 * The three page components have exactly this 544 by 520 size, and the notices have its width.
 */
const pageBox: Box = [28, 100, 544, 520];

/**
 * The two empty names stand for the pages "feedback" and "account", which the game does not have. They keep the
 * numbers of the other pages.
 */
export const UserInfoTabs = tabStrip(["资料", "礼包码", "设置", "", "", "须知"], {
  width: 546,
  tabWidth: 132,
});
/**
 * The 6 matches the number of names in UserInfoTabs, with the two empty ones included.
 */
export const UserInfoFrame = tabbedDialog("UserInfo/UserInfoTabs", 6);

/**
 * The pages "feedback" and "account" have neither a child nor an entry in show, so they display
 * nothing below the frame. Without them "notices" would move from index 5 to 3 and no longer match
 * its tab.
 */
export const UserInfoMainView = component({
  size: [width, height],
  controllers: { page: ["profile", "code", "settings", "feedback", "account", "notices"] },
  children: {
    frame: part("UserInfo/UserInfoFrame", [0, 0, width, height], {
      inside: { title: { text: "指挥官信息" } },
    }),
    profile: part<typeof ProfilePage>("UserInfo/ProfilePage", pageBox),
    code: part<typeof GiftCodePage>("UserInfo/GiftCodePage", pageBox),
    settings: part<typeof SettingsPage>("UserInfo/SettingsPage", pageBox),
    noticeList: list(pageBox, { item: "UserInfo/UserNoticeItem", gap: [0, 10], select: "none" }),
  },
  show: {
    profile: { page: ["profile"] },
    code: { page: ["code"] },
    settings: { page: ["settings"] },
    noticeList: { page: ["notices"] },
  },
});
