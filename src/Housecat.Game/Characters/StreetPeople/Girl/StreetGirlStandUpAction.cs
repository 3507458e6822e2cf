using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Dog.Legs;
using Housecat.Game.Characters.People.Recoveries;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>Lies there until she is back on her feet, and sulks afterwards.</summary>
public sealed class StreetGirlStandUpAction : WaitForStandUpAction
{
    /// <summary>Seconds.</summary>
    internal float _angryFaceDuration = 5f;

    /// <summary>Null on the plain human rig, which plants its feet by other means.</summary>
    private LocomotionFootIK? Feet => Module<ActorAI>().GetModule<LocomotionFootIK>();

    protected override void OnActionBegin()
    {
        base.OnActionBegin();
        Feet?.IsForceIgnore = true;
    }

    protected override void OnCompleteAction(bool success)
    {
        Feel(Emotions.Angry, _angryFaceDuration);
        base.OnCompleteAction(success);
        Feet?.IsForceIgnore = false;
    }
}
