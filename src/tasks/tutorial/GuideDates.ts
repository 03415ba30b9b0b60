import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { SdkUtils } from "#bridge/SdkUtils.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

export type Step = TableRow<"newguide">;

export const stepOf = (id: number): Step | undefined => JsonTableMgr.getByKey(ConfigType.newguide, id);

/** The first step after the early part of the tutorial. */
export const freeFrom = 9000;

/** Groups from this number on are only started on demand. Their steps are not stored. */
const firstSideGroup = 300;

export const isAside = ({ group }: Step) => group >= firstSideGroup;

const steps = () => JsonTableMgr.getList(ConfigType.newguide) ?? [];

/** The id of the next step. If a stored step no longer exists, this finds the next one that does. */
export function followerOf(id: number): number {
  if (id < GuideDates.startId) return GuideDates.startId;
  return stepOf(id)?.nextguide ?? steps().find((step) => !isAside(step) && step.id > id)?.id ?? 0;
}

const numbersOf = (text: string | undefined) =>
  (text ?? "")
    .split(",")
    .map((part) => Number.parseInt(part, 10))
    .filter((number) => number > 0);

/**
 * Lessons that used to be in the early part. Players who have stored the last step of one there don't see it again.
 */
const former: Readonly<Record<number, number>> = {
  2003: 9010,
  3006: 9025,
  2205: 9030,
  4005: 9040,
  4206: 9060,
};

/** The player's progress in the tutorial. */
export class GuideDates {
  /** The first step of the main chain. */
  static startId = 100;
  /** The last completed step of the main chain. */
  static doneId = 0;
  /** The completed save points. */
  static compIds: number[] = [];
  /**
   * The first steps of later lessons that the player doesn't need, because the player has already opened their window.
   */
  static known: number[] = [];
  /** Whether the tutorial starts from the beginning. Its first step then clears the screen. */
  static isFirst = false;

  /**
   * Reads the progress from the server. It consists of the last stored step, all stored steps and the known lessons,
   * separated by "|". A group counts as done if one of its steps was stored.
   */
  static getDoneIdGuide(): void {
    const setting = MyData.getSetting(ClientSettingType.GUIDE_IDS);
    if (!setting) return this.passOver();
    const [done, saved, known] = setting.split("|");
    this.known = numbersOf(known);
    let id = Number.parseInt(done!, 10) || 0;
    if (saved !== undefined) {
      this.compIds = numbersOf(saved).sort((a, b) => a - b);
      this.known = [...new Set([...this.known, ...this.compIds.flatMap((one) => former[one] ?? [])])];
      id = Math.max(id, this.compIds.at(-1) ?? 0);
    }
    this.doneId = lastOfGroup(id);
  }

  /** For a player who has played on without the tutorial, skips everything except lessons that start later. */
  private static passOver(): void {
    const { level = 1, barrierID = 1 } = MyData.user ?? {};
    if (level <= 1 && barrierID <= 1) return;
    const chain = steps().filter((step) => !isAside(step));
    const isNews = ({ id, beginCondition }: Step) => id > freeFrom && !this.checkCondition(beginCondition);
    const next = chain.findIndex(isNews);
    this.doneId = chain.at(next < 0 ? -1 : next - 1)?.id ?? 0;
    MyData.saveSetting(ClientSettingType.GUIDE_IDS, String(this.doneId));
  }

  /**
   * The next step that was not done, or 0. The ids rise along the chain, so a step that leads back to a lower id ends
   * it.
   */
  static getNextGuide(): number {
    for (let id = this.doneId; ;) {
      if (stepOf(id)?.savePoint) this.keep(id);
      const next = followerOf(id);
      if (next <= id) return 0;
      if (!this.compIds.includes(next)) return next;
      this.saveDoneId(next);
      id = next;
    }
  }

  private static keep(id: number): void {
    if (!this.compIds.includes(id)) this.compIds.push(id);
  }

  /** Marks a step of the main chain as done. */
  static saveDoneId(id: number): void {
    const step = stepOf(id);
    if (id < this.doneId || (step && isAside(step))) return;
    this.doneId = id;
    if (!step) return;
    SdkUtils.noviceData(id);
    if (!step.savePoint) return;
    this.keep(id);
    this.save(String(id), this.compIds.join());
  }

  /** Stores that the player doesn't need a later lesson. */
  static addKnown(first: number): void {
    if (first <= this.doneId || this.known.includes(first)) return;
    this.known.push(first);
    const [done = "", saved = ""] = (MyData.getSetting(ClientSettingType.GUIDE_IDS) ?? "").split("|");
    this.save(done, saved);
  }

  /** Whether the step starts a lesson that the player doesn't need. */
  static isKnown({ id, extra }: Step): boolean {
    if (this.known.includes(id)) return true;
    const [deed, count] = (extra && extra.known) || [];
    return deed !== undefined && (MyData.user?.json.achievementTask?.[deed] ?? 0) >= count!;
  }

  private static save(...parts: string[]): void {
    if (this.known.length) parts.push(this.known.join());
    MyData.saveSetting(ClientSettingType.GUIDE_IDS, parts.join("|"));
  }

  /** Reports to the operator that the player has skipped the tutorial at this step. */
  static noticeGuide(id: number, _target?: number): void {
    SdkUtils.noviceData(id);
    SdkUtils.guideSkipData(id);
  }

  static checkCondition(condition: Step["beginCondition"] | "0" | ""): boolean {
    if (!condition || condition === "0") return true;
    const { user } = MyData;
    if (!user) return condition.charater === 0;
    return user.level >= (condition.lv ?? 0) && user.barrierID >= (condition.barrier ?? 0);
  }
}

function lastOfGroup(id: number): number {
  const step = stepOf(id);
  return step ? steps().findLast(({ group }) => group === step.group)!.id : id;
}

register("GuideDates", GuideDates);
declare module "#declarations/classes.ts" {
  interface Classes {
    GuideDates: typeof GuideDates;
  }
}
