/*
 * Checks two things that give way when pulled: a chain hook that lets go of its load, and a
 * control rope drawn down with the claws. The hook is assembled by hand from joints in the shared
 * game, while the rope hangs on a bench panel with a game of its own. xUnit makes a new instance
 * for each test, so no state passes between them.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Ropes;

namespace Housecat.Game.Tests.Props;

public sealed class RopeTests : IDisposable
{
    private readonly CatGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_chain_hook_drops_its_load_when_that_is_pulled()
    {
        var ham = _game.Scene.Put(Fixtures.Toy("Ham"), 0f, 0.8f, 2f);
        var hook = Fixtures.Toy("Hook").Tagged<CollisionExcluder>();
        // This joint names no connected body and locks all motion, which holds the hook in the
        // air; the next one carries the ham.
        hook.With(new SixAxisJoint { LinearMotion = AxisMotion.Locked, AngularMotion = AxisMotion.Locked });
        var joint = hook.SceneObject.Add(
            new SixAxisJoint { ConnectedBody = ham.Rigidbody, LinearMotion = AxisMotion.Locked }
        );
        hook.With(
            new ChainHook
            {
                breakForce = 30f,
                joint = joint,
                hook = hook.Transform,
                hookMarker = hook.Marker,
                collisionExcluder = hook.Get<CollisionExcluder>(),
                angleSpringCurve = Curve.Constant(1f),
            }
        );
        _game.Scene.Put(hook, 0f, 0.85f, 2f);
        _game.RunSeconds(1f);
        Assert.True(ham.Transform.Position.Y > 0.7f);

        // The 60 of pull is twice the breakForce of 30, whereas the ham's own weight left it
        // hanging above.
        ham.Rigidbody.AddForce(Vector3.Down * 60f);
        _game.RunSeconds(1f);
        Assert.True(ham.Transform.Position.Y < 0.2f);
        Assert.True(hook.Transform.Position.Y > 0.8f);
    }

    [Fact]
    public void The_claws_pull_a_rope_down_and_it_stays_where_it_is_let_go()
    {
        using var game = Bench.Panel(panel =>
            panel.PullRope("Rope", ControlLooks.Pull(Palette.Honey), new(0, 0.46f, -0.08f))
        );
        var rope = game.Find<Rope>();
        var states = Bench.StatesOf(rope);

        game.Player.LookAt(rope)
            .Holding(
                MouseButton.Right,
                () =>
                {
                    // The pull may begin only once the rope has woken under the claws.
                    game.RunUntil(() => !rope.IsSleeping, withinSeconds: 1);
                    for (var frame = 0; frame < 45; frame++)
                        game.Player.Turn(0, up: -1);
                }
            )
            .Wait(1);

        // One change of state in all: letting go adds no second one.
        Assert.Equal([1], states);
        Assert.True(rope.IsSleeping);
        Assert.InRange(rope.Transform.Position.Y, 0.259f, 0.36f);
    }
}
