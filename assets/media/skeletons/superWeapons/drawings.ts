/*
 * Draws five weapons as layered SVG pieces in the tones of one given colour. Coordinates are those
 * of the whole figure: y 0 is the ground, and higher points have a smaller y. `weaponFigure` moves
 * the corner of each `box` to zero, makes bones from the joints and hangs them on the trunk, so a
 * box has to fit round its drawing and a joint has to lie where the piece should turn. The order
 * of the keys is the order of the layers, from back to front, both in the skeleton and in
 * `stills`, which leaves out the flash.
 */
import { darker, lighter, mix } from "#assets/art/colors.ts";
import { circle, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Piece, Pieces } from "./weaponFigure.ts";

/** The colours of a weapon. Its steel contains a little of the weapon's own colour. */
function tones(color: string) {
  // `light`, `shade` and `dark` start from this tinted steel, `bright` and `deep` from the pure
  // colour. A new share here therefore changes four tones and leaves the others alone.
  const steel = mix("#8592b8", color, 0.14);
  return {
    color,
    bright: lighter(color, 0.45),
    deep: darker(color, 0.35),
    steel,
    light: lighter(steel, 0.42),
    shade: darker(steel, 0.36),
    dark: darker(steel, 0.66),
  };
}

/** The flash at a muzzle. */
function flash(x: number, y: number, size: number, color: string): Piece {
  // The box is a square of twice `size` around the centre, just enough for the points of the star.
  // A joint is not given, because `weaponFigure` takes the head's, and the flash follows the head.
  // For the bomber, centre 214, -164 and size 40 give a box from 174, -204, so the head's joint
  // 146, -164 becomes -28, 40: it may lie outside the picture.
  return {
    box: [x - size, y - size, 2 * size, 2 * size],
    glow: true,
    svg:
      circle(x, y, size * 0.62, color, 'opacity=".45"') +
      path(starPath(x, y, size, size * 0.32, 6), lighter(color, 0.5)) +
      circle(x, y, size * 0.26, "#fff"),
  };
}

/**
 * Joins without a separator, since an array put straight into a string would bring commas into the
 * SVG. An empty list gives an empty string.
 */
const rivets = (points: readonly (readonly [number, number])[], color: string) =>
  points.map(([x, y]) => circle(x, y, 3, color)).join("");

