/*
 * Keeps the bonuses of the free VIP, answers questions about its levels and carries out the
 * raising of a level. The level and experience live in the user's data, not here, and are
 * overwritten when the server answers a raise. Events then tell the windows to redraw. The power
 * last seen is remembered separately, so that a later change of power can be shown as a gain.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { net } from "#net/net.ts";
import type { PushFreeVipInfo } from "#schema/Player_proto.ts";
import { type Bonuses, bonusesIn } from "#services/attributes/bonuses.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

export enum Raise {
  step,
  all,
}

/** The service of the free VIP. Its levels cost stars instead of money and strengthen the heroes. */
export class FreeVipDevelopService extends BaseService {
  static get instance(): FreeVipDevelopService {
    return services.get(this);
  }

  freeVipInfo?: PushFreeVipInfo;
  /** The bonuses for all heroes. */
  freeVipAttrs: Bonuses = [];
  private _maxFreeLevel = 0;
  /** The last power that the player has seen. */
  private knownPower = 0;

  /** Stores the server's data. Runs before the event about it. */
  getFreeVipInfo(info: PushFreeVipInfo): void {
    this.freeVipInfo = info;
    // The server's names are translated into those of the table bonuses, so both kinds fit into
    // one list. The list is built anew each time; repeated data does not add up.
    const gained = info.attrDatas.map(({ id, type, num }) => ({
      attrType: id,
      attrAbs: type,
      attrValue: num,
    }));
    const ofLevel = bonusesIn(this.rowOf(info.level)?.attrExtra).filter(({ attrValue }) => attrValue);
    this.freeVipAttrs = [...gained, ...ofLevel];
  }

  rowOf(level: number): TableRow<"freeVip"> | undefined {
    return JsonTableMgr.getByKey(ConfigType.freeVip, level);
  }

  get level(): number {
    // Without a user or a free VIP record the level is 0.
    return MyData.user?.json.poorVIP?.level ?? 0;
  }

  get maxFreeLevel(): number {
    // The last row is taken as the highest, so the table must be sorted by level. A result of 0 is
    // not kept: while the table is missing, each call looks again.
    this._maxFreeLevel ||= JsonTableMgr.getList(ConfigType.freeVip)?.at(-1)?.lv ?? 0;
    return this._maxFreeLevel;
  }

  checkIsMaxFreeLevel(): boolean {
    // Before the user's data exists the answer is no, although the level reads as 0.
    return Boolean(MyData.user) && this.level >= this.maxFreeLevel;
  }

  notePower(): void {
    this.knownPower = MyData.user.battlePower || 0;
  }

  upLevel(mode: Raise): void {
    // Remembered now, because the answer overwrites the stored level before the comparison.
    const before = this.level;
    // Sets the starting point for the gain in power that this raise may bring.
    this.notePower();
    net.sendFreeVipLv(mode, ({ level, exp }: PushFreeVipInfo) => {
      // Must come before the event, since the window reads the level and experience from here when
      // it redraws.
      Object.assign((MyData.user.json.poorVIP ??= {}), { level, exp });
      EventMgr.dispatch(GameEvent.FREE_VIP_UP_SUCCESS, { m_nVipExp: exp, m_nVipLevel: level });
      // Stars that only add experience, say from level 4 to level 4, open no announcement.
      if (level > before) openScreen(WindowType.FreeVipDevelopLevelUpView);
      if (mode === Raise.all) EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
    });
  }

  /** Shows how much the player's power has increased. */
  powerChanged(): void {
    const { knownPower } = this;
    const { battlePower } = MyData.user;
    // From 1000 to 1200 the gain is shown. A loss is not, but it is noted, so the next gain counts
    // from the lower value.
    if (battlePower > knownPower) PopupLabelService.instance.showPowerChange(knownPower, battlePower);
    this.notePower();
  }

  /** Turned on while the player can pay for the next step. */
  updateFreeVipRed(): void {
    // At the highest level there is no next step, so the cost stays undefined and the red dot goes
    // out.
    const cost = this.checkIsMaxFreeLevel() ? undefined : this.rowOf(this.level)?.cost;
    const canPay = ({ itemID, count }: ReturnType<typeof readEntry>) =>
      Boolean(MoneyService.instance.isEnough(itemID, count));
    RedMgr.updateValue("M_FREE_VIP", cost !== undefined && canPay(readEntry(cost)));
  }
}
register("FreeVipDevelopService", FreeVipDevelopService);
declare module "#declarations/classes.ts" {
  interface Classes {
    FreeVipDevelopService: typeof FreeVipDevelopService;
  }
}
