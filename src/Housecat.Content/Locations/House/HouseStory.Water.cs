/*
 * Adds the one phase about water and fish, chapter 6, which Write places between the noise and the
 * hunt. An opening errand, done at level start, gives the television its award; the five paying
 * errands follow it. The water tasks know their targets by flow and container tags, and the hints
 * for tap, cooler and mugs are set out by the kitchen's furnishing, while the fish errands send
 * the cat to the living room.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.Quests.Tasks.Liquids;
using Housecat.Game.Quests.Tasks.Zones;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.House;

// The chapter about water.
public static partial class HouseStory
{
    /// <summary>
    /// The opening errand stays outside Paying and has no clue or hint. Draining the cooler names
    /// only its cold flow, but the mug may be filled from the tap or from either flow of the
    /// cooler. The mug is matched by CupTag, which the kitchen's mug of tea carries too, though
    /// WaterToMugHintTag points only at the mugs made by Kitchen.Mug. The switch task takes one
    /// flow tag, the container task a list.
    /// </summary>
    private static void GetWet(Story story) =>
        story.Phase(
            "Waterworks",
            CatPersona.FluffyTamsel,
            "They say cats hate water. Nonsense: we only hate it on US. Everywhere else it's marvellous, and it has fish in it.",
            [
                new Errand("Granny turns the television up", new TaskLevelStart()).Then(new AwardEnableVolumeTV()),
                .. Paying(
                    chapter: 6,
                    new Errand(
                        "Leave the tap running",
                        new TaskLiquidFlowSwitch { _liquidFlowTags = typeof(FaucetFlowTag) }
                    )
                        .Shown(TaskIcons.Water, "The kitchen sink is much too dry.")
                        .Hint<FaucetHintTag>(),
                    new Errand(
                        "Drain the cooler",
                        new TaskLiquidFlowSwitch { _liquidFlowTags = typeof(CoolerColdFlowTag) }
                    )
                        .Shown(TaskIcons.Snow, "By your bowl in the kitchen. It's cold, it's blue, and it's full.")
                        .Hint<CoolerWaterHintTag>(),
                    new Errand(
                        "Fill a mug",
                        new TaskLiquidContainerFullByTag
                        {
                            _liquidContainerTags = [typeof(CupTag)],
                            _liquidFlowTags =
                            [
                                typeof(FaucetFlowTag),
                                typeof(CoolerColdFlowTag),
                                typeof(CoolerHotFlowTag),
                            ],
                        }
                    )
                        .Shown(
                            TaskIcons.Mug,
                            "Mugs on the kitchen shelves, water in tap and cooler. Bring them together."
                        )
                        .Hint<WaterToMugHintTag>(),
                    new Errand("Feed the fish", new TaskFoodFish())
                        .Shown(TaskIcons.Heart, "The living room's fish look thin. Left-click shakes their yellow tin.")
                        .Hint<FoodFishHintTag>(),
                    new Errand("Go fishing", new TaskFishCaught())
                        .Shown(TaskIcons.Fish, "The living room's aquarium is crowded. Help one of them out.")
                        .Hint<FishHintTag>()
                        .Cheers("Pets are just snacks with names.")
                ),
            ]
        );
}
