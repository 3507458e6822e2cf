/*
 * Checks what a swipe of the paw reaches, how hard it pushes and who is told about it. Props are
 * put into a CatGame at chosen distances, the player aims and hits, and the result is read from
 * velocities, positions or a shared list of words. Listener is attached to held and struck things
 * alike, so one list shows the order of calls across both.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Events;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Cat.Swiping;

public sealed class SwipingTests
{
    [Fact]
    public void A_plate_swiped_off_a_table_breaks_and_the_hub_reports_it_once_also_after_a_reload()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Tables.Plain(1.2f, 1.2f), 0, 0, 2);
            scene.Put(Crockery.Plate(), 0, 0.755f, 2.25f);
        });
        var breaks = 0;
        // Subscribed once and kept through the reload. The count also carries over, so visit 1
        // must end at 1 and visit 2 at 2, which exposes both a lost subscription and a double
        // report.
        game.Service<EnvironmentEventCollector>().OnBreakableBreak += _ => breaks++;

        for (var visit = 1; visit <= 2; visit++)
        {
            // The plate is looked up on each visit, because a reload puts a new one on the table.
            game.Player.StandAt(new(0, 0.76f, 1.85f)).Wait(3).LookAt(game.Thing("Plate").SceneObject).Hit().Wait(2);
            Assert.Equal(visit, breaks);
            game.Reload();
        }
    }

    /// <summary>
    /// With force 0.25 and mass clamped to 0.5–2, the push is force over clamped mass, and speed is
    /// that over the true mass. Mass 0.25 gives 0.25 / 0.5 / 0.25 = 2, and mass 4 gives 0.25 / 2 /
    /// 4 = 0.03125. The strong swipe doubles the plain 0.25, and the knife quarters it.
    /// </summary>
    [Theory]
    [InlineData(0.25f, false, false, 2f)]
    [InlineData(1f, false, false, 0.25f)]
    [InlineData(4f, false, false, 0.03125f)]
    [InlineData(1f, true, false, 0.5f)]
    [InlineData(1f, false, true, 0.0625f)]
    public void A_swipe_pushes_a_thing_once_by_the_force_over_its_clamped_mass(
        float mass,
        bool isStrong,
        bool holdsKnife,
        float speed
    )
    {
        using var game = new CatGame(scene =>
        {
            // Without gravity or sleep, even the slowest toy keeps the speed it was given until it
            // is measured.
            var toy = Fixtures.Toy(mass: mass).With(new SphereCollider { Radius = 0.02f });
            (toy.Rigidbody.UsesGravity, toy.Rigidbody.SleepThreshold) = (false, 0f);
            scene.Put(toy, 0, 0.3f, 0.5f);
            scene.Put(Fixtures.Toy("Knife").Tagged<HitAnimationAsKnifeTag>(), 0, 0, -0.5f);
        });
        var handler = game.Scene.Require<PawHitHandler>();
        (handler.simpleHitForce, handler.minMaxMassThrowInfluence) = (0.25f, new(0.5f, 2f));
        var toy = game.Thing("Toy");
        if (holdsKnife)
            game.Player.Interact(game.Thing("Knife").SceneObject);

        // The second press comes while the swipe is still under way.
        Control press = isStrong ? Key.F : MouseButton.Left;
        game.Player.LookAt(toy.SceneObject).Press(press).Press(press).Wait(0.25f);

        // The second press must add nothing: a second push would double the speed, far outside the
        // 5% tolerance.
        Near.Equal(Vector3.Forward * speed, toy.Rigidbody.Velocity, speed * 0.05f);
    }

    [Fact]
    public void Water_splashes_where_the_cat_wades()
    {
        // The pond lies just ahead of the cat, so a short step takes it into the water.
        using var game = new PawGame(scene => scene.Put(Ponds.Pond(), 0, 0, 0.5f));
        var drops = game.Scene.Require<WaterDrops>()._drops;

        game.Player.Hold(Key.W, 0.3f);
        Assert.True(drops.Count > 0);
    }

    [Fact]
    public void A_held_tool_hears_each_moment_of_a_swipe_and_the_thing_struck_hears_it_land()
    {
        var heard = new List<string>();
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy("Tool").With(new Listener { Heard = heard }), 0, 0, -0.5f);
            scene.Put(Fixtures.Toy().With(new Listener { Heard = heard }), 0, 0, 0.4f);
        });

        game.Player.Interact(game.Thing("Tool").SceneObject).LookAt(game.Thing("Toy").SceneObject).Hit();

        // The toy carries the same listener but logs no "start", "hit" or "end", since those calls
        // go to the held tool. The tool in turn is not reported as struck.
        Assert.Equal(["start", "hit", "Toy struck", "end"], heard);
        // The strike must not leave the toy marked as touched once the swipe is over.
        Assert.False(game.Thing("Toy").Marker.IsPawTuched);
    }

    [Theory]
    [InlineData(0.85f, false)]
    [InlineData(0.5f, true)]
    public void A_swipe_reaches_whatever_lights_up_and_nothing_behind_a_wall(float distance, bool isWalledOff)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy(), 0, 0, distance);
            if (isWalledOff)
                CatGame.Block(scene, new(0, 0, 0.3f), new(2, 1, 0.1f));
        });
        var toy = game.Thing("Toy");
        game.Player.LookAt(toy.SceneObject).Wait(0.2f);
        // The prompt and the swipe have to agree: what lights up can be hit, and a toy behind the
        // wall does neither.
        Assert.Equal(!isWalledOff, game.ShowsPrompt);

        game.Player.Hit();

        Assert.Equal(!isWalledOff, toy.Transform.Position.Z > distance + 0.05f);
    }

    /// <summary>
    /// The aim passes 0.06 beside the ball and still hits, unless a wall stands between. At 0.6
    /// beside it the swipe misses.
    /// </summary>
    [Theory]
    [InlineData(0.06f, false, true)]
    [InlineData(0.06f, true, false)]
    [InlineData(0.6f, false, false)]
    public void A_swipe_stretches_to_what_waits_to_be_swiped_though_the_aim_is_beside_it(
        float beside,
        bool isWalledOff,
        bool isStruck
    )
    {
        var heard = new List<string>();
        using var game = new CatGame(scene =>
        {
            scene.Put(Fixtures.Toy("Ball").Tagged<UngrabableMarker>().With(new Listener { Heard = heard }), 0, 0, 0.8f);
            if (isWalledOff)
                CatGame.Block(scene, new(0, 0, 0.3f), new(2, 1, 0.1f));
        });

        game.Player.LookAt(game.Thing("Ball").Transform.Position + Vector3.Right * beside).Hit();

        Assert.Equal(isStruck ? ["Ball struck"] : [], heard);
    }

    private sealed class Listener : Component, IHitHandable, IHitInteractable
    {
        /// <summary>
        /// Set to the test's own list, so that several listeners write into one sequence.
        /// </summary>
        public List<string> Heard { get; init; } = [];

        public void OnStartHit() => Heard.Add("start");

        public void OnHit() => Heard.Add("hit");

        public void OnEndHit() => Heard.Add("end");

        public void OnHitInteract() => Heard.Add($"{SceneObject.Name} struck");
    }
}
