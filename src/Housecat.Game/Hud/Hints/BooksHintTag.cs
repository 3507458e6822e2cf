using Housecat.Game.Cat.Movement;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Hud.Hints;

/// <summary>
/// While its hint is on, puts arrows over the books that are in its area when the cat comes in: one for those that
/// stand together.
/// </summary>
public sealed class BooksHintTag : AreaListener, ITag, IActiveTag
{
    /// <summary>Metres between books that share an arrow. More arrows would run together.</summary>
    private const float Together = 0.45f;

    internal HintArrowsContainer hintArrowsContainer;

    /// <summary>Metres from a book up to its arrow.</summary>
    internal float yBookOffset = 0.2f;

    private readonly List<SurfaceMarker> booksInZone = [];

    /// <summary>Those that were here when the cat came in.</summary>
    private readonly List<SurfaceMarker> _hintedBooks = [];

    private readonly Dictionary<SurfaceMarker, ArrowMarker> _arrowedBooks = [];
    private DistanceCheckArea checkArea;
    private QuestSystem _questSystem;
    private bool isActive;

    public bool HintActive { get; set; }

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    public void Activate() => isActive = true;

    public void Deactivate()
    {
        isActive = false;
        ReturnAllArrows();
    }

    protected override void OnWake() => checkArea = Require<DistanceCheckArea>();

    protected override void OnLateFrame()
    {
        foreach (var book in _hintedBooks)
            if (!IsWanted(book))
                ReturnArrowOf(book);
        foreach (var book in _hintedBooks)
            if (!_arrowedBooks.ContainsKey(book) && IsWanted(book) && !IsBesideArrow(book))
                PlaceArrowOver(book);

        // An arrow goes along with its book, but doesn't turn as that falls.
        foreach (var (book, arrow) in _arrowedBooks)
            if (!arrow.IsDestroyed)
                SetUpright(arrow, book);
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != checkArea)
            return;

        if (entered)
            NoticeEntry(agent);
        else
            NoticeExit(agent);
    }

    private static SurfaceMarker? BookOf(DistanceCheckAgent agent) =>
        agent.Get<SurfaceMarker>() is { InteractionObject: InteractionObject.Book } book ? book : null;

    private void NoticeEntry(DistanceCheckAgent agent)
    {
        if (BookOf(agent) is { } book && !booksInZone.Contains(book))
            booksInZone.Add(book);
        if (!isActive || agent.Get<PlayerMovement>() is null)
            return;

        _hintedBooks.Clear();
        _hintedBooks.AddRange(booksInZone);
    }

    private void NoticeExit(DistanceCheckAgent agent)
    {
        if (BookOf(agent) is { } book && booksInZone.Remove(book))
        {
            _hintedBooks.Remove(book);
            ReturnArrowOf(book);
        }

        if (agent.Get<PlayerMovement>() is not null)
            ReturnAllArrows();
    }

    /// <summary>Neither gone, nor in the cat's grip, nor counted already.</summary>
    private bool IsWanted(SurfaceMarker book)
    {
        if (book.IsDestroyed || book.IsGrabbed || book.IsMouthGrabbed)
            return false;

        foreach (var task in _questSystem.InProgressPhaseTasks)
            if (task.HintObjects.Contains(SceneObject) && !task.IsMissing(book.SceneObject))
                return false;
        return true;
    }

    private bool IsBesideArrow(SurfaceMarker book)
    {
        foreach (var other in _arrowedBooks.Keys)
            if (Vector3.Distance(other.Transform.Position, book.Transform.Position) < Together)
                return true;
        return false;
    }

    private void PlaceArrowOver(SurfaceMarker book)
    {
        if (hintArrowsContainer.GetAvailableArrowMarker() is not { } arrow)
            return;

        arrow.Transform.SetParent(book.Transform);
        SetUpright(arrow, book);
        arrow.EnableArrow();
        _arrowedBooks.Add(book, arrow);
    }

    private void ReturnAllArrows()
    {
        foreach (var arrow in _arrowedBooks.Values)
            Return(arrow);
        _arrowedBooks.Clear();
        _hintedBooks.Clear();
    }

    private void ReturnArrowOf(SurfaceMarker book)
    {
        if (_arrowedBooks.Remove(book, out var arrow))
            Return(arrow);
    }

    private void SetUpright(ArrowMarker arrow, SurfaceMarker book) =>
        arrow.Transform.SetPose(book.Transform.Position + Vector3.UnitY * yBookOffset, Quaternion.Identity);

    private void Return(ArrowMarker arrow)
    {
        if (!arrow.IsDestroyed)
            arrow.DisableArrow();
        hintArrowsContainer.ReturnArrowToContainer(arrow);
    }
}
