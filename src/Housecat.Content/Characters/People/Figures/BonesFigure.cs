/*
 * Builds one skinned mesh of white bones from a person's proportions and shares it among callers.
 * The skull is placed in head sizes through HumanFace, while the trunk and limbs are strung
 * between the skeleton's joints with thicknesses of their own. Only right-hand joints are read;
 * AddBoth supplies the left.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Content.Kit.Modelling.Shapes;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>The cartoon skeleton that a shock shows inside a person.</summary>
internal static class BonesFigure
{
    private const int Ribs = 4;
    private const int Vertebrae = 9;

    /// <summary>
    /// The proportions are the only input in the key. Anything else that came to shape the mesh
    /// would have to join them.
    /// </summary>
    public static Mesh Of(HumanProportions proportions) =>
        Shared<Mesh>.Get(
            (nameof(BonesFigure), proportions),
            () =>
            {
                var model = new SkinnedModel(proportions.ToSkeleton());
                AddSkull(model, new HumanFace(proportions));
                AddTrunk(model);
                AddLimbs(model);
                return model.ToMesh("Bones");
            }
        );

    /// <summary>
    /// Sockets, nose and the lines between teeth are dark solids set into the white, not holes, so
    /// pushing them back would bury them. The lower blob follows the head too, not the jaw.
    /// </summary>
    private static void AddSkull(SkinnedModel model, HumanFace face) =>
        model
            .Add(face.Place(Blob(0.76f, 0.68f, 0.72f, sides: 12).At(y: 0.56f)), Colour.White, Head)
            .Add(face.Place(Blob(0.42f, 0.3f, 0.42f, sides: 8).At(0, 0.22f, 0.1f)), Colour.White, Head)
            .AddBoth(face.Place(Sphere(0.105f, sides: 8).At(0.155f, 0.5f, 0.27f)), Palette.Ink, Head)
            .Add(face.Place(Sphere(0.045f, sides: 6).At(0, 0.35f, 0.3f)), Palette.Ink, Head)
            .Add(face.Place(Block(0.02f, 0.11f, 0.08f).At(0, 0.14f, 0.275f).Row(3, x: 0.08f)), Palette.Ink, Head);

    private static void AddTrunk(SkinnedModel model)
    {
        var (hips, neck, shoulder) = (model.Skeleton[Hips], model.Skeleton[Neck], model.Skeleton[RightUpperArm]);
        var skinning = model.TrunkSkinning;
        // The counter is a float so that the division keeps its fraction: nine pieces, an eighth
        // of the way apart, with one at each end.
        for (var i = 0f; i < Vertebrae; i++)
            model.Add(
                Blob(0.055f, 0.04f, 0.05f, sides: 6).At(Vector3.Lerp(hips, neck, i / (Vertebrae - 1))),
                Colour.White,
                skinning
            );
        for (var i = 0; i < Ribs; i++)
        {
            // The second rib is the widest at 0.72 of the shoulder's distance; the others are
            // 0.66, 0.66 and 0.6. Flattened before it is moved, or its place would be squashed as
            // well.
            var rib = Torus(shoulder.X * (0.72f - 0.06f * Math.Abs(i - 1)), 0.012f, sides: 12).Scaled(1, 1, 0.7f);
            model.Add(rib.At(Vector3.Lerp(hips, neck, 0.78f - 0.13f * i)), Colour.White, skinning);
        }
        model
            .AddBoth(Rod(neck.WithY(shoulder.Y), shoulder, 0.013f, sides: 5), Colour.White, Chest)
            .AddBoth(
                Blob(0.13f, 0.11f, 0.06f, sides: 8).Turned(z: 25).At(hips + Vector3.Right * 0.07f),
                Colour.White,
                Hips
            );
    }

    public static void AddLimbs(SkinnedModel model)
    {
        (string Bone, string End)[] longBones =
        [
            (RightUpperArm, RightLowerArm),
            (RightLowerArm, RightHand),
            (RightHand, RightFingers),
            (RightUpperLeg, RightLowerLeg),
            (RightLowerLeg, RightFoot),
            (RightFoot, RightToes),
        ];
        // Each bone follows a single joint, so it stays straight when the limb bends.
        foreach (var (bone, end) in longBones)
        {
            var (from, to) = (model.Skeleton[bone], model.Skeleton[end]);
            model.AddBoth(Rod(from, to, 0.014f, sides: 5), Colour.White, bone);
            // Knobs stop short of the joints, leaving those of neighbouring bones apart.
            foreach (var along in new[] { 0.08f, 0.92f })
                model.AddBoth(
                    Blob(0.06f, 0.04f, 0.045f, sides: 6).At(Vector3.Lerp(from, to, along)),
                    Colour.White,
                    bone
                );
        }
    }
}
