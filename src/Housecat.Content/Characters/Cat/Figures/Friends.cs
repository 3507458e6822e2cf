/*
 * Describes four cats as data: each CatLook has its colours, its proportions and a Wears delegate
 * that dresses the Finery it is handed. Pieces for the head are measured from the middle of the
 * head, and those for the neck in the tilted space of the neck, where +Z is the throat. Helpers
 * that return the Finery can be nested or chained, while those that return nothing have to come
 * last or stand alone. HarbeckAtHome copies Harbeck and so has to stay declared below it.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Quests.Story;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>The four who send transmissions, as their portraits show them, dressed for a party.</summary>
internal static class Friends
{
    /// <summary>
    /// Any persona without a case of its own gets Ormily, so a new one shows up as her until it is
    /// added here. FriendMotions.Celebrate falls back in the same way, and the two should be kept
    /// in step.
    /// </summary>
    public static CatLook Of(CatPersona who) =>
        who switch
        {
            CatPersona.FluffyTamsel => Tamsel,
            CatPersona.ScratchyBrenvia => Brenvia,
            CatPersona.SkinnyHarbeck => Harbeck,
            _ => Ormily,
        };

    /// <summary>A cloud of white fur, always half asleep.</summary>
    private static CatLook Tamsel { get; } =
        new(nameof(Tamsel))
        {
            // In full light the hairs of a pure white would be lost.
            Fur = Colour.Hex(0xEEEAEB),
            Stripes = Palette.Linen,
            White = Palette.Cream,
            Iris = Palette.SkyBlue,
            Whiskers = Colour.Hex(0xB6BBC9),
            BrowStripes = 0.5f,
            Girth = 1.5f,
            Fluff = 1.6f,
            Ears = 1.1f,
            Cheeks = 1.16f,
            Lids = new(8, -40, 0),
            Wears = finery =>
                finery
                    .PartyHat(Palette.Cobalt, lean: 6)
                    .OnNeck(Bow(0.05f).At(0, 0.006f, 0.094f), Palette.Cobalt)
                    .OnNeck(Sphere(0.011f, sides: 10).At(0, 0.006f, 0.098f), Palette.Navy),
        };

    /// <summary>A ginger alley cat with a patch and a plaster.</summary>
    private static CatLook Brenvia { get; } =
        new(nameof(Brenvia))
        {
            Fur = Palette.Ginger,
            Stripes = Palette.Terracotta,
            White = Palette.Cream,
            Iris = Palette.SpringGreen,
            HasSocks = true,
            BrowStripes = 0.8f,
            BodyStripes = 0.55f,
            Fluff = 1.25f,
            Cheeks = 1.08f,
            Lids = new(33, -40, 16),
            Wears = finery => Bandana(Scars(finery.PartyHat(Palette.Tomato, lean: -14))),
        };

    /// <summary>All ears and spectacles.</summary>
    private static CatLook Harbeck { get; } =
        new(nameof(Harbeck))
        {
            Fur = Palette.Slate.Lighter(),
            Stripes = Palette.Slate,
            White = Palette.Silver,
            Iris = Palette.Lemon,
            HasSocks = true,
            BodyStripes = 0.5f,
            Girth = 0.78f,
            Fluff = 0.6f,
            Ears = 1.75f,
            Cheeks = 0.82f,
            Lids = new(52, -52, 0),
            Wears = finery => Spectacles(finery.PartyHat(Palette.Mustard, lean: 3)),
        };

    /// <summary>Without the paper hat.</summary>
    public static CatLook HarbeckAtHome { get; } = Harbeck with { Name = nameof(HarbeckAtHome), Wears = Spectacles };

    /// <summary>A calico with a bow, delighted by everything.</summary>
    private static CatLook Ormily { get; } =
        new(nameof(Ormily))
        {
            Fur = Palette.Cream,
            Stripes = Palette.Oak,
            White = Palette.China,
            Iris = Palette.Mint,
            Whiskers = Colour.Hex(0xC9B9A6),
            HasSocks = true,
            Patches = (Palette.Ginger, Palette.Oak),
            Girth = 1.15f,
            Fluff = 1.35f,
            Cheeks = 1.06f,
            Lids = new(50, -24, -6),
            Smile = 0.5f,
            HasRuff = true,
            Wears = finery =>
            {
                // Returns nothing, so it can't be part of the chain below.
                Blush(finery);
                // The bell hangs from a ring just outside the strap, whose surface is at 0.0675 +
                // 0.0028 = 0.0703. Its dark slot sits 5 mm below the middle of the bell, where a
                // ball of 10.5 mm reaches about 9.2 mm forward, to z 0.0827; at z 0.083 the slot
                // therefore breaks the surface. Moving the bell means moving ring and slot with
                // it.
                finery
                    .PartyHat(Palette.Berry, lean: 8)
                    .OnNeck(Strap(0.0675f), Palette.Berry, Fabric.Sewn(44))
                    .OnNeck(Torus(0.0045f, 0.0012f, sides: 12).Turned(z: 90).At(0, -0.011f, 0.073f), Palette.Brass)
                    .OnNeck(Sphere(0.0105f, sides: 14).At(0, -0.024f, 0.0735f), Palette.Brass)
                    .OnNeck(Box(0.012f, 0.0016f, 0.002f, 0.0006f).At(0, -0.029f, 0.083f), Palette.Walnut)
                    .OnHead(Bow(0.036f).Turned(z: -24).At(-0.052f, 0.07f, 0.032f), Palette.Berry)
                    .OnHead(Sphere(0.008f, sides: 8).At(-0.052f, 0.07f, 0.036f), Palette.Pink);
            },
        };

    /// <summary>Thin leather that lies close, with rounded edges.</summary>
    private static Shape Strap(float radius) =>
        Lathe(
            [
                (radius - 0.004f, -0.0085f),
                (radius + 0.001f, -0.009f),
                (radius + 0.0028f, -0.0065f),
                (radius + 0.0028f, 0.0065f),
                (radius + 0.001f, 0.009f),
                (radius - 0.004f, 0.0085f),
            ],
            sides: 30
        );

    /// <summary>Two loops about the origin, which face +Z.</summary>
    private static Shape Bow(float width) =>
        Blob(width, width * 0.8f, width * 0.36f, sides: 16)
            .Warped(point => point.WithY(point.Y * (0.45f + 0.9f * (point.X / width + 0.5f))))
            .At(x: width * 0.48f)
            .Paired();

    /// <summary>A patch over one eye, a plaster on the other ear, and a tooth that sticks out.</summary>
    private static Finery Scars(Finery finery)
    {
        // The patch's string and the tooth ask this skin where it is, so they follow the shape of
        // the head. Patch and plasters have fixed places and need checking by hand when the head
        // changes. The string's points are only directions; the factor 1.012 lifts them off the
        // skin, by about 1 mm where it is 80 mm away.
        var skull = finery.Skull;
        return finery
            .OnHead(
                Dome(0.03f, sides: 28).Scaled(1, 0.36f, 1).Turned(x: 90).Turned(y: -18).At(-0.041f, 0.011f, 0.0705f),
                Palette.Ink
            )
            .OnHead(
                Tube(
                    Array.ConvertAll(
                        (Vector3[])
                            [
                                new(-1, -0.45f, 0.2f),
                                new(-0.8f, -0.1f, 0.9f),
                                new(-0.4f, 0.25f, 1),
                                new(0.1f, 0.75f, 0.8f),
                                new(0.35f, 1, 0.2f),
                                new(0.3f, 0.9f, -0.5f),
                            ],
                        way => skull.Towards(way) * 1.012f
                    ),
                    _ => 0.0022f,
                    steps: 4,
                    sides: 6
                ),
                Palette.Ink
            )
            .OnHead(Cone(0.004f, 0.013f, sides: 8).Turned(x: 180).At(skull.Front(-0.013f, -0.0425f)), Palette.China)
            .OnHead(Plaster(0.034f, 0.003f), Palette.Skin, CatFigure.RightEar)
            .OnHead(Plaster(0.011f, 0.0036f), Palette.Cream, CatFigure.RightEar);
    }

    /// <summary>
    /// A rolled cloth round the neck with a triangle that hangs from it at the throat. The triangle
    /// is a single thin sheet, so it is made two-sided to be seen from behind as well.
    /// </summary>
    private static void Bandana(Finery finery) =>
        finery
            .OnNeck(Torus(0.062f, 0.012f, sides: 20), Palette.Tomato, Fabric.Spotted(26, 5))
            .OnNeck(
                Sheet(
                        10,
                        6,
                        (u, v) =>
                        {
                            // The angle shrinks with v, which makes the triangle. At v = 0 all
                            // points meet in the tip at (0, -0.07, 0.079); at v = 1 they spread to
                            // 1.05 radians, about 60 degrees, to either side at height 0, which
                            // gives an x of about 0.066 at the corners.
                            var (sin, cos) = MathF.SinCos((u - 0.5f) * 2.1f * v);
                            return new Vector3(sin * 0.076f, -0.07f * (1 - v), cos * 0.079f);
                        }
                    )
                    .TwoSided(),
                Palette.Tomato,
                Fabric.Spotted(12, 6)
            );

    /// <summary>
    /// The place is fixed, so two calls lie on top of each other. Scars relies on that: the short
    /// pad is 3.6 mm thick against the 3 mm of the strip, and so shows on its surface. Both hang on
    /// the ear's bone and move with it.
    /// </summary>
    private static Shape Plaster(float width, float thickness) =>
        Box(width, 0.012f, thickness, 0.0012f).Turned(z: 35).At(0.07f, 0.088f, 0.004f);

    /// <summary>Rosy cheeks, which lie on the fur.</summary>
    private static void Blush(Finery finery)
    {
        // Only the middle of the patch changes sides, not the direction in which its rim runs.
        // Mirroring the whole outline would reverse the winding of one sheet and turn its face
        // inwards.
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            finery.OnHead(
                Sheet(
                    12,
                    2,
                    (u, v) =>
                    {
                        // An ellipse whose rim is at v = 0 and which shrinks to its middle at v =
                        // 1. For side 1, u = 0 and v = 0 give x 0.0705 and y -0.0265. Front then
                        // finds the depth for each point, 0.8 mm above the skin, so that the patch
                        // bends with the cheek and isn't swallowed by it.
                        var (sin, cos) = MathF.SinCos(-MathF.Tau * u);
                        return finery.Skull.Front(
                            side * 0.056f + cos * 0.0145f * (1 - v),
                            -0.0265f + sin * 0.0085f * (1 - v),
                            lift: 0.0008f
                        );
                    }
                ),
                Palette.Pink
            );
    }

    /// <summary>
    /// Also puts on the ribbed collar, which HarbeckAtHome therefore keeps when the hat goes. Rims
    /// and side arms are made for one side and mirrored, while the bridge crosses the middle and is
    /// made whole. Its ends, 8 mm from the middle, have to run into the rims, whose inner edges lie
    /// at about 0.0395 - 0.034 = 0.0055; a change to the rims' size or distance has to keep that
    /// overlap.
    /// </summary>
    private static void Spectacles(Finery finery) =>
        finery
            .OnHead(
                Torus(0.034f, 0.0028f, sides: 24).Facing().Turned(y: 8).At(0.0395f, 0.011f, 0.079f).Paired(),
                Palette.Ink
            )
            .OnHead(
                Tube([(-0.008f, 0.013f, 0.083f), (0, 0.017f, 0.085f), (0.008f, 0.013f, 0.083f)], 0.0024f, sides: 6),
                Palette.Ink
            )
            .OnHead(Rod(new(0.073f, 0.014f, 0.074f), new(0.084f, 0.03f, 0), 0.002f, sides: 6).Paired(), Palette.Ink)
            .OnNeck(
                Lathe(
                    [(0.05f, -0.026f), (0.06f, -0.018f), (0.058f, 0.002f), (0.062f, 0.014f), (0.05f, 0.022f)],
                    sides: 20
                ),
                Palette.Mustard,
                Fabric.Ribbed(44)
            );
}
