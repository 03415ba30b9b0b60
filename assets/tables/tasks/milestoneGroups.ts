/*
 * Builds the series of achievements for each tab from short entries that give only the first and
 * the last required number. `groups` fills in the defaults and calls `ladder`, which spaces the
 * aims between those two numbers and passes each through `round`. `luck` and `stars` produce
 * entries for deeds whose names contain numbers.
 */
import type { Deed } from "../taskType.ts";
import type { Gift } from "./gifts.ts";

/** A series of achievements about the same subject. */
interface Group {
  name: string;
  deed: Deed;
  gift: Gift;
  /** The required numbers for the tasks of all its achievements, in order. */
  aims: readonly number[];
}

export const tasksOfMilestone = 3;

/** Numbers that look round to players. */
const roundNumbers = [10, 12, 15, 20, 25, 30, 40, 50, 60, 80, 100];

/**
 * Above 10, `unit` scales the aim into the range of `roundNumbers`. For 141 the unit is 10, the
 * candidates 120 and 150 are 21 and 9 away, and the result is 150. In a tie the smaller number
 * stays, so 35 becomes 30.
 */
function round(aim: number): number {
  if (aim < 10) return Math.round(aim);
  const unit = 10 ** Math.floor(Math.log10(aim) - 1);
  const far = (number: number) => Math.abs(number * unit - aim);
  return unit * roundNumbers.reduce((best, number) => (far(number) < far(best) ? number : best));
}

/** Returns the required numbers for a group. They grow by the same factor from `first` to `last`. */
function ladder(first: number, last: number, milestones: number): number[] {
  const count = milestones * tasksOfMilestone;
  const aims: number[] = [];
  for (let index = 0; index < count; index++) {
    // The exponent runs from 0 to 1, so the ends are `first` and `last`. From 3 to 100 in six
    // steps, the aims are 3, 6, 12, 25, 50 and 100.
    const aim = first * (last / first) ** (index / (count - 1));
    // Short ranges round to equal numbers, so each aim is at least one above the previous one: 1
    // to 6 gives 1, 2, 3, 4, 5, 6 instead of 1, 1, 2, 3, 4, 6.
    aims.push(Math.max(round(aim), (aims.at(-1) ?? 0) + 1));
  }
  return aims;
}

type Entry = [name: string, deed: Deed, first: number, last: number, gift?: Gift, milestones?: number];
const groups = (...entries: Entry[]) =>
  entries.map(([name, deed, first, last, gift = "diamonds", milestones = 2]): Group => ({
    name,
    deed,
    gift,
    aims: ladder(first, last, milestones),
  }));

/**
 * The default two milestones need six different aims, hence a last aim of at least 6; for six
 * heroes the formula alone gives 0.
 */
const luck = (star: number, count: number, name: string): Entry => [
  name,
  `tens${star}x${count}`,
  1,
  Math.max(6, 30 - 5 * count),
  "contracts",
];
/** These begin with three stars. */
const starNames = [
  "初露锋芒",
  "小有名气",
  "崭露头角",
  "声名鹊起",
  "威震一方",
  "名扬四海",
  "万众瞩目",
  "一代宗师",
  "旷世奇才",
  "举世无双",
  "超凡入圣",
];
/**
 * Higher stars get smaller last aims: 150 for three stars, 57 for four, and 6 for thirteen, where
 * the formula gives only 5.
 */
const stars = starNames.map((name, index): Entry => {
  const last = Math.max(6, Math.round(150 / (index + 1) ** 1.4));
  return [name, `star${index + 3}`, index < 2 ? 10 : 1, last, "experience"];
});

/** The groups of each tab. The number of a group is its position in the list. */
export const milestoneGroups: Readonly<Record<number, readonly Group[]>> = {
  1: groups(
    ["招兵买马", "draws", 10, 2000, "contracts", 3],
    ["求贤若渴", "highDraws", 5, 1000, "contracts"],
    ["以友会友", "friendDraws", 5, 500],
    ["阵营集结", "campDraws", 5, 300],
    ["裂缝来客", "riftDraws", 3, 200],
    ["十全十美", "tenDraws", 3, 200],
    ["四星收藏", "drawn4", 10, 500, "experience"],
    ["五星收藏", "drawn5", 3, 200, "experience"],
    ["下次一定", "plainTens", 1, 20, "contracts"],
    luck(4, 1, "好的开始"),
    luck(4, 2, "好事成双"),
    luck(4, 3, "三阳开泰"),
    luck(4, 4, "四季发财"),
    luck(4, 5, "五福临门"),
    luck(4, 6, "六六大顺"),
    luck(5, 2, "双喜临门"),
    luck(5, 3, "三星高照"),
    luck(5, 4, "天选之人"),
    ["命中注定", "riftHits", 1, 8, "contracts"],
    ["擦肩而过", "riftMisses", 1, 8, "contracts"],
  ),
  2: groups(
    ["群英荟萃", "handbook", 10, 70, "bars"],
    ...stars,
    ["登峰造极", "heroLevel", 30, 300, "bars", 3],
    ["人才济济", "heroes", 15, 150],
    ["星光大道", "starUps", 1, 150],
    ["千锤百炼", "trainings", 10, 3000],
    ["来去自由", "dismissals", 10, 800],
  ),
  3: groups(
    ["步步高升", "towerFloor", 10, 300, "bars"],
    ["每日功课", "dailyCopies", 10, 600],
    ["星际远征", "starWars", 10, 500],
    ["破除幻境", "spaceFloors", 5, 150],
  ),
  5: groups(
    ["以武会友", "arenaFights", 5, 500],
    ["常胜将军", "arenaWins", 5, 300, "bars"],
    ["问鼎王座", "thrones", 3, 100],
    ["慧眼识人", "championBets", 1, 50],
  ),
  6: groups(
    ["慷慨解囊", "donations", 5, 300],
    ["同仇敌忾", "guildBosses", 5, 300],
    ["并肩作战", "guildWars", 1, 50, "bars"],
  ),
  7: groups(
    ["军需常客", "shop1", 3, 200],
    ["英雄知己", "shop2", 3, 200],
    ["军团后盾", "shop5", 3, 200],
    ["竞技行家", "shop6", 3, 200],
    ["星际商旅", "shop8", 3, 200],
    ["黑市熟客", "shop16", 3, 200],
    ["招募常客", "shop31", 3, 200],
  ),
  8: groups(
    ["风雨无阻", "logins", 2, 400, "bars", 3],
    ["指挥若定", "playerLevel", 10, 120, "bars", 3],
    ["势如破竹", "stage", 20, 600, "bars", 3],
    ["细水长流", "income", 10, 1500],
    ["争分夺秒", "quickExploration", 5, 800],
    ["能工巧匠", "forged", 10, 1500],
    ["精打细算", "shop51", 5, 300],
    ["情谊无价", "friendGifts", 10, 3000],
    ["屠龙勇士", "worldBosses", 5, 300],
  ),
};
