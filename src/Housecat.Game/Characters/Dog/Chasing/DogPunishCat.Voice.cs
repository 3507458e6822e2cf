using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Dog.Chasing;

// Barks come from the clips and from the chase, and share one pause.
public sealed partial class DogPunishCat
{
    /// <summary>Seconds from a bark on the run to its growl.</summary>
    private const float BarkTime = 1.4f;

    // Seconds.
    internal float _periodicTalkMinCooldown = 3f;
    internal float _periodicTalkMaxCooldown = 6f;
    internal float _barkingMinInterval = 0.64f;

    private float _barkingLastTime;
    private Routine? _angryTalk;

    private bool MayBark => Time.Now - _barkingLastTime >= _barkingMinInterval;

    protected override void OnWake() => Animator.OnReceivedEvent += OnAnimationEvent;

    protected override void OnDestroy() => Animator.OnReceivedEvent -= OnAnimationEvent;

    private void OnAnimationEvent(string name)
    {
        if (name == DogAnimationEvents.OnBark && MayBark)
            Bark();
    }

    private void Bark()
    {
        _barkingLastTime = Time.Now;
        Say(Voice.AngryCatFindingSound);
    }

    /// <summary>Loud while it runs, and only baring its teeth once it is there.</summary>
    private void Snarl()
    {
        if (!IsAtSafePoint(CatHead.Position, Reach))
        {
            _angryTalk ??= StartRoutine(PeriodicTalkAngry());
            return;
        }
        StopAngryTalk();
        // Each change of face starts a timer, so one that is showing already is left alone.
        if (!Face.IsState(Emotions.Angry))
            Feel(Emotions.Angry);
    }

    private void StopAngryTalk()
    {
        _angryTalk?.Stop();
        _angryTalk = null;
    }

    private IEnumerator<Wait> PeriodicTalkAngry()
    {
        while (true)
        {
            while (!MayBark)
                yield return Wait.Frame;
            Feel(Emotions.TalkAngry);
            Bark();
            yield return Wait.Seconds(BarkTime);
            Feel(Emotions.Angry, _periodicTalkMaxCooldown);
            Say(Voice.FourthActionSound);
            yield return Wait.Seconds(Utilities.RandomBetween(_periodicTalkMinCooldown, _periodicTalkMaxCooldown));
        }
    }
}
