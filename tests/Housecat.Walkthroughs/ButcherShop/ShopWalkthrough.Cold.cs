/*
 * Plays the quest tasks of the cold room, the attic and the octopuses' home through the test
 * player. ColdStep turns a task's name into the action that completes it, and the methods below
 * are those actions or parts they share. Positions are given relative to a named room, and may lie
 * outside it to start or end beyond a door. Many steps count on what earlier tasks left in the
 * scene, so they are not independent of order.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Props.Snow;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.ButcherShop;

// The cold room, the attic and the octopuses' home.
internal sealed partial class ShopWalkthrough
{
    /// <summary>
    /// Gives null for a task that is not played here. Choosing an arm only builds the action;
    /// things are looked up and moved when it is invoked.
    /// </summary>
    private Action? ColdStep(QuestTask task) =>
        task.TaskName switch
        {
            "Start the freezer" => StartFreezer,
            "Go below -19" => () => Repeat(task, 6, () => Player.StandAt(Cold(1.4f, 3.4f)), () => Use("Thermostat")),
            "Raid the cold room" => () => Carry(task, TakeFoodToTheDoors()),
            "Roll snowballs" => () => Repeat(task, 2, () => RollSnowball(), () => RollSnowball()),
            "Pelt the snowmen" => () => Repeat(task, 4, ThrowSnowball, ThrowSnowball),
            "Open the attic case" => PressAtticButton,
            "Melt the ice" => () => MeltIce(task),
            "Pull him free" => () =>
                PullLoose(The<RescuedOctopusTag>(), from: Cold(2.6f, 3.4f), () => task.IsCompleted),
            "Break the boards" => BreakBoards,
            "Carry him home" => CarryHome,
            "Mend his brother" => MendBrother,
            "Find the butcher's attic" => () => ClimbToAttic(),
            "Break an heirloom" => BreakHeirloom,
            "Freeze a steak" => () => FreezeSteak(task),
            "Find blue fish 24" => () => EatFish(task, 24, Player.StandAt(In("Vent", 0.4f, 2.9f))),
            "Find blue fish 25" => () =>
                EatFish(task, 25, Player.StandAt(Cold(1, 1.1f)).Face(Cold(0, 1.1f)).ClimbTo(1.7f)),
            _ => null,
        };

    private Vector3 Cold(float x, float z, float y = 0) => In("Cold room", x, z, y);

    private Vector3 Attic(float x, float z, float y = 0) => In("Attic", x, z, y);

    private Vector3 Home(float x, float z, float y = 0) => In("Octopus home", x, z, y);

    /// <summary>
    /// Starts on the far side of the doors, at z = -1, and has to get inside within 4 seconds
    /// before following the walls to the switch.
    /// </summary>
    private void StartFreezer()
    {
        Player
            .StandAt(Cold(2.6f, -1))
            .WalkTo(Cold(2.6f, 1), withinSeconds: 4)
            .WalkAlong(Cold(1.8f, 3.1f), Cold(1.6f, 3.45f), Cold(1, 3.45f));
        Use(The<FreezerOnTag>());
    }

    /// <summary>
    /// Returns the spot beyond the doors to which Carry takes the food. As an argument, this call
    /// finishes before Carry begins.
    /// </summary>
    private Vector3 TakeFoodToTheDoors()
    {
        Player.StandAt(Cold(0.95f, 0.65f));
        // The nearest food is measured from the player, so the player must be standing in place
        // first.
        Use(All<FridgeItemTag>().MinBy(food => Vector3.Distance(food.Transform.Position, Player.Position))!)
            .WalkTo(Cold(1.2f, 1.2f))
            .WalkTo(Cold(2.6f, 1));
        return Cold(2.6f, -2);
    }

    private SceneObject RollSnowball()
    {
        var balls = Game.Scene.Require<SnowballPool>().snowBalls;
        // The array fixes which balls were ready before rolling. A lazy query would be run again
        // later, count the new ball as old and leave Newest with nothing to find.
        var older = balls.Where(IsReady).ToArray();
        // Each ready ball shifts the next one by 0.3: rows 1.2, 1.5, 1.8 and 2.1, then 1.2 again
        // for the fifth.
        var row = 1.2f + older.Length % 4 * 0.3f;
        Player
            .StandAt(Cold(3.5f, row))
            .LookAt(Cold(3.88f, row, y: 0.04f))
            .Holding(
                MouseButton.Right,
                () =>
                {
                    Player.Wait(0.6f);
                    // Swings the view about the starting aim: 15 turns one way, then 30 back, 30
                    // forth and so on. It stops as soon as a new ball is ready, or after 600
                    // frames.
                    for (var frame = 0; frame < 600 && Newest() is null; frame++)
                        Player.Turn((frame + 15) / 30 % 2 == 0 ? 1 : -1);
                }
            )
            .Wait(1);
        // Looked up again after the wait, so a ball that was killed in the meantime is not handed
        // out.
        return Newest() ?? throw new InvalidOperationException("The snow made no ball.");

        SceneObject? Newest() => balls.Where(IsReady).Except(older).FirstOrDefault()?.SceneObject;

        static bool IsReady(SnowBall ball) => ball is { IsCreated: true, IsKilled: false };
    }

    /// <summary>
    /// The ball is rolled before Take is called, so every throw uses up a new one.
    /// </summary>
    private void ThrowSnowball() =>
        Take(RollSnowball()).StandAt(Cold(3.9f, 2.9f)).LookAt(Cold(4.95f, 4.35f, y: 0.55f)).Throw().Wait(1);

    private TestPlayer ClimbToAttic()
    {
        // While an OctopusVents is in the scene the toll counts as unpaid, and the climb starts
        // further in, at z = 2.2 instead of -0.8.
        var isTollPaid = Game.Scene.Find<OctopusVents>() is null;
        return Player
            .StandAt(In("Vent", 0.4f, isTollPaid ? -0.8f : 2.2f))
            .WalkTo(In("Vent shaft", 0.8f, 0.6f), withinSeconds: 8)
            .Face(In("Vent shaft", 0.8f, 2))
            .ClimbTo(2.8f)
            .WalkTo(Attic(0.8f, 4.4f));
    }

    private void PressAtticButton()
    {
        ClimbToAttic().WalkAlong(Attic(2.2f, 4.3f), Attic(3, 3.5f), Attic(5.85f, 3.5f));
        Use(The<AtticButtonTag>());
    }

    /// <summary>
    /// Works on foot from wherever the lighter was taken, across the attic and down to the cold
    /// room. The task may complete some time after the walk, hence the final wait of up to 6
    /// seconds.
    /// </summary>
    private void MeltIce(QuestTask task)
    {
        Take(The<SimpleLighter>()).Squeeze(0.2f).WalkTo(Attic(5.2f, 2.2f)).WalkTo(Attic(5.2f, 1.1f), within: 0.2f);
        Player.WalkTo(Cold(2.6f, 3.25f), withinSeconds: 4);
        Game.Expect(task.TaskName, withinSeconds: 6);
    }

    /// <summary>
    /// Grips with the right button, then backs away with S until isLoose holds, for 2 seconds at
    /// most. The button is held throughout, as letting go early would end the pull.
    /// </summary>
    private void PullLoose(SceneObject thing, Vector3 from, Func<bool> isLoose) =>
        Player
            .StandAt(from)
            .LookAt(thing)
            .Holding(MouseButton.Right, () => Player.Wait(0.6f).HoldUntil(Key.S, isLoose, withinSeconds: 2))
            .Wait(1.5f);

    private void BreakBoards()
    {
        // Relies on there being at least three icicles, and on the third being the one within
        // reach of the position below.
        var icicle = Game.Scene.FindAll<Icicle>()[2];
        // The icicle becoming active is the sign that it has broken off and can be taken.
        PullLoose(icicle.SceneObject, from: Cold(4.65f, 3.4f), () => icicle.IsActive);
        Take(icicle.SceneObject).StandAt(Cold(3.9f, 3.6f)).LookAt(Cold(3.9f, 4.8f, y: 0.5f)).Throw();
    }

    private void CarryHome()
    {
        Take(The<RescuedOctopusTag>()).StandAt(Cold(3.9f, 3.6f));
        PutDown(Home(2.3f, 1));
    }

    private void MendBrother()
    {
        // Matched by index with the sockets, and with Tentacle 1 to 3. A fourth socket would need
        // an approach of its own, and reordering the sockets means reordering these.
        Action[] approaches =
        [
            () => Player.StandAt(Home(2.6f, 2.2f)),
            () => Player.StandAt(Home(0.6f, 1.05f)),
            () => Player.StandAt(Home(0.9f, 2.4f)).Face(Home(0, 2.4f)).ClimbTo(0.9f),
        ];
        foreach (var (i, place) in All<OctopusSocketTag>().Index())
        {
            approaches[i]();
            Use(Thing($"Tentacle {i + 1}")).StandBy(place).Interact(place).Wait(0.6f);
        }
    }

    private void BreakHeirloom()
    {
        // ClimbTo counts from the ground and not from the attic floor: 2.8 is the height
        // ClimbToAttic climbs to, and the vase needs 1.3 more.
        Player.StandAt(Attic(3.3f, 1)).Face(Attic(3.3f, 0)).ClimbTo(2.8f + 1.3f);
        Use(The<VaseTag>()).LookAt(Attic(3.3f, 2.5f)).Throw();
    }

    private void FreezeSteak(QuestTask task)
    {
        Player.StandAt(Cold(1.2f, 3.4f));
        Use(The<FreezerOnTag>());
        for (var taps = 0; taps < 2; taps++)
            Use("Thermostat");
        // The steak is looked up inside the cold room, so one of the same name elsewhere is not
        // picked.
        Take(Thing("Cold room").FindNamed("Steak")!).StandAt(Cold(1.2f, 3.5f)).JumpTo(Cold(1.2f, 4.1f));
        DropOn(Cold(1.2f, 4.4f), Vector3.Forward);
        Game.Expect(task.TaskName, withinSeconds: 10);
    }
}
