import { FightTypeEnum } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { packages } from "#kit/packages.ts";
import { net } from "#net/net.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { getMonsterPowerCount } from "#services/heroes/monsterPower.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";
import type { FightReadyParams } from "../lineups/records.ts";
import { getMonsterBossInfo, getMonsterGroupMap, parseHeroMap } from "./enemies.ts";
import * as lineups from "./lineupStore.ts";
import type { FightStartInfo, SceneConfig, SlotMap } from "./records.ts";

const battles = () => serviceIfLoaded("BattleService");

/** The packages that a battle needs. */
const battlePackage = "BattleUI";
/** Shown for heroes without a picture. */
const anyHead = 440_401;

/** Starts fights and shows them: everything that all modes have in common. */
export class FightDriver extends BaseService {
  /** The latest fight of each type. */
  readonly fightList: Record<number, FightStartInfo> = {};
  /** The waves that follow the present one. */
  readonly multipleReportsMap: Record<number, FightStartInfo[]> = {};
  /** Windows that are replaced by a running fight. */
  private readonly viewCache = new Map<string, FightTypeEnum>();

  /** The total rewards of the quick fights. The screen for quick fights empties this. */
  fastFightRewards: Drop = {};
  /** Whether the player has used quick fights in this run. */
  firstFastFight = false;
  /** The type of the lineup that was changed last; −1 for none. */
  fightPreviewType = -1;

  override onStart(): void {
    for (const { id, jump } of JsonTableMgr.getList(ConfigType.fightInfo) ?? []) {
      if (jump) this.viewCache.set(jump, id);
    }
  }

  // Fights

  startFight(info: FightStartInfo): void {
    const { type, report } = info;
    this.fightList[type] = info;
    if (report.team2 && !Number(report.team2.head)) report.team2.head = anyHead;
    if (info.background) void this.runUnseen(info);
    else this.showFight(type);
  }

  /** The fight continues by itself, even if nobody is watching. */
  private async runUnseen(info: FightStartInfo): Promise<void> {
    if (!packages.has(battlePackage)) {
      try {
        await ResMgr.loadGroup(battlePackage);
        addPackage(battlePackage);
      } catch (reason) {
        // The fight continues without its pictures, because others may be waiting for the result.
        log("A fight goes on without its pictures:", reason);
      }
    }
    battles()?.create(info, info.sceenConfig ?? this.getBattleSceneConfig(info.type));
    battles()?.start(info.type);
  }

  showFight(type: FightTypeEnum): void {
    const info = this.fightList[type];
    if (!info) return;
    FairyGUI.close(WindowType.FightView);
    FairyGUI.open([WindowType.FightView, info]);
  }

  isInFight(type: FightTypeEnum): boolean {
    return battles()?.getBattle(type) !== undefined;
  }

  /** Whether the fight that replaces a window is running. */
  isInFightByView(window: string): boolean {
    const type = this.viewCache.get(window);
    return type !== undefined && this.isInFight(type);
  }

  showFightByView(window: string): void {
    const type = this.viewCache.get(window);
    if (type !== undefined) this.showFight(type);
  }

  showFightReady(params: FightReadyParams): void {
    FairyGUI.open([WindowType.FightReadyView, params]);
  }

  getBattleSceneConfig(type: FightTypeEnum | undefined, stage?: number): SceneConfig {
    if (type === FightTypeEnum.HOOK_BATTLE) {
      const row = JsonTableMgr.getByKey(ConfigType.mainFb, stage || MyData.user.barrierID);
      return { bg: background(Number(row?.landId)), music: "fight_1_mp3" };
    }
    const row = JsonTableMgr.getByKey(ConfigType.fightInfo, type);
    return { bg: background(row?.battleScene), music: row?.battleMusic ?? "" };
  }

  // Lineups

  loadFightPos(type: FightTypeEnum): SlotMap {
    return lineups.idsToFightPosList(lineups.loadFightPosIds(type), type);
  }

  loadFightPosIds = lineups.loadFightPosIds;
  saveFightPos = lineups.saveFightPos;
  ArrayIsEqual = lineups.ArrayIsEqual;
  idsToFightPosList = lineups.idsToFightPosList;

  // Enemies

  getMonsterGroupMap = getMonsterGroupMap;
  parseHeroMap = parseHeroMap;
  getMonsterPowerCount = getMonsterPowerCount;
  getMonsterBossInfo = getMonsterBossInfo;

  /** Requests the remaining health of monsters. */
  sendMonsterHpArr(values: number[], owner: unknown, callback: (reply: ServerMessageEvent) => void): void {
    net.queryHpArr(values, callback, owner);
  }

  // Quick fights

  addFastFightReward(drop: Drop | null | undefined): void {
    for (const [kind, counts] of Object.entries(drop ?? {})) {
      const sums = (this.fastFightRewards[Number(kind)] ??= {});
      for (const [id, count] of Object.entries(counts)) sums[Number(id)] = (sums[Number(id)] ?? 0) + count;
    }
  }
}

const background = (scene: number | undefined) => `battle_bg_${scene || 1}_jpg`;
