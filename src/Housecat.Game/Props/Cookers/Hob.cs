/*
 * Lights a gas ring in two stages and puts it out in one. Light pops the flames, heats the area
 * and raises OnHobOn at once, but IsLit and the loop sound wait for Burn. Until then CookerTop
 * does not resize the ring or shut it by the knob.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Cookers;

/// <summary>A gas ring.</summary>
public sealed class Hob : HobBase
{
    /// <summary>The flames' scale at full gas.</summary>
    public const float FullFlame = 0.04f;

    /// <summary>Seconds: just longer than the flames' pop.</summary>
    private const float CatchTime = 0.21f;

    public HobFlame[] Flames = [];

    public event Action<Hob>? OnHobOn;
    public event Action<Hob>? OnHobOff;

    /// <summary>From the spark until it is lit.</summary>
    internal bool IsCatching { get; private set; }

    internal void Light()
    {
        // Read at the spark. If the knob has moved by the time of Burn, CookerTop finds that Gas
        // differs from ShownGas and resizes.
        var gas = Gas;
        IsCatching = true;
        foreach (var flame in Flames)
            flame.EnableFlame();
        _audioEventSystem.PlayOnObject(_audioEventSystem.GasStart, SceneObject);
        // The flames ignore a size until their pop of 0.1 + 0.1 seconds is over.
        Tweens
            .After(
                CatchTime,
                () =>
                {
                    IsCatching = false;
                    Burn(gas, _audioEventSystem.GasLoop);
                }
            )
            .For(this);
        HotArea.EnableArea();
        OnHobOn?.Invoke(this);
    }

    internal override void PutOut()
    {
        base.PutOut();
        OnHobOff?.Invoke(this);
        foreach (var flame in Flames)
            flame.DisableFlame();
    }

    protected override void SizeFlames(float gas)
    {
        // The lowest flame, at a gas of 0.3, has a scale of 0.04 * 0.3 = 0.012.
        foreach (var flame in Flames)
            flame.SetFlameSize(FullFlame * Scalar.Clamp01(gas));
    }
}
