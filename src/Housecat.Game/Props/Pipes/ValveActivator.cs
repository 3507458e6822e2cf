using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Pipes;

/// <summary>A valve that is open while its wheel points the open way, and squeaks as it is turned.</summary>
public sealed class ValveActivator : Behaviour
{
    private const float LeastTurn = 0.01f;

    internal Transform Valve;
    internal Transform ActivationDirection;

    /// <summary>The dot product of the two forward axes from which it is open.</summary>
    internal float Similarity = 0.9f;
    internal float rotateSoundMul = 25f;

    private readonly LoopingSound audioLoopHydrant = new();
    private AudioEventSystem _audioEventSystem;
    private float lastDot;

    public event Action? OnActivation;
    public event Action? OnDeactivation;

    public bool IsActive { get; private set; }

    private float Dot => Vector3.Dot(Valve.Forward, ActivationDirection.Forward);

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnStart() => lastDot = Dot;

    protected override void OnDisable() => audioLoopHydrant.FadeOut();

    protected override void OnFrame()
    {
        var dot = Dot;
        if (IsActive != (dot >= Similarity))
        {
            IsActive = !IsActive;
            (IsActive ? OnActivation : OnDeactivation)?.Invoke();
        }

        var turn = MathF.Abs(dot - lastDot);
        if (turn > LeastTurn)
            audioLoopHydrant.Play(_audioEventSystem.SteamRotatorLoop, Valve, Scalar.Clamp01(rotateSoundMul * turn));
        else
            audioLoopHydrant.FadeOut();
        lastDot = dot;
    }
}
