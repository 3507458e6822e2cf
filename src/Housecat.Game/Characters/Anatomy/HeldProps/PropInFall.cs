using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>
/// Takes down with the hand what an animation moves by itself, and the hands only follow: a broom, a book.
/// </summary>
public sealed class PropInFall : ActorModule
{
    internal Transform _prop;
    internal Transform _hand;

    private ActorRagdoll _ragdoll;
    private (Vector3 Position, Quaternion Rotation) _rest;
    private (Vector3 Position, Quaternion Rotation) _grip;

    public void Construct(ActorRagdoll ragdoll) => _ragdoll = ragdoll;

    protected override void OnStart()
    {
        _rest = (_prop.LocalPosition, _prop.LocalRotation);
        _ragdoll.OnFall += Grip;
        _ragdoll.OnStandUp += PutBack;
    }

    protected override void OnDestroy()
    {
        _ragdoll.OnFall -= Grip;
        _ragdoll.OnStandUp -= PutBack;
    }

    /// <summary>The ragdoll moves the hand last of all.</summary>
    protected override void OnBeforeRender()
    {
        if (_ragdoll.IsFallen && _prop.SceneObject.IsActiveSelf)
            _prop.SetPose(_hand.TransformPoint(_grip.Position), _hand.Rotation * _grip.Rotation);
    }

    private void Grip() =>
        _grip = (_hand.InverseTransformPoint(_prop.Position), _hand.Rotation.Inverted * _prop.Rotation);

    private void PutBack() => _prop.SetLocalPose(_rest.Position, _rest.Rotation);
}
