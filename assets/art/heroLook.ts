import { campColors, gold, mix } from "./colors.ts";
import { ownLooks } from "./heroLooks.ts";
import { accents, cloths, hairs, skins } from "./tones.ts";

/** 1 modern, 2 conquest, 3 empire, 4 ancient, 5 prehistoric, 6 future. */
export type Camp = 1 | 2 | 3 | 4 | 5 | 6;
export type Build = "even" | "slim" | "broad" | "stout" | "small";
export type HairStyle =
  | "short"
  | "long"
  | "spiky"
  | "bun"
  | "ponytail"
  | "bob"
  | "curly"
  | "mohawk"
  | "braids"
  | "bald";
export type Beard = "none" | "full" | "long" | "moustache" | "goatee";
export type Weapon = "sword" | "axe" | "spear" | "staff" | "bow" | "shield" | "pistol" | "rifle";
/** Worn on the head; every camp has its own kinds. */
export type Headwear =
  | "none"
  | "beret"
  | "fieldCap"
  | "headset"
  | "combatHelmet"
  | "hornedHelmet"
  | "ramHelmet"
  | "bandana"
  | "tricorne"
  | "crown"
  | "tiara"
  | "plumedHelmet"
  | "wingedHelmet"
  | "pointedHat"
  | "circlet"
  | "strawHat"
  | "hood"
  | "pointedHood"
  | "feathers"
  | "tusks"
  | "skull"
  | "antlers"
  | "pelt"
  | "visor"
  | "goggles"
  | "spaceHelmet"
  | "finnedHelmet";
/** The clothes. The sign on the chest depends on the camp. */
export type Clothes = "trousers" | "coat" | "robe" | "armor" | "bare";
export type Back = "none" | "cape" | "longCape" | "scarf" | "pack" | "quiver";
/** A special feature of the face. */
export type Mark = "none" | "scar" | "glasses" | "paint" | "eyePatch" | "freckles";

/** The look of a hero. Portraits, fighters and lists all use it. */
export interface HeroLook {
  camp: Camp;
  build: Build;
  /** The camp's colour, for the chest and the headwear. */
  color: string;
  /** The hero's own colour, for the boots, the belt, the trims and the cape. */
  accent: string;
  skin: string;
  hair: string;
  hairStyle: HairStyle;
  beard: Beard;
  mark: Mark;
  clothes: Clothes;
  /** The colour of the trousers and sleeves. */
  cloth: string;
  back: Back;
  headwear: Headwear;
  weapon: Weapon;
}

const wardrobe: Record<Camp, { headwear: Headwear[]; weapons: Weapon[]; clothes: Clothes[] }> = {
  1: {
    headwear: ["beret", "headset", "none"],
    weapons: ["rifle", "pistol", "shield"],
    clothes: ["trousers", "coat"],
  },
  2: {
    headwear: ["hornedHelmet", "bandana", "none"],
    weapons: ["axe", "sword", "shield"],
    clothes: ["trousers", "coat", "bare"],
  },
  3: {
    headwear: ["crown", "plumedHelmet", "none"],
    weapons: ["sword", "spear", "staff"],
    clothes: ["armor", "robe"],
  },
  4: { headwear: ["circlet", "hood", "none"], weapons: ["staff", "bow", "sword"], clothes: ["robe", "coat"] },
  5: {
    headwear: ["feathers", "skull", "none"],
    weapons: ["spear", "axe", "bow"],
    clothes: ["bare", "trousers"],
  },
  6: {
    headwear: ["visor", "spaceHelmet", "none"],
    weapons: ["pistol", "rifle", "sword"],
    clothes: ["armor", "trousers"],
  },
};

/** The camp of heroes whose table row doesn't contain one. */
export function campOf(hero: number): Camp {
  return ((Math.abs(hero) % 6) + 1) as Camp;
}

/**
 * The look of a hero by number. The same number and camp always give the same look. The weapon depends on the number.
 * For heroes that are missing in `heroLooks.ts`, so does everything else.
 */
export function heroLook(hero: number, camp: Camp = campOf(hero)): HeroLook {
  const choose = chooser(hero);
  const { headwear, weapons, clothes } = wardrobe[camp];
  const hairStyle = choose<HairStyle>([
    ...(["short", "long", "spiky", "bun", "ponytail", "bob", "short", "long", "bald"] as const),
  ]);
  const color = campColors[camp]!;
  return {
    camp,
    color,
    skin: choose(Object.values(skins)),
    hair: choose(Object.values(hairs)),
    hairStyle,
    beard: choose([false, false, true]) && (hairStyle === "short" || hairStyle === "bald") ? "full" : "none",
    cloth: mix(choose(Object.values(cloths).slice(0, 4)), color, 0.08),
    headwear: choose(headwear),
    weapon: choose(weapons),
    build: choose<Build>(["even", "slim", "broad"]),
    accent: choose(Object.values(accents)),
    clothes: choose(clothes),
    back: choose<Back>(["none", "cape"]),
    mark: "none",
    ...ownLooks.get(hero),
  };
}

/**
 * Chooses from lists by a number. All entries are equally likely, and the same number always gives the same choice.
 */
function chooser(seed: number): <Item>(items: readonly Item[]) => Item {
  let state = Math.imul(seed + 1, 0x9e3779b1);
  return (items) => {
    state = Math.imul(state ^ (state >>> 15), 0x85ebca6b) + 0x6d2b79f5;
    const value = (state ^ (state >>> 13)) >>> 0;
    return items[value % items.length]!;
  };
}

/** A skin has festive clothes. The face and the weapon stay the same. */
export const skinLook = (hero: number): HeroLook => ({
  ...heroLook(hero, Math.floor(hero / 10_000) as Camp),
  color: gold.light,
  accent: "#fff3dc",
  cloth: "#5a3560",
  headwear: "none",
  clothes: "coat",
  back: "longCape",
});
