import { emptySign } from "#assets/art/emblems.ts";
import { redPacket } from "#assets/art/items/goods.ts";
import { at } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

const packet = (color: string): Picture => ({
  svg: at(-38, -12, redPacket(color), 2),
  width: 118,
  height: 172,
});

/** The red packets of the guild, from the smallest to the greatest. */
export const packetPictures: Pictures = {
  packet1: packet("#e8604f"),
  packet2: packet("#d8342a"),
  packet3: packet("#a8182f"),
  noPacket: emptySign("redPacket"),
};
