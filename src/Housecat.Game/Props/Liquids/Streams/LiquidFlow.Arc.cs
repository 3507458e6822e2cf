using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Paws;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Liquids.Streams;

// Where the stream lands, and the arc that leads there.
public sealed partial class LiquidFlow
{
    private const float ShortestStep = 0.01f;
    private const float LongestFlight = 5f;
    private const float LeastReach = 1e-5f;
    private const float SplashDistance = 0.1f;
    private const float Easing = 0.1f;

    /// <summary>Metres a second.</summary>
    private const float SwipeSpeed = 0.5f;

    /// <summary>Metres from its middle.</summary>
    private const float PawWidth = 0.03f;

    /// <summary>Metres a frame that the landing point may move along each axis.</summary>
    private static readonly Vector3 Following = new(0.03f, 0.1f, 0.03f);

    /// <summary>The spout: the stream leaves along its up axis, raised by minus its local turn about X.</summary>
    internal Transform _movementParent;

    /// <summary>Those that the stream passes through.</summary>
    internal Collider[] _myColliders = [];
    internal float _initialVelocity;

    /// <summary>Seconds of flight between the points of the arc.</summary>
    internal float _step;
    internal LayerMask _layerMask;

    /// <summary>
    /// Metres beside the arc within which it lands on the cat. A reaching paw is too small to meet a line.
    /// </summary>
    internal float _catRadius;

    /// <summary>
    /// Metres beside the arc within which it lands in a vessel in the paw, which nobody can hold to the centimetre.
    /// </summary>
    internal float _heldVesselRadius;

    private readonly Collider[] _nearby = new Collider[8];
    private SceneObject? _lastObjectInEndOfFlow;
    private SurfaceDetector[]? _paws;

    private float Step => MathF.Max(_step, ShortestStep);
    private float Gravity => Physics.Gravity.Y;

    private void RealiseArc()
    {
        if (!IsDrawn || Time.DeltaTime == 0f)
            return;
        var (sin, cos) = MathF.SinCos(-_movementParent.LocalEulerAngles.X * Scalar.DegToRad);
        if (FindLanding((_movementParent.Up * cos + Vector3.Up * sin) * _initialVelocity, out var hit))
            Land(hit);
        DrawArc(sin, cos);
        FollowIntensity();
        _drops.Play();
    }

    private Vector3 PointAt(Vector3 launch, float seconds) =>
        FlowStartPoint.Position + launch * seconds + Vector3.Up * (Gravity * seconds * seconds / 2f);

    private bool FindLanding(Vector3 launch, out RaycastHit hit)
    {
        var previous = _movementParent.Position;
        for (var seconds = 0f; seconds < LongestFlight; seconds += Step)
        {
            var point = PointAt(launch, seconds);
            if (_heldVesselRadius > 0f && MeetsHeldVessel(point, out hit))
                return true;
            if (
                Physics.Linecast(previous, point, out hit, _layerMask, QueryTriggers.Ignore)
                && Array.IndexOf(_myColliders, hit.Collider) < 0
            )
                return true;
            if (_catRadius > 0f && (MeetsCat(previous, point, out hit) || MeetsSwipe(previous, point, out hit)))
                return true;
            previous = point;
        }
        hit = default;
        return false;
    }

    private bool MeetsHeldVessel(Vector3 point, out RaycastHit hit)
    {
        var held = LayerMask.Of(GameLayers.Overlay);
        var count = Physics.OverlapSphere(point, _heldVesselRadius, _nearby, held, QueryTriggers.Ignore);
        foreach (var collider in _nearby.AsSpan(0, count))
            if (collider.GetInParent<LiquidContainer>() is { } vessel && vessel.Transform.Position.Y < point.Y)
            {
                // Over its rim, and not through its side.
                var mouth = vessel.Transform.Position.WithY(MathF.Min(collider.Bounds.Max.Y, point.Y));
                hit = new(collider, mouth, Vector3.Up, Vector3.Distance(point, mouth));
                return true;
            }

        hit = default;
        return false;
    }

