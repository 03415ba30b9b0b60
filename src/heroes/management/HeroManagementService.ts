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

/** The place of the weapon in a stored lineup. */
const weaponPlace = 6;

/** The heroes that can be composed, and the lineups that keep a hero from being given away. */
export class HeroManagementService extends BaseService {
  static get instance(): HeroManagementService {
    return services.get(this);
  }

  /** Whether the page of dismissals is the one on show, for the cells that it shares with the page of rebirths. */
  isFire = false;

  /** What each hero of four or five stars needs for its next star. */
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

  /** For those who reach the service by its name. */
  upCompseRed(): void {
    HeroManagementService.upCompseRed();
  }

  /** Makes the above when it is first asked for; the tables never change. */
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

  /** Whether the player's heroes suffice, beside the one that would be raised. */
  private static heroEnough(hero: number): boolean {
    const groups = this.composeInfo?.get(hero) ?? [];
    for (const group of groups) group.selected = [];
    return fillGroups(groups, NewCardService.instance.getCardByDefId(hero)?.id ?? "");
  }

  /** The server's push brings the hero back to its beginning. */
  requeseRebirth(OprCardId: string, _kind?: number): void {
    this.rpcOnce(code.CARD_REBIRTH_C, { OprCardId });
  }

  /** The kinds of fight in whose saved lineup a hero stands. */
  getHeroBattleCampInfo(id: string): number[] {
    const stands = (kind: number) => {
      const lineup: string | undefined = MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${kind}`);
      return lineup?.split(",").some((entry, place) => entry === id && place !== weaponPlace);
    };
    const kinds = (ak.JsonTableMgr.getList(ConfigType.fightType) ?? []).map((row) => Number(row.id));
    return [...new Set(kinds)].filter(stands);
  }

  /** Says what keeps a hero from being given up. False for one who can be. */
  refuseToGive(hero: NewCardData): boolean {
    const lineups = this.getHeroBattleCampInfo(hero.id);
    const reason = reasonToStay(hero);
    if (lineups.length) this.openFightTipView(lineups, hero);
    else if (reason === undefined) return false;
    else TipsViewSystem.show(reason);
    return true;
  }

  /** Says in which lineups a hero stands, with the way to each. */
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
