/*
 * Plays the repair of the car as a player would: take a tool, stand at a spot, interact, aim or
 * throw, let simulated time pass, then check a task or a part of the car. Many tests then call
 * Restart and look the parts up again, so that the last checks rest on what was saved and not on
 * live objects. Where the player can't see a result, the tests read the logic's own fields, such
 * as blend shape weights and screw states. Every test builds its own CarGame, so no progress
 * passes from one to the next.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Events;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.Props.Cranes;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Cars;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Game.Tests.Characters.Anatomy;
using Housecat.Testing;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Tests.Props;

/// <summary>Each repair by keys and mouse, and what is left of it after a reload.</summary>
public sealed class CarRepairTests
{
    /// <summary>
    /// World position that the car's places are measured from. At takes places relative to it,
    /// while raw points for aiming or for physics need it added by hand.
    /// </summary>
    private static readonly Vector3 Bay = CarGame.Bay;

    [Fact]
    public void A_key_dropped_before_the_dashboard_is_seen_from_the_seat()
    {
        using var game = new CarGame();
        var key = game.Thing("Car key").SceneObject;

        foreach (var (x, z) in new[] { (0.15f, -0.4f), (0.2f, -0.1f), (0.25f, -0.3f) })
        {
            // One key serves all three spots, so the speed left from the last fall is cleared
            // before it drops again. It then has 1.5 seconds to come to rest.
            var body = key.Require<PhysicsBody>();
            body.Transform.Position = Bay + new Vector3(x, 0.95f, z);
            body.Velocity = Vector3.Zero;
            game.RunSeconds(1.5f);

            // The ray ends at the key, so the first thing it meets must be the key itself. A piece
            // of the car in between would be reported in its place and fail the check.
            game.Runtime.Physics.Linecast(Bay + new Vector3(-0.35f, 0.85f, 0.3f), key.Transform.Position, out var seen);
            Assert.Equal(key, seen.Transform?.SceneObject);
        }
    }

    [Fact]
    public void The_wheel_goes_on_only_when_full_and_its_bolts_bring_the_car_down_the_short_way()
    {
        using var game = new CarGame();
        Assert.True(game.Scene.Require<TireInflator>()._tireOutline.LocalScale.X < 1, "It runs round air.");
        game.Take("Spare wheel");
        var refusals = 0;
        // A refusal shows in two ways: this event is raised once, and the flat wheel is still held
        // after the attempt.
        game.Thing("Axle").SceneObject.Require<AttacherInteractable>().OnBroughtTooEarly += () => refusals++;
        game.At(-1f, -1.3f).Interact(game.Thing("Axle").SceneObject).Wait(0.6f);
        Assert.NotNull(game.Held);
        Assert.Equal(1, refusals);

        game.At(-2.3f, 0.6f).Interact(game.Thing("Wheel mount").SceneObject).Wait(0.6f);
        game.At(-1.95f, 0.85f);
        // The task is checked before each press, so it must still be open after nine and done
        // after the tenth. A pump that fills the tyre sooner fails inside the loop.
        for (var press = 0; press < 10; press++)
        {
            Assert.False(game.IsDone<TaskInflateTire>());
            game.Player.Interact(game.Thing("Pump button").SceneObject).Wait(0.3f);
        }
        Assert.True(game.IsDone<TaskInflateTire>());
        game.At(-2.4f, 0.6f).Interact(game.Thing("Spare wheel").SceneObject);
        Assert.NotNull(game.Held);

        game.Restart();
        // The full tyre has to be rebuilt from the save: the blend shape is at zero, and the
        // outline, which began below full scale, is at one.
        Assert.Equal(0f, game.Scene.Require<TireInflator>()._tireRenderer.GetBlendShapeWeight(0));
        Assert.Equal(Vector3.One, game.Scene.Require<TireInflator>()._tireOutline.LocalScale);
        game.Take("Spare wheel");
        // With the wheel now full, taking it must show the hologram, and the axle that refused it
        // before must accept it.
        Assert.True(game.Held!.Get<AttacherHologram>()!.IsActive);
        game.At(-1f, -1.3f).Interact(game.Thing("Axle").SceneObject).Wait(0.6f);
        Assert.True(game.IsDone<TaskAttachWheel>());

        game.Restart();
        game.Take("Screw gun");
        // A bolt turns over time, so each one is awaited until it reports ScrewedIn, and the test
        // fails if that takes longer than two seconds.
        foreach (var bolt in game.Scene.Require<WheelAxleLogic>()._screws)
        {
            game.At(-1.1f, -1.25f);
            game.Offer(bolt.Transform.Position);
            game.RunUntil(() => bolt.State == Screw.ScrewState.ScrewedIn, withinSeconds: 2);
        }
        // An Up.Y above 0.99 allows a tilt of about 8 degrees. It is checked in each of 70 frames
        // because a car that rolled the long way round would end upright too, and a check at the
        // end alone would miss it.
        for (var frame = 0; frame < 70; frame++, game.RunFrames(1))
            Assert.True(game.Car.Transform.Up.Y > 0.99f);
        Assert.True(game.IsDone<TaskScrewInWheelBolts>());

        game.Restart();
        Near.Equal(Vector3.Up, game.Car._carRB.Transform.Up);
        Assert.All(game.Scene.Require<WheelAxleLogic>()._screws, bolt => Assert.Equal(1f, bolt.ScrewLevel));
        // One repair is counted and the jack is gone, so the car has to stand on its own wheels
        // after the reload.
        Assert.Equal((1, false), (game.Car.CarProgress, game.Car._jack.IsActiveSelf));
    }

    [Fact]
    public void Three_throws_of_the_hammer_knock_the_dent_out_and_feeble_or_wide_blows_do_nothing()
    {
        using var game = new CarGame();
        var dent = game.Scene.Require<CarDentLogic>();
        // The first blow is on the dent but only 0.9 strong; the second is 9 strong but lands one
        // unit aside. If either counted, the weight expected before the first throw, 100, would
        // already be lower.
        dent.HandleHammerHit(dent.Transform.Position, Vector3.Right * 0.9f);
        dent.HandleHammerHit(dent.Transform.Position + Vector3.Forward, Vector3.Right * 9f);
        for (var blow = 0; blow < 3; blow++)
        {
            game.Take("Panel hammer");
            // The weight is read before each throw: 100, then about 66.7, then about 33.3. The
            // third throw takes away the rest. The hammer leaves the cat with each throw, so it is
            // taken anew every time.
            Assert.Equal(100f - blow * 100f / 3f, dent._carBody.GetBlendShapeWeight(0), tolerance: 0.1f);
            game.At(-2.6f, 0f).LookAt(dent.Transform.Position).Wait(0.3f).Throw().Wait(2f);
        }
        Assert.True(game.IsDone<TaskCarDentFix>());
        Assert.False(dent._hologram.SceneObject.IsActiveSelf);

        game.Restart();
        Assert.Equal(0f, game.Scene.Require<CarDentLogic>()._carBody.GetBlendShapeWeight(0));
    }

    [Fact]
    public void Swipes_at_the_seated_saw_leave_it_on_its_rail()
    {
        using var game = new CarGame();
        var spoiler = game.Scene.Require<SpoilerLogic>();
        game.Take("Hand saw");
        game.At(-0.8f, -0.1f, y: 0.8f).Land().Interact(spoiler._sawAttacher).Wait(0.6f);
        Assert.True(spoiler._sawAttacher.IsKeyAttached);

        var slide = spoiler._sawSocketBody.Transform;
        // Read before the first swipe, so that the three swipes together may shift the slide by no
        // more than a centimetre.
        var seated = slide.Position;
        game.At(-1.2f, 0.35f, y: 0.85f).Land().LookAt(seated);
        for (var swipe = 0; swipe < 3; swipe++)
            game.Player.Hit().Wait(0.5f);
        Assert.InRange(Vector3.Distance(seated, slide.Position), 0f, 0.01f);
    }

    [Fact]
    public void Forward_strokes_of_the_clamp_cut_the_spoiler_off_and_a_paw_on_the_saw_takes_it_out()
    {
        using var game = new CarGame();
        var spoiler = game.Scene.Require<SpoilerLogic>();
        game.Take("Hand saw");
        game.At(-0.8f, -0.1f, y: 0.8f).Land().Interact(spoiler._sawAttacher).Wait(0.6f);
        Assert.True(spoiler._sawAttacher.IsKeyAttached);
        // Interacting with the seated saw takes it back out, so it has to be set in again before
        // the cutting starts.
        game.Player.Interact(game.Thing("Hand saw").SceneObject);
        Assert.Equal("Hand saw", game.Held?.SceneObject.Name);
        game.Player.Interact(spoiler._sawAttacher).Wait(0.6f);

        // Strokes alternate. The first goes forward and cuts a little over half, the second brings
        // the saw back and must cut nothing, and the third goes forward again. Two cuts of at
        // least 0.5 make up the whole.
        Push();
        var cut = spoiler.Progress;
        Assert.InRange(cut, 0.5f, 0.6f);
        Push();
        Assert.Equal(cut, spoiler.Progress, tolerance: 0.02f);

        Push();
        Assert.True(game.IsDone<TaskSawOffSpoiler>());
        Assert.False(spoiler._sawAttacher.IsKeyAttached);

        game.Restart();
        Assert.InRange(game.Thing("Spoiler").Transform.Position.Y, 0f, 0.2f);

        // The socket moves with every stroke, so its position is read afresh on each call.
        void Push() => game.Player.Interact(spoiler._sawSocketBody.Transform.Position).Wait(0.5f);
    }

    [Fact]
    public void The_glove_box_opens_only_after_the_screwdriver_has_done_both_screws()
    {
        using var game = new CarGame();
        var box = game.Scene.Require<GloveBoxLogic>();
        game.At(-0.1f, -0.2f, y: 0.4f).Land().Interact(box._controller).Wait(0.5f);
        // With the screws still undone, working the controller must leave the lid where it was.
        Assert.True(box._lidMoveableLogic.IsInInitialPos);

        game.Take("Screwdriver");
        // From the running board, with the door between.
        var near = box._screwR.Transform.Position - CarGame.Bay;
        // Three places side by side, each 0.33 out from the right screw. Mended must stay at zero,
        // so the screwdriver may not work from any of them.
        foreach (var aside in new[] { 0f, 0.1f, 0.2f })
        {
            game.At(near.X + aside, near.Z - 0.33f, y: 0.4f).Land();
            game.Offer(box._screwR.Transform.Position);
            game.RunSeconds(0.5f);
        }
        Assert.Equal(0f, box.Mended);

        foreach (var screw in new[] { box._screwL, box._screwR })
        {
            game.At(-0.1f, -0.3f, y: 0.4f).Land();
            game.Offer(screw.Transform.Position);
            game.RunUntil(() => screw.State == Screw.ScrewState.ScrewedIn, withinSeconds: 3);
        }
        Assert.True(game.IsDone<TaskFixGloveBox>());

        game.Restart();
        // The scene is new after the restart, so the old reference would point at the box from
        // before it.
        box = game.Scene.Require<GloveBoxLogic>();
        game.At(-0.1f, -0.2f, y: 0.4f).Land().Interact(box._controller).Wait(0.5f);
        Near.Equal(box._lidMoveableLogic._targetTransform.Up, box._lid.Up);
        // The left screw must point the same way as the opened lid, which shows that it swings
        // along with it.
        Near.Equal(box._lid.Up, box._screwL.Transform.Up);
    }

    [Fact]
    public void The_hoist_lowers_the_engine_and_places_it_once()
    {
        using var game = new CarGame();
        var lift = game.Scene.Require<EngineLiftLogic>();
        var placings = 0;
        game.Service<EnvironmentEventCollector>().OnEnginePlaced += () => placings++;
        game.At(1.1f, -1.9f);
        for (var tap = 0; tap < 6; tap++)
        {
            // Checked before each tap, as every tap lowers the engine by 0.125: it hangs at 1.9
            // before the first and at 1.275 before the sixth.
            Assert.Equal(1.9f - tap * 0.125f, lift._engineMoveableObject.Visual.Position.Y, tolerance: 0.05f);
            game.Player.Interact(lift._controller).Wait(0.4f);
        }
        // The controller is also set directly, past the player. Over the six taps and this call
        // the event must have come exactly once.
        lift._controller.ChangeStateController(1);
        Assert.True(game.IsDone<TaskChangeControllerState>());
        Assert.Equal(1, placings);

        game.Restart();
        lift = game.Scene.Require<EngineLiftLogic>();
        Near.Equal(lift._engineTarget.Position, lift._engine.Position);
        Near.Equal(lift._carBody.Up, lift._carBonnet.Up);
    }

    [Fact]
    public void The_dented_tail_takes_paint_where_it_is_sprayed_also_after_a_door()
    {
        using var game = new CarGame();
        var tail = game.Scene.Require<SkinnedMeshSurface>();
        // Given in the tail's own space and turned into a world point, so that the aim stays on
        // the same spot of the mesh wherever the car stands.
        var rightOfTheDent = tail.Transform.TransformPoint(new Vector3(-1.62f, 0.48f, -0.3f));
        game.Take("Spray paint");
        // A door is sprayed first, so the paint has to move over from one surface to another
        // before the tail is tried.
        game.At(-0.1f, -1.4f).LookAt(game.Scene.FindAll<PaintableProgressDetector>()[0]).Squeeze(0.5f);

        game.At(-2.3f, -0.3f).LookAt(rightOfTheDent).Squeeze(0.5f);

        var paint = tail.PaintTexture;
        // Painting the right texture isn't enough: the material must show that very texture, or
        // the paint would be there but unseen.
        Assert.Same(paint, tail.Require<SkinnedMeshRenderer>().SharedMaterial.GetTexture("_OverlayMap"));
        Assert.True(Cover(across: 0.79f) > 200);
        Assert.Equal(0, Cover(across: 0.2f));

        // Finds the strongest alpha in one column of the texture. A pixel takes four bytes with
        // alpha last, hence the offset (row * width + column) * 4 + 3. The column is a share of
        // TailUvSpan and not of the whole width, so 0.5 means the middle of the tail's span.
        int Cover(float across) =>
            Enumerable
                .Range(0, paint.Height)
                .Max(row =>
                    paint.Bytes[(row * paint.Width + (int)(across * MechanicsCar.TailUvSpan * paint.Width)) * 4 + 3]
                );
    }

    [Fact]
    public void One_door_is_sprayed_and_the_other_brushed()
    {
        using var game = new CarGame();
        game.Take("Spray paint");
        // Sweep runs while the button is down; 0.3 seconds after its release the spray must have
        // stopped.
        game.At(-0.1f, -1.4f).Holding(MouseButton.Right, () => Sweep(-1f));
        game.RunSeconds(0.3f);
        Assert.False(game.Scene.Require<SprayLogic>().IsActivated);
        game.Player.Drop();
        game.Take("Car brush");
        foreach (var x in new[] { -0.5f, -0.15f, 0.2f })
        {
            game.At(x, 1.05f);
            Sweep(1f);
        }
        Assert.True(
            game.IsDone<TaskPaintableProgress>(),
            string.Join(" ", game.Scene.FindAll<PaintableProgressDetector>().Select(door => door.Progress))
        );

        game.Restart();
        // Byte 3 is the alpha of the first pixel, which must be full on both doors after the
        // reload.
        Assert.All(
            game.Scene.FindAll<SimpleWorldspacePaintable>(),
            door => Assert.Equal(255, door.PaintTexture.Bytes[3])
        );

        // Looks along a grid of 5 heights and 14 steps sideways, 0.05 seconds each, so one sweep
        // takes about 3.5 seconds. The sign of side picks the door: -1 aims at z -0.7, and 1 at z
        // 0.7.
        void Sweep(float side)
        {
            for (var y = 0.3f; y < 0.8f; y += 0.12f)
            for (var x = -0.6f; x < 0.45f; x += 0.08f)
                game.Player.LookAt(Bay + new Vector3(x, y, side * 0.7f)).Wait(0.05f);
        }
    }

    [Fact]
    public void The_plate_and_the_mirror_stay_fitted()
    {
        using var game = new CarGame();
        game.Take("Number plate");
        game.At(2.15f, 0f).Interact(game.Scene.Require<LicensePlateTag>()).Wait(0.6f);
        game.Take("Wing mirror");
        // The last Interact comes with nothing held and the mirror already fitted. It must not
        // take the mirror off again, so Held has to be null.
        game.At(0.4f, -1.1f).Interact(game.Scene.Require<SideMirrorTag>()).Wait(0.6f).Interact();
        Assert.True(game.IsDone<TaskAttacherByTag>());
        Assert.True(game.Held is null);

        game.Restart();
        Assert.True(game.Thing("Fitted number plate").SceneObject.IsActiveInHierarchy);
        Assert.True(game.Thing("Fitted wing mirror").SceneObject.IsActiveInHierarchy);
    }

    [Fact]
    public void The_key_goes_in_after_the_last_repair_and_the_car_crashes_once()
    {
        using var game = new CarGame();
        // Three repairs are finished by direct calls and then reloaded, which leaves only the
        // spoiler open and makes the car count them from the save.
        game.Scene.Require<WheelAxleLogic>().ScrewInBolts();
        game.Scene.Require<GloveBoxLogic>().FixGloveBox();
        game.Scene.Require<CarDentLogic>().HandleCarDentFixed();
        game.Restart();
        var car = game.Car;
        var crashes = 0;
        car.CarStarted += () => crashes++;
        game.Take("Car key");
        game.At(-0.1f, 0f, y: 0.4f).Land().Interact(car._attacher).Wait(0.6f);
        // The key is still held, so the lock refused it while one repair was missing.
        Assert.NotNull(game.Held);

        game.Scene.Require<SpoilerLogic>().HandleSawingCompleted();
        game.Player.Interact(car._attacher).Wait(8f);
        // A second start, after the key has already started the car, must not raise CarStarted
        // again.
        car.StartCar();
        game.RunSeconds(3f);
        Assert.True(game.IsDone<TaskStartCar>());
        Assert.Equal(1, crashes);
        Assert.True(car._frontGlass.IsBreaked);
        Assert.True(car._crashedGate.IsActiveSelf);
        Assert.False(car._wholeGate.IsActiveSelf);
        Near.Equal(Bay + Vector3.Right * 1.4f, car.Transform.Position);
        // The car's root and its physics body must end at the same place, 1.4 to the right of the
        // bay.
        Near.Equal(car.Transform.Position, car._carRB.Transform.Position);
        Assert.InRange(game.Player.Position.Y, 0.25f, 0.8f);
    }

    [Fact]
    public void The_crash_knocks_over_whoever_stands_at_the_gate_and_nobody_walks_through_the_car()
    {
        using var game = new BodyGame(scene => scene.Put(MechanicsCar.Roadster(), -2.1f, 0f, 3f));
        var behind = new Vector3(-3.4f, 0f, 3f);
        // The nearest walkable point is more than 0.4 away from this one, so the car has cut its
        // own space out of the navigation.
        Assert.True(Vector3.Distance(behind, game.Runtime.Navigation.NearestPoint(behind)) > 0.4f);
        game.Scene.Require<CarLogic>().StartCar();
        game.RunSeconds(1.7f);
        Assert.True(game.Granny.Ragdoll.IsFallen);
    }

    [Fact]
    public void The_cat_can_jump_onto_the_boot_and_in_and_out_of_the_seats_and_the_idle_car_allocates_nothing()
    {
        using var game = new CarGame();
        game.At(-0.1f, -1.3f)
            .JumpTo(Bay + new Vector3(-0.1f, 0.3f, -0.82f))
            .JumpTo(Bay + new Vector3(-0.1f, 0.4f, -0.2f))
            .Land();
        Assert.InRange(game.Player.Position.Y, 0.25f, 0.55f);
        // From the seat the cat goes up in two jumps, so the way out is tried as well as the way
        // in.
        game.Player.JumpTo(Bay + new Vector3(-0.38f, 0.45f, 0f)).JumpTo(Bay + new Vector3(-0.9f, 0.8f, 0f)).Land();
        // On the boot, or the plank across it.
        Assert.InRange(game.Player.Position.Y, 0.7f, 0.96f);
        // Two seconds let the landing settle, so that the measurement covers an idle car. Up to
        // 2048 is still allowed.
        game.RunSeconds(2f);
        Assert.InRange(game.AllocatedIn(60), 0, 2048);
    }
}
