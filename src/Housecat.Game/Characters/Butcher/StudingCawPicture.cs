/*
 * Runs the picture-gazing chore with one clip and one spoken sound. It brings out no prop, so it
 * leaves Prepare and TidyUp to the base.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Characters.Butcher;

/// <summary>Ponders the chart of cuts on the wall.</summary>
public sealed class StudingCawPicture : AbsorbingChore
{
    internal int cawPictureStudingState;
    internal int cawPictureStudiedState;
    internal float _duration;

    /// <summary>He faces along its forward axis.</summary>
    internal Transform _direction;

    protected override int DoingState => cawPictureStudingState;
    protected override int DoneState => cawPictureStudiedState;

    protected override IEnumerator<Wait> Work()
    {
        Mover.StopMoving();
        // The turn is waited out first, so that he faces the picture before he speaks.
        yield return TurnAlong(_direction.Forward);
        Say(Voice.FifthActionSound);
        Play(ButcherAnimations.StudingPicture);
        yield return Pause(_duration);
    }
}
