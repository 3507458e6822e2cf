/*
 * Adds side sprinkles to a tilting can, and waters the bed under its jet. The base class works out
 * the strength each frame and casts the jet at each physics step, calling PourOn for a hit and
 * Miss otherwise. Those two switch the sprinkles on and off, while OnLateFrame keeps them beside
 * the main one.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Props.Garden;

/// <summary>The garden's watering can, which waters the bed that its jet lands on.</summary>
public sealed class WaterCan : TiltedCan
{
    internal WaterFlow waterFlow;

    /// <summary>Where the jet's additional meshes go.</summary>
    internal Transform[] additionalFlowPoints = [];
    internal ParticleSystem mainParticle;

    /// <summary>Sprinkles to either side of the main one.</summary>
    internal ParticleSystem[] additionalParticles = [];

    /// <summary>Metres.</summary>
    internal float additionalParticlesOffset = 0.03f;
    internal float sphereHitRadius = 0.05f;

    /// <summary>
    /// Filled anew at each hit to avoid allocating; at most three colliders are looked at.
    /// </summary>
    private readonly Collider[] sphereHittedColliders = new Collider[3];

    protected override WaterFlow Jet => waterFlow;
    protected override SoundEvent Sound => _audioEventSystem.WateringPotLoop;

    protected override void OnStart()
    {
        // Zip stops at the shorter list, so a mesh without a point keeps its pose.
        foreach (var (mesh, point) in waterFlow.AdditionalFilters.Zip(additionalFlowPoints))
            mesh.Transform.SetPose(point.Position, point.Rotation);
    }

    protected override void OnLateFrame()
    {
        var main = mainParticle.Transform;
        // Even indexes go to one side and odd ones to the other. Dropping the height keeps the
        // offset level but shortens it: with the up axis 60 degrees from vertical, 0.03 becomes
        // 0.026.
        for (var i = 0; IsFlowing && i < additionalParticles.Length; i++)
            additionalParticles[i].Transform.Position =
                main.Position
                + main.Up.WithY(0f) * (i % 2 == 0 ? additionalParticlesOffset : -additionalParticlesOffset);
    }

    protected override void PourOn(in RaycastHit hit)
    {
        Sprinkle(true);
        // A sphere also finds a bed when the jet strikes something else right beside it.
        var count = Physics.OverlapSphere(hit.Point, sphereHitRadius, sphereHittedColliders, _hitLayer);
        for (var i = 0; i < count; i++)
        {
            if (sphereHittedColliders[i].Get<WateringSurface>() is { } bed)
            {
                bed.OnWaterHit(waterFlow.valve);
                // Only the first bed found is watered, even where two lie within the sphere.
                return;
            }
        }
    }

    protected override void Miss()
    {
        base.Miss();
        Sprinkle(false);
    }

    private void Sprinkle(bool isOn)
    {
        foreach (var sprinkle in additionalParticles)
            sprinkle.Switch(isOn);
    }
}
