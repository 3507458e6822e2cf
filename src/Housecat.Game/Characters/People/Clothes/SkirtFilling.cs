using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;

namespace Housecat.Game.Characters.People.Clothes;

/// <summary>
/// Fills the space round the legs for as long as its owner stands, and that between the thighs and the floor while she
/// sits, so that a cat can lie in the lap, and neither slides nor walks into the skirt.
/// </summary>
public sealed class SkirtFilling : Behaviour
{
    // Metres.
    private const float LevelThighs = 0.12f;
    private const float LeastShin = 0.15f;
    private const float Thickness = 0.05f;
    private const float PastKnees = 0.1f;
    private const float PastThighs = 0.1f;

    /// <summary>
    /// The part of a thigh's length by which the hips are above the knees of somebody who stands or walks.
    /// </summary>
    private const float SteepThighs = 0.85f;

    internal BoxCollider _lap;

    /// <summary>Metres from the hips' middle at which a cat is clear of the skirt.</summary>
    private const float Girth = 0.4f;

    /// <summary>Metres a second, outwards and up. Any faster, it would knock her over.</summary>
    private static readonly Vector2 Hop = new(1.25f, 0.7f);
    private const float HopTime = 0.4f;

    /// <summary>The skirt of somebody who stands. It moves with the hips.</summary>
    internal Collider _bell;

    // Of the left leg and the right.
    internal (Transform Left, Transform Right) _hips;
    internal (Transform Left, Transform Right) _knees;
    internal (Transform Left, Transform Right) _ankles;

    private PlayerMovement _movement;
    private double _nextHop;

    public void Construct(PlayerMovement movement) => _movement = movement;

    protected override void OnWake() => _lap.Enabled = _bell.Enabled = false;

    protected override void OnPhysicsStep()
    {
        var (hip, knee, ankle) = (Middle(_hips), Middle(_knees), Middle(_ankles));
        var isSeated = MathF.Abs(hip.Y - knee.Y) < LevelThighs && knee.Y - ankle.Y > LeastShin;
        if (isSeated != _lap.Enabled)
        {
            _lap.Enabled = false;
            if (isSeated)
                FillLap(hip, knee, ankle.Y);
        }

        var isOnFeet = !isSeated && knee.Y - ankle.Y > LeastShin;
        var isUpright = isOnFeet && hip.Y - knee.Y > SteepThighs * Vector3.Distance(hip, knee);
        if (_bell.Enabled && isUpright)
            return;

        var isCatUnder = isOnFeet && IsUnder(hip);
        _bell.Enabled = isUpright && !isCatUnder;
        if (isCatUnder)
            SendCatOut(hip);
    }

    private bool IsUnder(Vector3 hip) =>
        _movement.Transform.Position is var cat && cat.Y < hip.Y && Ground.Distance(cat, hip) < Girth;

    /// <summary>
    /// Whoever gets up or straightens her back would drop her skirt over a cat at her feet or off her lap.
    /// </summary>
    private void SendCatOut(Vector3 hip)
    {
        if (!_movement.Enabled || Time.Now < _nextHop)
            return;

        var away = (_movement.Transform.Position - hip).WithY(0f).Normalized;
        _movement.Throw((away == Vector3.Zero ? _bell.Transform.Forward : away) * Hop.X + Vector3.Up * Hop.Y);
        _nextHop = Time.Now + HopTime;
    }

    private static Vector3 Middle((Transform Left, Transform Right) pair) =>
        (pair.Left.Position + pair.Right.Position) / 2f;

    private void FillLap(Vector3 hip, Vector3 knee, float bottom)
    {
        var (ahead, top) = ((knee - hip).WithY(0f), MathF.Max(hip.Y, knee.Y) + Thickness);
        var front = knee + ahead.Normalized * PastKnees;
        var size = new Vector3(
            Vector3.Distance(_knees.Left.Position, _knees.Right.Position) + 2f * PastThighs,
            top - bottom,
            ahead.Length() + PastKnees
        );
        var (centre, turn) = (((hip + front) / 2f).WithY((top + bottom) / 2f), Quaternion.LookRotation(ahead));

        // A cat that is there already may first come out.
        if (Physics.CheckBox(centre, size / 2f, turn, LayerMask.Of(GameLayers.LocomotionBody), QueryTriggers.Ignore))
            return;

        Transform.SetPose(centre, turn);
        (_lap.Size, _lap.Enabled) = (size, true);
    }
}
