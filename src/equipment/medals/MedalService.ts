/*
 * Keeps the player's older medals in a map by id and announces its changes. A full list from the
 * server replaces the map and a single change edits one entry; the events go out after that, so
 * listeners already read the new state. The refine experience is not in the map but in
 * MyData.user, and has an event of its own.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { MedalPosType } from "#declarations/items.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

/** A medal of the older kind. These have a table of their own. */
interface OlderMedal {
  id: number;
  pos: MedalPosType;
}

interface Entry {
  uniqueid: number;
  data: OlderMedal;
}

interface MedalChange {
  m_nOpt: number;
  m_nID: number;
  jsonMedal: OlderMedal;
}
/**
 * The value of m_nOpt that deletes a known medal.
 */
const removal = 3;

export class MedalConfig {
  static getMedalConfig(id: number | undefined) {
    return JsonTableMgr.getByKey(ConfigType.medal, id);
  }
}
register("MedalConfig", MedalConfig);

/** The player's older medals. Today's servers don't send any. */
export class MedalService extends BaseService {
  static get instance(): MedalService {
    return services.get(this);
  }

  private medals = new Map<number, Entry>();

  override onInit(): void {
    EventMgr.addEventListener(NetConst.GW_CLIENT_GET_MEDAL_LIST, this.onList, this);
    EventMgr.addEventListener(NetConst.CL_MEDAL_UPDATE, this.onChange, this);
  }

  private onList({ params }: Event<{ jsonMedals: Record<string, OlderMedal> }>): void {
    this.medals = new Map();
    // Object keys are strings. Without the conversion, getMedal(7) would not find a medal stored
    // under "7".
    for (const [id, data] of Object.entries(params.jsonMedals)) this.keep(Number(id), data);
    EventMgr.dispatch(GameEvent.MedalListUpdate);
  }

  /**
   * For example, operation 3 deletes medal 7 if the map has it, but stores it if the map doesn't.
   * A new medal with the id 0 is not stored, though both events still go out.
   */
  private onChange({ params: { m_nOpt, m_nID, jsonMedal } }: Event<MedalChange>): void {
    // An unknown medal is always new, even if the server sends another operation.
    if (m_nOpt === removal && this.medals.has(m_nID)) this.medals.delete(m_nID);
    else if (m_nID) this.keep(m_nID, jsonMedal);
    // After a removal, getMedal returns undefined for the id sent here, so listeners must expect
    // that.
    EventMgr.dispatch(GameEvent.MedalUpdate, m_nID);
    EventMgr.dispatch(GameEvent.MedalListUpdate);
  }

  private keep(uniqueid: number, data: OlderMedal): void {
    this.medals.set(uniqueid, { uniqueid, data });
  }

  getMedal(uniqueid: number): Entry | undefined {
    return this.medals.get(uniqueid);
  }

  /**
   * Filters the whole map on each call and returns a new array, in the order in which the ids were
   * first stored.
   */
  getMedals(pos: MedalPosType): Entry[] {
    return [...this.medals.values()].filter(({ data }) => data.pos === pos);
  }

  setRefineExp(value: number): void {
    MyData.user.medalRefineExp = value;
    EventMgr.dispatch(GameEvent.MedalRefineExpUpdate);
  }

  getRefineExp(): number {
    return MyData.user.medalRefineExp;
  }
}

register("MedalService", MedalService);
declare module "#declarations/classes.ts" {
  interface Classes {
    MedalService: typeof MedalService;
  }
}
