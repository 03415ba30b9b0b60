import { table } from "#declarations/tables.ts";

/** The heroes that a new player can earn in his first days. */
export interface ActivityCreateRoleHeroRow {
  /** In seconds: how long the activity lasts after the role's creation. */
  time: number;
  /** The conditions of the tasks: a stage of the idle world, a number of login days, and the super monthly card. */
  con1: number;
  con2: number;
  con3: number;
  /** The hero of each task, and the hero for all of them. */
  heroID1: number;
  heroID2: number;
  heroID3: number;
  heroID: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activityCreateRoleHero: ActivityCreateRoleHeroRow;
  }
}

export const activityCreateRoleHero = table(
  "activityCreateRoleHero",
  ["time"],
  [
    {
      time: 259_200,
      con1: 50,
      heroID1: 30_403,
      con2: 2,
      heroID2: 20_407,
      con3: 1,
      heroID3: 30_508,
      heroID: 60_504,
    },
  ],
);
