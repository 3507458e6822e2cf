/*
 * Models a small fish and makes it a prop that can be cooked and eaten. Sardine picks the colours,
 * has Body shape the fish, and adds the physics and food behaviour. Body lays a round, flattened
 * skin along X and sets fins, gill covers and eyes on it by position, so these numbers all depend
 * on one another. Meats turns the same sardine into a fish that can be cut, and borrows Flesh for
 * its own bites.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Fish that are past swimming.</summary>
public static class Fishes
{
    /// <summary>Where a bite has been taken out of it.</summary>
    internal static Colour Flesh => Colour.Lerp(Palette.Cream, Palette.Coral, 0.4f).Grained(FoodGrain.Flesh);

    /// <summary>Lies on its side, nose to the left.</summary>
    public static Prop Sardine(Colour? scales = null)
    {
        // The belly keeps a fifth of the back's colour, so one argument tints the whole fish.
        var back = scales ?? Palette.SkyBlue;
        return Prop.Named("Sardine")
            .Looks(Body(back, Colour.Lerp(Palette.China, back, 0.2f)))
            .Body(mass: 0.5f, InteractionObject.Fish, SurfaceMaterial.Fabric)
            .EdibleIf(Flesh)
            .Cooks(FoodType.Fish);
    }

    /// <summary>On its side, 25 cm long, with its back to +Z. Both sides have an eye, as a paw turns it over.</summary>
    internal static Model Body(Colour back, Colour belly)
    {
        // Used by the outline, the colouring and the gill covers, which therefore move together.
        const float Gills = -0.05f;
        // The outline is spun round Y, and the turn of -90 lays Y along X, so its second number
        // becomes the place from nose (-0.1) to tail. Scaling flattens the widest radius, 0.0425,
        // to just under 0.02, and lifting by 0.02 then rests the fish on the ground.
        var skin = Lathe(
                [
                    (0, -0.1f),
                    (0.012f, -0.095f),
                    (0.024f, -0.08f),
                    (0.034f, -0.06f),
                    (0.037f, Gills - 0.003f),
                    (0.0385f, Gills),
                    (0.0425f, -0.02f),
                    (0.039f, 0.02f),
                    (0.026f, 0.055f),
                    (0.013f, 0.078f),
                    (0, 0.096f),
                ],
                sides: 12
            )
            .Turned(z: -90)
            .Scaled(1, 0.47f, 1)
            .At(y: 0.02f);
        var fin = back.Darker().Cookable();
        return new Model()
            .Add(
                skin,
                Colour.White.Cookable(),
                at =>
                {
                    // Z runs from belly to back, as the fish lies on its side: belly colour at
                    // -0.03, back colour at 0.022.
                    var side = Colour.Lerp(belly, back, Scalar.InverseLerp(-0.03f, 0.022f, at.Z));
                    // The head is darker and has no scales. The outline has rings at -0.053 and
                    // -0.05, on either side of this limit, which keeps the change narrow.
                    return at.X < Gills - 0.002f ? Colour.Lerp(side, back, 0.3f) : side.Grained(FoodGrain.Scales);
                }
            )
            .Add(
                Slab(
                        [
                            (0.075f, 0.01f),
                            (0.098f, 0.019f),
                            (0.124f, 0.04f),
                            (0.148f, 0.051f),
                            (0.137f, 0.026f),
                            (0.131f, 0),
                            (0.137f, -0.026f),
                            (0.148f, -0.051f),
                            (0.124f, -0.04f),
                            (0.098f, -0.019f),
                            (0.075f, -0.01f),
                        ],
                        0.004f
                    )
                    .At(y: 0.018f),
                fin,
                at => Colour.White.Darker(Scalar.InverseLerp(0.15f, 0.09f, at.X) * 0.3f)
            )
            .Add(
                Slab([(-0.035f, 0.034f), (-0.012f, 0.062f), (0.018f, 0.056f), (0.05f, 0.022f)], 0.0035f).At(y: 0.018f),
                fin
            )
            .Add(Slab([(-0.005f, -0.036f), (0.024f, -0.053f), (0.03f, -0.03f)], 0.0035f).At(y: 0.018f), fin)
            .Add(
                BothSides(
                    Slab([(0, 0.004f), (0.022f, 0.009f), (0.03f, 0), (0.02f, -0.009f), (0, -0.005f)], 0.002f)
                        .Turned(z: 12)
                        .At(Gills + 0.004f, 0.0165f, -0.004f)
                ),
                fin
            )
            .Add(
                BothSides(Dome(0.0095f, sides: 10).Scaled(1, 0.5f, 1).At(-0.071f, 0.012f, 0.008f)),
                Palette.China.Cookable()
            )
            .Add(
                BothSides(Dome(0.0058f, sides: 8).Scaled(1, 0.5f, 1).At(-0.072f, 0.0155f, 0.008f)),
                Palette.Ink.Cookable()
            );

        // Takes a part with its height measured from the middle of the body, mirrors it to the
        // underside, and only then lifts both by the 0.02 at which the body lies. Lifting first
        // would mirror about the ground.
        static Shape BothSides(Shape upper) =>
            upper.Copied(Matrix4x4.Identity, Matrix4x4.CreateScale(1, -1, 1)).At(y: 0.02f);
    }
}
