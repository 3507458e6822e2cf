using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Lamps;

/// <summary>The puzzle of lighting every bulb below it at once.</summary>
public sealed class LightGameLogic : Behaviour
{
    /// <summary>Seconds: one switch flips several bulbs, and only the outcome counts.</summary>
    private const float CheckDelay = 0.1f;

    internal TVLamp tvLamp;

    private LightBulb[] lightBulbs = [];

    public event Action? OnAllBulbsLight;

    protected override void OnWake() => lightBulbs = GetAllInChildren<LightBulb>();

    protected override void OnEnable()
    {
        foreach (var bulb in lightBulbs)
            bulb.OnChangeState += CheckSoon;
    }

    protected override void OnDisable()
    {
        foreach (var bulb in lightBulbs)
            bulb.OnChangeState -= CheckSoon;
    }

    private void CheckSoon() => After(CheckDelay, Check);

    private void Check()
    {
        if (!Array.TrueForAll(lightBulbs, bulb => bulb.IsLight))
        {
            tvLamp.Deactivate();
            return;
        }
        OnAllBulbsLight?.Invoke();
        tvLamp.Activate();
    }
}
