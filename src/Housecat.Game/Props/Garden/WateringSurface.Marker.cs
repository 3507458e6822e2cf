/*
 * Shows and hides the sign above the bed as seed packs are picked up and put down. Grabbing a pack
 * before SeedsPlanted is true brings up the seeds icon, and releasing one starts a routine that
 * hides the sign unless a pack is still held. ShowMarker and HideMarker share _isMarkerShown, and
 * each stops the sign's tweens before it starts its own.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Garden;

// The sign above the bed that asks for seeds, and then for water.
public sealed partial class WateringSurface
{
    private const float PopSeconds = 0.25f;
    private const float BobSeconds = 1f;
    private const float BobLow = 0.425f;
    private const float BobHigh = 0.435f;

    internal SceneObject Marker;
    internal SceneObject SeedsIcon;
    internal SceneObject WateringIcon;
    internal SurfaceMarker[] SeedPacks = [];

    /// <summary>
    /// Turns false as soon as hiding begins, while the sign is still shrinking.
    /// </summary>
    private bool _isMarkerShown;

    protected override void OnEnable()
    {
        foreach (var pack in SeedPacks)
        {
            pack.OnSurfaceGrab += OnPackGrabbed;
            pack.OnSurfaceRelease += OnPackReleased;
        }
    }

    protected override void OnDisable()
    {
        audioLoop.FadeOut();
        foreach (var pack in SeedPacks)
        {
            pack.OnSurfaceGrab -= OnPackGrabbed;
            pack.OnSurfaceRelease -= OnPackReleased;
        }
    }

    private void OnPackGrabbed(SurfaceDetector paw, SurfaceMarker pack)
    {
        if (!SeedsPlanted)
            ShowMarker(SeedsIcon);
    }

    private void OnPackReleased(SurfaceDetector paw, SurfaceMarker pack) => StartRoutine(HideUnlessGrabbed());

    private IEnumerator<Wait> HideUnlessGrabbed()
    {
        // Gives a grab that comes with the release, as when a pack changes paws, a frame to
        // register and keep the sign up.
        yield return Wait.Frame;
        if (!Array.Exists(SeedPacks, pack => pack.IsGrabbed))
            HideMarker();
    }

    private void ShowMarker(SceneObject icon)
    {
        SeedsIcon.SetActive(icon == SeedsIcon);
        WateringIcon.SetActive(icon == WateringIcon);
        _isMarkerShown = true;
        Marker.SetActive(true);
        var sign = Marker.Transform;
        // Has to come before the reset below, or a tween still running would overwrite the new
        // scale and height.
        sign.KillTweens();
        (sign.LocalScale, sign.LocalPosition) = (Vector3.Zero, sign.LocalPosition.WithY(BobLow));
        sign.TweenScale(Vector3.One, PopSeconds).Eased(Ease.OutBack);
        sign.TweenLocalY(BobHigh, BobSeconds).Eased(Ease.Linear).Yoyo();
    }

    private void HideMarker()
    {
        // Packs are also released when no sign is up, such as after planting, and then there is
        // nothing to shrink.
        if (!_isMarkerShown)
            return;
        _isMarkerShown = false;
        Marker.Transform.KillTweens();
        // The sign is switched off only when it has shrunk to nothing, so that the animation can
        // be seen.
        Marker
            .Transform.TweenScale(Vector3.Zero, PopSeconds)
            .Eased(Ease.InBack)
            .OnComplete(() => Marker.SetActive(false));
    }
}
