import { braidReward } from "#assets/tables/braidReward.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { Const_proto, HP_proto, Reward_proto } from "#schema/schema.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { tell } from "#server/services/money.ts";
import { isOpen } from "#server/services/modules.ts";
import { endOfCycle, recordOf, type Run, runOf, sideOfHero } from "./spaceCopyRuns.ts";

/** The messages about the space copy: the state of the run, and the fields in the player's record. */

export const needOpen = (player: Player) => isOpen(player, ModuleId.COPY_SPACE) || refuse(ReturnCode.notYet);

export const reward = (ShowItems: Reward_proto.RewardItem[]) => ({ ...Reward_proto.RewardInfo(), ShowItems });

const counts = (supplies: ReadonlyMap<number, number>) =>
  [...supplies].map(([supplyId, count]) => ({ supplyId, count }));

export const questionItems = ({ quizzes }: Run) =>
  [...quizzes].map(([monsterId, questionId]) => ({ monsterId, questionId }));
export const treasureItems = ({ boxes }: Run) =>
  [...boxes].map(([monsterId, treasureId]) => ({ monsterId, treasureId }));

/** The part of the state that changes with fights and poison. */
export const stateOf = ({ heroes, monsters, kills, claimed }: Run) => ({
  soldiers: heroes,
  // The client only looks at the first unit to see whether a monster is beaten, so living ones come first.
  monsters: monsters.toSorted((a, b) => Number(b.hp > 0) - Number(a.hp > 0)),
  killMonsterAmount: kills,
  achieveRewardInfos: braidReward.rows
    .filter(({ monsterNum }) => monsterNum <= kills)
    .map(({ id }) => ({ rewardId: id, status: claimed.has(id) ? 1 : 0 })),
});

/** What the client does after it has received the state of a run. */
export enum Fetch {
  refresh = 1,
  open = 2,
}

export function dataOf(player: Player, fetchType: Fetch) {
  const run = runOf(player);
  for (const hero of run.heroes) if (hero.hp) sideOfHero(player, hero);
  return {
    ...stateOf(run),
    copyId: run.copyId,
    monsterId: run.monsterId,
    remainResetTime: endOfCycle(now()) - now(),
    fetchType,
    supplyUseData: counts(run.used),
    supplyStoreData: counts(recordOf(player).supplies),
    questionItems: questionItems(run),
    treasureItems: treasureItems(run),
  };
}

export const tellRun = (player: Player) =>
  player.push(HP_proto.code.BRAID_DATA_C, dataOf(player, Fetch.refresh));

/** Players who start on a high floor get attributes, in percent. */
export const percentOfDepth = ({ floor }: Run) => Math.floor(floor / 10);

function mirageOf(player: Player) {
  const run = runOf(player);
  const { PURE_R, CRIT_R } = AttributeIdType;
  const gain = 100 * percentOfDepth(run);
  const potions = [1, 2, 3].map((supply) => {
    return [supply, { totalCount: run.bought.get(supply) ?? 0, useTimes: run.used.get(supply) ?? 0 }];
  });
  return {
    rolesInfo: run.heroes.map(({ id }) => id),
    maxFloor: recordOf(player).maxFloor,
    floor: run.floor,
    killMonsters: run.kills,
    getAwards: [...run.claimed],
    shopItems: Object.fromEntries(run.offers),
    innerItemsArr: Object.fromEntries(potions),
    attrInfo: { [PURE_R]: gain, [CRIT_R]: gain },
    endTime: endOfCycle(now()),
  };
}

export function tellMirage(player: Player): void {
  player.json.mirageInfo = mirageOf(player);
  const { UPDATE_MIRAGE_DATA } = Const_proto.UpdatePlayerAttrType;
  tell(player, UPDATE_MIRAGE_DATA, JSON.stringify(player.json.mirageInfo));
}

onEnter((player) => void (player.json.mirageInfo = mirageOf(player)), Moment.server);
onEnter((player) => isOpen(player, ModuleId.COPY_SPACE) && tellRun(player));
onNewDay((player) => {
  tellMirage(player);
  tellRun(player);
});
