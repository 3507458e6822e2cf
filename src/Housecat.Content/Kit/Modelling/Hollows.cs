using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Kit.Modelling;

/// <summary>Solids for things that are hollow.</summary>
public static class Hollows
{
    private const float OctagonSide = 0.83f;

    /// <summary>Unseen solids for a round vessel, so that streams and small things get inside.</summary>
    /// <param name="floor">The floor's thickness.</param>
    /// <param name="wall">The wall's thickness.</param>
    /// <param name="y">The height of its underside.</param>
    public static Model Hollow(
        this Model model,
        float radius,
        float height,
        float floor = 0.012f,
        float wall = 0.012f,
        float y = 0
    ) =>
        model
            .Solid(Block(radius * 1.85f, floor, radius * 1.1f).At(y: y))
            .Solid(Block(radius * 1.1f, floor, radius * 1.85f).At(y: y))
            .Solid(
                Block(radius * OctagonSide, height - floor / 2, wall).At(0, y + floor / 2, radius - wall / 2).Around(8)
            );
}
