using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Props.Liquids;

/// <summary>Steps every liquid container of the loaded scene once a frame.</summary>
public sealed class LiquidSystem : SceneBoundService
{
    private LiquidContainer[] _liquidContainers = [];

    protected override void EnterScene() => _liquidContainers = Scene.FindAll<LiquidContainer>(includeInactive: true);

    protected override void LeaveScene() => _liquidContainers = [];

    /// <summary>Liquid moves by the frame, so a pause has to be sat out.</summary>
    protected override void OnFrame()
    {
        if (Time.DeltaTime > 0f)
            UpdateJob();
    }

    private void UpdateJob()
    {
        foreach (var container in _liquidContainers)
            if (!container.IsDestroyed)
                container.UpdateContainer();
    }
}
