namespace Housecat.Engine.Animation.StateMachines;

/// <summary>A playing state at one moment; all zero when there is none.</summary>
/// <param name="NormalisedTime">Lengths of the motion played so far; it runs on past 1.</param>
/// <param name="Length">Seconds.</param>
public readonly record struct StateInfo(int NameHash, int TagHash, float NormalisedTime, float Length, bool Loops)
{
    public bool IsNamed(NameHash name) => NameHash == name.Value;

    public bool HasTag(NameHash tag) => TagHash == tag.Value;
}
