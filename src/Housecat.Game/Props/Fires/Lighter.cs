using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Effects;

namespace Housecat.Game.Props.Fires;

/// <summary>Burns the webs round its flame for as long as it is squeezed.</summary>
public sealed class Lighter : TriggerTool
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
        Unpress();
        SurfaceMarker.OnSurfaceTouch += Listen;
        SurfaceMarker.OnSurfaceDeTouch += StopListening;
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

    protected override void Press() => SetPressed(true);

    protected override void Unpress() => SetPressed(false);

    private void SetPressed(bool value)
    {
        isPressed = value;
        foreach (var flame in dynamicFxes)
            flame.UpdateRate(value ? 1f : 0f);
    }
}
