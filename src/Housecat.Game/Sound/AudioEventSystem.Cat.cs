/*
 * Names the sounds of the cat and its friends, each event taking its field's name as its string.
 * The voice methods of this class use four of them, JumpStart, JumpLanding, CatMeowOnTrigger and
 * CatPurr, and keep those at the listener.
 */
using Housecat.Engine.Audio;

namespace Housecat.Game.Sound;

// The cat, and its four friends.
public sealed partial class AudioEventSystem
{
    public readonly SoundEvent Claws = new(nameof(Claws));
    public readonly SoundEvent ClawsScratch = new(nameof(ClawsScratch));
    public readonly SoundEvent PawSwipe = new(nameof(PawSwipe));
    public readonly SoundEvent PawTouch = new(nameof(PawTouch));
    /// <summary>
    /// Go through PlayJumpStart for the cat's jump: playing this event directly would not raise
    /// OnCatJump.
    /// </summary>
    public readonly SoundEvent JumpStart = new(nameof(JumpStart));
    public readonly SoundEvent JumpLanding = new(nameof(JumpLanding));
    public readonly SoundEvent CatMeow = new(nameof(CatMeow));
    /// <summary>
    /// PlayMeow speaks this one, not CatMeow.
    /// </summary>
    public readonly SoundEvent CatMeowOnTrigger = new(nameof(CatMeowOnTrigger));
    public readonly SoundEvent CatEat = new(nameof(CatEat));
    /// <summary>
    /// PlayPurring keeps the instance it makes from this, which is what lets StopPurring fade it.
    /// </summary>
    public readonly SoundEvent CatPurr = new(nameof(CatPurr));
    public readonly SoundEvent ClimbAttach = new(nameof(ClimbAttach));
    public readonly SoundEvent ClimbDetach = new(nameof(ClimbDetach));
    public readonly SoundEvent MeowHit = new(nameof(MeowHit));
    public readonly SoundEvent TamselYowl = new(nameof(TamselYowl));
    public readonly SoundEvent BrenviaYowl = new(nameof(BrenviaYowl));
    public readonly SoundEvent HarbeckYowl = new(nameof(HarbeckYowl));
    public readonly SoundEvent OrmilyYowl = new(nameof(OrmilyYowl));
}
