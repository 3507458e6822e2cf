using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Fires;

/// <summary>A web that a lighter burns away.</summary>
public sealed class SpiderWeb : Component
{
    /// <summary>Its last flare-up, which outlives it.</summary>
    internal ParticleSystem[] flares = [];

    /// <summary>What the fire leaves on the walls, hidden until then.</summary>
    internal SceneObject? soot;

    public event Action? OnKill;

    public bool IsKilled { get; private set; }

    public void Kill()
    {
        IsKilled = true;
        foreach (var flare in flares)
        {
            flare.Transform.SetParent(null);
            flare.Play();
        }
        soot?.Transform.SetParent(null);
        soot?.SetActive(true);
        OnKill?.Invoke();
        SceneObject.SetActive(false);
    }
}
