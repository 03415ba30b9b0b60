/** The texts of blood weapons, by id. */
export const bloodWeaponTexts: Record<number, string> = {
  29209: "血脉武器",
};
