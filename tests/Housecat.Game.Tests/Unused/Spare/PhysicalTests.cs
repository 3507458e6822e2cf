/*
 * Tests components that steer, freeze, separate or pin physics bodies, using small crates and
 * colliders in a simulated scene. Components are held in local variables and attached to a prop
 * before it enters the scene, so the tests can read and change them while the game runs. Outcomes
 * are read from positions, from the presence of a body, or from the physics engine's ignored
 * pairs.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Unused.Spare;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class PhysicalTests
{
    /// <summary>
    /// With the Y axis on, the crate holds the target height of 2. With it off, the crate falls to
    /// the floor, where its centre rests at half its 0.1 size, 0.05, while X and Z still reach the
    /// target.
    /// </summary>
    [Theory]
    [InlineData(true, 2f)]
    [InlineData(false, 0.05f)]
    public void A_matched_body_settles_on_its_pose_along_the_axes_that_are_on(bool holdsHeight, float height)
    {
        var matching = new PlacementMatching
        {
            IgnoreMass = false,
            TargetPosition = new(3, 2, 1),
            TargetRotation = new(0, 70, 0),
        };
        matching.PositionDrive = new() { EnableAxes = new(Y: holdsHeight), ForceLimit = 200 };
        using var game = new CatGame(scene => scene.Put(Crate(mass: 2).With(matching), 2, 1, 0));

        game.RunSeconds(3);

        Near.Equal(new Vector3(3, height, 1), matching.Transform.Position, 0.04f);
        Assert.Equal(70f, matching.Transform.EulerAngles.Y, 5f);
    }

    [Fact]
    public void A_resting_prop_loses_its_body_and_a_swipe_moves_its_new_one_unless_the_cat_is_on_it()
    {
        var freezer = new DynamicFreezer { _weight = 1 };
        var platform = new SurfaceMarker();
        using var game = new CatGame(scene =>
        {
            var crate = Crate(mass: 5)
                .Tagged<Speedometer>()
                .With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic });
            crate.Point("Top").SceneObject.Add(platform);
            (freezer._rigidbody, freezer._platformSurfaceMarker, freezer._surfaceMarkers) = (
                crate.Rigidbody,
                platform,
                [crate.Marker]
            );
            scene.Put(crate.With(freezer), 0, 0.05f, 0.45f);
        });
        // Freezing removes the `Rigidbody` altogether, so its absence is the sign that the crate
        // has come to rest.
        game.RunUntil(() => freezer.Get<Rigidbody>() is null, withinSeconds: 3);

        // The flag stands in for the cat's body resting on the top surface; while it is set, a hit
        // must leave the crate frozen.
        platform.IsBodyTuched = true;
        game.Player.LookAt(freezer).Hit();
        Assert.True(freezer.IsFreezed);

        // With the flag cleared, the same hit has to give the crate a body again and push it from
        // 0.45 past 0.55, after which it must freeze once more.
        platform.IsBodyTuched = false;
        game.Player.Hit();
        Assert.True(freezer.Transform.Position.Z > 0.55f);
        game.RunUntil(() => freezer.IsFreezed, withinSeconds: 3);
    }

    [Fact]
    public void An_excluder_separates_relatives_but_for_an_included_one_and_switches_its_whole_dynamic_list()
    {
        using var game = new FixtureGame();
        var family = Prop.Named("Family");
        var (own, sibling, friend) = (Child("Own"), Child("Sibling"), Child("Friend"));
        // A parent depth of 1 reaches from `Own` up to `Family`, which brings the sibling into the
        // separation; the includer on `Friend` takes that one pair out again.
        var excluder = own.SceneObject.Add(new CollisionExcluder { _isAutoSelfSeparation = true, _parentDepth = 1 });
        friend.SceneObject.Add(new CollisionIncluder { colliderToInclude = own });
        game.Spawn(family);
        var stranger = game.Spawn<BoxCollider>();
        game.RunFrames();
        bool Ignores(Collider other) => game.Runtime.Physics.IsCollisionIgnored(own, other);

        excluder.UpdateDynamicCollidersIgnore([stranger], true);
        Assert.Equal((true, false, true), (Ignores(sibling), Ignores(friend), Ignores(stranger)));

        // The stranger is not passed this time, yet its pair is switched back. The flag thus
        // applies to colliders kept from earlier calls, while the sibling's separation is
        // untouched.
        excluder.UpdateDynamicCollidersIgnore([], false);
        Assert.Equal((true, false), (Ignores(sibling), Ignores(stranger)));

        Collider Child(string name) => family.Point(name).SceneObject.Add<BoxCollider>();
    }

    [Fact]
    public void A_pinned_axis_stays_while_the_others_move()
    {
        var pin = new RigidbodyLocalFreeze { FreezePositionY = true };
        using var game = new CatGame(scene => scene.Put(Crate(mass: 1).With(pin), 2, 1, 0));

        // The velocity is set once the game is running. At 1 unit per second for 0.5 s, X goes
        // from 2 to 2.5, and the pinned Y stays at 1 despite gravity.
        pin.Require<Rigidbody>().Velocity = Vector3.Right;
        game.RunSeconds(0.5f);

        Near.Equal(new Vector3(2.5f, 1, 0), pin.Transform.Position, 0.03f);
    }

    private static Prop Crate(float mass) =>
        Prop.Named("Crate")
            .With(new BoxCollider { Size = new(0.1f) })
            .With(new Rigidbody { Mass = mass })
            .OnLayer(GameLayers.Dynamic);
}
