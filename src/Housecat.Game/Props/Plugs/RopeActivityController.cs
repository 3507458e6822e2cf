using Housecat.Engine.Scenes;
using Housecat.Game.World.Activity;
using Housecat.Toolkit.Ropes;

namespace Housecat.Game.Props.Plugs;

/// <summary>Simulates a cable only while its prop is awake.</summary>
public sealed class RopeActivityController : Component, IActivationHandler
{
    internal Rope rope;

    public void OnActivateObject() => rope.SetActive(true);

    public void OnDeactivateObject() => rope.SetActive(false);
}
