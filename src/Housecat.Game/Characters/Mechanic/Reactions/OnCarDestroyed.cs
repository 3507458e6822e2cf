using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic.Reactions;

/// <summary>Runs to see the wreck. A cat that stands there and looks him in the face gets the blame.</summary>
public sealed class OnCarDestroyed : CulpritSearch
{
    /// <summary>The cosine of 60 degrees.</summary>
    private const float FaceToFace = 0.5f;

    internal int _moveToLocation;
    internal int _lookingAtCarState;
    internal int _lookedAtDestroyedCarState;

    /// <summary>Seconds.</summary>
    internal float _duration;

    /// <summary>Seeing the cat doesn't settle it yet.</summary>
    public override bool IsCatBlamed => false;

    public bool IsCatLookingAtCharacter() =>
        Ground.Alignment(Body.Forward, CatHead.Position - Body.Position) > FaceToFace
        && Ground.Alignment(Body.Forward, -CatHead.Forward) > FaceToFace;

    /// <summary>He is too shocked to be angry yet, and does not forget a cat that he saw here before.</summary>
    protected override void OnActionBegin()
    {
        Mover.StopInPlaceMoving();
        Mover.StopMoving();
        Locator.SetTargetLocation(_moveToLocation);
        Blackboard.SetValue(_lookingAtCarState, true);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        Mover.SetMovementSpeed(isRunning: true);
        yield return Wait.For(MoveByPath(needToStopAtEnd: true));
        yield return TurnTo(Module<CarStateSensor>().Car.Position);

        Mover.CanMove = false;
        SearchCat();
        Play(MechanicAnimatons.CarDestroyed);
        Say(Voice.ThirdActionSound);
        yield return Pause(_duration);

        if (CatWasSeen && IsCatLookingAtCharacter())
        {
            Feel(Emotions.Angry);
            Say(Voice.AngryCatFindingSound);
            yield return Wait.For(DrawWrench());
        }

        Blackboard.SetValue(_lookedAtDestroyedCarState, true);
    }

    protected override void OnCompleteAction(bool success)
    {
        StopSearch();
        Mover.CanMove = true;
        Module<CarStateSensor>().ResetSensor();
        Blackboard.SetValue(_lookingAtCarState, false);

        // With the wrench out, the throw that follows calms him down. Without it nothing else would.
        if (!CatWasSeen || !Can.IsShowed)
            LetItGo();
        if (!success && !Can.IsShowed)
            StopFeeling(Emotions.Angry);
    }
}
