/*
 * Builds baked goods, cheese, dry food and containers as finished props. Most foods pass a model
 * to Foodstuffs.Make and some then gain cuts or a place for toppings, while Sack and Tin are put
 * together directly. KibbleTin joins several props: it fills a tin with CatFood and fits a lid to
 * it as key and lock. The private helpers return outlines, warps and placed holes; the warps run
 * before a shape is moved, so their heights count from the shape's own origin.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Baking, cheese, and the cat's own dinner.</summary>
public static class Pantry
{
    public static Prop Loaf() =>
        Foodstuffs
            .Make(
                "Loaf",
                FoodType.Bread,
                new Model()
                    .Add(Blob(0.24f, 0.1f, 0.12f, 0.45f).Standing(), Palette.Honey.Cookable())
                    .Add(
                        Blob(0.016f, 0.012f, 0.075f, sides: 8).Turned(y: 25).At(y: 0.095f).Row(3, x: 0.05f),
                        Palette.Cream.Cookable()
                    ),
                InteractionObject.Bread
            )
            .Cuts(5, Palette.Cream.Grained(FoodGrain.Crumb));

    /// <summary>It fits the toaster, and open sandwiches are laid on it.</summary>
    public static Prop BreadSlice()
    {
        // Drawn once and used for both crust and crumb, so that the two keep the same form.
        var outline = Contours.Smooth(
            [
                (-0.055f, -0.062f),
                (0, -0.06f),
                (0.055f, -0.062f),
                (0.055f, -0.03f),
                (0.048f, 0.02f),
                (0.07f, 0.04f),
                (0.04f, 0.066f),
                (-0.04f, 0.066f),
                (-0.07f, 0.04f),
                (-0.048f, 0.02f),
                (-0.055f, -0.03f),
            ],
            isClosed: true
        );
        // The crust is 0.018 thick and raised by 0.001, the crumb 0.02 thick and smaller, so the
        // crumb stands 1 mm proud on both faces and the crust shows as a rim.
        var model = new Model()
            .Add(Slab(outline, 0.018f, bevel: 0.003f).At(y: 0.001f), Palette.Honey.Cookable())
            .Add(Slab(outline, 0.02f).Scaled(0.87f, 1, 0.87f), Palette.Cream.Cookable())
            .Solid(Block(0.12f, 0.02f, 0.125f));
        // The floor equals the thickness of the slice, so toppings start at its upper face. Change
        // it together with the crumb slab and the solid box.
        return Foodstuffs
            .Make("Slice of bread", FoodType.Bread, model.Floating(), InteractionObject.Bread, part: FoodPart.Piece)
            .HoldsDish(DishCheckerType.Toast, 0.05f, floor: 0.02f);
    }

    /// <summary>
    /// The rind is 1 mm taller than the wedge, and the holes are placed for a wedge of exactly this
    /// length and height; a new size needs new numbers in HolesInCheese. The larger, darker discs
    /// and the smaller, lighter ones share their places.
    /// </summary>
    public static Prop Cheese() =>
        Foodstuffs
            .Make(
                "Cheese",
                FoodType.Chease,
                new Model()
                    .Add(Slab(Wedge(0.15f), 0.06f, bevel: 0.004f), Palette.Lemon.Cookable())
                    .Add(Slab(Rind(0.15f), 0.061f), Palette.Orange.Cookable())
                    .Add(HolesInCheese(0.011f), Palette.Mustard.Darker(0.15f).Cookable())
                    .Add(HolesInCheese(0.0075f), Palette.Mustard.Lighter(0.1f).Cookable()),
                crumbs: Palette.Lemon
            )
            .Blends(Palette.Lemon)
            .Cuts(3, Palette.Lemon);

    /// <summary>
    /// Five chips go round at 0.027, and the sixth sits 4 mm off the middle.
    /// </summary>
    public static Prop Cookie() =>
        Foodstuffs.Make(
            "Biscuit",
            FoodType.Cookie,
            new Model()
                .Add(
                    Lathe(
                        [(0, 0), (0.038f, 0), (0.045f, 0.007f), (0.041f, 0.014f), (0.026f, 0.0175f), (0, 0.018f)],
                        sides: 24
                    ),
                    Palette.Pine.Cookable()
                )
                .Add(Dome(0.007f, sides: 10).At(0.027f, 0.0145f).Around(5), Palette.Soil.Cookable())
                .Add(Dome(0.007f, sides: 10).At(0.004f, 0.0155f), Palette.Soil.Cookable()),
            InteractionObject.Bread,
            crumbs: Palette.Pine.Lighter(0.2f).Grained(FoodGrain.Crumb)
        );

    /// <summary>
    /// These heights place the cylinders and also colour the cut faces, so both follow when one is
    /// changed. The top of the icing, 0.09, is a bare number in both places.
    /// </summary>
    public static Prop Cake()
    {
        // Where each layer begins.
        const float Jam = 0.028f,
            Sponge = 0.038f,
            Icing = 0.064f;
        // The cut is coloured by height. Sponge is tested first, since the test for jam would also
        // catch the lower sponge: 0.01 gives crumb, 0.033 berry, 0.05 crumb again, 0.075 pale
        // pink, and 0.1 the white of the topping.
        return Foodstuffs
            .Make(
                "Cake",
                FoodType.Cake,
                new Model()
                    .Add(Cylinder(0.11f, Jam, round: 0.004f), Palette.Pine.Cookable())
                    .Add(Cylinder(0.113f, Sponge - Jam, round: 0.003f).At(y: Jam), Palette.Berry.Cookable())
                    .Add(Cylinder(0.11f, Icing - Sponge).At(y: Sponge), Palette.Pine.Cookable())
                    .Add(Cylinder(0.116f, 0.09f - Icing, round: 0.011f).At(y: Icing), Palette.Pink.Cookable())
                    .Add(
                        Lathe(
                                [(0.016f, 0), (0.018f, 0.006f), (0.0125f, 0.015f), (0.005f, 0.023f), (0, 0.03f)],
                                sides: 10
                            )
                            .At(0.085f, 0.088f)
                            .Around(8),
                        Palette.China.Cookable()
                    )
                    .Add(Sphere(0.018f, sides: 16).At(y: 0.104f), Palette.Tomato.Cookable()),
                InteractionObject.Bread,
                crumbs: Palette.Butter,
                mass: 1
            )
            .Cuts(
                4,
                Palette.Butter,
                at =>
                    at.Y < Jam || (at.Y > Sponge && at.Y < Icing) ? Palette.Butter.Grained(FoodGrain.Crumb)
                    : at.Y < Sponge ? Palette.Berry
                    : at.Y < 0.09f ? Palette.Pink.Lighter(0.35f)
                    : Palette.China
            );
    }

    /// <summary>One piece of dry food.</summary>
    public static Prop CatFood() =>
        Foodstuffs.Make(
            "Kibble",
            FoodType.CatFood,
            new Model().Add(Slab(Contours.Heart(0.042f), 0.018f, bevel: 0.005f), Palette.Oak.Cookable()),
            InteractionObject.CatFood,
            crumbs: Palette.Oak.Grained(FoodGrain.Crumb),
            mass: 0.3f
        );

    /// <summary>A tin whose lid the cat can take off, to get at the kibble.</summary>
    public static Prop KibbleTin(int kibble = 4)
    {
        // The lid, wall, labels, contents and trigger are all measured from these two.
        const float Radius = 0.07f,
            Height = 0.11f;
        // The labels use as many sides as the wall, so that they bend at the same rate and keep
        // their small distance from it: 0.6 mm for the cream patch and 1.2 mm for the heart on it.
        const int Sides = 24;
        // An empty parent. Lid, tin and pellets are placed side by side under it, so neither the
        // lid nor the kibble is a child of the tin.
        var set = Prop.Named("Kibble tin");
        // Made before the tin is locked, as AsLock needs the finished lid. It starts 2 mm above
        // the rim.
        var lid = Prop.Named("Tin lid")
            .Looks(
                new Model()
                    .Add(Cylinder(Radius + 0.004f, 0.016f, 0.004f, Sides), Palette.Brass)
                    .Add(Sphere(0.014f).At(y: 0.024f), Palette.Berry)
                    .Glossy()
            )
            .AsKey(0.3f, InteractionObject.CanCap)
            .Tagged<CapTag>()
            .Under(set, Vector3.Up * (Height + 0.002f));
        var tin = Prop.Named("Tin")
            .Looks(
                new Model()
                    .Add(
                        Vessel([(Radius - 0.004f, 0), (Radius, 0.004f), (Radius, Height)], sides: Sides),
                        Palette.Cobalt
                    )
                    .Add(Print(0.062f, 0.062f, Radius + 0.0006f, Sides).At(y: Height / 2).Around(3), Palette.Cream)
                    .Add(
                        Print(Contours.Heart(0.036f), Radius + 0.0012f, Sides).At(y: Height / 2).Around(3),
                        Palette.Oak
                    )
                    .Hollow(Radius, Height)
                    .Glossy()
            )
            .JointedBody(1, InteractionObject.Can, SurfaceMaterial.Metal)
            .Grabbable()
            .KeepsContents(Radius, Height)
            .Under(set)
            .With(
                new BoxCollider
                {
                    IsTrigger = true,
                    // Its corners touch the wall, so that no kibble inside is missed.
                    Centre = Vector3.Up * (Height / 2),
                    Size = new(Radius * 1.4f, Height * 0.9f, Radius * 1.4f),
                }
            );
        // Pellets are 0.018 thick and stacked 0.02 apart. Four end at 0.092, below the rim at
        // 0.11; a fifth would end at 0.112, above it. Zero gives an empty tin, and a negative
        // number throws. The query is lazy: the pellets are made when the array below is filled,
        // and walking it again would make more.
        var pellets = Enumerable
            .Range(0, kibble)
            .Select(i =>
                CatFood().Tagged<Pellet>().Under(set, Vector3.Up * (0.014f + i * 0.02f), turn: i * 70).Get<Pellet>()
            );
        // The seat is at the rim, where the lid closes the tin. CappedBox gets both the lock and
        // the pellets, so it comes last, when lid, tin and set are ready.
        tin.With(
            new CappedBox
            {
                _capAttacher = tin.AsLock(tin.Point("Lid seat", Vector3.Up * Height), lid),
                _pellets = [.. pellets],
            }
        );
        return set;
    }

    /// <summary>Full, tied at the neck, and a step for a cat.</summary>
    public static Prop Sack(string contents = "FLOUR", Colour? cloth = null) =>
        Prop.Named("Sack")
            .Looks(
                new Model()
                    .Solid(Block(0.4f, 0.44f, 0.3f))
                    .Add(
                        Blob(0.42f, 0.46f, 0.32f, 0.55f, sides: 36).Warped(Gathered).Standing(),
                        Patterns.Weave(cloth ?? Palette.Linen, 0.11f)
                    )
                    .Add(
                        Lathe(
                                [(0.05f, 0), (0.03f, 0.035f), (0.045f, 0.07f), (0.085f, 0.11f), (0.02f, 0.075f)],
                                sides: 32
                            )
                            .Warped(at => at * new Vector3(Pleat(at, 0.16f), 1, Pleat(at, 0.16f)))
                            .At(y: 0.425f),
                        Patterns.Weave(cloth ?? Palette.Linen, 0.11f)
                    )
                    .Add(Torus(0.034f, 0.008f, sides: 16).Row(2, y: 0.012f).At(y: 0.46f), Palette.Tomato)
                    .Add(
                        Sheet(6, 1, (u, v) => new((u - 0.5f) * 0.22f, v * 0.11f, MathF.Pow(u * 2 - 1, 4) * 0.012f))
                            .At(0, 0.185f, -0.168f),
                        Pictures.Sign(contents, Palette.Cobalt, Palette.China)
                    )
            )
            .Fixed(SurfaceMaterial.Fabric);

    /// <summary>Folds run down from the neck, and it bulges over its foot.</summary>
    private static Vector3 Gathered(Vector3 at)
    {
        // Heights count from the middle of the sack, as it is warped before it is stood up. This
        // goes from 0 at -0.1 to 1 at the top, 0.23.
        var up = Scalar.InverseLerp(-0.1f, 0.23f, at.Y);
        // Squared, so that the folds stay faint until near the neck: halfway, at 0.065, their
        // depth is about 0.014, against 0.055 at the top.
        var fold = Pleat(at, 0.055f * up * up);
        // The foot is widest at -0.13, by 3.5%. The bulge fades on both sides and is down to about
        // 1.3% some 8 cm away.
        var slump = 1 + 0.035f * MathF.Exp(-MathF.Pow((at.Y + 0.13f) * 12, 2));
        // Fold and slump scale X and Z alike, which keeps the sack's proportions. The cosine
        // ripples the upper part by up to 12 mm and leaves the height at -0.1 as it was.
        return new(at.X * fold * slump, at.Y - 0.012f * MathF.Cos(at.X * 21) * up, at.Z * fold * slump);
    }

    /// <summary>
    /// A factor for the distance from the upright axis, between 1 - depth and 1 + depth, with nine
    /// folds round. Nine must stay a whole number, or the folds would not meet where the angle
    /// jumps from 180 to -180 degrees. Body and neck both use it, so their folds line up.
    /// </summary>
    private static float Pleat(Vector3 at, float depth) => 1 + depth * MathF.Cos(MathF.Atan2(at.Z, at.X) * 9);

    public static Prop Tin(Colour? label = null)
    {
        // Shared by wall, paper and prints, so that the thin layers follow the same curve.
        const int Sides = 20;
        var paper = label ?? Palette.Tomato;
        // The layers lie outside one another by fractions of a millimetre: wall 0.05, paper
        // 0.0503, cream patch 0.0509, fish 0.0513. The paper stops at 0.011 and 0.099, just short
        // of the ridges at both ends.
        return Prop.Named("Tin")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            [
                                (0, 0),
                                (0.05f, 0),
                                (0.051f, 0.004f),
                                (0.05f, 0.01f),
                                (0.05f, 0.1f),
                                (0.051f, 0.106f),
                                (0.049f, 0.11f),
                                (0.0465f, 0.106f),
                                (0, 0.106f),
                            ],
                            sides: Sides
                        ),
                        Palette.Silver
                    )
                    .Add(Lathe([(0.0503f, 0.011f), (0.0503f, 0.099f)], Sides), paper)
                    .Add(Print(0.07f, 0.052f, wall: 0.0509f, Sides).At(y: 0.055f).Around(2), Palette.Cream)
                    .Add(Print(0.054f, 0.0513f, Sides, Fish).At(y: 0.055f).Around(2), paper.Darker(0.12f))
                    .Add(Spot(0.0025f, 0.0513f, sides: 8).Turned(y: 18).At(y: 0.0575f).Around(2), Palette.Cream)
                    .Glossy()
            )
            .Body(mass: 0.7f, InteractionObject.Can, SurfaceMaterial.Metal)
            .Grabbable();
    }

    /// <summary>
    /// The dough is an open section that runs round the underside from -205 to 25 degrees. The
    /// icing covers the top from 8 to 172 on a radius 1.5 mm greater, so they overlap by 17 degrees
    /// at each edge and the opening stays hidden.
    /// </summary>
    public static Prop Doughnut(Colour? icing = null) =>
        Foodstuffs.Make(
            "Doughnut",
            FoodType.Cookie,
            new Model()
                .Add(Lathe(Ring(0.021f, -205, 25), sides: 24).At(y: 0.021f), Palette.Honey.Cookable())
                .Add(
                    Lathe(Ring(0.0225f, 8, 172), sides: 24).Warped(Running).At(y: 0.021f),
                    (icing ?? Palette.Pink).Cookable()
                )
                .Solid(Block(0.1f, 0.044f, 0.1f)),
            InteractionObject.Bread,
            crumbs: Palette.Butter.Grained(FoodGrain.Crumb)
        );

    /// <summary>A part of a doughnut's section, from its outside over the top when the degrees rise.</summary>
    private static (float, float)[] Ring(float thickness, float from, float to) =>
        Contours.Arc(thickness, from, to, steps: 9, 0.04f, 0);

    /// <summary>Icing has run further down here and there.</summary>
    private static Vector3 Running(Vector3 at)
    {
        // Heights count from the middle of the ring. The effect is 0 at 0.012 and full at 0, so
        // the top of the icing keeps its form and its edges move.
        var low = Scalar.Clamp01(1 - at.Y / 0.012f);
        // Five runs go round, and adding 1 to the sine means that icing moves down but not up. The
        // edge at 8 degrees starts at about 0.0031, where low is 0.74, and sinks by 0 to 7.4 mm.
        return at with { Y = at.Y - low * 0.005f * (1 + MathF.Sin(5 * MathF.Atan2(at.Z, at.X))) };
    }

    /// <summary>Half the height of one that swims to the left.</summary>
    private static float Fish(float across)
    {
        const float Tail = 0.5f;
        // Thickest, 0.0125, at -0.19, midway between the nose at -1 and the end at 0.62; the power
        // below 1 makes both ends blunter. SinPi gives exactly 0 at 1, whereas a float sine of pi
        // falls just below zero, and its power would be NaN.
        var body = 0.0125f * MathF.Pow(float.SinPi(Scalar.InverseLerp(-1, Tail + 0.12f, across)), 0.75f);
        // Widens from 0.0025 to 0.013 at 1. The body runs on to 0.62, past the start of the fin,
        // so taking the larger of the two leaves no gap between them.
        var fin = across > Tail ? 0.0025f + 0.021f * (across - Tail) : 0;
        return MathF.Max(body, fin);
    }

    /// <summary>In its top and in both cut sides. The smaller are laid over the larger, for depth.</summary>
    private static Shape HolesInCheese(float radius)
    {
        // Smaller discs get a larger depth: 0.0005 for a radius of 0.011 and 0.004 for 0.0075. It
        // lifts them further off the cheese, so that they are drawn over the larger ones. A radius
        // above 0.0115 would make it negative and sink the disc towards the face.
        var depth = 0.0115f - radius;
        (float Along, float Across, float Size)[] top =
        [
            (0.06f, 0.008f, 0.8f),
            (0.1f, -0.017f, 1),
            (0.125f, 0.022f, 0.7f),
        ];
        (float Along, float Height, float Size)[] side =
        [
            (0.05f, 0.022f, 0.7f),
            (0.085f, 0.038f, 1),
            (0.12f, 0.016f, 0.85f),
        ];
        var places = new List<Matrix4x4>();
        // Along is measured from the tip of the wedge, which lies at -0.075. The larger discs end
        // up at 0.060225 and the smaller at 0.0604, both above the top at 0.06.
        foreach (var (along, across, size) in top)
            places.Add(
                Matrix4x4.TRS(new(along - 0.075f, 0.0602f + depth / 20, across), Quaternion.Identity, new(size))
            );
        // The two turns are the angles of the cut sides in Wedge and must match them, or the holes
        // would leave the cheese.
        foreach (var turn in new[] { -22f, 22f })
        foreach (var (along, height, size) in side)
        {
            // The sign flips the direction on one side, so that it points away from the cheese on
            // both.
            var outwards = Quaternion.Euler(0, turn, 0) * Vector3.Back * MathF.Sign(turn);
            // Goes from the tip along the cut side, then a hair outwards. The smaller disc is also
            // set 1.4 mm lower than the larger, which leaves more of the dark one in sight above
            // it, like a shadow.
            var at = Quaternion.Euler(0, turn, 0) * Vector3.Right * along + outwards * (0.0002f + depth / 20);
            places.Add(
                Matrix4x4.TRS(
                    at + new Vector3(-0.075f, height - depth * 0.4f, 0),
                    Quaternion.FromTo(Vector3.Up, outwards),
                    new(size)
                )
            );
        }
        return Disc(radius, sides: 12).Copied([.. places]);
    }

    /// <summary>
    /// Out along one arc and back along a smaller one, so that the outline closes as a band without
    /// crossing itself. It starts 5 mm inside the wedge's curved edge and passes it by 1.5 mm, and
    /// by 0.4 degrees at each side, so that it wraps round the cheese.
    /// </summary>
    private static (float X, float Y)[] Rind(float length) =>
        [
            .. Contours.Arc(length + 0.0015f, -22.4f, 22.4f, steps: 4, -length / 2, 0),
            .. Contours.Arc(length - 0.005f, 22.4f, -22.4f, steps: 4, -length / 2, 0),
        ];

    /// <summary>
    /// The arc is centred on the tip, so both cut sides have the full length. Moving the tip to
    /// minus half the length puts the wedge's middle at the origin: 0.15 runs from -0.075 to 0.075.
    /// </summary>
    private static (float X, float Y)[] Wedge(float length) =>
        [(-length / 2, 0), .. Contours.Arc(length, -22, 22, steps: 4, -length / 2, 0)];
}
