/** Returns the row of a hero with a certain star in the table `cardStar`. */
export const starId = (hero: number, star: number) => hero * 100 + star;

/** Returns the row of a promotion in `cardSteps`. Heroes with the same initial stars share their rows. */
export const stepId = (firstStar: number, step: number) => firstStar * 100 + step;

/** Returns the skeleton of a hero, a skin or another figure by the number of its head. */
export const skeletonOf = (head: number) => `hero_${head}`;
