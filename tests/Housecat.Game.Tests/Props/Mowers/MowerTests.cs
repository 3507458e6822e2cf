/*
 * Exercises the ride-on mower and the parts around it: fuelling, driving, getting on and off,
 * repair, cutting, lawn stripes, the oil can and the blades. Yard builds the shared scene, with an
 * empty mower facing the lawn and an oil can to the side, and GetOn puts the cat in the seat. The
 * mower moves only with fuel in the tank, which tests supply by can, by SetFuel or through a scene
 * point. Smaller tests use a bare bench or fixture for one component.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Garden;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Garden;

namespace Housecat.Game.Tests.Props;

public sealed class MowerTests
{
    [Fact]
    public void The_cat_fuels_the_mower_mows_steers_and_gets_off_and_on_again()
    {
        var fill = new TaskTankFill
        {
            _types = [typeof(GasolineTankTag)],
            MinFill = 20,
            SubTaskCount = 1,
        };
        var mow = new TaskLawnCutter();
        using var game = Yard(fill, mow);
        var (mower, tank) = (game.Thing("Mower").Transform, game.Scene.Require<FuelTank>());

        game.Player.StandBy(game.Thing("Oil can").SceneObject).Interact();
        // Looking at the tank tips the can and pours; the turn before the drop takes the can away
        // from it.
        game.Player.StandAt(new(0, 0, 0.75f)).LookAt(tank).Wait(3).Turn(120).Drop();
        Assert.True(fill.IsCompleted, $"{tank.Fuel}");

        // Read after filling, so the later difference is what 3.5 seconds of driving burns: 1.7 to
        // 2.1, or roughly 0.5 to 0.6 a second.
        var fuel = tank.Fuel;
        GetOn(game);
        game.Player.Hold(Key.W, 1);
        Assert.False(mow.IsCompleted);
        // Checked straight after the drive, with no wait for the mower to come to rest: the way
        // off is not offered yet.
        Assert.False(game.Scene.Require<JoystickMover>().getOutButton.IsActiveSelf);
        game.Player.Hold(Key.W, 2.5f).Wait(0.5f);
        Assert.True(mow.IsCompleted);
        Assert.InRange(mower.Position.Z, 6.5f, 8);
        Assert.InRange(fuel - tank.Fuel, 1.7f, 2.1f);

        game.Player.Hold(Key.D, 1).Wait(0.5f);
        Assert.InRange(mower.EulerAngles.Y, 45, 100);
        Assert.True(Vector3.Dot(game.Player.Movement.Transform.Forward, mower.Forward) > 0.99f);
        Assert.InRange(Vector3.Distance(game.Player.Position, mower.Position), 0.55f, 0.65f);

        game.Player.HoldOn(game.Thing("Get off").SceneObject);
        // Noted as the cat gets off, so that walking with the same key can be shown not to drive
        // the mower.
        var parked = mower.Position;
        game.Player.Wait(1.5f);
        game.Player.Face(game.Player.Position + mower.Right).Hold(Key.W, 1).Land();
        Assert.InRange(game.Player.Position.Y, -0.02f, 0.02f);
        Assert.InRange(Vector3.Distance(parked, mower.Position), 0, 0.01f);
        GetOn(game);
    }

    [Fact]
    public void An_empty_mower_stays_put_and_the_award_parks_it_and_frees_the_cat()
    {
        var task = new TaskLawnCutter();
        using var game = Yard(task);
        var (mower, tank) = (game.Thing("Mower").Transform, game.Scene.Require<FuelTank>());

        GetOn(game);
        game.Player.Hold(Key.W, 1);
        Assert.InRange(mower.Position.Z, 1.99f, 2.01f);

        // Half a unit lasts about a second of driving, so the tank runs dry within the 3 seconds
        // held and the mower stops short of z = 4.
        tank.SetFuel(0.5f);
        game.Player.Hold(Key.W, 3);
        Assert.Equal(0, tank.Fuel);
        Assert.InRange(mower.Position.Z, 3, 4);

        var award = game.Spawn(new AwardResetLawnmower());
        award.Init(task);
        award.GetAward();
        game.Player.Wait(1).Land();
        Assert.InRange(mower.Position.Z, 1.99f, 2.01f);
        // The cat must end up on the ground ahead of the parked mower, at z above 2.6 with the
        // mower back at 2.
        Assert.True(game.Player.Position is { Y: < 0.02f, Z: > 2.6f }, $"{game.Player.Position}");
    }

    [Fact]
    public void A_wrecked_mower_offers_its_pad_once_all_three_parts_are_brought()
    {
        var task = new TaskAttachSlots { ObjectName = "mower" };
        using var game = DeviceGames.With(
            scene =>
            {
                scene.Put(Mowers.RideOn(needsRepair: true), 0, 0, 2);
                scene.Put(Mowers.SpareSmallWheel(), -2, 0.1f, 0);
                scene.Put(Mowers.SpareBigWheel(), -3, 0.1f, 0);
                scene.Put(Mowers.SpareStick(), -4, 0.1f, 0);
            },
            task
        );

        game.Player.StandAt(new(0, 0.55f, 1.75f)).Interact(game.Thing("Dashboard").SceneObject);
        Assert.True(game.Scene.Require<InfoPanelHUD>().IsOpened);

        (string, Vector3, Vector3)[] trips =
        [
            ("Small wheel", new(-0.9f, 0, 2.42f), new(-0.36f, 0.2f, 2.42f)),
            ("Big wheel", new(-0.9f, 0, 1.62f), new(-0.36f, 0.2f, 1.62f)),
            ("Spare stick", new(0.6f, 0, 2.1f), new(0.17f, 0.55f, 2.1f)),
        ];
        foreach (var (part, stand, aim) in trips)
        {
            Assert.False(task.IsCompleted);
            game.Player.StandBy(game.Thing(part).SceneObject).Interact().StandAt(stand).LookAt(aim).Drop().Wait(0.5f);
            // A fitted part is no longer among the SlotAttachables under its name, so a match
            // means it was dropped without going in.
            Assert.False(game.Scene.FindAll<SlotAttachable>().Any(loose => loose.SceneObject.Name == part), part);
        }
        Assert.True(task.IsCompleted);
        GetOn(game);
    }

    [Fact]
    public void Clearing_the_treasure_bares_its_circle_without_reporting_a_cut()
    {
        using var game = Yard();
        var cutter = game.Scene.Require<LawnMoverCutter>(includeInactive: true);
        cutter.OnLawncutterCut += _ => Assert.Fail("Reported");
        (cutter.TreasureLocation, cutter.TreasureRadius) = (game.Thing("Lawn").Transform, 2);

        cutter.ClearTreasureArea();
        cutter.ClearTreasureArea();

        // PercentAlive is a fraction, so about half the patch is left standing.
        Assert.InRange(cutter.PercentAlive, 0.4f, 0.6f);
    }

    [Fact]
    public void Mown_grass_is_light_where_the_mower_went_and_dark_where_it_came_back()
    {
        using var game = new Bench(() => Lawns.Stripes(new(4, 8)));
        var stripes = game.Find<LawnStripes>();
        // One pass up the lawn at x = 1 and one back at x = 3; the strip at x = 2 is never rolled
        // and stays at the default colour.
        for (var z = 1f; z < 7; z += 0.1f)
            stripes.RollTo(new(1, 0, z));
        for (var z = 7f; z > 1; z -= 0.1f)
            stripes.RollTo(new(3, 0, z));

        Assert.Equal((Colour32)stripes._light, At(1, 4));
        Assert.Equal((Colour32)stripes._dark, At(3, 4));
        Assert.Equal(default, At(2, 4));

        Colour32 At(float x, float z)
        {
            var picture = stripes._picture;
            // Scales metres to pixels, then indexes row by row: on a 4 by 8 lawn, (1, 4) is a
            // quarter of the way across and halfway along. Both must stay below the lawn's size,
            // or the index leaves its row or the picture.
            var spot = new Vector2(x, z) / stripes._size * new Vector2(picture.Width, picture.Height);
            return picture.Pixels[(int)spot.Y * picture.Width + (int)spot.X];
        }
    }

    [Fact]
    public void Restored_fuel_drives_without_allocating_and_a_scene_can_end_in_mid_ride()
    {
        using var game = Yard();
        var point = game.Spawn(
            new ScenePointFuelSet
            {
                StateIndex = 1,
                _attacherTags = [typeof(GasolineTankTag)],
                FuelSet = 500,
            }
        );
        point.Init();
        point.RealizeState();
        // A stored fuel of 500 is cut down to the tank's 100.
        Assert.Equal(100, game.Scene.Require<FuelTank>().Fuel);

        GetOn(game);
        // Press leaves the key down through the measurement, and the second before it lets
        // first-time allocations happen outside the count.
        game.Input.Press(Key.W);
        game.RunSeconds(1);
        Assert.InRange(game.AllocatedIn(60), 0, 2000);
        game.Input.Release(Key.W);

        game.Reload();
        game.Player.Ready().Land().WalkTo(new Vector3(1, 0, 0));
    }

    [Fact]
    public void The_mower_rolls_over_earth_that_covers_a_treasure()
    {
        using var game = Yard();
        // Lies on the mower's path from its start at z = 2, so ending beyond 6 means it was driven
        // over.
        game.Scene.Put(Cases.BuriedTreasure(), 0, 0, 4);
        game.Scene.Require<FuelTank>().SetFuel(50);

        GetOn(game);
        game.Player.Hold(Key.W, 3);
        Assert.InRange(game.Thing("Mower").Transform.Position.Z, 6, 9);
    }

    [Theory]
    [InlineData(true, new[] { true, false })]
    [InlineData(false, new[] { true, false, true })]
    public void An_angle_detector_reports_only_crossings(bool detectsSmaller, bool[] expected)
    {
        using var game = new FixtureGame();
        var (a, b) = (game.Spawn(new SceneObject("A")).Transform, game.Spawn(new SceneObject("B")).Transform);
        var reports = new List<bool>();
        game.Spawn(
            new AngleDetector
            {
                A = a,
                B = b,
                DetectValue = 0.5f,
                DetectSmallerThen = detectsSmaller,
            }
        ).OnStateChange += (_, isOn) => reports.Add(isOn);

        // The expected lists fit the cosine of the angle against 0.5: 0.64, 0.34, 0.17 and 0.57.
        // Looking for smaller values gives on at 70 and off at 55; looking for larger gives on at
        // 50, off at 70 and on at 55. The step from 70 to 80 crosses nothing, so it is silent.
        foreach (var degrees in new[] { 50, 70, 80, 55 })
        {
            b.Rotation = Quaternion.Euler(0, degrees, 0);
            game.RunFrames(2);
        }

        Assert.Equal(expected, reports);
    }

    [Fact]
    public void The_oil_can_fills_a_tank_only_while_it_is_tipped()
    {
        using var game = new KitchenGame(
            (PouringCans.OilCan, -1, 0, 0),
            (
                () =>
                    Prop.Named("Tank")
                        .Looks(new Model().Solid(Shapes.Block(0.5f, 0.1f, 0.5f), Palette.Steel))
                        .Tagged<FuelTank>(),
                0,
                0,
                2
            )
        );
        var tank = game.The<FuelTank>();
        game.Take("Oil can");
        game.Player.LookAt(game.Player.Eyes.Position + Vector3.Forward).StandAt(new(0, 0, 1.4f)).Wait(1);
        Assert.Equal(0, tank.Fuel);
        // Five degrees down is not enough to pour; the steeper look at the tank is.
        game.Player.Turn(0, up: -5).Wait(1);
        Assert.Equal(0, tank.Fuel);
        game.Player.LookAt(tank);
        game.RunUntil(() => tank.Fuel == tank.Capacity, withinSeconds: 10);
    }

    [Theory]
    [InlineData(0, 0.4f)]
    [InlineData(-0.45f, 0.5f)]
    [InlineData(0.45f, 0.5f)]
    [InlineData(0.2f, 0.7f)]
    public void The_oil_can_fills_the_mower_from_wherever_behind_it_the_cat_looks_into_the_funnel(
        float aside,
        float away
    )
    {
        using var game = Yard();
        var tank = game.Scene.Require<FuelTank>();
        var place = tank.Transform.Position;
        // From the tank, away is measured back along z and aside along x; the look point is 0.1
        // above the tank's origin and 0.1 nearer the cat.
        game.Take(game.Thing("Oil can"))
            .StandAt(place.WithY(0) + new Vector3(aside, 0, -away))
            .LookAt(place + new Vector3(0, 0.1f, -0.1f));
        game.RunUntil(() => tank.Fuel == tank.Capacity, withinSeconds: 13);
    }

    [Fact]
    public void The_cat_gets_on_from_the_right_as_well()
    {
        using var game = Yard();
        var mower = game.Thing("Mower").Transform;
        // Picks the pad more than 0.25 to the mower's right; Single fails if none or several
        // match.
        var pad = game
            .Scene.FindAll<TeleportButton>()
            .Single(pad => Vector3.Dot(pad.Transform.Position - mower.Position, mower.Right) > 0.25f);
        game.Player.StandAt(mower.Position.WithY(0) + mower.Right * 0.85f)
            .HoldOn(pad._touchPanel!.SceneObject)
            .Wait(1.2f);

        Assert.Same(mower, game.Player.Movement.Transform.Parent);
    }

    [Fact]
    public void A_body_under_the_blades_is_reported_once_a_second()
    {
        using var game = new Bench(() =>
            Prop.Named("Blades")
                .With(new LawnmoverBlades { _layers = LayerMask.Of(GameLayers.Dynamic) })
                .With(blades => Eggs.Egg().Under(blades))
        );
        var reports = 0;
        game.Find<LawnmoverBlades>().OnCharacterTouched += (_, _) => reports++;

        // The extra 0.05 keeps the third report inside the run and stays well short of a fourth.
        game.RunSeconds(3.05f);

        Assert.Equal(3, reports);
    }

    /// <summary>
    /// Boards from the left, 0.85 from the mower, and waits 1.2 seconds for the move to the seat.
    /// Being parented to the mower is the proof that the cat is aboard, so callers can drive at
    /// once.
    /// </summary>
    private static void GetOn(CatGame game)
    {
        var mower = game.Thing("Mower").Transform;
        game.Player.StandAt(mower.Position.WithY(0) - mower.Right * 0.85f);
        game.Player.HoldOn(game.Thing("Get on").SceneObject).Wait(1.2f);
        Assert.Same(mower, game.Player.Movement.Transform.Parent);
    }

    private static CatGame Yard(params QuestTask[] tasks) =>
        new(
            scene =>
            {
                scene.Put(Mowers.RideOn(), 0, 0, 2);
                scene.Put(Lawns.Patch(0.8f, 4), -0.4f, 0, 3);
                scene.Put(PouringCans.OilCan(), -1, 0, 0);
            },
            SceneType.OutsideScene,
            quests: () => [DeviceGames.SideTasks(SceneType.OutsideScene, tasks)]
        );
}
