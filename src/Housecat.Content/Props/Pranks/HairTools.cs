/*
 * Builds a clipper that cuts hair and a bow that is worn in it. The clipper's parts are gathered
 * into one component, which is handed its trigger, brush, cutting points and particles. The bow
 * instead gets a socket category and a generated texture in its own dye. Both helpers at the end
 * serve just one of the props each.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.Sockets;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>For the cat's own idea of hairdressing.</summary>
public static class HairTools
{
    /// <summary>Squeeze it against a head.</summary>
    public static Prop Clipper()
    {
        // The tip's trigger, the cutting points and the clippings are all placed from this one
        // point, so they move together. The steel teeth are placed by their own numbers and have
        // to be moved to match.
        var blade = new Vector3(0, 0.03f, 0.12f);
        // Kept in a variable because the component below needs its marker, its colliders and
        // points on it, all of which must exist first.
        var prop = Prop.Named("Hair clipper")
            .Looks(
                new Model()
                    .Solid(Blob(0.06f, 0.048f, 0.18f, 0.4f).At(y: 0.024f), Palette.Teal)
                    .Solid(Box(0.066f, 0.014f, 0.04f, 0.004f).At(0, 0.022f, 0.09f), Palette.Steel)
                    .Add(Block(0.005f, 0.005f, 0.025f).At(0, 0.027f, 0.118f).Row(7, x: 0.0095f), Palette.Steel)
                    .Add(Box(0.03f, 0.008f, 0.07f, 0.004f).At(y: 0.042f), Palette.Cream)
                    .Add(Box(0.016f, 0.008f, 0.02f, 0.003f).At(0, 0.048f, 0.012f), Palette.Tomato)
                    .Glossy()
            )
            .Body(0.6f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0, -0.05f));
        // Members are set in the order written, so the colliders are collected before AddTip runs;
        // moving that line down could let the tip's own into the list. The cut's two ends lie 0.06
        // m apart, which matches the row of seven teeth: 6 × 0.0095 + 0.005 = 0.062.
        return prop.With(
            new HairClipper
            {
                _surfaceMarker = prop.Marker,
                _layerMask = LayerMask.Of(GameLayers.Character),
                _razorColliders = prop.SceneObject.GetAll<Collider>(),
                _triggerListener = prop.AddTip(blade, radius: 0.2f),
                _brush = prop.SceneObject.Add(
                    new WorldspacePainter { Category = PaintableCategory.Hair, brushSize = 0.12f }
                ),
                _cutPoint = prop.Point("Cut", blade),
                _cutPointStart = prop.Point("Left of the blade", blade + Vector3.Left * 0.03f),
                _cutPointEnd = prop.Point("Right of the blade", blade + Vector3.Right * 0.03f),
                _cutSpeed = 6,

                // A paw is less steady than a barber's hand, so being near is enough.
                _distance = 0.35f,
                _distanceToBald = 0.12f,
                _targetHairLength = 0.03f,
                _cutThresold = 0.0001f,
                _particles = Clippings(prop.Point("Clippings", blade).SceneObject),
            }
        );
    }

    /// <summary>A bow that snaps into the hair that it is dropped on, and streaks it in its own colour.</summary>
    public static Prop Clamp(Colour? colour = null)
    {
        // One colour drives the bow, its darker knot and the streaks, so they can't drift apart.
        var dye = colour ?? Palette.Berry;
        return Prop.Named("Hair clamp")
            .Looks(
                new Model()
                    .Add(Blob(0.075f, 0.03f, 0.07f).At(0.042f, 0.022f, 0).Paired(), dye)
                    .Add(Sphere(0.008f).At(0.05f, 0.033f, 0).Row(2, z: 0.03f).Paired(), Palette.China)
                    .Add(Sphere(0.019f).At(y: 0.026f), dye.Darker())
                    .Add(Box(0.11f, 0.008f, 0.016f, 0.003f), Palette.Brass)
                    .Solid(Block(0.15f, 0.04f, 0.07f))
                    .Glossy()
            )
            .Body(0.5f)
            .Grabbable()
            .With(new Socketable { _category = SocketCategory.Hat })
            .With(new HairClampWearing { Texture = Streaks(dye) });
    }

    /// <summary>
    /// The angle round the middle of the picture goes through a sine that repeats every 60 degrees,
    /// giving six rays 30 degrees wide. Multiplying by 4 before clamping makes them solid with thin
    /// soft edges: at 15 degrees the sine is 1 and the alpha full, at 45 it is -1 and the alpha 0.
    /// The dye is part of the key, so clamps of one colour share a texture, and a change to it
    /// would show on all of them.
    /// </summary>
    private static ImageTexture Streaks(Colour dye) =>
        Shared<ImageTexture>.Get(
            (nameof(Streaks), dye),
            () =>
                ImageTexture.Generate(
                    128,
                    128,
                    uv => dye.WithAlpha(Scalar.Clamp01(4 * MathF.Sin(6 * MathF.Atan2(uv.Y - 0.5f, uv.X - 0.5f))))
                )
        );

    private static ParticleSystem Clippings(SceneObject place)
    {
        place.Add(new ParticleRenderer(ParticleLook.Chip));
        // About 70 × 0.8 = 56 chips are in the air while it runs. World space lets them fall where
        // they were cut instead of following the clipper, and the low gravity makes them drift.
        return place.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                RateOverTime = 70,
                Shape = EmitterShape.Sphere(0.04f),
                Space = ParticleSpace.World,
                StartSize = (0.006f, 0.016f),
                StartSpeed = (0.2f, 0.7f),
                StartLifetime = 0.8f,
                GravityScale = 0.25f,
            }
        );
    }
}
