/*
 * Turns its object towards the main camera on each regular update, and can scale a container by
 * the distance to a target. Enabling starts the update handle and disabling stops it, so Construct
 * must have supplied the handle before the first enable. OnStart picks the transform to face;
 * until then Face does nothing.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.World.Animations;

/// <summary>Keeps its object facing the player.</summary>
public sealed class LookAtScript : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ResetTime = 0.1f;

    /// <summary>At no distance; full size is reached a metre away.</summary>
    private const float SmallestScale = 0.5f;

    public bool IsOnlyY;
    public bool IsStartResetDisabled;

    /// <summary>Shrinks the container as <see cref="Target"/> comes close.</summary>
    public bool IsResizeByDistance;
    public Transform? Target;
    internal Transform? _resizeContainer;

    private UpdateHandle _updateHandle;
    private Transform? _cameraTarget;

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);

    public void ResetScript()
    {
        Enabled = false;
        // Switching off and on again passes through OnDisable and OnEnable, so facing stops for a
        // tenth of a second and then resumes.
        After(ResetTime, () => Enabled = true);
    }

    protected override void OnEnable() => _updateHandle.Start(PersistentUpdateType.Regular, Face);

    protected override void OnDisable() => _updateHandle.Stop(PersistentUpdateType.Regular);

    protected override void OnStart()
    {
        var camera = Graphics.MainCamera?.Transform;
        // The camera's first child is preferred; without children the camera itself serves, and
        // without a camera this stays null.
        _cameraTarget = camera is { ChildCount: > 0 } ? camera.Children[0] : camera;
        if (!IsStartResetDisabled)
            ResetScript();
    }

    private void Face()
    {
        if (_cameraTarget is null)
            return;

        Transform.LookAt(_cameraTarget.Position);
        // LookAt has already set the full rotation; keeping just its Y angle leaves the object
        // upright.
        if (IsOnlyY)
            Transform.EulerAngles = new(0f, Transform.EulerAngles.Y, 0f);
        // A target 0.4 m away gives a scale of 0.5 + 0.5 × 0.4 = 0.7.
        if (IsResizeByDistance && Target is not null)
            _resizeContainer?.LocalScale = new(
                Scalar.Lerp(SmallestScale, 1f, Vector3.Distance(Transform.Position, Target.Position))
            );
    }
}
