/*
 * Builds the same scene from the engine's own components, in a runtime of its own, and runs a
 * whole undrawn frame for each step. Scenery is a box with a collider alone; a prop gets a
 * rigidbody as well. Props are numbered by their place in the list, which AddHinge and Toss index.
 */
using Housecat.Engine;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;

namespace Housecat.Dev.Benchmarks;

/// <summary>Built from scene objects and run in whole frames, as the game does it.</summary>
internal sealed class EngineRoom : IPhysicsRoom
{
    private readonly Runtime _runtime = new();
    private readonly List<Rigidbody> _props = [];

    public int AwakeCount => _props.Count(prop => !prop.IsSleeping);

    public void AddScenery(Vector3 centre, Vector3 size) => AddBox(centre, size);

    public int AddProp(Vector3 centre, Vector3 size, float mass)
    {
        _props.Add(AddBox(centre, size).Add(new Rigidbody { Mass = mass }));
        return _props.Count - 1;
    }

    /// <summary>
    /// The anchor comes as a point in the room and is turned into an offset from the first prop, so
    /// both props must already stand in place.
    /// </summary>
    public void AddHinge(int first, int second, Vector3 anchor) =>
        _props[first]
            .SceneObject.Add(
                new HingeJoint { ConnectedBody = _props[second], Anchor = anchor - _props[first].Position }
            );

    public void Toss(int prop, Vector3 velocity, Vector3 spin) =>
        (_props[prop].Velocity, _props[prop].AngularVelocity) = (velocity, spin);

    public void Step() => _runtime.RunFrame(1f / 60f, draw: false);

    public void Dispose() => _runtime.Dispose();

    private SceneObject AddBox(Vector3 centre, Vector3 size)
    {
        var box = new SceneObject("Box");
        box.Transform.Position = centre;
        box.Add(new BoxCollider { Size = size });
        _runtime.Scene.Spawn(box);
        return box;
    }
}
