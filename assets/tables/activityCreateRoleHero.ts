import { table } from "#declarations/tables.ts";

/** The heroes whom a new player can earn in his first days. */
export interface ActivityCreateRoleHeroRow {
  /** How long it takes, in seconds from the role's creation. */
  time: number;
  /** What the tasks ask for: a stage of the idle world, days of logging in, the super monthly card. */
  con1: number;
  con2: number;
  con3: number;
  /** The hero of each task, and the one who comes at the end. */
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
