/*
 * Turns her along _direction, brings out the broom, starts the sweeping animation and a voice
 * line, and waits for _duration. Work ends with the broom still shown and the IK weight at zero;
 * TidyUp undoes both.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Granny.Routines;

/// <summary>Gets the broom out and sweeps.</summary>
public sealed class SweepingEntrance : Chore
{
    internal int sweepingBlackboardState;
    internal int sweepedBlackboardState;
    internal float _duration;

    /// <summary>She sweeps along its forward axis.</summary>
    internal Transform _direction;

    protected override int DoingState => sweepingBlackboardState;

    protected override int DoneState => sweepedBlackboardState;

    protected override IEnumerator<Wait> Work()
    {
        yield return TurnAlong(_direction.Forward);
        // Comes after the turn and before the animation, which then plays without IK bending the
        // pose.
        IK.SetGlobalWeight(0f);
        Module<BroomWeapon>().Show();
        Play(GrannyAnimations.Sweeping);
        Say(Voice.FifthActionSound);
        yield return Pause(_duration);
    }

    protected override void TidyUp()
    {
        RestoreIK();
        Module<BroomWeapon>().Hide();
    }
}
