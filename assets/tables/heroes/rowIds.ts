/** The row of a hero at a star in the table `cardStar`. */
export const starId = (hero: number, star: number) => hero * 100 + star;

/** The row of a step in `cardSteps`. Heroes with the same stars at the start share their steps. */
export const stepId = (firstStar: number, step: number) => firstStar * 100 + step;

/** The skeleton of a hero, a skin or another figure, by the number of its head. */
export const skeletonOf = (head: number) => `hero_${head}`;
