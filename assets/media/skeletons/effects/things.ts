/*
 * Draws the props of screen effects as SVG fragments, each with a width, a height and a joint in
 * the same units. Every picture goes through one helper, which puts the joint in the middle unless
 * the caller gives another. Pictures with fixed colours are constants built once at load, while
 * those that take a colour are functions returning a new part for each call. Shapes within a
 * picture are painted in order, so a dark half laid over a light shape gives the shading.
 * Symmetrical things draw one side and mirror it.
 */
import { darker, gold, lighter } from "#assets/art/colors.ts";
import type { Part } from "../sheet.ts";

/** Objects in the effects of screens. The origin is the middle unless the comment says something else. */
const thing = (width: number, height: number, svg: string, joint?: [number, number]): Part => ({
  width,
  height,
  joint: joint ?? [width / 2, height / 2],
  svg,
});

/** A sword that points up. The joint is at the handle. */
export const greatSword = thing(
  86,
  330,
  `<path d="M43 2 L62 34 V232 H24 V34z" fill="#dfe9fb"/><path d="M43 2 L62 34 V232 H43z" fill="#93a9d0"/>
  <path d="M4 226 H82 V246 H4z" fill="${gold.light}"/><path d="M43 226 H82 V246 H43z" fill="${gold.dark}"/>
  <path d="M35 246 H51 V306 H35z" fill="#8a5a34"/><circle cx="43" cy="314" r="13" fill="${gold.light}"/>`,
  [43, 200],
);

/** A band across the screen. Its edge is on the right. */
export const band = (color: string) =>
  thing(
    360,
    150,
    `<path d="M0 0 H360 L316 150 H0z" fill="${darker(color, 0.5)}"/><path d="M0 10 H346 L308 140 H0z" fill="${color}"/>
    <path d="M0 10 H346 L338 38 H0z" fill="${lighter(color, 0.25)}" opacity=".6"/><path d="M330 0 H352 L308 150 H286z" fill="${gold.light}"/>`,
    [180, 75],
  );

/**
 * A warning triangle with an exclamation mark. The outline is 8 wide, so it reaches 4 beyond the
 * path: the corners at x 4 and 166 fill the width of 170 exactly. Moving the corners outwards
 * needs a larger part.
 */
export const warning = thing(
  170,
  156,
  `<path d="M85 4 L166 150 H4z" fill="#3a0d12" stroke="#ff5a4e" stroke-width="8" stroke-linejoin="round"/>
  <path d="M74 52 h22 l-5 56 h-12z" fill="#ffd56b"/><circle cx="85" cy="126" r="11" fill="#ffd56b"/>`,
);

/**
 * A cup with two handles and a star. The handles come first, because the cup has to cover their
 * open ends. Everything is built around x 95, half of the width, so the default joint lies on the
 * axis and the dark halves start there.
 */
export const trophy = thing(
  190,
  200,
  `<path d="M40 30 H12 Q6 92 62 100 M150 30 H178 Q184 92 128 100" stroke="${gold.dark}" stroke-width="13" fill="none"/>
  <path d="M36 8 H154 Q158 118 95 132 Q32 118 36 8z" fill="${gold.light}"/><path d="M95 8 H154 Q158 118 95 132z" fill="${gold.dark}" opacity=".75"/>
  <path d="M84 128 H106 V160 H84z" fill="${gold.dark}"/><path d="M52 158 H138 L146 194 H44z" fill="${gold.light}"/><path d="M95 158 H138 L146 194 H95z" fill="${gold.dark}"/>
  <path d="M95 30 L105 54 L131 56 L111 73 L118 99 L95 85 L72 99 L79 73 L59 56 L85 54z" fill="#fff6d8"/>
  <path d="M50 24 Q50 58 60 80" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".8"/>`,
);

/** The two halves of a broken shield. */
export const brokenShield = [
  thing(
    86,
    170,
    `<path d="M4 22 Q42 24 78 4 L60 52 L82 84 L58 120 L72 166 Q2 120 4 22z" fill="#8fa3bf"/><path d="M4 22 Q20 23 34 20 Q24 96 72 166 Q2 120 4 22z" fill="#5d6f92"/>`,
    [80, 85],
  ),
  thing(
    86,
    170,
    `<path d="M82 22 Q44 24 18 4 L0 52 L22 84 L-2 120 L12 166 Q84 120 82 22z" fill="#5d6f92"/><path d="M82 22 Q60 23 44 16 L30 52 L48 84 L26 140 Q84 100 82 22z" fill="#46567a"/>`,
    [6, 85],
  ),
] as const;

