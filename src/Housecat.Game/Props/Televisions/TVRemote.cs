/*
 * Listens to five buttons while enabled, clicks at each state they report, and on a press raises
 * the event that belongs to the button. It changes nothing on the television itself; that is left
 * to whoever subscribes. Construct has to come before the first button report, because the handler
 * uses the audio system unchecked.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Televisions;

/// <summary>Turns presses of its five buttons into orders for the television.</summary>
public sealed class TVRemote : Component
{
    /// <summary>Null for a remote that belongs to no set.</summary>
    internal TV? _tv;

    internal ButtonLinear power;
    internal ButtonLinear channelUp;
    internal ButtonLinear channelDown;
    internal ButtonLinear volumeUp;
    internal ButtonLinear volumeDown;

    private AudioEventSystem _audioEventSystem;

    public event Action? OnPowerOn;
    public event Action? OnPowerOff;
    public event Action? OnChannelUp;
    public event Action? OnChannelDown;
    public event Action? OnVolumeUp;
    public event Action? OnVolumeDown;

    private ButtonLinear[] Buttons => [power, channelUp, channelDown, volumeUp, volumeDown];

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnEnable() => Array.ForEach(Buttons, button => button.OnStateChanged += HandleButton);

    protected override void OnDisable() => Array.ForEach(Buttons, button => button.OnStateChanged -= HandleButton);

    private void HandleButton(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        // Only state 1 gives an order; any other state just plays the release sound.
        if (state == 1)
            OrderOf(button)?.Invoke();
        var click = state == 1 ? _audioEventSystem.TVRemoteButtonPush : _audioEventSystem.TVRemoteButtonRelease;
        _audioEventSystem.PlayOnObject(click, button.SceneObject);
    }

    /// <summary>
    /// Power is the case left over when the other four do not match. A set that is on gives
    /// OnPowerOff; a set that is off, or no set, gives OnPowerOn. An event without subscribers
    /// comes back as null, which the caller's ?. skips.
    /// </summary>
    private Action? OrderOf(PhysicController button) =>
        button == channelUp ? OnChannelUp
        : button == channelDown ? OnChannelDown
        : button == volumeUp ? OnVolumeUp
        : button == volumeDown ? OnVolumeDown
        : _tv is { IsTVOn: true } ? OnPowerOff
        : OnPowerOn;
}
