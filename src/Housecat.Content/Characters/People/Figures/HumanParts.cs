using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>The limbs that every person has, fitted to a skeleton. Radii are in metres.</summary>
public static class HumanParts
{
    private const int LimbSides = 12;

    /// <summary>Metres either side of a joint over which the skin passes from one bone to the next.</summary>
    private const float JointBlend = 0.05f;

    /// <summary>The middle of the right fist, from the wrist. What it grips runs along Z.</summary>
    public static Vector3 Fist => new(-0.024f, -0.073f, 0);

    extension(SkinnedModel model)
    {
        public Skinning TrunkSkinning =>
            model.ByHeight(
                (Hips, model.Skeleton[Hips].Y),
                (Spine, model.Skeleton[Spine].Y + JointBlend),
                (Chest, model.Skeleton[Chest].Y + JointBlend)
            );

        public Skinning LegSkinning => model.Jointed(RightLowerLeg, RightUpperLeg);

        public Skinning ArmSkinning
        {
            get
            {
                var (upper, lower) = (model.Skeleton.IndexOf(RightUpperArm), model.Skeleton.IndexOf(RightLowerArm));
                var elbow = model.Skeleton[RightLowerArm];
                var along = (model.Skeleton[RightHand] - elbow).Normalized;
                return point =>
                    BoneWeight.Between(
                        upper,
                        lower,
                        Scalar.SmoothStep(0, 1, 0.5f + Vector3.Dot(point - elbow, along) / JointBlend / 2)
                    );
            }
        }

        /// <summary>
        /// Bends with the trunk above the hips, and swings with the legs below them: a skirt, an apron, a long coat.
        /// </summary>
        public Skinning SkirtSkinning
        {
            get
            {
                var (bones, trunk) = (model.Skeleton, model.TrunkSkinning);
                var (hips, knee) = (bones[Hips].Y, bones[RightLowerLeg]);
                return point =>
                {
                    var legs = Scalar.SmoothStep(
                        0,
                        1,
                        Scalar.InverseLerp(hips + JointBlend, knee.Y + 3 * JointBlend, point.Y)
                    );
                    if (legs == 0)
                        return trunk(point);

                    var right = Scalar.SmoothStep(0, 1, Scalar.InverseLerp(-1.3f * knee.X, 1.3f * knee.X, point.X));
                    var shin = 0.55f * Scalar.InverseLerp(knee.Y + JointBlend, knee.Y - 2 * JointBlend, point.Y);
                    var (thighs, shins) = (legs * (1 - shin), legs * shin);
                    return shin == 0
                        ? new BoneWeight(
                            new Vector4(1 - legs, legs * right, legs * (1 - right), 0),
                            bones.IndexOf(Hips),
                            bones.IndexOf(RightUpperLeg),
                            bones.IndexOf(LeftUpperLeg)
                        )
                        : new BoneWeight(
                            new Vector4(thighs * right, thighs * (1 - right), shins * right, shins * (1 - right)),
                            bones.IndexOf(RightUpperLeg),
                            bones.IndexOf(LeftUpperLeg),
                            bones.IndexOf(RightLowerLeg),
                            bones.IndexOf(LeftLowerLeg)
                        );
                };
            }
        }

