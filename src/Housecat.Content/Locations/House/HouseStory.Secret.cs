/*
 * Runs the closing chain of the story, from the piggy bank to the garage, through scene points
 * that the errands switch as they are done. Breaking the bank leads to the safe key, the safe to
 * the flash drive, the drive to the news about the big watch, and the room behind the watch to the
 * garage key. The scene points are the state that both phases work on: each is made once at the
 * top and then handed to the errand that changes it. Two errands with TaskLevelStart stand outside
 * Paying and only set the stage.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Breaking;
using Housecat.Game.Quests.ScenePoints.Locks;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Zones;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.House;

// The last chapters. Each task brings out what the next one needs, so none can be done before it is asked for.
// The folded watch keeps to the order of a chain only up to three tasks, hence two phases.
public static partial class HouseStory
{
    /// <summary>
    /// The caller supplies garageOnTheMap, which Write passes through untouched; the last paying
    /// errand sets it. The other scene points are made here on the story itself.
    /// </summary>
    private static void FindTheSecret(Story story, ScenePoint garageOnTheMap)
    {
        // The piggy bank needs two points: this one is set when the phase's opening errand is
        // done, and goes back to state 0 as piggyBroken is set.
        var piggyShown = story.Point("Piggy bank out", Showing<PigBankTag>());
        var piggyBroken = story.Point("Piggy bank broken", new ScenePointBreakPigBank());
        // Safe and garage use the same kind of scene point, told apart only by the tag of the
        // attacher: SafeSecretTag here, GarageLockTag below.
        var safeOpen = story.Point(
            "Safe open",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(SafeSecretTag)] }
        );
        // Set by the second phase's own TaskLevelStart errand, not by reading the flash drive.
        var watchFree = story.Point("Big watch free", new ScenePointBigWatch());
        var garageOpen = story.Point(
            "Way to the garage open",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(GarageLockTag)] }
        );
        // The spread puts Paying's three errands behind the opening one, so the phase holds four.
        // The opening errand has no clue or hint, and comes first because the bank must be out
        // before anyone can be asked to rob it.
        story.Phase(
            "Granny's secret",
            CatPersona.SkinnyHarbeck,
            new(
                "Harbeck. Keep your voice down. She has just had her piggy bank out, and it rattles. Since when do coins go clonk?"
            )
            {
                Photo = Snapshots.PiggyBank,
                Delay = 5,
                IsSecret = true,
            },
            [
                new Errand("Hear the rattle", new TaskLevelStart()).Sets(piggyShown),
                .. Paying(
                    chapter: 8,
                    new Errand("Rob the piggy bank", Breaking<PigBankTag>())
                        .Shown(TaskIcons.Piggy, "On the chest of drawers in Granny's bedroom. It won't open by itself.")
                        .Hint<BreakPiggyHintTag>()
                        .Sets(piggyBroken, atOnce: false)
                        .Sets(piggyShown, state: 0, atOnce: false),
                    new Errand("Crack the safe", Unlocking<SafeKeyTag>())
                        .Shown(TaskIcons.Safe, "In Granny's bedroom. Now, what was it that rattled?")
                        .Hint<SafeHintTag>()
                        .Sets(safeOpen, atOnce: false),
                    new Errand("Read her secrets", Unlocking<FlashkaPronTag>())
                        .Shown(
                            TaskIcons.Computer,
                            "Whatever the safe hides fits the port left of the hobby room's computer."
                        )
                        .Hint<FlashDriveHintTag>()
                        .Cheers("One file says: the big watch in the bedroom is a door!")
                ),
            ]
        );
        // Passes chapter 8 again, so the two phases share one chapter number. Unlocking with the
        // garage key sets two points, the way out of the house and the caller's garageOnTheMap.
        story.Phase(
            "Behind the watch",
            CatPersona.ScratchyBrenvia,
            "So you have read the file, recruit. Go and stand before the big watch in the bedroom. We have unbolted it from our side.",
            [
                .. Paying(
                    chapter: 8,
                    new Errand("Watch the big watch", new TaskOpenWatch())
                        .Shown(TaskIcons.Star, "It stands in Granny's bedroom. Walk right up to it.")
                        .Hint<BigWatchHintTag>()
                        .Then(new AwardSaveMilestone { _milestoneType = MilestoneType.SecretRoomOpened })
                        .Cheers("A secret room! Cats have been meeting there for years."),
                    new Errand("Open the garage", Unlocking<GarageKeyTag>())
                        .Shown(TaskIcons.Key, "The hall's yellow cat door is locked. Look behind the big watch.")
                        .Hint<GarageHintTag>()
                        .Sets(garageOpen, atOnce: false)
                        .Sets(garageOnTheMap, atOnce: false)
                        .Cheers("The house is conquered. Next: the garage!")
                ),
                // Last, since it opens at once for a cat that is already there, and its task must be listening by then.
                new Errand("Unbolt the big watch", new TaskLevelStart()).Sets(watchFree),
            ]
        );
    }
}
