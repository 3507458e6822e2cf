using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>The states of the girl's animator, and her own layer.</summary>
public static class StreetGirlAnimations
{
    /// <summary>The layer on which she talks to the cat.</summary>
    public const string BodyTop = nameof(BodyTop);

    public static readonly int IdleToPose = Animator.Hash(nameof(IdleToPose));
    public static readonly int TalkWithCat = Animator.Hash(nameof(TalkWithCat));
}
