using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Props.Drinks;

/// <summary>
/// A juicer: one button pops the fruit in its jar, and the other runs the juice into a mug, or onto the ground.
/// </summary>
public sealed partial class LiquidBlender : Behaviour
{
    /// <summary>The juice in the jar.</summary>
    internal Renderer Renderer;
    internal ButtonLinear BlendButton;
    internal ButtonLinear FillButton;

    /// <summary>The share of the jar that one fruit fills.</summary>
    [SetByContent]
    internal float FruitVolume = 0.1f;
    internal ParticleSystem PopParticle;
    internal int ParticlesCount = 20;
    internal SpringSocket WaterMagSocket;

    /// <summary>The juice that misses a mug.</summary>
    internal ParticleSystem SpringParticle;

    /// <summary>Seconds to fill a mug, and to empty the jar.</summary>
    internal float WaterMagFillTime = 5f;
    internal float WaterContainerDrainTime = 10f;

    private Colour _colorTarget;
    private WaterMag? _waterMag;

    /// <summary>For each fruit popped.</summary>
    [Uncalled]
    public event Action<LiquidBlender>? OnBlenderFill;

    public List<PlantGrowFruit> Fruits { get; } = [];

    /// <summary>The juice in the jar, from 0 to 1.</summary>
    public float VolumeTarget { get; private set; }

    protected override void OnWake()
    {
        _material = Renderer.Material;
        WaterMagSocket.OnPlug += OnPlug;
    }

    protected override void OnDestroy() => WaterMagSocket.OnPlug -= OnPlug;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Body?.Get<PlantGrowFruit>() is { } fruit && !Fruits.Contains(fruit))
            Fruits.Add(fruit);
    }

    protected override void OnTriggerStay(Collider other) => ProcessWaves(other.Body?.Velocity.Length() ?? 0f);

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Body?.Get<PlantGrowFruit>() is { } fruit)
            Fruits.Remove(fruit);
    }

    protected override void OnFrame()
    {
        var isBlending = BlendButton.IsPressed;
        if (isBlending && Fruits is [var fruit, ..])
            Pop(fruit);
        Animate(isBlending);

        var isRunning = FillButton.IsPressed && VolumeTarget > 0f && _waterMag is not { Volume: >= 1f };
        SpringParticle.EmissionEnabled = isRunning && _waterMag is null;
        if (!isRunning)
            return;
        SpringParticle.StartColour = _color;
        _waterMag?.AddLiquid(Time.DeltaTime / WaterMagFillTime, _color, isJuice: true);
        VolumeTarget = Scalar.Clamp01(VolumeTarget - Time.DeltaTime / WaterContainerDrainTime);
    }

    private void OnPlug(SpringSocket socket, SpringPlug plug, bool isPluggedIn) =>
        _waterMag = isPluggedIn ? plug.Get<WaterMag>() : null;

    private void Pop(PlantGrowFruit fruit)
    {
        Fruits.Remove(fruit);
        fruit.SceneObject.SetActive(false);
        PopParticle.Transform.Position = fruit.Center.Position;
        PopParticle.Emit(ParticlesCount, colour: fruit.Color);
        if (VolumeTarget == 0f)
            _color = fruit.Color;
        _colorTarget = Colour.Lerp(_colorTarget, fruit.Color, FruitVolume / (VolumeTarget + FruitVolume));
        VolumeTarget = Scalar.Clamp01(VolumeTarget + FruitVolume);
        OnBlenderFill?.Invoke(this);
    }
}
