/** The types of fights that the replay treats in a way of their own. */
export const FightType = {
  /** The main stages. */
  hook: 101,
  /** The heroes of a past fight, shown by name. */
  heroSpirits: 206,
  /** The endless tower, whose fights follow each other. */
  endlessTower: 207,
} as const;
