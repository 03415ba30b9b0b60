import { table } from "#declarations/tables.ts";
import type { Runtime, System } from "#engine/device.ts";
import { heroicRules } from "./heroicConfig.ts";

/** The conditions under which a module of the game opens for a player. */
export interface OpenRow {
  /** Usually a `ModuleId`. */
  id: number;
  /** Its name. */
  text: string;
  /** For daily copies: this text follows the condition while the copy is closed. */
  text1?: string;
  /** 1, or 0 to switch the module off for all players. */
  open: number;
  /** The required player level, server day and VIP level. */
  level: number;
  time: number;
  vip: number;
  /** The modules that contain this one, joined by "|". At least one of them must be open as well. */
  containerId?: string;
  /** The platforms on which the module exists. Without a list, it exists everywhere. */
  runtime?: readonly Runtime[];
  os?: readonly System[];
  os_black?: readonly System[];
  plat?: readonly number[];
  /**
   * The picture that flies to a control when the module opens, without "_png". Then the control: its window and its
   * name.
   */
  flyIcon?: string;
  flyLocation?: readonly [window: string, child: string];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    open: OpenRow;
  }
}

type Terms = Partial<OpenRow>;
type Module = [id: number, text: string, terms?: Terms];

/** When the module opens, its picture flies to the button of the bottom bar that leads to it. */
const fliesTo = (button: string) => ({ flyLocation: ["DownView", button] }) as const;
const toCity = fliesTo("btnBase");
const toHeroes = fliesTo("btnHero");
const toBattle = fliesTo("btnBattle");
const toTrials = fliesTo("btnTrial");
const toArena = fliesTo("btnPvp");
const toGuild = fliesTo("btnGuild");

const within = (...modules: number[]): Terms => ({ containerId: modules.join("|") });

/** A daily copy. `gain` is the reward that makes players look forward to it. */
const copyFor = (gain: string): Terms => ({ ...within(151), text1: `，可获得${gain}` });

/**
 * The modules by the player level that opens them. A new player begins with heroes, recruitment and the idle battle.
 * Then a new feature opens at every second or third level. Features that need many heroes or many players come last.
 */
