using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Ropes;
using Housecat.Game.Props.Showcases;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What the butcher sells, and what he hangs it on.</summary>
public static class ButchersMeats
{
    private static readonly Colour Cured = Colour.Hex(0xC4584F);

    /// <summary>Too big to eat. A cutting spot takes it.</summary>
    public static Prop Salmon(Colour? scales = null)
    {
        var skin = scales ?? Palette.Coral;
        return Foodstuffs
            .Make(
                "Salmon",
                FoodType.Fish,
                new Model()
                    .Add(
                        Fishes.Body(skin, Colour.Lerp(Palette.Silver, skin, 0.15f)),
                        Matrix4x4.CreateScale(1.45f, 1.55f, 1.4f) * Matrix4x4.CreateTranslation(-0.034f, 0, 0)
                    )
                    .Solid(Block(0.34f, 0.06f, 0.11f)),
                InteractionObject.Fish,
                mass: 0.8f
            )
            // Its belly is round, and would hover over a paw at its lower edge.
            .With(fish => fish.Get<GrabbableObject>().grabPoint!.LocalPosition = new(-0.07f, 0.025f, -0.035f))
            .Tagged<ShowcaseFoodTag>();
    }

    /// <summary>A chunk that is easy to drop in a mincer, and tall enough to make a long strand.</summary>
    public static Prop StewingMeat() =>
        Foodstuffs
            .Make(
                "Stewing meat",
                FoodType.Meat,
                new Model()
                    .Add(
                        Blob(0.085f, 0.075f, 0.085f, 0.5f, sides: 18).Lumpy(0.1f).Standing(),
                        Cured.Cookable(FoodGrain.Marbled)
                    )
                    .Add(
                        Blob(0.091f, 0.012f, 0.091f, 0.5f, sides: 24).Turned(z: 14).At(y: 0.045f),
                        Palette.Cream.Cookable()
                    ),
                InteractionObject.Meat
            )
            .Blends(Cured);

    /// <summary>It stands on its cut face, bone up.</summary>
    public static Prop Ham() =>
        Foodstuffs.Make("Ham", FoodType.Meat, LegOfHam(), InteractionObject.Meat, mass: 1).EatenOutOfPaw(Cured);

    /// <param name="shank">How far the bone stands out, which is what a fist holds it by.</param>
    internal static Model LegOfHam(float shank = 0.055f)
    {
        const float Skin = 0.295f;
        var (bone, end) = (Palette.China.Darker(0.06f).Cookable(), Skin + shank);
        return new Model()
            .Add(
                Lathe(
                        [
                            (0, 0.0012f),
                            (0.078f, 0.0012f),
                            (0.094f, 0.009f),
                            (0.1f, 0.022f),
                            (0.104f, 0.05f),
                            (0.107f, 0.085f),
                            (0.102f, 0.14f),
                            (0.084f, 0.19f),
                            (0.058f, 0.235f),
                            (0.041f, 0.268f),
                            (0.037f, 0.284f),
                            (0.032f, Skin),
                            (0.015f, Skin + 0.003f),
                        ],
                        sides: 24
                    )
                    .Warped(Haunch),
                Colour.White.Cookable(),
                RindOfHam
            )
            .Add(HamNet().Warped(Haunch), Palette.Cream.Cookable())
            // The cut: lean in two muscles inside the fat, with the bone between them.
            .Add(CutOfHam(0.079f, 0.0008f), Cured.Lighter(0.12f).Cookable(FoodGrain.Marbled))
            .Add(CutOfHam(0.034f, 0.0005f).At(-0.022f, 0, -0.034f), Cured.Lighter(0.3f).Cookable(FoodGrain.Marbled))
            .Add(CutOfHam(0.017f, 0.0002f).At(0.012f, 0, 0.006f), bone)
            .Add(CutOfHam(0.009f, 0).At(0.012f, 0, 0.006f), Palette.Brick.Lighter(0.25f).Cookable())
            .Add(Rod(new(0, Skin - 0.02f, 0), new(0, end, 0), 0.0135f, 0.0155f, sides: 12), bone)
            .Add(Blob(0.036f, 0.036f, 0.034f, sides: 12).At(0.0135f, end + 0.008f).Paired(), bone);
    }

    private static Shape CutOfHam(float radius, float y) =>
        Disc(radius, sides: 20).Turned(z: 180).Scaled(0.92f, 1, 1).At(y: y);

    /// <summary>Fuller behind than in front, and flatter at its sides.</summary>
    private static Vector3 Haunch(Vector3 at)
    {
        var along = Scalar.Clamp01(at.Y / 0.3f);
        var full = float.SinPi(MathF.Pow(along, 0.75f));
        return new(at.X * (1 - 0.08f * (1 - along)), at.Y, at.Z * (at.Z > 0 ? 1 + 0.2f * full : 1 - 0.08f * full));
    }

