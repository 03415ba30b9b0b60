import { ConfigType } from "#declarations/ConfigType.ts";
import { getEquipConfig } from "#services/items/itemTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** What one piece of equipment is made of: some of the piece before it, and gold. */
export interface Recipe {
  needID: number;
  needNum: number;
  needGold: number;
}

/** Nothing for the first piece of each part. */
export function recipeOf(id: number): Recipe | undefined {
  const [material, gold] = readDropText(getEquipConfig(id)?.expend);
  return material && { needID: material.itemID, needNum: material.count, needGold: gold?.count ?? 0 };
}

/** The equipment of a part, or of all, in the order in which one piece makes the next. */
export const equipmentOfPart = (part?: number) =>
  (JsonTableMgr.getList(ConfigType.equipment) ?? []).filter(({ type }) => !part || type === part);

type Counts = Record<number, number>;

/** What composing a whole part at once makes, what it takes from the bag, and its price in gold. */
export interface ComposePlan {
  map: Counts;
  used: Counts;
  cost: number;
}

/**
 * Makes the best pieces that the equipment of a part and the gold allow: pass after pass, each from the lowest piece up,
 * until nothing more can be made. What is only a step on the way to a better piece is not in the plan.
 */
export function planCompose(owned: Readonly<Counts>, gold: number): ComposePlan {
  const plan: ComposePlan = { map: {}, used: {}, cost: 0 };
  while (makePass(plan, owned, gold));
  for (const id of Object.keys(plan.map).map(Number)) if (!plan.map[id]) delete plan.map[id];
  return plan;
}

/** Whether another pass can make more. */
function makePass(plan: ComposePlan, owned: Readonly<Counts>, gold: number): boolean {
  const { map, used } = plan;
  let hasMade = false;
  let isPoor = false;
  // What comes into the plan in this pass has its turn in the next one.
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
