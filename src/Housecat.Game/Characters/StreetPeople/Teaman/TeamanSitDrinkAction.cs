/*
 * Names the SitDrink clip and its two states for TeacupPastime, which times the sip, five seconds
 * by default, and then plays SitIdle again.
 */
namespace Housecat.Game.Characters.StreetPeople.Teaman;

/// <summary>Takes a sip.</summary>
public sealed class TeamanSitDrinkAction : TeacupPastime
{
    internal int _drinkingState;
    internal int _drankState;

    protected override int DoingState => _drinkingState;
    protected override int DoneState => _drankState;
    protected override int State => TeamanAnimations.SitDrink;
    protected override int RestingState => TeamanAnimations.SitIdle;
}
