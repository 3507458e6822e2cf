using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Cookers;

/// <summary>What both cookers do: size each lit hob by its knob, and put it out when the knob is shut.</summary>
public abstract class CookerTop : Behaviour
{
    protected const float LeastGas = 0.1f;
    private const float LowestFlame = 0.3f;

    [Uncalled]
    public bool IsFirstHobEnabled => Hobs[0].IsLit;

    [Uncalled]
    public bool IsSecondHobEnabled => Hobs[1].IsLit;

    [Uncalled]
    public bool IsThirdHobEnabled => Hobs[2].IsLit;

    [Uncalled]
    public bool IsFourthHobEnabled => Hobs[3].IsLit;

    protected abstract HobBase[] Hobs { get; }

    /// <summary>The gas is fullest either side of half a turn, and shut at exactly half.</summary>
    public static float CalculateGasValue(float rotationZ) =>
        rotationZ switch
        {
            > 100f and < 180f => Math.Clamp((rotationZ - 100f) / 80f, LowestFlame, 1f),
            > 180f and < 270f => Math.Clamp((300f - rotationZ) / 120f, LowestFlame, 1f),
            _ => 0f,
        };

    public void DisableHob(HobBase hob) => hob.PutOut();

    protected override void OnStart() => Array.ForEach(Hobs, DisableHob);

    protected override void OnFrame()
    {
        foreach (var hob in Hobs)
        {
            var gas = hob.Gas;
            if (hob.IsLit && gas < LeastGas)
                DisableHob(hob);
            else if (hob.IsLit && !Scalar.Approximately(gas, hob.ShownGas))
                hob.SetFlameSize(gas);
            hob.SoundTurning();
        }
    }
}
