const actions = ["attack_1", "attack_2", "attack_3", "attack_4"];

export const BattleUtils = {
  /** The animation for an attack, by the number in the movie data of a skill. Other values give "atk". */
  getActionName: (index: unknown): string => actions[Number(index)] ?? "atk",
};
