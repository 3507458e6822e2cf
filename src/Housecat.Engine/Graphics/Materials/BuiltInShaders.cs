namespace Housecat.Engine.Graphics.Materials;

/// <summary>The engine's own shaders. Each multiplies its colour by the texture and the vertex colours.</summary>
public static class BuiltInShaders
{
    /// <summary>Lit in soft bands, with shadows. Toon.glsl lists its properties and shows how to build on it.</summary>
    public static Shader Toon { get; } = Load("Toon.glsl", "Ultimate Celvane/Celvane Pro");

    public static Shader Unlit { get; } = Load("Unlit.glsl");

    /// <summary>Unlit, two-sided and see-through: for particles, lines and sprites.</summary>
    public static Shader Sprite { get; } = Load("Sprite.glsl");

    /// <summary>A gradient with clouds and a sun, for <c>Lighting.Sky</c>.</summary>
    public static Shader Sky { get; } = Load("Sky.glsl");

    internal static Shader Load(string fileName, string? name = null) => Shader.Load(typeof(Shader), fileName, name);
}
