import { table } from "#declarations/tables.ts";
import { skeletonOf } from "./heroes/rowIds.ts";

/** An activity from the server's list or a group of activities, with its icon and its page. */
export interface ActivityRow {
  id: number;
  name: string;
  /**
   * The number in the server's list. "0" means that the activity is always there. If an activity has several pages,
   * "_" and the number of the page follow.
   */
  activityId: string;
  /** The rows of a group, joined by ",". */
  subType: string;
  /**
   * The picture of the icon, the list of the home screen with the icon, the position there (0 for none), and the
   * required player level.
   */
  icon: string;
  /** 1 for a picture, 2 for an animation. */
  iconType: number;
  position: number;
  sort: number;
  levelLimit: number;
  click: string;
  /**
   * The page inside a group: its component and its background. The component has the same name as its class. "0" means
   * none.
   */
  url: string;
  bg: string;
  /** The skeleton of the hero who presents the activity. "0" means none. */
  dragonBone: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity: ActivityRow;
  }
}

type Icon = [
  id: number,
  name: string,
  sort: number,
  activityId: string,
  picture: number,
  levelLimit: number,
  click: string,
  subType?: string,
];

/** The icons on the home screen, by list. */
const icons: Record<number, Icon[]> = {
  0: [
    [7, "精彩活动", 1, "0", 2, 6, "view:ActivityMainView", "16,29,30,28,43,44,45,46,54"],
    [
      8,
      "限时活动",
      2,
      "0",
      3,
      6,
      "view:ActivityTimeMainView",
      "13,14,15,9,22,23,24,25,26,27,38,39,40,47,48,49,50,52,56",
    ],
    [10, "开服狂欢", 4, "102", 4, 6, "view:OpenServerActivityView"],
    [11, "八日登陆", 3, "101", 31, 1, "view:SevenDayLoginGiftView"],
    [31, "首充礼包", 4, "314", 26, 6, "view:FirstRechargeView"],
    [51, "七日狂欢", 10, "210", 7, 6, "view:Activity210View"],
  ],
  1: [
    [1, "充值", 2, "0", 6, 6, "view:RechargeView,1", "2,38"],
    [3, "超值特惠", 1, "0", 1, 6, "view:ActivitySuperDisCountView", "4,6,18,19,20,55"],
    [5, "每日首充", 4, "0", 5, 6, "view:DailyFirstRechargeView"],
    [32, "连续充值", 3, "315", 32, 1, "view:ActivityContinueRechargeView"],
    [33, "订阅有礼", 5, "0", 33, 1, "view:ActivityQQSubView"],
    [34, "收藏有礼", 6, "0", 34, 1, "view:ActivityQQCollectView"],
    [35, "彩签福利", 7, "0", 35, 1, "view:ActivityQQSignView"],
    [36, "签到红包", 8, "0", 36, 1, "view:ActivityQQRedPackageView"],
    [37, "现金红包", 9, "0", 37, 1, "view:ActivityQQBackView"],
    [41, "荣耀战令", 10, "0", 13, 1, "view:WarBreakMainView"],
  ],
  2: [
    [38, "消费返利", 8, "108", 104, 1, "view:ChallengeConsumeActivityView"],
    [39, "冲榜福利", 4, "109", 109, 1, "view:ChallengeRankActivityView"],
    [40, "活动商店", 3, "110", 110, 1, "view:ChallengeShopActivityView"],
  ],
  4: [[12, "在线奖励", 7, "103", 12, 6, "view:OnlineRewardView"]],
  211: [[53, "疯狂十连", 1, "211", 333, 1, "view:Activ300"]],
  400: [
    [43, "培养升星", 1, "401", 401, 6, "view:ActivLstar"],
    [44, "挑战boss", 2, "402_1", 208, 6, "view:ActivChallenge"],
    [45, "兑换商店", 3, "402_2", 103, 6, "view:ActivChallengeShop"],
    [46, "挑战礼包", 4, "402_3", 402, 6, "view:ActivChallengeGift"],
    [47, "转转乐", 5, "403_1", 403, 6, "view:HappyTurn"],
    [48, "转转乐礼包", 6, "403_2", 105, 6, "view:HappyTurnShop"],
    [49, "心愿招募", 7, "404_1", 404, 6, "view:ChooseHeros"],
    [50, "招募礼包", 8, "404_2", 106, 6, "view:ChooseHerosShop"],
  ],
};

type Page = [id: number, page: string, ground: number, name?: string, activityId?: string, picture?: number];

