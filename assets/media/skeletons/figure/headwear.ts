/*
 * Holds the drawing of each kind of headwear together with a few facts about its shape. The
 * drawings share the coordinates of the head and are painted over its hair, with later paths
 * covering earlier ones, so the order inside a drawing decides what lies in front. The facts are
 * read elsewhere: the hair uses them to choose its shape and its tail, the head to make its
 * picture taller, and the face to leave out the eyes.
 */
import { darker, gold, lighter } from "#assets/art/colors.ts";
import type { Headwear, HeroLook } from "#assets/art/heroLook.ts";

/** Something worn on the head. The face reaches from 38, 48 to 92, 98, and the top of the head is at 56, 16. */
interface Hat {
  /**
   * Returns bare SVG elements for the group in headParts, not a whole picture. That group is moved
   * right by 4 and down by `above`, so x may go down to -4 and y down to minus `above`.
   */
  draw: (look: HeroLook) => string;
  /** Only short hair fits below it. Long hair is still visible behind the head. */
  closed?: boolean;
  /** Whether the hair behind the head is hidden too. */
  hidesTail?: boolean;
  /** How far it reaches above the usual picture of a head. */
  above?: number;
  /** Whether it covers the eyes. */
  coversEyes?: boolean;
}

/**
 * head.ts and faceMarks.ts hold the same value. They have to change together if the lines of hat,
 * eyes and patch are to match.
 */
const ink = "#1b2233";
const steel = "#a9b8d3";
const steelShade = "#6f82a8";
const bone = "#f1ead8";
const boneShade = "#cfc3a6";
const horn = "#f3e6cf";

/**
 * A dome that is open towards the face, with a darker back painted over the same outline. Horns,
 * plumes or wings go before it in a drawing if their roots should vanish behind the metal, and
 * after it if they sit on its side.
 */
const helmet = (main: string, shade: string) =>
  `<path d="M16 60 Q14 16 58 16 Q98 16 97 56 L84 52 L38 56 L38 78 Q20 76 16 60z" fill="${main}"/>
  <path d="M16 60 Q14 16 58 16 Q34 26 38 56 L38 78 Q20 76 16 60z" fill="${shade}"/>`;

/**
 * The outline in `top` must start at 14 92, where the shade begins too, and must break off after
 * the control point of a last Q. The template adds 98 62 as the end of that curve: "Q106 34"
 * becomes "Q106 34 98 62". A complete curve in `top` would change how the numbers after it are
 * read. The rim follows the edge around the face.
 */
const hood = (color: string, rim: string, top: string) =>
  `<path d="${top} 98 62 Q90 34 62 32 Q38 36 40 64 Q42 86 52 102 Q28 106 14 92z" fill="${color}"/>
  <path d="M14 92 Q0 40 26 16 Q22 60 52 102 Q28 106 14 92z" fill="${darker(color, 0.28)}"/>
  <path d="M98 62 Q90 34 62 32 Q38 36 40 64" stroke="${rim}" stroke-width="5" stroke-linecap="round" fill="none"/>`;

/**
 * The type demands an entry for each kind of headwear. A flag that is left out counts as false,
 * and a missing `above` as 0.
 */
