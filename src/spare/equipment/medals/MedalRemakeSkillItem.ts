import { plainCell } from "#home/cells/plainCell.ts";

/** A skill that a medal can get by remaking it. */
export const MedalRemakeSkillItem = plainCell<any>()(({ title, desc }: { title: string; desc: string }) => ({
  title,
  desc,
}));
