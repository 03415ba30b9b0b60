/*
 * Computes the boxes of a knockout tree and builds its children from them. `placeOf` gives the
 * position of each plate, and `ways`, `joints` and `players` derive lines, replay buttons and
 * plates from it, so all three stay aligned when the spacing changes. Their results are records
 * keyed by generated names, which `PKlist` merges into one component. `BracketPage` sets that
 * component below the tabs and the buttons that change the group.
 */
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { stroke } from "#assets/art/marks.ts";
import { button, buttonComponent, component, image, part, text } from "#kit/layout/layout.ts";
import type { Child } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

/** The bracket of the championship. It shows three rounds at a time, from left to right. */

const [plateWidth, plateHeight] = [152, 60];
/**
 * `PKlist` has its size from these: 8 plates of 98 make its height of 784, and two steps of 226
 * plus a plate of 152 make its width of 604.
 */
const [pitch, step] = [98, 226];
/**
 * Half of the space between two columns, here 37. An elbow takes the first half and the joint the
 * second.
 */
const half = (step - plateWidth) / 2;
const button60 = 60;

/** Each column is named by the number of players who were left when its matches began. */
const columns = [
  { name: 16, plates: 8 },
  { name: 8, plates: 4 },
  { name: 4, plates: 2 },
] as const;

