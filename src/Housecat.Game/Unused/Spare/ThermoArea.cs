using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>A zone with a temperature of its own, whose colliders can be switched on and off.</summary>
public sealed class ThermoArea : Behaviour
{
    private const float VisualScale = 0.01f;

    public float CurrentTemperatureInArea;
    public float ChangeTemperaturePerFrame;

    public bool IsEnabled { get; private set; }

    public void EnableArea() => Switch(true);

    public void DisableArea() => Switch(false);

    protected override void OnStart() =>
        new SceneObject("ThermoVisual", SceneObject).Transform.LocalScale = new(VisualScale);

    private void Switch(bool isOn)
    {
        IsEnabled = isOn;
        foreach (var collider in SceneObject.GetAll<Collider>())
            collider.Enabled = isOn;
    }
}
