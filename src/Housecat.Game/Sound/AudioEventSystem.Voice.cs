/*
 * Plays the meows, jumps and purring of the cat and moves them to the listener on each frame.
 * Short sounds go through Speak, which releases them at once, while the purr is held from
 * PlayPurring until StopPurring.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// The cat's own voice, which sits at the camera together with its ears.
public sealed partial class AudioEventSystem
{
    /// <summary>
    /// Holds the latest short sound; a new one replaces it, and the earlier one is no longer moved.
    /// </summary>
    private SoundInstance _catVoice;
    private SoundInstance _catPurring;

    public event Action? OnCatJump;

    public bool IsPurring { get; private set; }

    public void PlayMeow() => Speak(CatMeowOnTrigger);

    public void PlayJumpStart()
    {
        // Raised before the sound and whether or not it can be heard, so a jump in a settling
        // scene still reaches the listeners.
        OnCatJump?.Invoke();
        Speak(JumpStart);
    }

    [Uncalled]
    public void PlayJumpLanding() => Speak(JumpLanding);

    public void PlayPurring()
    {
        // A second instance would overwrite the first, which could then no longer be faded or
        // released.
        if (IsPurring)
            return;

        _catPurring = CreateSoundInstance(CatPurr);
        _catPurring.Start();
        IsPurring = true;
    }

    /// <summary>
    /// LeaveScene calls this without asking IsPurring, so the calls below also reach an instance
    /// that was never started or is already released.
    /// </summary>
    public void StopPurring()
    {
        _catPurring.FadeOut();
        _catPurring.Release();
        IsPurring = false;
    }

    private void Speak(SoundEvent sound)
    {
        _catVoice = CreateSoundInstance(sound);
        _catVoice.Start();
        // Whoever creates an instance must release it; the field is kept so that FollowCamera can
        // still place the sound.
        _catVoice.Release();
    }

    private void FollowCamera()
    {
        // With no listener there is no position to copy, so both sounds stay where they were.
        if (Audio.Listener is not { } cat)
            return;

        _catVoice.PlaceAt(cat.Position);
        _catPurring.PlaceAt(cat.Position);
    }
}
