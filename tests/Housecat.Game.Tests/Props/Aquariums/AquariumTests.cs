/*
 * Checks the aquarium's fish, water, food and paws in a kitchen with real physics. WithAquarium
 * builds the usual scene, a tank and a toy, and the cat mostly acts from OnTheChest. Tasks such as
 * TaskFishCaught are started in the game and read afterwards to see whether the quest side
 * noticed. A fish's state follows where it is, in water, in a paw or in the air, and the water
 * marks what is in it by changing the rendering layer. Many checks wait for a condition with a
 * time limit, since fish move on their own.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Props;

public sealed class AquariumTests
{
    /// <summary>
    /// Where the cat stands beside the tank, and below it a point in the water. Tests replace
    /// Middle's height to aim or drop at another level over the same spot.
    /// </summary>
    private static readonly Vector3 OnTheChest = new(0.2f, 0.72f, 2.13f);
    private static readonly Vector3 Middle = new(-0.26f, 0.6f, 2);

    private static KitchenGame WithAquarium(int fish) =>
        new(
            (
                () =>
                    Aquariums
                        .Aquarium(fish)
                        .With(tank => tank.SceneObject.GetInChildren<AquariumFish>()?.SceneObject.Add<LostFishTag>()),
                0,
                0,
                2
            ),
            (() => Fixtures.Toy(), 1, 0, 0)
        );

    [Fact]
    public void Fish_wander_about_and_stay_quietly_in_the_water()
    {
        using var game = WithAquarium(3);
        var heard = new List<string?>();
        game.Runtime.Audio.Started += sound => heard.Add(sound.Event.Name);
        var caught = game.Start(new TaskFishCaught());
        var fishes = game.Scene.FindAll<AquariumFish>();
        var swum = new float[fishes.Length];
        // Sums the distance second by second, since a fish that circles could end near its start.
        // Between 1 and 8 m in 30 s means it neither sticks nor darts about.
        for (var second = 0; second < 30; second++)
        {
            var before = Array.ConvertAll(fishes, fish => fish.Transform.Position);
            game.RunSeconds(1);
            foreach (var (i, fish) in fishes.Index())
                swum[i] += Vector3.Distance(before[i], fish.Transform.Position);
        }
        Assert.False(caught.IsCompleted);
        Assert.DoesNotContain("FishFallLight", heard);
        Assert.All(swum, metres => Assert.InRange(metres, 1, 8));
    }

    [Fact]
    public void A_fish_is_caught_flaps_on_the_floor_and_swims_again_when_put_back()
    {
        using var game = WithAquarium(1);
        var (caught, returned) = (
            game.Start(new TaskFishCaught()),
            new TaskFishReturnByTag { _fishTag = typeof(LostFishTag) }
        );
        var fish = game.The<AquariumFish>();
        game.Player.StandAt(OnTheChest);
        // The fish keeps moving, so one grab may miss. Thirty tries of 0.2 s give about six
        // seconds; if all fail, the check on the task below fails.
        for (var tries = 0; tries < 30 && game.Held is null; tries++)
            game.Player.Interact(fish).Wait(0.2f);
        game.Player.StandAt(Vector3.Zero).Wait(0.3f);
        Assert.True(caught.IsCompleted);

        // Started only when the fish is already out of the tank, so the task has a real return to
        // see.
        game.Start(returned);
        game.DropOn(new(0, 0, 0.6f));
        Assert.Equal(FishEnvironmentState.InAir, fish.CurrentFishEnvironmentState);
        // The tail joint must swing past 0.3 within two seconds, which shows that the fish flaps
        // and does not just lie there.
        game.RunUntil(() => MathF.Abs(fish._tailBody.JointPosition[0]) > 0.3f, withinSeconds: 2);

        game.Take("Goldfish");
        // Aims above the water, at height 1, so the fish falls in from the hand. The three seconds
        // let it sink and change state before it is checked.
        game.Player.StandAt(OnTheChest).LookAt(Middle.WithY(1)).Wait(0.3f).Drop().Wait(3);
        Assert.Equal((true, FishEnvironmentState.InWater), (returned.IsCompleted, fish.CurrentFishEnvironmentState));
        Assert.InRange(fish.Transform.Position.Y, 0.5f, 0.73f);
    }

    [Fact]
    public void A_fish_that_is_let_go_under_water_swims_on()
    {
        using var game = WithAquarium(1);
        var fish = game.The<AquariumFish>();
        game.RunSeconds(1.5f);

        // Calls the grab and release handlers directly, without a paw. The release sets the state
        // for air although the fish is still under water, and it must find its way back to InWater
        // within half a second.
        fish.SetStateInPaw(null!, null!);
        game.RunFrames(2);
        fish.SetStateInAir(null!, null!);
        game.RunSeconds(0.5f);

        Assert.Equal(FishEnvironmentState.InWater, fish.CurrentFishEnvironmentState);
    }

    [Fact]
    public void A_fish_dies_on_a_hot_plate_and_stops_flapping()
    {
        using var game = new KitchenGame((() => Aquariums.Aquarium(1), 0, 0, 2), (Cookers.Stove, 1.5f, 0, 0.5f));
        var fish = game.The<AquariumFish>();
        game.RunSeconds(1.5f);
        game.The<HotArea>().EnableArea();
        game.Player.StandAt(OnTheChest);
        for (var tries = 0; tries < 30 && game.Held is null; tries++)
            game.Player.Interact(fish).Wait(0.2f);
        // The fish survives being held, so its death below is due to the hot plate.
        Assert.True(fish.IsAlive);

        game.DropOn(new(1.5f, 0, 0.5f));

        Assert.False(fish.IsAlive);
        // A flapping tail could pass through zero by chance, so the drive target is sampled four
        // times, 0.3 s apart.
        for (var i = 0; i < 4; i++)
        {
            game.RunSeconds(0.3f);
            Assert.Equal(0, fish._tailBody.XDrive.Target);
        }
    }

    [Fact]
    public void Food_shaken_into_the_water_calls_the_fish()
    {
        using var game = WithAquarium(2);
        var (fed, caught) = (game.Start(new TaskFoodFish()), game.Start(new TaskFishCaught()));
        game.Take("Fish food");
        game.Player.StandAt(OnTheChest + Vector3.Right * 0.1f).LookAt(Middle.WithY(0.8f)).Wait(0.3f).Hit();
        game.RunUntil(() => fed.IsCompleted, withinSeconds: 5);

        var food = game.The<AquariumWater>()._fishFocusPoint;
        // The fish are awaited one after another, so they need not be at the focus point at the
        // same moment.
        foreach (var fish in game.Scene.FindAll<AquariumFish>())
            game.RunUntil(() => Vector3.Distance(fish.Transform.Position, food.Position) < 0.13f, withinSeconds: 6);
        // Leaves time for the food to disappear. The catching task must also remain open, so
        // rushing to the food does not count as a catch.
        game.RunSeconds(8);
        Assert.False(caught.IsCompleted);
        Assert.Empty(game.Scene.FindAll<AquariumFoodPiece>());
    }

    [Fact]
    public void A_swipe_at_the_glass_calls_the_fish()
    {
        using var game = WithAquarium(2);
        game.RunSeconds(1.5f);
        game.Player.StandAt(OnTheChest).LookAt(new Vector3(0.04f, 0.72f, 2.08f)).Press(MouseButton.Left).Wait(0.35f);

        // The glass uses the same focus point as the food, so it is enough to compare targets
        // without waiting for the fish to arrive.
        Assert.All(
            game.Scene.FindAll<AquariumFish>(),
            fish => Assert.Equal(game.The<AquariumWater>()._fishFocusPoint, fish.TargetTransform)
        );
    }

    [Fact]
    public void A_toy_floats_tinted_until_it_is_taken_out_even_with_its_agent_on_a_child()
    {
        using var game = new KitchenGame(
            (() => Aquariums.Aquarium(0), 0, 0, 2),
            (
                () =>
                    Fixtures
                        .Toy()
                        .With(toy => toy.Get<DistanceCheckAgent>().Destroy())
                        .With(toy => toy.Point("Agent").SceneObject.Add<DistanceCheckAgent>()),
                1,
                0,
                0
            )
        );
        var (toy, water, drops) = (game.Thing("Toy"), game.The<AquariumWater>(), 0);
        // Keeps the toy simulated while the cat is away; otherwise it could doze off and not
        // float.
        toy.Get<ObjectActivityController>().IsCatPresensDependent = false;
        game.Hub.OnDropSomethingInWater += _ => drops++;
        game.Lay("Toy", Middle.WithY(0.8f));
        game.RunSeconds(4);
        Assert.True(drops >= 2);
        Assert.InRange(toy.Transform.Position.Y, 0.52f, 0.78f);
        Assert.Equal(water.layerInWater, toy.Renderer.RenderingLayers);

        // Taking the toy out must clear it from the water's list and restore the layer, or it
        // would stay tinted on land.
        game.Lay("Toy", new(1, 0, 0));
        Assert.Empty(water.ObjectsInWater);
        Assert.Equal(water.layerInAir, toy.Renderer.RenderingLayers);
    }

    [Fact]
    public void A_paw_is_tinted_while_it_is_in_the_water()
    {
        using var game = WithAquarium(0);
        var (paw, water) = (game.Scene.FindAll<AquariumPawsBridge>()[0].Renderers[0], game.The<AquariumWater>());
        game.Player.StandAt(OnTheChest).LookAt(Middle);
        Assert.Equal(water.layerInAir, paw.RenderingLayers);

        // Puts the cat's body straight into the water. The check before this shows that looking in
        // from above does not tint the paw.
        game.Player.Locomotion.Rigidbody.Position = Middle.WithY(0.45f);
        game.RunFrames(3);
        Assert.Equal(water.layerInWater, paw.RenderingLayers);
    }

    [Fact]
    public void A_paw_that_strikes_at_the_glass_stays_dry()
    {
        using var game = WithAquarium(0);
        // A block 0.4 m high in front of the tank brings the cat level with the glass, so the
        // strike goes at the side and not over the rim.
        CatGame.Block(game.Scene, new(Middle.X, 0, 1.5f), new(0.4f, 0.4f, 0.3f));
        game.Player.StandAt(new(Middle.X, 0.4f, 1.5f)).LookAt(Middle.WithY(0.5f));

        game.Player.Press(MouseButton.Left);
        // Checks each of 30 frames, because a paw that passed through the glass might be tinted
        // for a moment only.
        for (var frame = 0; frame < 30; frame++)
        {
            game.RunFrames();
            Assert.All(
                game.Scene.FindAll<AquariumPawsBridge>(),
                paw => Assert.Equal(game.The<AquariumWater>().layerInAir, paw.Renderers[0].RenderingLayers)
            );
        }
    }

    [Fact]
    public void A_cat_that_falls_into_the_water_hops_out_on_to_the_rim()
    {
        using var game = WithAquarium(0);
        var dips = 0;
        game.Hub.OnCatInWater += () => dips++;
        game.Player.StandAt(OnTheChest).Face(Middle).Jump();
        // The cat is moved over the middle of the tank after it has jumped, so it falls in from
        // 0.9 m.
        game.Player.Locomotion.Rigidbody.Position = Middle.WithY(0.9f);
        game.RunUntil(() => dips > 0, withinSeconds: 2);
        game.RunSeconds(2);
        // The height matches the rim, and the distance of 0.2 to 0.4 m from the middle shows that
        // the cat came out at the edge and is not floating in the centre.
        Assert.InRange(game.Player.Position.Y, 0.73f, 0.8f);
        Assert.InRange(Vector2.Distance(game.Player.Position.XZ, Middle.XZ), 0.2f, 0.4f);
    }
}
