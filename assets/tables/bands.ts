/**
 * The more stages a player has cleared, the more he earns while idling. Tasks and shops grow in the same way. Their
 * tables have one row for each of these bands; `growth` is the factor from `stage` on.
 */
export const bands: readonly { stage: number; growth: number }[] = [
  { stage: 0, growth: 1 },
  { stage: 50, growth: 2 },
  { stage: 100, growth: 3 },
  { stage: 200, growth: 6 },
  { stage: 300, growth: 9 },
  { stage: 450, growth: 13 },
];

/** Of several rows for the same thing, returns the one for a player who has cleared this number of stages. */
export const forStages = <Row extends { limitStage: number }>(rows: readonly Row[], cleared: number): Row =>
  rows.findLast(({ limitStage }) => limitStage <= cleared)!;
