using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Characters.Dog;

/// <summary>The states of the face layer that only the dog has.</summary>
public static class DogEmotions
{
    public static readonly int Scary = Animator.Hash(nameof(Scary));
    public static readonly int Pain = Animator.Hash(nameof(Pain));
}
