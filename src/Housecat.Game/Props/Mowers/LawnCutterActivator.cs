using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mowers;

/// <summary>Reports every cut that finds less than a share of the lawn standing.</summary>
public sealed class LawnCutterActivator : Behaviour
{
    internal LawnMoverCutter lawnMoverCutter;
    internal float MinPercent = 0.5f;

    public event Action? OnComplete;

    protected override void OnStart() => lawnMoverCutter.OnLawncutterCut += Check;

    protected override void OnDestroy() => lawnMoverCutter.OnLawncutterCut -= Check;

    private void Check(LawnMoverCutter cutter)
    {
        if (cutter.PercentAlive < MinPercent)
            OnComplete?.Invoke();
    }
}
