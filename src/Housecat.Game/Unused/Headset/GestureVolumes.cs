using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

public enum JumpDirection
{
    Forward = 0,
    Backward = 1,
}

/// <summary>Where a paw rests. It must pass through here before each jump stroke.</summary>
public sealed class IdleTrigger : Component;

public sealed class InFrontHandTrigger : Component;

public sealed class HandIsDownTrigger : Component;

/// <summary>A paw that sweeps down through here asks for a jump.</summary>
public sealed class JumpTrigger : Component
{
    public JumpDirection JumpDirection;
}
