/*
 * Passes the activation and deactivation of the outline on its own object on to a list of other
 * outlines, for as long as it is enabled.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Cat.Aiming;

/// <summary>Lights other outlines together with the one on its object.</summary>
public sealed class InteractableOutlineConnection : Behaviour
{
    internal List<OutlineRenderer> connectedOutlines = [];

    private OutlineRenderer _outlineRenderer;

    public void AddConnectedOutline(OutlineRenderer outline)
    {
        // An outline added twice is listed once, so a single removal is enough to drop it.
        if (!connectedOutlines.Contains(outline))
            connectedOutlines.Add(outline);
    }

    public void RemoveConnectedOutline(OutlineRenderer outline) => connectedOutlines.Remove(outline);

    protected override void OnWake() => _outlineRenderer = Require<OutlineRenderer>();

    protected override void OnEnable()
    {
        _outlineRenderer.OnActivate += ActivateAll;
        _outlineRenderer.OnDeactivate += DeactivateAll;
    }

    protected override void OnDisable()
    {
        _outlineRenderer.OnActivate -= ActivateAll;
        _outlineRenderer.OnDeactivate -= DeactivateAll;
    }

    /// <summary>
    /// ForEach throws if the list changes while it runs, so Activate must not add or remove
    /// connections here.
    /// </summary>
    private void ActivateAll() => connectedOutlines.ForEach(static outline => outline.Activate());

    private void DeactivateAll() => connectedOutlines.ForEach(static outline => outline.Deactivate());
}
