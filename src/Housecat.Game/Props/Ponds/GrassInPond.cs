/*
 * Feeds the two paw positions to one material that the grass renderers share. Waking clones the
 * material, sets the radius once and hands the clone to the renderers; after that the late frame
 * rewrites the positions in the clone, and the renderers need no further change.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;

namespace Housecat.Game.Props.Ponds;

/// <summary>Tells a pond's grass where the paws are, so that it bends away from them.</summary>
public sealed class GrassInPond : Behaviour
{
    public static readonly ShaderProperty SpherePositionA = "_SpherePositionA";
    public static readonly ShaderProperty SpherePositionB = "_SpherePositionB";
    public static readonly ShaderProperty SphereRadius = "_SphereRadius";

    internal Material grassMaterial;
    internal MeshRenderer[] grassRenderers = [];

    /// <summary>Metres.</summary>
    [SetByContent]
    internal float pawColliderSize = 0.1f;

    private Locomotion? _locomotion;
    private Material _material;

    public void Construct(Locomotion? locomotion) => _locomotion = locomotion;

    protected override void OnWake()
    {
        // Writing to a clone leaves the source material, and whatever else uses it, as it was.
        _material = grassMaterial.Clone();
        _material.SetFloat(SphereRadius, pawColliderSize);
        foreach (var renderer in grassRenderers)
            renderer.SharedMaterial = _material;
    }

    protected override void OnLateFrame()
    {
        // Without a cat or its rig, the last positions stay in the material.
        if (_locomotion?.Rig is not { } rig)
            return;
        _material.SetVector(SpherePositionA, new Vector4(rig.LeftPid.Transform.Position, 0f));
        _material.SetVector(SpherePositionB, new Vector4(rig.RightPid.Transform.Position, 0f));
    }
}
