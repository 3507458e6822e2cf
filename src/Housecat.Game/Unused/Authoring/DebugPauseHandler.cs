using Housecat.Engine.Input;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For developers: a key stops the game's time, and starts it again.</summary>
public sealed class DebugPauseHandler : Behaviour
{
    internal InputAction pauseInput;

    protected override void OnStart()
    {
        pauseInput.Performed += _ => Time.TimeScale = Time.TimeScale > 0f ? 0f : 1f;
        pauseInput.Enable();
    }

    protected override void OnDestroy() => pauseInput.Disable();
}
