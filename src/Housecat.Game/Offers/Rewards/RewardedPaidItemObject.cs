/*
 * Runs a reward box from its appearance to its opening. Interact asks AdsService for an ad under
 * the box's item tag, and the service announces a watched ad by raising OnReceiveReward with that
 * tag. The timer set in OnStart calls the same handler, so both ways lead through one short delay
 * to Open, which reveals the prop and hides the box. Meanwhile OnFrame animates the icons and glow
 * while the box is outlined.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Interaction.Aiming;
using Housecat.Toolkit.Extensions;
using Housecat.Toolkit.Outlines;

namespace Housecat.Game.Offers.Rewards;

/// <summary>A reward box. It opens by itself, or before that for a watched ad.</summary>
public sealed class RewardedPaidItemObject : InteractableObject
{
    // Seconds.
    private const float OpensAfter = 2.5f;
    private const float OpeningDelay = 0.1f;

    internal ParticleSystem appearanceVFX;
    internal ParticleSystem parentGlowVFX;
    internal Transform iconTransform;
    internal Transform adIconObject;
    internal float hoverScale = 1.2f;
    internal float hoverAnimationChangeSpeed = 5f;
    internal float hoveredParticleSpeed = 1.5f;
    internal string rewardName = "";
    internal Sprite? rewardSprite;
    /// <summary>
    /// The prop that appears when the box opens. If null, the box still plays its effect and
    /// disappears.
    /// </summary>
    internal RewardObjectInteractable? _rewardObjectInteractable;

    private AdsService _adsService;
    private OutlineRenderer? _outline;
    private PaidBoxStuffTag _itemTag;
    private ParticleSystem[] _vfxParticles = [];
    private Vector3 _baseAdIconScale;

    [Uncalled]
    public string RewardName => rewardName;

    [Uncalled]
    public Sprite? RewardSprite => rewardSprite;

    public override OutlineRenderer? Outline => _outline;

    public void Construct(AdsService adsService) => _adsService = adsService;

    /// <summary>
    /// Reports the press as handled even when the service ignores it because another ad is pending.
    /// </summary>
    public override bool Interact()
    {
        _adsService.ShowRewarded(_itemTag);
        return true;
    }

    public void OnReceiveReward(PaidBoxStuffTag tag)
    {
        // The service's event reaches each subscribed box, so the tag picks out the one whose ad
        // was watched.
        if (tag == _itemTag)
            Tweens.After(OpeningDelay, Open).Unscaled().For(this);
    }

    protected override void OnWake()
    {
        _outline = GetInChildren<OutlineRenderer>();
        // The tag is what ties an ad to this box, so a box without one fails here at once.
        _itemTag =
            GetInChildren<PaidBoxStuffTag>()
            ?? throw new ArgumentException($"PaidBoxStuffTag on object {SceneObject.GetObjectPath()} not found");
        _adsService.OnReceiveReward += OnReceiveReward;
        _vfxParticles = [.. parentGlowVFX.GetAllInChildren<ParticleSystem>()];
        // Remembered before OnFrame starts shrinking the icon, since this is the size it grows
        // back to on hover.
        _baseAdIconScale = adIconObject.LocalScale;
    }

    /// <summary>
    /// With the opening delay added, an untouched box opens about 2.6 seconds after its start.
    /// </summary>
    protected override void OnStart() => After(OpensAfter, () => OnReceiveReward(_itemTag));

    protected override void OnFrame()
    {
        // An active outline counts as hovering. Each value below moves a limited step towards its
        // target and stops there, so a change of hover midway turns it round without a jump.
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

    private void Open()
    {
        Log.Info($"RECIEVE {SceneObject.Name}");
        _rewardObjectInteractable?.SceneObject.SetActive(true);
        _rewardObjectInteractable?.Unlock();
        // Detached first, because deactivating the box below would also cut off an effect that is
        // still its child.
        appearanceVFX.Transform.SetParent(null);
        appearanceVFX.Play();
        SceneObject.SetActive(false);
    }
}
