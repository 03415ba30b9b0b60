/*
 * Builds the pictures of projectiles from SVG markup, each passed through one helper that keeps
 * the size and sets the joint at 62 percent of the width and half the height. The exported parts
 * are finished when the module loads, and the skill effects wrap them in a flight.
 */
import type { Part } from "../sheet.ts";

/** Projectiles in fights. All of them point to the right. */
const missile = (width: number, height: number, svg: string): Part => ({
  width,
  height,
  joint: [width * 0.62, height / 2],
  svg,
});

/**
 * The trail ends at x 50 and the case starts at 44, so the two overlap without a gap. The joint
 * comes out at 47.12 and 8, on the middle line.
 */
export const bullet = missile(
  76,
  16,
  `<path d="M0 8 L50 2 V14z" fill="#ffb347" opacity=".75"/><path d="M44 2 H62 Q75 3 75 8 Q75 13 62 14 H44z" fill="#ffe7ad"/><path d="M44 9 H75 Q74 13 62 14 H44z" fill="#e59a23"/>`,
);

/**
 * The joint lies on the shaft: 59.52 is between 20 and 80, at height 11.
 */
export const arrow = missile(
  96,
  22,
  `<path d="M0 11 L60 7 V15z" fill="#fff" opacity=".35"/><path d="M20 11 H80" stroke="#b27a48" stroke-width="5"/>
  <path d="M30 11 l-9 -9 h11 l9 9 -9 9 h-11z" fill="#ff7a45"/><path d="M76 2 L95 11 L76 20 L81 11z" fill="#e6efff"/>`,
);

/**
 * Width and height are equal, yet the joint is off centre, at 27.28 and 22.
 */
export const grenade = missile(
  44,
  44,
  `<circle cx="21" cy="25" r="17" fill="#4d7a52"/><path d="M21 8 A17 17 0 0 0 21 42 Q10 26 21 8z" fill="#355a3c"/>
  <path d="M15 3 H28 V11 H15z" fill="#9fb0cf"/><path d="M28 5 Q42 6 40 20" stroke="#dfe8f7" stroke-width="4" fill="none"/>
  <path d="M12 22 H32 M21 14 V38" stroke="#2a4a31" stroke-width="3"/>`,
);

/**
 * The fins reach from y 0 to 36, the full height.
 */
export const rocket = missile(
  104,
  36,
  `<path d="M0 18 Q20 4 34 12 V24 Q20 32 0 18z" fill="#ff8a3a"/><path d="M12 18 Q24 12 34 15 V21 Q24 24 12 18z" fill="#fff3c4"/>
  <path d="M32 9 H78 Q98 11 102 18 Q98 25 78 27 H32z" fill="#dfe8f7"/><path d="M32 18 H102 Q98 25 78 27 H32z" fill="#9fb0cf"/>
  <path d="M78 9 Q98 11 102 18 Q98 25 78 27z" fill="#ff5a4e"/><path d="M32 9 L22 0 H44 L54 9z M32 27 L22 36 H44 L54 27z" fill="#ff5a4e"/>`,
);

export const drone = missile(
  88,
  48,
  `<path d="M2 8 H36 M52 8 H86" stroke="#dfe8f7" stroke-width="5" stroke-linecap="round" opacity=".8"/><path d="M19 8 V22 M69 8 V22" stroke="#4d5f88" stroke-width="5"/>
  <path d="M14 20 H74 L66 40 H22z" fill="#8799c4"/><path d="M14 20 H44 V40 H22z" fill="#4d5f88"/><circle cx="58" cy="30" r="7" fill="#4fd2ff"/><circle cx="60" cy="28" r="3" fill="#fff"/>`,
);
