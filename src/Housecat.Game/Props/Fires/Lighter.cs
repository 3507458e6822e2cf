using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Fires;

/// <summary>Burns the webs round its flame for as long as it is squeezed.</summary>
public sealed class Lighter : Behaviour
{
    internal DynamicFx[] dynamicFxes = [];
    internal Transform burnCenter;

    /// <summary>Metres.</summary>
    internal float burnRadius = 0.5f;

    // Unlimited, or its own colliders and the cat's would crowd the webs out.
    private readonly List<Collider> overlapColliders = [];
    private bool isPressed;

    protected override void OnWake()
    {
        Array.ForEach(dynamicFxes, flame => flame.Initialize());
        SetPressed(false);
        new PawTrigger(Require<SurfaceMarker>(), () => SetPressed(true), () => SetPressed(false))
        {
            OutlastsTouch = true,
        }.Listen();
    }

    protected override void OnFrame()
    {
        if (!isPressed)
            return;
        Physics.OverlapSphere(burnCenter.Position, burnRadius, overlapColliders);
        foreach (var collider in overlapColliders)
            if (collider.Get<SpiderWeb>() is { IsKilled: false } web)
                web.Kill();
    }

    private void SetPressed(bool value)
    {
        isPressed = value;
        foreach (var flame in dynamicFxes)
            flame.UpdateRate(value ? 1f : 0f);
    }
}
