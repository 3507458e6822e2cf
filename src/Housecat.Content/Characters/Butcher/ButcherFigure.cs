/*
 * Models the butcher's body and hair in code, and holds the skeleton, face and apron net that go
 * with them. Static fields initialise from the top down, and Skeleton and Face read Proportions
 * while Apron reads Skirt, so their order matters. Body() passes one SkinnedModel through the
 * private Add methods, which all add to the same mesh. Clothes are placed by Trunk.At and
 * Skirt.At, from degrees round him (0 in front, 180 behind), a height and a lift off the surface,
 * so layers stay apart by their lifts.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Butcher;

/// <summary>
/// A barrel on short legs, in a striped apron and white wellingtons, with a tiny boater and a waxed moustache.
/// </summary>
internal static class ButcherFigure
{
    /// <summary>
    /// The seam between bib and skirt: the bib starts at this height, the skirt and its profile end
    /// at it, and the waistband hides the join. Moving it moves all three.
    /// </summary>
    private const float Waist = 0.92f;
    private const float BibTop = 1.24f;

    /// <summary>Degrees to either side by which the apron reaches round him.</summary>
    private const float Spread = 63;
    /// <summary>
    /// Narrower than Spread, so that the bib tapers upwards. The straps start at this angle too, at
    /// the bib's upper corners.
    /// </summary>
    private const float BibTopSpread = 30;

    public static readonly HumanProportions Proportions = new()
    {
        HipHeight = 0.68f,
        HipWidth = 0.26f,
        ShoulderHeight = 1.36f,
        ShoulderWidth = 0.64f,
        ArmLength = 0.6f,
        ArmSpread = 0.18f,
        PalmLength = 0.092f,
        NeckLength = 0.02f,
        HeadSize = 0.38f,
    };

    /// <summary>
    /// Worked out once from Proportions, which must therefore be initialised above it. The meshes
    /// and the trousers use this same instance, so bone positions agree.
    /// </summary>
    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    /// <summary>
    /// Pairs of height and half width, from the crotch to the neck, with a belly that is fullest at
    /// 0.94. The shirt, bib, straps and the back of the waistband are laid on this surface, so a
    /// change here moves them as well.
    /// </summary>
    private static readonly Trunk Trunk = new(
        0.84f,
        (0.59f, 0),
        (0.63f, 0.18f),
        (0.72f, 0.29f),
        (0.92f, 0.335f),
        (1.12f, 0.325f),
        (1.27f, 0.3f),
        (1.36f, 0.24f),
        (1.42f, 0.1f)
    )
    {
        Bulge = Curve.Smooth((0.6f, 0), (0.76f, 0.04f), (0.94f, 0.075f), (1.14f, 0.045f), (1.34f, 0)),
    };

    /// <summary>
    /// A surface of its own for the hanging part of the apron. At the waist it is 0.35 wide where
    /// the trunk is 0.335, which leaves room for the gathers. Below that it hardly narrows, so that
    /// the cloth hangs clear of the legs.
    /// </summary>
    private static readonly Trunk Skirt = new(0.98f, (0.38f, 0.31f), (0.56f, 0.32f), (0.74f, 0.335f), (Waist, 0.35f))
    {
        Bulge = Curve.Smooth((0.6f, 0), (Waist, 0.03f)),
    };

    public static readonly HumanFace Face = new(Proportions)
    {
        Skin = Skin,
        Brows = HairColour,
        Eyes = Palette.Walnut,
        Lips = Skin.Darker(0.2f),
        LipSize = 0.024f,
        NoseSize = 0.19f,
        BrowSize = 0.036f,
        NeckSize = 0.35f,
    };

    /// <summary>Below the waist; the bib above it is a part of the trunk.</summary>
    public static readonly ClothNet Apron = new(Skirt, Spread, columns: 10, rows: 8)
    {
        Legs = (0.135f, 0.1f, 0.1f),
        Belly = (new(0, 0.93f, 0.035f), new(0.335f, 0.5f, 0.315f)),
    };

    /// <summary>
    /// For the brows and the moustache; Hair() gives its own mesh plain white instead. As a
    /// property it can be read by the Face initialiser above without regard to field order.
    /// </summary>
    public static Colour HairColour => Palette.Charcoal;

    private static Colour Skin => Colour.Lerp(Palette.Skin, Palette.Coral, 0.2f);

    /// <summary>White in full light, where a pure white would be as blank as paper.</summary>
    private static Colour Coat => Colour.Hex(0xE9EAEC);
    private static Colour CoatShade => Colour.Hex(0xA9B2C8);
    /// <summary>
    /// Ties the outfit together: the apron, waistband, straps, boot rims and hat band are all made
    /// from it, some of them darkened.
    /// </summary>
    private static Colour Stripe => Colour.Lerp(Palette.OxBlood, Palette.Tomato, 0.5f);

    /// <summary>
    /// The hair is left out and comes from Hair() as a separate mesh. What is added here is bound
    /// to bones of the one Skeleton, so a new part needs a skinning or a bone as well as a colour.
    /// </summary>
    public static Mesh Body()
    {
        var model = new SkinnedModel(Skeleton)
            .AddHands(Skin, girth: 1.15f, sides: 9)
            .AddRolledSleeves(Coat, Coat.Darker(0.06f), Skin, brawn: 1.25f, weave: Fabric.Serge)
            .AddShoes(Palette.WhiteTile, Palette.OxBlood, width: 0.17f, length: 0.31f);
        AddTrunk(model);
        AddApron(model);
        AddBootLegs(model);
        AddWhiskers(model);
        AddBoater(model);
        return model.ToMesh("Butcher");
    }

    /// <summary>What is left of it: a horseshoe round the back, which goes up under the boater.</summary>
    public static Mesh Hair() =>
        new SkinnedModel(Skeleton)
            .Add(
                Face.Hair(
                    Curve.Smooth((0, 0.62f), (70, 0.58f), (92, 0.4f), (130, 0.24f), (180, 0.19f)),
                    thickness: 0.07f,
                    top: Curve.Smooth((0, 0.62f), (70, 0.66f), (100, 0.8f), (130, 0.92f), (180, 0.95f))
                ),
                Colour.White,
                Head
            )
            .ToMesh("Hair");

    /// <summary>
    /// The room that the apron takes up when he stands, and that below it: a cat's eyes would fit under its hem. It
    /// widens downwards, or it would push the cat into the floor.
    /// </summary>
    public static Mesh UnderApron() =>
        new Model()
            .Add(Cone(0.34f, 0.8f, 0.31f, sides: 8).Scaled(1, 1, 0.75f).At(0, 0.06f, 0.09f), Colour.White)
            .ToMesh();

    private static void AddTrunk(SkinnedModel model)
    {
        // Where shirt and trousers meet. The shirt's lower edge, the top of the hips and the dark
        // band that covers the join all use it.
        const float TrouserTop = 0.7f;
        var (trunk, skinning) = (Trunk, model.TrunkSkinning);
        var creases = new Creases(trunk, belt: Waist, yoke: 1.27f, depth: 0.008f, covered: Spread);
        // One half only, from the bib's corner over the shoulder to the middle of the back. Its
        // first point equals OnBib(1, 1), lift included, so strap and bib join. The tube below
        // appends the points mirrored in reverse and skips the shared one at 180 degrees, making 9
        // points out of 5.
        Vector3[] strap =
        [
            trunk.At(BibTopSpread, BibTop, 0.012f),
            trunk.At(38, 1.35f, 0.005f),
            trunk.At(75, 1.39f, 0.008f),
            trunk.At(125, 1.392f, 0.012f),
            trunk.At(180, 1.38f, 0.012f),
        ];
        // The seat of the trousers. Its top ring takes its width from the trunk at the same
        // height, and it shares the trunk's bulge, so there is no step between shirt and trousers
        // when either is reshaped.
        var hips = new Trunk(
            trunk.Depth,
            (0.52f, 0),
            (0.55f, 0.1f),
            (0.61f, 0.21f),
            (0.68f, 0.265f),
            (TrouserTop, trunk.At(90, TrouserTop).X)
        )
        {
            Bulge = trunk.Bulge,
        };
        // The legs start at 0.2, below the boot rims at 0.27, so their open ends stay hidden
        // inside the boots.
        var trousers = new Trousers(
            Skeleton,
            hips,
            TrouserTop,
            (0.2f, 0.054f),
            (0.29f, 0.068f),
            (0.38f, 0.092f),
            (0.53f, 0.12f),
            (0.68f, 0.147f)
        )
        {
            Blend = 0.12f,
            Outside = 13,
            Folds = 0.007f,
            IsInBoots = true,
        };
        // Derived from the trunk's skinning and shared by the cloth, seams and pockets of the
        // trousers, so that the details stay on the cloth when the legs move.
        var sitting = trousers.Skinning(skinning);
        model
            .AddBoth(trousers.RightHalf(), trousers.Worn(Palette.Navy), sitting, Fabric.Serge(70, 54))
            .AddBoth(trousers.Seam(90, top: 0.66f), Palette.Navy.Lighter(0.12f), sitting, Fabric.Sewn(64))
            .AddBoth(
                trousers.Panel(150, (0.55f, 19), (0.655f, 22)).Mapped(Fabric.SewnAtTop),
                Palette.Navy.Lighter(0.1f),
                sitting,
                Fabric.Sewn(14)
            )
            .Add(
                trunk.Whole(columns: 30, rows: 15, creases.LiftAt, TrouserTop, backwards: 1.5f),
                creases.Shaded(Coat, CoatShade),
                skinning,
                Fabric.Serge(200, 80)
            )
            .Add(Waistband(), Stripe, skinning)
            .Add(trunk.Band(TrouserTop, 0.03f), Palette.Navy.Darker(0.2f), skinning)
            .Add(
                Tube([.. strap, .. strap.Reverse().Skip(1).Select(at => at.WithX(-at.X))], 0.016f, sides: 6),
                Stripe,
                skinning
            )
            .Add(Collar(), Coat, Chest, Fabric.Serge(60, 8))
            .AddBoth(
                Torus(0.045f, 0.014f, sides: 18)
                    .Scaled(1.15f, 0.7f, 0.85f)
                    .Facing()
                    .At(trunk.At(171, Waist + 0.015f, 0.025f)),
                Stripe,
                skinning
            )
            .AddBoth(
                Rod(trunk.At(178, Waist, 0.025f), trunk.At(168, 0.76f, 0.025f), 0.014f, sides: 6),
                Stripe,
                skinning
            )
            .AddBoth(
                Lathe([(0, 0), (0.038f, 0.004f), (0.047f, 0.018f), (0.038f, 0.05f), (0.013f, 0.09f)], sides: 12)
                    .Turned(z: 90)
                    .Scaled(1, 1, 0.55f)
                    .At(0.096f, 1.355f, 0.213f),
                Palette.Cobalt,
                Chest
            )
            // A fold on each wing.
            .AddBoth(
                Rod(new(0.018f, 1.357f, 0.226f), new(0.066f, 1.362f, 0.236f), 0.005f, 0.002f, sides: 5),
                Palette.Cobalt.Darker(0.3f),
                Chest
            )
            .Add(Blob(0.038f, 0.05f, 0.04f, sides: 10).At(0, 1.355f, 0.222f), Palette.Navy, Chest);
    }

    /// <summary>It stands round the neck, folds over, and parts above the bow.</summary>
    private static Shape Collar()
    {
        (float Reach, float Y)[] profile = [(0.15f, 1.385f), (0.152f, 1.43f), (0.162f, 1.434f), (0.2f, 1.392f)];
        return Sheet(
            24,
            profile.Length - 1,
            (u, v) =>
            {
                // Spreads v over the three pieces of the profile. The row is capped at the last
                // piece, or v = 1 would read past the end: at = 3 gives row 2 with a remainder of
                // 1, which is the last point. For v = 0.5, at = 1.5 gives row 1, half-way along,
                // and a reach of 0.157.
                var at = v * (profile.Length - 1);
                var row = Math.Min((int)at, profile.Length - 2);
                var reach = float.Lerp(profile[row].Reach, profile[row + 1].Reach, at - row);
                var y = float.Lerp(profile[row].Y, profile[row + 1].Y, at - row);
                // Runs from 180 to -180 degrees, which puts the open seam of the sheet at the back
                // of the neck.
                var (sin, cos) = float.SinCos((180 - 360 * u) * Scalar.DegToRad);
                // The collar dips by up to 0.03 in front, where the cosine is positive. Behind,
                // the maximum with 0 keeps it level.
                return new(sin * reach, y - 0.03f * MathF.Max(cos, 0), cos * reach + 0.012f);
            }
        );
    }

    private static void AddApron(SkinnedModel model)
    {
        const float Stripes = 6.5f;
        // A multiple of 3, because the pocket spans a third of the skirt and is built with Columns
        // / 3. Its columns are then about as wide as those of the skirt and follow the same folds.
        const int Columns = 36;
        const int Rows = 7;
        const float Piping = 0.0048f;
        // The bib moves with the trunk, while whatever lies on the skirt is tied to the cloth net.
        // A part added to the skirt has to use the second, or the cloth would swing away from it.
        var (skinning, hanging) = (model.TrunkSkinning, model.Tied(Apron));
        var skirt = Sheet(Columns, Rows, (u, v) => OnSkirt(1 - 2 * u, v));
        // The bib's texture is squeezed towards its middle as the bib narrows, so the stripes run
        // straight up from the skirt instead of converging. At the top the factor is 30 / 63, and
        // u covers only 0.26 to 0.74; at the waist it is 1, and the stripes meet.
        model
            .Add(
                Sheet(14, 8, (u, v) => OnBib(1 - 2 * u, v))
                    .Mapped(uv => uv.WithX(0.5f + (uv.X - 0.5f) * BibSpread(uv.Y) / Spread)),
                Stripe,
                skinning,
                Fabric.Striped(Stripes)
            )
            .Add(skirt, point => Stripe.Darker(0.32f * Hollow(point)), hanging, Fabric.Striped(Stripes))
            .Add(skirt.Back(), point => Stripe.Darker(0.38f - 0.2f * Hollow(point)), hanging, Fabric.Striped(Stripes))
            // As fine as the skirt, whose folds would come through it.
            .Add(
                Sheet(Columns / 3, 4, (u, v) => OnPocket(0.95f * (1 - 2 * u), float.Lerp(0.04f, 0.97f, v), 0.012f)),
                Stripe.Darker(0.12f),
                hanging,
                Fabric.Serge(50, 40)
            )
            .Add(PocketSeam(), Stripe.Darker(0.2f), hanging, Fabric.Sewn(60))
            .Add(
                Rod(OnSkirt(0.13f, 0.79f, 0.009f), OnSkirt(0.15f, 0.93f, 0.012f), 0.006f, sides: 6),
                Palette.Honey,
                hanging
            )
            .Add(Tube(Line(14, u => OnBib(1 - 2 * u, 1)), Piping, steps: 1, sides: 4), Stripe, skinning)
            .AddBoth(Tube(Line(8, v => OnBib(1, v)), Piping, steps: 1, sides: 4), Stripe, skinning)
            .Add(Tube(Line(Columns, u => OnSkirt(1 - 2 * u, 0)), Piping, steps: 1, sides: 4), Stripe, hanging)
            .Add(Tube(Line(Rows, v => OnSkirt(1, v)), Piping, steps: 1, sides: 4), Stripe, hanging)
            .Add(Tube(Line(Rows, v => OnSkirt(-1, v)), Piping, steps: 1, sides: 4), Stripe, hanging);

        // All are given from -1 to 1 across, and from 0 to 1 up.
        static Vector3 OnBib(float across, float up) =>
            Trunk.At(across * BibSpread(up), float.Lerp(Waist, BibTop, up), 0.012f);

        // It falls in uneven folds, which the waistband gathers, and its hem waves with them.
        static Vector3 OnSkirt(float across, float up, float lift = 0)
        {
            var wave = Wave(across);
            // The power makes the folds vanish at the waistband and grow to full depth at the hem.
            // In the middle of the hem the wave is about 0.91, which gives 0.008 + 0.021 * 0.91,
            // or 0.027 outwards. In a hollow the sum is negative, and the cloth dips inside the
            // Skirt surface.
            var fold = MathF.Pow(1 - up, 1.5f) * (0.008f + (0.021f + 0.005f * MathF.Sin(5 * across)) * wave);
            // Lifts the hem on the crests, by at most 0.022, and not at all in the deepest
            // hollows.
            var rise = MathF.Pow(1 - up, 3) * 0.011f * (1 + wave);
            return Skirt.At(across * Spread, float.Lerp(Skirt.Bottom, Waist, up) + rise, fold + lift);
        }

        // From 1 on a crest to -1 in a hollow, with about four and a half waves across the apron.
        // The inner sine shifts them, so that they are not evenly spaced. Hollow reads the same
        // wave, which keeps the shading on the folds.
        static float Wave(float across) => MathF.Cos(across * 4.5f * MathF.PI + 0.9f * MathF.Sin(2.6f * across + 0.5f));

        // How deep a point lies between two folds, from 0 to 1.
        static float Hollow(Vector3 point)
        {
            // Works back from a finished point to the across value that OnSkirt was given:
            // dividing Z by the depth undoes the flattening, and dividing by the spread gives -1
            // to 1.
            var across = MathF.Atan2(point.X, point.Z / Skirt.Depth) / (Spread * Scalar.DegToRad);
            // Turns a crest into 0 and a hollow into 1, then fades that out towards the waist,
            // where the folds end.
            return (1 - Wave(across)) / 2 * Scalar.InverseLerp(Waist, Skirt.Bottom, point.Y);
        }

        // Its lower corners are round.
        static Vector3 OnPocket(float across, float up, float lift) =>
            OnSkirt(across / 3, float.Lerp(0.46f + 0.05f * MathF.Pow(MathF.Abs(across), 6), 0.83f, up), lift);

        // Round its edge, which rises from the skirt.
        static Shape PocketSeam() =>
            Sheet(
                    28,
                    2,
                    (u, v) =>
                    {
                        // The first half of v climbs the edge, and the second runs inwards as a
                        // flat border. The lift goes from 0.006, beneath the pocket's 0.012, to
                        // 0.013 at the rim, so no gap shows. The mapping below holds the texture's
                        // Y at 0 up the edge, which leaves the stitches to the border.
                        var (edge, border) = (MathF.Min(2 * v, 1), MathF.Max(2 * v - 1, 0));
                        var (inset, lift) = (0.02f * edge + 0.18f * border, 0.006f + 0.007f * edge + 0.0005f * border);
                        // Each quarter of u is one side, along which the second value runs from -1
                        // to 1. The remainder sends u = 1 back to side 0 at -1, the corner where u
                        // = 0 began, so the loop closes. With 28 columns each side gets 7, and the
                        // corners fall on vertices.
                        var (side, along) = ((int)(4 * u) % 4, 8 * u % 2 - 1);
                        var (across, up) = side switch
                        {
                            0 => (-along, -1f),
                            1 => (-1f, along),
                            2 => (along, 1f),
                            _ => (1f, -along),
                        };
                        return OnPocket(across * (1 - inset), (1 + up * (1 - inset)) / 2, lift);
                    }
                )
                .Mapped(uv => uv.WithY(MathF.Max(2 * uv.Y - 1, 0)));

        // Full width at the waist, to meet the skirt, then quickly in: half-way up it is already
        // down to about 36 degrees.
        static float BibSpread(float up) => float.Lerp(BibTopSpread, Spread, MathF.Pow(1 - up, 2.5f));

        // Gives steps + 1 points with both ends included, so that the piping reaches the corners.
        static Vector3[] Line(int steps, Func<float, Vector3> at) =>
            [.. Enumerable.Range(0, steps + 1).Select(step => at((float)step / steps))];

        // A string of sausages, for later.
        for (var i = 0; i < 3; i++)
            model.Add(
                Blob(0.055f, 0.125f, 0.055f, squareness: 0.15f, sides: 12)
                    .At(Skirt.At(-78, Waist - 0.07f - 0.12f * i, 0.02f)),
                Palette.Terracotta,
                Hips
            );
    }

    /// <summary>Over the apron's gathers in front, and close to the back.</summary>
    private static Shape Waistband()
    {
        const float Thickness = 0.01f;
        const float HalfHeight = 0.022f;
        return Sheet(
            40,
            6,
            (u, v) =>
            {
                // Here u goes round him from the back, and v round the band's own flat oval
                // section, 0.044 high and 0.02 thick.
                var (degrees, (sin, cos)) = (180 - 360 * u, float.SinCosPi(2 * v));
                // 0 across the apron, 1 from 110 degrees on, and a smooth passage between, so the
                // band leaves the wide skirt for the closer trunk without a kink.
                var behind = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(Spread, 110, MathF.Abs(degrees)));
                var (lift, y) = (Thickness * cos, Waist - 0.004f + HalfHeight * sin);
                return Vector3.Lerp(Skirt.At(degrees, y, lift), Trunk.At(degrees, y, lift + 0.004f), behind);
            }
        );
    }

    private static void AddBootLegs(SkinnedModel model)
    {
        // Wider from front to back, and set outwards, or the two rims would meet.
        const float Narrow = 0.86f;
        // Set at the right foot only; AddBoth makes the left boot from it.
        var at = new Vector3(Skeleton[RightFoot].X + 0.008f, 0, 0.005f);
        // They begin within the heels and bend at the ankles, or a lifted foot would stick out of them.
        Add(
            Lathe(
                [
                    (0.06f, 0.03f),
                    (0.07f, 0.065f),
                    (0.071f, 0.09f),
                    (0.073f, 0.115f),
                    (0.078f, 0.145f),
                    (0.086f, 0.19f),
                    (0.1f, 0.27f),
                ],
                sides: 24
            ),
            Palette.WhiteTile
        );
        // Sits on the top ring of the lathe, at the same height of 0.27, and hides its open edge.
        // The two have to be changed together.
        Add(Torus(0.097f, 0.013f, sides: 24).At(y: 0.27f), Stripe);
        Add(Box(0.034f, 0.05f, 0.008f, 0.003f).At(0, 0.262f, -0.106f), Stripe.Darker());

        // Narrows each part before moving it, so that it shrinks about its own axis and not
        // towards the middle of the body. Rim and tab share the boot's weights and cannot drift
        // from it.
        void Add(Shape part, Colour colour) =>
            model.AddBoth(
                part.Scaled(Narrow, 1, 1).At(at),
                colour,
                model.ByHeight((RightFoot, 0.06f), (RightLowerLeg, 0.15f))
            );
    }

    private static void AddWhiskers(SkinnedModel model)
    {
        // The radius along the moustache from 0 at the middle to 1 at the tip: fullest a quarter
        // of the way out, then drawn to a point.
        var waxed = Curve.Smooth((0, 0.035f), (0.25f, 0.06f), (0.6f, 0.035f), (1, 0.014f));
        // One side, in the face's own units, which Face.Place turns into a position on the head.
        // It starts almost at the centre line, so that the mirrored half runs into it, and its
        // last point turns back inwards to make the curl.
        Vector3[] curl =
        [
            new(0.01f, 0.315f, 0.48f),
            new(0.17f, 0.3f, 0.47f),
            new(0.36f, 0.3f, 0.43f),
            new(0.52f, 0.38f, 0.4f),
            new(0.52f, 0.5f, 0.39f),
            new(0.43f, 0.49f, 0.39f),
        ];
        model.AddBoth(Face.Place(Tube(curl, waxed.Evaluate, steps: 3, sides: 8)), HairColour, Head, Fabric.Fur(9, 7));
    }

    private static void AddBoater(SkinnedModel model)
    {
        // Brim, crown and band are modelled upright about one origin, and the local Add tilts and
        // places them alike, so they stay together. The band is 0.01 wider than the crown, or the
        // two surfaces would flicker, and begins at 0.035, on top of the brim.
        Add(Cylinder(0.5f, 0.035f, round: 0.015f, sides: 20), Palette.Butter);
        Add(Cylinder(0.3f, 0.24f, round: 0.02f, sides: 18), Palette.Butter);
        Add(Cylinder(0.31f, 0.1f, sides: 18).At(y: 0.035f), Stripe);

        void Add(Shape shape, Colour colour) =>
            model.Add(Face.Place(shape.Turned(-14, 0, 10).At(-0.06f, 0.87f, -0.08f)), colour, Head);
    }
}
