import { attrType } from "../attrType.ts";
import { families, familyNumbers } from "./families.ts";

/** The passive skills of complete suits as rows of the table `skillPassive`. They only have an effect in fights. */

/** The star at which a suit reaches each level of its skill. */
const levelStars = [1, 4, 8];
const names = new Map(attrType.rows.map(({ id, name }) => [id, name]));
const idOf = (family: number, level: number) => 60_000 + 10 * family + level;

export const skillId = (family: number, star: number) =>
  idOf(family, levelStars.filter((from) => star >= from).length);

export const suitSkills = familyNumbers.flatMap((family) => {
  const [name, icon, attribute, first] = families[family - 1]!.skill;
  return levelStars.map((_, index) => {
    const gain = first * (index + 1);
    return {
      id: idOf(family, index + 1),
      name,
      skillLv: index + 1,
      icon: `skill_${icon}`,
      desc: `战斗中${names.get(attribute)}提升${gain / 10}%`,
      attr: `${attribute}_2_${gain}`,
    };
  });
});
