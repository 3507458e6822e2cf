using Housecat.Engine.Audio;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Cookers;

/// <summary>One ring of a cooker, with its flames, its hot area and its sounds.</summary>
public abstract class HobBase : Component
{
    /// <summary>Degrees in a frame, up to which a knob counts as still.</summary>
    private const float StillTurn = 1f;

    public HotArea HotArea;

    /// <summary>The knob. Its local angle about Z gives the gas.</summary>
    public SceneObject Turn;

    [Inject]
    protected AudioEventSystem _audioEventSystem;

    private float _previousTurn;

    public LoopingSound GasLoopSound { get; } = new();
    public LoopingSound GasTurnLoopSound { get; } = new();
    public bool IsLit { get; private set; }

    /// <summary>0, or from 0.3 to 1.</summary>
    public float Gas => CookerTop.CalculateGasValue(Angle);

    /// <summary>The gas that the flames were last sized for.</summary>
    internal float ShownGas { get; private set; }

    private float Angle => Turn.Transform.LocalRotation.EulerAngles.Z;

    internal void SetFlameSize(float gas)
    {
        ShownGas = gas;
        SizeFlames(gas);
    }

    internal virtual void PutOut()
    {
        IsLit = false;
        HotArea.DisableArea();
        GasLoopSound.FadeOut();
    }

    internal void SoundTurning()
    {
        var angle = Angle;
        if (MathF.Abs(Scalar.DeltaAngle(_previousTurn, angle)) > StillTurn)
            GasTurnLoopSound.Play(_audioEventSystem.GasRollLoop, Turn.Transform);
        else
            GasTurnLoopSound.Stop();
        _previousTurn = angle;
    }

    protected void Burn(float gas, SoundEvent loop)
    {
        IsLit = true;
        SetFlameSize(gas);
        GasLoopSound.Play(loop, Transform);
    }

    protected abstract void SizeFlames(float gas);

    protected override void OnDisable()
    {
        GasLoopSound.Stop();
        GasTurnLoopSound.Stop();
    }
}
