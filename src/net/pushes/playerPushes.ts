/*
 * Keeps MyData in step with what the server says about the player, and finishes the login. The
 * server's dates and clock are stored as they arrive, and the player's record is copied into
 * MyData.user, which is created once and then updated in place. A record clears assemblefinish,
 * and the assemblefinish event sets it again and lets the login go on. That event's handler reads
 * the user and server id stored by the record, so the record has to come first.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SdkStep } from "#declarations/player.ts";
import { runtime } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import type { HPPlayerInfoSync, PlayerInfo, PushServerInfo } from "#schema/Player_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { strtotime } from "#shell/util/dates.ts";
import { hasOperator, token } from "../requests/account.ts";
import { afterLoginOrCreateRole } from "../requests/entry.ts";
import { kickOut } from "./kickOut.ts";
import { hear, listen } from "./listen.ts";
import { keepNewSettings } from "./newSettings.ts";
import { objectOf } from "./values.ts";

export function listenToPlayer(): void {
  listen(code.PUSH_SERVER_INFO, onServerInfo);
  listen(code.PLAYER_INFO_SYNC_S, onPlayerInfoSync);
  // This is an event of the client's own and has no message record, so it uses hear instead of
  // listen.
  hear(GameEvent.assemblefinish, onAssembleFinish);
  listen(code.PLAYER_KICKOUT_S, ({ Reason }) => kickOut(Reason));
}

function onServerInfo({ beginDate, joinDate, serverTime, worldLevel }: PushServerInfo): void {
  MyData.beginDate = beginDate;
  MyData.beginTime = strtotime(beginDate);
  MyData.joinDate = joinDate;
  MyData.loginServerTime = serverTime;
  // Taken together with the server's time above, so that both values describe the same moment on
  // the two clocks.
  MyData.loginClientTime = frames.now;
  MyData.worldLevel = worldLevel;
}

/**
 * The whole player. The server sends it at each login and whenever it needs to. Fields that it leaves out stay as they
 * are.
 */
function onPlayerInfoSync({ PlayerInfos: info }: HPPlayerInfoSync): void {
  MyData.assemblefinish = false;
  MyData.PlayerInfo = info;
  // The old name is read before the assignment below overwrites it with info.name, which may be
  // empty. Without this, a nameless player would get another random name with each record.
  const { nickname } = MyData.user ?? {};
  // An existing user object is reused, so references to it stay valid and fields that fieldsOf
  // does not list keep their values.
  const user = Object.assign((MyData.user ??= new UserData()), fieldsOf(info));
  // This must follow the assignment, which has just replaced json together with its clientSetting.
  keepNewSettings();
  MyData.serverID = info.serverID;
  // The name until the player chooses one. The account's own name must not be shown to others.
  user.nickname ||= nickname || CommonConfig.randomName();
  const operator = classIfLoaded("SdkUtils");
  if (!operator) return;
  // serverId2 wins if it is set; a zero falls back to serverID.
  operator.chooseServerId = info.serverId2 || info.serverID;
  operator.submitData(SdkStep.STEP_ENTER_GAME);
}

/**
 * Translates the names of the message into those of UserData. The uid comes from the session and
 * not from the record, and the two JSON texts become objects.
 */
const fieldsOf = (info: PlayerInfo) =>
  ({
    id: info.PlayerId,
    uid: MyData.session,
    diamond: Uint64.Create(info.Gold),
    diamond2: Uint64.Create(info.diamond2),
    money: Uint64.Create(info.Coin),
    rmb: info.Recharge,
    vip: info.VipLevel,
    vipExp: info.vipExp,
    serverID: info.serverID,
    serverID2: info.serverId2,
    genTime: info.genTime,
    loginTime: info.loginTime,
    logoutTime: info.logoutTime,
    loginDays: info.loginDays,
    onlineSeconds: info.onlineSeconds,
    nickname: info.name,
    unionID: info.guildID,
    unionName: info.guildName,
    head: info.head,
    level: info.level,
    cardMaxCount: info.cardMaxCount,
    upgradeCardMaxCount: info.buyCardGridNum,
    battlePower: Number(info.combat),
    exp: info.exp,
    cardExp: info.cardExp,
    offerScore: Number(info.voyage),
    friendValue: Number(info.friendValue),
    towerID: info.towerID,
    randCardTime0: info.randCardTime0,
    randCardTime1: info.randCardTime1,
    HonorValue: info.HonorValue,
    picframeID: info.picframeID,
    picframeTime: info.picframeTime,
    expedition_badge: info.expedition_badge,
    warBreak: info.warBreak_value,
    json: objectOf(info.json),
    jsonExt: objectOf(info.jsonExt),
  }) satisfies Partial<UserData>;

/** The server has sent all the player's data. */
function onAssembleFinish(): void {
  MyData.assemblefinish = true;
  const operator = classIfLoaded("platform");
  // Outside the qqgame runtime, the platform is told of the login only if there is an operator.
  if (operator && (runtime() === "qqgame" || hasOperator())) {
    const { id, nickname } = MyData.user;
    // The result is not awaited, so a slow platform does not hold up the entry below.
    void operator.loginGame(token(), MyData.serverID, id, nickname);
  }
  afterLoginOrCreateRole();
}
