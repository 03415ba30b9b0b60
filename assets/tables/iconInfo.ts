import { ActivityManageType } from "#declarations/activities.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { table } from "#declarations/tables.ts";

/** An icon in a list, or an activity whose dates the client computes. */
export interface IconInfoRow {
  id: number;
  name: string;
  icon: string;
  /** 1 for a picture, 2 for an animation. */
  iconType: number;
  /** The activity that contains it, "0" for none. */
  parentId: string;
  click: string;
  /** The list with the icon (`HomeIconListType`) and the position there. */
  position: number;
  order: number;
  /** The module that must be open for the icon to appear, and the module that must be open when the player taps it. */
  openid: number;
  lockOpen: number;
  /** 1 for icons that appear automatically. */
  autoOpen: number;
  showTime: number;
  redid: string;
  red_type: string;
  /** The activity's own page: its component and its background. The component has the same name as its class. */
  className: string;
  url: string;
  bg: string;
  /**
   * The days on which the activity runs. `openType` says from which day of the player or the server they are counted
   * (`ActivityManageType`).
   */
  openType: number;
  startTime: number;
  duration: number;
  cycleTime: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    iconInfo: IconInfoRow;
  }
}

type Terms = Partial<
  Pick<IconInfoRow, "openid" | "lockOpen" | "autoOpen" | "parentId" | "redid" | "red_type">
>;
type Icon = [id: number, order: number, name?: string, click?: string, terms?: Terms];

const { CreateRole, OpenServer, OpenTime } = ActivityManageType;
type Days = [openType: number, startTime: number, duration: number, cycleTime: number];
/** Runs forever, from the first day of the server. */
const always: Days = [OpenServer, 1, 0, 0];
/** Four activities take turns. Each runs for one week. */
const weekly: Days = [OpenTime, 1, 7, 28];
const monthly: Days = [OpenServer, 1, 7, 28];

/**
 * Activities that are missing here run as long as the server announces them. The other missing rows are not
 * activities.
 */
const days: Readonly<Record<number, Days>> = {
  4: [OpenServer, 1, 7, -1],
  5: always,
  7: [OpenServer, 8, 7, -1],
  9: [CreateRole, 1, 3, -1],
  10: always,
  14: always,
  ...Object.fromEntries([27, 28, 29, 30].map((gift) => [gift, always])),
  101: [OpenServer, 1, 7, -1],
  102: monthly,
  103: monthly,
  104: [-1, 1, 7, 28],
  105: always,
  ...Object.fromEntries([111, 112, 113, 114].map((id) => [id, weekly])),
  ...Object.fromEntries([130, 131, 132, 133, 134].map((id) => [id, always])),
  135: monthly,
  ...Object.fromEntries([136, 137, 138, 201, 202, 203, 204, 205, 206, 207, 210].map((id) => [id, always])),
};

/** The pages that do not belong to a group of the table `activity`. */
const pages: Readonly<Record<number, [source: string, page: string]>> = {
  ...Object.fromEntries(
    [111, 112, 113, 114].map((id) => [id, ["ActivityNonRechargeView", "WeeklyContestView"]]),
  ),
  105: ["ActivityTimeView", "SuperGiftActivityView"],
  108: ["ActivityTimeView", "LimitRecruitView"],
  121: ["ActivityBuyHeroGiftView", "HeroSkinActivityView"],
  122: ["ActivityBuyHeroGiftView", "HeroSkinActivityView"],
  210: ["ActivityWonderfulView", "ShareActivityPage"],
  212: ["ActivityWonderfulView", "ActivityKillCubeView"],
  311: ["ThemeBoss", "ThemeBossView"],
  312: ["ActivityTheme", "DailyGiftActivityView"],
  313: ["ActivityTheme", "ThemeLotteryView"],
  314: ["ActivityTheme", "ActivitySuperRebateView"],
  315: ["ActivityTheme", "ThemeDailyShopView"],
  317: ["ActivityTheme", "ThemeScoreGiftView"],
  318: ["ActivityTheme", "DropExchangeView"],
};

/** The backgrounds of a theme's pages. The other pages have the market of events as background. */
const grounds: Readonly<Record<number, string>> = {
  311: "Boss",
  312: "Gifts",
  313: "Lottery",
  314: "Rebate",
  315: "Shop",
  317: "Score",
  318: "Exchange",
};

