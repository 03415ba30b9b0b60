/*
 * Lists a hero's attributes in a fixed order, plain numbers first and rates after them. The
 * window's data is a Subject, and valuesOf turns either form of it into one function from
 * attribute id to value, so the list is built the same way for both.
 */
import type { HeroAttView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroAttItem } from "../attributeCells.ts";

const plain = [201, 202, 203, 204];
const rates = [211, 212, 213, 214, 215, 216, 217, 218, 219, 220, 225];

/** One of the player's heroes, or any hero at a star and a level. */
type Subject = { cardId: string } | { defId: number; star: number; level: number };

/** The list of all attributes of a hero. */
export class HeroAttView extends windowOf<typeof layout>("HeroCultivate/HeroAttView", "DIALOG") {
  override onShow(): void {
    this.attsList.itemRenderer = HeroAttItem;
    const valueOf = valuesOf(this.data);
    // A card id that matches none of the player's heroes gives no function, and the window closes.
    if (!valueOf) return this.close();
    this.attsList.data = [...plain, ...rates].map((attrType) => ({
      attrType,
      attrAbs: plain.includes(attrType) ? 1 : 2,
      attrValue: valueOf(attrType),
    }));
  }
}
register("HeroAttView", HeroAttView);

function valuesOf(subject: Subject): ((attribute: number) => number) | undefined {
  const service = NewCardService.instance;
  if ("cardId" in subject) {
    const hero = service.getCardDataById(subject.cardId);
    // An owned hero carries its final values in fields such as attr201. A missing field counts as
    // 0.
    return hero && ((attribute) => hero[`attr${attribute}`] ?? 0);
  }
  const { defId, star, level } = subject;
  const stepId = service.getMinStepIdByStar(defId, star)?.id ?? 0;
  const starId = service.getCardStarCfgByStar(defId, star)?.id ?? 0;
  // For any other hero the values come from the tables. The level matters only to the plain
  // attributes; the rates depend on step and star alone.
  return (attribute) =>
    plain.includes(attribute)
      ? service.getCardBaseAttrToView(defId, stepId, starId, level, attribute)
      : service.getCardSpecialAttrToView(defId, stepId, starId, attribute);
}
