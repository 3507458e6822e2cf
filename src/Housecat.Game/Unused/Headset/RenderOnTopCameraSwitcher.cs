/*
 * Lets several elements share one camera: each one shown turns it on, and each one hidden asks
 * DisableCamera to turn it off, which it does only if no element is still enabled.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Runs the camera on its object only while one of its elements is shown.</summary>
public sealed class RenderOnTopCameraSwitcher : Component
{
    public OnTopUIElement[] OnTopUIElements = [];

    public bool IsCameraEnabled => Camera.Enabled;

    private Camera Camera => field ??= Require<Camera>();

    public void EnableCamera() => Camera.Enabled = true;

    public void DisableCamera()
    {
        if (!Array.Exists(OnTopUIElements, element => element.IsEnabled))
            Camera.Enabled = false;
    }

    protected override void OnEnable()
    {
        // OnDisable walks the same array to unsubscribe, so replacing it while enabled would leave
        // handlers on the old elements.
        foreach (var element in OnTopUIElements)
        {
            element.OnShown += EnableCamera;
            element.OnHidden += DisableCamera;
        }
    }

    protected override void OnDisable()
    {
        foreach (var element in OnTopUIElements)
        {
            element.OnShown -= EnableCamera;
            element.OnHidden -= DisableCamera;
        }
    }
}
