/*
 * Builds the dog's physical side on the root that its mind provides: skins, animator, face,
 * walking, ragdoll and procedural corrections. The constructor does it all, in an order where
 * later steps use what earlier ones made, such as the fur renderer and the ragdoll's sensors.
 * Solvers that bend the skeleton go on Figure, and the modules that steer them go on Modules.
 * Temper and Collar stay public because DogActor and DogChain connect to them afterwards.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Gaze;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Dog.Legs;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Props.Insects;

namespace Housecat.Content.Characters.Dog;

/// <summary>The dog without its mind: the figure, its footing and its coat.</summary>
public sealed class DogBody : ActorBody
{
    private const float Mass = 28;

    /// <summary>Metres a second. It takes offence more easily than people do.</summary>
    private const float SlowestHit = 1;

    /// <summary>Seconds of spraying that cover it. The first drops of juice are enough for the bees.</summary>
    private const float SoakingTime = 0.1f;

    /// <param name="boxes">What it knocks over when it first runs from the bees.</param>
    public DogBody(SceneObject root, Animator boxes, Vector3 at, float yaw)
        : base(root, DogFigure.Bones, Mass, at, yaw)
    {
        // The key decides which mesh is shared, so each mesh of the figure needs its own second
        // part: Fur, Lids and Bones here.
        var fur = AddSkin("Fur", Shared<Mesh>.Get((nameof(DogFigure), "Fur"), DogFigure.Body));
        fur.SharedMaterial = FigureMaterials.Coat;
        AddAnimator(Graphs.Of(DogClips.Graph));
        AddFace();
        AddWalking();
        AddKinematics();
        AddRagdoll(girth: 1.25f);
        // Has to follow AddRagdoll, which provides the sensors, and replaces the threshold on each
        // of them.
        foreach (var part in Ragdoll.sensors)
            part.minimumInterctableSpeed = SlowestHit;
        AddPranks(Shared<Mesh>.Get((nameof(DogFigure), "Bones"), DogFigure.Inside));
        MakeDraggable();
        Modules.Add(new DogFallImpulse { impulse = 1.5f, distanceMultiplier = 1.2f });
        // Takes the fur renderer alone, so the splash has the coat to colour and not the lids,
        // which are a skin of their own.
        Modules.Add(
            new DogSplashModule
            {
                _renderer = fur,
                _splashAppearDuration = SoakingTime,
                _boxesAnimator = boxes,
                _hitForce = 12,
                _ragdollDuration = 0.6f,
            }
        );

        // It has nothing to brandish: the module only tells the planner that it is out to bite.
        Temper = Modules.Add(new CanWeapon { canRenderer = AddNothing(), calmDownDelay = 6 });
        // The keys of the Bite clip add up to one second, so at this rate a bite lasts about 0.74
        // seconds, and the jaws, shut at 0.57 in the clip, close after about 0.42.
        Animator.AttackAnimator._attackAnimationSpeed = 1.35f;
        // On the neck bone, so that the end of the chain follows the dog's neck through each pose.
        Collar = Point("Collar ring", Bone(HumanBone.Neck), DogFigure.CollarRing).Transform;
        Point("Scruff", Bone(HumanBone.Spine), Vector3.Up * 0.3f).Add<DogTargetTag>();
    }

    public CanWeapon Temper { get; }
    public Transform Collar { get; }

    /// <summary>
    /// The renderer gets a material but no mesh, so it draws nothing while still giving the weapon
    /// module a renderer to hold.
    /// </summary>
    private MeshRenderer AddNothing() =>
        new SceneObject("No weapon", Modules).Add(new MeshRenderer { SharedMaterial = Materials.Matte });

    private void AddFace()
    {
        var lids = AddSkin("Lids", Shared<Mesh>.Get((nameof(DogFigure), "Lids"), DogFigure.Lids));
        lids.CastsShadows = false;
        // The inner Add calls are evaluated before the outer one, so the blendshape animator and
        // the blink controller are already among the modules when the face that refers to them
        // joins.
        Modules.Add(
            new ActorFace
            {
                _blendshapeAnimator = Modules.Add(new BlendshapeAnimator { _renderer = lids }),
                _blinkController = Modules.Add(
                    new BlinkController { _blendshapeName = DogFigure.Blink, _compareWithBlendshape = true }
                ),
            }
        );
    }

    private void AddKinematics()
    {
        Figure.Add<Rig>();
        Modules.Add(new FeltBlows { _trunk = Figure.Add(new JoltSolver { IsFourLegged = true }) });
        // With both weights at zero the gaze bends nothing at first. LookingIK holds the solver
        // and is what can bring it in.
        var gaze = Figure.Add(
            new LookAtSolver
            {
                Weight = 0,
                BodyWeight = 0,
                EyesLimit = 22,
            }
        );
        Modules.Add(new ActorIK { lookingIK = Modules.Add(new LookingIK { lookAtIK = gaze }) });
        // The solver must be told that it has four legs, as the jolt solver above is.
        Modules.Add(
            new ProceduralLegsModule
            {
                _proceduralLegs = Figure.Add(new FootPlanter { IsFourLegged = true }),
                _glueBlendSpeed = 6,
            }
        );
        // The foot weights are read from a bone of the figure, so they arrive with the pose rather
        // than from a setting here.
        Modules.Add(new LocomotionFootIK { _locomotionWeigths = Bone(DogFigure.Loads), _weightLerpSpeed = 40 });
        Modules.Add<LocomotionFootIKSound>();
    }
}
