/*
 * Measures from the actor's body to the cat's head whenever GetData is called; between calls
 * CatNearby keeps its last value.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat is within a few strides, seen or not.</summary>
public sealed class CatNearbySensor : CatSensor
{
    /// <summary>Metres.</summary>
    [SetByContent]
    internal float _catNearbyDistance = 5f;
    internal int _catNearbyState;

    public bool CatNearby { get; set; }

    public override void GetData(StateMap world)
    {
        // Comparing squares spares a root: 5 metres becomes 25, and the limit itself counts as
        // near.
        CatNearby = Vector3.DistanceSquared(Body.Position, CatHead) <= _catNearbyDistance * _catNearbyDistance;
        world.TryAdd(_catNearbyState, CatNearby);
    }
}
