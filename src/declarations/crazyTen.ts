/** The stages whose passing opens a free ten draw each. With the last one the player can keep one of them. */
export const stagesOfTens = [6, 10, 20] as const;
