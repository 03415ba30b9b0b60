import { energy, gold, lighter, magic } from "#assets/art/colors.ts";
import { around, at, circle, down, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { signs } from "#assets/art/signs.ts";
import { clip, type Frame } from "./clips.ts";
import type { Resources } from "./resources.ts";

/** Effects on fighters who can't act. The head of a fighter is 110 to 130 above the ground. */

/** A frame whose picture is drawn around its middle. The middle is at x, y. */
function frame(width: number, height: number, x: number, y: number, marks: string): Frame {
  const picture: Picture = { svg: at(width / 2, height / 2, marks), width, height };
  return { picture, x: x - width / 2, y: y - height / 2 };
}

const frames = (count: number, draw: (time: number, index: number) => Frame): Frame[] =>
  Array.from({ length: count }, (_, index) => draw(index / count, index));

/** Stars that circle around the head. The animation is placed at a height of 170. */
const stunned = frames(12, (time) => {
  const stars = [0, 1, 2]
    .map((star) => (time / 3 + star / 3) * 2 * Math.PI)
    .sort((a, b) => Math.sin(a) - Math.sin(b))
    .map((turn) => {
      const size = 8 + 2.5 * Math.sin(turn);
      const star = starPath(Math.cos(turn) * 34, Math.sin(turn) * 9, size);
      return path(star, gold.light, `stroke="#7a3d06" stroke-width="2.5" stroke-linejoin="round"`);
    });
  return frame(92, 46, 0, 36, stars.join(""));
});

/** A closed mouth, beside the head. */
const silenced = frames(8, (time) => {
  const size = 1 + 0.06 * Math.sin(time * 2 * Math.PI);
  const bubble = `${circle(0, 0, 19, "#2a1846", `stroke="${magic}" stroke-width="3.5"`)}${at(-13.4, -13.4, stroke(signs.mute, "#fff", 5), 0.56)}`;
  return frame(48, 48, 36, 66, at(0, 0, bubble, size));
});

/** Sparks that jump over the body. The animation is placed at a height of 50. */
const bolts = [
  "M-34 -30L-14 -22L-22 -6L2 2L-6 20",
  "M30 -34L14 -18L26 -8L4 6L16 26",
  "M-30 24L-10 14L-14 -2L12 -10L8 -30",
  "M32 18L12 22L10 4L-12 -2L-20 -24",
];
const paralysed = frames(8, (_, index) => {
  const bolt = bolts[(index * 3) % 4]!;
  const other = bolts[(index * 3 + 1) % 4]!;
  const glow = index % 2 ? 0.9 : 0.5;
  return frame(
    96,
    96,
    0,
    -10,
    `${stroke(bolt, gold.dark, 8, `opacity="${glow * 0.5}"`)}${stroke(bolt, "#fff3a8", 3.5)}${stroke(other, gold.light, 2.5, `opacity="${glow}"`)}`,
  );
});

const ice = `${down("i", [0, "#e8fbff", 0.75], [0.5, "#8fdcff", 0.55], [1, "#3f9fe0", 0.72])}`;
const block = "M-38 0L-46 -34L-34 -84L-8 -112L24 -104L42 -70L46 -26L36 0z";
const facets =
  "M-34 -84L-12 -62L-8 -112M-12 -62L16 -72L24 -104M16 -72L42 -70M-12 -62L-20 -20L-46 -34M16 -72L20 -22L46 -26M-20 -20L20 -22";

/** A block of ice with a moving light. Its lower end is on the ground. */
const frozen = frames(14, (time) => {
  const light = Math.round(-80 + Math.min(time * 2, 1) * 160);
  const marks = `<defs>${ice}<clipPath id="c"><path d="${block}"/></clipPath></defs>${path(block, "url(#i)", `stroke="#e8fbff" stroke-width="3" stroke-linejoin="round"`)}${stroke(facets, "#fff", 1.8, 'opacity=".6"')}<g clip-path="url(#c)">${path(`M${light} 10L${light + 34} -130H${light + 52}L${light + 18} 10z`, "#fff", 'opacity=".4"')}</g>`;
  return frame(104, 124, 0, -56, at(0, 56, marks));
});

/** Cold mist at the feet. */
const mist = frames(10, (time) => {
  const puff = (x: number, shift: number) => {
    const turn = (time + shift) * 2 * Math.PI;
    return circle(x + 4 * Math.cos(turn), 2 * Math.sin(turn), 15, "url(#m)");
  };
  const fog = `<defs>${around("m", [0.5, 0.5, 0.5], [0, "#e8fbff", 0.6], [1, energy, 0])}</defs>`;
  return frame(120, 40, 0, -4, fog + [-38, -18, 2, 22, 40].map((x, index) => puff(x, index / 5)).join(""));
});

/** Embers that rise around the body. The animation is placed at a height of 50. */
const fierce = frames(10, (time) => {
  const embers = Array.from({ length: 7 }, (_, index) => {
    const age = (time + index / 7) % 1;
    const x = -34 + index * 11.4 + Math.sin((age + index) * 6) * 3;
    const size = 6.5 * Math.sin(age * Math.PI);
    const spark = starPath(x, 46 - age * 92, size, size * 0.4, 4);
    return path(spark, index % 2 ? gold.light : lighter("#ff5a2c", 0.15));
  });
  return frame(92, 110, 0, -8, embers.join(""));
});

export const resources: Resources = {
  ...clip("buff_xuanyun", stunned, 14),
  ...clip("buff_chenmo", silenced, 10),
  ...clip("buff_mabi", paralysed, 14),
  ...clip("buff_bingdong", frozen, 10),
  ...clip("buff_bingdong2", mist, 10),
  ...clip("buff_baoji", fierce, 14),
};
