/*
 * Plays the car repairs, the start of the engine and the exit through the street door. CarStep
 * picks a delegate by task name, and most of them work from spots relative to the car: AtCar
 * computes one, ByCar stands the player there and JumpIntoCar goes on to the seat. The usual order
 * is to take the tool or part first, then move, then use it on its target, since the later calls
 * rely on what the player is holding. DriveIn is shared by the wheel and the glove box.
 */
using Housecat.Content.Locations.Garage;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.Garage;

// The repairs and the drive.
internal sealed partial class GarageWalkthrough
{
    private Action? CarStep(QuestTask task) =>
        task.TaskName switch
        {
            "Pump up the tyre" => () => PumpTyre(task),
            "Put the wheel on" => () => Fit(The<WheelTag>(), Thing("Axle"), x: -1, z: -1.3f),
            "Bolt it tight" => BoltWheel,
            "Knock out the dent" => () => ThrowHammer(task),
            "Lower the engine" => () =>
                Repeat(task, times: 8, () => ByCar(1.1f, -1.9f), () => Use(The<EngineLiftTag>())),
            "Fit the number plate" => () => Fit(The<LoosePlateTag>(), The<LicensePlateTag>(), x: 2.12f, z: 0),
            "Fit the mirror" => () => Fit(The<LooseMirrorTag>(), The<SideMirrorTag>(), x: 0.4f, z: -1.1f),
            "Saw off the spoiler" => () => SawSpoiler(task),
            "Mend the glove box" => MendGloveBox,
            "Paint the doors" => SprayDoors,
            "Start the car" => StartCar,
            "Leave on foot" => () =>
                Unlock(Take(The<StreetKeyTag>()).StandAt(In("Bay", 8.2f, 6)), The<StreetLockTag>()),
            _ => null,
        };

    /// <summary>
    /// The key has to be in hand before the jump, as the interaction with the car's attacher is
    /// made from the seat.
    /// </summary>
    public void StartCar()
    {
        Take(The<CarKeyTag>());
        JumpIntoCar().Interact(Game.Scene.Require<CarLogic>()._attacher).Wait(4);
    }

    /// <summary>
    /// Parameters come as x, z, y, but the vector is built as x, y, z: AtCar(-0.1f, -0.82f, 0.3f)
    /// adds (-0.1, 0.3, -0.82) to the car's place. No rotation is applied, so the offsets run along
    /// the world axes.
    /// </summary>
    private static Vector3 AtCar(float x, float z, float y = 0) => Bay.CarPlace + new Vector3(x, y, z);

    private TestPlayer ByCar(float x, float z) => Player.StandAt(AtCar(x, z));

    private TestPlayer JumpIntoCar() =>
        ByCar(-0.1f, -1.3f).JumpTo(AtCar(-0.1f, -0.82f, 0.3f)).JumpTo(AtCar(-0.1f, -0.2f, 0.4f));

    private void Fit(SceneObject part, SceneObject holder, float x, float z)
    {
        Take(part);
        ByCar(x, z).Interact(holder).Wait(0.6f);
    }

    /// <summary>
    /// The wheel must be on its mount before the pump button is pressed. Both spots are in the bay
    /// and do not depend on where the car stands.
    /// </summary>
    private void PumpTyre(QuestTask task)
    {
        Take(The<WheelTag>()).StandAt(In("Bay", 7.4f, 1)).Interact(Thing("Wheel mount")).Wait(0.6f);
        Repeat(task, times: 12, () => Player.StandAt(In("Bay", 6.68f, 0.85f)), () => Use("Pump button"));
    }

    private void BoltWheel()
    {
        Take(The<ScrewGunTag>());
        ByCar(-1.1f, -1.25f);
        // One standing place serves for the whole wheel: DriveIn turns the view to each screw in
        // the array and does not move the player.
        Array.ForEach(Game.Scene.Require<WheelAxleLogic>()._screws, DriveIn);
    }

    private void MendGloveBox()
    {
        var box = Game.Scene.Require<GloveBoxLogic>();
        // The screwdriver is fetched from the toolbox before the player enters the car, because
        // both screws are driven from the seat.
        JumpIntoToolbox().Interact(The<ScrewdriverTag>());
        JumpIntoCar().WalkTo(AtCar(-0.1f, -0.3f));
        DriveIn(box._screwL);
        DriveIn(box._screwR);
    }

    /// <summary>A player puts the crosshair on the screw, and no more.</summary>
    private void DriveIn(Screw screw)
    {
        Player.LookAt(screw.Transform.Position);
        // Runs the game until the screw itself reports ScrewedIn, with a limit of 4 seconds. The
        // caller must already have the right tool in hand and stand within reach.
        Game.RunUntil(() => screw.State == Screw.ScrewState.ScrewedIn, withinSeconds: 4);
    }

    private void ThrowHammer(QuestTask task)
    {
        // A throw empties the paws, so every round takes the hammer anew. The loop stops as soon
        // as the task completes, or after four throws.
        for (var throws = 0; throws < 4 && !task.IsCompleted; throws++)
        {
            Take(Thing("Panel hammer"));
            ByCar(-2.6f, 0).LookAt(The<CarDentLogic>().Transform.Position).Wait(0.3f).Throw().Wait(2);
        }
    }

    private void SawSpoiler(QuestTask task)
    {
        var spoiler = Game.Scene.Require<SpoilerLogic>();
        Take(The<SawTag>());
        // Starts from the seat and goes up in two more jumps, to 0.45 and then 0.8, with the saw
        // already in hand.
        JumpIntoCar().JumpTo(AtCar(-0.38f, 0, 0.45f)).JumpTo(AtCar(-0.85f, -0.1f, 0.8f));
        Repeat(
            task,
            times: 8,
            () => Player.Interact(spoiler._sawAttacher).Wait(0.6f),
            () => Player.Interact(spoiler._sawSocketBody.Transform.Position).Wait(0.5f)
        );
    }

    private void SprayDoors()
    {
        Take(The<SprayLogic>());
        // The sign of side mirrors both the standing place and the aim across the car, so one
        // sweep serves for both doors.
        foreach (var side in new[] { -1, 1 })
            ByCar(-0.1f, side * 1.4f)
                .Holding(
                    MouseButton.Right,
                    () =>
                    {
                        // Sweeps the aim over a grid while the button stays down: y runs through
                        // 0.3, 0.42, 0.54, 0.66 and 0.78, and x from -0.6 to 0.44 in 14 steps.
                        // That makes 70 aims of 0.05 each, or 3.5 per side.
                        for (var y = 0.3f; y < 0.8f; y += 0.12f)
                        for (var x = -0.6f; x < 0.45f; x += 0.08f)
                            Player.LookAt(AtCar(x, side * 0.7f, y)).Wait(0.05f);
                    }
                );
    }
}
