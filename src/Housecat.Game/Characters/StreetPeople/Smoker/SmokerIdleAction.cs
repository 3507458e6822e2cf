/*
 * Loops nothing itself: it names the Idle clip and its two states, and TeacupIdling times the wait
 * and raises the flag that lets him be deactivated.
 */
namespace Housecat.Game.Characters.StreetPeople.Smoker;

/// <summary>Stands about with his cigarette.</summary>
public sealed class SmokerIdleAction : TeacupIdling
{
    internal int _stayingState;
    internal int _stayedState;

    protected override int DoingState => _stayingState;
    protected override int DoneState => _stayedState;
    protected override int State => SmokerAnimations.Idle;
}
