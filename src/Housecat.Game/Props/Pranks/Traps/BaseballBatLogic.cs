using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>Knocks over a character that it is thrown at or swung into.</summary>
public sealed class BaseballBatLogic : Behaviour
{
    /// <summary>Newton seconds.</summary>
    internal float _impulseThreshold = 0.5f;

    /// <summary>Multiplies the contact's impulse.</summary>
    internal float _hitForce = 100f;

    protected override void OnCollisionEnter(Collision collision)
    {
        if (
            collision.SceneObject.Layer != GameLayers.Character
            || collision.Impulse.Length() <= _impulseThreshold
            || collision.SceneObject.GetInParent<ActorRagdoll>() is not { } ragdoll
        )
            return;

        // The impulse is what the bat felt; the character goes the other way.
        var blow = -collision.Impulse * _hitForce;
        if (!ragdoll.IsFallen)
            ragdoll.ForceFall(collision.Point, blow);
        ragdoll.AddForce(blow, collision.Point, ForceMode.Force, distanceMultiplier: 1f);
    }
}
