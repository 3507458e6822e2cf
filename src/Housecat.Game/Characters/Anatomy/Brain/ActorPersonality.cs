/*
 * Tells actors apart; ActorsContainer.GetActor returns the first one that matches.
 */
namespace Housecat.Game.Characters.Anatomy.Brain;

public enum ActorPersonality
{
    Granny,
    Mechanic,
    Butcher,
    OutsideDog,
    PedestrianFirst,
    PedestrianSecond,
    PedestrianThird,
    PedestrianFourth,
}
