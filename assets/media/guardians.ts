/*
 * Draws a portrait for each guardian and names it after the column `pic`. The look comes from
 * `heroLook`, is changed by the guardian's entry in `marks`, and finally gets the skin of its
 * type.
 */
import { bust } from "#assets/art/bust.ts";
import { type Camp, heroLook, type HeroLook } from "#assets/art/heroLook.ts";
import { GuildGuardskills } from "#assets/tables/GuildGuardskills.ts";
import type { Sheets } from "./resources.ts";

/** Guardians are spirits. Their skin has the colour of their page. */
const skins = ["#9fe0d0", "#a9c4ff", "#ffc9a0"];
/**
 * Used in turn, so the sixth guardian has the camp of the first again.
 */
const camps: readonly Camp[] = [2, 5, 4, 1, 5];

/** The characteristic sign of each guardian, in their order. */
const marks: readonly Partial<HeroLook>[] = [
  { mark: "eyePatch", headwear: "bandana", beard: "full" },
  { headwear: "feathers", weapon: "bow" },
  { headwear: "circlet", clothes: "robe" },
  { headwear: "plumedHelmet", clothes: "armor", weapon: "shield" },
  { headwear: "skull", beard: "full", build: "broad" },
  { headwear: "hood", weapon: "staff" },
  { headwear: "none", hairStyle: "bald", beard: "full" },
  { headwear: "finnedHelmet", clothes: "armor" },
  { headwear: "feathers", mark: "paint" },
  { headwear: "beret", mark: "scar", beard: "full" },
  { headwear: "hornedHelmet", clothes: "armor", weapon: "axe" },
  { headwear: "crown", clothes: "robe", weapon: "staff" },
  { headwear: "circlet", hair: "#3f8f6b", beard: "full" },
  { headwear: "plumedHelmet", clothes: "armor", weapon: "spear" },
  { headwear: "hornedHelmet", clothes: "robe", build: "broad", beard: "full" },
];

/**
 * Keeps only the rows of level 0, compared as text. Their order decides which entry of `marks` and
 * which camp a guardian gets.
 */
const first = GuildGuardskills.rows.filter(({ lv }) => lv === "0");

export const sheets: Sheets = {
  guardians_png: Object.fromEntries(
    first.map(({ pic, ID, Type }, index) => {
      const look = heroLook(Number(ID), camps[index % camps.length]!);
      // The skin comes last so that nothing overrides it. Types count from 1, so type 3 takes the
      // last of the three colours.
      return [`${pic}_png`, bust({ ...look, ...marks[index], skin: skins[Number(Type) - 1]! })];
    }),
  ),
};
