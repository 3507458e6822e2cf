using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Props.Fridges;

/// <summary>
/// A kitchen thermometer: it starts at the air's temperature, and moves for as many frames as it is told to.
/// </summary>
public sealed class Termometer : Behaviour
{
    public float Temperature;

    [Uncalled]
    public bool IsHot;

    /// <summary>Degrees a second.</summary>
    internal float _temperatureIncreaseSpeed = 1f;

    [Uncalled]
    public void IncreaseTemperature() => Temperature += _temperatureIncreaseSpeed * Time.DeltaTime;

    [Uncalled]
    public void DecreaseTemperature() => Temperature -= _temperatureIncreaseSpeed * Time.DeltaTime;

    protected override void OnStart() =>
        Temperature = Scene.Find<SceneController>()?.AtmosphereTemperature ?? Temperature;
}
