using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pranks.Traps;

/// <summary>A held bat fells the character just in front of the cat, or whoever else its swing passes.</summary>
public sealed class BatHitHandler : Component, IHitHandable
{
    /// <summary>Metres up from the cat's feet, and ahead of them.</summary>
    private const float Reach = 0.3f;

    private const float Radius = 0.1f;

    /// <summary>Metres ahead of the cat's eyes, and round there, that the swing sweeps.</summary>
    private const float SwingReach = 0.5f;

    private const float SwingRadius = 0.35f;

    /// <summary>Newtons.</summary>
    [SetByContent]
    internal float hitForce = 100;

    internal LayerMask hitLayer;
    internal ParticleSystem hitFx;

    private readonly List<Collider> _struck = [];
    private PlayerMovement _cat;
    private Locomotion _locomotion;
    private AudioEventSystem _audioEventSystem;

    public void Construct(PlayerMovement cat, Locomotion locomotion, AudioEventSystem audioEventSystem) =>
        (_cat, _locomotion, _audioEventSystem) = (cat, locomotion, audioEventSystem);

    public void OnHit()
    {
        var forward = _cat.Transform.Forward;
        var point = _cat.Transform.Position + (Vector3.Up + forward) * Reach;
        var head = _locomotion.Rig.Head;
        if (
            (FindAt(point, Radius) ?? FindAt(head.Position + head.Forward * SwingReach, SwingRadius)) is not { } ragdoll
        )
            return;

        if (!ragdoll.IsFallen)
            ragdoll.ForceFall(point, forward * hitForce);
        ragdoll.AddForce((forward + Vector3.Up) * hitForce, point, ForceMode.Force, distanceMultiplier: 1);
        hitFx.Play();
        _audioEventSystem.PlayOnObject(_audioEventSystem.CartonFallStrong, SceneObject);
    }

    private ActorRagdoll? FindAt(Vector3 point, float radius)
    {
        Physics.OverlapSphere(point, radius, _struck, hitLayer);
        return _struck
            .Where(IsInTheOpen)
            .Select(collider => collider.GetInParent<ActorRagdoll>())
            .FirstOrDefault(found => found is not null);
    }

    private bool IsInTheOpen(Collider part) =>
        !Physics.Linecast(_locomotion.Rig.Head.Position, part.Bounds.Centre, GameLayers.Scenery, QueryTriggers.Ignore);
}
