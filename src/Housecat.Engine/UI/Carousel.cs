using Housecat.Engine.UI.Pointers;

namespace Housecat.Engine.UI;

/// <summary>Shows its child panels side by side, and comes to rest with one of them in the middle.</summary>
public sealed class Carousel : Widget, IDragHandler
{
    /// <summary>The share of a page that a drag must cover to turn it.</summary>
    private const float TurnShare = 0.15f;

    /// <summary>Per second.</summary>
    private const float SnapRate = 12;

    /// <summary>In pages: the nearness that counts as arrived, and the pull allowed past either end.</summary>
    private const float RestDistance = 0.0005f,
        Overpull = 0.3f;

    private float _scroll;
    private float? _grabbedAt;

    /// <summary>The index of the page now chosen, and of the one before.</summary>
    public event Action<int, int>? PageCentred;

    /// <summary>From the middle of one page to the middle of the next.</summary>
    public float PageSpacing { get; set; } = 400;

    public int StartingPage
    {
        get;
        set => _scroll = CentredPage = field = value;
    }

    public int CentredPage { get; private set; }

    public int PageCount => Transform.ChildCount;

    public void GoTo(int page)
    {
        var previous = CentredPage;
        CentredPage = Math.Clamp(page, 0, Math.Max(PageCount - 1, 0));
        if (CentredPage != previous)
            PageCentred?.Invoke(CentredPage, previous);
    }

    public void GoToNext() => GoTo(CentredPage + 1);

    public void GoToPrevious() => GoTo(CentredPage - 1);

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsUsable && Panel.TryGetLocalPoint(pointer.Ray, out var point))
            _grabbedAt = _scroll + point.X / PageSpacing;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_grabbedAt is { } grabbed && Panel.TryGetLocalPoint(pointer.Ray, out var point))
            _scroll = MathF.Max(MathF.Min(grabbed - point.X / PageSpacing, PageCount - 1 + Overpull), -Overpull);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (_grabbedAt is null)
            return;

        _grabbedAt = null;
        var pulled = _scroll - CentredPage;
        GoTo(CentredPage + MathF.Sign(pulled) * (int)MathF.Ceiling(MathF.Abs(pulled) - TurnShare));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _grabbedAt = null;
    }

    protected override void OnLateFrame()
    {
        if (_grabbedAt is null)
        {
            var left = (_scroll - CentredPage) * MathF.Exp(-SnapRate * Time.UnscaledDeltaTime);
            _scroll = CentredPage + (MathF.Abs(left) < RestDistance ? 0 : left);
        }

        for (var i = 0; i < PageCount; i++)
            Transform
                .Children[i]
                .SceneObject.Get<Panel>()
                ?.AnchoredPosition = new Vector2((i - _scroll) * PageSpacing, 0);
    }
}
