using Housecat.Engine.Graphics.Renderers;

namespace Housecat.Game.Props.Attachers.Slots;

/// <summary>A ghost that is simply shown and hidden.</summary>
public sealed class HologramCreator : Hologram
{
    /// <summary>Switches the ghost's renderers, and leaves its object active.</summary>
    internal bool isActivateByRenderer;

    private Renderer[] renderers = [];

    public override void Init() { }

    public override void Activate() => Show(true);

    public override void Deactivate() => Show(false);

    protected override void OnWake()
    {
        if (isActivateByRenderer)
            renderers = hologramObject.GetAllInChildren<Renderer>(includeInactive: true);
        Show(false);
    }

    private void Show(bool isShown)
    {
        if (!isActivateByRenderer)
            hologramObject.SetActive(isShown);
        foreach (var renderer in renderers)
            renderer.Enabled = isShown;
    }
}
