/*
 * Follows the area changes of a SurfaceMarker and tweens the blend of a child renderer's material
 * between 0 and 1. IsHeated tells which end the blend is heading for, so it flips when the tween
 * starts, not when it ends.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Dishes;

/// <summary>Makes a pan glow while it stands in a hot area.</summary>
public sealed class DishHeater : Behaviour
{
    public static readonly ShaderProperty CustomBlend = "_CustomBlend";

    // Seconds.
    private const float HeatTime = 2f;
    private const float CoolTime = 1f;

    private Tween? _heatTween;

    public bool IsHeated { get; private set; }

    public void SetHeatLevel(FunctionAreaType type, FunctionalArea area)
    {
        // Going from one cool area to another changes nothing. Without a material the state stays
        // too, so a later change can try again.
        if (IsHeated == (type == FunctionAreaType.HotArea) || GetInChildren<Renderer>()?.Material is not { } material)
            return;
        IsHeated = !IsHeated;
        _heatTween?.Kill();
        // Starts from the blend reached, so that turning back midway makes no jump: left at 0.5,
        // the pan still takes the whole second to cool.
        _heatTween = Tweens
            .Value(
                material.GetFloat(CustomBlend),
                IsHeated ? 1f : 0f,
                IsHeated ? HeatTime : CoolTime,
                heat => material.SetFloat(CustomBlend, heat)
            )
            .For(this);
    }

    protected override void OnEnable() => Require<SurfaceMarker>().OnFunctionAreaChange += SetHeatLevel;

    protected override void OnDisable() => Get<SurfaceMarker>()?.OnFunctionAreaChange -= SetHeatLevel;
}
