/*
 * Builds the three opening phases of the story, chapters 0 to 2: breakage and home comforts, the
 * living room, then the upstairs. Write calls SettleIn first, which chains two phases, and then
 * GoExploring, which adds one. Tasks pick out their targets by object type, by tag or by zone,
 * while the hint tag is a separate marker that the rooms put on the things worth pointing at. An
 * object can thus count for a task without carrying its hint. Numbers in the clues are plain text,
 * so a changed Times needs a changed sentence.
 */
using Housecat.Content.Hud.Icons;
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Hud.Hints;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.Quests.Tasks.Touching;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.House;

// The first chapters: breaking, touching, carrying and climbing.
public static partial class HouseStory
{
    /// <summary>
    /// The counts are tied to what the rooms hold. Three of the four plates on the kitchen table
    /// carry BreakPlatesHintTag, and three of the four bottles on top of the shelves carry
    /// BreakBottlesHintTag, so each set of hints matches Times(3) and leaves a spare. The flowerpot
    /// clue speaks of three pots for Times(2), while three paintings for Times(3) leave none over.
    /// Books are matched by type, through _isTypeCheck, but paintings by PaintTag. The bowl's task
    /// checks CatFoodBowlTag, not the hint tag. Only the plates pass unasked: true to their hint.
    /// </summary>
    private static void SettleIn(Story story) =>
        story
            .Phase(
                "A new home",
                CatPersona.FluffyTamsel,
                "So this is Granny's! Far too tidy. Start in the kitchen. If she runs at you: up the stairs, or right on top of the shelves! Tables won't save you.",
                Paying(
                    chapter: 0,
                    new Errand("Smash the plates", Breaking(InteractionObject.Plate))
                        .Shown(TaskIcons.Plate, "On the kitchen table. Run at a chair, hop up, and swipe!")
                        .Times(3)
                        .Hint<BreakPlatesHintTag>(unasked: true)
                        .Cheers("Three plates fewer to wash. She ought to thank you."),
                    new Errand("Topple the bottles", Breaking(InteractionObject.Bottle))
                        .Shown(TaskIcons.Bottle, "Any kind. Climb the kitchen shelves, and smash them on the floor.")
                        .Times(3)
                        .Hint<BreakBottlesHintTag>(),
                    new Errand("Empty your bowl", new TaskCleanDish { _dishCheckerTag = typeof(CatFoodBowlTag) })
                        .Shown(
                            TaskIcons.Bowl,
                            "Inside the kitchen door. Look down, and walk into the food till it's gone."
                        )
                        .Hint<ScatterBowlFoodHintTag>()
                        .Cheers(
                            "Fancy a cuddle? Stand right at Granny's toes, and gaze at her face. Not while she's cross, or asleep!"
                        ),
                    new Errand("Try your cot", new TaskFallAsleep())
                        .Shown(TaskIcons.Bed, "Look at the little bed's cushion, at the end of the hall, and hold E.")
                        .Hint<CatBedHintTag>()
                )
            )
            .Phase(
                "Redecorating",
                CatPersona.ScratchyBrenvia,
                "Brenvia speaking. Plates? Any kitten can do plates. Show me what you can do with a whole living room.",
                Paying(
                    chapter: 1,
                    new Errand("Do some gardening", Breaking(InteractionObject.Plant))
                        .Shown(
                            TaskIcons.Plant,
                            "Three flowerpots stand behind the living room's sofa. Pots love to fly."
                        )
                        .Times(2)
                        .Hint<BreakPotsHintTag>(),
                    new Errand(
                        "Sort the books",
                        new TaskDropOnFloor { _isTypeCheck = true, _interactionObject = InteractionObject.Book }
                    )
                        .Shown(TaskIcons.Books, "The living room's low rack is far too full. Swipe six out of it!")
                        .Times(6)
                        .Hint<BooksHintTag>(),
                    new Errand(
                        "Tilt the paintings",
                        new TaskTouchObjectByTag { _dynamicObjectTags = [typeof(PaintTag)] }
                    )
                        .Shown(
                            TaskIcons.Picture,
                            "Three hang straight over the living room's sideboard. Use its stool!"
                        )
                        .Times(3)
                        .Hint<TouchPaintingsHintTag>(),
                    new Errand("Borrow a cushion", PuttingDown<PillowTag>(AreaZoneType.Hall))
                        .Shown(TaskIcons.Pillow, "The hall's floor is hard, by your cot. The living room's sofa isn't.")
                        .Hint<PillowHintTag>()
                        .Cheers("Borrowed for ever, as is the custom.")
                )
            );

    /// <summary>
    /// Both Reaching errands are about where the cat is; the other three name a tagged object and
    /// the zone it has to end up in: the car in Hall, the robot in SleepingCot, the present in
    /// Dormer, which the clue calls Granny's bedroom. A clue that names a place must stay in step
    /// with the zone beside it. SecondFloorHintTag is put on the landing's spot at the head of the
    /// stairs, so the first hint leads up there.
    /// </summary>
    private static void GoExploring(Story story) =>
        story.Phase(
            "Upstairs",
            CatPersona.SweetyOrmily,
            "Ormily here, dear! Granny's knees can't do stairs, so upstairs is all yours. Miss her? Stand right at her toes, and gaze at her face, but not while she's cross!",
            Paying(
                chapter: 2,
                new Errand("Go upstairs", Reaching(AreaZoneType.Floor2nd))
                    .Shown(TaskIcons.Paw, "Take the stairs in the hall. Granny can't follow!")
                    .Hint<SecondFloorHintTag>(),
                new Errand("Top of the house", Reaching(AreaZoneType.HighestPoint))
                    .Shown(TaskIcons.Climb, "What is the highest place in Granny's bedroom? Sit on it.")
                    .Hint<HighestHousePointHintTag>()
                    .Cheers("Everything the lamplight touches is yours."),
                new Errand("Go for a drive", Bringing<ToyCarTag>(AreaZoneType.Hall))
                    .Shown(TaskIcons.Car, "The hobby room has a toy car, and the stairs are a very steep road.")
                    .Hint<CarToyHintTag>(),
                new Errand("Put the robot to bed", Bringing<PetRobotTag>(AreaZoneType.SleepingCot))
                    .Shown(TaskIcons.Bed, "The hobby room's robot looks tired. Your cot in the hall is free.")
                    .Hint<RobotToBedHintTag>(),
                new Errand("Leave a present", PuttingDown<CatPoopTag>(AreaZoneType.Dormer))
                    .Shown(TaskIcons.Heart, "Home-made, from the hall's litter tray, for Granny's bedroom.")
                    .Hint<PoopHintTag>()
            )
        );
}
