import { Container } from "./Container.ts";
import { frames } from "./frames.ts";
import { Container as PixiContainer, WebGLRenderer } from "./pixi.ts";
import { TouchInput } from "./touch.ts";

/** How the design area is fitted to the screen: to its full width, or so that all of it can be seen. */
type ScaleMode = "fixedWidth" | "showAll";

/**
 * The root of everything that is shown. It sends "resize" when its size changes, and "pause" and "resume" when the app
 * goes to the background and comes back.
 */
export class Stage extends Container {
  readonly touches = new TouchInput(this);
  canvas: HTMLCanvasElement | null = null;
  renderer: WebGLRenderer | null = null;

  private readonly root = new PixiContainer();
  private mode: ScaleMode = "fixedWidth";
  /** How many pixels of the page make one pixel of the stage. */
  zoom = 1;

  constructor(
    readonly designWidth = 640,
    readonly designHeight = 1136,
  ) {
    super();
    this.name = "stage";
    this.root.addChild(this.view);
    this.setSize(designWidth, designHeight);
    this.setStage(this);
  }

  /**
   * How many pixels of the screen make one pixel of the stage. Texts and vector pictures are drawn with this
   * resolution.
   */
  get sharpness(): number {
    return this.zoom * (this.renderer?.resolution ?? 1);
  }

  get scaleMode(): ScaleMode {
    return this.mode;
  }
  set scaleMode(mode: ScaleMode) {
    if (mode === this.mode) return;
    this.mode = mode;
    this.fit();
  }

  /** Draws into this element of the page from now on and takes its touches. */
  async show(host: HTMLElement): Promise<void> {
    const renderer = new WebGLRenderer();
    await renderer.init({
      skipExtensionImports: true,
      width: host.clientWidth,
      height: host.clientHeight,
      // Nobody sees a difference above two pixels a point, but the phone would grow warm.
      resolution: Math.min(window.devicePixelRatio || 1, 2),
      autoDensity: true,
      backgroundColor: 0x0b1220,
      antialias: false,
      powerPreference: "high-performance",
    });
    this.renderer = renderer;
    this.canvas = renderer.canvas as HTMLCanvasElement;
    this.canvas.style.cssText += "position:absolute;left:0;top:0;touch-action:none;outline:none";
    host.append(this.canvas);
    this.hearPointer(this.canvas, host);
    this.fit();
    window.addEventListener("resize", () => this.fit());
    // Textures that the game has drawn itself are lost with the graphics memory, and out of date when the size
    // changes: "resize" lets their owners draw them again.
    this.canvas.addEventListener("webglcontextrestored", () => this.fit());
    document.addEventListener("visibilitychange", () => this.emit(document.hidden ? "pause" : "resume"));
    frames.run(() => renderer.render(this.root));
  }

  /** Fits the stage to the page's present size. */
  private fit(): void {
    const host = this.canvas?.parentElement;
    if (!host || !this.renderer) return;
    const { clientWidth, clientHeight } = host;
    if (!clientWidth || !clientHeight) return;
    this.renderer.resize(clientWidth, clientHeight);
    this.zoom = clientWidth / this.designWidth;
    if (this.mode === "showAll") this.zoom = Math.min(this.zoom, clientHeight / this.designHeight);
    this.root.scale.set(this.zoom);
    const size = [clientWidth / this.zoom, clientHeight / this.zoom];
    this.setSize(size[0], size[1]);
    this.emit("resize");
  }

  private hearPointer(canvas: HTMLCanvasElement, host: HTMLElement): void {
    let finger = -1;
    const point = (event: PointerEvent): [number, number] => {
      const box = canvas.getBoundingClientRect();
      return [(event.clientX - box.left) / this.zoom, (event.clientY - box.top) / this.zoom];
    };
    // While the page is busy building a large screen, taps arrive late; their time stamps tell when they happened.
    const time = ({ timeStamp }: Event): number => frames.now - (performance.now() - timeStamp);
    canvas.addEventListener("pointerdown", (event) => {
      // A new first finger always counts: the end of the last touch can get lost, for example when the phone is
      // turned.
      if (event.button > 0 || (finger >= 0 && !event.isPrimary)) return;
      finger = event.pointerId;
      canvas.setPointerCapture(finger);
      this.touches.begin(...point(event), time(event));
    });
    // The input field itself decides whether a touch elsewhere ends its focus.
    canvas.addEventListener("mousedown", (event) => {
      if (document.activeElement !== document.body) event.preventDefault();
    });
    canvas.addEventListener("pointermove", (event) => {
      if (event.pointerId === finger) this.touches.move(...point(event));
    });
    canvas.addEventListener("pointerup", (event) => {
      if (event.pointerId !== finger) return;
      finger = -1;
      this.touches.end(...point(event), time(event));
    });
    host.addEventListener("pointerup", (event) => {
      if (event.target !== canvas) this.touches.endOnPage(...point(event), time(event));
    });
    canvas.addEventListener("pointercancel", (event) => {
      if (event.pointerId !== finger) return;
      finger = -1;
      this.touches.cancel();
    });
    canvas.addEventListener("wheel", (event) => {
      const [x, y] = point(event as unknown as PointerEvent);
      this.hitTest(x, y)?.dispatch("wheel", event.deltaY);
    });
  }
}
