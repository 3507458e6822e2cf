namespace Housecat.Engine.Audio;

/// <summary>Names one sound of the loaded banks. The default value is empty, and plays nothing.</summary>
public readonly record struct SoundEvent(string? Name)
{
    public bool IsEmpty => string.IsNullOrEmpty(Name);

    public override string ToString() => Name ?? "";
}
