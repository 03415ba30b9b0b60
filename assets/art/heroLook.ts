import { campColors, gold, mix } from "./colors.ts";

/** 1 modern, 2 conquest, 3 empire, 4 ancient, 5 prehistoric, 6 future. */
export type Camp = 1 | 2 | 3 | 4 | 5 | 6;
export type HairStyle = "short" | "long" | "spiky" | "bun" | "ponytail" | "bob" | "bald";
export type Weapon = "sword" | "axe" | "spear" | "staff" | "bow" | "shield" | "pistol" | "rifle";
/** Worn on the head; every camp has its own kinds. */
export type Headwear =
  | "none"
  | "beret"
  | "headset"
  | "hornedHelmet"
  | "bandana"
  | "crown"
  | "plumedHelmet"
  | "circlet"
  | "hood"
  | "feathers"
  | "skull"
  | "visor"
  | "spaceHelmet";

/** What a hero looks like, the same as bust, as fighter and in every list. */
export interface HeroLook {
  camp: Camp;
  /** The camp's colour: sashes, shoulders, trims. */
  color: string;
  skin: string;
  hair: string;
  hairStyle: HairStyle;
  beard: boolean;
  /** The dark cloth or steel under the camp's colour. */
  cloth: string;
  headwear: Headwear;
  weapon: Weapon;
}

const skins = ["#ffd9b8", "#f2c29b", "#d79e74", "#a8714c", "#8f5f43"];
const hairs = ["#2b2f3f", "#6b3d22", "#e0b050", "#c9d3e6", "#a63a3a", "#3d6fb0", "#d9689c", "#3f8f6b"];
const styles: HairStyle[] = ["short", "long", "spiky", "bun", "ponytail", "bob", "short", "long", "bald"];
const cloths = ["#2b3a58", "#33466f", "#3a3450", "#27444e"];

const wardrobe: Record<Camp, { headwear: Headwear[]; weapons: Weapon[] }> = {
  1: { headwear: ["beret", "headset", "none"], weapons: ["rifle", "pistol", "shield"] },
  2: { headwear: ["hornedHelmet", "bandana", "none"], weapons: ["axe", "sword", "shield"] },
  3: { headwear: ["crown", "plumedHelmet", "none"], weapons: ["sword", "spear", "staff"] },
  4: { headwear: ["circlet", "hood", "none"], weapons: ["staff", "bow", "sword"] },
  5: { headwear: ["feathers", "skull", "none"], weapons: ["spear", "axe", "bow"] },
  6: { headwear: ["visor", "spaceHelmet", "none"], weapons: ["pistol", "rifle", "sword"] },
};

/** The camp of heroes whose table row does not say another one. */
export function campOf(hero: number): Camp {
  return ((Math.abs(hero) % 6) + 1) as Camp;
}

/** The look of a hero by number: always the same one for the same number and camp. */
export function heroLook(hero: number, camp: Camp = campOf(hero)): HeroLook {
  const choose = chooser(hero);
  const { headwear, weapons } = wardrobe[camp];
  const hairStyle = choose(styles);
  return {
    camp,
    color: campColors[camp]!,
    skin: choose(skins),
    hair: choose(hairs),
    hairStyle,
    beard: choose([false, false, true]) && (hairStyle === "short" || hairStyle === "bald"),
    cloth: mix(choose(cloths), campColors[camp]!, 0.08),
    headwear: choose(headwear),
    weapon: choose(weapons),
  };
}

/** Draws from lists by a number, evenly and each time alike. */
function chooser(seed: number): <Item>(items: readonly Item[]) => Item {
  let state = Math.imul(seed + 1, 0x9e3779b1);
  return (items) => {
    state = Math.imul(state ^ (state >>> 15), 0x85ebca6b) + 0x6d2b79f5;
    const value = (state ^ (state >>> 13)) >>> 0;
    return items[value % items.length]!;
  };
}

/** A skin keeps the face and the weapon; the clothes are for special days. */
export const skinLook = (hero: number): HeroLook => ({
  ...heroLook(hero, Math.floor(hero / 10_000) as Camp),
  color: gold.light,
  cloth: "#5a3560",
  headwear: "none",
});
