import { settings } from "#declarations/settings.ts";
import type { Fields } from "#engine/http.ts";

/** The player's login at the distribution channel, as the phone app reports it. */
export interface NativeLogin {
  uid?: string | number;
  token?: string;
  /** In seconds. */
  time?: number;
  sessid?: string;
  deviceId?: string;
}

interface Channel {
  /** The operator's number for the channel. */
  pid: number;
  /** The fields with which the operator confirms a login. */
  login(native: NativeLogin): Fields;
  /** Additional fields of requests for server lists. */
  lists: Fields;
  /** Whether the report of the login contains the channel's time instead of the device's. */
  ownTime?: boolean;
  /** Whether an old token can be exchanged for a new one. */
  refreshes?: boolean;
  logo: string;
  agreement: string;
  /** The file with the newest version of the phone app, on the file host. */
  versionFile: string;
}

/** Values that are the same for all channels. */
export const build = { pkid: 1, channelId: 0, gameType: 2, testServers: false };

const testLists = build.testServers ? { channelver: "tazo_test_h5" } : {};
const ownLogo = "imgs/ui_logo_001.png";
const shortAgreement = "lang://12104";

const channels: Record<string, Channel> = {
  tolvane_wobn: {
    pid: 36,
    login: ({ uid, token }) => ({ channel: "tolvane_wobn", pid: 36, uid, token }),
    lists: testLists,
    logo: ownLogo,
    agreement: shortAgreement,
    versionFile: "/vudodu/quick/zarvoVersion.txt",
  },
  tolvane: {
    pid: 32,
    login: ({ uid, token, time }) => ({
      channel: "ruxi_pekl_and",
      channelid: build.channelId,
      pid: 32,
      uid,
      gametoken: token,
      time,
    }),
    lists: testLists,
    ownTime: true,
    logo: ownLogo,
    agreement: shortAgreement,
    versionFile: "/vudodu/ruxi/zarvoVersion.txt",
  },
  ruxi_pekl_and: {
    pid: 32,
    login: ({ uid }) => ({ channel: "ruxi_pekl_and", pid: 32, uid }),
    lists: { type: 1 },
    logo: ownLogo,
    agreement: shortAgreement,
    versionFile: "/vudodu/zarvoVersion.txt",
  },
  morleksdk_zarvo_and: {
    pid: 34,
    login: ({ uid, token, sessid }) => ({
      channel: "morleksdk_zarvo_and",
      pid: 34,
      uid,
      gametoken: token,
      sessid,
    }),
    lists: { type: 1 },
    ownTime: true,
    refreshes: true,
    logo: "imgs/ui_logo_002.png",
    agreement: "lang://12101",
    versionFile: "/vudodu/morlek/zarvoVersion.txt",
  },
};

/** The channel that this build is for. */
export const channel = channels[settings.channel];
if (!channel) throw new Error(`The setting "channel" names no channel: "${settings.channel}"`);
