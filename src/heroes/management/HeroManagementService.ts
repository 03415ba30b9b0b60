import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import {
  type ComposeGroup,
  groupsOf,
  heroStarGetComposeData,
  heroStarParseCompose,
} from "../rules/materialTexts.ts";
import { reasonToStay } from "../rules/spareHeroes.ts";
import { fillGroups, heroStarUpGetHeroItems } from "../rules/starMaterials.ts";

/** The index of the weapon in a stored lineup. */
const weaponPlace = 6;

/** Knows which heroes can be composed, and which lineups keep a hero from being consumed. */
export class HeroManagementService extends BaseService {
  static get instance(): HeroManagementService {
    return services.get(this);
  }

  /** Whether the page of dismissals is shown. The page of rebirths uses the same cells. */
  isFire = false;

  /** The heroes that each hero of four or five stars needs for its next star. */
  private static composeInfo: ReadonlyMap<number, ComposeGroup[]> | undefined;

  static heroStarGetComposeData = heroStarGetComposeData;
  static heroStarParseCompose = heroStarParseCompose;
  static heroStarUpGetHeroItems = heroStarUpGetHeroItems;

  static upCompseRed(): void {
    this.composeInfo ??= this.initComposeInfo();
    RedMgr.updateValue(
      "V_UP_GRADE",
      [...this.composeInfo.keys()].some((hero) => this.heroEnough(hero)),
    );
  }

  /** For callers that get the service by its name. */
  upCompseRed(): void {
    HeroManagementService.upCompseRed();
  }

  /** Computed only once, because the tables never change. */
  private static initComposeInfo(): ReadonlyMap<number, ComposeGroup[]> {
    const service = NewCardService.instance;
    const entries = (ak.JsonTableMgr.getList(ConfigType.card) ?? [])
      .filter(({ type, initStar }) => type && (initStar === 4 || initStar === 5))
      .map(({ id, starBaseDefId }) => {
        const next = service.getStarConfigByStarId(service.getStarConfigByStarId(starBaseDefId)?.nextId ?? 0);
        return [id, next && groupsOf(next)] as const;
      })
      .filter((entry): entry is [number, ComposeGroup[]] => !!entry[1]);
    return new Map(entries.toSorted(([one], [other]) => one - other));
  }

  /** Whether the player has enough heroes to raise this one, without counting it. */
  private static heroEnough(hero: number): boolean {
    const groups = this.composeInfo?.get(hero) ?? [];
    for (const group of groups) group.selected = [];
    return fillGroups(groups, NewCardService.instance.getCardByDefId(hero)?.id ?? "");
  }

  /** Asks the server to reset a hero. The new values arrive with a push. */
  requeseRebirth(OprCardId: string, _kind?: number): void {
    this.oneAtATime(code.CARD_REBIRTH_C, { OprCardId });
  }

  /** The kinds of fight whose saved lineup contains the hero. */
  getHeroBattleCampInfo(id: string): number[] {
    const stands = (kind: number) => {
      const lineup: string | undefined = MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${kind}`);
      return lineup?.split(",").some((entry, place) => entry === id && place !== weaponPlace);
    };
    const kinds = (ak.JsonTableMgr.getList(ConfigType.fightType) ?? []).map((row) => Number(row.id));
    return [...new Set(kinds)].filter(stands);
  }

  /** Tells the player why a hero can't be consumed. Returns false if it can. */
  refuseToGive(hero: NewCardData): boolean {
    const lineups = this.getHeroBattleCampInfo(hero.id);
    const reason = reasonToStay(hero);
    if (lineups.length) this.openFightTipView(lineups, hero);
    else if (reason === undefined) return false;
    else TipsViewSystem.show(reason);
    return true;
  }

  /** Shows the lineups that contain a hero, with buttons that lead there. */
  openFightTipView(kinds: readonly number[], hero: NewCardData): void {
    const row = NewCardService.instance.getConfigByDefId(hero.defId);
    if (!row) return;
    const list = kinds.map((kind) => ak.JsonTableMgr.getByKey(ConfigType.fightType, kind)).filter(Boolean);
    const name = lang(988, hero.star, R.getHeroNameColorToUbb(row.camp), row.name);
    ak.FairyGUI.open([
      WindowType.HeroLineDownView,
      { card: hero, content: `英雄${name}已在下面阵容中上阵`, list },
    ]);
  }
}

register("HeroManagementService", HeroManagementService);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeroManagementService: typeof HeroManagementService;
  }
}
