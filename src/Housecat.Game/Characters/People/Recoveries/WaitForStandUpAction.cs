/*
 * Keeps the actor in the knockout animation for as long as the ragdoll is fallen, with a groan
 * after each random pause. Getting up ends the routine, and completion restores the idle animation
 * and the permission to move.
 */
using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.People.Recoveries;

/// <summary>Lies cross and dazed until the ragdoll is on its feet again, and stirs now and then with a groan.</summary>
public class WaitForStandUpAction : CharacterAction
{
    /// <summary>A range of seconds.</summary>
    private static readonly Vector2 BetweenGroans = new(3f, 6f);

    private const float GroanVolume = 0.5f;

    public override string Description => "Waits for actor ragdoll gets up";

    protected override void OnActionBegin()
    {
        Feel(Emotions.Angry);
        Play(SharedAnimations.Knockout);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        while (Ragdoll.IsFallen)
        {
            // The condition cuts the pause short as soon as the ragdoll is up, so standing up need
            // not wait up to 6 seconds for the next groan.
            yield return Pause(BetweenGroans.RandomBetween(), () => !Ragdoll.IsFallen);
            // Checked again because the pause may have ended by getting up, and a standing actor
            // must not stir or groan.
            if (!Ragdoll.IsFallen)
                yield break;
            Ragdoll.Stir();
            Voice.PlayOneShotCharacterSound(Voice.StartSound, Ragdoll.Rig.Head, volume: GroanVolume);
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Play(SharedAnimations.Idle);
        // Granted whether or not the action succeeded, so an interruption does not leave the actor
        // rooted.
        Mover.CanMove = true;
    }
}
