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
            .Make(
                name,
                FoodType.Sausage,
                Skin(length, girth, meat),
                InteractionObject.Meat,
                crumbs: meat.Lighter(0.3f).Grained(FoodGrain.Flesh),
                mass: mass
            )
            .Blends(meat);
    }

    private static Model Skin(float length, float girth, Colour meat)
    {
        var rings = length > 0.3f ? 11 : 8;
        var end = length / 2 - Twist;

        // Straighter, it would roll away.
        var bend = MathF.Min(length * 0.13f, 0.024f);
        var profile = new List<(float Radius, float Y)> { (0, -end - 0.016f), (0.009f, -end - 0.016f) };
        profile.Add((0.004f, -end - 0.003f));
        for (var i = 1; i < rings; i++)
        {
            // Closer together towards the ends, where it rounds off.
            var along = -MathF.Cos(MathF.PI * i / rings);
            profile.Add((girth * MathF.Sqrt(1 - MathF.Pow(MathF.Abs(along), 2.8f)), along * end));
        }
        profile.AddRange([(0.004f, end + 0.003f), (0.009f, end + 0.016f), (0, end + 0.016f)]);

        var skin = Lathe(profile.ToArray(), sides: 12)
            .Warped(at => at + Vector3.Forward * (bend * (at.Y * at.Y / (end * end) - 1)))
            .Turned(z: -90)
            .At(y: girth);
        var knot = Lathe([(0.0065f, 0), (0.0065f, 0.005f)], sides: 8).Turned(z: -90).At(end + 0.001f, girth).Paired();
        return new Model()
            .Add(
                skin,
                Colour.White.Cookable(),
                at => Colour.Lerp(meat.Lighter(0.25f), meat, (end - MathF.Abs(at.X)) / girth)
            )
            .Add(knot, Palette.Cream.Cookable());
    }
}
