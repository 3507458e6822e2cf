using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests;

/// <summary>One character of the scene, as a test sees them.</summary>
internal sealed class Watched(TestGame game, ActorPersonality personality)
{
    private readonly ActorAI _brain = game.Service<ActorsContainer>().GetActor(personality)!;

    public bool IsAwake => _brain.IsActive;

    public Transform Body => Module<ActorRagdoll>().Rig.MovingBody.Transform;

    /// <summary>The name of the row that is running in their day.</summary>
    public string? Doing => _brain.RunningRow("Day");

    public string? Glancing => _brain.RunningRow("Glances");

    public T Module<T>()
        where T : class => _brain.GetModule<T>()!;

    public Vector3 Ahead(float metres) => Body.Position + Body.Forward * metres;

    public void Await(string row, float withinSeconds) => game.RunUntil(() => Doing == row, withinSeconds, row);

    /// <summary>The rows begun in that time, other than walks.</summary>
    public List<string> Diary(float seconds)
    {
        List<string> rows = [];
        for (var end = game.Runtime.Time.Now + seconds; game.Runtime.Time.Now < end; game.RunFrames())
        {
            if (Doing is { } row && row != rows.LastOrDefault() && !row.StartsWith("Walk", StringComparison.Ordinal))
                rows.Add(row);
        }

        return rows;
    }
}
