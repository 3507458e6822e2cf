using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Paints;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>
/// A character's hair. It tells the hair's shader where the scalp is, as a capsule that follows the head.
/// </summary>
public sealed class HairGrowRotation : ActorModule
{
    private static readonly ShaderProperty CapsulePoint = "_HairCapsulePoint";
    private static readonly ShaderProperty CapsuleAxis = "_HairCapsuleAxis";
    private static readonly ShaderProperty CapsuleInverse = "_HairCapsuleInverse";
    private static readonly ShaderProperty CapsuleHeight = "_HairCapsuleHeight";
    private static readonly ShaderProperty CapsuleRadius = "_HairCapsuleRadius";
    private static readonly ShaderProperty HairColour = "_HairColor";

    internal Transform _headBone;
    internal SkinnedMeshRenderer _renderer;

    /// <summary>The capsule, in the head bone's space.</summary>
    internal Vector3 _offset;
    internal Vector3 _axis = Vector3.Up;
    internal Vector3 _inverse = Vector3.One;

    [SetByContent]
    internal float _height = 1;

    [SetByContent]
    internal float _radius = 0.4f;

    internal Colour _hairColor;
    internal Colour _cuttedHairColor;
    internal HairBunBreaker? _hairBunBreaker;

    /// <summary>The clipper's blade passes through it.</summary>
    internal Collider? _earsCollider;
    internal CharacterPaintableContainer _paintableContainer;

    public Colour CuttedHairColor => _cuttedHairColor;
    public HairBunBreaker? HairBunBreaker => _hairBunBreaker;
    public Collider? EarsCollider => _earsCollider;
    public CharacterPaintableContainer PaintableContainer => _paintableContainer;

    protected override void OnStart() => _paintableContainer.StartPaintProgress(PaintableCategory.Hair);

    // The ragdoll and the gaze turn the head after the late hooks. A posed mesh is in its renderer's own space.
    protected override void OnBeforeRender()
    {
        var point = _renderer.Transform.InverseTransformPoint(_headBone.TransformPoint(_offset));
        var axis = _renderer.Transform.Rotation.Inverted * (_headBone.Rotation * _axis);
        foreach (var material in _renderer.SharedMaterials)
        {
            material.SetVector(CapsulePoint, point);
            material.SetVector(CapsuleAxis, axis);
            material.SetVector(CapsuleInverse, _inverse);
            material.SetFloat(CapsuleHeight, _height);
            material.SetFloat(CapsuleRadius, _radius);
            material.SetColour(HairColour, _hairColor);
        }
    }
}
