using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Aquariums;

/// <summary>A shaker of fish food.</summary>
public sealed class BulkBox : Component
{
    /// <summary>The share by which a shake may give more or fewer flakes.</summary>
    private const float Spread = 0.5f;

    /// <summary>Flakes leave along its up axis.</summary>
    internal Transform _spawnPoint;
    internal AquariumFoodObjectPool _objectPool;
    internal int _piecesPerShake;

    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void SpawnPieces()
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.BulkBoxShake, SceneObject);
        var count = _piecesPerShake * Random.Range(1f - Spread, 1f + Spread);
        for (var i = 0; i < count; i++)
        {
            var piece = _objectPool.GetFoodPiece();
            piece.Transform.Position = _spawnPoint.Position;
            piece.EnablePiece();
            piece.SetUpImpulse(_spawnPoint);
            piece.SetRandomTurn();
        }
    }
}
