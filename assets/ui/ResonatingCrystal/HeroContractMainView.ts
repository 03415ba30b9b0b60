/*
 * Lays out the page on which the player binds one of his heroes to a lent one for a number of
 * days. The upper half shows the two heroes side by side with an arrow between them, and the panel
 * below serves two purposes. While isSign is "open" it holds the hero list, the choice of days and
 * the price; once it is "signed" it holds the remaining time and the button to end the contract.
 * The parts of both heroes come from heroAt and are entered one by one under the names that the
 * view gives them.
 */
import { middle } from "#kit/layout/boxes.ts";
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
import { stars } from "../common/cells.ts";

/**
 * Spread after the other keys in this file, so a bold, outline or valign written before it would
 * be overridden. A text that needs a different one has to go without this look or set the key
 * after it.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Keeps the row of days and price and the two large buttons at the lower edge, while the panel and
 * the hero list follow the height. A new control in that row needs it too, or it would part from
 * its neighbors when the height changes.
 */
const low = { stick: "bottom" } as const;

/** A hero that the player can bind by contract. Heroes in a lineup are busy. */
export const ContractHeroItem = buttonComponent({
  size: [110, 110],
  controllers: { button: ["up", "selected"], lock: ["locked", "free"], isFight: ["no", "yes"] },
  children: {
    frame: part("common/HeroCell", [3, 2, 104, 104]),
    locked: image("common/locked", [26, 20, 56, 60]),
    busyPlate: image("common/toast", [6, 34, 98, 36]),
    busyTxt: text([3, 34, 104, 34], {
      text: "已上阵",
      size: "label",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    chosen: image("common/chosen", [-4, -5, 118, 118]),
  },
  show: {
    locked: { lock: ["locked"] },
    busyPlate: { isFight: ["yes"] },
    busyTxt: { isFight: ["yes"] },
    chosen: { button: ["selected"] },
  },
});

/**
 * A component of its own, placed by the main view at its full size of 604 × 56. There it ends at
 * 528, just above the panel that begins at 534.
 */
export const ContractDescription = component({
  size: [604, 56],
  passive: true,
  children: {
    txt: text([0, 0, 604, 56], {
      size: "label",
      color: "#cfe0ff",
      align: "center",
      lineSpacing: 4,
      ...strong,
    }),
  },
});

/** One of the two heroes: from top to bottom the figure, the camp, the name and the stars. */
function heroAt(x: number, together: string) {
  // The group is given by name, so it must be the key of a group among the children of the view.
  // All four parts carry it and thus belong to the same hero.
  const member = { group: together };
  return {
    model: holder([x, 382, 0, 0], { scale: 1.35, ...member }),
    camp: loader([x - 128, 396, 42, 42], member),
    name: text([x - 82, 394, 210, 44], { size: "button", fit: "shrink", ...strong, ...member }),
    stars: stars([x - 124, 440, 250, 28], 2, member),
  };
}
/**
 * The x is the middle of the figure, and the other parts are offset from it: here the camp starts
 * at 30 and the name runs from 76 to 286. The hint to choose a hero takes up the same side, from
 * 36 to 276.
 */
const own = heroAt(158, "myHeroGroup");
/**
 * Mirrors the player's hero around the middle of the page, as 158 + 482 = 640. The arrow, 56 wide
 * from 292, is centered on that axis at 320.
 */
const lent = heroAt(482, "signGroup");

/** Only visible in weeks with several heroes. */
const slot = (index: number) =>
  button("common/TabButton", [261, 116 + 64 * index, 118, 58], {
    title: `契约${["一", "二", "三"][index]}`,
    tab: ["signIndex", String(index)],
    visible: false,
  });

/**
 * A child without an entry in "show", such as the heroes or the panel, stays visible in both
 * states, so each new control for choosing or for a running contract needs its own entry. signBtn
 * and fireBtn occupy the same box and rely on this to keep out of each other's way. The three slot
 * buttons stand 64 apart, at 116, 180 and 244, and start hidden; each is tied to one page of
 * signIndex. In the hero list, five cells of 110 with four gaps of 4 take 566 of 584, leaving 18
 * for the side margins.
 */
export const HeroContractMainView = component({
  size: [640, 956],
  passive: true,
  controllers: { isSign: ["open", "signed"], signIndex: ["0", "1", "2"] },
  children: {
    ground: image("ResonatingCrystal/hall", [0, 0, 640, 540]),
    // The text stands beside the tallest hat.
    timeTxt: text([24, 74, 380, 34], {
      text: "本周剩余：{time=}",
      variables: true,
      size: "label",
      color: "#ffd36a",
      ...strong,
    }),
    signBtn1: slot(0),
    signBtn2: slot(1),
    signBtn3: slot(2),
    myHeroGroup: group(),
    signGroup: group(),
    emptyTxt: text([36, 270, 240, 70], {
      text: "在下方选择\n一位英雄",
      size: "name",
      color: "#9fb4d6",
      align: "center",
      lineSpacing: 4,
      ...strong,
    }),
    myGraph: own.model,
    myCampIcon: own.camp,
    myNameTxt: own.name,
    myListConfigStar: own.stars,
    contractGraph: lent.model,
    signCampIcon: lent.camp,
    signNameTxt: lent.name,
    signListConfigStar: lent.stars,
    arrow: image("common/arrow", [292, 314, 56, 56]),
    myTipsBtn: button("common/HelpButton", [18, 112, 60, 62], { group: "myHeroGroup" }),
    signTipsBtn: button("common/HelpButton", [562, 112, 60, 62], { group: "signGroup" }),
    desc: part<typeof ContractDescription>("ResonatingCrystal/ContractDescription", [18, 472, 604, 56]),

    panel: image("common/panel", [18, 534, 604, 416], { stick: "height" }),
    heroList: list([28, 542, 584, 240], {
      item: "ResonatingCrystal/ContractHeroItem",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [4, 8],
      margin: [8, 10, 4, 8],
      stick: "height",
    }),
    dayTxt: text([40, 790, 110, 62], { text: "签约天数", size: "name", ...strong, ...low }),
    cutBtn: button("common/MinusButton", [152, 790, 60, 62], low),
    dayPlate: image("common/hollow", [220, 794, 80, 54], low),
    numTxt: text([220, 794, 80, 54], {
      size: "button",
      color: "#ffd36a",
      align: "center",
      ...strong,
      ...low,
    }),
    addBtn: button("common/AddButton", [308, 790, 60, 62], low),
    priceTxt: text([400, 790, 60, 62], {
      text: "共需",
      size: "label",
      color: "#9fb4d6",
      valign: "middle",
      ...low,
    }),
    moneyIcon: loader([456, 800, 42, 42], low),
    moneyTxt: text([506, 790, 100, 62], { size: "button", ...strong, ...low }),
    signBtn: button("common/GoldButton", middle([18, 862, 604, 74], 240, 74), { title: "签订契约", ...low }),

    signedTxt: text([40, 626, 560, 50], {
      text: "契约生效中",
      size: "title",
      color: "#3ecf8e",
      align: "center",
      ...strong,
    }),
    useTxt: text([40, 742, 560, 40], {
      text: "把他放进阵容，就能以新形象出战",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      ...strong,
    }),
    signTimeTxt: text([40, 686, 560, 44], {
      text: "剩余时间：{time=}",
      variables: true,
      size: "heading",
      align: "center",
      ...strong,
    }),
    fireBtn: button("common/BlueButton", middle([18, 862, 604, 74], 240, 74), { title: "解除契约", ...low }),
  },
  show: {
    heroList: { isSign: ["open"] },
    dayTxt: { isSign: ["open"] },
    cutBtn: { isSign: ["open"] },
    dayPlate: { isSign: ["open"] },
    numTxt: { isSign: ["open"] },
    addBtn: { isSign: ["open"] },
    priceTxt: { isSign: ["open"] },
    moneyIcon: { isSign: ["open"] },
    moneyTxt: { isSign: ["open"] },
    signBtn: { isSign: ["open"] },
    signedTxt: { isSign: ["signed"] },
    signTimeTxt: { isSign: ["signed"] },
    useTxt: { isSign: ["signed"] },
    fireBtn: { isSign: ["signed"] },
  },
});

/** Presents the hero in the form that the contract lends him. */
export const SignSuccessView = component({
  size: [640, 1136],
  children: {
    groupHero: part("SummonIngView/SummonIngHero", [0, 0, 640, 1136], { stick: ["width", "height"] }),
  },
});
