import { bust } from "#assets/art/bust.ts";
import { type Camp, heroLook } from "#assets/art/heroLook.ts";
import type { Picture } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import type { Resources } from "./resources.ts";

const [width, fromTop] = [520, 250];

/** A strip of a land with heroes in front of it. */
function banner(land: keyof typeof scenes, height: number, heroes: number[]): Picture {
  const ground = `<g transform="translate(-60 ${-fromTop})">${scene(scenes[land], 3).svg}</g>`;
  const figures = heroes.map((hero, index) => {
    const picture = bust(heroLook(hero, Math.floor(hero / 10_000) as Camp), { ground: false });
    const scale = (height - 12) / picture.height;
    const x = ((index + 0.5) * width) / heroes.length - (picture.width * scale) / 2;
    return `<g transform="translate(${x} ${height - picture.height * scale}) scale(${scale})">${picture.svg}</g>`;
  });
  return { svg: ground + figures.join(""), width, height };
}

export const resources: Resources = {
  ui_textbanner_tongguanjiangli_png: banner("dusk", 96, [10_502, 20_506, 30_509, 40_507, 60_505]),
  ui_yuanhua_guajishoyi2_png: banner("meadow", 180, [10_405, 50_404, 40_503]),
};
