/*
 * Hashes the state names once, for use with ActorFace.ChangeTo and IsState, which look them up on
 * the face layer. ActorFace reports Angry and TalkAngry to the planner as anger.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>The states of the face layer.</summary>
public static class Emotions
{
    public static readonly int Angry = Animator.Hash(nameof(Angry));
    public static readonly int Happy = Animator.Hash(nameof(Happy));
    public static readonly int Sad = Animator.Hash(nameof(Sad));
    public static readonly int Talk = Animator.Hash(nameof(Talk));
    public static readonly int TalkAngry = Animator.Hash(nameof(TalkAngry));
    public static readonly int TalkHappy = Animator.Hash(nameof(TalkHappy));
    /// <summary>
    /// Same hash as its namesake in SharedAnimations; only the layer tells the two states apart.
    /// </summary>
    public static readonly int Chewing = Animator.Hash(nameof(Chewing));
    public static readonly int Puke = Animator.Hash(nameof(Puke));
}
