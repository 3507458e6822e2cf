using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// From the butcher and the fishmonger. What is on the bone must be cooked before the cat will eat it.
/// </summary>
public static class Meats
{
    private static readonly Colour Raw = Colour.Hex(0xDE5F68);

    public static Prop ChickenLeg() =>
        OnTheBone(
            "Chicken leg",
            FoodType.ChickenLeg,
            new Model()
                .Add(Rod(new(0, 0.03f, 0), new(0.095f, 0.02f, 0), 0.01f), Palette.China.Cookable())
                .Add(Sphere(0.014f).At(0.102f, 0.02f).Row(2, z: 0.018f), Palette.China.Cookable())
                .Solid(Block(0.19f, 0.06f, 0.07f).At(x: 0.015f)),
            new Model().Add(
                Lathe(
                        [
                            (0, -0.083f),
                            (0.02f, -0.078f),
                            (0.034f, -0.063f),
                            (0.0385f, -0.042f),
                            (0.036f, -0.015f),
                            (0.026f, 0.015f),
                            (0.017f, 0.036f),
                            (0.0155f, 0.043f),
                            (0.011f, 0.044f),
                        ],
                        sides: 14
                    )
                    .Turned(z: -92)
                    .At(y: 0.035f),
                Colour.White.Cookable(),
                at =>
                    Colour.Lerp(
                        Palette.Skin.Darker(0.05f),
                        Palette.Coral.Lighter(0.4f),
                        Scalar.InverseLerp(0, 0.045f, at.X)
                    )
            )
        );

    public static Prop Steak()
    {
        var outline = Contours.Smooth(
            [
                (-0.1f, 0),
                (-0.06f, 0.07f),
                (0.04f, 0.07f),
                (0.11f, 0.02f),
                (0.08f, -0.045f),
                (0.01f, -0.03f),
                (-0.06f, -0.07f),
            ],
            isClosed: true
        );
        return OnTheBone(
            "Steak",
            FoodType.Meat,
            new Model()
                .Add(Torus(0.014f, 0.006f).At(-0.035f, 0.034f, 0.005f), Palette.China.Cookable())
                .Solid(Block(0.18f, 0.036f, 0.12f)),
            new Model()
                .Add(Slab(outline, 0.03f, bevel: 0.005f), Palette.Cream.Cookable())
                .Add(Slab(outline, 0.036f, bevel: 0.004f).Scaled(0.88f, 1, 0.85f), Raw.Cookable(FoodGrain.Marbled))
        );
    }

    public static Prop Sausage() =>
        Sausages.Link("Sausage").Cuts(3, Palette.Coral.Lighter(0.35f).Grained(FoodGrain.Flesh));

    public static Prop Fish() => Fishes.Sardine().Grabbable().Blends(Palette.SkyBlue).Cuts(3, Fishes.Flesh);

    private static Prop OnTheBone(string name, FoodType type, Model bone, Model flesh)
    {
        var joint = Prop.Named(name).Looks(bone);
        Prop bite = joint.Point("Meat").SceneObject;
        var look = bite.Part("Look", flesh);
        bite.With(
                new SphereCollider
                {
                    Centre = look.Bounds.Centre,
                    Radius = Foodstuffs.BiteReach,
                    IsTrigger = true,
                }
            )
            .Edible(Fishes.Flesh);
        joint.Body(0.5f, InteractionObject.Meat, SurfaceMaterial.None).Grabbable().Cooks(type).Blends(Raw);
        bite.Get<DissolveTeleporter>()._colliders = joint.SceneObject.GetAllInChildren<Collider>();
        return joint.With(
            new EdibleCookMeat
            {
                _food = joint.Get<Food>(),
                _edible = bite.Get<Edible>(),
                _visualMeat = look.Transform,
            }
        );
    }
}
