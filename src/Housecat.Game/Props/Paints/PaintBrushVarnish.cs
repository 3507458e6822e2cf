/*
 * Tracks whether a brush is in paint and drives what shows on it. Each physics step feels for
 * paint, sets the drip rate and then saves the position; each late frame turns that state into the
 * big drop's scale and the droplets' rate and place. Entering paint raises OnWaterEnter, and
 * nothing here recolours the brush in answer: callers do so with UpdateVisual, and with
 * InitializeOpacity, which also lets PaintBrush paint.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Paints;

/// <summary>The paint on a brush's bristles: it notices a dip, takes the colour, and drips afterwards.</summary>
public sealed class PaintBrushVarnish : Behaviour
{
    private const float FadeSeconds = 0.3f;

    internal Transform startPaintPoint;
    internal Transform[] endPaintPoints = [];
    internal LayerMask Layer;

    /// <summary>Lengthens the probes once they are in the paint, so that a tremble is not a second dip.</summary>
    [SetByContent]
    internal float raycastMagntitudeBackMultiplier = 1;

    /// <summary>The most movement that a dip reports, in metres a step.</summary>
    internal float maxDirectionDelta = 0.01f;

    /// <summary>Droplets a second, and how many fewer each second.</summary>
    [SetByContent]
    internal float droplesTargetFxRate = 15;
    internal float droplesHideSpeed = 1;
    internal float bigDroppleShowSpeed;
    internal float bigDroppleHideSpeed;
    internal Vector3 bigDroppleShowScale;
    internal Vector3 bigDroppleHideScale;
    internal SkinnedMeshRenderer brushSkinnedRenderer;
    internal PaintBrush paintBrush;
    internal BrushPhysic brushPhysic;
    internal ParticleSystem droplesFx;

    /// <summary>It drips from the lower of the two.</summary>
    internal Transform droplesPoint1;
    internal Transform droplesPoint2;
    internal Transform bigDroppleTransform;
    internal MeshRenderer bigDroppleRenderer;

    private PaintBucketColorChanger? nailColorChanger;
    private Material _material;
    private Tween? brushColorTweener;
    private Colour? lastGettedColor;
    private Vector3 savedPosition;
    private bool isEntered;
    private float targetFxRate;
    private float bigDroppleScaleStep;

    public delegate void Dip(PaintBrushVarnish varnish, RaycastHit hit, PaintBucketColorArea area, Vector3 movement);

    /// <summary>Any brush's tips have gone into paint.</summary>
    public static event Dip OnWaterEnter
    {
        // Handlers live in the state of the current runtime and not in a static field, so one has
        // to be removed under the runtime that it was added to.
        add => Runtime.Current.State<Listeners>().OnDip += value;
        remove => Runtime.Current.State<Listeners>().OnDip -= value;
    }

    /// <summary>Whether it has ever taken paint.</summary>
    public bool OpacityInitialized { get; private set; }

    public PaintBrush PaintBrush => paintBrush;

    /// <summary>
    /// The painter's brush gets its full opacity at once, while the bristles fade in over 0.3
    /// seconds.
    /// </summary>
    public void InitializeOpacity()
    {
        OpacityInitialized = true;
        paintBrush.PaintMaterial.SetFloat(BrushProperties.Opacity, 1);
        Tweens
            .Value(
                _material.GetFloat(BrushProperties.Opacity),
                1,
                FadeSeconds,
                opacity => _material.SetFloat(BrushProperties.Opacity, opacity)
            )
            .For(this);
    }

    public void UpdateVisual(Material targetMaterial)
    {
        var colour = targetMaterial.GetColour(BrushProperties.Colour);
        Log.Info($"be {colour}");
        // Another dip in the same colour would only restart the fade. The first colour gets
        // through, as lastGettedColor is null until then.
        if (colour == lastGettedColor)
            return;

        Log.Info($"af {colour}");
        // Stopped first, so that two fades do not write the same colour; the new one starts from
        // the mix that the old one had reached.
        brushColorTweener?.Kill();
        var before = _material.GetColour(BrushProperties.Colour);
        brushColorTweener = Tweens
            .Value(
                0f,
                1f,
                FadeSeconds,
                share => _material.SetColour(BrushProperties.Colour, Colour.Lerp(before, colour, share))
            )
            .For(this);
        bigDroppleRenderer.SharedMaterial.Colour = colour;
        droplesFx.StartColour = colour;
        lastGettedColor = colour;
    }

    protected override void OnWake() =>
        (nailColorChanger, _material) = (Scene.Find<PaintBucketColorChanger>(), brushSkinnedRenderer.Material);

    protected override void OnPhysicsStep()
    {
        // During the call isEntered still holds the last step's answer, which is how FeelForPaint
        // tells an entry from a stay.
        isEntered = brushPhysic.IsActive && FeelForPaint();
        // With the rates set here, paint renews it to just under 15, and once out it loses 1 each
        // second, so the dripping ends after some 15 seconds.
        targetFxRate = MathF.Max(
            (isEntered ? droplesTargetFxRate : targetFxRate) - Time.DeltaTime * droplesHideSpeed,
            0
        );
        savedPosition = Transform.Position;
    }

    protected override void OnLateFrame()
    {
        bigDroppleScaleStep = Scalar.Clamp01(
            bigDroppleScaleStep + Time.DeltaTime * (isEntered ? bigDroppleShowSpeed : -bigDroppleHideSpeed)
        );
        // Pressing the bristles shrinks the drop: fully grown, with a squash of 0.5, it stands
        // halfway between the two scales.
        bigDroppleTransform.LocalScale = Vector3.Lerp(
            bigDroppleHideScale,
            bigDroppleShowScale,
            bigDroppleScaleStep * (1 - brushPhysic.CurrentBrushOffsetStep)
        );
        droplesFx.RateOverTime = isEntered ? 0 : targetFxRate;
        droplesFx.Transform.Position = (
            droplesPoint1.Position.Y < droplesPoint2.Position.Y ? droplesPoint1 : droplesPoint2
        ).Position;
    }

    private bool FeelForPaint()
    {
        // Spares the casts while the first tip is outside the bounds. With no changer found the
        // result is null, which also ends here.
        if (nailColorChanger?.IsBoundsContain(endPaintPoints[0].Position) != true)
            return false;

        foreach (var tip in endPaintPoints)
        {
            var reach = (tip.Position - startPaintPoint.Position) * (isEntered ? raycastMagntitudeBackMultiplier : 1);
            if (
                !Physics.Linecast(startPaintPoint.Position, startPaintPoint.Position + reach, out var hit, Layer)
                || hit.Collider.Get<PaintBucketColorArea>() is not { } area
            )
                continue;
            // Paint that cannot be used yet ends the search, whereas a miss moves on to the next
            // tip.
            if (!area.IsAccessable || !area.IsInitialized)
                return false;

            // Reported once per dip, on the step that enters. The movement is shortened with its
            // direction kept: at a limit of 0.01, 0.03 metres becomes 0.01 and 0.004 stays.
            if (!isEntered)
                Runtime
                    .State<Listeners>()
                    .OnDip?.Invoke(
                        this,
                        hit,
                        area,
                        Vector3.MoveTowards(Vector3.Zero, Transform.Position - savedPosition, maxDirectionDelta)
                    );
            return true;
        }
        return false;
    }

    private sealed class Listeners
    {
        public Dip? OnDip { get; set; }
    }
}
