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
    private static void LearnToCook(Story story) =>
        story
            .Phase(
                "Kitchen patrol",
                CatPersona.FluffyTamsel,
                "Tamsel again! Granny thinks cats can't work a kitchen. Wait till her back is turned, and hop up on the counters.",
                Paying(
                    chapter: 3,
                    new Errand("Conquer the fridge", Reaching(AreaZoneType.RefrigeratorTopPoint))
                        .Shown(TaskIcons.Fridge, "In the kitchen: stool, counter, shelf, fridge.")
                        .Hint<TopRefrigeratorHintTag>(),
                    new Errand("Warm the kitchen", new TaskHob { _hobsTags = [typeof(HobTag)] })
                        .Shown(TaskIcons.Fire, "Turn the cream cooker's four knobs, then press red until all burn.")
                        .Times(4)
                        .Hint<BurnersHintTag>(),
                    new Errand("Chop a tomato", new TaskFoodCut { _foodType = FoodType.Tomato })
                        .Shown(TaskIcons.Vegetable, "Take the knife by the chopping board, and swipe at a tomato.")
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
                        .Shown(TaskIcons.Toast, "Put a slice in the toaster, turn its knob, and press its lever.")
                        .Hint<ToasterHintTag>(),
                    new Errand("Fry a potato", Cooking<HobHotAreaTag>(FoodType.Potato))
                        .Shown(TaskIcons.Pan, "Put one on the cream cooker, turn that ring's knob, and press red.")
                        .Hint<PotatoFryHintTag>(),
                    new Errand("Microwave a drumstick", Cooking<MicrowaveHotAreaTag>(FoodType.ChickenLeg))
                        .Shown(TaskIcons.Drumstick, "Blue opens. Put one in. Then blue, the knob twice, and green.")
                        .Hint<ChickenMicrowaveHintTag>()
                        .Cheers("Ding! Harbeck has gone very quiet.")
                )
            );
}
