/*
 * Holds the actor in a fright for four seconds while he looks at the fire that FireNearbySensor
 * has found and, unless he is seated, turns to it. Prepare sets the face and starts the clip, Work
 * times it, and TidyUp fades the same clip on the same layer, frees the look and leaves him sad.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>Throws up his arms at a fire.</summary>
public sealed class PanicAction : Chore
{
    /// <summary>Seconds.</summary>
    private const float PanicTime = 4f;

    internal int _panickingState;
    internal int _panickedState;

    /// <summary>Then he can't turn round to the fire.</summary>
    internal bool _isSeated;

    protected override int DoingState => _panickingState;
    protected override int DoneState => _panickedState;

    protected override void Prepare()
    {
        Face.Startle();
        RestoreIK();
        Play(PasserByAnimations.Panic, PasserByAnimations.Fright);
    }

    protected override IEnumerator<Wait> Work()
    {
        // With no fire to face the work ends here, so neither the turn nor the pause is run.
        if (Module<FireNearbySensor>().Fire is not { } fire)
            yield break;
        Look.SetLookAtTarget(fire.FireSoundCenter);
        if (!_isSeated)
            yield return TurnTo(fire.Transform.Position);
        yield return Pause(PanicTime);
    }

    protected override void TidyUp()
    {
        FadeOut(PasserByAnimations.Panic, PasserByAnimations.Fright);
        Look.FreeLookAtTarget();
        Feel(Emotions.Sad);
    }
}
