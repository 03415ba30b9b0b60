/*
 * Draws what the result screens share and exports the measures that their own content is placed
 * by. The views in results.ts embed ResultFrame through their result helper, give it the height
 * from heightWith, and start their content near contentTop, which is 464. The cType controller
 * switches the whole frame between win and loss: the sign, the panel picture, the falling pieces
 * and the colours. Children that stick to "height" stretch with the frame, and those that stick to
 * "bottom" move with its foot, so the buttons follow the lower edge of the panel. The texts and
 * the button list are filled from outside.
 */
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  part,
  shape,
  text,
} from "#kit/layout/layout.ts";

/** The top of the panel below the sign of victory or defeat. */
export const panelTop = 292;
/**
 * The height below the panel. The empty part at the foot keeps the buttons away from 挑战关卡 on the next screen, which
 * many players tap at once.
 */
const below = 270;

/** The top of the first line under the best hero. */
export const contentTop = panelTop + 172;

/**
 * Gives the full height of a result from the height of its panel. A panel of 470 gives 292 + 470 +
 * 270 = 1032, and one of 370 gives 932. The view and its frame must both use this value, because
 * the panel picture stretches by the difference between that height and the one the frame is drawn
 * at.
 */
export const heightWith = (panel: number) => panelTop + panel + below;

/**
 * The size at which the frame is drawn, 1032. The 470 also appears in low and in the heights of
 * bgImg and coldImg, and all four must change together. Otherwise the panel would no longer end
 * 270 above the foot.
 */
const start = heightWith(470);
/**
 * The lower edge of the panel at the drawn size, 292 + 470 = 762. The buttons start 14 below it,
 * at 776, and the countdown ends at 904, which leaves 128 empty at the foot. In a view with a
 * panel of 370 the edge is at 662 and the buttons move up by the same 100, to 676.
 */
const low = panelTop + 470;

/** The game sets the look by its number: 1 goes on, 3 goes back. */
export const ResultButton = buttonComponent({
  size: [230, 104],
  controllers: { cType: ["plain", "next", "again", "return"] },
  children: {
    gold: image("common/buttonGold", [0, 0, 230, 72]),
    blue: image("common/buttonBlue", [0, 0, 230, 72]),
    title: text([10, 2, 210, 60], {
      size: "button",
      bold: true,
      color: "#ffffff",
      align: "center",
      valign: "middle",
    }),
    labelCountdown: text([-10, 74, 250, 28], {
      text: "{count=0}秒",
      variables: true,
      size: "note",
      color: "#ffd36a",
      align: "center",
      visible: false,
    }),
  },
  show: { gold: { cType: ["plain", "next"] }, blue: { cType: ["again", "return"] } },
  pages: { cType: { plain: { title: { color: "#3a1c00" } }, next: { title: { color: "#3a1c00" } } } },
});

/**
 * Makes the sign for one outcome. Both signs take the same box, and the show rules on cType let
 * one of them appear at a time. The pivot in the middle matters for the win transition: the word
 * shrinks from 2.6 to 1 around its own centre, while a pivot at the corner would make it slide
 * across the screen.
 */
const word = (words: string, color: string, outline: string) =>
  text([0, 186, 640, 72], {
    text: words,
    color,
    outline,
    outlineWidth: 5,
    size: 60,
    bold: true,
    align: "center",
    valign: "middle",
    pivot: [0.5, 0.5],
  });

/** The common parts of all results: the sign, the best hero, and the buttons. The frame grows with its window. */
export const ResultFrame = component({
  size: [640, start],
  passive: true,
  controllers: { cType: ["win", "loss"] },
  children: {
    beams: image("FightSettlement/beams", [-60, -240, 760, 760], { pivot: [0.5, 0.5], alpha: 0.55 }),
    glow: image("FightSettlement/glow", [60, -120, 520, 520], { color: "#ffb938" }),
    scraps: part("FightSettlement/Scraps", [0, 0, 640, 20]),
    ash: part("FightSettlement/Ash", [0, 0, 640, 20]),
    movie: holder([320, 112, 0, 0]),
    word: word("胜 利", "#fff3c8", "#8a3a06"),
    defeat: word("战 败", "#c9d8f2", "#1c2a4a"),
    labelTitle: text([80, 256, 480, 32], {
      size: "name",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
    bgImg: image("common/panelGold", [16, panelTop, 608, 470], { stick: "height" }),
    coldImg: image("FightSettlement/cold", [16, panelTop, 608, 470], { stick: "height" }),
    light: image("FightSettlement/glow", [36, panelTop + 2, 196, 176], { color: "#ffb938", alpha: 0.6 }),
    grapMode: holder([126, panelTop + 156, 0, 0]),
    crown: image("FightSettlement/crown", [250, panelTop + 20, 36, 36]),
    best: text([292, panelTop + 20, 180, 36], {
      text: "全场最佳",
      size: "name",
      bold: true,
      color: "#ffd36a",
      valign: "middle",
    }),
    labelPlayerName: text([252, panelTop + 58, 216, 40], {
      size: "button",
      bold: true,
      valign: "middle",
      fit: "shrink",
    }),
    hurtName: text([252, panelTop + 104, 56, 34], {
      text: "伤害",
      size: "label",
      color: "#9fb4d6",
      valign: "middle",
    }),
    labelMvpHurt: text([304, panelTop + 104, 168, 34], {
      size: "heading",
      bold: true,
      color: "#ffd36a",
      valign: "middle",
      fit: "shrink",
    }),
    btnDetail: button("common/BlueButton", [478, panelTop + 54, 126, 64], {
      title: "统计",
      inside: { title: { size: "heading" } },
    }),
    line: shape([40, contentTop - 6, 560, 2], { color: "#46639a", colorAlpha: 0.6 }),
    listButton: list([20, low + 14, 600, 104], {
      item: "FightSettlement/ResultButton",
      flow: "row",
      scroll: "none",
      select: "none",
      align: "center",
      gap: [24, 0],
      stick: "bottom",
    }),
    labelCountdown: text([0, low + 112, 640, 30], {
      text: "{count=9}秒后自动关闭",
      variables: true,
      size: "label",
      color: "#cfe0ff",
      outline: "#0b1220",
      outlineWidth: 5,
      align: "center",
      stick: "bottom",
    }),
  },
  show: {
    beams: { cType: ["win"] },
    scraps: { cType: ["win"] },
    word: { cType: ["win"] },
    defeat: { cType: ["loss"] },
    ash: { cType: ["loss"] },
    bgImg: { cType: ["win"] },
    coldImg: { cType: ["loss"] },
    light: { cType: ["win"] },
  },
  pages: {
    cType: {
      loss: {
        glow: { color: "#3f5a8c", alpha: 0.7 },
        labelTitle: { color: "#9fb4d6" },
      },
    },
  },
  transitions: {
    win: [
      {
        child: "beams",
        for: 24_000,
        again: 100,
        from: { rotation: 0 },
        to: { rotation: 360 },
        ease: "linear",
      },
      {
        child: "word",
        at: 120,
        for: 340,
        from: { scale: 2.6, alpha: 0 },
        to: { scale: 1, alpha: 1 },
        ease: "backOut",
      },
    ],
    loss: [
      {
        child: "defeat",
        at: 200,
        for: 900,
        from: { y: -26, alpha: 0 },
        to: { y: 0, alpha: 1 },
        ease: "sineOut",
      },
    ],
  },
});
