import { row } from "#kit/layout/boxes.ts";
import { button, component, holder, image, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";

const plate: Box = [20, 116, 600, 84];
const incomes = row([40, 156, 560, 34], ["*", "*", "*", "*"], 8);
const income = (box: Box) =>
  text(box, { size: 20, bold: true, color: "#ffe6a3", align: "center", valign: "middle", fit: "shrink" });

/** The land in which the heroes roam, and the way to the next stage. */
export const ExplorationView = component({
  size: [640, 1136],
  children: {
    ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    hookScene: holder([0, 0, 640, 1136]),
    plate: image("common/hollow", plate),
    names: text([40, 120, 560, 36], {
      ...{ size: 26, bold: true, align: "center", valign: "middle", outline: "#0b1220" },
    }),
    now0: income(incomes[0]!),
    now1: income(incomes[1]!),
    now2: income(incomes[2]!),
    now3: income(incomes[3]!),
    btnBoss: button("common/GoldButton", [190, 900, 260, 84], { title: "挑战关卡", stick: "bottom" }),
    btnLv: button("common/GrayButton", [190, 900, 260, 84], { stick: "bottom", visible: false }),
  },
});
