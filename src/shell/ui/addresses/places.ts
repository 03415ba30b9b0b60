import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { Mathf } from "#shell/util/Mathf.ts";

type Id = number | string;

const donationGrounds = [1, 2, 3].map((number) => `ui://Guild/ui_icon_juntuangongxian_00${number}`);
const fleetTexts: Record<number, number> = { 1: 815, 2: 816, 3: 817 };

export function getGuildIcon(emblem: number): string {
  return `img_qz_${String(emblem).padStart(2, "0")}_png`;
}

export function getDonateIconBg(kind: number): string {
  return donationGrounds[kind] ?? "";
}

export function getGuildBuildIcon(building: Id): string {
  return `ui_cj_jt_zjm_00${building}_png`;
}

export function getGuildSkill(): string {
  return "ui_1_jt_skill_tj_001_png";
}

export function getGuildSkillIcon(skill: Id): string {
  return `legionSkill${skill}_png`;
}

export function getGuildSkillKuang(frame: Id): string {
  return `ui_1_jt_skill_bian_${frame}_png`;
}

export function getTitleUrl(title: Id): string | undefined {
  return getChengHaoResource(title)?.titleUrl;
}

/** The picture of a player's title, and the animation behind it. */
export function getChengHaoResource(
  title: Id,
): { titleUrl: string; bgUrl: string; bgType: number } | undefined {
  const row = JsonTableMgr.getByKey(ConfigType.title, title);
  return row && { titleUrl: `${row.img}_png`, bgUrl: row.effect, bgType: row.res_type };
}

export function getRechargeIcon(number: Id): string {
  return `ui_icon_rycz_chongzhiicon_00${number}_png`;
}

export function getWeaponPic(weapon: Id): string {
  return `godWeaponPic_${weapon}_png`;
}

export function battleBg(scene: Id): string {
  return `battle_bg_${scene}_jpg`;
}

export function getSpeedExplorationBG(): string {
  return "ui_textbanner_kuaisujuezhantequan_png";
}

export function getRewardExplorationBG(): string {
  return "ui_textbanner_tongguanjiangli_png";
}

/** The name of a fleet in the void mode, with its number. */
export function getVacantName(team: number, value: unknown): string {
  return team in fleetTexts ? lang(fleetTexts[team], value) : "";
}

/** A random one of the three pieces of music for the home city. */
export function getDefaultBGM(): string {
  return `city_${Mathf.random(1, 3)}_mp3`;
}

/** What has to happen before a module opens: a day or a player level. */
export function getLockDes(module: Id): string {
  const row = JsonTableMgr.getByKey(ConfigType.open, module);
  if (Number(row?.time) > 0) return lang(20194, row?.time);
  return Number(row?.level) > 0 ? lang(3001, row?.level) : "";
}
