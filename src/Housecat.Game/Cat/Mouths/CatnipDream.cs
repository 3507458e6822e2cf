using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Sound;

namespace Housecat.Game.Cat.Mouths;

/// <summary>What catnip does to a cat: for some seconds it purrs, sees stars, and the world rocks.</summary>
public sealed class CatnipDream : Behaviour
{
    // Seconds: in all, and until it is at its height.
    private const float Length = 7f;
    private const float Rise = 1.2f;

    // Degrees to either side, and seconds from one side to the other and back.
    private const float Lean = 7f;
    private const float Swing = 2.6f;

    internal ParticleSystem _stars;

    private PlayerMovement _movement;
    private AudioEventSystem _audioEventSystem;
    private float _left;

    public void Construct(PlayerMovement movement, AudioEventSystem audioEventSystem) =>
        (_movement, _audioEventSystem) = (movement, audioEventSystem);

    /// <summary>Or goes on for as long again.</summary>
    public void Begin()
    {
        _left = _left > 0f ? Length - Rise : Length;
        _audioEventSystem.PlayPurring();
        _stars.Play();
    }

    protected override void OnFrame()
    {
        if (_left <= 0f)
            return;

        _left -= Time.DeltaTime;
        var strength = Scalar.Clamp01(MathF.Min(Length - _left, _left) / Rise);
        _movement.View.HeadRoll = Lean * strength * MathF.Sin((Length - _left) / Swing * MathF.Tau);
        if (_left <= 0f)
            WakeUp();
    }

    protected override void OnDisable()
    {
        if (_left > 0f)
            WakeUp();
    }

    private void WakeUp()
    {
        (_left, _movement.View.HeadRoll) = (0f, 0f);
        _stars.Stop();
        if (_audioEventSystem.IsPurring)
            _audioEventSystem.StopPurring();
    }
}
