using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Unused.Spare;

/// <summary>Keeps a group of props awake while the cat is in a zone, or in one area.</summary>
public sealed class AreaBasedActivityController : CatAreaListener
{
    /// <summary>With <see cref="AreaZoneType.None"/>, <see cref="targetArea"/> counts instead.</summary>
    internal AreaZoneType areaType;
    internal DistanceCheckArea? targetArea;
    internal ObjectActivityController[] activityControllers = [];

    /// <summary>Puts the group to sleep <see cref="delay"/> seconds after the start, unless the cat has come.</summary>
    internal bool useDelayedDeactivation;
    internal float delay = 4f;

    /// <summary>For a zone of several areas: the group sleeps only when the cat is in none of them.</summary>
    internal bool useAdvancedDeactivationConditions;

    private bool _wasActive;

    private bool NeedToCheckByReference => areaType == AreaZoneType.None;

    protected override void OnWake()
    {
        _wasActive = !useDelayedDeactivation;
        if (useDelayedDeactivation)
            After(delay, DeactivateUnlessWoken);
    }

    protected override void OnCatEntered(DistanceCheckArea area)
    {
        if (!_wasActive && IsWatched(area))
            Activate();
    }

    protected override void OnCatLeft(DistanceCheckArea area)
    {
        var hasLeft =
            useAdvancedDeactivationConditions && !NeedToCheckByReference
                ? CatAgent.Areas.All(current => current.AreaZoneType != areaType)
                : IsWatched(area);
        if (_wasActive && hasLeft)
            Deactivate();
    }

    private bool IsWatched(DistanceCheckArea area) =>
        NeedToCheckByReference ? area == targetArea : area.IsGameZone(areaType);

    private void DeactivateUnlessWoken()
    {
        if (!_wasActive)
            Deactivate();
    }

    private void Activate()
    {
        _wasActive = true;
        foreach (var controller in activityControllers)
            controller.ActivateObject();
    }

    private void Deactivate()
    {
        _wasActive = false;
        foreach (var controller in activityControllers)
            controller.DeactivateObject(isFirstRun: false, force: true);
    }
}
