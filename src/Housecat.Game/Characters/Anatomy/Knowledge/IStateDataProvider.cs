namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>Writes entries into an actor's world state each time that is rebuilt.</summary>
public interface IStateDataProvider
{
    /// <summary>Lower orders write first.</summary>
    int Order { get; }

    void GetData(StateMap world);
}
