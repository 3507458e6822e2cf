/*
 * Swaps the idle icon for a ringing one after a delay, then repeats a bell until the notification
 * is stopped. PlayNotification builds the swap, whose end calls BeginRinging; StopNotification
 * kills both sequences and swaps back. IsNotificationPlaying is already true during the delay, so
 * a ring can be called off before it is heard.
 */
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Animations;

namespace Housecat.Game.Hud.Watch;

// Ringing for attention.
public abstract partial class TaskWatch
{
    // Seconds.
    private const float IconOverlap = 0.1f;
    private const float BellInterval = 2f;

    internal Transform _iconIdle;
    internal Transform _iconRing;
    internal TextureSheetAnimation _textureSheetAnimation;
    internal bool _isBellSoundDisabled;

    private Sequence? _notificationSequence;
    private Sequence? _pingPongBellSequence;

    public bool IsNotificationPlaying { get; private set; }

    /// <summary>Rings, after the cooldown, until the menu is opened.</summary>
    public virtual void WaitAttention(float cooldown)
    {
        PlayNotification(cooldown);
        After(Wait.Until(() => IsTaskMenuOpen), StopNotification);
    }

    public void PlayNotification(float cooldown)
    {
        IsNotificationPlaying = true;
        _notificationSequence?.Kill();
        // With a cooldown of 3, the idle icon shrinks from 3 to 3.2 s, the other grows from 3.1 to
        // 3.3 s, and then the ringing begins.
        _notificationSequence = SwapIcons(_iconIdle, _iconRing, cooldown).AppendCallback(BeginRinging);
    }

    public void StopNotification()
    {
        if (!IsNotificationPlaying)
            return;

        _notificationSequence?.Kill();
        _pingPongBellSequence?.Kill();
        _notificationSequence = _pingPongBellSequence = null;
        IsNotificationPlaying = false;
        SwapIcons(_iconRing, _iconIdle, at: 0f).InsertCallback(IconOverlap, _textureSheetAnimation.StopAnimation);
    }

    private Sequence SwapIcons(Transform going, Transform coming, float at) =>
        Tweens
            .Sequence()
            .For(this)
            .Insert(at, going.TweenScale(0f, QuickTime).Eased(Ease.InOutSine))
            .Insert(at + IconOverlap, coming.TweenScale(1f, QuickTime).Eased(Ease.InOutSine));

    private void BeginRinging()
    {
        // A disabled watch refuses to open its menu, and WaitAttention rings until it is open.
        EnableWatch();
        _textureSheetAnimation.StartAnimation();
        if (!_isBellSoundDisabled)
            PlayPingPongBell();
    }

    private void PlayPingPongBell()
    {
        // A repeated PlayNotification kills only the icon swap, so an earlier bell may still be
        // looping here.
        if (_pingPongBellSequence is not null)
            return;

        _pingPongBellSequence = Tweens
            .Sequence()
            .AppendCallback(() => Play(_audioEventSystem.NotifyBell))
            .AppendInterval(BellInterval)
            .Looped()
            .For(this);
    }
}
