/*
 * Sets up a cat game with one person in it and gives tests the handles to drive and question that
 * person. Populate builds mind, body, vision and props, lets the test add its own through equip,
 * and only then enters the scene. Begin hangs an action under the person with a Stepper, which
 * performs it on each physics step until it reports its end; Finish waits for that. Flag, Knows,
 * Plays, Heard and Faces read the outcome. The facts are static and shared, while their values
 * belong to each game's person.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Characters.People;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Navigation;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Sound;

namespace Housecat.Game.Tests.Characters.People;

/// <summary>
/// A person three metres in front of the cat and facing it, whose actions a test starts and interrupts.
/// </summary>
internal sealed class PersonGame : CatGame
{
    public static readonly Vector3 Home = new(0, 0, 3);

    /// <summary>
    /// Has to stay above the facts: static fields are initialised in the order of the text, and
    /// each fact is added to this book.
    /// </summary>
    private static readonly FactBook Book = new();
    public static readonly Fact Doing = Book.Add(StateCategory.Blackboard);
    public static readonly Fact Done = Book.Add(StateCategory.Blackboard);
    public static readonly Fact MaySleep = Book.Add(StateCategory.Blackboard);
    public static readonly Fact Armed = Book.Add(StateCategory.Common);
    public static readonly Fact Sensed = Book.Add(StateCategory.Events);
    public static readonly Fact AlsoSensed = Book.Add(StateCategory.Events);
    public static readonly Fact Pending = Book.Add(StateCategory.Events);

    private readonly List<HumanBody> _built;
    private readonly List<SoundEvent> _heard = [];

    /// <param name="equip">Adds senses, actions and scenery before anything wakes.</param>
    public PersonGame(
        ActorPersonality personality,
        Action<Mind, HumanBody>? equip = null,
        SceneType type = SceneType.GrannyHouseScene
    )
        : this([], personality, equip, type) { }

    /// <summary>
    /// The callback given to the base constructor cannot use this, so the list comes in as a
    /// parameter and is kept in a field afterwards.
    /// </summary>
    private PersonGame(
        List<HumanBody> built,
        ActorPersonality personality,
        Action<Mind, HumanBody>? equip,
        SceneType type
    )
        : base(scene => built.Add(Populate(scene, personality, equip)), type)
    {
        _built = built;
        // Subscribed after the base constructor, so sounds started during the set-up are not
        // counted.
        Runtime.Audio.Started += sound => _heard.Add(sound.Event);
    }

    public HumanBody Person => _built[^1];

    public AudioEventSystem Sounds => Service<AudioEventSystem>();

    public static Transform Point(Vector3 at, float yaw = 0)
    {
        var point = new SceneObject("Point").Transform;
        point.SetPose(at, Quaternion.Euler(0, yaw, 0));
        return point;
    }

    public T Module<T>()
        where T : class => Person.Root.Container.Resolve<T>();

    /// <summary>
    /// Flag reads the blackboard and Knows the world state, two separate stores, so a fact has to
    /// be asked for where it is kept.
    /// </summary>
    public bool Flag(Fact fact) => Module<ActorBlackboard>().GetValue(fact);

    public bool Knows(ActorState state) => Module<ActorWorldStates>().WorldData.Holds(state);

    public bool Plays(int state, string layer = SharedAnimatorLayers.Base) => Person.Animator.IsState(state, layer);

    public int Heard(SoundEvent sound) => _heard.Count(heard => heard == sound);

    public bool Faces(Vector3 direction) => Ground.Alignment(Person.MovingBody.Transform.Forward, direction) > 0.97f;

    /// <summary>Starts an action, which is then stepped as the brain would step it.</summary>
    public T Begin<T>(T action)
        where T : ActorAction
    {
        // An action that is already in the scene is only started again. A second Stepper would
        // perform it twice in each step and halve its time.
        if (Scene.FindAll<T>().All(known => known != action))
        {
            var holder = new SceneObject("Action");
            holder.Add(action);
            holder.Add(new Stepper { Action = action });
            holder.Transform.SetParent(Person.Root.Transform);
            // Done once per action, and after it has been placed under the person's root.
            action.InitializeAction();
        }

        action.TryBeginAction();
        return action;
    }

    /// <summary>Returns the seconds that were left of it.</summary>
    public float Finish(ActorAction action, float withinSeconds = 15) =>
        RunUntil(() => action.Status == ActionStatus.Completed, withinSeconds);

    private static HumanBody Populate(Scene scene, ActorPersonality personality, Action<Mind, HumanBody>? equip)
    {
        var mind = new Mind(Book, personality);
        mind.Root.Add(new GridGraph { Area = new Bounds(Home, new(9, 0.4f, 9)), Layers = GameLayers.Scenery });
        // Turned by 180 degrees to look along -Z, towards the cat.
        var body = new HumanBody(mind.Root, StandIn.Design, Home, yaw: 180);
        mind.Sense(
            new ActorVision
            {
                maxDistance = 5,
                obstacleLayers = GameLayers.Scenery,
                raycastPoints = [body.Head],
            }
        );

        // Armed is tied to this can, so Knows(Armed) tells whether the can is to be shown.
        body.AddCan(GrannyProps.Remote(), Vector3.Zero, patience: 5).weaponShowed = Armed;
        BaseWeapon[] props =
        [
            new KnifeWeapon(),
            new KnifeSharperWeapon(),
            new CleaningWeapon(),
            new EatWeapon(),
            new BookWeapon(),
            new BottleWeapon(),
            new HammerWeapon(),
            new TeacupWeapon(),
        ];
        // Each weapon gets the same simple mesh; tests tell them apart by their type and by
        // IsShowed.
        foreach (var prop in props)
            body.Modules.Add(prop)._renderer = body.Hold(prop.GetType().Name, GrannyProps.Remote());

        // Comes before Enter, so that what a test adds is there when the mind starts.
        equip?.Invoke(mind, body);
        mind.Enter(scene);
        return body;
    }

    private sealed class Stepper : Behaviour
    {
        public ActorAction? Action { get; init; }

        protected override void OnPhysicsStep()
        {
            // PerformAction returns false when there is nothing left to do. An interrupted or
            // completed action is no longer Running and is left alone.
            if (Action is { Status: ActionStatus.Running } && !Action.PerformAction())
                Action.CompleteAction(success: true);
        }
    }
}
