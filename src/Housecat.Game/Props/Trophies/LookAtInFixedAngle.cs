using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Trophies;

/// <summary>Turns to a target while the cat is in an area, and back to rest when it has left.</summary>
public sealed class LookAtInFixedAngle : AreaListener
{
    /// <summary>The cat's eyes, unless it is set.</summary>
    internal Transform? lookAtTarget;
    internal DistanceCheckArea checkArea;

    /// <summary>The share of the turn made in a second.</summary>
    internal float lookSmooth = 10f;

    private Quaternion startLocalRotation;
    private bool isPlayerInArea;

    protected override void OnWake() => startLocalRotation = Transform.LocalRotation;

    protected override void OnLateFrame()
    {
        var share = Time.DeltaTime * lookSmooth;
        if (isPlayerInArea && (lookAtTarget ?? Graphics.MainCamera?.Transform) is { } target)
            Transform.Rotation = Quaternion.SlerpClamped(
                Transform.Rotation,
                Quaternion.LookRotation(target.Position - Transform.Position),
                share
            );
        else
            Transform.LocalRotation = Quaternion.SlerpClamped(Transform.LocalRotation, startLocalRotation, share);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area == checkArea && Carries(agent, SurfaceType.CatWatch))
            isPlayerInArea = entered;
    }
}
