/*
 * Turns the groups of each tab into one flat list of milestones. A group's aims are cut into
 * consecutive runs of tasksOfMilestone, and a run becomes one milestone. Its tasks share the
 * group's deed and differ in aim and gift.
 */
import type { Deed } from "../taskType.ts";
import { giftOf } from "./gifts.ts";
import { milestoneGroups, tasksOfMilestone } from "./milestoneGroups.ts";

interface Milestone {
  id: number;
  tab: number;
  text2: string;
  typeID: number;
  taskSort: number;
  drop: string;
  tasks: { deed: Deed; aim: number; drop: string }[];
}

const numerals = ["一", "二", "三"];
const gifts = ["10000_1001_50,30000_20004_3", "10000_1001_100,30000_20005_2", "10000_1001_200,30000_20005_5"];

/** All achievements with their tasks. The id 11021 is the first achievement of the second group in the first tab. */
export const milestones: readonly Milestone[] = Object.entries(milestoneGroups).flatMap(([tab, groups]) =>
  groups.flatMap(({ name, deed, gift, aims }, group) =>
    Array.from({ length: aims.length / tasksOfMilestone }, (_, index): Milestone => {
      // The gifts of the tasks are numbered from here too, so they count on through the group
      // instead of restarting at 1 with the next milestone.
      const first = index * tasksOfMilestone;
      const [typeID, taskSort] = [group + 1, index + 1];
      return {
        id: 10_000 + 1000 * Number(tab) + 10 * typeID + taskSort,
        tab: Number(tab),
        typeID,
        taskSort,
        text2: `${name}·${numerals[index]}`,
        drop: gifts[index]!,
        tasks: aims.slice(first, first + tasksOfMilestone).map((aim, place) => ({
          deed,
          aim,
          drop: giftOf(gift, first + place + 1),
        })),
      };
    }),
  ),
);
