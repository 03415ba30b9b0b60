/*
 * Gathers the two signs and the seven tab emblems of this view into one table of pictures.
 */
import { roundEmblem } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/**
 * The numbers skip 4, so `tab5` is the fourth tab.
 */
export const pictures: Pictures = {
  done: sign("check", "#3ecf8e", 7),
  flag: sign("flag", "#ffd36a", 4),
  // In the order of the tabs of the table `milestoneType`
  tab1: roundEmblem("ticket", "#3d7fd0"),
  tab2: roundEmblem("hero", "#e0559a"),
  tab3: roundEmblem("tower", "#8a63e0"),
  tab5: roundEmblem("cup", "#e0862a"),
  tab6: roundEmblem("guild", "#2fae74"),
  tab7: roundEmblem("shop", "#2f9fae"),
  tab8: roundEmblem("star", "#5a77ab"),
};
