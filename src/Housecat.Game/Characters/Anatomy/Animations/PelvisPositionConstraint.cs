/*
 * Notes where the hips are when the animator enters the state and keeps a flag up until it leaves.
 * It moves nothing itself; the flag and position are there for others to read.
 */
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>Marks an animator state during which the pelvis stays where it was.</summary>
public sealed class PelvisPositionConstraint : StateBehaviour
{
    private Transform? _pelvisBone;

    public bool NeedToCorrect { get; set; }
    public Vector3 TargetPelvisPosition { get; set; }

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        // Looked up once and kept. Without a hips bone the target is zero, yet the flag still goes
        // up.
        _pelvisBone ??= animator.Bone(HumanBone.Hips);
        (TargetPelvisPosition, NeedToCorrect) = (_pelvisBone?.Position ?? default, true);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => NeedToCorrect = false;
}
