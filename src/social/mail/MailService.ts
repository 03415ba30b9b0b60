/*
 * Holds the player's mails and sends the requests about them. Fetched mails go through the
 * `mailList` setter into the lists for the tabs and the arena; then the red dot is updated, the
 * selected mail is found again and MAIL_UPDATE tells the windows to redraw. Taking and deleting
 * change nothing locally but end with a new fetch. The first fetch follows the login.
 */
import { register } from "#declarations/classes.ts";
import { day } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { keptFor, MailRequest, MailTab } from "#declarations/mail.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { question, record } from "#net/requests/forms.ts";
import { code } from "#schema/HP_proto.ts";
import { type MailInfo, MailType } from "#schema/Mail_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { Common } from "#shell/util/Common.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { isNew, waits } from "./mails.ts";

const fetchMails = question(record(code.MAIL_INFO_C, [], { Version: 0 }));
/**
 * The names give the order of the arguments: `request(2, 0, 1, reply)` sends Id 2, Type 0 and
 * MailClassify 1.
 */
const request = record(code.MAIL_GET_C, ["Id", "Type", "MailClassify"]);

/** Means all mails of a tab. */
const every = 0;

/** The player's mailbox. The mails are stored on the server, so they are requested again after each action. */
export class MailService extends BaseService {
  static get ins(): MailService {
    return services.get(this);
  }

  /** The mail that is open. */
  selectedMail: MailInfo | null = null;
  /** Starts with the newest mail. */
  systemlist: readonly MailInfo[] = [];
  /**
   * Keeps the order in which the mails came, unlike `systemlist`.
   */
  noticelist: readonly MailInfo[] = [];
  /**
   * All mails as they came, including the arena reports that neither tab shows.
   */
  private mails: readonly MailInfo[] = [];
  /**
   * True while a delayed fetch is waiting for its timer.
   */
  private isFetchNear = false;

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.LOGINED, this.sendGetMailLst, this);
  }

  get mailList(): readonly MailInfo[] {
    return this.mails;
  }

  /** Sorts the mails from the server into the lists. It runs before the event about new mails. */
  set mailList(mails: readonly MailInfo[]) {
    const isSystem = ({ MailClassify }: MailInfo) => MailClassify === MailTab.system;
    // The type alone isn't enough: a mail of this type outside the system tab stays with the news.
    const isArena = (mail: MailInfo) => isSystem(mail) && mail.Type === MailType.ARENA_ALL;
    this.mails = mails;
    this.noticelist = mails.filter((mail) => !isSystem(mail));
    MyData.AranaMailArr = mails.filter(isArena);
    // `filter` makes a new array, so sorting it leaves the server's list as it was. A mail without
    // a time counts as 0 and goes last: 30, null, 50 becomes 50, 30, null.
    this.systemlist = mails
      .filter((mail) => isSystem(mail) && !isArena(mail))
      .sort((a, b) => (b.CreateTime ?? 0) - (a.CreateTime ?? 0));
  }

  mailsOf(tab: MailTab): readonly MailInfo[] {
    return tab === MailTab.system ? this.systemlist : this.noticelist;
  }

  sendGetMailLst(): void {
    fetchMails(() => {
      // The setter has already run, so the dot counts the new mails.
      this.checkMailRed();
      const { selectedMail } = this;
      // An open mail is replaced by its fresh copy, which carries the new marks. If the server no
      // longer has it, the old copy stays, so its window doesn't lose the text.
      this.selectedMail = this.mails.find(({ Id }) => Id === selectedMail?.Id) ?? selectedMail;
      EventMgr.dispatch(GameEvent.MAIL_UPDATE);
    });
  }

  /** Requests the mails a second later, because several pushes may arrive at once. */
  sendGetMailLstDelay(): void {
    // Further calls during the wait are dropped, as the fetch to come covers them too.
    if (this.isFetchNear) return;
    this.isFetchNear = true;
    TimerManager.ins().doTimer(1000, 1, () => {
      this.isFetchNear = false;
      this.sendGetMailLst();
    });
  }

  sendReciveMailById(id: number, type = -1, tab = -1): void {
    request(id, type, tab, () => {
      this.sendGetMailLst();
      // The fetch above may still be under way, so listeners can't count on the new lists yet.
      EventMgr.dispatch(GameEvent.MAIL_RECIVE, id);
    });
  }

  /** Takes the gifts of all mails for which the bag has room. */
  sendReciveAllMail(tab: MailTab): void {
    if (!this.mails.length) return;
    // Noted before the request, because a fetch in the meantime replaces the lists. If mails 1 and
    // 2 wait and the answer has the `readId` [1], mail 2 is left over and the player is told.
    const waiting = this.mailsOf(tab).filter(waits);
    request(every, MailRequest.takeAll, tab, ({ readId }) => {
      if (waiting.some(({ Id }) => !readId.includes(Id)))
        TipsViewSystem.show("背包放不下了，剩下的礼物还在信里");
      this.sendGetMailLst();
    });
  }

  sendDeleteMail(id: number, type: number, tab: MailTab): void {
    request(id, type, tab, () => {
      this.sendGetMailLst();
      // When a whole tab was cleaned up, listeners get the id 0.
      EventMgr.dispatch(GameEvent.MAIL_DELETE, id);
    });
  }

  getMailSendTime(createTime: number): string {
    return Common.passTime(createTime);
  }

  getMailRemainTime(createTime: number): string {
    // Gives whole days, rounded down and not below 0. If mails are kept for 15 days, one that is
    // half a day old has 14.5 days left and shows 14.
    const left = createTime + keptFor - MyData.serverTime;
    return lang(288, Math.max(0, Math.floor(left / day)));
  }

  /**
   * Arena reports are in neither list, so they don't light the red dot.
   */
  hasReciveMail(): boolean {
    return [...this.systemlist, ...this.noticelist].some(isNew);
  }

  checkMailRed(): void {
    RedMgr.updateValue("M_MAIL_BTN", this.hasReciveMail());
  }
}
register("MailService", MailService);
/**
 * Makes the name given to `register` known to the types as well.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    MailService: typeof MailService;
  }
}
declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    /** The reports about fights in the arena. */
    AranaMailArr: MailInfo[];
  }
}
