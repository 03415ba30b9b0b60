/*
 * Puts together the pictures of a head and of its moods. The head is one picture, painted from
 * skull and skin marks through beard and hair to the hat on top. The eyes and mouth are separate
 * small pictures, so that an animation can swap them without touching the head, and they are
 * painted above it.
 */
import { darker } from "#assets/art/colors.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";
import type { Part, Parts } from "../sheet.ts";
import { eyeWear, skinMark } from "./faceMarks.ts";
import { beard, hair, tail } from "./hair.ts";
import { hats } from "./headwear.ts";

const ink = "#1b2233";

/** The head, turned half to the right, and the hair behind it. Its middle is at 56, 66, the neck at 50, 104. */
export function headParts(look: HeroLook): { head: Part; tail?: Part } {
  const hat = hats[look.headwear];
  const { above = 0 } = hat;
  // The long beard ends at y 136, beyond the usual height of 116, so it needs 22 more. With a hat
  // that reaches 34 above, the picture is 116 + 34 + 22 = 172 high, and the joint moves down with
  // the drawing to 104 + 34 = 138.
  const below = look.beard === "long" ? 22 : 0;
  const behind = tail(look);
  const svg = skull(look) + skinMark(look) + beard(look) + hair(look) + hat.draw(look);
  // The drawing is shifted by 4 to leave room on the left, hence 54 for a neck at 50. The key for
  // the tail is left out when there is none, since figure.ts looks for slots with `in`, which
  // would also find an undefined value.
  return {
    head: {
      width: 122,
      height: 116 + above + below,
      joint: [54, 104 + above],
      svg: `<g transform="translate(4 ${above})">${svg}</g>`,
    },
    ...(behind && { tail: { width: 54, height: 84, joint: [30, 10], svg: behind } }),
  };
}

function skull({ skin }: HeroLook): string {
  const shade = darker(skin, 0.18);
  return `<path d="M42 84 h22 v18 q-11 8 -22 0z" fill="${shade}"/>
    <path d="M22 62 Q22 30 56 30 Q90 30 90 62 Q90 84 74 94 Q66 99 58 98 Q24 94 22 62z" fill="${skin}"/>
    <path d="M22 62 Q24 94 58 98 Q66 99 74 94 Q46 92 38 66z" fill="${shade}" opacity=".55"/>
    <ellipse cx="33" cy="68" rx="7" ry="9" fill="${skin}"/><ellipse cx="34" cy="69" rx="3.5" ry="5" fill="${shade}"/>`;
}

/** The eyes and the mouth for each mood. Their origin is the middle of the head. */
export function faceParts(look: HeroLook): Parts {
  const { beard, headwear, skin } = look;
  const mouth = darker(skin, 0.6);
  // The shift takes the eyes from 63 and 84 in the head to 16 and 37 here, where the strokes of
  // the open eyes are.
  const worn = `<g transform="translate(-47 -51)">${eyeWear(look, 63, 84)}</g>`;
  // Headwear over the eyes removes the eyes and the eyewear together, and a big beard removes the
  // lips. With both, all moods are empty pictures.
  const face = (eyes: string, lips: string) => ({
    width: 50,
    height: 40,
    joint: [14, 14] as const,
    svg:
      (hats[headwear].coversEyes
        ? ""
        : `<g stroke="${ink}" fill="none" stroke-linecap="round">${eyes}</g>${worn}`) +
      (beard === "full" || beard === "long"
        ? ""
        : `<g stroke="${mouth}" stroke-width="3.5" fill="none" stroke-linecap="round">${lips}</g>`),
  });
  const open = `<path d="M16 12 v8 M37 12 v8" stroke-width="7"/><path d="M9 4 q6 -4 13 -1 M33 3 q6 -2 10 1" stroke-width="3.5"/>`;
  return {
    calm: face(open, `<path d="M22 31 q6 3 11 -1"/>`),
    blink: face(
      `<path d="M11 17 q5 3 10 0 M33 17 q4 3 8 0" stroke-width="4"/>`,
      `<path d="M22 31 q6 3 11 -1"/>`,
    ),
    shout: face(
      `<path d="M16 13 v7 M37 13 v7" stroke-width="7"/><path d="M8 3 L23 9 M44 4 L33 9" stroke-width="4.5"/>`,
      `<path d="M22 29 h12 q0 9 -6 9 q-6 0 -6 -9z" fill="${mouth}"/>`,
    ),
    hurt: face(
      `<path d="M10 10 L20 16 L10 21 M43 10 L34 16 L43 21" stroke-width="4.5"/>`,
      `<path d="M21 33 q3 -5 6 -1 q3 4 6 -1"/>`,
    ),
  };
}
