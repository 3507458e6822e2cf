using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;

namespace Housecat.Game.Props.Foods;

/// <summary>The top of a burger that grows. As long as the cat holds what comes next, its ghost lies there.</summary>
public sealed class PilePlace : PartPlace<FoodConnector>
{
    /// <summary>Metres from the lowest layer.</summary>
    private const float Radius = 0.09f;

    /// <summary>Metres that a layer falls onto the others.</summary>
    private const float Gap = 0.05f;

    /// <summary>Seconds for a layer to get there and lie still.</summary>
    private const float SettleTime = 0.4f;

    /// <summary>
    /// On which a burger may grow. It is the one nearest to where this place was made, if several will do.
    /// </summary>
    internal FoodConnector[] _lowest = [];

    /// <summary>What comes on top of that, from the next one up. Anything else may lie between.</summary>
    internal FoodType[] _order = [];

    /// <summary>Those that have a ghost at this place.</summary>
    internal FoodConnector[] _layers = [];

    private readonly List<Collider> _found = [];
    private readonly List<FoodConnector> _pile = [];
    private Vector3 _home;
    private FoodConnector? _next;

    public override float AimRadius => 0.3f;

    protected override FoodConnector? Part => _next;

    protected override void Take(FoodConnector part)
    {
        Lay(part, Transform.Position + Vector3.Up * Gap);
        part.After(SettleTime, part.Join);
    }

    protected override void OnStart() => _home = Transform.Position;

    protected override void OnFrame()
    {
        var held = Held<FoodConnector>();
        var next = held is not null && Array.IndexOf(_layers, held) >= 0 && FindPileFor(held) ? held : null;
        if (next == _next)
            return;

        if (_next is { IsDestroyed: false })
            _next.Get<Hologram>()?.Deactivate();
        next?.Get<Hologram>()?.Activate();
        _next = next;
    }

    private bool FindPileFor(FoodConnector layer)
    {
        var nearest = float.PositiveInfinity;
        foreach (var lowest in _lowest)
            if (
                lowest is { IsDestroyed: false, SurfaceMarker: { IsGrabbed: false, IsMouthGrabbed: false } }
                && Vector3.Distance(lowest.Transform.Position, _home) is var distance
                && distance < nearest
                && IsNext(layer, lowest, out var top)
            )
                (nearest, Transform.Position) = (distance, lowest.Transform.Position.WithY(top));
        return float.IsFinite(nearest);
    }

    private bool IsNext(FoodConnector layer, FoodConnector lowest, out float top)
    {
        Physics.OverlapSphere(lowest.Transform.Position, Radius, _found, LayerMask.Of(GameLayers.Dynamic));
        _pile.Clear();
        top = lowest.Transform.Position.Y;
        foreach (var collider in _found)
        {
            if (collider.IsTrigger || collider.GetInParent<FoodConnector>() is not { } piece || piece == layer)
                continue;
            if (!_pile.Contains(piece))
                _pile.Add(piece);
            top = MathF.Max(top, collider.Bounds.Max.Y);
        }
        _pile.Remove(lowest);
        foreach (var type in _order)
            if (!_pile.Exists(piece => piece.Food.FoodType == type))
                return layer.Food.FoodType == type;
        return false;
    }
}