    /// <summary>A band of fat round the cut, then smoked rind, which has drawn back from the bone.</summary>
    private static Colour RindOfHam(Vector3 at)
    {
        var (fat, smoked) = (Palette.Cream.Lighter(0.1f), Colour.Lerp(Cured, Palette.Oak, 0.42f));
        if (at.Y < 0.012f || at.Y > 0.28f)
            return fat.Grained(FoodGrain.Plain);
        return Colour
            .Lerp(smoked, smoked.Darker(0.28f), Scalar.InverseLerp(0.1f, 0.27f, at.Y))
            .Grained(FoodGrain.Marbled);
    }

    /// <summary>Strings that cross all round it.</summary>
    private static Shape HamNet()
    {
        const int Strings = 4;
        (float Radius, float Y)[] rind =
        [
            (0.08f, 0.0035f),
            (0.1025f, 0.023f),
            (0.1085f, 0.085f),
            (0.1035f, 0.14f),
            (0.0855f, 0.19f),
            (0.038f, 0.283f),
        ];
        var path = Array.ConvertAll(rind, ring => new Vector3(0, ring.Y, ring.Radius));
        for (var i = 0; i < path.Length; i++)
            path[i] = Quaternion.Euler(0, i * 180f / Strings, 0) * path[i];
        return Tube(path, 0.0028f, steps: 2, sides: 3).Around(Strings).Paired();
    }

    /// <summary>A hook on a chain that hangs from the origin. A tug brings its ham down.</summary>
    public static Prop HamOnAHook(Prop? ham = null)
    {
        const float Chain = 0.36f;
        var hanger = Prop.Named("Ham on a hook");
        ham = (ham ?? Ham()).Under(hanger, Vector3.Down * (Chain + 0.4f));
        (ham.Rigidbody.LinearDrag, ham.Rigidbody.AngularDrag) = (1.5f, 3);

        // Put to sleep, it would stand still while the hook tugged at it, and be torn off.
        ham.StaysAwake();
        var link = Torus(0.016f, 0.004f, sides: 6).Facing().Scaled(1, 1.5f, 1);
        var hook = hanger
            .Part(
                "Chain hook",
                new Model()
                    .Add(link.Row(4, y: 0.076f).At(y: -0.135f), Palette.Steel)
                    .Add(link.Turned(y: 90).Row(4, y: 0.076f).At(y: -0.173f), Palette.Steel)
                    .Add(
                        Tube([(0, -0.3f, 0), (0.03f, -0.36f, 0), (0.005f, -0.42f, 0), (-0.04f, -0.38f, 0)], 0.007f),
                        Palette.Silver
                    )
                    .Solid(Block(0.03f, Chain - 0.05f, 0.03f).At(y: -Chain))
                    .Glossy()
                    .Floating()
            )
            .Loose(mass: 1, InteractionObject.Chain, SurfaceMaterial.Metal)
            .Tagged<CollisionExcluder>()
            .With(
                new SixAxisJoint
                {
                    LinearMotion = AxisMotion.Locked,
                    AngularXDrive = new(Spring: 0, Damper: 0.3f),
                    AngularYZDrive = new(Spring: 0, Damper: 0.3f),
                }
            );
        var holder = new SixAxisJoint
        {
            ConnectedBody = ham.Rigidbody,
            Anchor = Vector3.Down * (Chain + 0.04f),
            LinearMotion = AxisMotion.Locked,
        };
        hook.With(holder)
            .With(
                new ChainHook
                {
                    // Newtons: a little over the ham's weight, so that one good swing is enough.
                    breakForce = 13,
                    joint = holder,
                    hook = hook.Transform,
                    hookMarker = hook.Marker,
                    connectedSurface = ham.Marker,
                    collisionExcluder = hook.Get<CollisionExcluder>(),
                    maxAngleSpring = 2,
                    angleSpringCurve = Curve.Linear(0, 0.1f, 1, 1),
                }
            );
        return hanger;
    }

    /// <summary>A gallows of steel pipe. Things hang from <paramref name="height"/> above its origin.</summary>
    public static Prop MeatRack(float width = 1.1f, float height = 1.15f) =>
        Prop.Named("Meat rack")
            .Looks(
                new Model()
                    .Solid(Cylinder(0.02f, height).At(width / 2).Paired(), Palette.Steel)
                    .Add(Rod(new(-width / 2, height, 0), new(width / 2, height, 0), 0.016f), Palette.Steel)
                    .Add(Sphere(0.035f, sides: 8).At(width / 2, height).Paired(), Palette.OxBlood)
                    .Add(Box(0.06f, 0.04f, 0.5f).At(width / 2).Paired(), Palette.OxBlood)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
}