/** A hand whose finger points to the upper left. The joint is at its tip. */
export const finger = thing(
  100,
  116,
  `<path d="M10 14 Q16 2 28 10 L54 44 Q64 34 72 44 Q84 38 88 52 Q100 52 96 70 L90 96 L58 114 L30 84 Q18 72 28 66 L44 72z" fill="#ffe0c2" stroke="#7a3a1c" stroke-width="5" stroke-linejoin="round"/>
  <path d="M54 44 L64 60 M72 44 L79 58" stroke="#7a3a1c" stroke-width="4" stroke-linecap="round"/><path d="M58 114 L90 96 L98 108 L68 116z" fill="#4fd2ff"/>`,
  [14, 10],
);

/**
 * A closed treasure chest. The joint is at the bottom middle, just below the body that ends at y
 * 110, so a change of size lets the chest grow upwards from the ground. The right strap is painted
 * twice, first in light gold with the other bands and then in dark gold.
 */
export const chest = thing(
  140,
  116,
  `<path d="M8 50 Q10 8 70 8 Q130 8 132 50z" fill="#a8602c"/><path d="M70 8 Q130 8 132 50 H70z" fill="#8a4a20"/>
  <path d="M8 50 H132 V110 H8z" fill="#c07838"/><path d="M70 50 H132 V110 H70z" fill="#a8602c"/>
  <path d="M4 46 H136 V60 H4z M22 14 H36 V110 H22z M104 14 H118 V110 H104z" fill="${gold.light}"/><path d="M104 14 H118 V110 H104z" fill="${gold.dark}"/>
  <path d="M56 42 H84 V74 Q70 84 56 74z" fill="${gold.edge}"/><circle cx="70" cy="58" r="6" fill="#6b3d12"/>`,
  [70, 112],
);

/** A strip of light, from left to right. */
export const strip = (color: string) =>
  thing(
    320,
    20,
    `<linearGradient id="g"><stop offset="0" stop-color="${color}" stop-opacity="0"/><stop offset=".8" stop-color="${lighter(color, 0.4)}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>
    <path d="M0 10 L260 0 L320 10 L260 20z" fill="url(#g)"/>`,
  );

/**
 * Two branches that curve upwards around an empty middle. Each is drawn for the right side, from
 * an origin at the centre, and then mirrored for the left.
 */
export const laurel = thing(
  400,
  110,
  [-1, 1]
    .map((side) => {
      // Six steps along the branch, each with a pair of leaves.
      const leaves = Array.from({ length: 6 }, (_, index) => {
        // Runs from 60 to 170, measured from the centre. The start at 60 keeps a gap 120 wide
        // between the two branches.
        const x = 60 + index * 22;
        // The square makes the branch rise faster towards its end: y goes 92, 89.4, 81.6, 68.6,
        // 50.4, 27.
        const y = 92 - index * index * 2.6;
        // One leaf points up and the other outwards. The curves are relative, so only the starting
        // point differs between steps.
        return `<path d="M${x} ${y} q4 -24 28 -30 q0 24 -28 30z M${x + 4} ${y + 2} q18 8 32 -4 q-16 -14 -32 4z"/>`;
      });
      // The mirroring applies to the leaves before the shift by 200, half of the width. A leaf at
      // 60 therefore lands at 260 on the right and at 140 on the left.
      return `<g transform="translate(200 0) scale(${side} 1)" fill="${side < 0 ? gold.light : gold.dark}">${leaves.join("")}</g>`;
    })
    .join(""),
);

/** A badge with wings for a level. The middle is empty. */
export const badge = thing(
  420,
  250,
  `${[-1, 1]
    .map((side) => {
      const feathers = [0, 1, 2, 3].map(
        (index) =>
          `<path d="M${70 - index * 4} ${-56 + index * 34} Q${150 - index * 10} ${-112 + index * 38} ${204 - index * 26} ${-96 + index * 44} Q${168 - index * 14} ${-44 + index * 38} ${64 - index * 4} ${-22 + index * 34}z" fill="${index % 2 ? gold.light : gold.edge}" stroke="${gold.dark}" stroke-width="4"/>`,
      );
      return `<g transform="translate(210 125) scale(${side} 1)">${feathers.join("")}</g>`;
    })
    .join("")}
  <path d="M210 6 L304 60 V178 L210 244 L116 178 V60z" fill="${gold.dark}"/><path d="M210 16 L294 65 V172 L210 232 L126 172 V65z" fill="${gold.light}"/>
  <path d="M210 34 L278 74 V164 L210 212 L142 164 V74z" fill="#4a2f8a"/><path d="M210 34 L278 74 V164 L210 212z" fill="#3a2472"/>
  <path d="M210 -2 L219 20 L242 22 L224 37 L230 60 L210 47 L190 60 L196 37 L178 22 L201 20z" fill="#fff6d8" stroke="${gold.dark}" stroke-width="4" stroke-linejoin="round"/>`,
);
