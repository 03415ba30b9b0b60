/*
 * Starts fights between players, over rank, the throne, possessions and mines, and lets the player
 * set lineups for defence. The opponent, a group of monsters or the cards of a player, first
 * becomes an EnemySide. That side goes to challenge with an ask function, which sends the request
 * and passes the reply to answered. A skipped arena fight leaves this path and goes straight to
 * the settlement. The defence lineups go through arrange, which opens the same kind of screen but
 * only saves.
 */
import { type FightReadyPosType, FightTypeEnum } from "#declarations/battle.ts";
import { classNamed } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { net } from "#net/net.ts";
import { outcomeOf } from "#net/requests/rewards.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import {
  getConfigByDefId,
  getLevelConfigByLvId,
  getStarConfigByStarId,
} from "#services/heroes/heroTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { error } from "#shell/util/log.ts";
import { ReadyType } from "../../lineups/records.ts";
import { askOnce } from "../asking.ts";
import { challenge, driver, ownOrUsual, showRunning } from "../challenge.ts";
import { enemyCard, oldCard, sideOfCards } from "../enemies.ts";
import type { EnemySide, FightStartInfo, SlotMap } from "../records.ts";
import { groupOf } from "./stages.ts";

const {
  ARMY_SOUL_PK,
  CHAMPIONFIGHT,
  FRIEND_PK,
  GONG_HUI_ZHAN,
  GUILD_WAR_PK,
  JINGJI,
  JINGJI_DEFENSE,
  SEALKING_BATTLE,
  SKY_WAR,
} = FightTypeEnum;

// Lineups for defence

/** Lets the player change a lineup for later fights. */
function arrange(type: FightTypeEnum, enemies?: EnemySide): void {
  if (showRunning(type)) return;
  driver().showFightReady({
    heroMap: ownOrUsual(type),
    ...enemies,
    fightType: type,
    readyType: ReadyType.setting,
    onBattle: (ids: string[]) => driver().saveFightPos(type, ids),
  });
}
export const jingjiDefense = () => arrange(JINGJI_DEFENSE);
export const gonghuizhanDefense = () => arrange(GONG_HUI_ZHAN);
export const championLineup = () => arrange(CHAMPIONFIGHT);
export const SealKingLineUp = () => arrange(SEALKING_BATTLE);
/**
 * This lineup goes under the type that worldBossFight reads, so once it is stored, that fight
 * begins without a lineup screen.
 */
export const soldierAssaultLineup = (group: number) => arrange(FightTypeEnum.WORLD_BOSS, groupOf(group));

// The arena

/** The defender is a player or a group of monsters. If the player skips the fight, he sees the result at once. */
export function jingji(rank: number, monsterId: number, playerId: number, skip: boolean | number): void {
  if (showRunning(JINGJI)) return;
  // Skipping is tested first, so no cards of the defender are fetched for a fight that is not
  // shown.
  if (skip) return askOnce(JINGJI, skipTo);
  if (monsterId > 0) return meet(groupOf(monsterId));
  askOnce(JINGJI, () => net.getAreanRoleCardInfo(playerId, ({ cardInfo }) => meet(sideOfCards(cardInfo))));

  function meet(enemies: EnemySide): void {
    challenge({
      type: JINGJI,
      enemies,
      ask: (_ids, answered) =>
        net.stageBatter(rank, monsterId, playerId, (report, drop, info) => answered(report, drop, { info })),
    });
  }

  function skipTo(): void {
    // Sends the same request as meet, but reports its completion and shows the settlement itself,
    // since there is no answered here to take the reply.
    net.stageBatter(rank, monsterId, playerId, (report, drop, scores) => {
      EventMgr.dispatch(GameEvent.fightRpcComplete);
      driver().showSettlement(report.winTeamID === 1, report, drop, JINGJI, scores);
    });
  }
}

// Friends

/** A defender in other players' records: hero, level, an unused value, power. */
type Defender = readonly [hero: number, level: number, unused: unknown, power: number];

export function firedPK(player: { userID: number; defCardArr: readonly (Defender | null)[] }): void {
  const enemies: EnemySide = { enemyMap: {}, enemyPower: 0 };
  // The index is the slot, so a null has to be passed over, not filtered out, or later heroes
  // would move up. Power is added before the hero is tested: [0, 0, null, 200] adds 200 and places
  // nobody.
  player.defCardArr.forEach((defender, slot: FightReadyPosType) => {
    if (!defender) return;
    const [hero, level, , power] = defender;
    enemies.enemyPower += power;
    if (hero) enemies.enemyMap[slot] = { card: oldCard(hero, level) };
  });
  challenge({
    type: FRIEND_PK,
    enemies,
    namesHeroes: true,
    ask: (ids, answered) => net.friendPK(player.userID, ids, (report) => answered(report, [])),
  });
}

