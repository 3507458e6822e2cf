/*
 * Holds the instance ids of the depth texture's users: registering one switches the texture on,
 * and removing the last switches it off. Initializing and deinitializing both forget the users and
 * go back to activateDepthAtStart, so users must register after the feature has been initialized.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Rendering;

namespace Housecat.Game.Application.Rendering;

/// <summary>Keeps the camera's depth texture, which costs a copy, only while somebody needs it.</summary>
public sealed class DepthRenderingFeature : ConfigurableRendererFeature
{
    internal bool activateDepthAtStart;

    private readonly HashSet<int> _depthUsageObjects = [];
    private GraphicsSystem? _graphics;

    public void RegisterDepthUsage(Component user)
    {
        // A set, so a user that registers twice is still released by one call to
        // UnregisterDepthUsage.
        _depthUsageObjects.Add(user.InstanceId);
        _graphics?.KeepsDepthTexture = true;
    }

    public void UnregisterDepthUsage(Component user)
    {
        _depthUsageObjects.Remove(user.InstanceId);
        _graphics?.KeepsDepthTexture = _depthUsageObjects.Count > 0;
    }

    protected override bool OnInitialize()
    {
        _graphics = Runtime.Current.Graphics;
        Reset();
        return true;
    }

    protected override void OnDeinitailize() => Reset();

    private void Reset()
    {
        _graphics?.KeepsDepthTexture = activateDepthAtStart;
        _depthUsageObjects.Clear();
    }
}
