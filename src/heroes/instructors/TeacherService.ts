/*
 * Keeps the player's instructor data within reach of the windows, sends the requests that change
 * it, and works out the red dots. Progress is not altered here after a request; the windows redraw
 * on TEACHER_UPDATE, which also schedules a new computation of the dots. Visits take another path:
 * the server's answer comes in through onVisit, which stores the instructor met and passes the
 * visit on as TEACHER_VISIT. The rules about status, price and limits come from TeacherUtils, to
 * which this class supplies the player's data.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TriggerConditionType } from "#declarations/triggers.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { Attribute } from "#services/attributes/Attribute.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { TriggerService } from "#services/triggers/TriggerService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { type Event, EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { callInvalidate } from "#shell/util/deferredCalls.ts";
import { type Instructor, type Instructors, summed, TeacherStatus, TeacherUtils } from "./TeacherUtils.ts";

/** The player's data about all instructors, as the server stores it. */
export interface InstructorData {
  instructors: Instructors;
  /** How many visits are used, and the time from which the next one recovers. */
  visit: number;
  /**
   * In seconds of server time; the visit page adds the recovery time to it.
   */
  time: number;
  /** The instructor met on the last visit. */
  lastId?: number;
}

/** The instructor met on a free visit, and the reward. */
export interface Visit {
  m_ninstructorId: number;
  m_nDropGroupId: number;
  jsonDrop: Record<number, Record<number, number>>;
  /**
   * Handed on to the reward window along with the cards.
   */
  m_nMultiple: number;
}

/**
 * Returned by data while the user has no instructor block, so that readers find no instructors and
 * no used visits instead of undefined.
 */
const nobody: InstructorData = { instructors: {}, visit: 0, time: 0 };

/** The statuses in which the player can do something with an instructor. */
const callsForAction = [TeacherStatus.canStudy, TeacherStatus.learnedOut, TeacherStatus.canGraduate];

/**
 * The numbers 0, 1 and 2 are sent to the server as m_nType, so the order of the members must not
 * change.
 */
enum Step {
  talent,
  stage,
  graduation,
}

/** The instructors: the player's progress with them, the requests, and the red dots. */
export class TeacherService extends BaseService {
  static get instance(): TeacherService {
    return services.get(this);
  }

