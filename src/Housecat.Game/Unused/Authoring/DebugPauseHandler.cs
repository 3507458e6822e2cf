using Housecat.Engine.Input;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For developers: a key stops the game's time, and starts it again.</summary>
public sealed class DebugPauseHandler : Behaviour
{
    internal InputAction _pauseInput;

    protected override void OnStart()
    {
        _pauseInput.Performed += _ => Time.TimeScale = Time.TimeScale > 0f ? 0f : 1f;
        _pauseInput.Enable();
    }

    protected override void OnDestroy() => _pauseInput.Disable();
}
