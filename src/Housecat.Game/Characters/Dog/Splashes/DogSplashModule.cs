using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Insects;

namespace Housecat.Game.Characters.Dog.Splashes;

/// <summary>The water or jam on the dog's coat, and the bees that come for the jam.</summary>
public sealed partial class DogSplashModule : ActorModule, IJamCovered
{
    /// <summary>The material's property for how much of the coat is covered, 0 to 1.</summary>
    public const string SPLASH_WEIGHT = "_SplashWeight";

    /// <summary>The material's property for the share of jam in that, 0 to 1.</summary>
    public const string SPLASH_COLOR = "_SplashOrJam";

    /// <summary>Up to this weight the coat counts as dry, and takes the kind of whatever hits it next.</summary>
    private const float DryWeight = 0.05f;

    // What the bees need to smell.
    private const float StickyWeight = 0.1f;
    private const float StickyShare = 0.3f;

    private static readonly ShaderProperty WeightProperty = SPLASH_WEIGHT;
    private static readonly ShaderProperty JamProperty = SPLASH_COLOR;
    private static readonly ShaderProperty JamColourProperty = "_JamColour";

    internal Renderer _renderer;

    /// <summary>Seconds of spraying for a full coating, and of its fading in the dog house.</summary>
    internal float _splashAppearDuration;

    /// <summary>Jam comes off this many times more slowly than water.</summary>
    internal float _jamRemoveDurationMultiplier = 3f;

    /// <summary>Of the boxes that hide the drain. Disabled until the dog knocks them over.</summary>
    internal Animator _boxesAnimator;

    private Material _material;
    private bool _isUnderBeesAttack;

    public event Action? OnSplashDetected;
    public event Action? OnBeesAttacked;
    public event Action? OnCanalizationOpened;

    public float Weight
    {
        get;
        private set => _material.SetFloat(WeightProperty, field = Scalar.Clamp01(value));
    }

    /// <summary>0 is water and 1 jam.</summary>
    public float SplashOrJam
    {
        get;
        private set => _material.SetFloat(JamProperty, field = Scalar.Clamp01(value));
    }

    /// <summary>Of the last juice that a water gun squirted at it.</summary>
    public Colour? JamColour
    {
        get;
        private set
        {
            if (field != value && value is { } colour)
                _material.SetColour(JamColourProperty, colour);
            field = value;
        }
    }

    public bool IsInJam => Weight > StickyWeight && SplashOrJam > StickyShare;
    public bool IsCanalizationOpen { get; private set; }

    public void OpenCanalization(bool ignoreChecks)
    {
        Log.Info($"{nameof(DogSplashModule)}: Try to open canalization, {IsCanalizationOpen}");
        if (IsCanalizationOpen && !ignoreChecks)
            return;
        _boxesAnimator.Enabled = IsCanalizationOpen = true;
        OnCanalizationOpened?.Invoke();
    }

    public void BeeAttack()
    {
        if (_isUnderBeesAttack)
            return;
        _isUnderBeesAttack = true;
        OnBeesAttacked?.Invoke();
    }

    public void StopBeeAttack() => _isUnderBeesAttack = false;

    /// <summary>One physics step of a stream.</summary>
    public void Splash(bool isJam)
    {
        var step = Time.FixedDeltaTime / _splashAppearDuration;
        if (Weight <= DryWeight)
            SplashOrJam = isJam ? 1f : 0f;
        Weight += step;
        SplashOrJam += isJam ? step : -step;
        OnSplashDetected?.Invoke();
    }

    /// <summary>Covers the whole coat without a stream.</summary>
    public void SplashFull(bool isJam)
    {
        SplashOrJam = isJam ? 1f : 0f;
        Tweens.Progress(_splashAppearDuration, progress => Weight = Scalar.Lerp(Weight, 1f, progress)).For(this);
        OnSplashDetected?.Invoke();
    }

    /// <summary>One physics step of a shake that would get all of a coat of water off in that many seconds.</summary>
    public void RemoveSplash(float duration) =>
        Weight -= Time.FixedDeltaTime / duration * Scalar.Lerp(1f, 1f / _jamRemoveDurationMultiplier, SplashOrJam);

    public void RemoveSplashFull() =>
        Tweens.Value(Weight, 0f, _splashAppearDuration, weight => Weight = weight).For(this);
}