/** A heavy bomber with open doors. */
export function bomber(color: string): Pieces {
  const { bright, deep, steel, light, shade, dark } = tones(color);
  // Only the start of each path is absolute, so `x` and `y` move the whole bomb. The dark body
  // goes from x - 26 to the tip at x + 24, and the coloured nose covers it from x + 4. The bomb at
  // 32 thus ends at 56, inside the box, which reaches 80.
  const bomb = (x: number, y: number) =>
    path(`M${x - 26} ${y - 10} h12 q26 -6 38 10 q-12 16 -38 10 h-12 l6 -10z`, dark) +
    path(`M${x + 4} ${y - 12} q14 2 20 12 q-6 10 -20 12z`, color);
  // The doors are the jaw, hinged at their left end at -62, -120; they are drawn over the bombs
  // but under the trunk. The far wing has no joint, so its bone gets the origin. Wing and
  // propeller come after the trunk to lie in front of it, and their different phases keep them
  // from swinging in step. The propeller's joint is at y -128, the middle of its blade from -170
  // to -86.
  return {
    farWing: {
      box: [-74, -262, 150, 86],
      svg:
        path("M-40 -182 L-62 -254 L-22 -258 L62 -184z", shade) +
        path("M-62 -254 L-22 -258 L-12 -249 L-58 -244z", deep),
    },
    bombs: { box: [-70, -126, 150, 66], svg: bomb(-34, -104) + bomb(32, -104) + bomb(0, -78) },
    jaw: {
      box: [-66, -126, 140, 26],
      joint: [-62, -120],
      svg: path("M-62 -122 H66 L56 -106 H-50z", shade) + path("M-62 -122 H66 L63 -117 H-59z", light),
    },
    trunk: {
      box: [-206, -296, 400, 190],
      svg:
        path("M-200 -286 L-158 -290 L-112 -206 L-186 -196z", color) +
        path("M-200 -286 L-182 -288 L-142 -201 L-186 -196z", deep) +
        path(
          "M-192 -200 Q-70 -236 60 -228 Q152 -220 186 -172 Q160 -122 66 -114 Q-80 -114 -190 -178z",
          steel,
        ) +
        path(
          "M-190 -178 Q-60 -150 70 -148 Q150 -148 183 -166 Q158 -122 66 -114 Q-80 -114 -190 -178z",
          shade,
        ) +
        path("M-110 -213 Q-20 -230 60 -226 Q90 -222 112 -214 Q40 -222 -108 -206z", light) +
        path("M-96 -211 L-74 -215 L-58 -131 L-82 -136z", color) +
        path("M-50 -219 L-40 -220 L-24 -124 L-36 -126z", color) +
        path("M84 -222 Q140 -214 160 -192 L96 -186z", "#22344f") +
        path("M92 -216 Q128 -210 142 -198 L100 -193z", "#9fe3ff") +
        path("M118 -221 L124 -188", "none", `stroke="${steel}" stroke-width="5"`) +
        rivets(
          [
            [-10, -196],
            [14, -196],
            [38, -196],
            [62, -196],
          ],
          shade,
        ),
    },
    head: {
      box: [132, -186, 76, 46],
      joint: [146, -164],
      svg:
        path("M140 -182 Q172 -184 180 -166 Q172 -146 140 -146z", color) +
        path("M164 -174 H204 V-167 H164z M164 -163 H200 V-156 H164z", dark),
    },
    wing: {
      box: [-150, -180, 190, 104],
      joint: [0, -164],
      limb: { swing: 1.5, phase: 0 },
      svg:
        path("M32 -172 L-40 -176 L-144 -92 L-108 -82z", light) +
        path("M32 -172 L-108 -82 L-144 -92 L-137 -98 L-104 -92z", shade) +
        path("M-106 -104 L-128 -86 L-108 -82 L-84 -96z", color) +
        path("M-62 -146 Q-30 -156 4 -140 Q12 -128 0 -118 Q-36 -112 -62 -130z", steel) +
        path("M-62 -130 Q-30 -124 8 -129 Q6 -121 0 -118 Q-36 -112 -62 -130z", dark),
    },
    propeller: {
      box: [-6, -174, 34, 92],
      joint: [10, -128],
      limb: { swing: 3, phase: 1 },
      svg: `<ellipse cx="11" cy="-128" rx="9" ry="43" fill="#fff" opacity=".28"/>${path("M8 -170 q7 20 3 42 q-4 22 2 42 q-9 -18 -6 -42 q-5 -24 1 -42z", dark)}${circle(12, -128, 7, bright)}`,
    },
    flash: flash(214, -164, 40, color),
  };
}

/** A truck with rockets. */
export function launcher(color: string): Pieces {
  const { bright, deep, steel, light, shade, dark } = tones(color);
  // The centre is as high as the largest radius, 36, so the wheel just touches the ground. A new
  // radius needs the same new height.
  const wheel = (x: number) =>
    circle(x, -36, 36, "#1b2233") +
    circle(x, -36, 20, shade) +
    circle(x, -36, 12, light) +
    circle(x, -36, 5, dark);
  // The rocket's lower half gets the main colour over the bright one, and its tip is at x + 50.
  // With x 48 that is 98; the steel case is drawn later as far as 58 and covers the first 10
  // units.
  const tube = (x: number, y: number) =>
    path(`M${x} ${y - 15} h24 v30 h-24z`, dark) +
    path(`M${x + 6} ${y - 12} q34 2 44 12 q-10 10 -44 12z`, bright) +
    path(`M${x + 6} ${y} h44 q-10 10 -44 12z`, color);
  // The head is drawn level and then turned by -24 degrees around its own joint, so turns of the
  // bone simply add to the tilt. The box has to fit the tilted case, not the level one. The tip of
  // the middle rocket moves from 98, -170 to about 66, -238, and the flash is centred a little
  // above it; a new angle needs a new box and a new place for the flash. Head and jaw come first
  // because the truck covers their lower ends.
  return {
    head: {
      box: [-228, -302, 314, 216],
      joint: [-78, -130],
      svg: `<g transform="rotate(-24 -78 -130)">${[-206, -170, -134].map((y) => tube(48, y)).join("")}
        ${path("M-182 -230 H58 V-110 H-182z", steel)}${path("M-182 -230 H58 V-214 H-182z", light)}${path("M-182 -128 H58 V-110 H-182z", shade)}
        ${path("M-182 -230 H-160 V-110 H-182z", deep)}${path("M-120 -214 H-98 V-128 H-120z M-20 -214 H2 V-128 H-20z", color)}
        ${stroke("M-150 -188 H48 M-150 -152 H48", shade, 5)}</g>`,
    },
    jaw: {
      box: [-120, -150, 80, 90],
      joint: [-66, -72],
      svg: path("M-96 -146 H-62 L-48 -64 H-86z", shade) + path("M-96 -146 H-84 L-72 -64 H-86z", dark),
    },
    trunk: {
      box: [-186, -186, 380, 190],
      svg:
        path("M-180 -86 H180 V-46 H-180z", dark) +
        path("M-180 -92 H76 V-66 H-180z", steel) +
        path("M-180 -92 H76 V-84 H-180z", light) +
        path(
          "M68 -52 V-172 Q70 -182 82 -182 H136 Q146 -182 152 -172 L178 -116 Q186 -110 186 -98 V-52z",
          color,
        ) +
        path("M68 -52 V-172 Q70 -182 82 -182 H94 Q84 -120 92 -52z", deep) +
        path("M106 -168 H136 L162 -116 H106z", "#22344f") +
        path("M112 -162 H128 L116 -122 H112z M136 -160 L150 -132 L132 -122z", "#9fe3ff") +
        path("M104 -100 H126 V-94 H104z", dark) +
        path("M160 -92 H188 V-78 H160z", "#fff3c4") +
        path("M150 -66 H192 V-48 H150z", shade) +
        wheel(-130) +
        wheel(-48) +
        wheel(122),
    },
    flash: flash(66, -256, 54, color),
  };
}

