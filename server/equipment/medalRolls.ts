import { runeSkill } from "#assets/tables/runeSkill.ts";
import type { RuneInfo } from "#schema/Rune_proto.ts";

/** The random attributes and skills of medals. The kind of a medal is its quality, from 1 to 6. */

type Ranges = Record<number, readonly number[]>;

/** The average value of the first attribute, by quality. It is a plain value and decides about the medal's picture. */
const mainValues: Ranges = {
  201: [60, 110, 190, 320, 520, 800],
  202: [240, 440, 760, 1280, 2080, 3200],
  203: [8, 15, 25, 42, 70, 105],
  204: [2, 4, 6, 9, 13, 18],
};
/** The other attributes are rates, in thousandths. */
const rates = [10, 15, 22, 30, 40, 50];
const rateAttributes = [211, 212, 213, 214, 215, 216, 217, 218, 219, 225];
/** For each quality: how many rates and skills a medal has, and the levels of its skills. */
const rateCounts = [0, 1, 1, 2, 2, 3];
const skillCounts = [0, 0, 1, 1, 1, 2];
const skillLevels = [[], [], [1], [1, 2], [2, 3], [3]];

const [plain, thousandths] = [1, 2];

const oneOf = <Entry>(entries: readonly Entry[]) => entries[Math.floor(Math.random() * entries.length)]!;

/** Changes a value by up to a fifth. */
const around = (value: number) => Math.max(1, Math.round(value * (0.8 + 0.4 * Math.random())));

/** Chooses some different entries. */
function someOf<Entry>(entries: readonly Entry[], count: number): Entry[] {
  const left = [...entries];
  return Array.from({ length: count }, () => left.splice(Math.floor(Math.random() * left.length), 1)[0]!);
}

export function rollMedal(quality: number): Pick<RuneInfo, "AttributeData" | "skillIds"> {
  const index = quality - 1;
  const main = Number(oneOf(Object.keys(mainValues)));
  const levels: readonly number[] = skillLevels[index]!;
  const names = [...new Set(runeSkill.rows.filter(({ lv }) => lv).map(({ name }) => name))];
  return {
    AttributeData: [
      { id: main, type: plain, value: around(mainValues[main]![index]!) },
      ...someOf(rateAttributes, rateCounts[index]!).map((id) => ({
        id,
        type: thousandths,
        value: around(rates[index]!),
      })),
    ],
    skillIds: someOf(names, skillCounts[index]!).map((name) => {
      const level = oneOf(levels);
      return runeSkill.rows.find((row) => row.name === name && row.lv === level)!.id;
    }),
  };
}
