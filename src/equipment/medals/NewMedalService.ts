import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { code } from "#schema/HP_proto.ts";
import type { HPRuneInfoSync, RuneInfo } from "#schema/Rune_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed, services } from "#shell/start/services.ts";

/** Where a medal is: in the bag, or in one of a hero's two places. */
export enum MedalPart {
  free,
  first,
  second,
}

/** Medals of this kind can't be refined further. */
export const lastKind = 6;
/** The highest number of medals that can be refined together. */
export const mostTogether = 5;

const [wear, takeOff] = [1, 2];
/** The attributes for which there are pictures of medals. */
const pictured = [201, 202, 203, 204];

type Medal = Readonly<RuneInfo>;

/** The service of the player's medals, including worn ones. */
export class NewMedalService extends BaseService {
  static get instance(): NewMedalService {
    return services.get(this);
  }

  readonly medals = new Map<string, RuneInfo>();
  /** How many medals of each definition are in the bag. */
  medalUndressMap = new Map<number, number>();

  /** Stores medals from the server, or removes them. */
  updateMedalData({ RuneInfo, isDel }: HPRuneInfoSync): void {
    for (const medal of RuneInfo) {
      if (isDel) this.medals.delete(medal.id);
      else this.medals.set(medal.id, medal);
    }
    this.medalUndressMap = new Map();
    for (const { defId } of this.getMedalsByPart(MedalPart.free))
      this.medalUndressMap.set(defId, (this.medalUndressMap.get(defId) ?? 0) + 1);
    serviceNamed("SmithyService").updateRefineRed();
  }

  // Tables

  getRuneConfigByDefId(defId: number) {
    return JsonTableMgr.getByKey(ConfigType.rune, defId);
  }

  getRuneSkillConfigById(id: number) {
    return JsonTableMgr.getByKey(ConfigType.runeSkill, id);
  }

  /** The price and the chance of refining this number of medals of a kind. */
  getCompoundDataByTypeAndNum(kind: number, count: number) {
    const isAsked = ({ runeId, num }: { runeId: number; num: number }) =>
      Number(runeId) === kind && Number(num) === count;
    return JsonTableMgr.getList(ConfigType.runeCompound)?.find(isAsked);
  }

  // Medals

  getMedals(): RuneInfo[] {
    return [...this.medals.values()];
  }

  getMedalsDataById(id: string): RuneInfo | undefined {
    return this.medals.get(id);
  }

  getMedalsByPart(part: MedalPart, excludes: readonly string[] = []): RuneInfo[] {
    return this.getMedals().filter((medal) => medal.part === part && !excludes.includes(medal.id));
  }

  /** The medals that can be refined. `defId` 0 means any definition. */
  getMedalsByPartAndDefId(part: MedalPart, defId = 0): RuneInfo[] {
    return this.getMedalsByPart(part).filter(
      (medal) => this.kindOf(medal) !== lastKind && (!defId || medal.defId === defId),
    );
  }

  getMedalUndressCountByLevel(defId: number): number | undefined {
    return this.medalUndressMap.get(defId);
  }

  /** Rises with each refinement, until the player takes a gift for it. */
  getRefineExp(): number {
    return MyData.PlayerInfo?.SmeltValue ?? 0;
  }

  /** Better medals come first. */
  onMedalSort = (a: Medal, b: Medal): number => b.defId - a.defId;

  /** The number of a medal's picture. It depends on the quality and the first attribute. */
  getMedalResourceId({ defId, AttributeData: [first] }: Pick<Medal, "defId" | "AttributeData">): number {
    return 4 * (defId - 1) + pictured.indexOf(first?.id ?? 0) + 1;
  }

  kindOf({ defId }: Pick<Medal, "defId">): number | undefined {
    return this.getRuneConfigByDefId(defId)?.type;
  }

  /**
   * Completes a selection of medals for refining. If none are selected, chooses the first kind of which there are
   * enough.
   */
  getAutoComposeMedalIds(selected: readonly string[]): string[] | undefined {
    const free = this.getMedalsByPart(MedalPart.free, selected);
    const [first] = selected;
    if (first !== undefined) {
      const chosen = this.medals.get(first);
      const kind = chosen && this.kindOf(chosen);
      const more = free.filter((medal) => this.kindOf(medal) === kind).map(({ id }) => id);
      return [...selected, ...more].slice(0, Math.max(mostTogether, selected.length));
    }
    const kinds = [...new Set(free.map((medal) => this.kindOf(medal) ?? lastKind))].filter(
      (kind) => kind !== lastKind,
    );
    const groups = kinds
      .sort((a, b) => a - b)
      .map((kind) => free.filter((medal) => this.kindOf(medal) === kind));
    const largest = Math.min(mostTogether, Math.max(0, ...groups.map(({ length }) => length)));
    const group = groups.find(({ length }) => length >= largest);
    return group?.slice(0, mostTogether).map(({ id }) => id);
  }

  // Requests. The changes arrive as pushes

  /** Puts a medal on a hero. A medal that is already in the place returns to the bag. */
  equipt(cardId: string, runeId: string, part: MedalPart): void {
    this.oneAtATime(code.RUNE_EQUIP_C, { cardId, runeId, part, opType: wear });
  }

  unload(cardId: string, runeId: string, part: MedalPart): void {
    this.oneAtATime(code.RUNE_EQUIP_C, { cardId, runeId, part, opType: takeOff });
  }

  /** Rolls new attributes and skills. The old ones stay until the new ones are saved. */
  remake(runeId: string): void {
    ignoreSecondTap();
    this.oneAtATime(code.RUNE_RECAST_C, { runeId, isLuck: 0, chooseSkillId: 0 });
  }

  /** Saves the new attributes and skills. */
  saveremake(runeId: string, oprType: number): void {
    this.oneAtATime(code.RUNE_RECAST_REPLACE_C, { runeId, oprType });
  }

  refine(runeIds: readonly string[]): void {
    this.oneAtATime(code.RUNE_COMPOUND_C, { runeIds });
  }

  refineGift(): void {
    this.oneAtATime(code.RUNE_EXCHANGE_C, {});
  }
}

register("NewMedalService", NewMedalService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NewMedalService: typeof NewMedalService;
  }
}
