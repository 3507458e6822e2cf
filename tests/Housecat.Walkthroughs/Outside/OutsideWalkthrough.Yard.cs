/*
 * Plays the yard's tasks: gardening, the mower, the fire, the water gun and the juice. YardStep
 * picks an action by task name, and longer chains are built from small moves that return the
 * player or leave something in the paw. Pick needs a fruit that Grow has brought on, the blender
 * needs that fruit, BlendJuice fills the mug, and LoadJuice puts the mug on the gun, which the
 * dog's steps use too. On the mower, Mount comes before any steering and Dismount after it.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.Fires;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.Outside;

// The main yard, whose corner is the world's origin.
internal sealed partial class OutsideWalkthrough
{
    /// <summary>
    /// Looked up at each use, so points worked out from it follow the mower as it drives.
    /// </summary>
    private Transform Mower => The<LawnmoverRepairTag>().Transform;

    /// <summary>Mends and fuels it first if the story hasn't.</summary>
    public void GetOnTheMower()
    {
        // Parts and fuel go in before Mount, without asking what state the mower is in.
        Game.Scene.Require<AttachSlots>().SetAttachInstant();
        Game.Scene.Require<FuelTank>().SetFuel(50);
        Player.Wait(2);
        Mount();
    }

    public void GrowCatnip() => Grow("Catnip");

    public void DeliverCatnip() => Deliver(Pick("Catnip"));

    private Action? YardStep(QuestTask task) =>
        task.TaskName switch
        {
            "Unlock the way back" => () =>
                Unlock(
                    Take(The<SpareKeyTag>()).WalkAlong(new Vector3(10.5f, 0, 9.2f), new Vector3(4.5f, 0, 9.2f)),
                    The<GarageDoorLockTag>()
                ),
            "Call on Harbeck" => () =>
                Player.StandAt(new(17.5f, 0, 6.8f)).Face(Thing("Tray")).HoldUntil(Key.W, () => task.IsCompleted),
            "Deliver the post" => () => Deliver(Take(Thing("Letter"))),
            "Grow catnip" => () => Grow("Catnip"),
            "Pick catnip" => () => Pick("Catnip"),
            "Trade the catnip" => DeliverCatnip,
            "Light the heap" => () =>
                Take(The<FlipLighterTag>())
                    .StandAt(new(16.6f, 0, 4.6f))
                    .Squeeze(0.2f)
                    .Face(The<Fireplace>())
                    .HoldUntil(Key.W, () => task.IsCompleted),
            "Put it out!" => () =>
                TakeByTheGrip(The<WaterTag>(), new(0, 0.04f, -0.1f))
                    .LookAt(new Vector3(16.6f, 0.5f, 2.6f))
                    .HoldUntil(MouseButton.Right, () => task.IsCompleted)
                    .Wait(8),
            "Force the case" => () =>
                Claw(new(16.6f, 0, 2.1f), The<CaseTag>(), () => Player.Turn(0, up: -20).Wait(0.6f)),
            "Mend the mower" => MendTheMower,
            "Fill the tank" => () => FillTheTank(task),
            "Mow the lawn" => () => Mow(task),
            "Dig up the water gun" => () => DigUp(The<LawnTreasureTag>(), task),
            "Grow something juicy" => () => Grow("Watermelon"),
            "Bring in the harvest" => () =>
                Repeat(task, times: 3, first: () => { }, () => PutInTheBlender(Pick("Watermelon"))),
            "Blend some juice" => BlendJuice,
            "Squirt the washing" => () =>
                LoadJuice()
                    .StandAt(new(12.7f, 0, 6.3f))
                    .LookAt(Thing("Sheet"))
                    .HoldUntil(MouseButton.Right, () => task.IsCompleted),
            "Uncap the hydrant" => () => Take(Thing("Hydrant cap")).Hold(Key.S, 0.5f),
            "Plug in the juice bar" => () =>
                Take(The<GardenPlugTag>()).StandAt(new(15.05f, 0, 10.55f)).Interact(Thing("Wall socket")).Wait(1),
            "Do a U-turn" => () => TurnTheMowerRound(task),
            "Find blue fish 11" => FindFishOnTheBin,
            "Find blue fish 12" => FindFishOnTheCar,
            "Find blue fish 13" => () => EatFish(task, 13, Player.StandAt(new(18.8f, 0, 14.6f))),
            _ => null,
        };

    private void Deliver(TestPlayer carrying) =>
        carrying.StandAt(new(18, 0, 6.8f)).WalkTo(new Vector3(19.2f, 0, 6.8f)).LookAt(Thing("Tray")).Interact().Wait(3);

    /// <summary>
    /// The right button goes down 0.6 seconds before the given action starts and stays down until
    /// it returns, so the action can turn or walk with the claws in the target.
    /// </summary>
    private void Claw(Vector3 from, Spot target, Action meanwhile) =>
        Player
            .StandAt(from)
            .LookAt(target)
            .Holding(
                MouseButton.Right,
                () =>
                {
                    Player.Wait(0.6f);
                    meanwhile();
                }
            );

    private void Grow(string crop)
    {
        // Chosen once, so seeds and water go to the same bed; First throws if all beds are
        // planted.
        var bed = Game.Scene.FindAll<WateringSurface>().First(bed => !bed.SeedsPlanted);
        HoldOverTheBed($"{crop} seeds", aside: -0.6f, () => bed.SeedsPlanted);
        // CurrentPlant is taken to exist here, which is why the seeds go in first.
        HoldOverTheBed("Watering can", aside: 0.6f, () => bed.CurrentPlant!.Progress == 1);

        void HoldOverTheBed(string thing, float aside, Func<bool> isDone)
        {
            Take(Thing(thing)).StandAt(bed.Transform.Position + Vector3.Back * 0.6f).LookAt(bed.Transform.Position);
            Game.RunUntil(isDone, withinSeconds: 10);
            ClosePopups();
            // Seeds and can are dropped on opposite sides, at -0.6 and 0.6, so the second doesn't
            // land on the first.
            DropOn(bed.Transform.Position + new Vector3(aside, 0, -1.4f), Vector3.Back);
        }
    }

    private TestPlayer Pick(string crop)
    {
        var fruit = Game
            .Scene.FindAll<PlantGrowFruit>()
            .First(fruit => fruit.SceneObject.Name == crop && fruit.Socket.IsPlugged);
        // Three more lengths of the bed-to-fruit offset lead out of the bed: with the bed at the
        // origin and the fruit at (0.2, 0.3, 0), the player stands at (0.8, 0.05, 0).
        var outwards = fruit.Transform.Position - fruit.GetInParent<WateringSurface>()!.Transform.Position;
        return Player.StandAt((fruit.Transform.Position + outwards * 3).WithY(0.05f)).Interact(fruit).Wait(0.5f);
    }

    private void MendTheMower()
    {
        Fit(The<LawnmoverWheelSmallTag>(), from: new(-0.9f, 0, 0.42f), at: new(-0.36f, 0.2f, 0.42f));
        Fit(The<LawnmoverWheelBigTag>(), from: new(-0.9f, 0, -0.38f), at: new(-0.36f, 0.2f, -0.38f));
        Fit(The<LawnmoverJoystickTag>(), from: new(0.6f, 0, 0.1f), at: new(0.17f, 0.55f, 0.1f));

        // Both points are in the mower's own space, so the fitting works however it is parked.
        void Fit(SceneObject part, Vector3 from, Vector3 at) =>
            Take(part).StandAt(Mower.TransformPoint(from)).LookAt(Mower.TransformPoint(at)).Interact().Wait(0.5f);
    }

    private void FillTheTank(QuestTask task)
    {
        Take(The<OilCanTag>()).StandAt(Mower.TransformPoint(new(0, 0, -1.25f))).LookAt(The<GasolineTankTag>());
        Game.Expect(task.TaskName, withinSeconds: 8);
        ClosePopups();
        Player.Turn(120);
    }

    private void Mount()
    {
        Player.StandAt(Mower.Position.WithY(0) - Mower.Right * 0.85f);
        Player.HoldOn(Thing("Get on")).Wait(1.2f);
    }

    private void Mow(QuestTask task)
    {
        Mount();
        (float X, float Z)[] laps = [(8.8f, 7.2f), (8.8f, 2), (5, 2), (5, 5.8f), (7.5f, 5.8f), (7.5f, 3.3f), (5, 4)];
        foreach (var (x, z) in laps)
        {
            // The waypoint in the mower's own space: positive X is to its right, positive Z in
            // front.
            Vector3 Ahead() => Mower.InverseTransformPoint(new(x, 0, z));
            // The side is chosen once, then the turn runs until the waypoint is nearly straight
            // ahead; a normalized Z of 0.98 is about 11 degrees off.
            Player
                .HoldUntil(Ahead().X > 0 ? Key.D : Key.A, () => task.IsCompleted || Ahead().Normalized.Z > 0.98f)
                .Wait(0.2f);
            // Also ends when the waypoint has been passed, as Z is then negative. Once the task is
            // completed both conditions hold at once, so the remaining points go by quickly.
            Player.HoldUntil(Key.W, () => task.IsCompleted || Ahead().Z < 0.2f);
        }
        Dismount();
    }

    private void TurnTheMowerRound(QuestTask task)
    {
        GetOnTheMower();
        Player.HoldUntil(Key.D, () => task.IsCompleted).Wait(1);
        Dismount();
    }

    private void Dismount()
    {
        Player.HoldOn(Thing("Get off"));
        Player.Wait(1.5f);
    }

    private void DigUp(SceneObject patch, QuestTask task)
    {
        var cross = patch.Transform.Position;
        Claw(
            cross + Vector3.Back * 0.45f,
            cross + new Vector3(0, 0.045f, -0.1f),
            () =>
            {
                // Starting at 15 centres the sweep: 15 turns of 1.5 go right by 22.5, then blocks
                // of 30 go 45 to the left and 45 back, so the view swings 22.5 to either side of
                // the cross.
                for (var frame = 15; frame < 900 && !task.IsCompleted; frame++)
                    Player.Turn(frame / 30 % 2 == 0 ? 1.5f : -1.5f);
            }
        );
    }

    private void PutInTheBlender(TestPlayer carrying)
    {
        ClosePopups();
        var bowl = The<BlenderTag>().Transform.Position + Vector3.Up * 0.1f;
        carrying.StandAt(new(13, 0, 9.5f));
        PutInto(bowl);
    }

    private void BlendJuice()
    {
        var blender = Game.Scene.Require<FruitBlenderLogic>();
        // Fruit already within 0.34 of the blender is used as it is; only without any is another
        // melon picked.
        if (
            !Game
                .Scene.FindAll<PlantGrowFruit>()
                .Any(fruit => Vector3.Distance(fruit.Transform.Position, blender.Transform.Position) < 0.34f)
        )
            PutInTheBlender(Pick("Watermelon"));
        var tray = blender.WaterMagSocket.Transform.Position;
        Take(Thing("Juice mug"))
            .StandAt(tray.WithY(0) + new Vector3(-0.1f, 0, -0.42f))
            .LookAt(tray)
            .Wait(0.3f)
            .Interact()
            .Wait(1);
        Player.StandAt(blender.Transform.Position + new Vector3(0.5f, 0, -0.5f));
        Use("Fruit blender button");
        Player.Wait(3);
    }

    /// <summary>Ends with the water gun in the paw, and juice on it.</summary>
    private TestPlayer LoadJuice()
    {
        var gun = The<WaterGun>();
        // The pattern also matches a null WaterMag, so a gun with no mug and one with a mug of
        // something else are both reloaded.
        if (gun.Require<WaterGun>().WaterMag is not { IsJuice: true })
        {
            // The gun is laid down first, which frees the paw for the mug. First throws if no mug
            // holds juice, so some must have been blended by then.
            Take(gun);
            DropOn(new(11.5f, 0, 8.2f), Vector3.Forward);
            Take(Game.Scene.FindAll<WaterMag>().First(mug => mug.IsJuice).SceneObject)
                .StandAt(gun.Transform.Position.WithY(0) + Vector3.Back * 0.45f)
                .LookAt(gun)
                .Wait(0.3f)
                .Interact()
                .Wait(1);
        }
        return TakeByTheGrip(gun, new(0, 0.03f, -0.1f));
    }

    /// <summary>From behind, for a thing with a valve or a mug in its middle.</summary>
    private TestPlayer TakeByTheGrip(SceneObject thing, Vector3 grip)
    {
        // The grip is in the thing's own space, and the player reaches for that point rather than
        // the thing itself, which keeps the paw off its middle.
        var point = thing.Transform.TransformPoint(grip);
        return Player.StandAt((point - thing.Transform.Forward * 0.5f).WithY(0)).Interact(point).Wait(0.5f);
    }

    /// <summary>
    /// The task is looked up by name, since YardStep passes none here.
    /// </summary>
    private void FindFishOnTheBin() =>
        EatFish(
            Game.Task("Find blue fish 11"),
            11,
            Player
                .StandAt(new(1, 0, 9.85f))
                .JumpTo(new Vector3(0.4f, 0.42f, 9.8f))
                .JumpTo(new Vector3(0.38f, 0.84f, 10.3f))
        );

    private void FindFishOnTheCar() =>
        EatFish(
            Game.Task("Find blue fish 12"),
            12,
            Player
                .StandAt(In("Street", 13.8f, 2.6f))
                .JumpTo(In("Street", 14.45f, 2.6f, 0.4f))
                .JumpTo(In("Street", 15.2f, 2.7f, 0.77f))
                .Land()
                .JumpTo(In("Street", 15.9f, 2.8f, 1.2f))
        );
}
