using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Props.Televisions;

/// <summary>Powers a screen up and down, and runs its effect only while the cat is in the secret room.</summary>
public sealed class TVActivator : Component
{
    internal Material tvScreenMaterial;

    // Seconds.
    internal float showDuration = 1f;
    internal float hideDuration = 0.3f;

    private DistanceCheckSystem _distanceCheckSystem;

    public void Construct(DistanceCheckSystem distanceCheckSystem) => _distanceCheckSystem = distanceCheckSystem;

    public void Show(bool immediate) => SetPower(1f, immediate ? 0f : showDuration);

    public void Hide(bool immediate) => SetPower(0f, immediate ? 0f : hideDuration);

    protected override void OnEnable()
    {
        _distanceCheckSystem.OnAgentInArea += OnEntered;
        _distanceCheckSystem.OnAgentLeaveArea += OnLeft;
    }

    protected override void OnDisable()
    {
        _distanceCheckSystem.OnAgentInArea -= OnEntered;
        _distanceCheckSystem.OnAgentLeaveArea -= OnLeft;
    }

    private void OnEntered(DistanceCheckAgent agent, DistanceCheckArea area) => SetEffect(agent, area, isOn: true);

    private void OnLeft(DistanceCheckAgent agent, DistanceCheckArea area) => SetEffect(agent, area, isOn: false);

    private void SetEffect(DistanceCheckAgent agent, DistanceCheckArea area, bool isOn)
    {
        if (
            area.AreaZoneType == AreaZoneType.SecretRoom
            && agent.Get<SurfaceMarker>() is { InteractionObject: InteractionObject.CatWatch }
        )
            tvScreenMaterial.SetScreenEffect(isOn);
    }

    private void SetPower(float power, float seconds)
    {
        if (seconds > 0f)
            Tweens.To(() => tvScreenMaterial.GetFloat(ScreenProperties.EnablingPower), Write, power, seconds).For(this);
        else
            Write(power);

        void Write(float value) => tvScreenMaterial.SetFloat(ScreenProperties.EnablingPower, value);
    }
}
