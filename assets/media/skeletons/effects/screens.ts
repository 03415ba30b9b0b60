/*
 * Describes the moving pictures of screens as plain data: a table leads from skeleton to armature
 * to animation, and each animation holds a length and a list of layers. A layer draws a part,
 * names a slot, or does both. Small helpers produce layers that recur, and entries spread their
 * result and then add or replace fields, so the spread has to come first. The whole table is
 * evaluated once, when the module loads, so colours and shared effects must be declared above
 * their first use there.
 */
import { campColors, gold } from "#assets/art/colors.ts";
import type { Effect, Layer } from "./effect.ts";
import { bubble, circle, flash, halo, pillar, puff, rays, ring, rise, star } from "./marks.ts";
import {
  badge,
  band,
  brokenShield,
  chest,
  finger,
  greatSword,
  laurel,
  strip,
  trophy,
  warning,
} from "./things.ts";

/**
 * The main colour here comes from the common palette, so a change in colors.ts reaches these
 * effects too. Effects such as chestEffect read it while the module loads, so moving this line
 * below them would throw an error at start. Helpers like skillBanner take their colour as an
 * argument instead.
 */
const light = gold.light;
/**
 * In super_lg this colour alternates with light: strips with an odd index get sky, those with an
 * even index get light. Each strip starts 3 later than the one before, from 0 to 15, and the size
 * repeats as 2, 3, 4. A further height in that list would start at 18 and be light again.
 */
const sky = "#4fd2ff";
/**
 * The gate of ui_enlist turns a circle in this colour by 240 degrees while a smaller one in light
 * turns by 200 the other way. Its three rings start at 8, 20 and 32 and last 18 each, so they run
 * to 26, 38 and 50, and a new ring begins 6 before the last one ends.
 */
const magic = "#b06cff";
/**
 * Marks the opposing side in ui_vs and dzhf_difang, where it goes together with side -1, and
 * colours the alarm of qiangdilaixi. There the strips at y -116 and 116 have opposite x values and
 * opposite signs of size, so they cross the screen in opposite directions.
 */
const blood = "#ff5a4e";
/**
 * Used by rebirthLight and by the pillar of ui_sklh. The stars beside that pillar come from
 * rising, but a map replaces their times and sizes and keeps part, x, y and alpha. They start at
 * 0, 20, 40 and 60 and last 60 each, so the fourth ends at 120, exactly the length. A fifth would
 * need a longer animation.
 */
const leaf = "#3ecf8e";

/** After an eighth of a turn the rays look the same, so the animation can be repeated. */
const turningRays = (color: string, size: number, y = 0): Layer => ({
  part: rays(color),
  y,
  size,
  turn: [0, 45],
  ease: "linear",
});

/** Small shapes that fly up side by side. */
const rising = (part: Layer["part"], xs: number[], from: number, reach: number): Layer[] =>
  xs.map((x, index) => ({
    part,
    x,
    from: from + index * 4,
    to: from + index * 4 + 18,
    y: [20, -reach],
    size: [0.5, 1, 0.8],
    alpha: [0, 1, 1, 0],
  }));

/** Something that appears larger than it is and then stays at its size. */
const stamped = (slot: string, from: number, x = 0, y = 0): Layer => ({
  slot,
  from,
  x,
  y,
  ease: "backOut",
  size: [2.2, 1, 1, 1, 1],
  alpha: [0, 1, 1, 1, 1],
});

/**
 * Four entries of the table refer to this same object, so a change here shows in all of them, and
 * changing it at run time would do so too. The lists for turn and flat have eleven values each and
 * belong together: the chest is pressed to 0.94 just before it tips to -5 and stretches to 1.06.
 * Both end on their first value, as the halo does, so a repeat has no jump. The stars start at 18,
 * 22 and 26, and the last ends at 44 of 60.
 */
const chestEffect: Effect = {
  length: 60,
  times: 0,
  layers: [
    { part: halo(light), y: -60, size: [1.4, 1.8, 1.4], alpha: [0.5, 0.9, 0.5], ease: "sineInOut" },
    {
      part: chest,
      turn: [0, 0, 0, 0, -5, 5, -4, 3, 0, 0, 0],
      flat: [1, 1, 1, 0.94, 1.06, 1, 1, 1, 1, 1, 1],
      ease: "sineInOut",
    },
    ...rising(star(light), [-44, 36, 4], 18, 130),
  ],
};

