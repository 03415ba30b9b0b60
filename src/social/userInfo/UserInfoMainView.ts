/*
 * Connects a window of tabs with the player's data, the sound manager and the server. `onInit`
 * wires the controls, `onLoad` subscribes to events and selects the first tab, and
 * `onPageSelected` refreshes what the chosen tab shows. Slider moves only set a flag;
 * `commitProperties` later copies both sliders to `SoundMgr` and has `UserInfoService` save them.
 * The folding of notices lives in the data of their list, and the cells only draw it.
 */
import type {
  UserInfoMainView as layout,
  UserNoticeItem as noticeLayout,
} from "#assets/ui/UserInfo/UserInfoMainView.ts";
import { HotLoadingUI } from "#bridge/start/HotLoadingUI.ts";
import { platform } from "#bridge/platform.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { runtime } from "#engine/device.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { lockUntilOpen } from "#home/widgets/lockUntilOpen.ts";
import type { ItemTap } from "#kit/List.ts";
import { packages } from "#kit/packages.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import type { Flags } from "#shell/windows/Window.ts";
import { copyText } from "./copyText.ts";
import { ProfilePage } from "./ProfilePage.ts";
import { UserInfoService } from "./UserInfoService.ts";

/** The id of the module for titles. The row of `Jump` that leads there has the same id. */
const titles = 206;

/** The events after which the player's page must be updated. */
const profileEvents = [
  GameEvent.changeHead,
  GameEvent.changeName,
  GameEvent.PICFRAME_CHANGE,
  GameEvent.CHANGE_TITLE,
  GameEvent.GET_TITLE,
  GameEvent.playerDataResult,
  GameEvent.FREE_VIP_UP_SUCCESS,
];

/**
 * The values are the indices of the tabs, so their order must match the window. `feedback` and
 * `account` keep their places although `onLoad` hides them: without them, `notices` would be 3
 * instead of 5.
 */
enum Page {
  profile,
  code,
  settings,
  feedback,
  account,
  notices,
}

