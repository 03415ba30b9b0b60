import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  down: sign("down", "#eaf1ff", 6),
  done: sign("check", "#3ecf8e", 7),
  flag: sign("flag", "#ffd36a", 4),
};
