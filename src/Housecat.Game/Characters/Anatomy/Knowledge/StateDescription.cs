namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>Gives a state key a name, for whoever reads a dump.</summary>
public sealed record StateDescription(
    string stateName,
    byte category,
    byte group,
    byte index,
    StateFieldType stateType = StateFieldType.Bool
)
{
    public int Pack() => ActorUtilities.CreateActorStateName(category, group, index);
}
