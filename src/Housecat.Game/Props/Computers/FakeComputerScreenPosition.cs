/*
 * Looks each frame for a click on mouseHitLayer and passes its world position to ComputerMouse,
 * which puts the cursor there and raises a double click one frame later.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.CloseUps;

namespace Housecat.Game.Props.Computers;

/// <summary>Reports where in the world the computer's screen is clicked.</summary>
public sealed class FakeComputerScreenPosition : Behaviour
{
    /// <summary>Metres.</summary>
    private const float ClickRange = 100f;

    internal LayerMask mouseHitLayer;

    public event Action<Vector3>? OnScreenTouched;

    protected override void OnFrame()
    {
        if (Clicks.Find(Runtime, ClickRange, mouseHitLayer) is not { } hit)
            return;
        Log.Info($"hitted {hit.Point}");
        OnScreenTouched?.Invoke(hit.Point);
    }
}
