using Housecat.Engine.Injection;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Events;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>
/// Follows one prop that the cat has pawed, for as long as it is touched or on the move near the actor.
/// </summary>
public abstract class CatTouchSensor : CatSensor
{
    /// <summary>Metres a second. Left alone and slower than this, the prop is forgotten.</summary>
    internal float minSpeedToDetect;

    /// <summary>Metres.</summary>
    internal float distanceToGranny;

    [Inject]
    protected EnvironmentEventCollector _environmentEventCollector;

    public SurfaceMarker? LastTouchedObject { get; private set; }

    protected abstract int Key { get; }

    public override void GetData(StateMap world) => world.TryAdd(Key, IsBeingPlayedWith());

    protected virtual bool IsOfInterest(SurfaceMarker prop) => true;

    protected override void OnStart() => _environmentEventCollector.OnSurfaceTouch += Track;

    protected override void OnDestroy() => _environmentEventCollector.OnSurfaceTouch -= Track;

    private void Track(SurfaceDetector paw, SurfaceMarker prop)
    {
        if (
            LastTouchedObject is not null
            || prop is not { SurfaceType: SurfaceType.Dynamic, SurfaceSpeedometer: not null }
        )
            return;
        if (!IsOfInterest(prop))
            return;

        LastTouchedObject = prop;
        prop.OnFloorCollisionEnter += ForgetIfLetGo;
    }

    private bool IsBeingPlayedWith()
    {
        if (LastTouchedObject is not { } prop)
            return false;

        // A prop that has come to rest is dropped even when far away, or it would keep every other from being noticed.
        if (prop.IsDestroyed || !prop.IsPawTuched && prop.SurfaceSpeedometer!.WorldLinearSpeed <= minSpeedToDetect)
        {
            Forget(prop);
            return false;
        }
        return Vector3.Distance(prop.Transform.Position, Body.Position) <= distanceToGranny;
    }

    private void ForgetIfLetGo(SurfaceMarker prop)
    {
        if (!prop.IsPawTuched)
            Forget(prop);
    }

    private void Forget(SurfaceMarker prop)
    {
        prop.OnFloorCollisionEnter -= ForgetIfLetGo;
        LastTouchedObject = null;
    }
}
