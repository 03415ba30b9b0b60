/*
 * Lists the places that buttons and lists can open, and turns each short entry into a row of the
 * `Jump` table. The text before the colon of a command tells how the place is opened, and values
 * after a comma go along with it, as in "view:ShopMainView,4". The signs used here are also
 * exported without repeats, so that the sheet of pictures can be drawn from the same list. A new
 * entry with a new sign therefore brings its picture along.
 */
import type { Sign } from "#assets/art/signs.ts";
import { table } from "#declarations/tables.ts";

/** Leads to a place in the game. All buttons and lists that lead somewhere use these rows. */
export interface JumpRow {
  /**
   * The key of the row. Two ids may lead to the same place: 50 and 51 both have the command
   * "home:6", 52 and 55 both open the donations.
   */
  id: number;
  /** The command that opens the place. */
  jump: string;
  /** The module that must be open, 0 for none. */
  open_id: number;
  /** The name and the picture for lists. */
  name: string;
  /**
   * A key in the sheet `ways_png`, not a file of its own. Rows with the same sign share one
   * picture, so all the shops show "way_shop_png".
   */
  pic: string;
}

/**
 * Adds the row type to the shared interface by declaration merging, so the name "Jump" is tied to
 * `JumpRow` for the type checker. It has no effect at run time.
 */
declare module "#declarations/tables.ts" {
  interface TableRows {
    Jump: JumpRow;
  }
}

/** The columns are the id, the name, the sign, the command, and the module if its id is a different one. */
const ways: [id: number, name: string, sign: Sign, jump: string, module?: number][] = [
  [20, "英雄", "heroes", "home:1"],
  [30, "探索", "compass", "home:3"],
  [31, "超凡BOSS", "skull", "view:Heavenstage"],
  [32, "快速决战", "skip", "view:SpeedExplorationView"],
  [50, "军团", "guild", "home:6"],
  [51, "军团总部", "guild", "home:6"],
  [52, "军团捐献", "gift", "view:GuildDonateView"],
  [53, "研究所", "laboratory", "view:GuildSkillView"],
  [54, "实训基地", "target", "view:GuildAdventureView"],
  [55, "军团捐献", "gift", "view:GuildDonateView"],
  [56, "军团联赛", "fight", "view:GuildLeague"],
  [70, "职业招募", "ticket", "view:RecruitmentMainView,0"],
  [80, "改造中心", "smithy", "view:SmithyListView"],
  [81, "锻造装备", "hammer", "view:NewSmithyView"],
  [82, "勋章精炼", "medal", "view:SmithyRefineView"],
  [83, "装备改造", "gears", "view:SmithyBreakView"],
  [90, "竞技场", "cup", "view:ArenaMainView"],
  [101, "后勤商店", "shop", "view:ShopMainView,4"],
  [102, "军团商店", "shop", "view:ShopMainView,5"],
  [103, "军需商店", "shop", "view:ShopMainView,1"],
  [104, "竞技商店", "shop", "view:ShopMainView,6"],
  [105, "英雄商店", "shop", "view:ShopMainView,2"],
  [106, "星球商店", "shop", "view:ShopMainView,8"],
  [107, "招募商店", "shop", "view:ShopMainView,31"],
  [108, "荣耀商店", "shop", "view:WarBreakMainView,1"],
  [120, "黑市", "market", "view:QuarterBoxView"],
  [130, "阵营招募", "flag", "view:RecruitmentMainView,1"],
  [141, "英雄晋升", "levelUp", "view:HeroManagementView,0"],
  [142, "英雄解雇", "heroes", "view:HeroManagementView,1"],
  [143, "英雄重生", "heroes", "view:HeroManagementView,2"],
  [150, "试炼", "tower", "view:TrialView"],
  [151, "每日副本", "calendar", "view:TrialCopyView"],
  [152, "神秘基地", "castle", "view:NewTowerView"],
  [153, "星球大战", "planet", "openByCondition:ExpeditionMainViewNew"],
  [155, "时空幻境", "hourglass", "view:SpaceCopyChooseView"],
  [156, "英灵战场", "spirit", "openByCondition:YinglingFightView"],
  [157, "虚空战舰", "ship", "openByCondition:VacantView"],
  [170, "情报任务", "map", "view:TavernNewView"],
  [180, "超级武器", "rocket", "view:NewGodWeaponView"],
  [191, "每日任务", "tasks", "view:NewDailyTaskView,0"],
  [192, "成就任务", "ranking", "view:NewDailyTaskView,2"],
  [203, "好友", "friend", "view:NewFriendView"],
  [204, "购买钻石", "gem", "view:BuyMoneyView"],
  [206, "称号", "crown", "view:UserChengHaoView"],
  [207, "头像框", "hero", "view:UserFaceView,1"],
  [208, "聊天框", "chat", "view:UserFaceView,2"],
  [212, "封王", "crown", "view:Thoneview,0", 213],
  [213, "封王", "crown", "view:ArmyView,0"],
  [216, "教官", "school", "view:ArmyView,1"],
  [218, "超凡首领", "skull", "view:WorldBossView,2", 31],
  [220, "传承室", "exchange", "view:InheritanceRoomMainView"],
  [240, "VIP", "vip", "openByCondition:FreeVipDevelopView"],
  [250, "沙雕大冒险", "mine", "service:FogTowerServices"],
  [301, "荣耀特权", "vip", "view:RechargeView,3"],
  [302, "福利礼包", "gift", "view:ActivitySuperDisCountView,138"],
  [303, "充值", "coins", "view:RechargeView,2"],
  [304, "每日商店", "shop", "view:ActivitySuperDisCountView,3"],
  [305, "荣耀特权", "vip", "view:RechargeView,1", 301],
  [311, "首充礼包", "gift", "view:FirstRechargeView"],
  [508, "世界首领", "beast", "view:WorldBossView,0"],
  [509, "跨服首领", "skull", "view:WorldBossView,1"],
  [601, "军团战", "guild", "service:GuildWarServices", 56],
  [704, "天空之战", "fight", "view:SkyWarView", 509],
  [904, "主题首领", "beast", "view:ActivityThemeMainView,311"],
  [905, "每日礼包", "gift", "view:ActivityThemeMainView,312"],
  [906, "限时抽奖", "ticket", "view:ActivityThemeMainView,313"],
  [908, "每日商店", "shop", "view:ActivityThemeMainView,315"],
  [911, "限时兑换", "exchange", "view:ActivityThemeMainView,318"],
];

/** The signs on the pictures. */
export const waySigns = [...new Set(ways.map(([, , sign]) => sign))];
/**
 * Both the rows and the sheet build their names here. If one of them used its own pattern, the
 * lists would ask for pictures that the sheet lacks.
 */
export const wayPicture = (sign: Sign) => `way_${sign}_png`;

/**
 * An entry without a module gets its own id as `open_id`: 90 needs module 90, while 601 names 56
 * and 704 names 509. The default replaces only a missing value, so a place that needs no module
 * must state 0 explicitly.
 */
export const Jump = table(
  "Jump",
  ["id"],
  ways.map(([id, name, sign, jump, module = id]) => ({
    id,
    jump,
    open_id: module,
    name,
    pic: wayPicture(sign),
  })),
);
