/*
 * Builds a nail gun with a fixed stock of nails, and a dartboard that scores them. NailGun puts
 * gun and nails side by side under one set and links the trigger, muzzle and pool through the
 * NailGun component. The nails are made in advance and start inactive. Dartboard stands alone: it
 * meets the nails through its layer, which is among those they hit, and through the distance area
 * that their DistanceCheckAgent goes with.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Props;

/// <summary>A nail gun, and a board to aim it at.</summary>
public static class NailGuns
{
    /// <summary>
    /// The whole supply: the pool gets this many nails and this class makes no others.
    /// </summary>
    private const int NailCount = 6;
    /// <summary>
    /// Used for the nail's body and for the launch force, so that a heavier nail is also pushed
    /// harder.
    /// </summary>
    private const float NailMass = 0.1f;

    /// <summary>Metres a second: the most that a marker allows.</summary>
    private const float NailSpeed = 10;

    /// <summary>The gun and its spare nails. The cat carries it, and squeezes to shoot away from the viewer.</summary>
    public static Prop NailGun()
    {
        // The nails belong to this parent and not to the gun, so they don't follow the gun's
        // movements once they have been shot.
        var set = Prop.Named("Nail gun and nails");
        var gun = Prop.Named("Nail gun")
            .Looks(
                new Model()
                    .Solid(Shapes.Box(0.07f, 0.03f, 0.17f, 0.01f).At(z: 0.015f), Palette.Charcoal)
                    .Solid(Shapes.Box(0.036f, 0.1f, 0.042f).At(0, 0.02f, -0.035f), Palette.Slate)
                    .Solid(Shapes.Box(0.058f, 0.062f, 0.17f, 0.02f).At(0, 0.105f, 0.005f), Palette.SafetyYellow)
                    .Add(Shapes.Box(0.018f, 0.09f, 0.03f, 0.004f).At(0, 0.025f, 0.075f), Palette.Steel)
                    .Add(Shapes.Cone(0.02f, 0.045f, 0.01f).Turned(x: 90).At(0, 0.136f, 0.085f), Palette.Steel)
                    .Add(
                        Shapes.Box(0.061f, 0.03f, 0.006f, 0.002f).At(0, 0.121f, -0.03f).Row(3, z: 0.014f),
                        Palette.Charcoal
                    )
                    .Glossy()
            )
            .JointedBody(mass: 1.2f, InteractionObject.TVRemote, SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.06f, -0.035f))
            .Under(set);

        // The paw is to the right of the eye and nails drop, so the gun is angled to hit what the cat looks at.
        gun.Get<GrabbableObject>().GrabPoint.LocalRotation = Quaternion.Inverse(
            Quaternion.LookRotation(new(-0.12f, 0.17f, 1.6f))
        );
        var trigger = gun.Trigger(
            "Trigger",
            new Model().Add(Shapes.Box(0.014f, 0.04f, 0.012f, 0.004f).At(y: -0.04f), Palette.Tomato),
            new(0, 0.108f, 0.01f)
        );
        // The shooting point's height of 0.136 is that of the steel muzzle cone, so move them
        // together. The force comes to 0.1 * 10 * 60 = 60, which acting for a sixtieth of a second
        // gives 0.1 kg a speed of 10.
        gun.With(
            new NailGun
            {
                _launchButton = trigger.Get<ButtonAngular>(),
                _shootingPoint = PaintTools.YieldingTip(gun, from: -0.3f, to: 0.22f, height: 0.136f),
                _surfaceMarker = gun.Marker,
                _objectPool = set.SceneObject.Add(
                    new NailObjectPool { _nails = [.. Enumerable.Range(0, NailCount).Select(_ => Nail(set))] }
                ),
                _shootForce = NailMass * NailSpeed * 60,
            }
        );
        return set;
    }

    /// <summary>Centred on its origin, for a wall. Areas don't turn, so its scoring space is a ball.</summary>
    public static Prop Dartboard()
    {
        // Sizes the solid board, the rings and the scoring area alike, so they can't drift apart.
        const float Radius = 0.22f;
        // From the outermost ring to the bullseye.
        Colour[] rings = [Palette.Charcoal, Palette.Cream, Palette.Leaf, Palette.Cream, Palette.Tomato];
        var look = new Model().Solid(Shapes.Block(Radius * 2, Radius * 2, 0.04f).Centred()).Floating();
        // Each ring is a full disc, smaller and 2 mm thicker than the last, so that it shows in
        // front: ring 0 has a radius of 0.22, ring 4 one of 0.044. Without the cast to float the
        // division would give 0 and leave them all full size.
        foreach (var (ring, colour) in rings.Index())
            look.Add(
                Shapes
                    .Cylinder(Radius * (1 - ring / (float)rings.Length), 0.03f + ring * 0.002f, sides: 32)
                    .Facing()
                    .At(z: 0.018f),
                colour
            );

        // Decorations is one of the nails' hit layers; on a layer outside that list the board
        // wouldn't count as something to hit.
        var board = Prop.Named("Dartboard").Looks(look).Fixed().OnLayer(GameLayers.Decorations);
        var area = board.Point("Scoring area", rotation: Quaternion.Euler(0, 180, 0));
        // The scale is the board's diameter, 0.44, the same along each axis as befits a ball.
        area.LocalScale = new Vector3(Radius * 2);
        area.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
        area.SceneObject.Add(new NailArea { _isActiveOnStart = true });
        return board;
    }

    /// <summary>
    /// The collider runs from the head at z = -0.06 to the origin, while the drawn point goes on to
    /// 0.015, so 15 mm can sink into what it hits. Rotation is frozen, which keeps the nail
    /// pointing the way it was launched.
    /// </summary>
    private static Nail Nail(Prop set)
    {
        // The point reaches past the origin, which is where it stops, so that a stuck nail looks driven in.
        var nail = set.Part(
                "Nail",
                new Model()
                    .Add(Shapes.Rod(new(0, 0, -0.06f), new(0, 0, 0.015f), 0.004f, 0.002f), Palette.Silver)
                    .Add(Shapes.Cylinder(0.011f, 0.004f).Facing().At(z: -0.06f), Palette.Steel)
                    .Glossy()
                    .Floating()
            )
            .With(new BoxCollider { Centre = new(0, 0, -0.03f), Size = new(0.012f, 0.012f, 0.06f) })
            .OnLayer(GameLayers.Dynamic)
            .With(
                new Rigidbody
                {
                    Mass = NailMass,
                    FrozenAxes = FrozenAxes.Rotation,
                    ExcludedLayers = LayerMask.Of(GameLayers.Overlay, GameLayers.LocomotionBody),
                }
            )
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic, SurfaceMaterial = SurfaceMaterial.Metal })
            .Tagged<DistanceCheckAgent>();
        // Unused nails stay out of sight and out of the physics until they are needed.
        nail.SceneObject.SetActive(false);
        // The body and marker are read from the prop, so they must have been added above.
        return nail.SceneObject.Add(
            new Nail
            {
                _rb = nail.Rigidbody,
                _surfaceMarker = nail.Marker,
                _hitLayers = LayerMask.Of(GameLayers.Decorations, GameLayers.Character, GameLayers.Dynamic),
                _hitFX = nail.Burst("Sparks", ParticleLook.Star, Palette.Lemon, count: 6, speed: 0.8f, size: 0.04f),
            }
        );
    }
}
