using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Drinks;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Props.Blenders;

/// <summary>The greenhouse's blender, which juices fruit into the mug in its socket.</summary>
public sealed class FruitBlenderLogic : BowlBlender
{
    /// <summary>Degrees a second.</summary>
    private const float Whirl = 500f;

    internal ButtonLinear blenderButton;
    internal SpringSocket WaterMagSocket;

    /// <summary>Seconds of cutting that fill an empty mug.</summary>
    [SetByContent]
    internal float WaterMagFillTime = 5f;

    /// <summary>The juice is always of <see cref="resultColor"/>, and not of the last fruit's.</summary>
    internal bool useStableColor = true;
    internal Colour resultColor;
    internal FruitBlenderMaterialBox _materialBox;

    private WaterMag? _waterMag;
    private Colour _color = Colour.White;

    /// <summary>Every frame in which the mug is filled.</summary>
    public event Action<FruitBlenderLogic>? OnBlenderFill;

    /// <summary>Seconds of filling since it last cut nothing.</summary>
    public float ButtonHoldDuration { get; private set; }

    protected override float Press => blenderButton.IsPressed ? 1f : 0f;
    protected override Vector3 BladeAxis => Vector3.Forward;

    /// <summary>The blades carry it round with them.</summary>
    protected override void Steer(Transform food) =>
        food.Rotation = Quaternion.Euler(0, Whirl * Time.DeltaTime, 0) * food.Rotation;

    protected override Material CutAwayMaterial(Renderer renderer)
    {
        renderer.SharedMaterial = _materialBox.GetBlenderCopyMaterial(renderer.SharedMaterial);

        // Never the shared one, or all such food would vanish below this height.
        return renderer.Material;
    }

    protected override void Deliver(float press, float cutting)
    {
        if (_colours is [.., var last])
            _color = useStableColor ? resultColor : last;
        if (cutting < 1f)
            ButtonHoldDuration = 0f;
        if (cutting < 1f || _waterMag is null)
            return;
        _waterMag.AddLiquid(Time.DeltaTime / WaterMagFillTime, _color, isJuice: true);
        ButtonHoldDuration += Time.DeltaTime;
        OnBlenderFill?.Invoke(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        WaterMagSocket.OnPlug += OnWaterMagPlug;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        WaterMagSocket.OnPlug -= OnWaterMagPlug;
    }

    private void OnWaterMagPlug(SpringSocket socket, SpringPlug plug, bool isPluggedIn) =>
        _waterMag = isPluggedIn ? plug.Get<WaterMag>() ?? _waterMag : null;
}