/** The pages of the groups, by UI package. Pages without a name get it from the icons above. */
const pages: Record<string, Page[]> = {
  ActivityWonderfulView: [
    [4, "MonthlyCardView", 2, "超值月卡", "307", 202],
    [6, "ActivityLevelFundView", 5, "等级基金", "302", 203],
    [15, "NewPlayerWelfareView", 2, "限时兑换", "106", 103],
    [16, "SignInActivityView", 2, "每日签到", "202", 201],
    [18, "DailyWelfareView", 4, "每日福利", "303", 138],
    [19, "WeekWelfareView", 4, "每周福利", "304", 206],
    [20, "MonthWelfareView", 6, "每月福利", "305", 207],
    [54, "AllGiftView", 2, "全民福利", "212", 137],
    [55, "ActivJuanShop", 2, "幸运彩票", "316", 1],
  ],
  ActivityTimeView: [
    [13, "ChallengeLevelActivityView", 5, "开服冲级", "104", 101],
    [22, "TimeDropActivityView", 8, "限时掉落", "203", 102],
    [29, "ScoreRebateView", 2, "积天返利", "311", 104],
    [30, "ActivitySuperRebateView", 6, "累计充值", "312", 106],
    [38, "ChallengeConsumeActivityView", 5],
    [39, "ChallengeRankActivityView", 2],
    [40, "ChallengeShopActivityView", 2],
    [52, "SuperGiftActivityView2", 2, "新服礼包", "111", 209],
    [56, "ChallengeRankActivityView2", 2, "合服冲榜", "112", 109],
  ],
  ActivityNonRechargeView: [
    [14, "ActivityNonRechargeView", 5, "英雄集结", "105", 108],
    [23, "ActivityNonRechargeView", 1, "远征王牌", "204", 112],
    [24, "ActivityNonRechargeView", 1, "财富大鳄", "205", 111],
    [25, "ActivityNonRechargeView", 1, "星球大战", "206", 115],
    [26, "ActivityNonRechargeView", 1, "每日副本", "207", 113],
    [27, "ActivityNonRechargeView", 1, "急速历战", "208", 114],
    [28, "ActivityNonRechargeView", 2, "升星豪礼", "209", 401],
  ],
  ActivityGroup: [
    [43, "ActivLstar", 2],
    [44, "ActivChallenge", 4],
    [45, "ActivChallengeShop", 6],
    [46, "ActivChallengeGift", 5],
    [47, "HappyTurn", 4],
    [48, "HappyTurnShop", 6],
    [49, "ChooseHeros", 2],
    [50, "ChooseHerosShop", 8],
    [53, "Activ300", 2],
  ],
};

/** Groups refer to their rows by position, so every number needs a row. */
const listed = [...Object.values(icons), ...Object.values(pages)].flat();
const last = Math.max(...listed.map(([id]) => id));
const rows = Array.from({ length: last }, (_, index): ActivityRow => {
  const nothing = { name: "", activityId: "0", subType: "0", icon: "0", iconType: 1, position: 0 };
  const noPage = { url: "0", bg: "0", dragonBone: "0" };
  return { id: index + 1, ...nothing, sort: 0, levelLimit: 1, click: "0", ...noPage };
});
const set = (id: number, columns: Partial<ActivityRow>) => Object.assign(rows[id - 1], columns);
const pictureOf = (number: number) => `event_${number}_png`;

for (const [id, name, activityId] of [
  [2, "充值", "301"],
  [9, "每日充值", "309"],
  [17, "每日签到", "201"],
] as const)
  set(id, { name, activityId });
for (const [position, list] of Object.entries(icons)) {
  for (const [id, name, sort, activityId, picture, levelLimit, click, subType = "0"] of list) {
    const icon = pictureOf(picture);
    set(id, { name, sort, activityId, icon, levelLimit, click, subType, position: Number(position) });
  }
}
for (const [source, list] of Object.entries(pages)) {
  for (const [id, page, ground, name, activityId, picture] of list) {
    set(id, { url: `ui://${source}/${page}`, bg: `${ground}_jpg` });
    if (name) set(id, { name, activityId, icon: pictureOf(picture!) });
  }
}

/** The heroes who present the tasks of an activity. */
const callers = { 13: 20505, 14: 10511, 23: 30504, 24: 20510, 25: 60504, 26: 50505, 27: 40509, 28: 30511 };
for (const [id, hero] of Object.entries(callers)) set(Number(id), { dragonBone: skeletonOf(hero) });

export const activity = table("activity", ["id"], rows);
