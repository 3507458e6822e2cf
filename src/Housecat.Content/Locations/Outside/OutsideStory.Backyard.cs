/*
 * Registers the optional errands of the backyard and its surroundings, from nest and chimney to
 * greenhouse and graffiti, with the story it is given. AddBackyardSideTasks builds the whole list
 * and hands it to story.Side in one call, while SprayEveryWall and Earns put together the errands
 * that need further awards. Scene points are made through story.Point as the list is built, so
 * they exist before Side receives the errands that set them.
 */
using Housecat.Content.Characters.StreetPeople;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Breaking;
using Housecat.Game.Quests.ScenePoints.Painting;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Breaking;
using Housecat.Game.Quests.Tasks.Garden;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Quests.Tasks.Photos;
using Housecat.Game.Quests.Tasks.Shooting;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Changes;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.Outside;

// The side tasks of the backyard, the roofs and the street's far pavement.
public static partial class OutsideStory
{
    /// <summary>
    /// Earns builds its point's name from the task's own name, so two plaque errands with the same
    /// name would ask for the same point name. The clay ducks set their point after two breakings,
    /// not after the first. The blue fish searches here are numbers 14 and 15; AddYardSideTasks
    /// takes 11 to 13, so the ranges do not overlap.
    /// </summary>
    private static void AddBackyardSideTasks(Story story) =>
        story.Side([
            Aside("Climb to the tree house", Reaching(AreaZoneType.TreeHouse)),
            Aside("Visit the bird's nest", Reaching(AreaZoneType.BirdNest)),
            Aside("Rob the nest", Breaking<NestEggTag>()),
            Aside("Sit on the chimney", Reaching(AreaZoneType.RoofHighest)).Earns<RoofPlaqueTag>(story),
            Aside("Hit three targets", new TaskSlingshotHit { _types = [typeof(SlingshotTargetTag)] })
                .Times(3)
                .Earns<TargetPlaqueTag>(story),
            Aside("Smash the clay ducks", Breaking<ClayDuckTag>())
                .Times(2)
                .Sets(
                    story.Point(
                        "Clay ducks smashed",
                        new ScenePointBreakablesState { _objectTags = [typeof(ClayDuckTag)] }
                    ),
                    atOnce: false
                ),
            Aside("Unblock the drainpipe", new TaskPlug { PlugType = SpringSocket.SocketType.Pigeon }),
            Aside("Raid the parcel locker", Unlocking<KeyCardTag>()),
            Aside("Blow five dandelions", new TaskDandelion()).Times(5).Earns<DandelionPlaqueTag>(story),
            Aside("Break into the greenhouse", new TaskBreakGreenhouseGlass()),
            Aside("Air the greenhouse", Breaking<GreenhouseGlassTargetTag>()).Times(3),
            Aside("Dig up the dog's hoard", new TaskDigging { ObjectName = Backyard.Hoard }),
            Aside("Split the log", Breaking<LogTag>()),
            Aside("Take a selfie", new TaskSelfie()),
            Aside("Bring a pigeon home", Bringing<PigeonTag>(AreaZoneType.MainYard)),
            Aside(
                "Put the smoker off his habit",
                new TaskSlingshotCharacterHit { ActorPersonality = SmokerActor.Personality }
            ),
            SprayEveryWall(story),
            .. Enumerable.Range(14, 2).Select(number => BlueFish.Search(story, number)),
        ]);

    /// <summary>
    /// One errand covers all the walls, with one award for each. The number of repeats and the ids
    /// both come from Backyard.GraffitiWalls, so a change of that count carries through to both.
    /// </summary>
    private static Errand SprayEveryWall(Story story)
    {
        var errand = Aside("Spray every wall", new TaskGraffiti()).Times(Backyard.GraffitiWalls);
        // Ids start at 0 and labels at 1, so id 0 becomes "Graffiti 1". The result of Then is
        // dropped, which relies on Then changing this errand in place.
        for (var id = 0; id < Backyard.GraffitiWalls; id++)
            errand.Then(
                new AwardChangeScenePointStateGraffiti
                {
                    _scenePoint = story.Point($"Graffiti {id + 1}", new ScenePointGraffiti { objID = id }),
                }
            );
        return errand;
    }

    /// <summary>Uncovers a plaque on the chest in the tree house, for good.</summary>
    private static Errand Earns<TPlaque>(this Errand errand, Story story) =>
        errand
            .Then(new AwardOpenSomethingByTag { openTag = typeof(TPlaque) })
            .Sets(story.Point($"{errand.Task.TaskName}: plaque", Opening<TPlaque>()), atOnce: false);
}
