/** Each of these stages unlocks a free draw of ten. After the last one, the player can keep one of the results. */
export const stagesOfTens = [6, 10, 20] as const;
