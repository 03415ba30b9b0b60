/*
 * Fills a card store with 200 made-up heroes and times a refresh of all their records. The other
 * side calls the store's power formula directly with the same ids, steps, stars and level, so the
 * ratio shows what the record keeping adds. Setup happens before either measurement.
 */
import { card } from "#assets/tables/card.ts";
import { cardLv } from "#assets/tables/cardLv.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { Card_proto } from "#schema/schema.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { useTables } from "#services/heroes/useTables.ts";

const count = 200;
const level = 80;
const rounds = 50;

/** The average milliseconds of one run, after some runs to warm up. */
function measure(run: () => void): number {
  // These runs are not timed, so compilation at the start hardly affects the average.
  for (let round = 0; round < rounds; round++) run();
  const start = performance.now();
  for (let round = 0; round < rounds; round++) run();
  return (performance.now() - start) / rounds;
}

/** Compares updating the records of a full bag with the plain formulas for the same heroes. */
export async function ratios() {
  useTables(card, cardLv, cardStar, cardSteps, powerCount, skillPassive);
  const store = new NewCardService();
  const kinds = card.rows.filter(({ type }) => type);
  // Goes through the kinds again when they run out: with 150 kinds, hero 150 is of kind 0 again.
  // The index in the Id keeps such heroes apart in the store.
  const heroes = Array.from({ length: count }, (_, index) => kinds[index % kinds.length]!);
  for (const [index, { id, starBaseDefId, stepsDefId }] of heroes.entries()) {
    const hero = {
      Id: `1_${index}`,
      DefId: id,
      LvDefId: level,
      StarDefId: starBaseDefId,
      StepsDefId: stepsDefId,
    };
    // The message's defaults come first, so that the hero's own values replace them.
    store.cardServerDatas.set(hero.Id, { ...Card_proto.CardInfo(), ...hero });
    store.updateCardById(hero.Id);
  }
  const ours = measure(() => store.updateCardData());
  const theirs = measure(() => {
    for (const { id, starBaseDefId, stepsDefId } of heroes) {
      store.getCardPowerCountToView(id, stepsDefId, starBaseDefId, level);
    }
  });
  return [{ name: "the records of 200 heroes", ours, theirs, unit: "ms", aim: 3 }];
}
