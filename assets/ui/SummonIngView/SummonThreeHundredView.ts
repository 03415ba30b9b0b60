/*
 * Lays out a dialog that shows the drawn heroes in a grid and asks for a decision. The type
 * controller swaps the two buttons of the open state for the single one of the closed state.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The mark reaches 10 pixels above the cell and 6 past its right edge. The vertical gap of 24 in
 * the list leaves room for it.
 */
export const NewHeroCell = buttonComponent({
  size: [104, 104],
  children: {
    frame: part("common/HeroCell", [0, 0, 104, 104]),
    new: part("SummonIngView/NewMark", [52, -10, 58, 34]),
  },
});

/**
 * Both buttons share 500 pixels less the gap of 24, so each is 238 wide.
 */
const [leftBox, rightBox] = row([50, 444, 500, 76], ["*", "*"], 24);

/** The ten heroes of the last draw, while the player has not decided whether he takes them. */
export const SummonThreeHundredView = component({
  size: [600, 560],
  controllers: { type: ["open", "closed"] },
  children: {
    frame: dialogFrame([600, 560], "上次结果"),
    remainCount: text([40, 84, 520, 34], {
      size: "heading",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
    }),
    ground: image("common/hollow", [20, 130, 560, 288]),
    list: list([26, 134, 548, 280], {
      item: "SummonIngView/NewHeroCell",
      flow: "grid",
      columns: 5,
      gap: [3, 24],
      margin: [6, 22, 6, 10],
      align: "center",
      select: "none",
    }),
    remainBtn: button("common/BlueButton", leftBox!, { title: "继续抽" }),
    awardBtn: button("common/GoldButton", rightBox!, { title: "就要他们" }),
    btnOk: button("common/BlueButton", [190, 444, 220, 76], { title: "确定" }),
  },
  show: { remainBtn: { type: ["open"] }, awardBtn: { type: ["open"] }, btnOk: { type: ["closed"] } },
});