    private bool MeetsCat(Vector3 from, Vector3 to, out RaycastHit hit) =>
        Physics.SphereCast(
            from,
            _catRadius,
            (to - from).Normalized,
            out hit,
            Vector3.Distance(from, to),
            LayerMask.Of(GameLayers.LocomotionBody),
            QueryTriggers.Ignore
        );

    /// <summary>
    /// A paw that is swung has no body to meet. One at rest lets the stream pass to what stands under it.
    /// </summary>
    private bool MeetsSwipe(Vector3 from, Vector3 to, out RaycastHit hit)
    {
        foreach (var paw in _paws ??= Scene.FindAll<SurfaceDetector>())
        {
            var nearest = Utilities.GetClosestPointOnFiniteLine(paw.Transform.Position, from, to);
            if (
                paw.Speedometer.WorldLinearSpeed > SwipeSpeed
                && Vector3.Distance(nearest, paw.Transform.Position) < PawWidth + _catRadius
                && paw.Get<Collider>() is { } collider
            )
            {
                hit = new(collider, nearest, Vector3.Up, Vector3.Distance(from, nearest));
                return true;
            }
        }

        hit = default;
        return false;
    }

    private void Land(in RaycastHit hit)
    {
        FlowEndPoint.Position += Vector3.Clamp(hit.Point - FlowEndPoint.Position, -Following, Following);
        _splashes.Transform.SetPose(FlowEndPoint.Position, Quaternion.LookRotation(hit.Normal));

        var wetted = hit.Body?.SceneObject ?? hit.Collider.SceneObject;
        if (wetted.GetInParent<LiquidContainer>() is { } container)
        {
            if (container.FillAmount < 100f)
                container.AddLiquid(FlowIntensity, this);
            _splashes.Stop();
        }
        else if (
            !IsSplashesEnabled
            && !IsEndingEnabled
            && Vector3.Distance(FlowEndPoint.Position, hit.Point) < SplashDistance
        )
        {
            _splashes.Play();
        }

        if (wetted == _lastObjectInEndOfFlow)
            return;
        _lastObjectInEndOfFlow = wetted;
        OnFlowOnObject?.Invoke(wetted, this);
    }

    private void DrawArc(float sin, float cos)
    {
        var way = FlowEndPoint.Position - FlowStartPoint.Position;
        var reach = way.XZ.Length();
        var speed = MathF.Sqrt(reach * reach * -Gravity / (2f * cos * (reach * sin - way.Y * cos)));
        var flight = reach / (cos * speed);

        // No arc at the spout's angle leads straight down, or to a point above its line.
        var isStraight = reach <= LeastReach || flight is not (> 0f and < LongestFlight);
        if (isStraight)
            flight = Scalar.Clamp(MathF.Sqrt(2f * way.Length() / -Gravity), 2f * Step, LongestFlight);
        var launch = (way.WithY(0f).Normalized * cos + Vector3.Up * sin) * speed;

        var positions = _liquidFlowVisualiser.pathData.positions;
        positions.Clear();
        for (var seconds = 0f; seconds < flight; seconds += Step)
        {
            var share = seconds / flight;
            var point = isStraight ? FlowStartPoint.Position + way * (share * share) : PointAt(launch, seconds);
            positions.Add(Transform.InverseTransformPoint(point));
        }
        positions.Add(Transform.InverseTransformPoint(FlowEndPoint.Position));
        if (positions.Count > 2)
            _liquidFlowVisualiser.UpdateMesh();
    }

    private void FollowIntensity()
    {
        var tube = _liquidFlowVisualiser.meshSettings;
        tube.radius = Scalar.Lerp(tube.radius, Scalar.Clamp(0.0005f * FlowIntensity, 0.002f, 0.004f), Easing);
        _initialVelocity = Scalar.Lerp(_initialVelocity, Scalar.Clamp(0.1f * FlowIntensity, 0.2f, 0.4f), Easing);
        _splashes.Transform.LocalScale = new(Scalar.Clamp(0.05f * FlowIntensity, 0.2f, 1f));
    }
}
