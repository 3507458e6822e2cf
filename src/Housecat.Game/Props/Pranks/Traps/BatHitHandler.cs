/*
 * Turns a hit with the bat into a push on one character. OnHit works out a point from the cat's
 * position and facing, FindAt looks there for a ragdoll, and only when one is found do the fall,
 * the force, the particles and the sound follow. Construct must run before the first hit, since it
 * supplies the cat and the sounds.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>A held bat fells the character just in front of the cat.</summary>
public sealed class BatHitHandler : Component, IHitHandable
{
    /// <summary>Metres up from the cat's feet, and ahead of them.</summary>
    private const float Reach = 0.3f;

    private const float Radius = 0.1f;

    /// <summary>Newtons.</summary>
    [SetByContent]
    internal float hitForce = 100;

    internal LayerMask hitLayer;
    internal ParticleSystem hitFx;

    private readonly List<Collider> _struck = [];
    private PlayerMovement _cat;
    private AudioEventSystem _audioEventSystem;

    public void Construct(PlayerMovement cat, AudioEventSystem audioEventSystem) =>
        (_cat, _audioEventSystem) = (cat, audioEventSystem);

    public void OnHit()
    {
        var forward = _cat.Transform.Forward;
        // With the cat at the origin and facing (0, 0, 1), this is (0, 0.3, 0.3).
        var point = _cat.Transform.Position + (Vector3.Up + forward) * Reach;
        if (FindAt(point) is not { } ragdoll)
            return;

        if (!ragdoll.IsFallen)
            ragdoll.ForceFall(point, forward * hitForce);
        // This also reaches a character who already lies on the ground.
        ragdoll.AddForce((forward + Vector3.Up) * hitForce, point, ForceMode.Force, distanceMultiplier: 1);
        hitFx.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.CartonFallStrong, SceneObject);
    }

    private ActorRagdoll? FindAt(Vector3 point)
    {
        Physics.OverlapSphere(point, Radius, _struck, hitLayer);
        // A collider with no ragdoll above it gives null and is passed over; the first match wins,
        // which need not be the nearest.
        return _struck
            .Select(static collider => collider.GetInParent<ActorRagdoll>())
            .FirstOrDefault(static found => found is not null);
    }
}
