/*
 * Checks how food cooks, freezes, gets eaten and dissolves, mostly on a fish put together by hand
 * in a shared fixture. Its root carries the logic and its child "Look" the renderer, which the
 * cooking and dissolving components both work on. xUnit creates the class anew for each test, so
 * every test gets a fresh game and Dispose ends it. Effects are spread over time, so the tests run
 * the clock before they read the outcome.
 */
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Events;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Tests.Props;

public sealed class FoodTests : IDisposable
{
    private readonly FixtureGame _game = new(scene =>
    {
        var fish = scene.Spawn(new SceneObject("Fish"));
        var look = new SceneObject("Look", fish);
        var renderer = look.Add(new MeshRenderer(Primitives.Sphere(0.1f), new Material(BuiltInShaders.Toon)));
        fish.Add<SphereCollider>();
        fish.Add<SurfaceMarker>();
        // The visual and the material must belong to the same renderer that Food gets below, or
        // the two effects would act on different looks.
        fish.Add(new DissolveTeleporter { _visual = look, _dissolveMaterial = renderer.SharedMaterial });
        fish.Add(
            new EdibleCookMeat
            {
                _food = fish.Add(new Food { _renderers = [renderer] }),
                _edible = fish.Add<Edible>(),
                _visualMeat = look.Transform,
            }
        );
    });

    private Food Fish => _game.Scene.Require<Food>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Both thresholds count as cooked: 1 and 1.5 pass. At 1.51 the meat is burned and the shown
    /// value goes on to 2 instead of staying at the progress.
    /// </summary>
    [Theory]
    [InlineData(0.99f, CookState.Raw, 0.99f)]
    [InlineData(1f, CookState.Cooked, 1f)]
    [InlineData(1.5f, CookState.Cooked, 1.5f)]
    [InlineData(1.51f, CookState.Burned, 2f)]
    public void Meat_can_be_eaten_only_between_the_thresholds_and_chars_beyond_them(
        float progress,
        CookState state,
        float shown
    )
    {
        var meals = 0;
        _game.Service<EnvironmentEventCollector>().OnEdibleEaten += _ => meals++;

        Fish.AddStepToCookDonennes(1f, 1.5f, progress);
        _game.RunSeconds(0.6f);
        Assert.Equal((state, shown), (Fish.CookState, Fish._renderers[0].Properties.GetFloat(Food.CookStep)));

        Fish.Require<Edible>().Eat();
        // The second call must add nothing: a cooked fish is one meal, however often it is eaten.
        Fish.Require<Edible>().Eat();
        _game.RunSeconds(1.5f);
        Assert.Equal(state == CookState.Cooked ? 1 : 0, meals);
        Assert.Equal(state == CookState.Cooked, Fish.Transform.Position.Y < -99f);
    }

    [Fact]
    public void Food_eaten_in_flight_does_not_drift_back_into_the_world()
    {
        var fish = _game.Spawn(Fishes.Sardine().SceneObject);
        fish.Transform.Position = Vector3.Up * 3f;
        _game.RunFrames();
        // Eaten while rising at 5 a second. Any speed or gravity left on the body would carry it
        // metres away from its resting place at y = -100 within three seconds.
        fish.Require<Rigidbody>().Velocity = new(1f, 5f, 0f);

        Assert.True(fish.GetInChildren<Edible>()!.Eat());
        _game.RunSeconds(3f);

        Assert.InRange(Vector3.Distance(new(0f, -100f, 0f), fish.Transform.Position), 0f, 0.1f);
    }

    [Fact]
    public void Freezing_and_thawing_are_each_reported_once()
    {
        var heard = new List<FreezeState>();
        _game.Service<EnvironmentEventCollector>().OnFoodCookStateChanged += (_, _, state, _) => heard.Add(state);

        // Thirty steps of 0.05 add up to 1.5, yet only the change of state is reported, not each
        // step.
        for (var i = 0; i < 30; i++)
            Fish.AddStepToFreezeDonennes(0.05f);
        // One call is enough: the thaw then runs by itself and reaches zero within 1.1 seconds.
        Fish.UnfreezeProcess();
        _game.RunSeconds(1.1f);

        Assert.Equal([FreezeState.Freezing, FreezeState.Unfreezing], heard);
        Assert.Equal(0f, Fish.FreezeDonennes);
    }

    [Fact]
    public void Every_material_of_a_prop_dissolves_and_comes_back()
    {
        var look = Fish._renderers[0];
        Material[] own = [look.SharedMaterial, new(BuiltInShaders.Toon)];
        look.SharedMaterials = own;

        Fish.Require<DissolveTeleporter>().Teleport(Fish.Transform);
        _game.RunSeconds(0.5f);
        var phantom = _game.Scene.FindNamed("Look phantom")!.Require<MeshRenderer>();
        Material[] shown = [.. look.SharedMaterials, .. phantom.SharedMaterials];
        // Two materials on the prop and two on its phantom make four, all about half dissolved
        // midway.
        Assert.Equal(4, shown.Count(material => new CelvaneMaterial(material).DissolveAmount is > 0.4f and < 0.6f));

        _game.RunSeconds(0.7f);
        // The prop's own two materials must be back in their old order, not the ones shown during
        // the effect.
        Assert.Equal(own, look.SharedMaterials);
    }
}
