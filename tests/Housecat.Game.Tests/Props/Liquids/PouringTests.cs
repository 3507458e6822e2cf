/*
 * Covers how liquid leaves, enters and moves in vessels: streams that wet things, tilted and
 * emptied mugs, sloshing, boiling, pausing and allocation. Tests build a KitchenGame from the
 * props they need, then either act through the player or fix a body in place and set its pose
 * directly. Results are read from fill amounts, from the hub's events and from quest tasks started
 * before the action.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Quests.Tasks.Liquids;
using Housecat.Game.World.Areas;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class PouringTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_cooler_latches_and_wets_a_paw_that_reaches_or_is_swung_into_its_stream(bool isSwung)
    {
        using var game = new KitchenGame((Taps.WaterCooler, 0, 0, 1));
        var wet = game.Start(new TaskWetPawLiquidFlow { _liquidFlowName = Taps.ColdStream });
        var stream = game.Thing(Taps.ColdStream).Get<LiquidFlow>();
        game.Player.StandAt(new(-0.08f, 0, 0.25f));
        game.Use("Cold paddle");
        game.RunSeconds(2);
        // The paddle was used once and 2 seconds have passed, so a stream that is still drawn has
        // latched. The paw must be dry at this point, or the check further down would prove
        // nothing.
        Assert.Equal((true, true, false), (stream.IsDrawn, stream.IsSplashesEnabled, wet.IsCompleted));

        // Steps closer and aims 0.07 below the stream's origin, so the paw goes for the falling
        // water and not the outlet.
        game.Player.StandAt(new(-0.08f, 0, 0.4f)).LookAt(stream.Transform.Position + Vector3.Down * 0.07f);
        if (isSwung)
            game.Player.Hit();
        else
            game.Player.Squeeze(1);
        Assert.True(wet.IsCompleted);

        // A second use releases the latch, and the stream gets up to 2 seconds to run out.
        game.Use("Cold paddle");
        game.RunUntil(() => !stream.IsDrawn, withinSeconds: 2);
    }

    [Fact]
    public void Looking_down_with_a_glass_pours_it_onto_the_floor()
    {
        using var game = new KitchenGame(
            (
                () => Prop.Named("Stool").Looks(new Model().Solid(Shapes.Block(0.2f, 0.3f, 0.2f), Palette.Oak)).Fixed(),
                0,
                0,
                0.7f
            ),
            (() => Drinks.Glass(fill: 85), 0, 0.3f, 0.7f)
        );
        var glass = game.The<LiquidContainer>();
        var wetted = new List<string>();
        game.Hub.OnLiquidFlowWet += (thing, _) => wetted.Add(thing.Name);
        // Turning 90 degrees carries the glass away from the stool, so that what it pours can
        // reach the floor. The range below allows for a little spilt on the way.
        game.Player.Interact(glass).Wait(0.6f).Turn(90).Wait(0.5f);
        Assert.InRange(glass.FillAmount, 75, 85);

        // Twenty steps of 2 degrees lower the gaze by 40 degrees gradually instead of in one jerk.
        for (var i = 0; i < 20; i++)
            game.Player.Turn(0, -2);
        // At least 75 was left before, so a level of 68 or less means 7 or more was poured, while
        // the lower bound shows the glass did not empty.
        Assert.InRange(glass.FillAmount, 30, 68);
        Assert.Contains("Floor", wetted);
    }

    [Theory]
    [InlineData(12)]
    [InlineData(-12)]
    public void A_full_mug_in_the_paw_spills_nothing_when_the_cat_looks_slightly_up_or_down(float up)
    {
        using var game = new KitchenGame((() => Drinks.PouringMug(fill: 84), 0, 0, 0.5f));
        var mug = game.The<LiquidContainer>();
        game.Player.Interact(mug).Wait(0.6f);
        // Filled up again after the pick-up, so drops lost while grabbing do not count against the
        // look.
        mug.FillAmount = 84;

        var eye = game.Runtime.Graphics.MainCamera!.Transform;
        // The pitch is negated because a negative angle looks up: up = 12 gives -12.
        game.Player.LookAt(eye.Position + Quaternion.Euler(-up, 0, 0) * Vector3.Forward).Wait(1);

        Assert.InRange(mug.FillAmount, 83, 84);
    }

    /// <summary>
    /// An upright mug keeps its whole 70, a tilt of 60 degrees leaves 37 to 38, and the last two
    /// rows must lose everything.
    /// </summary>
    [Theory]
    [InlineData(70f, 0f, 70f, 70f)]
    [InlineData(70f, 60f, 37f, 38f)]
    [InlineData(50f, 80f, 0f, 0f)]
    [InlineData(90f, 180f, 0f, 0f)]
    public void A_tilted_mug_keeps_what_lies_below_its_lip_unless_it_spills_at_once(
        float fill,
        float tilt,
        float least,
        float most
    )
    {
        using var game = new KitchenGame((() => Drinks.PouringMug(fill: fill), 0, 1, 1));
        var (mug, emptied) = (game.The<LiquidContainer>(), 0);
        game.Hub.OnLiquidContainerIsEmpty += _ => emptied++;
        // A kinematic body hangs in the air at the tilt given to it, so neither falling nor
        // rolling disturbs the level.
        game.Thing("Mug").Rigidbody.IsKinematic = true;
        mug.Transform.Rotation = Quaternion.Euler(tilt, 0, 0);
        game.RunSeconds(2);

        Assert.InRange(mug.FillAmount, least, most);
        // An upper bound of zero also marks the rows that must empty, and those must raise the
        // event exactly once in 2 seconds, not on every frame.
        Assert.Equal(most == 0 ? 1 : 0, emptied);
        Assert.False(game.The<LiquidFlow>().IsDrawn);
    }

    [Fact]
    public void A_mug_that_was_emptied_upside_down_keeps_the_first_drop_of_its_next_filling()
    {
        using var game = new KitchenGame((() => Drinks.PouringMug(fill: 90), 0, 1, 1));
        var (mug, emptied) = (game.The<LiquidContainer>(), 0);
        game.Hub.OnLiquidContainerIsEmpty += _ => emptied++;
        game.Thing("Mug").Rigidbody.IsKinematic = true;
        // Upside down for a second empties the mug, and a second upright follows before it is
        // filled again.
        foreach (var tilt in new[] { 180, 0 })
        {
            mug.Transform.Rotation = Quaternion.Euler(tilt, 0, 0);
            game.RunSeconds(1);
        }

        mug.RaiseFill(10);
        game.RunSeconds(0.5f);

        // All 10 must remain and the count must still be 1, so the earlier emptying neither drains
        // the new liquid nor is reported again.
        Assert.Equal((10, 1), (mug.FillAmount, emptied));
    }

    [Fact]
    public void A_drink_sloshes_after_a_shove_and_comes_to_rest()
    {
        using var game = new KitchenGame((Drinks.ProteinShake, 0, 0, 1));
        var (shake, surface) = (game.Thing("Protein shake"), game.The<Liquid>().rend!.SharedMaterial);
        shake.Rigidbody.IsKinematic = true;
        // Ten steps of 0.03 make a shove of 0.3 spread over ten frames. The body is kinematic, so
        // these writes are its only movement.
        for (var frame = 0; frame < 10; frame++)
        {
            shake.Transform.Position += Vector3.Right * 0.03f;
            game.RunFrames(1);
        }

        // The absolute value is taken because the surface may swing to either side first.
        game.RunUntil(() => MathF.Abs(surface.GetFloat(Liquid.WobbleX)) > 0.01f, withinSeconds: 1);
        game.RunSeconds(8);
        Assert.Equal(0, surface.GetFloat(Liquid.WobbleX), 0.001f);
    }

    [Fact]
    public void An_empty_pot_on_a_hot_area_boils_once_it_gets_liquid()
    {
        using var game = new KitchenGame(
            (() => Drinks.PouringMug().Tagged<CupTag>(), 0, 0, 1),
            (() => Prop.Named("Hob").With(hob => hob.AddHotArea(default, 0.3f, 0.3f)), 0, 0, 1)
        );
        var boiling = game.Start(new TaskLiquidBoiling { _boiledTags = [typeof(CupTag)] });
        var mug = game.The<LiquidContainer>();
        // Sets the hot area on the marker directly, so the test does not depend on physics
        // detecting the overlap.
        game.Thing("Mug").Marker.SetCurrentFunctionArea(FunctionAreaType.HotArea, game.The<FunctionalArea>());
        Assert.False(mug.IsBoiling);

        mug.RaiseFill(500);
        // No frame runs between the filling and this check, so boiling and the task must react
        // within RaiseFill, which also caps 500 at MaxFill.
        Assert.Equal((true, true, LiquidContainer.MaxFill), (mug.IsBoiling, boiling.IsCompleted, mug.FillAmount));
        mug.FillAmount = 0;
        game.RunFrames(2);
        Assert.False(mug.IsBoiling);
    }

    [Fact]
    public void Running_streams_and_jets_allocate_nothing()
    {
        using var game = new KitchenGame(
            (Drinks.MilkBottle, 0, 0.5f, 1),
            (() => PouringCans.WateringCan(), 1, 0.5f, 1)
        );
        foreach (var name in new[] { "Milk bottle", "Watering can" })
        {
            game.Thing(name).Rigidbody.IsKinematic = true;
            // At 110 degrees both vessels point below the horizontal, and being kinematic they
            // keep pouring from a fixed height.
            game.Thing(name)
                .Transform.SetPose(game.Thing(name).Transform.Position.WithY(0.5f), Quaternion.Euler(110, 0, 0));
        }
        // Lets the streams get going first, so that start-up allocations fall outside the measured
        // frames.
        game.RunSeconds(4);
        Assert.True(game.The<LiquidFlow>().IsSplashesEnabled);
        Assert.True(game.The<WaterCan>().waterFlow.HitFx.IsEmitting);

        // The limit covers all 60 frames together, so even a steady 17 per frame would exceed it
        // (60 x 17 = 1020).
        Assert.InRange(Allocation.Of(() => game.RunFrames(60)), 0, 1000);
    }

    [Fact]
    public void Neither_the_tap_nor_the_cup_blender_fills_anything_during_a_pause()
    {
        using var game = new KitchenGame(
            (() => Taps.Sink(), 0, 0, 1),
            (() => KitchenUnits.Counter(1), 0.6f, 0, 1),
            (() => Drinks.PouringMug(), 0, 0.7f, 0.94f),
            (() => Blenders.Cup(), 1.5f, 0, 1)
        );
        var vessels = game.Scene.FindAll<LiquidContainer>();
        game.Player.StandAt(new(1.5f, 0, 0.5f)).Wait(1);
        game.Use("Blender button");
        game.Player.StandAt(new(0.5f, 0.9f, 0.85f)).LookAt(game.Thing("Tap handle").SceneObject).Press(Key.E);
        // Stops as soon as each vessel holds something, which proves both sources were running
        // before the pause and leaves the vessels room to fill.
        game.RunUntil(() => vessels.All(vessel => vessel.FillAmount > 0), withinSeconds: 3);

        game.Player.Press(Key.Escape);
        var before = Array.ConvertAll(vessels, vessel => vessel.FillAmount);
        game.RunSeconds(2);

        // A vessel that was already full could not rise anyway, so the unchanged levels below mean
        // something only if there is room left. Other tests here fill a mug to 90.
        Assert.All(before, fill => Assert.InRange(fill, 0, 80));
        Assert.Equal(before, vessels.Select(vessel => vessel.FillAmount));
    }
}
