/*
 * Sets up the room, the cat and Granny for the tests, and gives them short ways to ask about her
 * and to cause trouble. Build furnishes the scene and spawns her with the Round that tells her
 * where things stand; the constructor then puts the cat in its corner. Brain is the way in to her
 * modules, and the facts, the running rows and her position are read through it. Await and
 * AwaitPhoneCall run the game until her day reaches a given row.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Props.Breaking;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Characters.Granny;

/// <summary>Granny in one furnished room of 8 by 7 metres. The cat starts in a corner, out of her way.</summary>
internal sealed class ParlourGame : CatGame
{
    /// <summary>The name of three unbreakable things that lie along the north wall.</summary>
    public const string Toy = "Toy";

    public static readonly Vector3 CatCorner = new(7.5f, 0, 0.5f);

    /// <summary>The top of a cupboard, well above her reach.</summary>
    public static readonly Vector3 HighShelf = new(7.7f, 1.9f, 3.5f);

    /// <summary>
    /// The base constructor receives Build and runs first, so the cat is placed after that.
    /// </summary>
    public ParlourGame()
        : base(Build) => Player.StandAt(CatCorner);

    /// <summary>
    /// These coordinates repeat the layout in Build: the bookcase and Shelf share x = 6, the
    /// television and Screen x = 2. Move a piece of furniture there and its entry here has to
    /// follow.
    /// </summary>
    public static GrannyRound Round =>
        new()
        {
            Floor = new Rect(0, 0, 8, 7),
            Sofa = new(new(2, 0, 4.35f)),
            Screen = new(2, 0.9f, 6.7f),
            TableArea = new Bounds(new(2, 0.85f, 5.25f), new(1.2f, 0.8f, 0.7f)),
            Window = new(new(0.8f, 0, 1.5f), Yaw: 270),
            WindowView = new(-2, 1.5f, 1.5f),
            Shelf = new(new(6, 0, 6)),
            ShelfSights = [new(6, 1, 6.8f), new(5.7f, 0.5f, 6.8f)],
            Entrance = new(new(4, 0, 0.9f), Yaw: 180),
            Kitchen = new(new(6.6f, 0, 2.4f), Yaw: 90),
        };

    /// <summary>
    /// Looked up on each read and not stored, so after a restart it finds the actor of the new
    /// scene.
    /// </summary>
    public ActorAI Brain => Scene.Require<ActorAI>();

    /// <summary>
    /// Three plates lie on the dining table; this takes the first one found by name and throws if
    /// there is none.
    /// </summary>
    public Breakable Plate => Scene.FindAll<Breakable>().First(thing => thing.SceneObject.Name == "Plate");

    public Vector3 GrannyAt => Module<ActorMover>().RootPosition;

    public bool IsCatDead => Scene.Require<CatDeathAnimator>().IsDead;

    /// <summary>The name of the row that is running in her day.</summary>
    public string? Doing => Brain.RunningRow("Day");

    /// <summary>
    /// A separate set of rows from the day, so she can glance at something while Doing stays the
    /// same.
    /// </summary>
    public string? Glancing => Brain.RunningRow("Glances");

    /// <summary>
    /// The exclamation mark only quiets the compiler: a module she lacks comes back as null and
    /// fails in the caller.
    /// </summary>
    public T Module<T>()
        where T : class => Brain.GetModule<T>()!;

    public bool Knows(ActorState state) => Module<ActorWorldStates>().WorldData.Holds(state);

    /// <summary>Returns the seconds it took.</summary>
    public float Await(string row, float withinSeconds) => RunUntil(() => Doing == row, withinSeconds);

    /// <summary>Ticks chores off her list.</summary>
    public void Finish(params Fact[] chores)
    {
        foreach (var done in chores)
            Module<ActorBlackboard>().SetValue(done, true);
    }

    /// <summary>Skips the television and stands her in the open, at the phone.</summary>
    public void AwaitPhoneCall()
    {
        // Phoned is left open on purpose, which makes the phone the next chore in her day.
        Finish(GrannyFacts.Watched, GrannyFacts.Peered, GrannyFacts.Browsed, GrannyFacts.Swept);
        Await("Phone", withinSeconds: 30);
        RunSeconds(2);
    }

    public void BreakPlate(Vector3 at)
    {
        // Held in a local because each read of Plate searches again, and the plate that is moved
        // must be the one that breaks.
        var plate = Plate;
        plate.Transform.Position = at + Vector3.Up * 0.05f;
        plate.Break();
    }

    private static void Build(Scene scene)
    {
        var house = new Building("House", Daylight.Homely());
        var room = house.Room("Parlour", 8, 7, RoomStyle.Parlour);
        room.Place(Seats.Sofa(), (2, 3.6f), turn: 180);
        room.Place(Tables.Coffee(), (2, 5.25f));
        room.North.Place(Televisions.Television(), 2);
        room.North.Place(Storage.Bookcase(), 6);
        room.Place(Seats.Armchair(), (4.3f, 5.4f), turn: 80);
        room.Place(Tables.Dining(), (4.6f, 3)).Top.Row(3, _ => Crockery.Plate(), gap: 0.1f);
        scene.Spawn(house.Build());
        // The toys lie at x = 3.5, 3.9 and 4.3, and the shared name lets a test collect them.
        for (var i = 0; i < 3; i++)
            scene.Spawn(
                CatThings.ToyMouse().Renamed(Toy).SceneObject,
                new(3.5f + i * 0.4f, 0.02f, 6.8f),
                Quaternion.Identity
            );
        // The block takes its height from HighShelf, so the cat's perch and the cupboard top
        // change together.
        Block(scene, HighShelf.WithY(0), new(0.6f, HighShelf.Y, 1));
        GrannyActor.Spawn(scene, Round);
    }
}
