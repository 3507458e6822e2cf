using Housecat.Game.Actors.Faces;
using Housecat.Game.Characters.Granny.Recoveries;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>Lies there until she is back on her feet, and sulks afterwards.</summary>
public sealed class StreetGirlStandUpAction : WaitForStandUpAction
{
    /// <summary>Seconds.</summary>
    internal float _angryFaceDuration = 5f;

    protected override void OnCompleteAction(bool success)
    {
        Feel(Emotions.Angry, _angryFaceDuration);
        base.OnCompleteAction(success);
    }
}
