/*
 * Names the SitIdle clip and its two states, while TeacupIdling picks how long he sits and when he
 * may be deactivated.
 */
namespace Housecat.Game.Characters.StreetPeople.Teaman;

/// <summary>Sits with his cup.</summary>
public sealed class TeamanSitIdleAction : TeacupIdling
{
    internal int _sittingState;
    internal int _sittedState;

    protected override int DoingState => _sittingState;
    protected override int DoneState => _sittedState;
    protected override int State => TeamanAnimations.SitIdle;
}
