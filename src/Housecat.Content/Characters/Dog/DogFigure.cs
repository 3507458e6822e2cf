/*
 * Builds the dog's skeleton once and models two skins over it: the furry body, and the white bones
 * that a shock shows. Each part is a shape placed from the bones, with a colour and the bone or
 * spread of bones that it follows. Body hands one model to a helper for each part, those for the
 * head and mouth included, and turns it into a mesh at the end. Since all measure from the same
 * skeleton, a change to its proportions carries the parts along, except where a helper uses fixed
 * measures.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Dog;

/// <summary>
/// The yard dog: barrel-chested and honey-coloured, with floppy ears, an eye patch and an underbite. It faces +Z.
/// </summary>
internal static partial class DogFigure
{
    /// <summary>
    /// These names are the keys of the skeleton's extra bones. Paired bones are named for the right
    /// side only; WithPair makes the left one.
    /// </summary>
    public const string RightEar = nameof(RightEar);
    public const string RightBrow = nameof(RightBrow);
    public const string Tongue = nameof(Tongue);

    /// <summary>No part of the figure: the clips key on it which paws bear weight.</summary>
    public const string Loads = nameof(Loads);

    // Blend shapes.
    public const string Blink = nameof(Blink);
    public const string Bubble = nameof(Bubble);

    /// <summary>
    /// The skeleton, the tail's mesh and DogPoses.Tail all count by this, so they stay in step.
    /// </summary>
    public const int TailBones = 3;

    private static readonly Colour Fur = Colour.Hex(0xD99550);
    private static readonly Colour Saddle = Colour.Hex(0x7A4A32);
    private static readonly Colour Bib = Colour.Hex(0xFBE9CB);

    /// <summary>
    /// MakeSkeleton must not read this, even indirectly: it is null until that method returns.
    /// </summary>
    public static Skeleton Bones { get; } = MakeSkeleton();

    /// <summary>Where the chain is clipped on, from the neck's bone.</summary>
    public static Vector3 CollarRing => Medal + new Vector3(0, -0.042f, 0.014f);

    /// <summary>
    /// Measured from the neck's bone, so a user has to add Bones[Neck]. The medal, the ring below
    /// it and CollarRing all derive from this; the last comes to 0.162 below the bone.
    /// </summary>
    private static Vector3 Medal => new(0, -0.12f, 0.125f);

    /// <summary>The middle of the skull, from the head's bone.</summary>
    private static Vector3 Skull => new(0, 0.04f, 0.055f);

    /// <summary>
    /// The helpers return nothing and add to the one model, so ToMesh has to come after them all.
    /// The legs are named by their right-hand bones, and the hind pair gets the thicker thigh.
    /// </summary>
    public static Mesh Body()
    {
        var dog = new SkinnedModel(Bones);
        AddTrunk(dog);
        AddLeg(dog, RightUpperArm, RightLowerArm, RightHand, thigh: 0.066f);
        AddLeg(dog, RightUpperLeg, RightLowerLeg, RightFoot, thigh: 0.078f);
        AddTail(dog);
        AddCollar(dog);
        AddHead(dog);
        AddMouth(dog);
        return dog.ToMesh("Dog");
    }

    /// <summary>What a shock shows.</summary>
    public static Mesh Inside()
    {
        var dog = new SkinnedModel(Bones);
        // The backbone and ribs are spread over three bones so that they bend with the trunk, as
        // the coat does in AddTrunk. Skull and muzzle follow the head alone.
        var (head, trunk) = (Bones[Head], dog.Lengthwise(Hips, Spine, Chest));
        BonesFigure.AddLimbs(dog);
        return dog.Add(
                Blob(0.04f, 0.04f, 0.05f, sides: 6).Row(10, z: 0.055f).At(y: Bones[Spine].Y + 0.06f),
                Colour.White,
                trunk
            )
            .Add(
                Torus(0.09f, 0.012f, sides: 12).Facing().Row(4, z: 0.06f).At(0, Bones[Spine].Y - 0.03f, 0.08f),
                Colour.White,
                trunk
            )
            .Add(Blob(0.22f, 0.2f, 0.2f, sides: 12).At(head + Skull), Colour.White, Head)
            .Add(Blob(0.11f, 0.07f, 0.2f, sides: 8).At(head + new Vector3(0, 0, 0.18f)), Colour.White, Head)
            .AddBoth(Sphere(0.034f, sides: 8).At(Bones[RightEye] + Vector3.Back * 0.035f), Palette.Ink, Head)
            .ToMesh("Dog's bones");
    }

    private static Skeleton MakeSkeleton()
    {
        // AddTail repeats the tail's length of 0.22; change both, or the mesh and its bones no
        // longer end together.
        var frame = new AnimalProportions
        {
            LegHeight = 0.3f,
            BodyLength = 0.42f,
            Width = 0.2f,
            NeckLength = 0.14f,
            HeadSize = 0.32f,
            TailLength = 0.22f,
            TailBones = TailBones,
        }.ToSkeleton();
        // The extra bones are measured from the frame, because Bones is not yet set. Loads has no
        // parent and rests at zero, so no movement of the body leaks into the values that clips
        // write to it.
        return frame
            .WithPair(RightEar, Head, frame[Head] + new Vector3(0.115f, 0.135f, 0.04f))
            .WithPair(RightBrow, Head, frame[RightEye] + new Vector3(0.002f, 0.052f, 0.004f))
            .With(Tongue, Jaw, frame[Jaw] + new Vector3(0, -0.005f, 0.07f))
            .With(Loads, null, Vector3.Zero);
    }

    private static void AddTrunk(SkinnedModel dog)
    {
        const int Rings = 20;
        const float HalfLength = 0.32f;
        // The trunk's axis lies 0.02 below the spine's bone. AsFlank in AddLeg repeats that 0.02
        // and has to follow any change.
        var spine = Bones[Spine].Y - 0.02f;
        // Pairs of radius and position for 21 rings, with t running from -1 at the rump to 1 at
        // the chest. The cosine crowds the rings towards the ends, where the radius falls fastest.
        // The radius is 0.142 at the middle, about 0.149 at t = 0.5 and 0 at both ends, which
        // closes the barrel. Max keeps a rounding error from sending a negative number to the
        // root.
        var profile = Enumerable
            .Range(0, Rings + 1)
            .Select(ring => -float.CosPi((float)ring / Rings))
            .Select(t => ((0.142f + 0.024f * t) * MathF.Sqrt(MathF.Max(1 - t * t * t * t, 0)), t * HalfLength));

        dog.Add(
                Lathe([.. profile], sides: 24).Turned(x: 90).At(y: spine),
                Coat,
                dog.Lengthwise(Hips, Spine, Chest),
                Hairs(0.9f, 0.64f)
            )
            .Add(Rod(Bones[Neck], Bones[Head], 0.115f, 0.105f, sides: 14), Fur, Neck, Hairs(0.7f, 0.3f))
            .Add(Blob(0.2f, 0.22f, 0.13f, sides: 16).At(0, spine - 0.025f, 0.275f), Bib, Chest, Hairs(0.55f, 0.3f));

        Colour Coat(Vector3 point)
        {
            // Scaling Z by 0.6 stretches the saddle along the back: its edge, 0.135 from the
            // centre, lies 0.225 away lengthwise.
            var fromSaddle = Vector2.Distance(new(point.Z * 0.6f, point.Y), new(-0.04f, spine + 0.13f));
            var back = Colour.Lerp(Saddle, Fur, Scalar.InverseLerp(0.09f, 0.135f, fromSaddle));
            // The pale belly is blended last, so it covers saddle and fur alike. It starts 0.06
            // below the axis and is full at 0.12.
            return Colour.Lerp(back, Bib, Scalar.InverseLerp(spine - 0.06f, spine - 0.12f, point.Y));
        }
    }

    /// <summary>
    /// Called with the right-hand bones, from the top down; AddBoth supplies the left leg. The tube
    /// starts inside the trunk, at 0.45 of the thigh's girth, is widest a third of the way along
    /// and narrows to 0.038. Both branches of Girth give exactly the thigh at one third, so no step
    /// shows there.
    /// </summary>
    private static void AddLeg(SkinnedModel dog, string upper, string lower, string foot, float thigh)
    {
        var (knee, ankle) = (Bones[lower], Bones[foot]);
        // The height is fixed, not taken from the ankle, so the paw meets the ground wherever that
        // bone sits.
        var paw = ankle with { Y = 0.032f, Z = ankle.Z + 0.015f };
        // Skin weights pass from the lower to the upper bone between 0.05 below the knee and 0.05
        // above it, which spreads the bend over 0.1 instead of creasing it.
        dog.AddBoth(
                Tube(
                        [Bones[upper] + new Vector3(-0.03f, 0.055f, 0), Bones[upper], knee, ankle.WithY(0.05f)],
                        Girth,
                        steps: 4,
                        sides: 14
                    )
                    .Shaded(AsFlank),
                Fur,
                dog.ByHeight((foot, ankle.Y), (lower, knee.Y - 0.05f), (upper, knee.Y + 0.05f)),
                Hairs(0.35f, 0.3f)
            )
            .AddBoth(Blob(0.1f, 0.074f, 0.115f, sides: 12).At(paw), Bib, foot, Hairs(0.3f, 0.1f))
            .AddBoth(
                Blob(0.034f, 0.046f, 0.05f, sides: 8).Row(3, x: 0.029f).At(paw + new Vector3(0, -0.009f, 0.044f)),
                Bib,
                foot
            );

        // It tapers into the flank, or the end of it would stand out there as a knob.
        float Girth(float share) =>
            share < 1 / 3f
                ? thigh * float.Lerp(0.45f, 1, float.SinPi(1.5f * share))
                : float.Lerp(thigh, 0.038f, MathF.Pow(1.5f * share - 0.5f, 0.7f));

        // The top of a leg is shaded as the flank that it grows out of.
        Vector3 AsFlank(Vector3 point, Vector3 normal)
        {
            // Points away from the trunk's axis. The cube keeps the sign of Z but stays small near
            // the middle, 0.01 at 0.1 against 0.08 at 0.2, so the direction swings fore or aft
            // only towards the ends.
            var flank = new Vector3(point.X, point.Y - Bones[Spine].Y + 0.02f, 10 * point.Z * point.Z * point.Z);
            // Zero at the knee and below, one at the top joint, so the lower leg keeps its own
            // shading.
            var share = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(knee.Y, Bones[upper].Y, point.Y));
            return Vector3.Lerp(normal, flank.Normalized, share * 0.85f).Normalized;
        }
    }

    /// <summary>Fur on a part of that girth and length in metres.</summary>
    private static Fabric Hairs(float girth, float length) =>
        Fabric.Fur(MathF.Round(girth / 0.0045f), MathF.Round(length / 0.024f));

    private static void AddTail(SkinnedModel dog)
    {
        // Lengthwise is given bones from back to front, as with Hips, Spine and Chest, so the
        // tail's go in reversed: 3, 2, 1. That makes the last entry the root.
        string[] bones = [.. Enumerable.Range(1, TailBones).Reverse().Select(AnimalProportions.Tail)];
        var root = Bones[bones[^1]];
        var tip = root.Z - 0.22f;
        // The tail is modelled straight back along Z and gets its lift and curl from poses. Its
        // last 0.06 is pale.
        dog.Add(
            Tube(
                [root, root.WithZ(tip + 0.1f), root.WithZ(tip)],
                share => float.Lerp(0.034f, 0.018f, share),
                steps: 4,
                sides: 10
            ),
            point => point.Z < tip + 0.06f ? Bib : Saddle,
            dog.Lengthwise(bones),
            Hairs(0.18f, 0.22f)
        );
    }

    private static void AddCollar(SkinnedModel dog)
    {
        // Band and studs share this tilt and place, each applied after the piece is arranged
        // around its own centre. A stud has to be moved out by 0.146 before Around, or all nine
        // would land on one spot.
        var (ring, place) = (Quaternion.Euler(42, 0, 0), Bones[Neck] + new Vector3(0, 0.018f, 0.012f));
        dog.Add(Torus(0.132f, 0.02f, sides: 18).Scaled(1, 1.6f, 1).Turned(ring).At(place), Palette.Tomato, Neck)
            .Add(
                Lathe([(0.017f, 0), (0.015f, 0.008f), (0.005f, 0.035f), (0, 0.038f)], sides: 6)
                    .Facing()
                    .At(z: -0.146f)
                    .Around(9)
                    .Turned(ring)
                    .At(place),
                Palette.Silver,
                Neck
            )
            .Add(Cylinder(0.028f, 0.008f, sides: 16).Facing().At(Bones[Neck] + Medal), Palette.Brass, Neck)
            .Add(
                Torus(0.016f, 0.005f, sides: 12).Turned(z: 90).At(Bones[Neck] + Medal + new Vector3(0, -0.03f, 0.006f)),
                Palette.Silver,
                Neck
            );
    }
}
