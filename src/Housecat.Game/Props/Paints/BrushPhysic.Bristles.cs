/*
 * Poses the brush's bones from the squash and movement that the physics step of the same class has
 * worked out. BendBristles eases the movement, then places each bone between its rest and squashed
 * poses, shifts it against the movement, and scales and turns it. It goes from root to tip, since
 * each turn uses the position just given to the bone before.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Paints;

public sealed partial class BrushPhysic
{
    /// <summary>Shares a second.</summary>
    private const float BendRate = 25;

    /// <summary>The bones from root to tip, their rest poses and their squashed poses, all under one parent.</summary>
    internal Transform[] brushPoints = [];
    /// <summary>
    /// This and the squashed list are read by the index of brushPoints, so neither may be shorter.
    /// </summary>
    internal Transform[] stableBrushPoints = [];
    internal Transform[] stableOffsetBrushPoints = [];

    /// <summary>The scale of the squashed tip.</summary>
    internal Vector3 stableScaleOffset = Vector3.One;

    /// <summary>The most that the tip trails, in metres.</summary>
    [SetByContent]
    internal float deltaClampMagnitude = 0.01f;
    internal float deltaStrengthMagnitude = 5;

    private Vector3 currentDeltaPosition;

    private void BendBristles()
    {
        currentDeltaPosition = Vector3.LerpClamped(
            currentDeltaPosition,
            targetDeltaPosition,
            Time.DeltaTime * BendRate * smoothToTargetPosition
        );
        // With the values set here, a movement of 0.001 trails by 0.005 metres, and from 0.002 on
        // the limit of 0.01 holds.
        var trail = MathF.Min(currentDeltaPosition.Length() * deltaStrengthMagnitude, deltaClampMagnitude);
        for (var k = 0; k < brushPoints.Length; k++)
        {
            // Five bones get shares of 0, 0.25, 0.5, 0.75 and 1, so the root does not trail. The
            // floor of 1 avoids 0 / 0 for a single bone.
            var (bone, rest, along) = (brushPoints[k], stableBrushPoints[k], k / MathF.Max(brushPoints.Length - 1, 1));
            var squashed = Vector3.Lerp(
                rest.LocalPosition,
                stableOffsetBrushPoints[k].LocalPosition,
                CurrentBrushOffsetStep
            );
            bone.LocalPosition =
                squashed - rest.InverseTransformDirection(currentDeltaPosition).Normalized * (trail * along);
            bone.LocalScale = Vector3.Lerp(rest.LocalScale, stableScaleOffset, CurrentBrushOffsetStep * along);
            if (k == 0)
                continue;

            var joint = brushPoints[k - 1].LocalPosition;
            bone.LocalRotation = Quaternion.FromTo(rest.LocalPosition - joint, bone.LocalPosition - joint);
        }
    }
}
