/*
 * Plays through the instructors as one client against a running server, first the visits, then the
 * whole way from the first lesson to the last graduation. Requests go through small helpers, and
 * results are read mostly from the attribute pushes that the client has gathered. Both tests share
 * one player, so the second starts with what the first has left behind.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { teacherTal } from "#assets/tables/teacherTal.ts";
import type { InstructorData } from "#heroes/instructors/TeacherService.ts";
import { type Instructor, TeacherStatus, TeacherUtils } from "#heroes/instructors/TeacherUtils.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";

const { UpdatePlayerAttrType: Change } = Const_proto;

const server = useServer();
let client: TestClient;
// The player needs a high enough level and plenty of goods before the first test, since nothing is
// topped up later.
beforeAll(async () => {
  client = await TestClient.join(server.port, "pupil");
  for (const gift of ["10000_1004_90000000", "10000_1002_900000000", "30000_2070_9"])
    await client.say(`s_add_${gift}`);
  for (let time = 0; time < 3; time++) await client.say("s_add_30000_2071_9999");
});
// Puts the real clock back, so that the shifted time of one test doesn't reach the next.
afterEach(() => void vi.restoreAllMocks());

/**
 * Other pushes and other kinds of change yield empty arrays, which flatMap drops.
 */
const changesIn = ({ id, record }: { id: number; record: any }, kind: number): string[] =>
  id === Number(HP_proto.code.PUSH_PLAYER_ATTR_CHANGE)
    ? record.attrUpdateInfo.flatMap(({ attrType, value }: any) => (attrType === kind ? value : []))
    : [];
const told = (kind: number) => client.pushes.flatMap((push) => changesIn(push, kind));
function data(): InstructorData {
  // Only the newest push counts, as each one carries the complete data.
  const latest = client.pushes.findLast((push) => changesIn(push, Change.UPDATE_INSTRUCTOR_DATA).length)!;
  return JSON.parse(changesIn(latest, Change.UPDATE_INSTRUCTOR_DATA)[0]!);
}

const visit = (m_nType = 0) => client.ask(NetConst.GW_CLIENT_VISIT_INSTRUCTOR, { m_nType });
const study = (m_nInstructorId: number) =>
  client.ask(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_STUDY, { m_nInstructorId });
const step = (m_nType: number, m_nInstructorId: number, m_nTalentId = 0) =>
  client.ask(NetConst.GW_CLIENT_INSTRUCTOR_TALENT_UP, { m_nType, m_nTalentId, m_nInstructorId });
const upgrade = (m_nInstructorId: number, m_nSkillId: number) =>
  client.ask(NetConst.GW_CLIENT_INSTRUCTOR_SKILL_UP, { m_nInstructorId, m_nSkillId });

test("Five visits to instructors each give a reward, and a new visit becomes available every two hours", async () => {
  for (let time = 0; time < 5; time++) {
    const { m_ninstructorId, m_nDropGroupId, jsonDrop } = await visit();
    expect([m_ninstructorId, m_nDropGroupId, Object.keys(jsonDrop).length]).toEqual([1, 216_001, 1]);
  }
  await expect(visit()).rejects.toThrow();
  expect(await visit(1)).toMatchObject({ m_ninstructorId: 0 });
  // The paid visit raised the satisfaction to 6 but left the count of free visits at 5.
  expect([data().visit, data().instructors[1]!.satisfaction]).toEqual([5, 6]);
  // In 2.5 hours one whole period of two hours passes, so 5 used visits become 4. The heartbeat is
  // there to give the server a request after which it returns them.
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 2.5 * 3_600_000);
  await client.ask(HP_proto.sys.HEART_BEAT, {});
  expect(data().visit).toBe(4);
});

/** Does the next possible thing with an instructor. */
async function goOn(id: number, { talentNeedUp, talentMap, talentLevel }: Instructor): Promise<boolean> {
  const { talentID } = teacherTal.rows[id - 1]!;
  if (talentNeedUp) {
    const cap = TeacherUtils.getTeacherSumLevel(id, talentLevel);
    // Picks the first talent below the cap that the server also checks.
    await step(
      0,
      id,
      talentID.find((talent) => (talentMap[talent] ?? 0) < cap),
    );
    return true;
  }
  // Reads the newest data, because earlier moves in the same round may have changed other
  // instructors.
  const status = TeacherUtils.getStatus(id, data().instructors);
  if (status === TeacherStatus.canStudy) await study(id);
  else if (status === TeacherStatus.learnedOut) await step(1, id);
  else if (status === TeacherStatus.canGraduate) await step(2, id);
  else return false;
  return true;
}

test("All eight instructors can be completed in order, and steps that are not due yet are refused", async () => {
  await expect(study(2)).rejects.toThrow();
  await expect(step(1, 1)).rejects.toThrow();
  await expect(step(0, 1, 101)).rejects.toThrow();
  await expect(upgrade(1, 191)).rejects.toThrow();
  // Ends after a round in which nobody could move. An instructor who arrives during a round gets a
  // turn in the next one.
  for (let moves = true; moves;) {
    moves = false;
    for (const [id, instructor] of Object.entries(data().instructors))
      moves = (await goOn(Number(id), instructor!)) || moves;
  }
  const { instructors } = data();
  expect(Object.values(instructors).map((instructor) => instructor!.level)).toEqual(Array(8).fill(65));
  expect(Object.keys(instructors).map((id) => TeacherUtils.getStatus(Number(id), instructors))).toEqual(
    Array(8).fill(TeacherStatus.perfect),
  );
  // The first instructor is missing here because only a graduation sends this notice.
  expect(told(Change.UPDATE_NEW_INSTRUCTOR)).toEqual(["2", "3", "4", "5", "6", "7", "8"]);
  await upgrade(1, 191);
  // Medal 191 is at level 1 while the others are at 0, so it has to wait, but 192 may follow.
  await expect(upgrade(1, 191)).rejects.toThrow();
  await upgrade(1, 192);
  expect(data().instructors[1]!.skillMap).toEqual({ 191: 1, 192: 1 });
});
