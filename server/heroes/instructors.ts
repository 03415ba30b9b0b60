/*
 * Keeps each player's instructors, from lessons and graduation to visits and the bonuses they give
 * in fights. Lessons fill up experience until a level is gained, which then has to be spent on a
 * talent before lessons go on. TeacherUtils derives from the stored numbers which step is due, and
 * the handlers refuse the others. All state lies in one object in the player's JSON, which
 * handlers change in place and then send whole to the client. Free visits are counted as used and
 * come back with time.
 */
import { open } from "#assets/tables/open.ts";
import { teacherAttribute } from "#assets/tables/teacherAttribute.ts";
import { teacherTal } from "#assets/tables/teacherTal.ts";
import { teacherVisit } from "#assets/tables/teacherVisit.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { InstructorData } from "#heroes/instructors/TeacherService.ts";
import { type Instructor, TeacherStatus, TeacherUtils } from "#heroes/instructors/TeacherUtils.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto } from "#schema/schema.ts";
import type { Bonus } from "#services/attributes/bonuses.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { addTraining } from "#server/battle/sides.ts";
import { afterEach, answer, Moment, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { drawn, give, show, take } from "#server/services/goods.ts";
import { onChange, tell } from "#server/services/money.ts";
import { constant } from "#server/services/constants.ts";

useTables(teacherAttribute, teacherTal, teacherVisit);

const { UpdatePlayerAttrType: Change } = Const_proto;

const [luckyMultiple, mostVisits, joyOfVisit, hoursOfVisit] = [21_101, 21_102, 21_103, 21_104].map(constant);
/**
 * How long one used visit takes to come back, in seconds like now().
 */
const refill = 3600 * hoursOfVisit!;
const luck = 0.06;

const opensAt = open.rows.find(({ id }) => id === ModuleId.TEACHER)!.level;
/** The rewards for the first step of each stage and for a graduation. */
const medalPoints = 3;
const graduationGift = `30000_${MoneyType.TEACHER_LEARN_TICKET}_10,30000_${MoneyType.TEACHER_VISIT_TICKET}_2,10000_${MoneyType.DIADOM}_100`;

const newInstructor = (): Instructor => ({
  level: 1,
  exp: 0,
  talentLevel: 1,
  talentMap: {},
  talentNeedUp: false,
  skillMap: {},
  skillPoint: 0,
  graduateCount: 0,
  satisfaction: 0,
});

/**
 * Creates the data on first use and stores it at once, so every caller changes the same object.
 */
const dataOf = ({ json }: Player): InstructorData & { instructors: Record<number, Instructor | undefined> } =>
  (json.instructor ??= { instructors: {}, visit: 0, time: now(), lastId: 0 });

const tellData = (player: Player) =>
  tell(player, Change.UPDATE_INSTRUCTOR_DATA, JSON.stringify(dataOf(player)));

// New instructors

/** The first instructor comes when the module is unlocked. */
function welcomeFirst(player: Player): boolean {
  // Returns whether an instructor was added, so that a level change sends data only when there is
  // something new.
  const { instructors } = dataOf(player);
  if (instructors[1] || player.info.level < opensAt) return false;
  instructors[1] = newInstructor();
  return true;
}

// Entering covers players who had the level already, and the hearer below covers those who reach
// it while playing.
onEnter((player) => void welcomeFirst(player), Moment.server);
onChange(Change.UPDATE_PALYER_LEVEL_UPDATE, (player) => {
  if (welcomeFirst(player)) tellData(player);
});

const instructorOf = (player: Player, id: number) =>
  dataOf(player).instructors[id] ?? refuse(ReturnCode.failed);

function need(player: Player, id: number, status: TeacherStatus): void {
  if (TeacherUtils.getStatus(id, dataOf(player).instructors) !== status) refuse(ReturnCode.failed);
}

// Lessons

answer(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_STUDY, (player, { m_nInstructorId: id }) => {
  const instructor = instructorOf(player, id);
  need(player, id, TeacherStatus.canStudy);
  // The flag can hold only one outstanding talent. Another level gained before it is spent would
  // be lost.
  if (instructor.talentNeedUp) refuse(ReturnCode.failed);
  const price = TeacherUtils.getTeacherLearnCost(id, instructor.talentLevel)!;
  take(
    player,
    price.map(([type, itemID, count]) => ({ type, itemID, count })),
  );
  instructor.exp++;
  // If a level needs 10 lessons, the tenth sets the experience back to 0. Nothing is left over,
  // since each lesson adds exactly one.
  if (instructor.exp >= TeacherUtils.getTeacherNextExp(id, instructor.talentLevel)) {
    Object.assign(instructor, { exp: 0, level: instructor.level + 1, talentNeedUp: true });
  }
  tellData(player);
});

/**
 * All steps share this shape so that one handler can call them. Only raising a talent uses the
 * last argument.
 */
type Step = (player: Player, id: number, instructor: Instructor, talent: number) => void;

function raiseTalent(_player: Player, id: number, instructor: Instructor, talent: number): void {
  const level = instructor.talentMap[talent] ?? 0;
  const isTaught = teacherTal.rows.find((row) => row.id === id)!.talentID.includes(talent);
  const cap = TeacherUtils.getTeacherSumLevel(id, instructor.talentLevel);
  // A talent must be due, belong to this instructor and be below the cap of the current stage. A
  // talent not yet in the map counts as level 0.
  if (!instructor.talentNeedUp || !isTaught || level >= cap) refuse(ReturnCode.failed);
  instructor.talentMap[talent] = level + 1;
  instructor.talentNeedUp = false;
}

function beginStage(player: Player, id: number, instructor: Instructor): void {
  need(player, id, TeacherStatus.learnedOut);
  // The lesson price, the experience needed and the talent cap all depend on this number, so they
  // change with the stage.
  instructor.talentLevel++;
  instructor.skillPoint += medalPoints;
}

/** After a graduation, the next instructor comes. */
function graduate(player: Player, id: number, instructor: Instructor): void {
  need(player, id, TeacherStatus.canGraduate);
  instructor.graduateCount++;
  instructor.skillPoint += medalPoints;
  show(player, give(player, graduationGift));
  const { instructors } = dataOf(player);
  const next = id + 1;
  // The last instructor has no successor. One who is already there keeps their progress instead of
  // being replaced.
  if (instructors[next] || !teacherTal.rows.some((row) => row.id === next)) return;
  instructors[next] = newInstructor();
  // Waits for the reply because the handler sends the data with the new instructor only after this
  // step returns.
  player.session?.afterReply(() => tell(player, Change.UPDATE_NEW_INSTRUCTOR, next));
}

/**
 * The client sends the index, so the order must stay: 0 raises a talent, 1 begins a stage, 2
 * graduates.
 */
const steps: readonly Step[] = [raiseTalent, beginStage, graduate];

answer(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_UP, (player, { m_nType, m_nInstructorId: id, m_nTalentId }) => {
  const step = steps[m_nType] ?? refuse(ReturnCode.failed);
  step(player, id, instructorOf(player, id), m_nTalentId);
  tellData(player);
});

/** A medal can be at most one level ahead of the others. */
answer(NetConst.GW_CLIENT_INSTRUCTOR_SKILL_UP, (player, { m_nInstructorId: id, m_nSkillId }) => {
  const instructor = instructorOf(player, id);
  const medals = teacherTal.rows.find((row) => row.id === id)!.bonusID;
  const levelOf = (medal: number) => instructor.skillMap[medal] ?? 0;
  const level = levelOf(m_nSkillId);
  // With medals at levels 2, 1 and 2, only the second may rise. Once all are at 2, any of them
  // may.
  const isAhead = level > 0 && medals.some((medal) => levelOf(medal) < level);
  if (!medals.includes(m_nSkillId) || isAhead) refuse(ReturnCode.failed);
  if (instructor.skillPoint < 1) refuse(ReturnCode.notEnough);
  instructor.skillPoint--;
  instructor.skillMap[m_nSkillId] = level + 1;
  tellData(player);
});

// Visits

/** Returns visits that have recovered over time. */
function recover(data: InstructorData): boolean {
  // With a refill of two hours, 5 used visits and 5 hours gone, 2 visits return and 3 stay used.
  // The time moves on by 4 hours, so the remaining hour counts towards the next visit.
  const back = Math.min(data.visit, Math.floor((now() - data.time) / refill));
  if (back <= 0) return false;
  data.visit -= back;
  data.time += back * refill;
  return true;
}

afterEach((player) => {
  if (recover(dataOf(player))) tellData(player);
});

/** Chooses the instructor that the player meets, and how good the visit is. */
function meet(player: Player) {
  const data = dataOf(player);
  // A player without instructors gets an undefined id here and is refused.
  const home = Object.keys(data.instructors).map(Number);
  const id = home[Math.floor(Math.random() * home.length)] ?? refuse(ReturnCode.failed);
  const instructor = instructorOf(player, id);
  // The reward group depends on the satisfaction before this visit, which is raised further down.
  const group = 216_001 + TeacherUtils.getVisitColor(id, instructor.satisfaction);
  const [prize] = drawn(group);
  const multiple = Math.random() < luck ? luckyMultiple! : 1;
  instructor.satisfaction += joyOfVisit!;
  data.lastId = id;
  return { id, group, prize: prize!, multiple, given: give(player, [prize!], multiple) };
}

answer(NetConst.GW_CLIENT_VISIT_INSTRUCTOR, (player, { m_nType: isPaid }) => {
  const data = dataOf(player);
  // A paid visit touches neither the count nor the clock of the free ones. Its reward is shown
  // separately and not put in the reply.
  if (isPaid) {
    take(player, `30000_${MoneyType.TEACHER_VISIT_TICKET}_1`);
    show(player, meet(player).given);
    return void tellData(player);
  }
  // Visits that are due must come back before the limit is checked, or the player would be refused
  // too early.
  recover(data);
  if (data.visit >= mostVisits!) refuse(ReturnCode.notEnough);
  // The prize in the reply has its count before multiplication, and the multiple is sent beside
  // it.
  const { id, group, prize, multiple } = meet(player);
  // The clock starts with the first used visit. With an old time left in place, that visit would
  // come back at once.
  if (!data.visit) data.time = now();
  data.visit++;
  tellData(player);
  return {
    m_ninstructorId: id,
    m_nDropGroupId: group,
    m_nMultiple: multiple,
    jsonDrop: { [prize.type]: { [prize.itemID]: prize.count } },
  };
});

// Effects in fights

/** The client needs hundredths of a percent, fights need thousandths. */
const asRate = (value: number) => value / 10;

addTraining((player, { DefId }) => {
  // Without a configured camp this becomes NaN, which equals no camp, so only the talents for all
  // heroes apply.
  const camp = Number(getConfigByDefId(DefId)?.camp);
  // Talents and medals are treated alike as pairs of id and level. Each instructor's pairs stay
  // separate, so their bonuses add up as single entries.
  const learned = Object.values(dataOf(player).instructors).flatMap((instructor) =>
    Object.entries({ ...instructor?.talentMap, ...instructor?.skillMap }),
  );
  return learned
    .filter(
      ([talent]) => TeacherUtils.isForAll(Number(talent)) || TeacherUtils.getCamp(Number(talent)) === camp,
    )
    .flatMap(([talent, level]) => TeacherUtils.getTotal(Number(talent), level))
    .map(({ id, value }): Bonus => ({ attrType: id, attrAbs: 2, attrValue: asRate(value) }));
});
