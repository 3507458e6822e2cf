/*
 * Activating an outline lists it at once, but deactivating an animated one only notes the time and
 * leaves it listed, so that it is still drawn while it fades. Each rendering event first drops
 * those whose fade is over and then enqueues the pass. The pass holds the same list object, so
 * changes reach it without being handed over.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Pipeline;

namespace Housecat.Toolkit.Outlines;

/// <summary>Lists the outlines that are on or still fading, by group, and has every camera draw them.</summary>
public sealed class OutlineRenderingManager
{
    private const int InitialCapacity = 10;

    private readonly StaticList<OutlineRenderer> _activeElements = new(InitialCapacity);
    private readonly List<OutlineRenderer> _scheduledRenderersForRemove = [];
    private readonly OutlineRenderingPass _renderingPass;

    public OutlineRenderingManager()
    {
        _renderingPass = new OutlineRenderingPass(_activeElements);
        RenderPipelineHost.OnAddRenderPass += OnOutlineRendering;
    }

    public static OutlineRenderingManager Instance => Runtime.Current.State<OutlineRenderingManager>();

    public ReadOnlySpan<OutlineRenderer> ActiveElements => _activeElements.Elements;

    public void AddActiveElement(OutlineRenderer outline)
    {
        // One that is still fading out is listed already.
        if (_scheduledRenderersForRemove.Remove(outline))
            return;
        _activeElements.Add(outline);
        SortByGroup();
    }

    public void RemoveActiveElement(OutlineRenderer outline)
    {
        if (!outline.Animated)
        {
            Forget(outline);
            return;
        }
        // Being in this second list is what tells a fading outline from an active one; it stays in
        // the first until the fade ends.
        _scheduledRenderersForRemove.Add(outline);
        outline.DeactivationTime = outline.Runtime.Time.Now;
    }

    /// <summary>
    /// Takes the outline out of both lists, whether it is off, faded out or being destroyed, and
    /// then restores the group order.
    /// </summary>
    internal void Forget(OutlineRenderer outline)
    {
        _scheduledRenderersForRemove.Remove(outline);
        _activeElements.RemoveSwapBack(outline);
        SortByGroup();
    }

    private static bool HasFadedOut(OutlineRenderer outline)
    {
        // A fade lasts one over its speed: at speed 5, 0.1 seconds give 0.5 and it goes on, 0.2
        // give 1 and it is over. Line and tint must both be done, and one that is unused or not
        // animated counts as done.
        var seconds = outline.Runtime.Time.Now - outline.DeactivationTime;
        var isLineFading =
            outline is { IsOutlineUsed: true, UseOutlineAnimation: true }
            && seconds * outline.OutlineAnimationSpeed < 1f;
        var isTintFading =
            outline is { IsTintUsed: true, UseTintAnimation: true } && seconds * outline.TintAnimationSpeed < 1f;
        return !isLineFading && !isTintFading;
    }

    private void OnOutlineRendering(PassQueue renderer, in RenderingData data)
    {
        // Runs backwards because Forget removes the entry from the list being walked.
        for (var i = _scheduledRenderersForRemove.Count - 1; i >= 0; i--)
            if (HasFadedOut(_scheduledRenderersForRemove[i]))
                Forget(_scheduledRenderersForRemove[i]);
        renderer.Enqueue(_renderingPass);
    }

    private void SortByGroup() => _activeElements.Sort(static (a, b) => a.OutlineGroup.CompareTo(b.OutlineGroup));
}
