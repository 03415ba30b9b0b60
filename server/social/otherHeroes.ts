/*
 * Lets a client look at a hero of any player. The request names the owner and the hero; both are
 * looked up, and a new record is filled with the hero's level and attributes as they count for
 * that owner, not for the one who asks.
 */
import { cardLv } from "#assets/tables/cardLv.ts";
import { NewCardData } from "#declarations/NewCardData.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { describeHero } from "#services/heroes/heroRecord.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { heroOf } from "#server/heroes/heroes.ts";
import { withLentLevel } from "#server/heroes/resonanceCells.ts";
import { attributesOfHero } from "#server/services/power.ts";

useTables(cardLv);

/** A player's hero, in the form that the owner's client uses. */
export function recordOf(owner: Player, hero: CardInfo): NewCardData {
  const record = new NewCardData();
  describeHero(record, withLentLevel(owner, hero), [], attributesOfHero(owner, hero));
  return record;
}

const heroData = 1;

inform(NetConst.GW_CLIENT_GET_SHARE_DATA, (_player, { m_nId, m_nPlayerId, m_nType }) => {
  // Other types are refused before any player is looked up.
  if (m_nType !== heroData) refuse(ReturnCode.failed);
  const owner = playerOf(m_nPlayerId);
  const record = recordOf(owner, heroOf(owner, m_nId));
  // The client gets these two values twice: the spread keeps defId and camp, and heroID and race
  // are added beside them.
  return { jsonInfo: { ...record, heroID: record.defId, race: record.camp } };
});
