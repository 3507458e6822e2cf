/*
 * Checks how spring plugs leave their sockets: pulled out too far, moved to another socket, or
 * unplugged to set off a thrower. Every test gets a socket on a stand and a loose plug from the
 * two helpers and joins them with Plug, teleporting the plug into place. xUnit makes a new
 * instance, and so a new game, for each test.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.SpringSockets;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class SpringSocketTests : IDisposable
{
    private static readonly Vector3 Head = new(0f, 1f, 2f);
    private readonly CatGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Negative depth is outwards. The two close cases bracket a limit of 0.15 m, and 0.3 m
    /// inwards, twice that limit, still holds.
    /// </summary>
    [Theory]
    [InlineData(-0.149f, true)]
    [InlineData(-0.151f, false)]
    [InlineData(0.3f, true)]
    public void A_spring_plug_comes_out_beyond_its_distance_but_never_inwards(float depth, bool staysIn)
    {
        var (socket, plug) = (SpringSocketAt(Head), LoosePlug());
        socket.Radius = 0.3f;
        socket.Plug(plug, teleportToTarget: true, teleportReverse: false);

        // Still inside the search sphere, so it must not be taken again.
        ((Rigidbody)plug.Body).IsKinematic = true;
        // Being kinematic, the plug stays where it is put and isn't drawn back by the spring.
        plug.Transform.Position += Vector3.Forward * depth;
        _game.RunFrames(10);

        Assert.Equal(staysIn, plug.IsPlugged);
    }

    [Fact]
    public void A_plug_moved_to_another_spring_socket_leaves_its_own()
    {
        var (first, second, plug) = (SpringSocketAt(Head), SpringSocketAt(Head + Vector3.Right), LoosePlug());

        first.Plug(plug, teleportToTarget: true, teleportReverse: false);
        // The plug is handed over without unplugging it first; the second socket's call has to
        // release it from the first.
        second.Plug(plug, teleportToTarget: true, teleportReverse: false);
        _game.RunSeconds(0.5f);

        Assert.False(first.IsPlugged);
        Assert.Equal(second, plug.Socket);
        Near.Equal(second.Transform.Position, plug.Transform.Position, 0.005f);
    }

    [Fact]
    public void The_first_pull_throws_the_body_and_flies_the_pigeon_to_its_perch()
    {
        var (socket, plug) = (SpringSocketAt(Head), LoosePlug());
        var thrown = _game.Scene.Put(Fixtures.Toy(), 2f, 1f, 2f).Rigidbody;
        // Held still until the throw, so that any rise comes from the thrower.
        thrown.IsKinematic = true;
        var perch = _game
            .Scene.Spawn(new SceneObject("Perch"), new(-2f, 2f, 4f), Quaternion.Euler(0f, 90f, 0f))
            .Transform;
        var pigeon = _game.Scene.Put(Fixtures.Toy("Pigeon"), -2f, 0f, 2f);
        var graph = new AnimatorGraph();
        var states = graph.Layer("Base");
        Array.ForEach(["Sit", "TakeOff", "Land"], name => states.State(name));
        _game.Spawn(
            new SpringSocketThrower
            {
                Socket = socket,
                RigidbodyToThrow = thrown,
                Speed = 4f,
                _pigeonMarker = pigeon.Marker,
                _pigeonAnimator = pigeon.SceneObject.Add(new Animator { Graph = graph }),
                _flyTarget = perch,
            }
        );
        _game.RunFrames();
        socket.Plug(plug, teleportToTarget: true, teleportReverse: false);
        // Plugging in must not set anything off; only the pull does.
        Assert.True(thrown.IsKinematic);

        socket.Unplug();
        _game.RunSeconds(0.3f);
        // At 4 m/s straight up, 0.3 s would bring 1.2 m less some 0.44 m lost to gravity, so from
        // 1 m the body gets to about 1.76 m.
        Assert.True(thrown.Transform.Position.Y > 1.5f);
        _game.RunSeconds(2f);
        Near.Equal(perch.Position, pigeon.Transform.Position);
        // The perch is turned by 90 degrees, so this fails if the pigeon only flies there without
        // taking on its rotation.
        Near.Equal(perch.Rotation, pigeon.Transform.Rotation);
    }

    /// <summary>
    /// The socket is a child of the stand, hence the search among children. It keeps the stand's
    /// own rotation and offset.
    /// </summary>
    private SpringSocket SpringSocketAt(Vector3 at) =>
        _game
            .Scene.Put(
                Prop.Named("Stand")
                    .With(stand => stand.AddSpringSocket(SpringSocket.SocketType.Pipe, default, Quaternion.Identity)),
                at.X,
                at.Y,
                at.Z
            )
            .SceneObject.GetInChildren<SpringSocket>()!;

    /// <summary>
    /// The plug starts more than 3 m from the sockets, too far to be caught before a test plugs it
    /// in.
    /// </summary>
    private SpringPlug LoosePlug() =>
        _game.Scene.Put(Fixtures.Toy().AsSpringPlug(SpringSocket.SocketType.Pipe), 3f, 0f, 0f).Get<SpringPlug>();
}
