import { gold } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { path, starPath } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** A small star for a promotion that a hero has reached or can reach. */
const pip = (color: string): Picture => ({
  svg: path(starPath(12, 12, 11, 7, 4), color, 'stroke="#0b1220" stroke-width="1.5"'),
  width: 24,
  height: 24,
});

export const pictures: Pictures = {
  nobody: emptySign("hero"),
  pipOn: pip(gold.light),
  pipOff: pip("#35507f"),
  power: sign("fight", gold.light, 5.5),
};
