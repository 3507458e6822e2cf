using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Claws;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Shades;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit;

public sealed partial class Prop
{
    /// <summary>Enough for round things to stop rolling, and so to fall asleep.</summary>
    private const float RollingDrag = 0.8f;

    public SurfaceMarker Marker => Get<SurfaceMarker>();

    public Rigidbody Rigidbody => Get<Rigidbody>();

    /// <summary>
    /// Scenery, which collides as its model's solids, if any. Its mesh is merged into its room's. Claws leave lines on
    /// wood and cloth.
    /// </summary>
    public Prop Fixed(SurfaceMaterial material = SurfaceMaterial.Wood, InteractionObject kind = InteractionObject.None)
    {
        if (thing.Get<MeshRenderer>() is { } renderer)
            renderer.IsStatic = true;
        _model?.AddTrimTo(thing);
        if (material is SurfaceMaterial.Wood or SurfaceMaterial.Fabric)
            Scratchable();
        return With(
            new SurfaceMarker
            {
                SurfaceType = SurfaceType.Static,
                SurfaceMaterial = material,
                InteractionObject = kind,
            }
        );
    }

    /// <summary>
    /// Keeps a fixed thing's own renderer, so that it can be hidden, moved, painted or outlined. Scratches would stay
    /// behind in the air, so it takes none.
    /// </summary>
    public Prop Unmerged()
    {
        foreach (var marker in thing.GetAllInChildren<ClawDrawableMarker>(includeInactive: true))
            marker.DestroyNow();
        Renderer.IsStatic = false;
        return WithoutTrim();
    }

    /// <summary>
    /// Lets the cat climb a fixed thing that looks the part: cloth, rope, bark, shelves. It cannot pass an overhang, so
    /// keep the solids flush all the way up, with half a metre of room above.
    /// </summary>
    public Prop Climbable() => WithoutTrim().OnLayer(GameLayers.Climbable);

    /// <summary>
    /// Lets the cat climb only there, such as across the open front of shelves. Paws and props pass through it.
    /// </summary>
    public Prop Climbable(Shape across)
    {
        Part("Footholds", new Model().Solid(across)).OnLayer(GameLayers.Footholds);
        return WithoutTrim();
    }

    /// <summary>
    /// A free prop that falls, sounds, and sleeps far from the cat. Without solids it collides as its hull.
    /// </summary>
    /// <param name="mass">Kilograms. Things fly well from a paw at 0.5 to 2, whatever they would really weigh.</param>
    public Prop Body(
        float mass,
        InteractionObject kind = InteractionObject.None,
        SurfaceMaterial material = SurfaceMaterial.Wood
    ) =>
        Loose(mass, kind, material)
            .ShadesGround()
            .Tagged<AudioPlayerDynamic>()
            .Tagged<DistanceCheckAgent>()
            .Tagged<ObjectActivityController>();

    /// <summary>
    /// Collides as a ball that bounces back with that share of its speed. It comes before <see cref="Body"/>.
    /// </summary>
    public Prop Ball(float bounce = 0.3f)
    {
        if (thing.Get<PhysicsBody>() is not null)
            throw new InvalidOperationException($"{thing} needs {nameof(Ball)} before {nameof(Body)}.");
        return With(
            new SphereCollider
            {
                Centre = Bounds.Centre,
                Radius = Bounds.Extents.MinComponent,
                Material = new PhysicsMaterial { Bounciness = bounce, BounceCombine = MaterialCombine.Maximum },
            }
        );
    }

    /// <summary>The cat can pick it up, low on its front unless another point is given.</summary>
    /// <param name="lean">
    /// Degrees by which its top leans away in the paw, so that a long one doesn't cut the view in two.
    /// </param>
    /// <param name="isClasped">The paw lies against it there, instead of under it.</param>
    public Prop Grabbable(Vector3? grip = null, float lean = 0, bool? isClasped = null) =>
        Outlined()
            .With(
                new GrabbableObject
                {
                    grabPoint = Point("Grip", grip ?? UsualGrip(), Quaternion.Euler(-lean, 0, 0)),
                    _isClasped = isClasped ?? (grip is null && UsualGrip().Y > Bounds.Min.Y),
                }
            );

