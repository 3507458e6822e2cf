using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Quests.ScenePoints.Animals;
using Housecat.Game.Quests.Tasks.Animals;

namespace Housecat.Content.Locations;

/// <summary>Snacks hidden about the locations, each to be found and eaten once.</summary>
internal static class BlueFish
{
    /// <summary>
    /// Metres. A nose this near is near enough, since most lie where the cat can't get its head down.
    /// </summary>
    private const float Scent = 0.16f;

    /// <param name="number">Unique across all locations.</param>
    public static Prop Numbered(int number) =>
        Fishes
            .Sardine(Palette.Cobalt)
            .Renamed($"Blue fish {number}")
            .Grabbable()
            .With(
                new SphereCollider
                {
                    IsTrigger = true,
                    Centre = Vector3.Up * Scent / 2,
                    Radius = Scent,
                }
            )
            .With(new BlueFishTag { OrdinalNumber = number });

    /// <summary>The side task for that fish, which keeps it eaten.</summary>
    public static Errand Search(Story story, int number) =>
        Tasks
            .Aside($"Find blue fish {number}", new TaskFindBlueFish { _ordinalNumber = number })
            .Shown(TaskIcons.Fish, "")
            .Sets(
                story.Point(
                    $"Blue fish {number} eaten",
                    new ScenePointBlueFish { _objectTags = [typeof(BlueFishTag)], _ordinalNumber = number }
                ),
                atOnce: false
            );
}
