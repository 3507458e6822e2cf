using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Nudges a tracked controller forward, each time that tracking would have put it back.</summary>
public sealed class ControllerOffset : Behaviour
{
    internal float zOffset;

    protected override void OnLateFrame() => Nudge();

    protected override void OnBeforeRender() => Nudge();

    private void Nudge() => Transform.Position += Transform.Forward * zOffset;
}
