using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Cat.Caught;

/// <summary>
/// What the cat was making off with when it was caught lies before it when it wakes, though all else is back in its
/// place.
/// </summary>
public sealed class Loot : Behaviour
{
    /// <summary>Metres from its place. Nothing that hangs on a cord gets so far.</summary>
    private const float MadeOffWith = 2f;

    /// <summary>Metres ahead of the cat and above the floor.</summary>
    private static readonly Vector3 Before = new(0f, 0.15f, 0.55f);

    /// <summary>Seconds, by which the cat has been put where it wakes.</summary>
    private const float Moment = 0.3f;

    internal Grabber[] _paws = [];
    internal PlayerMovement _cat;

    private (SurfaceMarker Thing, Vector3 Place)[] _things = [];

    public void Remember()
    {
        var held =
            Array.Find(_paws, static paw => paw.IsCarrying)?.GrabbedObject?.Get<SurfaceMarker>()
            ?? Scene.Find<Mouth>()?.ObjectInMouth?.SurfaceMarker;
        var index = Array.FindIndex(_things, thing => thing.Thing == held);
        if (index >= 0 && Vector3.Distance(held!.Transform.Position, _things[index].Place) > MadeOffWith)
            Runtime.State<Haul>().Last = (held.SceneObject.Name, _things[index].Place);
    }

    protected override void OnStart()
    {
        _things = [.. Scene.FindAll<SurfaceMarker>().Select(thing => (thing, thing.Transform.Position))];
        var haul = Runtime.State<Haul>();
        if (haul.Last is var (name, place))
            After(Moment, () => PutDown(name, place));
        haul.Last = null;
    }

    private void PutDown(string name, Vector3 place)
    {
        var thing = _things
            .Where(thing => thing.Thing is { IsDestroyed: false } marker && marker.SceneObject.Name == name)
            .OrderBy(thing => Vector3.Distance(thing.Place, place))
            .FirstOrDefault()
            .Thing;

        // What a lock, a shelf or a machine holds is left to it.
        if (
            thing is not { IsDestroyed: false, SurfaceType: SurfaceType.Dynamic, SceneObject.IsActiveInHierarchy: true }
        )
            return;

        thing.Get<ObjectActivityController>()?.ActivateObject();
        if (thing.Get<Rigidbody>() is not { IsKinematic: false } body)
            return;
        thing.Transform.Position = _cat.Transform.TransformPoint(Before);
        body.WakeUp();
    }

    private sealed class Haul
    {
        /// <summary>What it is called, and where it belongs.</summary>
        public (string Name, Vector3 Place)? Last { get; set; }
    }
}
