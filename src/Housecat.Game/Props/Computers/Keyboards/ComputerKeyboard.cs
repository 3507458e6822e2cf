/*
 * Turns state changes of the key buttons into text events and click sounds. OnEnable subscribes
 * Report to each key's button, and Report reads the KeyChar beside the button that changed;
 * ComputerLogic listens to both events.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Computers.Keyboards;

/// <summary>Reports its keys, with a click, while it is enabled.</summary>
public sealed class ComputerKeyboard : Component
{
    /// <summary>
    /// Walked again in OnDisable, so a key removed while the keyboard is enabled would stay
    /// subscribed.
    /// </summary>
    internal List<ComputerKey> _keyboardKeys = [];

    private AudioEventSystem _audioEventSystem;

    public event Action<string>? OnKeyPressed;
    public event Action<string>? OnKeyReleased;

    public bool IsKeyPressed { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => _keyboardKeys.ForEach(key => key.ButtonLinear.OnStateChanged += Report);

    protected override void OnDisable() => _keyboardKeys.ForEach(key => key.ButtonLinear.OnStateChanged -= Report);

    private void Report(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // State 1 is a press and any other value counts as a release.
        IsKeyPressed = state == 1;
        (IsKeyPressed ? OnKeyPressed : OnKeyReleased)?.Invoke(button.Require<ComputerKey>().KeyChar);
        var click = IsKeyPressed ? _audioEventSystem.KeyboardButtonPush : _audioEventSystem.KeyboardButtonRelease;
        _audioEventSystem.PlayOnObject(click, button.SceneObject);
    }
}
