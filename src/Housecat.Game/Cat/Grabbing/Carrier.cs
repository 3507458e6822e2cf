using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Grabbing;

/// <summary>
/// A body that carries things, by whatever part of it. They never push it or hold it up: it passes through them from
/// the take until they are let go and clear of it. Queries made for its colliders pass over them too.
/// </summary>
public sealed class Carrier : Behaviour
{
    private readonly Dictionary<SurfaceMarker, int> _holds = [];

    /// <summary>Those of its own object; what hangs below it, such as its paws, has its own rules.</summary>
    private Collider[] Own => field ??= Solids(SceneObject.GetAll<Collider>());

    public bool Carries(SurfaceMarker thing) => _holds.GetValueOrDefault(thing) > 0;

    /// <summary>Also for a moment after it was let go, until it is clear.</summary>
    [Uncalled]
    public bool PassesThrough(SurfaceMarker thing) => _holds.ContainsKey(thing);

    /// <summary>Each take needs its own <see cref="LetGo"/>, as a paw may take what the mouth still has.</summary>
    public void Take(SurfaceMarker thing)
    {
        _holds[thing] = _holds.GetValueOrDefault(thing) + 1;
        Physics.IgnoreCollisions(Own, Solids(thing.SurfaceColliders));
    }

    public void LetGo(SurfaceMarker thing)
    {
        if (Carries(thing) && --_holds[thing] == 0)
            StartRoutine(Part(thing));
    }

    private static Collider[] Solids(Collider[] colliders) =>
        Array.FindAll(colliders, static collider => !collider.IsDestroyed && !collider.IsTrigger);

    private IEnumerator<Wait> Part(SurfaceMarker thing)
    {
        while (Overlaps(thing))
            yield return Wait.Frame;

        if (Carries(thing))
            yield break;
        _holds.Remove(thing);
        Physics.IgnoreCollisions(Own, Solids(thing.SurfaceColliders), ignore: false);
    }

    private bool Overlaps(SurfaceMarker thing) =>
        !thing.IsDestroyed
        && !Carries(thing)
        && Array.Exists(
            Solids(thing.SurfaceColliders),
            solid => solid.IsActiveAndEnabled && Array.Exists(Own, own => own.Bounds.Intersects(solid.Bounds))
        );
}
