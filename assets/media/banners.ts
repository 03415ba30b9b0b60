/*
 * Composes wide banners from a strip of a land, busts of heroes and, for adverts, a large item on
 * the right. `advert` builds on `banner`: it keeps the hero in the left part and lays the item
 * over the result. All banners share one width, and only the height varies.
 */
import { bust } from "#assets/art/bust.ts";
import { type Camp, heroLook } from "#assets/art/heroLook.ts";
import type { Picture } from "#assets/art/picture.ts";
import { chest, giftBox, hourglass, medal, scroll, ticket } from "#assets/art/items/goods.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import type { Resources } from "./resources.ts";

const [width, fromTop] = [520, 250];

/** A strip of a land with heroes in front. They are distributed over the whole width or over the first part of it. */
function banner(land: keyof typeof scenes, height: number, heroes: number[], room = width): Picture {
  // Moves the land up by 250 and left by 60, so the strip shows a part from further down and not
  // the upper border of the scene.
  const ground = `<g transform="translate(-60 ${-fromTop})">${scene(scenes[land], 3).svg}</g>`;
  const figures = heroes.map((hero, index) => {
    // The camp is the ten thousands digit of the hero's number: 50_404 gives 5.
    const picture = bust(heroLook(hero, Math.floor(hero / 10_000) as Camp), { ground: false });
    const scale = (height - 12) / picture.height;
    // Centres each figure in an equal share of the room. Five heroes on 520 have their middles at
    // 52, 156, 260, 364 and 468.
    const x = ((index + 0.5) * room) / heroes.length - (picture.width * scale) / 2;
    return `<g transform="translate(${x} ${height - picture.height * scale}) scale(${scale})">${picture.svg}</g>`;
  });
  return { svg: ground + figures.join(""), width, height };
}

/** The banner of a feature, with a hero. */
function advert(land: keyof typeof scenes, hero: number, thing: string): Picture {
  const { svg, height } = banner(land, 270, [hero], 330);
  const shown = `<g transform="translate(310 56) scale(1.9)">${thing}</g>`;
  return { svg: svg + shown, width, height };
}

/**
 * Levels and `honourLands` are matched by position, so both lists need the same length. The four
 * heroes repeat from the fifth level on, where the medal also changes its colour.
 */
const honours = [5, 8, 10, 12, 14, 15, 16, 17];
const honourLands = [
  "meadow",
  "coast",
  "desert",
  "forest",
  "temple",
  "crystal",
  "moon",
  "metropolis",
] as const;

export const resources: Resources = {
  ui_textbanner_yingxiongchongsheng_png: advert("crystal", 10_502, hourglass("#4fd2ff")),
  ui_textbanner_xinfuxiangou_png: advert("metropolis", 50_404, giftBox("#4aa8ff")),
  ui_textbanner_shouchongbanner_png: advert("dusk", 10_505, chest("#b06cff")),
  ui_textbanner_shijieboss_png: advert("volcano", 60_505, ticket("#ff5656", "skull")),
  ui_textbanner_xianshizhanling_png: advert("snow", 10_405, scroll("#e8402f", "flag")),
  ...Object.fromEntries(
    honours.map((level, index) => [
      `ui_textbanner_rongyao_${String(level).padStart(3, "0")}_png`,
      advert(
        honourLands[index]!,
        [40_503, 20_506, 30_509, 40_507][index % 4]!,
        medal(index < 4 ? "#ffa63a" : "#ff5656", "crown"),
      ),
    ]),
  ),
  ui_textbanner_tongguanjiangli_png: banner("dusk", 96, [10_502, 20_506, 30_509, 40_507, 60_505]),
  ui_yuanhua_guajishoyi2_png: banner("meadow", 180, [10_405, 50_404, 40_503]),
};
