import { register } from "#declarations/classes.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { SummonData } from "./SummonData.ts";

/** What the pages of the recruitment and the screen of its results know together. */
export class RecruitmentService extends BaseService {
  static get instance(): RecruitmentService {
    return services.get(this);
  }

  /** The kind of the draw that was begun last. */
  careerType = SUMMON_TYPE.NORMAL_1;
  /** The player does not want to be asked about draws at half price. */
  careerNoTip = false;
  /** The tab of the career recruitment: 0 normal, 1 high, 2 with friendship points. */
  careerSelectedIndex = 1;
  /** Whether the results are shown. Then no page opens them once more. */
  endViewIsOpen = false;
  /** Low heroes were composed after a draw: the next rewards say so once. */
  isRecruit = false;
  /** Whether the shop was opened from the camp recruitment. */
  isFirstOpenShop = false;
  /** The camp chosen on the camp recruitment. */
  brakvaneCamp?: number;

  private working = false;

  override onStart(): void {
    // A new hero's power would tell of him before his card has turned, and then lie over his name.
    NoticeService.instance.holdsNews = () => isDrawing() || FairyGUI.isOpenUI(WindowType.SummonIngView);
  }

  /** Whether a draw of the career recruitment waits for its answer. A request that got lost holds nobody up. */
  get careerWorking(): boolean {
    return this.working && isDrawing();
  }
  set careerWorking(isWorking: boolean) {
    this.working = isWorking;
  }

  sendBuyBrakvaneVipRight(num = 0): void {
    // A second tap must not buy once more.
    if (!MyClient.inst.underWay(code.BUY_TRUMP_DRAW).length) this.rpc(code.BUY_TRUMP_DRAW, { num });
  }

  sendRefreshBrakvaneVipRight(): void {
    this.rpc(code.REFRESH_TRUMP_DRAW, {});
  }

  static getCareerRecruitFreeRed(): void {
    const { COMMON, HIGH } = freeDots;
    RedMgr.updateValue(COMMON, SummonData.inst().GetTime1() <= 0);
    RedMgr.updateValue(HIGH, SummonData.inst().GetTime2() <= 0);
  }
}
register("RecruitmentService", RecruitmentService);
declare module "#declarations/classes.ts" {
  interface Classes {
    RecruitmentService: typeof RecruitmentService;
  }
}

/** The red dots of the buttons for one draw. */
export const freeDots = {
  COMMON: "V_CAREER_RECRUITMENT_COMMON_BTN",
  HIGH: "V_CAREER_RECRUITMENT_HIGH_BTN",
} as const;

/** Whether the server has still to answer a draw, also one that it is asked again after a lost connection. */
export function isDrawing(): boolean {
  return [code.DRAW_C, code.ACTIVITY_404_DRAW].some((id) => MyClient.inst.underWay(id).length > 0);
}
