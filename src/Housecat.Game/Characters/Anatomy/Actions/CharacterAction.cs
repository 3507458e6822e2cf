using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Gaze;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Navigation;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Characters.Anatomy.Walking;

namespace Housecat.Game.Characters.Anatomy.Actions;

/// <summary>
/// An action that works an actor's body. Modules are looked up when first used, so an actor only needs those
/// that its own actions touch.
/// </summary>
public abstract partial class CharacterAction : ActorAction
{
    protected ActorBlackboard Blackboard => field ??= Module<ActorBlackboard>();
    protected ActorTimersManager Timers => field ??= Module<ActorTimersManager>();
    protected ActorLocator Locator => field ??= Module<ActorLocator>();
    protected ActorMover Mover => field ??= Module<ActorMover>();
    protected ActorRagdoll Ragdoll => field ??= Module<ActorRagdoll>();
    protected ActorIK IK => field ??= Module<ActorIK>();
    protected ActorAnimator Animator => field ??= Module<ActorAnimator>();
    protected ActorFace Face => field ??= Module<ActorFace>();
    protected AudioPlayerCharacter Voice => field ??= Module<AudioPlayerCharacter>();
    protected ActorVision Vision => field ??= Module<ActorVision>();
    protected CanWeapon Can => field ??= Module<CanWeapon>();
    protected Locomotion Cat => field ??= Module<Locomotion>();

    protected LookingIK Look => IK.LookingIK;
    protected Transform CatHead => Cat.Rig.Head;
    protected Transform Body => Ragdoll.Rig.MovingBody.Transform;

    protected T Module<T>()
        where T : class => SceneObject.Container.Resolve<T>();

    protected void Play(
        int state,
        string layer = SharedAnimatorLayers.Base,
        float crossFade = ActorAnimator.UsualFade
    ) => Animator.ChangeTo(state, layer, 1f, crossFade);

    protected void FadeOut(int state, string layer) => Animator.ChangeTo(state, layer, 0f, ActorAnimator.UsualFade);

    /// <summary>Lets the look and reach drivers back in, unless a fall is what ended the action.</summary>
    protected void RestoreIK() => IK.SetGlobalWeight(Ragdoll.IsFallen ? 0f : 1f);

    /// <param name="seconds">0 for the face's own time-out.</param>
    protected void Feel(int emotion, float seconds = 0f, float weight = 1f) => Face.ChangeTo(emotion, weight, seconds);

    protected void StopFeeling(int emotion) => Face.ChangeTo(emotion, weight: 0f);

    protected void Say(SoundEvent line) => Voice.PlayOneShotCharacterSound(line, Ragdoll.Rig.Head);

    /// <summary>
    /// The one reason for a chase, but for claws: the cat was caught red-handed, or who else could it have been? Out
    /// comes the can, the wrench or the salami, and for as long as it is out, the planner wants the cat punished.
    /// </summary>
    protected void BlameTheCat() => Can.ShowCan();

    /// <summary>The cosine between the way the head points and the way to a point.</summary>
    protected float HeadAlignment(Vector3 point) =>
        Vector3.Dot((point - Ragdoll.Rig.Head.Position).Normalized, Ragdoll.Rig.Head.Forward);

    /// <summary>Talks at the cat again and again, with one face for the remarks and another for the silences.</summary>
    protected IEnumerator<Wait> KeepTalking(
        int talking,
        int silent,
        float remarkSeconds,
        float shortestSilence,
        float longestSilence
    )
    {
        while (true)
        {
            Feel(talking);
            Say(Voice.AngryCatFindingSound);
            yield return Wait.Seconds(remarkSeconds);
            Feel(silent, longestSilence);
            yield return Wait.Seconds(Random.Range(shortestSilence, longestSilence));
        }
    }
}
