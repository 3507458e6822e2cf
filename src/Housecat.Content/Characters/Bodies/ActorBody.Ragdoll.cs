/*
 * Gives the body its physical parts: colliding bones, blow sensors, surface markers, ground
 * shades, the limp state and the grips by which a cat drags it. AddRagdoll builds the mixer first
 * and hangs the rest on the mixer's bones, then publishes the result as Ragdoll. MakeDraggable
 * reads that property, so it comes later. The code relies on the order of mixer.Bones: the hips
 * are first, parents stand before their children, and the lists made from it line up by index.
 */
using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.World.Shades;
using Housecat.Game.World.Surfaces;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.Bodies;

// The parts that things hit, and that fall.
public abstract partial class ActorBody
{
    /// <summary>
    /// Newton-seconds. A thrown mug to the head or the trunk is enough; a limb takes something heavier.
    /// </summary>
    private const float FellingBlow = 3;
    private const float FellingBlowToLimb = 7;

    /// <summary>Metres a second.</summary>
    private const float SlowestHit = 2.5f;

    /// <summary>
    /// Null until AddRagdoll has run; the pranks and MakeDraggable depend on it.
    /// </summary>
    public ActorRagdoll Ragdoll { get; private set; }

    /// <summary>A person on the back, a dog on its side.</summary>
    private Quaternion Lying =>
        Skeleton.IsFourLegged
            ? Quaternion.LookRotation(Vector3.Forward, Vector3.Left)
            : Quaternion.LookRotation(Vector3.Up, Vector3.Forward);

    /// <param name="hasLap">A cat may jump on the thighs.</param>
    protected void AddRagdoll(float girth, bool hasLap = false)
    {
        // Kept as an array because it is walked twice, by the builder and again for the shades.
        var parts = RagdollParts.Of(Skeleton, girth).ToArray();
        var mixer = RagdollBuilder.Build(Root, Figure, parts, MovingBody.Mass);
        var markers = Array.ConvertAll(mixer.Bones, bone => AddMarker(mixer, bone));

        // Thighs that serve as a lap get no blow sensor, so a cat landing there is not measured as
        // a hit. They still get markers and grips.
        var soft = hasLap ? (string[])[LeftUpperLeg, RightUpperLeg] : [];
        // This query is lazy and adds a component for each bone it yields. It must be enumerated
        // once, as the sensors list below does; a second pass would add a second set of sensors.
        var sensors = mixer.Bones.Where(bone => !soft.Contains(bone.Name)).Select(AddSensor);
        // _limbs and _sprawl both leave out the hips and keep the mixer's order, so entry i of one
        // belongs to entry i of the other. A four-legged body gets an empty sprawl.
        var limpBody = mixer.SceneObject.Add(
            new LimpBody
            {
                _hips = mixer.Bones[0].Body,
                _lying = Lying,
                _limbs = LimbsOf(mixer),
                _sprawl = Skeleton.IsFourLegged ? [] : Sprawl(mixer),
            }
        );
        Ragdoll = mixer.SceneObject.Add(
            new ActorRagdoll
            {
                _limpBody = limpBody,
                grannyRig = new ActorRig
                {
                    MovingBody = MovingBody,
                    Head = Head,
                    HeadPivot = Bone(Neck),
                    Pelvis = Bone(Hips),
                    HandLeft = Bone(LeftHand),
                    HandRight = Bone(RightHand),
                },
                ragdollMixer = mixer,
                sensors = [.. sensors],
                _shades =
                [
                    .. parts
                        .Where(part => part.Bone is HumanBone.Head or Chest or Hips or LeftFoot or RightFoot)
                        .Select(part => AddShade(mixer, part)),
                ],
                surfaceMarkers = markers,
                pelvisBone = Bone(Hips),
                spineBone = Bone(Chest),
                leftLegBone = Bone(LeftUpperLeg),
                rightLegBone = Bone(RightUpperLeg),
                fallPower = 0.8f,
                normalMaterial = new PhysicsMaterial { StaticFriction = 0.2f, DynamicFriction = 0.2f },
                fallenMaterial = new PhysicsMaterial { StaticFriction = 0.7f, DynamicFriction = 0.6f },
            }
        );
        Modules.Add(new RagdollDynamicMass { _grabMultiplier = 0.4f });
    }

    /// <summary>Lets the cat drag the fallen body by any part.</summary>
    protected void MakeDraggable()
    {
        // Keeps the order of the bones, so that element 0 is the hips, as CarryAcross expects.
        var parts = Ragdoll.RagdollMixer.Bones.Select(bone => bone.SceneObject.Add(new GrabbableObject())).ToArray();
        CarryAcross(parts);
        // This covers the whole skeleton, not just the bones that have a ragdoll part.
        foreach (var bone in _bones)
            bone.SceneObject.Add<StableGrabLayerTag>();
        Ragdoll.SceneObject.Add(new CharacterGrabInfluencer { _body = Ragdoll._limpBody, _figure = Figure });
    }

