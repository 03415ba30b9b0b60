import { bad, good, lighter } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { hollow } from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";
import { warLand } from "#assets/art/warLand.ts";

/** The land is drawn smaller than it appears, because it has no fine details. */
const share = 0.62;
function land(): Picture {
  const { svg, width, height } = warLand();
  return {
    svg: `<g transform="scale(${share})">${svg}</g>`,
    width: Math.ceil(width * share),
    height: Math.ceil(height * share),
  };
}

/** A flag over a hold, in the colour of the owner. */
const banner = (color: string): Picture => ({
  svg: `${path("M0 2Q14 -4 26 5T52 6L46 17L52 29Q38 35 26 28T0 29z", color)}${path("M26 5Q14 -4 0 2V29Q14 22 26 28z", lighter(color, 0.25))}`,
  width: 54,
  height: 34,
});

/** The ring around the chosen hold. */
const ring: Picture = {
  svg: `<ellipse cx="110" cy="46" rx="104" ry="40" fill="#ffd56b" opacity=".28"/><ellipse cx="110" cy="46" rx="104" ry="40" fill="none" stroke="#ffd56b" stroke-width="6"/>`,
  width: 220,
  height: 92,
};

/** The plate behind a name. It is dark enough for any background. */
const plate = (edge: string): Picture => ({
  svg: `<rect x="1.5" y="1.5" width="37" height="37" rx="10" fill="#0b1220" opacity=".82"/><rect x="1.5" y="1.5" width="37" height="37" rx="10" fill="none" stroke="${edge}" stroke-width="3"/>`,
  width: 40,
  height: 40,
  slice: [13, 13, 13, 13],
});

/** The banner for the latest fight. It slides in from the left. */
const news: Picture = {
  svg: `${path("M0 0H292L312 36L292 72H0z", "#0b1220", 'opacity=".88"')}${stroke("M0 2H290L309 36L290 70H0", "#d6873c", 3)}`,
  width: 314,
  height: 72,
};

const crossed: Picture = {
  svg: `${circle(18, 18, 17, "#1b2a45")}${stroke("M10 10L26 26M26 10L10 26M9 22L14 27M27 22L22 27", "#ffd36a", 3.5)}`,
  width: 36,
  height: 36,
};

export const pictures: Pictures = {
  land: land(),
  bannerAlly: banner(good),
  bannerEnemy: banner(bad),
  ring,
  plate: plate("#6b7894"),
  plateAlly: plate(good),
  plateEnemy: plate(bad),
  news,
  crossed,
  teams: sign("heroes", "#ffe1a0"),
  rewards: sign("chest", "#ffe1a0"),
  holds: sign("flag", "#ffe1a0"),
  time: sign("clock", "#ffe1a0"),
  sword: sign("fight", "#ffe1a0"),
  spell: sign("skull", "#ffe1a0"),
  castle: sign("castle", "#ffe1a0"),
  shield: sign("shield", "#9fe6ff"),
  noDonations: emptySign("gift"),
  noLog: emptySign("scroll"),
  slate: hollow({ alpha: 0.92 }),
  noGains: emptySign("castle"),
};
