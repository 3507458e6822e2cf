/*
 * Turns her along _direction, shows the phone, plays the call animation with IK weighted to zero,
 * and speaks shortly after it starts. Work leaves the phone out and IK off, so TidyUp has to hide
 * the one and restore the other.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Granny.Routines;

/// <summary>Has a natter on the phone.</summary>
public sealed class TalkingPhone : Chore
{
    private const float FirstWordDelay = 0.1f;

    internal int talkingAtPhoneState;
    internal int talkedAtPhoneState;
    internal float _duration;

    /// <summary>She faces along its forward axis.</summary>
    internal Transform _direction;

    protected override int DoingState => talkingAtPhoneState;

    protected override int DoneState => talkedAtPhoneState;

    protected override IEnumerator<Wait> Work()
    {
        yield return TurnAlong(_direction.Forward);
        Module<PhoneWeapon>().Show();
        IK.SetGlobalWeight(0f);
        Play(GrannyAnimations.TalkPhone);
        yield return Pause(FirstWordDelay);
        Say(Voice.SixthActionSound);
        // Counted from her first word, so the call lasts _duration plus FirstWordDelay.
        yield return Pause(_duration);
    }

    protected override void TidyUp()
    {
        Module<PhoneWeapon>().Hide();
        RestoreIK();
    }
}
