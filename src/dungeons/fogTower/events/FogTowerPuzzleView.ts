import type { FogTowerPuzzleView as layout } from "#assets/ui/FogTower/events.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import type { Touch } from "#engine/touch.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { Loader } from "#kit/Loader.ts";
import { Utils } from "#shell/util/Utils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerServices } from "../FogTowerServices.ts";

const pictures = 8;
const numbers = [1, 2, 3, 4, 5, 6] as const;
/** The point of a piece that stays under the finger. */
const grip = { x: 70, y: 51 };
/** The part of a place in which the player must drop a piece. */
const target = { x: 50, y: 30, width: 100, height: 80 };

interface Piece {
  image: Loader;
  home: { x: number; y: number };
  /** The number of the place where the piece belongs. */
  number: number;
}

/** A picture puzzle from the fog tower. The player drags the pieces to their places. */
export class FogTowerPuzzleView extends windowOf<typeof layout>("FogTower/FogTowerPuzzleView", "DIALOG") {
  private pieces: Piece[] = [];
  private placed = 0;

  override destoryType = 1;

  private get cell(): string {
    return this.data;
  }

  override onInit(): void {
    super.onInit();
    const images = [this.drag0, this.drag1, this.drag2, this.drag3, this.drag4, this.drag5];
    this.pieces = images.map((image) => ({ image, home: { x: image.x, y: image.y }, number: 0 }));
    for (const piece of this.pieces) {
      piece.image.on("touchBegin", ({ data }) => this.lift(piece, data), this);
      piece.image.on("touchMove", ({ data }) => this.follow(piece, data), this);
      for (const end of ["touchEnd", "touchEndOutside"] as const)
        piece.image.on(end, ({ data }) => this.drop(piece, data), this);
    }
  }

  private placeOf(number: number): Loader {
    return [this.img1, this.img2, this.img3, this.img4, this.img5, this.img6][number - 1]!;
  }

  override onLoad(): void {
    const picture = (FogTowerData.puzzleInfos[this.cell] ??= Utils.getLimitRandom(1, pictures));
    const urlOf = (number: number) => `pt_juese${picture}_${number}_png`;
    this.placed = 0;
    for (const number of numbers) {
      this.placeOf(number).url = urlOf(number);
      this.placeOf(number).grayed = true;
    }
    for (const [index, number] of Utils.randomList([...numbers]).entries()) {
      const piece = this.pieces[index]!;
      piece.number = number;
      piece.image.url = urlOf(number);
      piece.image.visible = true;
      stopTweens(piece.image);
      piece.image.setPosition(piece.home.x, piece.home.y);
    }
  }

  // Dragging

  private follow({ image }: Piece, { x, y }: Touch): void {
    const finger = this.ui.fromStage(x, y);
    image.setPosition(finger.x - grip.x, finger.y - grip.y);
  }

  private lift(piece: Piece, touch: Touch): void {
    stopTweens(piece.image);
    // Moves the piece above all others.
    this.ui.addChild(piece.image);
    this.follow(piece, touch);
  }

  private drop({ image, home, number }: Piece, touch: Touch): void {
    const place = this.placeOf(number);
    const finger = this.ui.fromStage(touch.x, touch.y);
    const [x, y] = [finger.x - place.x - target.x, finger.y - place.y - target.y];
    const isHit = x >= 0 && x <= target.width && y >= 0 && y <= target.height;
    if (!isHit) return void tween(image).to(home, 500, ease.cubicOut);
    image.visible = false;
    place.grayed = false;
    if (++this.placed === this.pieces.length) this.solve();
  }

  private solve(): void {
    const leave = () => this.close();
    FogTowerServices.ins().mazeOpt(FogTowerType.PUZZLE, this.cell, 0, leave, null, leave);
  }
}
register("FogTowerPuzzleView", FogTowerPuzzleView);
