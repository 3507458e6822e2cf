/*
 * Collects the buttons once on waking and then serves them by type. The show, hide and dim calls
 * all go through the same lookup, which throws for a kind that is absent but does nothing for a
 * button since destroyed.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>Finds the on-screen buttons below it by kind. It knows only those that are active when it wakes.</summary>
public sealed class UserInterfaceButtonsContainer : Component
{
    private UserInterfaceButton[] userInterfaceButtons = [];

    public T GetInterfaceButton<T>()
        where T : UserInterfaceButton
    {
        // The first match in the array wins, so a second button of the same kind is never reached.
        foreach (var button in userInterfaceButtons)
            if (button is T found)
                return found;
        throw new InvalidOperationException($"{this} has no {typeof(T).Name}.");
    }

    public void ChangeInteractStateInterfaceButton<T>(bool state)
        where T : UserInterfaceButton => IfAlive<T>()?.ChangeInteractState(state);

    public void ShowInterfaceButton<T>(bool immediate = true)
        where T : UserInterfaceButton => IfAlive<T>()?.Show(immediate);

    public void HideInterfaceButton<T>(bool immediate = true)
        where T : UserInterfaceButton => IfAlive<T>()?.Hide(immediate);

    protected override void OnWake() => userInterfaceButtons = GetAllInChildren<UserInterfaceButton>();

    /// <summary>
    /// Callers may run while the interface is being torn down, when the array still refers to
    /// destroyed buttons.
    /// </summary>
    private T? IfAlive<T>()
        where T : UserInterfaceButton => GetInterfaceButton<T>() is { IsDestroyed: false } button ? button : null;
}
