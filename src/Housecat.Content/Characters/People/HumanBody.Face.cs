/*
 * Builds a person's face and mouth: expressions, blinking and eyelids, a jaw driven by physics,
 * points for the lips and teeth, and sockets for things worn or held on the head. AddFace fills
 * Face, while AddMouth fills the lips, the teeth, the jaw and the mouth opener. AddHelmetSocket
 * reads both Face and Jaw, so it comes after those two, and AddMouthSocket hangs its socket from
 * Lips, so it comes after AddMouth. AddMouth itself needs the animator and a ragdoll with a head
 * bone.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Characters.People.Motions;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Props.Pranks.Mouths;
using Housecat.Game.Props.Sockets;
using Housecat.Game.World.Areas;

namespace Housecat.Content.Characters.People;

// The face, and the mouth that pranks are played on.
public partial class HumanBody
{
    public ActorFace Face { get; private set; }
    public ActorMouthOpener Mouth { get; private set; }
    public CopyBonePhysics Jaw { get; private set; }

    /// <summary>Where the rows of teeth meet: false teeth leave from here.</summary>
    public Transform UpperTeeth { get; private set; }
    /// <summary>
    /// Hangs from the jaw bone, whereas the upper row hangs from the head, so the two part when the
    /// jaw opens.
    /// </summary>
    public Transform LowerTeeth { get; private set; }

    /// <summary>At the lips, facing out.</summary>
    public Transform Lips { get; private set; }

    /// <summary>
    /// Scale for points and sizes given in heads: 0.25 of a head 0.2 m high is 0.05 m.
    /// </summary>
    private float HeadSize => _design.Proportions.HeadSize;

    /// <summary>
    /// What may be caught in a socket, make the eyes blink or be bitten. The jaw's body collides
    /// with nothing outside these layers.
    /// </summary>
    private static LayerMask Missiles => LayerMask.Of(GameLayers.Dynamic, GameLayers.Overlay);

    /// <summary>
    /// Lets a helmet be put on, by its attach point, at the middle of the head. Add the hair first: the helmet knocks
    /// its clamp out.
    /// </summary>
    public Socket AddHelmetSocket()
    {
        var place = Point("Helmet socket", Head, Vector3.Up * (HeadSize / 2));
        var socket = AddHeadSocket(place, SocketCategory.Helmet);
        socket._socketCollector = Root.GetOrAdd<SocketCollector>();
        place.Add(new SocketHelmet { _jaw = Jaw, _face = Face.BlendshapeAnimator });
        // The spread runs the search at once, so a hat socket added later is missing from this
        // list and would stay attached under the helmet. Inactive ones are found too.
        place.Add(
            new SocketUnattachAnother
            {
                _socket = socket,
                _socketsToUnattach =
                [
                    .. Head
                        .SceneObject.GetAllInChildren<Socket>(includeInactive: true)
                        .Where(other => other.Category == SocketCategory.Hat),
                ],
            }
        );
        // Rim and ghost grow with the head, but the 0.02 of the rim does not.
        place.Add(
            new SocketPreview
            {
                _socket = socket,
                _outline = Ghost("Helmet's rim", Shapes.Torus(0.75f * HeadSize, 0.02f)),
                _fill = Ghost("Helmet's ghost", Shapes.Sphere(0.75f * HeadSize)),
            }
        );
        return socket;

        SceneObject Ghost(string name, Shape shape) =>
            KeysAndLocks.GhostOf(Prop.Named(name).Looks(shape, Palette.China), place.Transform);
    }

    /// <summary>Catches a stick that is dropped or thrown at the face, and holds it like a cigar.</summary>
    protected void AddMouthSocket()
    {
        var place = Point("Mouth socket", Lips, default);
        // A quarter turn about X points this place's up axis out of the mouth, from (0, 1, 0) to
        // (0, 0, 1) in the space of the lips. It is also the attach point, so what is held takes
        // on the turn.
        place.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        AddHeadSocket(place, SocketCategory.Default, isInTheWay: false);
    }

    /// <summary>What it holds never fights the body under it, and can be aimed at and taken off again.</summary>
    /// <param name="isInTheWay">Whether the cat bumps into what it holds.</param>
    private Socket AddHeadSocket(SceneObject place, SocketCategory category, bool isInTheWay = true)
    {
        place.Layer = GameLayers.Walker;
        // The detector is a trigger with a radius of one whole head, so it notices things without
        // blocking them.
        var socket = place.Add(
            new Socket
            {
                _category = category,
                _attachPoint = place.Transform,
                _detectorPreview = place.Add(new SphereCollider { Radius = HeadSize, IsTrigger = true }),
                _pickupLayerMask = Missiles,
                _changeLayer = !isInTheWay,
                _inLateUpdate = true,
            }
        );
        place.Add(new SocketExcludeCollision { _socket = socket, _wearer = Root });
        return socket;
    }

    /// <summary>
    /// The renderer's mesh must have the blend shapes named in FaceShapes, since they are looked up
    /// by name.
    /// </summary>
    private void AddFace(SkinnedMeshRenderer renderer)
    {
        // This point's position carries the mood, with one expression to each axis, so a pose can
        // mix all three by moving a single point. Its name must stay the one that HumanPoses uses.
        var mood = new BlendshapeTarget
        {
            _target = Point(HumanPoses.Mood, Bone(HumanBone.Jaw), default).Transform,
            _positionX = FaceShapes.Angry,
            _positionY = FaceShapes.Happy,
            _positionZ = FaceShapes.Sad,
        };
        // The animator and the blink controller are arguments here, so both join the modules
        // before the face that refers to them.
        Face = Modules.Add(
            new ActorFace
            {
                _blendshapeAnimator = Modules.Add(
                    new BlendshapeAnimator
                    {
                        _renderer = renderer,
                        _blendshapes = [mood],
                        _startledShape = FaceShapes.Startled,
                        _inLateUpdate = true,
                    }
                ),
                _blinkController = Modules.Add(
                    new BlinkController { _blendshapeName = FaceShapes.Blink, _compareWithBlendshape = true }
                ),
            }
        );
        // Lids are bones and need their own poses for rest, for shut and for each mood. They
        // follow the same blink shape as the blink controller, which keeps lids and skin together.
        // Each entry is ordered eye, upper lid, lower lid.
        Modules.Add(
            new Eyelids
            {
                _face = Face.BlendshapeAnimator,
                _eyes =
                [
                    (Bone(HumanBone.RightEye), Bone(HumanBone.RightUpperLid), Bone(HumanBone.RightLowerLid)),
                    (Bone(HumanBone.LeftEye), Bone(HumanBone.LeftUpperLid), Bone(HumanBone.LeftLowerLid)),
                ],
                _blinkShape = FaceShapes.Blink,
                _rest = FaceShapes.AtRest.Lids,
                _shut = FaceShapes.Shut.Lids,
                _moods = [.. FaceShapes.Moods.Select(mood => (mood.Name, mood.Look.Lids))],
            }
        );
        Feeler(
                "Before the eyes",
                Head,
                HumanFace.OnFace(0, HumanFace.EyeY, 0.1f) * HeadSize,
                0.25f * HeadSize,
                Missiles
            )
            .Add<ForceBlink>();
    }

    private void AddMouth()
    {
        var jaw = Bone(HumanBone.Jaw);
        Lips = Point("Lips", Head, HumanFace.OnFace(0, HumanFace.MouthY) * HeadSize).Transform;
        var bite = HumanFace.OnFace(0, HumanFace.MouthY, -0.04f) * HeadSize;
        UpperTeeth = Point("Upper teeth", Head, bite).Transform;
        // The bite is measured from the head, so the jaw's own offset is taken away to measure it
        // from the jaw: 0.09 forward with the jaw at 0.02 leaves 0.07. This holds while the jaw is
        // a direct child of the head, with no turn or scale at rest.
        LowerTeeth = Point("Lower teeth", jaw, bite - jaw.LocalPosition).Transform;

        // Fixed root of a small chain of its own, which gives the jaw link something to swing
        // from.
        var skull = Point("Jaw root", Head, default).Add(new ArticulationBody { IsImmovable = true });
        var link = AddJawLink(skull, jaw.LocalPosition);
        // Pairs the animated jaw under the head with the physical link under the skull. The skull
        // sits at the head's origin and the link at the jaw's local position, so both pairs start
        // out alike.
        Jaw = Modules.Add(
            new CopyBonePhysics
            {
                _animator = Animator.Animator,
                _animBone = jaw,
                _animBoneParent = Head,
                _physBone = link.Transform,
                _physBoneParent = skull.Transform,
                _articulationBody = link,
            }
        );

        // Sits on the ragdoll's body for the head, not on the animated bone. The ragdoll must
        // already have that bone, or this throws.
        Ragdoll
            .RagdollMixer.FindBone(HumanBone.Head)!
            .Body.SceneObject.Add(
                new WaterMouthOpener
                {
                    _jaw = link,
                    _origin = Lips,
                    _torque = Vector3.Left * 0.3f,
                    _maxDistance = 0.5f * HeadSize,
                }
            );
        Modules.Add<FoodReciever>();
        // Jaw must be set by now. The bite also feels things that are held in sockets, and its
        // 0.05 and 0.12 do not grow with the head.
        Mouth = Modules.Add(
            new ActorMouthOpener
            {
                _jaw = Jaw,
                _jawRoot = skull,
                _eaterTrigger = Feeler("Bite", Lips, Vector3.Forward * 0.05f, 0.12f, Missiles.With(GameLayers.Socketed))
                    .Add<TriggerEnterListener>(),
                _pukeParticles = AddPuke(),
            }
        );
    }

    private ArticulationBody AddJawLink(ArticulationBody skull, Vector3 at)
    {
        // Shared spring for all three axes. The twist about X replaces the limits with -2 and 32,
        // so the jaw has a range of 34 there and only 16 on the other two.
        var muscle = new ArticulationDrive
        {
            Stiffness = 6,
            Damping = 0.12f,
            LowerLimit = -8,
            UpperLimit = 8,
        };
        var link = Point("Jaw link", skull.Transform, at);
        // The centre lies 0.13 heads from the joint, just more than the radius of 0.12, so a knock
        // on the chin has a lever to turn the jaw with.
        link.Add(new SphereCollider { Radius = 0.12f * HeadSize, Centre = new Vector3(0, -0.05f, 0.12f) * HeadSize });
        // Excluding all but the missiles keeps the link from colliding with the body around it.
        // Without gravity, the springs need not carry its weight.
        return link.Add(
            new ArticulationBody
            {
                Mass = 0.4f,
                UsesGravity = false,
                ExcludedLayers = ~Missiles,
                JointType = ArticulationJointType.Spherical,
                TwistMotion = AxisMotion.Limited,
                SwingYMotion = AxisMotion.Limited,
                SwingZMotion = AxisMotion.Limited,
                XDrive = muscle with { LowerLimit = -2, UpperLimit = 32 },
                YDrive = muscle,
                ZDrive = muscle,
            }
        );
    }

    private ParticleSystem AddPuke()
    {
        var stream = Point("Puke", Lips, default);
        // Switched off before its components are added. Switching it on does not start it either,
        // since it does not play on enable: it has to be played as well.
        stream.SetActive(false);
        stream.Add(new ParticleRenderer(ParticleLook.Puff));
        // One burst of about 77 puffs, 110 a second for 0.7 seconds, with the last gone after some
        // 1.3 seconds. In world space, puffs already in the air do not follow the head as it
        // turns.
        return stream.Add(
            new ParticleSystem
            {
                IsLooping = false,
                PlaysOnEnable = false,
                Duration = 0.7f,
                RateOverTime = 110,
                Shape = EmitterShape.Cone(9),
                Space = ParticleSpace.World,
                StartSpeed = (1.4f, 2.2f),
                StartSize = (0.04f, 0.09f),
                StartLifetime = 0.6f,
                StartColour = Palette.SpringGreen,
                GravityScale = 0.7f,
            }
        );
    }
}
