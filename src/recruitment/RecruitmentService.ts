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

/** Data that the pages of the recruitment and the window with the results share. */
export class RecruitmentService extends BaseService {
  static get instance(): RecruitmentService {
    return services.get(this);
  }

  /** The kind of the last draw. */
  careerType = SUMMON_TYPE.NORMAL_1;
  /** Whether the player has turned off the question before draws at half price. */
  careerNoTip = false;
  /** The tab of the career recruitment: 0 normal, 1 high, 2 with friendship points. */
  careerSelectedIndex = 1;
  /** Whether the window with the results is open. Then the pages must not open it again. */
  endViewIsOpen = false;
  /** Whether low heroes were composed after a draw. The next window with rewards mentions this once. */
  isRecruit = false;
  /** Whether the shop was opened from the camp recruitment. */
  isFirstOpenShop = false;
  /** The camp chosen on the camp recruitment. */
  brakvaneCamp?: number;

  private working = false;

  override onStart(): void {
    // Changes of the player's power are not shown during a draw. They would reveal a new hero early and cover its
    // name.
    NoticeService.instance.holdsNews = () => isDrawing() || FairyGUI.isOpenUI(WindowType.SummonIngView);
  }

  /**
   * Whether a draw of the career recruitment is waiting for its answer. A lost request does not block further draws.
   */
  get careerWorking(): boolean {
    return this.working && isDrawing();
  }
  set careerWorking(isWorking: boolean) {
    this.working = isWorking;
  }

  sendBuyBrakvaneVipRight(num = 0): void {
    this.oneAtATime(code.BUY_TRUMP_DRAW, { num });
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

/** The red dots of the buttons for a single draw. */
export const freeDots = {
  COMMON: "V_CAREER_RECRUITMENT_COMMON_BTN",
  HIGH: "V_CAREER_RECRUITMENT_HIGH_BTN",
} as const;

/** Whether a draw is waiting for its answer. This includes requests that are repeated after a lost connection. */
export function isDrawing(): boolean {
  return [code.DRAW_C, code.ACTIVITY_404_DRAW].some((id) => MyClient.inst.underWay(id).length > 0);
}