    private static SceneObject AddGrip(Transform hips, Quaternion lying)
    {
        var box = hips.SceneObject.Get<BoxCollider>()!;
        // Turns the world's left and up into the hips' own axes for a body that lies down. For a
        // person on his back, top comes out as the hips' forward axis, the belly side.
        var (side, top) = (lying.Inverted * Vector3.Left, lying.Inverted * Vector3.Up);
        // Half the size is added along two axes and nothing along the third, which puts the grip
        // in the middle of the box's edge where side and top meet.
        var grip = Point("Grip", hips, box.Centre + (side + top) * box.Size / 2);
        // The grip faces from the side into the body, with its up towards the top of the lying
        // figure.
        grip.Transform.LocalRotation = Quaternion.LookRotation(-side, top);
        return grip;
    }

    /// <summary>
    /// A person is far larger than the cat. Whichever part it takes, it holds him by the side of his hips, on his back
    /// across its way, and so low that it sees over him.
    /// </summary>
    private void CarryAcross(GrabbableObject[] parts)
    {
        var hips = parts[0];
        hips.grabPoint = AddGrip(hips.Transform, Lying).Transform;
        foreach (var part in parts.Skip(1))
            part.SetupRealGrabbableObject(hips);
    }

    private (Rigidbody, Vector3, float)[] LimbsOf(RagdollMixer mixer)
    {
        // The trunk and thighs get 0.5 and the other parts 0.2. The offsets are measured from the
        // hips in the skeleton's rest pose.
        string[] firm = [Spine, Chest, LeftUpperLeg, RightUpperLeg];
        return
        [
            .. mixer
                .Bones.Skip(1)
                .Select(bone =>
                    (bone.Body, Skeleton[bone.Name] - Skeleton[Hips], firm.Contains(bone.Name) ? 0.5f : 0.2f)
                ),
        ];
    }

    /// <summary>One arm flung out, legs apart, toes outwards, and the face to one side.</summary>
    private (Vector3, Quaternion)[] Sprawl(RagdollMixer mixer)
    {
        // Filled from the hips outwards. A child looks up its parent's entry, so a bone listed
        // ahead of its parent would throw.
        Dictionary<RagdollBone, (Vector3 Place, Quaternion Turn)> poses = [];
        foreach (var bone in mixer.Bones)
        {
            var turn = bone.Name switch
            {
                HumanBone.Head => Quaternion.Euler(0, 28, 0),
                RightUpperArm => Quaternion.Euler(0, 0, 62),
                LeftUpperArm => Quaternion.Euler(0, 0, -24),
                RightUpperLeg => Quaternion.Euler(0, 22, 7),
                LeftUpperLeg => Quaternion.Euler(0, -24, -15),
                _ => Quaternion.Identity,
            };
            // A child takes over its parent's turn and swings with it. The left upper arm turns
            // -24 degrees about z; the forearm adds no turn of its own, so it keeps those -24
            // degrees and its place moves round the shoulder. Places are relative to the hips,
            // which sit at zero.
            poses[bone] = bone.Parent is { } parent
                ? (
                    poses[parent].Place + poses[parent].Turn * (Skeleton[bone.Name] - Skeleton[parent.Name]),
                    poses[parent].Turn * turn
                )
                : (Vector3.Zero, Quaternion.Identity);
        }
        return [.. mixer.Bones.Skip(1).Select(bone => poses[bone])];
    }

    /// <summary>
    /// Moves the part's centre from skeleton space to the bone's own space; a part centred on its
    /// joint gets a shape at zero.
    /// </summary>
    private GroundShade AddShade(RagdollMixer mixer, RagdollPart part) =>
        mixer
            .FindBone(part.Bone)!
            .SceneObject.Add(new GroundShade { _shape = new(part.Centre - Skeleton[part.Bone], part.Size) });

    private static SurfaceMarker AddMarker(RagdollMixer mixer, RagdollBone bone)
    {
        var marker = bone.SceneObject.Add(new SurfaceMarker { CanBeMouthGrabbed = false });
        bone.SceneObject.Add(new ResetIsKinematicOnRelease { _mixer = mixer, _marker = marker });
        return marker;
    }

    /// <summary>
    /// An object of 0.4 kg stopped from 8 m/s gives 3.2 newton-seconds, above the 3 for head and
    /// trunk but below the 7 for a limb.
    /// </summary>
    private static ActorBodySensor AddSensor(RagdollBone bone) =>
        bone.SceneObject.Add(
            new ActorBodySensor
            {
                minimumInterctableSpeed = SlowestHit,
                impulseMultiplier = 1,
                minDeadlyImpulse = bone.Name is HumanBone.Head or Chest or Spine or Hips
                    ? FellingBlow
                    : FellingBlowToLimb,
            }
        );
}
