using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Gaze;

namespace Housecat.Game.Characters.Anatomy.Animations;

/// <summary>Holds the drivers that correct an actor's pose, and fades them in and out together.</summary>
public sealed class ActorIK : ActorModule
{
    /// <summary>Per second.</summary>
    private const float FadeRate = 5;

    internal LookingIK? lookingIK;
    internal AttackOnCatIK? attackIK;
    internal PenetrationAvoider? penetrationAvoidance;

    private float _targetWeight = 1;

    public FullBodySolver? IK { get; set; }

    /// <summary>Null for an actor that looks at nothing, whose actions never ask.</summary>
    public LookingIK LookingIK => lookingIK!;

    /// <summary>Null for an actor that never strikes, whose actions never ask.</summary>
    public AttackOnCatIK AttackIK => attackIK!;

    public void SetGlobalWeight(float weight) => _targetWeight = weight;

    protected override void OnFrame()
    {
        lookingIK?.GlobalWeight = Fade(lookingIK.GlobalWeight);
        attackIK?.GlobalWeight = Fade(attackIK.GlobalWeight);
        penetrationAvoidance?.Weight = Fade(penetrationAvoidance.Weight);
    }

    private float Fade(float weight) => Scalar.MoveTowards(weight, _targetWeight, FadeRate * Time.DeltaTime);
}
