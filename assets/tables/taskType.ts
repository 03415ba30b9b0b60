import { table } from "#declarations/tables.ts";

/** The deeds that tasks require, and the places where the player can do them. */
export interface TaskTypeRow {
  type: number;
  /** "%0" stands for the required number. */
  text: string;
  /** The name that the server uses to count it. */
  task_type: Deed;
  /** The module that must be open. */
  open_id: number;
  /** The command that opens the place. */
  jump: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    taskType: TaskTypeRow;
  }
}

type Kind = readonly [type: number, text: string, open_id: number, jump: string];

const toDraws = [70, "view:RecruitmentMainView,0"] as const;
const toHeroes = [20, "home:1"] as const;
const toStages = [30, "home:3"] as const;

const kinds = {
  // Recruitment
  draws: [105, "普通招募%0次", ...toDraws],
  highDraws: [103, "高级招募%0次", ...toDraws],
  friendDraws: [104, "友情招募%0次", ...toDraws],
  tenDraws: [106, "十连招募%0次", ...toDraws],
  campDraws: [128, "阵营招募%0次", 130, "view:RecruitmentMainView,1"],
  riftDraws: [129, "时空裂缝招募%0次", 74, "view:RecruitmentMainView,2"],
  riftHits: [1119, "概率不足一成时，抽中目标英雄%0次", 74, "view:RecruitmentMainView,2"],
  riftMisses: [1118, "概率超过六成时，错过目标英雄%0次", 74, "view:RecruitmentMainView,2"],
  plainTens: [1106, "十连招募中没有4星和5星英雄%0次", ...toDraws],
  drawn4: [1101, "招募获得%0名4星英雄", ...toDraws],
  drawn5: [1102, "招募获得%0名5星英雄", ...toDraws],
  // Heroes
  heroes: [113, "拥有%0名英雄", ...toHeroes],
  heroLevel: [122, "将任意英雄升至%0级", ...toHeroes],
  levelUps: [108, "英雄升级%0次", ...toHeroes],
  starUps: [109, "英雄升星%0次", ...toHeroes],
  trainings: [118, "英雄特训%0次", 21, "home:1"],
  dismissals: [110, "解雇%0名英雄", 142, "view:HeroManagementView,1"],
  handbook: [201, "点亮%0个英雄图鉴", 23, "view:NewHeroBagView,2"],
  // Equipment
  equipment: [112, "为英雄穿戴%0件装备", ...toHeroes],
  forged: [111, "合成%0件装备", 81, "view:NewSmithyView"],
  weaponLevels: [132, "升级超级武器%0次", 180, "view:NewGodWeaponView"],
  // Exploration
  playerLevel: [101, "指挥官等级达到%0级", ...toStages],
  stage: [121, "通关主线%0关", ...toStages],
  stageFights: [123, "挑战主线%0次", ...toStages],
  income: [107, "领取%0次挂机收益", ...toStages],
  tavernTasks: [140, "完成情报任务%0次", 170, "view:TavernNewView"],
  tavernRefreshes: [143, "刷新情报任务%0次", 170, "view:TavernNewView"],
  quickExploration: [120, "快速决战%0次", 32, "view:SpeedExplorationView"],
  // Trials and bosses
  towerFloor: [131, "通过神秘基地%0层", 152, "view:NewTowerView"],
  dailyCopies: [133, "通关每日副本%0次", 151, "view:TrialCopyView"],
  starWars: [301, "星球大战胜利%0次", 153, "openByCondition:ExpeditionMainViewNew"],
  spaceFloors: [302, "通过时空幻境%0层", 155, "view:SpaceCopyChooseView"],
  expeditionWins: [304, "古道远征胜利%0次", 154, "view:GradeSlectView"],
  worldBosses: [303, "挑战世界首领%0次", 508, "view:WorldBossView,0"],
  skyWars: [305, "参加天空之战%0次", 509, "view:SkyWarView"],
  // Against players
  arenaFights: [134, "竞技场挑战%0次", 91, "view:ArenaMainView"],
  arenaWins: [501, "竞技场胜利%0次", 91, "view:ArenaMainView"],
  thrones: [135, "挑战王座%0次", 213, "view:Thoneview,0"],
  soulLevels: [141, "激活或提升军魂%0次", 213, "view:ArmyView"],
  seats: [142, "占领%0次王位", 212, "view:ArmyView"],
  championBets: [136, "冠军对抗赛竞猜%0次", 92, "view:ArenaMainView"],
  // Guild
  donations: [137, "军团捐献%0次", 52, "view:GuildDonateView"],
  guildBosses: [138, "挑战实训基地%0次", 50, "home:6"],
  guildWars: [139, "参加军团联赛或军团战%0次", 56, "view:GuildLeague"],
  // Others
  logins: [102, "累计登录%0天", 0, ""],
  friends: [125, "拥有%0名好友", 203, "view:NewFriendView"],
  chats: [126, "在聊天频道发言%0次", 230, "view:ChatView"],
  friendGifts: [124, "赠送友情点%0次", 203, "view:NewFriendView"],
} as const satisfies Record<string, Kind>;

/** For ten draws at once: they must contain a number of heroes with at least this star, for example "tens4x2". */
const luckyTens = [...[1, 2, 3, 4, 5, 6].map((count) => [4, count]), ...[2, 3, 4].map((count) => [5, count])];

/** The qualities of intelligence tasks. */
const colors = ["白色", "绿色", "蓝色", "紫色", "橙色", "红色"];

const shops: Record<number, readonly [name: string, module: number]> = {
  1: ["军需商店", 103],
  2: ["英雄商店", 105],
  5: ["军团商店", 102],
  6: ["竞技商店", 104],
  8: ["星球商店", 106],
  16: ["黑市商店", 120],
  31: ["招募商店", 107],
};

/** Deeds with many variants. The variants have a number in their names. */
const numbered: Record<string, Kind> = Object.fromEntries<Kind>([
  ...luckyTens.map(([star, count]): [string, Kind] => [
    `tens${star}x${count}`,
    [1000 + 10 * star! + count!, `十连招募中获得${count}名以上${star}星英雄%0次`, ...toDraws],
  ]),
  ...Array.from({ length: 11 }, (_, index): [string, Kind] => [
    `star${index + 3}`,
    [202 + index, `获得%0名${index + 3}星英雄`, ...toHeroes],
  ]),
  ...colors.map((color, index): [string, Kind] => [
    `tavern${index + 1}`,
    [151 + index, `完成%0次${color}情报任务`, 170, "view:TavernNewView"],
  ]),
  ...Object.entries(shops).map(([id, [name, module]]): [string, Kind] => [
    `shop${id}`,
    [700 + Number(id), `在${name}购买%0次`, module, `view:ShopMainView,${id}`],
  ]),
  ["shop51", [114, "购买钻石%0次", 204, "view:BuyMoneyView"]],
]);

/** A deed or an achievement that tasks can count. */
export type Deed =
  | keyof typeof kinds
  | `star${number}`
  | `shop${number}`
  | `tens${number}x${number}`
  | `tavern${number}`;

export const taskType = table(
  "taskType",
  ["type"],
  Object.entries<Kind>({ ...kinds, ...numbered }).map(
    ([task_type, [type, text, open_id, jump]]): TaskTypeRow => {
      return { type, text, task_type: task_type as Deed, open_id, jump };
    },
  ),
);

const byDeed = new Map(taskType.rows.map((row) => [row.task_type, row]));
/** Returns the row of a deed. */
export const taskTypeOf = (deed: Deed): TaskTypeRow => byDeed.get(deed)!;
