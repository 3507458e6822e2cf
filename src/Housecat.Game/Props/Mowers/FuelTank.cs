using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Props.Mowers;

/// <summary>The mower's tank, beside the collider that the oil can pours onto.</summary>
public sealed class FuelTank : Behaviour
{
    private const float WobbleShare = 0.05f;
    private const float WobbleSeconds = 0.25f;

    public float Capacity = 100f;

    /// <summary>Fuel for each physics step of pouring at full strength.</summary>
    internal float RefillSpeed = 1.25f;

    /// <summary>The needles, their rest poses, and their degrees about the up axis at a full tank.</summary>
    internal Transform[] Indicator = [];
    internal Transform[] IndicatorMin = [];
    internal float[] IndicatorAngleMax = [];

    private Tween? _fuelIdleAnim;

    public event Action<FuelTank>? OnTankFill;

    public float Fuel { get; private set; }

    public void UpdateFuel(float speed)
    {
        SetFuel(Fuel + RefillSpeed * speed);
        RaiseTankFill();
    }

    public void SetFuel(float value)
    {
        _fuelIdleAnim?.Kill();
        Fuel = Scalar.Clamp(value, 0f, Capacity);
        for (var i = 0; i < Indicator.Length; i++)
            Indicator[i].LocalRotation = NeedleAt(i, Fuel / Capacity);
    }

    public void RaiseTankFill() => OnTankFill?.Invoke(this);

    protected override void OnStart()
    {
        if (Fuel == 0f && Indicator is [var needle, ..])
            _fuelIdleAnim = needle
                .TweenLocalRotation(NeedleAt(0, WobbleShare), WobbleSeconds)
                .Eased(Ease.OutBounce)
                .Yoyo();
    }

    private Quaternion NeedleAt(int needle, float share) =>
        IndicatorMin[needle].LocalRotation * Quaternion.Euler(0f, IndicatorAngleMax[needle] * share, 0f);
}
