using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;

namespace Housecat.Game.Props.Foods;

/// <summary>The top of a burger that grows here. As long as the cat holds what comes next, its ghost lies there.</summary>
public sealed class PilePlace : PartPlace
{
    /// <summary>Metres.</summary>
    private const float Radius = 0.09f;

    /// <summary>What comes on top of the lowest layer, from the next one up.</summary>
    internal FoodType[] _order = [];

    /// <summary>Those that have a ghost at this place.</summary>
    internal FoodConnector[] _layers = [];

    private readonly List<Collider> _found = [];
    private readonly List<FoodConnector> _pile = [];
    private Vector3 _foot;
    private FoodConnector? _next;

    public override float AimRadius => 0.3f;

    public override bool IsCanInteract => _next is not null;

    public override bool Interact()
    {
        if (_next is not { } layer)
            return false;

        DropHeld();
        Require<DropTarget>().Take(layer.Require<GrabbableObject>());
        return true;
    }

    protected override void OnWake() => _foot = Transform.LocalPosition;

    protected override void OnFrame()
    {
        var held = Held<FoodConnector>();
        var next = held is not null && Array.IndexOf(_layers, held) >= 0 && IsNext(held) ? held : null;
        if (next == _next)
            return;

        if (_next is { IsDestroyed: false })
            _next.Get<Hologram>()?.Deactivate();
        next?.Get<Hologram>()?.Activate();
        _next = next;
    }

    private bool IsNext(FoodConnector held)
    {
        Transform.LocalPosition = _foot;
        Physics.OverlapSphere(Transform.Position, Radius, _found, LayerMask.Of(GameLayers.Dynamic));
        _pile.Clear();
        var top = Transform.Position.Y;
        foreach (var collider in _found)
        {
            if (collider.IsTrigger || collider.GetInParent<FoodConnector>() is not { } layer || layer == held)
                continue;
            if (!_pile.Contains(layer))
                _pile.Add(layer);
            top = MathF.Max(top, collider.Bounds.Max.Y);
        }
        Transform.Position = Transform.Position.WithY(top);
        return _pile.Count > 0 && _pile.Count <= _order.Length && held.Food.FoodType == _order[_pile.Count - 1];
    }
}
