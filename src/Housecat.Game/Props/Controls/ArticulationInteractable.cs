using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Aiming;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Controls;

public enum InteractablePointType
{
    Default = 0,

    /// <summary>The prompt slides along a long handle with the cat's gaze.</summary>
    PointOnLine = 1,
}

/// <summary>A door, lid, drawer or lever that goes to its other side at each use.</summary>
public sealed class ArticulationInteractable : DrivenInteractable
{
    /// <summary>Metres.</summary>
    private const float GazeRange = 2f;

    /// <summary>The drive's target when shut, in degrees or metres.</summary>
    internal float defaultValue;

    /// <summary>Its target when open.</summary>
    internal float targetValue;

    /// <summary>Seconds.</summary>
    internal float changeDuration = 0.3f;

    /// <summary>Makes the drive follow its target rigidly.</summary>
    internal bool setTypeAsTarget;

    internal Transform? uniqueInteractablePoint;
    internal InteractablePointType interactablePointType;
    internal LayerMask detectPointLayer;
    internal Transform? linePointA;
    internal Transform? linePointB;

    private Collider[] _colliders = [];

    public override Transform InteractPoint => uniqueInteractablePoint ?? Transform;

    protected override void OnWake() =>
        _colliders = [.. GetAllInChildren<Collider>().Where(collider => collider.Enabled)];

    protected override void OnEnable()
    {
        if (setTypeAsTarget)
            DriveStraightToTarget();
    }

    protected override void OnFrame()
    {
        if (interactablePointType != InteractablePointType.PointOnLine || linePointA is null || linePointB is null)
            return;
        if (Graphics.MainCamera is { } camera && Physics.Raycast(camera.Gaze, out var hit, GazeRange, detectPointLayer))
            uniqueInteractablePoint?.Position = Utilities.GetClosestPointOnFiniteLine(
                hit.Point,
                linePointA.Position,
                linePointB.Position
            );
    }

    /// <summary>It collides with nothing on the way, so that it can't sweep the cat aside.</summary>
    protected override IWaitable Begin()
    {
        // Claws, or what was done before, may have moved it since.
        IsPressed = MathF.Abs(Drive.Target - targetValue) < MathF.Abs(Drive.Target - defaultValue);
        Flip();
        EnableColliders(false);
        return Tweens
            .Value(Drive.Target, IsPressed ? targetValue : defaultValue, changeDuration, SetTarget)
            .OnComplete(() => EnableColliders(true))
            .For(this);
    }

    private void EnableColliders(bool areEnabled)
    {
        foreach (var collider in _colliders)
            collider.Enabled = areEnabled;
    }
}
