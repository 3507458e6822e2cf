/*
 * Builds a bird bath from a turned stone profile, pebbles, simple solid blocks and a round sheet
 * of clear water. The constants for the water's level, its radius and the basin's floor are shared
 * by the mesh, the water and the colouring, and they have to agree with the profile. ClearWater
 * draws the water and its ripples, while Ponds.Splashes adds sound and drops.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A stone basin on a foot. A paw in its water makes ripples.</summary>
public static class BirdBaths
{
    /// <summary>
    /// Must lie between the profile's points at 0.465 and 0.51, where the inner wall slopes.
    /// </summary>
    private const float Level = 0.486f;
    /// <summary>
    /// The radius of that wall at Level: 0.26 + 0.04 * 0.021 / 0.045 is about 0.279. Work it out
    /// again if Level or the profile changes.
    /// </summary>
    private const float Reach = 0.279f;
    private const float Floor = 0.435f;

    public static Prop BirdBath()
    {
        var bath = Prop.Named("Bird bath")
            .Looks(
                new Model()
                    .Add(
                        Lathe(
                            Contours.Smooth([
                                (0.21f, 0),
                                (0.2f, 0.05f),
                                (0.07f, 0.1f),
                                (0.055f, 0.36f),
                                (0.33f, 0.42f),
                                (0.345f, 0.5f),
                                (0.3f, 0.51f),
                                (0.26f, 0.465f),
                                (0.2f, 0.44f),
                                (0, Floor),
                            ]),
                            sides: 32
                        ),
                        Patterns.Plaster(Palette.Silver),
                        Weathered
                    )
                    .Add(Torus(0.058f, 0.012f, sides: 18).At(y: 0.24f), Patterns.Plaster(Palette.Silver.Darker(0.1f)))
                    .Add(Pebbles(0.034f, 5, turn: 20), Wet(Palette.Linen))
                    .Add(Pebbles(0.024f, 4, turn: 61), Wet(Palette.Terracotta))
                    .Solid(Block(0.14f, 0.44f, 0.14f))
                    .Solid(Block(0.5f, 0.06f, 0.5f).At(y: 0.376f))
            )
            .Fixed(SurfaceMaterial.Stone)
            .WithLedge(0.437f);
        // Fills the heights from 0.4375 to 0.4825, just above the solid bowl's top at 0.436 and
        // just below the surface.
        var water = new BoxCollider { Centre = Vector3.Up * 0.46f, Size = new(0.5f, 0.045f, 0.5f) };
        bath.Holder("Water").OnLayer(GameLayers.Water).With(water);
        // The bed is raised 4 mm so that its light does not flicker against the stone.
        ClearWater.Fill(bath, 2 * Reach, Level, Floor + 0.004f, isRound: true);
        // Splashes needs a trigger as well as the collider on the water layer, so the same box is
        // added again to the bath itself.
        return bath.With(
                new BoxCollider
                {
                    Centre = water.Centre,
                    Size = water.Size,
                    IsTrigger = true,
                }
            )
            .Splashes(Level);
    }

    /// <summary>
    /// The pebble is moved out before it is turned, so the turn carries it round the basin and sets
    /// where the ring begins.
    /// </summary>
    private static Shape Pebbles(float size, int count, float turn) =>
        Blob(size, size * 0.5f, size * 0.8f, sides: 8).At(0.02f, Floor + 0.004f, 0.21f).Turned(y: turn).Around(count);

    /// <summary>
    /// Moss grows from the ground up, and where it drips. What is under water is the darker the deeper.
    /// </summary>
    private static Colour Weathered(Vector3 at)
    {
        // The stronger of the two wins; they are not summed. Height alone gives 1 at the ground,
        // 0.5 at 0.07 m and 0 at 0.14 m, and a noise of 0.6 gives 0.35.
        var moss = MathF.Max(
            Scalar.InverseLerp(0.14f, 0, at.Y),
            Scalar.InverseLerp(0.5f, 0.7f, Noise.Perlin(at.X * 9 + 5, at.Z * 9 + at.Y * 6)) * 0.7f
        );
        var stone = Colour.Lerp(Colour.White, Palette.Sage.Darker(0.1f), moss);
        // The height test leaves out the foot and the underside of the bowl, which lie within the
        // same radius. Inside, the tint grows from none at Level to full at Floor, about half at
        // 0.46.
        var isInside = at.XZ.Length() < Reach + 0.005f && at.Y > 0.43f;
        return isInside ? Colour.Lerp(stone, Deep, Scalar.InverseLerp(Level, Floor, at.Y)) : stone;
    }

    private static Colour Deep => Palette.Teal.Lighter(0.1f);

    /// <summary>
    /// Weathered colours just the basin, so the pebbles get a fixed share of the same tint.
    /// </summary>
    private static Colour Wet(Colour stone) => Colour.Lerp(stone, Deep, 0.35f);
}
