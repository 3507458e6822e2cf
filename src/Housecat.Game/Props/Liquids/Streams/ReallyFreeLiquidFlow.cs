using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>A bottle that never runs dry: it pours while its forward axis points low enough.</summary>
public sealed class ReallyFreeLiquidFlow : FlowDriver
{
    /// <summary>The height of the forward axis, from -1 to 1, below which it pours.</summary>
    internal float _dotThreshold;

    /// <summary>Intensity gained or lost a second.</summary>
    [SetByContent]
    internal float _flowSpeedGain = 1f;

    protected override void OnDisable()
    {
        DisableFlow();
        _liquidFlow.FlowIntensity = 0f;
    }

    protected override void OnFrame()
    {
        var target = Transform.Forward.Y < _dotThreshold ? _maxFlowSpeed : 0f;
        Switch(target != 0f || (IsEnabled && _liquidFlow.FlowIntensity != 0f));
        _liquidFlow.FlowIntensity = Scalar.MoveTowards(
            _liquidFlow.FlowIntensity,
            target,
            _flowSpeedGain * Time.DeltaTime
        );
    }
}
