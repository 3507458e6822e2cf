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
    private const double LeftAloneSeconds = 2;

    /// <summary>For what was thrown at something near, and may bounce back into the cat's face.</summary>
    private const double ThrownSeconds = 1;

    /// <summary>Seconds in which what is thrown from behind the cat gets past it.</summary>
    private const float LeastPassing = 0.1f;

    private readonly Dictionary<SurfaceMarker, int> _holds = [];

    /// <summary>Until when the mouth leaves them alone.</summary>
    private readonly Dictionary<SurfaceMarker, double> _putDown = [];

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
        _putDown.Remove(thing);
        Physics.IgnoreCollisions(Own, Solids(thing.SurfaceColliders));
    }

    /// <param name="isPutDown">False for what was only dragged: the mouth may have it.</param>
    public void LetGo(SurfaceMarker thing, bool isPutDown = true)
    {
        if (!Carries(thing) || --_holds[thing] > 0)
            return;

        if (isPutDown)
            _putDown[thing] = thing.Get<GrabbableObject>() is null
                ? Time.Now + LeftAloneSeconds
                : double.PositiveInfinity;
        StartRoutine(Part(thing));
    }

    /// <summary>
    /// It was put down, and stays until a paw takes it. Without a way to take it by paw, it stays for a moment.
    /// </summary>
    public bool HasPutDown(SurfaceMarker thing) => Time.Now < _putDown.GetValueOrDefault(thing);

    /// <summary>It was thrown, and is there for the taking once it has flown.</summary>
    public void Throw(SurfaceMarker thing) => _putDown[thing] = Time.Now + ThrownSeconds;

    private static Collider[] Solids(Collider[] colliders) =>
        Array.FindAll(colliders, static collider => !collider.IsDestroyed && !collider.IsTrigger);

    private IEnumerator<Wait> Part(SurfaceMarker thing)
    {
        yield return Wait.Seconds(LeastPassing);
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
