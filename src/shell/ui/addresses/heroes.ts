import { ConfigType } from "#declarations/ConfigType.ts";
import { CardRaceType, JobType } from "#declarations/heroes.ts";
import { EquipType } from "#declarations/items.ts";
import { resources } from "#engine/resources/resources.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

type Id = number | string;

const jobIcons = ["", "gongji", "kongzhi", "zhiyuan", "cisha", "baopo"];

const jobTexts: Record<number, number> = {
  [JobType.job_outPut]: 153,
  [JobType.job_ctl]: 154,
  [JobType.job_help]: 155,
  [JobType.job_ass]: 156,
  [JobType.job_explode]: 157,
};

const equipTexts: Record<number, number> = {
  [EquipType.weapons]: 681,
  [EquipType.head]: 682,
  [EquipType.shoes]: 683,
  [EquipType.clothes]: 684,
  [EquipType.looking]: 685,
  [EquipType.gem]: 686,
};

const raceGroupIcons = [
  "ui://FightReady/ui_1_ty_zhandouli_buff_002",
  "ui://FightReady/ui_1_ty_zhandouli_buff_001",
];

const cardRow = (id: Id) => JsonTableMgr.getByKey(ConfigType.card, id);

export function getCardHeadURL(head: Id): string {
  return `hero${head}_png`;
}

/** The same, but nothing for a head without a picture. */
export function getHeadUrl(head: Id): string {
  const name = getCardHeadURL(head);
  return resources.has(name) ? name : "";
}

/** The picture of a head and shoulders without a background; nothing for heads that are no person. */
export function getBustUrl(head: Id): string {
  const name = `bust${head}_png`;
  return resources.has(name) ? name : "";
}

export function getHeroHeadUrl(hero: Id): string {
  const row = cardRow(hero);
  return row ? getHeadUrl(Number(row.head)) : "";
}

/** The skeleton of a hero at its first star. */
export function getHeroDragonBones(hero: Id): string | undefined {
  return JsonTableMgr.getByKey(ConfigType.cardStar, cardRow(hero)?.starBaseDefId)?.dragonBones;
}

export function getHeroDragonBonesBySkin(skin: Id): string | undefined {
  return JsonTableMgr.getByKey(ConfigType.Skin, skin)?.dragonBones;
}

/** The skeleton of one of the player's appearances, by default the one that is worn. */
export function getDBUrlByModelId(model = 0): string {
  if (!MyData.user) return "";
  const row = JsonTableMgr.getByKey(ConfigType.image, model || MyData.user.json.appearance?.wear || 1);
  return (row && cardRow(row.hero)?.dragonBones) ?? "";
}

export function getCardJobIconURL(job: number): string {
  return jobIcons[job] ? `ui_icon_job_${jobIcons[job]}_png` : "";
}

export function getJobName(job: number): string {
  return job in jobTexts ? lang(jobTexts[job]) : "";
}

/** The sign of a camp. The sign for all camps has number 10. */
function raceIcon(before: string, race: number): string {
  if (race === CardRaceType.RACE_FULL) return `${before}_010_png`;
  return race in CardRaceType ? `${before}_00${race}_png` : "";
}

export function getCardRaceIconURL(race: number): string {
  return raceIcon("ui_icon_zhenying1_middle", race);
}

export function getCardRaceBigIconURL(race: number): string {
  return raceIcon("ui_icon_zhenying", race);
}

export function getCardRaceMiniIconURL(race: number): string {
  return raceIcon("ui_icon_zhenying_little", race);
}

export function getCardRaceName(race: number): string {
  if (race === CardRaceType.RACE_FULL) return lang(667);
  return race in CardRaceType ? lang(660 + race) : "";
}

export function getEquipTypeName(part: number): string {
  return part in equipTexts ? lang(equipTexts[part]) : "";
}

/** The sign of a row in a lineup; 0 is the front row. */
export function getHeroLocation(row: number): string {
  return `ui://common/ui_icon_zhanwei_${row === 0 ? "qian" : "hou"}`;
}

export function getReacGroupIcon(group: number): string {
  return raceGroupIcons[group] ?? "";
}

/** The animation that shows a skill's name; side 2 is the enemy. */
export function getBattleSkillNameDB(side: number): string {
  return side === 2 ? "dzhf_difang" : "dzhf_wofang";
}
