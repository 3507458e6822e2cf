/*
 * Builds loose eggs, an egg that turns into a fried one, and a tray that holds eggs. Shell gives
 * the look, the caller adds a body, and Splashing then makes the egg breakable and adds its yolk.
 * Loose eggs get an ordinary body, while those in the tray are made as keys with an articulation
 * body, which attachers on the tray lock in place.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Eggs;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Eggs that splash what they break on.</summary>
public static class Eggs
{
    /// <summary>Its foot is a little flat, so that it stays where it is stood.</summary>
    public static Prop Egg(Colour? shell = null) =>
        Splashing(Shell(shell).Body(mass: 0.5f, InteractionObject.Egg, SurfaceMaterial.Stone).Grabbable());

    /// <summary>An egg that leaves a fried one where it breaks.</summary>
    public static Prop FryingEgg()
    {
        // The fried egg is put beside the whole one under a shared parent, not inside it, so it
        // doesn't hang on the egg that breaks.
        var (pair, egg) = (Prop.Named("Egg to fry"), Egg(Palette.Pine));
        var fried = Prop.Named("Fried egg")
            .Looks(Splat(Palette.China))
            .Body(mass: 0.3f, InteractionObject.Egg, SurfaceMaterial.None)
            .Grabbable()
            .Hidden()
            .Under(pair);
        // The Breakable found here was added by Splashing, inside Egg.
        egg.With(new EggSpawner { Breakable = egg.Get<Breakable>(), Spawnable = fried }).Under(pair);
        return pair;
    }

    /// <summary>Holds its eggs until they are taken, or it is turned over.</summary>
    public static Prop Tray(int eggs = 4)
    {
        // Pitch spaces both the modelled cups and the seats, so eggs and cups stay in line.
        const float Pitch = 0.085f,
            Height = 0.03f;
        var set = Prop.Named("Tray of eggs");
        var tray = Prop.Named("Egg tray")
            .Looks(
                new Model()
                    .Solid(Box(eggs * Pitch, Height, 0.2f), Palette.Mint)
                    .Add(
                        Vessel([(0.028f, Height), (0.039f, Height + 0.025f)], 0.004f, sides: 16).Row(eggs, x: Pitch),
                        Palette.Mint
                    )
            )
            .JointedBody(mass: 0.6f, material: SurfaceMaterial.Fabric)
            .Grabbable()
            .Under(set);
        for (var i = 0; i < eggs; i++)
        {
            // Four eggs sit at x -0.1275, -0.0425, 0.0425 and 0.1275, each 0.003 above the tray's
            // top.
            var seat = tray.Point("Cup", new((i - (eggs - 1) / 2f) * Pitch, Height + 0.003f, 0));
            // The seat's position is local to the tray but is used here under the set. The two
            // agree only while the tray lies unmoved at the set's origin.
            var egg = Splashing(
                    Shell(i % 2 == 0 ? Palette.Cream : Palette.Pine)
                        .AsKey(0.3f, InteractionObject.Egg, SurfaceMaterial.Stone)
                )
                .Under(set, seat.LocalPosition);
            // These eggs move by an articulation body, so the Breakable must be told of it, once
            // Splashing has added one.
            egg.Get<Breakable>()._articulationBody = egg.Get<ArticulationBody>();
            // One attacher for each egg, with that egg as its only key, so that each can come
            // loose by itself. They attach at the start.
            tray.With(
                new ArticulationAttacher
                {
                    _attacherLogicType = AttacherLogicType.OverlapSphereBasedLock,
                    _lockTransform = seat,
                    _keyAttachers = [egg.Get<ArticulationAttacher>()],
                    _isNeedAttachKeyOnStart = true,
                }
            );
        }
        tray.Tagged<EggTrayDeattacher>().Tagged<AttacherInteractable>();
        return set;
    }

    /// <summary>An egg out of its shell, lying on the origin.</summary>
    public static Model Splat(Colour white) =>
        new Model()
            .Add(
                Lathe([(0.076f, 0), (0.074f, 0.003f), (0.064f, 0.005f), (0.036f, 0.006f), (0, 0.01f)], sides: 32)
                    .Warped(Run),
                white
            )
            .Add(Dome(0.027f, sides: 20).Scaled(1, 0.6f, 1).At(0.008f, 0.005f), Palette.Orange)
            .Glossy()
            .Floating();

    /// <summary>In lobes, some of them long.</summary>
    private static Vector3 Run(Vector3 at)
    {
        // Pushes points in or out by their direction from the middle, in waves of three and five
        // lobes.
        var angle = MathF.Atan2(at.Z, at.X);
        var lobes = 0.13f * MathF.Sin(3 * angle + 0.6f) + 0.08f * MathF.Sin(5 * angle + 2);
        // The push grows with distance, so the yolk's place stays put and the rim moves most. With
        // lobes between -0.21 and 0.21, the rim's reach stays between 0.73 and 1.15.
        var reach = 1 + (lobes - 0.06f) * at.XZ.Length() / 0.076f;
        return new(at.X * reach, at.Y, at.Z * reach * 0.9f);
    }

    /// <summary>
    /// The outline starts and ends at radius 0, which closes the shell. Its second point makes the
    /// flat foot, 0.017 in radius. No body is added here, as callers need different kinds.
    /// </summary>
    private static Prop Shell(Colour? colour) =>
        Prop.Named("Egg")
            .Looks(
                Lathe(
                    [
                        (0, 0),
                        (0.017f, 0),
                        (0.025f, 0.01f),
                        (0.0295f, 0.023f),
                        (0.0295f, 0.037f),
                        (0.0255f, 0.054f),
                        (0.017f, 0.07f),
                        (0.0085f, 0.0775f),
                        (0, 0.08f),
                    ],
                    sides: 20
                ),
                (colour ?? Palette.Cream).Glossy()
            );

    /// <summary>
    /// Expects an egg that already has its body, and returns the same prop.
    /// </summary>
    private static Prop Splashing(Prop egg)
    {
        egg.Breaks(into: 4, atSpeed: 2.2f, inside: Palette.China, wall: 0.002f)
            .With(
                new ButcherEgg
                {
                    detectCollidersRadius = 0.08f,
                    detectCollidersMask = GameLayers.Scenery | GameLayers.Characters,
                }
            );
        // Breaks has to come first, as it provides these particles. The yolk hangs under them, to
        // go with the shell's own burst.
        Prop dust = egg.Get<Breakable>()._breakParticles!.SceneObject;
        dust.Burst(
            "Yolk",
            ParticleLook.Drop,
            new Gradient(Palette.Lemon, Palette.Orange),
            count: 18,
            speed: 1.6f,
            size: 0.03f,
            gravity: 0.7f
        );
        return egg;
    }
}
