using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Doors;

/// <summary>A door that slides between the places of two colliders, of which one is on at a time.</summary>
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

    private Vector3 _openDoorPosition;
    private Vector3 _closedDoorPosition;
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
        _openDoorPosition = _openDoorCollider.Transform.LocalPosition;
        _closedDoorPosition = _closedDoorCollider.Transform.LocalPosition;
    }

    private void Slide(bool open)
    {
        if (open == IsOpened)
            return;

        _slide?.Kill();
        _slide = _door.TweenLocalPosition(open ? _openDoorPosition : _closedDoorPosition, _openDoorSpeed);
        _openDoorCollider.Enabled = IsOpened = open;
        _closedDoorCollider.Enabled = !open;
        (open ? OnDoorOpened : OnDoorClosed)?.Invoke();
    }
}
