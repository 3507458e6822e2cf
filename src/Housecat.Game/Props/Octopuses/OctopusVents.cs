using Housecat.Engine.Scenes;
using Housecat.Game.Props.Tills;

namespace Housecat.Game.Props.Octopuses;

/// <summary>An octopus that watches the cat, and runs off when its toll is paid.</summary>
public sealed class OctopusVents : Behaviour
{
    internal CashBlocker cashBlocker;
    internal InfoBubble _infoBubble;
    internal Transform[] eyes = [];

    /// <summary>The cat's eyes, unless it is set.</summary>
    internal Transform? eyeFollowTarget;

    protected override void OnEnable() => cashBlocker.OnAccessed += RunOff;

    protected override void OnDisable() => cashBlocker.OnAccessed -= RunOff;

    protected override void OnLateFrame() =>
        OctopusEyes.Follow(eyes, eyeFollowTarget ?? Graphics.MainCamera?.Transform);

    private void RunOff(CashBlocker blocker)
    {
        Require<OctopusAnimator>().SetAnimationTrigger(OctopusAnimator.AnimationTrigger.Run);
        _infoBubble.Hide(immediate: true);
    }
}
