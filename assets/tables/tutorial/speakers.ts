/** Who talks to new players: heroes who are with them from the first day, who fight the first fight, or come soon. */
export const speakers = {
  suQing: 10_405,
  owl: 50_507,
  rivet: 60_201,
  shield: 10_506,
  axe: 20_509,
  rifle: 10_510,
  medic: 10_502,
} as const;
