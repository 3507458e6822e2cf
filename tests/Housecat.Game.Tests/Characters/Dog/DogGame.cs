using Housecat.Content.Characters.Dog;
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Characters.Dog;

/// <summary>
/// A dog with no plans, facing the cat from a yard that runs from 4 to 8 m ahead, for a test to give it things to do.
/// </summary>
internal sealed class DogGame : CatGame
{
    public static readonly Vector3 Home = new(0, 0, 6.5f);

    private readonly List<(SoundEvent Sound, float Time)> _heard = [];

    public DogGame(Action<Scene>? build = null)
        : base(scene => Populate(scene, build))
    {
        Runtime.Audio.Started += sound => _heard.Add((sound.Event, Runtime.Time.Now));
        Chain = Point(0, 7.5f);
    }

    public Transform Chain { get; }
    public Transform Body => The<ActorRagdoll>().Rig.MovingBody.Transform;
    public DogSplashModule Coat => The<DogSplashModule>();
    public AudioEventSystem Sounds => Service<AudioEventSystem>();

    public T The<T>()
        where T : Component => Scene.Require<T>();

    public Transform Point(float x, float z) =>
        Scene.Spawn(new SceneObject("Point"), new Vector3(x, 0, z), Quaternion.Identity).Transform;

    public float[] TimesOf(SoundEvent sound) =>
        [.. _heard.Where(heard => heard.Sound == sound).Select(heard => heard.Time)];

    public bool IsPlaying(int state) => The<ActorAnimator>().IsState(state, SharedAnimatorLayers.Base);

    /// <summary>Has the action stepped as the brain would, until it ends or is interrupted.</summary>
    public T Begin<T>(T action)
        where T : ActorAction
    {
        var holder = new SceneObject("Action");
        holder.Add(action);
        holder.Add<Stepper>();
        holder.Transform.SetParent(The<ActorAI>().Transform);
        action.InitializeAction();
        action.TryBeginAction();
        return action;
    }

    /// <summary>Returns the seconds that it took.</summary>
    public float Finish(ActorAction action, float withinSeconds)
    {
        var start = Runtime.Time.Now;
        RunUntil(() => action.Status == ActionStatus.Completed, withinSeconds);
        return Runtime.Time.Now - start;
    }

    private static void Populate(Scene scene, Action<Scene>? build)
    {
        var yard = new SceneObject("Yard");
        yard.Add(new GridGraph { Area = new Bounds(new(0, 0, 6), new(6, 0.4f, 4)), Layers = GameLayers.Scenery });
        var mind = new Mind(new FactBook(), ActorPersonality.OutsideDog);
        var dog = new DogBody(mind.Root, yard.Add(new Animator { Enabled = false }), Home, yaw: 180);
        var coat = mind.Root.GetInChildren<DogSplashModule>()!;
        (coat._splashAppearDuration, coat._jamRemoveDurationMultiplier) = (1, 3);
        dog.Mover.ClampPositionToGrid = false;
        mind.Sense(new ActorVision { raycastPoints = [dog.Head] });
        mind.Sense(new DogHitSensor { _bodySensors = dog.Ragdoll.sensors });
        mind.Sense(new DogItemDetectionSensor());
        mind.Sense(new DogSplashSensor { _timeout = 60 });
        mind.Sense(new DogBeesAttackSensor { _timeout = 60 });
        scene.Spawn(yard);
        mind.Enter(scene);
        build?.Invoke(scene);
    }

    private sealed class Stepper : Behaviour
    {
        protected override void OnPhysicsStep()
        {
            if (Get<ActorAction>() is { Status: ActionStatus.Running } action && !action.PerformAction())
                action.CompleteAction(success: true);
        }
    }
}
