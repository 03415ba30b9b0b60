const actions = ["attack_1", "attack_2", "attack_3", "attack_4"];

export const BattleUtils = {
  /** The animation of an attack by its number in the movie data of a skill; "atk" for all other values. */
  getActionName: (index: unknown): string => actions[Number(index)] ?? "atk",
};
