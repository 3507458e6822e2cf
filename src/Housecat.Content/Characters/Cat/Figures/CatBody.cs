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
        Skins =
        [
            AddSkin("Coat", CatFigure.Coat(look), CatFigure.CoatMaterial(look)),
            AddSkin("Features", CatFigure.Features(look), CatFigure.FeaturesMaterial()),
            AddSkin("Whiskers", CatFigure.Whiskers(look), CatFigure.WhiskersMaterial()),
        ];
        Skins[1].CastsShadows = Skins[2].CastsShadows = false;
        // They are too thin to be made coarser.
        Skins[2].FarMesh = null;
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

    public Transform Bone(string name) => _bones[CatFigure.Bones.IndexOf(name)];

    private SkinnedMeshRenderer AddSkin(string name, Mesh mesh, Material material) =>
        Figure
            .Point(name)
            .SceneObject.Add(
                new SkinnedMeshRenderer
                {
                    Mesh = mesh,
                    FarMesh = Shared<Mesh>.Get((mesh, FarDetail), () => mesh.Coarsened(FarDetail)),
                    Bones = _bones,
                    SharedMaterial = material,
                }
            );
}
