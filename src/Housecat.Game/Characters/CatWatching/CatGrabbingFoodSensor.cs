using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat has a paw on something close to the actor, while she is free to be fed.</summary>
public sealed class CatGrabbingFoodSensor : CatSensor
{
    internal int _catGrabbingFoodState;

    private CatDetectionSensor _catDetectionSensor;
    private ActorAnimator _actorAnimator;
    private SurfaceMarker? _leftSurfaceMarker;
    private SurfaceMarker? _rightSurfaceMarker;
    private bool _catInPOV;

    /// <summary>What the paw that changed last is touching.</summary>
    public Transform? LastFood { get; private set; }

    public void Construct(CatDetectionSensor catDetectionSensor, ActorAnimator actorAnimator) =>
        (_catDetectionSensor, _actorAnimator) = (catDetectionSensor, actorAnimator);

    public override void GetData(StateMap world) =>
        world.TryAdd(_catGrabbingFoodState, _catInPOV && LastFood is not null);

    protected override void OnFrame()
    {
        _catInPOV =
            _catDetectionSensor.CatDetected
            && IsCatAtArmsLength
            && _actorAnimator.HasTag(SharedAnimations.FreeForInteractionTag, SharedAnimatorLayers.Base);
        Follow(Cat.Rig.LeftSurfaceDetector, ref _leftSurfaceMarker);
        Follow(Cat.Rig.RightSurfaceDetector, ref _rightSurfaceMarker);
    }

    /// <summary>The floor under a paw is not on offer.</summary>
    private void Follow(SurfaceDetector paw, ref SurfaceMarker? remembered)
    {
        var touched = paw.HeldOrDetectedMarker is { SurfaceType: SurfaceType.Dynamic, IsDestroyed: false } prop
            ? prop
            : null;
        if (touched == remembered)
            return;

        remembered = touched;
        LastFood = touched?.Transform;
    }
}