/**
 * The name of a skill with the head of its hero. It slides in from the fighter's side. The scene of the fight contains
 * it, so it is drawn higher than the fighters.
 */
function skillBanner(color: string, side: 1 | -1): Effect {
  // Common height of band, head and text, so moving the banner means changing only this number.
  // Negative values lie further up. The strip adds 48 and therefore lies lower, at -470.
  const y = -518;
  // Turns a resting place into seven positions: 620 away on the fighter's side, 14 past the goal,
  // four times at rest, then 40 back towards the side. For side 1 the band rests at -120, which
  // gives -740, -106, -120 four times and -160. For side -1 the same numbers appear with opposite
  // signs. The places used below are whole numbers, so the rounding only matters if someone passes
  // fractions.
  const slide = (x: number) => [x - side * 620, x + side * 14, x, x, x, x, x - side * 40].map(Math.round);
  // Seven values to match the seven positions of slide: invisible at the far start, visible during
  // the rest, invisible again at the last step back. Whoever adds a position there should add a
  // value here, or fading and movement drift apart.
  const seen = [0, 1, 1, 1, 1, 1, 0];
  // The x values are multiplied by side, so both banners are mirror images: for side 1 the head
  // rests at -246, the text at -50. The band carries the sign in size and in flat, so their
  // product is 0.616 on both sides, while the strip carries it in size alone. The two slots carry
  // no sign, which keeps the head and the writing from being mirrored.
  return {
    length: 42,
    layers: [
      { part: strip(color), x: slide(side * 40), y: y + 48, size: 2.2 * side, flat: 0.5, alpha: seen },
      { part: band(color), x: slide(-side * 120), y, size: 1.4 * side, flat: 0.44 * side, alpha: seen },
      { slot: "touxiang", x: slide(-side * 246), y, alpha: seen },
      { slot: "wenzi", x: slide(-side * 50), y, alpha: seen },
    ],
  };
}

/** The two sides of a duel. The game adds the heads, names and powers. */
function duelSide(side: 1 | -1, color: string, ending: string): Layer[] {
  // Like the slide of the banner, but with 480 as the distance, 10 as the overshoot and no way
  // back, because both sides stay until the end. The band of side 1 rests at -165 and gets -645,
  // -155 and then -165 five times. Side -1 gets 645, 155 and 165.
  const slide = (x: number) =>
    [x - side * 480, x + side * 10, x, x, x, x, x].map((place) => Math.round(place));
  // Side 1 lies at y -84 and comes from the left, side -1 at 84 and from the right. The offsets of
  // 24 are not multiplied by side, so mingcheng stays above zhanlizhi in both halves: at -108 and
  // -60 above, at 60 and 108 below. The ending keeps the slots of the two calls apart: an empty
  // one gives touxiang, "1" gives touxiang1. Equal endings would make both halves name the same
  // slots.
  return [
    { part: band(color), x: slide(-side * 165), y: side * -84, size: side, flat: side },
    { slot: `touxiang${ending}`, x: slide(-side * 240), y: side * -84 },
    { slot: `mingcheng${ending}`, x: slide(-side * 110), y: side * -84 - 24 },
    { slot: `zhanlizhi${ending}`, x: slide(-side * 110), y: side * -84 + 24 },
  ];
}

/**
 * Has no times entry, unlike the waiting effects, and does not fade out completely: the pillar
 * ends at an alpha of 0.5 and the rays have no alpha list at all. The ring is finished at 20. The
 * four rising shapes start at 4, 8, 12 and 16, and the last one ends at 34, which leaves 11 of the
 * 45 without them.
 */
const raised: Effect = {
  length: 45,
  layers: [
    turningRays(light, 1.2, -60),
    { part: pillar(light), size: [0.6, 1.2, 1.1, 1.1], y: 60, alpha: [0, 0.9, 0.8, 0.5] },
    { part: ring(light), y: 56, to: 20, size: [0.3, 2.2], flat: 0.36, alpha: [1, 0.8, 0] },
    ...rising(rise(light), [-64, 58, -14, 30], 4, 190),
  ],
};

