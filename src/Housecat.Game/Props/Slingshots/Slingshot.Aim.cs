using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Slingshots;

// The line of the predicted flight, and the marker where it ends.
public sealed partial class Slingshot
{
    private const float AimFadeSeconds = 0.1f;

    private static readonly ShaderProperty AlphaMultiplier = "_AlphaMultiplier";

    /// <summary>The share of the line that is drawn.</summary>
    private static readonly ShaderProperty ClipOnUv = "_ClipOnUv";

    internal LineRenderer? LineRenderer;

    /// <summary>Metres of pull beyond which the line shows.</summary>
    internal float DistanceMinToVisualize = 0.05f;

    internal int TrailPointsCount;

    /// <summary>Seconds of flight between two points.</summary>
    [SetByContent]
    internal float TrailSegmentLength = 0.01f;

    /// <summary>Metres from the pouch to the start of the line.</summary>
    internal float TrailStartPositionOffset = 0.005f;

    /// <summary>The marker.</summary>
    internal ParticleSystem hitFx;

    /// <summary>Metres that the marker stands off the surface.</summary>
    internal float hitFxOffset;

    /// <summary>Points that each ray of the search passes over.</summary>
    internal int skipRaycastChecksCount;

    internal LayerMask _layerMask;

    private readonly List<Vector3> _trajectory = [];
    private bool isAimActive;
    private bool isAimFxActive;
    private Tween? tw;
    private Tween? twFx;

    /// <summary>The list is reused by the next call.</summary>
    public List<Vector3> CalculateTrajectory(Vector3 start, Vector3 velocity, int pointsCount, float timeStep)
    {
        _trajectory.Clear();
        for (var position = start; _trajectory.Count < pointsCount; position += velocity * timeStep)
        {
            _trajectory.Add(position);
            velocity += Physics.Gravity * timeStep;
        }

        return _trajectory;
    }

    /// <summary>Finds the first hit along the points, and what share of their length comes before it.</summary>
    public bool Raycast(List<Vector3> points, out RaycastHit hit, out float share)
    {
        var total = 0f;
        for (var i = 1; i < points.Count; i++)
            total += Vector3.Distance(points[i - 1], points[i]);

        var stride = skipRaycastChecksCount + 1;
        var travelled = 0f;
        for (var i = 0; i + stride < points.Count; i += stride)
        {
            if (Physics.Linecast(points[i], points[i + stride], out hit, _layerMask, QueryTriggers.Ignore))
            {
                share = (travelled + hit.Distance) / total;
                return true;
            }

            travelled += Vector3.Distance(points[i], points[i + stride]);
        }

        (hit, share) = (default, 1f);
        return false;
    }

    private void UpdateAim(LineRenderer line, bool isFront)
    {
        var isAiming = _isCharged && Pull.Length() > DistanceMinToVisualize;
        var isOnTarget = isAiming && TraceFlight(line, isFront);
        var seconds = _isCharged ? AimFadeSeconds : 0f;
        if (isAiming != isAimActive)
            FadeLine(line, isAiming, seconds);
        if (isOnTarget != isAimFxActive)
            FadeMarker(isOnTarget, seconds);
    }

    private bool TraceFlight(LineRenderer line, bool isFront)
    {
        var start =
            SlingTarget.Position
            + SlingTarget.Forward * (isFront ? TrailStartPositionOffset : -TrailStartPositionOffset);
        line.Points = CalculateTrajectory(start, LaunchVelocity, TrailPointsCount, TrailSegmentLength);
        var isHit = Raycast(line.Points, out var hit, out var share);
        line.Material.SetFloat(ClipOnUv, share);
        if (isHit)
            hitFx.Transform.SetPose(hit.Point + hit.Normal * hitFxOffset, Quaternion.LookRotation(hit.Normal));
        return isHit;
    }

    private void FadeLine(LineRenderer line, bool isShown, float seconds)
    {
        tw?.Kill();
        (line.Enabled, isAimActive) = (true, isShown);
        var material = line.Material;
        tw = Tweens
            .Value(
                material.GetFloat(AlphaMultiplier),
                isShown ? 1f : 0f,
                seconds,
                alpha => material.SetFloat(AlphaMultiplier, alpha)
            )
            .OnComplete(() => line.Enabled = isAimActive)
            .For(this);
    }

    private void FadeMarker(bool isShown, float seconds)
    {
        twFx?.Kill();
        isAimFxActive = isShown;
        twFx = hitFx.Transform.TweenScale(isShown ? 1f : 0f, seconds);
    }
}
