using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Dog.Chasing;

/// <summary>Glares at the cat for a while, then makes up its mind to bite.</summary>
public sealed class DogObserveCatDetection : CharacterAction, ICatSuspicion
{
    /// <summary>Seconds.</summary>
    [SetByContent]
    internal float _waitBeforePunish = 3f;

    public bool IsCatBlamed => Status == ActionStatus.Running;

    protected override void OnActionBegin() => Feel(Emotions.Angry);

    protected override IEnumerator<Wait> OnPerformAction()
    {
        yield return Pause(_waitBeforePunish);
        BlameTheCat();
    }
}
