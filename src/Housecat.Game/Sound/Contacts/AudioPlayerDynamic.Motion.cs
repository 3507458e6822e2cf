/*
 * Runs the sounds that depend on movement rather than on a single event. RefreshUpdate is called
 * when the component is enabled or disabled and when its sleep changes, and it starts or stops one
 * update: PlayDragSound for a sponge, PlayAngularMoveSound for a picture. Both use the
 * _collisionSoundEvent that PlayOnce leaves behind, and the picture's swing shares its cool-down
 * too.
 */
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Updates;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Sound.Contacts;

// The two kinds that are heard while they move: sponges and hanging pictures.
public sealed partial class AudioPlayerDynamic
{
    /// <summary>Degrees a second.</summary>
    private const float SwingSpeed = 10f;

    private const float SwingCoolDown = 1f;

    private readonly LoopingSound _dragSoundEvent = new();
    private UpdateHandle _updateHandle;
    private bool _updateSubscribed;

    [Uncalled]
    public bool IsDragSoundPlaying => _dragSoundEvent.IsPlaying;

    /// <summary>
    /// Compares what is wanted with _updateSubscribed, so that repeated calls neither start the
    /// handle twice nor stop it when it isn't running. Sleep stops a picture's update but not a
    /// sponge's. For other kinds isWanted is false, and the handle is left alone.
    /// </summary>
    private void RefreshUpdate(bool isEnabled)
    {
        var isSponge = Kind == InteractionObject.Sponge;
        var isWanted = isEnabled && (isSponge || (Kind == InteractionObject.Paint && !IsSleeping));
        if (isWanted == _updateSubscribed)
            return;

        _updateSubscribed = isWanted;
        if (isWanted)
            _updateHandle.Start(PersistentUpdateType.Regular, isSponge ? PlayDragSound : PlayAngularMoveSound);
        else
            _updateHandle.Stop(PersistentUpdateType.Regular);
    }

    private void PlayAngularMoveSound()
    {
        // Without a speedometer the comparison with null is false, so there is no swing to hear.
        // While the swing lasts, PlayOnce starts a new sound each time the one-second cool-down
        // has run out; once it slows, a sound still within that second is faded. PropSounds.Of
        // gives Paint no sounds, so this doesn't cut a knock short.
        if (_speedometer?.WorldAngularSpeed > SwingSpeed)
            PlayOnce(_audioEventSystem.PaintMove, 1f, SwingCoolDown, SoundParameters.PictureMove, 1f);
        else if (IsPlaybackBlocked)
            _collisionSoundEvent.FadeOut();
    }

    private void PlayDragSound()
    {
        // Carries the last one-shot along with the moving sponge, since PlayOnce places it just
        // once.
        _collisionSoundEvent.PlaceAt(Transform.Position);
        // The loop gets the speed as a number up to 1: 0.4 m/s passes 0.4, and 3 m/s passes 1.
        // Losing contact or slowing to 0.1 m/s stops it.
        if (!_sounds.Drag.IsEmpty && IsObjectTouchSomething && Speed > SilentSpeed)
            _dragSoundEvent.Play(_sounds.Drag, Transform, Scalar.Clamp01(Speed));
        else
            _dragSoundEvent.Stop();
    }
}
