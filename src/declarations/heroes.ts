/** The camp of a hero. */
export enum CardRaceType {
  RACE_1 = 1, // modern
  RACE_2, // conquest
  RACE_3, // empire
  RACE_4, // ancient
  RACE_5, // prehistoric
  RACE_6, // future
  RACE_FULL = 99, // all camps
}

/** The occupations of heroes by number. `JobType` has the same five by their role. */
export const CardJobType = { JOB_1: 1, JOB_2: 2, JOB_3: 3, JOB_4: 4, JOB_5: 5 } as const;

export enum JobType {
  job_outPut = 1, // damage
  job_ctl, // control
  job_help, // support
  job_ass, // assassination
  job_explode, // demolition
}

enum Property {
  power = 1,
  hp,
  speed,
  defence,
  level,
}

/** Properties with an icon. */
export const PropertyType = { Type: Property } as const;

/** The state of a hero bond. */
export enum HeroYokeStatusType {
  not,
  get,
  got,
}

/** Operations of the soul fusion. */
export enum RONGHUN_OPT {
  QUERY = 1,
  ATTACK,
  HP,
  TUPO, // break-through
  RESET,
}

/** The kinds of recruitment. Odd numbers draw one card, even ones ten. */
export enum SUMMON_TYPE {
  NORMAL_1 = 1,
  NORMAL_10 = 2,
  HIGH_1 = 3,
  HIGH_10 = 4,
  FRIENDSHIP_1 = 5,
  FRIENDSHIP_10 = 6,
  INTEGRAL = 7,
  INTRO = 9,
  UNLIMIT = 11,
  UNLIMIT_CONFIRM = 12,
  CRAZY = 14,
  CRAZYQUICK = 16,
  BRAKVANE_1 = 101,
  BRAKVANE_10 = 102,
  LIMIT_1 = 201,
  LIMIT_10 = 202,
  CHOSE_1 = 403,
  CHOSE_10 = 404,
}
