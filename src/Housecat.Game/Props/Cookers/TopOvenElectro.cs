namespace Housecat.Game.Props.Cookers;

/// <summary>An electric cooker: a hob comes on as soon as its knob is turned.</summary>
public sealed class TopOvenElectro : CookerTop
{
    internal HobElectro[] _hobs;

    protected override HobBase[] Hobs => _hobs;

    protected override void OnFrame()
    {
        foreach (var hob in _hobs)
            if (hob.Gas > LeastGas && !hob.IsLit)
                hob.Light();
        base.OnFrame();
    }
}
