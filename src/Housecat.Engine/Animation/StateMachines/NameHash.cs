namespace Housecat.Engine.Animation.StateMachines;

/// <summary>A parameter, state or tag, given by its name or by the hash of it.</summary>
public readonly record struct NameHash(int Value)
{
    public static implicit operator NameHash(int hash) => new(hash);

    /// <summary>FNV-1a, which is the same in every process.</summary>
    public static implicit operator NameHash(string name)
    {
        var hash = 2166136261;
        foreach (var character in name)
            hash = (hash ^ character) * 16777619;
        return new NameHash((int)hash);
    }
}
