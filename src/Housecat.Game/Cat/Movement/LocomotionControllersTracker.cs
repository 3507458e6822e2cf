using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>Holds the neck up at half the body's height, and lets others shake it.</summary>
public sealed class LocomotionControllersTracker : Behaviour
{
    /// <summary>Per second.</summary>
    private const float HeightFollowRate = 10f;

    /// <summary>Only its height counts, and that is rewritten in every frame: move it late in the frame.</summary>
    public Vector3 PositionOffset;

    /// <summary>Euler degrees.</summary>
    public Vector3 RotationOffset;

    internal Transform _head;
    internal CapsuleCollider _bodyCollider;

    private float _heightOffset;

    protected override void OnStart() => _heightOffset = PositionOffset.Y;

    protected override void OnFrame()
    {
        _head.SetLocalPose(Vector3.Up * _heightOffset, Quaternion.Euler(RotationOffset));
        _heightOffset = Scalar.Lerp(_heightOffset, PositionOffset.Y, HeightFollowRate * Time.FixedDeltaTime);
        PositionOffset.Y = _bodyCollider.Height / 2f;
    }
}
