using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>Sets the blend shapes of a face by name, from 0 to 1. Names that the mesh lacks are ignored.</summary>
public sealed class BlendshapeAnimator : Behaviour
{
    internal SkinnedMeshRenderer _renderer;
    internal BlendshapeTarget[] _blendshapes = [];
    internal bool _inLateUpdate;

    /// <summary>The shape of a start.</summary>
    internal string? _startledShape;

    /// <summary>Scales the shapes that follow transforms.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>0 to 1: how much of a start drowns out the mood.</summary>
    public float Start { get; set; }

    /// <summary>-1 if there is none.</summary>
    public int GetBlendshapeID(string? name) =>
        string.IsNullOrEmpty(name) ? -1 : _renderer.Mesh?.IndexOfBlendShape(name) ?? -1;

    public void SetBlendShape(string? name, float value) =>
        _renderer.SetBlendShapeWeight(GetBlendshapeID(name), value * BlendShape.FullWeight);

    public float GetBlendShape(string? name) =>
        _renderer.GetBlendShapeWeight(GetBlendshapeID(name)) / BlendShape.FullWeight;

    protected override void OnFrame()
    {
        if (!_inLateUpdate)
            ApplyTargets();
    }

    protected override void OnLateFrame()
    {
        if (_inLateUpdate)
            ApplyTargets();
    }

    private void ApplyTargets()
    {
        foreach (var target in _blendshapes)
            target.Apply(this, Weight * (1 - Start));
        SetBlendShape(_startledShape, Start * Weight);
    }
}
