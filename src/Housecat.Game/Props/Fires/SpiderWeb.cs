using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Fires;

/// <summary>A web that a lighter burns away.</summary>
public sealed class SpiderWeb : Component
{
    public event Action? OnKill;

    public bool IsKilled { get; private set; }

    public void Kill()
    {
        IsKilled = true;
        OnKill?.Invoke();
        SceneObject.SetActive(false);
    }
}
