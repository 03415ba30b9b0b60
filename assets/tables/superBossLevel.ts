import { table } from "#declarations/tables.ts";
import { starDrop, winDrop } from "./items/superBoss.ts";
import { bossOfStage, difficulties, groupsOf, mapCount, stagesOfMap } from "./monsters/superBoss.ts";
import { siteOf } from "./superBoss/sites.ts";
import { StarTask } from "./superBossStarTask.ts";

/** A stage of the super boss. */
export interface SuperBossLevelRow {
  /** The last three digits are the position on the map, beginning with 1. */
  ID: number;
  /** The map of the stage. */
  nap: number;
  name: string;
  text: string;
  /** The position on the map. Then the kind and the position of the line to the next stage. */
  site: [x: number, y: number, line: number, lineX: number, lineY: number];
  /** The requirements: the score of the best heroes' blood weapons, and the cleared stage of the chapters. */
  limit: number;
  barrierLimit: number;
  /** The conditions for the stars: rows of `superBossStarTask` with their values. */
  conditions: [task: number, value: number][];
  /** The rewards for the stars, and the possible rewards of a victory at each difficulty. */
  starDrop: number[];
  viaDrop: number[];
  /** The number of attacks per day, and the price of each attack in action points. */
  challenge: number;
  expense: number;
  power: number;
  /** The hero whose figure the boss has. */
  Bossld: number;
  /** The monster groups of the waves, for each difficulty. The boss is in the last wave. */
  monster: number[][];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    superBossLevel: SuperBossLevelRow;
  }
}

const places: [name: string, text: string][][] = [
  [
    ["废弃车站", "末班车早已开走，站台上却还有脚步声。"],
    ["霓虹后街", "招牌忽明忽暗，有人在暗处等着你们。"],
    ["断桥哨卡", "桥面只剩一半，守军却多了一倍。"],
    ["地下武库", "这里的武器，足够再打一场大战。"],
    ["信号高塔", "切断信号，首领就叫不来援军。"],
    ["装甲工厂", "流水线从未停过，下一辆战车就要下线。"],
    ["中央广场", "全城的敌人都朝这里赶来。"],
    ["钢铁指挥部", "大门之后，就是这座城市真正的主人。"],
  ],
  [
    ["雾中渡口", "雾里传来船桨声，却看不见船。"],
    ["海盗集市", "在这里，什么都能买到，除了平安。"],
    ["沉船浅湾", "桅杆露出水面，宝藏还在船舱里。"],
    ["鲸骨礁", "巨鲸的肋骨，成了最坚固的城墙。"],
    ["风暴灯塔", "灯还亮着，守灯人早已换了主人。"],
    ["长船船坞", "趁战船还没下水，拆掉它们。"],
    ["雷鸣海峡", "两岸的鼓声，盖过了海浪。"],
    ["征服者旗舰", "登上旗舰，向海上的王者挑战。"],
  ],
  [
    ["城郊驿道", "驿站空无一人，马却备好了鞍。"],
    ["葡萄庄园", "丰收的季节，主人却忙着磨剑。"],
    ["角斗士学院", "这里的学徒，人人都想出名。"],
    ["引水长桥", "沿着水道，可以绕过三道城墙。"],
    ["百柱大厅", "每根石柱后面，都可能藏着一名卫兵。"],
    ["皇家斗兽场", "观众已经入座，只等你们登场。"],
    ["黄金甬道", "满地黄金，却没人敢弯腰。"],
    ["帝国王座", "王座上的人，从未输过一场仗。"],
  ],
  [
    ["沉睡石阵", "石头排成一圈，像是在守着什么。"],
    ["祭司回廊", "墙上的眼睛，一直跟着你们转。"],
    ["月亮井", "井水映出的，不是今晚的月亮。"],
    ["封印之门", "封印上的裂纹，又多了一道。"],
    ["神兵熔炉", "炉火烧了千年，仍在锻造神兵。"],
    ["星辰祭坛", "星光落下的地方，便是战场。"],
    ["云上天梯", "每一级台阶，都有人把守。"],
    ["众神之殿", "殿门大开，上古的首领正在等你们。"],
  ],
  [
    ["巨蕨丛林", "叶子比屋顶还大，叶子下面有东西在动。"],
    ["恐龙足迹", "脚印很新，而且不止一只。"],
    ["沸腾泥沼", "每走一步，都要先看看脚下。"],
    ["猎人营地", "火堆还热着，猎人去哪儿了？"],
    ["冰封裂谷", "寒风从谷底吹来，带着低吼。"],
    ["猛犸墓场", "巨兽长眠于此，请不要吵醒它们。"],
    ["熔岩河", "只有一条路能过河，敌人也知道。"],
    ["霸主巢穴", "荒原上最强的猎手，盯上了你们。"],
  ],
  [
    ["悬浮港口", "没有地面的港口，每一步都要小心。"],
    ["机械花园", "花是铁做的，刺也是。"],
    ["数据长廊", "你们的每一招，都已被记录。"],
    ["克隆车间", "敌人倒下一个，又走出来一个。"],
    ["反重力竞技场", "在这里，头顶也不安全。"],
    ["零度核心", "核心越冷，守卫越清醒。"],
    ["时间断层", "上一秒和下一秒，在这里同时开战。"],
    ["终极要塞", "打败最后的首领，改写未来。"],
  ],
];

/** The conditions for the second and the third star. The stages take turns with them. */
const others: [task: StarTask, value: number][][] = [
  [
    [StarTask.mostFallen, 2],
    [StarTask.mostRounds, 15],
  ],
  [
    [StarTask.mostRounds, 18],
    [StarTask.leastLife, 40],
  ],
  [
    [StarTask.leastLife, 30],
    [StarTask.mostFallen, 1],
  ],
  [
    [StarTask.mostFallen, 1],
    [StarTask.mostHeroes, 5],
  ],
];

/**
 * The power that hired heroes need for a victory. It grows faster towards the end. The last boss of a map is as strong
 * as a boss four stages later.
 */
function powerOf(map: number, index: number): number {
  const stage = stagesOfMap * (map - 1) + index + (index === stagesOfMap - 1 ? 4 : 0);
  return 100 * Math.round((16_000 + 1200 * stage + 80 * stage ** 2) / 100);
}

const firstBloodMap = 5;

function stage(map: number, index: number): SuperBossLevelRow {
  const all = stagesOfMap * (map - 1) + index;
  const [name, text] = places[map - 1]![index]!;
  return {
    ID: 1000 * map + index + 1,
    nap: map,
    name,
    text,
    site: siteOf(index, map % 2 === 0),
    limit: map < firstBloodMap ? 0 : 100 * (all + 1 - stagesOfMap * (firstBloodMap - 1)),
    barrierLimit: 80 + 7 * all,
    conditions: [[StarTask.win, 1], ...others[all % others.length]!],
    starDrop: difficulties.map((star) => starDrop(map, star)),
    viaDrop: difficulties.map((difficulty) => winDrop(map, difficulty)),
    challenge: 5,
    expense: 6,
    power: powerOf(map, index),
    Bossld: bossOfStage(all),
    monster: groupsOf(all),
  };
}

export const superBossLevel = table(
  "superBossLevel",
  ["ID"],
  Array.from({ length: mapCount }, (_, map) =>
    Array.from({ length: stagesOfMap }, (__, index) => stage(map + 1, index)),
  ).flat(),
);
