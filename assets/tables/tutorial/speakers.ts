/** Who talks to new players: heroes who are with them from the first day, and three who fight the first fight. */
export const speakers = {
  suQing: 10_405,
  owl: 50_507,
  rivet: 60_201,
  shield: 10_506,
  axe: 20_509,
  rifle: 10_510,
} as const;
