using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>The limbs that every person has, fitted to a skeleton. Radii are in metres.</summary>
public static class HumanParts
{
    private const int LimbSides = 10;

    /// <summary>Metres either side of a joint over which the skin passes from one bone to the next.</summary>
    private const float JointBlend = 0.05f;

    /// <summary>The middle of the right fist, from the wrist. What it grips runs along Z.</summary>
    public static Vector3 Fist => new(-0.012f, -0.085f, 0);

    extension(SkinnedModel model)
    {
        public Skinning TrunkSkinning =>
            model.ByHeight(
                (Hips, model.Skeleton[Hips].Y),
                (Spine, model.Skeleton[Spine].Y + JointBlend),
                (Chest, model.Skeleton[Chest].Y + JointBlend)
            );

        public Skinning ArmSkinning => model.Jointed(RightLowerArm, RightUpperArm);

        public Skinning LegSkinning => model.Jointed(RightLowerLeg, RightUpperLeg);

        /// <summary>Bends with the trunk above the hips, and swings with the legs below them: a skirt, an apron, a long coat.</summary>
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

        public SkinnedModel AddSleeves(Colour cloth, Colour cuff, float shoulder, float wrist)
        {
            var (top, end) = (
                model.Skeleton[RightUpperArm] - new Vector3(0.2f, 0.4f, 0) * shoulder,
                model.Skeleton[RightHand]
            );
            var along = (end - top).Normalized;
            return model
                .AddBoth(Sphere(shoulder * 1.1f, sides: 12).At(top), cloth, RightUpperArm)
                .AddBoth(
                    Tube(
                        [top, model.Skeleton[RightLowerArm], end - along * wrist],
                        shoulder,
                        wrist,
                        steps: 5,
                        sides: LimbSides
                    ),
                    cloth,
                    model.ArmSkinning
                )
                .AddBoth(
                    Torus(wrist * 0.75f, wrist * 0.36f, sides: LimbSides)
                        .Turned(Quaternion.FromTo(Vector3.Down, along))
                        .At(end - along * 0.012f),
                    cuff,
                    RightLowerArm
                );
        }

        /// <summary>Bare forearms, under sleeves rolled up above the elbow.</summary>
        /// <param name="brawn">Multiplies their thickness.</param>
        public SkinnedModel AddRolledSleeves(Colour cloth, Colour lining, Colour skin, float brawn = 1)
        {
            var (elbow, wrist) = (model.Skeleton[RightLowerArm], model.Skeleton[RightHand]);
            var shoulder = model.Skeleton[RightUpperArm] - new Vector3(0.015f, 0.03f, 0);
            var roll = Vector3.Lerp(shoulder, elbow, 0.72f);
            var across = Quaternion.FromTo(Vector3.Down, wrist - elbow);
            var flesh = Curve.Smooth((0, 0.06f * brawn), (0.35f, 0.06f * brawn), (0.6f, 0.068f * brawn), (1, 0.042f));
            return model
                .AddBoth(Sphere(0.094f * brawn, sides: 12).At(shoulder), cloth, RightUpperArm)
                .AddBoth(
                    Rod(shoulder, Vector3.Lerp(shoulder, roll, 0.8f), 0.086f * brawn, 0.076f * brawn, sides: 12),
                    cloth,
                    RightUpperArm
                )
                .AddBoth(Torus(0.066f, 0.026f, sides: 12).Scaled(brawn).Turned(across).At(roll), lining, RightUpperArm)
                .AddBoth(
                    Tube([roll, elbow, wrist], flesh.Evaluate, steps: 5, sides: LimbSides),
                    skin,
                    model.ArmSkinning
                );
        }

        /// <summary>Large and soft, with the palms turned in. The fingers curl about Z.</summary>
        public SkinnedModel AddHands(Colour skin)
        {
            var (wrist, knuckles) = (model.Skeleton[RightHand], model.Skeleton[RightFingers]);
            model
                .AddBoth(
                    Blob(0.056f, 0.115f, 0.1f, squareness: 0.2f, sides: 10)
                        .Turned(z: 12)
                        .At(Vector3.Lerp(wrist, knuckles, 0.55f)),
                    skin,
                    RightHand
                )
                .AddBoth(
                    Rod(
                        wrist + new Vector3(0, -0.035f, 0.03f),
                        wrist + new Vector3(-0.016f, -0.078f, 0.066f),
                        0.02f,
                        0.016f,
                        sides: 6
                    ),
                    skin,
                    RightHand
                );
            foreach (
                var (across, length) in new[] { (0.035f, 0.06f), (0.012f, 0.068f), (-0.012f, 0.062f), (-0.034f, 0.05f) }
            )
            {
                var root = knuckles + Vector3.Forward * across;
                model.AddBoth(
                    Tube(
                        [
                            root,
                            root + new Vector3(0.002f, -0.6f * length, 0),
                            root + new Vector3(-0.014f, -length, across * 0.12f),
                        ],
                        0.016f,
                        0.0135f,
                        steps: 1,
                        sides: 6
                    ),
                    skin,
                    RightFingers
                );
            }
            return model;
        }

        public SkinnedModel AddLegs(Colour cloth, float thigh, float calf, float ankle)
        {
            var bones = model.Skeleton;
            var radius = Curve.Smooth((0, thigh), (0.5f, calf * 0.95f), (0.66f, calf), (1, ankle));
            return model.AddBoth(
                Tube(
                    [bones[RightUpperLeg], bones[RightLowerLeg], bones[RightFoot]],
                    radius.Evaluate,
                    steps: 5,
                    sides: LimbSides
                ),
                cloth,
                model.LegSkinning
            );
        }

        public SkinnedModel AddShoes(Colour upper, Colour sole, float width, float length)
        {
            var ankle = model.Skeleton[RightFoot];
            var middle = new Vector3(ankle.X, 0, length * 0.24f);
            // The soles of somebody who lies there are at the height of a cat's eyes.
            foreach (var (at, size) in new[] { (-0.3f, 0.28f), (0.17f, 0.46f) })
                model.AddBoth(
                    Blob(width * 0.72f, 0.016f, length * size, squareness: 0.6f, sides: 8)
                        .At(middle + new Vector3(0, 0.003f, length * at)),
                    sole.Darker(0.25f),
                    RightFoot
                );
            return model
                .AddBoth(
                    Blob(width * 1.06f, 0.03f, length * 1.04f, squareness: 0.3f, sides: 12).At(middle.WithY(0.014f)),
                    sole,
                    RightFoot
                )
                .AddBoth(
                    Dome(1, sides: 14).Scaled(width / 2, ankle.Y * 1.05f, length / 2).At(middle.WithY(0.018f)),
                    upper,
                    RightFoot
                );
        }

        private Skinning Jointed(string lower, string upper) =>
            model.ByHeight(
                (lower, model.Skeleton[lower].Y - JointBlend),
                (upper, model.Skeleton[lower].Y + JointBlend)
            );
    }
}
