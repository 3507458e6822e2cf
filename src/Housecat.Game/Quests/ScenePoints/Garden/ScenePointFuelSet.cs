/*
 * Looks the tagged tanks up in Init and, in state 1, sets each to the same amount directly inside
 * RealizeState, with no delay.
 */
using Housecat.Game.Props.Mowers;

namespace Housecat.Game.Quests.ScenePoints.Garden;

/// <summary>Puts fuel in the tagged tanks, as if it had been poured.</summary>
public sealed class ScenePointFuelSet : ScenePoint
{
    internal Type[] _attacherTags = [];

    [SetByContent]
    internal float FuelSet = 50f;

    private List<FuelTank> _tanks = [];

    public override void Init() => _tanks = SceneLookups.Tagged<FuelTank>(_attacherTags);

    public override void RealizeState()
    {
        if (StateIndex != 1)
            return;

        foreach (var tank in _tanks)
        {
            tank.SetFuel(FuelSet);
            // Comes after SetFuel, so that whatever reacts to the fill finds the new amount.
            tank.RaiseTankFill();
        }
    }
}
