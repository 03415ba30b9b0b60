/*
 * Turns a table of signs and colours into one sheet of skill pictures. Each row goes through
 * `skillEmblem` and gets its key with "_png" at the end. The rows for the super weapons are made
 * from `weaponLooks` and numbered from 1 by position, so the first entry becomes `skill_weapon_1`;
 * a new order in that list gives these names other pictures. All of this runs once, when the
 * module is loaded.
 */
import { campColors, energy, gold, good, magic } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import type { Pictures } from "#assets/art/picture.ts";
import type { Sign } from "#assets/art/signs.ts";
import { weaponLooks } from "#assets/art/superWeapons.ts";
import type { Sheets } from "./resources.ts";

/**
 * The colours have to stand before the table, which reads them while the module loads. The eight
 * plain attacks share this one, so only their signs tell them apart.
 */
const steel = "#8fa9d8";
const fire = "#ff6a3a";
const blood = "#e8404a";
/**
 * In the row of `skill_ice`, the text "ice" is the sign and this constant is the colour; they are
 * independent.
 */
const ice = "#6fc8ff";
const earth = "#c98b4a";
const poison = "#8fd03f";

/** The pictures of skills by the names in the skill tables. */
const icons: Record<string, readonly [sign: Sign, color: string]> = {
  attack_axe: ["axe", steel],
  attack_bow: ["bow", steel],
  attack_pistol: ["gun", steel],
  attack_rifle: ["bullets", steel],
  attack_shield: ["shield", steel],
  attack_spear: ["spear", steel],
  attack_staff: ["staff", steel],
  attack_sword: ["sword", steel],

  skill_ambush: ["moon", magic],
  skill_bash: ["shield", gold.dark],
  skill_blessing: ["sun", gold.dark],
  skill_burst: ["bullets", fire],
  skill_charge: ["spear", energy],
  skill_cleave: ["axe", blood],
  skill_command: ["megaphone", fire],
  skill_drones: ["robot", energy],
  skill_duel: ["fight", blood],
  skill_frost: ["sword", ice],
  skill_grenade: ["bomb", gold.dark],
  skill_hawk: ["eye", good],
  skill_hymn: ["music", good],
  skill_ice: ["ice", ice],
  skill_medkit: ["healing", good],
  skill_nanobots: ["chip", good],
  skill_orbit: ["satellite", fire],
  skill_orbs: ["planet", magic],
  skill_phantom: ["spirit", energy],
  skill_pierce: ["spear", gold.dark],
  skill_pulse: ["core", energy],
  skill_quake: ["quake", earth],
  skill_rain: ["arrows", magic],
  skill_rockets: ["rocket", fire],
  skill_seal: ["talisman", magic],
  skill_snipe: ["target", blood],
  skill_stomp: ["beast", earth],
  skill_thunder: ["power", energy],
  skill_tide: ["water", ice],
  skill_totem: ["totem", good],
  skill_venom: ["leaf", poison],
  skill_verdict: ["crown", blood],
  skill_warcry: ["horn", gold.dark],
  skill_whirl: ["wind", steel],
  ...Object.fromEntries(
    weaponLooks.map(({ sign, color }, index) => [`skill_weapon_${index + 1}`, [sign, color] as const]),
  ),

  skill_agility: ["boots", energy],
  skill_aim: ["target", gold.dark],
  skill_armour: ["armor", steel],
  skill_blades: ["fight", campColors[2]],
  skill_drill: ["flag", campColors[1]],
  skill_endurance: ["heart", good],
  skill_field: ["shield", campColors[6]],
  skill_fury: ["fire", blood],
  skill_hide: ["beast", campColors[5]],
  skill_honour: ["medal", campColors[3]],
  skill_lethal: ["skull", blood],
  skill_mercy: ["healing", campColors[3]],
  skill_powder: ["bomb", fire],
  skill_pressure: ["fist", magic],
  skill_weakSpot: ["eye", blood],
  skill_wisdom: ["book", campColors[4]],
};

/**
 * The row is spread into two arguments, first the sign, then the colour: `skill_bash` becomes
 * `skill_bash_png`, a shield in dark gold.
 */
const pictures: Pictures = Object.fromEntries(
  Object.entries(icons).map(([name, icon]) => [`${name}_png`, skillEmblem(...icon)]),
);

/**
 * The outer key names the sheet, the inner ones its pictures.
 */
export const sheets: Sheets = { skills_png: pictures };
