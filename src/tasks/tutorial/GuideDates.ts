import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { SdkUtils } from "#bridge/SdkUtils.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

export type Step = TableRow<"newguide">;

export const stepOf = (id: number): Step | undefined => JsonTableMgr.getByKey(ConfigType.newguide, id);

/** The end of the early part. */
export const freeFrom = 9000;

/** Groups from this one on are entered on demand, and leave no trace. */
const firstSideGroup = 300;

export const isAside = ({ group }: Step) => group >= firstSideGroup;

const steps = () => JsonTableMgr.getList(ConfigType.newguide) ?? [];

/** The step after another one. A saved one may not exist any more: then the next one that does. */
export function followerOf(id: number): number {
  if (id < GuideDates.startId) return GuideDates.startId;
  return stepOf(id)?.nextguide ?? steps().find((step) => !isAside(step) && step.id > id)?.id ?? 0;
}

const numbersOf = (text: string | undefined) =>
  (text ?? "")
    .split(",")
    .map((part) => Number.parseInt(part, 10))
    .filter((number) => number > 0);

/** Lessons that were part of the early course: who has saved their last step there knows them. */
const former: Readonly<Record<number, number>> = {
  2003: 9010,
  3006: 9025,
  2205: 9030,
  4005: 9040,
  4206: 9060,
};

/** How far the player is in the tutorial. */
export class GuideDates {
  /** The first step of the main chain. */
  static startId = 100;
  /** The last completed step of the main chain. */
  static doneId = 0;
  /** The completed save points. */
  static compIds: number[] = [];
  /** The first steps of lessons to come that lead where the player has been by himself. */
  static known: number[] = [];
  /** The tutorial begins: its first step clears the screen. */
  static isFirst = false;

  /**
   * Reads what the server keeps: the last saved step, all saved ones and the known lessons, with "|" between them. A group
   * counts as done once one of its save points was reached.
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

  /** Whoever has played on without the tutorial is told only of what opens from now on. */
  private static passOver(): void {
    const { level = 1, barrierID = 1 } = MyData.user ?? {};
    if (level <= 1 && barrierID <= 1) return;
    const chain = steps().filter((step) => !isAside(step));
    const isNews = ({ id, beginCondition }: Step) => id > freeFrom && !this.checkCondition(beginCondition);
    const next = chain.findIndex(isNews);
    this.doneId = chain.at(next < 0 ? -1 : next - 1)?.id ?? 0;
    MyData.saveSetting(ClientSettingType.GUIDE_IDS, String(this.doneId));
  }

  /** The next step that was not completed yet, or 0. Ids rise along the chain: one that leads back ends it. */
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

  /** Completes a step of the main chain. */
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

  /** Keeps in mind that a lesson to come is not needed. */
  static addKnown(first: number): void {
    if (first <= this.doneId || this.known.includes(first)) return;
    this.known.push(first);
    const [done = "", saved = ""] = (MyData.getSetting(ClientSettingType.GUIDE_IDS) ?? "").split("|");
    this.save(done, saved);
  }

  /** Whether a lesson begins here that the player does not need. */
  static isKnown({ id, extra }: Step): boolean {
    if (this.known.includes(id)) return true;
    const [deed, count] = (extra && extra.known) || [];
    return deed !== undefined && (MyData.user?.json.achievementTask?.[deed] ?? 0) >= count!;
  }

  private static save(...parts: string[]): void {
    if (this.known.length) parts.push(this.known.join());
    MyData.saveSetting(ClientSettingType.GUIDE_IDS, parts.join("|"));
  }

  /** Tells the operator that the player has skipped from a step. */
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
