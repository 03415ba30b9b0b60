/*
 * Draws round, shield-like and other tokens, plus the coin and the diamond, as strings of SVG
 * marks. `token` looks up two paths by form, derives the shades from one colour and lays the sign
 * on top. `coin` and `diamond` bypass that table because their paths and most of their colours are
 * fixed. Marks are painted in the order of the string, so each later one covers those before it.
 */
import { darker, gold, lighter, mix } from "../colors.ts";
import { at, circle, path, stroke } from "../marks.ts";
import { type Sign, signs } from "../signs.ts";

/** Currencies and tokens. All have a metal body. They differ in shape, colour and sign. */

type Form = "coin" | "badge" | "plate" | "seal";

interface Body {
  outline: string;
  /** The raised middle with the sign. */
  inside: string;
}

/**
 * A circle around 48 47, drawn as one arc from its top. The end is .1 to the left of the start
 * because SVG drops an arc whose two ends are equal. For radius 36 it starts at 48 11.
 */
const round = (radius: number) => `M48 ${47 - radius} a${radius} ${radius} 0 1 1 -.1 0z`;

/**
 * The sheen and the sign have the same place for every form, so a new form has to fill the area
 * around 48 47 as these do.
 */
const forms: Record<Form, Body> = {
  coin: { outline: round(36), inside: round(27) },
  badge: {
    outline: "M48 8 L82 18 V44 Q82 74 48 88 Q14 74 14 44 V18z",
    inside: "M48 18 L73 25 V44 Q73 67 48 78 Q23 67 23 44 V25z",
  },
  plate: { outline: "M48 8 L82 27 V67 L48 86 L14 67 V27z", inside: "M48 18 L73 32 V62 L48 76 L23 62 V32z" },
  seal: {
    outline:
      "M48 9 l9 6 11 -2 4 10 10 4 -2 11 6 9 -6 9 2 11 -10 4 -4 10 -11 -2 -9 6 -9 -6 -11 2 -4 -10 -10 -4 2 -11 -6 -9 6 -9 -2 -11 10 -4 4 -10 11 2z",
    inside: round(25),
  },
};

export function token(form: Form, color: string, sign: Sign): string {
  const { outline, inside } = forms[form];
  const light = lighter(color, 0.45);
  const marks = signs[sign];
  return `${at(0, 5, path(outline, darker(color, 0.45)))}${path(outline, color)}
    ${stroke(outline, light, 3, 'opacity=".8"')}${path(inside, mix(color, darker(color), 0.75))}
    ${path("M24 61 L60 17 L70 23 L32 70z", "#fff", 'opacity=".16"')}
    ${at(27, 27.5, stroke(marks, darker(color, 0.55), 5), 0.875)}${at(27, 25.5, stroke(marks, "#fff6dc", 5), 0.875)}`;
}

/** The common money. */
export const coin = () => {
  const star = "M48 27 L54 40 L68 41.5 L57.5 51 L60.5 65 L48 58 L35.5 65 L38.5 51 L28 41.5 L42 40z";
  // The two inner circles both end at 75 (47 + 28 and 48.5 + 26.5) but start at 19 and 22. The
  // darker one therefore shows as a crescent at the top, which makes the middle look sunken.
  return `${circle(48, 53, 37, gold.foot)}${circle(48, 47, 37, "#ffc338")}${circle(48, 47, 28, "#f0a01f")}${circle(48, 48.5, 26.5, "#ffb52c")}
    ${stroke("M17 36 Q24 16 44 12", "#fff3c4", 4)}${at(0, 2, path(star, "#b8680e"))}${path(star, "#fff6d2")}`;
};

/** The premium currency. */
export const diamond = () =>
  `${path("M28 16 H68 L88 40 L48 86 L8 40z", "#34b4ef")}${path("M28 16 H48 L32 40 H8z", "#8be6ff")}${path("M48 16 H68 L64 40 H32z", "#d8f8ff")}
  ${path("M68 16 L88 40 H64z", "#6cd2fb")}${path("M32 40 H64 L48 86z", "#5fcdf9")}${path("M64 40 H88 L48 86z", "#1f8fd0")}${path("M32 40 H48 L48 86z", "#a6ecff")}`;
