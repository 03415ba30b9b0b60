import { darker, gold, lighter } from "#assets/art/colors.ts";
import type { HairStyle, Headwear, HeroLook } from "#assets/art/heroLook.ts";
import type { Parts } from "../sheet.ts";

const ink = "#1b2233";

/** The head turned three quarters to the right. Its middle lies at 56, 66, the neck at 50, 104. */
export function headParts(look: HeroLook): Parts {
  const tail = tailOf(look);
  return {
    head: {
      width: 116,
      height: 116,
      joint: [50, 104],
      svg: skull(look) + (look.beard ? beard(look) : "") + hair(look) + headwear[look.headwear](look),
    },
    ...(tail && { tail: { width: 54, height: 84, joint: [30, 10], svg: tail } }),
    ...faces(look),
  };
}

/** Hair or plume that swings behind the head. */
function tailOf({ hairStyle, headwear, hair, color }: HeroLook): string | undefined {
  if (headwear === "plumedHelmet") return swinging(color);
  if (headwear === "spaceHelmet" || headwear === "hood") return undefined;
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

function skull({ skin }: HeroLook): string {
  const shade = darker(skin, 0.18);
  return `<path d="M42 84 h22 v18 q-11 8 -22 0z" fill="${shade}"/>
    <path d="M22 62 Q22 30 56 30 Q90 30 90 62 Q90 84 74 94 Q66 99 58 98 Q24 94 22 62z" fill="${skin}"/>
    <path d="M22 62 Q24 94 58 98 Q66 99 74 94 Q46 92 38 66z" fill="${shade}" opacity=".55"/>
    <ellipse cx="33" cy="68" rx="7" ry="9" fill="${skin}"/><ellipse cx="34" cy="69" rx="3.5" ry="5" fill="${shade}"/>`;
}

const beard = ({ hair }: HeroLook) =>
  `<path d="M34 72 Q44 82 60 80 Q80 84 89 72 Q90 104 66 108 Q36 104 34 72z" fill="${hair}"/>
  <path d="M58 86 q10 4 20 -1" stroke="${darker(hair, 0.45)}" stroke-width="4" stroke-linecap="round" fill="none"/>`;

/** Under these there is room for short hair only; what is long hangs out as the tail. */
const closed: Headwear[] = ["hornedHelmet", "plumedHelmet", "spaceHelmet", "hood", "skull"];

const cap =
  "M24 66 Q14 58 18 42 Q26 18 58 18 Q90 18 95 46 Q95 54 91 58 Q80 56 74 42 Q62 52 44 50 Q38 56 36 66z";

const styles: Record<HairStyle, string> = {
  short: cap,
  long: "M24 76 Q12 60 17 40 Q26 16 58 16 Q92 16 96 48 L92 62 Q82 56 76 40 Q62 52 44 50 Q38 60 38 78z",
  spiky:
    "M24 68 L10 58 L18 50 L6 36 L22 34 L18 16 L36 22 L44 4 L56 18 L74 4 L76 20 L96 16 L92 34 L104 44 L92 56 Q82 54 76 42 Q62 52 44 50 Q38 58 36 68z",
  bun: `${cap} M14 16 a14 14 0 1 0 28 0 a14 14 0 1 0 -28 0z`,
  ponytail: `${cap} M12 36 a10 10 0 1 0 20 0 a10 10 0 1 0 -20 0z`,
  bob: "M20 90 Q8 60 17 40 Q26 16 58 16 Q92 16 96 48 L92 62 Q82 56 76 40 Q62 52 46 50 Q42 74 42 92 Q30 98 20 90z",
  bald: "",
};

function hair({ hair, hairStyle, headwear }: HeroLook): string {
  const shape = styles[hairStyle !== "bald" && closed.includes(headwear) ? "short" : hairStyle];
  if (!shape)
    return `<path d="M40 38 Q52 30 68 35" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".35" fill="none"/>`;
  return `<path d="${shape}" fill="${hair}"/>
    <path d="M34 36 Q46 24 66 25" stroke="${lighter(hair, 0.35)}" stroke-width="6" stroke-linecap="round" fill="none"/>`;
}

const steel = "#a9b8d3";
const steelShade = "#6f82a8";
const helmet = (main: string, shade: string) =>
  `<path d="M16 60 Q14 16 58 16 Q98 16 97 56 L84 52 L38 56 L38 78 Q20 76 16 60z" fill="${main}"/>
  <path d="M16 60 Q14 16 58 16 Q34 26 38 56 L38 78 Q20 76 16 60z" fill="${shade}"/>`;

const headwear: Record<Headwear, (look: HeroLook) => string> = {
  none: () => "",
  beret: ({ color }) =>
    `<path d="M14 44 Q10 12 52 10 Q98 8 100 38 Q60 30 14 44z" fill="${color}"/>
    <path d="M14 44 Q10 12 52 10 Q30 20 32 38z" fill="${darker(color, 0.25)}"/>
    <path d="M15 45 Q58 29 99 39" stroke="${ink}" stroke-width="6" stroke-linecap="round" fill="none"/>
    <circle cx="80" cy="27" r="6" fill="${gold.light}"/>`,
  headset: ({ color }) =>
    `<path d="M33 62 Q28 14 62 14" stroke="${ink}" stroke-width="7" stroke-linecap="round" fill="none"/>
    <rect x="24" y="54" width="18" height="26" rx="8" fill="${color}"/><rect x="28" y="58" width="8" height="18" rx="4" fill="${ink}"/>
    <path d="M36 78 Q46 92 66 90" stroke="${ink}" stroke-width="4" stroke-linecap="round" fill="none"/>`,
  hornedHelmet: () =>
    `<path d="M22 34 Q0 30 4 4 Q14 18 34 20z M88 30 Q110 24 106 2 Q98 14 78 18z" fill="#f3e6cf"/>
    ${helmet(steel, steelShade)}<path d="M18 50 Q56 38 97 48" stroke="${gold.light}" stroke-width="7" fill="none"/>`,
  bandana: ({ color }) =>
    `<path d="M18 50 Q16 18 58 17 Q94 17 96 46 Q58 36 18 50z" fill="${color}"/>
    <path d="M20 46 L2 54 L6 66 L22 56 L14 74 L26 74 L30 50z" fill="${darker(color, 0.25)}"/>
    <path d="M40 26 q14 -6 30 -3" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".4" fill="none"/>`,
  crown: () =>
    `<path d="M24 38 L20 6 L38 20 L54 0 L68 18 L90 4 L88 36 Q56 26 24 38z" fill="${gold.light}"/>
    <path d="M24 38 L20 6 L38 20 L36 33z" fill="${gold.dark}"/><circle cx="56" cy="22" r="6" fill="#ff5a4e"/>`,
  plumedHelmet: ({ color }) =>
    `<path d="M20 26 Q40 -6 92 10 L86 22 Q54 10 34 34z" fill="${color}"/>
    ${helmet(gold.light, gold.dark)}<path d="M74 40 h16 v36 q-8 4 -12 -4z" fill="${gold.dark}" opacity=".55"/>`,
  circlet: ({ color }) =>
    `<path d="M20 48 Q56 30 95 46" stroke="${gold.light}" stroke-width="6" stroke-linecap="round" fill="none"/>
    <path d="M72 26 l9 11 -9 11 -9 -11z" fill="${lighter(color, 0.3)}" stroke="${gold.light}" stroke-width="3"/>`,
  hood: ({ color, cloth }) =>
    `<path d="M14 92 Q0 40 26 16 Q52 -6 84 16 Q106 34 98 62 Q90 34 62 32 Q38 36 40 64 Q42 86 52 102 Q28 106 14 92z" fill="${color}"/>
    <path d="M14 92 Q0 40 26 16 Q22 60 52 102 Q28 106 14 92z" fill="${darker(color, 0.28)}"/>
    <path d="M98 62 Q90 34 62 32 Q38 36 40 64" stroke="${lighter(cloth, 0.5)}" stroke-width="4" stroke-linecap="round" fill="none"/>`,
  feathers: ({ color }) =>
    `<path d="M30 36 Q8 18 14 0 Q34 8 42 34z M46 32 Q40 6 56 0 Q66 14 60 32z" fill="${color}"/>
    <path d="M64 32 Q72 6 92 6 Q92 24 78 36z" fill="#fff3dc"/>
    <path d="M20 46 Q56 30 95 46" stroke="#7a4a28" stroke-width="9" stroke-linecap="round" fill="none"/>
    <path d="M34 39 l0 6 M56 35 l0 6 M78 38 l0 6" stroke="${gold.light}" stroke-width="5" stroke-linecap="round"/>`,
  skull: () =>
    `<path d="M14 52 Q8 8 58 8 Q104 8 99 46 L92 58 L84 50 L76 58 L66 48 L56 56 L46 48 L38 64 Q20 68 14 52z" fill="#f1ead8"/>
    <path d="M14 52 Q8 8 58 8 Q30 18 36 62 Q20 68 14 52z" fill="#cfc3a6"/>
    <ellipse cx="58" cy="32" rx="8" ry="9" fill="${ink}"/><ellipse cx="84" cy="31" rx="6" ry="8" fill="${ink}"/>`,
  visor: ({ color }) =>
    `<path d="M40 58 Q66 50 96 56 L94 74 Q68 80 42 74z" fill="${color}"/>
    <path d="M46 62 Q68 56 92 60" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".7" fill="none"/>
    <path d="M24 62 L42 60 L42 72 L26 72z" fill="${ink}"/>`,
  spaceHelmet: ({ color }) =>
    `<path d="M10 62 Q10 12 58 12 Q104 12 104 60 Q104 100 62 106 Q12 104 10 62z M42 60 Q42 92 70 94 Q96 90 96 60 Q94 38 70 38 Q44 40 42 60z" fill-rule="evenodd" fill="#dfe8f7"/>
    <path d="M10 62 Q10 12 58 12 Q28 26 30 62 Q32 96 62 106 Q12 104 10 62z" fill="#9fb0cf"/>
    <path d="M42 60 Q42 92 70 94 Q96 90 96 60 Q94 38 70 38 Q44 40 42 60z" fill="${color}" opacity=".28"/>
    <path d="M52 50 Q60 43 74 44" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".85" fill="none"/>
    <rect x="14" y="52" width="14" height="26" rx="6" fill="${color}"/>`,
};

/** Eyes and mouth for each mood. They sit on the head at its middle. */
function faces({ beard, headwear, skin }: HeroLook): Parts {
  const mouth = darker(skin, 0.6);
  const covered = headwear === "visor";
  const face = (eyes: string, lips: string) => ({
    width: 50,
    height: 40,
    joint: [14, 14] as const,
    svg:
      (covered ? "" : `<g stroke="${ink}" fill="none" stroke-linecap="round">${eyes}</g>`) +
      (beard ? "" : `<g stroke="${mouth}" stroke-width="3.5" fill="none" stroke-linecap="round">${lips}</g>`),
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
