import type { Picture } from "#assets/art/picture.ts";
import type { Resources } from "./resources.ts";

/** Soft at the edges: figures of every size stand on the same one. */
const shadow: Picture = {
  width: 210,
  height: 66,
  svg: `<radialGradient id="g"><stop offset=".1" stop-color="#060a14" stop-opacity=".5"/><stop offset=".4" stop-color="#060a14" stop-opacity=".28"/>
    <stop offset=".64" stop-color="#060a14" stop-opacity="0"/></radialGradient><ellipse cx="105" cy="33" rx="105" ry="33" fill="url(#g)"/>`,
};

/** Stands in for a fighter that is still loading. */
const standIn = (height: number): Picture => ({
  width: Math.round(height * 0.5),
  height,
  svg: `<g transform="scale(${height / 240})" fill="#141d33" opacity=".8"><circle cx="58" cy="52" r="40"/>
    <path d="M28 100 Q58 84 90 100 L96 168 H22z M24 160 H56 V240 H16z M62 160 H94 L106 240 H64z"/></g>`,
});

export const resources: Resources = {
  battle_hero_shadow_png: shadow,
  ui_yuanhua_buzhen_heisejianying_png: standIn(135),
  ui_yuanhua_yingxiong_heisejiany_png: standIn(280),
};
