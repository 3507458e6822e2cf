/*
 * Supplies what the mincer's nozzle makes its strands of. Mince gives the functions that build the
 * visible links, and Pools fills a set of pools beforehand with meat bodies, tubes, smoke and
 * stink. A visible link is a skin stretched between two bones, and a body is a separate capsule
 * that can be eaten. Both take their length from Link, so a change there reaches the physics and
 * the looks together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Mincers;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The mince that comes out of the butcher's blender.</summary>
internal static class Strands
{
    private const float Link = 0.04f;
    private const float Radius = 0.022f;
    /// <summary>
    /// There is one stink for each body and one smoke for each tube, because the pools share these
    /// two counts.
    /// </summary>
    private const int Bodies = 36;
    private const int Tubes = 8;

    public static Colour Lean => Palette.Coral.Darker(0.12f);

    /// <summary>
    /// These are functions and not finished shapes, so every call builds a fresh link with bones of
    /// its own.
    /// </summary>
    public static ExtruderShapeData Mince() =>
        new() { shapes = [() => Skin(lumps: 0), () => Skin(lumps: 1), () => Skin(lumps: 2), () => Skin(lumps: 3)] };

    /// <summary>Everything that a nozzle takes its strands from.</summary>
    public static Prop Pools()
    {
        // The root is held in a variable first because the functions below put what they make
        // under it.
        var pools = Prop.Named("Strand pools").OnLayer(GameLayers.Dynamic);
        return pools
            .With(new BlenderProductsPool { _tags = Many(Bodies, () => Body().Under(pools).Get<BlenderProductTag>()) })
            .With(
                new ExtruderTubePool
                {
                    tubes = Many(
                        Tubes,
                        () =>
                            pools
                                .Point("Tube")
                                .SceneObject.Add(new ExtrudedTube { angleLimit = 35, colliderRadius = Radius })
                    ),
                }
            )
            .With(new CookSmokeFxPool { smokeFxes = Many(Tubes, () => Foodstuffs.Smoke(pools.Point("Smoke"))) })
            .With(new TrashFxPool { fxes = Many(Bodies, () => Stink(pools.Point("Stink"))) });
    }

    /// <summary>
    /// The array is filled at once, with make run anew for every place, so no two places share an
    /// object. A count of zero gives an empty array.
    /// </summary>
    private static T[] Many<T>(int count, Func<T> make) => [.. Enumerable.Range(0, count).Select(_ => make())];

    /// <summary>
    /// The body starts kinematic, so it does not fall while it waits in the pool. The last step
    /// widens the sphere that Mouthful puts in a child, so it must stay after Mouthful; the capsule
    /// is no SphereCollider and would not be found.
    /// </summary>
    private static Prop Body() =>
        Prop.Named("Mince")
            .With(new CapsuleCollider { Radius = Radius, Height = Link })
            .With(new Rigidbody { IsKinematic = true })
            .OnLayer(GameLayers.Dynamic)
            .With(new SurfaceMarker { InteractionObject = InteractionObject.Meat })
            .Tagged<DistanceCheckAgent>()
            .Tagged<BlenderProductTag>()
            .Mouthful(Vector3.Zero, size: new(Radius, Radius, Link))
            .With(body => body.SceneObject.GetInChildren<SphereCollider>()!.Radius = Foodstuffs.BiteReach);

    private static SceneObject Stink(Transform place)
    {
        // This is the smoke of cooking made over: it plays as soon as it is enabled, at a rate of
        // 2, in half-clear green.
        var fumes = Foodstuffs.Smoke(place);
        (fumes.PlaysOnEnable, fumes.RateOverTime, fumes.StartColour) = (true, 2, Palette.SpringGreen.WithAlpha(0.5f));
        return place.SceneObject;
    }

    /// <param name="lumps">Tells one link from another.</param>
    private static SceneObject Skin(int lumps)
    {
        var link = Prop.Named("Link").OnLayer(GameLayers.Dynamic);
        // The two bones lie at the link's ends, one Link apart along -Z. The strings below run the
        // same way, from the newer end to the older.
        var (newer, older) = (link.Point("Newer"), link.Point("Older", Vector3.Back * Link));
        // Thin strings side by side, as they leave the mincer's plate. Each goes on in the next link.
        const int Strings = 9;
        var model = new Model()
            .Add(Rod(Vector3.Zero, Vector3.Back * Link, 0.013f, sides: 6), Lean.Darker(0.25f).Cookable())
            .Floating();
        // The strings stand evenly on a circle of 0.0155 about the dark rod that fills the middle.
        for (var i = 0; i < Strings; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Strings);
            var at = new Vector3(sin, cos, 0) * 0.0155f;
            // Only the middle of a string is moved; its ends stay on the circle, so that it meets
            // its fellow in the next link. The first part shifts it along the circle by -0.004, 0
            // or 0.004, and the second pushes odd strings out by 12 per cent. With lumps 0, string
            // 1 gets (0 + 2) % 3 - 1 = 1, a shift of 0.004, and 0.0019 outwards.
            var sway = new Vector3(cos, -sin, 0) * (0.004f * ((lumps + i * 2) % 3 - 1)) + at * (0.12f * (i % 2));
            model.Add(
                Tube(
                    [at, at + sway + Vector3.Back * (Link / 2), at + Vector3.Back * Link],
                    0.0062f,
                    steps: 1,
                    sides: 5
                ),
                Colour.Lerp(Lean, Palette.Pink, i % 3 * 0.16f).Cookable(FoodGrain.Marbled)
            );
        }
        // The weights blend from bone 0, newer, to bone 1, older, so the order of the bones
        // matters. A point at z = -0.01 is a quarter the older bone's, and one at -0.02 is shared
        // evenly. Clamping holds points beyond either end to a single bone.
        var skin = link.Skin(
            "Skin",
            model,
            [newer, older],
            point => BoneWeight.Between(0, 1, Scalar.Clamp01(-point.Z / Link))
        );
        return link.With(
            new ExtruderShape
            {
                boneA = newer,
                boneB = older,
                renderer = skin,
            }
        );
    }
}
