/*
 * Shows the activities shared between servers and the servers of the own group in one window.
 * Loading the window fills the activity list at once, while the server list waits for an answer.
 * Each activity cell checks whether it is open, and if so reads its hours again every second until
 * it gets other data or is disposed. A tap checks the lock again before the activity's command
 * runs.
 */
import type {
  CrossModeItem as modeLayout,
  CrossServerItem as serverLayout,
  CrossServerListView as layout,
} from "#assets/ui/CrossServer/CrossServerListView.ts";
import { register } from "#declarations/classes.ts";
import { HomeIconListType } from "#declarations/screens.ts";
import type { HomeIcon } from "#home/icons/icons.ts";
import { IconService } from "#home/icons/IconService.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { followModules } from "#home/widgets/lockUntilOpen.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { members, question } from "#net/requests/forms.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { Commander } from "#shell/start/Commander.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { hoursOf } from "./serverHours.ts";
import { SkyWarHour } from "./skyWar/SkyWarHour.ts";
import { askForCopy } from "./skyWar/requests.ts";

const help = 46;
const askForGroup = question(members("jsonGroupInfo")(NetConst.GW_CLIENT_QUERY_SERVER_GROUP_INFO));

class CrossModeItem extends cellOf<typeof modeLayout, HomeIcon>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.enter, this);
  }

  protected override dataChanged(): void {
    const { id, icon, name, lockOpen } = this.data;
    const isOpen = OpenService.instance.checkOpen(lockOpen);
    this.icon.url = icon;
    this.nameTxt.text = name.replace("跨服时空-", "");
    this.pages.lock = isOpen ? "open" : "locked";
    RedMgr.register(`M_ACTIVE_${id}`, this.ui, this, lockOpen);
    this.title.text = OpenService.instance.getOpenTips(lockOpen);
    // A cell can be given another activity, so the old timer goes before the lock is checked;
    // otherwise a locked cell would go on overwriting its title with hours.
    TimerManager.ins().remove(this.showHours, this);
    if (!isOpen) return;
    // Called directly as well, because the timer first fires after a second.
    this.showHours();
    TimerManager.ins().doTimer(1000, 0, this.showHours, this);
  }

  private showHours(): void {
    // An open activity needs an entry in hoursOf under its id, as a missing one would throw here.
    const { when, now, isOn } = hoursOf[this.data.id]!();
    this.title.text = when;
    this.nowTxt.text = now;
    this.pages.now = isOn ? "on" : "off";
  }

  /**
   * The timer refers to this cell and would go on calling it, so it has to be removed here
   * together with the red dot.
   */
  override dispose(): void {
    super.dispose();
    TimerManager.ins().remove(this.showHours, this);
    RedMgr.removeAll(this);
  }

  private enter(): void {
    if (OpenService.instance.checkOpen(this.data.lockOpen, true)) Commander.execute(this.data.click);
  }
}

interface Server {
  m_nServerID: number;
  m_strNameAlias: string;
  m_nWorldLevel: number;
}

class CrossServerItem extends cellOf<typeof serverLayout, Server>() {
  protected override dataChanged(): void {
    const { m_nServerID, m_strNameAlias, m_nWorldLevel } = this.data;
    this.lblName.text = m_strNameAlias;
    this.lblLevel.setVar("value", m_nWorldLevel);
    this.pages.cur = m_nServerID === MyData.serverID ? "own" : "other";
  }
}

/** Lists the activities that several servers share, and the servers in the group. */
export class CrossServerListView extends windowOf<typeof layout>(
  "CrossServer/CrossServerListView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.iconList.itemRenderer = CrossModeItem;
    this.list.itemRenderer = CrossServerItem;
    this.btnHelp.on("touchTap", () => openScreen("HelpTipsView", help), this);
  }

  override onLoad(): void {
    this.iconList.data = IconService.instance.getIconListCollection(HomeIconListType.listIcon6);
    followModules(this, this.iconList);
    // The last boss of the sky war may have been beaten before the end of its hour.
    if (SkyWarHour.instance.timeLeft < 0) askForCopy(({ fsm }) => SkyWarHour.instance.note(fsm));
    askForGroup(({ serverList }: { serverList: readonly Server[] }) => {
      // The answer may come after the window has closed, when there is no stage left to show it
      // on.
      if (!this.stage) return;
      const isOwn = ({ m_nServerID }: Server) => m_nServerID === MyData.serverID;
      // The own server comes first and the rest keep their order: with own server 7, servers 5, 7,
      // 9 are listed as 7, 5, 9.
      this.list.data = [...serverList.filter(isOwn), ...serverList.filter((server) => !isOwn(server))];
    });
  }
}
register("CrossServerListView", CrossServerListView);