export const hats: Record<Headwear, Hat> = {
  none: { draw: () => "" },

  beret: {
    draw: ({ color }) =>
      `<path d="M14 44 Q10 12 52 10 Q98 8 100 38 Q60 30 14 44z" fill="${color}"/>
      <path d="M14 44 Q10 12 52 10 Q30 20 32 38z" fill="${darker(color, 0.25)}"/>
      <path d="M15 45 Q58 29 99 39" stroke="${ink}" stroke-width="6" stroke-linecap="round" fill="none"/>
      <circle cx="80" cy="27" r="6" fill="${gold.light}"/>`,
  },
  fieldCap: {
    // The peak comes last so that it lies over the band. It points to the right, where the face
    // looks.
    draw: ({ color, accent }) =>
      `<path d="M17 48 Q14 14 56 12 Q94 12 95 42 Q56 34 17 48z" fill="${color}"/><path d="M17 48 Q14 14 56 12 Q34 20 34 42z" fill="${darker(color, 0.25)}"/>
      <path d="M17 49 Q56 33 95 43 L94 35 Q56 26 16 41z" fill="${accent}"/><path d="M62 38 Q96 32 114 48 Q92 46 66 48z" fill="${darker(color, 0.4)}"/>`,
  },
  headset: {
    // The cup spans 24 to 42 and 54 to 80, which hides the ear that the skull has at 33, 68. Hair
    // stays as it is, since the headset isn't closed.
    draw: ({ color }) =>
      `<path d="M33 62 Q28 14 62 14" stroke="${ink}" stroke-width="7" stroke-linecap="round" fill="none"/>
      <rect x="24" y="54" width="18" height="26" rx="8" fill="${color}"/><rect x="28" y="58" width="8" height="18" rx="4" fill="${ink}"/>
      <path d="M36 78 Q46 92 66 90" stroke="${ink}" stroke-width="4" stroke-linecap="round" fill="none"/>`,
  },
  combatHelmet: {
    closed: true,
    // The last path is the chin strap. It runs down the cheek to 56, 100, so it has to come after
    // the shell.
    draw: ({ color, accent }) =>
      `<path d="M10 56 Q8 8 58 8 Q102 8 104 50 Q70 40 40 50 L40 70 Q24 74 10 56z" fill="${darker(color, 0.12)}"/><path d="M10 56 Q8 8 58 8 Q30 18 32 72 Q20 68 10 56z" fill="${darker(color, 0.4)}"/>
      <path d="M14 42 Q56 22 103 38" stroke="${ink}" stroke-width="7" fill="none"/><path d="M52 20 Q76 14 96 24 L95 38 Q74 30 54 35z" fill="${accent}"/>
      <path d="M60 23 Q74 19 86 23" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7" fill="none"/><path d="M36 66 Q40 92 56 100" stroke="${ink}" stroke-width="4" fill="none"/>`,
  },

  hornedHelmet: {
    closed: true,
    above: 8,
    // The horns are painted first and the helmet covers their roots. Their tips at -8 use up all
    // the room that `above` gives.
    draw: () =>
      `<path d="M24 36 Q-4 28 2 -8 Q14 14 36 18z M86 32 Q114 24 108 -8 Q98 12 76 18z" fill="${horn}"/>
      ${helmet(steel, steelShade)}<path d="M18 50 Q56 38 97 48" stroke="${gold.light}" stroke-width="7" fill="none"/>`,
  },
  ramHelmet: {
    closed: true,
    // Here the horn follows the helmet, as it curls over its side. The nose guard hangs between
    // the eyes at 63 and 84.
    draw: ({ accent }) =>
      `${helmet("#c98f4a", "#8f5a30")}<path d="M18 50 Q56 38 97 48" stroke="${accent}" stroke-width="8" fill="none"/><path d="M72 42 h9 l-1 32 h-6z" fill="#8f5a30"/>
      <path d="M44 26 Q14 14 8 42 Q4 70 28 70 Q42 66 36 54 Q30 48 26 56 Q24 42 36 42z" fill="${horn}"/>
      <path d="M30 24 l-4 14 M16 30 l6 12 M8 46 l12 2 M12 62 l10 -6" stroke="#bfa784" stroke-width="3.500" stroke-linecap="round"/>`,
  },
  bandana: {
    // The knot and its loose ends lie on the left, at the back of a head that looks to the right.
    draw: ({ color }) =>
      `<path d="M18 50 Q16 18 58 17 Q94 17 96 46 Q58 36 18 50z" fill="${color}"/>
      <path d="M20 46 L2 54 L6 66 L22 56 L14 74 L26 74 L30 50z" fill="${darker(color, 0.25)}"/>
      <path d="M40 26 q14 -6 30 -3" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".4" fill="none"/>`,
  },
  tricorne: {
    closed: true,
    above: 10,
    // The crown of the hat comes before the brim, which hides its lower edge. The gold line
    // repeats the first two curves of the brim, so both need the same numbers.
    draw: ({ color, accent }) =>
      `<path d="M22 34 Q24 -6 58 -6 Q90 -6 90 30z" fill="${darker(color, 0.45)}"/><path d="M-2 44 Q14 8 58 16 Q100 6 116 36 Q84 30 58 44 Q30 38 -2 44z" fill="${darker(color, 0.2)}"/>
      <path d="M-2 44 Q14 8 58 16 Q100 6 116 36" stroke="${gold.light}" stroke-width="5" fill="none"/>
      <path d="M40 14 Q16 -8 4 8 Q6 24 30 30z" fill="${accent}"/><circle cx="64" cy="29" r="7" fill="${bone}"/><path d="M60 33 h8 v6 h-8z" fill="${bone}"/>`,
  },

  crown: {
    above: 4,
    // The hair stays visible between the points because the crown isn't closed. The middle point
    // at -4 sets `above`.
    draw: () =>
      `<path d="M24 38 L18 2 L38 18 L54 -4 L68 16 L92 0 L88 36 Q56 26 24 38z" fill="${gold.light}"/>
      <path d="M24 38 L18 2 L38 18 L36 33z" fill="${gold.dark}"/><circle cx="56" cy="22" r="6" fill="#ff5a4e"/>`,
  },
  tiara: {
    draw: ({ accent }) =>
      `<path d="M22 44 Q56 26 95 42 L92 36 L84 20 L74 30 L66 8 L56 28 L44 18 L40 33 Q30 36 22 44z" fill="${gold.light}"/><path d="M66 16 l6 9 -6 9 -6 -9z" fill="${accent}"/>`,
  },
  plumedHelmet: {
    closed: true,
    above: 8,
    // The plume goes behind the helmet. It peaks at about -7.5, although its control point is at
    // -12. The swinging end of the plume is drawn by tail in hair.ts, which asks for this headwear
    // by name and uses the same accent.
    draw: ({ accent }) =>
      `<path d="M14 36 Q16 -12 62 -7 Q92 -4 98 16 L88 24 Q56 8 30 40z" fill="${accent}"/><path d="M14 36 Q16 -12 50 -8 Q28 6 30 40z" fill="${darker(accent, 0.25)}"/>
      ${helmet(gold.light, gold.dark)}<path d="M74 40 h16 v36 q-8 4 -12 -4z" fill="${gold.dark}" opacity=".55"/>`,
  },
  wingedHelmet: {
    closed: true,
    above: 12,
    // The wing is fixed to the side of the helmet, so it is painted last and covers part of the
    // band. Its tips at -10 fit into the 12 above.
    draw: ({ accent }) =>
      `${helmet("#dfe8f7", "#93a5c8")}<path d="M18 50 Q56 36 97 48 L96 42 L78 34 L70 20 L62 34 Q36 36 18 44z" fill="${accent}"/>
      <path d="M40 56 Q10 52 4 -10 Q18 4 26 8 Q22 -2 24 -10 Q48 12 48 44z" fill="#fff"/><path d="M40 56 Q10 52 4 -10 Q12 22 26 34 Q34 42 40 56z" fill="#c6d2ea"/>`,
  },
  pointedHat: {
    closed: true,
    above: 34,
    // The tip at y -32 needs the largest `above` of all. The brim is painted over the foot of the
    // cone, then the band and the star over both.
    draw: ({ color, accent }) =>
      `<path d="M22 40 Q30 4 10 -18 Q4 -26 16 -32 Q58 -28 90 36z" fill="${color}"/><path d="M22 40 Q30 4 10 -18 Q4 -26 16 -32 Q30 0 40 38z" fill="${darker(color, 0.3)}"/>
      <path d="M0 46 Q56 18 114 40 Q100 54 58 46 Q20 48 0 46z" fill="${darker(color, 0.12)}"/><path d="M23 38 Q56 24 89 35 L84 24 Q54 14 26 26z" fill="${accent}"/>
      <path d="M52 -4 l3 6 6 1 -5 4 2 7 -6 -4 -6 4 2 -7 -5 -4 6 -1z" fill="${gold.light}"/>`,
  },

  circlet: {
    // The gem is lightened from the main colour to stand out from clothes of that colour, and its
    // gold outline ties it to the band.
    draw: ({ color }) =>
      `<path d="M20 48 Q56 30 95 46" stroke="${gold.light}" stroke-width="6" stroke-linecap="round" fill="none"/>
      <path d="M72 26 l9 11 -9 11 -9 -11z" fill="${lighter(color, 0.3)}" stroke="${gold.light}" stroke-width="3"/>`,
  },
  strawHat: {
    closed: true,
    above: 6,
    // The last path is a cord from the brim down to the chin at 54, 100.
    draw: ({ accent }) =>
      `<path d="M-4 50 L56 -6 L120 46 Q60 28 -4 50z" fill="#e5c27a"/><path d="M-4 50 L56 -6 L44 36 Q16 42 -4 50z" fill="#b88d49"/>
      <path d="M56 -6 L70 35 M56 -6 L96 40" stroke="#c79f58" stroke-width="3"/><path d="M38 10 L74 9 L82 17 L30 18z" fill="${accent}"/><path d="M38 46 Q38 84 54 100" stroke="${accent}" stroke-width="4" fill="none"/>`,
  },
  hood: {
    closed: true,
    hidesTail: true,
    // The top curve runs from 16 over a control point at -6 back to 16, so it peaks at 5 and needs
    // no room above.
    draw: ({ color, accent }) => hood(color, accent, "M14 92 Q0 40 26 16 Q52 -6 84 16 Q106 34"),
  },
  pointedHood: {
    closed: true,
    hidesTail: true,
    above: 16,
    // The tip falls back to -2, -6, and the curve after it peaks at -12, which the 16 above cover.
    // It takes the colour of the cloth instead of the main one.
    draw: ({ cloth, accent }) =>
      hood(lighter(cloth, 0.12), accent, "M14 92 Q4 44 20 22 Q18 4 -2 -6 Q20 -18 50 -6 Q96 4 "),
  },

  feathers: {
    // The band follows the feathers to hide their lower ends.
    draw: ({ color }) =>
      `<path d="M30 36 Q8 18 14 0 Q34 8 42 34z M46 32 Q40 6 56 0 Q66 14 60 32z" fill="${color}"/>
      <path d="M64 32 Q72 6 92 6 Q92 24 78 36z" fill="#fff3dc"/>
      <path d="M20 46 Q56 30 95 46" stroke="#7a4a28" stroke-width="9" stroke-linecap="round" fill="none"/>
      <path d="M34 39 l0 6 M56 35 l0 6 M78 38 l0 6" stroke="${gold.light}" stroke-width="5" stroke-linecap="round"/>`,
  },
  tusks: {
    closed: true,
    above: 6,
    // The darker tusk belongs to the far side, so it is painted before the near one. The far tusk
    // ends at y -6, just within `above`.
    draw: ({ accent }) =>
      `<path d="M10 58 Q4 -4 56 -4 Q104 -2 102 44 L94 54 L78 44 L40 52 L40 76 Q16 80 10 58z" fill="#8a5a3c"/><path d="M10 58 Q4 -4 56 -4 Q26 8 30 78 Q16 76 10 58z" fill="#5f3b29"/>
      <path d="M30 22 l6 -12 4 12 7 -14 5 13 8 -14 5 13 8 -11 2 14" stroke="#5f3b29" stroke-width="4" fill="none" stroke-linejoin="round"/>
      <path d="M14 48 Q56 30 101 42" stroke="${accent}" stroke-width="8" fill="none"/>
      <path d="M70 26 Q96 34 106 14 Q110 0 102 -6 Q104 8 92 12 Q80 14 70 12z" fill="${boneShade}"/>
      <path d="M38 38 Q70 58 102 42 Q122 28 114 0 Q110 22 92 28 Q66 34 44 20z" fill="${bone}"/><path d="M38 38 Q70 58 102 42 Q118 30 116 10 Q112 30 96 36 Q66 44 40 31z" fill="${boneShade}"/>`,
  },
  skull: {
    closed: true,
    // The hollows of the skull sit at about 32, well above the eyes of the wearer at 68, so the
    // eyes stay visible.
    draw: () =>
      `<path d="M14 52 Q8 8 58 8 Q104 8 99 46 L92 58 L84 50 L76 58 L66 48 L56 56 L46 48 L38 64 Q20 68 14 52z" fill="${bone}"/>
      <path d="M14 52 Q8 8 58 8 Q30 18 36 62 Q20 68 14 52z" fill="${boneShade}"/>
      <ellipse cx="58" cy="32" rx="8" ry="9" fill="${ink}"/><ellipse cx="84" cy="31" rx="6" ry="8" fill="${ink}"/>`,
  },
  antlers: {
    above: 26,
    // Strokes reach beyond their points by half their width. The highest point at -22 with a width
    // of 7 needs 22 + 3.5 = 25.5, hence the 26 above.
    draw: ({ accent }) =>
      `<g fill="none" stroke="#c59a62" stroke-linecap="round" stroke-linejoin="round"><path d="M38 36 Q20 18 22 -20 M24 8 L4 -8 M22 -6 L36 -22" stroke-width="7"/><path d="M78 34 Q94 16 90 -20 M91 8 L110 -8 M91 -4 L76 -20" stroke-width="7"/></g>
      <path d="M20 47 Q56 30 95 46" stroke="${accent}" stroke-width="9" stroke-linecap="round" fill="none"/><circle cx="70" cy="37" r="6" fill="${bone}"/>`,
  },
  pelt: {
    closed: true,
    above: 4,
    draw: ({ accent }) => {
      // The shade serves both the inside of the ears and the back of the pelt. The ears are
      // painted before the pelt, which covers their lower edge, and the teeth end at 55, above the
      // eyes of the wearer.
      const shade = darker(accent, 0.3);
      return `<path d="M8 30 L14 -3 L36 14z M76 14 L100 0 L100 30z" fill="${accent}"/><path d="M15 24 L18 6 L30 15z M86 16 L96 8 L96 24z" fill="${shade}"/>
        <path d="M10 96 L4 80 L10 72 L4 58 Q4 12 56 10 Q102 12 102 44 L96 54 L88 47 L80 54 L70 46 L60 54 L50 47 L40 58 L42 84 L34 98 L26 92 L18 102z" fill="${accent}"/>
        <path d="M10 96 L4 80 L10 72 L4 58 Q4 12 56 10 Q24 22 28 93 L18 102z" fill="${shade}"/><circle cx="66" cy="30" r="4.500" fill="${ink}"/><circle cx="88" cy="30" r="4" fill="${ink}"/>
        <path d="M68 46 l4 9 4 -9z M84 47 l3 8 4 -7z" fill="#fff"/>`;
    },
  },

  visor: {
    coversEyes: true,
    // The face slot lies above the head, so eyes would be painted on top of the visor. That is why
    // this entry sets `coversEyes`.
    draw: ({ color, accent }) =>
      `<path d="M40 58 Q66 50 96 56 L94 74 Q68 80 42 74z" fill="${accent}"/>
      <path d="M46 62 Q68 56 92 60" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".7" fill="none"/>
      <path d="M24 60 L42 58 L42 74 L26 74z" fill="${ink}"/><circle cx="33" cy="67" r="4" fill="${color}"/>`,
  },
  goggles: {
    // The goggles are pushed up onto the forehead. Their lenses end at 34 + 14 = 48, so the eyes
    // at 68 stay free.
    draw: ({ accent }) =>
      `<path d="M18 46 Q56 28 96 42" stroke="${ink}" stroke-width="10" stroke-linecap="round" fill="none"/>
      <circle cx="56" cy="34" r="14" fill="#e4ecf9"/><circle cx="84" cy="35" r="12" fill="#e4ecf9"/><circle cx="56" cy="34" r="9.500" fill="${accent}"/><circle cx="84" cy="35" r="8" fill="${accent}"/>
      <path d="M51 32 q3 -5 8 -4 M80 33 q2 -4 6 -3" stroke="#fff" stroke-width="3.500" stroke-linecap="round" fill="none"/>`,
  },
  spaceHelmet: {
    closed: true,
    hidesTail: true,
    // The even-odd rule cuts the inner outline out of the shell as a window for the face. The
    // tinted glass repeats that outline, so a change to one must be made to the other.
    draw: ({ accent }) =>
      `<path d="M10 62 Q10 12 58 12 Q104 12 104 60 Q104 100 62 106 Q12 104 10 62z M42 60 Q42 92 70 94 Q96 90 96 60 Q94 38 70 38 Q44 40 42 60z" fill-rule="evenodd" fill="#dfe8f7"/>
      <path d="M10 62 Q10 12 58 12 Q28 26 30 62 Q32 96 62 106 Q12 104 10 62z" fill="#9fb0cf"/>
      <path d="M42 60 Q42 92 70 94 Q96 90 96 60 Q94 38 70 38 Q44 40 42 60z" fill="${accent}" opacity=".25"/>
      <path d="M52 50 Q60 43 74 44" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".85" fill="none"/>
      <rect x="12" y="50" width="16" height="30" rx="7" fill="${accent}"/>`,
  },
  finnedHelmet: {
    closed: true,
    above: 10,
    // The control point of the fin is at -16, but the curve itself only rises to about -7.6, so 10
    // above are enough. The shell is a lightened colour and the plain colour serves as its shade.
    draw: ({ color, accent }) =>
      `<path d="M30 30 Q20 4 -4 -4 Q28 -16 66 12z" fill="${accent}"/><path d="M12 64 Q10 14 58 14 Q98 14 98 50 L70 46 L44 56 L46 86 L56 102 Q16 100 12 64z" fill="${lighter(color, 0.45)}"/>
      <path d="M12 64 Q10 14 58 14 Q32 26 32 64 Q34 90 56 102 Q16 100 12 64z" fill="${color}"/><path d="M44 56 L70 46 L98 50" stroke="${accent}" stroke-width="5" fill="none" stroke-linejoin="round"/>
      <path d="M20 56 l14 -4 0 20 -12 2z" fill="${accent}"/>`,
  },
};