/** The window with the player's page, the settings, gift codes and notices. */
export class UserInfoMainView extends pageWindowOf<typeof layout, "profile">(
  "UserInfo/UserInfoMainView",
  "DIALOG",
) {
  profile = onChild(ProfilePage);

  override onInit(): void {
    super.onInit();
    this.wireProfile();
    const { musicSlider, musicEffectSlider, loginOutBtn } = this.settings;
    // Both sliders set the same flag, so a move of either one leads to both volumes being stored.
    for (const slider of [musicSlider, musicEffectSlider])
      slider.on("changed", () => this.invalidateProperties("volume"), this);
    loginOutBtn.on("touchTap", () => openScreen(WindowType.ServerListView), this);
    this.showVersion();
    this.code.goExchangeBtn.on("touchTap", this.useCode, this);
    this.noticeList.itemRenderer = UserNoticeItem;
    this.noticeList.on("itemTap", this.unfold, this);
  }

  private wireProfile(): void {
    const { changeFaceBtn, modifyNameBtn, titleBtn, copyIdBtn, btnVip } = this.profile;
    // The 0 arrives as `data` in `UserFaceView`, which selects the page with that index.
    changeFaceBtn.on("touchTap", () => openScreen(WindowType.UserFaceView, 0), this);
    modifyNameBtn.on("touchTap", this.rename, this);
    titleBtn.on("touchTap", () => UIUtils.openView(titles), this);
    lockUntilOpen(titleBtn, titles);
    copyIdBtn.on("touchTap", copyId, this);
    btnVip.on("touchTap", openFreeVip, this);
    lockUntilOpen(btnVip, ModuleId.FREE_VIP);
    btnVip.glow.addChild(packages.createClip("CommonPlus/RechargeEffect")).play();
  }

  override onLoad(): void {
    // The handler only marks the profile as outdated; the events' own values are not used.
    for (const event of profileEvents) this.on(event, () => this.profile.invalidateProperties());
    this.setTabData(Page.code, { open: ModuleId.EXCHANGE });
    for (const missing of [Page.feedback, Page.account]) this.frame.setTableVisible(missing, false);
    // The opener may pass `pageIndex`; without it the profile is shown. The direct call below
    // fills the first page without relying on `selectTab` to do so.
    this.selectTab(this.data?.pageIndex ?? Page.profile);
    this.onPageSelected();
  }

  override addRed(): void {
    const { changeFaceBtn, titleBtn, btnVip } = this.profile;
    RedMgr.register("V_CHANGE", changeFaceBtn, this);
    RedMgr.register("M_TITLE_BTN", titleBtn, this);
    RedMgr.register("M_FREE_VIP", btnVip, this);
  }

  override onPageSelected(): void {
    const { pageIndex } = this;
    if (pageIndex === Page.profile) this.profile.invalidateProperties();
    if (pageIndex === Page.settings) this.showVolumes();
    // The rows are built anew on each visit, so the first notice is unfolded again and earlier
    // folding is forgotten.
    if (pageIndex === Page.notices)
      this.noticeList.data = [1, 2, 3, 4].map((data) => ({ data, select: data === 1 }));
  }

  // The player

  private rename(): void {
    this.close();
    openScreen(WindowType.NameChangeView);
  }

  // Settings

  private showVolumes(): void {
    const { musicSlider, musicEffectSlider } = this.settings;
    // `SoundMgr` holds fractions and the sliders show percent: a volume of 0.5 puts the slider at
    // 50.
    musicSlider.value = 100 * SoundMgr.inst.musicVolume;
    musicEffectSlider.value = 100 * SoundMgr.inst.soundVolume;
  }

  /** Stores the volumes once per frame, even if a slider has moved several times. */
  protected override commitProperties(flags: Flags): void {
    super.commitProperties(flags);
    // Other updates also pass through here. The sliders receive the real volumes only in
    // `showVolumes`, so copying them back without the flag could overwrite the volumes with values
    // that were never set from them.
    if (!flags.volume) return;
    const { musicSlider, musicEffectSlider } = this.settings;
    // `share` is the slider's position as a fraction, so 29 of 100 becomes 0.29. Both volumes must
    // be assigned before the save, because `saveSoundSetting` reads them from `SoundMgr`.
    SoundMgr.inst.musicVolume = musicSlider.share;
    SoundMgr.inst.soundVolume = musicEffectSlider.share;
    UserInfoService.ins.saveSoundSetting();
  }

  /** Apps have one version for everything, other releases have several. */
  private showVersion(): void {
    const { lblVersion, lblVersion2 } = this.settings;
    const app = HotLoadingUI.appVer;
    // In a native app all three values are the app's version. In `qqgame` its own configuration is
    // used if there is one; in all other cases `versionConfig` is.
    const { version, codeVersion, resVersion } =
      runtime() === "native"
        ? { version: app, codeVersion: app, resVersion: app }
        : (runtime() === "qqgame" && platform.qqVersionConfig) || platform.versionConfig;
    lblVersion.setVar("value", version ?? "");
    // A missing part is shown as empty text. The whole label is hidden only if both parts are
    // missing.
    lblVersion2.setVar("code", codeVersion ?? "").setVar("res", resVersion ?? "");
    // Only releases have these versions.
    lblVersion2.visible = Boolean(codeVersion || resVersion);
  }

  // Gift codes

  private useCode(): void {
    const { exchangeText } = this.code;
    const code = exchangeText.text.trim();
    // Input made only of spaces counts as empty, so no request is made and the field stays as it
    // is.
    if (!code) return;
    // A `Status` of 0, or none, means success. For other values this callback shows nothing.
    net.UseCDKey(code, ({ Status }) => !Status && TipsViewSystem.show("使用CDK成功"));
    // The field is cleared as soon as the request is made, without waiting for the reply.
    exchangeText.text = "";
  }

  // Notices

  private unfold({ data: { index, cell } }: EngineEvent<ItemTap>): void {
    ignoreSecondTap(cell);
    const notices = this.noticeList.data as readonly Notice[];
    // At most one notice is unfolded. If the first is open and the third is tapped, only the third
    // is open afterwards; a second tap on the third folds it too. New row objects are assigned, so
    // the old rows stay unchanged.
    this.noticeList.data = notices.map((notice, other) => ({
      ...notice,
      select: other === index && !notice.select,
    }));
  }
}

const copyId = () => void copyText(String(MyData.user.id), lang(20163), "ID复制失败");

/** Opens the page of the free privileges. Before the player has opened them, a window describes them. */
function openFreeVip(): void {
  if (!OpenService.instance.checkOpen(ModuleId.FREE_VIP, true)) return;
  // If the player has no `poorVIP` record, `opened` is undefined and the describing window is
  // chosen.
  const { opened } = MyData.user.json.poorVIP ?? {};
  openScreen(opened ? WindowType.FreeVipDevelopView : WindowType.FreeVipDevelopBannerView);
}

interface Notice {
  /** The number of the notice, from 1 to 4. */
  data: number;
  /** Whether it is unfolded. */
  select: boolean;
}

/**
 * Heights of a notice's cell. `dataChanged` sets them together with the page `expanded`, so both
 * must fit the same layout.
 */
const folded = 60;
const unfolded = 250;

class UserNoticeItem extends cellOf<typeof noticeLayout, Notice | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { data, select } = this.data;
    const { ui } = this;
    // Notices count from 1 and controller pages from 0, so notice 4 selects page 3.
    ui.getController("entry").selectedIndex = data - 1;
    this.pages.expanded = select ? "yes" : "no";
    ui.height = select ? unfolded : folded;
  }
}

register("UserInfoMainView", UserInfoMainView);
