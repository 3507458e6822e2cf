/*
 * Drives two separate things on one screen material. Show and Hide move its power float to 1 or 0,
 * by a tween or at once, while the area callback switches the screen effect as a cat's watch
 * enters or leaves a secret room. Neither path calls the other, so a screen can be powered with
 * its effect off.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Televisions;

/// <summary>Powers a screen up and down, and runs its effect only while the cat is in the secret room.</summary>
public sealed class TVActivator : AreaListener
{
    internal Material tvScreenMaterial;

    // Seconds.
    internal float showDuration = 1f;
    internal float hideDuration = 0.3f;

    public void Show(bool immediate) => SetPower(1f, immediate ? 0f : showDuration);

    public void Hide(bool immediate) => SetPower(0f, immediate ? 0f : hideDuration);

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (
            area.AreaZoneType == AreaZoneType.SecretRoom
            && agent.Get<SurfaceMarker>() is { InteractionObject: InteractionObject.CatWatch }
        )
            tvScreenMaterial.SetScreenEffect(entered);
    }

    private void SetPower(float power, float seconds)
    {
        // A zero duration skips the tween, so Show(true) has written 1 by the time it returns.
        if (seconds > 0f)
            Tweens.To(() => tvScreenMaterial.GetFloat(ScreenProperties.EnablingPower), Write, power, seconds).For(this);
        else
            Write(power);

        void Write(float value) => tvScreenMaterial.SetFloat(ScreenProperties.EnablingPower, value);
    }
}
