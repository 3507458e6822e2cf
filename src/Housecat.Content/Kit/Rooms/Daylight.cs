using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Rooms;

/// <summary>What the light of all places has in common. Places that differ say how in their own scene.</summary>
public static class Daylight
{
    public static Lighting Homely() =>
        Indoors(key: new(0.24f, 0.22f, 0.16f), above: new(0.77f, 0.74f, 0.76f), below: new(0.95f, 0.92f, 0.91f));

    /// <param name="key">The sun's, through the windows.</param>
    /// <param name="above">What reaches upward faces in the shade.</param>
    /// <param name="below">What reaches undersides and ceilings.</param>
    public static Lighting Indoors(Colour key, Colour above, Colour below) =>
        new()
        {
            Direction = new(0.22f, -0.9f, 0.34f),
            KeyColour = key,
            AmbientAbove = above,
            AmbientBelow = below,
            Sky = Sky(),
        };

    /// <summary>The blue that all places share.</summary>
    public static Material Sky() => new(BuiltInShaders.Sky);
}
