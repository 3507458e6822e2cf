/*
 * Keeps the girl turned to the cat with her hand held out, until something else ends the action.
 * The start sets up the animation, face, gaze and hand, and may start a second routine for her
 * remarks. The main loop only turns her, and completion stops the remarks and takes back the rest.
 */
using Housecat.Engine.Maths;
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

    /// <summary>The cosine of how far to her side the cat may go before she turns after it.</summary>
    private const float WithinSight = 0.85f;

    internal bool _periodicTalk;

    // Seconds between two remarks.
    internal float _periodicTalkMinCooldown = 3f;
    internal float _periodicTalkMaxCooldown = 6f;

    private Routine? _talk;

    private StrokingHand Hand => field ??= Module<StrokingHand>();

    protected override void OnActionBegin()
    {
        Play(StreetGirlAnimations.TalkWithCat, StreetGirlAnimations.BodyTop);
        Feel(Emotions.Happy);
        Look.SetLookAtTarget(CatHead);
        Hand.IsOffered = true;
        // Started only if none is held, so that two routines never talk over each other.
        if (_periodicTalk)
            _talk ??= StartRoutine(PeriodicTalkAngry());
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        // Has no end of its own, so the cleaning up must stand in OnCompleteAction and not after
        // the loop.
        while (true)
        {
            // 0.85 is the cosine of about 32 degrees: a cat 20 degrees to her side is left alone,
            // and at 40 degrees she turns.
            if (Ground.Alignment(Body.Forward, CatHead.Position - Body.Position) < WithinSight)
                yield return TurnTo(CatHead.Position);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        // The talk runs beside the main loop and has to be stopped by hand. Clearing the field
        // lets the next run start a new one.
        _talk?.Stop();
        _talk = null;
        Hand.IsOffered = false;
        Look.FreeLookAtTarget();
        FadeOut(StreetGirlAnimations.TalkWithCat, StreetGirlAnimations.BodyTop);
        Feel(Emotions.Happy, Afterglow);
    }

    private IEnumerator<Wait> PeriodicTalkAngry() =>
        KeepTalking(Emotions.TalkHappy, Emotions.Happy, RemarkTime, _periodicTalkMinCooldown, _periodicTalkMaxCooldown);
}
