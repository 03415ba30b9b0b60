/*
 * Draws the hair of a head in three separate pieces: the shape on the skull, the part that swings
 * behind it, and the beard. The headwear decides how much of the first two is left, through its
 * flags in the table of hats. The skull shape and the beard share the coordinates of the head,
 * while the swinging part has a small picture of its own, hung from a joint near its top.
 */
import { darker, lighter } from "#assets/art/colors.ts";
import type { HairStyle, HeroLook } from "#assets/art/heroLook.ts";
import { hats } from "./headwear.ts";

/**
 * Several styles start with this outline and append closed circles for a bun, a tail knot or
 * braids. The added pieces must begin with an absolute M, as they continue the same path and share
 * its fill.
 */
const cap =
  "M24 66 Q14 58 18 42 Q26 18 58 18 Q90 18 95 46 Q95 54 91 58 Q80 56 74 42 Q62 52 44 50 Q38 56 36 66z";

const styles: Record<HairStyle, string> = {
  short: cap,
  long: "M22 94 Q8 62 17 40 Q26 16 58 16 Q92 16 96 48 L92 62 Q82 56 76 40 Q62 52 45 50 Q40 72 42 96 Q32 102 22 94z",
  spiky:
    "M24 68 L10 58 L18 50 L6 36 L22 34 L18 16 L36 22 L44 4 L56 18 L74 4 L76 20 L96 16 L92 34 L104 44 L92 56 Q82 54 76 42 Q62 52 44 50 Q38 58 36 68z",
  bun: `${cap} M14 16 a14 14 0 1 0 28 0 a14 14 0 1 0 -28 0z`,
  ponytail: `${cap} M12 36 a10 10 0 1 0 20 0 a10 10 0 1 0 -20 0z`,
  bob: "M20 90 Q8 60 17 40 Q26 16 58 16 Q92 16 96 48 L92 62 Q82 56 76 40 Q62 52 46 50 Q42 74 42 92 Q30 98 20 90z",
  curly:
    "M26 84 Q8 86 8 70 Q-4 60 6 46 Q0 30 16 26 Q18 8 36 12 Q48 0 62 8 Q80 2 88 16 Q104 20 100 36 Q108 48 94 54 Q84 54 78 44 Q68 52 58 46 Q50 54 42 50 Q38 60 38 74 Q36 84 26 84z",
  mohawk:
    "M26 50 L10 44 L20 34 L8 22 L26 22 L24 6 L40 14 L48 2 L58 12 L74 2 L76 16 L92 14 L86 30 L92 42 Q74 30 56 34 Q38 36 34 58z",
  braids: `${cap} M22 58 a9 9 0 1 0 18 0 a9 9 0 1 0 -18 0z M22 73 a8 8 0 1 0 16 0 a8 8 0 1 0 -16 0z M23 87 a7 7 0 1 0 14 0 a7 7 0 1 0 -14 0z M26 92 h9 l3 14 h-14z`,
  bald: "",
};

export function hair({ hair, hairStyle, headwear }: HeroLook): string {
  // A closed hat turns other styles into the short one, so that nothing sticks out of it. Braids
  // keep their shape because they hang down beside the face, and bald must not grow hair under a
  // hat.
  const opened = hairStyle === "bald" || hairStyle === "braids" || !hats[headwear].closed;
  const shape = styles[opened ? hairStyle : "short"];
  // The empty shape of a bald head ends here, with just a faint shine on the skin.
  if (!shape)
    return `<path d="M40 38 Q52 30 68 35" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".35" fill="none"/>`;
  return `<path d="${shape}" fill="${hair}"/>
    <path d="M34 36 Q46 24 66 25" stroke="${lighter(hair, 0.35)}" stroke-width="6" stroke-linecap="round" fill="none"/>`;
}

/** Hair or a plume that swings behind the head. */
export function tail({ hairStyle, headwear, hair, accent }: HeroLook): string | undefined {
  // The order matters: the plume wins over any hair, and a hat that hides the tail is asked before
  // the hair style. The style is the real one, not the shortened one, so long hair still shows
  // behind a closed helmet.
  if (headwear === "plumedHelmet") return swinging(accent);
  if (hats[headwear].hidesTail) return undefined;
  if (hairStyle === "ponytail") return swinging(hair);
  if (hairStyle === "long") {
    return `<path d="M10 6 Q30 -4 46 8 Q54 44 44 74 Q36 70 32 80 Q24 72 14 78 Q16 70 6 68 Q2 36 10 6z" fill="${hair}"/>
      <path d="M10 6 Q16 40 14 78 Q16 70 6 68 Q2 36 10 6z" fill="${darker(hair, 0.25)}"/>`;
  }
  return undefined;
}

const swinging = (color: string) =>
  `<path d="M24 4 Q40 2 42 20 Q46 50 16 80 Q20 62 8 58 Q18 34 18 12z" fill="${color}"/>
  <path d="M24 4 Q22 34 12 52 L8 58 Q18 34 18 12z" fill="${darker(color, 0.25)}"/>`;

export function beard({ hair, beard }: HeroLook): string {
  // The full and the long beard bring their own mouth line, because the face pictures leave out
  // the lips for them.
  const lips = `<path d="M58 86 q10 4 20 -1" stroke="${darker(hair, 0.45)}" stroke-width="4" stroke-linecap="round" fill="none"/>`;
  switch (beard) {
    case "full":
      return `<path d="M34 72 Q44 82 60 80 Q80 84 89 72 Q90 104 66 108 Q36 104 34 72z" fill="${hair}"/>${lips}`;
    case "long":
      return `<path d="M34 70 Q44 82 60 80 Q80 84 89 70 Q94 98 82 108 L72 134 L64 126 L54 136 L50 116 Q34 104 34 70z" fill="${hair}"/>
        <path d="M34 70 Q38 76 44 79 Q44 108 54 136 L50 116 Q34 104 34 70z" fill="${darker(hair, 0.2)}"/>${lips}`;
    case "goatee":
      return `<path d="M58 90 Q70 86 80 89 Q80 106 69 110 Q58 104 58 90z M56 82 Q70 76 84 81 L82 85 Q70 80 58 86z" fill="${hair}"/>`;
    case "moustache":
      return `<path d="M70 79 Q78 76 88 84 Q94 88 98 82 Q96 96 82 92 Q74 92 70 86 Q62 94 50 92 Q40 92 40 82 Q46 88 52 84 Q62 76 70 79z" fill="${hair}"/>`;
    case "none":
      return "";
  }
}