/** The ghost of a mammoth. */
export function spirit(color: string): Pieces {
  // No part is of steel, so this palette does without `tones`. A quarter of the pale tint goes
  // into the body, and `light` follows from the result.
  const body = mix(color, "#dffcff", 0.25);
  const light = lighter(body, 0.5);
  // Starts from the pure colour with 35 % of a blue-green, not from `body`, so a new tint for the
  // body leaves the shade as it is.
  const shade = darker(mix(color, "#1d6f8a", 0.35), 0.12);
  // The tusk has fixed colours, so it looks the same whatever colour the weapon gets.
  const bone = "#fff6dc";
  // Later pieces hide the places where earlier ones turn. The tail's joint lies under the body,
  // and the jaw begins at y -156 while the head reaches down to about -136, an overlap of some 20
  // units for when it opens. The ear is drawn in front of the head, but its bone is a child of the
  // trunk, not of the head.
  return {
    tail: {
      box: [-196, -130, 170, 130],
      joint: [-80, -100],
      limb: { swing: 7, phase: 0 },
      svg:
        path(
          "M-70 -126 Q-130 -110 -190 -60 Q-150 -72 -136 -62 Q-160 -40 -156 -14 Q-128 -46 -100 -46 Q-104 -26 -88 -6 Q-70 -50 -34 -60z",
          shade,
          'opacity=".85"',
        ) + path("M-70 -120 Q-120 -100 -150 -70 Q-118 -78 -96 -66 Q-80 -84 -50 -90z", body, 'opacity=".8"'),
    },
    trunk: {
      box: [-150, -276, 270, 236],
      svg:
        path(
          "M-140 -140 Q-150 -250 -40 -266 Q70 -278 108 -190 Q122 -90 60 -54 Q40 -84 18 -52 Q-4 -84 -30 -50 Q-54 -86 -80 -58 Q-128 -70 -140 -140z",
          body,
        ) +
        path(
          "M-140 -140 Q-146 -216 -86 -250 Q-112 -160 -60 -96 Q-44 -78 -54 -66 Q-66 -74 -80 -58 Q-128 -70 -140 -140z",
          shade,
        ) +
        path("M-60 -238 Q-10 -262 44 -244 Q6 -250 -56 -226z", light) +
        stroke("M-72 -176 q16 -14 32 0 t32 0 M-56 -132 q14 -12 28 0 t28 0", light, 7, 'opacity=".7"'),
    },
    jaw: {
      box: [82, -160, 90, 146],
      joint: [118, -146],
      svg:
        path(
          "M98 -156 Q146 -160 150 -110 Q152 -66 128 -48 Q120 -34 136 -26 Q150 -22 156 -36 L168 -30 Q162 -4 134 -8 Q98 -16 104 -54 Q112 -88 98 -110z",
          body,
        ) +
        path(
          "M98 -156 Q112 -156 118 -130 Q122 -90 112 -54 Q104 -26 130 -8 Q98 -16 104 -54 Q112 -88 98 -110z",
          shade,
        ) +
        stroke("M128 -118 h18 M128 -96 h20 M122 -74 h18", light, 5, 'opacity=".8"'),
    },
    head: {
      box: [10, -290, 192, 210],
      joint: [66, -190],
      svg:
        path("M22 -196 Q20 -282 92 -284 Q156 -280 154 -206 Q152 -150 116 -136 Q50 -130 22 -196z", body) +
        path("M22 -196 Q20 -262 66 -280 Q46 -210 78 -146 Q40 -152 22 -196z", shade) +
        path("M84 -274 Q128 -276 140 -236 Q118 -262 84 -262z", light) +
        path("M104 -222 L138 -212 Q132 -196 118 -198 Q106 -204 104 -222z", "#fff") +
        circle(122, -208, 5, "#1b4a3a") +
        path("M112 -150 Q126 -96 170 -104 Q192 -110 196 -140 Q182 -128 168 -132 Q142 -138 138 -162z", bone) +
        path("M112 -150 Q126 -96 170 -104 Q140 -112 126 -156z", "#d9c9a0"),
    },
    ear: {
      box: [-34, -262, 100, 124],
      joint: [44, -232],
      limb: { swing: 8, phase: 1.4 },
      svg:
        path("M54 -244 Q-10 -270 -26 -216 Q-28 -160 16 -146 Q42 -160 58 -210z", shade) +
        path("M44 -236 Q2 -250 -10 -212 Q-12 -176 16 -164 Q34 -178 46 -212z", body),
    },
    flash: flash(150, -190, 62, color),
  };
}

