/*
 * Overlaps a sphere with the physics world on request only, so what it reports is as old as the
 * last ForceUpdate.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>A sphere that tells what it overlaps. It looks only when asked to.</summary>
public sealed class GroundChecker : Component
{
    internal LayerMask checkMask;

    [SetByContent]
    internal float checkRadius = 0.1f;

    /// <summary>Whose ground it looks for.</summary>
    internal Collider? _body;

    private readonly List<Collider> colliders = [];
    /// <summary>
    /// Layers added or removed change this working copy, not checkMask, and count from the next
    /// ForceUpdate.
    /// </summary>
    private LayerMask detectMask;

    public float RadiusMultiplier { get; set; } = 1f;

    public bool IsColliding => colliders.Count > 0;

    /// <summary>
    /// The list itself, not a copy: ForceUpdate hands the same one to the query.
    /// </summary>
    public IReadOnlyList<Collider> Colliders => colliders;

    public void ForceUpdate() =>
        Physics.OverlapSphere(
            Transform.Position,
            checkRadius * RadiusMultiplier,
            colliders,
            detectMask,
            QueryTriggers.Ignore,
            _body
        );

    public void AddLayer(int layer) => detectMask = detectMask.With(layer);

    public void RemoveLayer(int layer) => detectMask = detectMask.Without(layer);

    /// <summary>
    /// Overwrites the whole mask, so layers added before waking are lost.
    /// </summary>
    protected override void OnWake() => detectMask = checkMask;
}
