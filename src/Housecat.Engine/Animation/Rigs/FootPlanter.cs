using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Animation.Rigs;

/// <summary>
/// Glues each foot of the figure under it where the animation sets it down, and takes a step when the body has moved
/// too far from it. The floor is at its object's origin; its weight is the blend of the glue.
/// </summary>
public sealed class FootPlanter : PoseSolver
{
    private PlantedFoot[]? _legs;
    private Transform? _hips;

    /// <summary>Whether the hands are front feet.</summary>
    public bool IsFourLegged { get; set; }

    /// <summary>How far the animation may stray from a glued foot before it steps; 1 is a fifth of the leg.</summary>
    public float GlueRange { get; set; } = 1;

    /// <summary>Degrees that the animation may turn from a glued foot before it steps.</summary>
    public float UnglueAngle { get; set; } = 60;

    /// <summary>The drag that each leg starts with.</summary>
    public float GlueDrag { get; set; }

    /// <summary>How fast a lifted foot rejoins the animation.</summary>
    public float GlueFadeSpeed { get; set; } = 1;

    /// <summary>Seconds.</summary>
    public float StepDuration { get; set; } = 0.3f;

    /// <summary>The part of its length that the glue may stretch a leg to.</summary>
    public float StretchLimit { get; set; } = 1;

    /// <summary>How much of its turn a stepping foot has made, over the step.</summary>
    public Curve FootYawCurve { get; set; } = Curve.EaseInOut(0, 0, 1, 1);

    /// <summary>Degrees.</summary>
    public float FootYawLimit { get; set; } = 90;

    /// <summary>Shifts the hips over the feet, in this object's space.</summary>
    public Vector3 PelvisOffset { get; set; }

    /// <summary>Leaves the feet to the animation while there is a desired movement.</summary>
    public bool GluesOnlyWhenIdle { get; set; }
    public Vector3 DesiredMovement { get; set; }
    public bool IsGrounded { get; set; } = true;

    /// <summary>Left then right, hind legs first.</summary>
    public IReadOnlyList<PlantedFoot> Legs => _legs ??= FindLegs();

    internal override SolverStage Stage => SolverStage.Feet;

    protected override void OnWake()
    {
        _legs ??= FindLegs();
        _hips = SceneObject.FindNamed(HumanBone.Hips)?.Transform;
    }

    private protected override void Solve(float weight)
    {
        if (_hips is not null && PelvisOffset != Vector3.Zero)
            ShiftHips(_hips, weight);
        var mayGlue = IsGrounded && !(GluesOnlyWhenIdle && !Vector3.Approximately(DesiredMovement, Vector3.Zero));
        for (var i = 0; i < Legs.Count; i++)
        {
            Borrow(Legs[i].Limb);
            var twin = Legs[Math.Min(i ^ 1, Legs.Count - 1)];
            Legs[i].Solve(weight, Time.DeltaTime, mayGlue, mayStep: !twin.IsStepping);
        }
    }

    private protected override void Rest()
    {
        foreach (var leg in _legs ?? [])
            leg.Release();
    }

    private void ShiftHips(Transform hips, float weight)
    {
        var shift = Transform.TransformVector(PelvisOffset) * weight;
        Borrow(hips).Position += shift;
        for (var i = 0; i < Legs.Count; i++)
        {
            var limb = Borrow(Legs[i].Limb);
            limb.Reach(limb.End.Position - shift, 1, limb.End.Rotation, 1);
        }
    }

    private PlantedFoot[] FindLegs() =>
        [
            .. Limb
                .All.Take(IsFourLegged ? 4 : 2)
                .Select(limb => LimbChain.Find(SceneObject, limb))
                .OfType<LimbChain>()
                .Select(limb => new PlantedFoot(this, limb)),
        ];
}
