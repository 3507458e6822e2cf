using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Aquariums;

// What is in the aquarium's zone: the fish, and the things that float.
public sealed partial class AquariumWater
{
    /// <summary>Metres a second squared towards the middle of the surface.</summary>
    private const float Drift = 0.02f;

    /// <summary>Metres from the middle of a fish up to where it would be dry.</summary>
    private const float FinHeight = 0.055f;

    /// <summary>The upward acceleration at the height of its own object; more below.</summary>
    [SetByContent]
    internal float _pushingOutForce = 9.9f;

    /// <summary>The downward acceleration above the surface.</summary>
    [SetByContent]
    internal float _pushingBalanceForce = 9.8f;

    /// <summary>Metres that the surface lies below its trigger.</summary>
    internal float waterHeightOffset;

    private readonly List<AquariumFish> _fishes = [];

    [Uncalled]
    public event Action<SurfaceMarker>? OnReleaseSomethingInWater;
    public event Action<AquariumFish>? OnFishCaught;

    public List<ObjectInWater> ObjectsInWater { get; } = [];
    public Vector3 WaterTopPosition => _waterTop.Transform.Position + Vector3.Down * waterHeightOffset;

    [Uncalled]
    public IEnumerator<Wait> StartPushingOutWater(ObjectInWater objectInWater)
    {
        yield return Wait.Frame;
        ObjectsInWater.Add(objectInWater);
    }

    public IEnumerator<Wait> StopPushingOutWater(ObjectInWater objectInWater)
    {
        yield return Wait.Frame;
        ObjectsInWater.Remove(objectInWater);
    }

    protected override void OnPhysicsStep()
    {
        TintPaws();
        foreach (var floater in ObjectsInWater)
            if (!floater.SurfaceMarker.IsDestroyed)
                Push(floater.SurfaceMarker);

        foreach (var fish in _fishes)
            if (!fish.IsDestroyed)
                KeepSwimming(fish);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area.AreaZoneType != AreaZoneType.Aquarium || agent.SceneObject.Layer == GameLayers.Player)
            return;

        if (entered)
            OnObjectEnter(agent);
        else
            OnObjectExit(agent);
    }

    private void KeepSwimming(AquariumFish fish)
    {
        // A paw that lets go leaves a fish in the air, and one that is here already will not enter again.
        if (fish.TargetEnvironmentState == FishEnvironmentState.InAir)
            fish.TargetEnvironmentState = FishEnvironmentState.InWater;

        // A weightless fish that overshoots would swim on out of the top, and count as caught.
        var height = fish.Transform.Position.Y + FinHeight - WaterTopPosition.Y;
        if (height > 0f && fish.Bodies[0] is { UsesGravity: false, IsActiveAndEnabled: true } head)
            head.AddForce(Physics.Gravity * MathF.Min(height / FinHeight, 1f), ForceMode.Acceleration);
    }

    private ObjectInWater? RecordOf(SurfaceMarker marker) =>
        ObjectsInWater.Find(floater => floater.SurfaceMarker == marker);

    private void OnObjectEnter(DistanceCheckAgent agent)
    {
        var marker = agent.GetInParent<SurfaceMarker>();
        if (marker is not null && IsLoose(marker))
            OnDropSomethingInWater?.Invoke(marker);

        if (agent.GetInParent<AquariumFish>() is { } fish)
        {
            fish.TargetEnvironmentState = FishEnvironmentState.InWater;
            if (!_fishes.Contains(fish))
                _fishes.Add(fish);
        }
        else if (marker is { SurfaceColliders.Length: > 0, Bodies.Length: > 0 })
        {
            if (RecordOf(marker) is { } leaving)
                leaving.StopPushingOutWaterCoroutine?.Stop();
            else
                ObjectsInWater.Add(new ObjectInWater(marker));
        }
    }

    private void OnObjectExit(DistanceCheckAgent agent)
    {
        if (agent.GetInParent<AquariumFish>() is { } fish)
        {
            fish.TargetEnvironmentState = FishEnvironmentState.InAir;
            OnFishCaught?.Invoke(fish);
            _fishes.Remove(fish);
        }
        else if (agent.GetInParent<SurfaceMarker>() is { } marker)
        {
            OnReleaseSomethingInWater?.Invoke(marker);
            if (RecordOf(marker) is not { } floater)
                return;
            floater.StopPushingOutWaterCoroutine?.Stop();
            floater.StopPushingOutWaterCoroutine = StartRoutine(StopPushingOutWater(floater));
        }
    }

    private void Push(SurfaceMarker marker)
    {
        var collider = marker.SurfaceColliders[0];
        var (height, gravity) = (collider.Bounds.Centre.Y, MathF.Abs(Physics.Gravity.Y));
        var drift = (WaterTopPosition - collider.Transform.Position).Normalized * Drift;
        var lift =
            Vector3.Up
            * (
                height < WaterTopPosition.Y
                    ? gravity + (Transform.Position.Y - height + 1f) * (_pushingOutForce - gravity)
                    : -_pushingBalanceForce
            );

        foreach (var body in marker.SurfaceRigidbodies)
            body.AddForce(lift / marker.Bodies.Length + drift, ForceMode.Acceleration);
        foreach (var link in marker.SurfaceArticulationbodies)
            if (link.IsRoot)
                link.AddForce(lift + drift, ForceMode.Acceleration);
    }
}
