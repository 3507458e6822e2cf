/*
 * Keeps the shared material that the fruit's renderer has at wake, so that ResetFruit can put it
 * back and switch the fruit on again for its next use.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Garden;

/// <summary>Makes a used fruit as good as new.</summary>
public sealed class PlantGrowFruitReseter : Component
{
    private MeshRenderer? _meshRenderer;
    private Material defaultMat;

    public void ResetFruit()
    {
        _meshRenderer?.SharedMaterial = defaultMat;
        SceneObject.SetActive(true);
    }

    protected override void OnWake()
    {
        // Inactive children are searched too, since a fruit's visual may be switched off.
        _meshRenderer = GetInChildren<MeshRenderer>(includeInactive: true);
        if (_meshRenderer is not null)
            defaultMat = _meshRenderer.SharedMaterial;
    }
}
