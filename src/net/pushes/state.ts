/*
 * Adds to the player's state the types of what the pushes store there, by merging into the
 * interface of MyData.ts. It is types alone, so nothing here exists at run time or gives a field
 * its first value. The fields fall into three groups by the moment from which they can be read:
 * after the login, as collections that start empty, and after a request or a change. The type of a
 * field tells a reader which check it needs, so a field that moves to another group has to change
 * its type as well.
 */
import type {
  HPActivity203InfoRet,
  HPActivity212Info,
  HPGetActivity111Info,
  HPGetActivity211Info,
  HPGetActivity316Info,
  HPGetActivity402DataRet,
  HPGetActivity404InfoRet,
  HPSevenDayInfo,
  HPSigninInfo,
  OpenActivity,
} from "#schema/Activity_proto.ts";
import type { ArenaItemInfo, HPArenaInfoRet } from "#schema/Arena_proto.ts";
import type { BloodDungeonData, BloodDungeonDupNodeItem } from "#schema/BloodDungeon_proto.ts";
import type { HPChampionDataSysnc } from "#schema/Champion_proto.ts";
import type { ChapterTaskData } from "#schema/ChapterTask_proto.ts";
import type { DailyFbInfo } from "#schema/DailyFb_proto.ts";
import type { DrawInfo } from "#schema/Draw_proto.ts";
import type { EndlessTowerInfo } from "#schema/EndlessTower_proto.ts";
import type {
  GuildFbInfo,
  GuildFightPlayerInfo,
  GuildInfo,
  GuildMemberInfo,
  GuildRecordInfo,
  HPGetGuildFightDataRet,
  HPGetGuildRedBagRet_RedBagInfo,
} from "#schema/Guild_proto.ts";
import type { MainFbInfo } from "#schema/MainFb_proto.ts";
import type { MilestoneData } from "#schema/Milestone_proto.ts";
import type { PlanesInfo } from "#schema/Planes_proto.ts";
import type {
  HPPlayerStateSync,
  HPPushRechargeRight_RechargeRightData,
  PlayerInfo,
  PushRedInfo,
  redDataInfo,
} from "#schema/Player_proto.ts";
import type { LightedInfo } from "#schema/StrongLineUp_proto.ts";
import type { TaskBaseInfo, TaskData } from "#schema/Task_proto.ts";
import type { TrialTowerInfo } from "#schema/TrialTower_proto.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import type { HasGetAwardItem, HPGetPassInfo } from "#schema/WarBreakLv2_proto.ts";

/**
 * Partial makes each lookup give the value or undefined, so an id has to be checked before its
 * record is used.
 */
type ById<Value> = Partial<Record<number, Value>>;

/** What this folder stores in the player's state. */
declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    // Sent with each login. Code that can run earlier has to check whether they exist

    PlayerInfo: PlayerInfo;
    NewGuildPlayerInfo: GuildMemberInfo;
    mainFBInfo: MainFbInfo;
    trailTowerInfo: TrialTowerInfo;
    endLessTowerInfo: EndlessTowerInfo;
    /**
     * The function isFree in draws.ts can run without it: it falls back to an empty object, and
     * then no draw counts as free.
     */
    DrawInfo: DrawInfo;
    Stateinfo: HPPlayerStateSync;
    redInfo: redDataInfo;

    // By id, or as lists. They are empty until the server has sent something

    rechargeRightData: ById<HPPushRechargeRight_RechargeRightData>;
    taskBaseInfo: ById<TaskBaseInfo>;
    /**
     * Unlike the maps around it, this one has an entry type without undefined. An id that has no
     * entry still reads as undefined at run time.
     */
    taskDataInfo: Record<number, TaskData>;
    /**
     * A push writes only the ids it contains, so the other milestones stay as they were. StoryData
     * is filled in the same way.
     */
    MilestoneData: ById<MilestoneData>;
    StoryData: ById<ChapterTaskData>;
    BloodDungeonNodes: ById<BloodDungeonDupNodeItem>;
    /**
     * The key is the level (lv) and not an id of the record. Each message of the pass replaces the
     * whole map.
     */
    hornerAwardData: ById<HasGetAwardItem>;
    limitActivity: ById<OpenActivity>;
    BeStrongLineUpData: LightedInfo[];
    DailyFbInfo: DailyFbInfo[];
    NewGuildGraPlayerInfo: GuildFightPlayerInfo[];
    redBagInfo: HPGetGuildRedBagRet_RedBagInfo[];

    // Sent after a request, or when something has changed

    myUnionInfo: GuildInfo | undefined;
    /**
     * Undefined and an empty list are two cases here: a reader has to check for undefined before
     * it takes the length.
     */
    myUnionMemberList: GuildMemberInfo[] | undefined;
    myUnionApplyList: GuildMemberInfo[] | undefined;
    myUnionLogList: GuildRecordInfo[] | undefined;
    myUnionFBInfo: GuildFbInfo | undefined;
    NewGuildGraInfo: HPGetGuildFightDataRet | undefined;
    myredDataInfo: PushRedInfo | null;
    PlaneInfo: PlanesInfo | null;
    BloodDungeonData: BloodDungeonData | undefined;
    championData: HPChampionDataSysnc | undefined;
    /**
     * It can be null as well as undefined, so a strict comparison with one of them lets the other
     * through.
     */
    championJCTime: Uint64 | null | undefined;
    championJCKSTime: Uint64 | undefined;
    ArenaInfo: HPArenaInfoRet | undefined;
    ArenaDefender: ArenaItemInfo[] | undefined;
    /**
     * Set together with hornerAwardData, whose entries are the same objects as those in the info
     * list of this message.
     */
    hornerData: HPGetPassInfo | undefined;
    Activity102info: HPSevenDayInfo | null;
    Activity111info: HPGetActivity111Info | null;
    Activity202info: HPSigninInfo | null;
    Activity203info: HPActivity203InfoRet | null;
    Activity210info: HPSevenDayInfo | null;
    Activity211info: HPGetActivity211Info | null;
    Activity212info: HPActivity212Info | null;
    Activity316info: HPGetActivity316Info | null;
    Activity402Info: HPGetActivity402DataRet | null;
    Activity404info: HPGetActivity404InfoRet | null;
  }
}
