using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;

namespace Housecat.Game.Characters.Anatomy.Walking;

/// <summary>Slides a root to a pose over a part of one base-layer state.</summary>
internal sealed class RootMatch(
    int stateHash,
    Vector3 targetPosition,
    Quaternion targetRotation,
    float start,
    float end
)
{
    private (Vector3 Position, Quaternion Rotation)? _from;

    /// <summary>Changes the pose that the body is about to take, and returns false when the match is over.</summary>
    public bool Blend(Animator animator, ref Vector3 position, ref Quaternion rotation)
    {
        var state = animator.CurrentState().IsNamed(stateHash) ? animator.CurrentState() : animator.NextState();
        if (!state.IsNamed(stateHash))
            return false;

        if (state.NormalisedTime >= end)
        {
            (animator.RootPosition, animator.RootRotation) = (position, rotation) = (targetPosition, targetRotation);
            return false;
        }

        var fraction = Scalar.Repeat(state.NormalisedTime, 1);
        if (fraction >= start)
            _from ??= (animator.RootPosition, animator.RootRotation);
        if (_from is var (fromPosition, fromRotation))
        {
            var share = Scalar.InverseLerp(start, end, fraction);
            (position, rotation) = (
                Vector3.Lerp(fromPosition, targetPosition, share),
                Quaternion.Lerp(fromRotation, targetRotation, share)
            );
        }
        return true;
    }
}
