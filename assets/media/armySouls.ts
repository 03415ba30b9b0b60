/*
 * Draws the pictures for the army souls from code, as SVG, and hands them over in two groups.
 * Portraits and niches go together into one sheet, while the hall, the proclamation and the
 * running lights are separate resources. A portrait begins with the general look for a soul's code
 * and camp, and the entry in `marks` under the soul's name then replaces single features. Niche
 * and light both take their size from `seat`, so they fit each other. Everything is built once,
 * when the module is loaded.
 */
import { bust } from "#assets/art/bust.ts";
import { darker, gold, lighter, mix, qualityColors } from "#assets/art/colors.ts";
import { type Camp, heroLook, type HeroLook } from "#assets/art/heroLook.ts";
import { lonelyLight } from "#assets/art/lights.ts";
import { across, around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { signs } from "#assets/art/signs.ts";
import { armysoul } from "#assets/tables/armysoul.ts";
import { clip } from "./clips.ts";
import type { Resources, Sheets } from "./resources.ts";

/** The army souls: their portraits, the seats and the hall. */

/** The characteristic sign of each soul. */
const marks: Record<string, Partial<HeroLook>> = {
  祖龙: {
    headwear: "crown",
    beard: "long",
    hair: "#2b2b33",
    clothes: "robe",
    back: "longCape",
    skin: "#f0c79c",
  },
  法皇: { headwear: "circlet", beard: "long", hair: "#e8e8f0", weapon: "staff", clothes: "robe" },
  龙皇: { headwear: "antlers", hair: "#3f8f6b", hairStyle: "long", weapon: "sword", clothes: "armor" },
  武皇: { headwear: "tiara", hairStyle: "long", weapon: "spear", back: "longCape", beard: "none" },
  僧王: { headwear: "none", hairStyle: "bald", beard: "full", weapon: "staff", clothes: "robe" },
  明王: { headwear: "circlet", mark: "paint", skin: "#7fb0e8", weapon: "sword" },
  地藏王: { headwear: "pointedHat", beard: "none", weapon: "staff", clothes: "robe", skin: "#f2d9b8" },
  骑士王: { headwear: "plumedHelmet", weapon: "shield", clothes: "armor", back: "cape" },
  毒王: { headwear: "hood", skin: "#9fc98a", weapon: "staff", mark: "scar" },
  猴王: {
    headwear: "circlet",
    skin: "#e0a468",
    hair: "#a8622c",
    beard: "full",
    hairStyle: "spiky",
    weapon: "staff",
  },
  狼爪: { headwear: "pelt", mark: "scar", weapon: "axe" },
  罗刹: { headwear: "hornedHelmet", skin: "#d97a6a", mark: "paint", weapon: "sword" },
  大将: { headwear: "plumedHelmet", beard: "moustache", clothes: "armor", weapon: "spear" },
  宗师: { headwear: "none", hairStyle: "bun", hair: "#e8e8f0", beard: "long", weapon: "sword" },
  不假仙: { headwear: "strawHat", beard: "goatee", weapon: "staff" },
  火太子: {
    headwear: "none",
    hairStyle: "spiky",
    hair: "#ff7a3a",
    build: "small",
    weapon: "spear",
    beard: "none",
  },
  药华佗: { headwear: "none", hairStyle: "bun", beard: "long", weapon: "staff", back: "pack" },
  霹雳火: { headwear: "bandana", hair: "#e0502e", beard: "full", build: "stout", weapon: "axe" },
  血斧: { headwear: "hornedHelmet", mark: "scar", beard: "full", build: "broad", weapon: "axe" },
  裁决者: { headwear: "hood", weapon: "axe", clothes: "robe", beard: "none" },
  影将臣: { headwear: "finnedHelmet", skin: "#b9b4d6", weapon: "sword", back: "longCape" },
  傀儡师: { headwear: "tricorne", mark: "paint", skin: "#efe4d0", beard: "none", weapon: "staff" },
  怒斧者: { headwear: "bandana", weapon: "axe", build: "broad", beard: "full" },
  自然法师: { headwear: "feathers", hair: "#4f9a4a", hairStyle: "braids", weapon: "staff" },
  灵魂法师: { headwear: "hood", skin: "#bcd6ff", weapon: "staff", beard: "none" },
  剑护卫: { headwear: "combatHelmet", weapon: "sword", clothes: "armor" },
  盗贼: { headwear: "hood", back: "scarf", mark: "scar", weapon: "sword", build: "slim" },
  铁锤: { headwear: "none", hairStyle: "bald", build: "broad", beard: "full", weapon: "axe" },
  修理师: { headwear: "goggles", hair: "#a8622c", back: "pack", weapon: "axe" },
  独眼海盗: { headwear: "tricorne", mark: "eyePatch", beard: "full", weapon: "sword" },
  士兵: { headwear: "combatHelmet", weapon: "spear", mark: "none", beard: "none" },
  绿兜斧手: { headwear: "pointedHood", color: "#4f9a4a", weapon: "axe" },
  毒法师: { headwear: "pointedHood", skin: "#9fc98a", weapon: "staff" },
  骨灵法师: { headwear: "skull", skin: "#e6e2d2", weapon: "staff", clothes: "robe" },
  青铜剑卫: { headwear: "wingedHelmet", color: "#b07a4a", weapon: "sword", clothes: "armor" },
  女贼: { headwear: "bandana", hairStyle: "ponytail", beard: "none", build: "slim", weapon: "sword" },
  毒锤: { headwear: "tusks", skin: "#9fc98a", build: "stout", weapon: "axe" },
  修复工: { headwear: "headset", mark: "glasses", weapon: "pistol", back: "pack" },
  紫兜斧手: { headwear: "pointedHood", color: "#9a5ce0", weapon: "axe" },
  永夜法师: { headwear: "hood", color: "#4a4f8f", skin: "#c9c4e6", weapon: "staff" },
  空间法师: { headwear: "circlet", hair: "#7a6cf0", hairStyle: "long", weapon: "staff" },
  白银剑卫: { headwear: "wingedHelmet", color: "#c3cede", weapon: "sword", clothes: "armor" },
  刺客: { headwear: "hood", color: "#5a5f74", back: "scarf", weapon: "sword", build: "slim" },
  猛锤者: { headwear: "ramHelmet", build: "broad", weapon: "axe", beard: "full" },
  锻造师傅: { headwear: "none", hairStyle: "bald", beard: "moustache", build: "stout", weapon: "axe" },
  锻造徒弟: { headwear: "bandana", build: "small", mark: "freckles", beard: "none", weapon: "axe" },
  老锤工: { headwear: "fieldCap", hair: "#e8e8f0", beard: "full", weapon: "axe" },
  爱心法师: { headwear: "tiara", hair: "#ff8fb8", hairStyle: "bob", beard: "none", weapon: "staff" },
  冷焰法师: { headwear: "pointedHat", hair: "#8fd6ff", hairStyle: "long", beard: "none", weapon: "staff" },
  黄金剑卫: { headwear: "wingedHelmet", color: "#ffc94a", weapon: "sword", clothes: "armor" },
  暗影者: { headwear: "hood", color: "#3d3558", skin: "#a79ac9", weapon: "sword" },
  老修理工: { headwear: "goggles", hair: "#e8e8f0", beard: "long", weapon: "axe", back: "pack" },
};

/**
 * The factor by which portraits exceed the size that `bust` gives them. It has to apply to the
 * drawing and to the stated size alike, otherwise the portrait would be cut off or have an empty
 * margin.
 */
const larger = 1.3;

/**
 * The name in the table is the key into `marks`, so a soul that is renamed there loses its
 * characteristic features without an error. Spreading a missing entry adds nothing, and such a
 * soul simply keeps the look from `heroLook`.
 */
function portrait({ code, name, race }: (typeof armysoul.rows)[number]): Picture {
  // The order matters: the later spread wins, so the features in `marks` override the general
  // ones. Features that an entry leaves out, such as the hair of 狼爪, stay as `heroLook` chose
  // them.
  const look = { ...heroLook(code, race[0] as Camp), ...marks[name] };
  const { svg, width, height } = bust(look, { ground: false });
  // The size is rounded to whole numbers, since the factor 1.3 rarely gives any: a width of 125
  // becomes 162.5 and then 163.
  return {
    svg: at(0, 0, svg, larger),
    width: Math.round(larger * width),
    height: Math.round(larger * height),
  };
}

/**
 * The size of a niche. The light around it is derived from this, but the paths in `niche` are
 * written for exactly 196 by 264 and do not follow a change.
 */
const seat = { width: 196, height: 264 };

/** A niche in the colour of the quality, with room for a name below. Higher qualities have a golden edge. */
function niche(quality: number): Picture {
  const { width, height } = seat;
  // Qualities count from 1 and the colours from 0, so quality 2 takes the entry with index 1. A
  // quality without an entry would leave `color` undefined, and the `!` hides that from the
  // compiler.
  const color = qualityColors[quality - 1]!;
  // A colour, which hides the outer `edge` with the size of the light inside this function.
  // Quality 3 still gets a lighter tone of its own colour, quality 4 is the first with gold.
  const edge = quality > 3 ? gold.edge : lighter(color, 0.3);
  const arch = "M24 204 V92 Q24 24 98 18 Q172 24 172 92 V204z";
  // A pillar whose shaft is 16 wide and starts at `x`. Its upper and lower ends are 22 wide and
  // thus stand out by 3 on both sides. The calls with 14 and 166 mirror each other around the
  // middle at 98: one shaft covers 14 to 30, the other 166 to 182.
  const pillar = (x: number) =>
    path(`M${x} 70 h16 v134 h-16z`, "url(#p)") +
    path(`M${x - 3} 62 h22 v9 h-22z M${x - 3} 197 h22 v9 h-22z`, edge);
  // The order of the parts is the order of the layers. The pillars come after the arch, because
  // they hide its straight sides at 24 and 172. The plate for the name begins at 206, right below
  // the pillars. The crown is drawn twice, first with a dark line of 9 and then with a golden one
  // of 5, which leaves a dark outline of 2 on each side.
  const svg = `<defs>${down("b", [0, mix(color, "#1b2a45", 0.5)], [1, "#101a2e"])}${around("l", [0.5, 0.55, 0.6], [0, lighter(color, 0.35)], [0.55, mix(color, "#16223a", 0.45)], [1, "#101a2e"])}${down("p", [0, mix(color, "#22345a", 0.35)], [1, darker(color, 0.65)])}${down("n", [0, mix(color, "#101a2e", 0.55)], [1, "#0b1220"])}</defs>
    <rect x="1" y="4" width="194" height="259" rx="16" fill="#000" opacity=".4"/>
    <rect x="3" y="3" width="190" height="256" rx="14" fill="url(#b)" stroke="${color}" stroke-width="4"/>
    ${path(arch, "url(#l)", `stroke="${edge}" stroke-width="3"`)}${pillar(14)}${pillar(166)}
    ${path("M8 206 H188 V244 Q188 254 178 254 H18 Q8 254 8 244z", "url(#n)")}${stroke("M10 206 H186", edge, 3)}
    ${quality > 3 ? at(83, 0, stroke(signs.crown, "#0b1220", 9) + stroke(signs.crown, gold.light, 5), 0.62) : circle(98, 17, 6, edge)}`;
  return { svg, width, height };
}

/** A light that runs around a seat. The origin is the middle of the seat. */
const edge = { width: seat.width + 14, height: seat.height + 12, margin: 8, round: 18 };
/**
 * The 24 steps divide one lap evenly. The last one is at 23/24 and not at 1, because that would
 * show the starting point twice when the animation repeats. Subtracting half of the size, 105 and
 * 138, moves the origin from the corner to the middle.
 */
const running = Array.from({ length: 24 }, (_, index) => {
  const { picture, x, y } = lonelyLight(edge, index / 24);
  return { picture, x: x - edge.width / 2, y: y - edge.height / 2 };
});

/** The upper end of the hall. Steps with a carpet lead to the highest seat, which is in the light. */
function hall(): Picture {
  const [width, height] = [604, 1120];
  // Each step is a golden strip of 10 above `y` and a shadow of 8 below it. The steps are 280
  // apart, and both strips fade out towards the sides.
  const steps = [278, 558, 838].map(
    (y) => path(`M0 ${y - 10} H604 V${y} H0z`, "url(#e)") + path(`M0 ${y} H604 V${y + 8} H0z`, "url(#u)"),
  );
  // The carpet widens from 160 at the top to 336 at the bottom, which gives the impression of
  // depth. It is centred on 302, half of the width, as is the light. The steps come last, so that
  // they run across both. No background is drawn, so the rest stays transparent.
  const svg = `<defs>${down("c", [0, "#a5487d", 0.75], [0.5, "#7a3a9a", 0.45], [1, "#3a4f9a", 0])}${around("s", [0.5, 0.5, 0.5], [0, "#ffe6a3", 0.6], [0.5, "#ff8fb8", 0.22], [1, "#4fd2ff", 0])}
    ${across("e", [0, gold.edge, 0], [0.5, gold.edge, 0.5], [1, gold.edge, 0])}${across("u", [0, "#060a14", 0], [0.5, "#060a14", 0.6], [1, "#060a14", 0])}</defs>
    ${path("M222 0 H382 L470 1120 H134z", "url(#c)")}${stroke("M222 0 L134 1120 M382 0 L470 1120", gold.light, 3, 'opacity=".35"')}
    <ellipse cx="302" cy="140" rx="300" ry="270" fill="url(#s)"/>${steps.join("")}`;
  return { svg, width, height };
}

/** The background of the announcement of a new holder: banners beside a dark shield. */
function proclamation(): Picture {
  // One banner, 84 wide, with a notch at its lower end. It is drawn from the origin, because it is
  // used twice at different places.
  const banner = path(
    "M0 0 H84 V300 L42 262 L0 300z",
    "url(#f)",
    `stroke="${gold.edge}" stroke-width="4" stroke-linejoin="round"`,
  );
  // The banners cover 22 to 106 and 454 to 538, so both are 22 away from the border. The shield
  // spans 90 to 470 and is drawn later, which hides the inner 16 of each banner. Its shadow is the
  // same path, moved down by 8, so a change of the outline has to be made in both.
  const svg = `<defs>${down("f", [0, "#d0437a"], [1, "#6a1f5a"])}${down("d", [0, "#33508a"], [1, "#101a2e"])}${around("g", [0.5, 0.4, 0.6], [0, gold.light, 0.5], [1, gold.light, 0])}</defs>
    <rect width="560" height="620" fill="url(#g)"/>${at(22, 130, banner)}${at(454, 130, banner)}
    ${path("M90 70 H470 V420 Q470 530 280 600 Q90 530 90 420z", "#060a14", 'opacity=".5" transform="translate(0 8)"')}
    ${path("M90 70 H470 V420 Q470 530 280 600 Q90 530 90 420z", "url(#d)", `stroke="${gold.light}" stroke-width="7" stroke-linejoin="round"`)}
    ${path("M108 88 H452 V414 Q452 514 280 580 Q108 514 108 414z", "none", `stroke="${gold.edge}" stroke-width="2" opacity=".5"`)}`;
  return { svg, width: 560, height: 620 };
}

/**
 * Portraits are named after the column `icon_s`; of two souls with the same icon, the later one
 * would stay. The names of the niches contain a fixed "00" before the quality, which gives three
 * digits only for qualities below 10.
 */
export const sheets: Sheets = {
  armySouls_png: {
    ...Object.fromEntries(armysoul.rows.map((soul) => [`${soul.icon_s}_png`, portrait(soul)])),
    ...Object.fromEntries(
      [2, 3, 4, 5, 6].map((quality) => [`ui_1_junhun_di_00${quality}_png`, niche(quality)]),
    ),
  },
};

/**
 * The three lights share the frames in `running` and differ only in name and colour, since `clip`
 * writes the colour into the file with the positions. It returns two entries for each quality, a
 * `_json` and a `_png`, and `flatMap` joins them into one list.
 */
export const resources: Resources = {
  ui_1_junhun_colourdi_png: hall(),
  ui_junhun_fengwangdi_png: proclamation(),
  ...Object.fromEntries(
    [4, 5, 6].flatMap((quality) =>
      Object.entries(clip(`army_soul_${quality}`, running, 16, lighter(qualityColors[quality - 1]!, 0.45))),
    ),
  ),
};