const waits: Terms = { autoOpen: 0 };
const part = (parent: number, openid: number): Terms => ({ parentId: String(parent), openid });
const theme = (id: number, order: number, name: string): Icon => [
  id,
  order,
  name,
  `view:ActivityThemeMainView,${id}`,
  { openid: id + 593, redid: `V_THMEM_${id}` },
];
/** The server sends the phase of the war. */
const guildWar = (id: number, phase: string): Icon => [
  id,
  6,
  `军团战-${phase}`,
  "service:GuildWarServices",
  { ...waits, openid: ModuleId.GUILD_COMMAND },
];

/** The icons by list. An icon without a name belongs to a feature that does not use it yet. */
const lists: Record<number, Icon[]> = {
  0: [
    [2, 2, "精彩活动", "view:ActivityMainView"],
    [3, 6, "限时活动", "view:ActivityTimeMainView"],
    [9, 4, "英雄招募", "view:ActivityTimeRecruitmentView", { openid: 319 }],
    [26, 3, "首充礼包", "view:FirstRechargeView", { openid: 711 }],
    [213, 9, "超神召唤", "view:ActivityTimeMainView,108", { ...waits, openid: 408 }],
    [301, 1, "主题活动", "view:ActivityThemeMainView", { ...waits, openid: 900 }],
    [302, 1, "主题活动", "view:ActivityThemeMainView", { ...waits, openid: 901 }],
    [303, 1, "主题活动", "view:ActivityThemeMainView", { ...waits, openid: 902 }],
    [304, 1, "主题活动", "view:ActivityThemeMainView", { ...waits, openid: 903 }],
  ],
  1: [
    [1, 2, "超值特惠", "view:ActivitySuperDisCountView"],
    [4, 3, "开服狂欢", "view:OpenServerActivityView"],
    [5, 4, "每日首充", "view:DailyFirstRechargeView"],
    [6, 1, "充值", "view:RechargeView", { openid: 300 }],
    [7, 3, "狂欢二期", "view:AgainOpenServerActivityView"],
    [13, 5, "荣耀战令", "view:WarBreakMainView", { openid: 712 }],
    [15, 5, "荣耀战令", "view:WarBreakMainView", { openid: 712 }],
  ],
  2: [
    [104, 7, "积天返利", "view:ActivityTimeMainView,104", { openid: 404 }],
    [106, 6, "累计充值", "view:ActivityTimeMainView,106", { openid: 406 }],
    [121, 8, "英雄皮肤", "view:ActivityTimeMainView,121", { openid: 24 }],
    [122, 8, "英雄皮肤", "view:ActivityTimeMainView,122", { openid: 24 }],
  ],
  3: [
    [101, 2, "开服冲级", "view:ActivityMainView,101", { openid: 401 }],
    [108, 9, "超神召唤", "view:ActivityMainView,108", { openid: 408 }],
    [111, 3, "财富大鳄", "view:ActivityMainView,111", { openid: 204 }],
    [112, 3, "远征王牌", "view:ActivityMainView,112", { openid: 154 }],
    [113, 3, "情报专家", "view:ActivityMainView,113", { openid: 170 }],
    [114, 3, "急速历战", "view:ActivityMainView,114", { openid: 32 }],
    [135, 3, "全民兑换", "view:ActivityMainView,135"],
    [201, 1, "每日签到", "view:ActivityMainView,201"],
    [210, 6, "分享有礼", "view:ActivityMainView,210", { openid: 810 }],
    [212, 6, "消灭魔方", "view:ActivityMainView,212"],
  ],
  4: [
    [11, 4, "无限抽", "view:FreeThreeHundredRecruitView", { lockOpen: 322 }],
    [12, 3, "在线奖励", "view:OnlineRewardView"],
    ...[21, 22, 23, 24].map((id): Icon => [id, 5]),
    [208, 2, "世界首领", "view:WorldBossView,0", { openid: ModuleId.SOLDIER }],
    [211, 1, "小秘书", "view:AssistantView", { openid: 329, red_type: "M_ASSISTANT" }],
    [214, 7, "古道远征", "view:GradeSlectView", { openid: 154 }],
    guildWar(601, "备战"),
    guildWar(602, "争夺"),
    guildWar(603, "休战"),
  ],
  5: [
    [504, 4, "每日任务", "view:NewDailyTaskView", { openid: 191 }],
    [505, 5, "超级武器", "view:NewGodWeaponView", { openid: ModuleId.GODWEAPON }],
    [506, 6, "限时活动", "view:ActivityTimeMainView"],
  ],
  6: [
    [10, 2, "红包", "view:RedPackageView", { ...waits, openid: 323 }],
    [14, 2, "红包(悬赏)", "view:RedOverseaPackageView", { ...waits, openid: 323 }],
    [16, 3, "里程碑", "view:AchievementView", { lockOpen: 205 }],
    [25, 1],
    [209, 1, "新服限购", "view:RechargeView,0", { ...waits, openid: 710 }],
  ],
  7: [
    [105, 2, "超值礼包", "view:ActivitySuperDisCountView,105", { openid: 405 }],
    [130, 5, "英雄礼包", "view:ActivitySuperDisCountView,130"],
    [136, 3, "玩家基金", "view:ActivitySuperDisCountView,136"],
    [137, 4, "天天福利", "view:ActivitySuperDisCountView,137"],
    [202, 1, "超值月卡", "view:ActivitySuperDisCountView,202", { openid: 502 }],
  ],
  8: [
    [27, 2, "聚划算", "view:LimitGift2ActivityView", { openid: 317 }],
    [28, 2, "等级礼包", "view:LimitGiftActivityView,28", { openid: 318 }],
    [29, 2, "养成礼包", "view:LimitGiftActivityView,29", { openid: 318 }],
    [30, 2, "王牌礼包", "view:LimitGiftActivityView,30", { openid: 318 }],
  ],
  97: [[610, 1, "", "", waits]],
  98: [
    [703, 3, "跨服时空-跨服首领", "view:WorldBossView,1", { lockOpen: ModuleId.CROSS_BOSS }],
    [704, 4, "跨服时空-天空之战", "view:SkyWarView", { lockOpen: ModuleId.CROSS_BOSS }],
    [701, 1, "跨服时空-军团战", "view:GuildView", { lockOpen: ModuleId.GUILD_COMMAND }],
    [702, 2, "跨服时空-封王争夺", "view:ArmyView", { lockOpen: ModuleId.ARMY_SOUL_PLAYER }],
  ],
  99: [131, 132, 133, 134].map((id, index): Icon => {
    return [id, [2, 3, 0, 1][index], "英雄礼包", `view:ActivitySuperDisCountView,${id}`, part(130, 0)];
  }),
  100: [
    [102, 0, "限时掉落", "view:ActivityMainView,102", part(135, 402)],
    [103, 1, "限时兑换", "view:ActivityMainView,103", part(135, 403)],
  ],
  101: [
    [203, 0, "等级基金", "view:ActivitySuperDisCountView,203", part(136, 503)],
    [204, 1, "超值基金", "view:ActivitySuperDisCountView,204", part(136, 504)],
    [205, 2, "豪华基金", "view:ActivitySuperDisCountView,205", part(136, 505)],
  ],
  102: [
    [138, 3, "福利礼包", "view:ActivitySuperDisCountView,138", part(137, 302)],
    [206, 0, "每周福利", "view:ActivitySuperDisCountView,206", part(137, 506)],
    [207, 1, "每月福利", "view:ActivitySuperDisCountView,207", part(137, 507)],
  ],
  310: [
    theme(311, 1, "挑战首领"),
    theme(312, 2, "每日礼包"),
    theme(313, 3, "限时抽奖"),
    theme(314, 4, "累充返利"),
    theme(315, 5, "每日商店"),
    theme(316, 6, "积分领奖"),
    theme(317, 7, "积分豪礼"),
    theme(318, 8, "限时兑换"),
  ],
};

const rows = Object.entries(lists).flatMap(([position, icons]) =>
  icons.map(([id, order, name = "", click = "", terms]): IconInfoRow => {
    const icon = {
      icon: `event_${id}_png`,
      iconType: 1,
      redid: `M_ACTIVE_${id}`,
      red_type: `M_ACTIVE_${id}`,
    };
    const usual = { parentId: "0", openid: 0, lockOpen: 0, autoOpen: 1, showTime: 0 };
    const [openType, startTime, duration, cycleTime] = days[id] ?? [0, 0, 0, 0];
    const [source, className = ""] = pages[id] ?? [];
    return {
      id,
      name,
      ...icon,
      click,
      position: Number(position),
      order,
      ...usual,
      ...terms,
      className,
      url: source ? `ui://${source}/${className}` : "",
      bg: grounds[id] ? `place_theme${grounds[id]}_jpg` : "2_jpg",
      openType,
      startTime,
      duration,
      cycleTime,
    };
  }),
);

export const iconInfo = table(
  "iconInfo",
  ["id"],
  rows.toSorted((a, b) => a.id - b.id),
);
