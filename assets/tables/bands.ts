/**
 * Idling brings ever more with the stages, and so do tasks and shops: from so many cleared stages on, so many times as much.
 * Their tables have a row for each of these bands.
 */
export const bands: readonly { stage: number; growth: number }[] = [
  { stage: 0, growth: 1 },
  { stage: 50, growth: 2 },
  { stage: 100, growth: 3 },
  { stage: 200, growth: 6 },
  { stage: 300, growth: 9 },
  { stage: 450, growth: 13 },
];

/** Of the rows for the same thing, the one for who has cleared so many stages. */
export const forStages = <Row extends { limitStage: number }>(rows: readonly Row[], cleared: number): Row =>
  rows.findLast(({ limitStage }) => limitStage <= cleared)!;
