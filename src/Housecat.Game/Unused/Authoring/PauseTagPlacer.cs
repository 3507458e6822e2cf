using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Unused.Headset;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Marks everything drawn below its object to be hidden by the pause screen.</summary>
public sealed class PauseTagPlacer : Component
{
    public void Place()
    {
        foreach (var renderer in GetAllInChildren<Renderer>(includeInactive: true))
            if (renderer.Get<PauseTag>() is null)
                renderer.SceneObject.Add(new PauseTag { isNeedToHide = true });
    }
}
