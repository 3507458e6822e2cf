/*
 * Adds two phases and a side task to the garage's Story: mending the workshop's lift, then trying
 * out the mechanic's things in the attic that the lift leads to. Each phase makes its story points
 * first, then lists the errands that set them as they are done. Much of this is joined to the
 * props by tag types, so a tag named here and the one put on the prop in WorkshopFloor or
 * WorkshopAttic must change together.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Cars;
using Housecat.Game.Quests.ScenePoints.Switching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Cars;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Garage;

// The workshop and its attic. What can be used only once is kept back until its chapter asks for it.
public static partial class GarageStory
{
    private static void RaidTheWorkshop(Story story)
    {
        // The lift comes before the camp because the jam, the nail gun and the gym pass are all up
        // in the attic.
        MendTheLift(story);
        GoCamping(story);
        // Five birdhouses stand in the workshop, three on the trestles and two on the rack, so the
        // task leaves two to spare. Fish 9 is the one that WorkshopFloor puts on top of that rack.
        story.Side(Aside("Wreck the birdhouses", Breaking<BirdhouseTag>()).Times(3), BlueFish.Search(story, 9));
    }

    private static void MendTheLift(Story story)
    {
        var partsOut = story.Point(
            "Lift parts out",
            new ScenePointInverseUpdateActiveStateObjects
            {
                _objectTags = [typeof(TransistorWireTag), typeof(LostLeverTag)],
            }
        );
        // Acts on both of the fuse box's sockets, since both carry WireSocketTag. The point in the
        // routine below names FirstWireSocketTag, which only the first socket has, and so can
        // record one wire without the other.
        var wired = story.Point(
            "Fuse box mended",
            new ScenePointUpdateRigidbodyAttacher { _attacherTags = [typeof(WireSocketTag)] }
        );
        // It stays in, though the cat may be caught on its way with the other.
        story.Routine(
            new Errand(
                "Plug in one wire",
                new TaskRigidbodyAttacherByTag { _needToAttachKeysTags = [typeof(TransistorWireTag)] }
            ).Sets(
                story.Point(
                    "One wire plugged in",
                    new ScenePointUpdateRigidbodyAttacher { _attacherTags = [typeof(FirstWireSocketTag)] }
                ),
                atOnce: false
            )
        );
        var leverFitted = story.Point(
            "Lift lever fitted",
            new ScenePointUpdateAttacherHologram { _attacherHologramTags = [typeof(LostLeverTag)] }
        );
        // The opening errand has no icon or text and hangs on the level's start alone, so it
        // stands outside Paying and brings the parts out before the player is asked for them.
        story.Phase(
            "Going up",
            CatPersona.SkinnyHarbeck,
            "Harbeck. No car goes without a key, and he hides things upstairs. There's a lift in the workshop. He took it to bits when he saw you coming.",
            [
                new Errand("Spot the lift's parts", new TaskLevelStart()).Sets(partsOut),
                .. Paying(
                    chapter: 10,
                    new Errand("Mend the fuse box", new TaskFixTransistor())
                        .Shown(TaskIcons.Bolt, "It's in the workshop, and two of its wires have walked off.")
                        .Hint<FuseBoxHintTag>()
                        .Sets(wired, atOnce: false),
                    new Errand("Fit the lift's lever", Unlocking<LostLeverTag>())
                        .Shown(TaskIcons.Magnet, "Something over the workshop's bench is holding on to it.")
                        .Hint<CraneLeverHintTag>()
                        .Sets(leverFitted, atOnce: false),
                    new Errand("Ride the lift", Reaching(AreaZoneType.WorkshopAttic))
                        .Shown(TaskIcons.Climb, "Over the workshop is a whole attic that you haven't been in.")
                        .Hint<CraneHintTag>()
                ),
            ]
        );
    }

    private static void GoCamping(Story story)
    {
        // Set twice in this phase: the opening errand shows the pass, and joining the gym puts the
        // point back to state 0, once the pass has done its work.
        var passOut = story.Point("Gym pass out", Showing<PassKeyTag>());
        // Hiding the mechanic's sign, with its score of 2, uncovers the cat's sign behind it, with
        // a score of 3. That is also the number of times the nail gun's errand asks for, so keep
        // the two the same.
        var recordBeaten = story.Point("Record beaten", Hiding<OldRecordTag>());
        var shaftOpen = story.Point("Shaft open", new ScenePointShaftDoor());
        story.Phase(
            "The happy camper",
            CatPersona.FluffyTamsel,
            "A tent! Indoors! So that's where he goes at lunchtime. No car key, but he has left his gym pass in there. Try all his toys first.",
            [
                new Errand("Spot the gym pass", new TaskLevelStart()).Sets(passOut),
                .. Paying(
                    chapter: 10,
                    new Errand("Overcook the jam", Breaking<CampJamTag>())
                        .Shown(TaskIcons.Fire, "His jam is by the tent, up the lift. Turn up the gas. No, further!")
                        .Hint<GasValveHintTag>(),
                    new Errand("Beat his best score", new TaskHitNails())
                        .Shown(TaskIcons.Target, "Right-click fires his nail gun, up the lift. He isn't very good.")
                        .Times(3)
                        .Hint<TargetHintTag>()
                        .Sets(recordBeaten),
                    new Errand("Join the gym", Unlocking<PassKeyTag>())
                        .Shown(TaskIcons.Door, "His pass is in the tent, up the lift. The workshop's hatch wants it.")
                        .Hint<ShaftHintTag>()
                        .Sets(shaftOpen, atOnce: false)
                        .Sets(passOut, state: 0, atOnce: false)
                        .Cheers("Welcome to the Knockout Club!")
                ),
            ]
        );
    }
}
