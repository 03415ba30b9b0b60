/*
 * Holds what the server reports about the world boss and tells the windows by events when it has
 * changed; they then read it through the getters. The boss info has to come first, because it sets
 * curBoss, under which the replies about kills are stored. A fight leads to new boss info, and to
 * a new list of first kills if the boss died. The first kills in turn decide the red dot of the
 * history button.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TriggerConditionType } from "#declarations/triggers.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { question, record } from "#net/requests/forms.ts";
import { dropOf, outcomeOf } from "#net/requests/rewards.ts";
import { checkBossRed } from "#pvp/armySouls/supplies.ts";
import { code } from "#schema/HP_proto.ts";
import {
  type HPBossKillLog,
  HPWorldBossFirstKillDrawStatus,
  type HPWorldBossFightRes,
  type HPWorldBossFirstKillInfo,
  type WorldBossData,
} from "#schema/WorldBoss_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { TriggerService } from "#services/triggers/TriggerService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed, services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { AutomaticFights, type BossRecord } from "./AutomaticFights.ts";
import { indexOfBoss, looksOf } from "./bosses.ts";

/** The first player who has beaten a level of a boss, and whether the player has taken the reward for it. */
export interface FirstKill {
  /**
   * Also the index of this entry in its list in historyMap.
   */
  bosslv: number;
  killPlayerName: string;
  getStatus: HPWorldBossFirstKillDrawStatus;
}

const { DRAW_YET } = HPWorldBossFirstKillDrawStatus;

const askForBoss = question(record(code.WORLD_BOSS_DATA_C));
const askForFight = record(code.WORLD_BOSS_CHALLENGE_C, ["times", "show"]);
const askForLog = question(record(code.WORLD_BOSS_LOG_C));
const askForFirstKills = question(record(code.WORLD_BOSS_FIRST_KILL_C));
const claimFirstKill = record(code.WORLD_BOSS_FIRST_KILL_DRAW_C, ["bossLv"]);

/** The service of the world boss, which the whole server fights. Each day of the week has another one. */
export class SoldierAssaultService extends AutomaticFights {
  static get instance(): SoldierAssaultService {
    return services.get(this);
  }

  /** The index of today's boss in the week, or −1 until the server has sent it. */
  curBoss = -1;
  /** Only contains today's boss. */
  bossInfoMap: Record<number, BossRecord> = {};
  /** By boss and level, and by boss. Only what was requested is stored. */
  readonly historyMap: Record<number, FirstKill[]> = {};
  readonly dailyMap: Record<number, string[]> = {};

  override onStart(): void {
    const ticket = { type: TriggerConditionType.ITEM_THAN, key: MoneyType.soldierAssault, value: 1 };
    TriggerService.instance.createTrigger([ticket], () => void this.checkBtnHistoryRed());
    // Each day has another boss.
    EventMgr.addEventListener(GameEvent.CLIENT_NEW_DAY_UPDATE, this.requestBossInfo, this);
  }

  /**
   * A boss whose history was not requested looks the same as one without kills: both give an empty
   * list. Where the difference matters, historyMap has to be checked directly.
   */
  getHistory = (boss: number): readonly FirstKill[] => this.historyMap[boss] ?? [];
  getDialy = (boss: number): readonly string[] => this.dailyMap[boss] ?? [];
  /** −1 means today's boss. */
  getBossInfo = (boss: number): BossRecord | undefined => this.bossInfoMap[boss === -1 ? this.curBoss : boss];

  // Requests

  requestBossInfo(): void {
    askForBoss(this.onBoss, this);
  }

  private onBoss(data: WorldBossData): void {
    const { bossInfo } = data;
    const index = indexOfBoss(bossInfo?.bossId ?? 0);
    // A reply without a boss, or with an id that is not in the table, leaves the previous state as
    // it was and sends no event.
    if (!bossInfo || index < 0) return;
    MyData.worldBossData = data;
    const { hero } = looksOf(index);
    const { currHp: hp, maxHp: maxhp, bossLv: lv = 1 } = bossInfo;
    const boss = { hp, maxhp, lv, bossID: index, bossName: hero?.name ?? "", bossRace: hero?.camp ?? 0 };
    // The map is replaced, not extended, so yesterday's boss disappears from it.
    // SoldierAssaultView relies on this: a boss without info is taken as one of another day.
    this.bossInfoMap = { [index]: boss };
    // Has to be set before requestHistory(), which uses it as the key for the reply.
    this.curBoss = index;
    // The boss info is requested again and again, but the first kills only while none are stored
    // for this boss. Later kills are picked up by onFight().
    if (!this.historyMap[index]) this.requestHistory();
    EventMgr.dispatch("SOLDIER_ASSAULT_BOSS_INFO");
  }

