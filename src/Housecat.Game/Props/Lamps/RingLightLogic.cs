/*
 * Flips a ring lamp through ToggleLight, which sets IsOn and changes the light maps, the effect
 * object and the bulb's emission together, so that they cannot disagree. The control's event calls
 * it while this component is enabled, and other code may call it directly.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Lamps;

/// <summary>A lamp that each press of its switch turns on or off, with the light maps of what it shines on.</summary>
public sealed class RingLightLogic : Component
{
    private static readonly ShaderProperty LightMap = "_CustomLightMap";

    internal PhysicController _controller;
    internal SceneObject _lightFX;
    internal Material _lightBulbMat;
    internal Material[] _lightmapMaterials = [];
    internal Texture? _lightOff;
    internal Texture? _lightOn;

    public bool IsOn { get; private set; }

    public void ToggleLight(bool enable)
    {
        IsOn = enable;
        foreach (var material in _lightmapMaterials)
            material.SetTexture(LightMap, enable ? _lightOn : _lightOff);
        _lightFX.SetActive(enable);
        _lightBulbMat.SetColour(ShaderProperties.EmissionColour, enable ? Colour.White : Colour.Black);
    }

    /// <summary>
    /// Writes the off state outright, so that the materials and the effect match IsOn whatever they
    /// were left at.
    /// </summary>
    protected override void OnWake() => ToggleLight(false);

    protected override void OnEnable() => _controller.OnStateChanged += OnStateChange;

    protected override void OnDisable() => _controller.OnStateChanged -= OnStateChange;

    private void OnStateChange(PhysicController controller, int state, float linearSpeed, float angularSpeed)
    {
        // Only the press counts. Reacting to the release as well would undo it.
        if (state == 1)
            ToggleLight(!IsOn);
    }
}
