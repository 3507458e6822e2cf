/*
 * Finds what the jet strikes and passes its force and wetness on. Raycast sweeps a sphere along
 * _course, the smoothed line that the tube is also drawn from, and sets the splash and the
 * shader's cut-off. The caller then hands the hit and the ray's direction to Push. Both depend on
 * the valve's state, which Shut closes.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Paints;

namespace Housecat.Game.Props.WaterGuns;

public sealed partial class WaterFlow
{
    /// <summary>Particles passed over between the ends of each tested segment.</summary>
    internal int skipRaycastChecksCount;
    internal ParticleSystem hitFx;

    /// <summary>Metres off the surface.</summary>
    internal float hitFxOffset;
    internal Vector3 maxFxScale = Vector3.One;

    /// <summary>
    /// Kept between calls to spare a new list for each push, and emptied before each use.
    /// </summary>
    private readonly List<IWaterReciever> _receivers = [];

    public ParticleSystem HitFx => hitFx;

    /// <summary>Null for clear water, which stains nobody.</summary>
    public Colour? Juice { get; set; }

    /// <summary>Finds the first thing along the jet, ends the tube there and splashes.</summary>
    /// <param name="ray">Along the last segment that was tested.</param>
    public bool Raycast(out RaycastHit hit, LayerMask layerMask, out Ray ray)
    {
        (hit, ray) = (default, default);
        // Leaves the splash as it was, which is why Shut stops it itself.
        if (valve <= LeastValve)
            return false;
        hitFx.Transform.LocalScale = maxFxScale * Scalar.Clamp01(valve);

        var stride = skipRaycastChecksCount + 1;
        // With 2 passed over the stride is 3, so 10 points give the segments 0-3, 3-6 and 6-9. A
        // remainder shorter than a stride is not tested.
        for (var i = 0; i + stride < _course.Count; i += stride)
        {
            var (from, to) = (_course[i], _course[i + stride]);
            // Points that coincide give no direction to cast in.
            if (Vector3.Approximately(from, to))
                continue;
            ray = new Ray(from, (to - from).Normalized);
            if (
                !Physics.SphereCast(
                    from,
                    flowSize / 2f,
                    ray.Direction,
                    out hit,
                    Vector3.Distance(from, to),
                    layerMask,
                    QueryTriggers.Ignore
                )
            )
                continue;

            // The hit as a share of the jet's length: 0.5 m past a point that lies 1.5 m along a 4
            // m jet gives (1.5 + 0.5) / 4 = 0.5.
            SetOnMaterials(
                ShaderHitDistanceProperty,
                (LengthUpTo(i) + Vector3.Distance(from, hit.Point)) / LengthUpTo(_course.Count - 1)
            );
            hitFx.Transform.SetPose(hit.Point + hit.Normal * hitFxOffset, Quaternion.LookRotation(hit.Normal));
            ChangeFxState(true);
            return true;
        }

        ChangeFxState(false);
        // The jet's far end, so that a cut left by an earlier hit does not stay.
        SetOnMaterials(ShaderHitDistanceProperty, 1f);
        return false;
    }

    /// <summary>Pushes what the jet has hit, and wets whatever on it minds.</summary>
    /// <param name="force">Newtons.</param>
    public void Push(in RaycastHit hit, Vector3 direction, float force)
    {
        // Things without a rigid body are neither pushed nor wetted, though Raycast still splashes
        // on them.
        if (hit.Rigidbody is not { } body)
            return;

        body.AddForceAtPosition(direction * force, hit.Point);
        SplashedBody.Of(hit.Collider)?.Soak(hit.Point, direction, Juice);
        _receivers.Clear();
        body.SceneObject.GetAll(_receivers);
        foreach (var receiver in _receivers)
            receiver.RecieveWater(body, hit.Point, direction, force);
    }

    public void Shut(bool immediate)
    {
        UpdateValve(0f, immediate);
        // A later Raycast can start the splash again while the valve is still above LeastValve.
        ChangeFxState(false);
    }

    public void ChangeFxState(bool state) => hitFx.Switch(state);
}
