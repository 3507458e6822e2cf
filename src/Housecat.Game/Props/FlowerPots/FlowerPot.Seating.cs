using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.FlowerPots;

public sealed partial class FlowerPot
{
    internal const float SeatingSeconds = 0.2f;

    /// <summary>Degrees of the pot from upright, and of the plant from the pot.</summary>
    private const float GreatestPotTilt = 90f;
    private const float GreatestPlantTilt = 70f;
    private const float SeatingCap = 0.1f;

    /// <summary>Of the drive that holds the plant upright.</summary>
    [SetByContent]
    internal float _spring = 2000f;

    [SetByContent]
    internal float _damper = 300f;

    /// <summary>Newtons that pull a settled plant out.</summary>
    [SetByContent]
    internal float breakForce = 100000f;

    private Tween? _seating;

    /// <param name="isHard">Puts it in place at once.</param>
    public void AttachPlant(Plant plant, bool isHard, bool isSilent)
    {
        if (!CalculateAttachOpportunity(plant))
            return;
        BlockTransplanting();
        _plant = plant;
        _breakable.SetTemporarilyUnbreakable(AttachTime);
        plant.SoilParts.Play();
        plant.SetSoilEmissionOpportunity(false);
        if (!isSilent)
            _audioEventSystem.PlayOnObject(_audioEventSystem.PlantAttach, SceneObject);
        if (plant.SurfaceMarker.FirstTouchedSurfaceDetector?.Grabber is { } paw)
        {
            paw.Release();
            paw.TemporarilyBlockGrabOpportunity(AttachTime);
        }

        IgnoreCollisions(plant, ignore: true);
        Seat(plant, isHard);
        OnPotGetPlant?.Invoke(this);
        plant.RaiseAttached(this);
        plant.ActivityController?.IsCatPresensDependent = false;
    }

    /// <summary>
    /// For a plant that has become a part of the pot: a joint to its disabled body would hold the pot in place.
    /// </summary>
    internal void HoldRigidly() => RemoveJoint();

    private void RemoveJoint()
    {
        _joint?.Destroy();
        _joint = null;
    }

    private bool CalculateAttachOpportunity(Plant plant) =>
        !IsTransplantinsBlocked
        && !IsPlantAttached
        && plant.Pot is null
        && Vector3.Angle(Vector3.Up, Transform.Up) < GreatestPotTilt
        && Vector3.Angle(plant.Transform.Up, Transform.Up) < GreatestPlantTilt;

    private void Seat(Plant plant, bool isHard)
    {
        _velocityLimiter.SetMaxVelocity(SeatingCap, SeatingCap);
        if (isHard)
            plant.ConnectBody.TeleportRoot(_plantAttachPoint.Position, Transform.Rotation);
        plant.ConnectBody.Velocity = Vector3.Zero;

        var start = Transform.InverseTransformPoint(plant.Transform.Position);
        _joint = SceneObject.Add(
            new SixAxisJoint
            {
                HasAutomaticConnectedAnchor = false,
                Anchor = start,
                ConnectedBody = plant.ConnectBody,
                LinearMotion = AxisMotion.Locked,
                UsesSlerpDrive = true,
                SlerpDrive = new(_spring, _damper),
            }
        );

        var sequence = Tweens.Sequence();
        if (!isHard)
            sequence.Append(Tweens.Progress(SeatingSeconds, share => PullIn(plant, start, share)));
        IsPlantAttached = isHard;
        _seating = sequence
            .AppendCallback(() => IsPlantAttached = true)
            .AppendInterval(AttachTime)
            .AppendCallback(() => Settle(plant))
            .For(this);
    }

    /// <summary>
    /// Moving the anchor makes the present pose the joint's rest, so the target is the turn still to go.
    /// </summary>
    private void PullIn(Plant plant, Vector3 start, float share)
    {
        _joint?.Anchor = Vector3.Lerp(start, _plantAttachPoint.LocalPosition, share);
        _joint?.TargetRotation = Quaternion.Slerp(
            Quaternion.Identity,
            plant.Transform.Rotation.Inverted * Transform.Rotation,
            share
        );
    }

    private void Settle(Plant plant)
    {
        _joint?.BreakForce = breakForce;
        _velocityLimiter.SetMaxVelocity(VelocityLimiter.UsualCap, VelocityLimiter.UsualCap);
        plant.VelocityLimiter.SetMaxVelocity(VelocityLimiter.UsualCap, VelocityLimiter.UsualCap);
    }
}
