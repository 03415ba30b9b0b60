/**
 * The heroes who talk to new players. They are with the player from the first day, fight in the first fight, or join
 * him soon.
 */
export const speakers = {
  suQing: 10_405,
  owl: 50_507,
  rivet: 60_201,
  shield: 10_506,
  axe: 20_509,
  rifle: 10_510,
  medic: 10_502,
} as const;
