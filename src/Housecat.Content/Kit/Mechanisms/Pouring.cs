using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Props.WaterGuns;
using Housecat.Toolkit.Outlines;

namespace Housecat.Content.Kit;

/// <summary>
/// Steps that give a prop a liquid, a stream or a jet. They come after <c>Body</c> and <c>Grabbable</c>.
/// </summary>
public static class Pouring
{
    private const int RimPoints = 8;

    /// <summary>Metres. What runs over is seen outside the vessel, and not in its side.</summary>
    private const float Wall = 0.008f;

    /// <summary>What a stream or a jet lands on.</summary>
    public static LayerMask Wettable => GameLayers.SceneryAndProps.With(GameLayers.Socketed) | GameLayers.Characters;

    /// <summary>Makes a round vessel a <see cref="LiquidContainer"/>. The measures are those of its inside.</summary>
    /// <param name="fill">Per cent.</param>
    public static Prop HoldsLiquid(
        this Prop vessel,
        float bottomRadius,
        float bottomY,
        float rimRadius,
        float rimY,
        Colour? colour = null,
        float fill = 0
    )
    {
        var liquid = colour ?? LiquidMaterials.Water;
        var body = Shapes.Lathe([(0, bottomY), (bottomRadius, bottomY), (rimRadius, rimY), (0, rimY)], sides: 16);
        var volume = vessel.AddVolume(body, LiquidMaterials.Poured(liquid));
        var stream = vessel.AddStream("Stream", new(0, rimY, rimRadius), Quaternion.Identity, liquid);
        var overflow = Spray(
            vessel.Point("Overflow", Vector3.Up * rimY, Emitters.Upwards),
            liquid,
            rate: 50,
            speed: 0.35f,
            size: 0.011f
        );
        overflow.Shape = EmitterShape.Ring(rimRadius + Wall);
        return vessel.With(
            new LiquidContainer
            {
                FillAmount = fill,
                _waterVolume = volume,
                _floater = vessel.Point("Floater"),
                _flowOobject = stream.Transform,
                _topPoints = Ring("Rim", rimRadius, rimY),
                _bottomPoints = Ring("Bottom", bottomRadius, bottomY),
                _bubbles = Bubbles("Bubbles", 0.01f),
                _boilingBubbles = Bubbles("Boiling", 0.028f),
                _overFlow = overflow,
                _bigSplash = vessel.Burst(
                    "Spill",
                    ParticleLook.Drop,
                    liquid,
                    count: 30,
                    speed: 1.4f,
                    size: 0.028f,
                    gravity: 0.7f
                ),
            }
        );

        Transform[] Ring(string name, float radius, float y) =>
            [
                .. Enumerable
                    .Range(0, RimPoints)
                    .Select(i =>
                        vessel.Point(name, Quaternion.Euler(0, 360f * i / RimPoints, 0) * new Vector3(0, y, radius))
                    ),
            ];

        ParticleSystem Bubbles(string name, float size)
        {
            var bubbles = Spray(
                vessel.Point(name, default, Emitters.Upwards),
                liquid.Lighter(0.6f),
                rate: 30,
                speed: 0.05f,
                size,
                look: ParticleLook.Bubble
            );
            (bubbles.Shape, bubbles.GravityScale) = (EmitterShape.Cone(10, bottomRadius * 0.8f), 0);
            return bubbles;
        }
    }

    /// <summary>Adds a stream that leaves along the rotation's up axis. Something else must switch it.</summary>
    public static LiquidFlow AddStream(this Prop prop, string name, Vector3 at, Quaternion rotation, Colour colour)
    {
        Prop stream = prop.OutlinedAlone().Point(name, at, rotation).SceneObject;
        stream.With(new MeshRenderer { SharedMaterial = LiquidMaterials.Stream(colour), CastsShadows = false });
        var splashes = Spray(stream.Point("Splashes"), colour, rate: 130, speed: 2, size: 0.032f, spread: 55);
        // Or they would fall through a tray.
        splashes.Collision = new ParticleCollision(GameLayers.Scenery);
        return stream.SceneObject.Add(
            new LiquidFlow
            {
                FlowStartPoint = stream.Point("Start"),
                FlowEndPoint = stream.Point($"{name} end"),
                _liquidFlowVisualiser = stream.SceneObject.Add<LiquidFlowVisualiser>(),
                _movementParent = stream.Transform,
                _myColliders = prop.SceneObject.Get<PhysicsBody>() is null
                    ? []
                    : prop.SceneObject.GetAllInChildren<Collider>(),

                // The stream scales its splashes down to between a fifth and a half.
                _splashes = splashes,
                _drops = Spray(stream.Point("Drops"), colour, rate: 10, speed: 0.04f, size: 0.008f),
                _isFreeFlow = true,
                _initialVelocity = 0.2f,
                _step = 0.02f,
                _layerMask = Wettable,
            }
        );
    }

