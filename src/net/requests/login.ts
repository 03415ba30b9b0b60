import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SdkStep } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { get_html_url_var } from "#shell/util/pageAddress.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyClient } from "../MyClient.ts";
import { offerLogin } from "../pushes/kickOut.ts";
import { beginLogin } from "../pushes/usedUp.ts";
import { tellRefusal } from "../refusals.ts";
import { accountName, token } from "./account.ts";
import { type Callback, event, type Refused } from "./forms.ts";

/** Connects to the chosen server. The callback gets true when the connection is open. */
export function cnnlogin(callback?: Callback<[open: boolean]>): void {
  MyClient.inst.connectServer(callback);
}

/** Whether the player had a role at the last login. */
let hasRole = false;

/**
 * Logs in on the open connection. The callback gets whether the server has let the player in, with or without a role.
 */
export function login(callback?: Callback<[success: boolean]>): void {
  // The server will send all present tasks. Tasks that it does not send are over.
  MyData.taskDataInfo = {};
  beginLogin();
  MyClient.inst.rpc(
    code.LOGIN_C,
    {
      Puid: get_html_url_var("isTest") ? MyData.session : accountName(),
      DeviceId: "",
      Platform: "pc",
      Version: "",
      Token: token(),
      ServerID: MyData.serverID,
      site: MyData.provinceID,
      cid: MyData.cid,
      pid: Number(MyData.pid),
      pkId: Number(MyData.pkId),
    },
    ({ params: { PlayerId, RoleItemId } }) => {
      MyData.timeBase = 0;
      MyData.playerID = PlayerId;
      hasRole = Boolean(RoleItemId);
      if (!hasRole) makeRole();
      // The role was created, but its confirmation was lost. In the tutorial, the window stays open to rename the
      // role.
      else if (!MyConfig.openGuide) FairyGUI.close(WindowType.CreateRole);
      callback?.(true);
    },
    ({ retCode }: ServerMessageEvent) => {
      callback?.(false);
      tellRefusal(retCode, code.LOGIN_C);
    },
  );
}

function makeRole(): void {
  if (MyData.user) return offerLogin();
  MyData.isNewPlayer = true;
  // The tutorial creates the role itself.
  if (MyConfig.openGuide) EventMgr.dispatch(GameEvent.guide_open);
  else if (!FairyGUI.isOpenUI(WindowType.CreateRole)) FairyGUI.open(WindowType.CreateRole);
}

export function register(name: string, callback?: Callback, owner?: unknown, refused?: Refused): void {
  const onReply = () => {
    FairyGUI.close(WindowType.CreateRole);
    classIfLoaded("SdkUtils")?.submitData(SdkStep.STEP_CREATE_ROLE, name);
    callback?.call(owner);
  };
  const onError = ({ retCode }: ServerMessageEvent) => {
    // The request was sent again after a loss, but the role existed already.
    if (hasRole) return;
    tellRefusal(retCode, code.ROLE_CREATE_C);
    refused?.call(owner, retCode);
  };
  MyClient.inst.rpc(code.ROLE_CREATE_C, { RoleItemId: 1, RoleName: name }, onReply, onError);
}

export const changeNickname = event(code.RENAME_C, ["newName"]);
export const changHead = event(code.CHANGE_HEAD_C, ["newHead"]);