    /// <summary>
    /// The cat can carry it in its mouth: crosswise, and by its upper edge unless another point is given.
    /// </summary>
    /// <param name="size">Of what has no model of its own.</param>
    public Prop Mouthful(Vector3? bite = null, Vector3? size = null)
    {
        const float Reach = 0.04f;
        var across = Crosswise(size ?? Bounds.Size);
        var spot = Point("Mouth hold", bite ?? UsualBite(across), across).SceneObject;
        spot.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        spot.Add(new MouthAttach { UseNewAttachSystem = true });
        return this;
    }

    private Prop WithoutTrim()
    {
        foreach (var child in Transform.Children.ToArray())
            if (child.SceneObject.Layer == GameLayers.Trim)
                child.SceneObject.DestroyNow();
        return this;
    }

    /// <summary>
    /// Puts the ends of what is long to the left and right of the mouth. Only a rod is laid down for that.
    /// </summary>
    private static Quaternion Crosswise(Vector3 size)
    {
        const float Rod = 1.6f;
        return size.Y > MathF.Max(size.X, size.Z) * Rod ? Quaternion.Euler(0, 0, 90)
            : size.Z > size.X ? Quaternion.Euler(0, 90, 0)
            : Quaternion.Identity;
    }

    /// <summary>What is high hangs down from the mouth, so that the cat can see over it.</summary>
    private Vector3 UsualBite(Quaternion held)
    {
        const float HeightAboveMouth = 0.025f;
        var up = held * Vector3.Up;
        var rise = MathF.Abs(Vector3.Dot(up, Bounds.Extents)) - HeightAboveMouth;
        return Bounds.Centre + up * MathF.Max(rise, 0);
    }

    /// <summary>
    /// Leaves the paw in sight and the bulk beyond it; a large thing hangs low and right, clear of the aim.
    /// </summary>
    private Vector3 UsualGrip()
    {
        const float HeightAbovePaw = 0.13f;
        const float BulkAbovePaw = 0.07f;
        const float Bulky = 0.2f;
        const float WidthLeftOfPaw = 0.07f;
        const float DepthOnPaw = 0.03f;
        const float DepthBeforePaw = -0.01f;
        const float HighestGrip = 0.75f;
        const float ToesAbovePaw = 0.023f;
        var (min, centre, max) = (Bounds.Min, Bounds.Centre, Bounds.Max);
        var rise = max.X - min.X > Bulky ? BulkAbovePaw : HeightAbovePaw;
        var height = Math.Clamp(max.Y - rise, min.Y, Scalar.Lerp(min.Y, max.Y, HighestGrip));
        // What hangs down before the paw lies against it: inside the thing the toes would be lost.
        var depth = height > min.Y ? DepthBeforePaw : DepthOnPaw;
        // What is thin lies on the toes, which would come through it.
        height = MathF.Min(height, max.Y - ToesAbovePaw);
        return new(MathF.Min(min.X + WidthLeftOfPaw, centre.X), height, MathF.Min(min.Z + depth, centre.Z));
    }

    internal Prop ShadesGround() => With(new GroundShade { _shape = Bounds });

    /// <summary>A free prop that is silent and never put to sleep.</summary>
    internal Prop Loose(float mass, InteractionObject kind, SurfaceMaterial material)
    {
        if (!thing.GetAllInChildren<Collider>(includeInactive: true).Any(collider => !collider.IsTrigger))
            thing.Add(Hulls.ColliderFor(Renderer.Mesh!));
        return MovedBy(new Rigidbody { Mass = mass, AngularDrag = RollingDrag }, kind, material);
    }

    /// <summary>Gives it that body, and what lets a paw tell what it has touched and how fast that goes.</summary>
    internal Prop MovedBy(PhysicsBody body, InteractionObject kind, SurfaceMaterial material) =>
        OnLayer(GameLayers.Dynamic)
            .With(body)
            .Tagged<Speedometer>()
            .With(
                new SurfaceMarker
                {
                    SurfaceType = SurfaceType.Dynamic,
                    SurfaceMaterial = material,
                    InteractionObject = kind,
                }
            );
}
