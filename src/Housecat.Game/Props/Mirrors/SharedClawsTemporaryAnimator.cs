/*
 * Moves a set of claws between two poses with tweens. OnWake records the pose in which the claws
 * were placed as the out pose and then sends them in. ShowClaws returns them to the recorded pose,
 * while HideClaws works from where they are now, and both go through Move.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Mirrors;

/// <summary>Slides the claws of one paw of the whole-body cat in and out. They start in.</summary>
public sealed class SharedClawsTemporaryAnimator : Component
{
    internal Transform[] claws = [];
    internal bool isRight;

    /// <summary>From out to in.</summary>
    internal Vector3 positionOffset;
    internal Vector3 rotationOffset;

    /// <summary>Metres, degrees and scale a second.</summary>
    internal float animationSpeed;

    /// <summary>
    /// Paired with claws by index. Empty until OnWake, so ShowClaws moves nothing before that.
    /// </summary>
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale)[] _shown = [];

    public bool IsRight => isRight;

    public void ShowClaws()
    {
        foreach (var (claw, shown) in claws.Zip(_shown))
            Move(claw, shown.Position, shown.Rotation, shown.Scale);
    }

    public void HideClaws()
    {
        foreach (var claw in claws)
        {
            var angles = claw.LocalRotation.EulerAngles + rotationOffset;
            Move(
                claw,
                claw.LocalPosition + positionOffset,
                Quaternion.Euler(angles.X, angles.Y, angles.Z),
                Vector3.Zero
            );
        }
    }

    protected override void OnWake()
    {
        // Must come before HideClaws, which shifts the claws and shrinks them to nothing.
        _shown = Array.ConvertAll(claws, claw => (claw.LocalPosition, claw.LocalRotation, claw.LocalScale));
        HideClaws();
    }

    private void Move(Transform claw, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        // A slide still under way would otherwise pull the claw against the new one.
        claw.KillTweens();
        claw.TweenLocalPosition(position, animationSpeed).SpeedBased();
        claw.TweenLocalRotation(rotation, animationSpeed).SpeedBased();
        claw.TweenScale(scale, animationSpeed).SpeedBased();
    }
}
