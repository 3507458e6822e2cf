/*
 * Plays the tasks with the dog and the ducks. DogStep picks the action, and both dog tasks reach
 * the animal through Coat: its parent ActorAI is the brain, which each of them enables itself
 * before the dog has to react. The juice gun comes from LoadJuice, and the duck tasks use the same
 * taking, dropping and carrying moves as other steps.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Characters.Ducks;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.Outside;

// The dog's chapter, and the ducks.
internal sealed partial class OutsideWalkthrough
{
    private DogSplashModule Coat => Game.Scene.Require<DogSplashModule>();

    private Action? DogStep(QuestTask task) =>
        task.TaskName switch
        {
            "Make the dog sticky" => () => SquirtTheDog(until: () => task.IsCompleted),
            "Set the bees on him" => () => SetTheBeesOnHim(task),
            "Feed the ducks" => () => Until(task, BiscuitsForDucks(), FeedToTheDucks),
            "Take a duck for a walk" => () => WalkADuck(task),
            "Crack a duck's egg" => () => Take(The<DuckEggTag>()).LookAt(Player.Eyes.Position + Vector3.One).Throw(),
            _ => null,
        };

    /// <summary>With its brain on: it comes to the end of its chain for what the cat holds.</summary>
    private void SquirtTheDog(Func<bool> until)
    {
        var dog = Coat.GetInParent<ActorAI>()!;
        var body = dog.GetModule<ActorRagdoll>()!.Rig.MovingBody;
        // The gun is loaded and the player in place before the brain goes on, so the dog can't
        // arrive too early.
        LoadJuice().StandAt(In("Backyard", 16, 5.2f, y: 0.02f));
        dog.Enabled = true;
        Game.RunUntil(() => Vector3.Distance(body.Position, Player.Position) < 2.5f, withinSeconds: 60);
        // At most six squirts, none if the condition already holds; the aim is taken anew each
        // time, since the dog may have moved.
        for (var squirts = 0; squirts < 6 && !until(); squirts++)
            Player.LookAt(body.Position + Vector3.Up * 0.55f).Squeeze(0.8f);
    }

    private void SetTheBeesOnHim(QuestTask task)
    {
        Coat.GetInParent<ActorAI>()!.Enabled = true;
        Player.StandAt(In("Backyard", 11.1f, 7.7f, y: 0.02f)).LookAt(The<HiveTargetTag>()).Hit();
        Game.Expect(task.TaskName, withinSeconds: 20);
    }

    /// <summary>
    /// Distance to the tray tells these biscuits from other food: only edibles less than 1 away
    /// count.
    /// </summary>
    private IEnumerable<SceneObject> BiscuitsForDucks() =>
        All<Edible>()
            .Where(food => Vector3.Distance(food.Transform.Position, Thing("Biscuit tray").Transform.Position) < 1);

    /// <summary>
    /// Stands on the duck's side of the pond, 2 from its position: with the pond at the origin and
    /// the duck at (3, 0.5, 0), that is (2, 0.02, 0).
    /// </summary>
    private void FeedToTheDucks(SceneObject biscuit)
    {
        var (duck, pond) = (The<DuckTag>().Transform.Position, The<PondTag>().Transform.Position);
        Take(biscuit)
            .StandAt(pond + (duck - pond).WithY(0).Normalized * 2 + Vector3.Up * 0.02f)
            .Face(pond)
            .Drop()
            .Wait(5);
    }

    private void WalkADuck(QuestTask task)
    {
        Take(The<DuckTag>()).StandAt(In("Passage", 2, 2, y: 0.02f));
        Carry(task, In("Passage", 2, -5));
    }
}
