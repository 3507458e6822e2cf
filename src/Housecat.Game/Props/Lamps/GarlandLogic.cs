/*
 * Keeps the lit flag in lastState and writes it to both bulb materials through Light, first as
 * unlit on start and then on changes of the tumbler.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Lamps;

/// <summary>A string of lights that toggles each time its control goes to state 1.</summary>
public sealed class GarlandLogic : Behaviour
{
    internal PhysicController tumbler;
    internal Material garlandLightMaterial;
    internal Material garlandLightShineMaterial;

    private bool lastState;

    public bool IsLit => lastState;

    protected override void OnStart() => Light(false);

    protected override void OnEnable() => tumbler.OnStateChanged += Toggle;

    protected override void OnDisable() => tumbler.OnStateChanged -= Toggle;

    private void Toggle(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        // Other states are ignored, so going to 1 and back to 0 flips the lights once, not twice.
        if (state == 1)
            Light(!lastState);
    }

    private void Light(bool isLit) =>
        BulbMaterials.Light(garlandLightMaterial, garlandLightShineMaterial, lastState = isLit);
}
