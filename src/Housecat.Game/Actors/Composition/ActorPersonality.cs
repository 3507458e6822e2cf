namespace Housecat.Game.Actors.Composition;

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
