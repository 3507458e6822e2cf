using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>The owner of a stream that comes out of no container.</summary>
public abstract class FlowDriver : Behaviour
{
    internal LiquidFlow _liquidFlow;

    /// <summary>The stream's full intensity.</summary>
    internal float _maxFlowSpeed;

    /// <summary>It has switched its stream on.</summary>
    public bool IsEnabled { get; private set; }

    [Uncalled]
    public void EnableFlow() => Switch(isOn: true);

    public void DisableFlow() => Switch(isOn: false);

    protected void Switch(bool isOn)
    {
        if (IsEnabled != isOn)
            _liquidFlow.IsFlowEnabled = IsEnabled = isOn;
    }
}