/** A satellite whose lens points to the ground. */
export function satellite(color: string): Pieces {
  const { bright, deep, steel, light, shade, dark } = tones(color);
  // One drawing serves for both panels: `side` is 1 for the right and -1 for the left.
  const panel = (side: 1 | -1): Piece => {
    // Mirrors by the sign alone. This works because the paths give x in absolute commands; a
    // relative `h` would run the wrong way on the left.
    const at = (x: number) => side * x;
    // Three columns, 36 wide, start 42 apart and leave gaps of 6: 70 to 106, 112 to 148 and 154 to
    // 190. The two rows are also 6 apart.
    const cells = [70, 112, 154].map((x) =>
      path(
        `M${at(x)} -246 H${at(x + 36)} V-212 H${at(x)}z M${at(x)} -206 H${at(x + 36)} V-172 H${at(x)}z`,
        "#2f6fd0",
      ),
    );
    // The box cannot be mirrored by the sign, as it starts with the left edge and needs a positive
    // width: 40 to 206 becomes -206 to -40. With `side` as the phase, the two panels do not swing
    // in step.
    return {
      box: side > 0 ? [40, -262, 166, 106] : [-206, -262, 166, 106],
      joint: [at(44), -209],
      limb: { swing: 2.5, phase: side },
      svg:
        path(`M${at(40)} -216 H${at(70)} V-202 H${at(40)}z`, dark) +
        path(`M${at(62)} -256 H${at(200)} V-162 H${at(62)}z`, light) +
        cells.join("") +
        path(
          `M${at(70)} -246 L${at(88)} -246 L${at(70)} -212z M${at(112)} -246 L${at(130)} -246 L${at(112)} -212z M${at(154)} -246 L${at(172)} -246 L${at(154)} -212z`,
          "#8cc4ff",
        ),
    };
  };
  // The panels come before the trunk, whose edge at 58 covers the inner end of each arm from 40
  // on, together with the joint at 44. The head holds the lens, which ends at y -34, and the flash
  // is centred just below it at -26.
  return {
    left: panel(-1),
    right: panel(1),
    jaw: {
      box: [-44, -132, 60, 92],
      joint: [-22, -124],
      svg: path("M-34 -128 L-12 -126 L4 -58 L-10 -46z", steel) + path("M-34 -128 L-24 -127 L-10 -46z", dark),
    },
    trunk: {
      box: [-64, -300, 128, 184],
      svg:
        stroke("M0 -262 V-290", shade, 6) +
        circle(0, -290, 8, bright) +
        path("M-46 -262 H46 L58 -240 V-150 L42 -122 H-42 L-58 -150 V-240z", steel) +
        path("M-46 -262 H-22 L-30 -236 V-150 L-22 -122 H-42 L-58 -150 V-240z", shade) +
        path("M-46 -262 H46 L52 -250 H-52z", light) +
        path("M-58 -172 H58 V-158 H-58z", color) +
        circle(4, -208, 27, dark) +
        circle(4, -208, 20, color) +
        circle(4, -208, 10, bright) +
        circle(-3, -216, 5, "#fff"),
    },
    head: {
      box: [-42, -136, 92, 108],
      joint: [4, -126],
      svg:
        path("M-20 -130 H28 L36 -84 H-28z", dark) +
        path("M-34 -90 H42 L34 -52 H-26z", color) +
        path("M-34 -90 H-12 L-8 -52 H-26z", deep) +
        path("M-18 -52 H26 L16 -34 H-8z", bright) +
        path("M-34 -90 H42 L41 -83 H-33z", light),
    },
    flash: flash(4, -26, 52, color),
  };
}

