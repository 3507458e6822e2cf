/*
 * Adds the two cooking phases to the story, passed to Paying as chapters 3 and 4; Write calls it
 * right after the exploring phase, which is chapter 2. Each errand joins a task, which names its
 * target by zone, tag or food type, to an icon, a clue and a hint tag. The hint tags are put on
 * real things by the kitchen's furnishing: the fridge top, the gas cooker, the board's tomatoes,
 * the knife, the toaster and the food. Wording, counts and furnishing therefore have to be changed
 * together.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.House;

// The chapters in the kitchen.
public static partial class HouseStory
{
    /// <summary>
    /// Each dish of the second phase names both a heat source and a food: ToasterHotAreaTag with
    /// Bread, HobHotAreaTag with Potato, MicrowaveHotAreaTag with ChickenLeg. The count of 4 on the
    /// hobs repeats the four rings of the clue. The kitchen also has an electric cooker, but both
    /// cooker hints stand on the gas one.
    /// </summary>
    private static void LearnToCook(Story story) =>
        story
            .Phase(
                "Kitchen patrol",
                CatPersona.FluffyTamsel,
                "Tamsel again! Granny thinks cats can't work a kitchen. Wait till her back is turned, and hop up on the counters.",
                Paying(
                    chapter: 3,
                    new Errand("Conquer the fridge", Reaching(AreaZoneType.RefrigeratorTopPoint))
                        .Shown(TaskIcons.Fridge, "Sit on top of the kitchen's fridge. There is always a way up.")
                        .Hint<TopRefrigeratorHintTag>(),
                    new Errand("Warm the kitchen", new TaskHob { _hobsTags = [typeof(HobTag)] })
                        .Shown(
                            TaskIcons.Fire,
                            "The kitchen's cream cooker has four rings. Spark till all of them burn."
                        )
                        .Times(4)
                        .Hint<BurnersHintTag>(),
                    new Errand("Chop a tomato", new TaskFoodCut { _foodType = FoodType.Tomato })
                        .Shown(TaskIcons.Vegetable, "There's a knife by the kitchen's chopping board. Do it properly.")
                        .Hint<CutTomatoHintTag>()
                        .Cheers("A cat with a knife. What could go wrong?")
                )
            )
            .Phase(
                "Dinner for one",
                CatPersona.SkinnyHarbeck,
                "Name's Harbeck. I haven't had a hot meal since Tuesday. Cook one! If you eat or burn the lot, F5 restocks the house.",
                Paying(
                    chapter: 4,
                    new Errand("Make toast", Cooking<ToasterHotAreaTag>(FoodType.Bread))
                        .Shown(TaskIcons.Toast, "The kitchen has bread, and a toaster that nobody is watching.")
                        .Hint<ToasterHintTag>(),
                    new Errand("Fry a potato", Cooking<HobHotAreaTag>(FoodType.Potato))
                        .Shown(TaskIcons.Pan, "One potato and one hot ring, on the kitchen's cream cooker.")
                        .Hint<PotatoFryHintTag>(),
                    new Errand("Microwave a drumstick", Cooking<MicrowaveHotAreaTag>(FoodType.ChickenLeg))
                        .Shown(
                            TaskIcons.Drumstick,
                            "Raw is for dogs. Find out what the kitchen microwave's buttons do."
                        )
                        .Hint<ChickenMicrowaveHintTag>()
                        .Cheers("Ding! Harbeck has gone very quiet.")
                )
            );
}