const modules: Record<number, Module[]> = {
  1: [
    [2, "礼包码"],
    [20, "英雄"],
    [21, "英雄培养"],
    [22, "英雄碎片"],
    [30, "探索"],
    [70, "职业招募"],
    [108, "荣耀商店"],
    [200, "邮件"],
    [204, "购买钻石"],
    [712, "荣耀战令"],
    [800, "八日登陆"],
    [810, "分享"],
    [820, "剧情影片"],
    [830, "指挥官信息"],
    [840, "自选道具"],
  ],
  2: [
    [191, "每日任务"],
    [192, "成就任务"],
    [242, "功能预告"],
    // The tutorial leads to it at this level.
    [32, "快速决战"],
  ],
  3: [
    [23, "英雄图鉴"],
    [241, "剧情任务"],
  ],
  5: [
    [80, "改造中心", toCity],
    [81, "锻造装备", within(80)],
    [207, "头像框"],
  ],
  6: [
    [14, "悬赏红包"],
    [300, "充值"],
    [301, "荣耀特权"],
    [302, "福利礼包"],
    [303, "充值"],
    [304, "每日商店"],
    [311, "首充礼包"],
    [319, "英雄招募"],
    [322, "无限抽卡"],
    [323, "红包"],
    [401, "开服冲级"],
    [402, "限时掉落"],
    [403, "限时兑换"],
    [404, "积天返利"],
    [405, "超值礼包"],
    [406, "累计充值"],
    [408, "超神召唤"],
    [502, "超值月卡"],
    [503, "等级基金"],
    [504, "超值基金"],
    [505, "豪华基金"],
    [506, "每周福利"],
    [507, "每月福利"],
  ],
  7: [
    [140, "英雄管理", toCity],
    [142, "英雄解雇", within(140)],
    [143, "英雄重生", within(140)],
    [100, "商店"],
    [101, "后勤商店"],
    [103, "军需商店"],
    [105, "英雄商店"],
    [107, "招募商店"],
  ],
  8: [
    [202, "聊天"],
    [208, "聊天框"],
    [230, "聊天发言"],
  ],
  9: [[203, "好友"]],
  10: [
    [90, "竞技场", toArena],
    [91, "个人竞技场", within(90)],
    [104, "竞技商店", within(90)],
    [201, "排行榜"],
    [206, "称号"],
    [235, "私聊"],
    [240, "荣耀之星"],
    [317, "聚划算"],
    [318, "限时礼包"],
  ],
  12: [
    [170, "情报任务", toBattle],
    [205, "里程碑"],
  ],
  // This is the level that the first daily copies require
  15: [
    [150, "试炼", toTrials],
    [151, "每日副本", within(150)],
    [161, "钻石副本", copyFor("大量钻石")],
    [162, "经验副本", copyFor("英雄经验")],
    [24, "英雄皮肤"],
    [76, "半价招募", within(70)],
    [199, "最强纪录", toCity],
    [324, "超值礼包"],
    [700, "活动推荐"],
    [711, "首充礼包"],
    ...[900, 901, 902, 903].map((id): Module => [id, "主题活动"]),
    [904, "挑战首领"],
    [905, "每日礼包"],
    [906, "限时抽奖"],
    [907, "累充返利"],
    [908, "每日商店"],
    [909, "积分领奖"],
    [910, "积分豪礼"],
    [911, "限时兑换"],
  ],
  16: [
    [152, "神秘基地", { ...toTrials, ...within(150) }],
    [163, "英雄副本", copyFor("英雄碎片")],
  ],
  // Guilds accept players from this level on, as in `guildBase`.
  18: [
    [50, "军团", toGuild],
    [51, "军团总部", within(50)],
    [52, "军团捐献", within(50)],
    [102, "军团商店", within(50)],
    [234, "军团聊天", within(50)],
    [180, "超级武器", toBattle],
    [164, "超武副本", copyFor("超武材料")],
    [710, "新服限购"],
  ],
  20: [
    [53, "研究所", within(50)],
    [75, "自动解雇", within(140)],
    [120, "黑市", toCity],
    [141, "英雄晋升", within(140)],
    ...[701, 702, 703, 704, 705, 706, 707, 708].map((id): Module => [id, "荣耀特权"]),
  ],
  22: [
    [130, "阵营招募", toCity],
    [131, "阵营抽取", within(130)],
  ],
  25: [
    [153, "星球大战", { ...toTrials, ...within(150) }],
    [106, "星球商店", within(153)],
    [709, "英雄重生"],
  ],
  28: [[508, "世界首领", toCity]],
  30: [
    [26, "英雄羁绊", toHeroes],
    [55, "军团巡防", within(50)],
    [112, "高级黑市", within(120)],
    [165, "蛋白副本", copyFor("特训蛋白")],
    [329, "小秘书"],
  ],
  32: [[31, "血脉副本", toBattle]],
  35: [
    [54, "实训基地", within(50)],
    [220, "传承室", toCity],
  ],
  38: [
    [211, "王座", toCity],
    [212, "封王", within(211)],
    [213, "军魂升级", within(211)],
    [214, "军魂奖励", within(211)],
    [215, "我的军魂", within(211)],
  ],
  40: [
    [82, "勋章精炼", within(80)],
    [154, "古道远征"],
    [155, "时空幻境", { ...toTrials, ...within(150) }],
    [221, "英雄契约", within(220)],
  ],
  42: [[216, "教官", toCity]],
  45: [
    [74, "时空裂缝", toCity],
    [601, "契约委托"],
  ],
  50: [
    [56, "军团战", { time: 3, ...toGuild, ...within(50) }],
    [83, "装备改造", within(80)],
  ],
  52: [[509, "跨服首领", { time: 7, ...toCity }]],
  [heroicRules.needLv]: [[156, "英灵战场", { time: heroicRules.openDays, ...toTrials, ...within(150) }]],
  55: [[92, "冠军对抗赛", { time: 3, ...toArena, ...within(90) }]],
  60: [
    [57, "天启之战", { time: 3, ...toArena, ...within(90) }],
    [157, "虚空战舰", { ...toTrials, ...within(150) }],
    [250, "沙雕大冒险", toTrials],
  ],
  70: [[166, "勋章副本", copyFor("勋章")]],
};

const rows = Object.entries(modules).flatMap(([level, opening]) =>
  opening.map(([id, text, terms]): OpenRow => {
    const flies = terms?.flyLocation && { flyIcon: `open_${id}` };
    return { id, text, open: 1, level: Number(level), time: 1, vip: 0, ...flies, ...terms };
  }),
);

export const open = table("open", ["id"], rows);
