using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.UI;
using Housecat.Game.Core.Effects;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props.Household;

/// <summary>Steps that the household props and the creatures share.</summary>
internal static class Wiring
{
    public static Quaternion Upwards => Quaternion.Euler(-90, 0, 0);

    /// <summary>A child that sends out particles along its +Z for as long as it plays. It starts stopped.</summary>
    public static ParticleSystem Plume(
        this Prop prop,
        string name,
        ParticleLook look,
        ParticleColour colour,
        Vector3 at,
        float rate,
        float speed,
        float size,
        float life,
        float width = 0,
        Quaternion? rotation = null
    )
    {
        var effect = prop.Point(name, at, rotation ?? Upwards).SceneObject;
        effect.Add(new ParticleRenderer(look));
        return effect.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                Space = ParticleSpace.World,
                RateOverTime = rate,
                Shape = EmitterShape.Cone(12, width / 2),
                StartColour = colour,
                StartSpeed = (speed * 0.6f, speed),
                StartSize = (size * 0.6f, size),
                StartLifetime = (life * 0.7f, life),
                StartRotation = (0, 360),
                SizeOverLife = Curve.Straight((0, 0.5f), (0.3f, 1), (1, 0)),
            }
        );
    }

    /// <summary>An effect that is always playing, for code to turn up from nothing to its present rate.</summary>
    public static DynamicFx Throttled(this ParticleSystem system)
    {
        var effect = new DynamicFx { fx = system, maxRate = system.RateOverTime };
        (system.PlaysOnEnable, system.RateOverTime) = (true, 0);
        return effect;
    }

    public static ParticleSystem At(this ParticleSystem system, Vector3 place)
    {
        system.Transform.LocalPosition = place;
        return system;
    }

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

    /// <summary>A white eye whose pupil is on top, before it is turned.</summary>
    public static Model Eyeball(float radius, Quaternion turn, Colour? white = null) =>
        new Model()
            .Add(Sphere(radius), white ?? Palette.China)
            .Add(Blob(radius * 1.1f, radius * 0.5f, radius * 1.1f).At(y: radius * 0.82f).Turned(turn), Palette.Ink)
            .Glossy()
            .Floating();

    public static Prop Hidden(this Prop prop) => prop.With(_ => prop.SceneObject.SetActive(false));
}
