/*
 * Writes the end of the neighbourhood's story: the waterworks under the backyard, then the
 * butcher's key and the door it opens. GoDownTheDrain ends with the sewer gate up and the manhole
 * open, and FetchTheKey relies on both, since its route leads through the gate and out by the
 * ladder. It must therefore be written after GoDownTheDrain.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Placing;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Outside;

// The last chapter, under the backyard.
public static partial class OutsideStory
{
    /// <summary>
    /// The three points are made inside the argument list, so they exist, in the order written,
    /// before Phase is called. All of them hang on the one pipe errand: without it the gate stays
    /// down and the crocodile's tunnel cannot be reached.
    /// </summary>
    private static void GoDownTheDrain(Story story) =>
        story.Phase(
            "Down the drain",
            CatPersona.SweetyOrmily,
            "That poor dog! Still, the drain is open. There's a gate down there that only water can lift, and the plumber left in a hurry. He said he saw teeth.",
            Paying(
                chapter: 16,
                new Errand("Go down the drain", Reaching(AreaZoneType.Seweer))
                    .Shown(TaskIcons.Climb, "Where the crates stood, in the backyard. Mind the first step.")
                    .Hint<DrainHintTag>(),
                new Errand("Mend the waterworks", new TaskPipeFlow { _types = [typeof(PipeEndTag)] })
                    .Shown(TaskIcons.Spanner, "Down the drain, every pipe has its gap. The plumber left in a hurry.")
                    .Hint<WaterworksHintTag>()
                    .Sets(story.Point("Waterworks mended", new ScenePointCompletePipeGame()), atOnce: false)
                    .Sets(story.Point("Sewer gate up", Sliding<SewerGateTag>()), atOnce: false)
                    .Sets(story.Point("Manhole open", Sliding<ManholeCoverTag>()))
            )
        );

    /// <summary>
    /// The map's point belongs to the caller and is only set here, by the last errand. Revealing is
    /// called into a variable rather than inside the list below, because the list is evaluated
    /// after the other points are made, and the key would then be shown last.
    /// </summary>
    private static void FetchTheKey(Story story, ScenePoint butcherOnTheMap)
    {
        // Points are applied in this order: the key is shown, then moved, then seated.
        var keyShown = Revealing<ButcherDoorKeyTag>(story, "Butcher's key washed up");
        // Set when the cat reaches the sewer's exit, so that the key's recorded place is the
        // street and not the tunnel where it was found.
        var keyUp = story.Point(
            "Butcher's key in the street",
            new ScenePointPhysicsTeleporter { _teleporterTags = [typeof(ButcherDoorKeyTag)] }
        );
        // Tied to the lock and not to the key. It is set together with the map's point when the
        // door has been unlocked.
        var wayIn = story.Point(
            "Way to the butcher's open",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(ButcherDoorLockTag)] }
        );
        // The message is written as an object because it also sets a photo and a delay, which a
        // plain string cannot carry. Revealing the key stands first and outside Paying, so the key
        // is there before the errands send the cat to fetch it. The last two errands both point to
        // the key, as it has to be carried all the way from the crocodile to the butcher's door.
        story.Phase(
            "Finders keepers",
            CatPersona.FluffyTamsel,
            new(
                "Everything this street ever lost ends up behind that gate, and your flush has just washed the key in. Don't mind the crocodile. I'm nearly sure it's inflatable."
            )
            {
                Photo = Snapshots.Crocodile,
                Delay = 4,
            },
            [
                keyShown,
                .. Paying(
                    chapter: 16,
                    new Errand("Face the crocodile", Reaching(AreaZoneType.Underground))
                        .Shown(TaskIcons.Key, "Down the drain, and through the gate. It has something for you.")
                        .Hint<CrocodileHintTag>(),
                    new Errand("Come up for air", Reaching(AreaZoneType.SeweerExit))
                        .Shown(TaskIcons.Climb, "Take the key along! Every tunnel ends in daylight, and a ladder.")
                        .Hint<ButcherDoorKeyTag, ManholeHintTag>()
                        .Sets(keyUp, atOnce: false),
                    new Errand("Open the butcher's", Unlocking<ButcherDoorKeyTag>())
                        .Shown(TaskIcons.Door, "The red cat door across the street. You can smell it from here.")
                        .Hint<ButcherDoorKeyTag, ButchersDoorHintTag>()
                        .Sets(wayIn, atOnce: false)
                        .Sets(butcherOnTheMap, atOnce: false)
                        .Cheers("Smell that? Sausages. The butcher's shop is open to cats!")
                ),
            ]
        );
    }
}
