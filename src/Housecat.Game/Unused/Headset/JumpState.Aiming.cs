/*
 * Replaces a jump's raw force with a launch that should reach a surface the cat looks at.
 * TryToForceToTheClosestSurface has PredictLandings step along the expected path and collect the
 * points beneath it, picks a surface from them, and has LaunchVelocity compute the speed to get
 * there. _lastSurfaceObject carries the surface being left into the prediction, then holds the one
 * chosen.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

// Bends a jump towards the surface under its path that the cat looks at.
public sealed partial class JumpState
{
    private const float RayLength = 999f;
    private const float PredictedSpeedShare = 0.75f;
    private const float PredictedDrag = 0.2f;
    private const float DeepestTarget = 1f;

    /// <summary>Ends a path that would never come down.</summary>
    private const int LongestPath = 2000;

    internal LayerMask surfaceMask;
    internal float correctedJumpImpulseMultiplier = 1f;

    /// <summary>Shows the predicted path.</summary>
    internal LineRenderer? trajectoryLine;

    private Transform? _lastSurfaceObject;

    private float HalfGravity => Physics.Gravity.Y / 2f;

    private Vector3 TryToForceToTheClosestSurface(Vector3 force)
    {
        var start = Body.Position;
        // Must precede the prediction, which leaves this surface out. If nothing is below, the
        // surface from the previous jump stays excluded.
        if (LookDown(start, RayLength, surfaceMask, out var below))
            _lastSurfaceObject = below.Transform;

        var (landings, top) = PredictLandings(start, (force + Body.Velocity) * PredictedSpeedShare);
        // Keeps points less than one metre below the body, and those above it.
        var inReach = landings.FindAll(hit => start.Y - hit.Point.Y < DeepestTarget);
        if (landings.Count == 0)
            _lastSurfaceObject = null;
        if (inReach.Count == 0)
            return force * defaultJumpImpulseMultiplier;

        // The vectors run from the point back to the body, so the smallest product belongs to the
        // point nearest the line of sight.
        _lastSurfaceObject = inReach
            .MinBy(hit => Vector3.Dot(Rig.Head.Forward, (start - hit.Point).Normalized))
            .Transform;
        // Cannot be empty, since the surface came from this list. The points are in path order, so
        // the middle one avoids the edges where the path enters and leaves.
        var onTarget = landings.FindAll(hit => hit.Transform == _lastSurfaceObject);
        var launch = LaunchVelocity(onTarget[onTarget.Count / 2].Point - start, MathF.Abs(top - start.Y));
        // A target above the path's top puts a negative number under a root. Zero then makes
        // OnUpdate fall back to the plain force.
        return launch.AllFinite ? launch * correctedJumpImpulseMultiplier : Vector3.Zero;
    }

    /// <summary>
    /// The points under the path that lie on other surfaces than the one left, and the path's highest point.
    /// </summary>
    private (List<RaycastHit> Landings, float Top) PredictLandings(Vector3 start, Vector3 velocity)
    {
        var (landings, top, position, step) = (new List<RaycastHit>(), -1f, start, Time.FixedDeltaTime);
        trajectoryLine?.Points.Clear();
        // Stops once the path drops below its starting height.
        for (var i = 0; i < LongestPath && position.Y >= start.Y; i++)
        {
            trajectoryLine?.Points.Add(position);
            position += velocity * step + Vector3.Up * (HalfGravity / 2f * step * step);
            velocity = (velocity + Vector3.Up * (HalfGravity * step)) * (1f - PredictedDrag * step);
            if (
                !LookDown(position, RayLength, surfaceMask, out var hit)
                || hit.Collider.Get<JumpCorrectionIgnoreMarker>() is not null
            )
                continue;
            // Steps with no accepted surface beneath them do not count towards the top.
            top = MathF.Max(top, position.Y);
            if (hit.Transform != _lastSurfaceObject)
                landings.Add(hit);
        }

        return (landings, top);
    }

    /// <summary>
    /// Adds the time to rise to the height and the time to fall to the target, with HalfGravity as
    /// the acceleration. If that is -5, a height of 0.4 and a target 0.5 below take 0.4 + 0.6 = 1
    /// second, so 2 metres of ground need a speed of 2, and the upward speed is also 2.
    /// </summary>
    private Vector3 LaunchVelocity(Vector3 way, float height)
    {
        var seconds = MathF.Sqrt(-2f * height / HalfGravity) + MathF.Sqrt(2f * (way.Y - height) / HalfGravity);
        return (way / seconds).WithY(MathF.Sqrt(-2f * HalfGravity * height));
    }
}
