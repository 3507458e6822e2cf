using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Props.Aquariums;

/// <summary>Each swipe made with the shaker beside it scatters flakes.</summary>
public sealed class FishFoodHitHandler : Component, IHitHandable
{
    public void OnHit() => Require<BulkBox>().SpawnPieces();
}