        /// <param name="weave">The sleeves' fabric, given its stitches across and along.</param>
        public SkinnedModel AddSleeves(
            Colour cloth,
            Colour cuff,
            float shoulder,
            float wrist,
            Func<float, float, Fabric>? weave = null,
            Fabric cuffs = default
        )
        {
            var (top, elbow, end) = (
                model.Skeleton[RightUpperArm] - new Vector3(0.2f, 0.4f, 0) * shoulder,
                model.Skeleton[RightLowerArm],
                model.Skeleton[RightHand]
            );
            var along = (end - top).Normalized;
            var (joint, upper, lower) = (
                float.Lerp(shoulder, wrist, 0.45f),
                Vector3.Dot(elbow - top, along),
                Vector3.Dot(end - elbow, along) - wrist
            );
            var aside = elbow - top - along * upper;
            return model
                // In one piece, so that it bends and doesn't break.
                .AddBoth(
                    Limb(
                            top,
                            end,
                            [
                                .. Contours.Arc(shoulder, -90, 0, 3),
                                (float.Lerp(shoulder, joint, 0.5f), upper * 0.5f),
                                .. Enumerable.Range(-2, 5).Select(row => (joint, upper + row * JointBlend / 2)),
                                (float.Lerp(joint, wrist, 0.4f), upper + lower * 0.55f),
                                (wrist, upper + lower),
                                (wrist * 0.6f, upper + lower + wrist * 0.7f),
                            ],
                            sides: LimbSides
                        )
                        .Warped(point =>
                        {
                            var at = Vector3.Dot(point - top, along);
                            return point + aside * Scalar.Clamp01(at < upper ? at / upper : 1 - (at - upper) / lower);
                        }),
                    cloth,
                    model.ArmSkinning,
                    weave?.Invoke(36, 46) ?? default
                )
                // Fills a bent elbow, which would be squashed without it.
                .AddBoth(
                    Limb(elbow, end, [.. Contours.Arc(joint * 0.96f, -90, 45, 7)], sides: LimbSides),
                    cloth,
                    RightLowerArm,
                    weave?.Invoke(36, 14) ?? default
                )
                // It is closed round the hand's root, which turns in it: a cat looks into a sleeve from below.
                .AddBoth(
                    Lathe(
                            [(0.75f, -0.5f), (1.06f, -0.36f), (1.1f, 0.05f), (0.98f, 0.4f), (0.72f, 0.42f), (0, 0.02f)],
                            sides: 12
                        )
                        .Scaled(wrist)
                        .Turned(Quaternion.FromTo(Vector3.Up, end - elbow))
                        .At(end - along * 0.012f),
                    point => cuff.Darker(0.45f * InCuff(point)),
                    model.Rigid(RightLowerArm),
                    cuffs
                );

            float InCuff(Vector3 point)
            {
                var fromEnd = point - end;
                var beside = fromEnd - along * Vector3.Dot(fromEnd, along);
                return Scalar.InverseLerp(0.95f, 0.4f, beside.Length() / wrist)
                    * Scalar.InverseLerp(-0.5f, -0.3f, Vector3.Dot(fromEnd, along) / wrist);
            }
        }

        /// <summary>Bare forearms, under sleeves rolled up above the elbow.</summary>
        /// <param name="brawn">Multiplies their thickness.</param>
        public SkinnedModel AddRolledSleeves(
            Colour cloth,
            Colour lining,
            Colour skin,
            float brawn = 1,
            Func<float, float, Fabric>? weave = null
        )
        {
            var (elbow, wrist) = (model.Skeleton[RightLowerArm], model.Skeleton[RightHand]);
            var shoulder = model.Skeleton[RightUpperArm] - new Vector3(0.015f, 0.03f, 0);
            var joint = 0.058f * brawn;
            var hem = Vector3.Distance(shoulder, elbow) * 0.72f;
            var shade = Colour.Lerp(cloth.Darker(0.3f), Palette.Slate, 0.25f);
            return model
                // Flat over the shoulder, or a raised arm would show it as the end of a bolster.
                .AddBoth(
                    Limb(
                            Vector3.Zero,
                            Vector3.Up,
                            [
                                .. Contours.Arc(0.092f * brawn, -90, 0, 3).Select(at => (at.Item1, at.Item2 * 0.7f)),
                                .. Enumerable
                                    .Range(1, 6)
                                    .Select(row => (float.Lerp(0.092f, 0.084f, row / 6f) * brawn, hem * row / 6f)),
                            ],
                            sides: 16
                        )
                        .Warped(point =>
                        {
                            var drawn = 1 + 0.055f * SleeveFold(point, hem);
                            return point * new Vector3(drawn, 1, drawn);
                        })
                        .Turned(Quaternion.FromTo(Vector3.Up, elbow - shoulder))
                        .At(shoulder),
                    point =>
                        Colour.Lerp(
                            cloth,
                            shade,
                            Scalar.Clamp01(
                                0.1f
                                    - 0.6f
                                        * SleeveFold(
                                            Quaternion.FromTo(elbow - shoulder, Vector3.Up) * (point - shoulder),
                                            hem
                                        )
                            )
                        ),
                    model.Rigid(RightUpperArm),
                    weave?.Invoke(64, 44) ?? default
                )
                .AddBoth(
                    Limb(shoulder, elbow, TurnedUp(0.087f * brawn, hem, joint), sides: 16),
                    lining,
                    RightUpperArm,
                    weave?.Invoke(64, 8) ?? default
                )
                // In one piece, round a ball that keeps a bent elbow from being squashed.
                .AddBoth(
                    Tube(
                        [
                            Vector3.Lerp(elbow, shoulder, 0.3f),
                            elbow,
                            Vector3.Lerp(elbow, wrist, 0.3f),
                            Vector3.Lerp(elbow, wrist, 0.65f),
                            wrist,
                        ],
                        Curve.Smooth((0, joint * 1.04f), (0.25f, joint), (0.5f, 0.068f * brawn), (1, 0.034f)).Evaluate,
                        steps: 4,
                        sides: 14
                    ),
                    skin,
                    model.ArmSkinning,
                    Fabric.Skin
                )
                .AddBoth(Sphere(joint * 0.97f, sides: 14).At(elbow), skin, RightLowerArm, Fabric.Skin);
        }

