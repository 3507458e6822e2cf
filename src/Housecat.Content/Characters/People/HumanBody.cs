using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Gaze;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Voices;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Characters.People.Clothes;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Characters.People;

/// <summary>
/// A person's figure with all the modules that move it, wired. The brain, the container and the modules' state keys
/// come from whoever makes the actor.
/// </summary>
public partial class HumanBody : ActorBody
{
    private readonly HumanDesign _design;

    /// <param name="root">The actor's object. It must stand still, and stay unturned and unscaled.</param>
    public HumanBody(SceneObject root, HumanDesign design, Vector3 at = default, float yaw = 0)
        : base(root, design.Proportions.ToSkeleton(), design.Mass, at, yaw)
    {
        _design = design;
        Clothes = AddSkin("Clothes", design.Clothes);
        var hanging = design.Cloth is { } cloth ? Hang(cloth) : null;
        AddAnimator(design.Graph);
        Features = AddSkin("Face", design.Features);
        AddFace(Features);
        AddWalking();
        AddFootsteps();
        AddKinematics();
        AddRagdoll(design.Girth, design.HasLap);
        hanging?._shell = AddShell(design.Cloth!);
        AddMouth();
        AddPranks(BonesFigure.Of(design.Proportions));
        AddStars();
    }

    public SkinnedMeshRenderer Clothes { get; }

    /// <summary>The head and its face.</summary>
    public SkinnedMeshRenderer Features { get; }

    public ActorIK IK { get; private set; }

    /// <summary>A prop in a fist, hidden until its module shows it. Its model must be of one material.</summary>
    public MeshRenderer Hold(string name, Model model, string hand = HumanBone.RightHand)
    {
        var fist = hand == HumanBone.RightHand ? HumanParts.Fist : HumanParts.Fist.WithX(-HumanParts.Fist.X);
        var prop = model.ToObject(name, Bone(hand).SceneObject, fist);
        prop.SetActive(false);
        return prop.Get<MeshRenderer>()!;
    }

    /// <summary>A prop that clips move, and both hands follow.</summary>
    /// <param name="at">From the figure's feet.</param>
    protected MeshRenderer HoldInBothHands(string name, Model model, Vector3 at)
    {
        var prop = model.ToObject(name, Figure, at);
        prop.SetActive(false);
        Modules.Add(new PropInFall { _prop = prop.Transform, _hand = Bone(HumanBone.RightHand) });
        return prop.Get<MeshRenderer>()!;
    }

    /// <summary>
    /// The thing that the person strikes with; the point, from the fist, is what is brought to the cat.
    /// </summary>
    /// <param name="patience">Seconds after a punishment in which noise and mess don't bring on the next.</param>
    public CanWeapon AddCan(Model model, Vector3 strikingPoint, float patience)
    {
        var tip = Point("Striking point", Bone(HumanBone.RightHand), HumanParts.Fist + strikingPoint);
        IK.AttackIK.canIK.Bones = [Bone(HumanBone.RightUpperArm), Bone(HumanBone.RightLowerArm), tip.Transform];
        return Modules.Add(new CanWeapon { canRenderer = Hold("Can", model), calmDownDelay = patience });
    }

    /// <summary>A trigger that rides on a bone and notices only those layers.</summary>
    private static SceneObject Feeler(string name, Transform bone, Vector3 at, float radius, LayerMask layers)
    {
        var feeler = Point(name, bone, at);
        feeler.Layer = GameLayers.Walker;
        feeler.Add(new Rigidbody { IsKinematic = true, ExcludedLayers = ~layers });
        feeler.Add(new SphereCollider { Radius = radius, IsTrigger = true });
        return feeler;
    }

    /// <summary>Keeps the cat out of what hangs about the legs.</summary>
    /// <param name="space">That it takes up on somebody who stands. Only the cat meets it.</param>
    protected void FillCloth(Mesh space)
    {
        var bell = Point("Skirt", Limb(HumanBone.Hips).Transform, -Skeleton[HumanBone.Hips]);
        var lap = new SceneObject("Lap", Root);
        bell.Layer = lap.Layer = GameLayers.Trim;
        lap.Add(
            new SkirtFilling
            {
                _lap = lap.Add(new BoxCollider()),
                _bell = bell.Add(Hulls.ColliderFor(space)),
                _hips = (Bone(HumanBone.LeftUpperLeg), Bone(HumanBone.RightUpperLeg)),
                _knees = (Bone(HumanBone.LeftLowerLeg), Bone(HumanBone.RightLowerLeg)),
                _ankles = (Bone(HumanBone.LeftFoot), Bone(HumanBone.RightFoot)),
            }
        );
    }

