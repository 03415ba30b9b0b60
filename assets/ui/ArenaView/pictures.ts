import { chestPictures } from "#assets/art/chests.ts";
import { emptySign } from "#assets/art/emblems.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";
import { bracketPictures } from "./championBracket.ts";
import { waitingPodium } from "./waitingPodium.ts";

const shut = (color: string) => chestPictures(color).boxReady!;
const { boxGlow, boxTaken } = chestPictures("#ffffff") as Required<Pictures>;

/** A mark at the edge of a record that shows the result of the fight. */
const side = (color: string): Picture => ({
  svg: `<rect width="8" height="88" rx="4" fill="${color}"/>`,
  width: 8,
  height: 88,
});

export const pictures: Pictures = {
  boxGlow,
  boxTaken,
  // The boxes for few, more and many challenges
  chest1: shut("#c9803f"),
  chest2: shut("#4aa8ff"),
  chest3: shut("#ffb02e"),
  defence: sign("shield"),
  records: sign("scroll"),
  shop: sign("shop"),
  help: sign("help"),
  noRecords: emptySign("scroll"),
  waitingPodium,
  replay: sign("play"),
  prevGroup: sign("back"),
  nextGroup: sign("next"),
  line: { svg: '<rect width="4" height="4" fill="#fff"/>', width: 4, height: 4 },
  ...bracketPictures,
  winBar: side("#3ecf8e"),
  lossBar: side("#ff5a4e"),
};
