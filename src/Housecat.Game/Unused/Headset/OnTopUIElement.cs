using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Something that an extra camera draws over the scene while it is shown.</summary>
public sealed class OnTopUIElement : Component
{
    public event Action? OnShown;
    public event Action? OnHidden;

    public bool IsEnabled { get; private set; }

    public void EnableUI()
    {
        IsEnabled = true;
        OnShown?.Invoke();
    }

    public void DisableUI()
    {
        IsEnabled = false;
        OnHidden?.Invoke();
    }
}
