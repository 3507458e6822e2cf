using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Cat.Caught;

// Shows the cat who it was that hit it.
public sealed partial class CatDeathAnimator
{
    /// <summary>The share of the way to the face that the view turns in a second.</summary>
    private const float TurnRate = 14f;

    /// <summary>Metres beyond which one would only see somebody small. The view then closes up on him.</summary>
    private const float Afar = 2f;

    /// <summary>Metres that fill the height of a close-up.</summary>
    private const float CloseUp = 1.1f;

    /// <summary>The share of the way to that close-up in a second.</summary>
    private const float ZoomRate = 8f;

    /// <summary>Metres on the level from the face to where the cat may be knocked.</summary>
    private static readonly float[] Distances = [0.7f, 0.9f, 1.1f, 1.3f, 1.5f];
    private const int Bearings = 16;

    /// <summary>Seconds.</summary>
    private const float KnockTime = 0.15f;

    /// <summary>Metres on the level. If he comes on, the cat is knocked on.</summary>
    private const float TooNear = 0.6f;

    // Metres.
    private const float KnockHeight = 0.12f;
    private const float FurthestDrop = 2.5f;
    private const float EyeRoom = 0.12f;
    private const float LyingHeight = 0.12f;

    /// <summary>Around the middle of the head: what the view meets there is the face, or what is worn on it.</summary>
    private const float HeadRadius = 0.3f;

    /// <summary>Counts as that many metres of the way.</summary>
    private const float HiddenByBody = 1f;

    /// <summary>
    /// The same, right behind the head: a cat that leapt past him in the middle of the blow would only see his hair.
    /// </summary>
    private const float BehindHead = 2f;

    /// <summary>Metres a second, away from the culprit and up, where there is no place with a view.</summary>
    private static readonly Vector2 KnockBack = new(2.5f, 1f);

    private static readonly LayerMask InTheWay = GameLayers.SceneryAndProps;
    private static readonly LayerMask Bodies = LayerMask.Of(GameLayers.Character);

    private Transform? _culpritsHead;
    private Tween? _knock;
    private float _fieldOfView;
    private bool _isFromAfar;

    /// <summary>As a sentence begins: "The dog". Null for a cat that was hit by nobody in particular.</summary>
    public string? Culprit { get; private set; }

    internal Transform? CulpritsHead => _culpritsHead;

    /// <summary>From the eyes, which sink with the cat: the neck that they turn on stays up.</summary>
    protected override void OnFrame()
    {
        if (_culpritsHead is not { SceneObject.IsDestroyed: false } head)
            return;

        playerMovement.View.LookAlong(
            head.Position - inputTracker.head.Position,
            MathF.Min(1f, TurnRate * Time.DeltaTime)
        );
        if (_knock is { IsDone: true } && Ground.Distance(head.Position, playerMovement.Transform.Position) < TooNear)
            GiveWay(head.Position);
        var field =
            _isFromAfar && Sees(head)
                ? 2f * MathF.Atan2(CloseUp / 2f, DistanceTo(head)) * Scalar.RadToDeg
                : _fieldOfView;
        camera.FieldOfView += (field - camera.FieldOfView) * MathF.Min(1f, ZoomRate * Time.DeltaTime);
    }

    /// <summary>False if a table leg or the like would fill the close-up.</summary>
    private bool Sees(Transform head) =>
        !Physics.Linecast(camera.Transform.Position, head.Position, InTheWay, QueryTriggers.Ignore);

    private float DistanceTo(Transform head) => Vector3.Distance(head.Position, camera.Transform.Position);

    /// <summary>
    /// Knocks the cat to where it sees the face: from right below, a skirt or a belly would fill the view.
    /// </summary>
    private void GiveWay(Vector3 face)
    {
        var body = playerMovement.Rigidbody;
        var from = body.Position;
        if (FindView(from, face) is not { } to)
        {
            var away = (from - face).WithY(0f).Normalized;
            playerMovement.Throw(away * KnockBack.X + Vector3.Up * KnockBack.Y);
            return;
        }

        // A key that is still down would take it back under the skirt, and a leg in between would hold it there.
        (body.IsKinematic, body.DetectsCollisions) = (true, false);
        _knock = Tweens
            .Progress(KnockTime, way => body.Position = Vector3.Lerp(from, to, way) + Vector3.Up * Hop(way))
            .For(this);

        static float Hop(float way) => KnockHeight * 4f * way * (1f - way);
    }

    /// <summary>
    /// The nearest place around the culprit from which neither furniture nor his own body hides the face.
    /// </summary>
    private Vector3? FindView(Vector3 cat, Vector3 face)
    {
        var eyes = playerMovement.camera.Position - cat;
        var (best, least) = ((Vector3?)null, float.PositiveInfinity);
        foreach (var distance in Distances)
            for (var bearing = 0; bearing < Bearings; bearing++)
            {
                var way = Quaternion.Euler(0f, bearing * 360f / Bearings, 0f) * Vector3.Forward * distance;
                if (FloorUnder((face + way).WithY(cat.Y + eyes.Y)) is not { } feet)
                    continue;

                // The further below the face, the more of the body is before it.
                var steepness = MathF.Max(0f, face.Y - feet.Y - eyes.Y - distance);
                var behind = MathF.Max(0f, -Vector3.Dot(_culpritsHead!.Forward, way) / distance);
                var cost = Vector3.Distance(cat, feet) + 2f * steepness + BehindHead * behind;
                if (
                    cost < least
                    && HasRoom(feet + eyes)
                    && !IsBetween(feet + eyes, face, InTheWay)
                    && !IsBetween(feet + Vector3.Up * LyingHeight, face, InTheWay)
                )
                {
                    cost += IsBetween(feet + eyes, face, Bodies) ? HiddenByBody : 0f;
                    if (cost < least)
                        (best, least) = (feet, cost);
                }
            }

        return best;
    }

    private Vector3? FloorUnder(Vector3 point) =>
        Physics.Raycast(point, Vector3.Down, out var floor, FurthestDrop, InTheWay, QueryTriggers.Ignore)
            ? floor.Point
            : null;

    private bool HasRoom(Vector3 eyes) => !Physics.CheckSphere(eyes, EyeRoom, InTheWay | Bodies, QueryTriggers.Ignore);

    private bool IsBetween(Vector3 eyes, Vector3 face, LayerMask what) =>
        Physics.Linecast(eyes, face, out var hit, what, QueryTriggers.Ignore)
        && Vector3.Distance(hit.Point, face) > HeadRadius;
}
