/*
 * Carries a shape's finish and colouring along when it is moved.
 */
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Modelling;

internal sealed record ModelPart(Shape Shape, Finish Finish, Func<Vector3, Colour>? ColourAt = null)
{
    public ModelPart Transformed(Matrix4x4 place)
    {
        // Moved 1 along X, a point now at x = 3 keeps its colour from x = 2.
        var back = place.Inverted;
        return new(Shape.Transformed(place), Finish, ColourAt is null ? null : at => ColourAt(back.MultiplyPoint(at)));
    }
}
