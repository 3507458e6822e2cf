using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics;

public abstract partial class PhysicsBody
{
    private const double SecondsBeforeSleep = 0.5;

    /// <summary>Radians per second. Thin things roll on for ever unless this counts as rest.</summary>
    private const float FastestRestingSpin = 6f;

    private bool _isWaking;
    private bool _wasPutToSleep;

    /// <summary>The kinetic energy per kilogram below which it may fall asleep; 0 keeps it awake.</summary>
    public float SleepThreshold
    {
        get;
        set
        {
            field = MathF.Max(0f, value);
            MarkUnweighed();
        }
    } = 0.005f;

    public bool IsSleeping => Native is null || (!Native.IsActive && !_isWaking);

    /// <summary>
    /// The share of the threshold's speed that really counts as rest, so that nothing stops in plain sight.
    /// </summary>
    private protected virtual float RestingShare => 0.3f;

    public void WakeUp()
    {
        if (Native is null)
            return;

        Native.SetActivationState(true);
        _wasPutToSleep = false;
        if (Native.IsActive || !IsDynamic)
            return;

        _isWaking = true;
        Stir();
    }

    /// <summary>Stops it. It sleeps at once if it is alone, and otherwise when the bodies that it touches do.</summary>
    public void Sleep()
    {
        if (Native is null)
            return;

        Simulation.Scene.ApplyChanges();
        StopMoving();
        DropQueued();
        (_isWaking, _wasPutToSleep) = (false, true);
        if (Native.Island.Bodies.Count == 1)
            Simulation.World.ForceSleepIsland(Native.Island);
        else
            Native.SetActivationState(false);
    }

    private void ApplySleepThreshold()
    {
        var speed = MathF.Sqrt(2f * SleepThreshold) * RestingShare * Units.PerMetre;
        var gyrationRadius = MathF.Max(LeastGyrationRadius, MathF.Sqrt(MathF.Max(0f, _moments.MinComponent) / Mass));
        Native!.DeactivationThreshold = (MathF.Min(speed / gyrationRadius, FastestRestingSpin), speed);
        Native.DeactivationTime = TimeSpan.FromSeconds(SecondsBeforeSleep);
    }
}
