/*
 * Models the dog's face: the skull with its eyes, brows and ears, the muzzle with its jaw and
 * tongue, and a separate mesh for the lids and the sleep bubble. AddHead and AddMouth add their
 * pieces to the model that Body passes in, while Lids makes a model of its own, since it alone has
 * blend shapes. Pieces are placed from the skeleton's bones and bound to the bone that should
 * carry them. What goes through AddBoth is given for the right side only; whatever differs between
 * the sides, such as the patch, is added singly.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Dog;

internal static partial class DogFigure
{
    /// <summary>
    /// Sizes both the eyeball and the lid, which is 1.22 times as large: 0.0464 against 0.038. The
    /// foremost highlight reaches about 0.0417 from the eye's bone, so a closed lid still clears
    /// it.
    /// </summary>
    private const float EyeRadius = 0.038f;

    /// <summary>What blend shapes move: the lids, and the bubble that it blows in its sleep.</summary>
    public static Mesh Lids() =>
        Lids(shut: 0, blown: 0).ToMesh("Dog's lids", (Blink, Lids(1, 0)), (Bubble, Lids(0, 1)));

    /// <summary>
    /// Both arguments are shares from 0 to 1. Every call must add the same shapes with the same
    /// sides in the same order, because a blend shape moves each vertex of the resting mesh to its
    /// counterpart.
    /// </summary>
    private static SkinnedModel Lids(float shut, float blown)
    {
        // An upright dome tipped about X: at 0 it leans back 38 degrees and leaves the front of
        // the eye bare, at 1 it leans forward 78, nearly the 90 at which Bulge faces straight
        // ahead.
        var lid = Dome(EyeRadius * 1.22f, sides: 16).Turned(x: float.Lerp(-38, 78, shut));
        // The radius grows from 0.001 to 0.051 while the centre moves 0.055 forward, so the back
        // of the bubble stays near 0.28 and it swells away from the nose instead of into the
        // muzzle. The small constant keeps the sphere from collapsing to a point.
        var bubble = Sphere(1, sides: 14)
            .Scaled(0.001f + 0.05f * blown)
            .At(Bones[Head] + new Vector3(0.045f * blown, 0.035f, 0.28f + 0.055f * blown));
        // The lids are added one by one because the left lies on the patch and takes its colour.
        // They are bound to the head, not to the eyes, so they stay put when the eyes turn.
        return new SkinnedModel(Bones)
            .Add(lid.At(Bones[RightEye]), Fur.Darker(0.1f), Head)
            .Add(lid.At(Bones[LeftEye]), Saddle, Head)
            .Add(bubble, Palette.Frost, Head);
    }

    /// <summary>
    /// The whites are bound to the head and the irises, pupils and highlights to the eye bones, so
    /// a glance slides these over the white. The ear is warped before it is moved, while Y still
    /// counts from its own middle: its depth is 0.725 times at the top, 0.11 up, and 1.275 times at
    /// the bottom. Lowering it by 0.09 then lets it hang and turn from near its upper end.
    /// </summary>
    private static void AddHead(SkinnedModel dog)
    {
        // The layers of an eye are placed from its bone so that each pokes out past the one
        // beneath: the white reaches 0.038, the iris 0.0385, the pupil 0.0405 and the large
        // highlight 0.0417. Change one offset and a layer may sink out of sight.
        var (head, eye, ear) = (Bones[Head], Bones[RightEye], Bones[RightEar]);
        dog.Add(
                Blob(0.31f, 0.27f, 0.26f, squareness: 0.12f, sides: 20).At(head + Skull),
                Fur,
                Head,
                Hairs(0.95f, 0.42f)
            )
            .Add(
                Blob(0.125f, 0.14f, 0.07f, sides: 12)
                    .Turned(y: -22)
                    .At(Bones[LeftEye] + new Vector3(-0.004f, 0.002f, -0.012f)),
                Saddle,
                Head,
                Hairs(0.3f, 0.16f)
            )
            .Add(
                Blob(0.056f, 0.17f, 0.05f, sides: 12).Turned(x: -32).At(head + new Vector3(0, 0.1f, 0.158f)),
                Bib,
                Head,
                Hairs(0.2f, 0.17f)
            )
            .AddBoth(Bulge(EyeRadius * 2, EyeRadius * 2, EyeRadius, sides: 24).At(eye), Colour.White, Head)
            .AddBoth(
                Bulge(0.047f, 0.051f, 0.01f, sides: 24).At(eye + new Vector3(-0.002f, 0, 0.0285f)),
                Palette.Walnut,
                RightEye
            )
            .AddBoth(
                Bulge(0.033f, 0.037f, 0.006f, sides: 20).At(eye + new Vector3(-0.002f, 0, 0.0345f)),
                Palette.Ink,
                RightEye
            )
            .AddBoth(
                Bulge(0.0124f, 0.0124f, 0.0062f, sides: 12).At(eye + new Vector3(0.005f, 0.009f, 0.0355f)),
                Colour.White,
                RightEye
            )
            .AddBoth(
                Bulge(0.006f, 0.006f, 0.003f, sides: 10).At(eye + new Vector3(-0.008f, -0.008f, 0.0375f)),
                Colour.White.Darker(0.1f),
                RightEye
            )
            .AddBoth(
                Blob(0.085f, 0.027f, 0.04f, sides: 8).Turned(y: 15).At(Bones[RightBrow]),
                Saddle.Darker(0.35f),
                RightBrow
            )
            .AddBoth(
                Blob(0.042f, 0.22f, 0.125f, sides: 16)
                    .Warped(point => point.WithZ(point.Z * (1 - point.Y * 2.5f)))
                    .At(y: -0.09f)
                    .Turned(y: -20, z: 22)
                    .At(ear + Vector3.Right * 0.01f),
                Saddle,
                RightEar,
                Hairs(0.3f, 0.22f)
            );
    }

    /// <summary>The half of an egg that faces ahead: nobody sees the other.</summary>
    private static Shape Bulge(float width, float height, float depth, int sides) =>
        Dome(1, sides).Turned(x: 90).Scaled(width / 2, height / 2, depth);

    /// <summary>
    /// The muzzle, upper teeth and upper lining follow the head, the chin, lower teeth and lower
    /// lining follow the jaw, and the tongue has its own bone. Turning the jaw thus opens a mouth
    /// that is red above and below.
    /// </summary>
    private static void AddMouth(SkinnedModel dog)
    {
        var (head, jaw) = (Bones[Head], Bones[Jaw]);
        // The tip's own shape is warped around zero and only then moved here, whereas its colour
        // function gets points already in place and has to subtract this again. At 0.027 above the
        // middle the width is about 1.22 times, at 0.027 below about 0.78. The bubble in Lids
        // repeats the 0.28, so the two should move together.
        var nose = head + new Vector3(0, 0.014f, 0.28f);
        dog.Add(
                Blob(0.15f, 0.09f, 0.17f, sides: 12).At(head + new Vector3(0, 0.002f, 0.2f)),
                Bib,
                Head,
                Hairs(0.35f, 0.14f)
            )
            .AddBoth(
                Blob(0.105f, 0.105f, 0.13f, sides: 24).At(head + new Vector3(0.05f, -0.022f, 0.215f)),
                Bib,
                Head,
                Hairs(0.35f, 0.14f)
            )
            // Broad above and narrow below, with a groove, and wet where the sky shines on it.
            .Add(
                Blob(0.08f, 0.054f, 0.052f, sides: 32)
                    .Warped(point =>
                        new(
                            point.X * (1 + point.Y * 8),
                            point.Y,
                            point.Z - 0.005f * Scalar.InverseLerp(0.005f, 0, MathF.Abs(point.X))
                        )
                    )
                    .At(nose),
                at =>
                    Colour.Lerp(
                        Palette.Ink,
                        Palette.Slate.Lighter(0.1f),
                        0.75f * Scalar.InverseLerp(0.008f, 0.028f, at.Y - nose.Y)
                    ),
                dog.Rigid(Head)
            )
            .AddBoth(
                Blob(0.016f, 0.011f, 0.01f, sides: 10).Turned(z: -25).At(head + new Vector3(0.019f, 0.008f, 0.3f)),
                Palette.Ink.Darker(0.6f),
                Head
            )
            .Add(
                Blob(0.013f, 0.009f, 0.005f, sides: 12).Turned(x: -30).At(nose + new Vector3(0.016f, 0.018f, 0.0195f)),
                Palette.Frost,
                Head
            )
            .Add(Blob(0.13f, 0.09f, 0.12f, sides: 16).At(head + new Vector3(0, -0.055f, 0.145f)), Palette.OxBlood, Head)
            .AddBoth(
                Cone(0.011f, 0.035f, sides: 10).Turned(x: 180).At(head + new Vector3(0.05f, -0.062f, 0.24f)),
                Colour.White,
                Head
            )
            .Add(
                Blob(0.16f, 0.06f, 0.22f, squareness: 0.15f, sides: 20).At(jaw + new Vector3(0, -0.032f, 0.082f)),
                Bib,
                Jaw
            )
            .Add(Blob(0.125f, 0.026f, 0.18f, sides: 10).At(jaw + new Vector3(0, -0.01f, 0.084f)), Palette.OxBlood, Jaw)
            .AddBoth(
                Cone(0.013f, 0.048f, 0.002f, sides: 10).Turned(x: 10).At(jaw + new Vector3(0.04f, -0.022f, 0.17f)),
                Colour.White,
                Jaw
            )
            .Add(
                Blob(0.062f, 0.018f, 0.11f, sides: 20).At(Bones[Tongue] + Vector3.Forward * 0.045f),
                Palette.Pink.Darker(0.1f),
                Tongue
            );
    }
}
