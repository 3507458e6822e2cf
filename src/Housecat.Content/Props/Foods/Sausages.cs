using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Plump in their skins, with twisted ends. <see cref="MeatRails"/> has them by the string.</summary>
public static class Sausages
{
    /// <summary>Metres from the skin's end to the middle of the knot.</summary>
    private const float Twist = 0.012f;

    public static Prop Salami() => Link("Salami", 0.34f, 0.04f, Palette.OxBlood.Lighter(0.12f), mass: 0.8f);

    public static Prop Smoked() => Link("Smoked sausage", 0.21f, 0.03f, Palette.Brick);

    /// <summary>One of a string, lying along X.</summary>
    /// <param name="length">Metres from knot to knot.</param>
    /// <param name="girth">The radius.</param>
    public static Prop Link(
        string name,
        float length = 0.19f,
        float girth = 0.023f,
        Colour? skin = null,
        float mass = 0.5f
    )
    {
        var meat = skin ?? Palette.Coral.Darker(0.08f);
        return Foodstuffs
            .Make(name, FoodType.Sausage, Skin(length, girth, meat), InteractionObject.Meat, crumbs: meat, mass: mass)
            .Blends(meat);
    }

    private static Model Skin(float length, float girth, Colour meat)
    {
        const int Rings = 8;
        var end = length / 2 - Twist;
        var bend = length * 0.05f;
        var path = new Vector3[Rings + 1];
        for (var i = 0; i <= Rings; i++)
        {
            // Closer together towards the ends, where it rounds off.
            var along = -MathF.Cos(MathF.PI * i / Rings);
            path[i] = new(along * end, girth, bend * (along * along - 1));
        }

        return new Model()
            .Add(
                Tube(path, share => girth * Plumpness(share), steps: 1, sides: 14),
                Colour.White.Cookable(),
                at => Colour.Lerp(meat.Lighter(0.22f), meat, MathF.Min(1, (end - MathF.Abs(at.X)) / girth))
            )
            .Add(
                Cone(0.004f, Twist, 0.009f, sides: 6).Turned(z: -90).At(end + 0.004f, girth).Paired(),
                meat.Lighter(0.25f).Cookable()
            )
            .Add(
                Cylinder(0.007f, 0.005f, sides: 8).Turned(z: -90).At(end + 0.001f, girth).Paired(),
                Palette.Cream.Cookable()
            );

        float Plumpness(float share) => MathF.Max(0.12f, MathF.Sqrt(1 - MathF.Pow(MathF.Abs(2 * share - 1), 2.6f)));
    }
}