    /// <summary>A stream that falls from a fixed spout, onto paws and what they hold as well.</summary>
    public static LiquidFlow AddSpout(this Prop prop, string name, Vector3 at)
    {
        var stream = prop.AddStream(name, at, Quaternion.Euler(0, 0, 180), LiquidMaterials.Water);
        stream._layerMask |= LayerMask.Of(GameLayers.Overlay);
        stream._catRadius = 0.045f;
        stream._heldVesselRadius = 0.09f;
        return stream;
    }

    /// <summary>Adds a jet along +Z. Its owner must set its valve in every frame.</summary>
    /// <param name="frames">How long each drop flies.</param>
    public static WaterFlow AddJet(
        this Prop prop,
        Vector3 at,
        Colour colour,
        float speed,
        float radius,
        int frames = 24
    )
    {
        var jet = prop.OutlinedAlone().Point("Jet", at).SceneObject;
        return jet.Add(
            new WaterFlow
            {
                material = LiquidMaterials.Jet(colour),
                useInnerMesh = false,
                maxParticles = frames,
                flowForce = speed,
                flowSize = radius,
                targetAmount = radius * 1.5f,
                shakingWave = 0.8f,
                shakingWaveLenght = 23,
                hitFx = Spray(
                    prop.Point("Jet splash"),
                    colour,
                    rate: 110,
                    speed: 0.9f + speed / 7,
                    size: 0.016f + radius * 1.5f,
                    spread: 65
                ),
                hitFxOffset = 0.01f,
            }
        );
    }

    /// <summary>The body of a liquid, which its material cuts off at the surface.</summary>
    public static MeshRenderer AddVolume(this Prop prop, Shape shape, Material material, Vector3 at = default)
    {
        var mesh = new Model().Add(shape, Colour.White).Floating().ToMesh();
        return prop.OutlinedAlone()
            .Point("Liquid", at)
            .SceneObject.Add(new MeshRenderer(mesh, material) { CastsShadows = false });
    }

    /// <summary>
    /// Makes a prop lean away from the player in the paw, and turn to the left, so that looking down tips it over.
    /// </summary>
    public static Prop Leaning(this Prop prop, float degrees, float turn = 30) =>
        prop.With(_ =>
        {
            var held = prop.Get<GrabbableObject>();
            (held.GrabPoint.LocalRotation, held._isClasped) = (Quaternion.Euler(degrees, -turn, 0).Inverted, false);
        });

    /// <summary>Drops along the place's +Z while it is played.</summary>
    internal static ParticleSystem Spray(
        Transform place,
        Colour colour,
        float rate,
        float speed,
        float size,
        float spread = 20,
        ParticleLook look = ParticleLook.Drop
    )
    {
        place.SceneObject.Add(new ParticleRenderer(look) { Streak = 0.01f });
        return place.SceneObject.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                Space = ParticleSpace.World,
                RateOverTime = rate,
                Shape = EmitterShape.Cone(spread),
                StartColour = colour.Lighter(0.25f),
                StartSpeed = (speed / 2, speed),
                StartSize = (size / 2, size),
                StartLifetime = (0.2f, 0.4f),
                GravityScale = 0.7f,
                SizeOverLife = Curve.Straight((0, 1), (0.7f, 1), (1, 0)),
            }
        );
    }

    private static Prop OutlinedAlone(this Prop prop) =>
        prop.With(_ => prop.SceneObject.Get<OutlineRenderer>()?.RenderersToOutline = [prop.Renderer]);
}
