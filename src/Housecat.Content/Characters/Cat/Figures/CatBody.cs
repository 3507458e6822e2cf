using Housecat.Content.Kit;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Faces;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Cat.Figures;

/// <summary>The bones, the coat and the face of one whole cat, ready to be moved.</summary>
internal sealed class CatBody
{
    /// <summary>To the one that it is modelled with, for the look of a toy.</summary>
    private const float HeadSize = 1.2f;

    /// <summary>Metres of detail that its shadow lacks, as does the cat itself from afar.</summary>
    private const float FarDetail = 0.028f;

    private readonly Transform[] _bones;

    public CatBody(CatLook look, SceneObject parent)
    {
        Figure = Prop.Named("Figure").Under(parent);
        _bones = CatFigure.Bones.Build(Figure);
        Bone(Head).LocalScale = new(HeadSize);
        var shapes = Shapes(look);
        Skins =
        [
            AddSkin("Coat", shapes.Coat, CatFigure.CoatMaterial(look)),
            AddSkin("Features", shapes.Features, CatFigure.FeaturesMaterial()),
            AddSkin("Whiskers", (shapes.Whiskers, null), CatFigure.WhiskersMaterial()),
        ];
        Skins[1].CastsShadows = Skins[2].CastsShadows = false;
        Face = Figure.SceneObject.Add(new BlendshapeAnimator { _renderer = Skins[0] });
        Figure.With(
            new Eyelids
            {
                _face = Face,
                _eyes =
                [
                    (Bone(RightEye), Bone(RightUpperLid), Bone(RightLowerLid)),
                    (Bone(LeftEye), Bone(LeftUpperLid), Bone(LeftLowerLid)),
                ],
                _blinkShape = CatFigure.Blink,
                _rest = look.Lids,
                _shut = new(-22, -20, 0),
            }
        );
    }

    public Prop Figure { get; }

    public SkinnedMeshRenderer[] Skins { get; }

    public BlendshapeAnimator Face { get; }

    /// <summary>With those for the distance. Whiskers are too thin to be made coarser.</summary>
    public static ((Mesh, Mesh?) Coat, (Mesh, Mesh?) Features, Mesh Whiskers) Shapes(CatLook look)
    {
        return (WithFarShape(CatFigure.Coat(look)), WithFarShape(CatFigure.Features(look)), CatFigure.Whiskers(look));

        static (Mesh, Mesh?) WithFarShape(Mesh mesh) =>
            (mesh, Shared<Mesh>.Get((mesh, FarDetail), () => mesh.Coarsened(FarDetail)));
    }

    public Transform Bone(string name) => _bones[CatFigure.Bones.IndexOf(name)];

    private SkinnedMeshRenderer AddSkin(string name, (Mesh Near, Mesh? Far) shape, Material material) =>
        Figure
            .Point(name)
            .SceneObject.Add(
                new SkinnedMeshRenderer
                {
                    Mesh = shape.Near,
                    FarMesh = shape.Far,
                    Bones = _bones,
                    SharedMaterial = material,
                }
            );
}
