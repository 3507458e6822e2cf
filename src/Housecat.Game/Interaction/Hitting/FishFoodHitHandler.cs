using Housecat.Engine.Scenes;
using Housecat.Game.Kitchen.Utensils;

namespace Housecat.Game.Interaction.Hitting;

/// <summary>Each swipe made with the shaker beside it scatters flakes.</summary>
public sealed class FishFoodHitHandler : Component, IHitHandable
{
    public void OnHit() => Require<BulkBox>().SpawnPieces();
}