/** The badge of the free VIP, before and when the player gets it. */
const honour: Record<"VIPdaiji" | "ui_tequan_huizhang", Effect> = {
  VIPdaiji: {
    length: 90,
    times: 0,
    layers: [
      { part: halo(light), size: [2, 2.4, 2], alpha: [0.4, 0.8, 0.4], ease: "sineInOut" },
      { part: badge, y: [0, -8, 0], ease: "sineInOut" },
      ...rising(star(light), [-120, 110, -50, 70], 10, 110),
    ],
  },
  ui_tequan_huizhang: {
    length: 50,
    layers: [
      { ...turningRays(light, 2.2), alpha: [0, 1, 0.9, 0.9] },
      { part: badge, size: [2.2, 0.94, 1, 1, 1], alpha: [0, 1, 1, 1, 1], ease: "backOut" },
      { part: flash(light), from: 8, to: 22, size: [0.6, 3, 1.6], alpha: [1, 0.9, 0] },
      ...rising(star(light), [-150, 140, -70, 80], 12, 150),
    ],
  },
};

/** The farewell for dismissed heroes. */
const farewell: Effect = {
  length: 90,
  times: 0,
  layers: [
    { ...turningRays(light, 1.5), alpha: [0.5, 0.8, 0.5] },
    { part: ring(sky), size: [1, 1.6], alpha: [0.9, 0] },
    { part: halo(sky), size: [1, 1.2, 1], alpha: [0.6, 0.9, 0.6], ease: "sineInOut" },
    ...rising(star(light), [-70, 60, -10, 34], 10, 120),
  ],
};

/**
 * The three shapes start at 6, 10 and 14 and the last ends at 32, so the rest of the 60 belongs to
 * the halo alone. The halo returns to its first size and alpha, which hides the seam between two
 * runs.
 */
const rebirthLight: Effect = {
  length: 60,
  times: 0,
  layers: [
    { part: halo(leaf), size: [1.2, 1.5, 1.2], alpha: [0.4, 0.8, 0.4], ease: "sineInOut" },
    ...rising(rise(leaf), [-50, 44, 0], 6, 130),
  ],
};

/**
 * Builds a new effect for each call, so the shields of ui_hd and ui_fs share nothing but their
 * form. The bubble grows by only 5 percent, from 0.7 to 0.735, and comes back to its first size
 * and alpha so that the repeat is smooth.
 */
const shield = (color: string): Effect => ({
  length: 50,
  times: 0,
  layers: [{ part: bubble(color), size: [0.7, 0.735, 0.7], alpha: [0.65, 0.9, 0.65], ease: "sineInOut" }],
});

/** The platform below a hero that the player may draw. */
const pedestal = (color: string): Record<string, Record<string, Effect>> => ({
  pedestal: {
    wait: {
      length: 90,
      times: 0,
      layers: [
        { part: halo(color), size: [5.4, 5.9, 5.4], flat: 0.34, alpha: [0.7, 0.95, 0.7], ease: "sineInOut" },
        { part: circle(color), size: 2.3, flat: 0.32, alpha: 0.9 },
        { part: ring(light), size: [1.2, 3.8], flat: 0.32, alpha: [0.9, 0] },
        ...rising(star(light), [-150, 138, -70, 84], 8, 170),
        ...rising(rise(color), [-110, 112, 20], 30, 210),
      ],
    },
  },
});

