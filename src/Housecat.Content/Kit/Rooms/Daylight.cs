using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Rooms;

/// <summary>The light of each kind of place.</summary>
public static class Daylight
{
    public static Lighting House() =>
        Indoors(key: new(0.24f, 0.22f, 0.16f), above: new(0.77f, 0.74f, 0.76f), below: new(0.95f, 0.92f, 0.91f));

    public static Lighting Garage() =>
        Indoors(key: new(0.34f, 0.3f, 0.2f), above: new(0.7f, 0.71f, 0.77f), below: new(0.9f, 0.9f, 0.95f));

    public static Lighting Shop() =>
        Indoors(key: new(0.25f, 0.24f, 0.2f), above: new(0.75f, 0.77f, 0.82f), below: new(0.97f, 1, 1.03f));

    public static Lighting Yard() =>
        new()
        {
            Direction = new(0.5f, -0.75f, 0.4f),
            KeyColour = new(0.32f, 0.27f, 0.14f),
            AmbientAbove = new(0.73f, 0.76f, 0.86f),
            AmbientBelow = new(0.95f, 0.96f, 0.94f),
            ShadowReach = 14,
            FogAmount = 0.7f,
            Sky = new Material(BuiltInShaders.Sky),
        };

    private static Lighting Indoors(Colour key, Colour above, Colour below) =>
        new()
        {
            Direction = new(0.22f, -0.9f, 0.34f),
            KeyColour = key,
            AmbientAbove = above,
            AmbientBelow = below,
            Sky = new Material(BuiltInShaders.Sky),
        };
}
