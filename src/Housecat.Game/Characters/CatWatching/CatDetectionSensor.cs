using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>Whether the actor sees the cat.</summary>
public sealed class CatDetectionSensor : CatSensor
{
    internal float catDetectionDistance = 5f;
    internal float catDetectionRadius = 0.35f;
    internal int catDetectedState;
    internal int catInFovState;

    private ActorVision _vision;

    /// <summary>Really seen, or very near.</summary>
    public bool CatDetected { get; private set; }

    /// <summary>In the direction of her gaze, though perhaps behind something.</summary>
    public bool CatInFov { get; private set; }

    public void Construct(ActorVision vision) => _vision = vision;

    public override void GetData(StateMap world)
    {
        CatDetected = _vision.IsInFovOrNear(CatHead, catDetectionRadius, catDetectionDistance, useRaycast: true);
        CatInFov = _vision.IsInFov(CatHead, useRaycast: false);
        world.TryAdd(catDetectedState, CatDetected);
        world.TryAdd(catInFovState, CatInFov);
    }
}
