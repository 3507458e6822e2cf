using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.People.Recoveries;

namespace Housecat.Game.Characters.StreetPeople.Teaman;

/// <summary>Lies there without his cup, then takes his seat again and sulks.</summary>
public sealed class TeamanStandupAction : WaitForStandUpAction
{
    /// <summary>The blackboard flag that the fall lowers.</summary>
    internal int _resetState;

    /// <summary>Seconds.</summary>
    internal float _angryFaceDuration = 5f;

    protected override void OnActionBegin()
    {
        base.OnActionBegin();
        Module<TeacupWeapon>().Hide();
        Blackboard.SetValue(_resetState, false);
    }

    protected override void OnCompleteAction(bool success)
    {
        Feel(Emotions.Angry, _angryFaceDuration);
        Module<TeacupWeapon>().Show();
        Play(TeamanAnimations.SitIdle);
    }
}
