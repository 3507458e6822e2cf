/*
 * Tells the arrival in the bay and the clearing of its attic, and adds the bay's side tasks. A
 * chapter is a story phase whose list opens with a Revealing step, which brings out props kept
 * back until then, followed by the paid errands. An errand joins a task to its text and icon, a
 * hint tag and, where the scene has to remember the result, a scene point. Tasks, hints and points
 * reach the props through tag types, so those must agree with the tags used in furnishing.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Photos;
using Housecat.Game.Quests.Tasks.Touching;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Garage;

// The chapters in the bay and its attic that leave the car alone.
public static partial class GarageStory
{
    /// <summary>
    /// The points are made before the phase because its errands refer to them.
    /// </summary>
    private static void MoveIn(Story story)
    {
        // Set with atOnce: false, as the player has just turned the key himself; the point is
        // there to open the lock again after a load.
        var wayHome = story.Point(
            "Way to the house open",
            new ScenePointUpdateArticulationAttacher { _attacherTags = [typeof(HouseLockTag)] }
        );
        // The task, its hint and this point name the same RollersTag, so what the player raises is
        // also what a later load puts back up.
        var rollersUp = story.Point(
            "Roller gate up",
            new ScenePointUpdatePhysicController { _controllerTags = [typeof(RollersTag)] }
        );
        // The value given as chapter is not unique to a phase: MendTheCar passes 9 as well.
        story.Phase(
            "Grease and whiskers",
            CatPersona.ScratchyBrenvia,
            "Brenvia here. The cat door slammed behind you, and that man throws spanners at whoever breaks things. Run straight on, recruit, and he'll miss.",
            [
                Revealing<HouseKeyTag>(story, "House key out"),
                .. Paying(
                    chapter: 9,
                    new Errand("If it fits, sit", Reaching(AreaZoneType.Toolbox))
                        .Shown(TaskIcons.Spanner, "Up the tyres, onto the red chest, and into its blue toolbox.")
                        .Hint<ToolboxHintTag>(),
                    new Errand("Try the driver's seat", Reaching(AreaZoneType.Car))
                        .Shown(TaskIcons.Car, "Hop on the car's running board, then over the door.")
                        .Hint<SalonTag>(),
                    new Errand("Raise the roller gate", new TaskChangeControllerState { _typeTag = typeof(RollersTag) })
                        .Shown(TaskIcons.Door, "Pull the red handle by the WORKSHOP shutter till it's right up.")
                        .Hint<RollersTag>()
                        .Sets(rollersUp, atOnce: false)
                        .Cheers("The workshop is open. Now he has somewhere else to be."),
                    new Errand("Unlock the way home", Unlocking<HouseKeyTag>())
                        .Shown(TaskIcons.Key, "The key in the blue toolbox fits the pink cat door.")
                        .Hint<WayHomeHintTag>()
                        .Sets(wayHome, atOnce: false)
                ),
            ]
        );
    }

    /// <summary>
    /// BayAttic supplies what these errands need: the zone, three tagged birds for Times(3), and
    /// PhotoTag on the rug, the table, the pouffes and the bears. The birds come in with the
    /// Revealing step, so they can't be scared off before the chapter asks for it.
    /// </summary>
    private static void ClearTheAttic(Story story) =>
        story.Phase(
            "Feathers in the rafters",
            CatPersona.SkinnyHarbeck,
            "Harbeck. What does he do upstairs every night? Clear out the pigeons and get me a picture. If you miss, put the camera down and pull the print out.",
            [
                Revealing<RoostTag>(story, "Pigeons in"),
                .. Paying(
                    chapter: 10,
                    new Errand("Sneak upstairs", Reaching(AreaZoneType.GarageAttic))
                        .Shown(TaskIcons.Climb, "Take the stairs by the pink cat door. Keep out, says the sign. Ha!")
                        .Hint<AtticStairsHintTag>(),
                    new Errand("Scatter the pigeons", new TaskChaseAwayPigeons())
                        .Shown(TaskIcons.Pigeon, "They have moved into his attic, and they hate surprises.")
                        .Times(3)
                        .Hint<PigeonTag>(),
                    new Errand("Get the evidence", new TaskMakePhotoByTag { _needToShootTags = [typeof(PhotoTag)] })
                        .Shown(
                            TaskIcons.Camera,
                            "His camera is in the attic, and so is his secret. Go close, right-click!"
                        )
                        .Hint<TeaPartyHintTag>()
                        .Cheers("Tea with teddies! He will never dare to tell on you.")
                ),
            ]
        );

    /// <summary>
    /// The cans are counted as they leave their zone, so one that falls over but stays inside adds
    /// nothing. The cone goes to the same Car zone that "Try the driver's seat" uses, and the
    /// beetle is matched by its kind of object instead of by a tag.
    /// </summary>
    private static void AddBaySideTasks(Story story)
    {
        // Range takes a start and a count, so this gives fish 6, 7 and 8. Number 8 lies in the
        // attic, and the gym's chapter looks for 10.
        story.Side(Enumerable.Range(6, 3).Select(number => BlueFish.Search(story, number)));
        story.Side(
            Aside("Topple the beer cans", Leaving<BeerCanTag>(AreaZoneType.BeerCansZone)).Times(5),
            Aside("Give a cone a lift", Bringing<TrafficConeTag>(AreaZoneType.Car)),
            Aside(
                "Catch the beetle",
                new TaskTouchObject { _typeCheck = TypeCheck.Type, _touchedObject = InteractionObject.Bug }
            )
        );
    }
}
