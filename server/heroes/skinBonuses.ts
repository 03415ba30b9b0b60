import { Skin } from "#assets/tables/Skin.ts";
import { SkinMilepost } from "#assets/tables/SkinMilepost.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { addTraining } from "#server/battle/sides.ts";
import { skinOf, skinsOf } from "./heroSkins.ts";

// A skin helps the hero that wears it, and a collection of them helps everybody.

addTraining((player, { Id }) => {
  const worn = skinOf(player, Id);
  return bonusesIn(Skin.rows.find(({ id }) => id === worn)?.attr);
});

/** Milestones are written in hundredths of a percent and counted in thousandths. */
const asRate = (value: number) => value / 10;

addTraining((player) => {
  const collected = new Set(skinsOf(player).map(({ skinId }) => skinId)).size;
  return SkinMilepost.rows
    .filter(({ need }) => need <= collected)
    .flatMap(({ attr }) => Object.entries(attr))
    .map(([id, value]): Bonus => ({ attrType: Number(id), attrAbs: 2, attrValue: asRate(value) }));
});