        /// <param name="girth">Multiplies the thickness of the fingers.</param>
        /// <param name="sides">Of each finger.</param>
        public SkinnedModel AddHands(Colour skin, float girth = 1, int sides = 10)
        {
            new HandShapes(model.Skeleton, skin, girth, sides).AddTo(model);
            return model;
        }

        public SkinnedModel AddLegs(Colour cloth, float thigh, float calf, float ankle, Fabric fabric = default)
        {
            const float Slant = 0.017f;
            var (hip, knee, foot) = (
                model.Skeleton[RightUpperLeg],
                model.Skeleton[RightLowerLeg],
                model.Skeleton[RightFoot]
            );
            var radius = Curve.Smooth(
                (0, thigh),
                (0.5f, calf * 0.86f),
                (0.65f, calf),
                (0.88f, ankle),
                (1, ankle * 1.1f)
            );
            return model.AddBoth(
                Tube([hip, knee, foot], radius.Evaluate, steps: 4, sides: 14).Warped(Bulge),
                cloth,
                model.LegSkinning,
                fabric
            );

            // A calf swells to the back, and a shin is nearly straight.
            Vector3 Bulge(Vector3 at)
            {
                var along = Scalar.Clamp01((knee.Y - at.Y) / (knee.Y - foot.Y));
                return at - Vector3.Forward * (Slant * float.SinPi(MathF.Pow(along, 0.8f)));
            }
        }

        /// <summary>
        /// From inside a shoe up into a trouser leg, which is closed round them: a cat looks into it whenever a foot is
        /// lifted.
        /// </summary>
        /// <param name="hem">The trouser leg's height and radius there.</param>
        public SkinnedModel AddSocks(Colour wool, (float Y, float Radius) hem, Colour lining)
        {
            var ankle = model.Skeleton[RightFoot];
            return model
                .AddBoth(
                    Tube(
                        [ankle + Vector3.Down * 0.035f, ankle + Vector3.Up * 0.02f, ankle.WithY(hem.Y + 0.03f)],
                        MathF.Min(hem.Radius * 0.72f, 0.045f),
                        steps: 2,
                        sides: LimbSides
                    ),
                    wool,
                    model.Jointed(RightFoot, RightLowerLeg),
                    Fabric.Ribbed(22)
                )
                .AddBoth(
                    Disc(hem.Radius, sides: 14).Turned(x: 180).At(ankle.WithY(hem.Y + 0.012f)),
                    lining,
                    RightLowerLeg
                );
        }

