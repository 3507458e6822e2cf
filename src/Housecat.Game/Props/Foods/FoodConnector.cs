/*
 * Joins food layers in pairs with locked joints and parts them again under strain. Grabbing or
 * releasing the surface runs Join, which seeks a neighbour for this piece and then lets that
 * neighbour seek one of its own. The joint belongs to the piece that made it, while the other
 * piece keeps a link back, so FoodConnection can walk the pile in both directions. OnFrame watches
 * the force on the joint and undoes joint and links together.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>Locks a layer of a burger to one that lies flat against it, until they are pulled apart.</summary>
public sealed class FoodConnector : Behaviour
{
    private const int MaxDepth = 30;

    internal Transform connectCenter;
    internal float connectRadius;
    internal LayerMask mask;

    /// <summary>Newtons.</summary>
    [SetByContent]
    internal float disconnectForce = 10f;

    /// <summary>The cosine between the two up axes must be above this, either way up.</summary>
    internal float dotConnectionCheck = 0.9f;

    /// <summary>
    /// Reused by each search, so entries past the returned count are leftovers and must not be
    /// read.
    /// </summary>
    private readonly Collider[] checkColliders = new Collider[7];

    public event Action<FoodConnector>? OnConnectionCreated;

    [Uncalled]
    public event Action<FoodConnector>? OnConnectionKilled;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();
    public Food Food => field ??= Require<Food>();
    public SixAxisJoint? Joint { get; private set; }

    /// <summary>The piece that its own joint holds.</summary>
    public FoodConnector? JointConnectedFood { get; private set; }

    /// <summary>The piece that last jointed itself to this one.</summary>
    public FoodConnector? CoonnectedThroughJointFood { get; private set; }

    /// <summary>Everything joined with it, itself too, from the lowest up.</summary>
    public List<FoodConnector> FoodConnection()
    {
        List<FoodConnector> pieces = [this];
        GetConnection(pieces, depth: 0);
        Log.Info(string.Join(", ", pieces.Select(piece => piece.SceneObject.Name)));
        return [.. pieces.OrderBy(piece => piece.Transform.Position.Y)];
    }

    /// <summary>With its neighbour, and that with the next.</summary>
    public void Join()
    {
        CheckConnection();
        // The neighbour skips this piece if its joint already points there, so it reaches for the
        // next layer instead of doubling the joint.
        JointConnectedFood?.CheckConnection();
    }

    public void CheckConnection()
    {
        // A piece owns one joint at a time, so calling this again while it holds changes nothing.
        if (Joint is not null || FindCandidate() is not { SurfaceMarker.SurfaceRigidbodies: [var body, ..] } other)
            return;
        // The absolute value lets a flipped layer pass: at 0.9, up axes 25 or 155 degrees apart
        // join (0.906), while 30 degrees gives 0.866 and does not.
        if (MathF.Abs(Vector3.Dot(body.Transform.Up, Transform.Up)) <= dotConnectionCheck)
            return;
        (JointConnectedFood, other.CoonnectedThroughJointFood) = (other, this);
        Joint = SceneObject.Add(
            new SixAxisJoint
            {
                ConnectedBody = body,
                LinearMotion = AxisMotion.Locked,
                AngularMotion = AxisMotion.Locked,
                AllowsCollision = true,
            }
        );
        OnConnectionCreated?.Invoke(this);
    }

    protected override void OnEnable()
    {
        SurfaceMarker.OnSurfaceGrab += OnGrabbed;
        SurfaceMarker.OnSurfaceRelease += OnReleased;
    }

    protected override void OnDisable()
    {
        SurfaceMarker.OnSurfaceGrab -= OnGrabbed;
        SurfaceMarker.OnSurfaceRelease -= OnReleased;
    }

    protected override void OnFrame()
    {
        if (Joint is null || Joint.CurrentForce.Length() < disconnectForce)
            return;
        // Raised before the links are cleared, so a handler can still read Joint and
        // JointConnectedFood.
        OnConnectionKilled?.Invoke(this);
        Joint.Destroy();
        // Another piece may have jointed itself to the neighbour since, and its link has to stay.
        if (JointConnectedFood!.CoonnectedThroughJointFood == this)
            JointConnectedFood.CoonnectedThroughJointFood = null;
        (Joint, JointConnectedFood) = (null, null);
    }

    private void OnGrabbed(SurfaceDetector paw, SurfaceMarker marker) => Join();

    private void OnReleased(SurfaceDetector paw, SurfaceMarker marker) => Join();

    /// <summary>The farthest piece in reach that is not already jointed to this one.</summary>
    private FoodConnector? FindCandidate()
    {
        var count = Physics.OverlapSphere(connectCenter.Position, connectRadius, checkColliders, mask);
        return checkColliders
            .Take(count)
            .OrderBy(collider => Vector3.Distance(collider.Transform.Position, Transform.Position))
            .Select(collider => collider.GetInParent<FoodConnector>())
            .LastOrDefault(other => other is not null && other != this && other.JointConnectedFood != this);
    }

    private void GetConnection(List<FoodConnector> found, int depth)
    {
        foreach (var linked in new[] { JointConnectedFood, CoonnectedThroughJointFood })
        {
            // Joined pieces point at each other, so the Contains check is what ends the walk. The
            // depth limit caps a straight chain at 31 pieces beyond the first.
            if (depth > MaxDepth || linked is null || found.Contains(linked))
                continue;
            found.Add(linked);
            linked.GetConnection(found, depth + 1);
        }
    }
}
