import { column, middle, row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, part } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { ItemFrame } from "../common/cells.ts";
import type { EmptyPage } from "../common/frames.ts";

/** Less than an `ItemCell`, since a bag shows many. */
export const BagCell = buttonComponent({
  size: [104, 104],
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]),
    imgRed: image("common/redDot", [86, -8, 26, 28], { visible: false }),
  },
});

/** An item of the bag that is put together from pieces, with how many there are. */
export const CoreCell = component({
  size: [104, 134],
  controllers: { c1: ["few", "enough", "whole"] },
  children: {
    frame: part("common/ItemCell", [0, 0, 104, 104]),
    pro1: part("common/BlueBar", [0, 108, 104, 24]),
    pro2: part("common/GreenBar", [0, 108, 104, 24]),
    imgRed: image("common/redDot", [86, -8, 26, 28], { visible: false }),
  },
  show: { pro1: { c1: ["few"] }, pro2: { c1: ["enough"] } },
});

// The bars of the home screen lie above and below.
const [page, tabs] = column([18, 122, 604, 874], ["*", 58], 10);
const [subTabs, corePage] = column(page, [58, "*"], 12);
const [tab1, tab2, tab4, tab3] = row(tabs, ["*", "*", "*", "*"], 6);
const [tab31, tab32] = row(subTabs, [146, 146], 6);

const tab = (box: Box) => button("common/TabButton", box, { stick: "bottom" });
const grid = { flow: "grid", columns: 5, gap: [12, 14], margin: [18, 18, 18, 18], select: "none" } as const;

export const NewBagView = component({
  size: [640, 1136],
  controllers: { c1: ["items", "cores"] },
  children: {
    ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    hollow: image("common/hollow", page, { stick: "height" }),
    list2: list(page, { item: "BagView/BagCell", ...grid, stick: "height" }),
    list1: list(corePage, { item: "BagView/CoreCell", ...grid, stick: "height" }),
    tab3_1: button("common/TabButton", tab31),
    tab3_2: button("common/TabButton", tab32),
    nothing: part<typeof EmptyPage>("common/EmptyPage", middle(page, 560, 400), {
      icon: "BagView/empty",
      stick: "middle",
      visible: false,
    }),
    line: image("common/barGold", [0, 992, 640, 6], { stick: "bottom" }),
    tab1: tab(tab1),
    tab2: tab(tab2),
    tab4: tab(tab4),
    tab3: tab(tab3),
  },
  show: {
    list2: { c1: ["items"] },
    list1: { c1: ["cores"] },
    tab3_1: { c1: ["cores"] },
    tab3_2: { c1: ["cores"] },
  },
});
