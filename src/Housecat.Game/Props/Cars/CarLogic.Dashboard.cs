/*
 * Animates the lamps, dials and needles of the dashboard, first as it lights up and then as it
 * goes haywire after the crash. LightDashboard returns an unbound sequence, which StartCar extends
 * with the drive and ties to the car; the last callback there is BlinkDashboard, which starts
 * endless loops. The colours are written to shared materials, so whatever else uses one of them
 * changes too.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Cars;

public sealed partial class CarLogic
{
    // Seconds.
    private const float LampTime = 0.5f;
    private const float DialTime = 3f;
    private const float RevTime = 0.25f;
    private const float BlinkTime = 0.3f;

    // Degrees about a needle's own Z axis.
    private const float FullTankAngle = -40f;
    private const float TopSpeedAngle = 140f;
    private const float WreckedSpeedAngle = 120f;

    internal Transform _speedometerArrow;
    internal Transform _fuelArrow;
    internal Renderer _speedometerRenderer;
    internal Renderer _fuelRenderer;
    internal Renderer _light1;
    internal Renderer _light2;
    internal Renderer _light3;

    private static Tween Swing(Transform needle, float degrees, float seconds) =>
        needle.TweenLocalRotation(Quaternion.Euler(0f, 0f, degrees), seconds);

    private Tween Glow(Renderer part, Colour colour, float seconds) =>
        Tweens.ToColour(part.SharedMaterial, ShaderProperties.EmissionColour, colour, seconds);

    private void Click(Renderer lamp) =>
        _audioEventSystem.PlayOnObject(_audioEventSystem.TVVolumeChange, lamp.SceneObject);

    /// <summary>
    /// The lamps light one after another, 3 times 0.5 seconds, and then both dials and needles move
    /// together for 3, which makes 4.5 seconds in all.
    /// </summary>
    private Sequence LightDashboard()
    {
        var steps = Tweens.Sequence();
        foreach (var lamp in new[] { _light1, _light2, _light3 })
            steps.Append(Glow(lamp, Colour.White, LampTime).Eased(Ease.OutBounce).OnStart(() => Click(lamp)));
        return steps
            .Append(Glow(_speedometerRenderer, Colour.White, DialTime).Eased(Ease.InOutBounce))
            .Join(Glow(_fuelRenderer, Colour.White, DialTime).Eased(Ease.InOutBounce))
            .Join(Swing(_speedometerArrow, 0f, DialTime).Eased(Ease.InOutBounce))
            .Join(Swing(_fuelArrow, FullTankAngle, DialTime).Eased(Ease.InOutBounce));
    }

    private void BlinkDashboard()
    {
        StartRoutine(ClickForEver());
        Blink(_light1, new(1f, 0f, 0f, 1f));
        Blink(_light2, new(0f, 1f, 0f, 1f));
        Blink(_light3, new(0f, 0f, 1f, 1f));
        Repeat(Glow(_speedometerRenderer, Colour.Black, 1f).Eased(Ease.InOutBounce));
        Repeat(Glow(_fuelRenderer, Colour.Black, 1f).Eased(Ease.InOutBounce));
        Repeat(Swing(_speedometerArrow, WreckedSpeedAngle, 1f).Eased(Ease.InOutBounce));
        // The fuel needle rests at -40 degrees by now, so it swings across to 40 and back.
        Repeat(Swing(_fuelArrow, -FullTankAngle, 0.5f).Eased(Ease.InOutBounce));
    }

    private void Blink(Renderer lamp, Colour colour)
    {
        // The tween starts from the colour that it finds, so this sets the bright end of the
        // blink; black is the other.
        lamp.SharedMaterial.SetColour(ShaderProperties.EmissionColour, colour);
        Repeat(Glow(lamp, Colour.Black, BlinkTime));
    }

    /// <summary>
    /// Such a tween never completes, so only its tie to the car ends it.
    /// </summary>
    private void Repeat(Tween tween) => tween.Yoyo(Tween.Forever).For(this);

    private IEnumerator<Wait> ClickForEver()
    {
        while (true)
        {
            Click(_light1);
            // One click for each half of a blink, as the lamps take the same time to fade as to
            // return.
            yield return Wait.Seconds(BlinkTime);
        }
    }
}
