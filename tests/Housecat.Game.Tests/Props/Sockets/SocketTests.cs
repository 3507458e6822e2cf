/*
 * Checks when a hat attaches to a socket: while held near it, when dropped on it, and after being
 * knocked off. Grabs are raised directly on the hat's surface marker with the right paw's
 * detector, so no player movement is needed. Each test sets its positions by hand and runs a few
 * frames for the sockets to respond. xUnit creates the class anew for each test, so the game isn't
 * shared.
 */
using Housecat.Engine.Maths;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Sockets;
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

        // The limit is 0.1 m. At 0.15 nothing happens, at 0.05 it snaps on, and 0.06 adds nothing
        // as it is still near. Going out to 0.15 arms it again, so the last 0.05 counts as the
        // second snap.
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
        // The glasses start right at the socket and the hat half a metre above it, so only the
        // category can explain why the hat is the one taken.
        var glasses = HatStands.Hat(_game.Scene, Head, SocketCategory.Glasses);
        var hat = HatStands.Hat(_game.Scene, Head + Vector3.Up * 0.5f);
        _game.RunSeconds(1f);
        // Moving and tilting the socket after the catch shows that the hat follows in both
        // position and rotation.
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
        // Two sockets stand one above the other. The hat rests at the lower one, and a helmet
        // forced on the upper one is to knock it off.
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
        // The hat is thrown off upwards, though gently.
        Assert.InRange(hat.Rigidbody.Velocity.Y, 0.5f, 1f);
        _game.RunSeconds(0.15f);
        // At that speed the hat is still close to its socket, so being near isn't enough to attach
        // it again.
        Assert.False(hat.IsAttached);

        // The grab makes the hat eligible again and shows the preview, but it attaches only on
        // release, which also hides the preview.
        hat.SurfaceMarker.RaiseGrab(Paw);
        _game.RunFrames();
        Assert.False(hat.IsAttached);
        Assert.True(preview._outline.IsActiveSelf);
        Assert.True(preview._fill.IsActiveSelf);
        hat.SurfaceMarker.RaiseRelease(Paw);
        _game.RunFrames();
        Assert.True(hat.IsAttached);
        Assert.False(preview._outline.IsActiveSelf);
        Assert.False(preview._fill.IsActiveSelf);
    }
}
