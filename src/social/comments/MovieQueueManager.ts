/*
 * Gives each animation a loader of its own, which is tracked in a set from showMovie until end.
 * Completion, a covering animation and removal from the stage share that one way out, so a loader
 * is always untracked, detached and disposed together.
 */
import { register } from "#declarations/classes.ts";
import { Container } from "#engine/Container.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";

/** Plays animations once in the middle of a screen, for example for gifts that all players see. */
export class MovieQueueManager extends Container {
  private readonly movies = new Set<DragonBonesLoader>();

  constructor(container: Container | null, width: number, height: number) {
    super();
    this.touchable = false;
    this.setSize(width, height);
    container?.addChild(this);
    // Leaving the stage also happens when a parent is removed, so the owner of the screen needn't
    // stop the animations itself.
    this.on("removedFromStage", this.stopAll, this);
  }

  /** With `cover`, animations that are already playing end. */
  showMovie(resource: string, cover = false): void {
    if (cover) this.stopAll();
    const movie = new DragonBonesLoader();
    movie.setPosition(this.width / 2, this.height / 2);
    movie.once("complete", () => this.end(movie));
    movie.play("", null, 1);
    movie.load(resource);
    this.movies.add(this.addChild(movie));
  }

  stopAll(): void {
    // Ending a movie deletes it from the set during the loop, which a JavaScript Set allows.
    for (const movie of this.movies) this.end(movie);
  }

  private end(movie: DragonBonesLoader): void {
    this.movies.delete(movie);
    movie.removeFromParent();
    movie.dispose();
  }
}

register("MovieQueueManager", MovieQueueManager);
declare module "#declarations/classes.ts" {
  interface Classes {
    MovieQueueManager: typeof MovieQueueManager;
  }
}
