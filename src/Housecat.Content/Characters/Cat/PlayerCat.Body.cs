using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.World.Speed;

namespace Housecat.Content.Characters.Cat;

// The rigid body, its two capsules and its probes.
public sealed partial class PlayerCat
{
    private const float Mass = 4f;

    /// <summary>
    /// Metres a second: a fall from a roof. A limb that pins the cat to a wall would squeeze it out far faster.
    /// </summary>
    private const float TopSpeed = 12f;

    /// <summary>The origin is this far above the floor, so that it lies inside areas that start there.</summary>
    private const float Sole = 0.005f;

    private readonly PhysicsMaterial _slick = Fur(friction: 0f, MaterialCombine.Minimum);
    private CapsuleCollider _bodyCapsule;
    private Speedometer _speedometer;

    public Rigidbody Body { get; private set; }

    private static PhysicsMaterial Fur(float friction, MaterialCombine combine) =>
        new()
        {
            StaticFriction = friction,
            DynamicFriction = friction,
            FrictionCombine = combine,
            BounceCombine = MaterialCombine.Minimum,
        };

    private void AddBody()
    {
        Body = Root.Add(
            new Rigidbody
            {
                Mass = Mass,
                FrozenAxes = FrozenAxes.Rotation,
                MaxVelocity = TopSpeed,
            }
        );
        _bodyCapsule = Capsule(Radius, lift: -Sole);

        // The belly: a slimmer one, whose top is a little higher.
        Capsule(0.08f, lift: Sole);

        _speedometer = Root.Add<Speedometer>();
        Root.Add<Carrier>();
        Root.Add<PinRelief>();
    }

    private CapsuleCollider Capsule(float radius, float lift) =>
        Root.Add(
            new CapsuleCollider
            {
                Radius = radius,
                Height = Height,
                Centre = Vector3.Up * (Height / 2f + lift),
                Material = _slick,
            }
        );
}
