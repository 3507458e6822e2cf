namespace Housecat.Engine.Scenes;

/// <summary>What a game calls its layers.</summary>
public sealed class LayerNames
{
    public const int Count = 32;

    private readonly string?[] _names = new string?[Count];

    public void Define(int layer, string name) => _names[layer] = name;

    /// <summary>-1 for an unknown name.</summary>
    public int IndexOf(string name) => Array.IndexOf(_names, name);
}
