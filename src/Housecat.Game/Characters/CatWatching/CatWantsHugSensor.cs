using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat has been standing in the actor's way with both paws stretched up to her.</summary>
public sealed class CatWantsHugSensor : BaseSensorWithTimeout
{
    // The least cosines: of each paw to her head, of the cat's face to hers, of hers to the cat.
    internal float _pawToHeadDot = 0.5f;
    internal float _catToHeadDot = 0.5f;
    internal float _babkaToCatDot = 0.8f;

    /// <summary>Seconds for which the pose must be held.</summary>
    internal float _waitTime = 3f;

    private CatDetectionSensor _catDetectionSensor;
    private PathBlockedSensor _pathBlockedSensor;
    private ActorRagdoll _actorRagdoll;
    private Locomotion _catLocomotion;
    private float _waitTimer;

    public void Construct(
        CatDetectionSensor detection,
        PathBlockedSensor pathBlocked,
        ActorRagdoll ragdoll,
        Locomotion cat
    ) =>
        (_catDetectionSensor, _pathBlockedSensor, _actorRagdoll, _catLocomotion) = (
            detection,
            pathBlocked,
            ragdoll,
            cat
        );

    /// <summary>The cat is at her feet and they face each other.</summary>
    public bool CheckPlace()
    {
        var body = _actorRagdoll.Rig.MovingBody.Transform;
        var catHead = _catLocomotion.Rig.Head;
        return _pathBlockedSensor.IsBlocked
            && _catDetectionSensor.CatDetected
            && Ground.Alignment(body.Forward, catHead.Position - body.Position) > _babkaToCatDot
            && Ground.Alignment(-catHead.Forward, body.Forward) > _catToHeadDot;
    }

    protected override void OnFrame()
    {
        var cat = _catLocomotion.Rig;
        var isBegging =
            CheckPlace() && PointsAtHead(cat.LeftPid.HandController) && PointsAtHead(cat.RightPid.HandController);
        _waitTimer = isBegging ? _waitTimer + Time.DeltaTime : 0f;
        if (isBegging && _waitTimer >= _waitTime)
            ActivateSensor();
    }

    protected override void OnResetSensor() => _waitTimer = 0f;

    private bool PointsAtHead(Transform paw) =>
        Vector3.Dot(paw.Forward, (_actorRagdoll.Rig.Head.Position - paw.Position).Normalized) > _pawToHeadDot;
}
