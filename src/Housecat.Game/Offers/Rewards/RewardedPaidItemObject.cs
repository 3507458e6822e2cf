using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Hitting;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Offers.Rewards;

/// <summary>
/// A reward box. It opens for a paw, claws or a watched ad, and by itself for a cat that stops before it.
/// </summary>
public sealed class RewardedPaidItemObject : InteractableObject, IHitInteractable
{
    // Seconds.
    private const float OpensAfter = 2.5f;
    private const float WaitsToBeSeen = 20f;
    private const float OpeningDelay = 0.1f;

    /// <summary>Metres from the eyes: two leaps.</summary>
    private const float Near = 2f;

    /// <summary>Metres a second. Whoever runs past is not to have it burst in his face.</summary>
    private const float Stroll = 0.5f;

    /// <summary>As a share of the screen.</summary>
    private const float ViewMargin = 0.1f;

    internal ParticleSystem appearanceVFX;
    internal ParticleSystem parentGlowVFX;
    internal Transform iconTransform;
    internal Transform adIconObject;
    internal float hoverScale = 1.2f;
    internal float hoverAnimationChangeSpeed = 5f;
    internal float hoveredParticleSpeed = 1.5f;
    internal string rewardName = "";
    internal Sprite? rewardSprite;
    internal RewardObjectInteractable? _rewardObjectInteractable;

    private AdsService _adsService;
    private OutlineRenderer? _outline;
    private PaidBoxStuffTag _itemTag;
    private SurfaceMarker _wrapping;
    private Breakable _box;
    private ParticleSystem[] _vfxParticles = [];
    private Vector3 _baseAdIconScale;
    private bool _isTouched;

    [Uncalled]
    public string RewardName => rewardName;

    [Uncalled]
    public Sprite? RewardSprite => rewardSprite;

    public override OutlineRenderer? Outline => _outline;

    private Vector3 Eyes => Graphics.MainCamera?.Transform.Position ?? Vector3.PositiveInfinity;

    private bool IsInView => Utilities.IsVisibleInCamera(iconTransform.Position, offset: -ViewMargin);

    public void Construct(AdsService adsService) => _adsService = adsService;

    public override bool Interact()
    {
        _adsService.ShowRewarded(_itemTag);
        _isTouched = true;
        return true;
    }

    public void OnHitInteract() => _isTouched = true;

    public void OnReceiveReward(PaidBoxStuffTag tag)
    {
        if (tag == _itemTag)
            Tweens.After(OpeningDelay, Open).Unscaled().For(this);
    }

    protected override void OnWake()
    {
        _outline = GetInChildren<OutlineRenderer>();
        _itemTag =
            GetInChildren<PaidBoxStuffTag>()
            ?? throw new ArgumentException($"PaidBoxStuffTag on object {SceneObject.GetObjectPath()} not found");
        _adsService.OnReceiveReward += OnReceiveReward;
        (_wrapping, _box) = (Require<SurfaceMarker>(), Require<Breakable>());
        _wrapping.OnSurfaceTouch += Tear;
        _vfxParticles = [.. parentGlowVFX.GetAllInChildren<ParticleSystem>()];
        _baseAdIconScale = adIconObject.LocalScale;
    }

    protected override void OnStart() => StartRoutine(OpenInView());

    protected override void OnFrame()
    {
        var (isHovered, step) = (_outline is { IsActive: true }, Time.FixedDeltaTime * hoverAnimationChangeSpeed);
        iconTransform.LocalScale = Vector3.MoveTowards(iconTransform.LocalScale, new(isHovered ? hoverScale : 1), step);
        adIconObject.LocalScale = Vector3.MoveTowards(
            adIconObject.LocalScale,
            isHovered ? _baseAdIconScale : Vector3.Zero,
            step * 2
        );
        foreach (var glow in _vfxParticles)
            glow.SimulationSpeed = Scalar.MoveTowards(glow.SimulationSpeed, isHovered ? hoveredParticleSpeed : 1, step);
    }

    protected override void OnDestroy() => _adsService.OnReceiveReward -= OnReceiveReward;

    private void Tear(SurfaceDetector paw, SurfaceMarker wrapping) =>
        _isTouched |= paw.PawStatePoser.CurrentClawState == ClawState.Open;

    /// <summary>
    /// The player is to see it burst, or takes what is there afterwards for a poor swap, and to have a chance to tear
    /// it open. So only time that the cat stands near it with nothing over the view counts, and whoever looks elsewhere
    /// is waited for.
    /// </summary>
    private IEnumerator<Wait> OpenInView()
    {
        var covers = Scene.FindAll<IViewCover>();
        var (clear, before) = (0f, Eyes);
        while (!_isTouched && (clear < OpensAfter || (clear < WaitsToBeSeen && !IsInView)))
        {
            yield return Wait.Frame;
            var eyes = Eyes;
            var isNear = Vector3.Distance(eyes, Transform.Position) < Near;
            if (!isNear || Array.Exists(covers, static cover => cover.HidesView))
                clear = 0f;
            else if (Vector3.Distance(eyes, before) < Stroll * Time.DeltaTime)
                clear += Time.DeltaTime;
            before = eyes;
        }
        OnReceiveReward(_itemTag);
    }

    private void Open()
    {
        Log.Info($"RECIEVE {SceneObject.Name}");
        _rewardObjectInteractable?.SceneObject.SetActive(true);
        _rewardObjectInteractable?.Unlock();
        appearanceVFX.Transform.SetParent(null);
        appearanceVFX.Play();
        _box.Break();
    }
}
