using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Dog.Legs;

/// <summary>
/// Eases the glue on the dog's feet in and out, and shifts its gait's cycle as it breaks into a gallop.
/// </summary>
public sealed class ProceduralLegsModule : ActorModule
{
    public const string GalopCycleOffset = nameof(GalopCycleOffset);

    private const float HalfCycle = 0.5f;

    internal FootPlanter _proceduralLegs;

    /// <summary>The value of the animator's speed parameter at a full gallop.</summary>
    internal float _galopWalkingType = 1f;

    // Per second.
    [SetByContent]
    internal float _glueBlendSpeed = 1f;
    internal float _galopChangingSpeed = 1f;

    private ActorAnimator _actorAnimator;
    private float _galopCycleOffset;

    public float TargetGlueBlend { get; set; }

    public void Construct(ActorAnimator actorAnimator) => _actorAnimator = actorAnimator;

    protected override void OnStart() => TargetGlueBlend = _proceduralLegs.Weight;

    protected override void OnFrame()
    {
        var animator = _actorAnimator.Animator;
        _proceduralLegs.Weight = Scalar.Lerp(_proceduralLegs.Weight, TargetGlueBlend, Time.DeltaTime * _glueBlendSpeed);
        _proceduralLegs.StepDuration = animator.CurrentState().Length * HalfCycle;

        var fromGallop = MathF.Abs(animator.GetFloat(MovementAnimator.SpeedParameter) - _galopWalkingType);
        var offset = MathF.Max(HalfCycle - fromGallop, 0f);
        _galopCycleOffset = Scalar.Lerp(_galopCycleOffset, offset, Time.DeltaTime * _galopChangingSpeed);
        animator.SetFloat(GalopCycleOffset, _galopCycleOffset);
    }
}
