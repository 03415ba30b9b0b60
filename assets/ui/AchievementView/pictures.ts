import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  done: sign("check", "#3ecf8e", 7),
  flag: sign("flag", "#ffd36a", 4),
};
