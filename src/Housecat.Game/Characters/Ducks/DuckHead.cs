using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;

namespace Housecat.Game.Characters.Ducks;

/// <summary>
/// Cranes the animated head towards a target. The animated figure may stand apart from the body that physics moves.
/// </summary>
public sealed class DuckHead : Behaviour
{
    internal Transform _headAnim;
    internal Transform _bodyAnim;

    // Their counterparts, which ride on the physical body.
    internal Transform _headAnimInPhys;
    internal Transform _bodyAnimInPhys;

    /// <summary>Left out where the animated figure itself rides on that body, and so turns with it already.</summary>
    internal Transform? _bodyPhys;

    /// <summary>Metres that the neck stretches.</summary>
    [SetByContent]
    internal float _positionOffset = 0.01f;

    /// <summary>Degrees.</summary>
    internal Vector3 _rotationOffset;

    // Per second.
    internal float _smoothHeadPositionSpeed = 5f;

    [SetByContent]
    internal float _smoothHeadRotationSpeed = 2f;

    private float _smoothHeadPositionLerp;
    private float _smoothHeadRotationLerp;
    private Vector3 _targetVector;
    private Quaternion _targetRotation = Quaternion.Identity;

    /// <summary>With none, the head eases back into its animation.</summary>
    public Transform? Target { get; set; }

    private BoneCorrection Head => field ??= new(_headAnim);

    protected override void OnLateFrame()
    {
        Head.Undo();
        var interest = Target is null ? 0f : 1f;
        _smoothHeadPositionLerp = Scalar.Lerp(
            _smoothHeadPositionLerp,
            interest,
            Time.DeltaTime * _smoothHeadPositionSpeed
        );
        _smoothHeadRotationLerp = Scalar.Lerp(
            _smoothHeadRotationLerp,
            interest,
            Time.DeltaTime * _smoothHeadRotationSpeed
        );
        if (Target is not null)
            Aim(Target.Position - _headAnimInPhys.Position);
        Head.Apply(
            _headAnim.Position + _bodyAnim.TransformVector(_targetVector) * _smoothHeadPositionLerp,
            Quaternion.SlerpClamped(_headAnim.Rotation, _targetRotation, _smoothHeadRotationLerp)
        );
    }

    private void Aim(Vector3 toTarget)
    {
        _targetVector = _bodyAnimInPhys.InverseTransformVector(Vector3.ClampMagnitude(toTarget, _positionOffset));
        _targetRotation =
            Quaternion.LookRotation(_bodyPhys?.InverseTransformDirection(toTarget) ?? toTarget)
            * Quaternion.Euler(_rotationOffset);
    }
}
