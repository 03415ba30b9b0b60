import { ConfigType } from "#declarations/ConfigType.ts";
import { CardService } from "#services/heroes/CardService.ts";
import {
  type CardRow,
  getCardStarCfgByStar,
  getConfigByDefId,
  getStarConfigByStarId,
} from "#services/heroes/heroTables.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";

/** The fields that can determine the hero to show. A skin takes precedence over everything else. */
export interface ModelRecord {
  skinID?: number;
  /** The id of the player's own card. */
  id?: number | string | null;
  defId?: number;
  heroID?: number;
  star?: number;
  starID?: number;
  /** An entry of the handbook. */
  colId?: number;
  /** 2 shows the hero of the contract. */
  constractType?: number;
}

/** The skeleton for a hero of the table `hero`. */
export function modelOfOldHero({ skinID, id, heroID, constractType }: ModelRecord): string | undefined {
  if (skinID) return R.getHeroDragonBonesBySkin(skinID);
  const isLent = id && heroID && constractType === 2;
  const lent = isLent ? CardService.instance?.getHeroConstractInfo(String(id), heroID) : 0;
  return JsonTableMgr.getByKey(ConfigType.hero, lent || heroID || id)?.dragonBones;
}

/**
 * The skeleton for a hero of the table `card`: at the star of the player's own hero, of the handbook entry, or at a
 * given star.
 */
export function modelOfCard({ skinID, id, defId = 0, colId, star = 0 }: ModelRecord): string | undefined {
  if (skinID) return R.getHeroDragonBonesBySkin(skinID);
  const row = getConfigByDefId(defId);
  if (!row || isFigure(defId)) return row?.dragonBones;
  const starId = ownStarId(id) ?? (colId && JsonTableMgr.getByKey(ConfigType.cardCollection, colId)?.starId);
  if (starId) return getStarConfigByStarId(starId)?.dragonBones;
  return modelAt(row, star);
}

function modelAt(row: CardRow, star: number): string | undefined {
  const base = getStarConfigByStarId(row.starBaseDefId);
  const reached = base && star > base.star ? getCardStarCfgByStar(row.id, star) : base;
  return reached?.dragonBones;
}

/** The same for records with the hero and the row of its star. */
export function modelOfHero({ skinID, id, heroID = 0, starID }: ModelRecord): string | undefined {
  if (skinID) return R.getHeroDragonBonesBySkin(skinID);
  const row = getConfigByDefId(heroID);
  if (!row || isFigure(heroID)) return row?.dragonBones;
  return getStarConfigByStarId(ownStarId(id) ?? (starID || row.starBaseDefId))?.dragonBones;
}

/** Monsters and super weapons have no stars. */
const isFigure = (hero: number) => hero === 99_999 || hero >= 1_000_000;

const ownStarId = (id: ModelRecord["id"]) =>
  id ? NewCardService.instance?.getCardServerDataById(String(id))?.StarDefId : undefined;
