/*
 * Builds hinged cases, a plaque and a digging place out of simple shapes, then hands the moving
 * parts to the game components that run them. Tray makes the open body and Lid the cover, both cut
 * to the same width and depth, so a lid placed at Hinge covers its tray from edge to edge.
 * AtticCase passes its component a bare transform to turn, StreetCase hangs the lid on a physics
 * joint, and BuriedTreasure moves it with an animator. Fronts face -Z, and TurnsItsFrontToTheCat
 * relies on that once the digging ends.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.Locks;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Cases and chests. Each lid is hinged at the back, and opens by turning about +X.</summary>
public static class Cases
{
    /// <summary>
    /// Outer size of a tray, whose origin is the middle of its underside: walls reach x ±0.22 and z
    /// ±0.15, and the rim is at y 0.13. The straps and clasps sit at a fixed x of 0.13, so they do
    /// not follow a change of Width.
    /// </summary>
    private const float Width = 0.44f;
    private const float Depth = 0.3f;
    private const float Height = 0.13f;

    /// <summary>
    /// Middle of the back rim, at (0, 0.13, 0.15). Lid models run from their origin towards -Z, so
    /// a part placed here turns about its back edge, and z -Depth in lid space is the front face.
    /// </summary>
    private static readonly Vector3 Hinge = new(0, Height, Depth / 2);

    /// <summary>An award opens it. Things go on its ledge.</summary>
    public static Prop AtticCase()
    {
        // The lid has no body or joint here. The component receives its transform and the open
        // angle, so nothing in the physics set-up holds it or limits it.
        var trunk = Tray("Attic case", Palette.OxBlood);
        return trunk.With(
            new AtticCase
            {
                door = trunk.Part("Lid", Lid(Palette.OxBlood), Hinge).Transform,
                openAngle = new(105, 0, 0),
            }
        );
    }

    /// <summary>
    /// Hook its lid with the right button and drag downwards until the locks give. Things go on its ledge.
    /// </summary>
    public static Prop StreetCase()
    {
        var trunk = Tray("Street case", Palette.Teal).Tagged<StreetCaseTag>();
        // Raised 2 mm above the rim, so that the moving body does not start in contact with the
        // fixed tray.
        var lid = trunk
            .Part("Lid", Lid(Palette.Teal), Hinge + Vector3.Up * 0.002f)
            .Body(mass: 1.5f, material: SurfaceMaterial.Metal);
        // The lid has a body of its own, but it must stay on its hinge and not be carried off in
        // the mouth.
        lid.Marker.CanBeMouthGrabbed = false;
        // Limits of 0 to 0 leave the joint no travel, so the lid starts shut. StreetCase is given
        // this joint below; with the limits left as they are, no pull could turn the lid.
        var hinge = lid.SceneObject.Add(
            new HingeJoint
            {
                Axis = Vector3.Right,
                UsesLimits = true,
                Limits = new(0, 0),
                UsesSpring = true,
                Spring = new(6000, 0.6f),
            }
        );
        // The box is dropped by its own height, so it hangs from y 0 down to -0.06 and a turn of
        // its part swings it from the top edge. Both locks share this one model.
        var clasp = new Model().Add(Box(0.04f, 0.06f, 0.01f, 0.004f).At(y: -0.06f), Palette.Brass.Glossy()).Floating();
        lid.With(
            new StreetCase
            {
                _hingeJoint = hinge,
                locks =
                [
                    lid.Part("Lock", clasp, new(-0.13f, 0.025f, -Depth - 0.004f)).Transform,
                    lid.Part("Lock", clasp, new(0.13f, 0.025f, -Depth - 0.004f)).Transform,
                ],
                locksMaxOpenAngle = 35,
                closeFxes =
                [
                    trunk
                        .Burst("Dust", ParticleLook.Puff, Palette.Linen, count: 10, speed: 0.9f, size: 0.1f)
                        .At(new(0, Height, -Depth / 2)),
                ],
            }
        );

        // Nothing is taken through it.
        var excuse = new ExcuseNote
        {
            _point = lid.Point("Excuse", new(0, 0.03f, -Depth / 2)),
            _text = "Locked! Hook the lid with right-click, and look down to pull.",
        };
        // Get finds the StreetCase that was added to the lid above, so this has to come after that
        // step. The note hangs on the lid and goes when the case opens, as its advice no longer
        // applies.
        lid.With(excuse).Get<StreetCase>().OnOpen += excuse.Destroy;
        return trunk;
    }

    /// <summary>A plaque for a front face, with a question mark until an award opens it.</summary>
    public static Prop ChestPanel(Texture? icon = null)
    {
        // The layers are stacked towards -Z to keep them from flickering through each other. The
        // board's face is at -0.008, the navy card at -0.009, the icon at -0.011 and the question
        // mark at -0.012.
        var panel = Prop.Named("Chest panel")
            .Looks(
                new Model()
                    .Add(Box(0.18f, 0.18f, 0.016f, 0.006f), Palette.Pine)
                    .Add(Card(0.15f, 0.15f).At(0, 0.09f, -0.009f), Palette.Navy)
                    .Floating()
            );
        // Without an icon a fish is drawn instead. Alpha blending lets the navy card show through
        // the clear parts of the picture.
        var picture = new Material(BuiltInShaders.Unlit)
        {
            Texture = icon ?? Sketch.Icon("Chest fish", page => page.Fish(50, 50, 40, Palette.Lemon)),
        }.WithBlending(BlendMode.Alpha);
        return panel.With(
            new OutsideChestInfoPanel
            {
                iconMeshRenderer = panel
                    .Part("Icon", new Model().Add(Card(0.14f, 0.14f), picture).Floating(), new(0, 0.09f, -0.011f))
                    .Renderer,
                unknownLabel = panel.Writing("?", 0.1f, Palette.Lemon, new(0, 0.09f, -0.012f)),
            }
        );
    }

    /// <summary>A patch of earth. Scratch it with the right button and a box rises and opens.</summary>
    /// <param name="treasure">Shown in the box when it opens.</param>
    public static Prop BuriedTreasure(Prop? treasure = null)
    {
        // How far the box starts below the patch. Tray and lid together are 0.13 + 0.055 = 0.185
        // high, so at a depth of 0.2 the top lies 0.015 under the patch's origin. A taller box
        // needs a larger value.
        const float Sunk = 0.2f;
        // The names given to the parts matter: the poses below find "Earth", "Pit", "Box" and
        // "Lid" by them, so a part must be renamed in both places.
        var patch = Prop.Named("Digging place").Tagged<DiggingSurfaceTag>();
        patch.Part(
            "Earth",
            new Model()
                // Turned over not long ago: dark in its hollows and paler where it has dried.
                .Add(
                    Blob(0.85f, 0.24f, 0.75f, sides: 30).Lumpy(0.09f),
                    Patterns.Earth(Palette.Soil),
                    at =>
                        Colour.White.Darker(
                            0.42f - 2.5f * MathF.Max(at.Y, 0) + 0.3f * Noise.Perlin(at.X * 16, at.Z * 16)
                        )
                )
                .Add(Box(0.3f, 0.012f, 0.04f, 0.003f).Turned(y: 45).Paired().At(y: 0.112f), Palette.Linen)
                .Add(
                    Blob(0.08f, 0.05f, 0.06f, sides: 10).Lumpy(0.3f).At(0.4f, 0.008f).Around(9),
                    Patterns.Earth(Palette.Soil.Darker(0.12f))
                )
                .Add(
                    Blob(0.045f, 0.03f, 0.05f, sides: 8).Lumpy(0.3f, 1).At(0.33f, 0.024f, 0.17f).Around(7),
                    Patterns.Earth(Palette.Soil.Darker(0.12f))
                )
        );
        // It opens as the earth over it goes, and what was thrown out lies round it.
        patch.Part(
            "Pit",
            new Model().Add(
                Lathe(
                        [(0.5f, -0.01f), (0.44f, 0.05f), (0.36f, 0.085f), (0.3f, 0.06f), (0.24f, 0.02f), (0, 0.012f)],
                        sides: 36
                    )
                    .Lumpy(0.07f),
                Patterns.Earth(Palette.Soil),
                at =>
                    Colour.White.Darker(
                        Scalar.Lerp(0.8f, 0.12f, Scalar.InverseLerp(0.16f, 0.36f, at.XZ.Length()))
                            + 0.25f * Noise.Perlin(at.X * 16, at.Z * 16)
                    )
            )
        );
        // An unseen slab that takes the scratches. It is a part of its own, so it can be switched
        // off when the digging ends while the rest of the patch stays.
        var surface = patch
            .Part("Surface", new Model().Solid(Block(0.6f, 0.045f, 0.55f)))
            .Fixed(SurfaceMaterial.Fabric)
            .OnLayer(GameLayers.Decorations)
            .Scratchable();
        var box = Tray("Box", Palette.Oak).Unmerged().Under(patch, Vector3.Down * Sunk);
        var lid = box.Part("Lid", Lid(Palette.Oak), Hinge);
        // At the start the pit is squeezed to half its width and a tenth of its height, which
        // keeps it under the mound. The later poses leave it out, so it grows to full size as the
        // earth flattens.
        var whole = Pose.Rest.Scale("Pit", 0.5f, 0.1f, 0.5f);
        var dug = Pose.Rest.Scale("Earth", 1.05f, 0.04f, 1.05f).Move("Box", y: 0.07f);
        // Moves count from the rest pose. The box rests at -0.2, so a move of 0.22 leaves its
        // underside at 0.02, just clear of the ground, where the lid has room to turn.
        var opened = Pose.Rest.Scale("Earth", 1.05f, 0.04f, 1.05f).Move("Box", y: Sunk + 0.02f).Turn("Lid", x: 105);
        // "Progress" sets the place in the "Dig" clip, so the earth sinks with the work done and
        // not with time, and the ease is linear to keep the two in step. "Complete" then blends to
        // "Open" over 0.6 seconds.
        var digging = patch.SceneObject.Add(
            new DiggingSurface
            {
                Surface = surface.Get<Collider>(),
                RequiredProgress = 2.5f,
                Animator = patch.Animated(layer =>
                    layer
                        .State(new ClipBuilder("Dig").Key(0, whole).Then(1, dug, Ease.Linear).Once())
                        .ScrubbedBy("Progress")
                        .To(layer.State(ClipBuilder.Still("Open", opened)), 0.6f)
                        .OnTrigger("Complete")
                ),
                Particles = patch
                    .Burst(
                        "Clods",
                        ParticleLook.Chip,
                        new Gradient(Palette.Soil, Palette.Soil.Lighter(0.25f)),
                        count: 10,
                        speed: 3.4f,
                        size: 0.07f,
                        gravity: 0.8f
                    )
                    .At(Vector3.Up * 0.12f),
                treasureCap = lid.Transform,
            }
        );
        // The treasure hangs from the patch and not from the box, so it waits at its final height
        // and does not rise with it. With no treasure the box still opens, empty.
        treasure?.Under(patch, Vector3.Up * 0.25f, turn: 90).Hidden();

        // It would go on taking scratches, in the air above the box.
        digging.OnDiggingComplete += _ => surface.SceneObject.SetActive(false);
        // This turns the whole patch, so box, pit and treasure keep their places relative to each
        // other.
        digging.OnDiggingComplete += _ => patch.TurnsItsFrontToTheCat();
        // The wait equals the blend to "Open", so the treasure appears when the lid is up. Change
        // both times together.
        digging.OnDiggingComplete += _ => digging.After(0.6f, () => treasure?.SceneObject.SetActive(true));
        return patch;
    }

    /// <summary>Or the lid would open in its face. The box is the same from both sides while it is shut.</summary>
    private static void TurnsItsFrontToTheCat(this Prop box)
    {
        // In the patch's own space the front is -Z, so a positive Z means the cat is behind it. A
        // cat at z 1 causes a half turn and ends up at z -1, in front. With no cat in the scene,
        // or one at exactly 0, nothing turns.
        if (
            box.SceneObject.Runtime.Scene.Find<PlayerMovement>() is { } cat
            && box.Transform.InverseTransformPoint(cat.Transform.Position).Z > 0
        )
            box.Transform.LocalRotation *= Quaternion.Euler(0, 180, 0);
    }

    /// <summary>
    /// Each pair of walls is spaced by the full size less one wall, 0.28 apart for the depth, so
    /// the outer faces land on ±0.15. The ledge height of 0.02 is the thickness of the floor, so
    /// things rest on it.
    /// </summary>
    private static Prop Tray(string name, Colour colour) =>
        Prop.Named(name)
            .Looks(
                new Model()
                    .Solid(Box(Width - 0.02f, 0.02f, Depth - 0.02f, 0.004f), Palette.Butter)
                    .Solid(Box(Width, Height, 0.02f, 0.006f).Row(2, z: Depth - 0.02f), colour)
                    .Solid(Box(0.02f, Height, Depth, 0.006f).Row(2, x: Width - 0.02f), colour)
                    .Add(Box(0.04f, 0.04f, 0.04f).AtCorners(Width / 2 - 0.016f, Depth / 2 - 0.016f), Palette.Brass)
                    .Add(
                        Tube(
                            [
                                (-0.05f, 0.08f, -Depth / 2),
                                (-0.04f, 0.06f, -Depth / 2 - 0.025f),
                                (0.04f, 0.06f, -Depth / 2 - 0.025f),
                                (0.05f, 0.08f, -Depth / 2),
                            ],
                            0.008f
                        ),
                        Palette.Walnut
                    )
            )
            .Fixed()
            .WithLedge(0.02f);

    /// <summary>
    /// Shifted by half its depth, the slab spans z 0 to -0.3 with its back edge on the origin, as
    /// Hinge expects. The straps are 6 mm deeper than the slab and so stand out at front and back.
    /// </summary>
    private static Model Lid(Colour colour) =>
        new Model()
            .Solid(Box(Width, 0.055f, Depth, 0.018f).At(z: -Depth / 2), colour.Lighter(0.1f))
            // Not round its underside, which shows when it is open.
            .Add(Box(0.04f, 0.055f, Depth + 0.006f, 0.015f).At(0.13f, 0.003f, -Depth / 2).Paired(), Palette.Walnut)
            .Floating();
}
