/*
 * Builds Granny's body on top of the general human one. The base constructor makes the figure and
 * ragdoll from Design; this one then adds the things she holds, her teeth, hair, helmet socket and
 * closer trunk colliders. Its order matters, because later steps read what earlier ones stored:
 * the dentures breaker needs Dentures, and the bun is handed to both Hair and HelmetSocket. The
 * properties let her mind reach the parts that it has to sense or use.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Granny.SkinnedColliders;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.Pranks.Mouths;
using Housecat.Game.Props.Sockets;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Characters.Granny;

/// <summary>Granny without her mind: the figure, what she holds, her hair and her false teeth.</summary>
public sealed class GrannyBody : HumanBody
{
    /// <inheritdoc cref="HumanBody(SceneObject, HumanDesign, Vector3, float)"/>
    public GrannyBody(SceneObject root, Vector3 at = default, float yaw = 0)
        : base(root, Design, at, yaw)
    {
        Can = AddCan(GrannyProps.Can(), GrannyProps.CanBelly, patience: 5);
        Modules.Add(new PhoneWeapon { _renderer = Hold("Phone", GrannyProps.Phone()) });

        var remote = Hold("Remote", GrannyProps.Remote());
        // The module takes both the object and its renderer, so the one remote is passed twice.
        Modules.Add(new TVRemoteWeapon { baseObject = remote.SceneObject, renderers = [remote] });

        var broom = HoldInBothHands(GrannyClips.Broom, GrannyProps.Broom(), GrannyClips.BroomPivot);
        Modules.Add(new BroomWeapon { _renderer = broom });

        MakeDraggable();
        // Must come before the breaker, which puts Dentures in its list.
        Dentures = AddDentures();
        DenturesBreaker = AddDenturesBreaker();

        var head = GrannyFigure.Proportions.HeadSize;
        Hair = AddHairAndScars(Shared<Mesh>.Get(nameof(GrannyFigure.Hair), GrannyFigure.Hair), Palette.Silver);
        HelmetSocket = AddHelmetSocket();
        // Place and radius are multiples of the head size, so the bun keeps its fit if the
        // proportions change: a head size of 0.25 would put it 0.305 up and 0.03 back. The hair
        // and the helmet get the same bun breaker, so both deal with one bun.
        Hair._hairBunBreaker = AddBun(GrannyFigure.Bun(), new Vector3(0, 1.22f, -0.12f) * head, radius: 0.23f * head);
        HelmetSocket.Require<SocketHelmet>()._bun = Hair._hairBunBreaker;
        FitTrunkColliders();
        FillCloth(Shared<Mesh>.Get(nameof(GrannySkirt), GrannySkirt.Bell));
    }

    public CanWeapon Can { get; }
    public Socket HelmetSocket { get; }
    public HairGrowRotation Hair { get; }
    public Dentures Dentures { get; }
    public ActorDenturesBreaker DenturesBreaker { get; }

    /// <summary>
    /// Static because it is passed to the base constructor, before there is an instance. It is kept
    /// under one key, so that several bodies can share the design.
    /// </summary>
    internal static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(GrannyBody),
            () =>
                new(GrannyFigure.Proportions, GrannyFigure.Body(), GrannyFigure.Face, Graphs.Of(GrannyClips.Graph))
                {
                    Cloth = GrannySkirt.Net,
                    Mass = 55,
                    Girth = 1.35f,
                    HasLap = true,
                }
        );

    /// <summary>What a cat in her arms sits on: below the hand, whose fingers point ahead then.</summary>
    internal Transform Seat(string hand) => Point("Seat", Bone(hand), Vector3.Back * 0.35f).Transform;

    /// <summary>Her trunk is far rounder than the ragdoll's boxes.</summary>
    private void FitTrunkColliders()
    {
        string[] trunk = [HumanBone.Hips, HumanBone.Spine, HumanBone.Chest];
        // Hidden skins are asked for too, since a skin missing from this list would not be
        // excluded below.
        var skins = Figure.GetAllInChildren<SkinnedMeshRenderer>(includeInactive: true);
        // Works by exclusion: skins other than the clothes are left out, and so are the clothes'
        // bones other than hips, spine and chest. What remains is the part of the clothes that
        // hangs on the trunk.
        Root.Add(
            new GrannySkinnedMeshCollider
            {
                convexMeshColliders = true,
                ragdollDomain = Ragdoll.Transform,
                physicsMaterial = Ragdoll.fallenMaterial,
                excludedSkins = [.. skins.Except([Clothes])],
                excludedBones = [.. Clothes.Bones.Except(trunk.Select(Bone))],
            }
        );
    }

    private Dentures AddDentures()
    {
        var size = GrannyFigure.Proportions.HeadSize;
        var set = Prop.Named("Dentures").With(new BoxCollider { Size = new Vector3(0.34f, 0.22f, 0.2f) * size });
        var front = Vector3.Forward * (0.09f * size);
        var upper = set.Part("Upper row", Teeth.Row(size, isUpper: true), front);
        var lower = set.Part("Lower row", Teeth.Row(size, isUpper: false), front);
        // Loose comes before set.Marker and set.Rigidbody are read below. The set is switched off
        // at the end, so no loose teeth show while she still has her own.
        set.Loose(0.25f, InteractionObject.None, SurfaceMaterial.Wood)
            .Grabbable(grip: Vector3.Zero)
            .Mouthful(Vector3.Zero)
            .Under(Root)
            .SceneObject.SetActive(false);
        // The two targets are points on the set itself, so they travel with it; the upper one is
        // raised by 0.008 and tipped by 12 degrees. The scale curve starts and ends at 1, with a
        // peak of 1.4 at 0.4, so the swelling leaves the size unchanged.
        return set.SceneObject.Add(
            new Dentures
            {
                _surfaceMarker = set.Marker,
                _rigidbody = set.Rigidbody,
                _upperDentures = upper.Renderer,
                _bottomDentures = lower.Renderer,
                _upperTarget = set.Point("Upper place", front + Vector3.Up * 0.008f, Quaternion.Euler(-12, 0, 0)),
                _bottomTarget = set.Point("Lower place", front),
                _scaleCurve = Curve.Smooth((0, 1), (0.4f, 1.4f), (1, 1)),
                _scaleAxes = new Vector3(0.3f, 0.3f, 1),
            }
        );
    }

    private ActorDenturesBreaker AddDenturesBreaker()
    {
        // The ragdoll must have a head bone, and that bone a body sensor: the exclamation marks
        // quiet the compiler but check nothing at run time.
        var head = Ragdoll.RagdollMixer.FindBone(HumanBone.Head)!;
        // The teeth are spat up and forward (z 2.5) while the head is pushed back (z -1), like a
        // recoil.
        return Modules.Add(
            new ActorDenturesBreaker
            {
                _blendshapeName = FaceShapes.Toothless,
                _gumsBlendshapeName = FaceShapes.Gums,
                _dentures = [Dentures],
                _upperSource = UpperTeeth,
                _bottomSource = LowerTeeth,
                _bodySensors = [head.Get<ActorBodySensor>()!],
                _spawnPoint = Lips,
                _spitOffset = new Vector3(0, 0, 0.1f),
                _spitImpulse = new Vector3(0.8f, 1.5f, 2.5f),
                _distanceFromHit = 0.2f,
                _reconnectDistance = 0.35f,
                _lerpDuration = 0.35f,
                _bottomJaw = Jaw.ArticulationBody,
                _bottomJawImpulse = new Vector3(0, -0.15f, 0),
                _headRigidbody = head.Body,
                _headImpulse = new Vector3(0, 0, -1),
            }
        );
    }
}
