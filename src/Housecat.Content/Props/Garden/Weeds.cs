/*
 * Builds a dandelion in two bodies: a fixed rosette of leaves, and a flower that sways on a joint
 * at its foot. The flower carries the collider, the burst of seeds and the Dandelion component,
 * which is handed the parts that it works with. So the flower needs its body and its seeds before
 * that component is put together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Props.Garden;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What grows in the yard unasked.</summary>
public static class Weeds
{
    /// <summary>A swipe blows its seeds off.</summary>
    public static Prop Dandelion(float height = 0.3f)
    {
        var plant = Prop.Named("Dandelion")
            .Looks(
                new Model().Add(Sprays.Blade(0.14f, 0.05f, curl: 70).Turned(x: -25).Around(6), Sprays.In(Palette.Leaf))
            )
            .Fixed();
        var flower = plant
            .Part(
                "Flower",
                new Model()
                    .Add(
                        Tube([(0, 0, 0), (0.008f, height / 2, 0), (0, height, 0)], 0.004f, sides: 5),
                        Palette.SpringGreen
                    )
                    .Add(Sphere(0.011f).At(y: height), Palette.Linen)
                    .Floating()
            )
            .With(new SphereCollider { Centre = Vector3.Up * height, Radius = 0.05f })
            .Body(mass: 0.3f, InteractionObject.Plant, SurfaceMaterial.Fabric)
            .Tagged<UngrabableMarker>();
        // With no weight to pull the head over, the joint's drive only has to undo pushes.
        flower.Rigidbody.UsesGravity = false;
        var clock = new Model().Add(Sprays.Clock(0.06f), Sprays.InTheWind(Colour.White)).Floating();
        var seeds = flower
            .Burst("Seeds", ParticleLook.Star, Palette.China, count: 40, speed: 0.9f, size: 0.03f, gravity: -0.02f)
            .At(Vector3.Up * height);
        // Each seed gets a lifetime between these two, so they don't all vanish at once.
        seeds.StartLifetime = (1.5f, 3);
        // The seed head is a part of its own, apart from the stem's model, so the component can
        // deal with it while the stem stays.
        flower.With(
            new Dandelion
            {
                _speedometer = flower.Get<Speedometer>(),
                _visibleMesh = flower.Part("Seed head", clock, Vector3.Up * height),
                _particleSystem = seeds,
                Rigidbody = flower.Rigidbody,
                SpeedLimit = 120,
                WindSpeed = 0.7f,
                WindPower = 1.5f,
            }
        );
        // Locked linear motion keeps the stem at its foot, free angular motion lets it tip any
        // way, and the slerp drive brings it back upright.
        plant.Hold(
            flower,
            default,
            new SixAxisJoint
            {
                LinearMotion = AxisMotion.Locked,
                AngularMotion = AxisMotion.Free,
                UsesSlerpDrive = true,
                SlerpDrive = new(1.2f, 0.12f),
            }
        );
        return plant;
    }
}
