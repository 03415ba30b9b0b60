/*
 * Lays out the quick fight dialog, in which the `show` controller reveals the strip, the chest and
 * the hint only during a fight.
 */
import { component, digits, holder, image, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/**
 * `topDragon` and `downDragon` take their y from this box, 148 and 148 + 372 = 520, so they follow
 * its edges.
 */
const scene: Box = [0, 148, 640, 372];
/**
 * Fills the space between the two words, from 296 to 520. They have fixed places and must move
 * with it.
 */
const number: Box = [296, 48, 224, 64];
/**
 * Called twice, which gives two separate numbers in exactly the same place.
 */
const count = () => digits(number, { text: "{count=1}", font: "BattleFont4", size: 60, align: "center" });
/**
 * One character before or after the number, 64 wide.
 */
const word = (box: Box, caption: string) =>
  text(box, {
    text: caption,
    size: "title",
    bold: true,
    outline: "#0b1220",
    align: "center",
    valign: "middle",
  });

/**
 * Quick fights: each stage shows its duel in a strip of its land. Above that stand the chest and the number of the
 * stage.
 */
export const FastFightChapterView = component({
  size: [640, 580],
  controllers: { show: ["opening", "fighting"] },
  children: {
    panel: image("common/panelGold", [-20, 0, 680, 580]),
    plate: image("common/hollow", [216, 38, 384, 84]),
    word1: word([232, 48, 64, 64], "第"),
    levelText1: count(),
    levelText2: count(),
    word2: word([520, 48, 64, 64], "关"),
    scene: holder(scene),
    topDragon: holder([320, scene[1], 0, 0]),
    downDragon: holder([320, scene[1] + scene[3], 0, 0]),
    boxDragon: holder([105, 132, 0, 0]),
    hint: text([0, 534, 640, 34], {
      text: "点击窗外，打完这一场就结束",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      outline: "#0b1220",
    }),
  },
  show: { scene: { show: ["fighting"] }, boxDragon: { show: ["fighting"] }, hint: { show: ["fighting"] } },
});
