/*
 * Tests how locks find, draw in, hold and release keys, for both the rigid and the articulated
 * kind, and then the key lock, part slots and coin key built around them. Most tests take keys and
 * a lock from the shared LockGame, let physics run or call Offer and DetachKey directly, and read
 * the holder's flags. Where order matters, event handlers append to a string that is compared as a
 * whole.
 */
using Housecat.Content.Kit;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public sealed class LockTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so the cases do not share this
    /// game, and Dispose ends it after each one.
    /// </summary>
    private readonly LockGame _game = new();
    private SurfaceDetector Paw => _game.Player.Locomotion.Rig.RightSurfaceDetector;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The last flag says whether the key ends up seated. Only a rigid lock that searches by
    /// trigger is expected to choose its key without seating it.
    /// </summary>
    [Theory]
    [InlineData(AttacherLogicType.LineCastBasedLock, false, true)]
    [InlineData(AttacherLogicType.LineCastBasedLock, true, true)]
    [InlineData(AttacherLogicType.TriggerBasedLock, false, true)]
    [InlineData(AttacherLogicType.TriggerBasedLock, true, false)]
    public void A_line_or_a_trigger_finds_the_key_though_a_rigid_trigger_only_chooses_it(
        AttacherLogicType search,
        bool isRigid,
        bool seats
    )
    {
        // The lock accepts both keys, but the first one starts well away from it, so only the
        // falling one may become CurrentKey.
        var (other, falling) = (
            _game.NewKey(isRigid, Vector3.One),
            _game.NewKey(isRigid, LockGame.Seat + Vector3.Up * 0.2f)
        );
        // The trigger reaches from 0.01 to 0.11 below the part's origin, in the path of the
        // falling key.
        var holder = _game.NewLock(
            [other, falling],
            part =>
                part.Point("Mouth", Vector3.Down * 0.06f)
                    .SceneObject.Add(new SphereCollider { Radius = 0.05f, IsTrigger = true })
        );
        holder._attacherLogicType = search;

        // A falling key can pass the usual 2 cm between two frames.
        (holder as RigidbodyAttacher)?._attachLineLength = 0.1f;
        (holder as ArticulationAttacher)?._attachLineLength = 0.1f;

        _game.RunSeconds(1f);

        Assert.Equal((falling.Get<Attacher>(), seats), (holder.CurrentKey, holder.IsKeyAttached));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lock_draws_in_a_falling_key_refuses_a_second_and_tells_lock_before_key(bool isRigid)
    {
        var (first, second) = (
            _game.NewKey(isRigid, LockGame.Seat + Vector3.Up * 0.3f),
            _game.NewKey(isRigid, Vector3.One)
        );
        var holder = _game.NewLock(first, second);
        var heard = "";
        // When the lock reports, both sides must already count as attached, or the text would read
        // False.
        holder.OnSeated += key => heard += $"lock {holder.IsKeyAttached && key.IsSelfAttached}, ";
        // Both key events are watched because the kind of key decides which one is raised. A
        // single "key" in the result shows that just one of them fired.
        first.Get<Attacher>().OnKeyAttached += _ => heard += "key";
        first.Get<Attacher>().OnKeyAttachedRb += _ => heard += "key";

        // Stops while the key is still being drawn in, so the refusal is tested both during the
        // approach and, a second later, once it is seated.
        _game.RunUntil(() => holder.IsKeyAttaching, withinSeconds: 1);
        Assert.False(holder.Offer(second.Get<Attacher>()));
        _game.RunSeconds(1f);
        Assert.False(holder.Offer(second.Get<Attacher>()));

        Assert.Equal("lock True, key", heard);
        Assert.False(first.Marker.CanBeMouthGrabbed);
        Near.Equal(LockGame.Seat, first.Transform.Position, 0.005f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_two_locks_side_by_side_only_one_seats_the_key_that_both_accept(bool isRigid)
    {
        var key = _game.NewKey(isRigid, LockGame.Seat + Vector3.Up * 0.3f);
        // Both locks are spawned at the same Seat and accept the same key, so they compete for it
        // directly.
        Attacher[] holders = [_game.NewLock(key), _game.NewLock(key)];

        _game.RunSeconds(1.5f);

        Assert.Single(holders, holder => holder.IsKeyAttached);
        // Offer is called on each lock here. The one that holds the key passes whatever it
        // answers, while the empty one must refuse a key that is already taken.
        Assert.DoesNotContain(holders, holder => holder.Offer(key.Get<Attacher>()) && !holder.IsKeyAttached);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Releasing_an_empty_lock_only_blocks_it_and_an_earlier_timer_never_lifts_a_lasting_block(bool isRigid)
    {
        var key = _game.NewKey(isRigid, Vector3.One);
        var holder = _game.NewLock(key);
        holder.OnReleased += _ => Assert.Fail("Nothing was in it.");

        holder.DetachKey(isPermanent: false);
        Assert.False(holder.IsKeyCanBeActioned);
        // The temporary block is in force straight after the call and must be gone within 0.6
        // seconds.
        _game.RunSeconds(0.6f);
        Assert.True(holder.IsKeyCanBeActioned);

        holder.DetachKey(isPermanent: false);
        // The timer of the temporary block is still running when the lasting one is set, and the
        // 1.5 seconds below outlast it.
        holder.DetachKey(isPermanent: true);
        // Drops the key from above the seat, so the lock is tested with a key it would otherwise
        // accept.
        key.Transform.Position = LockGame.Seat + Vector3.Up * 2f;
        _game.RunSeconds(1.5f);
        Assert.False(holder.IsOccupied);
        Assert.False(holder.IsKeyCanBeActioned);
    }

    [Fact]
    public void A_seated_key_sleeps_and_wakes_with_its_lock_and_comes_out_to_a_touch()
    {
        var key = _game.NewKey(isRigid: false, LockGame.Seat);
        var holder = (ArticulationAttacher)_game.NewLock([key], part => part.Tagged<ObjectActivityController>());
        _game.RunSeconds(1f);

        holder.activityController!.DeactivateObject(isFirstRun: true, force: true);
        _game.RunSeconds(0.5f);
        // Putting the lock to sleep must also switch off the body of the key seated in it.
        Assert.False(key.Get<ArticulationBody>().Enabled);
        holder.activityController.ActivateObject();
        _game.RunSeconds(0.5f);
        Near.Equal(LockGame.Seat, key.Transform.Position);

        key.Marker.RaiseTouch(Paw);
        holder.TryDetachKey();
        // A touch alone does not release the key. It comes out only after _immediateDeattach is
        // set on the key itself.
        Assert.True(holder.IsKeyAttached);
        key.Get<ArticulationAttacher>()._immediateDeattach = true;
        holder.TryDetachKey();
        _game.RunSeconds(0.45f);
        Assert.True(key.Transform.Position.Y < LockGame.Seat.Y - 0.1f);
    }

    [Fact]
    public void A_key_lock_that_is_cut_short_falls_silent_and_opens_at_the_next_try()
    {
        var key = _game.NewKey(isRigid: false, Vector3.One);
        var bit = key.Point("Bit");
        key.With(new ShowcaseKey { moveablePart = bit });
        var holder = _game.NewLock(key);
        var keyLock = holder.SceneObject.Add(
            new KeyLock
            {
                openAngle = new(0f, 0f, 90f),
                openDuration = 1f,
                visualLock = key.Point("Barrel"),
            }
        );
        var (turning, opened) = (_game.Service<AudioEventSystem>().RadioRollLoop, 0);
        keyLock.OnLockOpened += () => opened++;

        // Offered directly, so the key does not have to fall into the lock from where it lies.
        holder.Offer(key.Get<Attacher>());
        // Seating uses up part of this second, so the turn of 1 second is still under way and its
        // sound must be playing.
        _game.RunSeconds(1f);
        Assert.True(_game.Runtime.Audio.IsPlaying(turning));
        Assert.False(holder.IsKeyCanBeActioned);
        holder.DetachKey(isPermanent: true);
        // Longer than the whole turn, so a lock that is still closed was really stopped and is not
        // just late.
        _game.RunSeconds(2f);
        Assert.False(_game.Runtime.Audio.IsPlaying(turning));
        Assert.False(keyLock.IsOpen);

        // Offer still takes the key after a lasting release. The count of 1 below shows that the
        // interrupted try never reported an opening.
        holder.Offer(key.Get<Attacher>());
        _game.RunSeconds(2f);
        Assert.Equal(1, opened);
        Near.Equal(Quaternion.Euler(0f, 0f, 90f), bit.LocalRotation);
    }

    [Fact]
    public void Slots_fit_parts_of_their_own_type_and_report_the_last_one_once()
    {
        var rack = Prop.Named("Rack");
        // Builds a slot whose ghost floats 0.3 above its trigger, while the visible copy starts at
        // the rack's origin.
        AttachSlots.AttachSlot Slot(AttachSlots.AttachSlotType type, float x) =>
            new()
            {
                Type = type,
                SlotTrigger = rack.Point("Trigger", new(x, 0f, 0f)),
                HologramObject = rack.Point("Ghost", new(x, 0.3f, 0f)).SceneObject,
                VisibleObject = rack.Point("Copy").SceneObject,
                Radius = 0.2f,
                LayerMask = LayerMask.All,
            };
        Prop Part(AttachSlots.AttachSlotType type, float x) =>
            _game.Scene.Put(Fixtures.Toy().With(new SlotAttachable { Type = type }), x, 0f, 2f);

        var slots = new AttachSlots
        {
            Slots = [Slot(AttachSlots.AttachSlotType.Wheel, 0f), Slot(AttachSlots.AttachSlotType.Joystick, 1f)],
        };
        _game.Scene.Put(rack.With(slots), 0f, 0f, 2f);
        var heard = "";
        slots.OnSlotAttached += (_, index) => heard += index;
        slots.OnSlotsComplete += _ => heard += "!";

        // The wheel lies 0.1 from the joystick slot, inside its radius of 0.2, so only its type
        // can keep it out. The stick is just as near on the other side and fits.
        var (misplaced, stick) = (
            Part(AttachSlots.AttachSlotType.Wheel, 0.9f),
            Part(AttachSlots.AttachSlotType.Joystick, 1.1f)
        );
        _game.RunSeconds(0.5f);
        Assert.Equal("1", heard);
        Assert.True(misplaced.SceneObject.IsActiveSelf);
        Assert.False(stick.SceneObject.IsActiveSelf);
        // The copy has moved to the ghost's place: the rack at (0, 0, 2) plus the offset (1, 0.3,
        // 0).
        Near.Equal(new Vector3(1f, 0.3f, 2f), slots.Slots[1].VisibleObject!.Transform.Position);

        slots.ChangeHologramState(true);
        // Holograms appear only for slots that are still empty, so the filled joystick slot stays
        // without one.
        Assert.Equal([true, false], slots.Slots.Select(slot => slot.HologramObject!.IsActiveSelf));

        slots.FullAttach();
        _game.RunSeconds(0.5f);
        // Filling the rest adds index 0 and then a single completion mark to the earlier "1", and
        // the extra half second would reveal a repeat.
        Assert.Equal("10!", heard);
    }

    [Fact]
    public void The_coin_key_appears_when_its_holder_comes_back()
    {
        using var game = new FixtureGame();
        var holder = Prop.Named("Holder");
        var key = holder.Point("Key").SceneObject;
        key.SetActive(false);
        game.Spawn(holder.With(new CoinKeyEnabler { coinKey = key }));
        Assert.False(key.IsActiveSelf);

        // Switching the holder off and on plays its return, since the first spawn alone left the
        // key hidden.
        holder.SceneObject.SetActive(false);
        holder.SceneObject.SetActive(true);

        // The key must be active and have no parent, so it no longer depends on the holder being
        // active.
        Assert.Equal((true, null), (key.IsActiveInHierarchy, key.Parent));
    }
}
