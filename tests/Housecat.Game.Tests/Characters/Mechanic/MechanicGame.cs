/*
 * Sets up the mechanic's two rooms with the cat in them and offers short ways to watch and steer
 * him. The scene is built during the base constructor, which stores the finished body in a list
 * that this class then reads. Tests usually move the cat or a prop, let time run with Await or
 * Diary, and look at the running rows, the facts or the cat's fate. Rows come from two plans, Day
 * and Glances, which can run side by side.
 */
using Housecat.Content.Characters.Mechanic;
using Housecat.Content.Characters.Minds;
using Housecat.Content.Tags;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Props.Controls;
using Housecat.Testing.Game;

namespace Housecat.Game.Tests.Characters.Mechanic;

/// <summary>The whole mechanic in <see cref="TwoRooms"/>. The cat starts in a corner, out of his way.</summary>
internal sealed class MechanicGame : CatGame
{
    private readonly List<MechanicBody> _built;

    public MechanicGame()
        : this([]) { }

    /// <summary>
    /// The base constructor calls the build lambda before this class's own fields can be set. The
    /// list is therefore made first and passed in, so that the lambda and the field share it.
    /// </summary>
    private MechanicGame(List<MechanicBody> built)
        : base(scene => built.Add(TwoRooms.Build(scene)), SceneType.GrannyGarageScene)
    {
        _built = built;
        Player.StandAt(new Vector3(0.5f, 0, 6.4f));
    }

    /// <summary>
    /// The last entry is the body built most recently; reading this before any build throws.
    /// </summary>
    public MechanicBody Mechanic => _built[^1];

    public Vector3 At => Mechanic.Mover.RootPosition;

    public bool IsCatDead => Scene.Require<CatDeathAnimator>().IsDead;

    /// <summary>The name of the row that is running.</summary>
    public string? Doing => Module<ActorAI>().RunningRow("Day");

    public string? Glancing => Module<ActorAI>().RunningRow("Glances");

    public T Module<T>()
        where T : class => Mechanic.Root.Container.Resolve<T>();

    public bool Knows(ActorState state) => Module<ActorWorldStates>().WorldData.Holds(state);

    public void Await(string row, float withinSeconds) => RunUntil(() => Doing == row, withinSeconds);

    public void SetRollers(bool isUp) =>
        Scene.Require<RollersTag>().Require<PhysicController>().ChangeStateController(isUp ? 1 : 0);

    /// <summary>Ticks chores off his list.</summary>
    public void Finish(params Fact[] chores)
    {
        foreach (var done in chores)
            Module<ActorBlackboard>().SetValue(done, true);
    }

    /// <summary>The rows that he begins in that time, other than walks.</summary>
    public List<string> Diary(float seconds)
    {
        List<string> rows = [];
        string? last = null;
        // Frames run in the loop's step, so the row already under way at the start is noted before
        // time moves.
        for (var end = Runtime.Time.Now + seconds; Runtime.Time.Now < end; RunFrames())
        {
            if (Doing is { } row && row != last && !row.StartsWith("Walk", StringComparison.Ordinal))
                rows.Add(row);
            // A moment with no row keeps the last name, so a row that pauses and resumes is listed
            // once. A walk does replace it, so a chore, a walk and the same chore again list the
            // chore twice.
            last = Doing ?? last;
        }
        return rows;
    }
}
