/*
 * Runs a cat at food and checks whether it eats, where it ends up and how its head tilts. Each
 * test spawns props in its own PawGame, lets the cat settle for half a second, sets its view and
 * then holds W, which carries it along Ahead. Food on the floor depends on the view, while food
 * hanging in the way is eaten whatever the pitch. The later tests add a jump to a table top and a
 * bowl near a wall.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Foods;
using Housecat.Game.Tests.Cat.Paws;

namespace Housecat.Game.Tests.Props;

public sealed class AppetiteTests
{
    private static readonly Vector3 Ahead = new(0, 0, 1);

    /// <summary>
    /// Food, its distance along Ahead and the view's pitch in degrees, where negative looks down.
    /// The farther the food, the flatter the view that meets it: the bowl needs -14 at 1 but only
    /// -4 at 2.2.
    /// </summary>
    public static TheoryData<string, float, float> Approaches =>
        new()
        {
            { "Cake", 1, -12 },
            { "Cake", 0.7f, -12 },
            { "Cheese", 1, -14 },
            { "Fish", 1, -14 },
            { "Bowl", 2.2f, -4 },
            { "Bowl", 1, -14 },
            { "Bowl", 1.6f, -4 },
        };

    [Theory]
    [MemberData(nameof(Approaches))]
    public void A_cat_that_runs_at_the_food_it_looks_at_stops_there_and_eats_it_up(string food, float from, float pitch)
    {
        using var game = new PawGame(scene => scene.Spawn(Make(food), Ahead * from, Quaternion.Identity));
        // Gathered before the run, so that every piece is checked however the scene treats eaten
        // ones.
        var pieces = game.Scene.FindAll<Edible>();

        game.Player.Wait(0.5f).Turn(0, pitch).Hold(Key.W, food == "Bowl" ? 4 : 2);

        Assert.All(pieces, piece => Assert.True(piece.IsEaten));
        // A bowl still has to hold the cat at the end: placed at 1.6, it allows 1.1 to 1.7. For
        // the other foods only the lower limit bites, as 9 is farther than two seconds of running
        // reach.
        Assert.InRange(game.Player.Position.Z, from - 0.5f, food == "Bowl" ? from + 0.1f : 9);
    }

    [Theory]
    [InlineData(0.3f, -4)]
    [InlineData(0, 10)]
    public void A_cat_runs_past_food_that_it_doesnt_look_at(float aside, float pitch)
    {
        // The fish is missed in two ways: 0.3 to the side of a lowered view, or straight ahead
        // under a raised one.
        using var game = new PawGame(scene =>
            scene.Spawn(Make("Fish"), Ahead * 1.4f + Vector3.Right * aside, Quaternion.Identity)
        );

        game.Player.Wait(0.5f).Turn(0, pitch).Hold(Key.W, 1.5f);

        // An unbroken run of 1.5 seconds ends here, well past the fish at 1.4; a stop to eat would
        // leave the cat short.
        Assert.InRange(game.Player.Position.Z, 2.7f, 3.2f);
    }

    [Theory]
    [InlineData(0, -8)]
    [InlineData(0.14f, -14)]
    public void A_cat_that_looks_a_little_past_the_food_before_it_eats_that_too(float aside, float pitch)
    {
        using var game = new PawGame(scene =>
            scene.Spawn(Make("Fish"), Ahead + Vector3.Right * aside, Quaternion.Identity)
        );

        game.Player.Wait(0.5f).Turn(0, pitch).Hold(Key.W, 2);

        // Eaten food may be inactive by now, so the search has to include inactive objects.
        Assert.True(game.Scene.Require<Edible>(includeInactive: true).IsEaten);
    }

    [Fact]
    public void A_cat_that_has_eaten_looks_up_again_and_sets_off_slowly()
    {
        using var game = new PawGame(scene => scene.Spawn(Make("Fish"), Ahead, Quaternion.Identity));
        var (fish, view) = (game.Scene.Require<Edible>(), game.Player.Movement.View);

        game.Player.Wait(0.5f).Turn(0, -14);
        // Taken after the view is lowered and before the meal, as the mark for both the rise and
        // the return.
        var tilt = view.HeadTilt;
        game.Player.HoldUntil(Key.W, () => fish.IsEaten);
        Assert.True(view.HeadTilt > tilt + 10);
        game.Player.Hold(Key.W, 1.3f);
        // Far less than the 2.7 or more that 1.5 seconds of unhindered running give, so the cat is
        // still held back after its meal.
        Assert.InRange(game.Player.Position.Z, 0.6f, 1);

        game.Player.Hold(Key.W, 1);
        Assert.Equal(tilt, view.HeadTilt, 1f);
    }

    [Theory]
    [InlineData(-35)]
    [InlineData(0)]
    public void A_cat_eats_what_hangs_in_its_way_without_stopping_or_looking_up(float pitch)
    {
        // Kinematic, so that the sausage stays at 0.4 above the floor instead of falling before
        // the cat arrives.
        using var game = new PawGame(scene =>
            scene
                .Spawn(Meats.Sausage(), new(0.04f, 0.4f, 1), Quaternion.Euler(0, 0, 90))
                .Get<Rigidbody>()!
                .IsKinematic = true
        );
        var tilt = game.Player.Wait(0.5f).Turn(0, pitch).Movement.View.HeadTilt;

        game.Player.Hold(Key.W, 1.5f);

        Assert.True(game.Scene.Require<Edible>(includeInactive: true).IsEaten);
        Assert.Equal(tilt, game.Player.Movement.View.HeadTilt, 1f);
        Assert.InRange(game.Player.Position.Z, 2.7f, 3.2f);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.2f)]
    [InlineData(0.3f)]
    public void A_leap_at_a_biscuit_on_a_table_ends_on_the_table(float metresBefore)
    {
        const float Edge = 1;
        using var game = new PawGame(scene =>
        {
            scene.Put(Tables.Pedestal(), 0, 0, Edge + 0.26f);
            scene.Put(Pantry.Cookie(), 0, 0.63f, Edge + 0.12f);
        });

        game.Player.StandAt(new(0, 0, Edge - metresBefore)).Wait(0.5f);
        // W stays down through the whole leap, so the cat must stop on the table by itself rather
        // than run off its far side.
        game.Player.Holding(Key.W, () => game.Player.Press(Key.Space).Wait(1.2f));

        // Just under the biscuit's 0.63, which is the height of the table top and not of the
        // floor.
        Assert.Equal(0.62f, game.Player.Land().Position.Y, 0.03f);
    }

    [Fact]
    public void A_cat_eats_the_doughnut_that_it_has_jumped_at_though_the_player_looks_over_it_from_up_there()
    {
        const float Edge = 2;
        using var game = new PawGame(scene =>
        {
            // The centre lies one radius past Edge, which puts the near rim at z = 2; the cat
            // starts at 1.2.
            scene.Put(Tables.Pedestal(radius: 0.33f), 0, 0, Edge + 0.33f);
            scene.Put(Pantry.Doughnut(), 0, 0.63f, Edge + 0.17f);
        });
        var doughnut = game.Scene.FindNamed("Doughnut")!;

        // The aim is set once from the floor. The jump then lifts the eyes while the view keeps
        // its direction, so it passes over the doughnut.
        game.Player.StandAt(new(0, 0, Edge - 0.8f)).LookAt(doughnut);
        game.Player.Holding(Key.W, () => game.Player.Wait(0.2f).Press(Key.Space).Wait(1.8f));

        Assert.True(game.Scene.Require<Edible>(includeInactive: true).IsEaten);
    }

    [Fact]
    public void A_cat_that_runs_at_a_bowl_by_the_wall_wants_to_eat()
    {
        using var game = new PawGame(scene =>
        {
            scene.Spawn(Make("Bowl"), Ahead * 1.6f, Quaternion.Identity);
            CatGame.Block(scene, Ahead * 2.4f, new(3, 2, 0.2f));
        });

        // There is no Turn here: the bowl has to attract the cat from its starting view.
        game.Player.Wait(0.5f).Hold(Key.W, 4);

        Assert.All(game.Scene.FindAll<Edible>(), piece => Assert.True(piece.IsEaten));
    }

    private static Prop Make(string food) =>
        food switch
        {
            "Cake" => Pantry.Cake(),
            "Cheese" => Pantry.Cheese(),
            "Fish" => Fishes.Sardine(),
            _ => Dishes.CatsDinner(),
        };
}
