import { MoneyType } from "#declarations/MoneyType.ts";
import { textOf } from "../item.ts";

/** Rewards of the fog tower that have the number of a drop, because screens show them beforehand. */

export const floors = 21;
export const seasonLevels = 30;

/** The treasure that the boss of a floor guards. */
export const treasureOf = (floor: number) => 250_000 + floor;
/** The rewards of a season's level: one for everybody, one for players with the advanced pass. */
export const levelRewards = (level: number) => [250_100 + level, 250_200 + level] as const;
/** The reward of a task, by its difficulty. */
export const taskReward = (grade: number) => 250_300 + grade;

type Gift = readonly [item: number, count: number];
const textsOf = (...gifts: Gift[]) => gifts.map(([item, count]) => textOf(item, Math.floor(count))).join();

const { BADGE, CARD_EXP, chanzi, DIADOM, GOLD, putongheyue, zhadan } = MoneyType;
const [ore, crystal, particle] = [2077, 2078, 2079];
const [greyBox, greenBox, blueBox, purpleBox] = [20_310, 20_311, 20_312, 20_313];

/** The bosses of these floors also guard a bloodline. */
const boxes: Readonly<Record<number, number>> = {
  4: greyBox,
  7: greyBox,
  10: greenBox,
  13: greenBox,
  16: blueBox,
  19: blueBox,
  [floors]: purpleBox,
};

function treasure(floor: number): string {
  const box: Gift[] = boxes[floor] ? [[boxes[floor], 1]] : [];
  return textsOf(...box, [crystal, Math.ceil(floor / 4)], [GOLD, 20_000 + 5000 * floor]);
}

/** The gifts of six levels. They repeat five times, and each time they are larger. */
const tracks: readonly (readonly Gift[])[] = [
  [
    [chanzi, 4],
    [GOLD, 40_000],
    [ore, 30],
    [CARD_EXP, 40_000],
    [zhadan, 2],
    [DIADOM, 20],
  ],
  [
    [chanzi, 10],
    [crystal, 5],
    [putongheyue, 2],
    [particle, 2],
    [BADGE, 100],
    [DIADOM, 100],
  ],
];

function levelGift(track: number, level: number): string {
  const gifts = tracks[track]!;
  const [round, place] = [Math.floor((level - 1) / gifts.length), (level - 1) % gifts.length];
  const [item, count] = gifts[place]!;
  const isLastOfRound = place === gifts.length - 1;
  const grown: Gift = [item, count * (1 + round / 2)];
  return track && isLastOfRound ? textsOf(grown, [blueBox, 1]) : textsOf(grown);
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** Their contents by number. */
export const fogTowerRewards: Readonly<Record<number, string>> = Object.fromEntries([
  ...numbers(floors).map((floor) => [treasureOf(floor), treasure(floor)]),
  ...numbers(seasonLevels).flatMap((level) =>
    levelRewards(level).map((id, track) => [id, levelGift(track, level)]),
  ),
  [taskReward(1), textsOf([chanzi, 5])],
  [taskReward(2), textsOf([zhadan, 4])],
  [taskReward(3), textsOf([crystal, 6])],
]);
