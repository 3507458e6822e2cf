using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Doors;

/// <summary>A door that slides or swings between the places of two colliders, of which one is on at a time.</summary>
public sealed class SlideDoor : Behaviour
{
    public bool IsOpened;

    /// <summary>For callers to heed; the door itself does not.</summary>
    public bool IsBlocked;

    /// <summary>It has the same parent as the two colliders.</summary>
    internal Transform _door;

    internal Collider _openDoorCollider;
    internal Collider _closedDoorCollider;

    /// <summary>Seconds that a slide takes.</summary>
    [SetByContent]
    internal float _openDoorSpeed = 0.2f;

    private (Vector3 Position, Quaternion Rotation) _openDoorPlace;
    private (Vector3 Position, Quaternion Rotation) _closedDoorPlace;
    private Tween? _slide;

    public event Action? OnDoorOpened;
    public event Action? OnDoorClosed;

    public void OpenDoor() => Slide(open: true);

    public void CloseDoor() => Slide(open: false);

    [Uncalled]
    public void BlockDoor() => IsBlocked = true;

    [Uncalled]
    public void UnblockDoor() => IsBlocked = false;

    protected override void OnWake()
    {
        _openDoorPlace = PlaceOf(_openDoorCollider.Transform);
        _closedDoorPlace = PlaceOf(_closedDoorCollider.Transform);

        static (Vector3, Quaternion) PlaceOf(Transform stop) => (stop.LocalPosition, stop.LocalRotation);
    }

    private void Slide(bool open)
    {
        if (open == IsOpened)
            return;

        _slide?.Kill();
        var (position, rotation) = open ? _openDoorPlace : _closedDoorPlace;
        _slide = Tweens
            .Sequence()
            .Append(_door.TweenLocalPosition(position, _openDoorSpeed))
            .Join(_door.TweenLocalRotation(rotation, _openDoorSpeed))
            .For(this);
        _openDoorCollider.Enabled = IsOpened = open;
        _closedDoorCollider.Enabled = !open;
        (open ? OnDoorOpened : OnDoorClosed)?.Invoke();
    }
}
