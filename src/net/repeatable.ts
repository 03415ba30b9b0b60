import { HP_proto } from "#schema/schema.ts";
import type { MessageId } from "./messages.ts";
import { NetConst } from "./older/NetConst.ts";

const { code, sys } = HP_proto;

/**
 * By their names: what asks for something known, and settings. Two screens may ask at once, and each of them waits for its
 * answer.
 */
const questions =
  /INFO|LIST|NIFO|(DATA|RECORD|REPORT|RANK|LOG)(_C)?$|(^|_)(SET|SEE|QUERY|SEARCH_PLAYER)_|GET_(BAG|CHAT_MSG|SHARE|LIMIT|FRIEND_BOSS)/i;

/** Questions that are not called so. */
const others: readonly MessageId[] = [
  code.PUSH_WORSHIP,
  code.RESONANCE_CELL,
  code.WORLD_BOSS_SUPPLY_C,
  code.WORLD_BOSS_FIRST_KILL_C,
  code.GUILD_ATTR_UP_TIME,
  code.TREASURE_HUNT_SAVE_PATH,
  NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE,
  NetConst.GW_CLIENT_RED_BAG_CLEAN,
  NetConst.GW_CLIENT_RED_BAG_SYSTEM_NOTICE,
  NetConst.GW_CLIENT_BULLION_CLEAN,
  NetConst.GW_CLIENT_BULLION_SYSTEM_NOTICE,
  sys.HEART_BEAT,
];

/** What is meant as often as it is said. */
const sayings: readonly MessageId[] = [
  code.LOGIN_C,
  code.SEND_CHAT_C,
  code.SEND_BARRAGE,
  NetConst.GW_CLIENT_GMCODE,
  // Each tap trains a hero by a step.
  code.CHIP_INTENSIFY,
];

/** Called like questions, but they change something. */
const deeds: readonly MessageId[] = [code.ChampionFight_INFO_GUESS_C, code.REPLACE_DEFENDER_LIST_C];

const named = [...Object.entries(code), ...Object.entries(NetConst)] as [name: string, id: MessageId][];
const asking = new Set([
  ...others,
  ...named.filter(([name, id]) => questions.test(name) && !deeds.includes(id)).map(([, id]) => id),
]);

/** Whether a request only asks, or sets what may as well be set twice. */
export function isQuestion(id: MessageId, values: object): boolean {
  // A shop is asked for its goods by the message that buys and refreshes them.
  if (id === code.SHOP_C) return ![2, 4].includes((values as { Type: number }).Type);
  return asking.has(id);
}

/**
 * Whether a request goes out again while the same one is under way. Everything else costs, gives or changes something: a
 * second tap means what the first one did.
 */
export const isRepeatable = (id: MessageId, values: object): boolean =>
  isQuestion(id, values) || sayings.includes(id);