// The throne

interface KingCard {
  DefId: number;
  LvDefId: number;
  StarDefId: number;
}

/**
 * A row missing from the tables gives level 0 or star 0. mineFight leaves such cards out before it
 * gets here.
 */
const kingCard = ({ DefId, LvDefId, StarDefId }: KingCard) => ({
  card: enemyCard(
    DefId,
    Number(getLevelConfigByLvId(LvDefId)?.lv ?? 0),
    getStarConfigByStarId(StarDefId)?.star ?? 0,
  ),
});

export function SealKingBattle(
  target: number,
  seat: number,
  isRobot: boolean,
  cards: readonly KingCard[],
  player: { combat: number | Uint64 } | null,
): void {
  // A function, so that the cards are converted only for a real player. For a robot, target is a
  // group of monsters instead.
  const king = (): EnemySide => ({
    enemyMap: Object.fromEntries(cards.map((card, slot) => [slot, kingCard(card)])),
    enemyPower: Number(player?.combat ?? 0),
  });
  const enemies = isRobot ? groupOf(target) : king();
  challenge({
    type: SEALKING_BATTLE,
    enemies,
    ask(_ids, answered) {
      EventMgr.dispatch("CLOSETHONECHALLENGE");
      const tell = ({ battleInfo }: { battleInfo: Parameters<typeof outcomeOf>[0] }) => {
        // Only the report is taken from outcomeOf; the drop is passed on from battleInfo as it
        // came. Without a report, answered is not called.
        const [report] = outcomeOf(battleInfo) ?? [];
        if (report) answered(report, battleInfo!.RewardInfo);
      };
      net.FightSealKing(seat, tell);
    },
    isQuiet: true,
  });
}

// Possessions that players take from each other

interface Holding {
  id: number;
  /** 0 if it belongs to nobody. */
  playerId: number;
  /** The lineup of a player, or a group of monsters. */
  monster: EnemySide | number;
  /**
   * Tells which form monster has: true for a lineup, false for the number of a group. holders
   * casts without a test, so the two must agree.
   */
  isRole: boolean;
}

const holders = ({ monster, isRole }: Holding) =>
  isRole ? (monster as EnemySide) : groupOf(monster as number);

export function armySoulBattle(target: Holding): void {
  challenge({
    type: ARMY_SOUL_PK,
    enemies: holders(target),
    ask: (ids, answered) => net.armySoulBattle(target.id, target.playerId, ids, answered),
  });
}

export function guildWarBattle(target: Holding): void {
  challenge({
    type: GUILD_WAR_PK,
    enemies: holders(target),
    lineup: { cards: classNamed("GuildWarData").getHeroListByType(0, 1) },
    namesHeroes: true,
    ask: (ids, answered) => net.guildWarBattle(target.id, target.playerId, ids, answered),
  });
}

interface MineCard extends KingCard {
  pos: number;
}

export function mineFight(
  mine: number,
  enemy: { cardInfo: readonly MineCard[]; combat: number | Uint64; playerId: number },
): void {
  const enemyMap: SlotMap = {};
  for (const entry of enemy.cardInfo) {
    const pos: FightReadyPosType = entry.pos;
    const isKnown =
      getConfigByDefId(entry.DefId) &&
      getLevelConfigByLvId(entry.LvDefId) &&
      getStarConfigByStarId(entry.StarDefId);
    // A slot goes to the first card that passes both tests. Later ones for the same slot, and
    // cards with a row missing from the tables, are logged and left out. The power comes from
    // enemy.combat, so it does not change with them.
    if (enemyMap[pos]) error("位置重复", entry);
    else if (!isKnown) error("卡牌信息错误", entry);
    else enemyMap[pos] = { ...kingCard(entry), hp: 100 };
  }
  challenge({
    type: SKY_WAR,
    enemies: { enemyMap, enemyPower: Number(enemy.combat) },
    ask: (_ids, answered) =>
      serviceNamed("SkyWarService").net_fight(mine, enemy.playerId, (report, drop, info) =>
        answered(report, drop, { info } as Partial<FightStartInfo>),
      ),
  });
}
