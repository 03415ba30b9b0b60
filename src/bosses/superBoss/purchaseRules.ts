/** The limits for a VIP level: purchases of action points per day, and resets of a stage. */
export enum Privilege {
  purchases = 113,
  resets,
}

/** The value for the next purchase after this number of them. After the end of the list, the last value stays. */
export const stepAfter = (steps: readonly number[], count: number): number =>
  steps[count] ?? steps.at(-1) ?? 0;
