using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>Finds the elements under the tip of the cursor.</summary>
public sealed class ScreenArrow : Behaviour
{
    // Metres.
    private const float TipOffset = 0.003f;
    private const float TipRadius = 0.005f;

    internal LayerMask _screenElementsLayer;

    private readonly Collider[] _screenElements = new Collider[5];
    private readonly List<Collider> _hoveredElements = [];

    [Uncalled]
    public event Action<ScreenElement>? OnElementHovered;

    /// <summary>Only when the cursor goes straight on to something else.</summary>
    [Uncalled]
    public event Action<ScreenElement>? OnElementUnhovered;

    /// <summary>What came under the tip last, and is still there.</summary>
    public ScreenElement? HoveredElement => _hoveredElements is [.., var last] ? last.Get<ScreenElement>() : null;

    protected override void OnLateFrame()
    {
        var tip = Transform.Position + (Transform.Right - Transform.Up) * TipOffset;
        var count = Physics.OverlapSphere(tip, TipRadius, _screenElements, _screenElementsLayer, QueryTriggers.Include);
        var openScale = 0.99f * Transform.Parent!.LossyScale.X;
        if (count == 0)
            _hoveredElements.Clear();
        foreach (var collider in _screenElements.AsSpan(0, count))
        {
            // What is closed is shrunk to a point, not switched off, and sweeps past the tip as it opens.
            if (_hoveredElements.Contains(collider) || collider.Transform.LossyScale.X < openScale)
                continue;
            if (collider.Get<ScreenElement>() is not { } element)
                continue;
            _hoveredElements.Add(collider);
            OnElementHovered?.Invoke(element);
        }
        for (var i = _hoveredElements.Count - 1; i >= 0; i--)
        {
            if (Array.IndexOf(_screenElements, _hoveredElements[i], 0, count) >= 0)
                continue;
            OnElementUnhovered?.Invoke(_hoveredElements[i].Require<ScreenElement>());
            _hoveredElements.RemoveAt(i);
        }
    }
}
