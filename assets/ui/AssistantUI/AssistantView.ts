/*
 * Lays out the assistant's screen: a banner with a figure, a greeting and the daily chest, and
 * below it a list that fills the rest. Two lists share the same box, and the `page` controller
 * shows one of them at a time. A row of the main list can show a progress bar and can hold a
 * nested list of summary lines. That nested list starts with no height, and the row's card is tied
 * to the row's height, so that the card can follow when the row grows.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { GreenBar } from "../common/values.ts";
import { edged, strong } from "../common/looks.ts";

/**
 * The children of the banner take their height from `top`, so they move together if the room does.
 */
const [left, top, width, height] = rooms.whole;

/**
 * There are three tabs but just two values of `page`, so the index of a tab cannot serve directly
 * as the index of a page.
 */
export const AssistantTabs = tabStrip(["今日事项", "我的资源", "获取途径"], { tabWidth: 150 });
/**
 * The 3 has to match the number of titles in the strip above.
 */
export const AssistantFrame = tabbedFrame("AssistantUI/AssistantTabs", 3, "assistant");

/** One line of a row that sums up several things. */
export const AssistantItem = component({
  size: [576, 52],
  controllers: { type: ["dark", "light"] },
  children: {
    plate: image("common/hollow", [0, 0, 576, 50]),
    nameText: text([20, 4, 300, 40], { ...strong, size: "label" }),
    numText: text([330, 4, 226, 40], { ...strong, size: "label", align: "right", rich: true }),
  },
  pages: { type: { light: { plate: { alpha: 0.55 } } } },
});

/** Something that the player can still do today, or that he owns. */
export const AssistantMainItem = component({
  size: [width, 112],
  controllers: { isProgress: ["no", "yes"], isHave: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, width, 106], { stick: "height" }),
    icon: loader([20, 16, 72, 72]),
    nameText: text([112, 12, 270, 42], { ...strong, size: "heading" }),
    progressBar: part<typeof GreenBar>("common/GreenBar", [112, 60, 300, 28], {
      inside: { title: { size: 1, alpha: 0 } },
    }),
    valueText: text([112, 56, 300, 36], { ...edged, size: "name", color: "#b9cbe8" }),
    foldBtn: button("common/UnfoldButton", [410, 22, 60, 62]),
    goBtn: button("common/BlueButton", [478, 20, 112, 66], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
    list: list([14, 106, 576, 0], { item: "AssistantUI/AssistantItem", scroll: "none", select: "none" }),
  },
  show: { progressBar: { isProgress: ["yes"] }, foldBtn: { isHave: ["yes"] } },
  pages: { isProgress: { yes: { valueText: { color: "#ffffff" } } } },
});

/**
 * The lowest piece with a size of its own, the chest's button, ends at 16 + 160 = 176, which
 * leaves 20 before the lists.
 */
const banner = 196;
/**
 * Takes the banner off the top and another 68 off the bottom. A room 900 high would leave 900 -
 * 196 - 68 = 636 for the lists.
 */
const content = [left, top + banner, width, height - banner - 68] as const;

/** Shows what the player can still do today, what he owns, and where he can get more. */
export const AssistantView = component({
  size: [640, 1136],
  controllers: { page: ["rows", "ways"], welfareDaily: ["waiting", "taken"] },
  children: {
    frame: part<typeof AssistantFrame>("AssistantUI/AssistantFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "小秘书" } },
    }),
    bubble: image("common/card", [196, top + 30, 254, 92]),
    helloTxt: text([214, top + 42, 222, 64], {
      size: "label",
      color: "#d3e0f8",
      fit: "height",
      lineSpacing: 4,
      text: "指挥官，今天还能做的事都记在这里。",
    }),
    figure: holder([110, top + 176, 0, 0], { touchable: false }),
    chest: holder([536, top + 92, 0, 0], { touchable: false }),
    chestTouch: button("AssistantUI/ChestTouch", [462, top + 16, 148, 160]),

    mainList: list(content, { item: "AssistantUI/AssistantMainItem", select: "none", stick: "height" }),
    resourceList: list(content, {
      item: "BeStrong/BeStrongResourceListItem",
      select: "none",
      stick: "height",
    }),
  },
  show: { mainList: { page: ["rows"] }, resourceList: { page: ["ways"] } },
});
