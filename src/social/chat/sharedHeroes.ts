import { NewCardData } from "#declarations/NewCardData.ts";
import { ChatShareType } from "#declarations/social.ts";
import type { ChatShareData } from "#schema/Chat_proto.ts";
import { getCardMaxLevel, getConfigByDefId } from "#services/heroes/heroTables.ts";

/** Heroes that players share in the chat. */

/** The arguments for the window with another player's hero. */
const windowOf = (hero: NewCardData) => ({
  id: hero.defId,
  defId: hero.defId,
  index: hero.id,
  race: hero.camp,
  isBag: false,
  showType: 2,
  isHeroYoke: false,
  cards: [hero],
  isBlood: false,
});
export type SharedHero = ReturnType<typeof windowOf>;

export const shareOfHero = (hero: NewCardData): ChatShareData => ({
  m_nType: ChatShareType.hero,
  m_nId: String(hero.id),
  extraJson: JSON.stringify({ heroID: hero.defId }),
  extraJson2: JSON.stringify(windowOf(hero)),
});

// The data was written by another player's client, so only values of the expected types are used.

type Fields = Record<string, unknown>;
type Check = (value: any) => boolean;

const isRecord = (value: unknown): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Parses a JSON text. Returns undefined if it is not an object. */
export function recordIn(json: string | null | undefined): Fields | undefined {
  if (!json) return undefined;
  try {
    const value: unknown = JSON.parse(json);
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

const longestList = 50;
const number: Check = (value) => Number.isFinite(value) && Math.abs(value) <= Number.MAX_SAFE_INTEGER;
const id: Check = (value) => /^\d{1,20}$/.test(String(value));
const maybe =
  (check: Check): Check =>
  (value) =>
    value === null || value === undefined || check(value);
const listOf =
  (check: Check): Check =>
  (value) =>
    Array.isArray(value) && value.length <= longestList && value.every(check);
const withFields =
  (checks: Record<string, Check>): Check =>
  (value) =>
    isRecord(value) && Object.entries(checks).every(([name, check]) => check(value[name]));

const attribute = withFields({ id: maybe(number), type: maybe(number), value: maybe(number) });
const medal = withFields({
  id,
  defId: number,
  part: number,
  AttributeData: listOf(attribute),
  skillIds: listOf(number),
});
const training = withFields({
  holdId: maybe(number),
  holdType: maybe(number),
  holdLv: maybe(number),
  attr: maybe(attribute),
});

/** The fields of a hero that are not numbers. */
const others: Record<string, Check> = {
  id,
  rune1: medal,
  rune2: medal,
  bloodEquips: listOf(withFields({ part: number, id })),
  holdDatas: (value) => isRecord(value) && listOf(training)(Object.values(value)),
};

const numbers = new Set(
  (
    "defId level levelMax starId star starMax stepId step stepMax camp type power weapons head shoes clothes " +
    "looking gemLevel gemType resonancelevel targetHeroID"
  ).split(" "),
);

/** The fields without which the hero can't be shown. */
const needed = ["defId", "level", "star", "camp", "type", "power"];

/** Whether the hero's star and level are possible in the game. */
function isPossible({ defId, star, level, resonancelevel }: Partial<NewCardData>): boolean {
  const card = getConfigByDefId(defId!);
  const highest = card ? getCardMaxLevel(defId!, star!) : 0;
  return star! <= (card?.maxStar ?? 0) && level! <= highest && !(Number(resonancelevel) > highest);
}

/** Returns the arguments for the window of a shared hero. Undefined if the data is not valid. */
export function sharedHeroIn(record: unknown): SharedHero | undefined {
  const value: unknown = isRecord(record) && Array.isArray(record.cards) ? record.cards[0] : undefined;
  if (!isRecord(value) || !needed.every((name) => number(value[name]))) return undefined;
  if (!isPossible(value as Partial<NewCardData>)) return undefined;
  const known = Object.entries(value).filter(([name, part]) => {
    const isNumber = numbers.has(name) || /^attr\d{1,4}$/.test(name);
    return isNumber ? number(part) : Object.hasOwn(others, name) && others[name]!(part);
  });
  return windowOf(Object.assign(new NewCardData(), Object.fromEntries(known)));
}
