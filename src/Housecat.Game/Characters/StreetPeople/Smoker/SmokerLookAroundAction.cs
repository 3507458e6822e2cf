/*
 * Plays the LookAround clip for as long as TeacupPastime's duration, five seconds by default, and
 * names Idle as the state that the base plays when it tidies up.
 */
namespace Housecat.Game.Characters.StreetPeople.Smoker;

/// <summary>Looks up and down the street.</summary>
public sealed class SmokerLookAroundAction : TeacupPastime
{
    internal int _lookingState;
    internal int _lookedState;

    protected override int DoingState => _lookingState;
    protected override int DoneState => _lookedState;
    protected override int State => SmokerAnimations.LookAround;
    protected override int RestingState => SmokerAnimations.Idle;
}
