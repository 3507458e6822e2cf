/*
 * Builds ponds and supplies the ripples and splashes that other vessels of water use too. Pond
 * puts together the bank, a coloured water disc, colliders and reeds, then adds the components
 * that drive them. Its water material is held by both the disc's renderer and WaterPond, so the
 * simulation and the drawing work on the same instance. RippledBy is called afterwards, on a
 * finished pond, for each thing that should stir it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Ducks;
using Housecat.Game.Props.Ponds;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Toon;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Shallow ponds that lie on level ground, and that the cat can wade through.</summary>
public static class Ponds
{
    /// <summary>
    /// Metres from the pond's origin to its surface. The colliders, lily pads and splashes are all
    /// placed by it.
    /// </summary>
    private const float Level = 0.03f;

    /// <summary>Only what is given to <see cref="RippledBy"/> makes ripples.</summary>
    public static Prop Pond(float radius = 1.1f)
    {
        var pond = Prop.Named("Pond").Looks(Bank(radius)).Fixed(SurfaceMaterial.Stone);
        var water = WaterMaterial();
        water.SetFloat("_Side", 2 * radius);
        // A flat disc whose middle ring is there for the colour: the blend is 0.15 at the centre,
        // about 0.37 at three quarters of the radius and 0.85 at the rim, so the pale edge stays
        // narrow.
        var surface = new Model().Add(
            Lathe([(radius, Level), (radius * 0.75f, Level), (0, Level)], sides: 32),
            at =>
                Colour.Lerp(
                    Palette.Cobalt.Lighter(0.15f),
                    Palette.Mint,
                    MathF.Pow(at.XZ.Length() / radius, 4) * 0.7f + 0.15f
                )
        );
        pond.Point("Water")
            .SceneObject.Add(new MeshRenderer(surface.Floating().ToMesh(), water) { CastsShadows = false });
        // The collider on the water layer, which Splashes relies on. It ends 0.1 m inside the rim,
        // so the radius has to be larger than that.
        pond.Holder("Swimming water")
            .OnLayer(GameLayers.Water)
            .With(
                Hulls.ColliderFor(new Model().Add(Cylinder(radius - 0.1f, Level, sides: 16), Palette.Cobalt).ToMesh())
            )
            .Tagged<PondTag>();

        // A part of its own, because GrassInPond needs a renderer that holds the reeds and nothing
        // else.
        var reeds = pond.Part("Reeds", Reeds(radius));

        // The trigger that Splashes needs. With no centre given it straddles the origin, and its
        // top is at Level.
        return pond.With(new BoxCollider { IsTrigger = true, Size = new(radius * 1.6f, 2 * Level, radius * 1.6f) })
            .With(
                new WaterPond
                {
                    ripplesDrawerMaterial = RipplesMaterial(),
                    waterPondMaterial = new CelvaneMaterial(water),
                    boundsXZSize = 2 * radius,
                }
            )
            .With(
                new GrassInPond
                {
                    grassMaterial = ReedsMaterial(),
                    grassRenderers = [reeds.Renderer],
                    pawColliderSize = 0.16f,
                }
            )
            .Splashes(Level)
            .Tagged<DistanceCheckAgent>()
            .Tagged<ObjectActivityController>();
    }

    /// <summary>
    /// Lets a thing with a speedometer make ripples, such as the cat's root or a duck. Five at most do.
    /// </summary>
    /// <param name="size">Its radius in the water, in metres.</param>
    public static Prop RippledBy(this Prop pond, SceneObject wader, float size = 0.12f)
    {
        // The pond halves the radius of what stands on its bed.
        var water = pond.Get<WaterPond>();
        // The wader must have a Speedometer on itself or on a child. The size becomes a share of
        // the pond's width, doubled to make up for the halving: 0.12 m in a pond 2.2 m wide gives
        // about 0.109.
        water.elements.Add(new(wader.GetInChildren<Speedometer>()!, 2 * size / water.boundsXZSize));
        return pond;
    }

    /// <summary>Sounds and throws up drops, given a trigger and a collider on the layer of water.</summary>
    /// <param name="level">Metres up to its surface.</param>
    /// <param name="size">Of the largest drops, in metres.</param>
    internal static Prop Splashes(this Prop pond, float level, ParticleColour? colour = null, float size = 0.035f)
    {
        // A count of 0 means that the burst throws nothing by itself. The system is handed to
        // WaterDrops below, together with the level.
        var drops = pond.Burst(
            "Drops",
            ParticleLook.Drop,
            colour ?? Palette.Frost,
            count: 0,
            speed: 2.2f,
            size,
            gravity: 0.8f
        );
        // A crown, of which none is lost below the surface.
        (drops.Shape, drops.Drag) = (EmitterShape.Cone(40, 0.05f), 0.8f);
        drops.Transform.LocalRotation = Emitters.Upwards;
        return pond.Tagged<WaterSoundDetector>().With(new WaterDrops { _drops = drops, _level = level });
    }

    internal static Material[] Variants() => [WaterMaterial(), ReedsMaterial()];

    /// <summary>
    /// A new material each time, since Pond writes its own width into it and two ponds may differ
    /// in size.
    /// </summary>
    private static Material WaterMaterial() => new(Shader.Load(typeof(Ponds), "Pond.glsl"));

    /// <summary>
    /// Shared with ClearWater, which sets a value of its own on the copy it gets.
    /// </summary>
    internal static Material RipplesMaterial() => new(Shader.Load(typeof(Ponds), "Ripples.glsl"));

    private static Material ReedsMaterial() => new(Shader.Load(typeof(Ponds), "Reeds.glsl"));

    /// <summary>
    /// The number of stones grows with the radius, so they stay about 0.22 m apart, closer than
    /// their 0.25 m, and leave no gaps. A radius of 1.1 gives 30. Heights repeat every 3 stones and
    /// shades every 5, so the same pair comes back only after 15.
    /// </summary>
    private static Model Bank(float radius)
    {
        var (model, stones) = (new Model(), (int)(radius * 28));
        for (var i = 0; i < stones; i++)
            model.Add(
                Blob(0.25f, 0.1f + i % 3 * 0.02f, 0.17f, sides: 8)
                    .Lumpy(0.1f, seed: i)
                    .At(0, 0.01f, radius)
                    .Turned(y: 360f * i / stones),
                Weathered(Colour.Lerp(Palette.Concrete, Palette.Slate, i * 7 % 5 * 0.12f))
            );
        // The first turn points the notch; the second, after the move outwards, carries the pad
        // round the pond. Steps of the golden angle, about 137.5 degrees, keep the four pads
        // spread out.
        for (var i = 0; i < 4; i++)
            model.Add(
                LilyPad(0.075f + i * 0.012f)
                    .Turned(y: 40 + i * 75)
                    .At(0, Level, radius * (0.4f + i * 0.11f))
                    .Turned(y: i * Scalar.GoldenAngle),
                Colour.Lerp(Palette.Leaf, Palette.SpringGreen, i * 0.15f)
            );
        // The flower sits on the first pad, which is not turned round the pond and lies at 0.4 of
        // the radius. Move the two together.
        var bloom = new Vector3(0, Level + 0.004f, radius * 0.4f);
        // Here the petals are set in a ring first and then moved as a whole. Their colour is
        // measured from the flower's base, from pale at 0.01 m to pink at 0.045 m.
        return model
            .Add(
                Leaf(0.058f, 0.034f, curl: -30).Turned(x: -62).Around(8).At(bloom),
                at => Colour.Lerp(Palette.Pink, Palette.China, Scalar.InverseLerp(0.045f, 0.01f, at.Y - bloom.Y))
            )
            .Add(
                Leaf(0.042f, 0.026f, curl: -25).Turned(x: -28, y: 22).Around(6).At(bloom + Vector3.Up * 0.004f),
                Palette.Pink.Lighter(0.45f)
            )
            .Add(Blob(0.016f, 0.02f, 0.016f, sides: 8).At(bloom + Vector3.Up * 0.014f), Palette.SafetyYellow);
    }

    /// <summary>A round leaf with a notch to its stalk and a rim that curls up a little.</summary>
    private static Shape LilyPad(float radius) =>
        Lathe([(radius * 0.96f, 0.001f), (radius, 0.0065f), (radius * 0.9f, 0.0035f), (0, 0.003f)], sides: 28)
            .Warped(at =>
            {
                // The angle from +Z in radians, the same on both sides. Points within 0.1 are
                // drawn in to 12% of their distance to cut the notch, and the others wave by up to
                // 3%. With 28 sides the spokes are about 0.224 apart, so at most one falls in the
                // notch.
                var fromNotch = MathF.Abs(MathF.Atan2(at.X, at.Z));
                var reach = fromNotch < 0.1f ? 0.12f : 1 + 0.03f * MathF.Sin(fromNotch * 9);
                return new(at.X * reach, at.Y, at.Z * reach);
            });

    /// <summary>Wet and green at the foot, with moss in patches on top.</summary>
    private static Func<Vector3, Colour> Weathered(Colour stone) =>
        at =>
        {
            var moss = Scalar.InverseLerp(0.52f, 0.62f, Noise.Perlin(at.X * 7 + 3, at.Z * 7 + 9)) * 0.75f;
            var dry = Colour.Lerp(stone.Lighter(at.Y * 2), Palette.Sage.Darker(0.25f), moss);
            // Laid over the moss, so the foot stays dark green. The change ends at 0.035 m, 5 mm
            // above the water, and is half done at 0.02 m.
            return Colour.Lerp(Palette.Forest.Darker(0.35f), dry, Scalar.InverseLerp(0.005f, 0.035f, at.Y));
        };

    private static Model Reeds(float radius)
    {
        // One clump is modelled at the origin and used for all six places. The leaves turn from
        // dark to light over their 0.42 m, as 0.42 * 2.4 is about 1.
        var clump = new Model()
            .Add(
                Leaf(0.42f, 0.025f, curl: 35).Turned(x: -4).At(z: -0.03f).Around(6),
                at => Colour.Lerp(Palette.Forest, Palette.SpringGreen, at.Y * 2.4f)
            )
            .Add(Rod(Vector3.Zero, new(0, 0.5f, 0), 0.004f, sides: 4), Palette.Leaf)
            .Add(Blob(0.028f, 0.1f, 0.028f, sides: 6).At(y: 0.44f), Palette.Walnut);
        var reeds = new Model();
        // Stands the clumps 0.16 m inside the rim, unevenly spaced so that part of the bank stays
        // open. Their scales go 0.8, 0.95, 1.1 and then repeat.
        foreach (var (i, degrees) in new[] { -50, -38, -22, 40, 55, 120 }.Index())
            reeds.Add(
                clump,
                Quaternion.Euler(0, degrees, 0) * Vector3.Forward * (radius - 0.16f),
                scale: 0.8f + i % 3 * 0.15f
            );
        return reeds;
    }
}
