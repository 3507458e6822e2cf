using Housecat.Game.Actors.Composition;
using Housecat.Game.Actors.States;

namespace Housecat.Game.Actors.HeldProps;

/// <summary>Marks an actor that can be given food.</summary>
public sealed class FoodReciever : ActorModule, IStateDataProvider
{
    public int Order => 0;

    public void GetData(StateMap world) { }
}
