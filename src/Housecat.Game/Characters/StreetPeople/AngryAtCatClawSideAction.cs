using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>Glares at a cat that scratches beside somebody, as angrily as the scratching deserves.</summary>
public sealed class AngryAtCatClawSideAction : CharacterAction
{
    /// <summary>Metres from the cat's head.</summary>
    internal Vector3 _lookOffset = new(0f, -0.08f, 0f);

    /// <summary>Seconds.</summary>
    internal float emotionTimeoutDuration = 1f;

    private CatClawsSensor Claws => field ??= Module<CatClawsSensor>();

    protected override IEnumerator<Wait> OnPerformAction()
    {
        // The anger takes over from whatever face is showing, without a jump.
        Claws.ClawsDamage = Animator.GetLayerWeight(SharedAnimatorLayers.Face);

        // The face's timer is started once, at the end: restarting it on every step would allocate.
        while (true)
        {
            Face.TryStopTimer();
            Animator.ChangeTo(Emotions.Angry, SharedAnimatorLayers.Face, Claws.ClawsDamage, Face._crossFadeDuration);
            Look.SetLookAtTarget(CatHead, _lookOffset);
            RestoreIK();
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        Feel(Emotions.Angry, emotionTimeoutDuration, weight: Claws.ClawsDamage);
        Look.FreeLookAtTarget();
        IK.SetGlobalWeight(0f);
    }
}
