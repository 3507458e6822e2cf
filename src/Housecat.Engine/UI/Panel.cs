using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI;

/// <summary>
/// A rectangle anchored in its parent's. It keeps its object's transform at the pivot; moving the transform directly is
/// allowed and moves the anchored position with it. Y is up.
/// </summary>
public sealed class Panel : UiElement
{
    private Vector2 _anchorMin = Anchor.Centre;
    private Vector2 _anchorMax = Anchor.Centre;
    private Vector2 _pivot = Anchor.Centre;
    private Vector2 _sizeDelta = new(100, 100);
    private Vector2 _anchoredPosition;
    private Vector2 _anchorPoint;
    private Vector2 _placedAt;
    private Vector2 _size;

    /// <summary>The lower left anchor, as shares of the parent's size.</summary>
    [NotCloned]
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }

    /// <summary>The upper right anchor. Where the two differ, the panel stretches with its parent.</summary>
    [NotCloned]
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }

    /// <summary>The point that it is placed by, turns about and grows from, as shares of its own size.</summary>
    [NotCloned]
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value);
    }

    /// <summary>How much larger it is than the space between its anchors; with one anchor point, its size.</summary>
    [NotCloned]
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Change(ref _sizeDelta, value);
    }

    /// <summary>The pivot's offset from the anchors.</summary>
    [NotCloned]
    public Vector2 AnchoredPosition
    {
        get
        {
            FollowTransform();
            return _anchoredPosition;
        }
        set => Change(ref _anchoredPosition, value);
    }

    [NotCloned]
    public Vector2 Size
    {
        get => ParentRect.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        set => SizeDelta = value - ParentRect.Size * (_anchorMax - _anchorMin);
    }

    /// <summary>The rectangle in the object's own space, whose origin is the pivot.</summary>
    public Rect Rect => RectOf(Size);

    /// <summary>The pixel of the screen at which its middle is seen: where a test clicks.</summary>
    public Vector2 ScreenCentre
    {
        get
        {
            var centre = Transform.TransformPoint(new Vector3(Rect.Centre, 0));
            var camera = GetInParent<Canvas>() is { IsOnScreen: false } ? Graphics.MainCamera : null;
            return (camera?.WorldToScreenPoint(centre) ?? centre).AsVector2();
        }
    }

    /// <summary><see cref="Rect"/> as of the last placing, which spares asking every ancestor.</summary>
    internal Rect PlacedRect => RectOf(_size);

    /// <summary>Set for a canvas that covers the screen, which places its own transform.</summary>
    internal bool IsFree { get; set; }

    private Rect ParentRect => HasSceneObject ? SceneObject.Parent?.Get<Panel>()?.Rect ?? default : default;

    /// <summary>Where a ray in the world meets the panel's plane, in the object's own space.</summary>
    public bool TryGetLocalPoint(Ray ray, out Vector2 point) =>
        FlatSpace.TryIntersect(Transform.LocalToWorld, ray, out point, out _);

    protected internal override void OnClonedFrom(Component original, Cloner cloner)
    {
        var from = (Panel)original;
        (_anchorMin, _anchorMax, _pivot, _sizeDelta) = (from._anchorMin, from._anchorMax, from._pivot, from._sizeDelta);
        (_anchoredPosition, _anchorPoint, _placedAt) = (from._anchoredPosition, from._anchorPoint, from._placedAt);
    }

    protected override void OnWake() => OnParentChanged();

    protected override void OnParentChanged()
    {
        // A move that kept the world position has changed the local one, which counts from the new anchors.
        _anchorPoint = AnchorPointIn(ParentRect);
        PlaceWithChildren(ParentRect);
    }

    internal void Place(Rect parent)
    {
        FollowTransform();
        _size = parent.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        _anchorPoint = AnchorPointIn(parent);
        var position = _anchorPoint + _anchoredPosition;
        if (IsFree || position == _placedAt)
            return;

        _placedAt = position;
        Transform.LocalPosition = new Vector3(position, Transform.LocalPosition.Z);
    }

    /// <summary>Puts the bottom-left corner at a point of the parent's space, whatever the anchors are.</summary>
    internal void MoveCornerTo(Vector2 corner) => AnchoredPosition = corner + _size * _pivot - _anchorPoint;

    private Rect RectOf(Vector2 size) => new(-_pivot * size, size);

    private Vector2 AnchorPointIn(Rect parent) =>
        parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);

    private void Change(ref Vector2 setting, Vector2 value)
    {
        FollowTransform();
        if (setting == value)
            return;

        setting = value;
        if (HasSceneObject)
            PlaceWithChildren(ParentRect);
    }

    private void FollowTransform()
    {
        if (!HasSceneObject || IsFree)
            return;

        var position = Transform.LocalPosition.AsVector2();
        if (position == _placedAt)
            return;

        _anchoredPosition = position - _anchorPoint;
        _placedAt = position;
    }

    private void PlaceWithChildren(Rect parent)
    {
        Place(parent);
        foreach (var child in Transform.Children)
            child.SceneObject.Get<Panel>()?.PlaceWithChildren(PlacedRect);
    }
}
