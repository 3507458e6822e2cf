/*
 * Fills a vessel with two flat sheets, the rippling surface and the light on its bed. Both are
 * drawn with one material, which is also given to the WaterPond on the upper sheet, so a value set
 * on it reaches both. Over makes that material for the size and outline of the vessel.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Ponds;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using Housecat.Toolkit.Toon;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Water that one sees through, and that the cat and its paws stir.</summary>
internal static class ClearWater
{
    public static Material Variant() => Over(1, isRound: false);

    /// <summary>Fills a square tank, or a round basin as wide as that.</summary>
    /// <param name="level">Metres above the vessel's origin, as is the bed, on which the light gathers.</param>
    public static void Fill(Prop vessel, float side, float level, float bed, bool isRound = false)
    {
        var (water, ripples) = (Over(side, isRound), Ponds.RipplesMaterial());
        ripples.SetFloat("_Widest", 0.2f);
        // The pond's bounds and the material's _Side are both the side passed in, and must stay
        // equal for the ripples to fit the sheet.
        Sheet("Ripples", LiquidMaterials.Water, level)
            .With(
                new WaterPond
                {
                    ripplesDrawerMaterial = ripples,
                    waterPondMaterial = new CelvaneMaterial(water),
                    boundsXZSize = side,
                    textureResolution = 128,
                }
            )
            .Tagged<DistanceCheckAgent>()
            .Tagged<ObjectActivityController>();
        Sheet("Light on the bed", Colour.White, bed);

        // The sheets differ just in height and in the colour given to the mesh.
        Prop Sheet(string name, Colour colour, float height)
        {
            // A square sheet stops 6 mm short of the tank on each side, while a disc has the full
            // width. Two-sided, so it can also be seen from below.
            var shape = isRound ? Disc(side / 2, sides: 32) : Patch(side - 0.012f, side - 0.012f);
            var mesh = new Model().Add(shape.TwoSided(), colour).Floating().ToMesh();
            Prop sheet = vessel.Point(name, Vector3.Up * height).SceneObject;
            return sheet.With(new MeshRenderer(mesh, water) { CastsShadows = false });
        }
    }

    private static Material Over(float side, bool isRound)
    {
        // A new material for each call, so vessels of different sizes do not overwrite each
        // other's _Side.
        var water = new Material(Shader.Load(typeof(ClearWater), "ClearWater.glsl")).WithBlending(BlendMode.Alpha);
        water.SetFloat("_Side", side);
        water.SetFloat("_IsRound", isRound ? 1 : 0);
        return water;
    }
}