/** A cannon with antimatter between its claws. */
export function cannon(color: string): Pieces {
  const { bright, deep, steel, light, shade, dark } = tones(color);
  // The jaw is the lower claw, while the upper one belongs to the head, so both movements change
  // the gap around the spark. The spark's joint is the common centre of its star and circles: the
  // swing turns the star, and the circles look the same at each angle. The jaw starts at y -146
  // behind the head, whose lower edge is at -138, so they overlap by 8 units.
  return {
    trunk: {
      box: [-186, -206, 330, 208],
      svg:
        path("M-150 0 L-120 -46 H96 L132 0z", dark) +
        path("M-120 -46 H96 L102 -38 H-126z", light) +
        path("M-70 -40 L-46 -130 H30 L58 -40z", shade) +
        path("M-70 -40 L-46 -130 H-22 L-34 -40z", dark) +
        path("M-110 -24 H-80 V-12 H-110z M-60 -24 H-30 V-12 H-60z M40 -24 H70 V-12 H40z", color) +
        circle(-8, -122, 34, steel) +
        circle(-8, -122, 20, dark) +
        circle(-8, -122, 10, color),
    },
    jaw: {
      box: [-14, -150, 210, 62],
      joint: [4, -132],
      svg:
        path("M0 -146 H120 L182 -124 L190 -96 L150 -104 L110 -118 H0z", steel) +
        path("M0 -126 H112 L152 -110 L190 -96 L150 -104 L110 -118 H0z", dark) +
        path("M130 -142 L182 -124 L190 -96 L168 -114z", color),
    },
    head: {
      box: [-194, -262, 392, 132],
      joint: [-8, -150],
      svg:
        path("M-176 -226 H-30 L0 -240 H96 L100 -138 H-30 L-60 -146 H-176z", steel) +
        path("M-176 -170 H100 V-138 H-30 L-60 -146 H-176z", shade) +
        path("M-176 -226 H-30 L0 -240 H96 L97 -228 H2 L-28 -214 H-176z", light) +
        path("M-190 -232 H-160 V-140 H-190z", deep) +
        path("M-140 -214 H-124 V-154 H-140z M-110 -214 H-94 V-154 H-110z M-80 -214 H-64 V-154 H-80z", color) +
        path("M90 -246 H124 L182 -226 L194 -256 L140 -262 H90z", steel) +
        path("M124 -246 L182 -226 L194 -256 L168 -246z", color) +
        path("M88 -244 H108 V-136 H88z", dark) +
        circle(34, -188, 30, dark) +
        circle(34, -188, 23, color) +
        circle(34, -188, 13, bright) +
        circle(27, -196, 6, "#fff"),
    },
    spark: {
      box: [106, -234, 92, 92],
      joint: [152, -188],
      limb: { swing: 40, phase: 0 },
      glow: true,
      svg:
        circle(152, -188, 40, color, 'opacity=".3"') +
        path(starPath(152, -188, 42, 14, 4), bright, 'opacity=".85"') +
        circle(152, -188, 20, bright) +
        circle(152, -188, 11, "#fff"),
    },
    flash: flash(178, -188, 64, color),
  };
}
