/*
 * Relays a correct password with the butcher shop group and the opening of the street case with
 * the outside group.
 */
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Passwords;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action? OnCorrectPasswordEntered;
    public event Action? OnStreetCaseOpen;

    private void WirePasswords(PropWiring wire) =>
        wire.One<PasswordBoardLogic>(prop =>
            prop.OnCorrectPasswordEntered += () => wire.To(OnCorrectPasswordEntered)?.Invoke()
        );

    /// <summary>
    /// The case is found even while hidden, but the password board must be in play on entry.
    /// </summary>
    private void WireStreetCase(PropWiring wire) =>
        wire.One<StreetCase>(prop => prop.OnOpen += () => wire.To(OnStreetCaseOpen)?.Invoke(), inactiveToo: true);
}
