/*
 * Puts a key in a lock and a two-form door through a running game and checks the state each ends
 * in. xUnit builds the class anew for each test case, so `_game` starts fresh and is disposed
 * after the case. The key test pulls with forces on the rigidbody, while the door test moves the
 * prop by tweening its position and reads which form is active.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Tests.Props;
using Housecat.Game.Unused.Spare;
using Housecat.Game.World.Speed;

namespace Housecat.Game.Tests.Unused;

public sealed class AttacherTests : IDisposable
{
    private readonly LockGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(50f, true)]
    [InlineData(90f, false)]
    public void A_rigid_key_is_torn_out_by_a_strong_pull_and_gets_its_own_drag_back(float newtons, bool staysIn)
    {
        var key = _game.NewKey(isRigid: true, LockGame.Seat);
        var holder = (RigidbodyAttacher)_game.NewLock(key);
        holder.SceneObject.Add(new RigidbodyAttacherDragChanger { attachedDrag = 5f });
        _game.RunSeconds(1f);
        holder.AttachKey();
        _game.RunSeconds(1f);

        // The pull is renewed over five frames, so a sustained load decides the case: 50 leaves
        // the key attached with the changer's drag of 5, 90 detaches it and the drag reads 0.
        for (var i = 0; i < 5; i++)
        {
            key.Rigidbody.AddForce(Vector3.Right * newtons);
            _game.RunFrames();
        }

        Assert.Equal((staysIn, staysIn ? 5f : 0f), (holder.IsKeyAttached, key.Rigidbody.LinearDrag));
    }

    [Fact]
    public void A_door_keeps_its_moving_form_through_a_short_stop()
    {
        var leaf = Prop.Named("Door").Tagged<Speedometer>();
        var door = leaf.SceneObject.Add(
            new Door
            {
                _staticDoor = leaf.Point("At rest").SceneObject,
                _staticOnlyPawDoor = leaf.Point("Moving").SceneObject,
                _speedometer = leaf.Get<Speedometer>(),
            }
        );
        _game.Spawn(leaf);
        _game.RunSeconds(0.2f);

        // The pause counts from the end of a 0.2 s move: after 0.3 s of rest the moving form must
        // still show, and after 0.8 s the static one must have replaced it.
        foreach (var (pause, isMoving) in new[] { (0.3f, true), (0.3f, true), (0.8f, false) })
        {
            leaf.Transform.TweenX(leaf.Transform.Position.X + 0.1f, 0.2f);
            _game.RunSeconds(0.2f + pause);
            Assert.Equal((isMoving, !isMoving), (door._staticOnlyPawDoor.IsActiveSelf, door._staticDoor.IsActiveSelf));
        }
    }
}
