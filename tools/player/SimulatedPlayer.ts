import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { Refusal } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { moveClock } from "#server/core/time.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { amountOf } from "#server/services/goods.ts";
import { HP_proto } from "#schema/schema.ts";
import { weaponsOf } from "#server/superWeapons/superWeapons.ts";
import { chaptersOf } from "#server/world/world.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";

/** How many seconds a player needs for things. */
const pace = { fight: 60, tap: 1.5 };
const places = 6;
const name = "player";

export const starOf = ({ StarDefId }: CardInfo): number => getStarConfigByStarId(StarDefId)!.star;
const camps = [1, 2, 3, 4, 5, 6];
export const campOf = ({ DefId }: CardInfo): number => getConfigByDefId(DefId)!.camp;
const fights = ({ DefId }: CardInfo) => getConfigByDefId(DefId)!.type > 0;
/** With this star, a hero of the team is so well trained that he stays until another one has two more stars. */
const trained = 8;
const worthOf = (hero: CardInfo) =>
  100_000 * starOf(hero) + 10 * hero.LvDefId + getConfigByDefId(hero.DefId)!.initStar;

/**
 * The player of `playAWeek.ts`. His actions are requests like those of a client, and they take time. What he knows is
 * read directly from the server's data.
 */
export class SimulatedPlayer {
  private owed = 0;
  private team: readonly string[] = [];
  private readonly lineups = new Set<FightTypeEnum>();

  private constructor(
    readonly client: TestClient,
    readonly account: Player,
  ) {}

  static async join(port: number): Promise<SimulatedPlayer> {
    const client = await TestClient.join(port, name);
    return new SimulatedPlayer(client, accountOf(name)!);
  }

  get stage(): number {
    return chaptersOf(this.account).ingFbId;
  }
  get level(): number {
    return this.account.info.level;
  }
  owns(item: number): number {
    return amountOf(this.account, item);
  }

  /** All heroes, the best first, followed by cards that are only material. */
  get heroes(): CardInfo[] {
    const stays = (hero: CardInfo) => starOf(hero) >= trained && this.team.includes(hero.Id);
    const worth = (hero: CardInfo) => worthOf(hero) + (stays(hero) ? 150_000 : 0);
    const heroes = [...heroesOf(this.account).byId.values()].sort((a, b) => worth(b) - worth(a));
    return [...heroes.filter(fights), ...heroes.filter((hero) => !fights(hero))];
  }
  /**
   * The best hero of each camp, because they strengthen each other. A hero that is much weaker than the best ones is
   * replaced.
   */
  get best(): CardInfo[] {
    const { heroes } = this;
    const strongest = heroes.slice(0, places);
    const least = Math.min(...strongest.map(starOf)) - 1;
    const ofCamps = camps.flatMap(
      (camp) => heroes.find((hero) => fights(hero) && campOf(hero) === camp) ?? [],
    );
    return ofCamps.length === places && ofCamps.every((hero) => starOf(hero) >= least) ? ofCamps : strongest;
  }
  /** The heroes who do not fight, the weakest first. */
  get spare(): CardInfo[] {
    const { best } = this;
    return this.heroes.filter((hero) => !best.includes(hero)).reverse();
  }

  /** Moves the server's clock forward, with everything that happens there meanwhile. */
  spend(seconds: number): void {
    this.owed += seconds;
    const whole = Math.floor(this.owed);
    this.owed -= whole;
    moveClock(whole);
  }

  /** Makes a request and returns whether the server has accepted it. */
  readonly quietly = async (request: Promise<unknown>): Promise<boolean> => {
    try {
      await request;
      return true;
    } catch (reason) {
      if (reason instanceof Refusal) return false;
      throw reason;
    }
  };
  /** The same for something that needs a tap. */
  readonly tried = (request: Promise<unknown>): Promise<boolean> => {
    this.spend(pace.tap);
    return this.quietly(request);
  };
  /** The same for a fight, which takes longer. The fight may have been lost. */
  readonly fought = (request: Promise<unknown>): Promise<boolean> => {
    this.spend(pace.fight);
    return this.quietly(request);
  };

  /** His best heroes, for fights whose request contains them. */
  readonly bestTeam = (): string[] => this.best.map(({ Id }) => Id);
  /** Saves them as the lineup for a type of fight, with the first super weapon. */
  readonly setTeam = async (type: FightTypeEnum): Promise<void> => {
    const [weapon = 0] = weaponsOf(this.account).keys();
    this.team = this.bestTeam();
    await this.store(type, [...this.team, weapon].join());
    this.lineups.add(type);
  };
  /** Empties the lineups, because heroes in a lineup cannot be used as material for a star. */
  async disband(): Promise<void> {
    for (const type of this.lineups) await this.store(type, "");
    this.lineups.clear();
  }
  private store(type: FightTypeEnum, value: string) {
    const key = `${ClientSettingType.FIGHT_LINEUP}_${type}`;
    return this.client.ask(HP_proto.code.SET_SETTING_C, { key, value });
  }
}
