/*
 * Only stores public fields and runs no logic of its own; CurrentThermoArea may be null, as it is
 * at first.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Holds a thing's temperature settings.</summary>
public sealed class Thermometer : Component
{
    public bool IsAtmosphereDomination;
    public bool IsTemperatureChangeInProgress;
    public bool IsHaveParentThermometer;
    public float CurrentTemperature;
    public ThermoArea? CurrentThermoArea;
}
