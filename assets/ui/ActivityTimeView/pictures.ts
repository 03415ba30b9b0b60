import { emptySign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";

export const pictures: Pictures = { noActivity: emptySign("hourglass"), noAnswer: emptySign("satellite") };
