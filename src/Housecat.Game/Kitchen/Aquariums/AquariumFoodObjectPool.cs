namespace Housecat.Game.Kitchen.Aquariums;

/// <summary>Hands out flakes of fish food in turn, whether they are in use or not.</summary>
public sealed class AquariumFoodObjectPool : Behaviour
{
    internal AquariumFoodPiece[] _foodPiecesPool;

    private int _next;

    public AquariumFoodPiece GetFoodPiece()
    {
        var piece = _foodPiecesPool[_next];
        _next = (_next + 1) % _foodPiecesPool.Length;
        piece.SceneObject.SetActive(true);
        return piece;
    }

    protected override void OnStart()
    {
        foreach (var piece in _foodPiecesPool)
            piece.SceneObject.SetActive(false);
    }
}
