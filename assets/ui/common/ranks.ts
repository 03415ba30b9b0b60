/*
 * Draws the medals of the first three places and lays out the rows that show a place in a ranking.
 * `rankMarks` gives the children and `rankShow` the rules that tie them to the pages of `rank`, so
 * a component spreads both and declares `rankPages`. `placeReward` and `PrizedPlace` do this, each
 * with a second controller, `own`, that swaps the plain card for the golden one. The keys of
 * `medals` must match the picture names that `medal` asks for.
 */
import { darker, gold, lighter } from "#assets/art/colors.ts";
import { circle, down } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ChildOptions } from "#kit/layout/source.ts";
import type { FacePanel } from "./heads.ts";

/**
 * A player's place in a ranking. The first three have a medal behind the number. The row needs the controller "rank".
 */

export const rankPages = ["first", "second", "third", "other"] as const;

/**
 * The order is the place: index 0 colours `medal1`. A fourth colour would add a picture, but
 * `rankMarks` and `rankShow` name their three medals by hand.
 */
export const rankColors = [gold.light, "#c3cede", "#d08a4e"] as const;

const medal = (place: number, x: number, y: number, options: ChildOptions) =>
  image(`common/medal${place}`, [x, y, 60, 60], options);

/**
 * The medals share one spot, so a rule must pick one of them. The text is wider than a medal but
 * has the same centre: at x = 42 the medal spans 42 to 102 and the text 34 to 110, both centred on
 * 72. The options come first in the text, so its own settings win over the caller's.
 */
export const rankMarks = (x: number, y: number, options: ChildOptions = {}) => ({
  medal1: medal(1, x, y, options),
  medal2: medal(2, x, y, options),
  medal3: medal(3, x, y, options),
  rankText: text([x - 8, y + 5, 76, 48], {
    ...options,
    size: "button",
    bold: true,
    outline: "#0b1220",
    align: "center",
    valign: "middle",
    fit: "shrink",
  }),
});

/**
 * The number has no rule here. `placeReward` adds one, because `bandTxt` takes its place on the
 * page "other"; `PrizedPlace` adds none, so its number isn't bound to a page.
 */
export const rankShow = {
  medal1: { rank: ["first"] },
  medal2: { rank: ["second"] },
  medal3: { rank: ["third"] },
} as const;

const middle = { stick: "middle" } as const;

/** The reward for a range of places. The player's own row is golden. `PlaceReward` fills the component, which can grow taller. */
export const placeReward = (width: number) =>
  component({
    size: [width, 104],
    controllers: { rank: rankPages, own: ["no", "yes"] },
    children: {
      card: image("common/card", [0, 0, width, 104], { stick: "height" }),
      ownCard: image("common/cardGold", [0, 0, width, 104], { stick: "height" }),
      ...rankMarks(42, 20, middle),
      bandTxt: text([10, 26, 126, 48], {
        ...middle,
        size: "button",
        bold: true,
        align: "center",
        valign: "middle",
        fit: "shrink",
      }),
      rewardList: list([width - 420, 10, 408, 84], {
        ...middle,
        item: "common/MiddleCell",
        flow: "row",
        gap: [14, 0],
        scroll: "none",
        select: "none",
      }),
    },
    show: {
      ...rankShow,
      rankText: { rank: ["first", "second", "third"] },
      bandTxt: { rank: ["other"] },
      card: { own: ["no"] },
      ownCard: { own: ["yes"] },
    },
  });

/** A player's place in a ranking with his result and his reward, for `PrizedPlace`. */
export const PrizedPlace = component({
  size: [560, 84],
  controllers: { rank: rankPages, own: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 560, 84]),
    ownCard: image("common/cardGold", [0, 0, 560, 84]),
    ...rankMarks(18, 12),
    face: part<typeof FacePanel>("common/FacePanel", [94, 8, 92, 92], { scale: 0.74 }),
    nameTxt: text([184, 4, 178, 38], {
      size: "name",
      bold: true,
      color: "#cfe0ff",
      valign: "middle",
      fit: "shrink",
    }),
    valueTxt: text([184, 42, 178, 34], { size: "label", color: "#ffd36a", valign: "middle", fit: "shrink" }),
    prizeList: list([366, 10, 182, 64], {
      item: "common/SmallCell",
      flow: "row",
      gap: [6, 0],
      align: "right",
      scroll: "none",
      select: "none",
    }),
  },
  show: { ...rankShow, card: { own: ["no"] }, ownCard: { own: ["yes"] } },
});

/**
 * Later circles cover earlier ones: first the shadow, then the face with its rim, then an inner
 * ring. The shadow's centre is 3 lower than the face's, and it ends at 34 + 28 = 62, still within
 * the height of 64.
 */
const coin = (color: string): Picture => ({
  svg: `<defs>${down("m", [0, lighter(color, 0.35)], [1, darker(color, 0.2)])}</defs>${circle(32, 34, 28, "#000", 'opacity=".35"')}${circle(32, 31, 27, "url(#m)", `stroke="${darker(color, 0.45)}" stroke-width="3"`)}${circle(32, 31, 20, "none", `stroke="${darker(color, 0.3)}" stroke-width="2"`)}`,
  width: 64,
  height: 64,
});

export const medals: Pictures = Object.fromEntries(
  rankColors.map((color, index) => [`medal${index + 1}`, coin(color)]),
);
