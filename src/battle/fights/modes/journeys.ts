/*
 * Starts the fights of three journeys: events on planets, cells of the fog tower and passes of the
 * expedition. The enemies are built from the record of the place and given to challenge. Planets
 * and the expedition also show the life that heroes have left, each from its own source. The
 * expedition alone puts a window in between: its fight is prepared only when that window calls
 * onChallenge, so showRunning is tested before the window opens.
 */
import { type FightReadyPosType, FightTypeEnum } from "#declarations/battle.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { net } from "#net/net.ts";
import type { PlanesCardInfo, PlanesMonsterInfo } from "#schema/Planes_proto.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { lineupCard, powerOf } from "../../lineups/lineupPower.ts";
import type { LineupCard, PassEnemy } from "../../lineups/records.ts";
import { challenge, showRunning } from "../challenge.ts";
import { enemyCard, type OldLineup, parseHeroMap } from "../enemies.ts";
import type { SlotMap } from "../records.ts";
import { groupOf } from "./stages.ts";

const { MAZE_BATTLE, STAR_BATTLE, YUANZHENG } = FightTypeEnum;

interface PlanetEvent {
  PlanesMonsterInfo: readonly PlanesMonsterInfo[];
  combat: number | Uint64;
}

/** An event on a planet. The heroes keep their wounds for the next one. */
export function StarBattle(
  _group: unknown,
  index: number,
  objId: string,
  event: PlanetEvent,
  eventKey: unknown,
): void {
  const enemyMap: SlotMap = {};
  event.PlanesMonsterInfo.forEach(({ DefId, lv, star, hp }, slot: FightReadyPosType) => {
    // Enemies without life leave their slots empty. The index is the slot, so the others keep
    // their places.
    if (Number(hp) > 0) enemyMap[slot] = { card: enemyCard(DefId, lv, star), hp: 100 };
  });
  challenge({
    type: STAR_BATTLE,
    enemies: { enemyMap, enemyPower: Number(event.combat) },
    lineup: { showHp: true, onCardHp: lifeOnPlanets },
    ask(_ids, answered) {
      // The event goes out only once the server has replied, and before answered gets the report.
      const tell: typeof answered = (report, drop) => {
        EventMgr.dispatch("ExpeditionBattleEvent", eventKey);
        answered(report, drop);
      };
      net.PlaneGetEvent(index, objId, tell);
    },
  });
}

function lifeOnPlanets(id: LineupCard["id"]): number {
  const heroes: readonly PlanesCardInfo[] = MyData.PlaneInfo?.planesCardInfo ?? [];
  const wounded = heroes.find((card) => card.id === String(id));
  // A recorded hp of 0 stays 0, because ?? passes over only null and undefined. A hero without a
  // record gets attr202 of the player's own card, and one who is not found there either gets 0.
  return Number(wounded?.hp ?? NewCardService.instance.getCardDataById(String(id))?.attr202 ?? 0);
}

/** A cell in the fog tower, by its coordinates. */
export function mazeBattle(pos: string, record: OldLineup & { monsterGroupID: number }): void {
  challenge({
    type: MAZE_BATTLE,
    enemies: record.monsterGroupID > 0 ? groupOf(record.monsterGroupID) : parseHeroMap(record),
    namesHeroes: true,
    ask: (ids, answered) => net.mazeBattle(pos, ids, answered),
  });
}

/** Heroes need this level for the expedition. */
const grown = 40;

/** A pass of the expedition. The player first sees the enemies. */
export function expeditionFightReady(pass: number, drop: number, title: string, canChallenge: boolean): void {
  if (showRunning(YUANZHENG)) return;
  const { enemyArr, battleCardMap } = MyData.user.json.remoteBattle!;
  const enemyMap = passMap(enemyArr[pass]);
  const enemyPower = powerOf(Object.values(enemyMap).map(({ card }) => card));
  const choose = () =>
    challenge({
      type: YUANZHENG,
      enemies: { enemyMap, enemyPower },
      lineup: {
        showHp: true,
        // -1 keeps a hero without an entry apart from one whose entry is 0.
        onCardHp: (id) => battleCardMap[String(id)] ?? -1,
        cards: NewCardService.instance.getNormalCards().filter(({ level }) => level >= grown),
      },
      namesHeroes: true,
      ask: (ids, answered) =>
        net.findEnemyBattle(ids, ({ params }) => answered(params.jsonReport, params.jsonDrop)),
    });
  const rewards = ItemMgr.getItemDataListByDrop(drop);
  FairyGUI.open([
    WindowType.FightReadyRewardView,
    { title, rewards, enemyMap, enemyPower, canChallenge, onChallenge: choose },
  ]);
}

function passMap({ monsterInfo, cardArr }: PassEnemy): SlotMap {
  const slots: SlotMap = {};
  for (const [slot, entry] of Object.entries(monsterInfo?.[0] ?? cardArr ?? {})) {
    // An entry may be a card or a list of cards: both card and [card, other] give card. An empty
    // list or null gives nothing, and the slot stays empty.
    const card = [entry].flat()[0];
    if (card) slots[Number(slot) as FightReadyPosType] = { card: lineupCard(card) };
  }
  return slots;
}
