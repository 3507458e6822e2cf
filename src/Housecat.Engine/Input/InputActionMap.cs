/*
 * Groups actions so that they can be found by name and switched on or off together.
 */
namespace Housecat.Engine.Input;

/// <summary>A named set of actions, looked up by name.</summary>
public sealed class InputActionMap(string name, params InputAction[] actions)
{
    public string Name { get; } = name;

    public IReadOnlyList<InputAction> Actions { get; } = actions;

    /// <summary>
    /// Case matters, and the first of several equal names wins.
    /// </summary>
    public InputAction this[string actionName] =>
        Actions.FirstOrDefault(action => action.Name == actionName)
        ?? throw new KeyNotFoundException($"The input map \"{Name}\" has no action \"{actionName}\".");

    public void Enable()
    {
        foreach (var action in Actions)
            action.Enable();
    }

    /// <summary>
    /// An action that is pressed at this moment raises Cancelled.
    /// </summary>
    public void Disable()
    {
        foreach (var action in Actions)
            action.Disable();
    }
}
