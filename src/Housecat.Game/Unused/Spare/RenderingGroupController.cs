/*
 * Checks on each physics step whether any of the cat's current areas is in distanceCheckAreas, and
 * switches the renderers through Show. Being inside renews _lastActivation and shows the group at
 * once; being outside hides it only after the delay.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Spare;

/// <summary>Stops drawing a group once the cat has been out of its areas for a while.</summary>
public sealed class RenderingGroupController : CatAreaListener
{
    internal Renderer[] renderers = [];
    internal List<DistanceCheckArea> distanceCheckAreas = [];

    /// <summary>Seconds.</summary>
    internal float deactivationDelay;

    /// <summary>
    /// Starts at zero, so a group the cat has not visited is hidden once the delay has passed since
    /// the scene loaded.
    /// </summary>
    private float _lastActivation;
    private bool _isActive = true;

    protected override void OnPhysicsStep()
    {
        if (IsCatInside())
        {
            _lastActivation = Time.SinceSceneLoad;
            Show(true);
        }
        else if (Time.SinceSceneLoad - _lastActivation > deactivationDelay)
        {
            Show(false);
        }
    }

    private bool IsCatInside()
    {
        for (var i = 0; i < CatAgent.Areas.Count; i++)
            if (distanceCheckAreas.Contains(CatAgent.Areas[i]))
                return true;
        return false;
    }

    private void Show(bool isShown)
    {
        // Both branches call this on every step they apply, so the renderers are touched only when
        // the state changes.
        if (_isActive == isShown)
            return;

        _isActive = isShown;
        foreach (var renderer in renderers)
            renderer.ForceRenderingOff = !isShown;
    }
}
