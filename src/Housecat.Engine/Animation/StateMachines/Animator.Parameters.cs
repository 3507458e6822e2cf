namespace Housecat.Engine.Animation.StateMachines;

// Parameters of every kind are kept as floats, and one that was never set is zero.
public sealed partial class Animator
{
    /// <summary>A damped value this close arrives, so that a blend can end on exactly one clip.</summary>
    private const float CloseEnough = 1e-4f;

    public float GetFloat(NameHash parameter) => Parameters.GetValueOrDefault(parameter.Value);

    public void SetFloat(NameHash parameter, float value) => Parameters[parameter.Value] = value;

    /// <summary>
    /// Moves a parameter towards a value, about two thirds of the way in <paramref name="dampTime"/> seconds.
    /// </summary>
    public void SetFloat(NameHash parameter, float value, float dampTime, float deltaTime)
    {
        var gap = dampTime > 0 ? (GetFloat(parameter) - value) * MathF.Exp(-deltaTime / dampTime) : 0;
        SetFloat(parameter, MathF.Abs(gap) < CloseEnough ? value : value + gap);
    }

    public void SetBool(NameHash parameter, bool value) => SetFloat(parameter, value ? 1 : 0);

    /// <summary>Stays set until a transition uses it, or it is reset.</summary>
    public void SetTrigger(NameHash trigger) => SetBool(trigger, true);

    public void ResetTrigger(NameHash trigger) => SetBool(trigger, false);
}
