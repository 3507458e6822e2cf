/*
 * Assembles the dog that the tests play with: a moving body, a skinned figure, the actor modules,
 * a ragdoll and the senses, all hung on the mind's root object. Build works from the inside out,
 * as later modules take references to bones, renderers and sensors made earlier. BuildGraph
 * supplies an animator with the state names and events that the dog's actions rely on, mostly as
 * still poses. An extra bone named Loads ties the two together: the clips write to it which paws
 * bear weight, and the foot IK reads it.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Gaits;
using Housecat.Engine.Animation.Ragdolls;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Actors.Animations;
using Housecat.Game.Actors.Faces;
using Housecat.Game.Actors.HeldProps;
using Housecat.Game.Actors.Kinematics;
using Housecat.Game.Actors.Movement;
using Housecat.Game.Actors.Navigation;
using Housecat.Game.Actors.Ragdolls;
using Housecat.Game.Actors.Sensors;
using Housecat.Game.Actors.Voices;
using Housecat.Game.Characters.Dog;
using Housecat.Game.Characters.Dog.Legs;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Core;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Characters.Dog;

/// <summary>A four-legged skeleton with every module that the dog's actions use, and no looks.</summary>
internal static class StickDog
{
    private const string Loads = "Loads";

    /// <summary>
    /// Has to be initialised before Graph, because BuildGraph makes its clips from this skeleton.
    /// Both are static and shared by the dogs built in a test run.
    /// </summary>
    private static readonly Skeleton Bones = new AnimalProportions().ToSkeleton().With(Loads, null, Vector3.Zero);
    private static readonly AnimatorGraph Graph = BuildGraph();

    /// <summary>
    /// The boxes' animator comes from the caller, as the boxes are scenery that the splash module
    /// sets going and not part of the dog.
    /// </summary>
    public static void Build(Mind mind, Vector3 at, Animator boxes)
    {
        var root = mind.Root;
        var walker = new SceneObject("Moving body", root) { Layer = GameLayers.Walker };
        walker.Transform.SetPose(at, Quaternion.Euler(0, 180, 0));
        // The body slides in the ground plane and nothing else: gravity is off, height and
        // rotation are frozen, and all layers are excluded from its collisions. Turning is
        // therefore left to code that sets the pose.
        var body = walker.Add(
            new Rigidbody
            {
                UsesGravity = false,
                FrozenAxes = FrozenAxes.Rotation | FrozenAxes.PositionY,
                ExcludedLayers = LayerMask.All,
            }
        );
        var figure = new SceneObject("Figure", walker) { Layer = GameLayers.Character };
        // Bones.Build creates the bone objects under the figure, so this must run before the first
        // call of Bone, which looks them up by name.
        var skin = new SceneObject("Skin", figure).Add(
            new SkinnedMeshRenderer { Bones = Bones.Build(figure), SharedMaterial = Materials.Matte }
        );
        var head = Bone(HumanBone.Head);

        root.Add<AudioPlayerCharacter>();
        // Nested Add calls run while the initialiser is evaluated, so the animator and its helpers
        // are in the scene before the module that refers to them. The other modules below depend
        // on the same order.
        root.Add(
            new ActorAnimator
            {
                _animator = figure.Add(new Animator { Graph = Graph }),
                _attackAnimator = root.Add<AttackAnimator>(),
                movementAnimator = root.Add<MovementAnimator>(),
            }
        );
        // Blinking is switched off, so the face changes only when an action asks for it.
        root.Add(
            new ActorFace
            {
                _blendshapeAnimator = root.Add(new BlendshapeAnimator { _renderer = skin }),
                _blinkController = root.Add(new BlinkController { Enabled = false }),
            }
        );
        root.Add<PathSmoother>();
        root.Add(new ActorLocator { actorDistanceCheckAgent = walker.Add<DistanceCheckAgent>() });
        root.Add(
            new GenericActorMover
            {
                bodyCollider = walker.Add(new CapsuleCollider { Radius = 0.15f }),
                pathDetectionRadius = 0.3f,
                movementAngleMultiplier = 1.5f,
            }
        );
        root.Add(
            new ActorIK
            {
                lookingIK = root.Add(new LookingIK { lookAtIK = figure.Add(new LookAtSolver { Weight = 0 }) }),
            }
        );
        // The can is a bare renderer without a mesh, enough for the tests to ask whether it is
        // shown.
        root.Add(
            new CanWeapon
            {
                canRenderer = new SceneObject("No weapon", root).Add(
                    new MeshRenderer { SharedMaterial = Materials.Matte }
                ),
            }
        );
        root.Add(new ActorVision { raycastPoints = [head] });
        root.Add(new ProceduralLegsModule { _proceduralLegs = figure.Add(new FootPlanter { IsFourLegged = true }) });
        // Reads paw loads from the animated Loads bone. A test can put another transform here to
        // set the loads by hand.
        root.Add(new LocomotionFootIK { _locomotionWeigths = Bone(Loads) });
        root.Add<LocomotionFootIKSound>();
        root.Add<DogFallImpulse>();
        root.Add(
            new DogSplashModule
            {
                _renderer = skin,
                _splashAppearDuration = 1,
                _boxesAnimator = boxes,
            }
        );

        // The ragdoll is made from the same skeleton as the skin, so its bodies match the figure's
        // bones, which have to exist by now.
        var mixer = RagdollBuilder.Build(root, figure, Bones, mass: 20);
        // One sensor per ragdoll body, in the order of mixer.Bones. The same array goes to
        // ActorRagdoll and to DogHitSensor, so both hear of the same hits.
        var parts = Array.ConvertAll(
            mixer.Bones,
            bone => bone.SceneObject.Add(new ActorBodySensor { minDeadlyImpulse = 100 })
        );
        mixer.SceneObject.Add(
            new ActorRagdoll
            {
                grannyRig = new ActorRig
                {
                    MovingBody = body,
                    Head = head,
                    HeadPivot = Bone(HumanBone.Neck),
                    Pelvis = Bone(HumanBone.Hips),
                    HandLeft = Bone(HumanBone.LeftHand),
                    HandRight = Bone(HumanBone.RightHand),
                },
                ragdollMixer = mixer,
                sensors = parts,
                pelvisBone = Bone(HumanBone.Hips),
                spineBone = Bone(HumanBone.Chest),
                leftLegBone = Bone(HumanBone.LeftUpperLeg),
                rightLegBone = Bone(HumanBone.RightUpperLeg),
            }
        );
        // The senses come last because they draw on what was built above, such as the body
        // sensors.
        mind.Sense(new DogHitSensor { _bodySensors = parts });
        mind.Sense(new DogItemDetectionSensor());
        mind.Sense(new DogSplashSensor { _timeout = 60 });
        mind.Sense(new DogBeesAttackSensor { _timeout = 60 });

        // A misspelt bone name gives null here and fails at once on the Transform access, not
        // later in some module.
        Transform Bone(string name) => figure.FindNamed(name)!.Transform;
    }

    private static AnimatorGraph BuildGraph()
    {
        var graph = new AnimatorGraph();
        var body = graph.Layer(SharedAnimatorLayers.Base, hasIkPass: true);
        // All four paws count as planted, so the foot IK treats a dog in any of the still states
        // as standing.
        var standing = Loaded(_ => true);
        // Actions find these states by name, and the poses are all alike. A test that checks for
        // Sit therefore checks which state plays and not how the dog looks.
        foreach (var state in "Idle Attack BeesAttack Sniff StayToSit Sit SitToStay".Split(' '))
            body.State(ClipBuilder.Still(state, standing, Bones));
        // The event sits inside the loop and so repeats with it: one bark per 0.25 seconds here,
        // and one shake per second in the clip below.
        body.State(
            new ClipBuilder("Barking", Bones).Key(0, standing).Event(0.1f, DogAnimationEvents.OnBark).Loop(0.25f)
        );
        body.State(
            new ClipBuilder("ShakingOff", Bones).Key(0, standing).Event(0.6f, DogAnimationEvents.OnShaking).Loop(1)
        );
        // The flourish adds paw loads to both gaits from the gait's own planting, so footfalls and
        // foot IK keep step with the legs while the dog moves.
        var steps = GaitTree.Steered(
            MovementAnimator.SpeedParameter,
            MovementAnimator.DirectionParameter,
            Gait.Walk(Bones, 0.7f) with
            {
                Flourish = moment => Loaded(moment.IsPlanted),
            },
            Gait.Run(Bones, 1.8f) with
            {
                Flourish = moment => Loaded(moment.IsPlanted),
            }
        );
        body.State(MovementAnimator.LeftLegState, steps);
        // The same steps begun half a cycle later, so that a walk can start on the other leg.
        body.State(MovementAnimator.RightLegState, steps).OffsetBy(0.5f);
        // This layer and the face start at weight 0, so they leave the body's pose alone until
        // code raises them.
        graph.Layer(SharedAnimatorLayers.RightHand, weight: 0).State("CanInHand");
        var face = graph.Layer(SharedAnimatorLayers.Face, weight: 0);
        foreach (var state in "Angry Happy TalkAngry Scary Pain".Split(' '))
            face.State(state);
        return graph;
    }

    /// <summary>
    /// Packs four paw loads into one bone: position X and Y for the front paws, rotation X and Y in
    /// degrees for the hind ones. With just the left hand and right foot planted, the bone moves to
    /// (1, 0, 0) and turns to (0, 1, 0).
    /// </summary>
    private static Pose Loaded(Func<LimbGoal, bool> isPlanted)
    {
        float Of(LimbGoal paw) => isPlanted(paw) ? 1 : 0;
        return Pose
            .Rest.Move(Loads, Of(LimbGoal.LeftHand), Of(LimbGoal.RightHand), 0)
            .Turn(Loads, Of(LimbGoal.LeftFoot), Of(LimbGoal.RightFoot), 0);
    }
}
