import { SdkStep } from "#declarations/player.ts";
import { native } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { log } from "#shell/util/log.ts";
import { account, getPlayInfo } from "./account.ts";
import { accountMarks, deviceTime } from "./login.ts";
import { type Reply, report } from "./requests.ts";

/** The data about the role and the step in a report: numbers and texts by name. */
export type RoleRecord = Readonly<Record<string, unknown>>;

enum Step {
  guide = 200,
  chat = 300,
  paySelect = 400,
  skipGuide = 500,
}

const logTypes: Record<number, string> = {
  [SdkStep.STEP_CREATE_ROLE]: "sdk_createrole",
  [SdkStep.STEP_ENTER_GAME]: "sdk_entergame",
  [SdkStep.STEP_UP_ROLE_LV]: "sdk_levelup",
  [Step.guide]: "sdk_guide",
  [Step.chat]: "sdk_chat",
  [Step.paySelect]: "sdk_payselect",
  [Step.skipGuide]: "sdk_guide_skip",
};

/** An entry of the event log. */
function getParamsData(step: number, record: RoleRecord, chatType = 0): RoleRecord {
  const play = getPlayInfo();
  if (!play.puid) log("登录数据错误");
  return {
    log_type: logTypes[step] ?? "sdk_page",
    pid: play.pid,
    puid: play.puid,
    uid: play.uid,
    pkid: (play.channelid ||= 0),
    ...accountMarks(play),
    sid: record.serverId,
    sname: record.serverName,
    role_id: record.roleId,
    role_name: record.roleName,
    role_sex: record.roleSex,
    role_level: record.roleLevel,
    role_power: record.power,
    vip_level: record.vipLevel,
    diamond: record.diamond,
    rflogintime: record.roleCreateTime,
    rflogindate: record.roleCreateTimeStr,
    mtime: deviceTime(),
    did: account.deviceId,
    cid: 2,
    type: step,
    ...(record.usetime ? { usetime: record.usetime } : {}),
    ...ownFields(step, record, chatType),
  };
}

function ownFields(step: number, record: RoleRecord, chatType: number): RoleRecord {
  const { use_time, guide_id, guide_name, mhour, mtime, content, type1, type2, payId } = record;
  if (step === Step.guide || step === Step.skipGuide)
    return { use_time, guide_id, guide_name, mhour, mdate: mtime };
  if (step === Step.chat) return { content, type: chatType };
  return step === Step.paySelect ? { type1, type2, payId } : {};
}

let hasBegun = false;
let handedOverAt = 0;

/** The steps that are also reported to the phone app, together with the role. */
const stepsOfRole: readonly number[] = [
  SdkStep.STEP_CREATE_ROLE,
  SdkStep.STEP_ENTER_GAME,
  SdkStep.STEP_UP_ROLE_LV,
];

/**
 * Reports how far the player has come. The first step is reported only when the account is known, and then before all
 * others.
 */
export async function submitData(step: number, record: RoleRecord): Promise<void> {
  if (step === SdkStep.STEP_INIT_GAME) {
    if (!getPlayInfo().uid) return;
    hasBegun = true;
  } else if (step > SdkStep.STEP_INIT_GAME && !hasBegun) {
    void submitData(SdkStep.STEP_INIT_GAME, record);
  }
  if (stepsOfRole.includes(step)) handOver(step, record);
  await report(getParamsData(step, record));
}

function handOver(step: number, record: RoleRecord): void {
  const seconds = Math.ceil((frames.now - handedOverAt) / 1000);
  handedOverAt = frames.now;
  const fields = [
    step,
    record.roleId,
    record.roleName,
    record.roleLevel,
    record.serverId,
    record.serverName,
    record.diamond,
    record.vipLevel,
    record.guildName,
    record.roleCreateTime,
    getPlayInfo().uid,
    record.roleChangeTime,
    seconds,
    record.guildID,
    record.power,
  ];
  native.call("zarvo_setInfo", nativeText(fields));
}

/**
 * Joins fields in the form that the phone app expects. A separator within a name is replaced, otherwise all fields
 * after it would shift.
 */
export function nativeText(fields: readonly unknown[]): string {
  return fields.map((field) => String(field ?? "").replace(/[|\r\n\u2028\u2029]+/g, " ")).join("|");
}

export function noviceData(_guide: number, record: RoleRecord): Promise<Reply> {
  return report(getParamsData(Step.guide, record));
}

export function guideSkipData(_guide: number, record: RoleRecord): Promise<Reply> {
  return report(getParamsData(Step.skipGuide, record));
}

export function submitChat(chatType: number, record: RoleRecord): Promise<Reply> {
  return report(getParamsData(Step.chat, record, chatType));
}

export function userSelect(record: RoleRecord): Promise<Reply> {
  return report(getParamsData(Step.paySelect, record));
}
