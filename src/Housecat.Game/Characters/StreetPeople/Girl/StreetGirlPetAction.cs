using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>Makes a fuss of the cat until she is interrupted.</summary>
public sealed class StreetGirlPetAction : CharacterAction
{
    // Seconds.
    private const float RemarkTime = 1.4f;
    private const float Afterglow = 5f;

    internal bool _periodicTalk;

    // Seconds between two remarks.
    internal float _periodicTalkMinCooldown = 3f;
    internal float _periodicTalkMaxCooldown = 6f;

    private Routine? _talk;

    protected override void OnActionBegin()
    {
        Play(StreetGirlAnimations.TalkWithCat, StreetGirlAnimations.BodyTop);
        Feel(Emotions.Happy);
        if (_periodicTalk)
            _talk ??= StartRoutine(PeriodicTalkAngry());
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (true)
            yield return Wait.PhysicsStep;
    }

    protected override void OnCompleteAction(bool success)
    {
        _talk?.Stop();
        _talk = null;
        FadeOut(StreetGirlAnimations.TalkWithCat, StreetGirlAnimations.BodyTop);
        Feel(Emotions.Happy, Afterglow);
    }

    private IEnumerator<Wait> PeriodicTalkAngry() =>
        KeepTalking(Emotions.TalkHappy, Emotions.Happy, RemarkTime, _periodicTalkMinCooldown, _periodicTalkMaxCooldown);
}
