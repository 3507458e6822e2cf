/*
 * Adds what lies outside the phases: five blue fish to search for, thirteen asides, and one
 * routine for each row of the jigsaw. Write calls it last, once the phases are in place. The
 * asides have no icon, clue or hint, so the title and the task carry nearly everything.
 */
using Housecat.Content.Kit.Stories;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Game.Props.Robots;
using Housecat.Game.Props.SmartCubes;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Quests.Tasks.Garden;
using Housecat.Game.Quests.Tasks.Liquids;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Quests.Tasks.Zones;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Stories.Tasks;

namespace Housecat.Content.Locations.House;

// What is never asked for, but pays when it happens.
public static partial class HouseStory
{
    private static void AddSideTasks(Story story)
    {
        // Range takes a start and a count, so this asks for fish 1 to 5. The numbers must match
        // those placed in the rooms; number 3 lies on top of the kitchen fridge.
        story.Side(Enumerable.Range(1, 5).Select(number => BlueFish.Search(story, number)));
        // The jigsaw takes both its key names and its count from Jigsaws.PieceNames, so they can't
        // drift apart. "Tin lid" is a bare string that has to equal the key's name on the tin.
        story.Side(
            Aside("Sharpen your claws", new TaskScratchByTag { _scratchedObjectTags = [typeof(CoachTag)] }),
            Aside("Wet a paw", new TaskWetPawLiquidFlow()),
            Aside("Boil some water", new TaskLiquidBoiling { _boiledTags = [typeof(CupTag)] }),
            Aside("Repot a flower", new TaskTransplant()),
            Aside("Win the memory game", new TaskMemoryGame()),
            Aside("Outrun the dinosaur", new TaskDinoGameFinish { _scoreToFinish = 100 }),
            Aside("Spell Granny's name", new TaskMakeSmartCubeWordTag { _chainQuest = ChainQuest.NameOfMaster }),
            Aside("Win the robot over", new TaskRobotEmotion { _targetEmotion = PetRobotEmotion.Love }),
            Aside("Finish the jigsaw", new TaskAttacher { _needToAttachKeysNames = Jigsaws.PieceNames })
                .Times(Jigsaws.PieceNames.Length),
            Aside("Rescue the lost fish", new TaskFishReturnByTag { _fishTag = typeof(LostFishTag) }),
            Aside("Open the kibble tin", new TaskAttacher { _needToDetachKeysNames = ["Tin lid"] }),
            Aside(
                "Hide the tin's lid",
                new TaskLeaveFromAreaByTag
                {
                    _areaTypes = [AreaZoneType.Kitchen],
                    _checkerObjectType = CheckerObjectType.DynamicObject,
                    _surfacesTypeTags = [typeof(CapTag)],
                }
            ),
            Aside("Come home again", new TaskLevelStartOnce()).Explained("Secret: you came back!")
        );
        // Rows count from 0, unlike the fish: with 3 rows this would lay 0, 1 and 2.
        story.Routine(Enumerable.Range(0, Jigsaws.Rows).Select(row => LayJigsawRow(story, row)));
    }
}
