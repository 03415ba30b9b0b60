import { table } from "#declarations/tables.ts";

/** A way to a place in the game, for every button and list that leads somewhere. */
export interface JumpRow {
  id: number;
  /** The command that leads there. */
  jump: string;
  /** The module that must be open, 0 for none. */
  open_id: number;
  /** How lists of ways call and show it. */
  name: string;
  pic?: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    Jump: JumpRow;
  }
}

/** Id, name, command, and the module where it is not the one of the same id. */
const ways: [id: number, name: string, jump: string, module?: number][] = [
  [20, "英雄", "home:1"],
  [30, "探索", "home:3"],
  [31, "超凡BOSS", "view:Heavenstage"],
  [32, "快速决战", "view:SpeedExplorationView"],
  [50, "军团", "home:6"],
  [51, "军团总部", "home:6"],
  [52, "军团捐献", "view:GuildDonateView"],
  [53, "研究所", "view:GuildSkillView"],
  [54, "实训基地", "view:GuildAdventureView"],
  [55, "军团捐献", "view:GuildDonateView"],
  [56, "军团战", "view:GuildLeague"],
  [70, "职业招募", "view:RecruitmentMainView,0"],
  [80, "改造中心", "view:SmithyListView"],
  [81, "锻造装备", "view:NewSmithyView"],
  [82, "勋章精炼", "view:SmithyRefineView"],
  [83, "装备改造", "view:SmithyBreakView"],
  [90, "竞技场", "view:ArenaMainView"],
  [101, "后勤商店", "view:ShopMainView,4"],
  [102, "军团商店", "view:ShopMainView,5"],
  [103, "军需商店", "view:ShopMainView,1"],
  [104, "竞技商店", "view:ShopMainView,6"],
  [105, "英雄商店", "view:ShopMainView,2"],
  [106, "星球商店", "view:ShopMainView,8"],
  [107, "招募商店", "view:ShopMainView,31"],
  [108, "荣耀商店", "view:ShopMainView,9"],
  [120, "黑市", "view:QuarterBoxView"],
  [130, "阵营招募", "view:RecruitmentMainView,1"],
  [141, "英雄晋升", "view:HeroManagementView,0"],
  [142, "英雄解雇", "view:HeroManagementView,1"],
  [143, "英雄解雇", "view:HeroManagementView,2"],
  [150, "试炼", "view:TrialView"],
  [151, "每日副本", "view:TrialCopyView"],
  [152, "神秘基地", "view:NewTowerView"],
  [153, "星球大战", "openByCondition:ExpeditionMainViewNew"],
  [155, "时空幻境", "view:SpaceCopyChooseView"],
  [156, "英灵战场", "openByCondition:YinglingFightView"],
  [157, "虚空战舰", "openByCondition:VacantView"],
  [170, "情报任务", "view:TavernNewView"],
  [180, "超级武器", "view:NewGodWeaponView"],
  [191, "每日任务", "view:NewDailyTaskView,0"],
  [192, "成就任务", "view:NewDailyTaskView,1"],
  [203, "好友", "view:NewFriendView"],
  [204, "购买钻石", "view:BuyMoneyView"],
  [206, "称号", "view:UserChengHaoView"],
  [207, "头像框", "view:UserFaceView,1"],
  [208, "聊天框", "view:UserFaceView,2"],
  [212, "封王", "view:Thoneview,0", 213],
  [213, "封王", "view:ArmyView,0"],
  [216, "教官", "view:ArmyView,1"],
  [220, "传承室", "view:InheritanceRoomMainView"],
  [240, "VIP", "openByCondition:FreeVipDevelopView"],
  [250, "沙雕大冒险", "service:FogTowerServices"],
  [301, "荣耀特权", "view:RechargeView,3"],
  [302, "福利礼包", "view:ActivitySuperDisCountView,138"],
  [303, "充值", "view:RechargeView,2"],
  [304, "每日商店", "view:ActivitySuperDisCountView,3"],
  [305, "荣耀特权", "view:RechargeView,1", 301],
  [311, "首充礼包", "view:FirstRechargeView"],
  [508, "世界首领", "view:WorldBossView,0"],
  [509, "跨服首领", "view:WorldBossView,1"],
];

export const Jump = table(
  "Jump",
  ["id"],
  ways.map(([id, name, jump, module = id]) => ({ id, jump, open_id: module, name })),
);
