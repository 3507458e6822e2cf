using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Unused.Spare;

/// <summary>Names the analytics event that a button stands for. Pressing the button sends nothing.</summary>
public sealed class AnalyticsButtonLog : Behaviour
{
    internal string eventName = "";
    internal AnalyticsEventGroup eventGroup;

    /// <summary>The first one at or below its object, if there is none.</summary>
    internal ButtonLinear? buttonLinear;

    protected override void OnStart() =>
        buttonLinear ??=
            GetInChildren<ButtonLinear>() ?? throw new InvalidOperationException($"{this} has no button to watch.");
}