        public SkinnedModel AddShoes(Colour upper, Colour sole, float width, float length)
        {
            var ankle = model.Skeleton[RightFoot];
            var middle = new Vector3(ankle.X, 0, length * 0.24f);
            // The soles of somebody who lies there are at the height of a cat's eyes.
            foreach (var (at, size, share) in new[] { (-0.29f, 0.2f, 0.5f), (0.17f, 0.46f, 0.72f) })
                model.AddBoth(
                    Blob(width * share, 0.016f, length * size, squareness: 0.4f, sides: 8)
                        .At(middle + new Vector3(0, 0.003f, length * at)),
                    sole.Darker(0.25f),
                    RightFoot
                );
            var foot = new Vector3(width / 2, ankle.Y * 1.1f, length / 2);
            return model
                .AddBoth(
                    Lathe([(0, 0), (0.92f, 0), (1, 0.25f), (1, 0.75f), (0.9f, 1)], sides: 20)
                        .Warped(point => OnFoot(point.WithY(0)).WithY(point.Y))
                        .Scaled(foot.X * 1.08f, 0.028f, foot.Z * 1.04f)
                        .At(middle),
                    sole,
                    RightFoot
                )
                .AddBoth(
                    Dome(1, sides: 20).Warped(OnFoot).Scaled(foot.X, foot.Y, foot.Z).At(middle.WithY(0.018f)),
                    upper,
                    RightFoot
                );
        }

        /// <summary>A cap over the toes of a shoe of that size.</summary>
        /// <param name="from">How much of the shoe is before it: 0 at its middle, 1 at its tip.</param>
        public Shape Toecap(float width, float length, float from)
        {
            var ankle = model.Skeleton[RightFoot];
            return Sheet(
                    10,
                    4,
                    (u, v) =>
                    {
                        var z = float.Lerp(from, 1, MathF.Sqrt(v));
                        var x = -float.CosPi(u) * MathF.Sqrt(1 - z * z);
                        return OnFoot(new Vector3(x, MathF.Sqrt(MathF.Max(1 - z * z - x * x, 0)), z));
                    }
                )
                .Scaled(width / 2 + 0.004f, ankle.Y * 1.1f + 0.004f, length / 2 + 0.004f)
                .At(ankle.X, 0.018f, length * 0.24f);
        }

        /// <summary>Round the line from a joint to the next.</summary>
        /// <param name="profile">Radii, and metres from the first joint.</param>
        private static Shape Limb(
            Vector3 from,
            Vector3 to,
            ReadOnlySpan<(float Radius, float Along)> profile,
            int sides = 14
        ) => Lathe(profile, sides).Turned(Quaternion.FromTo(Vector3.Up, to - from)).At(from);

        /// <summary>
        /// From -1, where a short sleeve falls in, to 1: folds that wind from under the arm to the shoulder, and bulge
        /// over the cuff.
        /// </summary>
        /// <param name="point">From the shoulder, with the elbow above it.</param>
        private static float SleeveFold(Vector3 point, float hem)
        {
            var (along, turn) = (Scalar.Clamp01(point.Y / hem), MathF.Atan2(point.X, point.Z));
            var winding = MathF.Cos(along * 9 + 2 * turn + MathF.Sin(turn + 1)) * (0.45f + 0.55f * along);
            return Scalar.SmoothStep(0, 1, point.Y / (0.25f * hem)) * (0.85f * winding + 0.25f * along - 0.1f);
        }

        /// <summary>The end of a sleeve, folded over twice, and closed round the arm.</summary>
        private static (float Radius, float Along)[] TurnedUp(float radius, float hem, float arm)
        {
            const float Fold = 0.007f;
            const float Height = 0.052f;
            return
            [
                (radius - Fold, hem - Height),
                (radius + Fold * 0.7f, hem - Height + Fold * 0.5f),
                (radius + Fold * 1.3f, hem - Height + Fold * 2),
                (radius + Fold * 1.2f, hem - Fold),
                (radius + Fold * 0.4f, hem + Fold * 0.4f),
                (radius - Fold, hem),
                (arm * 0.9f, hem - Fold),
            ];
        }

        /// <summary>From a ball to a shoe: broad at the ball of the foot, and high at the instep.</summary>
        private static Vector3 OnFoot(Vector3 point)
        {
            var ahead = point.Z / 2 + 0.5f;
            return new Vector3(
                point.X * float.Lerp(0.82f, 1, Scalar.SmoothStep(0, 1, ahead * 1.4f)),
                MathF.Pow(MathF.Max(point.Y, 0), 0.7f) * float.Lerp(1.12f, 0.62f, Scalar.SmoothStep(0, 1, ahead)),
                point.Z
            );
        }

        private Skinning Jointed(string lower, string upper) =>
            model.ByHeight(
                (lower, model.Skeleton[lower].Y - JointBlend),
                (upper, model.Skeleton[lower].Y + JointBlend)
            );
    }
}
