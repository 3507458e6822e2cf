/*
 * Writes to a label whether the jump, fall and climb states can be entered or are active, polling
 * them every frame but rebuilding the text only when a flag changes.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Unused.Headset;

namespace Housecat.Game.Unused.Authoring;

/// <summary>For developers: shows which of the airborne states are active.</summary>
public sealed class CheckStateDebug : Behaviour
{
    internal JumpState _jumpState;
    internal FallState _fallState;
    internal ClimbState _climbState;
    internal Label jumpStateText;

    /// <summary>
    /// Null until the first frame, so the first comparison fails and the label is written even if
    /// all three flags are false.
    /// </summary>
    private (bool Jump, bool Fall, bool Climb)? _shown;

    protected override void OnFrame()
    {
        var flags = (_jumpState.IsCanEnterOrActive, _fallState.IsCanEnterOrActive, _climbState.IsCanEnterOrActive);
        if (flags == _shown)
            return;
        _shown = flags;
        var (jump, fall, climb) = flags;
        jumpStateText.Text = $"JumpState: {jump}\nFallState: {fall}\nClimbState: {climb}";
    }
}
