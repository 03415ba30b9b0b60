import { item } from "#assets/tables/item.ts";
import {
  any,
  ComposeGroupType,
  type ComposeRequirement,
  groupsOf,
  heroStarParseCompose,
  meets,
} from "#heroes/rules/materialTexts.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { drawsOf } from "#server/recruitment/recruitment.ts";
import { contentsOf } from "#server/services/goods.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { makeRoom } from "./recruitment.ts";
import { campOf, type SimulatedPlayer, starOf } from "./SimulatedPlayer.ts";

const { code } = HP_proto;

/** The material for a hero's next star: the heroes that can be used, and what is missing. */
function materialFor(hero: CardInfo, heroes: readonly CardInfo[]) {
  const next = getStarConfigByStarId(getStarConfigByStarId(hero.StarDefId)!.nextId);
  if (!next) return undefined;
  const free = heroes.filter((other) => other !== hero && !other.isVoyage);
  const given: Record<ComposeGroupType, CardInfo[]> = { 1: [], 2: [], 3: [] };
  const missing: ComposeRequirement[] = [];
  for (const { type, needCount, composeData } of groupsOf(next)) {
    const asked = heroStarParseCompose(composeData);
    for (let count = 0; count < needCount; count++) {
      const at = free.findIndex((other) => meets({ defId: other.DefId, star: starOf(other) }, asked));
      if (at < 0) missing.push(asked);
      else given[type].push(...free.splice(at, 1));
    }
  }
  return { hero, star: next.star, given, missing };
}
type Plan = NonNullable<ReturnType<typeof materialFor>>;

/** At this star, common heroes are complete and great heroes begin. */
const great = 5;

/** For the sixth star he uses fighters as material, too, since it is worth more than all of them. */
function plansOf(player: SimulatedPlayer): Plan[] {
  const { heroes, spare, best } = player;
  const common = heroes.filter((hero) => !best.includes(hero) && starOf(hero) < great);
  const others = heroes.toReversed().filter((hero) => starOf(hero) <= great);
  return [...heroes.filter((hero) => !common.includes(hero)), ...common]
    .map((hero) => materialFor(hero, starOf(hero) === great ? others : spare))
    .filter((plan) => plan !== undefined);
}

const idsOf = (heroes: readonly CardInfo[]) => heroes.map(({ Id }) => Id);

/** Uses heroes as material for stars as long as there are enough. */
export async function raiseStars(player: SimulatedPlayer): Promise<void> {
  await player.disband();
  const raise = async ({ hero, given, missing }: Plan) =>
    !missing.length &&
    player.tried(
      player.client.ask(code.CARD_STAR_UP_C, {
        OprCardId: hero.Id,
        CardCostIds: idsOf(given[ComposeGroupType.cardCost]),
        OtherCardCostSameIds: idsOf(given[ComposeGroupType.otherCostSame]),
        OtherCardCostUnSameIds: idsOf(given[ComposeGroupType.otherCostUnSame]),
      }),
    );
  const raiseAny = async () => {
    for (const plan of plansOf(player)) if (await raise(plan)) return true;
    return false;
  };
  do while (await raiseAny());
  while (await seekMaterial(player));
}

/** Boxes from which he can choose a hero with five stars. */
const choices = [20_208, 22_212];

/** Gets the missing material for the hero who is nearest to a sixth star. Returns whether some was found. */
async function seekMaterial(player: SimulatedPlayer): Promise<boolean> {
  const [plan] = plansOf(player)
    .filter(({ star }) => star === great + 1)
    .sort((a, b) => a.missing.length - b.missing.length);
  const asked = plan?.missing[0];
  if (!asked) return false;
  const box = choices.find((id) => player.owns(id));
  return box ? choose(player, box, asked) : exchange(player, plan);
}

async function choose(player: SimulatedPlayer, ItemId: number, asked: ComposeRequirement): Promise<boolean> {
  const { containItem } = item.rows.find(({ id }) => id === ItemId)!;
  const ChooseIndex = contentsOf(Number(containItem)).findIndex(({ itemID }) =>
    meets({ defId: itemID, star: great }, asked),
  );
  await makeRoom(player, 1);
  return player.tried(player.client.ask(code.ITEM_USE_C, { ItemId, ItemCount: 1, ChooseIndex }));
}

/** Exchanges a hero that the star does not need for another one of the same camp. This costs letters. */
async function exchange(player: SimulatedPlayer, { hero, given, missing }: Plan): Promise<boolean> {
  const names = missing.map(({ defId }) => defId).filter((defId) => defId !== any);
  const used = Object.values(given).flat();
  const spare = player.spare.find(
    (other) =>
      starOf(other) === great && campOf(other) === campOf(hero) && other !== hero && !used.includes(other),
  );
  if (!names.length || !spare) return false;
  const ask = (drawType: DrawType, cardId: string) =>
    player.tried(player.client.ask(code.DRAW_C, { drawType, isFree: 0, isTen: 0, cardId }));
  while (await ask(DrawType.CONVERT, spare.Id)) {
    const isWanted = names.includes(drawsOf(player.account).convertId);
    await ask(DrawType.CONVERT_CONFIRM, isWanted ? spare.Id : "0");
    if (isWanted) return true;
  }
  return false;
}
