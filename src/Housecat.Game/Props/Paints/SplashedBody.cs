using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Paints;

/// <summary>
/// Paint and water on somebody's clothes, skin and hair. Water dries, and paint stays until water washes it off.
/// </summary>
public sealed class SplashedBody : ActorModule
{
    private static readonly ShaderProperty Damp = "_Damp";

    /// <summary>Metres before and behind what collides, which follows the cloth only roughly.</summary>
    private const float Bulge = 0.12f;
    private const float Hollow = 0.25f;

    /// <summary>Metres.</summary>
    private const float JetRadius = 0.055f;

    /// <summary>Seconds from one mark of a stream or a brush to the next.</summary>
    private const float Pause = 0.1f;

    /// <summary>Seconds.</summary>
    private const float DryingTime = 25;

    /// <summary>It is no paint, and leaves none where it was.</summary>
    private static readonly Colour Water = new(0, 0, 0, 1);

    /// <summary>Red, green and blue are paint, and what is opaque has been wet.</summary>
    internal MaskPaintable[] _skins = [];

    private readonly SplashBrush _brush = new();
    private Renderer[] _renderers = [];
    private float _damp;
    private float _markedAt = float.NegativeInfinity;

    /// <summary>It tells whether that was paint.</summary>
    public event Action<bool>? OnSplashed;

    /// <summary>Null for things, and for animals.</summary>
    public static SplashedBody? Of(Collider struck) =>
        struck.GetInParent<ActorAI>() is { } somebody ? somebody.GetModule<SplashedBody>() : null;

    /// <summary>A jet has struck there.</summary>
    /// <param name="juice">Null for clear water.</param>
    public void Soak(Vector3 at, Vector3 way, Colour? juice)
    {
        if (Time.Now < _markedAt + Pause)
            return;
        _damp = 1;
        Mark(at, way, juice ?? Water, JetRadius, drops: 3);
        OnSplashed?.Invoke(false);
    }

    /// <summary>A brush or a spray is held there.</summary>
    public void Dab(Vector3 at, Vector3 way, Colour paint, float radius)
    {
        if (Time.Now < _markedAt + Pause)
            return;
        Mark(at, way, paint, radius, drops: 0);
        OnSplashed?.Invoke(true);
    }

    protected override void OnWake() => _renderers = Array.ConvertAll(_skins, skin => skin.Require<Renderer>());

    protected override void OnFrame()
    {
        if (_damp <= 0)
            return;
        _damp -= Time.DeltaTime / DryingTime;
        if (_damp <= 0)
            Dry();
        foreach (var renderer in _renderers)
            renderer.SharedMaterial.SetFloat(Damp, Scalar.SmoothStep(0, 1, 2 * _damp));
    }

    private void Mark(Vector3 at, Vector3 way, Colour colour, float radius, int drops)
    {
        _markedAt = Time.Now;
        var (from, to) = (at - way * Bulge, at + way * Hollow);
        var nearest = 1f;
        var path = Bounds.Around(from, to);
        foreach (var renderer in _renderers)
            if (renderer.Bounds.Intersects(path))
                nearest = MathF.Min(nearest, SplashBrush.Feel(renderer.GetGeometry(default), from, to) ?? 1);
        if (nearest < 1)
            at = Vector3.Lerp(from, to, nearest);

        _brush.Begin(at, radius);
        var pose = Quaternion.FromTo(Vector3.Forward, way);
        for (var drop = 0; drop < drops; drop++)
        {
            // The farther, the smaller.
            var away = Random.Range(0.7f, 2.1f);
            var aside = Quaternion.Euler(0, 0, Random.Range(0f, 360f)) * Vector3.Right;
            _brush.Add(at + pose * aside * (away * radius), radius * (0.62f - 0.24f * away));
        }
        _brush.Colour = colour;
        var reach = new Bounds(at, new Vector3(6 * radius));
        for (var i = 0; i < _skins.Length; i++)
            if (_renderers[i].Bounds.Intersects(reach))
                _brush.Paint(_skins[i].PaintTexture, _renderers[i].GetGeometry(default), subMesh: 0);
    }

    private void Dry()
    {
        foreach (var skin in _skins)
        {
            foreach (ref var texel in skin.PaintTexture.Pixels)
                texel.A = 0;
            skin.PaintTexture.Apply();
        }
    }
}
