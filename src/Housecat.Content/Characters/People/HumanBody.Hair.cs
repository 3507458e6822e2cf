using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Paints;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.Sockets;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;

namespace Housecat.Content.Characters.People;

// The masks that are painted on a person: the hair's length, and scratches.
public partial class HumanBody
{
    /// <summary>In head sizes: a ball just inside the skull, that shaved hair sinks into.</summary>
    private const float ScalpY = 0.47f;
    private const float ScalpRadius = 0.44f;

    /// <summary>The length at which Hair.glsl shows hair as it was modelled.</summary>
    private static readonly ImageTexture HalfGrown = ImageTexture.Solid(new Colour(0.5f, 0.5f, 0.5f, 1));

    /// <summary>Lets the person be scratched, and gives them hair to be cut, grown and clamped.</summary>
    /// <param name="style">White, and skinned to the head. Make it once and share it.</param>
    public HairGrowRotation AddHairAndScars(Mesh style, Colour colour)
    {
        var middle = Vector3.Up * (ScalpY * HeadSize);
        var mesh = Shared<Mesh>.Get(
            (nameof(ScalpY), style),
            () => SkinLayouts.RoundScalp(style, Skeleton[HumanBone.Head] + middle)
        );
        var hair = AddSkin("Hair", mesh);
        hair.SharedMaterial = FigureMaterials.Hair.Clone();
        var length = hair.SceneObject.Add(
            new WorldspacePaintable
            {
                Category = PaintableCategory.Hair,
                createTextureOnAwake = true,
                _isTextureReadable = true,
                _continuousTracker = true,
                _resolution = 64,
            }
        );
        Modules.Add(new HairCreator { _hairMap = HalfGrown, _hairPaintable = length });
        Modules.Add(new HairClampController { _renderer = hair, _headSockets = [AddClampSocket()] });
        return Modules.Add(
            new HairGrowRotation
            {
                _headBone = Head,
                _renderer = hair,
                _offset = middle,
                _radius = ScalpRadius * HeadSize,
                _height = 2 * ScalpRadius * HeadSize,
                _hairColor = colour,
                _cuttedHairColor = colour,
                _paintableContainer = AddScars(length),
            }
        );
    }

    /// <summary>Lets someone whose hair is a part of the figure be scratched.</summary>
    public void AddScars() => AddScars(hair: null);

    private CharacterPaintableContainer AddScars(WorldspacePaintable? hair)
    {
        foreach (var bone in Ragdoll.RagdollMixer.Bones)
            bone.SceneObject.Add<Component>(bone.Name == HumanBone.Head ? new HeadClawMarker() : new BodyClawMarker());

        var head = AddScars(Features, 512);
        Features.SharedMaterial.SetFloat("_IsFace", 1);
        var container = Modules.Add(
            new CharacterPaintableContainer { _paintables = [AddScars(Clothes, 1024), hair ?? head, head] }
        );
        Modules.Add(
            new SplashedBody
            {
                _skins =
                [
                    AddStains(Clothes.SceneObject, 512),
                    AddStains(Features.SceneObject, 256),
                    .. hair is null ? [] : new[] { AddStains(hair.SceneObject, 256) },
                ],
            }
        );
        return container;
    }

    /// <param name="at">Its middle, from the head's joint.</param>
    protected HairBunBreaker AddBun(Model model, Vector3 at, float radius)
    {
        var bun = Prop.Named("Bun")
            .With(new SphereCollider { Radius = radius })
            .Loose(0.4f, InteractionObject.None, SurfaceMaterial.Fabric)
            .Under(Root);
        bun.Transform.SetPose(Head.TransformPoint(at), Head.Rotation);
        var looks = model.ToObject("Worn bun", Head.SceneObject, at).Get<MeshRenderer>()!;
        looks.SharedMaterial = FigureMaterials.Skin;
        // The cat falls through it, so it mustn't feel ground there either.
        bun.OnLayer(GameLayers.Socketed);
        bun.Rigidbody.ExcludedLayers = LayerMask.All;
        bun.Marker.SurfaceType = SurfaceType.None;
        return bun.SceneObject.Add(
            new HairBunBreaker
            {
                // It hangs on the head without pulling at it, or a head that lies on the floor would never be still.
                _joint = bun.SceneObject.Add(
                    new FixedJoint { ConnectedBody = Limb(HumanBone.Head), ConnectedMassScale = 0 }
                ),
                _origin = bun.Transform,
                _renderer = looks,
                _distance = 3 * radius,
            }
        );
    }

    /// <summary>The mask is only made at the first scratch.</summary>
    private static WorldspacePaintable AddScars(SkinnedMeshRenderer skin, int resolution)
    {
        skin.SharedMaterial = skin.SharedMaterial.Clone();
        return skin.SceneObject.Add(
            new WorldspacePaintable
            {
                Category = PaintableCategory.Scars,
                useComparing = false,
                _resolution = resolution,
                _defaultColor = new Colour(0, 0, 0, 0),
            }
        );
    }

    /// <summary>The mask of paint and water, which is only made at the first splash.</summary>
    private static SimpleWorldspacePaintable AddStains(SceneObject skin, int resolution) =>
        skin.Add(
            new SimpleWorldspacePaintable
            {
                Category = SimplePaintableCategory.Paint,
                useComparing = false,
                _textureName = "_Mask2",
                _resolution = resolution,
                _defaultColor = new Colour(0, 0, 0, 0),
            }
        );

    private Socket AddClampSocket()
    {
        var place = Point("Clamp socket", Head, new Vector3(0.44f, 0.98f, 0.08f) * HeadSize);
        place.Transform.LocalEulerAngles = new Vector3(45, 90, 0);
        return AddHeadSocket(place, SocketCategory.Hat, isInTheWay: false);
    }
}
