/*
 * Supplies its array of flakes to the ring pool that it derives from, and lends them out through
 * GetFoodPiece.
 */
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Aquariums;

/// <summary>The flakes of fish food.</summary>
public sealed class AquariumFoodObjectPool : RingPool<AquariumFoodPiece>
{
    internal AquariumFoodPiece[] _foodPiecesPool;

    protected override AquariumFoodPiece[] Items => _foodPiecesPool;

    public AquariumFoodPiece GetFoodPiece() => Take();
}
