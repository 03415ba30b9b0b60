import type { BloodBaseEquipRow } from "#assets/tables/bloodBaseEquip.ts";
import type { BloodDungeonRow } from "#assets/tables/bloodDungeon.ts";
import type { DrawRow } from "#assets/tables/draw.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { type Drop, dropOf } from "#net/requests/rewards.ts";
import type { BloodDungeonDupNodeItem as StageRecord } from "#schema/BloodDungeon_proto.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { StarBox } from "./records.ts";
import { dungeonRecord } from "./records.ts";

const families = 14;
const topStar = 10;
const boxKind = 27;

type Suit = Record<number, BloodBaseEquipRow>;

/** The service of the blood dungeon: its requests, the player's record, and look-ups for its screens. */
export class HeavenService extends BaseService {
  static get ins(): HeavenService {
    return services.get(this);
  }

  /** The kinds of blood weapons, by suit and part. */
  suitConfigCache: Record<number, Suit> = {};
  /** The weapons in the places for wishes, when the page of the summon was last drawn. The keys are the places. */
  bloodAddRate: Record<number, number> = {};
  /** The sum of all weights in the summon. */
  bloodEquipProValue = 0;

  override onInit(): void {
    for (const row of JsonTableMgr.getList(ConfigType.bloodBaseEquip) ?? [])
      (this.suitConfigCache[row.suitId] ??= {})[row.part] = row;
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.fetchWhenOpen, this);
  }

  private fetchWhenOpen(): void {
    const { level = Infinity } = JsonTableMgr.getByKey(ConfigType.open, ModuleId.SUPER_BOSS) ?? {};
    if (MyData.user.level >= level) this.sendGetBloodDungeonData();
  }

  // Requests

  sendGetBloodDungeonData(): void {
    this.question(code.BLOOD_DUNGEON_DATA_C, {}, this, ({ params }) => {
      EventMgr.dispatch(GameEvent.BloodDungeonDATA, params);
      this.checkBloodFightRed();
    });
  }

  /** Fights a stage. The callback gets the report, the rewards, and the record of the stage. */
  sendBloodFight(
    dupCid: number,
    callback: (report: BattleReport, drop: Drop | null, stage: StageRecord | null) => void,
    owner?: unknown,
  ): void {
    this.rpc(code.BLOOD_DUNGEON_CHALLENGE_C, { dupCid }, this, (reply) => {
      const { battleInfo, rewardInfo, remainTimes, nodeItem } = reply.params;
      const record = dungeonRecord();
      if (record) record.remainTimes = remainTimes;
      const report: BattleReport | null = JSON.parse(battleInfo?.infos || "null");
      if (!report) return;
      const isWon = report.winTeamID === 1;
      if (isWon) {
        if (record && nodeItem) this.merge(record.nodes, nodeItem);
        EventMgr.dispatch(GameEvent.BloodFightUpdate, reply);
      }
      const items = isWon ? (rewardInfo?.ShowItems ?? []) : [];
      callback.call(owner, report, items.length ? dropOf(items) : null, nodeItem);
      this.checkBloodFightRed();
    });
  }

  /** Adds the stars of the last fight to those that the stage already has. */
  private merge(nodes: StageRecord[], won: StageRecord): void {
    let node = nodes.find(({ dupCid }) => dupCid === won.dupCid);
    if (node) node.stars.push(...won.stars.filter((star) => !node!.stars.includes(star)));
    else nodes.push((node = won));
    MyData.BloodDungeonNodes[won.dupCid] = node;
  }

  /** Claims a box of a chapter. `star` is the number of stars that it needs. */
  sendGetBoxReward(dupGroupCid: number, star: number, callback?: (() => void) | null, owner?: unknown): void {
    const request = { dupGroupCid, star };
    this.oneAtATime(code.BLOOD_DUNGEON_DRAW_GROUP_C, request, this, ({ params }) => {
      const { dupGroupItem, rewardInfo } = params;
      const record = dungeonRecord();
      if (record && dupGroupItem) {
        const others = record.groups.filter((group) => group.dupGroupCid !== dupGroupItem.dupGroupCid);
        record.groups = [...others, dupGroupItem];
      }
      EventMgr.dispatch(GameEvent.BloodBXRewardUpdate);
      callback?.call(owner);
      FairyGUI.open([WindowType.GainitemView, dropOf(rewardInfo?.ShowItems ?? [])]);
    });
  }

  getDrawBloodWeaponBox(awardId: number): void {
    this.oneAtATime(code.DRAW_GET_GOD_EQUIP_BOX, { awardId });
  }

  /** The dungeon has no red dot. */
  checkBloodFightRed(): void {}

  // Look-ups

  getCurNodesByGroupID(chapter: number): BloodDungeonRow[] {
    return (JsonTableMgr.getList(ConfigType.bloodDungeon) ?? []).filter(({ group }) => group === chapter);
  }

  /** The boxes for points of the summon. */
  getDrawBloodWeaponBoxData(): StarBox[] {
    const { godEquipIntegral = 0, godEquipAwards = [] } = MyData.DrawInfo ?? {};
    return (JsonTableMgr.getList(ConfigType.awardBase) ?? [])
      .filter(({ type }) => type === boxKind)
      .map(({ id, params }) => ({
        id,
        cur: godEquipIntegral,
        max: Number(params),
        isGet: godEquipAwards.includes(id),
      }));
  }

  getAllSuitName(): { index: number; name: string }[] {
    return Array.from({ length: families }, (_, index) => {
      const row = JsonTableMgr.getByKey(ConfigType.bloodSuit, 100 * (index + 1) + 1);
      return { index, name: String(row?.name ?? "").slice(0, 2) };
    });
  }

  /** The weapons of a suit by part. There is one entry for each star. */
  getSuitByIndex(suit: number): Suit[] {
    return Array.from({ length: topStar }, (_, star) => this.suitConfigCache[100 * suit + star + 1] ?? {});
  }

  // Chances

  private get draws(): DrawRow[] {
    return (JsonTableMgr.getList(ConfigType.Draw) ?? []).filter(({ type }) => type === DrawType.GOD_EQUIP);
  }

  getBloodEquipProValue(): void {
    this.bloodEquipProValue = this.draws.reduce((sum, { pro }) => sum + Number(pro), 0);
  }

  getBloodDrawConfig(weapon: number): DrawRow | null {
    return this.draws.find(({ awards }) => readEntry(awards).itemID === Number(weapon)) ?? null;
  }

  /** By how many percent a wish raises the chance of a weapon. */
  getRateUpById(weapon: number): string {
    if (!this.bloodEquipProValue) this.getBloodEquipProValue();
    const gainOf = (row: DrawRow | null) => (row ? Number(String(row.pro1).split("_")[0]) : 0);
    const wished = Object.values(this.bloodAddRate).map((id) => gainOf(this.getBloodDrawConfig(id)));
    const all = this.bloodEquipProValue + wished.reduce((sum, gain) => sum + gain, 0);
    return ((gainOf(this.getBloodDrawConfig(weapon)) / all) * 100).toFixed(2);
  }
}
register("HeavenService", HeavenService);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeavenService: typeof HeavenService;
  }
}
