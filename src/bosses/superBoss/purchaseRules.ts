/** What a VIP level grants: so many purchases of action points a day, and so many resets of a stage. */
export enum Privilege {
  purchases = 113,
  resets,
}

/** What comes after so many purchases: the last step of a list holds for all that follow. */
export const stepAfter = (steps: readonly number[], count: number): number =>
  steps[count] ?? steps.at(-1) ?? 0;
