using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Watch;

/// <summary>A task's line, which folds to its name. It was made open.</summary>
public sealed class FoldingLine : Component
{
    /// <summary>Seconds.</summary>
    private const float FoldingTime = 0.25f;

    /// <summary>
    /// Holds the card, which the watch moves from slot to slot, and makes up for what the lines above it save.
    /// </summary>
    internal Panel _place;
    internal Image _card;

    /// <summary>Holds all that is written on the card, and rises with the name.</summary>
    internal Panel _content;

    /// <summary>What is too large for a folded line.</summary>
    internal Transform[] _pictures = [];

    internal float _foldedHeight;
    internal float _foldedRise;
    internal float _foldedPictureScale;
    internal float _foldedAlpha;

    /// <summary>To the next line.</summary>
    internal float _gap;
    internal float _foldedGap;

    private float _openHeight;

    /// <summary>From 0, folded, to 1.</summary>
    private float _openness = 1f;

    /// <summary>From its upper edge to that of the next line.</summary>
    public float Pitch => Between(_foldedHeight + _foldedGap, _openHeight + _gap);

    /// <summary>How much less room it takes than an open one.</summary>
    private float Saved => _openHeight + _gap - Pitch;

    private float SlotY => _card.Transform.LocalPosition.Y;

    public void FoldTowards(float openness)
    {
        if (_openness == openness)
            return;

        _openness = Scalar.MoveTowards(_openness, openness, Time.DeltaTime / FoldingTime);
        _card.Panel.Size = new(_card.Panel.Size.X, Between(_foldedHeight, _openHeight));
        _card.Colour = _card.Colour.WithAlpha(_openness);
        _content.AnchoredPosition = new(0f, Between(_foldedRise, 0f));
        _content.Require<UiGroup>().Alpha = Between(_foldedAlpha, 1f);
        foreach (var picture in _pictures)
            picture.LocalScale = new(Between(_foldedPictureScale, 1f));
    }

    /// <summary>Closes up to the lines above it, also while the watch moves it past one.</summary>
    public void CloseUp(FoldingLine[] lines)
    {
        var rise = (_openHeight - Between(_foldedHeight, _openHeight)) / 2f;
        foreach (var other in lines)
            rise += other.Saved * Scalar.Clamp01((other.SlotY - SlotY) / (_openHeight + _gap));
        if (_place.AnchoredPosition.Y != rise)
            _place.AnchoredPosition = new(0f, rise);
    }

    protected override void OnWake() => _openHeight = _card.Panel.Size.Y;

    private float Between(float folded, float open) => Scalar.Lerp(folded, open, _openness);
}