  /** If there are several challenges, or if they are not shown, only the rewards are shown. */
  fight(times = 1, show: 0 | 1 = 1, refused?: () => void): void {
    askForFight(times, show, this.onFight, this, refused);
  }

  private onFight({ times, battleInfo, rewardInfo, bossDead }: HPWorldBossFightRes): void {
    const gained = rewardInfo.ShowItems;
    // With null instead of an empty drop, no reward window opens when nothing was gained.
    const drop = gained.length ? dropOf(gained) : null;
    // A battle report is only looked for after a single challenge. With times 5 the condition is
    // false, the empty array steps in and report is undefined, which leads to the reward window.
    // The same happens if outcomeOf() returns nothing for a single one.
    const [report] = (times === 1 && outcomeOf(battleInfo)) || [];
    if (report) {
      EventMgr.dispatch(GameEvent.fightRpcComplete);
      serviceNamed("FightService").startFight({
        type: FightTypeEnum.WORLD_BOSS,
        report,
        drop,
        info: null,
      });
    } else if (drop) FairyGUI.open([WindowType.GainitemView, drop]);
    this.requestBossInfo();
    if (bossDead) this.requestHistory();
  }

  requestDaily(): void {
    // Kept from the time of the request, since curBoss can change before the reply arrives. The
    // reply would then be stored under the wrong boss.
    const boss = this.curBoss;
    askForLog(({ logs }: HPBossKillLog) => {
      this.dailyMap[boss] = logs.map(
        ({ bossId, bossLv, playerName, killTime }) =>
          `${killTime}[${playerName}]击败了[lv.${bossLv}${looksOf(indexOfBoss(bossId)).hero?.name ?? ""}]斩获了击败奖`,
      );
      EventMgr.dispatch("SOLDIER_ASSAULT_BOSS_DAILY");
    });
  }

  requestHistory(): void {
    const boss = this.curBoss;
    askForFirstKills(({ items }: HPWorldBossFirstKillInfo) => {
      // The list is stored even if it stays empty. That tells onBoss() that the history is known,
      // and lets checkBtnHistoryRed() set the dot.
      const levels: FirstKill[] = (this.historyMap[boss] = []);
      for (const { bossLv: bosslv, firstKillPlayerName: killPlayerName, status: getStatus } of items)
        levels[bosslv] = { bosslv, killPlayerName, getStatus };
      EventMgr.dispatch("SOLDIER_ASSAULT_BOSS_HISTORY");
      this.checkBtnHistoryRed();
    });
  }

  requestHistoryGift(boss: number, level: number): void {
    claimFirstKill(level, ({ rewardInfo }) => {
      // The reply does not bring a new list, so the stored entry is changed by hand. This has to
      // happen before the dot is checked and the event is sent, as both lead to a reading of the
      // status.
      const claimed = this.historyMap[boss]?.[level];
      if (claimed) claimed.getStatus = DRAW_YET;
      this.checkBtnHistoryRed();
      EventMgr.dispatch("SOLDIER_ASSAULT_BOSS_HISTORY", level);
      FairyGUI.open([WindowType.GainitemView, dropOf(rewardInfo.ShowItems)]);
    });
  }

  // Red dots

  private checkFirstKills(boss: number): boolean {
    // Gaps for levels without a kill do not count. One beaten level whose reward was not taken is
    // enough for the dot.
    const waits = this.getHistory(boss).some((kill) => kill && kill.getStatus !== DRAW_YET);
    RedMgr.updateValue("V_BTN_HISTORY_SKILL", waits);
    checkBossRed();
    return waits;
  }

  checkBtnHistoryRed(): boolean {
    // Without a known boss there is nothing to check yet. The request leads back here by itself:
    // onBoss() asks for the first kills if none are stored, and their reply calls this method
    // again.
    if (this.curBoss < 0) {
      this.requestBossInfo();
      return false;
    }
    // While the history is not stored, the result is false and the dot keeps its last value.
    return this.historyMap[this.curBoss] !== undefined && this.checkFirstKills(this.curBoss);
  }

  /** For the page, which can also show the bosses of other days. */
  getBtnHistoryRedByBossID(boss: number): void {
    this.checkFirstKills(boss);
  }
}
register("SoldierAssaultService", SoldierAssaultService);
/**
 * Makes the registered name known to the type checker, together with its class.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    SoldierAssaultService: typeof SoldierAssaultService;
  }
}
/**
 * Adds the field that onBoss() fills to the type of the player's state.
 */
declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    worldBossData: WorldBossData | undefined;
  }
}
