import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { NetConst } from "#net/older/NetConst.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { loadUnseen } from "#shell/util/unseen.ts";

/** A skin that the player owns. Its id is different for each copy. */
export interface OwnedSkin {
  id: number;
  data: {
    skinId: number;
    /** When the skin expires, in seconds. 0 means never. */
    effectiveTime: number;
    /** The id of the hero that wears it, or 0. */
    cardId: string | number;
  };
}

export enum SkinOperation {
  wear = 1,
  takeOff,
}

const done = { [SkinOperation.wear]: 1164, [SkinOperation.takeOff]: 1165 };

/** The skins that the player owns. */
export class HeroSkinService extends BaseService {
  static get instance(): HeroSkinService {
    return services.get(this);
  }

  heroSkinidMap: ReadonlyMap<number, readonly OwnedSkin[]> = new Map();
  /** The newest skin, until the player has looked at it. */
  heroSkinIsNew = { skinId: 0, isNew: false };
  /** The hero whose skins are shown. */
  curSelectedCard: Pick<NewCardData, "id"> | null = null;
  private _heroShin_idMap: Record<number, number[]> = {};

  override onInit(): void {
    ak.EventMgr.addEventListener(GameEvent.ENTER_GAME, this.onEnterGame, this);
    ak.EventMgr.addEventListener(GameEvent.HERO_SKIN_NEW, this.nameNewSkin, this);
  }

  private onEnterGame(): void {
    this.updateHeoSKin();
    const [skinId = 0] = loadUnseen("NewSkin", [...this.heroSkinidMap.keys()]);
    this.heroSkinIsNew = { skinId, isNew: skinId > 0 };
  }

  /** The window with gains has no cell for a skin. */
  private nameNewSkin(): void {
    const skin = ak.JsonTableMgr.getByKey(ConfigType.Skin, this.heroSkinIsNew.skinId);
    if (skin) TipsViewSystem.show(`获得皮肤“${skin.text}”`);
  }

  /** The skins of each group. */
  get heroShin_ids(): Record<number, number[]> {
    if (!Object.keys(this._heroShin_idMap).length) {
      for (const { id, shin_id } of ak.JsonTableMgr.getList(ConfigType.Skin) ?? [])
        (this._heroShin_idMap[shin_id] ??= []).push(id);
    }
    return this._heroShin_idMap;
  }

  sendHeroOPt(
    m_nOpt: SkinOperation,
    m_nCardID: string,
    m_nSkinID: number,
    owner?: object,
    callback?: () => void,
  ): void {
    this.rpc(NetConst.GW_CLIENT_SKIN_OPT, { m_nOpt, m_nCardID, m_nSkinID }, this, ({ params }) => {
      if (owner) callback?.call(owner);
      const text = done[params?.m_nOpt as SkinOperation];
      if (text) TipsViewSystem.show(lang(text));
      ak.EventMgr.dispatch(GameEvent.HERO_SKIN_OPT);
    });
  }

  updateHeoSKin(): void {
    const owned: Record<string, OwnedSkin["data"]> = MyData.user.json.skin?.skinInfo ?? {};
    const skins = new Map<number, OwnedSkin[]>();
    for (const [key, data] of Object.entries(owned)) {
      const copies = skins.get(data.skinId) ?? [];
      skins.set(data.skinId, [...copies, { id: Number(key), data }]);
    }
    this.heroSkinidMap = skins;
  }

  /** The skins of a group that have not expired. */
  getHeroSkinListByShinId(group: number): OwnedSkin[] {
    const isValid = ({ data: { effectiveTime } }: OwnedSkin) =>
      !effectiveTime || effectiveTime > MyData.serverTime;
    return group
      ? (this.heroShin_ids[group] ?? []).flatMap((id) => this.heroSkinidMap.get(id) ?? []).filter(isValid)
      : [];
  }

  /** The skin that a hero wears, or 0. */
  wornBy(hero: string): number {
    const now = MyData.serverTime;
    const copies = [...this.heroSkinidMap.values()].flat();
    const worn = copies.find(({ data }) => data.cardId === hero);
    return worn && (!worn.data.effectiveTime || worn.data.effectiveTime > now) ? worn.data.skinId : 0;
  }

  /** There is no red dot for skins that could be worn. */
  getHeroSkinIsCanWear(_card: unknown): boolean {
    return false;
  }

  /** The number of different skins, including expired ones. */
  getHeroSkinCountNoRepeat(): number {
    return this.heroSkinidMap.size;
  }

  getHeroSkinPerpCount(): number {
    const copies = [...this.heroSkinidMap.values()].flat();
    return copies.filter(({ data }) => !data.effectiveTime).length;
  }

  checkIsActive(skin: number): boolean {
    return this.heroSkinidMap.has(skin);
  }
}

register("HeroSkinService", HeroSkinService);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeroSkinService: typeof HeroSkinService;
  }
}
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    skin?: { skinInfo?: Record<string, OwnedSkin["data"]> };
  }
}
