using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Fires;

/// <summary>A web that a lighter burns away.</summary>
public sealed class SpiderWeb : Component
{
    /// <summary>Its last flare-up, which outlives it.</summary>
    internal ParticleSystem[] _flares = [];

    /// <summary>What the fire leaves on the walls, hidden until then.</summary>
    internal SceneObject? _soot;

    public event Action? OnKill;

    public bool IsKilled { get; private set; }

    public void Kill()
    {
        IsKilled = true;
        foreach (var flare in _flares)
        {
            flare.Transform.SetParent(null);
            flare.Play();
        }
        _soot?.Transform.SetParent(null);
        _soot?.SetActive(true);
        OnKill?.Invoke();
        SceneObject.SetActive(false);
    }
}
