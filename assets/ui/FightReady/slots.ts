import { component, holder, image, loader, part, shape, text } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";

/** The parts of one side of a lineup. */

/** The position of the hero's feet in the three components of a slot. */
export const feet = { mark: [66, 27], hero: [60, 150], down: [46, 4] } as const;

/**
 * A place for a hero. While the player drags a hero over the field, all places are visible, and the one below the hero
 * glows.
 */
export const SlotMark = component({
  size: [132, 54],
  passive: true,
  controllers: { side: ["own", "enemy"], held: ["free", "taken"], cover: ["off", "on"], open: ["no", "yes"] },
  children: {
    stand: image("FightReady/stand", [0, 0, 132, 54]),
    standRed: image("FightReady/standRed", [0, 0, 132, 54]),
    free: image("FightReady/ghost", [11, -112, 110, 150]),
    opened: image("FightReady/placeOpen", [0, 0, 132, 54]),
    covered: image("FightReady/placeCover", [0, 0, 132, 54]),
    plus: image("common/plus", [50, -36, 32, 32]),
  },
  show: {
    stand: { side: ["own"] },
    standRed: { side: ["enemy"], held: ["taken"] },
    free: { side: ["own"], held: ["free"] },
    opened: { open: ["yes"], cover: ["off"] },
    covered: { cover: ["on"] },
    plus: { side: ["own"], held: ["free"], cover: ["off"] },
  },
  transitions: {
    life: [swing("free", 1800, { alpha: 1 }, { alpha: 0.55 })],
  },
});

/** The figure of a hero. */
export const UI_FightReadyHeroLeft = component({
  size: [120, 170],
  passive: true,
  children: {
    area: shape([10, 20, 100, 145], { colorAlpha: 0, touchable: true }),
    shadow: loader([5, 132, 110, 36]),
    graphHero: holder([60, 150, 0, 0], { scale: 1.15 }),
  },
});

/** The camp and the level below the hero's feet. */
export const UI_FightReadyHeroLeftDown = component({
  size: [92, 32],
  passive: true,
  children: {
    plate: image("common/pill", [12, 3, 80, 26]),
    iconRace: loader([0, 0, 32, 32]),
    labelLv: text([34, 3, 54, 24], {
      text: "{value=1}级",
      variables: true,
      size: "note",
      bold: true,
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
  },
});

const mark = (x: number, y: number, side: "own" | "enemy" = "own") =>
  part<typeof SlotMark>("FightReady/SlotMark", [x, y, 0, 0], { on: { side } });

/** The player's places on the left and the enemy's on the right: two in the front row, four behind them. */
export const SlotBoard = component({
  size: [640, 620],
  passive: true,
  children: {
    pos21: mark(390, 455, "enemy"),
    pos22: mark(390, 296, "enemy"),
    pos23: mark(490, 584, "enemy"),
    pos24: mark(570, 440, "enemy"),
    pos25: mark(570, 296, "enemy"),
    pos26: mark(490, 152, "enemy"),
    pos11: mark(250, 455),
    pos12: mark(250, 296),
    pos13: mark(150, 584),
    pos14: mark(70, 440),
    pos15: mark(70, 296),
    pos16: mark(150, 152),
  },
});
