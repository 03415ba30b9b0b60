/** The texts of the super weapons and their cores, by id. */
export const superWeaponTexts: Record<number, string> = {
  892: "攻击核源",
  20109: "武器重铸",
  20110: "请先解锁前一件超级武器",
};
