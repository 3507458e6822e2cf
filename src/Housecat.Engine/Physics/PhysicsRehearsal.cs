using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

/// <summary>
/// A pile of boxes that falls over in a world of its own, on a thread of its own. The runtime compiles a good part of the
/// physics only when it is first used, and that would be a hitch as a scene's props start to fall.
/// </summary>
public static class PhysicsRehearsal
{
    private const int Frames = 60;
    private static readonly Lazy<Task> Once = new(static () => Task.Run(Perform));

    /// <summary>Once in a process is enough.</summary>
    public static void Start() => _ = Once.Value;

    private static void Perform()
    {
        using var runtime = new Runtime();
        Add(runtime, Vector3.Zero, new BoxCollider { Size = new(9, 1, 9) });
        var props = new List<Rigidbody>();
        for (var i = 0; i < 4; i++)
        {
            Collider shape = i % 2 == 0 ? new BoxCollider { Size = new(0.2f) } : new SphereCollider { Radius = 0.1f };
            props.Add(Add(runtime, new(i * 0.05f, 0.7f + i * 0.25f, 0), shape).Add(new Rigidbody { Mass = 1 }));
        }
        props[3].SceneObject.Add(new HingeJoint { ConnectedBody = props[2] });

        for (var frame = 0; frame < Frames; frame++)
            runtime.RunFrame(runtime.Time.FixedDeltaTime, draw: false);
    }

    private static SceneObject Add(Runtime runtime, Vector3 at, Collider shape)
    {
        var thing = new SceneObject("Thing");
        thing.Transform.Position = at;
        thing.Add(shape);
        runtime.Scene.Spawn(thing);
        return thing;
    }
}
