import { Skin } from "#assets/tables/Skin.ts";
import { SkinMilepost } from "#assets/tables/SkinMilepost.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { addTraining } from "#server/battle/sides.ts";
import { skinOf, skinsOf } from "./heroSkins.ts";

// A skin strengthens the hero that wears it. A collection of skins strengthens all heroes.

addTraining((player, { Id }) => {
  const worn = skinOf(player, Id);
  return bonusesIn(Skin.rows.find(({ id }) => id === worn)?.attr);
});

/** Converts the values of milestones from hundredths of a percent to thousandths. */
const asRate = (value: number) => value / 10;

addTraining((player) => {
  const collected = new Set(skinsOf(player).map(({ skinId }) => skinId)).size;
  return SkinMilepost.rows
    .filter(({ need }) => need <= collected)
    .flatMap(({ attr }) => Object.entries(attr))
    .map(([id, value]): Bonus => ({ attrType: Number(id), attrAbs: 2, attrValue: asRate(value) }));
});
