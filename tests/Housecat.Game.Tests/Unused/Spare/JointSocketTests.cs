/*
 * Exercises hats on two kinds of socket: a plain `Socket` that the cat can take a hat from, and a
 * `SocketJoint` that holds the hat by physics. The first test builds its own game because its
 * socket must be in the scene from the start; the others add theirs to the shared `_game` through
 * `JointAt`. The hat is spawned at the joint's place and attaches while the game runs, so time has
 * to pass before attachment is checked.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Sockets;
using Housecat.Game.Tests.Props;
using Housecat.Game.Unused.Spare;
using Housecat.Testing;

namespace Housecat.Game.Tests.Unused;

public sealed class JointSocketTests : IDisposable
{
    private static readonly Vector3 Head = new(0f, 1f, 2f);

    private readonly CatGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_hat_is_taken_off_its_socket_and_comes_back_to_its_own_layer_solid()
    {
        using var game = new CatGame(scene =>
        {
            var socket = HatStands.On<Socket>(scene, new(0f, 0.25f, 1f));
            socket._changeLayer = true;
            socket._changeLayerTo = GameLayers.Dynamic;
            socket.SceneObject.Add(
                new SocketAttachOnStart { _socket = socket, _socketable = HatStands.Hat(scene, Vector3.One) }
            );
        });
        var hat = game.Scene.Require<Socketable>();

        game.Player.StandBy(hat).Interact();
        Assert.False(hat.IsAttached);
        Assert.True(hat.Rigidbody.IsKinematic);
        Assert.Equal(GameLayers.Overlay, hat.SceneObject.Layer);

        // Half a turn takes the held hat away from the socket before the drop, and the second of
        // waiting lets it fall; the height range then accepts a hat lying near floor level.
        game.Player.Turn(right: 180f).Drop().Wait(1f);
        Assert.Equal(GameLayers.Dynamic, hat.SceneObject.Layer);
        Assert.InRange(hat.Transform.Position.Y, -0.01f, 0.11f);
    }

    [Fact]
    public void A_worn_hat_stays_awake_far_from_the_cat()
    {
        // At 20 units from the head position the hat is still expected to be simulated after 4 s,
        // so the body must not have turned kinematic.
        var far = Head + Vector3.Forward * 20f;
        JointAt(far);
        var hat = HatStands.Hat(_game.Scene, far);
        _game.RunSeconds(4f);

        Assert.True(hat.IsAttached);
        Assert.False(hat.Rigidbody.IsKinematic);
    }

    /// <summary>
    /// With a break force of 30, a pull of 60 along +Z frees the hat and 10 is too weak. The same
    /// 60 along X or along -Z leaves it on, so strength alone is not enough.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, 60f, false)]
    [InlineData(0f, 0f, 10f, true)]
    [InlineData(60f, 0f, 0f, true)]
    [InlineData(0f, 0f, -60f, true)]
    public void A_joint_carries_its_hat_and_gives_it_up_only_to_a_hard_pull_the_right_way(
        float x,
        float y,
        float z,
        bool staysOn
    )
    {
        var (socket, hat) = (JointAt(Head), HatStands.Hat(_game.Scene, Head));
        (socket._breakAngle, hat._breakForce) = (0.5f, 30f);
        _game.RunSeconds(0.5f);
        // The socket climbs by a growing step, 0.0002 × (0 + 1 + … + 29) = 0.087 in all if each
        // step lands in full. That is well over the 0.01 tolerance below, so a hat left behind
        // would fail.
        for (var i = 0; i < 30; i++)
        {
            socket._rigidbody.MovePosition(socket.Transform.Position + Vector3.Up * (0.0002f * i));
            _game.RunFrames();
        }

        Near.Equal(socket.Transform.Position, hat.SocketAttachPoint.Position, 0.01f);
        _game.RunSeconds(0.3f);
        for (var i = 0; i < 5; i++)
        {
            hat.Rigidbody.AddForce(new(x, y, z));
            _game.RunFrames();
        }

        Assert.Equal(staysOn, hat.IsAttached);
    }

    /// <summary>
    /// The joint's body is kinematic, so `MovePosition` moves it while gravity and the pull on the
    /// hat do not.
    /// </summary>
    private SocketJoint JointAt(Vector3 place) =>
        HatStands.On<SocketJoint>(
            _game.Scene,
            place,
            joint => joint._rigidbody = joint.SceneObject.Add(new Rigidbody { IsKinematic = true })
        );
}
