using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Paints;

/// <summary>
/// Fills a scene's buckets with their colours, and hands those to the brushes that are dipped. One to a scene.
/// </summary>
public sealed class PaintBucketColorChanger : Behaviour
{
    private const float VolumeForPower = 10;

    private static readonly ShaderProperty SoftBodyTime = "_WaterSoftBodyTime";

    internal List<ColorPallete> colorPalletes = [];

    /// <summary>Power for each metre that the brush moved in the step.</summary>
    [SetByContent]
    internal float slapPower = 1;

    [SetByContent]
    internal float slapMaxPower = 5;

    /// <summary>A slap's radius in metres, at no power and at the most.</summary>
    internal Vector2 minMaxRadius;

    /// <summary>Brushes look for paint only in upright boxes round these.</summary>
    internal Transform[] boundsCenters = [];
    internal Vector3 boundsSize;

    private AudioEventSystem _audioEventSystem;
    private Bounds[] _domains = [];

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public bool IsBoundsContain(Vector3 point)
    {
        foreach (var domain in _domains)
        {
            if (domain.Contains(point))
                return true;
        }
        return false;
    }

    /// <summary>For setting up: pairs the palettes, in order, with the colour areas under this object.</summary>
    public void FindColorAreas(bool rewriteAllAreas)
    {
        foreach (
            var (palette, area) in colorPalletes.Zip(GetAllInChildren<PaintBucketColorArea>(includeInactive: true))
        )
        {
            if (rewriteAllAreas || palette.colorArea is null)
                palette.colorArea = area;
        }
    }

    protected override void OnWake()
    {
        _domains = [.. boundsCenters.Select(centre => new Bounds(centre.Position, boundsSize))];
        foreach (var palette in colorPalletes)
        {
            if (palette.paintData is { } paint)
                palette.colorArea?.Initialize(paint);
        }
    }

    protected override void OnEnable() => PaintBrushVarnish.OnWaterEnter += Dip;

    protected override void OnDisable() => PaintBrushVarnish.OnWaterEnter -= Dip;

    protected override void OnPhysicsStep() => Graphics.Globals.SetFloat(SoftBodyTime, Time.Now);

    private void Dip(PaintBrushVarnish varnish, RaycastHit hit, PaintBucketColorArea area, Vector3 movement)
    {
        var (brush, paint) = (varnish.PaintBrush, area.PaintData!);
        if (!varnish.OpacityInitialized)
            varnish.InitializeOpacity();
        brush.SetColor(paint.paintColor);
        varnish.UpdateVisual(paint.nailBrushMaterial);
        brush.PaintColorData = paint;
        brush.PaintMaterial.SetColour(BrushProperties.Colour, paint.paintColor);

        var force = movement.Length() * slapPower;
        var power = Math.Clamp(force, 0, slapMaxPower);
        area.Slap(
            hit.Point,
            -power,
            Scalar.Lerp(minMaxRadius.X, minMaxRadius.Y, Scalar.InverseLerp(0, slapMaxPower, power))
        );

        var plop = _audioEventSystem.CreateSoundInstance(_audioEventSystem.BrushInBucketHit);
        plop.PlaceAt(hit.Point);
        plop.SetVolume(Scalar.Clamp01(force * VolumeForPower));
        plop.Start();
        plop.Release();
    }

    public sealed class ColorPallete
    {
        internal PaintBucketColorData? paintData;
        internal PaintBucketColorArea? colorArea;
    }
}
