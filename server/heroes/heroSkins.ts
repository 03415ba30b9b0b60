import { Skin } from "#assets/tables/Skin.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { heroesOf, heroOf, onHeroes } from "./heroes.ts";
import { tell } from "#server/services/money.ts";

/** A skin that a player owns. */
interface OwnedSkin {
  skinId: number;
  /** When it expires, or 0 for never. */
  effectiveTime: number;
  /** The id of the hero that wears it, or 0. */
  cardId: string | number;
}

const week = 7 * 86_400;
const [wear, takeOff] = [1, 2];

/** The skin that every new player gets for a week. */
const firstSkins = (): Record<string, OwnedSkin> => ({
  1: { skinId: Skin.rows[0]!.id, effectiveTime: now() + week, cardId: 0 },
});

onEnter(({ json }) => void (json.skin ??= { skinInfo: firstSkins() }), Moment.server);

export const skinsOf = ({ json }: Player): OwnedSkin[] => Object.values(json.skin?.skinInfo ?? {});

/** The skin that a hero wears, or 0. */
export function skinOf(player: Player, hero: string): number {
  const worn = skinsOf(player).find(({ cardId }) => cardId === hero);
  return worn && !hasEnded(worn) ? worn.skinId : 0;
}

const hasEnded = ({ effectiveTime }: OwnedSkin) => effectiveTime > 0 && effectiveTime <= now();

export const ownsSkin = (player: Player, skin: number): boolean =>
  skinsOf(player).some(({ skinId, effectiveTime }) => skinId === skin && !effectiveTime);

const tellSkins = (player: Player) =>
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_SKIN_INFO, JSON.stringify(player.json.skin));

/** Gives a skin for ever. It replaces one with an end. */
export function giveSkin(player: Player, skinId: number): void {
  const skin = skinsOf(player).find((one) => one.skinId === skinId);
  if (skin) skin.effectiveTime = 0;
  else player.json.skin.skinInfo[skinId] = { skinId, effectiveTime: 0, cardId: 0 };
  tellSkins(player);
  if (!skin) tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_GET_SKINID, String(skinId));
}

const fits = ({ skinId }: OwnedSkin, hero: number) =>
  getConfigByDefId(hero)?.shin_id === Skin.rows.find(({ id }) => id === skinId)!.shin_id;

// When a hero is consumed or exchanged, its skin becomes free.
onHeroes((player) => {
  const { byId } = heroesOf(player);
  const lost = skinsOf(player).filter((skin) => {
    const wearer = byId.get(String(skin.cardId));
    return skin.cardId && !(wearer && fits(skin, wearer.DefId));
  });
  for (const skin of lost) skin.cardId = 0;
  if (lost.length) tellSkins(player);
});

answer(NetConst.GW_CLIENT_SKIN_OPT, (player, { m_nOpt, m_nCardID, m_nSkinID }) => {
  const owned: Record<string, OwnedSkin> = player.json.skin.skinInfo;
  const skin = owned[m_nSkinID] ?? refuse(ReturnCode.failed);
  const { DefId, Id } = heroOf(player, m_nCardID);
  if (m_nOpt === wear) {
    if (hasEnded(skin) || !fits(skin, DefId)) refuse(ReturnCode.failed);
    // A hero can only wear one skin.
    for (const other of Object.values(owned)) if (other.cardId === Id) other.cardId = 0;
  } else if (m_nOpt !== takeOff || skin.cardId !== Id) refuse(ReturnCode.failed);
  skin.cardId = m_nOpt === wear ? Id : 0;
  tellSkins(player);
  return { m_nOpt };
});
