/*
 * Draws the pictures of the boss challenge as SVG text and collects them in one table when the
 * module loads. `banner` paints a shared backdrop and sets the given marks on it, so the two
 * banners differ only in their goods. Later shapes cover earlier ones, so the order of the marks
 * decides which of them lies in front.
 */
import { chestPictures } from "#assets/art/chests.ts";
import { bad } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { chest, gem, giftBox, ticket } from "#assets/art/items/goods.ts";
import { around, at, circle, down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

/** The ring in which a boss waits for challengers. */
const ring: Picture = {
  svg: `<defs>${around("r", [0.5, 0.5, 0.5], [0, "#ff8a4a", 0.55], [0.7, bad, 0.25], [1, bad, 0])}</defs><ellipse cx="190" cy="55" rx="190" ry="55" fill="url(#r)"/>
    <ellipse cx="190" cy="55" rx="166" ry="42" fill="none" stroke="#ffb38a" stroke-width="5" opacity=".8"/><ellipse cx="190" cy="55" rx="140" ry="34" fill="none" stroke="#ff7a4a" stroke-width="3" stroke-dasharray="26 14" opacity=".7"/>`,
  width: 380,
  height: 110,
};

/** A torch-lit arena, the background of the challenge's pages. */
function banner(marks: string): Picture {
  // `x` is the middle of the torch. The glow uses the gradient "t", which is defined in the SVG
  // below, so this text works only inside it.
  const torch = (x: number) =>
    `${circle(x, 62, 74, "url(#t)")}${path(`M${x - 5} 74h10l-3 70h-4z`, "#6b3a22")}${path(`M${x} 30q17 21 11 37q-4 11 -11 11q-7 0 -11 -11q-5 -14 11 -37z`, "#ffb347")}${path(`M${x} 48q8 11 5 20q-5 7 -10 0q-3 -9 5 -20z`, "#fff0b8")}`;
  // The marks come after the torches and so stand before them. The border is drawn outside the
  // clipped group; inside, the clip would cut away the outer half of its stroke.
  const svg = `<defs>${down("n", [0, "#2a1430"], [0.62, "#7a2f35"], [1, "#c4673a"])}${around("t", [0.5, 0.5, 0.5], [0, "#ffb347", 0.75], [1, "#ffb347", 0])}<clipPath id="c"><rect x="2" y="2" width="600" height="208" rx="16"/></clipPath></defs>
    <g clip-path="url(#c)"><rect width="604" height="212" fill="url(#n)"/>${path("M0 150Q300 118 604 150V212H0z", "#4a1e2a")}${path("M0 172Q300 144 604 172V212H0z", "#37141f")}${torch(34)}${torch(570)}${marks}</g>
    <rect x="2" y="2" width="600" height="208" rx="16" fill="none" stroke="#ffb38a" stroke-width="3"/>`;
  return { svg, width: 604, height: 212 };
}

/**
 * Declared above the banners because they call it while the module loads.
 */
const token = (color: string) => ticket(color, "fight");

/** The tokens that the bosses drop. */
const exchangeBanner = banner(
  [
    at(372, 96, token("#6d7fd8"), 1, -16),
    at(478, 92, token("#3fa98c"), 1, 14),
    at(412, 40, token("#ff8a3c"), 1.35, -4),
    at(346, 134, gem("#4fd2ff"), 0.6),
    at(512, 142, gem("#b06cff"), 0.55),
  ].join(""),
);

/** Supplies for the players who fight the bosses. */
const giftBanner = banner(
  [
    at(350, 92, giftBox("#4a8fe0"), 1, -6),
    at(482, 88, giftBox("#3fa98c"), 1.05, 6),
    at(402, 52, chest("#ff8a3c"), 1.5),
    at(330, 42, token("#8f6cf0"), 0.62, -22),
    at(522, 36, token("#e0559a"), 0.62, 16),
  ].join(""),
);

/**
 * The chests are spread first, so a key below would replace a chest picture of the same name.
 */
export const challengePictures: Pictures = {
  ...chestPictures("#ff8a3c"),
  ring,
  exchangeBanner,
  giftBanner,
  ranking: sign("ranking", "#9fe6ff"),
  rules: sign("scroll", "#cfe0ff"),
  noRanks: emptySign("ranking"),
};
