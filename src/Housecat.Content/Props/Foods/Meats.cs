/*
 * Builds meat and fish as props. ChickenLeg and Steak each pass a bone and its flesh to OnTheBone,
 * which makes the bone the body that is held and cooked, and the flesh a child that is bitten,
 * then links the two with EdibleCookMeat. Sausage and Fish have no such split: they take a prop
 * made elsewhere and add ways to cut it.
 */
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

    /// <summary>
    /// The solid box goes with the bone but spans the flesh too, as the flesh brings no solid shape
    /// of its own.
    /// </summary>
    public static Prop ChickenLeg() =>
        OnTheBone(
            "Chicken leg",
            FoodType.ChickenLeg,
            new Model()
                .Add(Rod(new(0, 0.03f, 0), new(0.095f, 0.02f, 0), 0.01f, sides: 10), Palette.China.Cookable())
                .Add(Sphere(0.014f, sides: 12).At(0.102f, 0.02f).Row(2, z: 0.018f), Palette.China.Cookable())
                .Solid(Block(0.19f, 0.074f, 0.07f).At(x: 0.015f)),
            Drumstick()
        );

    /// <summary>Its skin has drawn back from the meat round the bone.</summary>
    private static Model Drumstick()
    {
        // Where the skin ends along the leg. The outline, Drawn and the colouring share it, but
        // Drawn sees it on Y, before the turn, and the colouring on X, after it.
        const float Hem = 0.024f;
        // The last points turn inwards, which gives the skin a rolled edge instead of a paper-thin
        // one.
        var skin = Contours.Smooth(
            Contours.Smooth([
                (0, -0.086f),
                (0.02f, -0.085f),
                (0.036f, -0.07f),
                (0.0415f, -0.044f),
                (0.0395f, -0.02f),
                (0.034f, 0.002f),
                (0.0235f, Hem - 0.004f),
                (0.0225f, Hem + 0.001f),
                (0.018f, Hem),
            ])
        );
        // Skin and bare meat need the same turn and height to stay on one axis; the meat starts at
        // 0.012, inside the skin, so that no gap opens. Drawn shifts the hem by up to 4 mm either
        // way in three waves, and fades to nothing at Y = 0.
        return new Model()
            .Add(
                Lathe(skin, sides: 22).Lumpy(0.025f, 3).Warped(Drawn).Turned(z: -92).At(y: 0.035f),
                Colour.White.Cookable(FoodGrain.Skin),
                at =>
                    Colour.Lerp(
                        Colour.Lerp(Palette.Skin, Palette.Butter, 0.45f * Noise.Perlin(at.X * 30 + 5, at.Z * 30)),
                        Palette.Coral.Lighter(0.35f),
                        Scalar.InverseLerp(-0.02f, Hem, at.X)
                    )
            )
            .Add(
                Lathe([(0.0205f, 0.012f), (0.0175f, 0.03f), (0.0145f, 0.042f), (0.0095f, 0.047f)], sides: 16)
                    .Turned(z: -92)
                    .At(y: 0.035f),
                Raw.Cookable(FoodGrain.Marbled)
            );

        // It comes further down here and there.
        static Vector3 Drawn(Vector3 at) =>
            at + Vector3.Up * (0.004f * MathF.Sin(3 * MathF.Atan2(at.X, at.Z)) * Scalar.SmoothStep(0, 1, at.Y / Hem));
    }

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
        // The red slab is thicker but narrower than the cream one, which leaves a rim of fat. The
        // ring of bone is in the first model, so it is not part of the flesh.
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

    /// <summary>
    /// The order matters: the flesh must have its look before its bounds can place the trigger, and
    /// Food and Edible must be there before EdibleCookMeat looks them up.
    /// </summary>
    private static Prop OnTheBone(string name, FoodType type, Model bone, Model flesh)
    {
        var joint = Prop.Named(name).Looks(bone);
        Prop bite = joint.Point("Meat").SceneObject;
        var look = bite.Part("Look", flesh);
        joint.Body(0.5f, InteractionObject.Meat, SurfaceMaterial.None).Grabbable();
        bite.With(
                new SphereCollider
                {
                    Centre = look.Bounds.Centre,
                    Radius = Foodstuffs.BiteReach,
                    IsTrigger = true,
                }
            )
            .Edible(Fishes.Flesh);
        joint.Cooks(type).Blends(Raw);
        // Gathered from the joint downwards, so that the list has the bone's colliders as well as
        // the bite's trigger; both must exist by now.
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