    private HangingCloth Hang(ClothNet cloth)
    {
        var (bones, hips, cut) = (Clothes.Bones, Skeleton[HumanBone.Hips], new SkinnedModel(Skeleton).SkirtSkinning);
        var knots = cloth.Knots.Select(place => Point("Knot", Bone(HumanBone.Hips), place - hips).Transform).ToArray();
        Clothes.Bones = [.. bones, .. knots];
        return Modules.Add(
            new HangingCloth
            {
                _knots = knots,
                _columns = cloth.Columns,
                _isClosed = cloth.IsClosed,
                _seams = [.. cloth.Knots.Select(Seam)],
                _lap = cloth.Lap is { } lap ? [.. cloth.Knots.Select(place => lap(place) - place)] : [],
                _legs =
                [
                    Leg(HumanBone.LeftUpperLeg, HumanBone.LeftLowerLeg, cloth.Legs.Thigh, cloth.Legs.Knee),
                    Leg(HumanBone.RightUpperLeg, HumanBone.RightLowerLeg, cloth.Legs.Thigh, cloth.Legs.Knee),
                    Leg(HumanBone.LeftLowerLeg, HumanBone.LeftFoot, cloth.Legs.Knee, cloth.Legs.Ankle),
                    Leg(HumanBone.RightLowerLeg, HumanBone.RightFoot, cloth.Legs.Knee, cloth.Legs.Ankle),
                ],
                _belly = (cloth.Belly.Centre - hips, cloth.Belly.Radii),
            }
        );

        (Transform, Transform, float, float) Leg(string from, string to, float top, float end) =>
            (Bone(from), Bone(to), top, end);

        (Transform, Vector3, float)[] Seam(Vector3 place)
        {
            var weight = cut(place);
            return
            [
                .. Enumerable
                    .Range(0, 4)
                    .Where(slot => weight.Weights[slot] > 0)
                    .Select(slot =>
                        (
                            bones[weight.BoneAt(slot)],
                            place - Skeleton.Bones[weight.BoneAt(slot)].Position,
                            weight.Weights[slot]
                        )
                    ),
            ];
        }
    }

    /// <summary>What claws catch in where there is no leg behind the cloth.</summary>
    private Collider AddShell(ClothNet cloth)
    {
        var shell = Point("Cloth", Limb(HumanBone.Hips).Transform, -Skeleton[HumanBone.Hips]);
        shell.Layer = GameLayers.Garment;
        return shell.Add(Hulls.ColliderFor(Shared<Mesh>.Get((nameof(AddShell), cloth), cloth.ToMesh)));
    }

    private void AddFootsteps()
    {
        var sole = new Vector3(0, 0.01f - _design.Proportions.AnkleHeight, 0.02f);
        foreach (var foot in new[] { HumanBone.LeftFoot, HumanBone.RightFoot })
            Feeler("Sole", Bone(foot), sole, 0.02f, GameLayers.Scenery).Add<FootstepPlayer>();
    }

    private void AddStars()
    {
        const int Count = 5;
        var star = Shapes.Extrusion(Contours.Star(0.056f, 0.026f), 0.016f, bevel: 0.004f);
        var stars = new Model()
            .Add(star.At(z: 0.17f).Around(Count), Palette.Lemon.Glowing())
            .Floating()
            .ToObject("Stars", Root);
        stars.Get<MeshRenderer>()!.CastsShadows = false;
        Modules.Add(new DazedStars { _stars = stars.Transform });
    }

    private void AddKinematics()
    {
        Figure.Add<Rig>();
        Figure.Add<FootPlanter>();
        Animator.AttackAnimator._attackAnimationSpeed = 0.5f;
        Modules.Add(new FeltBlows { _trunk = Figure.Add<JoltSolver>() });
        var arm = Figure.Add(
            new ChainSolver
            {
                Weight = 0,
                Bones = [Bone(HumanBone.RightUpperArm), Bone(HumanBone.RightLowerArm), Bone(HumanBone.RightHand)],
            }
        );
        IK = Modules.Add(
            new ActorIK
            {
                IK = Figure.Add<FullBodySolver>(),
                penetrationAvoidance = Figure.Add(new PenetrationAvoider { Obstacles = GameLayers.Scenery }),
                lookingIK = Modules.Add(
                    new LookingIK { lookAtIK = Figure.Add(new LookAtSolver { Weight = 0, EyesLimit = 28 }) }
                ),
                attackIK = Modules.Add(
                    new AttackOnCatIK
                    {
                        canIK = arm,
                        // All of whatever is as low as a mantelpiece, to the far edge of it, and nothing on a shelf
                        // above that. Else nobody could tell by looking where a cat is safe.
                        maxHeightDistance = new(0.4f, 0.7f),
                        maxAttackRadius = new(0.95f, 1.345f),
                        useCircleClamp = false,
                    }
                ),
            }
        );
    }

    /// <summary>
    /// What flies at the cat lies about as a loose prop afterwards. Only its end, along X, knocks people over.
    /// </summary>
    protected WrenchWeapon AddThrown(string name, Model looks, Vector3 size, SurfaceMaterial material, BoxCollider end)
    {
        var thrown = Prop.Named(name)
            .Looks(looks)
            .With(new BoxCollider { Size = size })
            .Loose(0.6f, InteractionObject.None, material)
            .Grabbable()
            .Under(Root);
        thrown.SceneObject.SetActive(false);
        return thrown.SceneObject.Add(
            new WrenchWeapon
            {
                _surfaceMarker = thrown.Marker,
                _characterAffectingCol = thrown.SceneObject.Add(end),
                _actorRagdoll = Ragdoll,
            }
        );
    }
}
