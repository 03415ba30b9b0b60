/*
 * Lays out the screen that shows the drawn cards. The controller status chooses between the
 * results, a hero and an opening effect. Within the results, typeC chooses between ten cards, one
 * card, a list or none of these, and cardEffect says how many cards are open. The controller
 * btnTypeCtl picks the set of buttons, and prize replaces the list with a hero. The card places
 * are computed once, and the helper named makes both the numbered children and their show entries
 * from them, so the names on both sides agree.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { hall } from "./hero.ts";
import { strong } from "../common/looks.ts";

const small = { inside: { title: { size: "name" } } } as const;

/** Repeats the draw. It shows the number of cards and the price. */
export const AgainButton = buttonComponent({
  size: [312, 84],
  controllers: { drawType: ["single", "ten"] },
  children: {
    plate: image("common/buttonGold", [0, 0, 312, 84]),
    caption: text([16, 4, 120, 66], {
      text: "再抽一次",
      size: "button",
      color: "#3a1c00",
      align: "center",
      ...strong,
    }),
    hollow: image("common/price", [144, 12, 154, 50]),
    icon: loader([152, 16, 42, 42]),
    title: text([198, 13, 92, 48], { size: "button", align: "center", ...strong }),
  },
  pages: { drawType: { ten: { caption: { text: "再抽十次" } } } },
});

// Ten cards lie in rows of three, four and three around the middle of the screen

const rows = [3, 4, 3];
/**
 * The steps between the middles of neighboring cards. At the scale of 0.88 a card of 160 by 214
 * covers about 141 by 188, which leaves gaps of about 6 and 12.
 */
const pitch = { x: 147, y: 200 };
/**
 * The halo, 620 by 620 at 10, 168, has the same middle by its own numbers and has to follow a
 * change here.
 */
const middle = { x: 320, y: 478 };
/**
 * The term (count - 1) / 2 is the middle index of a row, so a row is centered whatever its length.
 * The first card in a row of three lies at 320 - 147 - 80 = 93, and in the row of four at 320 -
 * 220.5 - 80 = 19.5. The rows start at 171, 371 and 571.
 */
const places = rows.flatMap((count, line) =>
  Array.from({ length: count }, (_, index): Box => [
    middle.x + (index - (count - 1) / 2) * pitch.x - 80,
    middle.y + (line - 1) * pitch.y - 107,
    160,
    214,
  ]),
);
/**
 * This index is 9, while the child names count from 1, so the last card is cardLoader10 and
 * cardItem10.
 */
const last = places.length - 1;
/** A single card uses the last place, but stands in the middle and is larger. */
const alone = { x: middle.x - 80, y: middle.y - 107, scale: 1.75 };

/**
 * The pivot in the middle makes a card scale around the center of its place. This is why the
 * single card can grow to 1.75 and still use the corner of an unscaled box, 240, 371.
 */
const onTable = { scale: 0.88, pivot: [0.5, 0.5], stick: "middle", group: "results" } as const;
/**
 * Has to list as many numbers as there are places. The cast in the helper below hides a
 * difference, so another number of cards in rows needs a change here too.
 */
type Place = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;
/**
 * Calls make once for each place and numbers the names from 1, although index starts at 0:
 * "cardItem" yields cardItem1 to cardItem10. The children use the box, and the show entries use
 * only the index.
 */
const named = <Name extends string, Value>(name: Name, make: (place: Box, index: number) => Value) =>
  Object.fromEntries(places.map((place, index) => [`${name}${index + 1}`, make(place, index)])) as Record<
    `${Name}${Place}`,
    Value
  >;

/** The first pages count the open cards and begin with 0 for one card. Then follow the pages for none and all. */
const turned = [...places.map((_, index) => String(index)), "none", "all"];
/**
 * The last card belongs to both layouts, because the single card borrows it. A cardItem also needs
 * cardEffect to be "all" or a number not below its index: page "3" opens cardItem1 to cardItem4,
 * and the single card, with index 9, opens at "9" or "all". Page "none" turns into NaN, which
 * compares as false, and "all" has its own test for the same reason.
 */
const layoutsOf = (index: number) => (index === last ? ["cards", "single"] : ["cards"]);

/**
 * The left box takes 240 from 30 on, and the right one the remaining 312 from 298 on, which is
 * exactly the width of AgainButton.
 */
const [leftBox, rightBox] = row([30, 932, 580, 84], [240, "*"], 28);
/**
 * Ties a child to the lower edge and to the group "results", which shows only while status is
 * "cards". A control without the group would not be hidden with the results.
 */
const below = { stick: "bottom", group: "results" } as const;

/**
 * Several buttons share the left and right boxes, so their show entries must exclude each other.
 * On the left, surebtn goes with "again" and "none", and remainBtn with "unlimited". On the right,
 * "again" shows btnAgain for cards or a single card but againSummonbtn for the list, and
 * "unlimited" shows awardBtn. With "none", surebtn moves to 200, which centers its width of 240 in
 * 640. With a prize, surebtn and againSummonbtn move down by 80, from 932 to 1012.
 */
