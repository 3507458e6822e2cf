/*
 * Listens to both paws' surface detectors and sets the move frequency of the matching paw's drive,
 * to 20 when something comes close around it and to 80 when that has gone. Construct must supply
 * the rig before OnEnable subscribes to the detectors. While IsControlDisabled is set, hover
 * changes leave the drives and the flags as they are.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Cat.Paws;

/// <summary>Softens a paw's drive while it hovers over something movable.</summary>
public sealed class WalkInteractSelector : Behaviour
{
    private const float HoverFrequency = 20f;
    private const float FreeFrequency = 80f;

    private LocomotionRig _rig;

    [Uncalled]
    public bool IsLeftDynamicHovered { get; private set; }

    [Uncalled]
    public bool IsRightDynamicHovered { get; private set; }

    public bool IsControlDisabled { get; private set; }

    public void Construct(Locomotion locomotion) => _rig = locomotion.Rig;

    [Uncalled]
    public void EnableControl(float cooldown) => SetControlDisabled(false, cooldown);

    public void DisableControl(float cooldown) => SetControlDisabled(true, cooldown);

    protected override void OnEnable()
    {
        _rig.LeftSurfaceDetector.OnAroundHovered += HoverLeft;
        _rig.LeftSurfaceDetector.OnAroundUnhovered += UnhoverLeft;
        _rig.RightSurfaceDetector.OnAroundHovered += HoverRight;
        _rig.RightSurfaceDetector.OnAroundUnhovered += UnhoverRight;
    }

    protected override void OnDisable()
    {
        _rig.LeftSurfaceDetector.OnAroundHovered -= HoverLeft;
        _rig.LeftSurfaceDetector.OnAroundUnhovered -= UnhoverLeft;
        _rig.RightSurfaceDetector.OnAroundHovered -= HoverRight;
        _rig.RightSurfaceDetector.OnAroundUnhovered -= UnhoverRight;
    }

    /// <summary>
    /// The delay runs in unscaled time, so it passes even while game time stands still. Calls do
    /// not cancel one another: the flag ends as the last delay to run out leaves it.
    /// </summary>
    private void SetControlDisabled(bool isDisabled, float delay) =>
        Tweens.After(delay, () => IsControlDisabled = isDisabled).Unscaled().For(this);

    /// <summary>
    /// These handlers are named methods so that OnDisable can remove the same delegates that
    /// OnEnable added.
    /// </summary>
    private void HoverLeft(Collider _) => SetHovered(isRight: false, true);

    private void UnhoverLeft(Collider _) => SetHovered(isRight: false, false);

    private void HoverRight(Collider _) => SetHovered(isRight: true, true);

    private void UnhoverRight(Collider _) => SetHovered(isRight: true, false);

    private void SetHovered(bool isRight, bool isHovered)
    {
        // The change is dropped, not kept for later, so a paw's drive stays as it was until its
        // next hover change after control returns.
        if (IsControlDisabled)
            return;

        if (isRight)
            IsRightDynamicHovered = isHovered;
        else
            IsLeftDynamicHovered = isHovered;

        // Both cases also put damping and rotation back to their usual values, which overwrites
        // whatever else has set them on this drive.
        var drive = isRight ? _rig.RightPid : _rig.LeftPid;
        (drive.MoveFrequency, drive.MoveDamping) = (isHovered ? HoverFrequency : FreeFrequency, 1f);
        (drive.RotationFrequency, drive.RotationDamping) = (
            VisualHandPID.UsualRotationFrequency,
            VisualHandPID.UsualRotationDamping
        );
    }
}
