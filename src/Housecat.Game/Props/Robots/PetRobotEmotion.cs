namespace Housecat.Game.Props.Robots;

/// <summary>Each but the first is a blend shape of the face, in this order.</summary>
public enum PetRobotEmotion
{
    Neutral = 0,
    Angry = 1,
    Fun = 2,
    Suspicion = 3,
    Love = 4,
    Sleep = 5,
}
