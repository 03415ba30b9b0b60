import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { LimitButton } from "./icons.ts";
import type { CityMap } from "./city.ts";
import type { HomeChat } from "./chat.ts";

const [wide, high, low] = [78, 90, 71];
const icons = { item: "Home/HomeIcon", select: "none", scroll: "none" } as const;
const dot = (x: number) => image("common/redDot", [x, -10, 26, 28], { visible: false });

/** The player's present story task. */
export const StoryButton = buttonComponent({
  size: [284, 52],
  controllers: { isMax: ["task", "all"] },
  children: {
    plate: image("common/pill", [0, 2, 284, 48], { stick: "width" }),
    sign: image("Home/story", [12, 8, 36, 36]),
    context: text([56, 10, 216, 30], {
      text: "{title} {numStr}",
      size: "label",
      rich: true,
      variables: true,
      valign: "middle",
      fit: "shrink",
    }),
    chapterTxt: text([56, 4, 216, 42], { size: "label", color: "#ffd36a", valign: "middle" }),
    imgRed: dot(262),
  },
  show: { context: { isMax: ["task"] }, chapterTxt: { isMax: ["all"] } },
});

/** The feature that opens next. */
export const OpenButton = buttonComponent({
  size: [284, 52],
  children: {
    plate: image("common/pill", [0, 2, 284, 48]),
    sign: image("Home/module", [12, 8, 36, 36]),
    title: text([56, 4, 216, 42], { size: "label", rich: true, valign: "middle" }),
    imgRed: dot(262),
  },
});

/** The features behind the button "更多". */
export const HomeMenu = component({
  size: [360, 104],
  children: {
    panel: image("common/panel", [0, 0, 360, 108], { stick: "width" }),
    listIcon3: list([16, 9, 4 * 82, high], { ...icons, flow: "row", gap: [4, 0], stick: "width" }),
  },
});

/** The offers that have no room beside the map. */
export const OfferMenu = component({
  size: [360, 204],
  children: {
    panel: image("common/panel", [0, 0, 360, 204], { stick: "height" }),
    offerList: list([24, 12, 3 * 104, 180], { ...icons, flow: "grid", columns: 3, gap: [39, 4] }),
  },
});

/** The controls over the city. The upper and the lower bar are separate windows. */
export const HomeView = component({
  size: [640, 1136],
  children: {
    map: part<typeof CityMap>("Home/CityMap", [0, 0, 640, 1136], { stick: ["width", "height"] }),

    // These stand in the sky, where they cover no names of buildings.
    storyBtn: part<typeof StoryButton>("Home/StoryButton", [88, 172, 284, 52]),
    openBtn: button("Home/OpenButton", [88, 232, 284, 52], { visible: false }),
    limitBtn: part<typeof LimitButton>("Home/LimitButton", [96, 294, wide, 112], { visible: false }),
    heroYokeBtn: button("Home/HomeIcon", [190, 294, wide, high], {
      title: "羁绊",
      icon: "Home/bond",
      visible: false,
    }),

    // The server's notices pass directly below the upper bar.
    listIcon1: list([8, 160, wide, high + 8], {
      ...icons,
      item: "Home/LowIcon",
      scroll: "vertical",
      margin: [0, 8, 0, 0],
    }),
    switchListIcon2: button("Home/FoldButton", [15, 258, 64, 44], { stickTo: "listIcon1", stick: "bottom" }),
    listIcon0: list([640 - 8 - 3 * wide - 2 * 8, 168, 3 * wide + 2 * 8, high], {
      gap: [8, 4],
      ...icons,
      flow: "grid",
      columns: 3,
      align: "right",
    }),
    // The list begins below two rows of activities. So it stays in place, no matter how many activities run.
    listIcon4: list([640 - 8 - wide, 352, wide, 5 * low], { ...icons, item: "Home/LowIcon" }),

    moreOffers: button("Home/FoldButton", [561, 352 + 5 * low, 64, 44], {
      stickTo: "listIcon4",
      stick: "bottom",
    }),
    offerMenu: part<typeof OfferMenu>("Home/OfferMenu", [188, 380, 360, 204], { visible: false }),

    listIcon5: list([8, 606, wide, 2 * high], { ...icons, stick: "bottom" }),
    switchListIcon5: button("Home/MenuButton", [8, 788, wide, high], { stick: "bottom" }),
    menu: part<typeof HomeMenu>("Home/HomeMenu", [92, 780, 360, 104], { stick: "bottom", visible: false }),

    homeChat: part<typeof HomeChat>("Home/HomeChat", [10, 934, 620, 64], { stick: "bottom" }),
  },
});
