/*
 * Makes the garden bed and the seed packs that go with it. A pack carries a particle spray driven
 * by a WateringCan component, and Bed looks up that component in each pack it is given, so the
 * packs have to be made by SeedPack before the bed. Bed then builds soil, frame, wet layer, pile,
 * seeds and signs, has CropPlants add one plant for each pack, and gives it all to a
 * WateringSurface. That component gets the parts in their starting state, with signs, seeds and
 * plants hidden.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Garden;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Beds to sow, water and harvest, and the seeds for them.</summary>
public static class DirtBeds
{
    /// <summary>
    /// The outer frame stands a little beyond this, as its boards are centred 0.02 m inside the
    /// edge and are 0.045 m thick.
    /// </summary>
    internal const float Side = 0.8f;

    /// <summary>Low enough for the cat to walk over.</summary>
    private const float Height = 0.04f;

    /// <summary>It scatters seeds while the cat looks down with it in its paw.</summary>
    public static Prop SeedPack(Crop? crop = null)
    {
        crop ??= Crop.Tomato;
        // The band, the fruit and the leaves are single pieces that run right through the pack.
        // Their depths rise from 0.052 to 0.054 and 0.055 against the pack's 0.05, so each shows
        // on both faces and none lies level with another and flickers.
        var leaf = Extrusion(Contours.Ellipse(0.008f, 0.022f, 6), 0.055f);
        var model = new Model()
            .Solid(Box(0.1f, 0.13f, 0.05f, round: 0.006f), Palette.Cream)
            .Add(Box(0.102f, 0.03f, 0.052f, round: 0.004f).At(y: 0.004f), crop.Skin)
            .Add(Patch(0.08f, 0.032f).At(y: 0.131f), Palette.Walnut)
            // Its fruit is printed on both faces.
            .Add(Extrusion(Contours.Ellipse(0.055f, 0.053f, 20), 0.054f).At(y: 0.074f), crop.Skin)
            .Add(leaf.At(y: 0.1f), Palette.Leaf)
            .Add(leaf.Turned(z: 60).At(0.008f, 0.1f).Paired(), Palette.Leaf);
        var pack = Prop.Named($"{crop.Name} seeds")
            .Looks(model)
            .Body(0.5f, InteractionObject.BulkBox)
            .Grabbable(grip: new(0, 0.05f, 0.025f))
            .Leaning(80);
        // The spray sits at the pack's top edge. Its own rate and speed are 0, and the limits to
        // which it may rise, 50 and 2, are given to the WateringCan below.
        var seeds = Pouring.Spray(
            pack.Point("Seeds", Vector3.Up * 0.13f, Emitters.Upwards),
            Palette.Pine,
            rate: 0,
            speed: 0,
            size: 0.014f,
            look: ParticleLook.Chip
        );
        (seeds.PlaysOnEnable, seeds.StartLifetime, seeds.Collision) = (
            true,
            1.2f,
            new ParticleCollision(GameLayers.Scenery)
        );
        seeds.SceneObject.Add(
            new WateringCan
            {
                _particleSystem = seeds,
                WateringTiltMin = 0.95f,
                EmissionMax = 50,
                SpeedMax = 2,
            }
        );
        return pack;
    }

    /// <summary>A bed in which the seeds of those packs grow.</summary>
    public static Prop Bed(params (Crop Crop, Prop Pack)[] packs)
    {
        // Deep, so that a spout which the cat holds below the surface is still in it.
        const float Depth = 0.3f;
        // The top of the bed, from which the plants, the seeds and the falling leaves are all
        // placed.
        var soil = Vector3.Up * Height;
        // The solid block is 0.34 m high and is sunk by 0.3, so that it reaches from 0.3 m below
        // the ground to the bed's top at 0.04.
        var model = Soil(Patterns.Earth(Palette.Soil))
            .Add(Box(Side, Height + 0.01f, 0.045f).At(z: Side / 2 - 0.02f).Around(4), Patterns.Wood(Palette.Honey))
            .Add(Box(0.06f, Height + 0.04f, 0.06f).AtCorners(Side / 2 - 0.02f, Side / 2 - 0.02f), Palette.Oak)
            .Solid(Block(Side, Height + Depth, Side).At(y: -Depth));
        var bed = Prop.Named("Dirt bed").Looks(model).Fixed(SurfaceMaterial.Fabric);
        // One burst serves the whole bed: each plant is handed this same system.
        var harvest = bed.Burst(
            "Picked",
            ParticleLook.Chip,
            Palette.SpringGreen,
            count: 10,
            speed: 1,
            size: 0.03f,
            gravity: 0.4f
        );
        Prop pile = bed.Point("Pile", soil * 0.7f).SceneObject;
        Prop marker = bed.Point("Sign").SceneObject;
        marker.SceneObject.SetActive(false);
        // The blending is set on a clone, so that the matte material which other props use stays
        // opaque.
        var wetness = Materials.Matte.Clone().WithBlending(BlendMode.Alpha);
        // This is the same shape as the dry soil in a darker, translucent finish. It is raised by
        // 2 mm, since two equal surfaces at one height would flicker.
        Prop wet = bed.Part(
            "Wet soil",
            Soil(new Finish(wetness, Palette.Soil.Darker(0.5f).WithAlpha(0.75f))).Floating(),
            Vector3.Up * 0.002f
        );
        // It has to keep a renderer of its own, because WetSoil below refers to it.
        wet.Unmerged();
        var seed = new Model().Add(Blob(0.016f, 0.01f, 0.026f), Palette.Pine).Floating();
        // SeedSprays, SeedPacks and Plants are all drawn from packs in its order, so the same
        // index means the same crop in each. A pack without a WateringCan in it would fail here.
        return bed.With(
            new WateringSurface
            {
                DirtPile = pile.Growing(
                    new Model().Add(Dome(0.17f).Lumpy(0.08f), Palette.Soil.Darker()).Floating(),
                    from: new(0.3f, 0.01f, 0.3f),
                    new Vector3(0.7f, 0.3f, 0.7f)
                ),
                SeedSprays =
                [
                    .. packs.Select(entry => entry.Pack.SceneObject.GetInChildren<WateringCan>()!._particleSystem),
                ],
                SeedPacks = [.. packs.Select(entry => entry.Pack.Marker)],
                WetSoil = wet.Get<MeshRenderer>(),
                Plants = [.. packs.Select(entry => bed.AddPlant(entry.Crop, soil, harvest))],
                Seeds = [.. Enumerable.Range(0, 5).Select(Seed)],
                AllHarvestedFX = FallingLeaves(bed, soil),
                Marker = marker,
                SeedsIcon = marker.Part(
                    "Seeds",
                    new Model()
                        .Add(Blob(0.03f, 0.06f, 0.03f).Turned(z: 25).At(x: -0.03f).Around(3), Palette.Butter.Glowing())
                        .Floating()
                ),
                WateringIcon = marker.Part(
                    "Water",
                    new Model()
                        .Add(Sphere(0.04f), Palette.SkyBlue.Glowing())
                        .Add(Cone(0.035f, 0.06f).At(y: 0.019f), Palette.SkyBlue.Glowing())
                        .Floating()
                ),
            }
        );

        // Four ridges run along X, 0.18 m apart, at 0.09 and 0.27 m to either side of the middle.
        static Model Soil(Finish finish) =>
            new Model()
                .Add(Block(Side - 0.04f, Height - 0.008f, Side - 0.04f), finish)
                .Add(Rod(new(-0.3f, 0.024f, 0), new(0.3f, 0.024f, 0), 0.02f).Row(4, z: 0.18f), finish);

        // Each seed is turned by the golden angle from the one before and lies 0.025 m further
        // out, from 0.04 to 0.14 m, so that the five spread in a spiral without lining up. They
        // stay hidden at first.
        SceneObject Seed(int index)
        {
            var shown = seed.ToObject(
                "Seed",
                bed,
                soil + Quaternion.Euler(0, index * Scalar.GoldenAngle, 0) * Vector3.Forward * (0.04f + index * 0.025f)
            );
            shown.SetActive(false);
            return shown;
        }
    }

    /// <summary>In the place of a whole plant that is gone in one frame.</summary>
    private static ParticleSystem FallingLeaves(Prop bed, Vector3 soil)
    {
        var leaves = bed.Burst(
            "Cleared",
            ParticleLook.Chip,
            new Gradient(Palette.Leaf, Palette.SpringGreen),
            count: 70,
            speed: 0.5f,
            size: 0.075f,
            gravity: 0.16f
        );
        // The burst is centred 0.2 m above the soil, about half way up a plant whose stem is 0.38
        // m high, so the leaves start where the bush stood.
        leaves.Transform.LocalPosition = soil + Vector3.Up * 0.2f;
        leaves.Shape = EmitterShape.Box(new(0.26f, 0.36f, 0.26f));
        leaves.StartLifetime = (0.6f, 1.3f);
        return leaves;
    }
}
