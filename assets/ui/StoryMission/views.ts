/*
 * Lays out the story task dialog, the rows in its list and the screen that announces a chapter. A
 * row keeps two buttons and a text on the same spot at its right, and its state shows exactly one
 * of them. In the dialog, bigPlate, glow and bigTouch share one box, so the touch area covers the
 * whole big reward, and isReceive lights the glow. In the announcement, heroes and foes slide in
 * from opposite sides and both arrive at 1100, since the foes start at 300 and take 800.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { GreenBar } from "../common/values.ts";
import { dialogFrame } from "../common/frames.ts";
import { claimed, strong } from "../common/looks.ts";

/**
 * Adds centering to the shared look. Here strong is spread first, so align wins over a value that
 * strong may bring. The "as const" keeps "center" as a literal type; without it the type would
 * widen to string.
 */
const middle = { ...strong, align: "center" } as const;
/**
 * The shared look with a dark outline, for the texts of the big reward and of the announcement.
 * Users spread it first and write their own keys after it, and this order matters: a size, color
 * or align written before the spread would lose to the same key inside it. The task rows and the
 * dialog's other texts do not use it, so a change of the outline here leaves them as they are.
 */
const outlined = { ...strong, outline: "#0b1220" } as const;

/** A task of the chapter. */
export const StoryTaskRow = component({
  size: [520, 112],
  controllers: { state: ["open", "finished", "claimed"] },
  children: {
    card: image("common/card", [0, 0, 520, 108]),
    itemFrame: part("common/ItemCell", [12, 12, 104, 104], { scale: 0.8 }),
    contentTxt: text([110, 10, 270, 42], { ...strong, size: "name", fit: "shrink" }),
    pro: part<typeof GreenBar>("common/GreenBar", [110, 60, 264, 26]),
    btnGo: button("common/BlueButton", [392, 24, 112, 62], { inside: { title: { size: "name" } } }),
    btnReceive: button("common/GoldButton", [392, 24, 112, 62], { inside: { title: { size: "name" } } }),
    got: text([392, 32, 112, 44], { ...claimed, size: "name" }),
  },
  show: { btnGo: { state: ["open"] }, btnReceive: { state: ["finished"] }, got: { state: ["claimed"] } },
});

/** The present chapter: its story, its tasks, and their rewards. */
export const StoryMissionMainView = component({
  size: [584, 950],
  controllers: { isReceive: ["no", "yes"] },
  children: {
    frame: dialogFrame([584, 950], "剧情任务"),
    chapterTitle: text([40, 88, 110, 40], { ...strong, size: "heading" }),
    titleTxt: text([150, 88, 230, 40], { ...strong, size: "button" }),
    contentTxt: text([40, 132, 330, 112], { size: "label", color: "#b9cbe8" }),

    bigPlate: image("common/hollow", [388, 88, 160, 200]),
    glow: image("common/cardGold", [388, 88, 160, 200]),
    mcHero: holder([468, 252, 0, 0]),
    mcGraph: loader([418, 122, 100, 100]),
    bigRewardNumTxt: text([398, 206, 140, 36], { ...outlined, size: "heading", align: "right" }),
    numTxt: text([392, 254, 152, 32], {
      ...outlined,
      text: "第{value}章大奖",
      variables: true,
      size: "label",
      align: "center",
      color: "#ffd36a",
    }),
    imgRed: image("common/redDot", [530, 78, 26, 28], { visible: false }),
    bigTouch: button("StoryMission/RewardTouch", [388, 88, 160, 200]),

    rewardPlate: image("common/hollow", [32, 300, 520, 134]),
    rewardTxt: text([48, 304, 200, 32], { ...strong, size: "label", color: "#9fb4d6" }),
    rewardList: list([46, 340, 352, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    rewardBtn: button("common/GoldButton", [412, 344, 126, 70], { inside: { title: { size: "heading" } } }),

    taskList: list([32, 446, 520, 440], { item: "StoryMission/StoryTaskRow", gap: [0, 8], select: "none" }),
    tipsTxt: text([40, 892, 504, 34], { ...middle, size: "label", color: "#9fb4d6" }),
  },
  show: { glow: { isReceive: ["yes"] } },
});

/** Announces the next chapter. */
export const StoryMissionTransitionsView = component({
  size: [640, 560],
  children: {
    bgLoader: loader([0, 0, 640, 560], { sizing: "fill" }),
    heroes: holder([160, 500, 0, 0]),
    foes: holder([480, 508, 0, 0]),
    numTxt: text([0, 36, 640, 120], { ...outlined, size: 96, align: "center", color: "#ffd36a" }),
    titleTxt: text([0, 156, 640, 80], { ...outlined, size: 48, align: "center" }),
  },
  transitions: {
    t0: [
      { child: "heroes", for: 1100, from: { x: -360 }, to: { x: 0 } },
      { child: "foes", at: 300, for: 800, from: { x: 360 }, to: { x: 0 } },
      {
        child: "numTxt",
        for: 500,
        from: { scale: 1.6, alpha: 0 },
        to: { scale: 1, alpha: 1 },
        ease: "backOut",
      },
      { child: "titleTxt", at: 300, for: 500, from: { y: 40, alpha: 0 }, to: { y: 0, alpha: 1 } },
    ],
  },
});
