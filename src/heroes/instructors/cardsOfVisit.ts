import { BagService } from "#services/items/BagService.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import type { Visit } from "./TeacherService.ts";

const others = 2;

/** Returns the items on the cards of a visit: first the reward, then others that the visit could have given. */
export function cardsOfVisit({ m_nDropGroupId, jsonDrop }: Pick<Visit, "m_nDropGroupId" | "jsonDrop">) {
  const [won] = BagService.instance.parseDropItemArr(jsonDrop) as ShowItem[];
  if (!won) return [];
  const rest = ItemMgr.getItemDataListByDrop(m_nDropGroupId).filter(({ itemID }) => itemID !== won.itemID);
  return [won, ...Mathf.randomArray(rest).slice(0, others)];
}
