/*
 * Tracks bonds between heroes: levels that a player lights once and that then give bonuses to the
 * hero. The per-player state holds the best star ever seen for each hero and the lit levels.
 * Entering and hero updates feed the best stars through collect, and tell pushes the resulting
 * picture to the client. A request to light a level is checked against both maps, stored and
 * rewarded, and the bonus source at the end reads the lit levels for each hero.
 */
import { HeroYoke } from "#assets/tables/HeroYoke.ts";
import { bondStars } from "#assets/tables/HeroYokeConfig.ts";
import { HP_proto } from "#schema/schema.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { getConfigByDefId, getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { heroesOf, onHeroes, sendHeroes } from "./heroes.ts";
import { addBonuses } from "#server/services/power.ts";

const rows = new Map(HeroYoke.rows.map((row) => [row.id, row]));
/**
 * Levels count from 0 and table columns from 1, so level 0 reads attr1 and idYoke1. The cast only
 * satisfies the type of the column names.
 */
const columnOf = (level: number) => (level + 1) as 1;

/** The highest star at which a player has ever owned each hero, and the active levels of each bond. */
const bondsOf = perPlayer(() => ({ best: new Map<number, number>(), lit: new Map<number, Set<number>>() }));

const litOf = (player: Player, hero: number) => bondsOf(player).lit.get(hero) ?? new Set<number>();

/**
 * Stars in best only rise, so a hero that was consumed or dismissed still counts for bonds.
 * Returns whether anything rose, which spares the client needless pushes.
 */
function collect(player: Player): boolean {
  const { best } = bondsOf(player);
  let isNew = false;
  for (const { DefId, StarDefId } of heroesOf(player).byId.values()) {
    const star = getStarConfigByStarId(StarDefId)?.star ?? 0;
    if (star <= (best.get(DefId) ?? 0)) continue;
    best.set(DefId, star);
    isNew = true;
  }
  return isNew;
}

/**
 * Only contains levels for which the hero has enough stars. The client shows the others among them as ready to
 * activate.
 */
function tell(player: Player): void {
  const { best } = bondsOf(player);
  const had = [...best].flatMap(([cardId, highest]) =>
    bondStars.filter((star) => star <= highest).map((star) => ({ id: cardId, cardId, star })),
  );
  const known = [...best].filter(([hero]) => rows.has(hero));
  // The list of owned hero and star pairs is the same for the whole message, so only the first
  // entry carries it.
  const yoke = known.map(([id, highest], index) => ({
    id,
    cards: index ? [] : had,
    isActive: bondStars
      .filter((star) => star <= highest)
      .map((cardStar) => ({ cardStar, isActive: Number(litOf(player, id).has(cardStar)) })),
  }));
  player.push(HP_proto.code.HERO_YOKE_INFO, { yoke });
}

onEnter((player) => {
  collect(player);
  tell(player);
}, Moment.last);

onHeroes((player) => {
  if (collect(player)) tell(player);
});

addBonuses("bonds", (player, { DefId, StarDefId }) => {
  const row = rows.get(DefId);
  const own = getStarConfigByStarId(StarDefId)?.star ?? 0;
  // A lit level helps only a copy that has the stars for it itself, even though a stronger copy
  // may have unlocked it.
  const levels = [...litOf(player, DefId)]
    .filter((star) => star <= own)
    .map((star) => bondStars.indexOf(star));
  return row ? levels.flatMap((level) => bonusesIn(row[`attr${columnOf(level)}`])) : [];
});

answer(HP_proto.code.LIGHT_HERO_YOKE, (player, { id, cardStar }) => {
  const { best, lit } = bondsOf(player);
  const level = bondStars.indexOf(cardStar);
  const row = rows.get(getConfigByDefId(id)?.base_hero ?? 0);
  const has = (hero: number) => (best.get(hero) ?? 0) >= cardStar;
  const own = litOf(player, id);
  // Levels are lit in order: level 2 needs two lit ones before it. Unknown stars give -1 and are
  // refused.
  if (!row || level < 0 || own.has(cardStar) || own.size < level || !has(id)) refuse(ReturnCode.failed);
  if (!row[`idYoke${columnOf(level)}`].split(",").every((friend) => has(Number(friend))))
    refuse(ReturnCode.failed);
  // For a hero without lit levels, litOf returned a new set that is not in the map yet, so it has
  // to be stored here.
  lit.set(id, own.add(cardStar));
  tell(player);
  sendHeroes(
    player,
    [...heroesOf(player).byId.values()].filter(({ DefId }) => DefId === id),
  );
  show(player, give(player, [readDropText(row.reward)[level]!]));
});
