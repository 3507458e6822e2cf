using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Fires;

/// <summary>
/// A heap of rubbish that a lighter sets burning. Put out with water, it crumbles and frees what lay under it.
/// </summary>
public sealed partial class Fireplace : FireplaceBase
{
    /// <summary>Seconds after a restored end state until what lay under the heap is free.</summary>
    private const float UncoverDelay = 0.5f;

    /// <summary>Seconds that the flames take to rise, and to die.</summary>
    public float AnimationDuration = 4f;
    public float DissolveDuration = 4f;
    public bool IsSingleUse = true;

    /// <summary>The strength at which it goes out.</summary>
    internal float stopFireThreshold = 0.4f;

    /// <summary>Strength regained each second.</summary>
    internal float fireStrength = 0.5f;
    internal Transform fireSoundCenter;
    internal Transform? streetCase;
    internal Transform? lawnmoverJoystick;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private Tween? _flames;
    private float fireProgress;
    private bool _used;

    /// <summary>True when it is lit, and false when it goes out.</summary>
    public event Action<Fireplace, bool>? OnFire;

    public bool IsBurning { get; private set; }
    public Transform FireSoundCenter => fireSoundCenter;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void StartBurn()
    {
        if (IsBurning || (IsSingleUse && _used))
            return;
        ShowOnly(garbageDynamicVisuals);
        (_used, IsBurning, fireProgress) = (true, true, 1f);
        OnFire?.Invoke(this, true);
        RaiseBurned();
        ShowFlames(true);
        AnimatorStart.SetTrigger("Play");
        _flames?.Kill();
        _flames = Complete(_material, AnimationDuration);
        Complete(_materialPlanks, AnimationDuration);
        Complete(_materialPlanksStatic, AnimationDuration);
        garbageSmokeFx.Stop();
        _audioEventSystem.PlayOnObject(_audioEventSystem.FireStart, fireSoundCenter.SceneObject);
        audioLoop.Play(_audioEventSystem.FireLoop, fireSoundCenter, fireProgress);
    }

    /// <summary>Water gives a negative change each frame, and must outdo the fire's own recovery.</summary>
    public void UpdateFireProgress(float delta)
    {
        if (!IsBurning)
            return;
        fireProgress += delta;
        _material.SetFloat(Progress, fireProgress);
        if (fireProgress <= stopFireThreshold)
            StopBurn();
    }

    public void StopBurn()
    {
        if (!IsBurning)
            return;
        IsBurning = false;
        _audioEventSystem.PlayOnObject(_audioEventSystem.FireStop, fireSoundCenter.SceneObject);
        OnFire?.Invoke(this, false);
        _flames?.Kill();
        _flames = Tweens
            .ToFloat(_material, Progress, 0f, AnimationDuration)
            .OnUpdate(() => audioLoop.SetVolume(_material.GetFloat(Progress)))
            .OnComplete(Crumble)
            .For(this);
        AnimatorStop.SetTrigger("Play");
        burnedSmokeFx.Play();
    }

    /// <summary>Shows it burnt out, without lighting it.</summary>
    public void FinalState()
    {
        (_used, IsBurning) = (true, false);
        AnimatorStart.SetTrigger("FinalState");
        AnimatorStop.SetTrigger("FinalState");
        ShowFlames(false);
        garbageSmokeFx.SceneObject.SetActive(false);
        _materialPlanks.SetFloat(Progress, 1f);
        _materialPlanksStatic.SetFloat(Progress, 1f);
        ShowAshes();
        After(UncoverDelay, Uncover);
        audioLoop.FadeOut();
    }

    protected override void OnFrame()
    {
        if (!IsBurning)
        {
            if (IsFlameNear)
                StartBurn();
            return;
        }
        var before = fireProgress;
        fireProgress = Scalar.Clamp01(fireProgress + Time.DeltaTime * fireStrength);
        if (fireProgress != before)
            _material.SetFloat(Progress, fireProgress);
        audioLoop.SetVolume(fireProgress);
    }

    protected override void OnLighterEnterArea(SimpleLighter lighter)
    {
        if (lighter.IsBurning)
            StartBurn();
    }

    private void Crumble()
    {
        ShowFlames(false);
        Dress(DissolveRenderers, _materialDissolve);
        Complete(_materialDissolve, DissolveDuration).OnComplete(Uncover).OnComplete(ShowAshes);
        audioLoop.FadeOut();
    }

    private void Uncover()
    {
        streetCase?.SetParent(null);
        lawnmoverJoystick?.SetParent(null);
    }
}
