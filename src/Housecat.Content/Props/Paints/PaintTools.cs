/*
 * Builds the paint brush and the parts it shares with other tools, the painter and the yielding
 * tip. PaintBrush makes the body, then the bristles, then the paint logic, and AddVarnish comes
 * last because it joins the results of all three. The tool points along +Z from its origin, where
 * the bristles start, and positions are measured from there, so Spine and BristleLength move the
 * mesh, the bones and the probes together. Bones, probes and tips are all points on the brush, so
 * they travel with it.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Paints;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Tools that the cat holds against a surface. They point away from it, along +Z.</summary>
public static class PaintTools
{
    /// <summary>Metres from the origin, where the bristles start: up to their middle, and along to their tip.</summary>
    private const float Spine = 0.014f;
    /// <summary>
    /// Shared by the mesh, the bones, the ends of the probes and the drop. The tip for painting
    /// goes 0.05 further, to 0.12.
    /// </summary>
    private const float BristleLength = 0.07f;
    /// <summary>
    /// What the bristles bend against and the yielding tip gives way to. Tools outside this class
    /// that call YieldingTip use it too.
    /// </summary>
    internal static readonly LayerMask Surfaces = GameLayers.SceneryAndProps | GameLayers.Characters;

    /// <summary>Dry until it is dipped in one of <see cref="Paints.Tins"/>.</summary>
    public static Prop PaintBrush()
    {
        var brush = Prop.Named("Paint brush")
            .Looks(
                new Model()
                    .Add(
                        Tube(
                            [new(0, Spine, -0.21f), new(0, Spine, -0.15f), new(0, Spine, -0.05f)],
                            along => 0.013f - 0.004f * along
                        ),
                        Palette.Honey
                    )
                    .Add(Sphere(0.013f).At(0, Spine, -0.21f), Palette.Honey)
                    .Add(Blob(0.066f, 0.024f, 0.07f, squareness: 0.4f).At(0, Spine, -0.045f), Palette.Honey)
                    .Add(Box(0.07f, Spine * 2, 0.036f, 0.007f).At(z: -0.018f), Palette.Silver)
                    .Solid(Block(0.06f, Spine * 2, 0.27f).At(z: -0.085f))
                    .Glossy()
            )
            .Body(0.5f)
            .Grabbable(grip: new(0, 0, -0.16f));
        // PaintBrush is handed this renderer as its tip, so the band has a clone of the glossy
        // material: changing its colour must not recolour every other glossy thing. It is 3 mm
        // wider and higher than the silver part beneath, to stay visible around it.
        var band = brush.Part(
            "Band",
            new Model().Add(Box(0.073f, Spine * 2 + 0.003f, 0.01f, 0.003f), Materials.Glossy.Clone()).Floating(),
            new(0, -0.0015f, -0.02f)
        );
        // Must come before AddVarnish, which reuses these bristles and the probe points held by
        // the physics.
        var physic = AddBristles(brush, out var bristles);
        var paints = brush.SceneObject.Add(
            new PaintBrush
            {
                _painter = AddPainter(brush, Colour.White, size: 0.028f),
                _tip = YieldingTip(brush, from: -0.34f, to: BristleLength + 0.05f),
                _tipMeshRenderer = band.Renderer,
                _radius = 0.02f,
                _layerMask = Surfaces,
            }
        );
        return AddVarnish(brush, paints, physic, bristles);
    }

    /// <summary>
    /// Adds the component that does the painting but no logic to drive it; the caller hands it on
    /// to its own. The size differs by tool, from 0.028 for the paint brush to 0.14 for the spray
    /// can.
    /// </summary>
    internal static SimpleWorldspacePainter AddPainter(Prop tool, Colour colour, float size) =>
        tool.SceneObject.Add(
            new SimpleWorldspacePainter
            {
                Category = SimplePaintableCategory.Paint,
                color = colour,
                brushSize = size,
            }
        );

    /// <summary>It starts well behind the paw, which can itself be pushed through a wall.</summary>
    internal static Transform YieldingTip(Prop tool, float from, float to, float height = Spine)
    {
        // Makes three points at one height. The tip and its end begin in the same place, at z =
        // to, and the root lies behind them at z = from, which must be the smaller. The returned
        // one is the tip, which the caller's logic paints from.
        var tip = tool.Point("Tip", new(0, height, to));
        tip.SceneObject.Add(
            new YieldingTip
            {
                _root = tool.Point("Tip root", new(0, height, from)),
                _end = tool.Point("Tip end", tip.LocalPosition),
                _layers = Surfaces,
            }
        );
        return tip;
    }

    private static BrushPhysic AddBristles(Prop brush, out SkinnedMeshRenderer bristles)
    {
        // Weight is written for exactly three bones, with one segment either side of the middle
        // one. Another number here needs a new Weight too.
        const int Bones = 3;
        var bones = Along("Bristle bone", BristleLength);
        // Moved to run from z 0 to 0.07 before it is warped, since the warp reads z as the
        // distance from the root. At the tip the width is multiplied by 1 + 0.14 = 1.14 and the
        // thickness by 1 - 0.56 = 0.44. It is raised to the spine only afterwards, so that it
        // thins towards its own middle and not towards the origin.
        var tuft = Box(0.066f, 0.022f, BristleLength, 0.008f)
            .Centred()
            .At(z: BristleLength / 2)
            .Warped(point => point * new Vector3(1 + point.Z * 2, 1 - point.Z * 8, 1))
            .At(y: Spine);
        // The bone weights are written into a clone, which leaves the mesh that the model returned
        // as it was.
        var mesh = new Model().Add(tuft, Palette.Butter).Floating().ToMesh().Clone();
        // Turns a vertex's distance along the bristles into a place on the chain of bones, from 0
        // to 2. A vertex at z 0.0175 is a quarter of the way, so it gets 0.5 and is shared equally
        // by bones 0 and 1; one at the tip gets 2 and follows bone 2. The clamp keeps a point just
        // outside the length from reaching past the chain.
        mesh.SetBoneWeights([
            .. mesh.GetPositions()
                .Select(point => Scalar.Clamp01(point.Z / BristleLength) * (Bones - 1))
                .Select(Weight),
        ]);
        bristles = brush
            .Point("Bristles")
            .SceneObject.Add(new SkinnedMeshRenderer { Material = PaintLooks.Bristles() });
        // The order of the bones here is the numbering that the weights use, root first.
        bristles.Bind(mesh, bones);
        // Three chains with matching indices: the bones that move the mesh, their places at rest,
        // and their places when squashed to 0.6 of the length. The probe ends are the middle, then
        // the two sides 0.03 out; AddVarnish takes the sides by index 1 and 2, so keep that order.
        return brush.SceneObject.Add(
            new BrushPhysic
            {
                startPaintPoint = brush.Point("Probe root", new(0, Spine, -0.2f)),
                endPaintPoints =
                [
                    .. new[] { 0, -0.03f, 0.03f }.Select(x => brush.Point("Probe end", new(x, Spine, BristleLength))),
                ],
                Layer = Surfaces,
                brushPoints = bones,
                stableBrushPoints = Along("Bristle at rest", BristleLength),
                stableOffsetBrushPoints = Along("Bristle squashed", BristleLength * 0.6f),
                stableScaleOffset = new(1.3f, 1.8f, 1),
                deltaClampMagnitude = 0.025f,
            }
        );

        // Spreads the bones evenly, with one at each end: 0, 0.035 and 0.07 at full length, or 0,
        // 0.021 and 0.042 when squashed. Bones must be at least 2, or the division is by zero.
        Transform[] Along(string name, float length) =>
            [
                .. Enumerable
                    .Range(0, Bones)
                    .Select(bone => brush.Point(name, new(0, Spine, length * bone / (Bones - 1)))),
            ];

        // Exactly 1 falls to the second case, as bones 1 and 2 with a blend of 0, so the middle
        // bone alone moves it and the two halves join without a step.
        static BoneWeight Weight(float along) =>
            along < 1 ? BoneWeight.Between(0, 1, along) : BoneWeight.Between(1, 2, along - 1);
    }

    private static Prop AddVarnish(Prop brush, PaintBrush paints, BrushPhysic physic, SkinnedMeshRenderer bristles)
    {
        var drop = brush.Part(
            "Drop",
            new Model().Add(Blob(0.016f, 0.024f, 0.016f).At(y: -0.008f), PaintLooks.Bristles()).Floating(),
            new(0, Spine, BristleLength - 0.01f)
        );
        // Nearly nothing, so the drop starts out hidden. Set before the varnish is built, which
        // reads this scale back as its hidden size; in the other order the drop would never shrink
        // away.
        drop.Transform.LocalScale = new(0.01f);
        var drips = brush.Point("Drips").SceneObject;
        drips.Add<StableGrabLayerTag>();
        drips.Add(new ParticleRenderer(ParticleLook.Drop));
        // Droplets have no speed of their own and only fall, in world space, so they don't follow
        // the brush. They collide with scenery.
        var droplets = drips.Add(
            new ParticleSystem
            {
                Space = ParticleSpace.World,
                StartSpeed = 0,
                StartSize = (0.008f, 0.013f),
                GravityScale = 0.6f,
                Collision = new(GameLayers.Scenery),
            }
        );
        // The varnish probes along the same points as the physics but on the Dynamic layer alone,
        // which is where Paints puts the paint in a tin. Moving that paint to another layer means
        // changing this one as well. Splash is passed as a method, not called, so each use can
        // make its own object.
        return brush
            .With(_ => drips.Add(new PaintBrushDropplesFx { collisionFx = Splash }))
            .With(new BucketClipper { bigDropRenderer = drop.Renderer, tipRenderer = bristles })
            .With(
                new PaintBrushVarnish
                {
                    startPaintPoint = physic.startPaintPoint,
                    endPaintPoints = physic.endPaintPoints,
                    Layer = LayerMask.Of(GameLayers.Dynamic),
                    raycastMagntitudeBackMultiplier = 1.1f,
                    droplesTargetFxRate = 5,
                    bigDroppleShowSpeed = 4,
                    bigDroppleHideSpeed = 0.2f,
                    bigDroppleShowScale = Vector3.One,
                    bigDroppleHideScale = drop.Transform.LocalScale,
                    brushSkinnedRenderer = bristles,
                    paintBrush = paints,
                    brushPhysic = physic,
                    droplesFx = droplets,
                    droplesPoint1 = physic.endPaintPoints[1],
                    droplesPoint2 = physic.endPaintPoints[2],
                    bigDroppleTransform = drop.Transform,
                    bigDroppleRenderer = drop.Renderer,
                }
            );
    }

    private static SceneObject Splash()
    {
        // One burst of 5 drops. It doesn't loop, so it comes to an end and then removes its own
        // scene object; nobody has to keep or clear it.
        var splash = new SceneObject("Paint splash");
        splash.Add(new ParticleRenderer(ParticleLook.Drop));
        splash.Add(
            new ParticleSystem
            {
                IsLooping = false,
                Duration = 0.05f,
                DestroysObjectWhenDone = true,
                Bursts = [new Burst(5)],
                Shape = EmitterShape.Sphere(0.003f),
                StartSpeed = (0.15f, 0.4f),
                StartSize = 0.006f,
                StartLifetime = 0.25f,
                GravityScale = 0.3f,
            }
        );
        return splash;
    }
}
