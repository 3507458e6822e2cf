/*
 * Collects the toon materials of the renderers below it at the start, then moves their drawing
 * order on request. The shifts are relative, so RenderHandsOverEverything and RenderHandsAsDefault
 * must be called in pairs, or the order drifts.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Unused.Headset;

/// <summary>Moves the toon materials below it to the end of the drawing order, and back.</summary>
public sealed class HandVisualController : Behaviour
{
    private const int OpaqueShift = 1002;
    private const int OtherShift = 2;

    private readonly List<CelvaneMaterial> _materials = [];

    public void RenderHandsOverEverything() => Shift(1);

    public void RenderHandsAsDefault() => Shift(-1);

    protected override void OnStart()
    {
        foreach (var renderer in GetAllInChildren<Renderer>())
            renderer.SharedMaterials = Array.ConvertAll(renderer.SharedMaterials, Collect);
    }

    private Material Collect(Material material)
    {
        if (!CelvaneMaterial.IsCelvaneMaterial(material))
            return material;
        // Cloning keeps the shift off materials shared with other objects. A name with "(Clone)"
        // is taken as already separate.
        var own = material.Name.Contains("(Clone)") ? material : material.Clone();
        // A material listed twice would be shifted twice per call.
        if (!_materials.Exists(known => known.SourceMaterial == own))
            _materials.Add(new CelvaneMaterial(own));
        return own;
    }

    private void Shift(int direction)
    {
        // The mode is read anew in each call, so it must be the same on the way back: an opaque
        // material at 2000 goes to 3002 and returns.
        foreach (var material in _materials)
            material.RenderOrder +=
                direction * (material.RenderingMode == CVRenderingMode.Opaque ? OpaqueShift : OtherShift);
    }
}
