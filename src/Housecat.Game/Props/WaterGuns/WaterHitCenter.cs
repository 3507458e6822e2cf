using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Props.Fires;
using Housecat.Game.Sound;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>The point that a hose's jet strikes. Inside a burning heap it puts the fire out.</summary>
public sealed class WaterHitCenter : AreaListener
{
    /// <summary>Fire strength taken each second. The jet's owner writes it.</summary>
    public float Strength;

    internal AreaZoneType checkZone;
    internal ParticleSystem smokeFx;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Fireplace? hittedFireplace;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnFrame()
    {
        // Asked each frame, since the point may have been lying in the heap before it was lit.
        if (hittedFireplace is not { IsBurning: true } || Strength <= 0f)
        {
            smokeFx.Stop();
            audioLoop.FadeOut();
            return;
        }
        smokeFx.Play();
        audioLoop.Play(_audioEventSystem.CoolerWaterLoop, Transform, Scalar.Clamp01(Strength));
        hittedFireplace.UpdateFireProgress(-Strength * Time.DeltaTime);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (
            agent.SceneObject == SceneObject
            && area.AreaZoneType == checkZone
            && area.GetInParent<Fireplace>() is { } heap
        )
            hittedFireplace = entered ? heap : null;
    }
}
