namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>State 0 switches things off too, but a little later, when they have set themselves up.</summary>
public sealed class ScenePointUpdateActiveStateObjectsOutsideWithDelay : ScenePointUpdateActiveStateObjectsOutside
{
    /// <summary>Seconds.</summary>
    private const float SwitchOffDelay = 0.1f;

    protected override void Apply()
    {
        base.Apply();
        if (StateIndex == 0)
            After(SwitchOffDelay, () => Switch(_ => false));
    }
}
