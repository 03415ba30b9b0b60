import { table } from "#declarations/tables.ts";

/** The settings of a kind of fight. */
export interface FightInfoRow {
  /** A `FightTypeEnum`. */
  id: number;
  /** The title of the result. */
  name: string;
  /** 0 means that the player cannot skip the fight. */
  jumpType: number;
  /** The VIP level and the player level from which the player can skip the fight. */
  vip: number;
  level: number;
  /** While the fight runs, the game shows it instead of this window. The name must match exactly. */
  jump: string;
  /** With 1, the bottom bar stays visible. */
  battleSwitch: number;
  /** The number of the background. 0 has the same effect as 1. */
  battleScene: number;
  battleMusic: string;
  /** How the fight begins: a `FightBattleType`. */
  battleType: number;
  /** The stream of players' comments, 0 for none. */
  barrage: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    fightInfo: FightInfoRow;
  }
}

const [pve, pvp, boss] = [0, 1, 2];
const tutorial = 102;

function row(
  id: number,
  name: string,
  [jumpType, vip, level]: [number, number, number],
  jump: string,
  battleScene: number,
  music: number,
  battleType: number,
  barrage = 0,
): FightInfoRow {
  const battleSwitch = id === tutorial ? 0 : 1;
  const battleMusic = `fight_${music}_mp3`;
  const skipping = { jumpType, vip, level };
  return { id, name, ...skipping, jump, battleSwitch, battleScene, battleMusic, battleType, barrage };
}

/**
 * Some of the window names have a space or an argument at the end. They match no window, so no window is replaced:
 * players can use the chapters and the arena while their fights run.
 */
export const fightInfo = table(
  "fightInfo",
  ["id"],
  [
    row(101, "主线战斗", [1, 0, 20], "ExplorationView ", 0, 1, pve),
    row(102, "三头魔龙", [0, 0, 0], "ExplorationView ", 11, 1, boss),
    row(201, "每日副本", [0, 0, 20], "TrialCopyView", 2, 2, pve),
    row(202, "神秘基地", [0, 0, 0], "NewTowerView", 1, 3, pve),
    row(203, "星球大战", [1, 0, 35], "ExpeditionView", 0, 1, pve),
    row(204, "沙雕大冒险", [1, 0, 55], "", 5, 2, pve),
    row(205, "时空幻境", [1, 0, 0], "SpaceCopyView", 2, 3, pve),
    row(206, "英灵战场", [1, 0, 0], "YinglingFightView", 13, 1, pve),
    row(207, "虚空战舰", [0, 0, 0], "VacantView", 14, 2, pve),
    row(301, "个人竞技", [0, 0, 0], "ArenaView ", 4, 3, pvp),
    row(302, "冠军对抗赛", [1, 0, 0], "", 5, 1, pvp),
    row(303, "全球竞武", [1, 0, 0], "", 0, 2, pvp),
    row(401, "实训基地", [0, 0, 35], "GuildAdventureView", 0, 3, boss),
    row(402, "公会战", [1, 0, 0], "", 1, 1, pve),
    row(403, "巡防营", [1, 0, 0], "FriendBossView", 1, 2, boss),
    row(501, "好友切磋", [1, 0, 0], "NewLookupInfoView", 2, 3, pvp),
    row(601, "活动战斗", [1, 0, 0], "", 0, 1, pve),
    row(607, "世界首领", [1, 0, 0], "WorldBossView,0", 1, 2, boss),
    row(603, "王位争夺", [1, 0, 0], "ArmyView,0", 2, 3, pvp),
    row(604, "超凡首领", [1, 0, 0], "", 8, 2, boss, 21),
    row(605, "跨服首领", [1, 0, 0], "", 0, 2, boss),
    row(606, "主题首领", [1, 0, 0], "", 0, 2, boss),
    row(701, "军团战", [1, 0, 0], "GuildWarMainView", 0, 3, pvp),
    row(801, "天启", [1, 0, 0], "", 0, 3, boss, 32),
    row(901, "挑战boss", [1, 0, 0], "", 5, 2, boss),
    row(1000, "个人竞技-防守阵容", [1, 0, 0], "ArenaView ", 4, 3, pvp),
    row(1002, "冠军对抗赛-防守阵容", [1, 0, 0], "", 5, 1, pvp),
    row(1003, "封王", [0, 0, 0], "", 0, 3, pvp),
  ],
);
