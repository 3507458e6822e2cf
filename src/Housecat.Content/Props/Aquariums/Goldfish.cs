using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A live fish of three links, its nose along +Z.</summary>
internal static class Goldfish
{
    private const float Weight = 0.6f;

    public static Prop Make(BoxCollider tank, Colour scales)
    {
        var fins = scales.Lighter(0.4f);
        var head = new Model()
            .Add(Blob(0.042f, 0.066f, 0.085f), at => Colour.Lerp(Palette.Cream, scales, 0.9f + at.Y * 28))
            .Add(Sphere(0.011f).At(0.015f, 0.01f, 0.022f).Paired(), Palette.China)
            .Add(Sphere(0.006f).At(0.021f, 0.011f, 0.026f).Paired(), Palette.Ink)
            .Add(Fin([(-0.015f, 0.025f), (0.012f, 0.054f), (0.035f, 0.02f)]), fins)
            .Solid(Block(0.04f, 0.06f, 0.07f).Centred());
        var fish = Prop.Named("Goldfish")
            .Looks(head.Glossy().Floating())
            .JointedBody(Weight / 3, InteractionObject.Fish, SurfaceMaterial.Fabric)
            .Grabbable(grip: new(0, -0.025f, -0.02f))
            .Tagged<DynamicZoneAffectedTag>();
        var middle = Joint(fish, "Middle", new Model().Add(Blob(0.03f, 0.046f, 0.06f).At(z: -0.012f), scales), -0.025f);
        var tail = Joint(
            middle,
            "Tail",
            new Model().Add(Fin([(-0.005f, 0), (0.055f, 0.036f), (0.04f, 0), (0.055f, -0.036f)]), fins),
            -0.032f
        );
        return fish.Leaning(0, turn: 80)
            .With(new Food { FoodType = FoodType.Fish })
            .With(
                new AquariumFish
                {
                    TargetEnvironmentState = FishEnvironmentState.InAir,
                    TargetMoveState = FishMoveState.RandomMove,
                    _middleBody = middle.Get<ArticulationBody>(),
                    _tailBody = tail.Get<ArticulationBody>(),
                    _mouthBone = Bone(
                        "Jaw",
                        Blob(0.018f, 0.007f, 0.02f).At(z: 0.007f),
                        new(0, -0.012f, 0.03f),
                        scales.Darker()
                    ),
                    _leftFinBone = Bone(
                        "Left fin",
                        Blob(0.004f, 0.032f, 0.018f).At(y: 0.016f),
                        new(-0.017f, -0.012f, 0),
                        fins
                    ),
                    _rightFinBone = Bone(
                        "Right fin",
                        Blob(0.004f, 0.032f, 0.018f).At(y: 0.016f),
                        new(0.017f, -0.012f, 0),
                        fins
                    ),
                    _aquariumCollider = tank,
                    _moveBodyCurve = Curve.EaseInOut(0, 0, 1, 1),
                    _baseMoveSpeed = 0.22f,
                    _baseRotationSpeed = 0.006f,
                    _linearDampingInWater = 2.5f,
                    _angularDampingInWater = 2,
                    _weight = Weight,
                    _ignoreTargetDistance = 0.05f,
                }
            );

        Transform Bone(string name, Shape shape, Vector3 at, Colour colour) =>
            fish.Part(name, new Model().Add(shape, colour.Glossy()).Floating(), at).Transform;
    }

    /// <summary>An upright fin, from an outline whose X runs towards the tail.</summary>
    private static Shape Fin(ReadOnlySpan<(float X, float Y)> outline) => Extrusion(outline, 0.005f).Turned(y: 90);

    private static Prop Joint(Prop parent, string name, Model look, float z) =>
        parent
            .Part(
                name,
                look.Solid(Block(0.02f, 0.04f, 0.04f).Centred().At(z: -0.02f)).Glossy().Floating(),
                Vector3.Forward * z
            )
            .With(new ArticulationBody { Mass = Weight / 3 })
            .Knocking()
            .Turning(
                Vector3.Up,
                new()
                {
                    LowerLimit = -35,
                    UpperLimit = 35,
                    Stiffness = 4000,
                    Damping = 90,
                    DriveType = ArticulationDriveType.Acceleration,
                }
            );
}
