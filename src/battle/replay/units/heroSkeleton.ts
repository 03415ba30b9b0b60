import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const tutorialBoss = 99_999;
const firstWeapon = 1_000_000;

/** The skeleton of a fighter, by its card, star and skin. Empty if the tables do not contain it. */
export function heroSkeleton(hero: number, star: number, skin: number): string {
  const card = JsonTableMgr.getByKey(ConfigType.card, hero);
  if (!card) return "";
  const dress = skin ? JsonTableMgr.getByKey(ConfigType.Skin, skin)?.skeleton : undefined;
  if (dress) return dress;
  if (hero === tutorialBoss || hero >= firstWeapon) return card.skeleton;
  return JsonTableMgr.getByKey(ConfigType.cardStar, star || card.starBaseDefId)?.skeleton ?? "";
}
