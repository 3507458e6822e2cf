using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>Marks an actor that can be given food.</summary>
public sealed class FoodReciever : ActorModule, IStateDataProvider
{
    public int Order => 0;

    public void GetData(StateMap world) { }
}
