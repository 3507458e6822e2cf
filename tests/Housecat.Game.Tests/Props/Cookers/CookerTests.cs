/*
 * Checks hobs, stove and oven by running them in a KitchenGame, mostly through the knobs and
 * buttons that the cat can reach. Food heats while it lies in an active HotArea, and the tests
 * follow its CookDonennes and CookState from raw through cooked to burnt, along with whether the
 * area still counts as cooking. Several tests give a food a head start with AddStepToCookDonennes,
 * so that it changes state within a short run. Positions are world coordinates that fit the place
 * where each test puts its cooker, so the two have to be moved together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks;
using Housecat.Game.Quests.Tasks.Foods;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Tests.Props;

public sealed class CookerTests
{
    private const float Top = 0.9f;
    /// <summary>
    /// Fits only a gas cooker placed at (0, 0, 2), as in WithCooker and the pan test. It lies 2 cm
    /// above Top, so that what is put there comes to rest on the hob.
    /// </summary>
    private static readonly Vector3 FirstHob = new(-0.145f, 0.92f, 1.835f);

    [Fact]
    public void A_potato_dropped_on_a_lit_gas_hob_cooks_and_then_burns()
    {
        using var game = WithCooker(() => Cookers.Gas());
        var lighting = game.Start(new TaskHob { _hobsTags = [typeof(HobTag)], SubTaskCount = 1 });
        var frying = game.Start(
            new TaskFoodThermoByTag
            {
                _foodType = FoodType.Potato,
                _cookState = CookState.Cooked,
                _hotAreaTags = [typeof(HobHotAreaTag)],
            }
        );
        var (potato, hob) = (game.Food("Potato"), game.Thing("Hob 1").Get<Hob>());
        game.Take("Potato");
        game.DropOn(FirstHob, Top);

        game.Use("Hob knob 1");
        Assert.False(hob.IsLit);
        // Opening the knob alone lights nothing. The igniter is given up to three presses, two
        // seconds apart, and the loop ends as soon as one of them catches.
        for (var tries = 0; tries < 3 && !hob.IsLit; tries++)
            game.Player.Interact(game.Thing("Igniter").SceneObject).Wait(2);
        Assert.True(lighting.IsCompleted);
        Assert.False(game.The<TopOven>().IsSecondHobEnabled);
        Assert.True(hob.HotArea._bagelUI.IsActiveAndEnabled);

        game.RunUntil(() => frying.IsCompleted, withinSeconds: 17);
        // The 9 seconds start only once the potato is cooked, so this is the time from done to
        // burnt, not from raw.
        game.RunUntil(() => potato.CookState == CookState.Burned, withinSeconds: 9);
        game.RunSeconds(3);
        // The hob is still lit here. Cooking and its display end because the only food in the area
        // is burnt; the flame and the area go off later, with the knob.
        Assert.False(hob.HotArea.IsCooking);
        Assert.False(hob.HotArea._bagelUI.IsActiveAndEnabled);

        game.Use("Hob knob 1");
        Assert.False(hob.IsLit);
        Assert.False(hob.HotArea.IsActive);
        Assert.False(hob.Flames[0].IsActiveAndEnabled);
    }

    /// <summary>
    /// Gas does not simply grow with the angle: it reaches 0.75 at 160 degrees, is shut at 180,
    /// gives 0.5 at 240 and is shut again at 270. A knob on its way round therefore passes through
    /// an off position. Values are compared to three decimals.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(101, 0.3f)]
    [InlineData(160, 0.75f)]
    [InlineData(180, 0)]
    [InlineData(240, 0.5f)]
    [InlineData(270, 0)]
    public void The_gas_follows_the_knob(float degrees, float gas) =>
        Assert.Equal(gas, CookerTop.CalculateGasValue(degrees), 3);

    [Fact]
    public void An_electric_hob_that_is_relit_at_once_keeps_its_glow()
    {
        using var game = WithCooker(() => Cookers.Electric());
        var hob = game.Thing("Hob 1").Get<HobElectro>();
        game.Player.StandAt(new(0, Top, 1.6f)).LookAt(hob.Turn);
        // On, off and on again, 0.6 seconds apart, so the last press comes soon after the glow was
        // told to go out.
        foreach (var isLit in new[] { true, false, true })
        {
            game.Player.Press(Key.E).Wait(0.6f);
            Assert.Equal(isLit, hob.IsLit);
        }
        // Long enough for anything left over from switching off to take effect, which would show
        // as missing particles or a faint colour.
        game.RunSeconds(2);
        Assert.True(hob.Flames[0].fx.Count > 0);
        Assert.True(hob.Flames[0].fx.StartColour.Colour.A > 0.5f);
    }

    [Fact]
    public void A_knob_hides_nothing_from_the_aim_beyond_its_round_rim()
    {
        using var game = WithCooker(() => Cookers.Gas());
        var knob = game.Thing("Hob knob 1").SceneObject;

        // The offset is applied both sideways and upwards, so the ray passes 0.02 × √2, about
        // 0.028, from the axis. The second ray passes at about 0.045, where a square collider of
        // the same width could still catch it with a corner.
        Assert.True(IsStruck(0.02f));
        Assert.False(IsStruck(0.032f));

        bool IsStruck(float beside) =>
            game.Runtime.Physics.Raycast(
                knob.Transform.Position + new Vector3(beside, beside, -0.2f),
                Vector3.Forward,
                out var hit,
                0.4f
            )
            && hit.Transform.SceneObject == knob;
    }

    [Fact]
    public void Food_put_in_just_after_a_burn_out_cooks_on_and_leaves_the_burnt_food_alone()
    {
        using var game = new KitchenGame(
            (Cookers.Stove, 0, 0, 0.7f),
            (Meats.Steak, 0.1f, 0.12f, 0.7f),
            (Meats.ChickenLeg, 2, 0, 0)
        );
        var (area, leg) = (game.The<HotArea>(), game.Food("Chicken leg"));
        // This head start of 1.4 leaves the steak just short of burnt, so the area first cooks and
        // then stops within three seconds.
        game.Food("Steak").AddStepToCookDonennes(1, 1.5f, 1.4f);
        game.Player.StandAt(new(-0.15f, 0, 0.25f));
        game.Use("Stove button");
        Assert.True(area.IsCooking);
        game.RunUntil(() => !area.IsCooking, withinSeconds: 3);

        // Laid down right after the area stopped, while the burnt steak is still lying there. The
        // area has to start again for the leg and list only the leg.
        game.Lay("Chicken leg", new(-0.1f, 0.12f, 0.7f));
        game.RunSeconds(4);

        Assert.Equal([leg], area.FoodInArea);
        Assert.True(area.IsCooking);
        Assert.True(area._bagelUI.IsActiveAndEnabled);
        // Four seconds of heat from zero give 0.2 to 0.3. A lower value would mean that the leg
        // had to wait for the area to start again.
        Assert.InRange(leg.CookDonennes, 0.2f, 0.3f);
        Assert.Equal(CookState.Burned, game.Food("Steak").CookState);
    }

    [Fact]
    public void Food_that_is_cut_while_it_cooks_leaves_its_slices_in_its_place()
    {
        using var game = new KitchenGame((Cookers.Stove, 0, 0, 0.7f), (Meats.Fish, 0.1f, 0.12f, 0.7f));
        var area = game.The<HotArea>();
        game.Player.StandAt(new(-0.15f, 0, 0.25f));
        game.Use("Stove button");
        Assert.True(area.IsCooking);
        // Fetched before the cut, while it is the only food to be found; Single throws if there
        // are more.
        var whole = game.Scene.FindAll<Food>().Single();

        whole.Require<Breakable>().Break();
        game.RunSeconds(1);
        Assert.NotEmpty(area.FoodInArea);
        Assert.DoesNotContain(whole, area.FoodInArea);
    }

    [Fact]
    public void The_oven_opens_and_has_uneven_foods_done_together_and_the_roast_can_be_eaten()
    {
        using var game = new KitchenGame(
            (() => Cookers.Gas(), 0, 0, 1),
            (Meats.Steak, 0.12f, 0.21f, 1),
            (Meats.ChickenLeg, -0.12f, 0.21f, 1)
        );
        var (steak, leg) = (game.Food("Steak"), game.Food("Chicken leg"));
        // The steak starts at 0.9 and the leg at nothing, yet both have to be cooked within two
        // frames of each other. The oven therefore cannot heat them at one fixed rate.
        steak.AddStepToCookDonennes(1, 1.5f, 0.9f);
        game.Player.StandAt(new(0, 0, 0.1f));
        game.Use("Oven button");
        game.RunUntil(() => steak.CookState == CookState.Cooked, withinSeconds: 10);
        game.RunFrames(2);
        Assert.Equal(CookState.Cooked, leg.CookState);
        game.Use("Oven button");
        game.Use("Oven door button");
        // The door's up axis has to point towards the cat's side, within about 8 degrees, which
        // means that the door has swung down flat.
        Assert.True(Vector3.Dot(game.Thing("Oven door").Transform.Up, Vector3.Back) > 0.99f);

        var eating = game.Start(
            new TaskFoodEdible
            {
                _typeCheck = TypeCheck.Type,
                _edible = FoodType.ChickenLeg,
                SubTaskCount = 1,
            }
        );
        game.Lay("Chicken leg", new(2, 0, 0));
        // No key is pressed: standing close to the cooked leg for a second is enough to eat it.
        game.Player.StandBy(leg.SceneObject, 0.3f).Wait(1);
        Assert.True(eating.IsCompleted);
    }

    [Fact]
    public void Burnt_food_starts_no_cooking_not_even_through_its_hidden_slices()
    {
        using var game = new KitchenGame((Cookers.Stove, 0, 0, 2), (Vegetables.Potato, 2, 0, 0));
        var area = game.The<HotArea>();
        area.EnableArea();
        game.Food("Potato").AddStepToCookDonennes(1, 1.5f, 1.6f);
        game.Lay("Potato", new(0, 0.12f, 2));
        // Proves that the potato really is inside the hot area; otherwise the next assertion would
        // also hold for food that had missed it.
        Assert.Equal(FunctionAreaType.HotArea, game.Thing("Potato").Marker.CurrentFunctionAreaType);
        Assert.False(area.IsCooking);
    }

    [Fact]
    public void Nothing_cooks_while_the_game_is_paused()
    {
        using var game = new KitchenGame((Cookers.Stove, 0, 0, 2), (Meats.Steak, 0.1f, 0.12f, 2));
        var steak = game.Food("Steak");
        game.RunSeconds(0.5f);
        game.The<HotArea>().EnableArea();
        game.RunFrames(100);

        game.Runtime.Time.TimeScale = 0;
        game.RunFrames(100);
        game.Runtime.Time.TimeScale = 1;
        game.RunFrames(100);

        // The 200 running frames add 0.001 each. Had the 100 paused frames counted as well, the
        // result would be 0.3, far outside the tolerance.
        Assert.Equal(0.2f, steak.CookDonennes, 0.005f);
    }

    [Fact]
    public void A_cat_that_runs_across_lit_rings_leaps_on_and_not_back()
    {
        using var game = new KitchenGame(
            (() => Cookers.Gas(), 0, 0, 2),
            (() => KitchenUnits.Counter(), -0.75f, 0, 2),
            (() => KitchenUnits.Counter(), 0.75f, 0, 2)
        );
        foreach (var hob in game.Scene.FindAll<Hob>())
            hob.HotArea.EnableArea();

        game.Player.StandAt(new(-0.45f, 0.92f, 1.85f)).Face(new Vector3(2, 0, 1.85f));
        // The time limit is the whole check: the cat has 1.4 seconds to cover 0.9 units, which a
        // leap backwards would use up.
        game.Player.HoldUntil(Key.W, () => game.Player.Position.X > 0.45f, withinSeconds: 1.4f);
    }

    [Fact]
    public void Flames_spread_under_a_pan_and_rise_again_without_it()
    {
        using var game = new KitchenGame((() => Cookers.Gas(), 0, 0, 2), (() => Cookware.FryingPan(), 1, 0, 0));
        var hob = game.Thing("Hob 1").Get<Hob>();
        game.Player.StandAt(new(0, 0.92f, 1.8f));
        game.Use("Hob knob 1");
        for (var tries = 0; tries < 5 && !hob.IsLit; tries++)
            game.Player.Interact(game.Thing("Igniter").SceneObject).Wait(2);
        game.Player.StandAt(Vector3.Zero);
        // Tip gives the world height of a point 0.8 up the flame's own axis, so a flame that bends
        // or flattens gives a lower value. It is measured after the cat has left the hob.
        var free = Tip();

        game.Lay("Frying pan", FirstHob + Vector3.Up * 0.01f);
        game.RunSeconds(1);
        Assert.InRange(Tip(), 0, hob.Transform.Position.Y);

        game.Lay("Frying pan", Vector3.Right);
        game.RunSeconds(1);
        Assert.Equal(free, Tip(), 0.001f);

        float Tip() => hob.Flames[0].Transform.TransformPoint(Vector3.Up * 0.8f).Y;
    }

    /// <summary>
    /// Puts the counter in front of the cooker for the cat to stand on, and the potato on the floor
    /// before it. Tests that use Top or FirstHob rely on these places.
    /// </summary>
    private static KitchenGame WithCooker(Func<Prop> cooker) =>
        new((cooker, 0, 0, 2), (() => KitchenUnits.Counter(), 0, 0, 1.4f), (Vegetables.Potato, 0, 0, 0.5f));
}
