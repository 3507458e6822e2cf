/*
 * Models the mechanic's body as one skinned mesh. The proportions give the skeleton and the face,
 * and Body hangs the clothes, boots, whiskers and cap on that skeleton one group at a time. Shirt,
 * bib, straps and trousers are all placed from the same Trunk surface by angle, height and lift,
 * so they follow his belly together. Each piece is tied either to a single bone or to a skinning
 * that blends several. MechanicClips poses the same Skeleton, so a change of proportions reaches
 * his movements too.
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

namespace Housecat.Content.Characters.Mechanic;

/// <summary>Broad and pot-bellied, in patched dungarees and big boots, with a cap and a walrus moustache.</summary>
internal static class MechanicFigure
{
    public static readonly HumanProportions Proportions = new()
    {
        HipHeight = 0.76f,
        HipWidth = 0.24f,
        ShoulderHeight = 1.3f,
        ShoulderWidth = 0.52f,
        ArmLength = 0.54f,
        ArmSpread = 0.14f,
        NeckLength = 0.03f,
        HeadSize = 0.37f,
    };

    /// <summary>
    /// Static fields are set in the order they are written, so this and Face must stay below
    /// Proportions.
    /// </summary>
    public static readonly Skeleton Skeleton = Proportions.ToSkeleton();

    /// <summary>
    /// Skin and Hair are properties further down, worked out when read. As static fields declared
    /// there they would still be unset at this point.
    /// </summary>
    public static readonly HumanFace Face = new(Proportions)
    {
        Skin = Skin,
        Brows = Hair,
        Eyes = Palette.Forest,
        Lips = Skin.Darker(0.2f),
        LipSize = 0.024f,
        NoseSize = 0.21f,
        BrowSize = 0.036f,
        NeckSize = 0.25f,
    };

    /// <summary>
    /// The shirt's creases, the belt, the bib's lower edge, the strap ends and the top of the
    /// trousers all use this height, so they keep meeting when it moves.
    /// </summary>
    private const float Waist = 0.98f;

    /// <summary>
    /// The pairs run upwards as height and radius, closing to 0 at the bottom. Bulge adds the pot
    /// belly on top: nothing at 0.7, 7 cm at 0.95, where the trunk is also widest, and nothing
    /// again by 1.28.
    /// </summary>
    private static readonly Trunk Trunk = new(
        0.8f,
        (0.67f, 0),
        (0.71f, 0.16f),
        (0.8f, 0.245f),
        (0.95f, 0.265f),
        (1.1f, 0.25f),
        (1.22f, 0.245f),
        (1.3f, 0.21f),
        (1.355f, 0.08f)
    )
    {
        Bulge = Curve.Smooth((0.7f, 0), (0.82f, 0.035f), (0.95f, 0.07f), (1.1f, 0.04f), (1.28f, 0)),
    };

    private static Colour Skin => Colour.Lerp(Palette.Skin, Palette.Terracotta, 0.14f);

    private static Colour Hair => Colour.Lerp(Palette.Silver, Palette.Charcoal, 0.3f);

    private static Colour Shirt => Palette.Linen;

    private static Colour Denim => Colour.Lerp(Palette.Forest, Palette.Teal, 0.35f);

    private static Colour Faded => Denim.Lighter(0.3f);

    public static Mesh Body()
    {
        var model = new SkinnedModel(Skeleton)
            .AddHands(Skin)
            .AddRolledSleeves(Shirt, Palette.Mustard, Skin, weave: Fabric.Serge);
        AddTrunk(model);
        AddTrousers(model);
        AddBoots(model);
        AddWhiskers(model);
        AddCap(model);
        return model.ToMesh("Mechanic");
    }

    private static void AddTrunk(SkinnedModel model)
    {
        const float BibTop = 1.19f;
        var (trunk, skinning) = (Trunk, model.TrunkSkinning);
        // The same creases both lift the shirt's surface and shade its colour below, so the dark
        // lines fall where the cloth really folds.
        var creases = new Creases(trunk, belt: Waist, yoke: 1.21f, depth: 0.006f, covered: 45);
        // Angles run from 0 at the front to 180 at the back. The strap goes on to 200, past the
        // middle, so it crosses its mirrored twin. Between 170 and 200 it drops from 1.12 to 0.98,
        // which puts the crossing at 1.12 - 0.14 / 3 = 1.073, the height of the leather piece.
        // Move these points or Waist and that piece must move as well.
        Vector3[] strap =
        [
            trunk.At(24, BibTop, 0.008f),
            trunk.At(32, 1.27f, 0.004f),
            trunk.At(55, 1.325f),
            trunk.At(125, 1.325f),
            trunk.At(150, 1.26f),
            trunk.At(170, 1.12f),
            trunk.At(200, Waist),
        ];

        // Growing lifts keep the layers from sinking into one another: the bib stands 0.012 off
        // the trunk and its pocket 0.023.
        model
            .Add(
                trunk.Whole(columns: 26, rows: 11, creases.LiftAt, Waist, backwards: 1.4f),
                creases.Shaded(Shirt, Colour.Lerp(Shirt.Darker(0.3f), Palette.Slate, 0.2f)),
                skinning,
                Fabric.Serge(140, 30)
            )
            .Add(trunk.Band(Waist, 0.022f), Denim.Darker(0.15f), skinning)
            .Add(
                trunk.Panel(0, (Waist, 40), (BibTop, 31), lift: 0.012f, columns: 8),
                Denim,
                skinning,
                Fabric.Serge(30, 18)
            )
            .Add(trunk.Panel(0, (1.04f, 13), (1.13f, 15), lift: 0.023f), Faded, skinning, Fabric.Serge(11, 8))
            .Add(Rod(trunk.At(7, 1.1f, 0.007f), trunk.At(9, 1.185f, 0.02f), 0.007f, sides: 6), Palette.Tomato, skinning)
            .AddBoth(Tube(strap, 0.02f, steps: 3, sides: 6), Denim, skinning)
            .AddBoth(trunk.Stick(Dome(0.024f, sides: 8), 24, BibTop - 0.012f, 0.02f), Palette.Brass, skinning)
            .AddBoth(trunk.Stick(Dome(0.018f, sides: 8), 62, 0.92f), Palette.Brass, skinning)
            // Behind, a piece of leather where the straps cross, and the buttons that they end at.
            .Add(
                trunk.Stick(Box(0.058f, 0.01f, 0.058f, 0.004f).Turned(y: 45), 180, 1.073f, 0.014f),
                Palette.Honey,
                skinning
            )
            .Add(trunk.Stick(Dome(0.011f, sides: 8), 180, 1.073f, 0.023f), Palette.Brass, skinning)
            .AddBoth(trunk.Stick(Dome(0.018f, sides: 8), 200, Waist, 0.018f), Palette.Brass, skinning)
            .Add(Torus(0.105f, 0.026f, sides: 14).Turned(x: 10).At(0, 1.345f, 0.005f), Palette.Mustard, Chest);
    }

    private static void AddTrousers(SkinnedModel model)
    {
        // The socks in AddBoots repeat this height with a radius of 0.08, just inside the hem's
        // 0.082, so the two must change together.
        const float Hem = 0.2f;
        var trousers = new Trousers(Skeleton, Trunk, Waist, (Hem, 0.082f), (0.46f, 0.098f), (0.76f, 0.125f))
        {
            Outside = 18,
            Folds = 0.005f,
        };
        // Built on the trunk's own skinning, so that the trousers bend with the shirt and bib
        // where they meet at the waist.
        var skinning = trousers.Skinning(model.TrunkSkinning);
        // AddBoth mirrors a right-hand piece to the left. The knee patch, the leather label and
        // the rag use Add and so appear on one side only.
        model
            .AddBoth(trousers.RightHalf(), trousers.Worn(Denim), skinning, Fabric.Serge(70, 84))
            .AddBoth(trousers.Seam(90, top: 0.84f), Denim.Darker(0.12f), skinning, Fabric.Sewn(80))
            .AddBoth(trousers.Seam(270, top: 0.6f), Denim.Darker(0.12f), skinning, Fabric.Sewn(80))
            .AddBoth(trousers.TurnUp(0.05f), Faded, RightLowerLeg, Fabric.Serge(54, 12))
            .Add(trousers.KneePatch(0.058f), Palette.Orange, skinning, Fabric.Sewn(16))
            .AddBoth(
                trousers.Panel(154, (0.775f, 21), (0.89f, 25), lift: 0.007f).Mapped(Fabric.SewnAtTop),
                Denim.Darker(0.24f),
                skinning,
                Fabric.Sewn(18)
            )
            .AddBoth(Sphere(0.008f, sides: 6).At(trousers.At(131, 0.882f, 0.008f)), Palette.Brass, skinning)
            .AddBoth(Sphere(0.008f, sides: 6).At(trousers.At(177, 0.882f, 0.008f)), Palette.Brass, skinning)
            .Add(Trunk.Panel(180, (0.79f, 1.8f), (0.965f, 1.8f), lift: 0.004f), Denim.Darker(0.24f), skinning)
            .Add(
                trousers.Panel(160, (0.912f, 15), (0.952f, 15), lift: 0.006f),
                Palette.Honey,
                skinning,
                Fabric.Sewn(12)
            )
            .Add(Rag(trousers), Palette.Tomato, skinning);

        // Oil.
        foreach (var (degrees, y, size) in new[] { (-22, 0.87f, 0.03f), (-15, 0.842f, 0.014f), (-25, 0.826f, 0.009f) })
            model.Add(
                Trunk.Stick(Dome(size, sides: 14).Scaled(1.2f, 0.12f, 1), degrees, y, 0.004f),
                Denim.Darker(0.4f),
                skinning
            );
    }

    /// <summary>It hangs out of the pocket in three folds.</summary>
    private static Shape Rag(Trousers trousers) =>
        Sheet(
            12,
            5,
            (u, v) =>
            {
                // One run of u goes full circle, which closes the sheet into a flattened tube: cos
                // sets the place across it and sin the side. Where sin is negative the Max below
                // holds that side flat against the trousers.
                var (sin, cos) = float.SinCosPi(2 * u);
                // As cos goes from 1 to -1 this peaks at 2/3, 0 and -2/3, which makes the three
                // folds. The factor ranges from 0.4 in the creases to 1 on the ridges.
                var fold = 0.7f + 0.3f * MathF.Cos(cos * 3 * MathF.PI);
                // At v = 0 the rag is 15 degrees to each side and its lower edge waves by up to 2
                // cm; at v = 1 it narrows to 9 and the wave is gone. In mid-fold it stands 0.008 +
                // 0.024 = 0.032 out. The base of 0.008 keeps it just clear of the pocket's 0.007.
                return trousers.At(
                    152 - cos * float.Lerp(15, 9, v),
                    float.Lerp(0.735f + 0.02f * MathF.Cos(cos * 4), 0.905f, v),
                    0.008f + MathF.Max(sin, 0) * fold * 0.024f
                );
            }
        );

    private static void AddBoots(SkinnedModel model)
    {
        // The boot shaft and laces are placed in the figure's space, so they need the foot's own X
        // to sit over it.
        var x = Skeleton[RightFoot].X;
        // The toecap repeats the shoe's width and length, and fits only while both pairs agree.
        model
            .AddShoes(Palette.Oak, Palette.Charcoal, width: 0.16f, length: 0.32f)
            .AddSocks(Palette.Linen, (0.2f, 0.08f), Denim.Darker(0.4f))
            .AddBoth(Cylinder(0.066f, 0.13f, sides: 16).At(x, 0.03f), Palette.Oak, RightFoot)
            .AddBoth(model.Toecap(0.16f, 0.32f, from: 0.35f), Palette.Oak.Darker(0.25f), RightFoot)
            .AddBoth(
                Rod(new(-0.03f, 0, 0), new(0.03f, 0, 0), 0.007f, sides: 5)
                    .Row(3, y: 0.018f, z: -0.01f)
                    .At(x, 0.122f, 0.074f),
                Palette.SafetyYellow,
                RightFoot
            );
    }

    private static void AddWhiskers(SkinnedModel model)
    {
        // Thickness along each half of the moustache: fullest about a third of the way out, thin
        // at the tip. These sizes are in the face's own scale, which Face.Place fits to the head.
        var bush = Curve.Smooth((0, 0.04f), (0.35f, 0.068f), (1, 0.022f));
        // The half starts at 0.02 from the middle with a radius of 0.04, so it overlaps its mirror
        // image and leaves no gap under the nose.
        Vector3[] moustache =
        [
            HumanFace.OnFace(0.02f, 0.31f, 0.05f),
            HumanFace.OnFace(0.14f, 0.295f, 0.055f),
            HumanFace.OnFace(0.25f, 0.24f, 0.07f),
            HumanFace.OnFace(0.33f, 0.27f, 0.1f),
        ];
        // The hairline falls from 0.84 at the front to 0.22 at the back, which leaves the brow
        // bare and covers the nape.
        model
            .AddBoth(Face.Place(Tube(moustache, bush.Evaluate, steps: 3, sides: 8)), Hair, Head, Fabric.Fur(11, 5))
            .AddBoth(
                Face.Place(Blob(0.1f, 0.32f, 0.14f, sides: 8).At(0.44f, 0.55f, 0.12f)),
                Hair,
                Head,
                Fabric.Fur(16, 4)
            )
            .Add(
                Face.Hair(Curve.Smooth((0, 0.84f), (60, 0.8f), (95, 0.5f), (130, 0.26f), (180, 0.22f))),
                Hair,
                Head,
                Fabric.Fur(110, 6)
            );
    }

    /// <summary>Pushed back, so that a cat on the floor can see his brows under the peak.</summary>
    private static void AddCap(SkinnedModel model)
    {
        Add(Dome(0.47f, sides: 18).Scaled(1, 0.8f, 1.02f), Palette.SafetyYellow);
        Add(Torus(0.46f, 0.035f, sides: 18), Palette.Charcoal);
        Add(Peak(0.68f, 0.5f), Palette.SafetyYellow);
        Add(Blob(0.26f, 0.18f, 0.06f, sides: 10).Turned(x: -35).At(0, 0.2f, 0.4f), Palette.Forest);
        Add(Sphere(0.045f, sides: 6).At(y: 0.38f), Palette.Charcoal);

        // Cap parts are described as if the cap sat level about its own centre. Tilting comes
        // before moving, so that they all turn about that centre and stay together.
        void Add(Shape shape, Colour colour) =>
            model.Add(Face.Place(shape.Turned(x: -16).At(0, 0.74f, -0.04f)), colour, Head);

        // The peak droops with the square of the distance from its middle: at a width of 0.68 the
        // edge, 0.34 out, drops 0.34 * 0.34 * 0.9, or about 0.1. The bend must come before the
        // shift, while the shape is still centred.
        static Shape Peak(float width, float depth) =>
            Blob(width, 0.05f, depth, squareness: 0.2f, sides: 18)
                .Warped(point => point + Vector3.Down * (point.X * point.X * 0.9f))
                .At(0, 0.03f, 0.46f);
    }
}
