/*
 * Plays the tasks about breaking, climbing and carrying things around the house. MischiefStep
 * picks a delegate by task name. Tasks about many objects go through Until, with the task, the
 * candidates and one action for each, while the carrying steps take the object first and then walk
 * from room to room along waypoints before putting it down. Heights and positions are given
 * relative to a room through In, except where they are read from an object.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough
{
    private Action? MischiefStep(QuestTask task) =>
        task.TaskName switch
        {
            "Smash the plates" => () => SmashPlates(task),
            "Topple the bottles" => () => ToppleBottles(task),
            "Try your cot" => Sleep,
            "Do some gardening" => () => BreakPots(task),
            "Sort the books" => () => SortBooks(task),
            "Tilt the paintings" => () => TiltPaintings(task),
            "Borrow a cushion" => BorrowCushion,
            "Go upstairs" => () => Player.StandAt(In("Hall", 3.05f, 2.3f)).WalkTo(In("Landing", 3.05f, 7.2f)),
            "Top of the house" => ClimbWardrobe,
            "Go for a drive" => () =>
                Take(The<ToyCarTag>())
                    .WalkAlong(In("Hobby room", 0.6f, 6.3f), In("Landing", 3.05f, 7.3f))
                    .LookAt(In("Hall", 3.05f, 2, y: 1))
                    .Throw(),
            "Put the robot to bed" => PutRobotToBed,
            "Leave a present" => LeavePresent,
            _ => null,
        };

    /// <summary>
    /// Enters the kitchen on foot from the hall and reaches the table in two jumps. It returns the
    /// player so that a caller can carry on from the tabletop.
    /// </summary>
    public TestPlayer GetOnKitchenTable()
    {
        Player.StandAt(In("Hall", 1.2f, 6.3f)).WalkAlong(In("Hall", 1.8f, 1.4f), In("Kitchen", 1.85f, 1.35f));
        return Player.JumpTo(In("Kitchen", 1.9f, 2f)).JumpTo(In("Kitchen", 2.75f, 1.95f));
    }

    private void Sleep()
    {
        var cot = The<CatBedHintTag>();
        Player.StandAt(In("Hall", 1.2f, 6.3f)).WalkTo(cot).HoldOn(cot);
        // Holding on the cot leads to a scene change, and the step waits for it, so objects looked
        // up before this call should not be used after it.
        Game.AwaitNextScene();
    }

    private void SmashPlates(QuestTask task)
    {
        GetOnKitchenTable();
        Until(task, All<BreakPlatesHintTag>(), plate => Player.WalkTo(plate, within: 0.45f).LookAt(plate).Hit());
    }

    private void ToppleBottles(QuestTask task)
    {
        // The climb to 1.36 comes first because OnHigh keeps only the bottles that stand above the
        // floor.
        Player.StandAt(In("Kitchen", 1.1f, 2.72f)).Face(In("Kitchen", 0, 2.72f)).ClimbTo(1.36f);
        Until(task, All<BreakBottlesHintTag>().Where(OnHigh), bottle => Hurl(bottle, In("Kitchen", 1.6f, 3.2f)));
    }

    private void BreakPots(QuestTask task) => Until(task, All<BreakPotsHintTag>(), pot => Player.StandBy(pot).Hit());

    /// <summary>
    /// ToArray fixes the list before the first book is hit. The pattern wants a "Book" directly
    /// under "Living room", and it rejects an object without a parent instead of throwing.
    /// </summary>
    private void SortBooks(QuestTask task) =>
        Until(
            task,
            Game.Scene.FindAll<GrabbableObject>()
                .Select(book => book.SceneObject)
                .Where(book => book is { Name: "Book", Parent.Name: "Living room" })
                .ToArray(),
            book => Player.StandBy(book).Hit()
        );

    private void TiltPaintings(QuestTask task)
    {
        // Two jumps bring the player up to the paintings; the action below then walks from one to
        // the next.
        Player
            .StandAt(In("Living room", 3.5f, 1))
            .JumpTo(In("Living room", 3.5f, 0.4f))
            .JumpTo(In("Living room", 4.1f, 0.42f));
        Until(
            task,
            All<PaintTag>(),
            painting =>
            {
                // The rotation is noted before the hit, and the game then runs until the painting
                // has turned by more than 4 from it, for at most 1 second, so that the tilt shows
                // before the next painting.
                var level = painting.Transform.Rotation;
                Player.WalkTo(painting.Transform.Position + new Vector3(0, 0, 0.36f)).LookAt(painting).Hit();
                Game.RunUntil(() => Quaternion.Angle(level, painting.Transform.Rotation) > 4, withinSeconds: 1);
            }
        );
    }

    private void BorrowCushion()
    {
        // Granny may sit in front of it.
        Take(All<PillowTag>().MaxBy(cushion => cushion.Transform.Position.X)!)
            .StandAt(In("Living room", 4.2f, 4.4f))
            .WalkAlong(In("Living room", 5.6f, 3.4f), In("Hall", 1.3f, 3.4f), In("Hall", 1.2f, 6.3f));
        // The cushion is still held after the walk through two rooms; this is the step that lets
        // go of it at the marked place.
        PutDown(Thing("Beside the cot"));
    }

    private void ClimbWardrobe()
    {
        // ClimbTo is given a plain height, so In is used only to turn 1.78 above the dormer's
        // floor into a scene height; the two zeros do not matter, as only Y is read.
        Player.StandAt(In("Dormer", 4.4f, 3.5f)).Face(In("Dormer", 5.4f, 3.5f)).ClimbTo(In("Dormer", 0, 0, y: 1.78f).Y);
        Player.WalkTo(The<HighestHousePointHintTag>());
    }

    private void PutRobotToBed()
    {
        Take(The<PetRobotTag>()).StandAt(In("Hobby room", 0.6f, 6.3f));
        // Goes down from the landing and round through the hall by waypoints, with the robot held
        // until PutInto at the cot.
        Player.WalkAlong(
            In("Landing", 3.05f, 7.3f),
            In("Hall", 3.05f, 2.3f),
            In("Hall", 1.8f, 2.3f),
            In("Hall", 1.2f, 6.3f)
        );
        PutInto(The<CatBedHintTag>());
    }

    private void LeavePresent()
    {
        // The hall spot is reached on foot before WalkUpstairs, so the present is carried all the
        // way up.
        Take(The<CatPoopTag>()).WalkTo(In("Hall", 2.3f, 6.95f));
        WalkUpstairs();
        PutDown(In("Dormer", 4, 1.5f));
    }

    /// <summary>
    /// Compares the scene height, not the height above a room's floor: a thing at exactly 0.5 does
    /// not count.
    /// </summary>
    private static bool OnHigh(SceneObject thing) => thing.Transform.Position.Y > 0.5f;
}
