/*
 * Draws cooking progress as a ring of bones whose size and colour follow a position. SetStateValue
 * turns that position into a target size for each bone and a target colour. ForceUpdate then moves
 * the bones and measures how far they have grown, and Paint writes the colour; OnLateFrame does
 * both while CanUpdate is set. ResetBagel has to come before a new run, since it clears the
 * burning state, the pulse and the colour.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Props.Cookers;

/// <summary>The ring over cooking food: it grows segment by segment, browns, and pulses when the food burns.</summary>
public sealed class BagelUI : Behaviour
{
    // Seconds.
    private const float ShrinkTime = 0.5f;
    private const float PulseTime = 0.5f;

    /// <summary>Added to the end of the range, which keeps the last segment from ever growing.</summary>
    private const float Headroom = 0.05f;

    /// <summary>In the order they grow; at least two.</summary>
    internal Transform[] _cookBagelBones;
    internal SkinnedMeshRenderer _skinnedMeshRenderer;
    internal TextureSheetAnimation _flame;
    internal Colour rawColor;
    internal Colour cookedColor;
    internal Colour burnedColorA;
    internal Colour burnedColorB;

    [SetByContent]
    internal float cookedColorPercentage = 0.3f;

    [SetByContent]
    internal float burnedColorPercentage = 0.3f;
    internal float pulseScale = 1.1f;

    /// <summary>Seconds for a segment to grow, and the colour's blend rate per second.</summary>
    [SetByContent]
    internal float _changeScaleSpeed = 1f;

    /// <summary>
    /// The share of the ring that one segment stands for. Five bones give 1 / 4 = 0.25, as the last
    /// one does not grow.
    /// </summary>
    private float _changeSegmentStep;
    /// <summary>
    /// Empty until OnWake, so a reset that comes earlier loops over nothing.
    /// </summary>
    private ScaleData[] _cookedBones = [];
    private Material? _material;
    private Colour _targetColor;
    private Colour _currentColor;
    private bool _isBurning;
    /// <summary>
    /// The share of the ring that has grown so far, which trails the position given to
    /// SetStateValue.
    /// </summary>
    private float _animatedPosition;
    private Sequence? _burnSeqScale;

    /// <summary>Progress is ignored until it has been enabled once.</summary>
    public bool IsBagelEnabled { get; private set; }

    public bool IsBurnEffectPlaying { get; private set; }

    /// <summary>Set by the owner once the ring is shown.</summary>
    public bool CanUpdate { get; set; }

    /// <summary>
    /// The burn share is used twice, to leave the cooked colour and to go from A to B. With a
    /// threshold of 0.3, a ring grown to 0.65 has a share of 0.5: half cookedColor and a quarter of
    /// each burned colour.
    /// </summary>
    private Colour BurnColour
    {
        get
        {
            var burn = Scalar.InverseLerp(burnedColorPercentage, 1f, _animatedPosition);
            return Colour.Lerp(cookedColor, Colour.Lerp(burnedColorA, burnedColorB, burn), burn);
        }
    }

    public void SetStateValue(float min, float max, float position, bool immediate)
    {
        if (!IsBagelEnabled)
            return;

        // In a range of 0 to 1, a position of 0.5 gives 0.5 / 1.05 = 0.476, so of five bones the
        // first two, at 0 and 0.25, head for full size.
        var fraction = Scalar.InverseLerp(min, max + Headroom, position);
        for (var i = 0; i < _cookedBones.Length; i++)
            _cookedBones[i].HeadFor(fraction > _changeSegmentStep * i ? 1f : 0f, immediate ? 0f : _changeScaleSpeed);

        // The thresholds are compared with the position itself, not with the fraction. Below both
        // of them the target colour stays as it was.
        _isBurning = position > burnedColorPercentage;
        if (_isBurning)
            _targetColor = burnedColorA;
        else if (position > cookedColorPercentage)
            _targetColor = cookedColor;
    }

    public void ResetBagel(bool immediate)
    {
        // Killing the pulse midway would leave the ring at whatever scale it had reached. The flag
        // is read here before it is cleared below.
        if (IsBurnEffectPlaying)
            Transform.LocalScale = Vector3.One;
        _burnSeqScale?.Kill();
        CanUpdate = IsBurnEffectPlaying = _isBurning = false;
        _currentColor = _targetColor = rawColor;
        SizeAllBones(0f, immediate ? 0f : ShrinkTime);
    }

    [Uncalled]
    public void SetBagelBurned(float time) => SizeAllBones(1f, time);

    public void ForceUpdate()
    {
        var grown = 0f;
        foreach (var bone in _cookedBones)
        {
            bone.Advance(Time.DeltaTime);
            // One NaN would spoil the whole sum, and the burn colour with it.
            if (!float.IsNaN(bone.Grown))
                grown += bone.Grown;
        }
        _animatedPosition = grown * _changeSegmentStep;
    }

    /// <summary>
    /// Skips the blend, so that a ring just reset does not fade from its old colour.
    /// </summary>
    public void UpdateBagelImmediate() => Paint(_isBurning ? BurnColour : _targetColor);

    /// <summary>
    /// Tried each late frame, but the flag stays set until ResetBagel, so a burn starts one pulse
    /// and no more.
    /// </summary>
    public void TryPlayBurn(float time)
    {
        if (!_isBurning || IsBurnEffectPlaying)
            return;

        IsBurnEffectPlaying = true;
        _burnSeqScale = Tweens
            .Sequence()
            .Append(Transform.TweenScale(pulseScale, time / 2f).Eased(Ease.InOutSine))
            .Append(Transform.TweenScale(1f, time / 2f).Eased(Ease.InOutSine))
            .Yoyo()
            .For(this);
    }

    public void PlayFlame()
    {
        if (_flame.IsActiveAndEnabled)
            _flame.StartAnimation();
    }

    public void StopFlame() => _flame.StopAnimation();

    [Uncalled]
    public void AdaptFlameSize() => _flame.Transform.LocalScale = Transform.LocalScale;

    protected override void OnWake()
    {
        _changeSegmentStep = 1f / (_cookBagelBones.Length - 1);
        _cookedBones = [.. _cookBagelBones.Select(bone => new ScaleData(bone))];
        _material = _skinnedMeshRenderer.Material;
        // Comes after the bones are built, or there would be nothing to shrink.
        ResetBagel(immediate: true);
    }

    protected override void OnEnable() => IsBagelEnabled = true;

    protected override void OnLateFrame()
    {
        if (!CanUpdate)
            return;

        ForceUpdate();
        TryPlayBurn(PulseTime);
        var blend = Scalar.Clamp01(_changeScaleSpeed * Time.FixedDeltaTime);
        Paint(_isBurning ? BurnColour : Colour.Lerp(_currentColor, _targetColor, blend));
    }

    private void SizeAllBones(float size, float seconds)
    {
        foreach (var bone in _cookedBones)
            bone.HeadFor(size, seconds);
    }

    /// <summary>
    /// Keeps the colour, because the next blend in OnLateFrame starts from it.
    /// </summary>
    private void Paint(Colour colour)
    {
        _currentColor = colour;
        _material?.Colour = colour;
    }
}
