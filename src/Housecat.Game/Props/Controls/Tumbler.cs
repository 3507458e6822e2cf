using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// A rocker switch made of an on button and an off button. Its state is that of the last one pressed.
/// </summary>
public sealed class Tumbler : PolledController
{
    internal bool isOnByDefault;
    internal Transform switchVisual;
    internal ButtonLinear onButton;
    internal ButtonLinear offButton;

    /// <summary>Degrees that the visual rocks either way.</summary>
    [SetByContent]
    internal float switchButtonAngle = 30f;

    /// <summary>The on button's joint position when it is right down, in metres.</summary>
    [SetByContent]
    internal float switchButtonPressedDepth = -0.02f;

    private ArticulationBody onButtonBody;

    protected override PersistentUpdateType PollType => PersistentUpdateType.Fixed;

    protected override void OnWake()
    {
        base.OnWake();
        onButtonBody = onButton.Require<ArticulationBody>();
    }

    protected override void OnStart() => (isOnByDefault ? onButton : offButton).SetButtonPress();

    protected override void OnEnable()
    {
        base.OnEnable();
        onButton.OnStateChanged += FollowButton;
        offButton.OnStateChanged += FollowButton;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        onButton.OnStateChanged -= FollowButton;
        offButton.OnStateChanged -= FollowButton;
    }

    protected override void Poll()
    {
        if (!onButtonBody.Enabled)
            return;

        var down = Scalar.InverseLerp(0f, switchButtonPressedDepth, onButtonBody.JointPosition[0]);
        switchVisual.LocalRotation = Quaternion.Euler(Scalar.Lerp(switchButtonAngle, -switchButtonAngle, down), 0f, 0f);
    }

    private void FollowButton(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1)
            ChangeStateController(button == onButton ? 1 : 0);
    }
}
