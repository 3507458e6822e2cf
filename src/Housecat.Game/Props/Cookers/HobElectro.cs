/*
 * Lights an electric ring in one step, with no wait before IsLit, and puts it out through HobBase
 * before its glow fades.
 */
namespace Housecat.Game.Props.Cookers;

/// <summary>An electric ring.</summary>
public sealed class HobElectro : HobBase
{
    public HobFlameElectro[] Flames = [];

    [Uncalled]
    public event Action<HobElectro>? OnHobOn;

    [Uncalled]
    public event Action<HobElectro>? OnHobOff;

    internal void Light()
    {
        // Comes before Burn, whose first target the flames would ignore if they were not yet
        // enabled.
        foreach (var flame in Flames)
            flame.EnableFlame();
        Burn(Gas, _audioEventSystem.RefregiratorWorkNoiceLoop);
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
        foreach (var flame in Flames)
            flame.SetFlameTarget(gas);
    }
}
