/*
 * Gives one chore two moods: with _isSad set he plays the wreck clip and its sound, otherwise he
 * reads the manual, which the clip's events bring out and put away. GarageChore has turned him to
 * the point before WorkAtPoint runs.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>Compares the car with its manual, or mourns it.</summary>
public sealed class LookingAtCar : GarageChore
{
    internal int _lookingAtCarState;
    internal int _lookedAtCarState;
    internal float _duration;
    internal bool _isSad;

    protected override int DoingState => _lookingAtCarState;
    protected override int DoneState => _lookedAtCarState;

    private PropCue Book =>
        field ??= new(Animator, Module<BookWeapon>(), MechanicAnimationEvents.BookOut, MechanicAnimationEvents.BookIn);

    protected override IEnumerator<Wait> WorkAtPoint()
    {
        Play(_isSad ? MechanicAnimatons.CarDestroyed : MechanicAnimatons.LookAtCar);
        Say(_isSad ? Voice.ThirdActionSound : Voice.SecondActionSound);
        if (!_isSad)
            Book.Listen();
        yield return Pause(_duration);
    }

    protected override void TidyUp()
    {
        // Harmless in the sad case too: removing a handler that was never added does nothing, and
        // the book is hidden only if shown.
        Book.PutAway();
        base.TidyUp();
    }
}
