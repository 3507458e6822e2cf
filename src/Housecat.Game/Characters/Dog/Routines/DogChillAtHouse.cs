using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Dog.Routines;

/// <summary>
/// Sits or lies down by the dog house. It stays down afterwards, until <see cref="DogStopChillAtHouse"/> or a fall.
/// </summary>
public sealed class DogChillAtHouse : DogRestAction
{
    /// <summary>The blackboard flag that lets the dog be switched off while the cat is far away.</summary>
    internal int _isCanBeDeactivated;
    internal int _chilledAtHouseBlackboardState;
    internal Vector3 _sittingDirection;

    // Seconds.
    internal Vector2 _sittingDurationRange;

    [SetByContent]
    internal float _stayToSitDuration = 1f;

    internal bool _disableEmotionOnStart;
    internal bool _isSleeping;
    internal string _stayToSitStateName = nameof(DogAnimations.StayToSit);

    protected override void OnActionBegin()
    {
        IK.SetGlobalWeight(0f);
        if (_disableEmotionOnStart)
            StopFeeling(Emotions.Angry);
        if (_forceOpenEyes)
            Face.BlinkController.IsForceOpen = true;
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Mover.CanMove = false;
        Blackboard.SetValue(_chillingAtHouseBlackboardState, true);
        // Even a turn of nothing starts a step, which would get a seated dog up.
        if (!IsSeated)
            yield return Wait.For(SitDown());
        Blackboard.SetValue(_isCanBeDeactivated, true);
        yield return Pause(_sittingDurationRange.RandomBetween());
        Blackboard.SetValue(_chilledAtHouseBlackboardState, true);
    }

    protected override void OnCompleteAction(bool success)
    {
        Blackboard.SetValue(_isCanBeDeactivated, false);
        if (!success && Ragdoll.IsFallen)
            End();
    }

    private IEnumerator<Wait> SitDown()
    {
        yield return TurnAlong(_sittingDirection);
        Legs.TargetGlueBlend = 0f;
        Play(Hash(_stayToSitStateName));
        yield return Pause(_stayToSitDuration);
        Say(_isSleeping ? Voice.ThirdActionSound : Voice.FirstActionSound);
        Play(Hash(_sitStateName));
    }

    private void End()
    {
        EndRest();
        RestoreIK();
        Voice.StopCharacterSound();
    }
}
