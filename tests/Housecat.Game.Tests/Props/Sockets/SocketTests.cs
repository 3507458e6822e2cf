using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Sockets;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Tests.Interaction;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class SocketTests : IDisposable
{
    private static readonly Vector3 Head = new(0f, 1f, 2f);
    private readonly CatGame _game = new();
    private SurfaceDetector Paw => _game.Player.Locomotion.Rig.RightSurfaceDetector;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_held_hat_snaps_on_once_within_its_distance_and_again_only_after_it_has_been_away()
    {
        var (socket, hat) = (HatStands.On<Socket>(_game.Scene, Head), HatStands.Hat(_game.Scene, Vector3.One));
        (hat._autoAttachDistance, hat.Rigidbody.UsesGravity) = (0.1f, false);
        hat.SurfaceMarker.RaiseGrab(Paw);
        var snaps = 0;
        socket.Attached += (_, _) => snaps++;

        foreach (var (distance, expected) in new[] { (0.15f, 0), (0.05f, 1), (0.06f, 1), (0.15f, 1), (0.05f, 2) })
        {
            hat.Transform.Position = Head + Vector3.Right * distance;
            _game.RunFrames(10);
            Assert.Equal(expected, snaps);
        }
    }

    [Fact]
    public void A_dropped_hat_snaps_on_by_its_own_point_and_follows_while_other_things_fall_past()
    {
        var socket = HatStands.On<Socket>(_game.Scene, Head);
        var glasses = HatStands.Hat(_game.Scene, Head, SocketCategory.Glasses);
        var hat = HatStands.Hat(_game.Scene, Head + Vector3.Up * 0.5f);
        _game.RunSeconds(1f);
        socket.Transform.SetPose(Head + Vector3.Right, Quaternion.Euler(20f, 40f, 0f));
        _game.RunFrames(2);

        Assert.Equal([hat], socket.Socketables);
        Assert.False(glasses.IsAttached);
        Near.Equal(socket.Transform.Position, hat.SocketAttachPoint.Position);
        Near.Equal(socket.Transform.Rotation, hat.SocketAttachPoint.Rotation);
    }

    [Fact]
    public void A_knocked_off_hat_stays_off_until_a_paw_has_had_it_and_the_preview_follows()
    {
        var (socket, other) = (
            HatStands.On<Socket>(_game.Scene, Head with { Y = 0.05f }),
            HatStands.On<Socket>(_game.Scene, Head)
        );
        var (hat, helmet) = (HatStands.Hat(_game.Scene, Head with { Y = 0f }), HatStands.Hat(_game.Scene, Vector3.One));
        socket._socketCollector = _game.Spawn<SocketCollector>();
        var preview = _game.Spawn(
            new SocketPreview
            {
                _socket = socket,
                _outline = new("Outline"),
                _fill = new("Fill"),
            }
        );
        _game.Spawn(
            new SocketUnattachAnother
            {
                _socket = other,
                _socketsToUnattach = [socket],
                _offset = 0f,
            }
        );
        _game.RunSeconds(0.5f);
        Assert.True(hat.IsAttached);

        other.ForceAttach(helmet);
        _game.RunFrames(2);
        Assert.InRange(hat.Rigidbody.Velocity.Y, 0.5f, 1f);
        _game.RunSeconds(0.15f);
        Assert.False(hat.IsAttached);

        hat.SurfaceMarker.RaiseGrab(Paw);
        _game.RunFrames();
        Assert.True(!hat.IsAttached && preview._outline.IsActiveSelf && preview._fill.IsActiveSelf);
        hat.SurfaceMarker.RaiseRelease(Paw);
        _game.RunFrames();
        Assert.True(hat.IsAttached && !preview._outline.IsActiveSelf && !preview._fill.IsActiveSelf);
    }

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
        plug.Transform.Position += Vector3.Forward * depth;
        _game.RunFrames(10);

        Assert.Equal(staysIn, plug.IsPlugged);
    }

    [Fact]
    public void A_plug_moved_to_another_spring_socket_leaves_its_own()
    {
        var (first, second, plug) = (SpringSocketAt(Head), SpringSocketAt(Head + Vector3.Right), LoosePlug());

        first.Plug(plug, teleportToTarget: true, teleportReverse: false);
        second.Plug(plug, teleportToTarget: true, teleportReverse: false);
        _game.RunSeconds(0.5f);

        Assert.True(!first.IsPlugged && plug.Socket == second);
        Near.Equal(second.Transform.Position, plug.Transform.Position, 0.005f);
    }

    [Fact]
    public void The_first_pull_throws_the_body_and_flies_the_pigeon_to_its_perch()
    {
        var (socket, plug) = (SpringSocketAt(Head), LoosePlug());
        var thrown = _game.Scene.Put(Fixtures.Toy(), 2f, 1f, 2f).Rigidbody;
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
        Assert.True(thrown.IsKinematic);

        socket.Unplug();
        _game.RunSeconds(0.3f);
        Assert.True(thrown.Transform.Position.Y > 1.5f);
        _game.RunSeconds(2f);
        Near.Equal(perch.Position, pigeon.Transform.Position);
        Near.Equal(perch.Rotation, pigeon.Transform.Rotation);
    }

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

    private SpringPlug LoosePlug() =>
        _game.Scene.Put(Fixtures.Toy().AsSpringPlug(SpringSocket.SocketType.Pipe), 3f, 0f, 0f).Get<SpringPlug>();
}