/** A player's name. The loser of the match is faint. */
export const PlayerCampionItem = component({
  size: [plateWidth, plateHeight],
  controllers: { out: ["no", "yes"], self: ["own", "other"] },
  children: {
    card: image("common/card", [0, 0, plateWidth, plateHeight]),
    ownCard: image("common/cardGold", [0, 0, plateWidth, plateHeight]),
    nameTxt: text([8, 4, plateWidth - 16, plateHeight - 8], {
      size: "label",
      bold: true,
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
  },
  show: { card: { self: ["other"] }, ownCard: { self: ["own"] } },
  pages: { out: { yes: { nameTxt: { alpha: 0.45 }, card: { alpha: 0.6 }, ownCard: { alpha: 0.6 } } } },
});

/** Shows the fight of a match. */
export const ReportButton = buttonComponent({
  size: [button60, button60],
  children: {
    plate: image("common/roundBlue", [4, 3, 52, 54]),
    sign: image("ArenaView/replay", [16, 14, 28, 28]),
  },
});

/** The line from a plate to the middle of its pair. `height` is the distance between the two. */
const elbow = (height: number, isBelow: boolean): Picture => ({
  svg: stroke(isBelow ? `M0 ${height - 2}H${half - 2}V0` : `M0 2H${half - 2}V${height}`, "#ffffff", 4),
  width: half,
  height,
});

/**
 * Up and Down tell where the line goes from its plate, so the lower plate of a pair uses Up. The
 * heights of 49 and 98 must equal `away` in `ways` for columns 0 and 1. The last column needs no
 * elbow.
 */
export const bracketPictures: Pictures = {
  elbow16Up: elbow(pitch / 2, true),
  elbow16Down: elbow(pitch / 2, false),
  elbow8Up: elbow(pitch, true),
  elbow8Down: elbow(pitch, false),
};

/**
 * The lines are drawn in white, so that one picture can serve for both colours.
 */
const faint = "#56699a";
const gold = "#ffd36a";
/**
 * Stretches a small white square to the box, which is enough for any straight line.
 */
const line = (box: Box, color: string) => image("ArenaView/line", box, { color });

/** The middle of a plate's left edge. */
const placeOf = (column: number, plate: number): [x: number, y: number] => {
  // The distance doubles with each column, which puts a plate level with the middle of the pair
  // before it: the first two plates of column 0 are at 49 and 147, and the first of column 1 is at
  // 98.
  const apart = pitch * 2 ** column;
  return [column * step, plate * apart + apart / 2];
};

/**
 * Makes the line from each plate to the middle of its pair, twice in the same box: a faint one and
 * a gold one over it. Hiding the gold one brings the faint one back.
 */
function ways(): Record<string, Child> {
  const found: [string, Child][] = [];
  for (const [column, { name, plates }] of columns.entries()) {
    for (let plate = 0; plate < plates; plate++) {
      const [x, y] = placeOf(column, plate);
      // Plates count from 0 here, so the odd ones are the lower ones of their pairs. The generated
      // names count from 1.
      const isBelow = plate % 2 === 1;
      // Half the distance between the two plates of a pair: 49, 98 and 196.
      const away = (pitch / 2) * 2 ** column;
      // The last two plates stand one above the other with nothing to their right, so their lines
      // run straight from plate to plate and meet at y 392.
      const way = (color: string) =>
        column === 2
          ? line([x + plateWidth / 2 - 2, isBelow ? y - away : y, 4, away], color)
          : image(
              `ArenaView/elbow${name}${isBelow ? "Up" : "Down"}`,
              [x + plateWidth, isBelow ? y - away : y, half, away],
              { color },
            );
      found.push([`way${name}_${plate + 1}`, way(faint)], [`xian${name}_${plate + 1}`, way(gold)]);
    }
  }
  return Object.fromEntries(found);
}

function joints(): Record<string, Child> {
  const found: [string, Child][] = [];
  for (const [column, { name, plates }] of columns.entries()) {
    for (let plate = 0; plate < plates; plate += 2) {
      const [x] = placeOf(column, plate);
      // The middle of a pair is where the next column has its plate. For the last column this asks
      // for a column 3 that has no plates, but the formula still gives the right y, 392.
      const [, y] = placeOf(column + 1, plate / 2);
      const pair = `${name}_${plate + 1}_${plate + 2}`;
      const center = column === 2 ? x + plateWidth / 2 : x + plateWidth + half;
      if (column < 2) {
        // Starts 2 before the elbow's end, to cover the corner, and ends at the next column's left
        // edge: from 187 to 226 for column 0.
        const box: Box = [center - 2, y - 2, half + 2, 4];
        found.push([`joint${pair}`, line(box, faint)], [`xian${pair}`, line(box, gold)]);
      }
      // The button of 60 is centred on the joint and fits into the 74 between two columns.
      const box: Box = [center - button60 / 2, y - button60 / 2, button60, button60];
      found.push([`report${pair}`, button("ArenaView/ReportButton", box)]);
    }
  }
  return Object.fromEntries(found);
}

function players(): Record<string, Child> {
  const found: [string, Child][] = columns.flatMap(({ name, plates }, column) =>
    Array.from({ length: plates }, (_, plate) => {
      const [x, y] = placeOf(column, plate);
      const box: Box = [x, y - plateHeight / 2, plateWidth, plateHeight];
      return [`player${name}_${plate + 1}`, part("ArenaView/PlayerCampionItem", box)];
    }),
  );
  return Object.fromEntries(found);
}

/**
 * The order of the spreads is the order of the layers: lines first, then the replay buttons, then
 * the plates. The keys of the three records must stay distinct, since a later one would replace an
 * earlier one.
 */
export const PKlist = component({
  size: [604, 784],
  passive: true,
  children: { ...ways(), ...joints(), ...players() },
});

/**
 * `view` and `stage` are independent: the first shows the group's name and its two arrows, the
 * second only the tab `fight4Btn`.
 */
export const BracketPage = component({
  size: [604, 936],
  controllers: { view: ["group", "last"], stage: ["early", "late"] },
  children: {
    fight32Btn: button("common/TabButton", [0, 0, 130, 58], { title: "小组赛" }),
    fight4Btn: button("common/TabButton", [138, 0, 130, 58], { title: "八强赛" }),
    btnPrev: button("ArenaView/PrevGroup", [336, 0, 64, 62]),
    groupTxt: text([404, 0, 130, 60], {
      size: "heading",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
    btnNext: button("ArenaView/NextGroup", [538, 0, 64, 62]),
    pklist: part<typeof PKlist>("ArenaView/PKlist", [0, 110, 604, 784], { stick: "middle" }),
  },
  show: {
    fight4Btn: { stage: ["late"] },
    btnPrev: { view: ["group"] },
    btnNext: { view: ["group"] },
    groupTxt: { view: ["group"] },
  },
});

/**
 * Both arrows differ only in their picture. The page finds them by the names of the exports below.
 */
const turn = (sign: string) =>
  buttonComponent({
    size: [64, 62],
    children: {
      plate: image("common/roundBlue", [2, 0, 60, 62]),
      sign: image(`ArenaView/${sign}`, [16, 13, 32, 32]),
    },
  });
export const PrevGroup = turn("prevGroup");
export const NextGroup = turn("nextGroup");