/** The effects of screens, by skeleton, armature and animation. The screens use these names. */
export const screenEffects: Record<string, Record<string, Record<string, Effect>>> = {
  // Fights
  ui_zhandoukaishi: {
    start: {
      start: {
        length: 44,
        layers: [
          { part: halo(light), from: 9, size: [1, 4.6, 4, 2], alpha: [1, 0.9, 0.7, 0], glow: true },
          {
            part: greatSword,
            to: 38,
            x: [-330, 0, 0, 0, 0, 0],
            turn: [-80, 44, 40, 40, 40, 40],
            alpha: [1, 1, 1, 1, 1, 0],
          },
          {
            part: greatSword,
            to: 38,
            x: [330, 0, 0, 0, 0, 0],
            turn: [80, -44, -40, -40, -40, -40],
            alpha: [1, 1, 1, 1, 1, 0],
          },
          {
            part: flash(light),
            from: 9,
            to: 22,
            y: -40,
            size: [0.6, 2.4, 1.4],
            turn: [0, 30],
            alpha: [1, 1, 0],
          },
        ],
      },
    },
  },
  ui_vs: {
    start: {
      start: {
        length: 60,
        layers: [
          ...duelSide(1, campColors[2]!, ""),
          ...duelSide(-1, blood, "1"),
          { part: halo(light), from: 12, size: [1, 3, 2.4, 2.4], alpha: [1, 0.9, 0.6, 0.6], glow: true },
          {
            part: flash(light),
            from: 11,
            size: [0.4, 1.8, 1.2, 1.3, 1.2],
            turn: [0, 24],
            alpha: [1, 1, 1, 1],
          },
        ],
      },
    },
  },
  qiangdilaixi: {
    start: {
      start: {
        length: 56,
        layers: [
          { part: strip(blood), y: -116, x: [-500, 60, 120, 700], size: 2.6, alpha: [0, 1, 1, 0] },
          { part: strip(blood), y: 116, x: [500, -60, -120, -700], size: -2.6, alpha: [0, 1, 1, 0] },
          {
            part: halo(blood),
            size: [2, 4, 3, 4, 3, 4, 2],
            alpha: [0, 0.9, 0.5, 0.9, 0.5, 0.8, 0],
            glow: true,
          },
          { part: warning, size: [2, 1, 1.1, 1, 1.1, 1, 1], alpha: [0, 1, 1, 1, 1, 1, 0] },
        ],
      },
    },
  },
  super_lg: {
    start: {
      newAnimation: {
        length: 45,
        layers: [-260, -150, -60, 50, 140, 240].map((y, index) => ({
          part: strip(index % 2 ? sky : light),
          y,
          from: index * 3,
          size: 2 + (index % 3),
          x: [-620, 620, 620],
          ease: "linear",
          alpha: [0.9, 0.9, 0],
        })),
      },
    },
  },
  dzhf_wofang: { banner: { banner: skillBanner(campColors[2]!, 1) } },
  dzhf_difang: { banner: { banner: skillBanner(blood, -1) } },
  ui_hd: { shield: { shield: shield(sky) } },
  ui_fs: { shield: { shield: shield(light) } },
  ui_xsbs: {
    change: {
      ui_xsbs: {
        length: 28,
        layers: [
          { part: pillar(magic), size: [0.4, 1, 0.8, 0.3], alpha: [0, 1, 1, 0] },
          { part: halo(magic), from: 8, to: 24, y: -64, size: [0.6, 2, 1], alpha: [1, 1, 0], glow: true },
          { part: ring("#d9b3ff"), from: 8, size: [0.3, 1.8], flat: 0.4, alpha: [1, 0.8, 0] },
        ],
      },
    },
  },
  halo_boss: {
    halo: {
      halo_boss: {
        length: 60,
        times: 0,
        layers: [
          { part: halo(blood), size: [3, 3.5, 3], flat: 0.4, alpha: [0.7, 1, 0.7], ease: "sineInOut" },
          { part: circle(blood), size: [1.25, 1.4, 1.25], flat: 0.4, alpha: 0.9, ease: "sineInOut" },
        ],
      },
    },
  },
  ui_victory: {
    sign: {
      start: {
        length: 40,
        layers: [
          { part: rays(light), size: [0.4, 1.7, 1.6, 1.6], turn: [0, 30], alpha: [0, 1, 0.9, 0.9] },
          { part: laurel, y: 76, from: 8, size: [0.3, 1.05, 1, 1], ease: "backOut" },
          { part: trophy, size: [2.2, 0.95, 1, 1, 1], alpha: [0, 1, 1, 1, 1] },
          { part: flash(light), from: 8, to: 20, size: [0.6, 2.6, 1.6], alpha: [1, 0.9, 0] },
          ...rising(star(light), [-120, 112, -70, 66], 10, 120),
        ],
      },
    },
  },
  // The effects for gifts in the sky war, which all players see: a cup and a rocket
  ui_tqzjb: {
    cup: {
      start: {
        length: 60,
        layers: [
          { part: rays(light), size: [0.4, 2, 1.8, 0], turn: [0, 60], alpha: [0, 1, 0.9, 0] },
          { part: trophy, y: [300, 0, 0, 0, -60], size: [0.8, 2, 1.8, 1.8, 1.4], alpha: [0, 1, 1, 1, 0] },
          ...rising(star(light), [-170, 160, -90, 96], 10, 200),
        ],
      },
    },
  },
  ui_tqzhj: {
    rocket: {
      start: {
        length: 60,
        layers: [
          { part: pillar(blood), y: 300, to: 40, size: [0.6, 2.4, 2.8], alpha: [0, 1, 0] },
          { part: halo(blood), y: [520, -420], size: [1.2, 1.6], alpha: 1, ease: "quadIn" },
          { part: flash(light), from: 34, y: -260, size: [0.4, 4.4, 3], alpha: [1, 1, 0] },
          ...rising(star(light), [-220, 210, -120, 130, 20], 30, 320),
        ],
      },
    },
  },
  ui_fail: {
    sign: {
      start: {
        length: 40,
        layers: [
          {
            part: puff("#46567a"),
            from: 10,
            to: 34,
            x: [-10, -110],
            y: 70,
            size: [0.5, 1.5],
            alpha: [0.8, 0],
          },
          { part: puff("#46567a"), from: 10, to: 34, x: [10, 110], y: 70, size: [0.5, 1.5], alpha: [0.8, 0] },
          {
            part: brokenShield[0],
            x: [0, 0, -14, -14, -14],
            y: [-160, 0, 6, 6, 6],
            turn: [0, 0, -11, -10, -10],
          },
          {
            part: brokenShield[1],
            x: [0, 0, 14, 14, 14],
            y: [-160, 0, 14, 14, 14],
            turn: [0, 0, 13, 12, 12],
          },
        ],
      },
    },
  },
  ui_zhandouzhiyin: {
    arrow: {
      newAinimation: {
        length: 24,
        times: 0,
        layers: [{ part: rise(light), turn: 180, y: [0, 16, 0], ease: "sineInOut" }],
      },
    },
  },

  // Heroes, lineups and rewards
  ui_yxjg: { ui_yxjg: { ui_yxjg: farewell } },
  ui_qianwangchongzhianniu: { ui_qianwangchongzhianniu: { ui_qianwangchongzhianniu: rebirthLight } },
  ui_tequan_huizhang: { badge: honour },
  ui_zhanlingdengji: { raised: { wait: raised } },

  // Offers
  ui_rongyaotubiao: {
    crown: {
      wait: {
        length: 90,
        times: 0,
        layers: [
          { part: halo(light), size: [0.9, 1.15, 0.9], alpha: [0.25, 0.6, 0.25], ease: "sineInOut" },
          ...rising(star(light), [-34, 30, -6], 20, 44),
        ],
      },
    },
  },
  ui_rongyaojindutiao: {
    glow: {
      wait: {
        length: 50,
        times: 0,
        layers: [{ part: halo(light), size: [0.6, 0.8, 0.6], alpha: [0.7, 1, 0.7], ease: "sineInOut" }],
      },
    },
  },
  ui_guangmu: {
    curtain: {
      newAnimation: {
        length: 100,
        times: 0,
        layers: [
          { part: pillar(light), size: [2.4, 2.6, 2.4], alpha: [0.7, 1, 0.7], ease: "sineInOut" },
          { part: halo(light), size: [4.2, 4.6, 4.2], flat: 0.26, alpha: [0.6, 0.9, 0.6], ease: "sineInOut" },
          ...rising(star(light), [-130, 118, -70, 60, 0], 8, 360),
        ],
      },
    },
  },
  xslb: { gift: { wait: chestEffect } },
  xslb2: { gift: { wait: chestEffect } },
  ui_shangxiazhen: {
    place: {
      newAnimation: {
        length: 20,
        layers: [
          { part: pillar(sky), size: [0.4, 1, 0.9], alpha: [0, 1, 0] },
          { part: ring(sky), size: [0.3, 1.7], flat: 0.4, alpha: [1, 0.9, 0] },
        ],
      },
      newAnimation_1: {
        length: 16,
        layers: [
          { part: ring(sky), size: [1.5, 0.3], flat: 0.4, alpha: [0, 1, 0] },
          { part: pillar(sky), size: [0.9, 0.3], alpha: [0.8, 0] },
        ],
      },
    },
  },
  ui_enlist: {
    gate: {
      start: {
        length: 66,
        layers: [
          { part: circle(magic), size: [0, 2.2, 2.4, 2.6, 4.6], turn: [0, 240], alpha: [0, 1, 1, 1, 0] },
          { part: circle(light), from: 10, size: [0, 1.3, 1.5, 3.6], turn: [0, -200], alpha: [0, 1, 1, 0] },
          ...[8, 20, 32].map((from): Layer => ({
            part: ring("#d9b3ff"),
            from,
            to: from + 18,
            size: [4.6, 0.2],
            alpha: [0, 0.9],
          })),
          { part: halo(light), from: 20, size: [0.2, 1.5, 2.4, 12], alpha: [0.4, 1, 1, 0], glow: true },
          { part: rays(light), from: 44, size: [0.4, 3.4], turn: [0, 20], alpha: [1, 0] },
        ],
      },
    },
  },
  huodeyingxiong: {
    stage: {
      wait: {
        length: 120,
        times: 0,
        layers: [
          turningRays(light, 2.2, -60),
          {
            part: halo(light),
            y: 150,
            size: [4.4, 4.8, 4.4],
            flat: 0.3,
            alpha: [0.6, 0.8, 0.6],
            ease: "sineInOut",
          },
          { slot: "juese", y: 150 },
        ],
      },
    },
  },
  guajishouyi: {
    title: {
      guajishouyi: {
        length: 30,
        layers: [
          { part: rays(light), size: [0.3, 1.5, 1.4, 1.4], turn: [0, 24], alpha: [0, 0.9, 0.7, 0.7] },
          { part: laurel, from: 3, size: [0.3, 1.1, 1, 1], ease: "backOut" },
          stamped("guaji", 4, -92),
          stamped("shouyi", 9, 92),
          { slot: "guajishouyi", from: 16, size: [1, 1.25], alpha: [0.9, 0] },
        ],
      },
    },
  },
  ui_fankui: {
    stamp: {
      ui_fankui: {
        length: 45,
        layers: [
          {
            part: halo(light),
            from: 3,
            to: 22,
            size: [1, 3.4, 3],
            flat: 0.6,
            alpha: [1, 0.8, 0],
            glow: true,
          },
          { slot: "wenzi", size: [2.4, 0.94, 1, 1, 1, 1, 1], alpha: [0, 1, 1, 1, 1, 1, 0] },
          { slot: "wenzifaguang", from: 6, to: 24, size: [1, 1.3], alpha: [1, 0] },
        ],
      },
    },
  },
  ui_fulibaoxiang: { chest: { ui_fulibaoxiang: chestEffect } },
  // Light that runs along the edges of the quick fights
  ui_kszdxt: {
    line: {
      newAnimation: {
        length: 60,
        times: 0,
        layers: [
          { part: strip(light), size: 4, flat: 0.05, alpha: 0.7 },
          ...[0, 20, 40].map((from): Layer => ({
            part: strip(light),
            from,
            to: from + 20,
            ease: "linear",
            x: [-300, 220],
            size: 0.7,
            flat: 0.4,
            alpha: [0, 1, 1, 0],
          })),
        ],
      },
    },
  },
  ui_kszdbx: { chest: { Armature: chestEffect } },
  // The background of the tavern's privileges
  ui_qingbaotequan: {
    light: {
      ui_qingbaotequan: {
        length: 90,
        times: 0,
        layers: [
          { part: halo(light), size: [0.5, 0.62, 0.5], alpha: [0.5, 0.9, 0.5], ease: "sineInOut" },
          turningRays(light, 0.42),
        ],
      },
    },
  },
  xgnkq: {
    opened: {
      xgnkq: {
        length: 90,
        times: 0,
        layers: [
          turningRays(light, 1.4),
          { part: laurel, slot: "dikuang", y: 104 },
          { slot: "wenzi", y: -120 },
          { slot: "wenzi_00", y: -120 },
          { slot: "tubiao", size: [1, 1.06, 1], ease: "sineInOut" },
          { slot: "jineng", y: 96 },
        ],
      },
    },
  },

  // The hall of the army souls: the light behind the highest seat, and the background of the announcement of a new
  // holder
  ui_jhbj: {
    light: {
      caise: {
        length: 120,
        times: 0,
        layers: [
          { part: halo(magic), size: [2.6, 3, 2.6], alpha: [0.6, 0.9, 0.6], ease: "sineInOut" },
          turningRays(light, 1.3),
          ...rising(star(light), [-128, 120, -100, 96], 10, 130),
        ],
      },
    },
  },
  ui_fengwang: {
    light: {
      fengwang: {
        length: 90,
        times: 0,
        layers: [
          { part: halo(light), y: -120, size: [4.6, 5.2, 4.6], alpha: [0.6, 0.9, 0.6], ease: "sineInOut" },
          turningRays(light, 2.6, -120),
          ...rising(star(light), [-210, 200, -150, 150], 10, 260),
        ],
      },
    },
  },

  // The boss of all servers: the background of the great reward, and the place where players are revived
  ui_tbbg: {
    light: {
      wait: { length: 120, times: 0, layers: [turningRays(light, 2)] },
    },
  },
  ui_kffh: pedestal(sky),

  // The finger of the tutorial, and the effect of its tap
  ui_xinshouyindao: {
    ui_xinshouyindao: {
      wait: {
        length: 30,
        times: 0,
        layers: [
          { part: ring(light), from: 8, size: [0.2, 0.9], alpha: [0.9, 0] },
          { part: finger, x: [14, 0, 14], y: [14, 0, 14], size: [1, 0.94, 1], ease: "sineInOut" },
        ],
      },
    },
    ui_guide: {
      start: {
        length: 14,
        layers: [
          { part: ring(light), size: [0.2, 1.4], alpha: [1, 0] },
          { part: halo(light), to: 10, size: [0.4, 1.2], alpha: [1, 0], glow: true },
        ],
      },
    },
  },

  // The background of the crystal in a theme's draws
  ui_cjbj: {
    ui_cjbj: {
      wait: {
        length: 120,
        times: 0,
        layers: [
          { part: halo(magic), size: [4, 4.5, 4], alpha: [0.5, 0.8, 0.5], ease: "sineInOut" },
          { ...turningRays("#d9b8ff", 2.6), alpha: [0.5, 0.7, 0.5] },
          ...rising(star("#ffe6ff"), [-120, 110, -60, 76, 10], 10, 150),
        ],
      },
    },
  },

  // The platforms of the normal, the friendship and the high recruitment, and the rift
  ui_1_zm_dizuo_001: pedestal(sky),
  ui_1_zm_dizuo_002: pedestal("#ff7fb0"),
  ui_1_zm_dizuo_003: pedestal(gold.dark),
  ui_shikongliefeng: {
    rift: {
      ui_shikongliefeng: {
        length: 120,
        times: 0,
        layers: [
          { part: halo(magic), size: [6, 6.6, 6], alpha: [0.7, 0.9, 0.7], ease: "sineInOut" },
          { part: circle(magic), size: 3.2, turn: [0, 60], alpha: 0.8, ease: "linear" },
          { part: circle(sky), size: 2.1, turn: [0, -60], alpha: 0.8, ease: "linear" },
        ],
      },
    },
  },
  ui_sklh: {
    light: {
      guangzhu: {
        length: 60,
        times: 0,
        layers: [{ part: pillar(leaf), size: [1, 1.08, 1], alpha: [0.7, 1, 0.7], ease: "sineInOut" }],
      },
      // Small and slow, because the hero beside it is always visible.
      lizi: {
        length: 120,
        times: 0,
        layers: rising(star(light), [-74, 70, -62, 58], 0, 120).map((layer, index) => ({
          ...layer,
          from: index * 20,
          to: index * 20 + 60,
          size: [0.2, 0.4, 0.25],
        })),
      },
    },
  },
};
