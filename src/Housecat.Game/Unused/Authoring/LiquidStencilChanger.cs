/*
 * Numbers the scene's liquid containers and writes each number as a stencil reference, logging the
 * old and new values in a single report.
 */
using System.Text;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Liquids;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For setting a scene up: gives each active container a stencil reference of its own.</summary>
public sealed class LiquidStencilChanger : Component
{
    private const int MostContainers = 255;

    public void ChangeStencils()
    {
        var containers = Scene.FindAll<LiquidContainer>();
        // Checked before any change, so too many containers leave every reference as it was. With
        // the full 255 the references run from 0 to 254.
        if (containers.Length > MostContainers)
        {
            Log.Error(
                $"Too many liquid containers ({containers.Length}/{MostContainers}). Please remove some of them."
            );
            return;
        }

        var report = new StringBuilder("Stencil's updated:\n");
        foreach (var (index, container) in containers.Index())
        {
            // Must come before the assignment, as it reads the old reference.
            report.Append($"{container.SceneObject.Name}: {container.StencilRef} -> {index}\n");
            container.StencilRef = index;
        }
        Log.Info(report.ToString());
    }
}
