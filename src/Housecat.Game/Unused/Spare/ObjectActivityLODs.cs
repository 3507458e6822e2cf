using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Unused.Spare;

/// <summary>Gives a prop one look while it is awake and another while it sleeps.</summary>
public sealed class ObjectActivityLODs : Component, IActivationHandler
{
    internal Renderer[] renderersOnActive = [];
    internal Renderer[] renderersOnInactive = [];

    public void OnActivateObject() => Show(isAwake: true);

    public void OnDeactivateObject() => Show(isAwake: false);

    private void Show(bool isAwake)
    {
        foreach (var renderer in renderersOnActive)
            renderer.Enabled = isAwake;
        foreach (var renderer in renderersOnInactive)
            renderer.Enabled = !isAwake;
    }
}
