using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Switches its object off a while after it starts.</summary>
public sealed class DelayedDeactivate : Behaviour
{
    /// <summary>Seconds.</summary>
    internal float delay;

    protected override void OnStart() => After(delay, () => SceneObject.SetActive(false));
}
