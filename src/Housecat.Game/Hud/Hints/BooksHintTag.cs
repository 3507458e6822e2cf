/*
 * Keeps a list of the books in its area from entry and exit events, whether or not the hint is on.
 * Arrows are borrowed from the container only when the cat enters while the hint is active, so
 * activating it places none by itself. They go back when the cat leaves, when their book leaves,
 * or on deactivation.
 */
using Housecat.Game.Cat.Movement;
using Housecat.Game.Interaction.Arrows;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Hud.Hints;

/// <summary>While its hint is on, puts arrows over the books that are in its area when the cat comes in.</summary>
public sealed class BooksHintTag : AreaListener, ITag, IActiveTag
{
    internal HintArrowsContainer hintArrowsContainer;

    /// <summary>Metres from a book up to its arrow.</summary>
    internal float yBookOffset = 0.2f;

    private readonly List<SurfaceMarker> booksInZone = [];
    /// <summary>
    /// Its keys are a subset of booksInZone, as a book that leaves is taken out of both.
    /// </summary>
    private readonly Dictionary<SurfaceMarker, ArrowMarker> _arrowedBooks = [];
    private DistanceCheckArea checkArea;
    private bool isActive;

    public bool HintActive { get; set; }

    public void Activate() => isActive = true;

    public void Deactivate()
    {
        isActive = false;
        ReturnAllArrows();
    }

    protected override void OnWake() => checkArea = Require<DistanceCheckArea>();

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
        if (isActive && agent.Get<PlayerMovement>() is not null)
            booksInZone.ForEach(PlaceArrowOver);
    }

    private void NoticeExit(DistanceCheckAgent agent)
    {
        if (BookOf(agent) is { } book && booksInZone.Remove(book) && _arrowedBooks.Remove(book, out var arrow))
            Return(arrow);
        if (agent.Get<PlayerMovement>() is not null)
            ReturnAllArrows();
    }

    private void PlaceArrowOver(SurfaceMarker book)
    {
        // The lookup comes first because asking the container already marks an arrow as lent. With
        // three free arrows and five books, the first three in the list get one.
        if (_arrowedBooks.ContainsKey(book) || hintArrowsContainer.GetAvailableArrowMarker() is not { } arrow)
            return;

        arrow.Transform.SetParent(book.Transform);
        arrow.Transform.SetPose(book.Transform.Position + Vector3.UnitY * yBookOffset, Quaternion.Identity);
        arrow.EnableArrow();
        _arrowedBooks.Add(book, arrow);
    }

    private void ReturnAllArrows()
    {
        // Return leaves the dictionary alone, so it can be walked here and emptied afterwards.
        foreach (var arrow in _arrowedBooks.Values)
            Return(arrow);
        _arrowedBooks.Clear();
    }

    private void Return(ArrowMarker arrow)
    {
        // A destroyed arrow isn't switched off, but its loan still ends; the container passes over
        // it later.
        if (!arrow.IsDestroyed)
            arrow.DisableArrow();
        hintArrowsContainer.ReturnArrowToContainer(arrow);
    }
}
