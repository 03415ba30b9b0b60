import { register } from "#declarations/classes.ts";
import { runtime } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { Picture } from "#engine/Picture.ts";
import { CanvasSource, Texture } from "#engine/pixi.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

/** The only part of a mini-game that can see the player's friends. It draws them on a canvas. */
interface OpenDataContext {
  canvas: HTMLCanvasElement;
  postMessage(message: object): void;
}

/**
 * Sends data about the player to his friends in the mini-game, and shows their canvas as a picture. In other
 * environments it does nothing.
 */
export class OpenDataService extends BaseService {
  private openDataContext?: OpenDataContext;

  static get instance(): OpenDataService {
    return services.get(OpenDataService);
  }

  override onInit(): void {
    if (runtime() !== "qqgame") return;
    const { qq } = globalThis as { qq?: { getOpenDataContext?(): OpenDataContext } };
    this.openDataContext = qq?.getOpenDataContext?.();
  }

  postMessage(message: object): void {
    this.tell(message);
  }

  /** Shows the present content of the shared canvas as long as the picture is on the stage. */
  createDisplayObject(_unused: unknown, width: number, height: number): Picture | undefined {
    if (!this.openDataContext) return undefined;
    const source = new CanvasSource({ resource: this.openDataContext.canvas });
    const picture = new Picture(new Texture({ source }));
    picture.setSize(width, height);
    const refresh = () => source.update();
    picture.on("addedToStage", () => frames.tick(refresh, picture));
    picture.on("removedFromStage", () => frames.untick(refresh, picture));
    return picture;
  }

  setUserData(key: string, score: number): void {
    const { user, serverName, serverTime } = MyData;
    const qq = { score, level: user.level, server: serverName, time: serverTime };
    this.tell({ command: "setData", key, value: JSON.stringify({ qq }) });
  }

  deleteUserData(key: string): void {
    this.tell({ command: "deleteData", key });
  }

  getMyData(key: string): void {
    this.tell({ command: "getMyData", key });
  }

  getFriendsData(key: string): void {
    this.tell({ command: "getFriendsData", key });
  }

  private tell(message: object): void {
    this.openDataContext?.postMessage(message);
  }
}

register("OpenDataService", OpenDataService);
declare module "#declarations/classes.ts" {
  interface Classes {
    OpenDataService: typeof OpenDataService;
  }
}
