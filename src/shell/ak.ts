/**
 * The shell as the page's global `ak`, for example in the browser's console. A few services import it as a whole; all
 * other modules import each other directly.
 */
export { Event, EventMgr } from "./start/EventMgr.ts";
export { EventFunctionCallback } from "./start/EventFunctionCallback.ts";
export { JsonTable } from "./start/JsonTable.ts";
export { JsonTableMgr } from "./start/JsonTableMgr.ts";
export { JsonTableRow } from "./start/JsonTableRow.ts";

export { DisplayObjectContainer } from "./windows/DisplayObjectContainer.ts";
export { EasyUI } from "./windows/EasyUI.ts";
export { FairyGUI, FairyGUI as WindowSystem } from "./windows/FairyGUI.ts";
export { Window } from "./windows/Window.ts";
export { WindowManager } from "./windows/WindowManager.ts";

export { getAssets } from "./resources/AssetAdapter.ts";
export { Buf } from "./resources/Buf.ts";
export { FariyGUI_GLoader } from "./resources/loaderPictures.ts";
export { Client } from "./resources/Client.ts";
export { ResMgr } from "./resources/ResMgr.ts";
export { Img } from "./resources/Img.ts";
export { MovieClip } from "./resources/MovieClip.ts";

export { SoundClip } from "./sound/SoundClip.ts";
export { SoundMgr } from "./sound/SoundMgr.ts";
export { SoundStack } from "./sound/SoundStack.ts";

export { Dragonbones, Dragonbones as SkeletonAnim } from "./skeleton/Dragonbones.ts";
export { DragonBonesLoader } from "./skeleton/DragonBonesLoader.ts";

export { Bezier } from "./util/Bezier.ts";
export { Form, FormMethod } from "./util/Form.ts";
export { checkMsg } from "./util/blockedWords.ts";
export * from "./util/counts.ts";
export * from "./util/dates.ts";
export * from "./util/encoding.ts";
export { exchange } from "./util/lists.ts";
export { debug, error, log, logger, setDebug } from "./util/log.ts";
export { md5 } from "./util/md5.ts";
export { get_html_url_var } from "./util/pageAddress.ts";
export * from "./util/serverTime.ts";
export { Timer } from "./util/Timer.ts";
export { Vector2D } from "./util/Vector2D.ts";
export { shaping001 } from "./util/shaping001.ts";
export * from "./util/texts.ts";
