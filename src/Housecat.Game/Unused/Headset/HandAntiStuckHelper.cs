using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Headset;

/// <summary>Puts a hand that stays stuck back in front of the obstacle, and deafens it for a moment.</summary>
public sealed class HandAntiStuckHelper : Behaviour
{
    internal TrackedBody locomotion;
    internal PawAntiStuck pawAntiStuck;

    /// <summary>Seconds without input after a reset.</summary>
    internal float resetDuration = 0.15f;

    /// <summary>Seconds of being stuck before one.</summary>
    internal float resetAccumulation = 0.5f;

    private float _canReadInputTimer;
    private float _softResetPower;

    public bool CanReadInput { get; private set; } = true;

    public bool IsAntistuckWorking => pawAntiStuck.IsAntiStuckRoutineWorked;

    /// <summary>Call it in every frame in which the hand is stuck: it gains twice what a frame takes away.</summary>
    public void TryToResetSoft(Vector3 point, Vector3 directionToBody)
    {
        _softResetPower += 2f * Time.FixedDeltaTime;
        if (_softResetPower > resetAccumulation)
            ResetSoft(point, directionToBody, resetDuration);
    }

    public void ResetSoft(Vector3 point, Vector3 directionToBody, float time)
    {
        var clearance = Require<HandColliderController>().TriggerCollider.Radius * locomotion.ScaleFactor * 2f;
        Transform.Position = point + directionToBody * clearance;
        StartRoutine(pawAntiStuck.ResetStuckHandsRoutine(time));
        (CanReadInput, _canReadInputTimer, _softResetPower) = (false, time, 0f);
    }

    protected override void OnFrame()
    {
        if (!CanReadInput)
            CanReadInput = (_canReadInputTimer -= Time.FixedDeltaTime) < 0f;
        if (_softResetPower > 0f)
            _softResetPower -= Time.FixedDeltaTime;
    }
}
