/*
 * Checks a till's drawer and the blocker that guards a cash slot, without a player. Both tests
 * build their parts by hand in a LockGame, feed them input and let time run before reading the
 * outcome. xUnit makes a new instance of the class for each test, so the game in the field is not
 * shared between them, and Dispose ends it after each one.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Tills;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class TillTests : IDisposable
{
    private readonly LockGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_tills_drawer_follows_the_last_flick_of_its_toggle()
    {
        var drawer = new ArticulationBody { ZDrive = new() { LowerLimit = -0.2f } };
        var toggle = new TouchPanel();
        _game.Spawn(new CashMachine { cashHolder = drawer, toggle = toggle });

        toggle.ChangeStateController(1);
        _game.RunSeconds(0.5f);
        Assert.Equal(-0.2f, drawer.ZDrive.Target, 0.001f);

        // Both flicks come before any time runs, so the drawer must end at 0 and not at the -0.2
        // of the first.
        toggle.ChangeStateController(1);
        toggle.ChangeStateController(0);
        _game.RunSeconds(0.5f);
        Assert.Equal(0f, drawer.ZDrive.Target, 0.001f);
    }

    [Fact]
    public void Only_the_first_banknote_opens_a_cash_slot()
    {
        Prop[] keys =
        [
            _game.NewKey(false, Vector3.One),
            _game.NewKey(false, 2 * Vector3.One).Tagged<Cash>(),
            _game.NewKey(false, 3 * Vector3.One).Tagged<Cash>(),
        ];
        var holder = (ArticulationAttacher)_game.NewLock(keys);
        Prop slot = holder.SceneObject;
        var blocker = slot.SceneObject.Add(
            new CashBlocker
            {
                attacher = holder,
                moveObject = slot.Point("Keeper"),
                cashTargetPoint = slot.Point("Inside", Vector3.Forward),
                collider = slot.Point("Bar").SceneObject,
                bezierPath = BezierPath.Through([Vector3.Zero, Vector3.Right, new(2f, 0f, 1f)]),
            }
        );
        var accessed = new List<Attacher?>();
        // Records the key held at the moment of the event, which shows which note opened the slot
        // as well as how often.
        blocker.OnAccessed += _ => accessed.Add(holder.CurrentKey);

        // The untagged key must leave the slot shut, the first Cash key opens it and the second
        // finds it already opened. Each key is detached for good so that the holder is free for
        // the next.
        foreach (var key in keys)
        {
            holder.Offer(key.Get<Attacher>());
            _game.RunSeconds(2.5f);
            Assert.Equal(key == keys[1], key.Transform.Parent == blocker.cashTargetPoint);
            holder.DetachKey(isPermanent: true);
        }

        Assert.Equal([keys[1].Get<Attacher>()], accessed);
        Assert.False(blocker.collider.IsActiveSelf);
        Assert.False(blocker.moveObject.SceneObject.IsActiveSelf);
        Near.Equal(LockGame.Seat + new Vector3(2f, 0f, 1f), blocker.moveObject.Position);
    }
}
