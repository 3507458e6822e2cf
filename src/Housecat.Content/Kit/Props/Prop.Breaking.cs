using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit;

public sealed partial class Prop
{
    /// <summary>Kilograms. A paw sends anything lighter clean across the room.</summary>
    private const float LightestPiece = 0.3f;

    /// <summary>Its pieces, hidden until it breaks, for tagging and wiring.</summary>
    public Prop[] Pieces => [.. Get<Breakable>()._partsOfBreakable.Select(piece => new Prop(piece.SceneObject))];

    /// <summary>Shatters into pieces of its own shape.</summary>
    /// <param name="atSpeed">
    /// Metres a second. What is dropped lands at less, and what tips off a low table at little more.
    /// </param>
    /// <param name="inside">The colour of the broken edges.</param>
    /// <param name="wall">Metres of it round what is hollow, though modelled as a solid.</param>
    /// <param name="isRubble">No paw takes its pieces, so that they don't get in the way of what was inside.</param>
    /// <param name="layers">
    /// The colour of the broken edges by their place in the model, if it isn't the same throughout.
    /// </param>
    /// <param name="seam">
    /// For a box of card, which comes apart along its edges: metres from its outermost to the inside of its card.
    /// </param>
    public Prop Breaks(
        int into = 6,
        float atSpeed = 2.1f,
        Colour? inside = null,
        PartingType by = PartingType.Break,
        float wall = 0,
        bool isRubble = false,
        Func<Vector3, Colour>? layers = null,
        float seam = 0
    )
    {
        var edges = inside ?? Palette.Linen;
        var meshes = Fragments.Of(Renderer.Mesh!, into, edges, isSliced: by == PartingType.Cut, wall, layers, seam);
        var body = thing.Get<Rigidbody>();
        var mass = MathF.Max((body?.Mass ?? 0) / into, LightestPiece);
        var kind = by == PartingType.Cut ? InteractionObject.VegetablePiece : InteractionObject.None;
        return With(
            new Breakable
            {
                PartingType = by,
                _rigidbody = body,
                _speedForBreak = atSpeed,
                _explosionForce = by == PartingType.Cut ? 0.15f : 0.6f,
                _breakParticles = AddDust(edges),
                _partsOfBreakable =
                [
                    .. meshes.Select(fragment => AddPiece(fragment.Mesh, fragment.Centre, mass, kind, isRubble)),
                ],
            }
        );
    }

    /// <summary>Its contents splash where it breaks. It comes after <see cref="Breaks"/>.</summary>
    public Prop Spills(Colour drink)
    {
        Prop dust = Get<Breakable>()._breakParticles!.SceneObject;
        dust.Burst("Splash", ParticleLook.Drop, drink, count: 20, speed: 1.8f, size: 0.03f, gravity: 0.8f);
        return this;
    }

    /// <summary>A knife cuts it into slices along its length; no fall breaks it.</summary>
    public Prop Slices(int into, Colour inside, Func<Vector3, Colour>? layers = null) =>
        Breaks(into, inside: inside, by: PartingType.Cut, layers: layers).Tagged<Cutable>();

    private Rigidbody AddPiece(Mesh mesh, Vector3 centre, float mass, InteractionObject kind, bool isRubble)
    {
        var piece = Named($"{thing.Name} piece").With(new MeshRenderer(mesh, Renderer.SharedMaterials));
        piece.Loose(mass, kind, Marker.SurfaceMaterial).SceneObject.SetActive(false);
        if (isRubble)
            piece.Tagged<Rubble>();
        else
            piece.Grabbable();
        return piece.Under(thing, centre).Rigidbody;
    }

    private ParticleSystem AddDust(Colour colour)
    {
        var dust = Point("Dust", Bounds.Centre).SceneObject;
        dust.Add(new ParticleRenderer(ParticleLook.Puff));
        return dust.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                IsLooping = false,
                RateOverTime = 0,
                Bursts = [new(14)],
                Shape = EmitterShape.Sphere(0.04f),
                StartColour = colour.Lighter(),
                StartSize = (0.02f, 0.06f),
                StartSpeed = (0.5f, 1.6f),
                StartLifetime = (0.25f, 0.5f),
                Drag = 4,
            }.Dispersing()
        );
    }
}
