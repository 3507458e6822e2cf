/*
 * Plays one random reaction to the television while she sits. Watch runs React between its waits,
 * and React picks one of four routines, runs it to its end and returns her to the idle clip. The
 * busy and sleeping flags are raised only for that time, and OnCompleteAction lowers them too, in
 * case she is interrupted halfway.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Granny.Television;

public sealed partial class SitToWatchTV
{
    // Seconds.
    private const float MoodTime = 2f;
    private const float LaughTime = 1.6f;
    private const float CooTime = 2f;
    private const float GaspTime = 0.1f;
    private const float GrumbleTime = 1.1f;
    private const float NoddingOffTime = 10f;
    private const float WakingTime = 1.4f;

    private FeltBlows Blows => field ??= Module<FeltBlows>();

    private IEnumerator<Wait> React()
    {
        Blackboard.SetValue(busyBlackboardState, true);
        StopFeeling(Emotions.Happy);
        // The list holds methods, not routines, so only the picked one is called.
        yield return Wait.For(Runtime.Random.Pick<Func<IEnumerator<Wait>>>([Laugh, Cute, Why, Sleep])());
        Blackboard.SetValue(busyBlackboardState, false);
        Play(GrannyAnimations.TVIdle);
    }

    private IEnumerator<Wait> Laugh()
    {
        Play(GrannyAnimations.TVLaugh);
        Say(Voice.SecondActionSound);
        yield return Pause(LaughTime);
        Feel(Emotions.Happy, MoodTime);
    }

    private IEnumerator<Wait> Cute()
    {
        Play(GrannyAnimations.TVCute);
        Say(Voice.ThirdActionSound);
        yield return Pause(CooTime);
        Feel(Emotions.Happy, MoodTime);
    }

    private IEnumerator<Wait> Why()
    {
        Play(GrannyAnimations.TVWhy);
        // The voice comes 0.1 seconds after the clip starts, and the sad mood 1.1 seconds after
        // that.
        yield return Pause(GaspTime);
        Say(Voice.FirstActionSound);
        yield return Pause(GrumbleTime);
        Feel(Emotions.Sad, MoodTime);
    }

    /// <summary>The cat on the table wakes her at once, and so does its paw.</summary>
    private IEnumerator<Wait> Sleep()
    {
        var noddedOffAt = Time.Now;
        // Comparing times makes only a blow since she nodded off count. It then stays true for the
        // rest of the nap, while the cat's leaving the table makes its half false again.
        bool IsWoken() => IsCatOnTable() || Blows.JumpedAt > noddedOffAt;

        // Stays off for the whole nap, until RestoreIK here or in OnCompleteAction.
        IK.SetGlobalWeight(0f);
        Blackboard.SetValue(sleepingBlackboardState, true);
        Play(GrannyAnimations.TVFallSleep);
        Say(Voice.FourthActionSound);
        yield return Pause(NoddingOffTime, IsWoken);
        Play(GrannyAnimations.TVIdleSleep);
        yield return Pause(sleepDurationRange.RandomBetween(), IsWoken);
        Play(GrannyAnimations.TVWakeUp);
        yield return Pause(WakingTime, IsWoken);
        Blackboard.SetValue(sleepingBlackboardState, false);
        RestoreIK();
    }
}
