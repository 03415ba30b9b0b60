import type { Picture } from "#assets/art/picture.ts";
import type { Resources } from "./resources.ts";

/** The shadow below figures. It has soft edges, so that figures of all sizes can use it. */
const shadow: Picture = {
  width: 210,
  height: 66,
  svg: `<radialGradient id="g"><stop offset=".1" stop-color="#060a14" stop-opacity=".5"/><stop offset=".4" stop-color="#060a14" stop-opacity=".28"/>
    <stop offset=".64" stop-color="#060a14" stop-opacity="0"/></radialGradient><ellipse cx="105" cy="33" rx="105" ry="33" fill="url(#g)"/>`,
};

/** Shown while a hero is loading: a dark distant shape with a cape. */
const standIn = (height: number): Picture => ({
  width: Math.round(height * 0.5),
  height,
  svg: `<linearGradient id="s" x2="0" y2="1"><stop stop-color="#141d33" stop-opacity=".5"/><stop offset="1" stop-color="#141d33" stop-opacity=".8"/></linearGradient>
    <path transform="scale(${height / 240})" fill="url(#s)" d="M60 14C81 14 92 31 91 53C90 70 83 81 73 88C91 92 98 102 100 116L112 196Q104 205 88 203L89 226Q101 229 101 238H68L66 206H56L54 238H21Q22 229 34 226L35 203Q18 205 9 196L21 116C23 102 29 92 47 88C37 81 30 70 29 53C28 31 39 14 60 14z"/>`,
});

export const resources: Resources = {
  battle_hero_shadow_png: shadow,
  ui_yuanhua_buzhen_heisejianying_png: standIn(135),
  ui_yuanhua_yingxiong_heisejiany_png: standIn(280),
};
