import { ConfigType } from "#declarations/ConfigType.ts";
import { getEquipConfig } from "#services/items/itemTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** The materials for a piece of equipment: some of the next lower piece, and gold. */
export interface Recipe {
  needID: number;
  needNum: number;
  needGold: number;
}

/** Undefined for the first piece of each kind. */
export function recipeOf(id: number): Recipe | undefined {
  const [material, gold] = readDropText(getEquipConfig(id)?.expend);
  return material && { needID: material.itemID, needNum: material.count, needGold: gold?.count ?? 0 };
}

/** The equipment of one kind or of all, starting with the lowest piece. */
export const equipmentOfPart = (part?: number) =>
  (JsonTableMgr.getList(ConfigType.equipment) ?? []).filter(({ type }) => !part || type === part);

type Counts = Record<number, number>;

/**
 * The plan for composing all equipment of a kind at once: the new pieces, those taken from the bag, and the price in
 * gold.
 */
export interface ComposePlan {
  map: Counts;
  used: Counts;
  cost: number;
}

/**
 * Plans the best pieces that can be made from the equipment and the gold. It runs several passes from the lowest piece
 * to the highest, until nothing more can be made. Pieces that are used for better ones are not in the plan.
 */
export function planCompose(owned: Readonly<Counts>, gold: number): ComposePlan {
  const plan: ComposePlan = { map: {}, used: {}, cost: 0 };
  while (makePass(plan, owned, gold));
  for (const id of Object.keys(plan.map).map(Number)) if (!plan.map[id]) delete plan.map[id];
  return plan;
}

/** Runs one pass. Returns whether another one may make more. */
function makePass(plan: ComposePlan, owned: Readonly<Counts>, gold: number): boolean {
  const { map, used } = plan;
  let hasMade = false;
  let isPoor = false;
  // Pieces that are planned during this pass are used in the next one.
  for (const id of Object.keys({ ...owned, ...map }).map(Number)) {
    const own = (owned[id] ?? 0) - (used[id] ?? 0);
    const all = own + (map[id] ?? 0);
    const next = getEquipConfig(id)?.nextId ?? 0;
    const recipe = recipeOf(next);
    if (!recipe || all < recipe.needNum) continue;
    const wanted = Math.floor(all / recipe.needNum);
    const count = Math.min(wanted, Math.floor((gold - plan.cost) / recipe.needGold));
    if (!count) {
      isPoor = true;
      continue;
    }
    hasMade = true;
    plan.cost += count * recipe.needGold;
    const taken = count * recipe.needNum;
    const fromOwn = Math.min(own, taken);
    used[id] = (used[id] ?? 0) + fromOwn;
    map[id] = (map[id] ?? 0) - (taken - fromOwn);
    map[next] = (map[next] ?? 0) + count;
  }
  return hasMade && !isPoor;
}