export const SummonIngView = component({
  size: [640, 1136],
  controllers: {
    typeC: ["cards", "none", "list", "single"],
    cardEffect: turned,
    status: ["cards", "hero", "opening"],
    btnTypeCtl: ["again", "unlimited", "none"],
    prize: ["no", "yes"],
  },
  children: {
    ground: image("common/ground", [-2, -2, 644, 1140], { stick: ["width", "height"] }),
    closeBg: hall,
    results: group(),
    prizeHero: part("SummonIngView/SummonIngHero", [0, -2, 640, 1140], {
      stick: ["width", "height"],
      touchable: false,
      group: "results",
    }),
    prizeNew: part("SummonIngView/NewMark", [92, 736, 58, 34], {
      stick: "middle",
      visible: false,
      group: "results",
    }),
    ribbon: image("common/ribbon", [140, 50, 360, 76], { group: "results" }),
    title: text([160, 50, 320, 70], {
      text: "招募结果",
      size: "title",
      color: "#3a1c00",
      align: "center",
      group: "results",
      ...strong,
    }),
    halo: image("SummonIngView/halo", [10, 168, 620, 620], { stick: "middle", group: "results" }),
    ...named("cardLoader", (place) => loader(place, { sizing: "stretch", ...onTable, touchable: false })),
    ...named("cardItem", (place) => part("SummonIngView/SummonIngCardItem", place, onTable)),
    list: list([24, 150, 592, 680], {
      item: "SummonIngView/ResultCell",
      flow: "grid",
      columns: 4,
      gap: [2, 12],
      margin: [2, 8, 0, 8],
      align: "center",
      valign: "middle",
      select: "none",
      stick: "height",
      group: "results",
    }),
    skipTip: text([120, 822, 400, 34], {
      text: "点击屏幕跳过",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      visible: false,
      ...below,
      ...strong,
    }),

    btnismovie: button("common/CheckButton", [230, 864, 190, 50], { title: "跳过动画", ...below }),
    surebtn: button("common/BlueButton", leftBox!, { title: "确定", ...below }),
    btnAgain: part<typeof AgainButton>("SummonIngView/AgainButton", rightBox!, below),
    againSummonbtn: button("common/GoldButton", rightBox!, { title: "再来一次", ...below }),
    mustMark: image("SummonIngView/discount", [548, 912, 68, 36], { visible: false, ...below }),
    img_1: text([548, 912, 64, 34], {
      text: "九折",
      size: "label",
      align: "center",
      visible: false,
      ...below,
      ...strong,
    }),

    notYours: text([40, 868, 560, 38], {
      size: "name",
      color: "#ffd36a",
      align: "center",
      visible: false,
      ...below,
      ...strong,
    }),

    remainCount: text([120, 880, 400, 38], {
      size: "heading",
      color: "#ffd36a",
      align: "center",
      ...below,
      ...strong,
    }),
    remainBtn: button("common/BlueButton", leftBox!, { title: "继续抽取", ...below }),
    awardBtn: button("common/GoldButton", rightBox!, { title: "就要他们", ...below }),

    btnShare: button("common/BlueButton", [18, 56, 110, 60], { title: "分享", group: "results", ...small }),
    btnClose: button("common/CloseButton", [562, 56, 60, 62], { group: "results" }),
    groupHero: part("SummonIngView/SummonIngHero", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    mcGroup: holder([320, 500, 0, 0], { stick: "middle", touchable: false }),
  },
  show: {
    results: { status: ["cards"] },
    groupHero: { status: ["hero"] },
    mcGroup: { status: ["opening"] },
    ...named("cardLoader", (_, index) => ({ typeC: layoutsOf(index) as "cards"[] })),
    ...named("cardItem", (_, index) => ({
      typeC: layoutsOf(index) as "cards"[],
      cardEffect: turned.filter((page) => page === "all" || Number(page) >= index),
    })),
    halo: { typeC: ["single"] },
    list: { typeC: ["list"], prize: ["no"] },
    prizeHero: { typeC: ["list"], prize: ["yes"] },
    prizeNew: { typeC: ["list"], prize: ["yes"] },
    btnismovie: { btnTypeCtl: ["again"], prize: ["no"] },
    surebtn: { btnTypeCtl: ["again", "none"] },
    btnAgain: { btnTypeCtl: ["again"], typeC: ["cards", "single"] },
    againSummonbtn: { btnTypeCtl: ["again"], typeC: ["list"] },
    remainCount: { btnTypeCtl: ["unlimited"] },
    remainBtn: { btnTypeCtl: ["unlimited"] },
    awardBtn: { btnTypeCtl: ["unlimited"] },
  },
  pages: {
    btnTypeCtl: { none: { surebtn: { x: 200 } } },
    prize: { yes: { surebtn: { y: 1012 }, againSummonbtn: { y: 1012 } } },
    typeC: { single: { [`cardLoader${last + 1}`]: alone, [`cardItem${last + 1}`]: alone } },
  },
});