  /** The instructors that have a red dot. */
  red_teachers: Record<number, { status: TeacherStatus; skillPoint: number } | undefined> = {};

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.LOGINED, this.onLogin, this);
    EventMgr.addEventListener(GameEvent.TEACHER_UPDATE, this.onCallUpdateRed, this);
    EventMgr.addEventListener(GameEvent.TEACHER_UNLOCK, this.onTeacherUnlock, this);
    EventMgr.addEventListener(Number(NetConst.GW_CLIENT_VISIT_INSTRUCTOR), this.onVisit, this);
    // Whether the player can pay decides about a dot, so the dots are also computed again through
    // a trigger on the learning ticket, not only when an instructor changes.
    const tickets = { type: TriggerConditionType.ITEM_WHEN, key: 0, value: MoneyType.TEACHER_LEARN_TICKET };
    TriggerService.instance.createTrigger([tickets], () => this.onCallUpdateRed());
  }

  get data(): InstructorData {
    return MyData.user?.json?.instructor ?? nobody;
  }

  private onLogin(): void {
    this.onCallUpdateRed();
  }

  private onCallUpdateRed(): void {
    // The work is handed to callInvalidate instead of being done here, so callers should not count
    // on fresh red_teachers right after the event.
    callInvalidate(this.updateRed, this);
  }

  private onTeacherUnlock({ params: teacherID }: Event<number>): void {
    // This window waits until the player has seen the reward of the graduation.
    NoticeService.instance.popupEach(WindowType.TeacherUnlockView, { teacherID });
  }

  // Red dots

  hasRed(id: number): boolean {
    return this.hasLearnRed(id) || this.hasMedalRed(id);
  }

  hasLearnRed(id: number): boolean {
    const red = this.red_teachers[id];
    return !!red && callsForAction.includes(red.status);
  }

  hasMedalRed(id: number): boolean {
    return (this.red_teachers[id]?.skillPoint ?? 0) > 0;
  }

  updateRed(): void {
    // Starts from nothing, so an instructor who no longer qualifies loses the entry.
    this.red_teachers = {};
    for (const [key, instructor] of Object.entries(this.data.instructors)) {
      // Object.entries gives the keys as strings, while the tables and statuses go by number.
      const id = Number(key);
      const status = this.getTeacherStatus(id);
      if (!instructor || !callsForAction.includes(status)) continue;
      // Graduation needs no payment check. For the other two statuses an instructor whose price
      // the player cannot pay gets no entry.
      if (status !== TeacherStatus.canGraduate && !canPay(id, instructor)) continue;
      this.red_teachers[id] = { status, skillPoint: instructor.skillPoint };
    }
    RedMgr.updateValue("M_TEACHER_OPT", Object.keys(this.red_teachers).length > 0);
    RedMgr.updateValue("M_TEACHER_VISIT", this.getVisitTimes() > 0);
  }

  // Requests. The changes arrive with a push

  /** Visits an instructor for a ticket. */
  richvisit(): void {
    this.rpc(NetConst.GW_CLIENT_VISIT_INSTRUCTOR, { m_nType: 1 });
  }

  visit(): void {
    // The answer itself is handled by onVisit, which listens for the same message, so nothing is
    // left to do here. A failure goes to onVisitError, which lets the page unlock.
    const heard = () => {};
    this.rpc(NetConst.GW_CLIENT_VISIT_INSTRUCTOR, { m_nType: 0 }, this.onVisitError, heard, this);
  }

  activiteMedal(m_nInstructorId: number, m_nSkillId: number): void {
    // Activating is the upgrade from level 0 to 1 and uses the same request.
    this.upgradeMedal(m_nInstructorId, m_nSkillId);
  }

  upgradeMedal(m_nInstructorId: number, m_nSkillId: number): void {
    this.oneAtATime(NetConst.GW_CLIENT_INSTRUCTOR_SKILL_UP, { m_nInstructorId, m_nSkillId });
  }

  study(m_nInstructorId: number): void {
    this.oneAtATime(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_STUDY, { m_nInstructorId });
  }

  learnTalent(m_nInstructorId: number, m_nTalentId: number): void {
    this.step(Step.talent, m_nInstructorId, m_nTalentId);
  }

  /** Lets an instructor graduate. */
  learned(m_nInstructorId: number): void {
    // The event is sent from the callback of the request, not at the moment the player asks to
    // graduate.
    this.step(Step.graduation, m_nInstructorId, 0, () => EventMgr.dispatch(GameEvent.TEACHER_LEARNOUT));
  }

  /** Starts the next stage of an instructor. */
  learnout(m_nInstructorId: number): void {
    this.step(Step.stage, m_nInstructorId);
  }

  private step(m_nType: Step, m_nInstructorId: number, m_nTalentId = 0, callback?: () => void): void {
    const values = { m_nType, m_nTalentId, m_nInstructorId };
    this.oneAtATime(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_UP, values, null, () => callback?.());
  }

  private onVisit({ params: visit }: ServerMessageEvent<Visit | undefined>): void {
    // An answer without an instructor counts as a failed visit.
    if (!visit?.m_ninstructorId) return this.onVisitError();
    // Must be stored before the event, because the visit page reads lastId to find where its light
    // stops.
    this.data.lastId = visit.m_ninstructorId;
    EventMgr.dispatch(GameEvent.TEACHER_VISIT, visit);
  }

  private onVisitError(): void {
    // The event without a visit tells listeners that the visit failed.
    EventMgr.dispatch(GameEvent.TEACHER_VISIT);
  }

  // Questions

  getTeacherData(id: number): Instructor | undefined {
    return this.data.instructors[id];
  }

  /** The attributes that an instructor's talents add to all heroes, or to those of one camp. */
  getTeacherRaceAttrs(id: number, forAll: boolean): Attribute[] | undefined {
    const instructor = this.getTeacherData(id);
    if (!instructor) return undefined;
    const talents = JsonTableMgr.getByKey(ConfigType.teacherTal, id)?.talentID ?? [];
    // Calls with true and with false split the talents between them, so no talent is counted in
    // both. A talent missing from talentMap counts as level 0.
    const chosen = talents.filter((talent) => TeacherUtils.isForAll(talent) === forAll);
    return summed(chosen.flatMap((talent) => TeacherUtils.getTotal(talent, instructor.talentMap[talent])));
  }

  getVisitTimes(): number {
    // With a maximum of 3 and 1 visit used, 2 are left.
    return this.getMaxVisitTimes() - this.data.visit;
  }

  getMaxVisitTimes(): number {
    return CommonConfig.getData(Enumcommon.ID_21102) ?? 3;
  }

  isTeacherLearnout(id: number): boolean {
    const instructor = this.getTeacherData(id);
    // True once every talent has reached its share of the stage's limit. A limit of 20 over 4
    // talents asks for level 5 in each.
    return !!instructor && TeacherUtils.isLearnedOut(id, instructor);
  }

  isTeacherLearned(id: number): boolean {
    const instructor = this.getTeacherData(id);
    return (
      !!instructor && instructor.level === TeacherUtils.getTeacherLeanedLevel(id, instructor.graduateCount)
    );
  }

  getTeacherCost(id: number) {
    return TeacherUtils.getTeacherLearnCost(id, this.getTeacherData(id)?.talentLevel);
  }

  getTeacherStatus(id: number): TeacherStatus {
    // Passes all instructors, because the status can depend on the level of another one.
    return TeacherUtils.getStatus(id, this.data.instructors);
  }
}

/**
 * Every entry of the price must be covered. If the tables have no price for the stage, the answer
 * is false.
 */
function canPay(id: number, { talentLevel }: Instructor): boolean {
  const price = TeacherUtils.getTeacherLearnCost(id, talentLevel);
  return (
    !!price &&
    price.every(([, item, count]) => UIUtils.checkItemOrMoneyCount(item, Shortage.offer, count, false))
  );
}

register("TeacherService", TeacherService);
declare module "#declarations/classes.ts" {
  interface Classes {
    TeacherService: typeof TeacherService;
  }
}
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    /**
     * Optional, which is why the data getter needs its fallback.
     */
    instructor?: InstructorData;
  }
}
