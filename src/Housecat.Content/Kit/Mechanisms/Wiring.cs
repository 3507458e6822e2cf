using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Attachers;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Kit;

/// <summary>Steps that give a prop working parts: areas, anchors, animators.</summary>
internal static class Wiring
{
    /// <summary>A ball of space, since areas do not turn with their prop.</summary>
    public static DistanceCheckArea Surroundings(
        this Prop prop,
        string name,
        Vector3 at,
        float radius,
        AreaZoneType zone = AreaZoneType.None
    )
    {
        var area = prop.Point(name, at);
        area.LocalScale = new Vector3(radius * 2);
        return area.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere, AreaZoneType = zone });
    }

    /// <summary>An empty child, to be built on.</summary>
    public static Prop Holder(this Prop prop, string name, Vector3 at = default, Quaternion? rotation = null) =>
        prop.Point(name, at, rotation).SceneObject;

    /// <summary>The cat can put whatever it holds in there, by E.</summary>
    /// <param name="radius">Metres by which the aim may miss.</param>
    /// <param name="height">Metres above it that things fall from.</param>
    /// <param name="spread">Metres from the middle that they land.</param>
    public static Prop TakesIn(
        this Prop prop,
        string name,
        Vector3 at,
        float radius,
        float height = 0.12f,
        float spread = 0f,
        Func<bool>? isOpen = null
    )
    {
        prop.Holder(name, at)
            .With(
                new OpenPlace<GrabbableObject>
                {
                    _radius = radius,
                    _height = height,
                    _spread = spread,
                    _isOpen = isOpen ?? (() => true),
                }
            );
        return prop;
    }

    /// <summary>A child that never moves, with a joint to hold something by.</summary>
    public static SixAxisJoint Hold(this Prop prop, Prop held, Vector3 at, SixAxisJoint joint)
    {
        joint.ConnectedBody = held.Rigidbody;
        prop.Holder("Anchor", at).With(new Rigidbody { IsKinematic = true }).Tagged<SeparateRigidbodyTag>().With(joint);
        return joint;
    }

    public static Animator Animated(this Prop prop, Action<AnimatorLayer> states)
    {
        var graph = new AnimatorGraph();
        states(graph.Layer("Base"));
        return prop.SceneObject.Add(new Animator { Graph = graph });
    }

    public static Prop Hidden(this Prop prop) => prop.With(_ => prop.SceneObject.SetActive(false));
}
