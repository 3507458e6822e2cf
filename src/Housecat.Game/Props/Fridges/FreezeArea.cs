/*
 * Keeps a list of the food in the area and moves the freeze progress of each by a step every
 * frame. Entering food has its own thawing stopped and joins the list unless it is frozen already;
 * leaving food starts to thaw. The thermostat's event only flips the sign of the step, and an
 * emptied list ends the work.
 */
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Fridges;

/// <summary>Freezes the food inside it, or thaws it while its thermostat stands at zero or above.</summary>
public sealed class FreezeArea : FunctionalArea
{
    /// <summary>Without a thermostat it always freezes.</summary>
    internal FridgeLogic? _fridgeLogic;

    /// <summary>Freeze progress a second.</summary>
    internal float freezeSpeed = 1f;

    private readonly List<Food> _foodInArea = [];
    private float freezeSpeedMultiplier = 1f;

    /// <summary>
    /// Stays true while a warm thermostat makes the area thaw, since it tells that food is being
    /// worked on and not in which direction.
    /// </summary>
    public bool IsFreezing { get; private set; }

    protected override FunctionAreaType AreaType => FunctionAreaType.FreezeArea;

    public override void EnableArea()
    {
        base.EnableArea();
        // Except leaves out food that is listed already, which would otherwise get two steps a
        // frame.
        foreach (var marker in ObjectsInArea)
            _foodInArea.AddRange(marker.GetAllInChildren<Food>().Except(_foodInArea));
        IsFreezing = _foodInArea.Count > 0;
    }

    public override void DisableArea()
    {
        base.DisableArea();
        StopFreezing();
    }

    public void StartFreezing() => IsFreezing = true;

    public void StopFreezing()
    {
        IsFreezing = false;
        _foodInArea.Clear();
    }

    /// <summary>
    /// At -5 degrees a frame of 0.02 seconds adds 0.02 at the default speed; at 0 or 4 degrees it
    /// takes 0.02 away.
    /// </summary>
    public void OnUpdateFrudgeTemperatureHandler(float temperature) =>
        freezeSpeedMultiplier = temperature < 0f ? 1f : -1f;

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        Mark(marker);
        if (marker.Get<Food>() is not { } food)
            return;
        // Comes before the state check, so that food still counted as frozen stops thawing too.
        food.StopUnfreezeProcess();
        if (food.FreezingState == FreezeState.Freezing)
            return;
        _foodInArea.Add(food);
        StartFreezing();
    }

    protected override void OnObjectLeft(SurfaceMarker marker)
    {
        Unmark(marker);
        if (marker.Get<Food>() is not { } food)
            return;
        // Inactive food gets one step back of a whole unit in place of the gradual process.
        if (food.IsActiveAndEnabled)
            food.UnfreezeProcess();
        else
            food.AddStepToFreezeDonennes(-1f);
        _foodInArea.Remove(food);
        if (_foodInArea.Count == 0)
            StopFreezing();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _fridgeLogic?.OnUpdateFridgeTemperature += OnUpdateFrudgeTemperatureHandler;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _fridgeLogic?.OnUpdateFridgeTemperature -= OnUpdateFrudgeTemperatureHandler;
    }

    protected override void OnFrame()
    {
        // Both conditions are read anew for each item, so the loop ends cleanly if a step leads to
        // StopFreezing, which empties the list.
        for (var i = 0; IsFreezing && i < _foodInArea.Count; i++)
            _foodInArea[i].AddStepToFreezeDonennes(freezeSpeed * Time.DeltaTime * freezeSpeedMultiplier);
    }
}
