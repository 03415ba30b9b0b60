import { hasPage } from "#engine/node.ts";
import { MyData } from "#shell/start/MyData.ts";
import { log } from "./log.ts";

/** Replaces the device's storage where there is none. It lasts only for this run. */
const memory = new Map<string, string>();

function read(key: string): string | null {
  if (memory.has(key)) return memory.get(key)!;
  try {
    return hasPage ? localStorage.getItem(key) : null;
  } catch (reason) {
    log("The device's storage cannot be read:", reason);
    return null;
  }
}

function write(key: string, value: string): void {
  try {
    if (!hasPage) throw new Error("there is no page");
    localStorage.setItem(key, value);
    memory.delete(key);
  } catch (reason) {
    if (hasPage) log("The device's storage cannot be written:", reason);
    memory.set(key, value);
  }
}

/** Reads and writes texts under exactly the given key, which other programs on the page may know as well. */
export const deviceStorage = { read, write };

const keyOf = (name: string) => `GameLocalStorage://${name}`;

/** The few texts that are stored on the device, for each player or for all players. */
export class GameLocalStorage {
  // For all players

  /** The server to enter at the next start; "0" when that has been done. */
  static readonly changeRole = keyOf("changeRole");
  /** The last game notice that was shown. */
  static readonly gameNotice = keyOf("gameNotice");

  // For each player

  static readonly guideID = keyOf("guideID");
  /** JSON: the finished groups of the older tutorial. Each id is both key and value. */
  static readonly completeGuideGroupID = keyOf("completeGuideGroupID");
  /** JSON: the functions whose opening the older tutorial has shown, in the same form. */
  static readonly systemOpenIdGroup = keyOf("systemOpenIdGroup");

  // Keys of settings that the server keeps: the volumes of music and sound in percent

  static readonly usermusicvalue_1 = keyOf("usermusicvalue_1");
  static readonly usermusicvalue_2 = keyOf("usermusicvalue_2");

  // Keys of earlier versions: the heroes and the weapon of each mode, the server, the last lineup

  static readonly explorationFightGroup = keyOf("explorationFightGroup");
  static readonly explorationFightWeaponID = keyOf("explorationFightWeaponID");
  static readonly testFightGroup = keyOf("testFightGroup");
  static readonly testFightWeaponID = keyOf("testFightWeaponID");
  static readonly towerFightGroup = keyOf("towerFightGroup");
  static readonly towerFightWeaponID = keyOf("towerFightWeaponID");
  static readonly friendBossFightGroup = keyOf("friendBossFightGroup");
  static readonly friendBossFightWeaponID = keyOf("friendBossFightWeaponID");
  static readonly arenaDefendFightGroup = keyOf("arenaDefendFightGroup");
  static readonly arenaDefendFightWeaponID = keyOf("arenaDefendFightWeaponID");
  static readonly friendPKFightGroup = keyOf("friendPKFightGroup");
  static readonly friendPKFightWeaponID = keyOf("friendPKFightWeaponID");
  static readonly arenaChallengeRivalFightGroup = keyOf("arenaChallengeRivalFightGroup");
  static readonly arenaChallengeRivalFightWeaponID = keyOf("arenaChallengeRivalFightWeaponID");
  static readonly guildbossFightGroup = keyOf("guildbossFightGroup");
  static readonly guildbossFightWeaponID = keyOf("guildbossFightWeaponID");
  static readonly expeditionFightGroup = keyOf("expeditionFightGroup");
  static readonly expeditionFightWeaponID = keyOf("expeditionFightWeaponID");
  static readonly chooseServer = keyOf("chooseServer");
  static readonly fightReady = keyOf("fightReady");

  static save(key: string, value: string | number): void {
    write(`${MyData.user.id}//${key}`, String(value));
  }

  /** Null if the key was never stored. */
  static load(key: string): string | null {
    return read(`${MyData.user.id}//${key}`);
  }

  /** Like `save`, but does nothing if nobody is logged in. */
  static saveByUid(key: string, value: string | number): void {
    if (MyData.user) this.save(key, value);
    else write(`zarvogame${key}`, String(value));
  }

  static loadByUid(key: string): string | null {
    return MyData.user ? this.load(key) : read(`zarvogame${key}`);
  }

  static saveCommon(key: string, value: string | number): void {
    write(`zarvogame_${key}`, String(value));
  }

  static getCommon(key: string): string | null {
    return read(`zarvogame_${key}`);
  }
}
