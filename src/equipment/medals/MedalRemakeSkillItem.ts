import { plainCell } from "#home/cells/plainCell.ts";

/** A skill that a medal may get when it is remade. */
export const MedalRemakeSkillItem = plainCell()(({ title, desc }: { title: string; desc: string }) => ({
  title,
  desc,
}));
