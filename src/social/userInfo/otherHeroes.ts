import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ShowItemType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { question, record } from "#net/requests/forms.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";

/** The equipment of other players' heroes for item cells, and the page of such a hero. */

interface Medal {
  defId: number;
}

/** Returns the medal at a place. Places start at 1. */
export function getHeroEquipByIndex(
  medals: readonly (Medal | null | undefined)[],
  place: number,
): ShownItem | null {
  const medal = medals[place - 1];
  if (!medal || !JsonTableMgr.getByKey(ConfigType.rune, medal.defId)) return null;
  const data = { runeData: medal, type: 2 };
  return { type: ShowItemType.ItemType_4, itemID: medal.defId, count: 1, data };
}

const equipmentPlaces = 4;

/** Returns four cells, some of which may be empty. Unknown equipment is left out. */
export function getHeroEquipLastFour(
  equipment: readonly ({ equipId: number } | null | undefined)[],
): (ShownItem | null)[] {
  const cells = equipment.flatMap((worn): (ShownItem | null)[] => {
    if (!worn) return [null];
    const isKnown = JsonTableMgr.getByKey(ConfigType.equipment, worn.equipId);
    return isKnown ? [{ type: ShowItemType.ItemType_2, itemID: worn.equipId, count: 1 }] : [];
  });
  while (cells.length < equipmentPlaces) cells.push(null);
  return cells;
}

/** Opens a hero of another player. The bonds are also shown for that player. */
export function openHeroOf(
  player: number,
  page: { cards: readonly NewCardData[]; [more: string]: unknown },
): void {
  const bonds = serviceIfLoaded("HeroYokeService");
  if (bonds) Object.assign(bonds, { curSelectPlayerID: player, curSelectCard: page.cards[0] });
  openScreen(WindowType.NewHeroDetailView, page);
}

const heroData = 1;
const askForShared = question(
  record(NetConst.GW_CLIENT_GET_SHARE_DATA, ["m_nId", "m_nPlayerId", "m_nServerId"], { m_nType: heroData }),
);

/** Requests another player's hero and opens it. */
export function sendLookHero(hero: string, player: number, server: number): void {
  askForShared(
    hero,
    player,
    server,
    ifStillHere((reply) => {
      const info = reply?.jsonInfo;
      if (!info) return;
      const { heroID: id, id: index, race } = info;
      const page = { isBag: false, showType: 2, isHeroYoke: true, isBlood: true };
      openHeroOf(player, { id, index, race, cards: [info], ...page });
    }),
  );
}
