import type { BattleReport } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { day } from "#declarations/days.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { type Drop, outcomeOf } from "#net/requests/rewards.ts";
import { code } from "#schema/HP_proto.ts";
import type {
  HPMineFightDataRet,
  HPMineFightFightRet,
  HPPlayerMineData,
  MineFightInfo,
} from "#schema/MineFight_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

/** The fewest troops needed to settle in any territory. */
const troopsToSettle = 50;

type Fought = (
  report: BattleReport,
  drop: Drop | null,
  troops: { userScore: string; enemyScore: string },
) => void;

/** The service of the guild's manor: its territories, and the player's troops, morale and earnings. */
export class SkyWarService extends BaseService {
  static get instance(): SkyWarService {
    return services.get(this);
  }

  /** The data of each territory, as last received. */
  readonly citysData: Record<number, MineFightInfo> = {};
  /** The territory chosen on the map, or 0. */
  selectedCity = 0;
  /** Undefined until the server has sent it. */
  userData?: HPPlayerMineData;

  // The rules: the morale needed to settle and to attack, how fast troops and morale recover, and their prices
  joinEnergy = 0;
  attackEnergy = 0;
  CD_TROOPS = 0;
  MAX_TROOPS = 0;
  CD_ENERGY = 0;
  MAX_ENERGY = 0;
  /** The time between two payments to a settler, in seconds. */
  CD_AWARD = 0;
  BUY_TROOPS_COST = 0;
  BUY_TROOPS_VALUE = 0;
  /** The prices of the purchases of a day, in their order. */
  BUY_ENERGY_COST = "";
  BUY_ENERGY_VALUE = 0;

  override onInit(): void {
    const [, , troops, energy, troopsBack, energyBack, effort] = [1, 2, 3, 4, 5, 6, 7].map(
      (id) => this.getSetConfig(id)?.value ?? "",
    ) as [string, string, string, string, string, string, string];
    [this.joinEnergy, this.attackEnergy] = numbers(effort, ",");
    [this.CD_TROOPS, , this.MAX_TROOPS] = numbers(troopsBack, ",");
    [this.CD_ENERGY, , this.MAX_ENERGY] = numbers(energyBack, ",");
    [this.BUY_TROOPS_COST, this.BUY_TROOPS_VALUE] = numbers(troops, "|");
    const [prices, bought] = energy.split("|");
    [this.BUY_ENERGY_COST, this.BUY_ENERGY_VALUE] = [prices!, Number(bought)];
    this.CD_AWARD = this.getConfig(1)?.time ?? 0;
  }

  getConfig = (id: number): TableRow<"minefight"> | undefined =>
    JsonTableMgr.getByKey(ConfigType.minefight, id);
  getSetConfig = (id: number): TableRow<"mineFightBase"> | undefined =>
    JsonTableMgr.getByKey(ConfigType.mineFightBase, id);

  /** The number of payments that fill a settler's store. It is one day's worth. */
  get fullStore(): number {
    return day / this.CD_AWARD;
  }

  // Requests. The changes arrive as separate pushes

  net_getData(): void {
    this.question(code.MINE_FIGHT_DATA_C, {});
  }

  net_getCityData(mineId: number): void {
    this.question(code.MINE_FIGHT_ONE_DATA_C, { mineId });
  }

  net_getRecord(): void {
    this.question(code.MINE_FIGHT_RECORD_C, {});
  }

  /** Attacks a player in a territory. With player 0, settles there instead. */
  net_fight(mineId: number, playerId: number, callback?: Fought, owner?: unknown): void {
    const tell = ({ params }: { params: HPMineFightFightRet }) => {
      const [report, drop] = (playerId && outcomeOf(params.battleInfo)) || [];
      if (!report) return;
      const troops = (count: number) => `当前兵力：${count}`;
      const scores = { userScore: troops(params.myTroops), enemyScore: troops(params.objTroops) };
      callback?.call(owner, report, drop ?? null, scores);
    };
    this.rpc(code.MINE_FIGHT_FIGHT_C, { mineId, playerId }, null, tell);
  }

  net_getAward(): void {
    this.rpc(code.MINE_FIGHT_GET_AWARD_C, {});
  }

  net_exitCity(): void {
    this.rpc(code.MINE_FIGHT_EXIT_C, {});
  }

  net_buyEnergy(): void {
    this.rpc(code.MINE_FIGHT_BUY_ENERGY_C, {});
  }

  net_buyTroops(): void {
    this.rpc(code.MINE_FIGHT_BUY_TROOPS_C, {});
  }

  // Pushes from the server

  getCitysData({ mineFightInfos }: HPMineFightDataRet): void {
    for (const info of mineFightInfos) this.citysData[info.id] = info;
    EventMgr.dispatch("SkyWarCitysUpdate");
  }

  getUserData(record: HPPlayerMineData): void {
    this.userData = record;
    EventMgr.dispatch("SkyWarUserUpdate");
    this.checkSkyWarRed();
  }

  /** Turns on the red dots for a full store, and for a player who could settle. */
  checkSkyWarRed(): void {
    const { userData, joinEnergy } = this;
    if (!userData) return;
    const { awardNum, ingMineId, energy, troops } = userData;
    const level = JsonTableMgr.getByKey(ConfigType.open, ModuleId.SKY_WAR)?.level ?? 0;
    const isReached = MyData.user.level >= level;
    const isOpen = isReached && OpenService.instance.checkOpen(ModuleId.SKY_WAR);
    RedMgr.updateValue("V_SKY_REWARD", isOpen && awardNum >= this.fullStore);
    const canSettle = !ingMineId && energy >= joinEnergy && troops >= troopsToSettle;
    RedMgr.updateValue("V_SKY_JOIN", isReached && canSettle);
  }
}

const numbers = (text: string, separator: string) =>
  text.split(separator).map(Number) as [number, number, number];

register("SkyWarService", SkyWarService);
declare module "#declarations/classes.ts" {
  interface Classes {
    SkyWarService: typeof SkyWarService;
  }
}
