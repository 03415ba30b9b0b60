/*
 * Gathers the drawings of the red packets under the names by which layouts ask for them, such as
 * "RedPackage/noPacket" on the empty page.
 */
import { emptySign } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import { burst, double, feast, letter, openPacket, pocket, redPacket } from "#assets/art/redPackets.ts";

export const pictures: Pictures = {
  feast: feast(600, 662),
  packet2: redPacket(2, 0.44),
  packet3: redPacket(3, 0.44),
  packet4: redPacket(4, 0.44),
  closed: redPacket(2, 1.5),
  opened: openPacket(2, 1.5),
  pocket: pocket(2, 1.5),
  letter,
  double,
  burst: burst("#ffd98a", 600),
  noPacket: emptySign("redPacket"),
};
